import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    mailRef: { refId: number; desc: string; reward?: Goods[] };
  }
}
