// The paper theatre: a sunny school hall with a little stage on which everything is cut from card.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   stage               960, 540     hall, sky of the stage, paper hills
//   sheet               450, 605     where the pieces lie
//   front-top, front-left, front-right, front-bottom    960, 85 – 56, 539 – 1724, 539 – 960, 994    the theatre's frame, before the curtain
//   curtain             495, 520 and 1145, 520 when it is closed
//   the pieces of pictures.js: from the picture's middle, 1090, 560
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  colors,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  line,
  mascot,
  beside,
  once,
  piece,
  prop,
  shape,
  sprite,
  starOutline,
  windowLight,
} from "#art";
import { pictures as plays } from "./pieces.js";

/**
 * These palettes have to stand above the pictures object: the drawing functions below are hoisted,
 * but they run while that object is built and read these constants then. Each goes from the
 * lightest tone to the darkest.
 */
const yellow = fourTones("#FFF0A6", "#FFD24A", "#F3A92E", "#B8721E");
const sky = fourTones("#D6F4FF", "#8AD5F5", "#4FA9DC", "#2C71A8");
const card = fourTones("#FFFFFF", "#FFFBF0", "#F1E4CC", "#C2A888");
/**
 * Looked up by the colour word that each entry of pieces.js carries, so a new word there needs a
 * key here.
 */
const papers = {
  red: colors.red,
  blue: colors.blue,
  violet: colors.violet,
  green: colors.green,
  yellow,
  white: card,
  pink: fourTones("#FFC9DC", "#FF86B0", "#E0558C", "#97305F"),
  orange: fourTones("#FFCF96", "#FF9F4A", "#E8742C", "#A5481C"),
  wood: colors.wood,
  silver: fourTones("#F4F6FF", "#CBD2E8", "#98A2C6", "#656F98"),
  ice: fourTones("#FFFFFF", "#D4F4FF", "#9ADBF2", "#5FA3C8"),
};

const cloudy = fourTones("#FFFFFF", "#E3E8F2", "#B4BDD2", "#7D87A4");

/**
 * Each function turns a width and a height into a closed path around 0, 0. That lets a piece be
 * placed by its middle and its details be drawn from the same origin.
 */
const outlines = {
  // Two half arcs, because an SVG arc that ends where it starts draws nothing. For 100 by 60 it
  // runs from -50, 0 to 50, 0 and back, with radii 50 and 30.
  circle: (w, h) => `M${-w / 2} 0A${w / 2} ${h / 2} 0 1 1 ${w / 2} 0A${w / 2} ${h / 2} 0 1 1 ${-w / 2} 0Z`,
  square: (w, h) => boxOutline(-w / 2, -h / 2, w, h, 12),
  rectangle: (w, h) => boxOutline(-w / 2, -h / 2, w, h, 16),
  // Equal sides make a triangle that points right, any other size one that points up. 100 by 100
  // has its tip at 50, 0; 200 by 100 has it at 0, -50. Changing just one side of an equal one
  // therefore also turns it.
  triangle: (w, h) => (w === h ? `M${-w / 2} ${-h / 2}L${w / 2} 0L${-w / 2} ${h / 2}Z` : `M0 ${-h / 2}L${w / 2} ${h / 2}H${-w / 2}Z`),
  // The upper edge is 0.6 of the width: 120 above 200.
  trapezoid: (w, h) => `M${-w * 0.3} ${-h / 2}H${w * 0.3}L${w / 2} ${h / 2}H${-w / 2}Z`,
  // The lower edge is 0.68 of the width, so 200 above narrows to 136 below.
  hull: (w, h) => `M${-w / 2} ${-h / 2}H${w / 2}L${w * 0.34} ${h / 2}H${-w * 0.34}Z`,
  // Only the left half is round; from the middle to the right edge it is a straight block. At 100
  // by 80 the curve reaches x = -50 and the block fills 0 to 50.
  half: (w, h) => `M${w / 2} ${-h / 2}H0A${w / 2} ${h / 2} 0 0 0 0 ${h / 2}H${w / 2}Z`,
  // The right angle is at the lower left; the foresail mirrors it, with the right angle at the
  // lower right.
  sail: (w, h) => `M${-w / 2} ${-h / 2}L${w / 2} ${h / 2}H${-w / 2}Z`,
  foresail: (w, h) => `M${w / 2} ${-h / 2}V${h / 2}H${-w / 2}Z`,
};
// Added afterwards, since an object can't refer to itself while it is being written. The same path
// serves both, because unequal sides already give an ellipse.
outlines.oval = outlines.circle;

