export const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

export const isSuccess = (status: number) => status >= 200 && status < 300;
