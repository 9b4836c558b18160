import { icon, noYes } from '#design';
import { cell } from './cell';

export default cell({
  pages: { 锁定: noYes },
  more: [icon('padlock steel', { size: 30, left: 6, bottom: 6, on: { 锁定: '是' } })],
});
