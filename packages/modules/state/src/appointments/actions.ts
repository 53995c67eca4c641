import { asyncAction } from '../kit';

export const AppointmentStatusEnum = {
  NoPendingAppointments: 'NoPendingAppointments',
  AppointmentCancelled: 'AppointmentCancelled',
  AppointmentSaved: 'AppointmentSaved',
  AppointmentError: 'AppointmentError',
  PermissionNotGranted: 'PermissionNotGranted',
} as const;
export type AppointmentStatusEnum = keyof typeof AppointmentStatusEnum;

export interface AppointmentInfo {
  readonly title: string;
  /** An instant, as text. */
  readonly startDate: string;
  readonly endDate: string;
  readonly location?: string;
  readonly notes?: string;
}

export interface AppointmentRequest {
  readonly appointmentOriginator: 'trackingDiary' | 'messaging';
  readonly appointmentInfo: AppointmentInfo;
}

export const addAppointmentToCalendar = asyncAction<
  AppointmentRequest,
  Exclude<AppointmentStatusEnum, 'NoPendingAppointments' | 'AppointmentError'>
>('@@appointment/ADD_TO_PHONE_CALENDAR');
