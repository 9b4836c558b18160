/** What a template is filled with. */
type TemplateValues = ReadonlyMap<string, string>;

/**
 * Fills in a text's variables: `{num=5}` is the value of `num`, or 5 without one. `{num}` has no value of its
 * own and stays as it is until it gets one, like `{0}` and whatever else stands in braces.
 */
export function fillTemplate(text: string, values?: TemplateValues): string {
  if (!text.includes('{')) return text;
  return text.replaceAll(
    /\{(\w+)(?:=([^{}]*))?\}/g,
    (whole, name: string, preset?: string) => values?.get(name) ?? preset ?? whole,
  );
}
