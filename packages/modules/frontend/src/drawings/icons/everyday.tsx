import { circle, icon, openCircle, pen, sign } from '../drawing';

const house =
  'M41.8 11.8A5 5 0 0 1 48.2 11.8L76.5 35.9A7 7 0 0 1 79 41.2V72A8 8 0 0 1 71 80H57V60A5 5 0 0 0 52 55H38A5 5 0 0 0 33 60V80H19A8 8 0 0 1 11 72V41.2A7 7 0 0 1 13.5 35.9Z';
const heart =
  'M45 79C32 69 9 54 9 33C9 21 18 13 28 13C35 13 41 16 45 22C49 16 55 13 62 13C72 13 81 21 81 33C81 54 58 69 45 79Z';
const pages =
  'M38 24C30 18 22 15 13 15A4 4 0 0 0 9 19V66A4 4 0 0 0 13 70C22 70 31 71 38 75ZM52 24C60 18 68 15 77 15A4 4 0 0 1 81 19V66A4 4 0 0 1 77 70C68 70 59 71 52 75Z';
const ring = circle(45, 45, 36);

export const IconArrowUp = sign('M12 61L45 28L78 61');
export const IconArrowDown = sign('M12 29L45 62L78 29');
export const IconArrowNext = sign('M29 12L62 45L29 78');
export const IconArrowOpen = sign('M17 73L72 18M30 18H72V60');
export const IconArrowBulletPrevious = icon(`${ring}M52 28L35 45L52 62`);
export const IconArrowBulletNext = icon(`${ring}M38 28L55 45L38 62`);
export const IconArrowBulletUp = icon(`${ring}M28 52L45 35L62 52`);
export const IconArrowBulletDown = icon(`${ring}M28 38L45 55L62 38`);

const tallArrow = pen(6, '0 0 45 90');
export const TodayCarouselPreviousArrow = tallArrow('M33 12L12 45L33 78');
export const TodayCarouselNextArrow = tallArrow('M12 12L33 45L12 78');

export const IconClose = icon('M17 17L73 73M73 17L17 73');
export const IconCross = sign('M17 17L73 73M73 17L17 73');
export const IconTick = sign('M11 48L35 72L79 22');
export const IconExclamation = sign('M45 12V51', circle(45, 76, 6.5));
export const IconWarning = icon(
  'M38 83H73A8 8 0 0 0 80 71.2L51.5 18.9A8 8 0 0 0 37.5 18.9L9 71.2A8 8 0 0 0 16 83H20M44.5 33V54',
  circle(44.5, 70.5, 4.5),
);
export const IconInfo = icon(
  'M14.9 62.2A34.5 34.5 0 1 1 26.8 74.1M44.5 40V64',
  circle(44.5, 24.5, 4.5),
);
export const IconHelp = icon(
  `${openCircle}M34 35a11 11 0 1 1 17 9.2c-4 2.6-6 4.8-6 9.3`,
  circle(45, 66, 4.5),
);
export const IconSearch = icon('M13.2 51A28 28 0 1 1 25 62.8M59 59L80 80');
export const IconEdit = icon(
  'M65.1 6.5A5 5 0 0 1 72.2 6.5L83.5 17.8A5 5 0 0 1 83.5 24.9L40.3 68L21.5 72A3 3 0 0 1 18 68.5L22 49.7ZM56.6 15L75 33.4M53 80H79',
);
export const IconBin = icon(
  'M12 24H78M32 24V17A6 6 0 0 1 38 11H52A6 6 0 0 1 58 17V24M20 24L23.5 72.6A8 8 0 0 0 31.4 80H58.6A8 8 0 0 0 66.5 72.6L70 24M38 40V63M52 40V63',
);
export const IconEllipsis = pen(14)('M14 45h.1M45 45h.1M76 45h.1');
export const IconPrint = icon(
  'M24 64H17A8 8 0 0 1 9 56V40A8 8 0 0 1 17 32H73A8 8 0 0 1 81 40V56A8 8 0 0 1 73 64H66M24 32V16A5 5 0 0 1 29 11H61A5 5 0 0 1 66 16V32M24 57A5 5 0 0 1 29 52H61A5 5 0 0 1 66 57V75A5 5 0 0 1 61 80H29A5 5 0 0 1 24 75Z',
);
export const IconTime = icon(`${openCircle}M45 23V46L59 56`);
export const IconHistory = icon('M15 34.7A33 33 0 1 1 24.8 71.3M13 14V35H34M46 27V47L59 55');
export const IconFullscreen = icon(
  'M11 33V19A8 8 0 0 1 19 11H33M57 11H71A8 8 0 0 1 79 19V33M79 57V71A8 8 0 0 1 71 79H57M33 79H19A8 8 0 0 1 11 71V57',
);
export const IconReplay = icon('M15 34.7A33 33 0 1 1 24.8 71.3M13 14V35H34');
export const IconSkip = sign('M17 17L47 45L17 73M70 17V73');

export const UncheckedIcon = icon(
  'M12 20A8 8 0 0 1 20 12H70A8 8 0 0 1 78 20V70A8 8 0 0 1 70 78H20A8 8 0 0 1 12 70Z',
);
export const CheckedIcon = icon(
  'M58 12H20A8 8 0 0 0 12 20V70A8 8 0 0 0 20 78H70A8 8 0 0 0 78 70V48M29 42L45 58L82 14',
);

export const IconHome = icon(house);
export const IconHomeStrong = icon(house, house);
export const IconMyHealth = icon(`${heart}M45 32V54M34 43H56`);
export const IconMyHealthStrong = icon(
  heart,
  `${heart}M41 34a4 4 0 0 1 8 0v5h5a4 4 0 0 1 0 8h-5v5a4 4 0 0 1-8 0v-5h-5a4 4 0 0 1 0-8h5Z`,
);
export const IconLibrary = icon(
  'M45 25C36 18 23 15 13 15A4 4 0 0 0 9 19V66A4 4 0 0 0 13 70C24 70 36 72 45 79C54 72 66 70 77 70A4 4 0 0 0 81 66V19A4 4 0 0 0 77 15C67 15 54 18 45 25ZM45 25V62',
);
export const IconLibraryStrong = icon(pages, pages);

export const IconProfile = icon(
  `${circle(45, 27, 14)}M19 75C19 59.6 30.7 51 45 51C59.3 51 71 59.6 71 75`,
);
export const IconPatients = icon(
  `${circle(35, 28, 14)}M9 77C9 61 20.7 52 35 52S61 61 61 77M57 15A14 14 0 0 1 57 41M68 54C77 57 83 65 83 77`,
);
export const IconClinician = icon(
  `${circle(45, 23, 13)}M11 81C11 58 26.3 45 45 45C63.7 45 79 58 79 81M45 60V80M35 70H55`,
);
export const IconLegal = icon(
  'M45 11V79M27 79H63M17 23H73M6 52L17 25L28 52M62 52L73 25L84 52M6 52A11 11 0 0 0 28 52M62 52A11 11 0 0 0 84 52',
);
export const IconDeleteAccount = icon(
  `${circle(38, 27, 15)}M9 78C9 62 22 53 38 53M52 58L74 80M74 58L52 80`,
);
