import type { ReportDetails, Reporting, ReportingSettings, TraceData } from './types';

interface ReportingInMemory extends Reporting {
  settings: ReportingSettings | undefined;
  readonly reports: ({ readonly error: Error } & ReportDetails)[];
  readonly traces: ({ readonly name: string } & TraceData)[];
  readonly breadcrumbs: string[];
  /** What all later reports carry: tags and contexts by their names, and "user". */
  readonly scope: Record<string, unknown>;
}

export const reporting: ReportingInMemory = {
  settings: undefined,
  reports: [],
  traces: [],
  breadcrumbs: [],
  scope: {},
  start(settings) {
    reporting.settings = settings;
  },
  wrap: (root) => root,
  traceNavigation() {},
  captureException(error, details) {
    if (reporting.settings?.isExcluded([error.message])) return undefined;
    return `report-${reporting.reports.push({ error, ...details })}`;
  },
  trace(name, data, work) {
    const trace = { name, ...data };
    reporting.traces.push(trace);
    return work((more) => void Object.assign(trace, more));
  },
  addBreadcrumb: (message) => void reporting.breadcrumbs.push(message),
  setTag: (name, value) => void (reporting.scope[name] = value),
  setUser: (user) => void (reporting.scope.user = user),
  setContext: (name, context) => void (reporting.scope[name] = context),
  crash() {
    throw new Error('There is no native part here');
  },
};
