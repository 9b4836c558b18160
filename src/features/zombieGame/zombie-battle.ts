/*
 * Holds the state of one run and decides what appears and how hard the player hits. Elapsed time
 * drives `update`, which creates the next table row's objects on the two lanes. Those objects
 * report back when touched: items and gates change the state here, the end point calls `win`, and
 * the player calls `lose` when his lives run out. The player asks for fresh shot data each time he
 * fires, and shots search `monsters` for targets.
 */
import { DI } from '#app/controller/di';
import { FieldBattle, FieldState } from '#app/game/small-game/field-battle';
import type { LaneRecord } from '#app/ref/rows/zombie-game';
import { settingsOf } from '#app/ref/settings';
import type { Component } from '#platform/ui/component';
import { ZombieGameObjTypeEnum, ZombieGameUtil } from './field';
import { ZombieGameBuff } from './field-buff';
import { ZombieGameEndPoint } from './field-end-point';
import { ZombieGameItem } from './field-item';
import { ZombieGameMonster } from './field-monster';
import type { ZombieGameObject } from './field-object';
import type { ZombieGamePlayer } from './player';

export { FieldState as ZombieGameStateEnum };

/** Ids of `zombieGameBuffRef`. */
enum ZombieGameBuffTypeEnum {
  solider = 101,
  zombie = 102,
  atkUp = 103,
  critAdd = 104,
  atkNumAdd = 105,
  shiled = 106,
}

const bulletOf = {
  1: 'ui://突出尸围_特效/组件_特效_突出尸围_子弹_基因增强',
  2: 'ui://突出尸围_特效/组件_特效_突出尸围_子弹_T病毒',
} as const;

/** A run over the bridge: lets rows of objects appear and applies the player's items and buffs. */
export class BattleDataZombieGame extends FieldBattle {
  static override gameState = FieldState.end;
  /** Speed of the bridge in pixels per second. */
  static scrollSpeed = 180;

  /** The player's form. */
  aniType: 1 | 2 = 1;
  hasShield = false;
  /** All objects, in the order in which they appeared. */
  tlObj: ZombieGameObject[] = [];
  player: ZombieGamePlayer | undefined;
  readonly bulletMoveSpeed: number;

  /**
   * Initialised right after `super(stage)` returns, so `stage` must be set by the base
   * constructor.
   */
  private readonly rows = this.getRefStage().getTlRef('stage', this.stage).length;
  private _order = 1;
  private _lastOne = false;
  /**
   * Milliseconds since the last row appeared; undefined until the first one has.
   */
  private _passTime: number | undefined;
  private readonly _createTime: number;
  private _tlBuffId: number[] = [];
  /**
   * Rows from which something has been taken.
   */
  private _tlOrderId: number[] = [];
  /**
   * Only one item is held; a new one replaces it.
   */
  private _itemId: number | undefined;
  private readonly _baseAtk: number;

  constructor(
    public parent: Component | undefined,
    stage: number,
  ) {
    super(stage);
    this._createTime = settingOf('createTime');
    this._baseAtk = settingOf('defaultAtk');
    this.bulletMoveSpeed = settingOf('bulletMoveSpeed');
    // Static, so the newest battle sets the speed for every battle.
    BattleDataZombieGame.scrollSpeed = settingOf('scrollSpeed');
  }

  /** Pixels that the bridge moves in this time. */
  distanceIn(seconds: number): number {
    return BattleDataZombieGame.scrollSpeed * seconds;
  }

  // ---- Rows

  override update(elapsed: number): void {
    if (!this.isRunning || this._lastOne) return;
    // The first row appears without waiting. If the stage has no rows, the time stays undefined
    // and the next line returns.
    if (this._passTime === undefined) this.createObj();
    if (this._passTime === undefined) return;
    this._passTime += elapsed;
    if (this._passTime > this._createTime) this.createObj();
  }

  getRefStage() {
    return stageTable();
  }

  /** The boss appears with the last row. */
  override get progress(): number {
    const share = (this._passTime ?? 0) / this._createTime;
    // With 10 rows and a `_createTime` of 2000, 1000 ms after the fourth row `_order` is 5, giving
    // 100 * (4 + 0.5) / 10 = 45. The cap matters once the last row is out and time runs on.
    return Math.min((100 * (this._order - 1 + share)) / this.rows, 100);
  }

  createObj(): void {
    // Orders must run from 1 without gaps, since the first missing one ends the rows.
    const row = this.getRefStage().getRef(['stage', 'order'], this.stage, this._order);
    if (!row) {
      this._lastOne = true;
      return;
    }
    // Both lanes get the same row number, which is what makes their items and gates exclude each
    // other.
    if (row.left) this.createOne(row.left, this._order, 1);
    if (row.right) this.createOne(row.right, this._order, 2);
    this._order++;
    // Time beyond `_createTime` is dropped, not carried over to the next row.
    this._passTime = 0;
  }