/**
 * The arrays given to piece are left, top, width and height of a cut-out, and their middles are
 * the positions listed at the top: 0, 170, 112, 738 gives 56, 539. The four front pieces are cut
 * from the same drawing and meet without overlap at y = 170 and 908, so a change to one needs its
 * neighbours and that list changed too. The night's stars are scattered by remainders, not by
 * chance, so each run draws the same sky: i = 7 lands at -473, -21 with size 20.
 */
const pictures = {
  stage: backdrop(stage()),
  sheet: piece([180, 250, 540, 710], sheet()),
  "front-top": piece([0, 0, 1920, 170], front(), { bleeds: true }),
  "front-left": piece([0, 170, 112, 738], front(), { bleeds: true }),
  "front-right": piece([1528, 170, 392, 738], front(), { bleeds: true }),
  "front-bottom": piece([0, 908, 1920, 172], front(), { bleeds: true }),
  // They hang down behind the stage, 820, 539.
  "sky-night": sprite(1440, 760, painted(["#22338A", "#7C8AE0", "#BDB6F5"], ["#929AE4", "#727CCF"], [
    Array.from({ length: 16 }, (_, i) => shape(starOutline(-650 + ((i * 211) % 1300), -320 + ((i * 97) % 380), 14 + (i % 3) * 6), { fill: "#FFF3B0" })),
    circle(420, -200, 86, { color: fourTones("#FFFFFF", "#FFF3C4", "#F2D58A", "#B99A5A"), light: 8 }),
    [-20, 20].map((x) => circle(420 + x, -210, 8, { fill: "#7A6238" })),
    line("M404 -176q16 14 32 0", 5, { color: "#7A6238" }),
  ]), { scale: 0.6, bleeds: true }),
  "sky-rain": sprite(1440, 760, painted(["#9FB0CC", "#BCC8DC", "#DDE4EE"], ["#7FA58A", "#5E8672"], [[-420, -220, 1.3], [60, -270, 1.6], [470, -200, 1.2]].map(([x, y, size]) => group([ellipse(-70, 10, 70, 46, { color: cloudy, light: 10 }), ellipse(64, 12, 78, 48, { color: cloudy, light: 10 }), ellipse(0, -18, 84, 62, { color: cloudy, light: 12 })], { at: [x, y], scale: size }))), { scale: 0.6, bleeds: true }),
  cord: sprite(90, 400, [line("M0 -190V80", 10, { color: "#F5E3B8" }), circle(0, 92, 22, { color: papers.red, light: 6 }), [-14, 0, 14].map((x) => line(`M${x * 0.6} 110L${x} 178`, 11, { color: "#E04458" }))], { bleeds: true }),
  raindrop: sprite(30, 44, shape("M0 -18C10 -2 12 4 11 9A11 11 0 0 1 -11 9C-12 4 -10 -2 0 -18Z", { color: colors.blue, light: 3 })),
  eye: sprite(170, 170, circle(0, 0, 68, { color: card, light: 7, shadow: 6 })),
  pupil: sprite(90, 90, [circle(0, 0, 36, { fill: "#2A1B33" }), circle(11, -12, 11, { fill: "#FFFFFF" })]),
  curtain: sprite(770, 920, curtain()),
  // What is on the stage from the start: a stem, a mast, a stroke of the pencil.
  "fixed-Flower": sprite(120, 600, line("M0 -100Q20 80 0 270", 26, { color: "#3C9850" })),
  "fixed-Boat": sprite(60, 680, line("M0 -330V180", 18, { color: "#8E5436" })),
  "fixed-Pencil": sprite(800, 240, line("M360 -70C300 60 240 -60 180 30S60 -30 0 40S-120 -20 -180 50S-300 0 -350 40", 16, { color: "#4579EE" })),
};

