/** Who makes and runs this edition, as its pages tell it. */
export const operator = {
  legalName: 'Quenlow Limited',
  companyNumber: '01234567',
  address: ['1 Example Street', 'Riverside', 'AB1 2CD', 'United Kingdom'],
  website: 'https://www.quenlow.example.org',
  pinchlyWebsite: 'https://www.pinchly.example.org',
  privacyPolicyPage: 'https://www.quenlow.example.org/privacy',
  dataProtectionOfficer: { name: 'Alison Reed', email: 'dpo@example.org' },
  clinicalSafetyOfficer: 'Dr Martin Shah',
  dataProtectionRegistration: 'ZA000000',
};

/** The hospital trust with a privacy policy of its own; the ids of its clinics are in lower case. */
export const partnerTrust = {
  name: 'Morva Duradu',
  privacyPage: 'https://www.morva-duradu.example.org/privacy',
  clinicIds: ['3e9d2c44-1b7a-4c0f-9a11-6f2d8b5e7101', '3e9d2c44-1b7a-4c0f-9a11-6f2d8b5e7102'],
};

/** How an address is written in a text. */
export const withoutScheme = (address: string) => address.replace(/^https?:\/\//, '');
