import { DMSans_400Regular } from '@expo-google-fonts/dm-sans/400Regular';
import { DMSans_400Regular_Italic } from '@expo-google-fonts/dm-sans/400Regular_Italic';
import { DMSans_500Medium } from '@expo-google-fonts/dm-sans/500Medium';
import { DMSans_700Bold } from '@expo-google-fonts/dm-sans/700Bold';
import { loadAsync } from 'expo-font';

/** No text may be drawn before: it would appear in another font, or not at all. */
export function loadFonts(): Promise<void> {
  return loadAsync({
    'DMSans-Regular': DMSans_400Regular,
    'DMSans-Medium': DMSans_500Medium,
    'DMSans-Bold': DMSans_700Bold,
    'DMSans-Italic': DMSans_400Regular_Italic,
    // Charts ask for the family by its plain name.
    'DM Sans': DMSans_400Regular,
  });
}
