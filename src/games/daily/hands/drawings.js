// Yalda night at the korsi, the warm quilted table: pomegranate red, quilt purple, walnut gold. The view is 1920 × 1080.
//
//   room                the guests sit behind the korsi, from 556 up
//   korsi                740, 760    its board from 556 to 716, then the quilt, from below which the feet look out
//   foot-*              on the carpet, half under the quilt
//   front inside lid     a box from front to back; its thing stands between the two
//   plate               one for each thing that was found
//   thing-NAME          150 × 150
import {
  backdrop, banner, box, boxOutline, circle, colors, contactShadow, copyOf, ellipse, flowerOutline, fourTones, glow, gradient, group, icon, line, mascot, once, path, portrait, shape, sprite,
} from "#art";

/**
 * The tones run from light to dark, and the drawings take either the whole set as a color or one
 * of .light, .base, .deep and .edge. These constants must stand above things and pictures: the
 * functions further down are hoisted and can be called early, but they read these palettes as soon
 * as they run.
 */
const pomegranate = fourTones("#F0667A", "#C92F50", "#96203F", "#601534");
const plum = fourTones("#A877C4", "#74479A", "#523074", "#341E50");
const gold = fourTones("#FFE9A8", "#EDB752", "#BE8030", "#7D4D22");
/**
 * The wood of chest, lid, window frame and niche shelves as well, so a new tone here changes the
 * room too. The shells of the walnut itself are gold; this brown is just the hollow of its open
 * half.
 */
const walnut = fourTones("#CB9262", "#99623F", "#6C3F30", "#432528");
const china = fourTones("#FFFFFF", "#FBF6F2", "#DCCFD8", "#A391AC");
/**
 * A plain color string, not four tones: it has no .base or .light, and goes straight into a fill
 * or a line.
 */
const cream = "#FFF3D6";
const ink = "#3A1F38";

/**
 * Each key must equal an Id in YaldaThing, since the game asks for thing-ID. The pieces are placed
 * around 0, 0 and reach up to 82 from it. Scatter is reckoned, not random, so each build draws the
 * same: seeds get their places from remainders, and those above the slope of the heap are dropped,
 * so at x = 50 a seed needs y above -10.5. The saucer's eight dots stand 0.785 apart, an eighth of
 * a turn.
 */
