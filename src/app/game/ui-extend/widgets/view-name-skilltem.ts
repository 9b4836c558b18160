import { ViewSkilltem } from './view-skilltem';

/** The same above its name. */
export class ViewNameSkilltem extends ViewSkilltem {
  static override readonly __cname = 'ViewNameSkilltem';
}
