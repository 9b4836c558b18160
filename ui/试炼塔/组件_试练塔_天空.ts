import { component } from '#design';

/** Empty space above the top floor, for its roof. */
export default component({ width: 720, height: 460 }, []);