// All pieces go into the one flat object, so a name used in two pictures would overwrite the
// earlier drawing. The form must be a key of outlines, or the call fails while the module loads.
for (const pieces of Object.values(plays)) {
  for (const [name, color, form, width, height] of pieces) {
    // The sprite is 40 wider and 44 higher than the outline, which leaves room for the shadow. The
    // function whole counts on the same 40.
    pictures[name] = sprite(width + 40, height + 44, [shape(outlines[form](width, height), { color: papers[color], light: 5, shadow: 6 }), details(name, width, height)]);
  }
}
pictures.icon = prop("performing-arts", 150);
// Has to follow the loop, because the car is put together from the sprites made there.
pictures.banner = banner([whole("Car", 190, 290, 0.42), mascot(540, 384, 260, { face: "laughing" })], { behind: [copyOf(pictures.stage, 300, 180, 820)] });

export default pictures;

/**
 * Lays the pieces of one picture where they belong, from each entry's offsets to the picture's
 * middle. The 40 of the sprite's margin is added before scaling, or the pieces would come out too
 * small: at scale 0.42 a piece 200 wide with offset 100 is copied 100.8 wide and 42 to the right
 * of x.
 */
function whole(name, x, y, scale) {
  return plays[name].map(([piece, , , width, , across, down]) => copyOf(pictures[piece], x + across * scale, y + down * scale, (width + 40) * scale));
}

/** A sky painted on cloth, with hills before it. */
function painted(air, [near, far], things) {
  // Painted from back to front, so the hills cover whatever hangs low in the sky. The first hill
  // colour goes to the higher ridge, the second to the lower one drawn over it.
  return [
    box(-720, -380, 1440, 760, { fill: gradient(air) }),
    things,
    shape("M-720 200Q-480 90 -240 190T240 170T720 200V380H-720Z", { fill: near }),
    shape("M-720 290Q-360 220 0 290T720 270V380H-720Z", { fill: far }),
  ];
}

/** A little of what makes a circle a wheel. */
function details(name, width, height) {
  // Measured by the width, so wheels of any size keep their proportions: at 100 the card disc has
  // radius 26 and the dot 10.
  const hub = [circle(0, 0, width * 0.26, { color: card, light: 4 }), circle(0, 0, width * 0.1, { fill: "#9069E3" })];
  const panes = (w, h) => [box(-w / 2, -h / 2, w, h, { corner: 10, fill: gradient(["#E8FAFF", "#A9E2F8"]), light: -3 }), box(-4, -h / 2, 8, h, { fill: "#FFFFFF" })];
  // The whole table is built anew for each piece with that piece's size, and then one entry is
  // picked. So every entry has to work with any width and height, even those of other pieces. The
  // three lines of HouseObj2 widen downwards, from 80 at y = -4 to 220 at 40 and 360 at 84.
  const drawn = {
    CarObj1: panes(190, 110),
    CarObj2: [ellipse(width / 2 - 26, -20, 16, 26, { fill: "#FFF3A8", light: 3 }), box(-40, -50, 60, 12, { corner: 6, fill: "#FFFFFF", opacity: 0.7 })],
    CarObj3: hub,
    CarObj4: hub,
    TrainObj1: hub,
    TrainObj2: hub,
    TrainObj3: hub,
    TrainObj6: group(panes(120, 110), { at: [0, -70] }),
    TrainObj5: [box(-150, 30, 300, 14, { corner: 7, fill: "#FFE27A" })],
    CameraObj4: [ellipse(-24, -26, 20, 13, { fill: "#FFFFFF", opacity: 0.85, turn: -35 })],
    CameraObj5: [shape(starOutline(0, 3, 32), { fill: "#FFFFFF" })],
    HouseObj3: [circle(30, 10, 9, { fill: "#FFE27A" })],
    HouseObj2: [-1, 0, 1].map((row) => line(`M${-110 - row * 70} ${40 + row * 44}H${110 + row * 70}`, 6, { color: "#FFFFFF", opacity: 0.35 })),
    PencilObj3: [-28, 28].map((y) => box(-width / 2 + 8, y - 3, width - 16, 6, { fill: "#E8962C", opacity: 0.6 })),
    PencilObj4: shape(`M${width / 2 - 62} -31L${width / 2 - 6} 0L${width / 2 - 62} 31Z`, { fill: "#3554CF" }),
    PencilObj2: [-24, 0, 24].map((x) => box(x - 4, -height / 2 + 6, 8, height - 12, { fill: "#7A86B0", opacity: 0.4 })),
    FlowerObj6: [[-22, -14], [20, -18], [0, 12], [-26, 22], [26, 18]].map(([x, y]) => circle(x, y, 7, { fill: "#E8962C" })),
    BoatObj3: [-120, 0, 120].map((x) => circle(x, -14, 24, { color: card, light: 3 })),
    GlassObj2: box(-width / 2 + 34, -height / 2 + 40, 24, height * 0.6, { corner: 12, fill: "#FFFFFF", opacity: 0.45 }),
    GlassObj5: [0, 45, 90, 135].map((turn) => group(box(-3, -76, 6, 152, { fill: "#FFFFFF", opacity: 0.8 }), { turn })),
  };
  // Four house pieces share one window and are caught before the table. A name without an entry
  // gets an empty list and stays plain.
  return /HouseObj[4-7]/.test(name) ? panes(70, 70) : (drawn[name] ?? []);
}

