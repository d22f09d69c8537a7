// Where the cars sleep: a stable in the blue hour before a January day.
//
//   box-1 box-2      961 × 1080   one car's box; they stand side by side without a seam. The straw is at y 880
//   above below       16 × 16     their upper and lower colour, for high windows
//   blanket-NAME     860 × 520    covers a car of height 400 but for its wheels and its nose
//   beam            1100 × 620    out of a headlight at its left end
//   hen              180 × 180    asleep, head under her wing; awake: hen-awake
//   lantern          150 × 260
import {
  archOutline,
  backdrop,
  box,
  circle,
  colors,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  heartOutline,
  icon,
  line,
  path,
  piece,
  roundGradient,
  roundedPolygon,
  shape,
  sprite,
  starOutline,
} from "#art";

const wide = 961;
const plank = fourTones("#5C6BB0", "#3D4A8C", "#2E3870", "#1D2450");
const beam = fourTones("#7A6FA8", "#564C86", "#40386A", "#28224A");
const straw = fourTones("#FFE9A0", "#E8BE62", "#B98A48", "#6E5240");
const white = "#FFFFFF";

// Size of a car of height 400 for its drawing.
const scale = 400 / 210;

/**
 * Per car: the corners in the units of a car 210 high, the colour, and the function that draws the
 * print. Each outline ends at y 46, and blanket counts on it: the hem lies from 26 to 46 and the
 * fringe starts at 42. With another lower edge both would sit in the wrong place.
 */
const blankets = {
  fandogh: [[[-106, -124], [64, -124], [102, -56], [102, 46], [-170, 46], [-168, -18], [-132, -36]], colors.red, hearts],
  limoo: [[[-126, -114], [102, -114], [138, -46], [138, 46], [-216, 46], [-216, -10], [-162, -26]], colors.violet, stars],
  pahlavoon: [[[-218, -114], [122, -116], [152, -46], [152, 46], [-218, 46]], colors.saffron, checks],
  bibi: [[[-218, -124], [150, -124], [150, 46], [-218, 46]], colors.turquoise, flowers],
  barfi: [[[-206, -120], [112, -120], [148, -46], [148, 46], [-208, 46]], colors.blue, moons],
  nokhodi: [[[-162, -130], [66, -130], [74, -46], [126, -40], [126, 46], [-162, 46]], fourTones("#F7A98E", "#E0764E", "#B8502F", "#7E3220"), stripes],
};

/**
 * stall, hen and lantern run while this object is built. The functions are hoisted, but wide and
 * the palettes are constants and have to stand above, or loading the module would throw.
 */
