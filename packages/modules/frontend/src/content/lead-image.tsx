import { Image } from 'react-native';

/** Width by height. */
export const LEAD_IMAGE_RATIO = 1080 / 516;

interface LeadImageInputs {
  readonly url: string | undefined;
  readonly description?: string;
}

/** As wide as its box. */
export const LeadImage = ({ url, description = '' }: LeadImageInputs) => (
  <Image
    alt={description}
    source={{ uri: url }}
    style={{ width: '100%', aspectRatio: LEAD_IMAGE_RATIO }}
  />
);
