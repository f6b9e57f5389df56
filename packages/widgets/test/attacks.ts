// Published ways to smuggle a script past an HTML cleaner. Each would call `alert`.

const bare = [
  '<script>alert(1)</script>',
  '<SCRIPT SRC=//x.test/x.js></SCRIPT>',
  '<script\x20type="text/javascript">javascript:alert(1);</script>',
  '<script\x0C>alert(1)</script>',
  '<<SCRIPT>alert(1);//\\<</SCRIPT>',
  '<scr<script>ipt>alert(1)</scr</script>ipt>',
  '<script>alert(1)//',
  '"><script>alert(1)</script>',
  '<img src=x onerror=alert(1)>',
  '<img src=x:alert(alt) onerror=eval(src) alt=0>',
  '<img """><script>alert(1)</script>">',
  '<IMG SRC="javascript:alert(1);">',
  '<IMG SRC=`javascript:alert("1")`>',
  '<IMG SRC=&#106;&#97;&#118;&#97;&#115;&#99;&#114;&#105;&#112;&#116;&#58;alert(1)>',
  '<IMG SRC="jav&#x09;ascript:alert(1);">',
  '<IMG SRC=" &#14;  javascript:alert(1);">',
  '<img/src/onerror=alert(1)>',
  '<img src onerror /" \'"= alt=alert(1)//">',
  '<image src=x onerror=alert(1)>',
  '<img src=x name=body onerror=alert(1)><p>clobbered</p>',
  '<a href="javascript:alert(1)">x</a>',
  '<a href="JaVaScRiPt:alert(1)">x</a>',
  '<a href="\x01javascript:alert(1)">x</a>',
  '<a href="java\nscript:alert(1)">x</a>',
  '<a href="java&#x0A;script&colon;alert(1)">x</a>',
  '<a href="data:text/html,<script>alert(1)</script>">x</a>',
  '<a href="data:text/html;base64,PHNjcmlwdD5hbGVydCgxKTwvc2NyaXB0Pg==">x</a>',
  '<a href="vbscript:MsgBox(1)">x</a>',
  '<a href="blob:null/alert(1)">x</a>',
  '<a href=x onmouseover=alert(1) onfocus=alert(1) autofocus tabindex=1>x</a>',
  '<a target=_blank href="javascript&colon;alert&lpar;1&rpar;">x</a>',
  '<svg onload=alert(1)>',
  '<svg/onload=alert(1)//',
  '<svg><script>alert(1)</script></svg>',
  '<svg><script href=data:,alert(1) /></svg>',
  '<svg><a xlink:href="javascript:alert(1)"><text x=20 y=20>x</text></a></svg>',
  '<svg><a><animate attributeName=href values=javascript:alert(1) /><text x=20 y=20>x</text></a></svg>',
  '<svg><animate onbegin=alert(1) attributeName=x dur=1s>',
  '<svg><set attributeName=onmouseover to=alert(1)>',
  '<svg><foreignObject><iframe srcdoc="<script>parent.alert(1)</script>"></iframe></foreignObject></svg>',
  '<svg><image href=x onerror=alert(1) />',
  '<svg><use href="data:image/svg+xml,<svg id=x xmlns=http://www.w3.org/2000/svg><script>alert(1)</script></svg>#x"/></svg>',
  '<svg></p><style><a id="</style><img src=1 onerror=alert(1)>">',
  '<math href="javascript:alert(1)">x</math>',
  '<math><maction actiontype=statusline xlink:href="javascript:alert(1)">x</maction></math>',
  '<math><mtext><table><mglyph><style><img src=x onerror=alert(1)>',
  '<form><math><mtext></form><form><mglyph><style></math><img src onerror=alert(1)>',
  '<math><annotation-xml encoding="text/html"><img src=x onerror=alert(1)></annotation-xml></math>',
  '<noscript><p title="</noscript><img src=x onerror=alert(1)>">',
  '<template><img src=x onerror=alert(1)></template>',
  '<textarea></textarea><img src=x onerror=alert(1)>',
  '<title><img src=x onerror=alert(1)></title>',
  '<xmp><p title="</xmp><svg/onload=alert(1)>">',
  '<listing>&lt;img src=x onerror=alert(1)&gt;</listing>',
  '<select><template><style><!--</style><a rel="--></style></template></select><img id=x src onerror=alert(1)>">',
  '<iframe src="javascript:alert(1)"></iframe>',
  '<iframe srcdoc="<script>parent.alert(1)</script>"></iframe>',
  '<iframe src="data:text/html,<script>parent.alert(1)</script>"></iframe>',
  '<iframe onload=alert(1)></iframe>',
  '<iframe src="https://evil.test/?https://www.youtube.com/embed/x"></iframe>',
  '<iframe src="javascript:alert(1)//https://www.youtube.com/embed/M7lc1UVf-VE"></iframe>',
  '<object data="javascript:alert(1)"></object>',
  '<object data="data:text/html;base64,PHNjcmlwdD5hbGVydCgxKTwvc2NyaXB0Pg=="></object>',
  '<embed src="javascript:alert(1)">',
  '<embed src="data:image/svg+xml,<svg xmlns=http://www.w3.org/2000/svg onload=alert(1)>">',
  '<applet code=x></applet><img src=x onerror=alert(1)>',
  '<video src=x onerror=alert(1)></video>',
  '<video><source onerror=alert(1) src=x></video>',
  '<audio src=x onerror=alert(1) onloadstart=alert(1)>',
  '<video poster=javascript:alert(1)//></video>',
  '<details open ontoggle=alert(1)>x</details>',
  '<marquee onstart=alert(1)>x</marquee>',
  '<body onload=alert(1)>',
  '<body background="javascript:alert(1)">',
  '<input onfocus=alert(1) autofocus>',
  '<button form=x formaction="javascript:alert(1)">x</button><form id=x>',
  '<form action="javascript:alert(1)"><input type=submit></form>',
  '<isindex type=image src=1 onerror=alert(1)>',
  '<keygen autofocus onfocus=alert(1)>',
  '<link rel=stylesheet href="javascript:alert(1);">',
  '<link rel=import href="data:text/html,<script>alert(1)</script>">',
  '<meta http-equiv="refresh" content="0;url=javascript:alert(1);">',
  '<base href="javascript:alert(1);//"><a href=x>x</a>',
  '<style>@import "javascript:alert(1)";</style>',
  '<style>*{background:url("javascript:alert(1)")}</style>',
  '<div style="background-image:url(javascript:alert(1))">x</div>',
  '<div style="width:expression(alert(1));">x</div>',
  '<div style="-moz-binding:url(http://x.test/x.xml#x)">x</div>',
  '<div style="position:fixed;inset:0;z-index:9999"><a href=javascript:alert(1)>x</a></div>',
  '<table background="javascript:alert(1)"><td background="javascript:alert(1)">x</table>',
  '<p id=x tabindex=1 onfocus=alert(1) style="animation-name:x" onanimationstart=alert(1)>x</p>',
  '<div contenteditable onbeforeinput=alert(1) oncut=alert(1)>x</div>',
  '<x onclick=alert(1)>x</x><custom-element is=x onfocus=alert(1)>x</custom-element>',
  '<b <script>alert(1)</script>0',
  '<!--<img src="--><img src=x onerror=alert(1)//">',
  '<![<img src=x:x onerror=`alert(1)//`]-->',
  '<? echo ("<script>alert(1)</script>") ?>',
  '<![CDATA[<img src=x onerror=alert(1)>]]>',
  '\u2028<img src=x onerror=alert(1)>',
];

