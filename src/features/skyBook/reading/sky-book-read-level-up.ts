/*
 * Shows the current and the next study speed and raises the level in exchange for one hero. A tap
 * on the single cost cell opens the choice of heroes, and the chosen one comes back through an
 * event rather than a return value. Its id is kept here until the upgrade is requested. Opening
 * and every new choice run through `refresh`, which closes the dialog when there is no next level
 * to show.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { textColor } from '#app/enum/colours';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

type Row = RefRow<'skyBookPloyAppreciateSpeedRef'>;

/** Upgrades the speed of study. Consumes a hero. */
export class SkyBookReadLevelUp extends GameLayerProxy {
  override getUIClass = () => LayerSkyBookReadLevelUp;
  override getUrl = () => 'ui://天书/组件_天书_鉴析升级';
}

class LayerSkyBookReadLevelUp extends GameLayer<SkyBookReadLevelUp> {
  override readonly closesForOthers = true;

  /**
   * 0 stands for no hero chosen; `levelUp` sends nothing in that case.
   */
  private readerId: Int64 = 0;

  override init(): void {
    const { com } = this;
    com.tm('list_cost', List).init(this, this.showReader, this.chooseReader);
    com.tm('btn_levelUp').setClick(this.levelUp, this);
    this.refresh();
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.SELECT_UPSTAR_ITEMS, ({ material }) => {
      // An empty selection resets the id to 0, so a hero chosen earlier no longer counts.
      this.readerId = material.monsterUniqueId[0] ?? 0;
      this.refresh();
    });
  }

  private refresh(): void {
    const { com } = this;
    const level = DI.CacheMgr.getCmdSkyBook()?.appreciateLevel ?? 0;
    const [now, next] = [level, level + 1].map(each =>
      DI.Ref.RefMgrskyBookPloyAppreciateSpeedRef.getRef('level', each),
    );
    if (!now || !next) {
      this.unload();
      return;
    }
    // The keys complete the names of the labels: `Now` gives lb_now and lb_speedNow, `Next` gives
    // lb_next and lb_speedNext.
    for (const [name, row] of Object.entries({ Now: now, Next: next })) {
      com.tm(`lb_${name.toLowerCase()}`).text = StringUtil.format(FW.G_W('{0}级'), row.level);
      com.tm(`lb_speed${name}`).text = StringUtil.format(FW.G_W('{0}点/秒'), row.speed);
    }
    // The list has one row, the next level's, because that row holds the cost of reaching it.
    com.tm('list_cost', List).update([next]);
  }

  private showReader(_index: number, cell: Component, { costMonster: { star } }: Row): void {
    // If the cache has no hero for the id, the icon is set with refId -1 and the required stars
    // are written in red.
    const reader = DI.CacheMgr.getCmdMonsterVO(this.readerId);
    const icon = cell.tm('com_icon', ViewGoods);
    if (reader) icon.updateByVo(reader);
    else icon.updateByRefId(-1);
    const words = StringUtil.format(FW.G_W('{0}星武将'), star);
    UIExtendUtil.setText(cell.tm('lb_num'), words, reader ? textColor.white : textColor.Red);
  }

  private chooseReader(_index: number, _cell: Component, { costMonster: need }: Row): void {
    DI.CtrlMgr.CtrlHero.heroUpStarRes.load({ key: false, need, id: 0, uid: 0, index: 0 });
  }

  private async levelUp(): Promise<void> {
    if (!this.readerId) {
      DI.showTipFW('请先选择武将');
      return;
    }
    const { ModelSkyBook } = DI.ModelMgr;
    // Without an answer the dialog stays open and keeps the chosen hero, so the player can try
    // again.
    if (!(await this.askOnce(() => ModelSkyBook.cmdPloyAppreciateLevelUpReqMsg(this.readerId)))) return;
    DI.showTipFW('鉴析升级成功');
    this.unload();
  }
}
