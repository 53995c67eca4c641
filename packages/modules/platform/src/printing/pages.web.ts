import { layOut } from './layout.web';
import { PAGE_EDGE, type PageSize } from './types';

/** Its size is that of each picture, in pixels. */
export interface DrawnPages extends PageSize {
  /** JPEG files. */
  readonly pictures: readonly Blob[];
}

/** Pixels for each point: 144 to the inch. */
const SHARPNESS = 2;

/** A canvas can't be of any width. */
const PAGES_AT_ONCE = 9;

function createCanvas({ width, height }: PageSize) {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const surface = canvas.getContext('2d');
  if (!surface) throw new Error('The browser gave no canvas to print on');
  return { canvas, surface };
}

const toJpeg = (canvas: HTMLCanvasElement) =>
  new Promise<Blob>((resolve, reject) =>
    canvas.toBlob(
      (picture) => (picture ? resolve(picture) : reject(new Error('The browser drew no page'))),
      'image/jpeg',
    ),
  );

export async function drawPages(html: string, size: PageSize): Promise<DrawnPages> {
  const { width, height } = size;
  const sheets = await layOut(html, size);
  const pixels = { width: width * SHARPNESS, height: height * SHARPNESS };
  const pictures: Blob[] = [];
  for (let first = 0; first < sheets.count; first += PAGES_AT_ONCE) {
    const pages = Math.min(PAGES_AT_ONCE, sheets.count - first);
    const { content, firstPage } = sheets.excerpt(first, pages);
    const before = first - firstPage;
    const image = new Image();
    // Safari ignores a `viewBox` around a page.
    image.src = `data:image/svg+xml,${encodeURIComponent(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${pages * width}" height="${height}">
<foreignObject x="${-before * width}" y="${PAGE_EDGE}" width="${(before + pages) * width}" height="${height}">${content}</foreignObject></svg>`,
    )}`;
    await image.decode();
    const row = createCanvas({ width: pages * pixels.width, height: pixels.height });
    row.surface.drawImage(image, 0, 0, row.canvas.width, row.canvas.height);
    const drawn = Array.from({ length: pages }, (_, place) => {
      const page = createCanvas(pixels);
      page.surface.fillStyle = 'white';
      page.surface.fillRect(0, 0, pixels.width, pixels.height);
      page.surface.drawImage(row.canvas, -place * pixels.width, 0);
      return toJpeg(page.canvas);
    });
    pictures.push(...(await Promise.all(drawn)));
  }
  return { ...pixels, pictures };
}
