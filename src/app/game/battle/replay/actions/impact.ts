import { HpChange } from '#app/enum/fight';
import { CmdDamageEffect } from '#app/generated/enums';
import type { CmdMonsterBattleInfo } from '#app/generated/messages';
import type { Battlefield } from '../battlefield';
import type { StageLight } from '../effects/stage-light';
import { isActive, type SkillUse } from './skill-use';

/** Strength of the effects of a hit. */
interface Strength {
  /** Milliseconds that the animations freeze. */
  stop: number;
  /** Pixels that the target is pushed back. */
  recoil: number;
  shake: number;
  zoom: number;
  light: string;
}

const normalHit: Strength = { stop: 50, recoil: 28, shake: 3, zoom: 1, light: '#A9A79E' };
const criticalHit: Strength = { stop: 90, recoil: 46, shake: 9, zoom: 1.03, light: '#E0B48A' };
const partOfSkill: Strength = { stop: 40, recoil: 22, shake: 5, zoom: 1, light: '#C9C2A8' };
const activeSkill: Strength = { stop: 120, recoil: 46, shake: 12, zoom: 1.07, light: '#F2D6A0' };
/** Hit that kills the last enemy. */
const winningHit: Strength = { stop: 320, recoil: 60, shake: 14, zoom: 1.16, light: '#FFEBC4' };

/** Seconds. */
const shakeTime = 0.36;
/** Milliseconds until hit effects have reached full size and freeze. */
const flashTime = 50;
/** Milliseconds that the flash of light outlasts the freeze. */
const afterglow = 60;
/** Centre of the camera for hits on several targets, and its height above the feet of a single target. */
const middleOfField = { x: 360, y: 700 };
const chestHeight = 80;

/**
 * Makes hits feel heavy: animations freeze for a moment, the target is pushed back, and the camera shakes and zooms in.
 */
export class Impact {
  constructor(
    private readonly use: SkillUse,
    private readonly field: Battlefield,
    private readonly light: StageLight,
  ) {}

  /** @param isLast - false for all but the last hit of a skill with several hits */
  land(struck: readonly CmdMonsterBattleInfo[], isLast = true): void {
    const hurt = struck.filter(({ hpRecover }) => hpRecover === HpChange.hurt);
    if (!hurt.length) return;
    const { use, field } = this;
    const weight = this.weightOf(hurt, isLast);
    const { stop, recoil, shake, light } = weight;
    use.actor?.freezeAttack(stop);
    if (isLast) this.holdEffects(stop);
    for (const { id } of hurt) field.unit(id)?.recoil(recoil, stop);
    if (!isActive(use)) this.markCritical(hurt);
    this.light.flash(light, stop + afterglow);
    field.camera.shake(shake, shakeTime);
    this.approach(hurt, weight);
  }

  private weightOf(hurt: readonly CmdMonsterBattleInfo[], isLast: boolean): Strength {
    if (isLast && this.isVictory(hurt)) return winningHit;
    if (isActive(this.use)) return isLast ? activeSkill : partOfSkill;
    return hurt.some(isCritical) ? criticalHit : normalHit;
  }

  /** Whether the hit has killed the last enemy. */
  private isVictory(hurt: readonly CmdMonsterBattleInfo[]): boolean {
    const { field, use } = this;
    const hpById = new Map([...field.hpById, ...hurt.map(({ id, curHp }) => [id, curHp] as const)]);
    const { monsterInfo } = field.side(!use.isLeft);
    return monsterInfo.every(({ id, location, curHp }) => !location || (hpById.get(id) ?? curHp) <= 0);
  }

  private holdEffects(stop: number): void {
    const { effects } = this.field;
    this.field.after(flashTime, () => effects.setFrozen(true));
    this.field.after(flashTime + stop, () => effects.setFrozen(false));
  }

  private markCritical(hurt: readonly CmdMonsterBattleInfo[]): void {
    const { actor } = this.use;
    if (!actor) return;
    for (const { id } of hurt.filter(isCritical)) {
      this.field.unit(id)?.playEffect(actor.weaponEffect(true), -1);
      this.field.effects.playSound('sound_fight_critical');
    }
  }

  /** Zooms in on a single target, or less closely on the middle of the field for several. */
  private approach([first, ...others]: readonly CmdMonsterBattleInfo[], { zoom, stop }: Strength): void {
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
