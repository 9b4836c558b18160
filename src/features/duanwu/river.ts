import { CmdActivityDragonBoatStage } from '#app/generated/enums';
import type { CmdActivityDragonBoatRaceInfo, CmdPlayerGuessInfo } from '#app/generated/messages';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import type { BoatRow } from './table-names';

/** X position of the boats at the start. */
const startX = 254;
/** X position that boats can't row beyond. */
const finishX = 2054;
/** Share of the view that stays free ahead of the first boat. */
const lead = 0.65;

/** The river with the three boats. Between two server messages the boats keep their last speed. */
export class River {
  private records: readonly CmdActivityDragonBoatRaceInfo[] = [];
  private readonly shipOf = new Map<number, Component>();
  private bets: readonly CmdPlayerGuessInfo[] = [];

  constructor(
    private readonly com: Component,
    private readonly boats: readonly BoatRow[],
    private readonly onBet: (boatRefId: number) => void,
  ) {
    for (const [at, boat] of boats.entries()) this.showBoat(at, boat);
  }

  /** Moves the boats to the server's positions. Default for `bets`: those already known. */
  show(records: readonly CmdActivityDragonBoatRaceInfo[], bets = this.bets): void {
    this.bets = bets;
    const known = records.filter(({ boatRefId }) => this.boats.some(({ refId }) => refId === boatRefId));
    this.records = known.toSorted((a, b) => a.boatRefId - b.boatRefId);
    this.shipOf.clear();
    for (const [at, record] of this.records.entries()) this.showRecord(at, record);
    this.followLeader();
  }

  /**
   * Moves the boats on at their current speed.
   *
   * @param elapsed - milliseconds since the last frame
   */
  row(elapsed: number): void {
    for (const record of this.records) {
      const ship = this.shipOf.get(record.boatRefId);
      if (!ship) continue;
      const x = ship.x + (speedOf(record) * elapsed) / 1000;
      if (x < finishX) ship.x = x;
    }
  }

  followLeader(): void {
    const first = Math.max(startX, ...[...this.shipOf.values()].map(({ x }) => x));
    const length = this.com.tm('item_river').width;
    const share = (first - startX) / length;
    this.com.scrollPane!.percX = share + (share * lead * this.com.width) / length;
  }

  private showBoat(at: number, { refId, name }: BoatRow): Component | undefined {
    const ship = this.com.find(`ship_${at}`) as Component | undefined;
    ship?.setSelectedPage('type', String(refId - 1));
    if (ship) ship.tm('com_name.lb_name').text = FW.G_W(name);
    return ship;
  }

  private showRecord(
    at: number,
    { boatRefId, distance, state, ranking }: CmdActivityDragonBoatRaceInfo,
  ): void {
    const { NOT_START_CAN_GUESS, BOAT_RACE_END } = CmdActivityDragonBoatStage;
    const ship = this.showBoat(at, this.boats.find(({ refId }) => refId === boatRefId)!);
    if (!ship) return;
    this.shipOf.set(boatRefId, ship);
    ship.x = startX + distance;
    ship.setSelectedPage('guessing', state === NOT_START_CAN_GUESS ? '1' : '0');
    ship.setSelectedPage('ranking', String(state === BOAT_RACE_END ? (ranking ?? 0) : 0));
    ship.tm('btn_guess').setClick(() => this.onBet(boatRefId));
    const bet = this.bets.find(each => each.boatRefId === boatRefId);
    ship.tm('竞猜信息').visible = !!bet;
    if (bet) ship.tm('竞猜信息.文本_已竞猜').text = FW.G_W(`(已竞猜:${bet.guessNum})`);
  }
}

/** Pixels per second. During an incident the speed of the incident applies. */
function speedOf({ speed, eventParam }: CmdActivityDragonBoatRaceInfo): number {
  const { eventExecuting, eventExecutedSecond = 0, eventExecutingSpeed = 0 } = eventParam ?? {};
  const isActing = eventExecuting && eventExecutedSecond * 1000 > TimeUtil.now();
  return isActing ? eventExecutingSpeed : speed;
}
