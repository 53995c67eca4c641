import { mailTo } from '@ql/application/support';
import {
  isInQuarroSecurityScope,
  offerCall,
  openAsQuarroSecuredWebsiteUrl,
} from '@ql/application/links';
import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { ensureIsError, IllegalArgumentError, IllegalStateError } from '@ql/core/errors';
import { reportError } from '@ql/core/reporting';
import {
  isArticle,
  isCollection,
  locationFromURL,
  locationToURL,
  type Location,
} from '@ql/domain/content';
import { alert } from '@ql/platform/dialogs';
import { links } from '@ql/platform/links';
import { libraryDownloadStateSelector, libraryMapOfLocatablesSelector } from '@ql/state/content';
import { linkingActions } from '@ql/state/links';
import { jwtSelector } from '@ql/state/sign-in';

import { getNavigationContainerRef, routing } from '../../navigation';
import { askWorkflow } from '../../widgets';
import { navigateToRelevantViewContentScreen } from '../navigation';

/** Tells of the pressed link, unless the details name another. */
type Report = (error: Error, details?: Readonly<Record<string, string>>) => void;

interface Press {
  readonly href: string;
  /** What follows the scheme. */
  readonly target: string;
  readonly report: Report;
  /** Reports why the link leads nowhere, and tells the patient that it does. */
  readonly giveUp: Report;
}

const store = () => getGlobalContainer().get(CORE_TYPES.ReduxStore);

const refuse = () => void alert("Sorry, we couldn't open this link.");

async function openContent({ target, report, giveUp }: Press) {
  const [place, section] = target.split('#');
  if (section !== undefined) {
    const problem =
      'Dropping hash from content URL as section links are not currently supported in Vesk';
    report(new IllegalArgumentError(problem));
  }
  const url = `content:${place}`;
  const state = store().getState();
  const item = libraryMapOfLocatablesSelector(state).get(url);
  if (!item) {
    const location = locationFromURL(url);
    if (libraryDownloadStateSelector(state, location.packageId) !== 'downloaded') {
      const waiting = 'Content_ViewContentPendingDownloadLauncher';
      routing(getNavigationContainerRef()).push(waiting, location);
      return;
    }
    report(new IllegalArgumentError('Content item not found'), { url });
    await alert('Content not found');
  } else if (isArticle(item) || isCollection(item)) {
    navigateToRelevantViewContentScreen(item, getNavigationContainerRef(), 'push');
  } else {
    const problem = new IllegalStateError('Unhandled Locatable type for URL');
    giveUp(problem, { url: locationToURL(item) });
  }
}

/** As the authors wrote it, where that is no encoded text: "100% better". */
function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

async function writeMail({ target }: Press) {
  const [, address = '', query = ''] = /^([^?]*)\??(.*)$/s.exec(target) ?? [];
  const valueOf = (name: string) =>
    decoded(new RegExp(`(?:^|&)${name}=([^&]*)`, 'i').exec(query)?.[1] ?? '');
  await mailTo(address, valueOf('subject'), valueOf('body'));
}

const FEATURES: Readonly<Record<string, string>> = {
  assessment: 'assessments',
  common: 'common',
  notification: 'notifications',
  programme: 'programmes',
  user: 'user',
};

async function openFeature({ href: url }: Press) {
  const [scheme = '', rest] = url.split('://');
  if (rest === undefined) throw new IllegalArgumentError(`URL ${url} doesn't contain a protocol`);
  const feature = FEATURES[scheme];
  if (!feature) throw new IllegalArgumentError(`Unrecognised protocol on URL ${url}`);
  if (!rest) throw new IllegalArgumentError(`URL ${url} must contain more than just a protocol`);
  // What goes wrong from here on is reported already.
  const isOpened = await askWorkflow(linkingActions.open, `${feature}/${rest}`, store().dispatch);
  if (!isOpened) refuse();
}

function refuseAnchor() {
  throw new IllegalArgumentError('Anchor links not supported in content inside Vesk yet');
}

/** The websites of the platform open with the patient signed in. */
async function openWebsite({ href: url, giveUp }: Press) {
  try {
    if (isInQuarroSecurityScope(url)) {
      await openAsQuarroSecuredWebsiteUrl(url, jwtSelector(store().getState()));
    } else await links.open(url);
  } catch (error) {
    const problem = 'A URL in an article could not be opened: the call to open it was rejected';
    giveUp(new IllegalStateError(problem), { failureReason: ensureIsError(error).message });
  }
}

type Open = (press: Press) => void | Promise<void>;

const within = (open: Open) => ({ open, leadsOutside: false });
const outside = (open: Open) => ({ open, leadsOutside: true });

/** By what they begin with; all others are websites. */
const kinds: Readonly<Record<string, ReturnType<typeof outside>>> = {
  '#': within(refuseAnchor),
  'content:': within(openContent),
  'mailto:': outside(writeMail),
  'tel:': outside(({ target }) => offerCall(decoded(target))),
  ...Object.fromEntries(Object.keys(FEATURES).map((scheme) => [`${scheme}:`, within(openFeature)])),
};

export function readLink(href: string) {
  const [, beginning = '', target = ''] = /^(#|[a-z]+:)?(.*)$/is.exec(href) ?? [];
  return { target, ...(kinds[beginning.toLowerCase()] ?? outside(openWebsite)) };
}

/** Opens a link that was pressed in this article. Whatever goes wrong is reported; no press is dead. */
export async function openLink(written: string, article: Location) {
  const href = written.trim();
  const report: Report = (error, details) =>
    void reportError(error, { url: href, article: locationToURL(article), ...details });
  const giveUp: Report = (error, details) => {
    report(error, details);
    refuse();
  };
  const { open, target } = readLink(href);
  try {
    await open({ href, target, report, giveUp });
  } catch (error) {
    giveUp(ensureIsError(error));
  }
}
