import { tab } from '../样板/gear/tab';

/** Five of them stand side by side. */
export default tab(116);
