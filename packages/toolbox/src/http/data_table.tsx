/*
 * Draws a map of texts as a two-column table in a folding section, handing the search word to the
 * name and value of each row. An empty map leaves the title above a table without rows.
 */
import css from './data_table.module.css';
import { FoldingSection } from './folding_section';
import { SearchText } from './search_text';

type DataTableProps = { title: string; map: Record<string, string>; search: string };

export const DataTable = ({ title, map, search }: DataTableProps) => (
  <FoldingSection title={title}>
    <div className={css.box}>
      <table className={css.table}>
        <tbody>
          {Object.entries(map).map(([name, value]) => (
            <tr key={name}>
              <th>
                <SearchText content={name} keyword={search} />
              </th>
              <td>
                <SearchText content={value} keyword={search} />
              </td>
            </tr>
          ))}
        </tbody>
      </table>
    </div>
  </FoldingSection>
);
