import { getBuildConfiguration } from '@ql/core/build-configuration';
import { AppPlatformIdentifier, type ExternalApp } from '@ql/domain/external-apps';

import icon from '../pictures/companion.png';

/** The companion applications that a clinic can give its patients. */
export const externalApps: readonly ExternalApp[] = [
  {
    id: AppPlatformIdentifier.PinchlyConnect,
    name: 'Pinchly Connect',
    description: `Pinchly Connect is the connected version of Pinchly; the multi-award winning app, supporting people with their pelvic floor muscle exercise programmes.

Pinchly Connect is provided to you as a complementary app to Quenlow. It gives you access to the following features that are connected to your clinic:
 • A pelvic floor exercise plan with reminders
 • Bladder diary
 
You can download for free or open Pinchly Connect by clicking the ‘Open’ button below. Then simply login using your Quenlow app details.`,
    icon,
    ...getBuildConfiguration().pinchlyConnect,
  },
];
