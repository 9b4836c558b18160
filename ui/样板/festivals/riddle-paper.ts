/*
 * Builds the sheet for one riddle: a lamp above a paper with the question, four answers and the
 * reward. The lamp's picture and size are parameters, while the paper always starts at 240, so a
 * taller lamp reaches into the paper's area. Each answer has its own 结果 controller: 未答 shows no
 * mark, 答对 a tick and a highlight, 答错 only a cross. One answer can thus be marked without touching
 * the others.
 */
import {
  button,
  column,
  component,
  customButton,
  type Design,
  type Element,
  icon,
  list,
  picture,
  row,
  shape,
  stack,
  text,
} from '#design';
import { inset } from '../../公用0组件/cell';

/**
 * The index ties an answer together: `letters[2]` goes with position 2, which gives the button
 * `btn_answer2` and the sample text 雨. A further answer needs a letter, a sample text and a place
 * in a row.
 */
const letters = ['甲', '乙', '丙', '丁'];

/** An answer. Its controller 结果 marks it green or red. */
const answer = (letter: string, at: number): Element =>
  customButton(
    `btn_answer${at}`,
    { grow: 1, height: 84, skin: 'row', pages: { 结果: ['未答', '答对', '答错'] } },
    [
      shape('chosen', { ...inset(0), on: { 结果: '答对' } }),
      stack({ left: 12, centre: 'y', width: 52, height: 52, skin: 'plate' }, [
        text.value(letter, { centre: 'both', size: 28 }),
      ]),
      text.strong('title', ['雪', '风', '雨', '雾'][at], {
        left: 78,
        right: 52,
        centre: 'y',
        size: 30,
      }),
      icon('勾', { size: 40, right: 10, centre: 'y', on: { 结果: '答对' } }),
      icon('叉', { size: 36, right: 12, centre: 'y', on: { 结果: '答错' } }),
    ],
  );

/** A riddle with four answers. */
export const riddlePaper = (lamp: string, size: readonly [width: number, height: number]): Design =>
  component(
    {
      width: 656,
      height: 846,
      userData: { isToCenter: 1, closeBtn: 'btn_close' },
    },
    [
      shape('halo', { left: 88, top: -100, width: 480, height: 480 }),
      picture(lamp, { centre: 'x', top: 0, width: size[0], height: size[1] }),
      stack({ left: 0, right: 0, top: 240, bottom: 0, skin: 'feastPaper' }, [
        column({ left: 36, right: 36, top: 42, bottom: 36, gap: 16 }, [
          text.h2('lb_question', '千条线，万条线，掉进水里看不见。（打一自然现象）', {
            height: 136,
            align: 'centre',
            valign: 'middle',
            fit: 'wrap',
            size: 34,
          }),
          row({ gap: 14 }, [answer(letters[0], 0), answer(letters[1], 1)]),
          row({ gap: 14 }, [answer(letters[2], 2), answer(letters[3], 3)]),
          row({ height: 34, main: 'centre' }, [text.second('答对可得', { size: 26 })]),
          list('list_reward', 'ui://公用0组件/公用_道具图标', {
            height: 112,
            layout: 'row',
            gap: 16,
            align: 'centre',
          }),
        ]),
      ]),
      button.close('btn_close', { right: 4, top: 220 }),
    ],
  );
