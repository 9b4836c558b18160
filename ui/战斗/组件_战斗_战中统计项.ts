/*
 * One line of the live statistics: name, bar and number, with the bar's skin chosen by the team.
 */
import { component, shape, text } from '#design';

/**
 * Shared by track and bar, so a full bar covers the track exactly: 530 - 100 - 96 = 334 wide.
 */
const box = { left: 100, right: 96, top: 8, height: 20 };

/** A fighter's value, relative to the highest one. */
export default component({ width: 530, height: 34, pages: { 阵容: ['左', '右'] } }, [
  text.onTeal('lb_name', '关羽', { left: 0, width: 96, centre: 'y', size: 22, fit: 'shrink' }),
  shape('lifeTrack', { ...box, height: 20 }),
  shape('lifeOurs', {
    ...box,
    name: 'bar',
    pivot: [0, 0.5],
    when: { 阵容: { 右: { skin: 'lifeTheirs' } } },
  }),
  text.value('lb_num', '0', { right: 0, width: 90, centre: 'y', size: 22, align: 'right', fit: 'shrink' }),
]);
