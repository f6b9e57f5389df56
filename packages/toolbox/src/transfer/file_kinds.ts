// What a file is, by the end of its name. Capitals count, but for ".doc".

const endsWith =
  (...endings: string[]) =>
  (name: string): boolean =>
    endings.some((ending) => name.endsWith(ending));

export const isImg = endsWith('.gif', '.jpg', '.jpeg', '.png', '.webp');
export const isAudio = endsWith('.mp3', '.flac');
export const isZip = endsWith('.zip', '.7z', '.rar');
export const isPdf = endsWith('.pdf');
export const isVideo = endsWith('.mp4', '.mkv', '.mov', '.avi', '.wmv', '.rmvb', '.mpg', '.3gp');
const isOffice = endsWith('.docx', '.ppt', '.pptx', '.pdf', '.xls', '.xlsx');
export const isDoc = (name: string): boolean => isOffice(name) || name.toLowerCase().endsWith('.doc');
