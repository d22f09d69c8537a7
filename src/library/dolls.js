// The people of the picture books: flat figures of a few simple forms, so that each book can cut them from its own stuff.
import { circleOutline, ellipse, group, line, path, shape } from "#art";

/**
 * Somebody with the feet at [x, ground]; a child of size 1 is 270 high.
 * @param who { tall: 1 a child, 1.5 a grown-up, 0.8 a little one; skin, hair, cut, scarf, wears, trim, legs, shoes, beard, hat, skirt }
 * @param does { hands: [[x, y], [x, y]] from the feet, mood, turn of the head, look: where the eyes go, left }
 * @param cut { edge: [colour, width] around every form, shadow }
 */
export function doll(x, ground, size, who, does = {}, { edge, shadow } = {}) {
  // Of the colours everybody needs, only `wears` has no default, so a figure must bring it; the
  // sleeves fall back to it as well.
  const { tall = 1, skin = "#F7CDA4", hair = "#3D2B35", style = "short", scarf, wears, trim = "#FFF3DC", legs = "#3F4E86", shoes = "#7C3B3B", beard, hat, skirt = true, pattern, sleeve } = who;
  const { hands = [], mood = "smile", turn = 0, look = [0, 0], left = false } = does;
  // Without `edge` the list holds undefined where the line would be; the lists below likewise
  // count on empty entries being passed over.
  const form = (outline, fill, more) => group([shape(outline, { fill }), edge && line(outline, edge[1], { color: edge[0] })], { ...(shadow ? { shadow } : {}), ...more });
  const round = (cx, cy, r, fill) => form(circleOutline(cx, cy, r), fill);
  // The head shrinks a little as the body grows: 58 for a child, 55 for tall 1.5, 59.2 for tall
  // 0.8. `headOf` repeats these sums, so change both together.
  const r = 58 - (tall - 1) * 6;
  const leg = 46 * tall;
  const trunk = 92 * tall;
  const top = -leg - trunk;
  // 0.82 instead of 1 lets the chin sink into the trunk, which hides the missing neck: for a child
  // the trunk ends at -138 and the head's middle is at about -186.
  const head = top - r * 0.82;
  // The square root keeps tall people slim: tall 1.5 makes the trunk half as long again but only
  // about 1.22 times as wide.
  const wide = (skirt ? 62 : 46) * Math.sqrt(tall);
  const shoulder = 32 * Math.sqrt(tall);
  const body = path`M${-shoulder} ${top + 12}Q0 ${top - 12} ${shoulder} ${top + 12}L${wide} ${-leg + 4}Q0 ${-leg + 26} ${-wide} ${-leg + 4}Z`;
  // Side -1 takes the first hand and 1 the second; a hand not given hangs beside the trunk. Hands
  // are measured before `size` and mirroring, so with `left` the first one shows on the right.
  const arm = (side) => {
    const from = [side * (shoulder - 6), top + 24];
    const to = hands[side < 0 ? 0 : 1] ?? [side * (wide * 0.78 + 4), top + trunk * 0.84];
    const bend = [(from[0] + to[0]) / 2 + side * 12, (from[1] + to[1]) / 2 + 12];
    const way = path`M${from}Q${bend} ${to}`;
    // A step of 13 from the bend through the arm's end: the hand, also 13 in radius, then touches
    // that end with its rim.
    const away = [to[0] - bend[0], to[1] - bend[1]].map((part, _, all) => (part / Math.hypot(...all)) * 13);
    // The wider line lies under the sleeve, so an edge of 5 shows 5 on either side. Without an
    // edge a faint dark veil sets the arm off from a body of the same colour.
    return [
      round(to[0] + away[0], to[1] + away[1], 13, skin),
      edge && line(way, 24 + edge[1] * 2, { color: edge[0] }),
      line(way, 24, { color: sleeve ?? wears }),
      !edge && line(way, 24, { color: "#000000", opacity: 0.08 }),
    ];
  };
  // The leg begins 10 above the hem and ends inside the shoe, so body and shoe cover both its
  // ends.
  const foot = (side) => [
    line(path`M${side * wide * 0.36} ${-leg - 10}V-14`, 20, { color: legs }),
    form(path`M${side * wide * 0.36 - 19} 0Q${side * wide * 0.36 - 18} -24 ${side * wide * 0.36} -24T${side * wide * 0.36 + 19} 0Z`, shoes),
  ];
  const face = [round(0, 0, r, skin), faceOf(r, mood, look)];
  // Drawn around [0, 0] from back to front, then moved to the neck and turned as one. A beard
  // covers the mouth of `faceOf`, so it gets its own, the same in every mood. A scarf takes the
  // place of ears and hair, and its outer edge is added here because `scarfOver` fills without
  // one.
  const heads = group([
    hairBehind(style, r, hair, form, scarf),
    !scarf && [-1, 1].map((side) => round(side * r * 0.98, 6, r * 0.2, skin)),
    face,
    beard && form(path`M${-r * 0.8} ${r * 0.3}Q${-r * 0.3} ${r * 0.42} 0 ${r * 0.34}Q${r * 0.3} ${r * 0.42} ${r * 0.8} ${r * 0.3}Q${r * 0.7} ${r * 1.24} 0 ${r * 1.3}T${-r * 0.8} ${r * 0.3}Z`, beard),
    beard && line(path`M${-r * 0.18} ${r * 0.62}q${r * 0.18} ${r * 0.16} ${r * 0.36} 0`, 5, { color: "#9B3A3A" }),
    scarf ? [scarfOver(r, scarf, form), edge && line(scarfOutline(r), edge[1], { color: edge[0] })] : hairOver(style, r, hair, form),
    hat && group(hat(r, form), { at: [0, -r * 0.5] }),
  ], { at: [0, head], turn });
  const drawing = [
    foot(-1), foot(1),
    form(body, wears),
    pattern && group(pattern, { clip: body }),
    line(path`M${-shoulder * 0.6} ${top + 6}Q0 ${top + 30} ${shoulder * 0.6} ${top + 6}`, 9, { color: trim }),
    arm(-1), arm(1),
    heads,
  ];
  // The negative first number mirrors the whole figure about its feet, with its look and turn.
  return group(drawing, { at: [x, ground], matrix: left ? [-size, 0, 0, size, 0, 0] : [size, 0, 0, size, 0, 0] });
}

