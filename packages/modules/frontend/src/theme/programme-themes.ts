import type { ComponentType } from 'react';

import { customWaveFactory } from '../drawings/logos';
import { brandColors, type Colour } from './brand-colors';

export interface BrandedDivider {
  readonly height: number;
  readonly Divider: ComponentType;
}

export interface ProgrammeTheme {
  readonly brandedDivider: BrandedDivider;
  readonly progressBarColor: Colour;
  readonly progressBarTrackColor: Colour;
  readonly buttonBorder: { readonly color: Colour; readonly width: number };
  readonly progressArrowCompletedColor: Colour;
  readonly progressArrowTodoColor: Colour;
}

type Wave = Parameters<typeof customWaveFactory>;

export function waveDivider(...wave: Wave): BrandedDivider {
  return { height: 40, Divider: customWaveFactory(...wave) };
}

/** The progress colour comes twice: as it is, and by its channels for the two paler shades of it. */
function programmeTheme(
  wave: Wave,
  progressBarColor: Colour,
  channels: string,
  borderColor = progressBarColor,
): ProgrammeTheme {
  return {
    brandedDivider: waveDivider(...wave),
    progressBarColor,
    progressBarTrackColor: `rgba(${channels},0.25)`,
    buttonBorder: { color: borderColor, width: 4 },
    progressArrowCompletedColor: `rgba(${channels},0.7)`,
    progressArrowTodoColor: brandColors.lightGreyDarker,
  };
}

/** Programme plans name their theme; the platform may send a name that is not here. */
export const programmeThemes: Readonly<Record<string, ProgrammeTheme>> = {
  'blue-green': programmeTheme(['#BCD8A1', '#40AFF2', true], '#40AFF2', '64,175,242'),
  'bright-aqua': programmeTheme(['#5AE8FF', '#51D0EF', true], '#5AE8FF', '90,232,255'),
  green: programmeTheme(['#BEE5A0', '#B8FCB7', true], '#BEE5A0', '190,229,160'),
  'dark-green': programmeTheme(['#35A453', '#4BB356', true], '#35A453', '53,164,83'),
  grey: {
    ...programmeTheme(['#e7e0d5', '#f1f2f5'], '#e7e0d5', '231,224,213'),
    progressBarTrackColor: '#f1f2f5',
    progressArrowCompletedColor: '#e7e0d5',
  },
  'light-blue': programmeTheme(['#8BCDE5', '#B2E6FF', true], '#8BCDE5', '139,205,229', '#B2E6FF'),
  'dark-blue': programmeTheme(['#174188', '#2e4d86', true], '#174188', '23,65,136', '#7296ce'),
  mauve: programmeTheme(['#F7CEE9', '#A595CC'], '#A595CC', '165,149,204'),
  orange: programmeTheme(['#FEB93D', '#FF975A', true], '#FF975A', '255,151,90'),
  red: programmeTheme(['#F75923', '#C84012', true], '#C84012', '200,64,18'),
  pink: programmeTheme(['#FFA2D9', '#FFCFEB'], '#FFA2D9', '255,162,217'),
  'pink-red': programmeTheme(['#FF2778', '#ED538C', true], '#ED538C', '237,83,140', '#FF2778'),
  teal: programmeTheme(['#b3efdc', '#2eb6b3', true], '#2eb6b3', '46,182,179'),
  yellow: programmeTheme(['#FADA7A', '#F1C69D', true], '#F1C69D', '241,198,157'),
  'brenhaw-yellow': programmeTheme(
    ['#FED324', '#FCCC1E', true],
    '#FCCC1E',
    '252,204,30',
    '#FED324',
  ),
  'bpd-yellow': programmeTheme(['#f9e507', '#f9d613', true], '#f9d613', '249,214,19', '#f9e507'),
};
