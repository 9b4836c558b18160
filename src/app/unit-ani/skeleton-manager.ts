import { FW } from '#framework/fw';
import { loadFolder, markupOf } from '#platform/look/drawings/art-folders';
import { hasDrawing } from '#platform/look/drawings/drawing';
import { kindByName } from '#platform/look/figure/figure-kind';

/** Scale of showcase figures, relative to fighters in battle. */
const scale = 3;

/** Loads the animated figures of showcase screens. */
export class SkeletonManager {
  static readonly __cname = 'SkeletonManager';

  /** Returns the name of a figure's idle clip, or `undefined` if it fails to load. */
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
