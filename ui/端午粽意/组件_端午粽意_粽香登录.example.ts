/*
 * Shows page 1 of the festival at noon on the third day.
 */
import { boatsAt } from './example-boats';

export default boatsAt(1);
