import { tab } from '../穿戴/tab';

/** Five of them stand side by side. */
export default tab(116);
