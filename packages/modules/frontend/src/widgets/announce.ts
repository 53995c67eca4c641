import { AccessibilityInfo } from 'react-native';

/** A screen reader says it, whatever the patient sees then. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
