/*
 * Draws a 20 by 20 grid of cells and checks which ones stay unculled after the grid is moved and
 * then scaled down.
 */
import { expect, it } from 'vitest';
import { drawPng } from '#test/headless/canvas';
import { Component } from './component';
import { cullChildren } from './culling';
import { root } from './ui-root';

it('does not draw children outside of the display', async () => {
  const map = root.addChild(new Component());
  for (let i = 0; i < 400; i++) {
    const cell = map.addChild(new Component());
    cell.setSize(200, 200);
    cell.setPosition((i % 20) * 200, Math.floor(i / 20) * 200);
  }
  cullChildren(map);
  map.setPosition(-2000, -1000);
  const shown = async () => {
    await drawPng(root.view);
    return map.children.filter(({ view }) => !view.culled).map(({ x, y }) => [x, y]);
  };
  const seen = await shown();
  // On a display of 720 by 1280 with the margin of 100, x from 1800 to 2800 and y from 800 to 2200
  // remain: 6 × 8 = 48 cells.
  expect(seen.length).toBeLessThan(60);
  expect(seen).toContainEqual([2600, 2200]);
  map.setScale(0.5, 0.5);
  map.setPosition(0, 0);
  expect(await shown()).toContainEqual([1400, 2400]);
});
