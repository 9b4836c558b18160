import type { DIEventType } from '#app/controller/di-event-type';
import type { RedDotName } from '#app/game/red-dot/badge-rules';
import type { CmdItemVO } from '#app/generated/messages';
import type { MessageName } from '#framework/proto/messages';
import type { BagPageName } from './bag-page-name';

/** Pages of the bag by the labels of their tabs. */
export type BagPages = { readonly [Name in BagPageName]?: BagPage };

/** A page or sub-page of the bag. */
export interface BagPage {
  /** Parent page, for sub-pages. */
  partOf?: BagPageName;
  /** Whether the page is unlocked. Default: true. */
  isOpen?(): boolean;

  /** Goods on the page, in order. */
  contents?(): readonly object[];
  /** Whether equal pieces share a cell. */
  hasStacks?: boolean;
  /** Maximum number of pieces in a cell. Default: `maxPile` of their table row. */
  maxInCell?: number;
  /** Event or server record whose changes refresh the page. Changes of items and books of war always do. */
  changes?: DIEventType | MessageName;

  /** Page of the controller 显示按钮 for the buttons of this page. */
  buttons?: string;
  /** Replaces `buttons` if the bag was opened on this page, so that the player can go back. */
  backButtons?: string;
  /** Click handlers of these buttons, by button name. */
  actions?: Readonly<Record<string, () => unknown>>;
  /** More event listeners that are active while the bag is open. */
  listeners?: { readonly [Event in DIEventType]?: (...payload: never[]) => void };

  /** Lights the red dot of the tab while something can be composed from these fragments. */
  readyBadge?: { name: RedDotName; fragments(): readonly CmdItemVO[] };
  /** Marks the tab while it has new goods. Without `lists`, `badges.ts` must define the rule. */
  newBadge?: { name: RedDotName; lists?(): readonly (readonly object[])[] };
}
