/*
 * Shows the towers as a list and opens the page of the one that is tapped. The entries table
 * drives everything: its sorted entries are the list's data, and each row is drawn from its entry
 * and hands it back on a tap. Whether a tower is open today is decided by isOpenToday alone, so
 * order, lock text and taps agree. Camp towers depend on weekdays from a table, the other two
 * don't.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { campNames } from '#app/enum/camp';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { openTrialTower, returnToBattle } from './open-tower';
import type { Tower } from './tower';
import { campTowers, climbTower, trialTower } from './towers';

/** Selection of all towers. */
export class TowerSelect extends GameLayerProxy {
  override getUIClass = () => LayerTowerSelect;
  override getUrl = () => 'ui://试炼塔/组件_爬塔选择';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

const { RDTower, RDTowerS, RDTowerCamp, RDTaskTower1, RDTaskTowerS0, RDTaskTowerS1 } = RedDotType;
const taskBadges = [RDTaskTowerS0, RDTaskTowerS1, RDTaskTower1];
const sunday = 7;
const weekdays = ['一', '二', '三', '四', '五', '六', '日'];

interface Entry {
  tower: Tower;
  /** Page of 类型. */
  name: string;
  /** Number of the camp; 0 for towers that are open every day. */
  camp: number;
  badges: readonly RedDotType[];
}

/**
 * Camps are numbered from 1, so that 0 stays free for the two daily towers.
 */
const entries: readonly Entry[] = [
  { tower: climbTower, name: '通天塔', camp: 0, badges: [RDTower, ...taskBadges] },
  { tower: trialTower, name: '试炼塔', camp: 0, badges: [RDTowerS, ...taskBadges] },
  ...campTowers.map((tower, at) => ({ tower, name: campNames[at], camp: at + 1, badges: [RDTowerCamp] })),
];

class LayerTowerSelect extends GameLayer<TowerSelect> {
  override readonly tables = ['campTowerTypeRef'] as const;
  override readonly closesForOthers = true;

  override init(): void {
    this.com.tm('list', List).init(
      this,
      this.showEntry,
      (_index, _row, entry: Entry) => this.choose(entry),
      (_index, { camp }: Entry) => `ui://试炼塔/组件_爬塔选择_${camp ? '营塔' : '大塔'}`,
    );
  }

  override enter(): void {
    this.showTowers();
    // Order and lock texts depend on the weekday, so a new day needs a new sort. Badges below only
    // redraw the rows.
    this.whenDayBegins(this.showTowers);
    const badges = [RDTower, RDTowerS, RDTowerCamp, ...taskBadges];
    watchBadges(this, badges, () => this.com.tm('list', List).refreshVirtualList());
  }

  /** Sorts towers that are closed today to the end. */
  private showTowers(): void {
    // Adding the number of entries puts closed camps behind all open ones. With six entries, a
    // closed camp 2 ranks 8, after an open camp 4. The daily towers both rank 0 and keep their
    // order, because the sort is stable.
    const rank = ({ camp, tower }: Entry) => (isOpenToday(tower, camp) ? camp : camp + entries.length);
    this.com.tm('list', List).update(entries.toSorted((one, other) => rank(one) - rank(other)));
  }

  private showEntry(_index: number, key: Component, { tower, name, camp, badges }: Entry): void {
    const { ModelRedDot, ModelTask } = DI.ModelMgr;
    const isOpen = isOpenToday(tower, camp);
    const lockText = ModelTask.checkOpen(tower.functionId, false, true, true);
    // The text of a locked function takes precedence over the weekdays. Any prompt also covers the
    // row and hides its red dot.
    const prompt = lockText || (isOpen ? '' : StringUtil.format(FW.G_W('周{0}开启'), daysOf(camp)));
    key.setSelectedPage('类型', name);
    key.setSelectedPage('红点', !prompt && ModelRedDot.getIsActive(badges));
    key.setSelectedPage('遮罩', !!prompt);
    key.tm('文本_提示').text = prompt;
  }

  private choose({ tower, camp }: Entry): void {
    if (tower === trialTower) {
      // The selection stays open if the trial tower didn't open.
      if (openTrialTower()) this.unload();
      return;
    }
    returnToBattle(tower);
    // Checked before the weekday, because isOpenToday is also false for a locked function and
    // would lead to the wrong tip.
    if (camp && !DI.ModelMgr.ModelTask.checkOpen(tower.functionId)) return;
    if (!isOpenToday(tower, camp)) {
      DI.showTipFW('未到开启时间');
      return;
    }
    camp ? DI.CtrlMgr.CtrlTower!.towerCampMain.load(camp) : DI.CtrlMgr.CtrlTower!.tower.load();
    this.unload();
  }
}

/**
 * A camp without a row has no days, and so its tower is closed.
 */
const timeOf = (camp: number): readonly number[] =>
  DI.Ref.RefMgrcampTowerTypeRef.getRef('type', camp)?.time ?? [];

/**
 * Days count from Monday as 1, so [1, 4] becomes 一、四.
 */
function daysOf(camp: number): string {
  const days = timeOf(camp).map(day => FW.G_W(weekdays[day - 1]));
  return days.join('、');
}

function isOpenToday({ functionId }: Tower, camp: number): boolean {
  if (!camp) return true;
  // A weekday of 0 is Sunday, which the table's numbering has as 7.
  const today = TimeUtil.time2Date(TimeUtil.now()).weekday || sunday;
  return DI.ModelMgr.ModelTask.checkOpen(functionId, false) && timeOf(camp).includes(today);
}
