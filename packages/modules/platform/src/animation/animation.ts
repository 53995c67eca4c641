import { AccessibilityInfo } from 'react-native';

/** For `useNativeDriver`; browsers warn where it is asked for. */
export const hasNativeDriver = true;

let isReduced = false;
const remember = (value: boolean) => void (isReduced = value);
void AccessibilityInfo.isReduceMotionEnabled().then(remember);
AccessibilityInfo.addEventListener('reduceMotionChanged', remember);

/** Whether what glides should jump: the patient has asked the device for it. */
export const prefersLessMotion = () => isReduced;
