/*
 * Places the fold button at the right edge, below the part for full-screen displays. Page 1 of
 * `cScale` turns the button by 180 degrees about its centre.
 */
import { column, component, customButton, icon, part, shape } from '#design';
import { editionPages } from '../样板/edition-pages';

/**
 * Side of the whole button. The visible disc is 46 wide and centred, which leaves 7 pixels around
 * it.
 */
const size = 60;

/** Buttons of offers and events. Code arranges them around the fold button. */
export default component({ width: 720, height: 1280, pages: { ...editionPages, cScale: ['0', '1'] } }, [
  column({ left: 0, right: 0, top: 0, gap: 123, padding: [0, 15, 0, 0], cross: 'end', live: true }, [
    part('组件_通用_全面屏适配', { width: 1, height: 1 }, []),
    customButton(
      'btn_scale',
      { width: size, height: size, pivot: [0.5, 0.5], when: { cScale: { 1: { rotation: 180 } } } },
      [
        shape('roundButton', { width: 46, height: 46, centre: 'both' }),
        icon('金箭头', { size: 26, centre: 'both', rotation: -90, pivot: [0.5, 0.5] }),
      ],
    ),
  ]),
]);
