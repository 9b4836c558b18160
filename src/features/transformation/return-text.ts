import type { CmdMonsterVO } from '#app/generated/messages';
import { FW } from '#framework/fw';

/** Returns the text about a hero's gear and skills, for the confirmation. Recast gem combinations are lost. */
export function returnText({ gemstone }: CmdMonsterVO): string {
  const words = FW.G_W('所穿戴的装备退回背包，兵书、天赋等培养返还材料');
  return gemstone?.level ? words + FW.G_W('，宝石重铸的组合不再保留') : words;
}
