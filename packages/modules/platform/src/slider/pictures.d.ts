declare module '*.png' {
  const picture: { readonly uri: string };
  export default picture;
}
