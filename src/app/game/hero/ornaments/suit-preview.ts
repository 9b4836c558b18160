/*
 * A popup with one tab per star, listing the skills that suits of four pieces give. `init` builds
 * the tabs, binds `showSkill` to the list and fills it for the first time. A change of tab runs
 * `showStar` again, which turns the suit rows of that star into skill rows. The chosen tab is the
 * only state, and `GearTabs` keeps it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewSkilltem } from '#app/widgets/heroes/view-skilltem';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { GearTabs } from '../gear/gear-tabs';

/**
 * Tabs are built in this order and `stars.chosen` indexes this array, so the first tab, 0, stands
 * for star 1.
 */
const allStars = [1, 2, 3, 4, 5];

/** Lists the skills of complete suits by star. */
export class HeroDecorationSuitPreview extends GameLayerProxy {
  override getUIClass = () => LayerHeroDecorationSuitPreview;
  override getUrl = () => 'ui://武将/组件_武将_灵饰_套装效果';
}

class LayerHeroDecorationSuitPreview extends GameLayer<HeroDecorationSuitPreview> {
  override readonly closesForOthers = true;
  override readonly tables = ['decorationSuitRef'] as const;

  private stars!: GearTabs;

  override init(): void {
    this.stars = new GearTabs(this.com.tm('com_tab.list_tab', List), () => this.showStar());
    this.stars.show(allStars.map(star => StringUtil.format(FW.G_W('{0}星套装'), star)));
    this.com.tm('list', List).init(this, this.showSkill);
    // Comes last because it needs the tabs, to know the star, and a list that can already draw its
    // rows.
    this.showStar();
  }

  private showStar(): void {
    const suits = DI.Ref.RefMgrdecorationSuitRef.getTlRef(['star', 'number'], allStars[this.stars.chosen], 4);
    // A suit without a skill, or a skill id without a row, becomes an empty array, which `flatMap`
    // drops. Rows of the list therefore have a skill to show.
    const skills = suits.flatMap(({ skill }) => (skill && DI.Ref.RefMgrskillRef.getRef('id', skill)) || []);
    this.com.tm('list', List).update(skills);
  }

  private showSkill(_index: number, row: Component, { id, level, name, desc }: RefRow<'skillRef'>): void {
    row.tm('com_skill_icon', ViewSkilltem).updateByRefId2({ skillRefId: id, level }, this.proxy);
    row.tm('lb_name').text = StringUtil.format(FW.G_W('技能【{0}】'), FW.G_W(name));
    row.tm('lb_desc').text = FW.G_W(desc);
  }
}
