import { Period } from '@ql/core/dates';
import { defineAssessment } from '@ql/domain/assessments';
import { item, NumericQuestion } from '@ql/domain/questions';

const description =
  'These questions help us to understand the impact of long covid on you and on the health service. That helps us to give you the right treatment and to plan future services.';

const count = (identifier: string, apiKey: string, text: string) =>
  item(new NumericQuestion(identifier, text, 0, 0, 28, undefined, 'For example: 3'), apiKey);

const appointments = (identifier: string, apiKey: string, service: string) =>
  count(
    identifier,
    apiKey,
    `In the <b>last 4 weeks</b>, how many appointments have you had ${service}, face to face or by video or telephone?`,
  );

export const morvaWxlCovidServiceUseAssessmentType = defineAssessment({
  key: 'MORVA-WXL-COVID-DURADU-SERVICE-USE',
  name: 'Duradu Service Use',
  description,
  frequency: Period.ofWeeks(4),
  items: () => [
    {
      identifier: 'Information',
      title: 'What is this questionnaire?',
      information: description,
    },
    appointments(
      'HospitalOutpatientAppointments',
      'HOSPITAL_OUTPATIENT_APPOINTMENTS',
      'at a <b>hospital outpatient clinic</b>',
    ),
    appointments('GPAppointments', 'GP_APPOINTMENTS', 'with your <b>GP</b>'),
    appointments(
      'PsychologistAppointments',
      'PSYCHOLOGIST_APPOINTMENTS',
      'with a <b>psychologist</b>',
    ),
    appointments(
      'PhysiotherapistAppointments',
      'PHYSIOTHERAPIST_APPOINTMENTS',
      'with a <b>physiotherapist</b>',
    ),
    count(
      'DaysOffWorkDueToCovid',
      'DAYS_OFF_WORK_DUE_TO_COVID',
      'In the <b>last 4 weeks</b>, how many days off work (sick leave) have you taken because of covid symptoms or rehabilitation care?',
    ),
    count(
      'DaysSpentAsHospitalInpatient',
      'DAYS_SPENT_AS_HOSPITAL_INPATIENT',
      'In the <b>last 4 weeks</b>, how many days have you spent in hospital as an inpatient, staying overnight?',
    ),
  ],
});