/** How high above the feet somebody's head is. */
export const headOf = (tall = 1) => -(46 + 92) * tall - (58 - (tall - 1) * 6) * 0.82;

/**
 * Drawn around the middle of a head of radius r. The look moves the eyes fully but mouth and
 * cheeks less, so the face seems to turn with them.
 */
export function faceOf(r, mood = "smile", [dx, dy] = [0, 0]) {
  const dark = "#3A2430";
  const eye = (side) => {
    const x = side * r * 0.38 + dx;
    const y = r * 0.04 + dy;
    // Up is negative: laughing eyes arch upwards, sleeping ones sag.
    if (mood === "laugh" || mood === "asleep") {
      const rise = mood === "laugh" ? -0.2 : 0.16;
      return line(path`M${x - r * 0.13} ${y}q${r * 0.13} ${r * rise} ${r * 0.26} 0`, r * 0.075, { color: dark });
    }
    return [ellipse(x, y, r * 0.085, r * (mood === "wow" ? 0.13 : 0.11), { fill: dark }), ellipse(x + r * 0.03, y - r * 0.04, r * 0.03, r * 0.03, { fill: "#FFFFFF" })];
  };
  const at = [dx * 0.8, r * 0.4 + dy * 0.6];
  // A mood without an entry here gets open eyes and no mouth.
  const mouths = {
    smile: line(path`M${-r * 0.17} 0q${r * 0.17} ${r * 0.17} ${r * 0.34} 0`, r * 0.07, { color: dark, at }),
    laugh: shape(path`M${-r * 0.24} ${-r * 0.04}Q0 ${r * 0.04} ${r * 0.24} ${-r * 0.04}Q${r * 0.2} ${r * 0.28} 0 ${r * 0.28}T${-r * 0.24} ${-r * 0.04}Z`, { fill: "#A93A48", at }),
    wow: ellipse(at[0], at[1] + r * 0.05, r * 0.1, r * 0.13, { fill: "#A93A48" }),
    sad: line(path`M${-r * 0.15} ${r * 0.1}q${r * 0.15} ${-r * 0.15} ${r * 0.3} 0`, r * 0.07, { color: dark, at }),
    asleep: line(path`M${-r * 0.1} 0q${r * 0.1} ${r * 0.1} ${r * 0.2} 0`, r * 0.06, { color: dark, at }),
  };
  return [
    [-1, 1].map((side) => ellipse(side * r * 0.6 + dx * 0.6, r * 0.3, r * 0.16, r * 0.1, { fill: "#F07A6A", opacity: 0.5 })),
    eye(-1), eye(1),
    mouths[mood],
    mood === "sad" && ellipse(r * 0.5 + dx, r * 0.3, r * 0.06, r * 0.1, { fill: "#7EC3EE" }),
  ];
}

