import type { Battlefield } from '../battlefield';
import { stormTime } from '../units/striking-unit';

/** Those at these places fight in front. */
const lastInFront = 2;
/** What the camera looks at when the armies meet: the middle of those in front. */
const focus = { x: 360, y: 700 };

/** Lets both armies storm at each other. They clash, and give way to their places. */
export function charge(field: Battlefield): void {
  for (const unit of field.units) unit.storm();
  field.after(stormTime, () => {
    for (const unit of field.units) {
      if (unit.record.location <= lastInFront) unit.playEffect(unit.blowEffect(true));
    }
    field.effects.playSound('sound_fight_great');
    field.effects.playSound('sound_fight_critical');
    field.camera.shake(16, 0.42);
    field.camera.approach(focus, 1.12, 0.1);
  });
}
