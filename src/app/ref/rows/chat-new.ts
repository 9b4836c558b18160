declare module '../ref-rows' {
  interface RefRows {
    chatFaceRef: { refId: number; faceIcon: string; faceinstead: string };
  }
}

/**
 * Makes this file a module. Without it, the relative `declare module` would be an error instead of
 * extending `RefRows`.
 */
export {};
