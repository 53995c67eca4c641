import type { Person, TrackingDiary } from '../patients/types';

export const injectionDiaryOf = (carer: Person): TrackingDiary => ({
  id: 'td-1',
  type: 'VOR-PALVERON-INJECTION',
  whenStarted: '2025-03-01',
  whenCreated: '2025-03-01T08:00:00Z',
  latestUpdateNumber: 4,
  plans: [
    {
      id: 'plan-1',
      effectiveFrom: '2025-03-01',
      whenCreated: '2025-03-01T08:00:00Z',
      notes: 'Change sides each time.',
      plannedDays: ['MONDAY', 'THURSDAY'],
      plannedTime: '09:00',
    },
  ],
  entries: [
    {
      id: 'entry-1',
      type: 'ADMINISTERED-PALVERON-INJECTION',
      updateNumber: 4,
      whenCreated: '2025-03-03T09:05:00Z',
      createdBy: carer,
      latestRevision: {
        id: 'rev-1',
        when: '2025-03-03T09:00:00',
        whenCreated: '2025-03-03T09:05:00Z',
        createdBy: carer,
        responses: {
          PALVERON_INJECTION_VIAL: 'UNKNOWN_OR_OTHER',
          VOLUME: 0.5,
          INJECTION_SITE: 'LEFT_THIGH',
          ADMINISTERED_BY_NAME: carer.name,
        },
      },
    },
    {
      id: 'entry-2',
      type: 'NOTES',
      updateNumber: 3,
      whenCreated: '2025-03-02T09:05:00Z',
      createdBy: carer,
      removed: { whenRemoved: '2025-03-02T10:00:00Z', removedBy: carer },
    },
  ],
});
