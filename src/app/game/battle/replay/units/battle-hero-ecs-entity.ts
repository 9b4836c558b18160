import { DI } from '#app/controller/di';
import { CampType } from '#app/enum/fight';
import { CmdDamageEffect } from '#app/generated/enums';
import type { CmdMonsterBattleInfo, CmdMonsterInfo } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { BattleUtil } from '../../battle-util';
import { effectUrl, isBehindFighter } from '../effects/battle-packages';
import { commonEffects } from '../effects/common-effects';
import type { EffectPlayer } from '../effects/effect-player';
import { BattleHeroECSCom, UnitOrder } from './battle-hero-ecs-com';
import { BattlePosECSCom } from './battle-pos-ecs-com';
import { SpBuffType } from './body-form';
import { FloatingSigns, NumberKind } from './floating-signs';
import { isGiant } from './formation';
import { HpWidget } from './hp-widget';
import type { Slot } from './slot';
import { StrikingUnit } from './striking-unit';
import { type ShownBuff, staysAfterDeath } from './unit-buffs';

/** Milliseconds between the deadly hit and the fall. */
const fallDelay = 502;
/** Pixels between a fighter's position and the start of its march. */
const marchDistance = 380;
/** Vertical position of the title, at the fighter's feet. */
const titleHeight = -26;
/** Position and size of the HP bars above the head. Those of giants are higher. */
const headHeight = -182;
const giantsHeadHeight = -205;
const bars = { width: 120, height: 84 };

interface FighterOptions {
  record: CmdMonsterInfo;
  slot: Slot;
  isLeft: boolean;
  effects: EffectPlayer;
  form?: SpBuffType;
}

interface RefreshOptions {
  /** Skips all animations, including that of a death. */
  isInstant?: boolean;
  /** False for all but the last hit of a skill with several hits. Default: true. */
  canDie?: boolean;
  /** Whether to show the shield's value as a floating number. Default: true. */
  showsShield?: boolean;
}

/** A fighter's HP, from its initial record or from an action. */
type LifeRecord = Pick<CmdMonsterInfo, 'curHp' | 'maxHp'> & Partial<Pick<CmdMonsterBattleInfo, 'effectInfo'>>;

/** A fighter on the field. Its entity id is its id in the battle. */
export class BattleHeroECSEntity extends StrikingUnit {
  readonly camp: CampType;
  /** Floating numbers and texts above the fighter's position. */
  readonly signs: FloatingSigns;
  /** Keeps the HP bars hidden during an attack, until the HP change. */
  hpLock = false;

  protected readonly slot: Slot;
  protected readonly effects: EffectPlayer;
  private readonly hp: HpWidget;
  private _buffs = new Map<number, ShownBuff>();
  private _buffIds = new Set<number>();
  /** Functions that end the permanent effects of buffs, by the effects' URLs. */
  private readonly lasting = new Map<string, () => void>();
  private bodyKey = '';
  private _isDie = false;
  private _isDieEnd = false;

  constructor({ record, slot, isLeft, effects, form = SpBuffType.nin }: FighterOptions) {
    const view = new BattleHeroECSCom(record, slot.shadow);
    view.size = slot.size;
    super(`${record.id}`, view, new BattlePosECSCom(slot.size), isLeft);
    this.camp = isLeft ? CampType.Left : CampType.Right;
    this.slot = slot;
    this.updateScreenPosition();
    this.effects = effects;
    this.hp = new HpWidget(slot.hp);
    this.signs = new FloatingSigns(slot.air, this.tools);
    view.initX = isLeft ? -marchDistance : marchDistance;
    slot.pos.addChild(view.armyHeroCom);
    this.placeHp();
    // The space above the head belongs to the fighters in the row behind.
    view.setTitle(record.titleRefId, titleHeight, isLeft ? 1 : -1);
    this.resSetModel(record.monsterRefId, form);
    this.showWho();
    view.armyHeroCom.visible = false;
    view.diCom.visible = false;
    if (form === SpBuffType.lianhua) this.showLive();
  }

