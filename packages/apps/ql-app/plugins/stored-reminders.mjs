// Android stores reminders in a form that its next version need not read: after an update all would end. They are
// stored as plain Java values, and what is still in the old form is read once more.
import { withLibraryLines } from './library-lines.mjs';

const core = 'android/src/main/java/app/notifee/core';

const lines = [
  {
    source: `${core}/utility/ObjectUtils.java`,
    theirs: 'import java.lang.reflect.Field;',
    ours: 'import java.io.*;\nimport java.lang.reflect.Field;',
  },
  {
    source: `${core}/utility/ObjectUtils.java`,
    theirs: '  public static byte[] bundleToBytes(@NonNull Bundle bundle) {',
    ours: `  private static Object toPlain(Object value) {
    if (value instanceof Bundle) {
      Bundle bundle = (Bundle) value;
      Map<String, Object> map = new HashMap<>();
      for (String key : bundle.keySet()) {
        map.put(key, toPlain(BundleValueReader.getValue(bundle, key)));
      }
      return map;
    }
    if (!(value instanceof List)) return value;
    List<Object> list = new ArrayList<>((List<?>) value);
    list.replaceAll(ObjectUtils::toPlain);
    return list;
  }

  private static Object fromPlain(Object value) {
    if (value instanceof Map) {
      Bundle bundle = new Bundle();
      for (Map.Entry<?, ?> entry : ((Map<?, ?>) value).entrySet()) {
        String key = (String) entry.getKey();
        Object inner = fromPlain(entry.getValue());
        if (inner instanceof Bundle) bundle.putBundle(key, (Bundle) inner);
        else bundle.putSerializable(key, (Serializable) inner);
      }
      return bundle;
    }
    if (!(value instanceof List)) return value;
    List<Object> list = new ArrayList<>((List<?>) value);
    list.replaceAll(ObjectUtils::fromPlain);
    return list;
  }

  public static byte[] bundleToBytes(@NonNull Bundle bundle) {
    ByteArrayOutputStream bytes = new ByteArrayOutputStream();
    try (ObjectOutputStream out = new ObjectOutputStream(bytes)) {
      out.writeObject(toPlain(bundle));
    } catch (IOException notPlain) {
      return bundleToParcel(bundle);
    }
    return bytes.toByteArray();
  }

  @NonNull
  public static Bundle bytesToBundle(byte[] bytes) {
    try (ObjectInputStream in = new ObjectInputStream(new ByteArrayInputStream(bytes))) {
      return (Bundle) fromPlain(in.readObject());
    } catch (IOException | ClassNotFoundException inOldForm) {
      Bundle bundle = parcelToBundle(bytes);
      // Android reads a value only when it is asked for. What can't be read must fail here.
      toPlain(bundle);
      return bundle;
    }
  }

  private static byte[] bundleToParcel(@NonNull Bundle bundle) {`,
  },
  {
    source: `${core}/utility/ObjectUtils.java`,
    theirs: 'public static Bundle bytesToBundle(byte[] bytes) {\n    Parcel parcel',
    ours: 'private static Bundle parcelToBundle(byte[] bytes) {\n    Parcel parcel',
  },
  // One that can't be read would end the process, each time that the application asks for all.
  {
    source: `${core}/NotificationManager.java`,
    theirs: 'Bundle triggerNotificationBundle = new Bundle();',
    ours: 'try {\n              Bundle triggerNotificationBundle = new Bundle();',
  },
  {
    source: `${core}/NotificationManager.java`,
    theirs: 'triggerNotifications.add(triggerNotificationBundle);',
    ours: `triggerNotifications.add(triggerNotificationBundle);
              } catch (Throwable t) {
                Logger.w(TAG, "Unreadable trigger notification " + workDataEntity.getId(), t);
              }`,
  },
];

export default (config) => withLibraryLines(config, 'react-native-notify-kit', lines);
