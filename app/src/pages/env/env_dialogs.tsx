/*
 * Asks for what a switch alone can't say: the test user, the proxy and the developer's address.
 * The three exported functions open a dialog and return a promise of what was entered, or of
 * undefined when it is cancelled. The dialogs keep the text in their own state until they close
 * their layer with it. Storing the answer is left to the caller, as is setting a switch back after
 * a cancel.
 */
import { ToastManager, useLayer } from '@atrio/toolkit';
import { LumoButton, showDialog, WrapperTextField } from '@atrio/widgets';
import { IconEdit } from '@tabler/icons-react';
import { type ComponentProps, type ReactNode, useState } from 'react';
import { EnvConfig } from '../../settings/env_config';
import css from './env_dialogs.module.css';

/** Each answers nothing when it is left without a confirmation. */
const enter = <Entered,>(dialog: ReactNode) => showDialog<Entered>(dialog, { isDismissible: false }).closed;

type CustomUser = { imei: string; token: string };
export const enterCustomUser = () => enter<CustomUser>(<CustomUserDialog />);

/**
 * The ports are one text, with commas between several, as in '8888,8889'.
 */
type Proxy = { address: string; ports: string };
export const enterProxy = () => enter<Proxy>(<ProxyDialog />);

export const enterDeveloperAddress = () => enter<string>(<SetupIpDialog />);

function CustomUserDialog() {
  const layer = useLayer();
  const [imei, setImei] = useState(EnvConfig.customUserIMEI);
  const [token, setToken] = useState(EnvConfig.customUserToken);
  // Only the token is required; an empty IMEI goes through as ''. A refused confirmation leaves
  // the dialog open with what was typed.
  const confirm = () => {
    if (token) layer?.close({ imei, token } satisfies CustomUser);
    else ToastManager.show('用户Token不能为空');
  };
  return (
    <div className={`${css.card} ${css.user}`}>
      <h2>自定义用户信息</h2>
      <Field
        name="自定义用户IMEI"
        autoFocus
        maxLines={2}
        placeholder="请输入用户IMEI"
        value={imei}
        onChanged={setImei}
      />
      <Field
        name="自定义用户Token"
        maxLines={4}
        placeholder="请输入用户token"
        value={token}
        onChanged={setToken}
      />
      <Buttons confirm={confirm} />
    </div>
  );
}

function ProxyDialog() {
  const layer = useLayer();
  // With || an empty stored text also falls back to the default, where ?? would keep the empty
  // one.
  const [address, setAddress] = useState(EnvConfig.proxyAddress || '127.0.0.1');
  const [ports, setPorts] = useState(EnvConfig.proxyPort || '8888,8889');
  const confirm = () => {
    if (address && ports) layer?.close({ address, ports } satisfies Proxy);
    else ToastManager.show('代理地址和端口不能为空');
  };
  return (
    <div className={`${css.card} ${css.proxy}`}>
      <h2>代理配置</h2>
      <Field
        name="代理地址"
        inputMode="decimal"
        placeholder="请输入代理服务器地址"
        value={address}
        onChanged={setAddress}
      />
      <Field
        name="代理端口"
        inputMode="decimal"
        placeholder="多个端口号用英文逗号隔开"
        value={ports}
        onChanged={setPorts}
      />
      <Buttons confirm={confirm} />
    </div>
  );
}

/**
 * The fixed className and aria-label come after the spread, so they win over any the caller
 * passes. The name is taken out beforehand and serves as both the visible and the spoken label.
 */
const Field = ({ name, ...field }: { name: string } & ComponentProps<typeof WrapperTextField>) => (
  <div className={css.field}>
    {name}：
    <WrapperTextField {...field} className={css.box} aria-label={name} />
  </div>
);

/**
 * Finds the dialog through useLayer, so it has to be drawn inside one; without a layer the cancel
 * button does nothing. Cancelling closes with no value, which the controller reads as a switch to
 * turn off again.
 */
function Buttons({ confirm }: { confirm: () => void }) {
  const layer = useLayer();
  return (
    <div className={css.buttons}>
      <button type="button" onClick={() => layer?.close()}>
        取消
      </button>
      <button type="button" className={css.confirm} onClick={confirm}>
        确认
      </button>
    </div>
  );
}

/**
 * Unlike the other two dialogs, this one checks nothing and closes with the text as it stands.
 * Confirmed untouched it gives '192.168.', which the controller ignores just as it ignores an
 * empty text, so the cookie keeps what it had.
 */
function SetupIpDialog() {
  const layer = useLayer();
  // Starts from the bare prefix, not from an address chosen earlier. The controller compares with
  // exactly this text, so the two have to change together.
  const [address, setAddress] = useState('192.168.');
  return (
    <div className={css.address}>
      <h2>
        <IconEdit />
        修改IP地址
      </h2>
      <WrapperTextField
        className={css.line}
        border="underline"
        aria-label="IP地址"
        placeholder="192.168."
        enterKeyHint="next"
        maxLength={50}
        hasCounter={false}
        value={address}
        onChanged={setAddress}
      />
      {/* Browsers let no page set a cookie for a call. */}
      <p className={css.note}>网页无法设置 cookie，地址改用请求头 x-client-cookie 发送</p>
      <div className={css.actions}>
        <LumoButton text="修改" onPressed={() => layer?.close(address)} />
        <LumoButton text="取消" onPressed={() => layer?.close()} />
      </div>
    </div>
  );
}
