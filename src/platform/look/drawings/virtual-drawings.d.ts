/** Made from the folder `art/` when the client is built. */
declare module 'virtual:drawings' {
  export const boxes: Record<string, Record<string, import('./drawing-host').DrawingBox>>;
  export const folders: Record<string, () => Promise<{ default: Record<string, string> }>>;
}
