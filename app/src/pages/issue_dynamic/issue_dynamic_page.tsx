/*
 * Draws the form for a post on top of an IssueDynamicController. The text field writes to the
 * controller directly; photos, case, stage and the publish button go through its tap handlers.
 * Photos are removed by the photo widget itself, which gets the controller's PostPhotos.
 */
import { BasePage, hideKeyboard, u } from '@atrio/toolkit';
import { NavBar, WrapperImage, WrapperTextField } from '@atrio/widgets';
import { IconChevronRight } from '@tabler/icons-react';
import { IssueDynamicController } from './issue_dynamic_controller';
import css from './issue_dynamic_page.module.css';
import { MoreImageSelectWidget } from './more_image_select_widget';

/**
 * The line breaks are part of the text and reach the field as they stand here.
 */
const hint = `你可以分享
 • 施工過程遇到了什麼問題跟解決方案
 • 工法材料、材料品牌 
 • 您的經驗總結、或者心情`;

/** Where a designer writes news from a building site. */
export const IssueDynamicPage = BasePage({
  name: 'IssueDynamicPage',
  binding: () => new IssueDynamicController(),
  appBar: (page) => (
    <NavBar
      title="發佈動態"
      actions={
        <button type="button" className={css.publish} onClick={page.tapIssueDynamic}>
          發佈
        </button>
      }
    />
  ),
  // Moving a finger over the page hides the keyboard. The stage row shows the stage's name; its id
  // stays inside the controller.
  body: (page) => (
    <div className={css.page} onTouchMove={hideKeyboard}>
      <WrapperTextField
        aria-label="分享內容"
        value={page.text}
        onChanged={(text) => (page.text = text)}
        placeholder={hint}
        minLines={7}
        maxLines={20}
        className={css.content}
      />
      <MoreImageSelectWidget photos={page.photos} onAdd={page.tapAddImage} />
      <ChoiceRow
        icon="issue_dynamic_case"
        title="施工案場"
        value={page.constructionCase?.name}
        onTap={page.tapSelectConstructionCase}
      />
      <ChoiceRow
        icon="issue_dynamic_stage"
        title="施工階段"
        value={page.constructionStageCn}
        onTap={page.tapSelectConstructionStage}
      />
    </div>
  ),
});

type ChoiceRowProps = { icon: string; title: string; value?: string; onTap: () => void };

/**
 * Without a value, or with an empty one, the inner span is left out while the outer one stays in
 * the row.
 */
const ChoiceRow = ({ icon, title, value, onTap }: ChoiceRowProps) => (
  <button type="button" className={css.choice} onClick={onTap}>
    <WrapperImage name={icon} size={u(30)} />
    {title}
    <span>{value && <span className={`line1 ${css.value}`}>{value}</span>}</span>
    <IconChevronRight size={u(32)} color="#9e9e9e" />
  </button>
);
