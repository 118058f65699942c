import { OpenSans_300Light } from '@expo-google-fonts/open-sans/300Light'
import { OpenSans_400Regular } from '@expo-google-fonts/open-sans/400Regular'
import { OpenSans_500Medium } from '@expo-google-fonts/open-sans/500Medium'
import { OpenSans_600SemiBold } from '@expo-google-fonts/open-sans/600SemiBold'
import { OpenSans_700Bold } from '@expo-google-fonts/open-sans/700Bold'
import { Asset } from 'expo-asset'

const FACES = {
  'OpenSans-Light': OpenSans_300Light,
  'OpenSans-Regular': OpenSans_400Regular,
  'OpenSans-Medium': OpenSans_500Medium,
  'OpenSans-SemiBold': OpenSans_600SemiBold,
  'OpenSans-Bold': OpenSans_700Bold,
}

// Text shows at once in a font that every computer has, stretched to the measures of Open Sans: nothing jumps when the
// real face arrives.
const makeStandIn = (name: string, ...localNames: string[]) => `@font-face {
  font-family: ${name};
  src: ${localNames.map((local) => `local("${local}")`).join(', ')};
  size-adjust: 105.6%;
  ascent-override: 101.2%;
  descent-override: 27.7%;
  line-gap-override: 0%;
}`

const rules = [
  makeStandIn('OpenSans-StandIn', 'Arial', 'Liberation Sans', 'Roboto'),
  makeStandIn('OpenSans-StandInBold', 'Arial Bold', 'Arial-BoldMT', 'Liberation Sans Bold', 'Roboto Bold'),
  ...Object.entries(FACES).map(
    ([name, file]) =>
      `@font-face { font-family: ${name}; src: url("${Asset.fromModule(file).uri}"); font-display: swap; }`,
  ),
]

const sheet = document.createElement('style')
sheet.textContent = rules.join('\n')
document.head.append(sheet)

// The first page has no bold text. Loaded only with the next pages, the face would change their look while they are read.
void document.fonts.ready.then(() => document.fonts.load('1em OpenSans-Bold'))

export const toFontFamily = (face: string) =>
  `${face}, ${face.endsWith('Bold') ? 'OpenSans-StandInBold' : 'OpenSans-StandIn'}, sans-serif`
