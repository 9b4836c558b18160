import { ECSComponent } from '#framework/ecs/ecs-component';

/** Where a fighter is. */
export class BattlePosECSCom extends ECSComponent {
  /** How far he has moved from his place. */
  x = 0;
  y = 0;
  /** Where that place is on the display. */
  globalX = 0;
  globalY = 0;

  /** @param size - as many times as large as others he is */
  constructor(readonly size = 1) {
    super();
  }
}
