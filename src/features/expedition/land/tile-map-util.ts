import { DI } from '#app/controller/di';
import { readTileMap, type TileMap } from './tile-map';

/** Size of a cell in pixels. Each row covers half of the row above it. */
const tile = { width: 258, height: 194 };

/** Loads the map of a land. */
export class TileMapUtil {
  tileMap!: TileMap;

  /** @param path - `expedition/` and the `mapId` of a stage. Throws if there is no such map. */
  async loadTileMap(path: string): Promise<void> {
    await DI.Ref.preload('epicModelRef');
    const row = DI.Ref.RefMgrepicModelRef.getRef('mapId', path.replace('expedition/', ''));
    if (!row) throw new Error(`There is no land ${path}`);
    this.tileMap = readTileMap(row.cells);
  }

  /** Width in pixels. */
  get mapWidth(): number {
    return (this.tileMap.width + 0.5) * tile.width;
  }

  get mapHeight(): number {
    return ((this.tileMap.height + 1) * tile.height) / 2;
  }
}
