import { paragraph, text } from '#design';
import { entry } from './entry';

/** A question and its answer. */
export default entry(
  { unfold: 'btn_fold', fold: 'btn_unfold' },
  [text.strong('lb_title', '如何获得更多武将？', { grow: 1 })],
  [paragraph('lb_desc', '招募、副本与商店都能获得武将。', { rich: true, size: 24 })],
);
