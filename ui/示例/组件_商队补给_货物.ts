import { component, part, picture, text } from '#design';

const qualities = ['green', 'blue', 'purple', 'orange', 'red'] as const;
/** The name on silk in the colour of the goods. */
const names = { green: '#2A6A4C', blue: '#1F5C90', purple: '#6E3C98', orange: '#A8540F', red: '#B02A20' };

const perQuality = <Change>(change: (quality: (typeof qualities)[number]) => Change) => ({
  品质: Object.fromEntries(qualities.map(quality => [quality, change(quality)])),
});

export default component({ width: 108, height: 148, pages: { 品质: qualities } }, [
  part('com_cell', { width: 108, height: 108, skin: 'cell', when: perQuality(quality => ({ quality })) }, [
    picture('icon', '道具_粮草', { width: 70, height: 70, centre: 'both' }),
    text.count('text_count', '5万', { right: 8, bottom: 4 }),
  ]),
  text.strong('text_name', '粮草', {
    top: 112,
    centre: 'x',
    size: 24,
    when: perQuality(quality => ({ color: names[quality] })),
  }),
]);
