export const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

export const isSuccess = (status: number) => status >= 200 && status < 300;

const FILE = 'file://';

/** The path of a file's address; nothing for other addresses. */
export const pathOf = (url: string) =>
  url.startsWith(FILE) ? decodeURIComponent(url.slice(FILE.length)) : undefined;
