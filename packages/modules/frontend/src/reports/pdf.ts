import { LocalDate, ZonedDateTime, type Clock } from '@ql/core/dates';
import { throwIfUndefined } from '@ql/core/errors';
import { lastDay, type Diary } from '@ql/domain/diaries';
import type { User } from '@ql/domain/people';
import type { PaperSize, PdfFile, TrackingDiaryReport } from '@ql/domain/printing';
import { files } from '@ql/platform/files';
import { printing } from '@ql/platform/printing';

const inPoints = (millimetres: number) => millimetres * 0.03937007874015748 * 72;

const paperSize = (width: number, height: number): PaperSize => ({
  width: inPoints(width),
  height: inPoints(height),
  isLandscape: width > height,
});

export const A4Portrait = paperSize(210, 297);
export const A4Landscape = paperSize(297, 210);

type Source<Data> = (data: Data, clock: Clock, user: User) => string;

export const createPdfFactory =
  <Data>(htmlOf: Source<Data>, nameOf: Source<Data>, size: PaperSize) =>
  async (...source: Parameters<Source<Data>>): Promise<PdfFile> => {
    const pathToFile = await printing.toPdf(htmlOf(...source), size);
    const [, clock] = source;
    const whenCreated = ZonedDateTime.now(clock);
    const file = throwIfUndefined(await files.find(pathToFile));
    return {
      name: nameOf(...source),
      mimeType: 'application/pdf',
      size: file.size,
      whenCreated,
      pathToFile,
      paperSize: size,
    };
  };

interface Course {
  readonly diary: { readonly type: { readonly name: string } };
  readonly from: LocalDate;
  readonly to: LocalDate;
}

const fileName = ({ diary, from, to }: Course, { patient }: User) =>
  `${patient.identity.name}'s ${diary.type.name} from ${from.toString()} to ${to.toString()}.pdf`;

export const diaryPdf = (htmlOf: Source<Diary>, size: PaperSize) =>
  createPdfFactory(
    htmlOf,
    (diary, clock, user) => {
      const to = lastDay(diary, LocalDate.now(clock));
      return fileName({ diary, from: diary.whenStarts, to }, user);
    },
    size,
  );

export const trackingDiaryPdf = (htmlOf: Source<TrackingDiaryReport>, size: PaperSize) =>
  createPdfFactory(htmlOf, (data, _, user) => fileName(data, user), size);
