import type { ZonedDateTime } from '@ql/core/dates';

export interface EpisodeRelatedData {
  readonly id: string;
  readonly type: 'assessment' | 'administration';
  readonly linkType: 'required' | 'optional';
  readonly relatedId: string;
}

export interface Episode {
  readonly id: string;
  readonly startedAt: ZonedDateTime;
  readonly reportedAt: ZonedDateTime;
  readonly related: readonly EpisodeRelatedData[];
  readonly additionalInformation?: string;
}
