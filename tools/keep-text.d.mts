export function keepText(name: string, make: () => string | Promise<string>): Promise<string>;
