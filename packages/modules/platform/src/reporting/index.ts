export * from './reporting';
export type { ReportDetails, Reporting, ReportingSettings } from './types';