const things = {
  hazelnut: [[-34, 22, 78, -14], [34, 24, 80, 12], [0, -24, 84, 0]].map(([x, y, size, turn]) => nut(x, y, size / 84, turn)),
  dice: [die(-30, 20, -12, [[0, 0], [-15, -15], [15, 15], [-15, 15], [15, -15]]), die(34, -12, 14, [[-14, -14], [0, 0], [14, 14]])],
  sugar: [[-34, 30, -8], [32, 32, 10], [0, -18, 4]].map(([x, y, turn]) => shape("M-32 -22L10 -32L34 -16L30 24L-8 34L-34 18Z", { color: fourTones("#FFFFFF", "#FFFDFB", "#E4DAE8", "#B0A2C0"), light: 9, shadow: 4, at: [x, y], turn })),
  walnut: [
    group([
      shape("M0 -52C44 -54 58 -12 50 20C42 46 18 54 0 56S-42 46 -50 20C-58 -12 -44 -54 0 -52Z", { color: gold, light: 12 }),
      line("M0 -52C10 -18 -10 18 0 56M-26 -28Q-42 -6 -30 18M26 -28Q42 -6 30 18M-22 32Q-12 40 -15 48M22 28Q12 38 15 46", 5, { color: gold.edge, opacity: 0.7 }),
    ], { at: [-32, -14], turn: -14 }),
    group([
      shape("M-42 -8C-44 26 -22 42 0 42S44 26 42 -8Z", { color: gold, light: 9 }), ellipse(0, -8, 42, 15, { color: walnut, light: -4 }),
      shape("M-30 -8Q-30 -24 -12 -20Q0 -30 12 -20Q30 -24 30 -8Q14 2 0 -4Q-14 2 -30 -8Z", { color: fourTones("#F8DDB0", "#E2B57C", "#B98552", "#7E5636"), light: 4 }),
    ], { at: [36, 34], turn: 8 }),
  ],
  pomegranate: [
    shape("M-16 -50L-26 -78L-9 -66L0 -82L9 -66L26 -78L16 -50Z", { color: pomegranate, light: 4 }),
    circle(0, 10, 62, { color: pomegranate, light: 14 }),
    shape("M8 -26C40 -20 52 4 46 34C26 44 4 24 8 -26Z", { color: fourTones("#FFF3D6", "#FBE0B8", "#E6B98E", "#B57C62"), light: 3 }),
    [[18, -8], [32, 0], [20, 10], [36, 16], [28, 28], [40, 30]].map(([x, y]) => ellipse(x, y, 7.5, 9, { color: fourTones("#FF8EA0", "#E0264C", "#A8143C", "#6C0E30"), light: 3 })),
  ],
  orange: icon("tangerine", 0, 2, 146),
  glass: [
    ellipse(0, 66, 40, 9, { color: china, light: 3 }),
    shape("M-42 -68H42C40 -34 22 -20 22 2C22 26 38 34 36 54Q34 66 0 66T-36 54C-38 34 -22 26 -22 2C-22 -20 -40 -34 -42 -68Z", { fill: "#FFFFFF", opacity: 0.55 }),
    shape("M-38 -40H38C34 -26 19 -16 19 2C19 26 35 34 32 52Q30 60 0 60T-32 52C-35 34 -19 26 -19 2C-19 -16 -34 -26 -38 -40Z", { color: fourTones("#F59A4A", "#D4582A", "#A13322", "#651D1E"), light: 8 }),
    ellipse(0, -40, 37, 7, { fill: "#F7B267" }), line("M-42 -68H42", 6, { color: gold.base }), line("M-30 -58C-28 -34 -12 -22 -13 2", 5, { color: "#FFFFFF", opacity: 0.8 }),
  ],
  saucer: [ellipse(0, 14, 82, 42, { color: china, light: 8 }), ellipse(0, 10, 72, 33, { fill: "#FFFFFF" }), ellipse(0, 14, 46, 20, { color: china, light: -4 }),
    [0, 1, 2, 3, 4, 5, 6, 7].map((i) => ellipse(Math.cos(i * 0.785) * 60, 11 + Math.sin(i * 0.785) * 27, 8, 5, { fill: i % 2 ? pomegranate.base : gold.base })), shape(flowerOutline(0, 13, 16, 6), { fill: pomegranate.base, scale: 1 }), circle(0, 13, 5, { fill: gold.light })],
  marbles: [[-52, 34, 30, colors.turquoise], [14, 44, 27, pomegranate], [-8, -30, 34, colors.green], [56, -4, 25, plum]].map(([x, y, r, color]) => [
    circle(x, y, r, { color, light: 11, shadow: 3 }), line(path`M${x - r * 0.5} ${y + r * 0.45}Q${x} ${y - r * 0.4} ${x + r * 0.5} ${y + r * 0.1}`, r * 0.22, { color: "#FFFFFF", opacity: 0.6 }), circle(x - r * 0.36, y - r * 0.4, r * 0.17, { fill: "#FFFFFF" }),
  ]),
  bell: [line("M-44 -62C-30 -84 30 -84 44 -62", 12, { color: pomegranate.base }), circle(0, -56, 13, { color: gold, light: 4 }), shape("M0 -52C40 -50 44 -12 46 14Q48 36 62 48H-62Q-48 36 -46 14C-44 -12 -40 -50 0 -52Z", { color: gold, light: 13 }), circle(0, 58, 15, { color: walnut, light: 5 }), box(-62, 42, 124, 14, { corner: 7, color: gold, light: 4 }), line("M-44 12Q0 24 44 12", 6, { color: gold.edge, opacity: 0.5 })],
  bracelet: [[-26, -22, -18], [24, -16, 16], [-30, 18, 10], [28, 24, -12], [0, 4, 0]].map(([x, y, turn]) => group([line("M-40 0a40 30 0 1 0 80 0a40 30 0 1 0 -80 0Z", 11, { color: gold.deep }), line("M-40 -2a40 30 0 1 0 80 0a40 30 0 1 0 -80 0Z", 6, { color: gold.light })], { at: [x, y], turn })),
  seeds: [shape("M-70 6C-44 -50 44 -50 70 6Z", { fill: "#2E1E2C" }),
    Array.from({ length: 30 }, (_, i) => [((i * 41) % 112) - 56, -30 + ((i * 23) % 38)]).filter(([x, y]) => y > -38 + Math.abs(x) * 0.55).map(([x, y], i) => shape("M0 -11C9 -3 8 9 0 11S-9 -3 0 -11Z", { color: fourTones("#8A7078", "#4A3440", "#2C1C2A", "#180E1A"), light: 2, at: [x, y], turn: (i * 47) % 180 })),
    shape("M-76 2H76C72 42 44 58 0 58S-72 42 -76 2Z", { color: colors.turquoise, light: 11 }), line("M-68 20Q0 34 68 20", 6, { color: cream, opacity: 0.8 })],
};

