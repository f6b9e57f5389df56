/*
 * Draws a sample budget from fixed texts, with an "x" where digits are left out; nothing is
 * calculated. The sample is hidden from screen readers, and the button beside it is the only part
 * that acts.
 */
import css from './quotation_sample.module.css';

/**
 * Each entry is spread into `Budget`, so its fields must match the props. The title is also the
 * key and has to be unique.
 */
const costs = [
  { title: '室內裝修&工程', value: '2xx.x' },
  { title: '材料費', value: '1xx.x' },
  { title: '人力費', value: '1xx.x' },
];

/** Half a quotation, whose other half comes for free: what a home like the one on the page may cost. */
export const QuotationSample = ({ onTap }: { onTap: () => void }) => (
  <section className={css.card}>
    <div className={css.sample} aria-hidden>
      <Budget title="同款作品預算" value="2xx.x" className={css.total} />
      <i className={css.dots} />
      <Budget title="設計公司" value="1xx.x" className={css.company} />
      <div className={css.costs}>
        {costs.map((cost) => (
          <Budget key={cost.title} {...cost} />
        ))}
      </div>
      <Budget title="家居軟裝" value="4xx.x" className={css.furniture} />
    </div>
    <button type="button" className={css.button} onClick={onTap}>
      免費獲取報價
    </button>
  </section>
);

type BudgetProps = { title: string; value: string; className?: string };

/**
 * The empty default keeps the word "undefined" out of the class list for the costs, which pass no
 * class.
 */
const Budget = ({ title, value, className = '' }: BudgetProps) => (
  <p className={`${css.budget} ${className}`}>
    <span>{title}</span>
    <b>{value}</b>
    <small>萬元</small>
  </p>
);
