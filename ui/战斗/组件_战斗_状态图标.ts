import { component, picture } from '#design';

/** Icon of a status effect, above the fighter's head. */
export default component({ width: 26, height: 26 }, [picture('img_icon', '', { fit: 'contain' })]);
