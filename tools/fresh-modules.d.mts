/**
 * Executes scripts again after `clearModules`, whereas values from `shared` stay.
 */
export function load(file: string): Record<string, unknown>;
export function clearModules(): void;
export function shared<Kept>(name: string, make: () => Kept): Kept;
