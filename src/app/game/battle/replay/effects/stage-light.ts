import type { CmdBattleAction } from '#app/generated/messages';
import type { Battlefield } from '../battlefield';

/** Highlights the acting fighters by darkening everything else. */
export class StageLight {
  constructor(private readonly field: Battlefield) {}

  /** Darkens the ground and all fighters that have no part in the action. */
  dim(action: CmdBattleAction): void {
    const { attackAction, buffAction } = action;
    const acting = new Set([
      attackAction?.actionMonster.id,
      ...(attackAction?.affectedMonster ?? []).map(({ id }) => id),
      ...buffAction.map(({ affectedMonster }) => affectedMonster.id),
    ]);
    this.field.map?.changeAlpha(true);
    for (const unit of this.field.units) {
      if (acting.has(unit.record.id)) continue;
      unit.hideHp();
      unit.view.changeBlack(true);
    }
  }

  /** Undoes `dim`. */
  lift(): void {
    this.field.map?.changeAlpha();
    for (const unit of this.field.units) {
      unit.showHp();
      unit.view.changeBlack();
    }
  }

  /** Lights up all fighters for a moment, including darkened ones. */
  flash(colour: string, time: number): void {
    const bodies = this.field.units.map(({ view }) => view.heroAni);
    for (const body of bodies) body?.shine(colour);
    this.field.after(time, () => {
      for (const body of bodies) body?.shine();
    });
  }
}
