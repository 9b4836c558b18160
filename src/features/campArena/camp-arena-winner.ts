/*
 * Shows the champion of one camp's supreme contest, with the reward for honouring him and a list
 * of who honoured whom. The camp field is the state behind the window: the strip changes it, and
 * show redraws everything from it and from the model. Data are requested in enter, and honouring a
 * champion redraws the window when it succeeds.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { NormalInfoType } from '#app/enum/help-text';
import type { CmdSportsHistory, CmdSportsWorShip } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { camps, supremeOf, watchCamps } from './camp-strip';

/** Hall of champions: one for each camp. Players can honour them for a reward. */
export class CampArenaWinner extends GameLayerProxy {
  override getUIClass = () => LayerCampArenaWinner;
  override getUrl = () => 'ui://阵营竞技/组件_阵营竞技_至尊圣殿';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerCampArenaWinner extends GameLayer<CampArenaWinner> {
  override readonly tables = ['sportsWorshipRef'] as const;
  override readonly closesForOthers = true;

  /**
   * Camp shown first; later the last one tapped on the strip.
   */
  private camp = 1;
  private readonly figures = new Figures();

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    this.strip.setSelectedIndex('阵型', this.camp);
    watchCamps(this.strip, camp => {
      this.camp = camp;
      this.show();
    });
    com.tm('btn_help').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.zhenyingzhizun));
    com.tm('按钮_至尊列传').setClick(() => CtrlMgr.CtrlCampArena!.openWinnerList());
    com.tm('按钮_敬仰').setClick(this.worship, this);
    com.tm('list', List).initVirtualList(this, showBow);
  }

  override async enter(): Promise<void> {
    const isKnown = await DI.ModelMgr.ModelCampArena.requestLastInfo();
    if (isKnown && this.isValid) this.show();
  }

  override release(): void {
    // Figures are kept outside the window's own parts and have to be cleared when it goes.
    this.figures.clear();
  }

  private get strip(): Component {
    return this.com.tm('组件_武将阵容', Component);
  }

  private async worship(): Promise<void> {
    // The contest id is worked out before the wait, so switching camps meanwhile doesn't change
    // who is honoured.
    const hasBowed = await DI.ModelMgr.ModelCampArena.requestWorship(supremeOf(this.camp));
    if (hasBowed && this.isValid) this.show();
  }

  /**
   * Redraws the window for the current camp. It relies on the model being loaded, so enter calls
   * it only after a successful request.
   */
  private show(): void {
    const { com, strip, camp } = this;
    const { ModelCampArena } = DI.ModelMgr;
    const champions = ModelCampArena.getTlCmdSportsHistory();
    strip.setSelectedIndex('阵型', camp);
    showGoods(
      com.tm('list_reward', List),
      DI.Ref.RefMgrsportsWorshipRef.getRefAll().flatMap(({ reward }) => reward),
    );
    for (const each of camps) {
      // Takes the last entry that belongs to the camp, whichever contest it is from. The mark is
      // lit as long as that entry can still be honoured.
      const last = champions.findLast(({ sportsId }) => ModelCampArena.getCmapType(sportsId) === each);
      strip.tm(`btn${each}`).setSelectedPage('红点', canWorship(last));
    }
    // The page itself looks for the supreme contest alone, found by its exact id.
    const history = champions.find(({ sportsId }) => sportsId === supremeOf(camp));
    const champion = history?.tlCmdSportsPlayer.at(0);
    // Also switched on for a camp without a champion, since there is nobody to honour.
    com.setSelectedPage('已敬仰', !canWorship(history));
    com.setSelectedPage('玩家', !!champion);
    // The 玩家 page is set by now; the parts below need a champion.
    if (!champion) return;
    com.tm('文本_人气值').text = String(champion.score);
    com.tm('文本_名称').text = champion.nickname;
    this.figures.show(com.tm('com_model', Component), champion.bodyRefId);
    com.tm('list', List).update(ModelCampArena.getTlCmdSportsWorShip());
  }
}

/**
 * Needs both the worship flag and at least one player; a missing history gives false.
 */
const canWorship = (history: CmdSportsHistory | undefined): boolean =>
  !!history?.worship && history.tlCmdSportsPlayer.length > 0;

function showBow(_index: number, row: Component, { name, name2, reward, time }: CmdSportsWorShip): void {
  // Just the first item of the reward is named, as "name*number". Without a reward the text is
  // left blank.
  const goods = reward?.tlCmdGoods.at(0);
  row
    .tm('文本_描述', Label)
    .setVar('name1', name)
    .setVar('name2', name2)
    .setVar('desc', goods ? `${FW.G_W(DI.Ref.getItemNameById(goods.refId))}*${goods.number}` : '')
    .flushVars();
  row.tm('文本_时间').text = TimeUtil.time3String(time);
}
