import { component, picture } from '#design';

/** What a fighter is under the influence of, among the signs above his head. */
export default component({ width: 26, height: 26 }, [picture('img_icon', '', { fit: 'contain' })]);
