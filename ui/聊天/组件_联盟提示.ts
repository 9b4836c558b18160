/*
 * Builds the alliance's notice from the shared notice row, in blue.
 */
import { noticeRow } from './notice-row';

export default noticeRow('联盟', 'blue');
