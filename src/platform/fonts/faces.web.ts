/** The same faces with their Latin letters alone, as `scripts/fonts.ts` cuts them: a browser has to fetch them. */
export const faces = {
  'CrimsonPro-Regular': require('../../../assets/fonts/CrimsonPro_400Regular.woff2'),
  'CrimsonPro-Medium': require('../../../assets/fonts/CrimsonPro_600SemiBold.woff2'),
  'Lexend-Light': require('../../../assets/fonts/Lexend_300Light.woff2'),
  'Lexend-Regular': require('../../../assets/fonts/Lexend_400Regular.woff2'),
  'Lexend-SemiBold': require('../../../assets/fonts/Lexend_600SemiBold.woff2'),
  'Montserrat-Medium': require('../../../assets/fonts/Montserrat_500Medium.woff2'),
  'Montserrat-SemiBold': require('../../../assets/fonts/Montserrat_600SemiBold.woff2'),
  'Montserrat-Bold': require('../../../assets/fonts/Montserrat_700Bold.woff2'),
}
