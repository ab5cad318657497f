/** Shows the content of a size-chart page as a white card over a dimmed page. */
export const sizeChartJavaScript = `(function () {
  var viewport = document.createElement('meta')
  viewport.name = 'viewport'
  viewport.content = 'width=device-width, initial-scale=1'
  document.head.appendChild(viewport)

  var root = document.documentElement
  root.style.height = '100%'
  root.style.backgroundColor = 'rgba(0, 0, 0, 0.4)'

  var body = document.body
  body.style.display = 'flex'
  body.style.boxSizing = 'border-box'
  body.style.height = '100%'
  body.style.margin = '0'
  body.style.background = 'none'

  var box = document.createElement('div')
  box.id = 'box'
  while (body.firstChild) box.appendChild(body.firstChild)
  body.appendChild(box)
  box.style.margin = 'auto'
  box.style.overflow = 'auto'
  box.style.backgroundColor = 'white'
  box.style.maxWidth = '90%'

  var table = document.querySelector('table')
  var cells = table ? table.querySelectorAll('th, td') : []
  for (var index = 0; index < cells.length; index++) cells[index].style.whiteSpace = 'nowrap'
})()`
