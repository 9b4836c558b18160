import { halo } from './halo';

/** Ring with peonies. */
export default halo('peonies');
