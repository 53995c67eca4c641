// What the library for reminders does otherwise than patients need.
import { withLibraryLines } from './library-lines.mjs';

const core = 'android/src/main/java/app/notifee/core';

const lines = [
  {
    // iOS can repeat a reminder for ever, but the library makes a row of single ones, which comes to an end.
    // At the end of isRollingTimestampTrigger.
    source: 'ios/NotifeeCore/NotifeeCoreUtil.m',
    theirs: 'return YES;',
    ours: 'return [triggerDict[@"repeatInterval"] integerValue] > 1;',
  },
  {
    // iOS is told at once that a pressed button is done with, and may stop us before the reminder has been put off.
    source: 'ios/NotifeeCore/NotifeeCore+UNUserNotificationCenter.m',
    theirs: 'eventType = @2;  // ACTION_PRESS',
    ours: `eventType = @2;
      UIApplication *application = UIApplication.sharedApplication;
      UIBackgroundTaskIdentifier task = [application beginBackgroundTaskWithExpirationHandler:nil];
      dispatch_after(dispatch_time(DISPATCH_TIME_NOW, 10 * NSEC_PER_SEC), dispatch_get_main_queue(), ^{
        [application endBackgroundTask:task];
      });`,
  },
  {
    source: 'ios/NotifeeCore/NotifeeCore+UNUserNotificationCenter.m',
    theirs: '#import "NotifeeCoreDelegateHolder.h"',
    ours: '#import <UIKit/UIKit.h>\n#import "NotifeeCoreDelegateHolder.h"',
  },
  {
    // A slow phone needs longer than the limit: what is late must end the waiting, not the reminder.
    source: `${core}/NotifeeAlarmManager.java`,
    theirs: 'future, RECEIVER_WRITE_TIMEOUT_SECONDS, TimeUnit.SECONDS, TIMEOUT_SCHEDULER);',
    ours: `Futures.nonCancellationPropagating(future),
            RECEIVER_WRITE_TIMEOUT_SECONDS,
            TimeUnit.SECONDS,
            TIMEOUT_SCHEDULER);`,
  },
  {
    // The library sets the next alarm of a repeated one only once it is shown. The system may end us before.
    source: `${core}/NotifeeAlarmManager.java`,
    theirs: 'NotificationModel.fromBundle(notificationBundle);',
    ours: `NotificationModel.fromBundle(notificationBundle);
              TimestampTriggerModel next = TimestampTriggerModel.fromBundle(triggerBundle);
              if (next.getRepeatFrequency() != null) {
                scheduleTimestampTriggerNotification(notificationModel, next);
              }`,
  },
  {
    // None can be shown while notifications are off. A repeated one comes again all the same.
    source: `${core}/NotifeeAlarmManager.java`,
    theirs: 'NotificationManager.displayNotification(notificationModel, triggerBundle),',
    ours: `Futures.catchingAsync(
                      NotificationManager.displayNotification(notificationModel, triggerBundle),
                      Exception.class,
                      problem ->
                          TimestampTriggerModel.fromBundle(triggerBundle).getRepeatFrequency() == null
                              ? Futures.immediateFailedFuture(problem)
                              : Futures.immediateFuture(null),
                      alarmManagerExecutor),`,
  },
  {
    // A phone that was off shows a daily or weekly one late, but not for long: its text names a time of day, no date.
    source: `${core}/NotifeeAlarmManager.java`,
    theirs: '// Persist updated timestamp so next reboot starts from the correct anchor.',
    ours: `long last = trigger.getTimestamp() - TimeUnit.DAYS.toMillis(trigger.getInterval());
        if (trigger.getTimestamp() > BundleValueReader.getLongPreserving(triggerBundle, "timestamp")
            && System.currentTimeMillis() - last < TimeUnit.HOURS.toMillis(12)) {
          Context context = getApplicationContext();
          context.sendBroadcast(
              new Intent(context, NotificationAlarmReceiver.class)
                  .putExtra(NOTIFICATION_ID_INTENT_KEY, notificationModel.getId()));
        }`,
  },
];

export default (config) => withLibraryLines(config, 'react-native-notify-kit', lines);
