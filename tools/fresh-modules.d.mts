export function load(file: string): Record<string, unknown>;
export function forgetModules(): void;
export function keep<Kept>(name: string, make: () => Kept): Kept;
