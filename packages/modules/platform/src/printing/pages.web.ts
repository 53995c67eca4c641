import { PAGE_EDGE, type PageSize } from './types';

/** Its size is that of each picture, in pixels. */
export interface DrawnPages extends PageSize {
  /** JPEG files. */
  readonly pictures: readonly Blob[];
}

/** Pixels for each point: 144 to the inch. */
const SHARPNESS = 2;

/** Each drawing costs as much as the whole document, and a canvas can't be of any width. */
const PAGES_AT_ONCE = 9;

/** Lays the page out on sheets of this size, one beside the other. Nothing in it can run. */
async function layOut(html: string, { width, height }: PageSize) {
  const frame = document.createElement('iframe');
  frame.setAttribute('sandbox', 'allow-same-origin');
  frame.style.cssText = `position: fixed; visibility: hidden; width: ${width}px; height: ${height}px`;
  const loaded = new Promise((resolve) => (frame.onload = resolve));
  frame.srcdoc = html;
  document.body.append(frame);
  try {
    await loaded;
    const page = frame.contentDocument?.documentElement;
    if (!page) throw new Error('The browser gave no page to print');
    const sheets = document.createElement('style');
    sheets.textContent = `body { height: ${height - 2 * PAGE_EDGE}px; columns: ${width}px; column-gap: 0; column-fill: auto }`;
    page.append(sheets);
    const count = Math.round(page.scrollWidth / width);
    return { count, content: new XMLSerializer().serializeToString(page) };
  } finally {
    frame.remove();
  }
}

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
  const { count, content } = await layOut(html, size);
  const pixels = { width: width * SHARPNESS, height: height * SHARPNESS };
  const pictures: Blob[] = [];
  for (let first = 0; first < count; first += PAGES_AT_ONCE) {
    const pages = Math.min(PAGES_AT_ONCE, count - first);
    const image = new Image();
    image.src = `data:image/svg+xml,${encodeURIComponent(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${pages * pixels.width}" height="${pixels.height}" viewBox="${first * width} 0 ${pages * width} ${height}">
<foreignObject y="${PAGE_EDGE}" width="${count * width}" height="${height}">${content}</foreignObject></svg>`,
    )}`;
    await image.decode();
    const row = createCanvas({ width: pages * pixels.width, height: pixels.height });
    row.surface.drawImage(image, 0, 0);
    for (let place = 0; place < pages; place++) {
      const page = createCanvas(pixels);
      page.surface.fillStyle = 'white';
      page.surface.fillRect(0, 0, pixels.width, pixels.height);
      page.surface.drawImage(row.canvas, -place * pixels.width, 0);
      pictures.push(await toJpeg(page.canvas));
    }
  }
  return { ...pixels, pictures };
}
