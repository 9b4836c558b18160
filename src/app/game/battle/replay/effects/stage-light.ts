import type { CmdBattleAction } from '#app/generated/messages';
import type { Battlefield } from '../battlefield';

/** Lets those who act stand out: everything else is darkened. */
export class StageLight {
  constructor(private readonly field: Battlefield) {}

  /** Darkens the ground and all who have no part in an action. */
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

  /** Takes that back. */
  lift(): void {
    this.field.map?.changeAlpha();
    for (const unit of this.field.units) {
      unit.showHp();
      unit.view.changeBlack();
    }
  }

  /** The light of a blow falls on those who stand in the dark, too. */
  flash(colour: string, time: number): void {
    const bodies = this.field.units.map(({ view }) => view.heroAni);
    for (const body of bodies) body?.shine(colour);
    this.field.after(time, () => {
      for (const body of bodies) body?.shine();
    });
  }
}
