// The colouring book under the fig tree.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   shade               960, 540     grass and blanket
//   shadows             anywhere over it; wander
//   book                985, 450     the open sketchbook; a page of 1600 × 900 lies on it at 0.97
//   page-NN             the lines of a page
//   pencil, marker, jar in the row below; their -paint takes the colour
import {
  backdrop,
  banner,
  box,
  circle,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  gradient,
  group,
  icon,
  line,
  mascot,
  prop,
  shape,
  sprite,
} from "#art";
import { linesOf, pages, size } from "./pages.js";

/**
 * A tone set is used whole, as a shape's color, and in parts: leaf draws its veins in fig.light
 * and arrow its stroke in fig.deep. A new green here therefore reaches the undo and redo buttons
 * too.
 */
const fig = fourTones("#C9DE83", "#86B04E", "#578443", "#3B6040");
const plum = fourTones("#C592B8", "#96578C", "#71406F", "#4C2B52");
const paper = fourTones("#FFFFFF", "#FFFAEC", "#F1DFC2", "#C2A27F");

/**
 * The foot of the leaf lies at 0, 8 and the rest rises above it to about y -140, so a turn swings
 * it round its stalk. The outline is used twice, by leaf and for the blurred shapes in shadows; a
 * change to it shows in both.
 */
const figLeaf = "M0 8C-14 -20 -20 -38 -54 -34C-86 -30 -92 -64 -66 -76C-84 -104 -56 -132 -30 -112C-30 -150 30 -150 30 -112C56 -132 84 -104 66 -76C92 -64 86 -30 54 -34C20 -38 14 -20 0 8Z";
const leaf = (x, y, turn, scale) =>
  group([shape(figLeaf, { color: fig, light: 7, shadow: 8 }), line("M0 0V-116M0 -46L-50 -62M0 -46L50 -62M0 -76L-26 -104M0 -76L26 -104", 4, { color: fig.light, opacity: 0.7 })], { at: [x, y], turn, scale });
const fruit = (x, y, turn) =>
  group([shape("M0 -44C10 -30 36 -10 34 18C32 44 -32 44 -34 18C-36 -10 -10 -30 0 -44Z", { color: plum, light: 7, shadow: 7 }), line("M-14 -6Q-20 12 -12 26", 4, { color: plum.light, opacity: 0.7 })], { at: [x, y], turn });

const disc = (color = paper, radius = 56) => circle(0, -3, radius, { color, light: 7, shadow: 7 });
/**
 * Both paths are one hook mirrored: each x changes its sign, and the arc's sweep flag changes with
 * it, or the bend would bulge inwards. The arc runs from y -14 to 30, which is 44, twice its
 * radius of 22, so it is an exact half circle.
 */
const arrow = (isBack) => line(isBack ? "M-30 -14H8A22 22 0 0 1 8 30H-14M-30 -14L-10 -34M-30 -14L-10 6" : "M30 -14H-8A22 22 0 0 0 -8 30H14M30 -14L10 -34M30 -14L10 6", 13, { color: fig.deep });

/**
 * The keys name the pictures; the code below adds more to the same object. The grass in shade is
 * scattered by remainders, not by chance, so each run gives the same picture: for i = 5 a tuft
 * starts at 1985 % 1920 = 65 and 1055. A -paint picture has the sprite size of the thing it
 * belongs to, such as 90 × 280 for both pencil pictures, so that the two line up at one position.
 * The paper of page-paper is 640 wide, like step in ScrollListManager, so that neighbours meet.
 */
