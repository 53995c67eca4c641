import { CORE_TYPES, getGlobalContainer } from '@ql/core/container';
import { reportThrown } from '@ql/core/reporting';
import { links } from '@ql/platform/links';
import { linkingActions } from '@ql/state/links';

// No line of the console holds an address: it may name a person.

const PUSH_MARKS = ['utm_source=onesignal', 'utm_medium=push'];

/** The link of a push is opened with its notification, and must not be opened twice. */
function isOfPush(address: string): boolean {
  const parameters = address.split('?')[1]?.split('&') ?? [];
  return PUSH_MARKS.every((mark) => parameters.includes(mark));
}

function linkingOnUrlEventListener({ url }: { readonly url: string }) {
  if (isOfPush(url)) {
    console.log('🔗 📲 🛎 📶 Link handler ignoring OneSignal push notification link');
    return;
  }
  console.log('🔗 📲 URL opened');
  getGlobalContainer().get(CORE_TYPES.ReduxStore).dispatch(linkingActions.appOpenedFromLink(url));
}

export async function informAppIfLaunchedFromLink() {
  try {
    const url = await links.launchAddress();
    if (url === undefined) {
      console.log('🔗 📵 App NOT opened from URL');
      return;
    }
    console.log('🔗 📲 App opened from URL');
    linkingOnUrlEventListener({ url });
  } catch (error) {
    reportThrown(error);
  }
}

export function subscribeToLinkingEvents() {
  console.log('🚀 Subscribing to linking events');
  links.onAddress((url) => linkingOnUrlEventListener({ url }));
}
