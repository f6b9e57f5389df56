/*
 * Draws one request as a card: a header line, the address and, on demand, the details. Whether it
 * is open is kept in the entry, so that the panel can fold all cards at once. The submitted search
 * is kept in the card and therefore outlives the details, which are mounted only while the card is
 * open.
 */
import { WrapperTextField } from '@atrio/widgets';
import { IconSearch, IconX } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DataTable } from './data_table';
import { DataTree } from './data_tree';
import type { HttpEntry } from './http_entry';
import css from './response_card.module.css';
import { TagText } from './tag_text';
import { textForm } from './text_form';

/** Longer than this is slow, in milliseconds. */
const patience = 500;

const statusColors: Record<string, string> = { 2: '#8bc34a', 3: '#ffab40', 4: '#9c27b0', 5: '#f44336' };
/**
 * 404 gives 4 and so its colour. A status of 0, for a request without an answer, finds no key and
 * gets the last colour, as does 1xx.
 */
const statusColor = (status: number) => statusColors[Math.floor(status / 100)] ?? '#448aff';

/** One request; its details open in the card. */
export const ResponseCard = observer(({ entry }: { entry: HttpEntry }) => {
  const { startTime, status, method, duration, uri, isExpand } = entry;
  const [search, setSearch] = useState('');
  const switchExpand = () => {
    entry.isExpand = !isExpand;
  };
  // For a quick request data-slow is undefined, which makes React leave the attribute out; false
  // would be written as "false".
  return (
    <article className={css.card}>
      <header className={css.info}>
        {startTime}
        <span className={css.status} style={{ backgroundColor: statusColor(status) }}>
          {status}
        </span>
        <b>{method}</b>
        <span className={css.duration} data-slow={duration > patience || undefined}>
          {duration}ms
        </span>
        <button type="button" className={css.switch} aria-expanded={isExpand} onClick={switchExpand}>
          <IconSearch size={16} />
          详情
        </button>
      </header>
      <TagText tag="Uri" content={uri} />
      {isExpand && <Details entry={entry} search={search} onSearch={setSearch} />}
    </article>
  );
});

type DetailsProps = { entry: HttpEntry; search: string; onSearch: (text: string) => void };

function Details({ entry, search, onSearch }: DetailsProps) {
  // The initializer runs when the details are mounted, not at each keystroke, so a long answer
  // isn't masked again while someone types. Opening the card anew masks it anew.
  const [{ requestData, requestHeaders, responseData, responseHeaders }] = useState(() =>
    entry.readDetails(),
  );
  // The draft in the field, apart from the submitted search. It starts with that search, so a
  // reopened card shows the word that it still marks.
  const [text, setText] = useState(search);
  // A request without a body or headers gets no such part, though a null body is shown as "null".
  // The two parts of the response are rendered in every case.
  return (
    <>
      <WrapperTextField
        className={css.search}
        aria-label="搜索"
        placeholder="请输入搜索文本"
        enterKeyHint="search"
        value={text}
        onChanged={setText}
        onSubmitted={() => onSearch(text)}
        suffixWidget={
          <button type="button" aria-label="清除" className={css.clear} onClick={() => setText('')}>
            <IconX size={20} />
          </button>
        }
      />
      {requestData !== undefined && (
        <TagText tag="请求参数" content={`\n${textForm(requestData)}`} search={search} />
      )}
      {Object.keys(requestHeaders).length > 0 && (
        <DataTable title="请求头部" map={requestHeaders} search={search} />
      )}
      <DataTree title="响应内容" data={responseData} search={search} />
      <DataTable title="响应头部" map={responseHeaders} search={search} />
    </>
  );
}