function stage() {
  // A row of hills from ridge heights spread evenly from x = -20 to 1940: seven heights stand
  // about 327 apart. It needs at least two, as the step divides by their number less one. The
  // sides reach 20 past the picture and the bottom lies below 1080, so the cut edges stay out of
  // sight.
  const strip = (heights, color, y) => {
    const points = heights.map((height, i) => `${i ? "L" : "M"}${-20 + (i * 1960) / (heights.length - 1)} ${height}`);
    return shape(`${points.join("").replace(/L(\S+) (\S+)/g, "L$1 $2")}V1100H-20Z`, { color, light: 7, shadow: { distance: -8, opacity: 0.25 }, at: [0, y] });
  };
  // The thread is scaled with its cloud. At 300 with scale 0.8 it starts at y = 60, at 210 with
  // scale 1 at -90; both ends are hidden behind the front-top piece, which reaches down to 170.
  const cloudOfCard = (x, y, size) =>
    group(
      [line("M0 -300V-40", 3, { color: "#FFFFFF", opacity: 0.8 }), shape("M-90 34A40 40 0 0 1 -74 -36A56 56 0 0 1 30 -56A48 48 0 0 1 92 34Z", { color: card, light: 6, shadow: 8 })],
      { at: [x, y], scale: size },
    );
  // Later entries cover earlier ones. The sky box spans 100 to 1540 and 60 to 960, which is 10
  // more on each side than the hole in front(), so no wall shows at the hole's edge. The sun's
  // second ring of rays is turned by 24 degrees and so falls between the first ring's, which stand
  // 45 apart.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#FFE89A", "#FFD873", "#F6BD57"]) }),
    beside(wallpaper()),
    once(box(100, 60, 1440, 900, { fill: gradient(["#6FC6F0", "#A8E3FA", "#E2F7FF"]) })),
    once([[0, "#FFF3A0"], [24, "#FFE066"]].map(([turn, fill]) => group(Array.from({ length: 8 }, (_, i) => group(shape("M-16 -110L0 -172L16 -110Z", { fill }), { turn: i * 45 + turn })), { at: [1370, 270] }))),
    once(circle(1370, 270, 96, { color: yellow, light: 10, shadow: 8 })),
    once(cloudOfCard(800, 300, 0.8)),
    once(cloudOfCard(1080, 210, 1)),
    once(strip([820, 760, 800, 740, 790, 750, 800], fourTones("#CDEFA0", "#A5DA74", "#76B856", "#4A8A44"), 20)),
    once(strip([880, 900, 862, 896, 870, 904, 880], fourTones("#A8E08A", "#74C25E", "#4E9C50", "#2F7142"), 20)),
  ];
}

