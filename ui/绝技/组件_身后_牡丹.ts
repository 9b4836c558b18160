import { halo } from './halo';

/** Peonies. */
export default halo('peonies');
