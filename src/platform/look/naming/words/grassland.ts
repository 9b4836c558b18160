import type { Words } from '../keywords';

/** What the riders of the grassland trade in. */
export default { goods: { 狼头符: ['wolf-head', 'jade'] } } satisfies Words;
