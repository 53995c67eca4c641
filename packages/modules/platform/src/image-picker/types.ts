/** A copy that may be moved or deleted. What the system doesn't tell is absent. */
export interface PickedImage {
  readonly path?: string | undefined;
  readonly name?: string | undefined;
  readonly mimeType?: string | undefined;
  /** In bytes. */
  readonly size?: number | undefined;
  /** By the clock of the place, as "2024-03-05T09:30:00". */
  readonly whenTaken?: string | undefined;
}

export interface ImagePicker {
  /** Both answer with no image when the patient changes their mind. */
  readonly choosePhotos: () => Promise<readonly PickedImage[]>;
  readonly takePhoto: () => Promise<readonly PickedImage[]>;
}
