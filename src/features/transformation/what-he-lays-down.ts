import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';

/** Says what becomes of all that a hero wears and has learnt when he is changed at the altar. Luck can't be given back. */
export function whatHeLaysDown({ gemstone }: CmdMonsterVO): string {
  const words = FW.G_W('所穿戴的装备退回背包，兵书、天赋等培养返还材料');
  return gemstone?.level ? words + FW.G_W('，宝石重铸的组合不再保留') : words;
}
