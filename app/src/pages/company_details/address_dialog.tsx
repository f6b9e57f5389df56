/*
 * Lists a company's registration facts, then its addresses as buttons. A tap gives the whole
 * address to onMapTap, so the caller decides how a map is opened.
 */
import { u } from '@atrio/toolkit';
import { CloseButton } from '@atrio/widgets';
import { IconChevronRight, IconMapPin } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { AddressModel, CompanyDetailInfoModel } from '../../models/company_details_model';
import css from './address_dialog.module.css';

type AddressDialogProps = { info: CompanyDetailInfoModel; onMapTap: (address: AddressModel) => void };

/** Who the company is for the authorities, and where one finds it. */
export const AddressDialog = observer(({ info, onMapTap }: AddressDialogProps) => {
  // The short name stands in when the full one is empty. A founding time of '0' counts as unknown
  // and is turned into an empty string, which makes Fact drop the row. The badge shows for every
  // register status other than 0. A distance is written without decimals, 12.4 as 12km, and is
  // left out unless it is above 0.
  return (
    <>
      <header className={css.head}>
        <CloseButton size={u(32)} color="var(--ink3)" />
      </header>
      <div className={css.content}>
        <dl className={css.facts}>
          <Fact label="公司全稱">
            <span className="fs16">{info.companyFullName || info.name}</span>
            {info.decorationRegisterStatus !== 0 && <span className={css.registered}>已做裝修業登記</span>}
          </Fact>
          <Fact label="統一編號">{info.companyNo}</Fact>
          <Fact label="成立時間">{info.foundTime === '0' ? '' : info.foundTime}</Fact>
          <Fact label="公司規模">{info.companySizeCn}</Fact>
          <Fact label="服務時間">{`${info.serviceTimeCn}`}</Fact>
        </dl>
        {info.addresses.map((address) => (
          <button key={address.id} type="button" className={css.address} onClick={() => onMapTap(address)}>
            <span className={css.pin}>
              <IconMapPin size={u(32)} />
            </span>
            <strong className={css.street}>{address.fullAddress}</strong>
            <span className={css.distance}>{address.distance > 0 && `${address.distance.toFixed(0)}km`}</span>
            <span className={css.map}>
              查看地圖
              <IconChevronRight size={u(28)} />
            </span>
          </button>
        ))}
      </div>
    </>
  );
});

/**
 * Only the empty string drops a row. Other empty values such as undefined keep the label, so
 * callers have to turn an unknown value into '' first.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) =>
  children !== '' && (
    <div>
      <dt>{label}</dt>
      <dd>{children}</dd>
    </div>
  );
