/*
 * Draws a weapon on a shelf beside its materials, 360 wide so that two fit across the page of 720.
 */
import { component, list, shape, use } from '#design';
import { inset } from '../公用0组件/cell';

/**
 * The weapon and its materials use the same cell.
 */
const withName = 'ui://公用0组件/公用_道具_all_name_深';

/** A divine weapon with its required and owned materials. */
export default component({ width: 360, height: 204 }, [
  shape('shelf', inset(0)),
  shape('halo', { left: 10, top: -14, width: 190, height: 190, alpha: 0.55 }),
  use('com_item', withName, { left: 44, top: 20 }),
  list('list', withName, { left: 186, right: 8, top: 20, height: 150, layout: 'row', gap: 4 }),
]);
