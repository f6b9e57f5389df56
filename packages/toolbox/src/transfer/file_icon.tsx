import { useEffect, useState } from 'react';
import css from './file_icon.module.css';
import { isImg } from './file_kinds';
import { lookOf } from './file_looks';

type FileIconProps = {
  name: string;
  /** Where a picture shows itself: its address, or the file. */
  source: string | File;
};

/** What kind of file it is; of a picture, a small one. */
export function FileIcon({ name, source }: FileIconProps) {
  if (isImg(name)) return <Thumbnail source={source} />;
  const { TypeIcon, color } = lookOf(name);
  return <TypeIcon className={css.icon} size={36} stroke={1.5} color={color} />;
}

function Thumbnail({ source }: Pick<FileIconProps, 'source'>) {
  const [address] = useState(() => (typeof source === 'string' ? source : URL.createObjectURL(source)));
  useEffect(() => () => URL.revokeObjectURL(address), [address]);
  return <img className={css.picture} src={address} alt="" />;
}
