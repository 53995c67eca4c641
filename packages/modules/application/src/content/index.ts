export * from './analytics';
export * from './article-page';
export * from './bindings';
export * from './content';
export * from './content-service';
export type { Behaviours } from './manifests';
export { realmKeyValueItemYoutubePlaybackConsentedDate } from './media-consent';