/**
 * Keys are the names under which the pictures are found. Sprites are drawn around their middle, so
 * a shape must stay within half the width and height: the korsi's shadow reaches 620 to each side,
 * and 1330 leaves room for 665. Front and lid share the width 250, which lets them be scaled
 * together. The lump's outline is written twice, as shape and as clip for its patches, and both
 * must change together.
 */
const pictures = {
  room: backdrop(room()),
  korsi: sprite(1330, 490, korsi(), { scale: 0.8 }),
  front: sprite(250, 180, [
    contactShadow(0, 72, 108, 9, { opacity: 0.45 }),
    box(-104, -66, 208, 140, { corner: 12, color: walnut, light: 10 }),
    box(-92, -52, 184, 112, { corner: 8, color: plum, light: 4 }),
    shape(flowerOutline(0, 4, 44, 8), { color: gold, light: 4 }), shape(flowerOutline(0, 4, 27, 8), { fill: pomegranate.base }), circle(0, 4, 10, { fill: cream }),
    [-1, 1].map((side) => [shape(path`M${side * 92} -52L${side * 54} -52L${side * 92} -14Z`, { color: gold, light: 3 }), shape(path`M${side * 92} 60L${side * 54} 60L${side * 92} 22Z`, { color: gold, light: 3 })]),
  ]),
  inside: sprite(230, 70, [shape("M-98 28L-86 -24H86L98 28Z", { color: walnut, light: 3 }), shape("M-88 28L-78 -16H78L88 28Z", { fill: gradient(["#33182B", "#6A3040"]) })]),
  lid: sprite(250, 96, [shape("M-112 34V10C-108 -26 -62 -36 0 -36S108 -26 112 10V34Q0 40 -112 34Z", { color: walnut, light: 10 }), line("M-108 24Q0 31 108 24", 9, { color: gold.base }), [-62, 62].map((x) => line(path`M${x} -28Q${x * 1.1} 0 ${x * 1.12} 26`, 9, { color: gold.base })), circle(0, 24, 14, { color: gold, light: 4 })]),
  plate: sprite(140, 60, [ellipse(0, 4, 58, 17, { fill: "#4A1230", opacity: 0.3, blur: 3 }), ellipse(0, 0, 56, 17, { color: gold, light: 4 }), ellipse(0, -1, 44, 11, { color: fourTones("#FFF6D8", "#F7D98E", "#D8A04E", "#9A6730"), light: -3 })]),
  cloud: sprite(380, 350, [[96, 108, 21], [128, 146, 12]].map(([x, y, r]) => circle(x, y, r, { fill: "#FFFFFF" })).concat([[-86, -6, 78], [-22, -56, 86], [62, -44, 78], [92, 12, 70], [0, 30, 90]].map(([x, y, r]) => circle(x, y, r, { fill: "#FFFFFF" })))),
  glow: sprite(240, 240, glow(0, 0, 112, { color: "#FFE9A0", strength: 1 }), { scale: 0.5 }),
  lump: sprite(300, 200, [shape("M-134 88C-120 -20 -70 -78 0 -78S120 -20 134 88Z", { color: pomegranate, light: 16 }), group([patches(-150, -90, 300, 200)], { clip: "M-134 88C-120 -20 -70 -78 0 -78S120 -20 134 88Z", opacity: 0.9 })]),
  lamp: sprite(150, 230, [glow(0, -30, 72, { color: "#FFE0A0", strength: 1 }), shape("M-34 6C-40 -40 -22 -58 -16 -96H16C22 -58 40 -40 34 6Z", { fill: "#FFF6DC", opacity: 0.75 }), shape("M0 -60C14 -36 16 -16 0 -6C-16 -16 -14 -36 0 -60Z", { fill: "#FFB93C" }), box(-32, 0, 64, 18, { corner: 8, color: gold, light: 4 }), shape("M-46 16H46C52 60 30 74 0 74S-52 60 -46 16Z", { color: colors.turquoise, light: 9 }), ellipse(0, 88, 50, 13, { color: gold, light: 5 })]),
  melon: sprite(210, 180, [contactShadow(0, 62, 84, 10), icon("watermelon", 0, 0, 160)]),
};

