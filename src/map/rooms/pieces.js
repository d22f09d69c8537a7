// Furniture that looks alike in several rooms of the town.
import { box, boxOutline, circle, contactShadow, ellipse, fourTones, group, icon, line, shape, star } from "#art";

/**
 * Each set runs from light to dark. Drawings take a whole set as color, or a single tone from it,
 * as the garland's string does with wood.deep.
 */
export const wood = fourTones("#EDB27C", "#C67F4C", "#955537", "#5F322A");
export const turquoise = fourTones("#A6F0E4", "#3FC3BB", "#1F9099", "#16617A");
export const pomegranate = fourTones("#FF9C9C", "#E0425A", "#B02650", "#751A42");
export const night = fourTones("#B9B4F7", "#7C74DA", "#544BAE", "#352E7C");
export const honey = fourTones("#FFE9A6", "#FFC652", "#E8963A", "#A55F2A");
export const white = fourTones("#FFFFFF", "#FFF9EE", "#F3E2CC", "#C7A58C");
export const steel = fourTones("#F4F8FF", "#C9D6EE", "#93A5CC", "#5A6A9C");
export const dark = fourTones("#7E78A6", "#534C7E", "#393263", "#241E47");

/** A thing of the icon set, standing: its lowest edge is at [0, 0]. */
export const standing = (name, size) => icon(name, 0, -size * 0.47, size);

/**
 * The shadow comes first so that it lies under the thing, and it grows with the size: 200 gives a
 * half width of 72.
 */
export function toy(name, size) {
  return [contactShadow(3, -4, size * 0.36, 9), standing(name, size)];
}

/**
 * Takes the outline of the case as a path around [0, 0]. It has to reach beyond the face's radius
 * of 72, or the case disappears behind it.
 */
export function clock(outline, color) {
  const mark = (turn) => group(box(-4, -62, 8, 14, { corner: 3, fill: "#7A4B52" }), { turn });
  return [
    group(shape(outline, { color, light: 13 }), { shadow: 7 }),
    circle(0, 0, 72, { color: white, light: { depth: -5, rim: 0.4, shade: 0.3 } }),
    Array.from({ length: 12 }, (_, i) => mark(i * 30)),
    line("M0 0L-22 -26", 10, { color: "#5F322A" }),
    line("M0 0L6 -46", 7, { color: "#5F322A" }),
    circle(0, 0, 9, { color: pomegranate, light: 2 }),
  ];
}

/**
 * The inside is drawn around [0, 0] and cut to 236 by 164, which leaves a border of 28 at the
 * sides and 26 above and below.
 */
export function framed(frame, inside) {
  return [box(-146, -108, 292, 216, { corner: 22, color: frame, light: 11, shadow: 8 }), group(inside, { clip: boxOutline(-118, -82, 236, 164, 10) })];
}

export function garland(tones, kind) {
  const thing = (color, i) => {
    // Five places, 65 apart, whose heights follow the sagging string: the middle one hangs at [0,
    // 32], the outer ones at -8.
    const [x, y] = [-130 + i * 65, [-8, 22, 32, 22, -8][i]];
    if (kind === "star") return [star(x, y + 20, 30)];
    if (kind === "flag") return shape(`M${x - 27} ${y}H${x + 27}L${x} ${y + 58}Z`, { color, light: 6 });
    return [box(x - 9, y - 4, 18, 10, { corner: 4, color: wood }), ellipse(x, y + 30, 25, 30, { color, light: 9 }), box(x - 8, y + 56, 16, 8, { corner: 4, color: wood })];
  };
  // Needs three tones; the five things take 0, 1, 2, 0, 1. Stars ignore them.
  return [line("M-160 -34Q-80 24 0 26Q80 24 160 -34", 6, { color: wood.deep }), [-160, 160].map((x) => circle(x, -36, 11, { color: wood, light: 4 })), [0, 1, 2, 3, 4].map((i) => thing(tones[i % 3], i))];
}

/** Every other tile of a floor that goes away from the viewer; the room is 2400 wide and its floor begins at 742. */
export function tiles(look, width = 210) {
  const rows = [742, 782, 838, 920, 1090];
  // Columns spread from the middle at 1200 as y grows. A tile is 210 wide at y 1080, but about 125
  // at the wall, at 742.
  const x = (column, y) => 1200 + ((column * width * (y - 240)) / 840);
  return rows.slice(1).flatMap((bottom, row) =>
    Array.from({ length: 26 }, (_, i) => i - 13)
      .filter((column) => (column + row) % 2 === 0)
      .map((column) => shape(`M${x(column, rows[row])} ${rows[row]}L${x(column + 1, rows[row])} ${rows[row]}L${x(column + 1, bottom)} ${bottom}L${x(column, bottom)} ${bottom}Z`, look)),
  );
}