const pictures = {
  "box-1": piece([0, 0, wide, 1080], stall(0), { bleeds: true, scale: 0.8 }),
  "box-2": piece([0, 0, wide, 1080], stall(1), { bleeds: true, scale: 0.8 }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#1C2352" }), { size: [16, 16] }),
  below: backdrop(box(0, 0, 16, 16, { fill: "#5E4A4C" }), { size: [16, 16] }),
  beam: piece([0, -310, 1100, 620], shape("M0 -26L1100 -300V300L0 26Z", { fill: gradient([["0", "#FFF8D0", 0.95], ["0.5", "#FFE58A", 0.5], ["1", "#FFE58A", 0]], [0, 0], [1, 0]) }), { bleeds: true, scale: 0.5 }),
  hen: sprite(200, 180, hen(false)),
  "hen-awake": sprite(230, 210, hen(true)),
  lantern: sprite(330, 360, lantern()),
  wisp: sprite(40, 14, line("M-14 2Q0 -5 14 2", 4, { color: straw.light })),
};

// Adds one picture per entry, such as blanket-limoo, so a new car needs nothing but its line in
// blankets.
for (const [name, [corners, color, print]] of Object.entries(blankets)) pictures[`blanket-${name}`] = sprite(860, 540, blanket(corners, color, print));

export default pictures;

/**
 * Draws from back to front: fringe, cloth with its print, three soft folds, pale hem. Prints,
 * folds and hem are clipped to the outline, so they may be drawn larger than the cloth.
 */
function blanket(corners, color, print) {
  // One radius per corner, cut to the number of corners. The list has seven, so an outline with
  // eight would need one more.
  const outline = roundedPolygon(corners, [40, 40, 24, 20, 20, 24, 30].slice(0, corners.length));
  const [left, right] = [Math.min(...corners.map(([x]) => x)), Math.max(...corners.map(([x]) => x))];
  // About one tassel per 17 units, then the step is stretched to fit with 8 left free at both
  // ends. For nokhodi, from -162 to 126, that is 288 / 17, rounded to 17 tassels, each (288 - 16)
  // / 17 = 16 wide, from -154 to 118.
  const count = Math.round((right - left) / 17);
  const step = (right - left - 16) / count;
  const parts = [
    Array.from({ length: count }, (_, i) => shape(path`M${left + 8 + i * step} 42h${step}l${-step / 2} 17Z`, { fill: i % 2 ? color.light : "#FFF5E2" })),
    group([shape(outline, { color }), group(print(left, right), { clip: outline })], { light: { depth: 12, rim: 0.6, shade: 0.36, tint: color.edge } }),
    group([-0.7, -0.2, 0.35].map((share, i) => {
      // The share counts from the middle in half widths, so folds sit alike on short and long
      // blankets. For nokhodi the middle is -18 and half the width 144, which puts the first fold
      // at about -119.
      const x = (left + right) / 2 + (share * (right - left)) / 2;
      return line(path`M${x} -90Q${x + 14 - i * 8} -20 ${x - 6} 44`, 7, { color: color.edge, opacity: 0.25, blur: 3 });
    }), { clip: outline }),
    group(box(left, 26, right - left, 20, { fill: "#FFF5E2", opacity: 0.9 }), { clip: outline }),
  ];
  // Enlarges everything by 400 / 210, about 1.9. The farthest corners, 218 from the middle, land
  // at about 415; a longer blanket needs a wider sprite.
  return group(parts, { scale, shadow: 5 });
}

/**
 * Calls draw for 40 places in four rows of ten, 42 apart, with every other row moved by half a
 * step. For i = 13 that is column 3 of row 1: left + 22 + 126 + 21 = left + 169, at y -64. The
 * rows can reach past the cloth, where the clip in blanket cuts them.
 */
function scattered(left, draw) {
  return Array.from({ length: 40 }, (_, i) => draw(left + 22 + (i % 10) * 42 + (Math.floor(i / 10) % 2) * 21, -102 + Math.floor(i / 10) * 38, i));
}

function hearts(left) {
  return scattered(left, (x, y) => shape(heartOutline(x, y, 9), { fill: "#FFD9D0" }));
}

/**
 * Sizes go 8, 10, 12 in turn. As a row has ten stars, each row starts one size further on and no
 * columns of equal size appear.
 */
function stars(left) {
  return scattered(left, (x, y, i) => shape(starOutline(x, y, 8 + (i % 3) * 2), { fill: "#FFE58A" }));
}

/**
 * Both sets of bars are half transparent, so the crossings come out darker and make the checks.
 * Their number is fixed: 14 bars reach 457 units, more than the 370 of pahlavoon.
 */
function checks(left, right) {
  return [
    Array.from({ length: 14 }, (_, i) => box(left + i * 34, -140, 15, 200, { fill: "#D2462E", opacity: 0.55 })),
    Array.from({ length: 6 }, (_, i) => box(left, -124 + i * 34, right - left, 15, { fill: "#D2462E", opacity: 0.55 })),
  ];
}

/**
 * A row has ten flowers, an even number, so i % 2 gives the same colour all down a column. The
 * middle is added last and lies over the petals.
 */
function flowers(left) {
  return scattered(left, (x, y, i) => [[0, -7], [7, -2], [4, 6], [-4, 6], [-7, -2]].map(([dx, dy]) => circle(x + dx, y + dy, 4.6, { fill: i % 2 ? "#FFF5E2" : "#FF9DB8" })).concat(circle(x, y, 3.6, { fill: "#FFB92B" })));
}

function moons(left) {
  return scattered(left, (x, y) => shape(path`M${x} ${y - 9}a9 9 0 1 0 8 14a8 8 0 0 1 -8 -14Z`, { fill: "#FFF0B8" }));
}

/**
 * The seven stripes run from -128 down to 43; the last one lies mostly under the hem.
 */
function stripes(left, right) {
  return Array.from({ length: 7 }, (_, i) => box(left, -128 + i * 27, right - left, 9, { fill: i % 2 ? "#FFE3B0" : "#7E3220", opacity: 0.7 }));
}

/**
 * Paints one box from the back to the front, so the order of the returned list matters. Whatever
 * crosses a side has to match on both: the posts are 68 wide and centred on the edges, the long
 * beams run 60 beyond them, and the straw heaps at 0 and wide are equally high. Thus one box's
 * half meets the other half in its neighbour. kind changes just the things on the wall and the
 * moon or star.
 */
function stall(kind) {
  const boards = Array.from({ length: 12 }, (_, i) => {
    const x = i * (wide / 12);
    // The grain starts at a height worked out from i, so it looks scattered but is the same at
    // each build: for i = 4 it is 120 + 388 % 300 = 208.
    return [box(x, 0, wide / 12, 900, { fill: i % 2 ? "#2C3673" : "#313C7E" }), box(x, 0, 4, 900, { fill: "#151B42", opacity: 0.6 }), line(path`M${x + 40} ${120 + ((i * 97) % 300)}q10 60 -4 130`, 3, { color: "#151B42", opacity: 0.35 })];
  });
  const [x, ground] = [wide / 2, 470];
  // Serves as the clip for sky, moon and snow, which are drawn larger than the opening.
  const window = archOutline(x - 140, ground - 300, 280, 300);
  const things = kind === 0
    ? [icon("wheel", 130, 330, 130, { shadow: 9 }), icon("nut-and-bolt", 830, 320, 92, { shadow: 7 })]
    : [icon("horse", 128, 316, 118, { shadow: 9 }), icon("wrench", 834, 320, 104, { shadow: 7 })];
  return [
    boards,
    glow(x, 320, 420, { color: "#8FB2FF", strength: 0.4 }),
    shape(archOutline(x - 164, ground - 326, 328, 340), { color: beam, light: 8, shadow: 10 }),
    group([
      box(x - 150, ground - 310, 300, 320, { fill: gradient(["#22307E", "#4F6FCB", "#A5C3F4"]) }),
      kind === 0 ? shape(path`M${x + 50} ${ground - 230}a34 34 0 1 0 30 52a30 30 0 0 1 -30 -52Z`, { fill: "#FFF6D0" }) : shape(starOutline(x - 50, ground - 210, 16), { fill: "#FFF6D0" }),
      [[-90, -170], [-20, -250], [90, -140], [20, -180], [-60, -120], [100, -250]].map(([dx, dy]) => circle(x + dx, ground + dy, 4.5, { fill: white, opacity: 0.9 })),
      ellipse(x - 40, ground + 10, 190, 56, { fill: "#EAF2FF" }),
      ellipse(x + 120, ground + 16, 150, 70, { fill: "#D5E3FB" }),
    ], { clip: window }),
    line(path`M${x} ${ground - 300}V${ground}M${x - 140} ${ground - 130}H${x + 140}`, 12, { color: beam.deep }),
    box(x - 176, ground - 4, 352, 24, { corner: 10, color: beam, light: 5 }),
    box(x - 150, ground - 16, 300, 16, { corner: 8, fill: "#EAF2FF" }),
    things,
    box(-60, -20, wide + 120, 94, { color: beam, light: 9 }),
    box(0, 74, wide, 16, { fill: "#101538", opacity: 0.45, blur: 6 }),
    box(-34, 60, 68, 840, { color: beam, light: 9 }),
    box(wide - 34, 60, 68, 840, { color: beam, light: 9 }),
    box(-60, 560, wide + 120, 44, { color: beam, light: 6 }),
    box(0, 850, wide, 230, { fill: gradient([straw.deep, "#8A6A4C", "#5E4A4C"]) }),
    Array.from({ length: 96 }, (_, i) => {
      // The fractions of multiples of these numbers spread the straws evenly without chance, and
      // stay the same at each build. Straw 1 lies at 30 + 0.618 × 901, about 587, and at 862 +
      // 0.755 × 204, about 1016.
      const [left, top] = [30 + ((i * 0.618034) % 1) * (wide - 60), 862 + ((i * 0.754878) % 1) * 204];
      // Between -75 and 75 degrees, so no straw stands upright; straw 1 gets about 10.
      const turn = ((i * 0.569840) % 1) * 150 - 75;
      return line("M-20 0Q0 -5 20 0", 4.5, { color: i % 3 ? straw.base : straw.light, opacity: 0.5, at: [left, top], turn });
    }),
    [[0, 130], [250, 90], [wide - 240, 100], [wide, 130]].map(([at, high]) => ellipse(at, 872, 150, high * 0.36, { color: fourTones("#F2D388", "#CDA256", "#96713F", "#5C4638"), light: 8 })),
  ];
}

/**
 * Body and wing are the same in both pictures, and just the head differs, so that the hen can wake
 * by a change of picture. The wing comes after the head and covers the edge of the sleeping one.
 */
function hen(isAwake) {
  const feathers = fourTones("#FFFFFF", "#FBF1E8", "#D9C6CC", "#9A8198");
  const head = isAwake
    ? [
        shape("M38 -70C34 -92 50 -96 54 -82C58 -98 74 -94 70 -76Z", { color: colors.red, light: 3 }),
        circle(54, -52, 30, { color: feathers, light: 6 }),
        shape("M78 -56L104 -48L78 -40Z", { color: colors.saffron, light: 3 }),
        circle(62, -58, 6, { fill: "#43305F" }),
        shape("M74 -34q8 16 -2 20q-10 -4 -6 -18Z", { color: colors.red, light: 2 }),
      ]
    : [shape("M34 -54C32 -70 46 -72 48 -60C54 -72 66 -66 60 -52Z", { color: colors.red, light: 3 }), circle(44, -36, 27, { color: feathers, light: 6 }), line("M40 -36q9 7 18 0", 5, { color: "#43305F" })];
  return [
    shape("M-78 -40C-96 -74 -70 -84 -58 -58C-44 -36 -10 -46 30 -40C72 -30 78 12 50 40C20 62 -40 62 -62 34C-82 12 -84 -14 -78 -40Z", { color: feathers, light: 10 }),
    head,
    shape("M-42 -10C-20 -34 22 -26 28 -4C22 24 -20 34 -40 16Q-50 4 -42 -10Z", { color: fourTones("#FFFDF8", "#F2DFD6", "#C9AEB8", "#9A8198"), light: 6 }),
  ];
}

/**
 * The glow has to come first, behind the metal. Its radius of 160, not the lantern's own width of
 * 96, is what the sprite's size must hold.
 */
function lantern() {
  return [
    glow(0, 20, 160, { color: "#FFD67A", strength: 0.75 }),
    line("M0 -170V-70", 7, { color: beam.edge }),
    shape("M-44 -38Q0 -92 44 -38Z", { color: beam, light: 5 }),
    box(-38, -40, 76, 104, { corner: 12, fill: roundGradient(["#FFFBE0", "#FFD67A", "#F2A040"], [0.5, 0.55], 0.7) }),
    line("M-38 -40V64M38 -40V64M0 -40V64M-38 12H38", 7, { color: beam.deep }),
    box(-48, 60, 96, 18, { corner: 8, color: beam, light: 4 }),
  ];
}
