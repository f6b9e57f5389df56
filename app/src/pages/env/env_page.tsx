/*
 * Lays out the environment settings over an EnvController, which holds the choices until they are
 * saved. The rows keep no state of their own: a tap goes to the controller and the row shows what
 * the controller then says. That is how the proxy and test user switches fall back to off when
 * their dialog is cancelled. The choices are stored by onSave, which then opens the page that asks
 * for a restart.
 */
import { BasePage } from '@atrio/toolkit';
import { Switch, WrapperAppBar } from '@atrio/widgets';
import { ProxyHttpOverrides } from '../../settings/proxy_http_overrides';
import { hasTesterTools } from '../../settings/tester_pages';
import { EnvController, environments, plainSwitches } from './env_controller';
import css from './env_page.module.css';

/** The testers' page: which platform the app talks to, as whom, and what it tells of itself. */
export const EnvPage = BasePage({
  name: 'EnvPage',
  binding: () => new EnvController(),
  // The title follows the platform chosen at the moment, saved or not. Closing pops the page
  // without onSave, so the platform and the switches are given up; a proxy or test user confirmed
  // in its dialog has already been stored, though not turned on.
  appBar: (page) => (
    <WrapperAppBar
      className={css.bar}
      title={page.environment.title()}
      leading={
        <button type="button" className={css.close} onClick={page.onPopPage}>
          关闭
        </button>
      }
      actions={
        <button type="button" className={css.save} onClick={page.onSave}>
          保存
        </button>
      }
    />
  ),
  // The pressed button is compared with page.environment, not page.env: a stored number that
  // matches none falls back to the first entry, and button and title still agree. The plain
  // switches write straight into the map, while the proxy and the test user go through handlers
  // that ask first. An empty text can't be copied, so its button is disabled.
  body: (page) => (
    <div className={css.page}>
      <p className={css.banner}>❗️修改配置后，请保存并重启APP，方可生效❗️</p>
      <ul className={css.rows}>
        <li className={css.environments}>
          {environments.map(({ env, label }) => (
            <button
              key={env}
              type="button"
              aria-pressed={page.environment.env === env}
              onClick={() => page.onEnvSwitch(env)}
            >
              {label}
            </button>
          ))}
        </li>
        {plainSwitches.map(([name, label]) => (
          <SwitchRow
            key={name}
            label={label}
            isOn={!!page.switches.get(name)}
            onChanged={(isOn) => page.switches.set(name, isOn)}
            note={name === 'EnableFloatBtn' && !hasTesterTools() ? '此版本未内置调试工具' : undefined}
          />
        ))}
        <SwitchRow
          label="开启代理模式"
          isOn={page.proxy}
          onChanged={page.onProxySwitchChange}
          note={ProxyHttpOverrides.isAvailable ? undefined : '应用无法自行设置代理，请在系统的网络设置中填写'}
        />
        <SwitchRow label="自定义登录用户" isOn={page.customUser} onChanged={page.onCustomUserSwitchChange} />
        {page.copyable.map(([name, text]) => (
          <li key={name} className={css.row}>
            <p className={css.value}>
              {name}: <br />
              {text}
            </p>
            <button
              type="button"
              className={css.copy}
              aria-label={`复制 ${name}`}
              disabled={!text}
              onClick={() => page.copy(text)}
            >
              复制
            </button>
          </li>
        ))}
      </ul>
    </div>
  ),
});

type SwitchRowProps = {
  label: string;
  isOn: boolean;
  onChanged: (isOn: boolean) => void;
  /** What it can't do here. */
  note?: string;
};

/**
 * Shows isOn as given and just reports a tap, so onChanged has to change the value behind it for
 * the switch to move.
 */
const SwitchRow = ({ label, isOn, onChanged, note }: SwitchRowProps) => (
  <li className={css.row}>
    <p>
      {label}
      {note && <small>{note}</small>}
    </p>
    <Switch label={label} isOn={isOn} onChanged={onChanged} color="#55a32a" />
  </li>
);
