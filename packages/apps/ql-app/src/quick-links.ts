import { IconGoals, IconMedication, IconPatients } from '@ql/frontend/drawings';
import { createQuickLinkButton, type QuickLink } from '@ql/frontend/today';
import { isGoalsAvailableSelector } from '@ql/state/goals';
import { assignedProductOptionsSelector } from '@ql/state/products';

/** In the order in which they stand on Today. */
const quickLinks: readonly QuickLink[] = [
  {
    id: 'medication',
    name: 'Medication',
    Icon: IconMedication,
    isAvailable: ({ medication }) => medication.available,
    open: ({ push }) => push('Medication_List'),
  },
  {
    id: 'goals',
    name: 'Goals',
    Icon: IconGoals,
    isAvailable: isGoalsAvailableSelector,
    open: ({ push }) => push('Goals_List'),
  },
  {
    id: 'patient-and-carers',
    name: 'Patient and carers',
    Icon: IconPatients,
    isAvailable: (state) => assignedProductOptionsSelector(state)?.carers ?? false,
    open: ({ push }) => push('User_MyAccount', { scrollToSection: 'PATIENT-AND-CARERS' }),
  },
];

export const quickLinkButtons = quickLinks.map(createQuickLinkButton);
