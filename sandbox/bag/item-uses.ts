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

/** What using items gives, by their `effectType`, where the player has chosen more than one thing out of many. */
export type ItemUses = {
  readonly [Effect in ITEM_EFFECT_TYPE]?: (
    player: Player,
    item: ItemRow,
    request: CmdItemUseReqMsg,
  ) => Body<CmdGoodsList>;
};
