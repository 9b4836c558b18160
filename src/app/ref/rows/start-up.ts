/**
 * Types the rows of `serverGroupFunctionRef`; the empty export makes this a module, which
 * augmenting a relative path requires.
 */
export {};

declare module '../ref-rows' {
  interface RefRows {
    serverGroupFunctionRef: { refId: number; key: string };
  }
}
