import {
  launchCameraAsync,
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
  type ImagePickerAsset,
  type ImagePickerOptions,
  type ImagePickerResult,
} from 'expo-image-picker';
import { Platform } from 'react-native';

import { pathOf } from '../files/paths';
import type { ImagePicker, PickedImage } from './types';

/** Cameras write "2024:03:05 09:30:00". */
function timeOf(written: unknown): string | undefined {
  const [, date, time] = /^(\d{4}:\d\d:\d\d) (\d\d:\d\d:\d\d)$/.exec(String(written)) ?? [];
  return date && time ? `${date.replaceAll(':', '-')}T${time}` : undefined;
}

const imageOf = ({ uri, fileName, mimeType, fileSize, exif }: ImagePickerAsset): PickedImage => ({
  path: pathOf(uri),
  name: fileName ?? undefined,
  mimeType,
  size: fileSize,
  whenTaken: timeOf(exif?.DateTimeOriginal),
});

const imagesOf = ({ assets }: ImagePickerResult) => (assets ?? []).map(imageOf);

const photosOnly: ImagePickerOptions = {
  mediaTypes: 'images',
  exif: Platform.OS === 'android',
  // iPhones keep photos as HEIC, which clinics refuse.
  preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
};

export const imagePicker: ImagePicker = {
  choosePhotos: async () =>
    imagesOf(await launchImageLibraryAsync({ ...photosOnly, allowsMultipleSelection: true })),
  takePhoto: async () =>
    imagesOf(await launchCameraAsync(photosOnly)).map((photo) => ({
      ...photo,
      // So Android's camera calls them, and clinics that list ".jpg" alone would refuse each.
      name: photo.name?.replace(/\.jpeg$/, '.jpg'),
    })),
};
