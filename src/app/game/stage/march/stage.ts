/*
 * Shows the chapter that contains the next stage to fight, with its scenery, required power and
 * list of stages. Progress events rebuild everything through `showStages`, while a change of the
 * player only repeats the power check. `next` has to be set before the list is updated, because
 * `showStage` compares each entry with it.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { chapterOf, endsChapter, numbersOf } from '../chapters';
import type { ChainedStage } from '../progress/stage-chain';
import { AutoBattleSceneType } from './auto-battle-scene-type';
import { sceneOf } from './scene-of';

/** Screen below the marching team with the stages of the current chapter. */
export class Stage extends GameLayerProxy {
  override getUIClass = () => LayerStage;
  override getUrl = () => 'ui://征战/组件_征战_关卡';
  override getSortOrder = () => LayerOrder.Main;
  override getIsRedsident = () => true;
}

class LayerStage extends GameLayer<Stage> {
  private list!: List;
  /** The next stage to fight. */
  private next: ChainedStage | undefined;

  override init(): void {
    this.list = this.com.tm('list_stage', List);
    this.list.init(this, this.showStage);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.STAGE_INFO_UPDATE, this.showStages);
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.showStrength);
    this.showStages();
  }

  private showStages(): void {
    const { ModelStage } = DI.ModelMgr;
    const chain = ModelStage.getTmStageMain();
    const next = chain.get(ModelStage.getBattleStageId() ?? 0);
    // Without a known next stage, the screen keeps what it showed before.
    if (!next) return;
    this.next = next;
    const { stageRefId, stageName, sign, pow = 0 } = next.ref;
    const chapter = chapterOf(stageRefId);
    const [number] = numbersOf(stageName);
    this.com.tm('text_chapter').text = StringUtil.format(FW.G_W('第{0}章 {1}'), number, sign);
    // Counting from the end finds the second picture of the middle layer in both kinds of scene:
    // index 5 of eight pictures, and index 3 of six, where the second layer is absent.
    this.com.tm('map.img_land').icon = sceneOf(AutoBattleSceneType.noraml)?.url.at(-3) ?? '';
    this.com.tm('text_stage').text = stageName;
    this.com.tm('text_power').text = BigNum.shortNumNew(pow);
    // Filtering keeps the order of the chain, and the index passed to `showStage` starts at 0 in
    // each chapter.
    this.list.update([...chain.values()].filter(({ ref }) => chapterOf(ref.stageRefId) === chapter));
    this.showStrength();
  }

  /** Warns if the next stage requires more power than the player has. */
  private showStrength(): void {
    const { power = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
    // Equal power is enough, and a missing player or requirement counts as 0.
    this.com.setSelectedPage('战力', power < (this.next?.ref.pow ?? 0) ? '不足' : '足');
  }

  private showStage(index: number, station: Component, stage: ChainedStage): void {
    // A pass time other than 0 marks all stages as passed, even `next`, so no station is then the
    // current one.
    const isPassed = stage.index < this.next!.index || DI.ModelMgr.ModelStage.getPassTime() !== 0;
    const isNow = stage === this.next && !isPassed;
    station.setSelectedPage('状态', isNow ? '当前' : isPassed ? '已过' : '未到');
    // Stations alternate in height, starting high at index 0.
    station.setSelectedPage('位置', index % 2 ? '低' : '高');
    station.setSelectedPage('末关', endsChapter(stage));
    station.tm('text_number').text = numbersOf(stage.ref.stageName)[1];
    if (isNow) station.tmt('beat').play();
    else station.tmt('beat').stop();
  }
}
