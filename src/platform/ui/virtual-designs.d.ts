/** Made from the folder `ui/` when the client is built. */
declare module 'virtual:designs' {
  export const packages: Record<
    string,
    (() => Promise<{ default: import('./design-data').PackageData }>) | undefined
  >;
}

/** The content of `uiConfig/uipkginfo.json`. */
declare module 'virtual:design-index' {
  const index: import('./package-index').PackageIndex;
  export default index;
}
