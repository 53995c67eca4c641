export * from './image-picker';
export type { ImagePicker, PickedImage } from './types';
