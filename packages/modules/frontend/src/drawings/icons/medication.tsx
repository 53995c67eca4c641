import { circle, icon } from '../drawing';
import { IconLeaks } from './health';

export const IconMedication = icon(
  'M48.5 14.6A19 19 0 0 1 75.4 41.5L41.5 75.4A19 19 0 0 1 14.6 48.5ZM31.6 31.6L58.4 58.4',
);
export const IconMedicinalFormCapsules = IconMedication;
export const IconMedicinalFormTablets = icon(
  `${circle(34, 34, 24)}M24.1 43.9L43.9 24.1M69 40A20 20 0 1 1 41 69`,
);
export const IconMedicinalFormGums = icon(
  'M25.4 47.1A8 8 0 0 1 28.3 36.1L45.7 26.1A8 8 0 0 1 56.6 29.1L64.6 42.9A8 8 0 0 1 61.7 53.9L44.3 63.9A8 8 0 0 1 33.4 60.9ZM29.4 54L6.5 52.2L19.5 74.8ZM60.6 36L70.5 15.2L83.5 37.8Z',
);
export const IconMedicinalFormSprays = icon(
  'M21 82A7 7 0 0 1 14 75V55A10 10 0 0 1 24 45H46A10 10 0 0 1 56 55V75A7 7 0 0 1 49 82ZM26 45V29H44V45M35 29V16M26 14H48',
  `${circle(64, 14, 4.5)}${circle(79, 8, 4.5)}${circle(79, 22, 4.5)}`,
);
export const IconMedicinalFormInhalant = icon(
  'M50 32H73.8A5 5 0 0 1 78.8 37.2L77.5 67.6A14 14 0 0 1 63.6 81H34.5A4 4 0 0 1 30.6 77.5L28.6 61.3A4 4 0 0 1 33.3 56.9L51 60ZM55 32V15A5 5 0 0 1 60 10H69A5 5 0 0 1 74 15V32',
  `${circle(17, 69, 4.5)}${circle(6, 59, 4.5)}${circle(6, 79, 4.5)}`,
);
export const IconMedicinalFormDrops = IconLeaks;
export const IconMedicinalFormLiquids = icon(
  'M30 13A4 4 0 0 1 34 9H56A4 4 0 0 1 60 13V18A4 4 0 0 1 56 22H34A4 4 0 0 1 30 18ZM36 22V32L22.8 40.2A6 6 0 0 0 20 45.3V73A8 8 0 0 0 28 81H62A8 8 0 0 0 70 73V45.3A6 6 0 0 0 67.2 40.2L54 32V22M20 57C29 51 36 51 45 57S61 63 70 57',
);
export const IconMedicinalFormPowdersGranules = icon(
  'M19 12L28 19L36 12L45 19L54 12L62 19L71 12M19 12V74A6 6 0 0 0 25 80H65A6 6 0 0 0 71 74V12',
  `${circle(45, 42, 4.5)}${circle(35, 54, 4.5)}${circle(55, 54, 4.5)}${circle(45, 65, 4.5)}`,
);
export const IconMedicinalFormCreamsGelsOintments = icon(
  'M20 9H70M24 9L29 60H61L66 9M29 60V75A6 6 0 0 0 35 81H55A6 6 0 0 0 61 75V60M40 27H50M41 41H49',
);
export const IconMedicinalFormPatchesFilms = icon(
  'M14.6 38.6A17 17 0 0 1 38.6 14.6L75.4 51.4A17 17 0 0 1 51.4 75.4ZM23.1 47.1L47.1 23.1M42.9 66.9L66.9 42.9',
  circle(45, 45, 4.5),
);
export const IconMedicinalFormInjections = icon(
  'M67.6 6.8L83.2 22.4M75.4 14.6L64.1 25.9M51.4 18.8A4 4 0 0 1 57 18.8L71.2 33A4 4 0 0 1 71.2 38.6L45.7 64.1A6 6 0 0 1 37.2 64.1L25.9 52.8A6 6 0 0 1 25.9 44.3ZM31.6 58.4L13.2 76.8M42.9 27.3L50.7 35.1M33 37.2L40.8 45',
);
export const IconMedicinalFormSuppository = icon(
  'M71.2 18.8C73.3 35.1 66.9 51.4 54.2 64.1L38.6 79.6A7 7 0 0 1 28.7 79.6L10.4 61.3A7 7 0 0 1 10.4 51.4L25.9 35.8C38.6 23.1 54.9 16.7 71.2 18.8ZM20.3 41.5L48.5 69.7',
);
export const IconMedicinalFormOther = icon(
  'M34 79H73A8 8 0 0 0 81 71V34A8 8 0 0 0 73 26H17A8 8 0 0 0 9 34V71A8 8 0 0 0 17 79M30 26V17A6 6 0 0 1 36 11H54A6 6 0 0 1 60 17V26M45 40V65M32.5 52.5H57.5',
);
