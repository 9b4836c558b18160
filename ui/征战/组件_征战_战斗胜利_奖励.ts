/*
 * Lays out one reward over a streak and gives it the transition t0, which brings it in.
 */
import { component, shape, use } from '#design';
import { arrive, trail } from '../奖励/arrive';

/**
 * Used by the transition and by the layout of com_goods, so both change together.
 */
const rest = { y: -14, scale: 0.8 };

/** A reward that flies in. */
export default component({ width: 100, height: 116, transitions: { t0: { steps: arrive(rest) } } }, [
  shape('streak', trail),
  use('com_goods', 'ui://公用0组件/公用_道具_all_name_深', {
    pivot: [0.5, 0.5],
    scale: [rest.scale, rest.scale],
    left: -12,
    top: rest.y,
  }),
]);
