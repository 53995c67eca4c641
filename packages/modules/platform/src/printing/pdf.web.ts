import type { DrawnPages } from './pages.web';
import type { PageSize } from './types';

/** A document whose pages are one picture each. */
export function pdfOf({ pictures, ...pixels }: DrawnPages, { width, height }: PageSize): Blob {
  const parts: (Blob | string)[] = [];
  const positions: string[] = [];
  let size = 0;
  const write = (...more: (Blob | string)[]) => {
    parts.push(...more);
    size += new Blob(more).size;
  };
  const addObject = (...content: (Blob | string)[]) => {
    positions.push(`${String(size).padStart(10, '0')} 00000 n \n`);
    write(`${positions.length} 0 obj\n`, ...content, '\nendobj\n');
  };
  const addStream = (entries: string, content: Blob) =>
    addObject(`<< ${entries} /Length ${content.size} >>\nstream\n`, content, '\nendstream');

  write('%PDF-1.4\n');
  addObject('<< /Type /Catalog /Pages 2 0 R >>');
  const pages = pictures.map((_, place) => `${4 + 2 * place} 0 R`);
  addObject(`<< /Type /Pages /Count ${pages.length} /Kids [${pages.join(' ')}] >>`);
  addStream('', new Blob([`${width} 0 0 ${height} 0 0 cm /Picture Do`]));
  for (const picture of pictures) {
    addObject(`<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Contents 3 0 R
/Resources << /XObject << /Picture ${positions.length + 2} 0 R >> >> >>`);
    addStream(
      `/Type /XObject /Subtype /Image /Width ${pixels.width} /Height ${pixels.height}
/ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /DCTDecode`,
      picture,
    );
  }
  const count = positions.length + 1;
  const table = `xref\n0 ${count}\n0000000000 65535 f \n${positions.join('')}`;
  const trailer = `trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${size}\n%%EOF\n`;
  return new Blob([...parts, table, trailer]);
}
