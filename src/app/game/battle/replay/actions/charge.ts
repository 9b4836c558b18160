import type { Battlefield } from '../battlefield';
import { stormTime } from '../units/striking-unit';

/** Highest position in the front row. */
const lastInFront = 2;
/** Point that the camera zooms in on when the armies meet: the middle of the front rows. */
const focus = { x: 360, y: 700 };

/** Opening of the guide's battle: both armies charge, clash in the middle and return to their positions. */
export function charge(field: Battlefield): void {
  for (const unit of field.units) unit.storm();
  field.after(stormTime, () => {
    for (const unit of field.units) {
      if (unit.record.location <= lastInFront) unit.playEffect(unit.weaponEffect(true));
    }
    field.effects.playSound('sound_fight_great');
    field.effects.playSound('sound_fight_critical');
    field.camera.shake(16, 0.42);
    field.camera.approach(focus, 1.12, 0.1);
  });
}
