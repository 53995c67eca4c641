export * from './reporting';
export type { ReportDetails, Reporting, ReportingSettings, TraceData } from './types';
