// iOS can repeat a reminder for ever, but the library makes a row of single ones, which comes to an end.
import { withLibraryLine } from './library-line.mjs';

export default (config) =>
  withLibraryLine(config, {
    library: 'react-native-notify-kit',
    source: 'ios/NotifeeCore/NotifeeCoreUtil.m',
    // At the end of isRollingTimestampTrigger.
    theirs: 'return YES;',
    ours: 'return [triggerDict[@"repeatInterval"] integerValue] > 1;',
  });
