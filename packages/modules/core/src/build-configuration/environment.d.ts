declare module '@ql/build-environment' {
  const environment: Readonly<Record<string, string | undefined>>;
  export default environment;
}
