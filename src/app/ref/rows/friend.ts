export {};

declare module '../ref-rows' {
  interface Settings {
    friendConfigRef: {
      friendMax: number;
      friendApply: number;
      blckCount: number;
      /** Points that the recipient gets for a gift. */
      giftPoints: number;
    };
  }
}
