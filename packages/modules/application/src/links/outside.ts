import { reportThrown } from '@ql/core/reporting';
import { links } from '@ql/platform/links';

/** Shows a page outside the application. When that fails there is nothing the patient could do. */
export const openOutside = (address: string) => void links.open(address).catch(reportThrown);

/** The phone asks before it calls. A tablet can't call, and there is nothing to report in that. */
export const offerCall = (number: string) =>
  void links.open(encodeURI(`tel:${number}`).replaceAll('#', '%23')).catch(console.warn);
