import type { ClinicDetails } from '../patients/types';

export const riverside: ClinicDetails = {
  clinicId: '3e9d2c44-1b7a-4c0f-9a11-6f2d8b5e7001',
  name: 'Riverside Clinic',
  address: '1 High Street\nRiverside\nAB1 2CD',
  domain: 'GENERAL',
  logo: 'riverside',
  publicContactEmailAddress: 'clinic@example.org',
  publicContactTelephoneNumber: '01632 960000',
};

export const cancerCentre: ClinicDetails = {
  clinicId: '3e9d2c44-1b7a-4c0f-9a11-6f2d8b5e7002',
  name: 'Elmfield Cancer Centre',
  address: 'Elmfield Lane\nRiverside\nAB1 4EF',
  domain: 'CANCER',
  logo: 'elmfield',
  publicContactEmailAddress: 'cancer-centre@example.org',
  publicContactTelephoneNumber: '01632 960010',
};

export const orthopaedicClinic: ClinicDetails = {
  clinicId: '3e9d2c44-1b7a-4c0f-9a11-6f2d8b5e7003',
  name: 'Hillside Orthopaedics',
  address: '14 Mill Road\nHillside\nAB3 7GH',
  domain: 'ORTHOPAEDIC',
  logo: 'hillside',
  publicContactTelephoneNumber: '01632 960020',
};
