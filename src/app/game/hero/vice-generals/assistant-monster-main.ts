/*
 * Shows the vice general of one hero and lets the player assign, remove or raise him. The hero on
 * display comes from `followHero` or the avatar list, and each change ends in `show`, which
 * derives the vice general, his gains and the costs of the next level anew. Material picked for an
 * upgrade is kept in `fodder` and must be dropped whenever the hero or his vice general changes.
 * `shown` remembers what was last displayed, so that only real changes light up.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { followHero } from '../gear/follow-hero';
import { canPay } from '../gear/gear-cost';
import { playGlow } from '../gear/gear-slot';
import { showNeedCell } from '../gear/need-cell';
import { TeamAvatars } from '../gear/team-avatars';
import type { AssistantMonster } from './assistant-monster';
import { SelectAssistantMonster } from './select-assistant-monster';
import { showGains, showSkill } from './show-general';
import { ViewFuJiangItem } from './view-fu-jiang-item';

/** A requirement of the next level: either goods, or vice generals of the same kind that the player selects. */
interface CostLine extends Goods {
  /**
   * Tells the two kinds apart: goods are checked with `canPay`, whereas vice generals are counted
   * by the player's selection.
   */
  isFodder: boolean;
}

/** A hero's vice general, with his attributes and upgrades. */
export class AssistantMonsterMain extends GameLayerProxy<Int64> {
  override getUIClass = () => LayerAssistantMonsterMain;
  override getUrl = () => 'ui://武将副将/组件_武将副将_主界面';
}

class LayerAssistantMonsterMain extends GameLayer<AssistantMonsterMain> {
  override readonly closesForOthers = true;

  private hero!: CmdMonsterVO;
  private followed!: ReturnType<typeof followHero>;
  private avatars!: TeamAvatars;
  /** Vice generals that are selected as material. */
  private fodder: readonly Int64[] = [];
  /** Identifies the hero, the vice general and his level on display. */
  private shown = '';

  // ---- Opening

  override init(): void {
    const { com } = this;
    const { CtrlHero, CtrlBag, CtrlNormal } = DI.CtrlMgr;
    com.tm('list_cost', List).init(this, this.showCost, this.chooseCost);
    com.tm('按钮_副将').setClick(() => CtrlHero.AssistantMonsterListPutOn.load(this.hero.monsterUniqueId));
    com.tm('按钮_副将图鉴').setClick(() => CtrlHero.AssistantMonsterBook.load());
    com.tm('btn_help').setClick(() => CtrlNormal.showInfoDialog(NormalInfoType.fujiang));
    // These actions need a vice general. He is looked up at the click, because the buttons are set
    // up once while the hero can change later.
    const keys: Record<string, (general: AssistantMonster) => void> = {
      按钮_副将来源: ({ refId }) => CtrlBag.showItemFrom(refId),
      按钮_满级预览: ({ refId }) => CtrlBag.AssistantMonsterInfo.load({ refId, level: this.highest }),
      按钮_卸下: ({ uniqueId }) =>
        void this.askOnce(() =>
          DI.ModelMgr.ModelAssistantMonster.CmdAssistantMonsterUnBattleReqMsg(uniqueId),
        ),
      按钮_升级: general => void this.raise(general),
    };
    for (const [name, act] of Object.entries(keys)) {
      com.tm(name).setClick(() => {
        if (this.general) act(this.general);
        else DI.showTipFW('请先选择副将');
      });
    }
    // The avatars must exist before the first `show`, which passes the hero on to them.
    this.avatars = new TeamAvatars(com, {
      names: { list: 'list_wujiang', inTeam: '是否上阵武将' },
      fromStar: DI.ModelMgr.ModelAssistantMonster.setting('unlockMonsterStar'),
      choose: ({ monsterUniqueId }) => this.turnTo(monsterUniqueId),
    });
  }

  override enter(heroId: Int64): void {
    this.followed = followHero(this, heroId, hero => this.show(hero));
    // Uses the hero that `show` stored last, so a refresh stays with him after the player has
    // turned to another one.
    const refresh = () => this.show(this.hero);
    // Goods and player values can change while the screen is open, and the cost rows depend on
    // them.
    for (const record of ['CmdItemVO', 'CmdPlayerVO'] as const) {
      this.listen(DI.CacheMgr.changed, record, refresh);
    }
    for (const event of [DIEventType.ASSISTANTMONSTER_PutOn, DIEventType.ASSISTANTMONSTER_LEVELUP] as const) {
      this.listen(DI.DIEvent, event, () => {
        // The selected ids may have been used up or belong to another kind now. They are cleared
        // before the refresh so that the cost row starts from 0 again.
        this.fodder = [];
        refresh();
      });
    }
  }

  /**
   * Loading the screen again while it is open takes the same path as a click on an avatar.
   */
  override onReload(heroId: Int64): void {
    this.turnTo(heroId);
  }

  /** Shows another hero and clears the selected material. */
  private turnTo(heroId: Int64): void {
    // Must come first, so that the new hero's costs aren't drawn with the old selection.
    this.fodder = [];
    this.followed.turnTo(heroId);
  }

