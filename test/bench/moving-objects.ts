/*
 * Compares the cost of moving equal numbers of toolkit pictures and plain sprites. Both sets share
 * size, texture and path, so the toolkit's overhead makes the difference. The pictures hang below
 * the UI root and are drawn with the default scene, while the sprites have a scene of their own,
 * so neither set is drawn in the other's samples.
 */
import { Container, Sprite, Texture } from 'pixi.js';
import { Component } from '#platform/ui/component';
import { Picture } from '#platform/ui/picture';
import { root } from '#platform/ui/ui-root';
import { type Display, median } from './display';

const count = 2000;
const size = 16;
const frameCount = 100;

interface Movable {
  x: number;
  y: number;
}

/** Returns the ratio of frame times with 2,000 moving objects: UI toolkit to plain PixiJS. */
export async function compareMovingObjects(display: Display): Promise<number> {
  const layer = new Component();
  layer.toFullCenterParent(root);
  const pictures = Array.from({ length: count }, () => {
    const picture = layer.addChild(new Picture());
    picture.setSize(size, size);
    picture.texture = Texture.WHITE;
    return picture;
  });

  const sprites = Array.from({ length: count }, () => {
    return new Sprite({ texture: Texture.WHITE, width: size, height: size });
  });
  const bareScene = new Container({ children: [new Container({ children: sprites })] });

  const toolkit: number[] = [];
  const bare: number[] = [];
  // Alternates, so that other load on the machine slows both down.
  for (let frame = 0; frame < frameCount; frame++) {
    toolkit.push(await display.timeFrame(() => move(pictures, frame)));
    bare.push(await display.timeFrame(() => move(sprites, frame), bareScene));
  }
  layer.destroy();
  bareScene.destroy({ children: true });
  // Above 1 the toolkit is slower: medians of 6 ms and 4 ms give 1.5.
  return median(toolkit) / median(bare);
}

function move(objects: readonly Movable[], frame: number): void {
  for (const [index, object] of objects.entries()) {
    // Positions depend only on index and frame, so both sets move alike. Object 20 starts at x 40
    // (740 % 700) and is at 70 ten frames later.
    object.x = (index * 37 + frame * 3) % 700;
    object.y = (index * 61 + frame * 5) % 1260;
  }
}
