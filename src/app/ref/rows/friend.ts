export {};

declare module '../ref-rows' {
  interface Settings {
    friendConfigRef: {
      friendMax: number;
      friendApply: number;
      blckCount: number;
      /** What one gift brings to whom it was sent. */
      giftPoints: number;
    };
  }
}
