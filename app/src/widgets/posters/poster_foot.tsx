import { WrapperImage } from '@atrio/widgets';
import encodeQR from 'qr';
import { useMemo } from 'react';
import css from './poster_foot.module.css';

/** The lower end of every poster: a code that leads to what it shows, and whose poster it is. */
export const PosterFoot = ({ link }: { link: string }) => (
  <div className={css.foot}>
    <QrCode text={link} />
    <p className={css.hint}>{'長按掃碼\n瞭解詳情'}</p>
    <WrapperImage name="logo/logo_black" className={css.logo} />
  </div>
);

/** Dark squares with a little air between them. */
function QrCode({ text }: { text: string }) {
  const rows = useMemo(() => encodeQR(text, 'raw'), [text]);
  const squares = rows.flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x} ${y}h.95v.95h-.95z` : '')),
  );
  return (
    <svg className={css.code} viewBox={`0 0 ${rows.length} ${rows.length}`} role="img" aria-label={text}>
      <path d={squares.join('')} />
    </svg>
  );
}