  // ---- Display

  private get general(): AssistantMonster | undefined {
    // Looked up on each access, so it follows the current hero record. It is undefined for a hero
    // without a vice general.
    return DI.ModelMgr.ModelAssistantMonster.getAssistantMonsterVo(this.hero.assistantMonsterUniqueId);
  }

  private get highest(): number {
    return DI.ModelMgr.ModelAssistantMonster.setting('highLevel');
  }

  private show(hero: CmdMonsterVO): void {
    const { com } = this;
    // The `general` getter reads `this.hero`, so the hero has to be stored before it is used
    // below.
    this.hero = hero;
    this.avatars.show(hero);
    const { general } = this;
    com.setSelectedPage('已选择副将', !!general);
    if (!general) {
      // Keeps the hero's id and a space, so that his first vice general counts as a change on the
      // same hero. For hero 7 the text goes from "7 " to "7 12 1", and the new face lights up.
      this.shown = `${hero.monsterUniqueId} `;
      com.setSelectedPage('已满级', false);
      return;
    }
    const { refId, level } = general;
    this.showFace(general);
    // The half-length picture has the same path as the portrait, apart from this part of the name.
    com.tm('img_hero').icon = general.assistantMonsterRef.icon?.replace('头像', '半身像') ?? '';
    com.tm('lb_name').text = FW.G_W(general.assistantMonsterRef.name);
    showSkill(com.tm('lb_desc'), refId, level);
    showGains(com.tm('list_attr', List), refId, level, true);
    const costs = this.costsOf(general);
    // An empty cost list stands for the highest level, so the page and the list always agree.
    com.setSelectedPage('已满级', !costs.length);
    com.tm('list_cost', List).update(costs);
  }

  /** Shows the vice general. One who is new or has gained a level lights up. Repeated calls don't end the light. */
  private showFace({ refId, level, uniqueId }: AssistantMonster): void {
    const face = this.com.tm('组件_副将', ViewFuJiangItem);
    const shown = `${this.hero.monsterUniqueId} ${uniqueId} ${level}`;
    // Refreshes caused by goods or player changes end here and leave a running light alone.
    if (shown === this.shown) return;
    // Has to be compared before `shown` is overwritten. The space keeps hero 7 from matching a
    // text that starts with "71 ". Turning to another hero shows his face without the light.
    const isSameHero = this.shown.startsWith(`${this.hero.monsterUniqueId} `);
    this.shown = shown;
    face.updateByRefId(refId, level);
    face.showTips = false;
    if (isSameHero) void playGlow({ getViewItem: () => face });
  }

  // ---- Next level

  private costsOf({ quality, type, level, refId }: AssistantMonster): CostLine[] {
    if (level >= this.highest) return [];
    const step = DI.Ref.RefMgrassistantMonsterLevelRef.getRef(
      ['quality', 'type', 'level'],
      quality,
      type,
      level,
    );
    if (!step) return [];
    const fodder = step.sameNum ? [{ refId, number: step.sameNum, isFodder: true }] : [];
    // The goods are copied, so the flag isn't written into the config rows.
    return [...fodder, ...step.cost.map(goods => ({ ...goods, isFodder: false }))];
  }

  private showCost(_index: number, cell: Component, cost: CostLine): void {
    // For vice generals the cell gets the number selected so far. For goods no count is passed.
    showNeedCell(cell, cost, cost.isFodder ? this.fodder.length : undefined);
  }

  private chooseCost(_index: number, _cell: Component, { refId, number, isFodder }: CostLine): void {
    if (!isFodder) {
      DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: refId }, '简略');
      return;
    }
    // The current selection goes along, and the returned one replaces it as a whole. Only the cost
    // row depends on it, so redrawing that list is enough.
    this.proxy.addPanel(SelectAssistantMonster, {
      refId,
      tlUid: this.fodder,
      needNum: number,
      choose: chosen => {
        this.fodder = chosen;
        this.com.tm('list_cost', List).refreshVirtualList();
      },
    });
  }

  /**
   * Checks the selected vice generals first, then the goods, and only then sends the request. If 2
   * are needed and 1 is selected, the player gets a tip and nothing is sent.
   */
  private async raise(general: AssistantMonster): Promise<void> {
    const costs = this.costsOf(general);
    // Without such a requirement the number is 0, and the following check passes.
    const fodder = costs.find(({ isFodder }) => isFodder)?.number ?? 0;
    if (this.fodder.length < fodder) {
      DI.showTipFW('请先选择同名副将');
      return;
    }
    // Vice generals are left out here because the selection has already covered them.
    if (!canPay(costs.filter(({ isFodder }) => !isFodder))) return;
    const { ModelAssistantMonster } = DI.ModelMgr;
    const isDone = await this.askOnce(() =>
      ModelAssistantMonster.cmdAssistantMonsterLevelUpReqMsg(general.uniqueId, this.fodder),
    );
    // The tip appears only for a truthy result. The selection isn't cleared here but by the
    // level-up event.
    if (isDone) DI.showTipFW('副将升级成功');
  }
}
