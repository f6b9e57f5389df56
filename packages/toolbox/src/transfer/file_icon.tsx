import {
  type Icon,
  IconFile,
  IconFileText,
  IconFileTypePdf,
  IconFileZip,
  IconMovie,
  IconMusic,
} from '@tabler/icons-react';
import { useEffect, useState } from 'react';
import css from './file_icon.module.css';
import { isAudio, isDoc, isImg, isPdf, isVideo, isZip } from './file_kinds';

/** The first that fits decides: a PDF is a document, too. */
const icons: [fits: (name: string) => boolean, icon: Icon, color: string][] = [
  [isVideo, IconMovie, '#8e6bf2'],
  [isPdf, IconFileTypePdf, '#e5484d'],
  [isDoc, IconFileText, '#317dee'],
  [isZip, IconFileZip, '#e5a000'],
  [isAudio, IconMusic, '#12a594'],
  [() => true, IconFile, '#8b8d98'],
];

type FileIconProps = {
  name: string;
  /** Where a picture shows itself: its address, or the file. */
  source: string | File;
};

/** What kind of file it is; of a picture, a small one. */
export function FileIcon({ name, source }: FileIconProps) {
  if (isImg(name)) return <Thumbnail source={source} />;
  const [, TypeIcon, color] = icons.find(([fits]) => fits(name))!;
  return <TypeIcon className={css.icon} size={36} stroke={1.5} color={color} />;
}

function Thumbnail({ source }: Pick<FileIconProps, 'source'>) {
  const [address] = useState(() => (typeof source === 'string' ? source : URL.createObjectURL(source)));
  useEffect(() => () => URL.revokeObjectURL(address), [address]);
  return <img className={css.picture} src={address} alt="" />;
}
