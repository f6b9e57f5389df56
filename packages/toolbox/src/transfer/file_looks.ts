import {
  type Icon,
  IconFile,
  IconFileText,
  IconFileTypePdf,
  IconFileZip,
  IconMovie,
  IconMusic,
  IconPhoto,
} from '@tabler/icons-react';
import { isAudio, isDoc, isImg, isPdf, isVideo, isZip } from './file_kinds';

/** The first that fits decides: a PDF is a document, too. */
const looks: { fits: (name: string) => boolean; TypeIcon: Icon; color?: string }[] = [
  { fits: isImg, TypeIcon: IconPhoto },
  { fits: isVideo, TypeIcon: IconMovie, color: '#8e6bf2' },
  { fits: isPdf, TypeIcon: IconFileTypePdf, color: '#e5484d' },
  { fits: isDoc, TypeIcon: IconFileText, color: '#317dee' },
  { fits: isZip, TypeIcon: IconFileZip, color: '#e5a000' },
  { fits: isAudio, TypeIcon: IconMusic, color: '#12a594' },
  { fits: () => true, TypeIcon: IconFile, color: '#8b8d98' },
];

/** How a file is shown by its name. */
export const lookOf = (name: string) => looks.find(({ fits }) => fits(name))!;
