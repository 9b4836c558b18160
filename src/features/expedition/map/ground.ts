import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';

type LayerOf = (name: string, zOrder: number) => Component;

/**
 * Puts the ground of a cell into its layer. Shores lie between water and land, so that land has an edge wherever it
 * meets water.
 */
export function layGround(cell: Component, drawing: string, layerOf: LayerOf): void {
  if (!drawing.includes('/water')) {
    putOn(cell, 'ui://将军远征/组件_远征格子_岸', layerOf('岸', -10));
    return;
  }
  const ground = cell.tm('img_res');
  const { x, y } = ground;
  layerOf('水面', -20).addChild(ground);
  ground.setPosition(cell.x + x, cell.y + y);
  if (drawing.endsWith('-1')) putOn(cell, 'ui://将军远征/组件_远征格子_波光', layerOf('波光', -15));
}

function putOn({ x, y }: Component, address: string, layer: Component): void {
  const thing = FW.UIPackageMgr.createCom(address)!;
  thing.setPosition(x, y);
  layer.addChild(thing);
}
