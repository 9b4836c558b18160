/** Values of the variables by name. */
type TemplateValues = ReadonlyMap<string, string>;

/**
 * Replaces a text's variables: `{num=5}` by the value of `num`, or by 5 if there is none. `{num}` stays unchanged
 * without a value, like other text in braces.
 */
export function fillTemplate(text: string, values?: TemplateValues): string {
  if (!text.includes('{')) return text;
  return text.replaceAll(
    /\{(\w+)(?:=([^{}]*))?\}/g,
    (whole, name: string, preset?: string) => values?.get(name) ?? preset ?? whole,
  );
}
