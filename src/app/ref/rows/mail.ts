import type { CmdMailType } from '#app/generated/enums';
import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    /** Letters that always say the same. */
    mailRef: { refId: number; type: CmdMailType; title: string; desc: string; reward?: Goods[] };
  }
}
