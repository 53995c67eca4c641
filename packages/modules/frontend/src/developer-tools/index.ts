export { deleteTrackingDiaries } from './sections/deletions';
export * from './widgets';
