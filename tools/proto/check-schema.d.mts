/** Throws if the schema breaks a rule that the client relies on. */
export function checkSchema(schema: { messages: { name: string; package: string }[] }): void;