/** The child's table of pieces: a big sheet of card. */
function sheet() {
  // The card spans 206 to 694 and 272 to 926, inside the cut-out of 180 to 720 and 250 to 960. The
  // margin gives its shadow room. The last of the nine lines lies at y = 858.
  return [
    box(206, 272, 488, 654, { corner: 34, color: card, light: 6, shadow: 14 }),
    Array.from({ length: 9 }, (_, i) => box(228, 330 + i * 66, 444, 3, { fill: "#8AD5F5", opacity: 0.5 })),
  ];
}

/**
 * Used by both the hall and the frame over the full canvas, so the gradient has the same colour at
 * the same point and the frame doesn't stand out from the wall behind it.
 */
function wallpaper() {
  return box(0, 0, 1920, 1080, { fill: gradient(["#FFDF86", "#FFCB5C", "#EFA940"], [0, 0], [0.3, 1]) });
}

function front() {
  // The hole spans 110 to 1530 and 70 to 950. It cuts only the group with the wall and the two
  // bands.
  const hole = boxOutline(110, 70, 1420, 880, 40);
  // Each scallop is 122 wide and its curve reaches y = 133, which is 63 below the hole's upper
  // edge and still inside the front-top piece.
  const scallop = (i) => shape(`M${92 + i * 122} 40h122v60q-61 66 -122 0Z`, { color: i % 2 ? sky : card, light: 6, shadow: 7 });
  // The nested boxes show as bands because the hole takes their middle: at the left, sky from 40
  // to 70 and yellow from 70 to 110. Scallops and stage edge stand outside the group, so they can
  // overhang the opening.
  return [
    group(
      [
        wallpaper(),
        windowLight(1590, 120, 0.62),
        once(box(40, 10, 1560, 1010, { corner: 60, color: sky, light: 16 })),
        once(box(70, 40, 1500, 950, { corner: 46, color: yellow, light: 8 })),
        once([90, 1550].map((x) => [220, 400, 580, 760].map((y) => shape(starOutline(x, y, 17), { color: card, light: 3 })))),
      ],
      { hole },
    ),
    once(Array.from({ length: 12 }, (_, i) => scallop(i))),
    once(box(30, 8, 1580, 44, { corner: 22, color: yellow, light: 8, shadow: 8 })),
    // The stage's edge with its lamps.
    once(box(20, 946, 1600, 90, { corner: 30, color: sky, light: 12, shadow: 12 })),
    once(Array.from({ length: 11 }, (_, i) => [glow(110 + i * 142, 990, 44, { color: "#FFF6B8", strength: 0.8 }), circle(110 + i * 142, 990, 19, { color: yellow, light: 5 })])),
    box(0, 1040, 1920, 50, { color: colors.wood, light: 5 }),
  ];
}

function curtain() {
  // Ten folds of 71 fill -355 to 355. Odd ones hang 14 lower and have the other blue, which makes
  // the hem uneven. The deepest point is y = 442, within the sprite's half height of 460.
  const fold = (i) => shape(`M${-355 + i * 71} -440h71V${420 + (i % 2) * 14}q-36 16 -71 0Z`, { color: i % 2 ? sky : fourTones("#BDEBFF", "#66BFEA", "#388FC8", "#235F94"), light: 9 });
  // Five stars to a row, every second row moved by 70 so that they don't stand in columns. For i =
  // 7, the third star of the second row, that gives 62, -170. With 24 stars the fifth row has only
  // four.
  return [Array.from({ length: 10 }, (_, i) => fold(i)), Array.from({ length: 24 }, (_, i) => shape(starOutline(-300 + (i % 5) * 146 + (Math.floor(i / 5) % 2) * 70, -340 + Math.floor(i / 5) * 170, 20), { fill: "#FFE78A" }))];
}
