import { component, picture } from '#design';

/** What a fighter is under the influence of, among the signs above his head. */
export default component({ width: 24, height: 24 }, [picture('img_icon', '', { fit: 'contain' })]);
