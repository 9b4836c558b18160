import { DI } from '#app/controller/di';
import { HpChange } from '#app/enum/fight';
import type { CmdBattleAction, CmdMonsterBattleInfo, CmdReliveAction } from '#app/generated/messages';
import { BattleMonsterSource } from '../../battle-enum';
import { type BattleHeroInfo, BattleUtil } from '../../battle-util';
import type { Battlefield } from '../battlefield';
import type { BattlePackages } from '../effects/battle-packages';
import type { BattleHeroECSEntity } from '../units/battle-hero-ecs-entity';
import { BuffPlayback } from './buff-playback';
import { showDamageEff } from './damage-numbers';

interface StatesOptions {
  /** Limits the states to those before or after the attack. */
  phase?: 'before' | 'after';
  /** Whether to include the targets of the attack. */
  withTargets?: boolean;
  /** Whether to show numbers for targets of the attack, too. Default: false, because the attack itself shows them. */
  forcesNumbers?: boolean;
}

interface HitShare {
  /** Shares of the skill's total damage: of this hit, and of all later hits. */
  percent: number;
  stillToCome: number;
  isLast: boolean;
}

/** Applies the state changes of an action to fighters: buffs, HP, shields and floating numbers. */
export class StatePlayback {
  private readonly buffs: BuffPlayback;

  /** @param revive - revives a dead fighter */
  constructor(
    private readonly field: Battlefield,
    packages: BattlePackages,
    private readonly revive: (revival: CmdReliveAction) => void,
  ) {
    this.buffs = new BuffPlayback(field, packages);
  }

  /** Shows the state changes of an action in chronological order. */
  playBuff(action: CmdBattleAction, { phase, withTargets, forcesNumbers }: StatesOptions = {}): void {
    for (const state of BattleUtil.getHeroInfoLst(action, withTargets)) {
      if (phase && comesBefore(state.info) !== (phase === 'before')) continue;
      this.heroPlayByCmd(state, forcesNumbers);
    }
    if (phase !== 'before') for (const revival of action.reliveAction) this.revive(revival);
  }

  heroPlayByCmd({ type, info }: BattleHeroInfo, forcesNumbers = false): void {
    const unit = this.field.unit(info.id);
    if (!unit) return;
    this.buffs.show(unit, type, info);
    this.showLife(unit, info, forcesNumbers || type !== BattleMonsterSource.Attack_Affected);
  }

  /** Shows one hit of a skill with several. */
  showPart(info: CmdMonsterBattleInfo, { percent, stillToCome, isLast }: HitShare): void {
    const unit = this.field.unit(info.id);
    if (!unit || !(changesLife(info) || info.effectInfo.length || info.damageEffectInfo.length)) return;
    const left = Math.abs(info.actualValue) * stillToCome * (info.hpRecover === HpChange.hurt ? 1 : -1);
    const curHp = info.curHp + left;
    unit.refreshHP({ ...info, curHp }, { canDie: isLast });
    showDamageEff(this.field, unit, info, Math.ceil(info.value * percent));
    this.field.hpById.set(info.id, curHp);
    this.field.showTeamHp();
  }

  private showLife(unit: BattleHeroECSEntity, info: CmdMonsterBattleInfo, withNumbers: boolean): void {
    const { effectInfo, damageEffectInfo, id, curHp } = info;
    const isChanged = changesLife(info) || effectInfo.length > 0;
    if (!isChanged && !damageEffectInfo.length) {
      unit.refreshShield(info);
      return;
    }
    unit.refreshHP(info, { showsShield: false });
    if (withNumbers) showDamageEff(this.field, unit, info);
    if (!isChanged) return;
    this.field.hpById.set(id, curHp);
    this.field.showTeamHp();
  }
}

function changesLife({ hpRecover, value }: CmdMonsterBattleInfo): boolean {
  return !!hpRecover && !!value;
}

function comesBefore({ skillEffectRefId }: CmdMonsterBattleInfo): boolean {
  return !!DI.Ref.RefMgrskillEffectRef.getRef('id', skillEffectRefId)?.effectOrder;
}
