import { ECSComponent } from '#framework/ecs/ecs-component';

/** Position of a fighter. */
export class BattlePosECSCom extends ECSComponent {
  /** Distance from the fighter's own position in the formation. */
  x = 0;
  y = 0;
  /** Position in the formation, in screen coordinates. */
  globalX = 0;
  globalY = 0;

  /** @param size - scale compared to normal fighters */
  constructor(readonly size = 1) {
    super();
  }
}
