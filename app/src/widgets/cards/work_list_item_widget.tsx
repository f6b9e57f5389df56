/*
 * Draws works as waterfall cards from two kinds of model. Each of the two list widgets translates
 * its model's fields into the props of WorkCard, which holds the layout they share. WorkCard's
 * callbacks take no arguments: the widgets wrap them so that the caller gets back the very model
 * it passed in.
 */
import { CM } from '@atrio/basics';
import { u } from '@atrio/toolkit';
import { DesignImageNetwork, WrapperImage } from '@atrio/widgets';
import type { ReactNode } from 'react';
import type { CompanyModel } from '../../models/company_model';
import type { ImageModel } from '../../models/image_model';
import type { OldWorkModel, WorkModel } from '../../models/work_model';
import card from './card.module.css';
import { CardTap } from './card_tap';
import { CompanyLine, Count } from './company_line';
import { vipIcon } from './vip_icon';
import css from './work_list_item_widget.module.css';

type RowProps<Work> = {
  /** Chooses the colour behind the picture. */
  index: number;
  model: Work;
  onTap?: (model: Work) => void;
  onCompanyTap: (model: Work) => void;
};

/** A work in the waterfall of the works list. */
export function WorkListItemWidget({ index, model, onTap, onCompanyTap }: RowProps<WorkModel>) {
  // Several honors are summed up as 設計大獎, a single one shows its own name, and none shows no
  // badge. An empty level draws no icon; 'base' gives work/icon_vip_3, 'plus' work/icon_vip_2, and
  // another level such as 'vip' work/icon_vip_1.
  const { honors, adLevel } = model;
  return (
    <WorkCard
      index={index}
      cover={model.coverImg}
      labels={model.labelStr}
      name={model.name}
      title={
        <p className={css.title}>
          {model.name}{' '}
          {adLevel && (
            <WrapperImage name={vipIcon(adLevel)} width={u(115)} height={u(32)} className={css.vip} />
          )}
        </p>
      }
      company={model.company}
      viewCount={model.viewCount}
      onTap={onTap && (() => onTap(model))}
      onCompanyTap={() => onCompanyTap(model)}
    >
      {honors[0] && <b className={`${css.honor} line1`}>{honors.length > 1 ? '設計大獎' : honors[0].name}</b>}
    </WorkCard>
  );
}

/** A work in the panorama list. */
export function WorkListItemWidget2({ index, model, onTap, onCompanyTap }: RowProps<OldWorkModel>) {
  // This model keeps its picture in image and its name in title. No children are passed, so
  // nothing lies over the picture.
  return (
    <WorkCard
      index={index}
      cover={model.image}
      labels={model.labelStr}
      name={model.title}
      title={<p className={`${css.title} line2`}>{model.title}</p>}
      company={model.company}
      viewCount={model.viewCount}
      onTap={onTap && (() => onTap(model))}
      onCompanyTap={() => onCompanyTap(model)}
    />
  );
}

type WorkCardProps = {
  index: number;
  cover: ImageModel;
  labels: string;
  /**
   * Plain text for the tap area's label, since title may be markup and can't serve as a string.
   */
  name: string;
  title: ReactNode;
  company: CompanyModel;
  /**
   * Being a string, '0' is still shown; only an empty one hides the count.
   */
  viewCount: string;
  /**
   * Left out, the card has no tap area of its own, while the company line still works.
   */
  onTap?: () => void;
  onCompanyTap: () => void;
  /** Over the picture. */
  children?: ReactNode;
};

/** A work with its company; what is given as children lies over it. */
export const WorkCard = ({
  index,
  cover,
  labels,
  name,
  title,
  company,
  viewCount,
  onTap,
  onCompanyTap,
  children,
}: WorkCardProps) => (
  <article className={card.card}>
    <DesignImageNetwork
      src={cover.url}
      aspectRatio={cover.aspectRatio}
      background={CM.randomWithIndex(index)}
    />
    {children}
    <div className={card.text}>
      <p className={`${css.labels} line1`}>{labels}</p>
      {title}
      <CompanyLine name={company.name} logoUrl={company.logo} onTap={onCompanyTap}>
        {viewCount && <Count icon="icon/icon_eye" label="瀏覽" count={viewCount} />}
      </CompanyLine>
    </div>
    {onTap && <CardTap label={name} onTap={onTap} />}
  </article>
);
