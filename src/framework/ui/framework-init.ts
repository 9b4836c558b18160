import { loadFolder } from '#platform/look/drawings/art-folders';
import { loadFonts } from '#platform/look/load-fonts';
import { prepareSkin } from '#platform/look/skin';
import { stage } from '#platform/stage/stage';
import { root } from '#platform/ui/ui-root';
import './live-screens';
import { openEffects } from './open-effects';

export class FrameworkInit {
  static readonly __cname = 'FrameworkInit';

  /** Loads fonts and skin and adds the UI root to the stage. From then on the UI is drawn and receives input. */
  static async initUIToolkit(): Promise<void> {
    // Contains the spinner of the loading mask.
    loadFolder('mark').catch(reportError);
    await loadFonts();
    prepareSkin();
    root.fitDisplay();
    stage.scene.addChild(root.view);
    stage.pointers = root;
    openEffects.enabled = true;
  }
}
