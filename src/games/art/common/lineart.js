// What drawings to colour are made of: white forms with a black line, which hide what lies behind them. Only the lines are
// baked, so every area must be closed.
import { circle, circleOutline, ellipse, group, line, linesOnly, shape } from "#art";

const ink = "#000000";
const white = "#FFFFFF";

/** @param width of the lines */
export function pen(width) {
  const form = (outline, look) => group([shape(outline, { fill: white }), line(outline, width, { color: ink })], look);
  const stroke = (outline, look) => line(outline, width, { color: ink, ...look });
  const dot = (x, y, radius) => circle(x, y, radius, { fill: ink });
  const round = (x, y, radius, look) => form(circleOutline(x, y, radius), look);
  const oval = (x, y, wide, high, look) => form(ovalOutline(x, y, wide, high), look);
  const eye = (x, y, radius) => [round(x, y, radius), dot(x + radius * 0.18, y + radius * 0.12, radius * 0.46), circle(x, y - radius * 0.1, radius * 0.14, { fill: white })];
  const bean = (x, y, size, look) => ellipse(x, y, size, size * 1.25, { fill: ink, ...look });
  const eyes = (x, y, apart, size = 10) => [-apart, apart].map((to) => [bean(x + to, y, size), circle(x + to - size * 0.3, y - size * 0.5, size * 0.32, { fill: white })]);
  // What is joined has one line around all of it: a body with its legs.
  const lump = (outline) => ({ edge: line(outline, width * 2, { color: ink }), skin: shape(outline, { fill: white }) });
  const limb = (way, wide) => ({ edge: line(way, wide + width * 2, { color: ink }), skin: line(way, wide, { color: white }) });
  const joined = (parts, look) => group([parts.map(({ edge }) => edge), parts.map(({ skin }) => skin)], look);
  return { form, stroke, dot, round, oval, eye, eyes, bean, lump, limb, joined };
}

export const ovalOutline = (x, y, wide, high) => `M${x - wide} ${y}a${wide} ${high} 0 1 1 ${wide * 2} 0a${wide} ${high} 0 1 1 ${-wide * 2} 0Z`;

export const inside = (outline, drawing) => group(drawing, { clip: outline });

/** A half, and the same in a mirror that stands at x. */
export const both = (x, half) => [group(half), group(half, { matrix: [-1, 0, 0, 1, x * 2, 0] })];

export const around = (count, place) => Array.from({ length: count }, (_, i) => place((i * 2 * Math.PI) / count, i));

export { linesOnly };
