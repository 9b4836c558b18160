import type { DIEventType } from '#app/controller/di-event-type';
import type { RedDotName } from '#app/game/red-dot/badge-rules';
import type { CmdItemVO } from '#app/generated/messages';
import type { MessageName } from '#framework/proto/messages';
import type { BagPageName } from './bag-page-name';

/** Pages of the bag by what stands on their tabs. They stand in the order of `BagPageName`. */
export type BagPages = { readonly [Name in BagPageName]?: BagPage };

/** A page of the bag, or a part of one. */
export interface BagPage {
  /** The page that it is a part of. */
  partOf?: BagPageName;
  /** Whether the player has this page already. */
  isOpen?(): boolean;

  /** What lies there, in order. */
  contents?(): readonly object[];
  /** Whether alike pieces share cells. */
  hasStacks?: boolean;
  /** How many pieces share a cell at most. Without it their row says how many there are. */
  mostInCell?: number;
  /** The event, or the server's record, that tells of changes. Those of items and books of war always do. */
  changes?: DIEventType | MessageName;

  /** The page of 显示按钮 with what can be done there. */
  buttons?: string;
  /** The same for whoever was led to this page from elsewhere. */
  backButtons?: string;
  /** What these buttons do, by their names. */
  actions?: Readonly<Record<string, () => unknown>>;
  /** What else is to be heard while the bag is open. */
  hears?: { readonly [Event in DIEventType]?: (...payload: never[]) => void };

  /** Lights the red dot of the tab while something can be made of fragments. */
  readyBadge?: { name: RedDotName; fragments(): readonly CmdItemVO[] };
  /** Marks the tab while there are new goods. Without lists the badge has a rule of its own in `badges.ts`. */
  newBadge?: { name: RedDotName; lists?(): readonly (readonly object[])[] };
}
