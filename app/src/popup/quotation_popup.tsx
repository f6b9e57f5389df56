/*
 * Builds a popup on the spot and lets `PopupWidget` draw it like one from the platform. The props
 * travel only in the query of the link behind the "confirm" button.
 */
import { useState } from 'react';
import type { PopupExtra } from '../actions/shell_services';
import { AppJumpModel } from '../models/app_jump_model';
import { EnvConfig } from '../settings/env_config';
import { PopupItemModel } from './popup_model';
import { PopupWidget } from './popup_widget';

/** Offers a quotation for what is on the page; the form itself is on the web site. */
export function QuotationPopup({
  type = 'generic',
  subType = '',
  sourceType = '',
  sourceId = '',
}: PopupExtra) {
  // Made once, because `PopupWidget` watches its appearance anew for each new popup object. Props
  // that change later are ignored.
  const [offer] = useState(() => {
    // Values are escaped here; an empty one is still sent, as in `sub_type=`.
    const source = new URLSearchParams({
      type,
      sub_type: subType,
      source_type: sourceType,
      source_id: sourceId,
    });
    return Object.assign(new PopupItemModel(), {
      title: '我家裝修要多少錢？',
      content: '填寫坪數與屋況\n馬上知道大概的預算',
      button: [
        { text: '下次再說', type: 'cancel' },
        { text: '免費估價', type: 'confirm' },
      ],
      appJumpModel: AppJumpModel.to(800, { jump_url: `${EnvConfig.mHost}decorationfrom?${source}` }),
    });
  });
  return <PopupWidget popup={offer} />;
}
