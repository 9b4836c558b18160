/** Generated from the folder `art/` when the client is built. */
declare module 'virtual:drawings' {
  type Pack = import('./drawing-host').DrawingPack;
  export const packs: readonly (Omit<Pack, 'load'> & {
    load(): Promise<{ default: Awaited<ReturnType<Pack['load']>> }>;
  })[];
}

/** Generated from large drawings when the client is built. */
declare module 'virtual:heads' {
  export const heads: Readonly<Record<string, () => Promise<{ default: string }>>>;
}
