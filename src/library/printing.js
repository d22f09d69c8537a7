// How the picture books are printed. Each has a title page, pictures over both pages, and an end: with the usual six
// pictures that is fourteen pages of 800 × 900, of which "1" lies on the left when the book is opened.
import { readFileSync } from "node:fs";
import { backdrop, banner, box, boxOutline, circle, gradient, group, measure, once, piece, shape, sprite, text, tones } from "#art";

const wide = 1600;
const high = 900;
const page = 800;

const living = [];

/**
 * Something on a picture that hops at a touch and is heard. Nothing lies in front of it; what lies across the fold stays still.
 */
export function alive(sound, drawing) {
  const markup = group(drawing);
  living.push({ markup, sound });
  return markup;
}

/**
 * All pictures of a book, and where on them something lives.
 * @param ground what isn't printed, such as white paper
 * @param url the import.meta.url of its drawings, beside which its lines.tsv lies
 * @param press how it is printed: gets a drawing and its size
 * @param title [drawing of 800 × 900, words]
 * @param spreads six or more times [drawing of 1600 × 900, words]
 * @param end [drawing of 800 × 900, words]
 * @param cloth [colour of the cover, one motif around [0, 0], 100 wide]
 * Words are { at: [middle, top], size, color, reach: the widest line, behind: draws what they stand on, from a box }.
 * They keep to one page: nobody reads across the fold.
 */
export function printed(url, { ground, press = (drawing) => drawing, title, spreads, end, cloth, poster, ink = "#3B2A5E" }) {
  const story = storyOf(url);
  const leaf = ([drawing, words], number, size) => [ground?.(size[0]), press(drawing, size), words && wordsOf(story[number], { color: ink, ...words })];
  const single = (content, number) => backdrop(leaf(content, number, [page, high]), { size: [page, high] });
  const half = (drawing, from) => backdrop(group(drawing, { at: [-from, 0] }), { size: [page, high] });
  const pictures = { 1: single(title, 1) };
  const whole = spreads.map((spread, i) => leaf(spread, i + 2, [wide, high]));
  whole.forEach((drawing, i) => {
    pictures[i * 2 + 2] = half(drawing, page);
    pictures[i * 2 + 3] = half(drawing, 0);
  });
  pictures[spreads.length * 2 + 2] = single(end, spreads.length + 2);
  const things = [[title[0], page, 0], ...spreads.map(([drawing]) => [drawing, wide, 0]), [end[0], page, page]].flatMap(([drawing, width, from], number) => {
    const whole = group(drawing);
    return living.filter(({ markup }) => whole.includes(markup)).flatMap(({ markup, sound }, i) => {
      const [left, top, right, bottom] = measure(markup).map((edge, side) => Math.min(Math.max(edge + (side < 2 ? -14 : 14), 0), side % 2 ? high : width));
      const isAcrossFold = left + from < page + 45 && right + from > page - 45;
      if (isAcrossFold) return [];
      const name = `thing-${number}-${i + 1}`;
      const size = [right - left, bottom - top].map(Math.ceil);
      pictures[name] = piece([Math.floor(left), Math.floor(top), ...size], press(markup, [width, high]), { bleeds: true });
      return [[number, name, Math.floor(left) + size[0] / 2 + from, Math.floor(top) + size[1] / 2, sound].join("\t")];
    });
  });
  const front = bound(leaf(title, 1, [page, high]), cloth);
  const others = {
    lining: backdrop(pattern(cloth, [page, high], 0.6), { size: [page, high] }),
    // The book lies on a pale cloth of its own colour, and its shadow with it.
    table: backdrop([pattern(cloth, [1920, 1080], 0.8), box(0, 0, 1920, 1080, { fill: "#FFF4E2", opacity: 0.66 }), once(box(140, 40, 1656, 950, { corner: 40, fill: "#1B1030", opacity: 0.5, blur: 18 }))], { size: [1920, 1080] }),
    cover: sprite(400, 460, group(front, { at: [-184, -210], scale: 0.45 })),
    icon: sprite(150, 150, group(front, { at: [-58, -66], scale: 0.143 })),
    banner: banner(
      [group(front, { at: [64, 46], scale: 0.34, turn: -4 }), poster],
      { behind: [box(0, 0, 640, 400, { color: cloth[0] }), group(pattern(cloth, [1280, 800], 0.4), { scale: 0.5 })] },
    ),
  };
  return {
    pictures: { ...pictures, ...others },
    texts: { "things.tsv": ["# opening, picture, its middle on both pages, sound: written by ./dev art", ...things, ""].join("\n") },
  };
}

