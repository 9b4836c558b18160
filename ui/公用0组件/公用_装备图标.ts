/*
 * Extends the shared `cell` with stars, level and a medal that appears on page 是 of 徽章.
 */
import { icon } from '#design';
import { cell } from './cell';

export default cell({
  hasStars: true,
  hasLevel: true,
  more: [icon('勋章', { size: 32, left: 4, bottom: 4, on: { 徽章: '是' } })],
});