const pictures = {
  shade: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#A9C765", "#86AE52"]) }),
    Array.from({ length: 40 }, (_, i) => line(`M${(i * 397) % 1920} ${(i * 211) % 1080}q4 -14 12 -20M${((i * 397) % 1920) + 8} ${(i * 211) % 1080}q8 -8 18 -10`, 4, { color: "#6E9845", opacity: 0.6 })),
    box(96, 40, 1728, 1000, { corner: 26, color: plum, light: 10, shadow: 14 }),
    [130, 1010].map((y) => box(110, y - 30, 1700, 18, { fill: "#E9B85C", opacity: 0.75 })),
    [160, 960].map((y) => box(110, y, 1700, 8, { fill: "#F6E7C8", opacity: 0.7 })),
    [96, 1806].map((x) => Array.from({ length: 24 }, (_, i) => line(`M${x + 9} ${66 + i * 41}h${x < 900 ? -30 : 30}`, 7, { color: "#F1DFC2" }))),
    leaf(60, 200, 128, 1.3),
    leaf(1870, 190, -120, 1.4),
    leaf(1790, 90, -160, 1.1),
    leaf(40, 1060, 40, 1.2),
    fruit(1886, 900, 20),
    fruit(1834, 1000, -30),
  ]),
  shadows: sprite(960, 560, [[-300, -60, 20, 1.5], [40, 60, -50, 1.8], [262, -90, 120, 1.4], [-120, 210, 80, 1.1], [300, 190, 10, 1.1]].map(([x, y, turn, scale]) => shape(figLeaf, { fill: "#2E2148", opacity: 0.42, blur: 9, at: [x, y], turn, scale })), { scale: 0.5, bleeds: true }),
  book: sprite(1670, 950, [
    box(-806, -448, 1612, 896, { corner: 12, color: fourTones("#B9CF74", "#77A048", "#54803F", "#38593A"), light: 8, shadow: 12 }),
    box(-792, -440, 1584, 880, { corner: 6, color: paper, light: 3 }),
  ]),
  "page-paper": sprite(676, 400, box(-320, -180, 640, 360, { color: paper, light: 2, shadow: 8 })),
  pencil: sprite(90, 280, [
    shape("M-30 -44L0 -112L30 -44V122H-30Z", { color: fourTones("#FFEBC9", "#F4CF98", "#D9A468", "#99683F"), light: 4, shadow: 5 }),
  ]),
  "pencil-paint": sprite(90, 280, [shape("M-11 -88L0 -113L11 -88Q0 -80 -11 -88Z", { fill: "#FFFFFF" }), shape("M-30 -44Q-20 -56 -10 -44Q0 -56 10 -44Q20 -56 30 -44V122H-30Z", { fill: "#FFFFFF" })]),
  marker: sprite(90, 280, [shape("M-14 -70H14V-104Q0 -118 -14 -98Z", { fill: "#FFFFFF" }), box(-22, -74, 44, 40, { corner: 8, color: colors.stone, light: 4 }), box(-32, -42, 64, 170, { corner: 12, color: paper, light: 7, shadow: 5 })]),
  "marker-paint": sprite(90, 280, [shape("M-14 -72H14V-104Q0 -118 -14 -98Z", { fill: "#FFFFFF" }), box(-32, 10, 64, 118, { corner: 12, fill: "#FFFFFF" })]),
  jar: sprite(130, 150, [contactShadow(4, 56, 50, 10, { opacity: 0.4 }), box(-50, -46, 100, 104, { corner: 24, color: fourTones("#FFFFFF", "#EAF3F4", "#C6DADF", "#8FB0BC"), light: 7 })]),
  "jar-paint": sprite(130, 150, box(-42, -26, 84, 76, { corner: 18, fill: "#FFFFFF" })),
  "jar-mark": sprite(60, 60, [circle(0, 0, 22, { color: fig, light: 4 }), line("M-10 1L-3 9L11 -8", 6, { color: "#FFFFFF" })]),
  disc: sprite(140, 146, disc()),
  "disc-chosen": sprite(160, 166, [circle(0, -3, 67, { color: fig, light: 5, shadow: 7 }), circle(0, -3, 55, { color: paper, light: 5 })]),
  "tool-pencil": sprite(90, 90, icon("pencil", 0, 0, 80)),
  "tool-marker": sprite(90, 90, icon("crayon", 0, 0, 80)),
  "tool-bucket": sprite(90, 90, icon("bucket", 0, 0, 80)),
  "tool-sticker": sprite(90, 90, icon("butterfly", 0, 0, 80)),
  undo: sprite(140, 146, [disc(), arrow(true)]),
  redo: sprite(140, 146, [disc(), arrow(false)]),
  clear: sprite(140, 146, [disc(), icon("snowflake", 0, -3, 76)]),
  theme: sprite(140, 146, [disc(), [[-22, "#F2705E"], [0, "#F5C24A"], [22, "#5FA8D8"]].map(([x, color]) => [shape(`M${x - 9} -12L${x} -34L${x + 9} -12V12H${x - 9}Z`, { fill: color }), shape(`M${x - 4} -24L${x} -34L${x + 4} -24Z`, { fill: "#4A3866" })]), box(-38, 2, 76, 32, { corner: 7, color: plum, light: 4 })]),
  look: sprite(140, 146, [disc(), icon("eyes", 0, -3, 70)]),
  box: sprite(650, 420, [box(-300, -176, 600, 346, { corner: 22, color: plum, light: 10, shadow: 10 }), box(-276, -152, 552, 298, { corner: 12, color: paper, light: -7 })]),
  road: sprite(150, 156, [circle(0, -3, 64, { color: fig, light: 8, shadow: 8 }), [-26, 0, 26].map((x, i) => box(x - 15, -24, 30, 40, { corner: 3, color: paper, light: 2, turn: (i - 1) * 7 }))]),
  dot: sprite(60, 60, circle(0, 0, 26, { fill: "#FFFFFF" })),
  blank: sprite(150, 150, icon("pencil", 0, 0, 140)),
  watermelon: sprite(250, 220, [contactShadow(6, 70, 92, 14), icon("watermelon", 0, 0, 180)]),
  hat: sprite(280, 200, [contactShadow(6, 52, 110, 14), icon("womans-hat", 0, -6, 190)]),
  tin: sprite(260, 250, [
    contactShadow(6, 96, 84, 13),
    [["pencil", -40, -52, -60], ["crayon", 6, -62, -44], ["paintbrush", 46, -46, 125]].map(([name, x, y, turn]) => icon(name, x, y, 122, { turn })),
    box(-66, -12, 132, 108, { corner: 14, color: fig, light: 9 }),
    box(-72, -18, 144, 20, { corner: 9, color: fig, light: 3 }),
    circle(0, 46, 24, { color: plum, light: 4 }),
  ]),
  snail: sprite(130, 120, [contactShadow(2, 44, 46, 7), icon("snail", 0, 8, 96, { flip: true }), icon("backpack", -8, -28, 46, { turn: -8 })]),
};
// The name comes from the place in the list, counted from 1 and filled to two digits: index 0
// gives page-01, index 15 gives page-16. A page put in the middle renames those after it.
pages.forEach((page, i) => {
  // linesOf runs the page's function here, while the module loads. The backdrop gets the size that
  // linesOf scales the drawing to; shade goes without one.
  pictures[`page-${String(i + 1).padStart(2, "0")}`] = backdrop(linesOf(page), { size });
});
for (const sticker of ["butterfly", "sunflower", "honeybee", "strawberry", "rainbow", "heart-with-ribbon", "hatching-chick", "snail"]) {
  // The one word is both what prop draws and the end of the key, so renaming a sticker means
  // choosing another drawing too.
  pictures[`sticker-${sticker}`] = prop(sticker, 180);
}

pictures.icon = sprite(150, 150, [box(-58, -46, 116, 92, { corner: 8, color: fig, light: 5, shadow: 6 }), box(-50, -40, 100, 80, { corner: 4, color: paper, light: 2 }), circle(14, -8, 20, { fill: "#FFC94A" }), shape("M-44 34L-14 -12L16 34Z", { fill: "#8A5FC0" }), icon("pencil", 36, 26, 64)]);
// This has to follow the loop over the pages, because page-02 isn't in the object before it. The
// book and the page share the middle 236, 190, and the page comes second so that it lies on the
// book.
pictures.banner = banner(
  [
    copyOf(pictures.book, 236, 190, 420),
    copyOf(pictures["page-02"], 236, 190, 390),
    mascot(540, 388, 250, { outfit: "Orange", face: "laughing" }),
    copyOf(pictures["tool-pencil"], 410, 320, 120),
  ],
  { behind: copyOf(pictures.shade, 330, 200, 900) },
);

export default pictures;
