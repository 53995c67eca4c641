import { reportThrown } from '@ql/core/reporting';
import { links } from '@ql/platform/links';

/** Shows a page outside the application. When that fails there is nothing the patient could do. */
export const openOutside = (address: string) => void links.open(address).catch(reportThrown);
