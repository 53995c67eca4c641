import { circle, icon } from '../drawing';

const cloud = 'M24 69A17 17 0 0 1 22 35.2A24 24 0 0 1 68 30A19.6 19.6 0 0 1 66 69';

export const IconSyncing = icon(`${cloud}M45 80V45M32 57L45 44L58 57`);
export const IconSyncSuccess = icon(`${cloud}M34 62L44 72L61 52`);
export const IconSyncNoInternet = icon(`${cloud}M34 54L56 76M56 54L34 76`);
export const IconSyncWarning = icon(`${cloud}M45 42V62`, circle(45, 77, 4.5));
export const IconDownload = icon(`${cloud}M45 44V80M34 70L45 81L56 70`);
export const IconDownloadWarning = IconSyncWarning;

export const IconMail = icon(
  'M34 72H73A8 8 0 0 0 81 64V26A8 8 0 0 0 73 18H17A8 8 0 0 0 9 26V64A8 8 0 0 0 17 72M14 26L45 49L76 26',
);
export const IconFailedMessage = icon(
  'M45 65L27 81V65H17A8 8 0 0 1 9 57V19A8 8 0 0 1 17 11H73A8 8 0 0 1 81 19V57A8 8 0 0 1 73 65ZM45 23V37',
  circle(45, 51, 4.5),
);
export const IconAttachment = icon(
  'M68.3 47.1L45.7 69.7A18 18 0 0 1 20.3 44.3L47.1 17.4A12 12 0 0 1 64.1 34.4L38.6 59.8A6 6 0 0 1 30.2 51.4L49.9 31.6',
);
export const IconFileImage = icon(
  'M34 75H73A8 8 0 0 0 81 67V23A8 8 0 0 0 73 15H17A8 8 0 0 0 9 23V67A8 8 0 0 0 17 75M12 66L32 44L47 59L58 48L78 67',
  circle(60, 32, 6.5),
);

export const IconBookmark = icon(
  'M21 17A7 7 0 0 1 28 10H62A7 7 0 0 1 69 17V74.8A3 3 0 0 1 64.1 77.2L46.9 63.5A3 3 0 0 0 43.1 63.5L25.9 77.2A3 3 0 0 1 21 74.8Z',
);
export const IconPlayVideo = icon(
  circle(45, 45, 36),
  'M34 33A4 4 0 0 1 40 29.6L60.2 41.6A4 4 0 0 1 60.2 48.4L40 60.4A4 4 0 0 1 34 57Z',
);
export const IconVideoCamera = icon(
  'M32 68H49A8 8 0 0 0 57 60V30A8 8 0 0 0 49 22H15A8 8 0 0 0 7 30V60A8 8 0 0 0 15 68M57 40L77.5 28.5A3 3 0 0 1 82 31.1V58.9A3 3 0 0 1 77.5 61.5L57 50',
);
export const IconYouTube = icon(
  'M33 66H74A8 8 0 0 0 82 58V22A8 8 0 0 0 74 14H16A8 8 0 0 0 8 22V58A8 8 0 0 0 16 66M30 80H60',
  'M36 30.5A3 3 0 0 1 40.6 28L55.1 37.5A3 3 0 0 1 55.1 42.5L40.6 52A3 3 0 0 1 36 49.5Z',
);
