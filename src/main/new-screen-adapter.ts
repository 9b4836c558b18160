import { stage } from '#platform/stage/stage';

/** Minimum ratio of height to width of phones that may have a notch. */
const fullPhoneRatio = 1.9;

/** Detects the kind of screen that the client runs on. */
export class newScreenAdapter {
  static readonly __cname = 'newScreenAdapter';

  /** Called after the screen was resized. */
  onResize: (() => void) | undefined;

  constructor() {
    stage.resized.add(() => this.onResize?.());
  }

  /** Whether the screen has the shape of a tall phone that may have a notch. */
  get isFullPhone(): boolean {
    return stage.view.height / stage.view.width >= fullPhoneRatio;
  }
}
