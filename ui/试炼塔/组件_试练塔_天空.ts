import { component } from '#design';

/** What is above the highest storey, whose roof rises into it. */
export default component({ width: 720, height: 460 }, []);
