const kim = { name: 'Kim Barnes', personId: 'staff-1' };

export const patientPlan = {
  whenUpdated: '2025-03-03T10:00:00Z',
  carePlan: {
    id: 'care-1',
    whenCreated: '2025-02-01T09:00:00Z',
    sections: [
      {
        id: 'care-1-a',
        title: 'Your aims',
        clinicalDescription:
          'Walk to the park and back without a rest.\nSleep through at least four nights a week.',
        whenCreated: '2025-02-01T09:00:00Z',
        whenUpdated: '2025-03-03T10:00:00Z',
      },
      {
        id: 'care-1-b',
        title: 'What we agreed',
        clinicalDescription:
          'You do your exercises every day and note how you slept. We speak again in April.',
        whenCreated: '2025-02-01T09:00:00Z',
        whenUpdated: '2025-02-01T09:00:00Z',
      },
    ],
  },
  patientTasks: {
    current: [
      {
        id: 'task-1',
        displayName: 'Your exercises',
        instructions: 'Stop if it hurts.',
        whenCreated: '2025-03-01T09:00:00Z',
        task: {
          type: 'follow-basic-exercise-plan',
          basicExercisePlan: {
            id: 'bep-1',
            exercises: [
              {
                basicExerciseId: 'be-1',
                instructions: 'Ten times',
                id: 'article-exercise-sit-to-stand',
                packageId: 'ql-msk-general',
                title: 'Sit to stand',
              },
              {
                basicExerciseId: 'be-2',
                id: 'article-exercise-heel-raises',
                packageId: 'ql-msk-general',
                title: 'Heel raises',
              },
            ],
          },
        },
        suggestedFrequency: {
          type: 'periodic',
          description: 'Once a day',
          period: 'P1D',
          numberOfTimesPerDay: 1,
          numberOfDaysPerPeriod: 1,
        },
      },
      {
        id: 'task-2',
        displayName: 'Read about sleep',
        whenCreated: '2025-03-01T09:00:00Z',
        task: {
          type: 'read-content',
          contentIdentity: {
            id: 'article-sleep',
            packageId: 'sample-library',
            title: 'Sleeping better',
          },
        },
      },
      {
        id: 'task-3',
        displayName: 'Phone your clinic',
        whenCreated: '2025-03-01T09:00:00Z',
        task: { type: 'general', description: 'Book your next visit.' },
      },
    ],
    archived: [
      {
        id: 'task-0',
        displayName: 'Blood test',
        whenCreated: '2025-01-01T09:00:00Z',
        task: { type: 'general', description: 'Have your blood taken before your first visit.' },
        clinicallyArchived: { whenArchived: '2025-02-01T09:00:00Z', reason: 'Done', by: kim },
      },
    ],
  },
};