/** What is read aloud, as it is printed: without short vowels, and with marks around what somebody says. */
function storyOf(url) {
  const pages = {};
  for (const row of readFileSync(new URL("lines.tsv", url), "utf8").split("\n")) {
    if (!row.trim() || row.startsWith("#")) continue;
    const [name, speaker, line] = row.split("\t");
    const words = line.replace(/( …)+$/, "").replace(/[\u064B-\u0652]/g, "").trim();
    pages[name] = [...(pages[name] ?? []), speaker.startsWith("narrator") ? words : `«${words}»`];
  }
  pages[1] = [pages[1][0].replace(/\.$/, "")];
  return Object.fromEntries(Object.entries(pages).map(([name, lines]) => [name, lines.join(" ")]));
}

/** In lines of about the same length, each no wider than `reach`. */
export function wordsOf(words, { at: [x, y], size = 38, color, reach = 560, weight = 700, behind }) {
  const most = reach / (size * 0.45);
  const count = Math.ceil(words.length / most);
  const lines = [""];
  for (const word of words.split(" ")) {
    const longer = `${lines.at(-1)} ${word}`.trim();
    const isFull = longer.length - word.length / 2 > words.length / count && lines.length < count;
    if (isFull && lines.at(-1)) lines.push(word);
    else lines[lines.length - 1] = longer;
  }
  const height = lines.length * size * 1.5;
  return [
    behind?.(x - reach / 2 - size, y - size * 0.6, reach + size * 2, height + size * 1.2),
    lines.map((line, i) => text(line, x, y + (i * 1.5 + 1.06) * size, size, { color, weight })),
  ];
}

/** The other way round, for drawings without words. */
export const facingLeft = (drawing, x = 0, y = 0) => group(drawing, { matrix: [-1, 0, 0, 1, x, y] });

/** Stars, but none among the words: in Persian, a dot makes another letter. `clear` is [x, y, width, height]. */
export function stars(width, height, count, color, [x, y, wide, tall] = width > page ? [860, 30, 660, 240] : [60, 30, 680, 240]) {
  return scattered(count, 3)
    .map(([a, b, c]) => [a * width, b * height, 1.4 + c * 3.4])
    .filter(([left, top]) => left < x || left > x + wide || top < y || top > y + tall)
    .map(([left, top, radius]) => circle(left, top, radius, { fill: color }));
}

/** The same places each time: numbers from 0 to 1 that look like chance. */
export function scattered(count, seed = 1) {
  const part = (i, step) => (((i + seed) * step) % 1 + 1) % 1;
  return Array.from({ length: count }, (_, i) => [part(i, 0.754877), part(i, 0.56984), part(i, 0.38196)]);
}

function pattern([color, motif], [width, height], opacity) {
  const { base, deep } = tones(color);
  const rows = Math.ceil(height / 110) + 1;
  const columns = Math.ceil(width / 130) + 1;
  return [
    box(0, 0, width, height, { fill: gradient([base, deep], [0, 0], [1, 1]) }),
    Array.from({ length: rows * columns }, (_, i) => {
      const row = Math.floor(i / columns);
      return group(motif, { at: [(i % columns) * 130 + (row % 2) * 65, row * 110], scale: 0.62, opacity });
    }),
  ];
}

/** The closed book: its spine is on the right. [0, 0] is the upper left, 800 × 900. */
function bound(drawing, [color]) {
  const { light, base, deep, edge } = tones(color);
  const outline = boxOutline(0, 0, 800, 900, 26);
  return [
    shape(outline, { fill: edge, at: [9, 12], shadow: 12 }),
    shape(outline, { fill: gradient([light, base, deep], [0, 0], [1, 1]), light: { depth: 8, shade: 0.25, rim: 0.4 } }),
    group(group(drawing, { clip: boxOutline(0, 0, 800, 900, 18) }), { at: [34, 58], scale: 0.87 }),
    box(744, 0, 10, 900, { fill: edge, opacity: 0.35, blur: 3 }),
    box(756, 0, 4, 900, { fill: "#FFFFFF", opacity: 0.4 }),
  ];
}
