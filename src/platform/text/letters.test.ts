/*
 * Renders a hidden and then visible text headlessly and records each read of its `layout`, which
 * shows when drawing happens.
 */
import { Container } from 'pixi.js';
import { expect, it } from 'vitest';
import { drawPng } from '#test/headless/canvas';
import { textStyles } from '../look/text-styles';
import { Letters } from './letters';
import { layOut } from './text-layout';

it('are laid out and drawn once, with the text at the moment when they first become visible', async () => {
  const drawn: string[] = [];
  const textOf = (text: string) => ({
    get layout() {
      // Being in a getter, this leaves a trace when the layout is read; `write` itself must not
      // read it.
      drawn.push(text);
      return layOut([{ text, look: textStyles.second }], { width: 0 });
    },
  });
  const letters = new Letters();
  const screen = new Container({ children: [letters] });
  letters.visible = false;
  letters.write(textOf('一'));
  letters.write(textOf('一二三'));
  await drawPng(screen, 100, 100);
  expect(drawn).toEqual([]);

  letters.visible = true;
  await drawPng(screen, 100, 100);
  await drawPng(screen, 100, 100);
  expect(drawn).toEqual(['一二三']);

  // Filters read the bounds before anything is drawn.
  letters.write(textOf('一二三四五'));
  // Five characters are wider than four sizes, while the three drawn before are not, so reading
  // the bounds must have drawn the new text.
  expect(letters.bounds.width).toBeGreaterThan(4 * textStyles.second.size);
});
