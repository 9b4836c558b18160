import { type TextStyleName, textStyles } from '#platform/look/text-styles';
import type {
  ClipChild,
  InputChild,
  ListChild,
  LoaderChild,
  PictureChild,
  ShapeChild,
  TextChild,
} from '#platform/ui/design-data';
import type { Flow, Leaf, Look, Place, UnplacedChild } from '../element';
import { stack } from './flows';
import { runTimeLook, splitPlace } from './properties';

/** Options of an element: those of its kind, its position and its look. */
type Options<Child, Given extends PropertyKey = never> = Place &
  Look &
  Omit<Child, Given | 'kind' | 'name' | 'box' | 'growth' | 'shownOn' | 'changes'>;

/** Functions that take an optional name before the content: `text('标题')`, `text('lb_title', '标题')`. */
export interface Named<Properties, Result = Leaf> {
  (content: string, properties?: Properties): Result;
  (name: string, content: string, properties?: Properties): Result;
}

export function named<Properties extends object, Result>(
  make: (name: string | undefined, content: string, properties: Properties) => Result,
): Named<Properties, Result> {
  return (first: string, second?: string | Properties, third?: Properties) =>
    typeof second === 'string'
      ? make(first, second, third ?? ({} as Properties))
      : make(undefined, first, second ?? ({} as Properties));
}

function leaf(
  child: UnplacedChild,
  name: string | undefined,
  properties: Place & Look & Partial<UnplacedChild>,
): Leaf {
  const [place, rest] = splitPlace(properties);
  return {
    kind: 'leaf',
    place,
    child: { ...child, ...(name && { name }), ...runTimeLook(rest) } as UnplacedChild,
  };
}

// ---- Texts

type TextOptions = Options<TextChild, 'text' | 'style'>;
type TextForm = Named<TextOptions>;

const inStyle = (style: TextStyleName): TextForm =>
  named((name, text, properties) => {
    const sample = isSample(name, text, properties) && { sample: true };
    return leaf({ kind: 'text', text, style, ...sample }, name, properties);
  });

/**
 * Returns whether a text is example data that players must not see before code replaces it: names, numbers and
 * `{variables}` in named texts. On buttons only prices count, since 招募10次 is a real title. Texts that a controller's
 * page sets never count.
 */
function isSample(name: string | undefined, content: string, { when = {} }: TextOptions): boolean {
  const isPaged = Object.values(when).some(pages => Object.values(pages).some(page => 'text' in page));
  const isOwn = name === 'title' ? /[¥￥]|\d(元|刷新|购买)/ : /\d|拔山客|常山|\{\w+\}/;
  return !!name && !isPaged && isOwn.test(content.replace(/\[.*?\]|<.*?>/g, ''));
}

/**
 * A text in the style `body`. The skin's other styles are `text.title`, `text.value` and so on. With a `width`, a
 * `grow` or two opposite edges the text shrinks to fit, or wraps with `fit: 'wrap'`. Any other text is as wide as its
 * content.
 *
 * ```ts
 * text.strong('text_name', '拔山客')
 * ```
 */
export const text = Object.defineProperties(
  inStyle('body'),
  Object.fromEntries(
    (Object.keys(textStyles) as TextStyleName[]).map(style => [style, { value: inStyle(style) }]),
  ),
) as TextForm & Readonly<Record<TextStyleName, TextForm>>;

/** A text that wraps and fills the width of its column. */
export const paragraph: TextForm = named((name, content, properties) =>
  leaf({ kind: 'text', text: content, style: 'body' }, name, { fit: 'wrap', self: 'stretch', ...properties }),
);

type InputOptions = Options<InputChild, 'prompt' | 'style'> & { style?: TextStyleName };

/** A text field with a placeholder. */
export function input(name: string, prompt: string, properties: InputOptions = {}): Flow {
  const { style = 'body', ...rest } = properties;
  const [place, more] = splitPlace(rest);
  const field = leaf({ kind: 'input', prompt, style }, name, {
    left: 18,
    right: 18,
    top: 4,
    bottom: 4,
    ...more,
  });
  return stack({ height: 60, skin: 'input', ...place }, [field]);
}

// ---- Pictures

/** A picture by its name or path. */
export const picture: Named<Options<PictureChild, 'icon'>> = named((name, icon, properties) =>
  leaf({ kind: 'picture', icon }, name, properties),
);

/** A picture that fits into a square with the side `size`. */
export const icon: Named<Options<PictureChild, 'icon'> & { size?: number }> = named(
  (name, address, { size = 40, ...properties }) =>
    leaf({ kind: 'picture', icon: address }, name, {
      width: size,
      height: size,
      fit: 'contain',
      ...properties,
    }),
);

/** A placeholder for a picture or component whose address code sets. */
export function loader(name: string, properties: Partial<Options<LoaderChild>> = {}): Leaf {
  return leaf({ kind: 'loader', url: '', fit: 'contain' }, name, properties);
}

export function clip(name: string, source: string, properties: Options<ClipChild, 'clip'> = {}): Leaf {
  return leaf({ kind: 'clip', clip: source }, name, properties);
}

/** A style of the skin, such as a background or a line. */
export function shape(
  skin: ShapeChild['skin'],
  properties: Options<ShapeChild, 'skin'> & { name?: string } = {},
): Leaf {
  const { name, ...rest } = properties;
  return leaf({ kind: 'shape', skin }, name, rest);
}

// ---- Other components

/** A component of another file, by its address. Default size: as designed. */
export function use(name: string, url: string, properties: Place & Look & UseOptions = {}): Leaf {
  return leaf({ kind: 'component', url }, name, properties);
}

interface UseOptions {
  title?: string;
  icon?: string;
  /** Controller and page that a tap selects. */
  picks?: readonly [controller: string, page: string];
}

/**
 * A list of components, one for each item of its data.
 *
 * ```ts
 * list('list_rank', 'ui://示例/组件_军功榜_行', { grow: 1, gap: 8 })
 * ```
 */
export function list(name: string, item: string, properties: Options<ListChild, 'item'> = {}): Leaf {
  return leaf({ kind: 'list', item }, name, properties);
}
