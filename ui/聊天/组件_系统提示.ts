/*
 * Builds the red variant of the notice row, labelled 系统.
 */
import { noticeRow } from './notice-row';

export default noticeRow('系统', 'red');
