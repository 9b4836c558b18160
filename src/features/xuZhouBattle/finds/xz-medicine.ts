/*
 * Shows one panel with two modes, picked by the first init parameter: healing the player's heroes
 * or poisoning enemies of the floor. Both kinds of target are turned into the same patient shape,
 * so the list, the selection and the use button work alike and only the final request differs. The
 * patients and the uses left are rebuilt from the model at the start, when the stock of goods
 * changes and after a healing. The selection is kept apart as a key, so it outlives these
 * rebuilds.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { CmdXuzhouBattleMonster } from '#app/generated/messages';
import {
  RequestXuzhouBattleBuyDuYao,
  RequestXuzhouBattleDuYao,
  RequestXuzhouBattleJinChuangYao,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { askToPay } from '#app/widgets/trade/ask-to-pay';
import type { Int64 } from '#framework/proto/int64';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import type { MapEvent } from '../model-xu-zhoubattle';
import { valleySetting } from '../settings';

/** Pages of the panel. */
export enum Bottle {
  poison,
  medicine,
}

/** Uses medicine on the player's heroes, or poison on the floor's enemies. */
export class XZmedicine extends GameLayerProxy<[bottle: Bottle, info: MapEvent]> {
  override getUIClass = () => LayerXZmedicine;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_药王';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/** Target of medicine or poison. The key is a hero's id or an enemy's stage. */
interface Patient {
  key: Int64;
  curHp: number;
  initHp: number;
  /**
   * Draws the target on its card, so the list needn't know whether it shows a hero's own data or a
   * stage's monster.
   */
  show(card: ViewHeroItem): void;
  /**
   * Set only for heroes. Enemies leave it undefined, which counts as alive.
   */
  dead?: boolean;
}

class LayerXZmedicine extends GameLayer<XZmedicine> {
  override readonly closesForOthers = true;
  override readonly tables = ['xuzhouBattleConfigRef'] as const;

  private chosen: Int64 | undefined;
  private patients: readonly Patient[] = [];

  override init([bottle]: [Bottle, MapEvent]): void {
    const { com } = this;
    com.setSelectedIndex('type', bottle);
    com.tm('list_hero', List).initVirtualList(this, this.showPatient, this.choose);
    com.tm('btn_add').setClick(this.buy, this);
    com.tm('btn_ok').setClick(() => this.use());
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.CacheMgr.changed, 'CmdSundriesVO', this.refresh);
  }

  private get isMedicine(): boolean {
    return this.proxy.initParams[0] === Bottle.medicine;
  }

  private get refId(): number {
    const { drugRefId, poisonRefId } = DI.ModelMgr.ModelXuZhoubattle;
    return this.isMedicine ? drugRefId : poisonRefId;
  }

  private refresh(): void {
    const most = valleySetting(this.isMedicine ? 'maxMedication' : 'maxPoison');
    const uses = DI.ModelMgr.ModelXuZhoubattle.rsp?.info ?? [];
    // No entry for this item means that none was used. The label shows uses left, not bottles
    // owned: a limit of 5 with 2 used reads 3/5.
    const used = uses.find(({ refId }) => refId === this.refId)?.number ?? 0;
    this.com.tm('lb_num').text = `${most - used}/${most}`;
    this.patients = this.isMedicine ? heroes() : enemies();
    this.com.tm('list_hero', List).update(this.patients);
  }

  private showPatient(_index: number, row: Component, patient: Patient): void {
    const { key, curHp, initHp, dead } = patient;
    patient.show(row.tm('com_hero', ViewHeroItem));
    // Health in percent: 30 of 120 gives 25.
    row.tm('pb', ProgressBar).value = (100 * curHp) / initHp;
    row.setSelectedPage('已阵亡', !!dead);
    row.setSelectedPage('选中', key === this.chosen);
  }

  private choose(_index: number, _row: Component, { key, dead }: Patient): void {
    if (dead) {
      DI.showTipFW('武将已阵亡');
      return;
    }
    // A second tap on the selected target clears the selection. The update below makes the rows
    // set their marks again.
    this.chosen = key === this.chosen ? undefined : key;
    this.com.tm('list_hero', List).update(this.patients);
  }

  private buy(): void {
    const [price] = valleySetting('poisonPrice');
    askToPay({
      price,
      question: ['是否花费', '购买一瓶毒药？'],
      pay: async () => {
        if (await DI.Net.send(new RequestXuzhouBattleBuyDuYao())) DI.showTipFW('购买成功');
      },
    });
  }

  private async use(): Promise<void> {
    // Looked up by key, since the list may have been rebuilt after the tap; a key that is gone
    // counts as no selection. The owned stock is checked next, before a request is sent.
    const patient = this.patients.find(({ key }) => key === this.chosen);
    if (!patient) DI.showTipFW('请先选中目标');
    else if (!DI.CacheMgr.getCmdSundriesVO(this.refId)?.number) DI.showTipFW('物品不足');
    else if (this.isMedicine) await this.heal(patient);
    else await this.poison(patient);
  }

  private async poison({ key }: Patient): Promise<void> {
    const answer = await sendOnce(new RequestXuzhouBattleDuYao({ number: 1, stageRefId: key }));
    if (!answer) return;
    DI.showTipFW('使用成功');
    DI.ModelMgr.ModelXuZhoubattle.follow();
    this.unload();
  }

  private async heal({ key, curHp, initHp }: Patient): Promise<void> {
    // Full health is refused here, so no medicine is spent for nothing.
    if (curHp >= initHp) {
      DI.showTipFW('主公，当前武将生命值达到上限，不需要使用金疮药');
      return;
    }
    const answer = await sendOnce(new RequestXuzhouBattleJinChuangYao({ number: 1, monsterId: key }));
    if (!answer) return;
    DI.showTipFW('使用成功');
    if (this.isValid) this.refresh();
  }
}

function heroes(): Patient[] {
  const { ModelHero, ModelXuZhoubattle } = DI.ModelMgr;
  const order = (one: CmdXuzhouBattleMonster, other: CmdXuzhouBattleMonster) =>
    ModelHero.sortHero(one.vo ?? undefined, other.vo ?? undefined);
  // toSorted returns a new array, so the model's own order is left alone. Health and the dead flag
  // reach the patient through the rest object.
  return ModelXuZhoubattle.getSlefMonster()
    .toSorted(order)
    .map(({ id, vo, ...life }) => ({ key: id, ...life, show: card => card.updateByVo(vo) }));
}

/** The floor's last enemy can't be poisoned until the others are beaten. */
function enemies(): Patient[] {
  const left = DI.ModelMgr.ModelXuZhoubattle.getRemindEnemies();
  return left.flatMap(({ tlCmdStageEventInfo, enemyMonsters: [life] }) => {
    const key = tlCmdStageEventInfo?.stageRefId ?? 0;
    const stage = DI.Ref.getStageRefByRefId(key);
    // Enemies without a monster are dropped. Of three enemies left, one with extraEffect is
    // hidden; once it is the only one, left.length is 1 and it is listed.
    if (!stage?.monsterId || (stage.extraEffect && left.length > 1)) return [];
    const { monsterId, star, level } = stage;
    // An enemy without health data counts as 1 of 1, so its bar shows 100 percent.
    const { curHp = 1, initHp = 1 } = life ?? {};
    return { key, curHp, initHp, show: card => card.updateByRefId(monsterId, star, level) };
  });
}
