/** Generated from the folder `ui/` when the client is built. */
declare module 'virtual:designs' {
  export const packages: Record<
    string,
    (() => Promise<{ default: import('./design-data').PackageData }>) | undefined
  >;
}
