import { Platform } from 'react-native'

type Weight = '300' | '400' | '500' | '600' | '700'
type Face = { fontFamily: string; fontWeight?: Weight }

// Apple's text engine picks a cut by family and weight. Elsewhere each cut is a face with a name of its own, and a
// weight beside it would make the letters bold a second time.
const face = (name: string, family: string, fontWeight: Weight): Face =>
  Platform.select<Face>({ ios: { fontFamily: family, fontWeight }, default: { fontFamily: name } })

/** The names say how a cut is used, not what the font's maker calls it. */
export const fontFamily = {
  crimsonPro: {
    regular: face('CrimsonPro-Regular', 'CrimsonPro-Regular', '400'),
    medium: face('CrimsonPro-Medium', 'CrimsonPro-Medium', '600'),
  },
  lexend: {
    regular: face('Lexend-Light', 'Lexend', '300'),
    medium: face('Lexend-Regular', 'Lexend', '400'),
    semiBold: face('Lexend-SemiBold', 'Lexend', '600'),
  },
  montserrat: {
    medium: face('Montserrat-Medium', 'Montserrat', '500'),
    semiBold: face('Montserrat-SemiBold', 'Montserrat', '600'),
    bold: face('Montserrat-Bold', 'Montserrat', '700'),
  },
}
