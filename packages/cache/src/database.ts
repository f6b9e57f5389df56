export type SqlValue = string | number | null;
export type SqlRow = Record<string, SqlValue>;

/** Values never stand in the text: each "?" in it takes one of `values`. */
export interface Statement {
  sql: string;
  values?: readonly SqlValue[];
}

export interface Result {
  rows: SqlRow[];
  /** How many rows were inserted, changed or deleted. */
  changes: number;
  /** The id of the row inserted last. */
  rowId: number;
}

export class Database {
  /** All of the statements take effect, or none. */
  constructor(readonly runAll: (statements: Statement[]) => Promise<Result[]>) {}

  async run(sql: string, values?: readonly SqlValue[]): Promise<Result> {
    const [result] = await this.runAll([{ sql, values }]);
    return result!;
  }
}
