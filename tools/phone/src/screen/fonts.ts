import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import { create, type Font } from 'fontkit';

const { resolve } = createRequire(import.meta.url);

/** The application's fonts, by the names that it gives them. Others are the system's own. */
const files: Readonly<Record<string, string>> = {
  'DMSans-Medium': '500Medium/DMSans_500Medium',
  'DMSans-Bold': '700Bold/DMSans_700Bold',
  'DMSans-Italic': '400Regular_Italic/DMSans_400Regular_Italic',
};

export const fileOf = (family: string) =>
  resolve(`@expo-google-fonts/dm-sans/${files[family] ?? '400Regular/DMSans_400Regular'}.ttf`);

const fonts = new Map<string, Font>();

export function fontNamed(family: string): Font {
  const known = fonts.get(family);
  if (known) return known;
  const font = create(readFileSync(fileOf(family)));
  if (!('unitsPerEm' in font)) throw new Error(`${family} is a collection of fonts`);
  fonts.set(family, font);
  return font;
}

const widths = new Map<string, number>();

/** For letters of one point. */
export function widthOf(text: string, family: string): number {
  const key = `${family}\n${text}`;
  const known = widths.get(key);
  if (known !== undefined) return known;
  const font = fontNamed(family);
  const width = font.layout(text).advanceWidth / font.unitsPerEm;
  widths.set(key, width);
  return width;
}
