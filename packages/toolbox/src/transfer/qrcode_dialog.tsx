/*
 * Shows a swipeable page for each link, with its QR code and the text below, which a double click
 * copies. The dialog keeps only the number of the current page; the links come from its caller.
 */
import { logD } from '@atrio/log_wrapper';
import { SnapPager } from '@atrio/widgets';
import encodeQR from 'qr';
import { useEffect, useMemo, useState } from 'react';
import { copyText } from './copy_text';
import css from './qrcode_dialog.module.css';

/** The links by which others come to the room, as codes and as texts. */
export function QrcodeDialog({ links }: { links: readonly string[] }) {
  const [index, setIndex] = useState(0);
  return (
    <div role="dialog" aria-label="房间二维码" className={css.dialog}>
      <div className={css.pages}>
        <SnapPager index={index} onPageChange={setIndex}>
          {links.map((link) => (
            <LinkPage key={link} link={link} />
          ))}
        </SnapPager>
      </div>
      <p className={css.hint}>{'在浏览器或者其他装有当前应用的\n设备中输入链接，即可进入房间'}</p>
      <p className={css.hint}>左右滑动切换IP地址</p>
    </div>
  );
}

function LinkPage({ link }: { link: string }) {
  // Each swipe renders all pages again, so the code is kept until its link changes. The SVG is
  // escaped below because a bare `#` would end the data address.
  const code = useMemo(() => encodeQR(link, 'svg', { ecc: 'low', border: 1 }), [link]);
  useEffect(() => logD(`消息服务链接地址: ${link}`), [link]);
  return (
    <figure className={css.page}>
      <img className={css.code} src={`data:image/svg+xml,${encodeURIComponent(code)}`} alt="" />
      <figcaption className={css.link} onDoubleClick={() => copyText(link, '已复制链接到剪切板')}>
        {link}
      </figcaption>
    </figure>
  );
}
