export * from './clinic-privacy-policy-screen';
export type { Block, DocumentSection } from './document';
export * from './legal-information';
export * from './licences-screen';
export * from './privacy-policy-screen';
export * from './terms-and-conditions-screen';
