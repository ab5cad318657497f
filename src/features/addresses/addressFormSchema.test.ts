import { addressFormSchema, addressFormValues } from './addressFormSchema'

const values = addressFormValues({
  id: '1',
  firstName: ' Ana ',
  lastName: 'Reyes',
  address1: '12 Ocean Avenue',
  city: 'San Diego',
  stateCode: 'California',
  postalCode: '92101-1234',
  countryCode: 'US',
  phone: '+12015550123',
})

test.each([
  [{}, []],
  [{ firstName: '' }, ['First Name is required']],
  [{ lastName: "O'Neil" }, ['This field cannot contain special characters.']],
  [{ address1: '  ', city: '' }, ['Address Line 1 is required', 'City is required']],
  [{ stateCode: '' }, ['State is required']],
  [{ postalCode: '9210' }, ['ZIP Code must be at least 5 characters']],
  [{ phone: '201555012' }, ['Please enter a valid phone number.']],
])('a saved address with %j gives %j', (changes, messages) => {
  expect(Object.values(addressFormSchema({ ...values, ...changes })).filter(Boolean)).toEqual(messages)
})
