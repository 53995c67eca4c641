/** What the application attaches to error reports, under the names that the reports carry. */
export const SENTRY_CUSTOM_PROPERTY_NAMES = {
  tags: {
    CLINIC_ID: 'clinic.id',
    CLINIC_NAME: 'clinic.name',
    CLINIC_DOMAIN: 'clinic.domain',
    USER_TYPE: 'user.type',
    INSTALLATION_ID: 'installationId',
    DISPLAYED_TO_USER: 'displayedToUser',
    DEVICE_SECURITY_STATUS: 'deviceSecurityStatus',
    ASSESSMENT_LIST_CHARTS_ENABLED: 'assessmentListChartsEnabled',
  },
  user: {
    CLINIC_ID: 'clinicId',
    CLINIC_NAME: 'clinicName',
    CLINIC_DOMAIN: 'clinicDomain',
    TYPE: 'type',
  },
  contexts: {
    PATIENT_INFO: { name: 'Patient info', PRODUCTS: 'Products' },
    EXTRA_EXCEPTION_DATA: 'Extra exception data',
    REMOTE_CONFIG: {
      name: 'Remote config',
      FETCH_TIME_MILLIS: 'fetchTimeMillis',
      WHEN_LAST_FETCHED: 'whenLastFetched',
    },
  },
} as const;
