import { next } from './next';
import { schemaVersion0 } from './version-00';

export const schemaVersion1 = next(schemaVersion0, {
  realmAssessmentScore: null,
  realmCompletedAssessment: { remove: ['score'] },
  realmClinic: { remove: ['patient'] },
  realmFlareAffectedJoint: { remove: ['flare'] },
  realmPatient: { remove: ['user'] },
});
