import { type ComponentProps, useLayoutEffect, useRef } from 'react';
import { useLayer, usePageScope } from './page_scope';

/** A page's heading: the page is named after it, in the browser and for who reads by ear. */
export function PageTitle(props: ComponentProps<'h1'>) {
  const heading = useRef<HTMLHeadingElement>(null);
  const layer = useLayer();
  const isTab = usePageScope()?.isTab; // named by its tab
  useLayoutEffect(() => {
    if (layer && !isTab) layer.title = heading.current!.textContent;
  });
  return <h1 ref={heading} {...props} />;
}
