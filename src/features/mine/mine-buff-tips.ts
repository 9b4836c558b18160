/*
 * Shows a small explanation for a bonus mark. The bonus passed to the screen picks both the text
 * and the look, and the numbers in the text come from the mine settings.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { mineSetting } from './settings';

/** Bonuses of a level, in the order of their marks on the map. */
export enum MineBonus {
  special = 0,
  huge = 1,
  guild = 2,
}

/** Explains a bonus mark. */
export class MineBuffTips extends GameLayerProxy<MineBonus> {
  override getUIClass = () => LayerMineBuffTips;
  override getUrl = () => 'ui://宝石矿场/组件_宝石矿场_加成说明';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Settings are in tenths of a percent: 150 reads as 15%.
 */
const percent = (key: 'specialBonus' | 'guildBonus'): number => mineSetting(key) / 10;

/**
 * Functions, so that settings are read when the tip opens instead of at import.
 */
const texts: Readonly<Record<MineBonus, () => [name: string, text: string]>> = {
  [MineBonus.special]: () => [
    '特产矿山',
    `本周此处矿脉蕴藏特产，产出提升${percent('specialBonus')}%。特产之地每周更替。`,
  ],
  [MineBonus.huge]: () => ['巨型矿山', '此处矿脉绵延数里，矿藏远胜寻常矿山。'],
  [MineBonus.guild]: () => [
    '联盟矿山',
    `同一矿山有${mineSetting('mainMineGuildNumberLimit')}名盟友占矿，盟友的产出提升${percent('guildBonus')}%。`,
  ],
};

class LayerMineBuffTips extends GameLayer<MineBuffTips> {
  override readonly tables = ['mineConfigRef'] as const;
  override readonly closesForOthers = true;

  override init(bonus: MineBonus): void {
    const { com } = this;
    const [name, text] = texts[bonus]();
    // The enum's numbers serve as indexes of the look, so changing them changes what is shown.
    com.setSelectedIndex('类型', bonus);
    com.tm('lb_name').text = FW.G_W(name);
    com.tm('lb_desc').text = FW.G_W(text);
  }
}
