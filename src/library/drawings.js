// The library: the room where the books stand, and what every book needs.
import { backdrop, banner, box, boxOutline, circle, circleOutline, colors, ellipse, fourTones, glow, gradient, group, heartOutline, hill, icon, line, mascot, once, path, prop, shape, sprite } from "#art";

/**
 * The stem and the head share one colour, and the drawing stays within half of 70 by 90 on either
 * side of [0, 0].
 */
const note = (color) => sprite(70, 90, [line("M6 26V-30Q26 -24 30 -4", 7, { color }), ellipse(-6, 28, 14, 10, { fill: color, turn: -18 })]);

const oak = fourTones("#F2BE84", "#D08E55", "#A9683F", "#6E3F30");
const green = fourTones("#5E9C86", "#3A7768", "#285A55", "#173F42");

// A tall bookcase with a painted crown; the books stand on its two boards.
function bookcase(x, y, width, height) {
  // The upper faces of the boards. The room calls this with y 120, which puts them at 538 and 928;
  // whatever stands on them has to follow if they move.
  const boards = [y + 418, y + 808];
  // From back to front: the case covers the foot of the crown, and each board covers most of its
  // own shadow, of which 12 show below. The ornaments sink by three times the square of their
  // distance from the middle, so two steps out means 12 lower.
  return [
    shape(path`M${x - 10} ${y + 30}Q${x + width / 2} ${y - 170} ${x + width + 10} ${y + 30}Z`, { color: oak, light: 8, shadow: 10 }),
    Array.from({ length: 9 }, (_, i) => shape("M0 -20C16 -14 16 8 0 20C-16 8 -16 -14 0 -20Z", { color: i % 2 ? colors.saffron : colors.turquoise, light: 2, at: [x + width / 2 + (i - 4) * 120, y - 28 + Math.abs(i - 4) ** 2 * 3] })),
    box(x, y, width, height, { corner: 26, color: oak, light: 9, shadow: 16 }),
    box(x + 34, y + 40, width - 68, height - 70, { corner: 12, fill: gradient(["#7A4A3A", "#945E42"]), light: { depth: -12, rim: 0.2, shade: 0.6 } }),
    boards.map((top) => [box(x + 34, top + 20, width - 68, 26, { fill: "#4A2A2A", opacity: 0.35, blur: 8 }), box(x + 20, top, width - 40, 34, { corner: 10, color: oak, light: 6 })]),
  ];
}

/**
 * Used twice, as the backdrop and, at 0.45 of its size, behind the banner, so a change here shows
 * in both. The window's view is cut 24 inside its frame on each side, and its corner is 24 smaller
 * too, 116 for 140, which keeps the rim even. Odd rows of lozenges shift by 68, half their
 * distance. The bookcase comes last and reaches 20 below the floor's upper edge, so that it stands
 * on the floor and not against the wall.
 */
const room = [
  box(0, 0, 1920, 1080, { fill: gradient(["#4F8F80", "#2F6862"], [0, 0], [1, 1]) }),
  Array.from({ length: 15 }, (_, i) => Array.from({ length: 8 }, (_, j) => shape("M0 -16L11 0L0 16L-11 0Z", { fill: "#7DB8A4", opacity: 0.28, at: [i * 136 + (j % 2) * 68, 40 + j * 118] }))),
  glow(1690, 250, 620, { color: "#FFE1A0", strength: 0.85 }),
  // A window, and the evening in it.
  once(box(1560, 110, 290, 380, { corner: 140, color: oak, light: 8, shadow: 10 })),
  once(group([box(1584, 134, 242, 332, { fill: gradient(["#3B3F86", "#C9748A", "#F9C27A"]) }), circle(1760, 210, 30, { fill: "#FFF3CF" }), [[1620, 180], [1690, 160], [1650, 250], [1790, 290]].map(([x, y]) => circle(x, y, 4, { fill: "#FFEFC8" })), hill([400, 370, 390, 380], 480, { color: green, left: 1570, right: 1840 })], { clip: boxOutline(1584, 134, 242, 332, 116) })),
  once(line("M1705 134V466M1584 300H1826", 10, { color: oak.base })),
  box(0, 980, 1920, 100, { fill: gradient(["#B9744C", "#7E4838"]) }), box(0, 976, 1920, 9, { fill: "#F2BE84", opacity: 0.7 }),
  ellipse(1690, 1040, 330, 60, { color: colors.red, light: 6 }), ellipse(1690, 1038, 270, 44, { color: colors.saffron, light: 3 }), ellipse(1690, 1036, 214, 33, { color: colors.red, light: 3 }),
  once(bookcase(50, 120, 1470, 880)),
];

/**
 * The keys are the names by which the pictures are asked for, so renaming one breaks whoever uses
 * it. The small sprites are drawn around [0, 0] and need some room within their size: the raindrop
 * reaches 26 up and down, plus half its line, in a height of 70. The firefly's glow of 28 comes
 * close to the rim of its 60.
 */
export default {
  room: backdrop(room),
  petal: sprite(50, 50, shape("M0 -19C16 -14 18 8 0 19C-18 8 -16 -14 0 -19Z", { fill: gradient(["#FFE3E6", "#F48FA4"]) })),
  flake: sprite(40, 40, circle(0, 0, 14, { fill: "#FFFFFF", blur: 1.5 })),
  raindrop: sprite(20, 70, line("M0 -26V26", 6, { color: "#E2F3FF", opacity: 0.9 })),
  pepper: sprite(30, 30, circle(0, 0, 10, { fill: "#F08A72" })),
  heart: sprite(70, 70, shape(heartOutline(0, 0, 26), { color: "#FF7F92", light: 4 })),
  bubble: sprite(60, 60, [circle(0, 0, 24, { fill: "#DDF0FF", opacity: 0.35 }), line(circleOutline(0, 0, 24), 3, { color: "#F4FAFF", opacity: 0.9 }), circle(-8, -9, 5, { fill: "#FFFFFF" })]),
  "leaf-1": sprite(50, 50, shape("M0 -20C18 -12 18 10 0 20C-18 10 -18 -12 0 -20Z", { fill: "#D9503F" })),
  "leaf-2": sprite(50, 50, shape("M0 -20C18 -12 18 10 0 20C-18 10 -18 -12 0 -20Z", { fill: "#F2B84B" })),
  firefly: sprite(60, 60, [glow(0, 0, 28, { color: "#F6FFA8", strength: 1 }), circle(0, 0, 5, { fill: "#FDFFE0" })], { bleeds: true }),
  "note-blue": note("#2F5AA8"),
  "note-red": note("#D93A52"),
  "note-green": note("#2F8A6A"),
  icon: prop("books", 150),
  banner: banner([icon("books", 200, 232, 250), mascot(450, 388, 300, { pose: "waving", face: "laughing" })], { behind: group(room, { scale: 0.45, at: [-190, -30] }) }),
};
