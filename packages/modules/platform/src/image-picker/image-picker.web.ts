import { files, writeContent } from '../files/files.web';
import { random } from '../random';
import type { ImagePicker, PickedImage } from './types';

type Settings = Partial<Pick<HTMLInputElement, 'multiple' | 'capture'>>;

function choose(settings: Settings): Promise<readonly File[]> {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept: 'image/*' }, settings);
  return new Promise((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    input.click();
  });
}

function localTimeOf({ lastModified }: File): string {
  const offset = new Date(lastModified).getTimezoneOffset() * 60_000;
  return new Date(lastModified - offset).toISOString().slice(0, 19);
}

async function imageOf(file: File): Promise<PickedImage> {
  const path = `${files.temporary}/picked/${random.uuid()}`;
  await writeContent(path, file);
  const { name, type, size } = file;
  return { path, name, mimeType: type || undefined, size, whenTaken: localTimeOf(file) };
}

const pick = async (settings: Settings) => Promise.all((await choose(settings)).map(imageOf));

export const imagePicker: ImagePicker = {
  choosePhotos: () => pick({ multiple: true }),
  // A computer without a camera offers its files.
  takePhoto: () => pick({ capture: 'environment' }),
};
