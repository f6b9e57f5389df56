import { BaseStatusPage } from '@atrio/mvc';
import { u } from '@atrio/toolkit';
import { useSections, WrapperAppBar, WrapperCachedNetworkImage, WrapperImage } from '@atrio/widgets';
import { observer } from 'mobx-react-lite';
import { CategoryListController } from './category_list_controller';
import css from './category_list_page.module.css';

type ListProps = { list: CategoryListController };

/** The tab to learn from: all labels in their groups, beside a menu of these. */
export const CategoryListPage = BaseStatusPage({
  name: 'CategoryListPage',
  binding: () => new CategoryListController(),
  appBar: (list) => (
    <WrapperAppBar
      title="學裝修"
      automaticallyImplyLeading={false}
      actions={
        <button type="button" className={css.search} aria-label="搜索" onClick={list.onSearchIconTap}>
          <WrapperImage name="icon_search" size={u(48)} color="var(--ink)" />
        </button>
      }
    />
  ),
  body: (list) => (
    <div className={css.body}>
      <Menu list={list} />
      <div className={css.list}>
        <Entrance list={list} />
        <History list={list} />
        <Groups list={list} />
      </div>
    </div>
  ),
});

const Menu = observer(({ list }: ListProps) => (
  <nav className={css.menu} aria-label="分類">
    {list.menus.map(({ name }, index) => (
      <button
        key={index}
        type="button"
        className={css.entry}
        aria-current={index === list.sections.index}
        onClick={() => list.onMenuItemTap(index)}
      >
        <span className="line2">{name}</span>
      </button>
    ))}
  </nav>
));

/** Ways to what the editors want to show. */
const Entrance = ({ list }: ListProps) =>
  list.banners.length > 0 && (
    <div className={css.entrance}>
      {list.banners.map((banner) => (
        <button
          key={banner.id}
          type="button"
          className={css.banner}
          onClick={() => list.onBannerItemTap(banner)}
        >
          <WrapperCachedNetworkImage url={banner.imgUrl} background="var(--ink3)" />
          <span>{banner.title}</span>
        </button>
      ))}
    </div>
  );

const History = ({ list }: ListProps) =>
  list.histories.length > 0 && (
    <section aria-label="最近瀏覽">
      <h2 className={css.title}>最近瀏覽</h2>
      <div className={css.labels}>
        {list.histories.map((row) => (
          <button
            key={row.id}
            type="button"
            className={css.label}
            data-highlight={row.highlight === 1 || undefined}
            onClick={() => list.onHistoryItemTap(row)}
          >
            {row.name}
          </button>
        ))}
      </div>
    </section>
  );

const Groups = ({ list }: ListProps) => {
  const groups = useSections(list.sections);
  return (
    <div ref={groups} className={css.groups}>
      {list.menus.map((group, index) => (
        <section key={index} aria-label={group.name}>
          <h2 className={css.title}>{group.name}</h2>
          <div className={css.labels}>
            {group.childrenLabels.map((label) => (
              <button
                key={label.id}
                type="button"
                className={css.label}
                data-highlight={label.isHighlight === 1 || undefined}
                onClick={() => list.onListItemTap(label)}
              >
                {label.name}
              </button>
            ))}
          </div>
        </section>
      ))}
    </div>
  );
};
