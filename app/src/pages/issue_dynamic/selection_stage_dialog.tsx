import { u, useLayer } from '@atrio/toolkit';
import { IconCheck } from '@tabler/icons-react';
import type { OptionData } from '../../platform_settings/server_config';
import { SheetHead } from '../../widgets/boards';
import css from './selection_stage_dialog.module.css';

type SelectionStageDialogProps = {
  stages: readonly OptionData[];
  /** By its name. */
  current: string;
};

/** How far the home is; the sheet answers the stage that is tapped. */
export function SelectionStageDialog({ stages, current }: SelectionStageDialogProps) {
  const layer = useLayer();
  return (
    <div className={css.sheet}>
      <SheetHead title="請選擇施工階段" />
      <div className={css.stages}>
        {stages.map((stage) => (
          <button
            key={stage.id}
            type="button"
            aria-pressed={stage.value === current}
            onClick={() => layer?.close(stage)}
          >
            {stage.value}
            {stage.value === current && <IconCheck size={u(32)} />}
          </button>
        ))}
      </div>
    </div>
  );
}