/**
 * The key becomes the end of the picture's name; the pair holds the color and the pattern. The
 * pattern must be one of the keys of marks in foot, or the sock has no marks to draw.
 */
const socks = { striped: [colors.turquoise, "stripes"], dotted: [gold, "dots"], plum: [plum, "stripes"], green: [colors.green, "hole"], orange: [colors.saffron, "dots"] };
for (const [name, [color, pattern]] of Object.entries(socks)) pictures[`foot-${name}`] = sprite(120, 180, foot(color, pattern));
// The shadow belongs to the group rather than to its single pieces. One width for the whole set
// matters to the tower: Treasure multiplies the picture's width by the thing's Height, so a wider
// canvas would lift whatever stands upon it, though the drawing were the same.
for (const [name, thing] of Object.entries(things)) pictures[`thing-${name}`] = sprite(180, 180, group(thing, { shadow: 4 }));

/**
 * A closed chest, with the lid laid over the front. Measured in the pictures' own 250 units, the
 * lid is raised by 85: its lower edge at 34 comes to -51, below the front's top at -66, so the two
 * overlap by 15 and no gap shows at any width.
 */
const whole = (x, y, width) => [copyOf(pictures.front, x, y, width), copyOf(pictures.lid, x, y - width * 0.34, width)];
// Has to come after the loop over things, because thing-pomegranate doesn't exist before it. With
// width 128 the lid's middle lies at 24 - 43.5 = -19.5, and the pomegranate is set higher, at -44.
pictures.icon = sprite(150, 150, [whole(0, 24, 128), copyOf(pictures["thing-pomegranate"], 0, -44, 60)]);
// Also made of finished pictures, so it stays below them. The two guests come before the korsi in
// the list, so that the table hides their lower halves; chest and pomegranate follow it.
pictures.banner = banner(
  [
    portrait(104, 446, "grandmother", { size: 0.94, feeling: "glad", shadow: false }), portrait(316, 392, "girl", { size: 0.94, feeling: "glad", shadow: false }),
    copyOf(pictures.korsi, 206, 378, 560), whole(206, 306, 126),
    copyOf(pictures["thing-pomegranate"], 400, 108, 104), mascot(530, 396, 330, { pose: "waving", face: "laughing", outfit: "Shepherd" }),
  ],
  { behind: copyOf(pictures.room, 320, 190, 900) },
);

export default pictures;

/**
 * Measured from the top left corner over 1920 × 1080, unlike the sprites, whose zero is in their
 * middle.
 */
