import { FW } from '#framework/fw';
import { loadFolder, markupOf } from '#platform/look/drawings/art-folders';
import { hasDrawing } from '#platform/look/drawings/drawing';
import { kindByName } from '#platform/look/figure/figure-kind';

/** How much larger than a fighter a figure stands that is admired. */
const scale = 3;

/** Loads the figures that move on showcase screens. */
export class SkeletonManager {
  static readonly __cname = 'SkeletonManager';

  /** Gives the clip that lets a figure breathe, or nothing when it does not load. */
  static async loadSkeletonByName(name: string): Promise<string | undefined> {
    FW.Log.log('loadArmatureByName---:', name);
    const beauty = `company/${name}`;
    try {
      if (kindByName(name) === 'lady' && hasDrawing(beauty)) {
        await markupOf(beauty);
        return beauty;
      }
      await loadFolder('figure');
      return `figure/${name}/idle/${scale}`;
    } catch (error) {
      FW.Log.error(`资源加载失败 ${name}：`, error);
      return undefined;
    }
  }
}
