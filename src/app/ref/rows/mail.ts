/*
 * Adds the mail table to `RefRows`; `reward` is optional, so code that reads it must handle mails
 * without goods.
 */
import type { CmdMailType } from '#app/generated/enums';
import type { Goods } from '../row-shapes';

declare module '../ref-rows' {
  interface RefRows {
    /** Mails with fixed texts. */
    mailRef: { refId: number; type: CmdMailType; title: string; desc: string; reward?: Goods[] };
  }
}
