/*
 * Shows the stages in a sheet, one button each, and returns a promise that settles when the sheet
 * closes. A tap closes the sheet with the tapped stage, which becomes the result.
 */
import { u } from '@atrio/toolkit';
import { showSheet } from '@atrio/widgets';
import { IconCheck } from '@tabler/icons-react';
import type { OptionData } from '../../platform_settings/server_config';
import { SheetHead } from '../../widgets/boards';
import css from './selection_stage_dialog.module.css';

/** Asks how far the home is; `current` is the stage that holds already, by its name. */
export function chooseStage(stages: readonly OptionData[], current: string): Promise<OptionData | undefined> {
  // The tick goes by name, not by id: a `current` that matches no stage leaves all unticked.
  const sheet = showSheet<OptionData>(
    <div className={css.sheet}>
      <SheetHead title="請選擇施工階段" />
      <div className={css.stages}>
        {stages.map((stage) => (
          <button
            key={stage.id}
            type="button"
            aria-pressed={stage.value === current}
            onClick={() => sheet.close(stage)}
          >
            {stage.value}
            {stage.value === current && <IconCheck size={u(32)} />}
          </button>
        ))}
      </div>
    </div>,
    { height: 0.75, radius: 20 },
  );
  // Undefined stands for a sheet that closed without a stage.
  return sheet.closed;
}
