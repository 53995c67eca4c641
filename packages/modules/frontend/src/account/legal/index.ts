export * from './clinic-privacy-policy-screen';
export * from './licences-screen';
export * from './privacy-policy-screen';
export * from './terms-and-conditions-screen';
