const idPattern = /^[\w-]{11}$/;

/** Of an address such as youtube.com/watch?v=…, youtube.com/embed/… or youtu.be/…; '' for any other. */
export function youtubeId(address: string): string {
  if (idPattern.test(address)) return address;
  const { protocol, hostname, pathname, searchParams } = new URL(
    URL.canParse(address) ? address : 'about:blank',
  );
  const site = hostname.replace(/^(?:www|m)\./, '');
  const [, first, second = ''] = pathname.split('/');
  const id = {
    'youtu.be': first,
    'youtube.com': first === 'embed' ? second : (searchParams.get('v') ?? ''),
    'youtube-nocookie.com': first === 'embed' ? second : '',
  }[site];
  return protocol === 'https:' && id && idPattern.test(id) ? id : '';
}
