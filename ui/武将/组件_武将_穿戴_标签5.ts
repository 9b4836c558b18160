import { tab } from '../样板/gear/tab';

/** Narrower tabs, for rows with five of them. */
export default tab(116);
