import { ECSComponent } from '#framework/ecs/ecs-component';

/** Where a fighter is. */
export class BattlePosECSCom extends ECSComponent {
  /**
   * @param x - how far he has moved from his place
   * @param globalX - where that place is on the display
   * @param size - as many times as large as others he is
   */
  constructor(
    public x = 0,
    public y = 0,
    readonly globalX = 0,
    readonly globalY = 0,
    readonly size = 1,
  ) {
    super();
  }
}
