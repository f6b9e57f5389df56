/*
 * Renders the opening hours, addresses and contacts of a company as up to three sections. The
 * values come ready-made from CompanyInfoBean; only the contacts need more work, as their HTML is
 * parsed before HtmlView shows it. Taps on links inside that HTML travel up through onLinkTap to
 * the caller.
 */
import { u } from '@atrio/toolkit';
import { HtmlView, parseHtml, WrapperImage } from '@atrio/widgets';
import { useMemo } from 'react';
import type { CompanyInfoBean, ContactInfo } from './company_info_bean';
import css from './editor_details.module.css';

type EditorDetailsProps = { info: CompanyInfoBean; onLinkTap: (url: string) => void };

/** When and where the editors can be met, and how they are reached. */
export const EditorDetails = ({ info, onLinkTap }: EditorDetailsProps) => {
  // Each of these can be empty, and its section is then left out together with its heading. An
  // unknown service time arrives as '', which is falsy.
  const { serviceTimeStr, addresses, contactUs } = info;
  return (
    <div className={css.details}>
      {serviceTimeStr && (
        <section>
          <h2>服務時間</h2>
          <p className={css.time}>{serviceTimeStr}</p>
        </section>
      )}
      {addresses.length > 0 && (
        <section>
          <h2>公司地址</h2>
          {addresses.map((address, index) => (
            <p key={index} className={css.address}>
              <WrapperImage name="company/company_detail_address" size={u(40)} />
              {address}
            </p>
          ))}
        </section>
      )}
      {contactUs.length > 0 && (
        <section>
          <h2>聯絡我們</h2>
          {contactUs.map((contact, index) => (
            <Contact key={index} contact={contact} onLinkTap={onLinkTap} />
          ))}
        </section>
      )}
    </div>
  );
};

type ContactProps = { contact: ContactInfo; onLinkTap: (url: string) => void };

const Contact = ({ contact: { name, value }, onLinkTap }: ContactProps) => {
  // The value is parsed again only when its text changes, not at each render of the parent.
  const html = useMemo(() => parseHtml(value), [value]);
  return (
    <div className={css.contact}>
      <span>{name}:</span>
      <div>
        <HtmlView html={html} onLinkTap={onLinkTap} />
      </div>
    </div>
  );
};
