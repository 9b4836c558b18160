import { loadFolder } from '#platform/look/drawings/art-folders';
import { loadFonts } from '#platform/look/load-fonts';
import { prepareSkin } from '#platform/look/skin';
import { stage } from '#platform/stage/stage';
import { root } from '#platform/ui/ui-root';
import './live-screens';
import { openEffects } from './open-effects';

/** Brings the UI toolkit to the screen. */
export class FrameworkInit {
  static readonly __cname = 'FrameworkInit';

  /** Afterwards what stands in the toolkit's root is drawn and hears the player. */
  static async initUIToolkit(): Promise<void> {
    // Among them is what turns while the player waits for the server.
    loadFolder('mark').catch(reportError);
    await loadFonts();
    prepareSkin();
    root.fitDisplay();
    stage.scene.addChild(root.view);
    stage.pointers = root;
    openEffects.enabled = true;
  }
}