function room() {
  // Used twice: as the clip for the view outside, and enlarged as the frame behind it. Scaling by
  // 1.08 and moving back by 0.08 of 740, 300 keeps that point still, so the left edge goes from
  // 500 to 480.8 and some 19 of wood shows there.
  const window = "M500 470V190C500 90 600 40 740 40S980 90 980 190V470Z";
  // Remainders scatter the flakes the same way each time. The fifth, i = 4, has 548 % 460 = 88 and
  // 356 % 400 = 356, so it lies at 598, 416 with radius 2. Some may fall outside the arch, where
  // the clip cuts them off.
  const flakes = Array.from({ length: 60 }, (_, i) => circle(510 + ((i * 137) % 460), 60 + ((i * 89) % 400), 2 + (i % 4), { fill: "#FFFFFF", opacity: 0.85 }));
  // From back to front: wall, window and niches, floor, carpet, and the warm light over it all.
  // Five panes of 96 fill the window from 500 to 980, and the bars stand on their seams, so both
  // lists of x change together. On the carpet, 22 flowers at steps of 0.2856 close one full turn;
  // their radii 732 and 94 are midway between the blue ellipse and the red one inside it.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#4A2048", "#7B2F58", "#9C4560"], [0, 0], [0.3, 1]) }),
    [120, 640, 1280, 1800].map((x) => box(x, 0, 5, 740, { fill: "#D9738A", opacity: 0.13 })),
    once([
      group([shape(window, { color: walnut, light: 12, shadow: 12 })], { at: [-740 * 0.08, -300 * 0.08], scale: 1.08 }),
      group([
        box(480, 20, 520, 470, { fill: gradient(["#1B1E4E", "#37407F", "#7474B4"]) }), circle(860, 140, 42, { fill: "#FFF4CC" }), glow(860, 140, 130, { color: "#FFF0B8", strength: 0.8 }),
        shape("M480 420Q600 350 740 400T1000 380V490H480Z", { fill: "#E9EEFF" }), [560, 650].map((x, i) => [shape(path`M${x - 34} 400L${x} ${310 - i * 20}L${x + 34} 400Z`, { fill: "#4C6C8E" }), shape(path`M${x - 17} ${352 - i * 10}L${x} ${310 - i * 20}L${x + 17} ${352 - i * 10}Z`, { fill: "#FFFFFF" })]), flakes,
        [[500, colors.red], [596, colors.saffron], [692, colors.turquoise], [788, colors.violet], [884, colors.green]].map(([x, color]) => shape(path`M${x} 40H${x + 96}V150Q${x + 48} 108 ${x} 150Z`, { fill: color.base, opacity: 0.62 })),
      ], { clip: window }),
      [596, 692, 788, 884].map((x) => line(path`M${x} 60V470`, 9, { color: walnut.base })), line("M500 290H980", 9, { color: walnut.base }),
      niche(126, 190), niche(1126, 190),
    ]),
    box(0, 738, 1920, 16, { fill: "#4A1C3A" }), box(0, 752, 1920, 330, { fill: gradient(["#7A3F42", "#5B2B3C"]) }),
    once(group([
      ellipse(0, 0, 856, 130, { color: fourTones("#C6586A", "#A23654", "#7C2747", "#521936"), light: 4 }), ellipse(0, 0, 800, 112, { fill: gold.base, opacity: 0.85 }), ellipse(0, 0, 774, 104, { fill: "#3F5F9E" }), ellipse(0, 0, 690, 84, { fill: "#A23654" }),
      Array.from({ length: 22 }, (_, i) => shape(flowerOutline(Math.cos(i * 0.2856) * 732, Math.sin(i * 0.2856) * 94, 13, 6), { fill: i % 2 ? cream : gold.light })),
    ], { at: [880, 934] })),
    glow(740, 420, 900, { color: "#FFB86A", strength: 0.5 }),
  ];
}

// A niche in the wall, with room for what stands in it.
function niche(x, y) {
  // x and y are the top left corner of a space 230 wide and 300 high, with the arch's tip at x +
  // 115. niche(126, 190) therefore reaches to 356 and 490.
  const outline = path`M${x} ${y + 300}V${y + 100}Q${x + 10} ${y + 20} ${x + 115} ${y}Q${x + 220} ${y + 20} ${x + 230} ${y + 100}V${y + 300}Z`;
  // The shelf comes last to cover the outline's lower edge, and juts out by 16 on both sides: 230
  // + 32 = 262.
  return [shape(outline, { fill: gradient(["#35163A", "#6A2A50"]) }), line(outline, 10, { color: gold.deep }), box(x - 16, y + 292, 262, 20, { corner: 8, color: walnut, light: 5 })];
}

// Patchwork: the quilt's pieces, each with a flower.
function patches(x, y, width, height) {
  const size = 96;
  // One row and one column more than needed, so the pieces run over the edge: a width of 300 gives
  // five columns, 480 in all. Whoever calls this has to clip the result to a shape.
  return Array.from({ length: Math.ceil(height / size) + 1 }, (_, row) => Array.from({ length: Math.ceil(width / size) + 1 }, (_, column) => {
    // One row down and one column on adds four, which is the same color again, so the colors run
    // in diagonals. Pomegranate stands twice in the list and gets half of the pieces.
    const color = [pomegranate, plum, fourTones("#FFD77E", "#E9A23F", "#B97026", "#7A451E"), pomegranate][(column + row * 3) % 4];
    const [left, top] = [x + column * size, y + row * size];
    // Each piece is 3 smaller on every side, which leaves seams of 6 where the cloth beneath shows
    // through.
    return [
      box(left + 3, top + 3, size - 6, size - 6, { corner: 10, color, light: 6 }),
      shape(flowerOutline(left + size / 2, top + size / 2, 24, 6), { fill: color.light, opacity: 0.75 }), circle(left + size / 2, top + size / 2, 8, { fill: cream }),
    ];
  }));
}