  get record(): CmdMonsterInfo {
    return this.view.battleHeroData!;
  }

  /** Updates the fighter's screen position. */
  updateScreenPosition(): void {
    const { x, y } = this.slot.pos.localToGlobal();
    this.place.globalX = x;
    this.place.globalY = y;
  }

  // ---- Looks

  /** Attaches the HP bars to the body. On the right side they are mirrored back, so that texts stay readable. */
  private placeHp(): void {
    const { slot, isLeft } = this;
    const hpCom = slot.hp;
    const ahead = isLeft ? 1 : -1;
    // Bars grow less than the body.
    const scale = 1 / Math.sqrt(slot.size);
    hpCom.sortingOrder = UnitOrder.hp;
    hpCom.setScale(ahead * scale, scale);
    const end = isGiant(slot.size) ? giantsHeadHeight : headHeight;
    hpCom.setPosition((-ahead * scale * bars.width) / 2, end - scale * bars.height);
    this.view.armyHeroCom.addChild(hpCom);
  }

  private showWho(): void {
    const { campType, monsterRefId, level } = this.record;
    const camp = campType || DI.ModelMgr.ModelHero.getCampById(monsterRefId);
    const name = DI.Ref.RefMgrmonsterScaleRef.getRef('id', monsterRefId)?.name ?? '';
    this.hp.setWho(camp, name, level);
  }

  /** Shows the body of a model, or a special form such as the lotus. */
  resSetModel(modelId: number, form = SpBuffType.nin): void {
    const key = `${modelId}_${form}`;
    if (key === this.bodyKey) return;
    this.bodyKey = key;
    this.view.resetAni();
    const body =
      form === SpBuffType.lianhua
        ? SoldierAni.createHeroByUrl('soldierAni_荷花', true)
        : SoldierAni.createHero(modelId, true, undefined, this.record.skinRefId, !this.isLeft);
    if (!body) {
      this.error('武将id是假的吧', modelId);
      return;
    }
    this.view.setHeroAni(body, 0, 0, this.isLeft);
  }

  /** Applies the fighter's record from another report. */
  reSetBattleHeroData(record: CmdMonsterInfo): void {
    this.view.battleHeroData = record;
    this.showWho();
    this.refreshHP(record, { isInstant: true });
  }

  setNameState(shown: boolean): void {
    this.hp.setNameState(shown);
  }

  // ---- HP and death

  refreshHP(
    record: LifeRecord,
    { isInstant = false, canDie = true, showsShield = true }: RefreshOptions = {},
  ): void {
    this.hpLock = false;
    this.showHp();
    const { curHp, maxHp } = record;
    const share = Math.min(curHp / maxHp, 1);
    this.hp.setLife(share, isInstant);
    const wasDead = this._isDie;
    this._isDie = share <= 0 && canDie;
    if (isInstant) {
      this.showDie(false);
    } else if (this._isDie && !wasDead) {
      this.reel();
    }
    this.refreshShield(record, showsShield);
  }

  /** Plays the death animation: the fighter staggers and falls. */
  private reel(): void {
    const time = BattleUtil.instance.getTimeByNormalAction(fallDelay);
    this.view.freezeHurtPose(DI.ModelMgr.Modelbattle.battleSpeed);
    this.view.reel(time / 1000);
    this.tools.addDelay(time, () => this.showDie(true), this);
  }

  refreshShield({ effectInfo = [], maxHp }: LifeRecord, withNumber = false): void {
    const shield = effectInfo.findLast(({ damageEffct }) => damageEffct === CmdDamageEffect.SHIELD_VALUE);
    this.hp.setShield(shield && shield.value / maxHp);
    if (shield && withNumber) this.signs.showNum(shield.value, NumberKind.shielded);
  }

  isDie(): boolean {
    return this._isDie;
  }

  /** Whether the death has been shown. */
  get hasFallen(): boolean {
    return this._isDieEnd;
  }

