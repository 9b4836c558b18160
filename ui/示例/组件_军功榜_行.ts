/*
 * One row of the ranking, driven by two controllers: 名次 chooses the background and either a medal
 * or the place number, 状态 the claim button. The page 我 is for the player's own row, where the
 * texts take other styles through `own`.
 */
import {
  bar,
  claimButtons,
  column,
  component,
  either,
  icon,
  part,
  picture,
  row,
  shape,
  stack,
  text,
} from '#design';

/** Text styles for the player's own row, which has a teal background. */
const own = (style: 'value' | 'strongOnTeal') => ({ when: { 名次: { 我: { style } } } });

/**
 * The names must match those passed to `claimButtons` and those selected by the code that fills
 * the row.
 */
const pages = { 名次: ['1', '2', '3', '其他', '我'], 状态: ['可领取', '已领取', '未达成'] };

/**
 * A single medal shape serves the first three places: the pages 2 and 3 only change its skin. On
 * 其他 the background has no change and keeps its `row` skin.
 */
export default component({ width: 688, height: 116, pages }, [
  shape('row', {
    when: { 名次: { 1: { skin: 'row1' }, 2: { skin: 'row2' }, 3: { skin: 'row3' }, 我: { skin: 'rowOwn' } } },
  }),
  row({ padding: [0, 16], gap: 16 }, [
    either({ width: 60, height: 76 }, [
      text.rank('text_rank', '4', {
        on: { 名次: ['其他', '我'] },
        when: { 名次: { 我: { color: '#F6D585' } } },
      }),
      shape('medal1', {
        width: 60,
        height: 76,
        on: { 名次: ['1', '2', '3'] },
        when: { 名次: { 2: { skin: 'medal2' }, 3: { skin: 'medal3' } } },
      }),
    ]),
    part('com_head', { width: 92, height: 92, skin: 'portraitFrame', quality: 'orange' }, [
      picture('img_head', '头像_拔山客', { left: 6, right: 6, top: 6, bottom: 6 }),
    ]),
    column({ grow: 1 }, [
      text.strong('text_name', '拔山客', own('strongOnTeal')),
      row({ gap: 4 }, [icon('战力', { size: 30 }), text.power('text_power', '312.8万', own('value'))]),
      bar('bar_merit', '', { max: 10000, numbers: true }),
    ]),
    stack(
      { width: 142, height: 64 },
      claimButtons({
        state: ['状态', ['未达成', '可领取', '已领取']],
        wait: 'btn_wait',
        get: 'btn_get',
        isSmall: true,
      }),
    ),
  ]),
]);
