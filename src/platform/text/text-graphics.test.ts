/*
 * Counts layouts through a getter that records its text whenever it is read. Replacing the text of
 * a hidden object drops the pending one unread, and drawing an unchanged text again reads nothing.
 */
import { Container } from 'pixi.js';
import { expect, it } from 'vitest';
import { drawPng } from '#test/headless/canvas';
import { textStyles } from '../look/text-styles';
import { TextGraphics } from './text-graphics';
import { layOut } from './text-layout';

it('Changed texts are laid out and drawn once, when they first become visible', async () => {
  const drawn: string[] = [];
  const textOf = (text: string) => ({
    get layout() {
      drawn.push(text);
      return layOut([{ text, style: textStyles.second }], { width: 0 });
    },
  });
  const graphics = new TextGraphics();
  const screen = new Container({ children: [graphics] });
  graphics.visible = false;
  graphics.setText(textOf('一'));
  graphics.setText(textOf('一二三'));
  await drawPng(screen, 100, 100);
  expect(drawn).toEqual([]);

  graphics.visible = true;
  await drawPng(screen, 100, 100);
  await drawPng(screen, 100, 100);
  expect(drawn).toEqual(['一二三']);

  // Filters read the bounds before anything is drawn.
  graphics.setText(textOf('一二三四五'));
  // The three characters drawn before are about three sizes wide, so more than four means that
  // reading the bounds drew the pending text.
  expect(graphics.bounds.width).toBeGreaterThan(4 * textStyles.second.size);
});
