import type { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { CmdGoodsList, CmdItemUseReqMsg } from '#app/generated/messages';
import type { ItemRow } from '#app/ref/rows/bag';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';

declare module '#sandbox/core/rules' {
  interface RuleFile {
    itemUses?: ItemUses;
  }
}

/** Effects of items by their `effectType`. Each function returns the goods that the player gets. */
export type ItemUses = {
  readonly [Effect in ITEM_EFFECT_TYPE]?: (
    player: Player,
    item: ItemRow,
    request: CmdItemUseReqMsg,
  ) => Body<CmdGoodsList>;
};
