/** The files of the faces that the theme's `fontFamily` names. */
export const faces = {
  'CrimsonPro-Regular': require('@expo-google-fonts/crimson-pro/400Regular/CrimsonPro_400Regular.ttf'),
  'CrimsonPro-Medium': require('@expo-google-fonts/crimson-pro/600SemiBold/CrimsonPro_600SemiBold.ttf'),
  'Lexend-Light': require('@expo-google-fonts/lexend/300Light/Lexend_300Light.ttf'),
  'Lexend-Regular': require('@expo-google-fonts/lexend/400Regular/Lexend_400Regular.ttf'),
  'Lexend-SemiBold': require('@expo-google-fonts/lexend/600SemiBold/Lexend_600SemiBold.ttf'),
  'Montserrat-Medium': require('@expo-google-fonts/montserrat/500Medium/Montserrat_500Medium.ttf'),
  'Montserrat-SemiBold': require('@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf'),
  'Montserrat-Bold': require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf'),
}
