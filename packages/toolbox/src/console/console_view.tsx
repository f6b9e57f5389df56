/*
 * Draws the log in a floating window, with a strip of actions, the list of records and a filter
 * row. A controller of its own holds level, filter and height, while the records come from the
 * shared manager. Controls write to the controller or the manager, and the observers then redraw
 * from what they read.
 */
import { type Level, levels } from '@atrio/log_wrapper';
import { screenHeight } from '@atrio/toolkit';
import { WrapperTextField } from '@atrio/widgets';
import { IconArrowBarToDown, IconArrowsVertical, IconClearAll, IconX } from '@tabler/icons-react';
import { observer } from 'mobx-react-lite';
import { useReducer, useState } from 'react';
import { FloatingWidget } from '../core/floating_widget';
import { StripButton } from '../core/strip_button';
import { ConsoleController } from './console_controller';
import { consoleManager } from './console_manager';
import css from './console_view.module.css';
import { LogList } from './log_list';

/**
 * Labels for the level menu. Fatal is the level of the network dumps, hence its name here.
 */
const levelNames: Record<Level, string> = {
  trace: 'VERBOSE',
  debug: 'DEBUG',
  info: 'INFO',
  warning: 'WARNING',
  error: 'ERROR',
  fatal: 'NETWORK',
};

/** The app's log, while it runs. */
export const ConsoleView = observer(() => {
  // The initializer runs once per mount, so level and filter start anew with a new view; only the
  // height is stored.
  const [controller] = useState(() => new ConsoleController());
  // Serves only to change the list's key: each call counts one up, whatever the list shows.
  const [jumps, scrollToBottom] = useReducer((count: number) => count + 1, 0);
  const { entries, level, filterText, height } = controller;

  // The screen's height is read at the tap, so the limit for growing fits the screen as it is
  // then.
  const actions = (
    <>
      <StripButton
        icon={IconArrowsVertical}
        text="大小切换"
        onTap={() => controller.changeHeight(screenHeight())}
      />
      <StripButton icon={IconArrowBarToDown} text="到底部" onTap={() => scrollToBottom()} />
      <StripButton icon={IconClearAll} text="清空" onTap={consoleManager.clearLog} />
    </>
  );
  // Another level or filter changes the list's key as a jump does, so React drops the old list
  // with its scroll position. New records leave the key alone, and a reader keeps the place. The
  // empty text tells a log without records from one whose records are all filtered out.
  return (
    <FloatingWidget actions={actions} bodyHeight={height}>
      <div className={css.console}>
        {/* A new list begins at its end. */}
        <LogList key={`${jumps} ${level} ${filterText}`} entries={entries} />
        {!entries.length && (
          <p className={css.empty}>
            {consoleManager.logs.length ? '没有符合条件的日志' : '当前暂无日志\n请在环境页打开需要的日志开关'}
          </p>
        )}
        <div className={css.filter}>
          <LevelButton controller={controller} />
          <WrapperTextField
            className={css.field}
            aria-label="过滤"
            placeholder="输入要过滤的内容"
            enterKeyHint="search"
            value={filterText}
            onChanged={controller.onFilter}
            prefixWidget="$&nbsp;"
            suffixWidget={
              <button
                type="button"
                aria-label="清除"
                className={css.clear}
                onClick={() => controller.onFilter('')}
              >
                <IconX size={20} />
              </button>
            }
          />
        </div>
      </div>
    </FloatingWidget>
  );
});

/** The lowest level that is shown. */
const LevelButton = observer(({ controller }: { controller: ConsoleController }) => {
  // Read in an observer of its own, so that the button follows the controller, whose reference
  // stays the same.
  const { level } = controller;
  const onChange = ({ target }: { target: HTMLSelectElement }) => {
    // The options are made from the levels, so the value is one of them and the cast holds.
    controller.level = target.value as Level;
  };
  return (
    <label className={css.level}>
      {level === 'fatal' ? 'network' : level}
      <select aria-label="级别" value={level} onChange={onChange}>
        {levels.map((each) => (
          <option key={each} value={each}>
            {levelNames[each]}
          </option>
        ))}
      </select>
    </label>
  );
});
