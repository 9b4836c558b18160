import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { campsOf } from '#app/utils/camp-bonus';
import { ViewCampItem } from '#app/widgets/heroes/view-camp-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** The heroes of a team, and the camp for which its relief counts, or −1. */
type CampRestraintParams = [team: { vo: readonly Pick<CmdMonsterVO, 'monsterRefId'>[] }, reliefCamp?: number];

/** Shows the bonuses for heroes of the same camp, and which one the team has. */
export class CampRestraint extends GameLayerProxy<CampRestraintParams> {
  override getUIClass = () => LayerCampRestraint;
  override getUrl = () => 'ui://武将/组件_阵营加成';
}

type Bonus = RefRow<'campRestraintRef'>;

class LayerCampRestraint extends GameLayer<CampRestraint> {
  override readonly tables = ['campRestraintRef'] as const;

  /** Maximum number of heroes of the same camp in the team. */
  private united = 0;

  override init([{ vo }, reliefCamp = -1]: CampRestraintParams): void {
    const { com } = this;
    const camps = vo.map(({ monsterRefId }) => DI.ModelMgr.ModelHero.getCampById(monsterRefId));
    const [[, united] = [0, 0]] = campsOf(reliefCamp > 0 ? [...camps, reliefCamp] : camps);
    this.united = united;
    com.tm('com_camp', ViewCampItem).updateByFormationInfos(vo, reliefCamp);
    const list = com.tm('list', List);
    list.init(this, this.showBonus);
    list.update(DI.Ref.RefMgrcampRestraintRef.getRefAll());
  }

  private showBonus(_index: number, row: Component, { number, effect }: Bonus): void {
    const gains = effect.map(
      each => `${GameConsts.getAttrName(each.type)}+${GameConsts.getAttrValue(each, 0, true)}`,
    );
    row.tm('lb_name').text = StringUtil.format(FW.G_W('{0}名同阵营武将'), number);
    row.tm('lb_desc').text = gains.join('  ');
    row.setSelectedPage('已达成', number === this.united);
  }
}
