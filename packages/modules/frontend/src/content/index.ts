export * from './bookmark-button';
export * from './navigation';
export * from './summary-item';
export { SummaryItemImage } from './summary-tile';
