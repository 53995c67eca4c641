declare module '*.mp4' {
  const film: { readonly uri: string };
  export default film;
}