function hairBehind(style, r, hair, form, scarf) {
  // The scarf goes first, whatever the hair style.
  if (scarf) return form(path`M${-r * 1.1} ${r * 0.2}Q${-r * 1.3} ${r * 1.3} ${-r * 0.8} ${r * 1.5}H${r * 0.8}Q${r * 1.3} ${r * 1.3} ${r * 1.1} ${r * 0.2}Z`, scarf);
  if (style === "bob") return form(path`M${-r * 1.16} ${-r * 0.1}C${-r * 1.2} ${-r * 1.4} ${r * 1.2} ${-r * 1.4} ${r * 1.16} ${-r * 0.1}Q${r * 1.3} ${r * 0.8} ${r * 0.9} ${r * 0.86}H${-r * 0.9}Q${-r * 1.3} ${r * 0.8} ${-r * 1.16} ${-r * 0.1}Z`, hair);
  if (style === "bunches") return [-1, 1].map((side) => form(circleOutline(side * r * 1.28, -r * 0.1, r * 0.42), hair));
  // Four beads a side, shrinking from 0.26 to 0.17 of r on the way down.
  if (style === "braids") return [-1, 1].map((side) => [0, 1, 2, 3].map((i) => form(circleOutline(side * r * (1.02 + i * 0.05), r * (0.5 + i * 0.36), r * (0.26 - i * 0.03)), hair)));
  if (style === "bun") return form(circleOutline(0, -r * 1.16, r * 0.4), hair);
  return undefined;
}

function hairOver(style, r, hair, form) {
  if (style === "bald") return undefined;
  if (style === "wreath") return [-1, 1].map((side) => form(circleOutline(side * r * 0.96, -r * 0.12, r * 0.26), hair));
  const fringe = style === "short" || style === "curls"
    ? path`Q${r * 0.7} ${-r * 0.62} ${r * 0.1} ${-r * 0.6}Q${-r * 0.5} ${-r * 0.4} ${-r * 1.04} ${-r * 0.06}Z`
    : path`Q${r * 0.6} ${-r * 0.36} 0 ${-r * 0.74}Q${-r * 0.6} ${-r * 0.36} ${-r * 1.04} ${-r * 0.06}Z`;
  return form(path`M${-r * 1.04} ${-r * 0.06}C${-r * 1.1} ${-r * 1.38} ${r * 1.1} ${-r * 1.38} ${r * 1.04} ${-r * 0.06}${fringe}`, hair);
}

const scarfOutline = (r) => path`M0 ${-r * 1.18}C${r * 1.5} ${-r * 1.2} ${r * 1.4} ${r * 1.1} 0 ${r * 1.22}C${-r * 1.4} ${r * 1.1} ${-r * 1.5} ${-r * 1.2} 0 ${-r * 1.18}Z`;

/**
 * The hole lets the face, drawn earlier, show through; the two tails hang below the chin.
 */
function scarfOver(r, color, form) {
  const opening = path`M0 ${-r * 0.74}C${r * 0.96} ${-r * 0.7} ${r * 1.0} ${r * 0.66} 0 ${r * 0.92}C${-r * 1.0} ${r * 0.66} ${-r * 0.96} ${-r * 0.7} 0 ${-r * 0.74}Z`;
  return [group(shape(scarfOutline(r), { fill: color }), { hole: opening }), form(path`M0 ${r * 1.0}L${-r * 0.4} ${r * 1.6}L0 ${r * 1.44}L${r * 0.4} ${r * 1.6}Z`, color)];
}