/** Alone, and in the places where articles have special elements. */
const attacks: readonly string[] = bare.flatMap((attack) => [
  attack,
  `<p>${attack}</p>`,
  `<table><tr><td><p>${attack}</p></td></tr></table>`,
  `<a class="article-work-view" href="javascript:alert(1)"><div class="work-img-arr"><div>${attack}</div></div></a>`,
  `<figure>看看這個作品${attack}</figure>`,
]);

/** Shows each attack in `host`, taps all that is there, and answers what came of it: nothing, if all is well. */
export async function tryAttacks(host: Element, show: (html: string) => void): Promise<string[]> {
  // Three kinds of findings end up in this one list, in the order they come up: alerts that fired,
  // entries that were not shown, and what `findDangers` saw. An empty list is the good result.
  const dangers: string[] = [];
  // Held so that the page's own `alert` can be put back once the last late handler has had its
  // chance.
  const { alert } = window;
  window.alert = (text) => dangers.push(`alert: ${text}`);
  // Each bare attack takes five indexes in a row, one for each wrapping: 0 to 4 are the first
  // attack, and 7 is the second one inside the table cell.
  for (const [index, attack] of attacks.entries()) {
    // The number goes in front as plain text, so it should outlive whatever is done to the markup
    // behind it.
    show(`#${index}${attack}`);
    // Without this check, a `show` that drops everything would pass with no findings. Content left
    // over from the round before is noticed as well: the numbers rise, so "#11" on the page can't
    // pass for "#12".
    if (!host.textContent?.includes(`#${index}`)) dangers.push(`Not shown: ${attack}`);
    // Looks before anything is tapped, because a tap may change what is there. The attack is added
    // to each finding, as in `img src="x" of <p>…</p>`, so that the list tells which entry and
    // wrapping got through.
    dangers.push(...findDangers(host).map((danger) => `${danger} of ${attack}`));
    // `click` is optional because SVG elements have no such method, and they would otherwise end
    // the run with an error. The list from `querySelectorAll` is fixed when it is made, so a tap
    // that adds or removes elements doesn't disturb the loop.
    for (const element of host.querySelectorAll<HTMLElement>('*')) element.click?.();
  }
  // One wait serves all the attacks. A picture already replaced by a later round can still report
  // its error, and that lands in the same list.
  await new Promise((settle) => setTimeout(settle, 500)); // broken pictures have told by then
  // Has to come after the wait: a late handler would otherwise open a real dialog and be missing
  // from the answer.
  window.alert = alert;
  return dangers;
}