  createOne(record: LaneRecord, row: number, lane: number): void {
    const { parent } = this;
    if (!parent) return;
    // An id found in neither the item nor the buff table counts as a monster.
    const kind = ZombieGameUtil.getObjType(record.id);
    if (kind === ZombieGameObjTypeEnum.item) {
      this.tlObj.push(new ZombieGameItem(parent, record, row, lane, this));
    } else if (kind === ZombieGameObjTypeEnum.buff) {
      this.tlObj.push(new ZombieGameBuff(parent, record, row, lane, this));
    } else {
      this.tlObj.push(new ZombieGameMonster(parent, record, row, lane, this));
      const isBoss = DI.Ref.RefMgrzombieGameMonsterRef.getRef('id', record.id)?.boss;
      // Created together with the boss, but it stays put while `isGuarded` is true.
      if (isBoss) this.tlObj.push(new ZombieGameEndPoint(parent, undefined, 0, lane, this));
    }
  }

  // ---- Items and buffs. Only one thing can be taken from each row.

  checkCanGetObj(row: number): boolean {
    return !this._tlOrderId.includes(row);
  }

  /**
   * Row 0 stands for no row: nothing is checked or claimed.
   */
  getNewItem(id: number, row = 0): void {
    if (row && !this.checkCanGetObj(row)) return;
    this._itemId = id;
    if (row) this._tlOrderId.push(row);
  }

  getNewBuff(id: number, row = 0): void {
    if (row && !this.checkCanGetObj(row)) return;
    // A buff already held leaves the row free for the other gate, yet its effect below is applied
    // again, which restores a lost shield.
    if (!this._tlBuffId.includes(id)) {
      this._tlBuffId.push(id);
      if (row) this._tlOrderId.push(row);
    }
    const type = DI.Ref.RefMgrzombieGameBuffRef.getRef('id', id)?.effect.type;
    if (type === ZombieGameBuffTypeEnum.solider) this.aniType = 1;
    if (type === ZombieGameBuffTypeEnum.zombie) this.aniType = 2;
    if (type === ZombieGameBuffTypeEnum.shiled) this.hasShield = true;
  }

  // ---- Shots

  getAtkInfo(): { dmg: number; crit: boolean } {
    const { _baseAtk: base } = this;
    const { critAdd, atkUp, atkNumAdd } = ZombieGameBuffTypeEnum;
    // A whole number up to 1000, compared with a chance in thousandths.
    const draw = Math.ceil(1000 * Math.random());
    const crit = this.has(critAdd) && draw <= this.effectOf(critAdd);
    let dmg = crit ? 2 * base : base;
    // The bonus is a share of the plain base, even on a critical hit. With base 100, a bonus of
    // 500 and an item of 210, a normal hit is (100 + 50) * 2 + 210 = 510 with the doubling buff,
    // and a critical one (200 + 50) * 2 + 210 = 710.
    dmg += (base * this.effectOf(atkUp)) / 1000;
    if (this.has(atkNumAdd)) dmg *= 2;
    return { dmg: dmg + (this.item?.atk ?? 0), crit };
  }

  /**
   * One entry per parallel shot. The player divides the damage by their number, so an extra entry
   * adds no damage by itself.
   */
  getTlBulletUrl(): string[] {
    const own = bulletOf[this.aniType];
    const again = this.has(ZombieGameBuffTypeEnum.atkNumAdd) ? [own] : [];
    return [own, ...again, ...(this.item ? [this.item.bulletUrl] : [])];
  }

  /** Milliseconds between two shots. */
  getBulletSpeed(): number {
    return this.item?.atkSpeed ?? settingOf('defaultAtkSpeed');
  }

  getbulletData(): { atk: number; crit: boolean; tlUrl: string[] } {
    const { dmg, crit } = this.getAtkInfo();
    return { atk: dmg, crit, tlUrl: this.getTlBulletUrl() };
  }

  private get item() {
    return this._itemId === undefined ? undefined : DI.Ref.RefMgrzombieGameItemRef.getRef('id', this._itemId);
  }

  private has(buff: ZombieGameBuffTypeEnum): boolean {
    return this._tlBuffId.includes(buff);
  }

  /** In thousandths; 0 without the buff. */
  private effectOf(buff: ZombieGameBuffTypeEnum): number {
    return this.has(buff) ? (DI.Ref.RefMgrzombieGameBuffRef.getRef('id', buff)?.effect.number ?? 0) : 0;
  }

  /** Targets that can be hit. */
  get monsters(): ZombieGameMonster[] {
    // Builds a new array on each call, so a caller can loop over it while monsters die.
    return this.tlObj.filter(
      object => object instanceof ZombieGameMonster && !object.die,
    ) as ZombieGameMonster[];
  }

  /** Whether the boss is still alive. */
  get isGuarded(): boolean {
    return this.monsters.some(({ isBoss }) => isBoss);
  }

  // ---- End

  win(): void {
    this.end(true);
  }

  lose(): void {
    this.end(false);
  }

  override destroy(): void {
    super.destroy();
    this.player = undefined;
    this.tlObj = [];
    this._tlBuffId = [];
    this._tlOrderId = [];
    // Without a parent, `createOne` does nothing.
    this.parent = undefined;
  }
}

/** The stages; app-store reviewers get easier and fewer ones. */
export function stageTable() {
  const { ModelPublicData } = DI.ModelMgr;
  const isReviewed =
    ModelPublicData.versionData.miniGameDiff !== '0' && ModelPublicData.isWeixinEenterTiShen();
  return isReviewed ? DI.Ref.RefMgrzombieGameStage_tishenRef : DI.Ref.RefMgrzombieGameStageRef;
}

/**
 * May stand below the class because it is first read when a battle is constructed, after the
 * module has loaded.
 */
const settingOf = settingsOf('zombieGameConfigRef');
