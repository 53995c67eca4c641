import { PAGE_EDGE, type PageSize } from './types';

/** An element of the document, with its place on the sheets. */
interface Part {
  readonly element: HTMLElement;
  readonly firstPage: number;
  readonly lastPage: number;
  /** From the upper edge of its first page. */
  readonly top: number;
  /** None where it is drawn as a whole, however many pages it has. */
  readonly parts: readonly Part[];
}

const hasText = ({ childNodes }: Element) =>
  Array.from(childNodes).some((node) => node.nodeType === Node.TEXT_NODE && node.nodeValue?.trim());

/** Nothing for what can't be seen. */
function partsOf(element: HTMLElement, width: number): readonly Part[] {
  const places = Array.from(element.getClientRects());
  const [start, end] = [places[0], places.at(-1)];
  if (!start || !end) return [];
  const [firstPage = 0, lastPage = 0] = [start, end].map(({ left }) =>
    Math.floor(Math.round(left) / width),
  );
  const isDivided = firstPage !== lastPage && element.matches('body, div') && !hasText(element);
  const inner = isDivided ? element.querySelectorAll<HTMLElement>(':scope > *') : [];
  const parts = Array.from(inner).flatMap((child) => partsOf(child, width));
  return [{ element, firstPage, lastPage, top: start.top, parts }];
}

function startOf(part: Part, page: number): Part {
  const first = part.parts.find(({ lastPage }) => lastPage >= page);
  return first ? startOf(first, page) : part;
}

function copyOf({ element, parts }: Part, first: number, last: number): HTMLElement {
  const copy = document.importNode(element, parts.length === 0);
  const kept = parts.filter(({ firstPage, lastPage }) => lastPage >= first && firstPage <= last);
  copy.append(...kept.map((part) => copyOf(part, first, last)));
  return copy;
}

/** Lays a document out on sheets of this size, one beside the other. Nothing in it can run. */
export async function layOut(html: string, { width, height }: PageSize) {
  const frame = document.createElement('iframe');
  frame.setAttribute('sandbox', 'allow-same-origin');
  frame.style.cssText = `position: fixed; visibility: hidden; width: ${width}px; height: ${height}px`;
  const loaded = new Promise((resolve) => (frame.onload = resolve));
  frame.srcdoc = html;
  document.body.append(frame);
  try {
    await loaded;
    const page = frame.contentDocument;
    if (!page) throw new Error('The browser gave no page to print');
    const sheets = document.createElement('style');
    sheets.textContent = `body { height: ${height - 2 * PAGE_EDGE}px; columns: ${width}px; column-gap: 0; column-fill: auto }`;
    page.head.append(sheets);
    const [whole] = partsOf(page.body, width);
    if (!whole) throw new Error('The browser did not lay out the page');

    return {
      count: Math.round(page.documentElement.scrollWidth / width),
      /** What lies on some sheets, as a document of its own, which may begin on an earlier one. */
      excerpt(first: number, count: number) {
        const { element, firstPage, top } = startOf(whole, first);
        element.style.marginTop = `${top}px`;
        const copy = document.importNode(page.documentElement, false);
        // With one sheet more the last one ends where it did.
        copy.append(document.importNode(page.head, true), copyOf(whole, first, first + count));
        return { content: new XMLSerializer().serializeToString(copy), firstPage };
      },
    };
  } finally {
    frame.remove();
  }
}
