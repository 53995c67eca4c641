import { Markup, markup } from '@ql/core/formatting';
import { staysInside } from '@ql/platform/files';
import { Parser } from 'htmlparser2';

const PLAIN =
  'p div span br hr h1 h2 h3 h4 h5 h6 strong b em i u s small mark sub sup blockquote pre code ul li ' +
  'dl dt dd table caption thead tbody tfoot tr figure figcaption subtitle section-subheading';

/** What a text may hold, with the attributes that stay. Anything else leaves only its content. */
const ALLOWED = new Map<string, readonly string[]>([
  ...PLAIN.split(' ').map((name): [string, string[]] => [name, []]),
  ['a', ['href']],
  ['img', ['src', 'alt', 'width', 'height']],
  ['ol', ['start']],
  ['td', ['colspan', 'rowspan']],
  ['th', ['colspan', 'rowspan']],
  ['bunnynetvideo', ['videoid', 'libraryid', 'caption']],
  ['youtube', ['videoid', 'caption']],
]);

const WITHOUT_END = ['br', 'hr', 'img'];

/** Their content is no text to read. */
const UNREADABLE = ['script', 'style', 'template', 'iframe', 'object', 'svg', 'math', 'head'];

/** Other schemes can run code, or open what is on the phone. */
const SAFE_LINK =
  /^(?:(?:https?|mailto|tel|sms|content|assessment|common|notification|programme|user):|#)/i;

type Attributes = Readonly<Record<string, string>>;

/** The name as written, then without its escapes. */
function fileNames(written: string): readonly string[] {
  try {
    return [...new Set([written, decodeURIComponent(written)])];
  } catch {
    return [written];
  }
}

/**
 * Articles are written outside. This leaves what the application can show, and points the pictures
 * to where they are now.
 */
export async function safeArticleText(
  text: string,
  pictureUrl: (names: readonly string[]) => Promise<string | undefined>,
): Promise<Markup> {
  const parts: (Markup | Promise<Markup>)[] = [];
  let unreadable = 0;

  async function startTag(name: string, kept: readonly string[], attributes: Attributes) {
    const written: string[] = [];
    for (const attribute of kept) {
      let value = attributes[attribute];
      if (attribute === 'href' && !SAFE_LINK.test(value?.trim() ?? '')) continue;
      if (attribute === 'src' && value !== undefined) {
        const names = fileNames(value);
        value = names.every(staysInside) ? await pictureUrl(names) : undefined;
      }
      if (value !== undefined) written.push(markup` ${attribute}="${value}"`.text);
    }
    return new Markup(`<${name}${written.join('')}>`);
  }

  const parser = new Parser(
    {
      onopentag(name, attributes) {
        if (UNREADABLE.includes(name)) unreadable += 1;
        const kept = ALLOWED.get(name);
        if (kept && !unreadable) parts.push(startTag(name, kept, attributes));
      },
      ontext(words) {
        if (!unreadable) parts.push(markup`${words}`);
      },
      onclosetag(name) {
        if (ALLOWED.has(name) && !unreadable && !WITHOUT_END.includes(name)) {
          parts.push(new Markup(`</${name}>`));
        }
        if (UNREADABLE.includes(name)) unreadable -= 1;
      },
    },
    { recognizeSelfClosing: true },
  );
  parser.end(text);
  const written = await Promise.all(parts.map(async (part) => (await part).text));
  return new Markup(written.join(''));
}
