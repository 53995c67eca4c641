export { networkLog } from './network-log';
export type { LoggedRequest } from './network-log';
export * from './request';
export * from './upload';
export type { Headers, Request, Upload, UploadAnswer, UploadPart } from './types';
