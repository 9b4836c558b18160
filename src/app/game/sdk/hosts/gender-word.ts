import { CmdGenderEnum } from '#app/generated/enums';
import type { CmdPlayerVO } from '#app/generated/messages';

/** Returns the gender as channels expect it, or an empty text if it is unknown. */
export function genderWord({ gender }: CmdPlayerVO): string {
  const words: Readonly<Record<number, string>> = {
    [CmdGenderEnum.FEMALE]: '女',
    [CmdGenderEnum.MALE]: '男',
  };
  return words[gender] ?? '';
}
