import { component, type Design, type Element, row, shape } from '#design';
import { inset } from '../公用0组件/cell';

const recordHeight = 62;
export const recordGap = 6;

/** A row of a list of records. Each record is a line of texts. */
export const recordRow = (width: number, texts: readonly Element[]): Design =>
  component({ width, height: recordHeight }, [
    shape('row', inset(0)),
    shape('pip', { left: 16, centre: 'y', width: 18, height: 18 }),
    row({ left: 46, right: 20, top: 0, bottom: 0, gap: 12 }, texts),
  ]);
