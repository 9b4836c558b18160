import { stage } from '#platform/stage/stage';

/** From this height in proportion to the width on, a phone's camera may reach into the screen. */
const fullPhoneRatio = 1.9;

/** Tells what kind of screen the client is shown on. */
export class newScreenAdapter {
  static readonly __cname = 'newScreenAdapter';

  /** Called after the screen changed its size, when {@link isFullPhone} is up to date. */
  onResize: (() => void) | undefined;

  constructor() {
    stage.resized.add(() => this.onResize?.());
  }

  /** Whether this is one of the tall phones whose screen covers the whole front. */
  get isFullPhone(): boolean {
    return stage.view.height / stage.view.width >= fullPhoneRatio;
  }
}
