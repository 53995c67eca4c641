import { PAGE_EDGE, type PageSize } from './types';

/** An element of the document, with its place on the sheets. */
interface Part {
  readonly element: HTMLElement;
  readonly firstPage: number;
  readonly lastPage: number;
  /** Below the upper edge of its first page. */
  readonly top: number;
  /** None where it is drawn as a whole, however many pages it has. */
  readonly parts: readonly Part[];
}

/** The elements in one that has no text beside them. */
function partsIn(element: HTMLElement, width: number): readonly Part[] {
  const hasText = Array.from(element.childNodes).some(
    ({ nodeType, nodeValue }) => nodeType === Node.TEXT_NODE && nodeValue?.trim(),
  );
  const inner = hasText ? [] : element.querySelectorAll<HTMLElement>(':scope > *');
  return Array.from(inner).flatMap((part) => {
    const places = Array.from(part.getClientRects());
    const [start, end] = [places[0], places.at(-1)];
    // It can't be seen.
    if (!start || !end) return [];
    const pageOf = ({ left }: DOMRect) => Math.floor(Math.round(left) / width);
    const [firstPage, lastPage] = [pageOf(start), pageOf(end)];
    const isDivided = firstPage !== lastPage && part.matches('div');
    const parts = isDivided ? partsIn(part, width) : [];
    return { element: part, firstPage, lastPage, top: start.top, parts };
  });
}

/** The first one that reaches this page. */
function firstOn(page: number, parts: readonly Part[]): Part | undefined {
  const first = parts.find(({ lastPage }) => lastPage >= page);
  return first && (firstOn(page, first.parts) ?? first);
}

/** With what lies on these pages. */
function copyOf(
  { element, parts }: Pick<Part, 'element' | 'parts'>,
  first: number,
  last: number,
): HTMLElement {
  const copy = document.importNode(element, parts.length === 0);
  const kept = parts.filter(({ firstPage, lastPage }) => lastPage >= first && firstPage <= last);
  copy.append(...kept.map((part) => copyOf(part, first, last)));
  return copy;
}

/** A table whose rows and cells are boxes. Cells side by side had one border in common. */
const dividedTable = `
.divided, .divided > * { display: block }
.divided > * > tr { display: flex; height: auto }
.divided > * > tr > * { display: block; flex: none; height: auto; border-bottom: none; border-left: none; align-content: center }`;

/** Firefox cuts tables that are higher than a sheet, but divides boxes. */
function divideTables(page: Document, height: number) {
  const tables = Array.from(page.querySelectorAll('table')).filter(
    (table) => table.getBoundingClientRect().height > height,
  );
  const rows = tables.flatMap((table) => Array.from(table.rows));
  const boxes = rows.flatMap((row) => {
    // Cells of the row before may reach down at its start.
    const start = row.cells[0]?.offsetLeft ?? 0;
    return [
      { box: row, style: `min-height: ${row.offsetHeight}px; padding-left: ${start}px` },
      ...Array.from(row.cells, (box) => ({ box, style: `width: ${getComputedStyle(box).width}` })),
    ];
  });
  for (const table of tables) table.classList.add('divided');
  for (const { box, style } of boxes) box.style.cssText = style;
}

/** Lays a document out on sheets of this size, one beside the other. Nothing in it can run. */
export async function layOut(html: string, { width, height }: PageSize) {
  const inner = height - 2 * PAGE_EDGE;
  // A scroll bar would make tables narrower while they are measured.
  const sheets = `<style>html { scrollbar-width: none }
body { margin: 0; height: ${inner}px; columns: ${width}px; column-gap: 0; column-fill: auto }${dividedTable}</style>`;
  const frame = document.createElement('iframe');
  frame.setAttribute('sandbox', 'allow-same-origin');
  frame.style.cssText = `position: fixed; visibility: hidden; width: ${width}px; height: ${height}px`;
  const loaded = new Promise((resolve) => (frame.onload = resolve));
  // Safari lays a page out differently the second time, and then its pictures would lack rows.
  frame.srcdoc = html.replace('</head>', `${sheets}</head>`);
  document.body.append(frame);
  try {
    await loaded;
    const page = frame.contentDocument;
    if (!page) throw new Error('The browser gave no page to print');
    divideTables(page, inner);
    const count = Math.round(page.documentElement.scrollWidth / width);
    const parts = partsIn(page.body, width);
    const body = { element: page.body, parts };

    return {
      count,
      /** What lies on some sheets, as a document of its own, which may begin on an earlier one. */
      excerpt(first: number, pages: number) {
        const start = firstOn(first, parts);
        if (start) start.element.style.marginTop = `${start.top}px`;
        const copy = document.importNode(page.documentElement, false);
        // With one sheet more the last one ends where it did.
        copy.append(document.importNode(page.head, true), copyOf(body, first, first + pages));
        return {
          content: new XMLSerializer().serializeToString(copy),
          firstPage: start?.firstPage ?? 0,
        };
      },
    };
  } finally {
    frame.remove();
  }
}
