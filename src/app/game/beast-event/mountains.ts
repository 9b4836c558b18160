/*
 * Two panels about one stage: the first lets the player fight its enemies, the second only shows
 * them with the reward for the first victory. Both wait for the tables in `initAsync`, because
 * `init` looks up the stage at once. The enemies come later, when `showStage` has the server's
 * answer. A fight starts from the line-up widget, and the panel unloads itself after the event
 * reports success.
 */
import { GamePanel } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { FormationType } from '#app/enum/formation';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import { ViewHeroItem } from '#app/widgets/goods/view-hero-item';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { BeastEvent } from './beast-event';
import { BeastPanel } from './panel';

/** Panel to fight the enemies on the player's field. The parameter is their stage. */
export abstract class BeastChallenge extends BeastPanel<number> {
  override getUIClass = () => PanelBeastChallenge;
}

class PanelBeastChallenge extends GamePanel<BeastChallenge> {
  override async initAsync(stageRefId: number): Promise<void> {
    await super.initAsync(stageRefId);
    await this.proxy.event.loadTables();
  }

  override init(stageRefId: number): void {
    const { com } = this;
    const team = { refId: FormationType.main, lockType: true };
    com.tm('btn_battle').setClick(() => lineUpToFight(this, team, () => void this.fight(stageRefId)));
    showHeroes(com.tm('listUp', List), ownTeam());
    // Not awaited, so the player's own team is visible while the enemies are still on their way.
    void showStage(this, this.proxy.event, stageRefId, com.tm('listDown', List));
  }

  private async fight(stageRefId: number): Promise<void> {
    // After a failed fight the panel stays open, and the player can try again.
    if ((await this.proxy.event.fight(stageRefId)) && this.isValid) this.unload();
  }
}

interface Mountain {
  stageRefId: number;
  winStageRefIds: readonly number[];
}

/**
 * Panel with the enemies of a mountain and the first victory's reward, for mountains that the player can't fight now.
 */
export abstract class BeastMountain extends BeastPanel<Mountain> {
  override getUIClass = () => PanelBeastMountain;
}

class PanelBeastMountain extends GamePanel<BeastMountain> {
  override async initAsync(mountain: Mountain): Promise<void> {
    await super.initAsync(mountain);
    await this.proxy.event.loadTables();
  }

  override init({ stageRefId, winStageRefIds }: Mountain): void {
    const { event } = this.proxy;
    // One flag serves all rows: a stage that has been won marks each good of its first reward as
    // received.
    const isWon = winStageRefIds.includes(stageRefId);
    const rewards = this.com.tm('rewardList', List);
    rewards.init(undefined, (_index, cell: Component, goods: Goods) => {
      fillCell(cell.tm('com_icon'), goods);
      cell.setSelectedPage('isGet', isWon);
    });
    rewards.update(event.stage(stageRefId)?.firstReward);
    void showStage(this, event, stageRefId, this.com.tm('list', List));
  }
}

function ownTeam(): CmdMonsterVO[] {
  const places = DI.ModelMgr.ModelHero.getBattleInfosByType(FormationType.main);
  // An empty array adds nothing in `flatMap`, so places without a cached hero vanish: three places
  // with one unknown id give a list of two heroes.
  return places.flatMap(({ monsterUniqueId }) => DI.CacheMgr.getCmdMonsterVO(monsterUniqueId) ?? []);
}

function showHeroes(list: List, heroes: readonly CmdMonsterVO[]): void {
  list.of(ViewHeroItem).init(undefined, (_index, head, hero: CmdMonsterVO) => head.updateByVo(hero));
  list.update(heroes);
}

/** Shows a stage's name at once, and its enemies when the server has answered. */
async function showStage(
  panel: GamePanel<BeastPanel<number | Mountain>>,
  event: BeastEvent,
  stageRefId: number,
  list: List,
): Promise<void> {
  const { com } = panel;
  com.tm('panel_bg.title').text = FW.G_W(event.stage(stageRefId)?.stageName ?? '');
  const [{ fields, boss }, guards] = await Promise.all([event.loadTables(), event.askGuards(stageRefId)]);
  // The player may have closed the panel during the wait, and its components mustn't be touched
  // then.
  if (!panel.isValid) return;
  // Fields without a mountain have no `stageRefId` and drop out; the boss comes last. With
  // mountains 11 and 12 on the board and boss 20, stage 20 gets index 2, which picks the page of
  // `shanType`.
  const mountains = [...fields.flatMap(field => field.stageRefId || []), boss];
  com.controllers.get('shanType')?.setSelectedPage(mountains.indexOf(stageRefId));
  if (guards) showHeroes(list, guards);
}
