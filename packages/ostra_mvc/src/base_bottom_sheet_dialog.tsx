import { useController } from '@atrio/toolkit';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import css from './base_bottom_sheet_dialog.module.css';
import type { BaseController } from './base_controller';
import { family } from './base_page';

type SheetParts<Controller> = {
  name: string;
  binding: () => Controller;
  content: (controller: Controller) => ReactNode;
  backgroundColor?: string;
};

/** The content of a bottom sheet that has a controller of its own, with the same life as a page's. */
export function BaseBottomSheetDialog<Controller extends BaseController>({
  backgroundColor = '#616161',
  ...parts
}: SheetParts<Controller>) {
  const Content = observer(({ controller }: { controller: Controller }) => parts.content(controller));
  return function Sheet() {
    const { controller } = useController<BaseController>(parts, family);
    return (
      <div className={css.sheet} style={{ backgroundColor }}>
        <Content controller={controller as Controller} />
      </div>
    );
  };
}
