import type { SharedFile } from '../patients/types';

/** One page with a line of text for each line. */
function createPdf(lines: readonly string[]): Buffer {
  const text = lines.map((line) => `(${line.replace(/[()\\]/g, String.raw`\$&`)}) Tj T*`);
  const stream = `BT /F1 12 Tf 18 TL 72 770 Td ${text.join('\n')} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R
/Resources << /Font << /F1 << /Type /Font /Subtype /Type1 /BaseFont /Helvetica >> >> >> >>`,
    `<< /Length ${stream.length} >>\nstream\n${stream}\nendstream`,
  ];
  let file = '%PDF-1.4\n';
  const positions = objects.map((object, index) => {
    const position = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(position).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 5\n0000000000 65535 f \n${positions.join('')}`;
  return Buffer.from(
    `${file}${table}trailer\n<< /Size 5 /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`,
    'latin1',
  );
}

export const letter: SharedFile = {
  id: 'file-1',
  name: 'letter.pdf',
  mimeType: 'application/pdf',
  whenCreated: '2025-03-03T10:00:00Z',
  content: createPdf([
    'Riverside Clinic',
    '1 High Street, Riverside, AB1 2CD',
    '',
    'Dear Alex Morgan,',
    '',
    'thank you for coming to see us. Your blood pressure was fine,',
    'and you told us that walking has become easier.',
    '',
    'Please go on with your exercises. We will see you again in April.',
    '',
    'Kim Barnes, specialist nurse',
  ]),
};