function korsi() {
  // Shape of the quilt and clip for its patches and folds, so that nothing hangs over the wavy
  // hem. Its straight top at -44 disappears under the board's rim, which is drawn later and
  // reaches down to -40 and lower.
  const cloth = "M-556 -44H556L614 178Q590 212 556 186Q520 214 484 190Q448 216 410 192Q372 218 334 194Q296 218 258 195Q220 220 180 196Q140 220 100 196Q60 220 20 196Q-20 220 -60 196Q-100 220 -140 196Q-180 220 -220 195Q-260 218 -298 194Q-336 218 -374 192Q-412 216 -450 190Q-486 214 -522 188Q-576 212 -614 178Z";
  // The order is that of the real table: shadow, quilt, patches, hem, then the board on top. The
  // folds spread downwards, from 0.94 of x to 1.1: the one at 360 begins at 338 and ends at 396,
  // while the middle one hangs straight.
  return [
    contactShadow(0, 196, 620, 26, { opacity: 0.55 }),
    shape(cloth, { color: pomegranate, light: 14 }),
    group([patches(-624, -50, 1250, 260), [-520, -360, -190, 0, 190, 360, 520].map((x) => line(path`M${x * 0.94} -50Q${x} 60 ${x * 1.1} 220`, 16, { color: "#3A1030", opacity: 0.22, blur: 5 }))], { clip: cloth }),
    line("M-612 172Q0 206 612 172", 10, { color: gold.base, opacity: 0.9 }),
    shape("M-510 -204H510L560 -40Q0 -26 -560 -40Z", { color: fourTones("#D9475F", "#B82B4B", "#8C1F3E", "#5A1430"), light: 6 }),
    shape("M-482 -190H482L520 -58Q0 -46 -520 -58Z", { color: fourTones("#D9A678", "#B27A4E", "#8A573A", "#5C362A"), light: 5 }),
    shape("M-450 -178H450L484 -74Q0 -63 -484 -74Z", { fill: "#E9C08C", opacity: 0.35 }),
    line("M-554 -42Q0 -28 554 -42", 9, { color: gold.base }),
  ];
}

// A sole in its sock, toes up: the big one first.
function foot(color, pattern) {
  const sole = "M-42 -40C-46 -70 -20 -80 -14 -60C-8 -72 8 -70 10 -56C18 -66 28 -60 28 -47C37 -52 44 -42 41 -30C40 -2 30 14 31 42C32 68 16 78 0 78S-30 68 -31 42C-32 14 -42 -8 -42 -40Z";
  // Three patterns are made and one is taken by name. The stripes are longer than the sole is wide
  // and need the clip below; the hole lies at -25, -55 so that the big toe peeps out.
  const marks = {
    stripes: [-38, -8, 22, 52].map((y) => line(path`M-50 ${y}Q0 ${y + 14} 50 ${y}`, 11, { color: cream, opacity: 0.85 })),
    dots: [[-20, -34], [14, -26], [-12, 0], [12, 26], [-10, 50]].map(([x, y]) => circle(x, y, 8, { fill: cream, opacity: 0.9 })),
    hole: [circle(-25, -55, 13, { fill: "#F2C09A" }), line("M-24 -14L22 -10M-20 26L20 30", 5, { color: cream, opacity: 0.8 })],
  };
  return [contactShadow(0, 74, 40, 8), shape(sole, { color, light: 12 }), group(marks[pattern], { clip: sole })];
}

/**
 * size is a factor, not a length. At 1 the nut is 84 high, from -42 to 42, which is why the
 * hazelnuts divide by 84: a size of 78 gives 0.93.
 */
function nut(x, y, size, turn) {
  return group([
    shape("M0 -40C34 -40 42 -8 34 12C26 32 10 40 0 42C-10 40 -26 32 -34 12C-42 -8 -34 -40 0 -40Z", { color: fourTones("#E9AE72", "#BD7440", "#8C4C2C", "#582C22"), light: 11 }),
    shape("M-36 -6C-34 -34 -18 -42 0 -42S34 -34 36 -6Q18 -18 0 -8Q-18 -18 -36 -6Z", { color: fourTones("#F2D3A4", "#D9AC74", "#A97B4C", "#74502F"), light: 4 }),
  ], { at: [x, y], scale: size, turn });
}

/**
 * The dots are offsets from the die's middle and turn with it. The face reaches 34 each way, so a
 * dot at 15 with radius 6.5 ends at 21.5, clear of the rounded corners.
 */
function die(x, y, turn, dots) {
  return group([box(-34, -34, 68, 68, { corner: 14, color: china, light: 9, shadow: 4 }), dots.map(([a, b]) => circle(a, b, 6.5, { fill: pomegranate.base }))], { at: [x, y], turn });
}
