/*
 * Shows the HP of both sides and of the left side's heroes, and the leaders' portraits, including
 * those of the opening effect. The constructor fills in names and portraits; the shares of HP
 * appear only with `show`, which is called again whenever HP changes. `heroes` and the rows of the
 * list have the same order, so an index into one also finds its partner in the other.
 */
import { DI } from '#app/controller/di';
import { CampType } from '#app/enum/fight';
import { ResourceMgr } from '#engine/resource-mgr';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { Tween } from '#platform/ui/tween';
import { BattleUtil } from '../battle-util';
import { slideBar } from '../slide-bar';
import { type Army, leaderOf } from './leader';
import { showBust } from './skill-bands';

/**
 * The part of a battle report that is needed here, so any object with these fields will do.
 */
export interface Armies {
  leftBattleInfo: Army;
  rightBattleInfo: Army;
}

type Fighter = Army['monsterInfo'][number];

/** HP by fighter id in the battle. */
type HpById = ReadonlyMap<number, number>;

/** Seconds of a bar's animation. */
const slideTime = 0.5;
/** Pixels and seconds by which an acting hero's portrait moves up. */
const lift = 14;
const liftTime = 0.45;

/** Shows the total HP of both sides, and the HP of each own hero. */
export class TeamHp {
  private readonly heroes: readonly Fighter[];
  private readonly list: List;

  constructor(
    private readonly com: Component,
    private readonly report: Armies,
  ) {
    // Fighters without a location get no row, but `show` still counts them in the side's total.
    this.heroes = report.leftBattleInfo.monsterInfo.filter(({ location }) => location);
    this.list = com.tm('list_hero', List);
    this.list.init(this, this.showHero);
    this.list.update(this.heroes);
    this.showLeader('L', report.leftBattleInfo);
    this.showLeader('R', report.rightBattleInfo);
    showBust(com.tm('fightEff.ours.img_bust'), CampType.Left, leaderOf(report.leftBattleInfo)?.monsterRefId);
    showBust(
      com.tm('fightEff.theirs.img_bust'),
      CampType.Right,
      leaderOf(report.rightBattleInfo)?.monsterRefId,
    );
  }

  /**
   * Fighters missing from the map count with their `curHp` from the report, so a call without a
   * map shows the HP as reported.
   */
  show(hpById: HpById = new Map()): void {
    const { leftBattleInfo, rightBattleInfo } = this.report;
    this.showSide(0, hpShareLeft(leftBattleInfo.monsterInfo, hpById));
    this.showSide(1, hpShareLeft(rightBattleInfo.monsterInfo, hpById));
    this.heroes.forEach((hero, index) => {
      const row = this.list.children[index] as Component;
      const share = hpShareLeft([hero], hpById);
      slideBar(row.tm('bar'), share, slideTime);
      row.setSelectedPage('阵亡', share <= 0);
    });
  }

  /** Moves the portrait of one of the player's heroes up for a moment, while the hero acts. */
  highlightActor(id: number): void {
    const row = this.list.children[this.heroes.findIndex(hero => hero.id === id)];
    // Fighters without a row, such as enemies, end here: `findIndex` gives -1, and there is no
    // child at that index.
    if (!row) return;
    const onStep = (share: number): void => {
      // Half a sine wave: at shares of 0, 0.5 and 1 `y` is 0, -14 and 0, so the portrait ends
      // where it began.
      row.y = -lift * Math.sin(share * Math.PI);
    };
    // If the hero acts again during the movement, the old tween must not set `y` as well. The new
    // one computes `y` from its own share, so no reset is needed.
    Tween.kill(row);
    Tween.to(0, 1, BattleUtil.instance.getTimeByNormalAction(liftTime), { target: row, onStep });
  }

  private showSide(side: number, share: number): void {
    slideBar(this.com.tm(`tatalHp${side}.percent`), share, slideTime);
    // Rounds up, so that a side with little HP left doesn't read 0%: a share of 0.004 shows 1%.
    this.com.tm(`tatalHp${side}.lb_percent`).text = `${Math.ceil(share * 100)}%`;
  }

  private showLeader(side: 'L' | 'R', army: Army): void {
    this.com.tm(`com_head${side}.img_head`).icon = portraitOf(leaderOf(army));
  }

  private showHero(_index: number, row: Component, hero: Fighter): void {
    row.tm('img_head').icon = portraitOf(hero);
    row.tm('lb_name').text = DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId)?.name ?? '';
    row.tm('bar').scaleX = 1;
  }
}

function hpShareLeft(fighters: readonly Fighter[], hpById: HpById): number {
  const most = fighters.reduce((sum, { maxHp }) => sum + maxHp, 0);
  const left = fighters.reduce((sum, { id, curHp }) => sum + (hpById.get(id) ?? curHp), 0);
  // Limits the share to 0 to 1: 1200 left of 1000 gives 1, and -50 gives 0. With no fighters the
  // sum is 0, and so is the share, instead of the result of a division by 0.
  return most ? Math.min(Math.max(left / most, 0), 1) : 0;
}

function portraitOf(fighter: Fighter | undefined): string {
  const row = fighter && DI.Ref.RefMgrmonsterRef.getRef('refId', fighter.monsterRefId);
  return row ? ResourceMgr.handlePath(row.icon) : '';
}
