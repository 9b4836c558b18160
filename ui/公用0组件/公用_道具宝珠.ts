/*
 * Adds two yes/no controllers to the shared `cell`, one for a lock and one for a label in the
 * opposite corner.
 */
import { icon, noYes, text } from '#design';
import { cell } from './cell';

export default cell({
  pages: { 锁定: noYes, 极品: noYes },
  more: [
    icon('锁', { size: 30, left: 6, bottom: 6, on: { 锁定: '是' } }),
    text.outlined('极品', { left: 5, top: 3, size: 22, on: { 极品: '是' } }),
  ],
});
