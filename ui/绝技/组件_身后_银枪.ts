import { halo } from './halo';

/** Ring with red-tasseled spears. */
export default halo('spears');
