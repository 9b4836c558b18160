import { HpChange } from '#app/enum/fight';
import { CmdDamageEffect } from '#app/generated/enums';
import type { CmdMonsterBattleInfo } from '#app/generated/messages';
import type { Battlefield } from '../battlefield';
import type { StageLight } from '../effects/stage-light';
import { isActive, type SkillUse } from './skill-use';

/** How heavily a blow lands. */
interface Weight {
  /** Milliseconds that time stands still. */
  stop: number;
  /** How far it throws back. */
  recoil: number;
  shake: number;
  zoom: number;
  light: string;
}

const lightBlow: Weight = { stop: 50, recoil: 28, shake: 3, zoom: 1, light: '#A9A79E' };
const criticalBlow: Weight = { stop: 90, recoil: 46, shake: 9, zoom: 1.03, light: '#E0B48A' };
const partOfSkill: Weight = { stop: 40, recoil: 22, shake: 5, zoom: 1, light: '#C9C2A8' };
const greatSkill: Weight = { stop: 120, recoil: 46, shake: 12, zoom: 1.07, light: '#F2D6A0' };
/** Whoever strikes down the last enemy is to be seen. */
const lastBlow: Weight = { stop: 320, recoil: 60, shake: 14, zoom: 1.16, light: '#FFEBC4' };

/** Seconds. */
const shakeTime = 0.36;
/** What flashes up with a blow is at its full size after so many milliseconds: then it stands still. */
const flashTime = 50;
/** The light of a blow lasts so much longer than time stands still. */
const afterglow = 60;
/** Where the camera looks when several are struck, and how far above the feet of one. */
const middleOfField = { x: 360, y: 700 };
const chestHeight = 80;

/** Lets blows be felt: time stands still where a weapon meets somebody, then he flies back, and the field shakes. */
export class Impact {
  constructor(
    private readonly use: SkillUse,
    private readonly field: Battlefield,
    private readonly light: StageLight,
  ) {}

  /** @param isLast - off for all but the last one of several blows */
  land(struck: readonly CmdMonsterBattleInfo[], isLast = true): void {
    const hurt = struck.filter(({ hpRecover }) => hpRecover === HpChange.hurt);
    if (!hurt.length) return;
    const { use, field } = this;
    const weight = this.weightOf(hurt, isLast);
    const { stop, recoil, shake, light } = weight;
    use.actor?.holdBlow(stop);
    if (isLast) this.holdEffects(stop);
    for (const { id } of hurt) field.unit(id)?.recoil(recoil, stop);
    if (!isActive(use)) this.markCritical(hurt);
    this.light.flash(light, stop + afterglow);
    field.camera.shake(shake, shakeTime);
    this.approach(hurt, weight);
  }

  private weightOf(hurt: readonly CmdMonsterBattleInfo[], isLast: boolean): Weight {
    if (isLast && this.isVictory(hurt)) return lastBlow;
    if (isActive(this.use)) return isLast ? greatSkill : partOfSkill;
    return hurt.some(isCritical) ? criticalBlow : lightBlow;
  }

  /** Whether nobody is left on the side that was struck. */
  private isVictory(hurt: readonly CmdMonsterBattleInfo[]): boolean {
    const { field, use } = this;
    const lives = new Map([...field.lives, ...hurt.map(({ id, curHp }) => [id, curHp] as const)]);
    const { monsterInfo } = field.side(!use.isLeft);
    return monsterInfo.every(({ id, location, curHp }) => !location || (lives.get(id) ?? curHp) <= 0);
  }

  private holdEffects(stop: number): void {
    const { effects } = this.field;
    this.field.after(flashTime, () => effects.setStill(true));
    this.field.after(flashTime + stop, () => effects.setStill(false));
  }

  private markCritical(hurt: readonly CmdMonsterBattleInfo[]): void {
    const { actor } = this.use;
    if (!actor) return;
    for (const { id } of hurt.filter(isCritical)) {
      this.field.unit(id)?.playEffect(actor.blowEffect(true), -1);
      this.field.effects.playSound('sound_fight_critical');
    }
  }

  /** Looks closer at whom the blow meets; at several from further away. */
  private approach([first, ...others]: readonly CmdMonsterBattleInfo[], { zoom, stop }: Weight): void {
    const target = this.field.unit(first.id);
    if (zoom === 1 || !target) return;
    const { globalX: x, globalY } = target.place;
    const { camera } = this.field;
    if (others.length) camera.approach(middleOfField, (zoom + 1) / 2, stop / 1000);
    else camera.approach({ x, y: globalY - chestHeight }, zoom, stop / 1000);
  }
}

function isCritical({ damageEffectInfo }: CmdMonsterBattleInfo): boolean {
  return damageEffectInfo.some(({ damageEffct }) => damageEffct === CmdDamageEffect.CRIT);
}
