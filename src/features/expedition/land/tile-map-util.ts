import { DI } from '#app/controller/di';
import { readTileMap, type TileMap } from './tile-map';

/** What one step across and two steps down measure, in pixels. */
const tile = { width: 258, height: 194 };

/** Loads a land by its name. */
export class TileMapUtil {
  tileMap!: TileMap;

  /** @param path - `expedition/` and the `mapId` of a stage. Fails when there is no such land. */
  async loadTileMap(path: string): Promise<void> {
    await DI.Ref.preload('epicModelRef');
    const row = DI.Ref.RefMgrepicModelRef.getRef('mapId', path.replace('expedition/', ''));
    if (!row) throw new Error(`There is no land ${path}`);
    this.tileMap = readTileMap(row.cells);
  }

  /** In pixels. */
  get mapWidth(): number {
    return (this.tileMap.width + 0.5) * tile.width;
  }

  get mapHeight(): number {
    return ((this.tileMap.height + 1) * tile.height) / 2;
  }
}
