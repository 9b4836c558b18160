import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';

/** Whoever is changed at the altar begins anew with all that he wears and has learnt. Only luck can't be given back. */
export function whatHeLaysDown({ gemstone }: CmdMonsterVO): string {
  const words = FW.G_W('所穿戴的装备退回背包，兵书、天赋等培养返还材料');
  return gemstone?.level ? words + FW.G_W('，宝石重铸的组合不再保留') : words;
}
