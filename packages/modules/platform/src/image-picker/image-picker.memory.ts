import type { ImagePicker, PickedImage } from './types';

interface ImagePickerInMemory extends ImagePicker {
  /** What the patient picks next: an error stands for a picker that fails. */
  picked: readonly PickedImage[] | Error;
}

async function pick() {
  if (imagePicker.picked instanceof Error) throw imagePicker.picked;
  return imagePicker.picked;
}

export const imagePicker: ImagePickerInMemory = { picked: [], choosePhotos: pick, takePhoto: pick };
