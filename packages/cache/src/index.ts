export * from './sp_manager';
