export * from './fields';
export * from './json';
export * from './model';
export * from './readers';
