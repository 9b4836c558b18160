import { DI } from '#app/controller/di';
import { CampType } from '#app/enum/fight';
import { CmdDamageEffect } from '#app/generated/enums';
import type { CmdMonsterBattleInfo, CmdMonsterInfo } from '#app/generated/messages';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { BattleUtil } from '../../battle-util';
import { effectUrl, liesBehind } from '../effects/battle-packages';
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
import { outlivesDeath, type ShownBuff } from './unit-buffs';

/** From the blow that kills him until he falls, in milliseconds. */
const lastBreath = 502;
/** How far outside of his place a fighter begins his march. */
const marchWay = 380;
/** His title is written at his feet. */
const titleHeight = -26;
/** Where the bars above a head end, and how wide and high they are. Giants carry their heads higher. */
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
  /** Shows it at once: nobody is seen dying. */
  isInstant?: boolean;
  /** Off for all but the last one of several blows. */
  canDie?: boolean;
  /** Lets a shield's strength float up. */
  showsShield?: boolean;
}

/** A record of a fighter, at the beginning of a battle or during it. */
type LifeRecord = Pick<CmdMonsterInfo, 'curHp' | 'maxHp'> & Partial<Pick<CmdMonsterBattleInfo, 'effectInfo'>>;

/** One who fights. He is known by his id in the battle, written as a text. */
export class BattleHeroECSEntity extends StrikingUnit {
  readonly camp: CampType;
  /** What floats up above his place. */
  readonly signs: FloatingSigns;
  /** While he strikes, only a change of his life shows his bars again. */
  hpLock = false;

  protected readonly slot: Slot;
  protected readonly effects: EffectPlayer;
  private readonly hp: HpWidget;
  private _buffs = new Map<number, ShownBuff>();
  private _buffIds = new Set<number>();
  /** What is seen of his buffs as long as he has them, by addresses. Calls end it. */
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
    this.findPlace();
    this.effects = effects;
    this.hp = new HpWidget(slot.hp);
    this.signs = new FloatingSigns(slot.air, this.tools);
    view.initX = isLeft ? -marchWay : marchWay;
    slot.pos.addChild(view.armyHeroCom);
    this.placeHp();
    // Above his head those stand who fight behind him.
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

  /** Takes down where his place lies on the display. */
  findPlace(): void {
    const { x, y } = this.slot.pos.localToGlobal();
    this.place.globalX = x;
    this.place.globalY = y;
  }

  // ---- What he looks like

  /** The bars go with him. On the right side everything is mirrored but for what is to be read. */
  private placeHp(): void {
    const { slot, isLeft } = this;
    const hpCom = slot.hp;
    const ahead = isLeft ? 1 : -1;
    // They grow less than he does.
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

  /** Gives him the body of a model, or a special one in place of it. */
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

  /** Takes the same fighter into another battle. */
  reSetBattleHeroData(record: CmdMonsterInfo): void {
    this.view.battleHeroData = record;
    this.showWho();
    this.refreshHP(record, { isInstant: true });
  }

  setNameState(shown: boolean): void {
    this.hp.setNameState(shown);
  }

  // ---- Life and death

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

  /** He doesn't find his feet again, and then he falls. */
  private reel(): void {
    const time = BattleUtil.instance.getTimeByNormalAction(lastBreath);
    this.view.bend(DI.ModelMgr.Modelbattle.battleSpeed);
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

  /** Whether he was seen to die. */
  get hasFallen(): boolean {
    return this._isDieEnd;
  }

  /** Shows that he is dead, if he is. */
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

  // ---- What he is under the influence of

  getBuffs(): ReadonlyMap<number, ShownBuff> {
    return this._buffs;
  }

  checkHasBuff(effectId: number): boolean {
    return this._buffIds.has(effectId);
  }

  /** Takes all that he has now. */
  updateBuff(buffs: readonly ShownBuff[]): void {
    if (this._isDie) {
      this.refreshDieBuff();
      return;
    }
    this._buffs = new Map(buffs.map(buff => [buff.group, buff]));
    this.refreshBuffUI();
  }

  /** The same by the effects' ids. One of them may change his body. */
  updateBuffIds(ids: Iterable<number>): void {
    this._buffIds = new Set(ids);
    if (this._isDie) return;
    this.resSetModel(this.record.monsterRefId, formWith(this._buffIds));
    this.refreshLasting();
  }

  /** Hardly anything stays with the dead. */
  refreshDieBuff(): void {
    for (const [group, { id }] of this._buffs) if (!outlivesDeath(id)) this._buffs.delete(group);
    for (const id of this._buffIds) if (!outlivesDeath(id)) this._buffIds.delete(id);
    this.refreshBuffUI();
    this.refreshLasting();
  }

  private refreshBuffUI(): void {
    const ordered = [...this._buffs.values()].sort((a, b) => a.group - b.group);
    this.hp.setIcons(ordered.map(({ icon }) => icon));
  }

  private refreshLasting(): void {
    const urls = new Set([...this._buffIds].flatMap(lastingLook));
    for (const [url, end] of this.lasting) {
      if (urls.has(url)) continue;
      end();
      this.lasting.delete(url);
    }
    for (const url of urls) {
      if (this.lasting.has(url)) continue;
      const { effectCom, groundCom } = this.view;
      this.lasting.set(url, this.effects.playLasting(url, liesBehind(url) ? groundCom : effectCom));
    }
  }

  /** Leaves the place to whoever comes next. */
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

function lastingLook(effectId: number): string[] {
  const { lastingUrl } = DI.ModelMgr.Modelbattle.getBuffRefById(effectId) ?? {};
  return lastingUrl ? [effectUrl(lastingUrl)] : [];
}

/** The body that goes with one of these effects. */
export function formWith(effectIds: Iterable<number>): SpBuffType {
  const { Modelbattle } = DI.ModelMgr;
  const isLotus = [...effectIds].some(id => Modelbattle.getBuffRefById(id)?.id === SpBuffType.lianhua);
  return isLotus ? SpBuffType.lianhua : SpBuffType.nin;
}
