export * from './db_manager';
export * from './sp_manager';
export * from './table_model';
