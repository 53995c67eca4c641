export type Headers = Readonly<Record<string, string>>;

export interface Request {
  readonly method: 'GET' | 'HEAD' | 'POST' | 'PUT' | 'PATCH';
  readonly url: string;
  readonly headers?: Headers;
  readonly body?: string;
  readonly signal?: AbortSignal;
}

export interface UploadPart {
  readonly name: string;
  readonly fileName: string;
  readonly type: string;
  readonly path: string;
}

export interface Upload {
  readonly url: string;
  readonly headers: Headers;
  readonly parts: readonly UploadPart[];
  readonly signal?: AbortSignal;
}

export interface UploadAnswer {
  readonly status: number;
  readonly headers: Headers;
  readonly body: string;
}
