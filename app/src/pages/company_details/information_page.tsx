/*
 * Lays out a company record as three titled sections of names and contents. The texts are worked
 * out by costFacts, serviceFacts and companyFacts; this page only decides how they look, a string
 * as plain text and a list as chips.
 */
import { BaseController, BasePage } from '@atrio/toolkit';
import { WrapperAppBar } from '@atrio/widgets';
import type { ReactNode } from 'react';
import css from './information_page.module.css';
import { companyFacts, costFacts, type Fact, serviceFacts } from './information_texts';

class InformationController extends BaseController<'InformationPage'> {
  readonly info = this.args.companyInfo;
}

/** All facts about a company: what it costs, what it does, and who it is. */
export const InformationPage = BasePage({
  name: 'InformationPage',
  backgroundColor: '#fff',
  binding: () => new InformationController(),
  appBar: () => <WrapperAppBar title="全部資訊" />,
  body: ({ info }) => (
    <div className={css.page}>
      <Section title="收費標準" facts={costFacts(info)}>
        <p className={css.note}>*此價格為過去作品參考，最終以設計師溝通為準</p>
      </Section>
      <Section title="服務介紹" facts={serviceFacts(info)} />
      <Section title="公司資料" facts={companyFacts(info)} />
    </div>
  ),
});

type SectionProps = { title: string; facts: readonly Fact[]; children?: ReactNode };

/**
 * The length serves both kinds of content: '' and [] are dropped together with their name, while
 * '-' stays. The name is the key, so it must be unique within a section. Title and children are
 * drawn even when no fact is left.
 */
const Section = ({ title, facts, children }: SectionProps) => (
  <section className={css.section}>
    <h2>{title}</h2>
    <dl>
      {facts
        .filter(([, content]) => content.length > 0)
        .map(([name, content]) => (
          <div key={name} className={css.fact}>
            <dt>{name}</dt>
            <dd>{typeof content === 'string' ? content : <Chips texts={content} />}</dd>
          </div>
        ))}
    </dl>
    {children}
  </section>
);

/**
 * Each text is its own key, so a list must not hold the same one twice.
 */
const Chips = ({ texts }: { texts: readonly string[] }) => (
  <ul className={css.chips}>
    {texts.map((text) => (
      <li key={text}>{text}</li>
    ))}
  </ul>
);
