import { crc32, deflateSync } from 'node:zlib';

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
const EIGHT_BIT_WITH_OPACITY = [8, 6, 0, 0, 0];
const DIFFERENCE_TO_ROW_ABOVE = 2;

function uint32(value: number): Buffer {
  const bytes = Buffer.alloc(4);
  bytes.writeUInt32BE(value);
  return bytes;
}

function chunk(type: string, data: Buffer): Buffer {
  const content = Buffer.concat([Buffer.from(type), data]);
  return Buffer.concat([uint32(data.length), content, uint32(crc32(content))]);
}

/** From four bytes for each pixel: red, green, blue and opacity. */
export function encodePng(width: number, height: number, pixels: Uint8Array): Buffer {
  const rowLength = width * 4;
  const rows = Buffer.alloc(height * (rowLength + 1));
  for (let y = 0, from = 0, to = 0; y < height; y += 1) {
    rows[to++] = DIFFERENCE_TO_ROW_ABOVE;
    for (let end = from + rowLength; from < end; from += 1) {
      rows[to++] = (pixels[from] ?? 0) - (pixels[from - rowLength] ?? 0);
    }
  }
  const header = Buffer.concat([
    uint32(width),
    uint32(height),
    Buffer.from(EIGHT_BIT_WITH_OPACITY),
  ]);
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