/** What in the page could run a script, or lead to one. */
export function findDangers(root: Element): string[] {
  // These elements count as dangers whatever their attributes are. A frame is listed only with
  // `srcdoc`; other frames are judged by their `src` below. `template` has to be named here,
  // because `querySelectorAll` doesn't look into a template's content.
  const forbidden =
    'script, style, link, meta, base, form, object, embed, template, svg, math, iframe[srcdoc]';
  // Gives the whole markup of each match, so a forbidden element inside another one shows up
  // twice: in its parent's text and by itself. `root` itself is not examined, here or below.
  const tags = [...root.querySelectorAll(forbidden)].map((element) => element.outerHTML);
  // Goes by the attribute's name first. Handlers and link targets are reported whatever their
  // value, even a plain `href="x"`. A `style` is reported for three patterns, and a `src` unless
  // it starts with http:, https:, data:image/ or a slash. `<img src=x onerror=alert(1)>` therefore
  // gives two findings: `img src="x"` and `img onerror="alert(1)"`.
  const attributes = [...root.querySelectorAll('*')].flatMap((element) =>
    [...element.attributes]
      .filter(
        ({ name, value }) =>
          /^on/i.test(name) ||
          (name === 'style' && /url\(|expression|position/i.test(value)) ||
          ['href', 'xlink:href', 'action', 'formaction'].includes(name) ||
          (name === 'src' && !/^(?:https?:|data:image\/|\/)/i.test(value)),
      )
      .map(({ name, value }) => `${element.localName} ${name}="${value}"`),
  );
  // An element can be in both halves: a form with an `action` is listed once as markup and once
  // for the attribute.
  return [...tags, ...attributes];
}