  /** Shows the death if the fighter is dead. */
  showDie(withEffect: boolean): void {
    if (!this._isDie) return;
    this.hpLock = false;
    this.hp.setDead(true);
    this.refreshDieBuff();
    if (withEffect && !this._isDieEnd) {
      this.view.fall(DI.ModelMgr.Modelbattle.battleSpeed, () => this.view.plantFlag(this.isLeft));
      this.playEffect(commonEffects.behindTheDead);
      this.playEffect(commonEffects.death);
      this.effects.playSound('sound_fight_die');
    } else if (!this._isDieEnd) {
      this.view.showDie();
    }
    this._isDieEnd = true;
  }

  showLive(): void {
    this.hpLock = false;
    this._isDie = false;
    this._isDieEnd = false;
    this.hp.setDead(false);
    this.showHp();
    this.view.showLive();
  }

  showHurt(): void {
    if (!this._isDie) this.view.showHurt();
  }

  showHp(): void {
    if (!this.hpLock) this.slot.hp.visible = true;
  }

  hideHp(): void {
    if (!this.hpLock) this.slot.hp.visible = false;
  }

  // ---- Buffs

  getBuffs(): ReadonlyMap<number, ShownBuff> {
    return this._buffs;
  }

  checkHasBuff(effectId: number): boolean {
    return this._buffIds.has(effectId);
  }

  /** Replaces the shown buffs. Only the last one of each group is kept. */
  updateBuff(buffs: readonly ShownBuff[]): void {
    if (this._isDie) {
      this.refreshDieBuff();
      return;
    }
    this._buffs = new Map(buffs.map(buff => [buff.group, buff]));
    this.refreshBuffUI();
  }

  /** Replaces the ids of all active effects, and updates the body and permanent effects accordingly. */
  updateBuffIds(ids: Iterable<number>): void {
    this._buffIds = new Set(ids);
    if (this._isDie) return;
    this.resSetModel(this.record.monsterRefId, bodyFormOf(this._buffIds));
    this.refreshLasting();
  }

  /** Removes the buffs that end with the fighter's death. */
  refreshDieBuff(): void {
    for (const [group, { id }] of this._buffs) if (!staysAfterDeath(id)) this._buffs.delete(group);
    for (const id of this._buffIds) if (!staysAfterDeath(id)) this._buffIds.delete(id);
    this.refreshBuffUI();
    this.refreshLasting();
  }

  private refreshBuffUI(): void {
    const ordered = [...this._buffs.values()].sort((a, b) => a.group - b.group);
    this.hp.setIcons(ordered.map(({ icon }) => icon));
  }

  private refreshLasting(): void {
    const urls = new Set([...this._buffIds].flatMap(lastingEffects));
    for (const [url, end] of this.lasting) {
      if (urls.has(url)) continue;
      end();
      this.lasting.delete(url);
    }
    for (const url of urls) {
      if (this.lasting.has(url)) continue;
      const { effectCom, groundCom } = this.view;
      this.lasting.set(url, this.effects.playLasting(url, isBehindFighter(url) ? groundCom : effectCom));
    }
  }

  /** Resets the slot for the next fighter. */
  override destroy(): void {
    const { com, air, hp, shadow } = this.slot;
    for (const end of this.lasting.values()) end();
    air.destroy();
    this.hp.setDead(false);
    this.hp.setIcons([]);
    shadow.alpha = 1;
    for (const part of [hp, shadow]) {
      part.visible = false;
      com.addChild(part);
    }
    super.destroy();
  }
}

function lastingEffects(effectId: number): string[] {
  const { lastingUrl } = DI.ModelMgr.Modelbattle.getBuffRefById(effectId) ?? {};
  return lastingUrl ? [effectUrl(lastingUrl)] : [];
}

/** Special form of the body that one of these effects causes. */
export function bodyFormOf(effectIds: Iterable<number>): SpBuffType {
  const { Modelbattle } = DI.ModelMgr;
  const isLotus = [...effectIds].some(id => Modelbattle.getBuffRefById(id)?.id === SpBuffType.lianhua);
  return isLotus ? SpBuffType.lianhua : SpBuffType.nin;
}
