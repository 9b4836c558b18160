/*
 * Keeps running totals of damage and healing for the fighters of both sides, and shows them as
 * rows ranked by one of the two. The entries are built once from the battle report. After that
 * `add` changes the totals and `changeView` the criterion, and both end in `refresh`, which sorts
 * the entries and updates all rows. The rows come from the UI package manager, and `destroy` hands
 * them back to it.
 */
import { DI } from '#app/controller/di';
import { HpChange } from '#app/enum/fight';
import { ActionType, CmdCampDirectionType } from '#app/generated/enums';
import type { CmdBattleInfo, CmdBattleReportVO } from '#app/generated/messages';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Tween } from '#platform/ui/tween';
import type { UIObject } from '#platform/ui/ui-object';
import { slideBar } from '../slide-bar';

/** An entry of the statistics: a hero, or the beast, the beauties or the sky book of a side. */
interface Fighter {
  camp: CmdCampDirectionType;
  /**
   * Needed to tell entries of one side apart, because its beast, beauties and sky book all have
   * the `uid` 0.
   */
  damageType: ActionType;
  /** Id of a hero in the battle. 0 for beasts, beauties and sky books. */
  uid: number;
  name: string;
}

interface Entry {
  fighter: Fighter;
  row: Component;
  /**
   * Indexed by `view`, so damage has to stay at 0 and healing at 1.
   */
  done: [damage: number, healed: number];
}

const rowHeight = 36;
/** Seconds of the animations of bars and rows. */
const growTime = 1;
const moveTime = 0.5;

/** Statistics during a battle: ranks all fighters by damage or healing. */
export class LiveCount {
  private entries: Entry[];
  /** 0 shows damage, 1 healing. */
  private view: 0 | 1 = 0;

  constructor(
    private readonly com: Component,
    report: CmdBattleReportVO,
  ) {
    this.entries = fightersOf(report).map(fighter => ({ fighter, row: this.makeRow(fighter), done: [0, 0] }));
    // Rows are positioned by `move`, so the height is computed here: 10 entries take 360.
    this.place.height = this.entries.length * rowHeight;
    this.refresh(false);
  }

  private get place(): Component {
    return this.com.tm('com_box.pos', Component);
  }

  private makeRow({ name, camp }: Fighter): Component {
    const row = FW.UIPackageMgr.createCom('ui://战斗/组件_战斗_战中统计项', 'pool')!;
    row.setSelectedIndex('阵容', camp);
    row.tm('lb_name').text = name;
    this.place.addChild(row);
    return row;
  }

  /** Adds damage or healing to a fighter's total. Ignores unknown fighters. */
  add(who: Omit<Fighter, 'name'>, value: number, hpRecover: number): void {
    const entry = this.entries.find(({ fighter }) => isSame(fighter, who));
    if (!entry) return;
    // Damage counts without its sign, healing as it comes. Any other `hpRecover` leaves the totals
    // as they are.
    if (hpRecover === HpChange.hurt) entry.done[0] += Math.abs(value);
    if (hpRecover === HpChange.healed) entry.done[1] += value;
    this.refresh(true);
  }

  /** Switches between damage and healing. */
  changeView(): void {
    this.view = this.view ? 0 : 1;
    this.refresh(false);
  }

  private refresh(animated: boolean): void {
    const { view, entries } = this;
    this.com.setSelectedIndex('类型', view);
    const most = Math.max(...entries.map(({ done }) => done[view]));
    // Sorts the stored array itself. The sort is stable, so entries with equal totals keep their
    // previous order instead of changing places at each update.
    entries.sort((a, b) => b.done[view] - a.done[view]);
    entries.forEach(({ row, done }, index) => {
      row.tm('lb_num').text = BigNum.shortNumNew(done[view]);
      // Bars are relative to the highest total: 300, 150 and 0 give 1, 0.5 and 0. The check of
      // `most` avoids dividing 0 by 0 before anyone has scored.
      slideBar(row.tm('bar'), most ? done[view] / most : 0, animated ? growTime : 0);
      move(row, index * rowHeight, animated);
    });
  }

  destroy(): void {
    for (const { row } of this.entries) {
      // A tween that is still running would go on setting the row's `y` after the row has been
      // handed back.
      Tween.kill(row);
      FW.UIPackageMgr.deleteObject(row);
    }
    // Later calls of `add` then find no entry and return, so they can't reach the deleted rows.
    this.entries = [];
  }
}

function isSame(a: Omit<Fighter, 'name'>, b: Omit<Fighter, 'name'>): boolean {
  return a.uid === b.uid && a.camp === b.camp && a.damageType === b.damageType;
}

/** All fighters: heroes first, then beasts, beauties and sky books. */
function fightersOf({ leftBattleInfo, rightBattleInfo }: CmdBattleReportVO): Fighter[] {
  const sides = [
    [CmdCampDirectionType.LEFT, leftBattleInfo],
    [CmdCampDirectionType.RIGHT, rightBattleInfo],
  ] as const;
  // Goes by group first and by side second: left heroes, right heroes, left beast, right beast and
  // so on. Rows keep this order until the totals differ.
  return [heroes, beast, beauties, skyBook].flatMap(group =>
    sides.flatMap(([camp, side]) => group(side).map(fighter => ({ ...fighter, camp }))),
  );
}

type OfSide = (side: CmdBattleInfo) => Omit<Fighter, 'camp'>[];

const heroes: OfSide = ({ monsterInfo }) =>
  monsterInfo.map(({ id, monsterRefId }) => ({
    damageType: ActionType.monster,
    uid: id,
    name: DI.Ref.RefMgrmonsterRef.getRef('refId', monsterRefId)?.name ?? '',
  }));

const beast: OfSide = ({ magicCube }) => {
  if (!magicCube) return [];
  const name = DI.Ref.RefMgrmagicCubeRef.getRef('refId', magicCube.magicCubeId)?.name ?? '';
  return [{ damageType: ActionType.magicCube, uid: 0, name }];
};

/**
 * Any number of beauties makes a single entry, so a side's beauties share one total.
 */
const beauties: OfSide = ({ maidInfo }) =>
  maidInfo.length ? [{ damageType: ActionType.maid, uid: 0, name: FW.G_W('美人') }] : [];

const skyBook: OfSide = ({ skyBookInfo }) =>
  skyBookInfo?.ploy.length ? [{ damageType: ActionType.skyBook, uid: 0, name: FW.G_W('天书') }] : [];

function move(row: UIObject, to: number, animated: boolean): void {
  // Updates can follow each other faster than a move ends, and two tweens would then both set `y`.
  // The new one starts from wherever the row is now.
  Tween.kill(row);
  const onStep = (y: number): void => {
    row.y = y;
  };
  if (animated) Tween.to(row.y, to, moveTime, { target: row, ease: 'backInOut', onStep });
  else onStep(to);
}
