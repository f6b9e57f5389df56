import { useLayer, watchPresence } from '@atrio/toolkit';
import { createElement, type ReactNode, useEffect, useRef } from 'react';
import { pauseOther } from '../media/one_voice';
import { isHidden, mediaAddress, plainTags, safeStyle } from './safe_html';

/**
 * Draws an element in the place of the plain one; `drawChildren` draws what it holds. Without an answer the plain
 * one is drawn after all.
 */
export type DrawElement = (element: Element, drawChildren: () => ReactNode) => ReactNode;

type HtmlViewProps = {
  /** From `parseHtml`. */
  html: ParentNode & Node;
  /** By tag, such as "img", what is drawn otherwise. Only tags that are known here or allowed anyway are shown. */
  elements?: Readonly<Record<string, DrawElement>>;
  /** Of the outermost elements, so many are drawn, from this one on; all of them when absent. */
  most?: number;
  from?: number;
  /** Decides what a link does; the address comes as it was written. */
  onLinkTap: (address: string) => void;
};

/** Shows HTML of the platform as elements of ours, by a list of what is allowed. */
export function HtmlView({
  html,
  elements = {},
  most = Infinity,
  from = 0,
  onLinkTap,
}: HtmlViewProps): ReactNode {
  const drawAll = (parent: Node): ReactNode[] => Array.from(parent.childNodes, draw);

  function draw(node: Node, key: number): ReactNode {
    if (node.nodeType === Node.TEXT_NODE) return node.nodeValue;
    if (node.nodeType !== Node.ELEMENT_NODE) return null;
    const element = node as Element;
    const tag = element.localName;
    if (tag === 'svg') return <img key={key} src={asPicture(element)} alt="" />;
    if (isHidden(element)) return null;
    const drawChildren = () => drawAll(element);
    const own = Object.hasOwn(elements, tag) ? elements[tag](element, drawChildren) : undefined;
    if (own === undefined && !plainTags.has(tag)) return null;
    return <Part key={key}>{own === undefined ? drawPlain(element, drawChildren) : own}</Part>;
  }

  function drawPlain(element: Element, drawChildren: () => ReactNode): ReactNode {
    const style = safeStyle(element);
    const address = mediaAddress(element);
    const text = (name: string) => element.getAttribute(name) ?? undefined;
    switch (element.localName) {
      case 'a':
        return (
          <LinkText style={style} onTap={() => onLinkTap(text('href') ?? '')}>
            {drawChildren()}
          </LinkText>
        );
      case 'img':
        return address && <img src={address} alt={text('alt') ?? ''} loading="lazy" style={style} />;
      case 'source':
        return address && <source src={address} />;
      case 'audio':
      case 'video':
        return (
          <Media tag={element.localName} src={address || undefined} style={style}>
            {drawChildren()}
          </Media>
        );
      case 'td':
      case 'th':
        return createElement(
          element.localName,
          { style: { ...style, ...cellSize(element) }, ...spans(element) },
          drawChildren(),
        );
      case 'br':
      case 'col':
      case 'hr':
      case 'wbr':
        return createElement(element.localName, { style });
      default:
        return createElement(element.localName, { style }, drawChildren());
    }
  }

  return Array.from(html.childNodes)
    .slice(from, from + most)
    .map(draw);
}

/** A drawing shown as a picture is no part of the page: it can neither run nor load anything. */
const asPicture = (svg: Element) =>
  `data:image/svg+xml,${encodeURIComponent(new XMLSerializer().serializeToString(svg))}`;

const Part = ({ children }: { children: ReactNode }) => children;

type MediaProps = {
  tag: 'audio' | 'video';
  src?: string;
  style: Record<string, string>;
  children: ReactNode;
};

/** Rests while something else is heard on its page, or another page covers it. */
function Media({ tag, children, ...look }: MediaProps) {
  const player = useRef<HTMLMediaElement>(null);
  const layer = useLayer();
  useEffect(() => watchPresence(layer, (isThere) => isThere || player.current?.pause()), [layer]);
  const settings = { ref: player, controls: true, playsInline: true, preload: 'metadata' };
  const onPlay = () => layer && pauseOther(layer, player.current!);
  return createElement(tag, { ...settings, ...look, onPlay, onFullscreenChange: onPlay }, children);
}

type LinkTextProps = {
  style: Record<string, string>;
  onTap: () => void;
  children: ReactNode;
};

/** Without an address of its own, so that there is no other way to follow it than a tap. */
const LinkText = ({ onTap, children, style }: LinkTextProps) => (
  // biome-ignore lint/a11y: a button can't run over several lines of a text
  <a style={style} role="link" tabIndex={0} onClick={onTap}>
    {children}
  </a>
);

/** Cells that an element takes up; a table can't be made to grow without end. */
function spans(element: Element) {
  const read = (name: string, most: number) =>
    Math.min(most, Math.max(1, Number.parseInt(element.getAttribute(name) ?? '', 10) || 1));
  return { colSpan: read('colspan', 100), rowSpan: read('rowspan', 1000) };
}

/** The pixels that a cell asks for; its width as `--width`, for whoever lays out the table. */
function cellSize(element: Element) {
  const read = (name: string) => `${Math.min(2000, Number(element.getAttribute(name)) || 0)}px`;
  return { '--width': read('width'), height: read('height') };
}
