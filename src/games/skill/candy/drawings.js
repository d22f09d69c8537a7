// The candy game: a sweet-maker's machine, pink and cream, with pipes and wheels.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   works               960, 540     wall, machine with its round window at 640, 392, belt at 880, floor
//   candy-*             640, 392     what it lacks is the upper right part, 88 to the right and 88 up
//   piece-*             180, 460, 740, 1020 on the belt, 850
//   wheel               170, 300 and 1086, 566
//   jar                1316, 850     balloon above it
//   lamp-*              285, 190     and one each 110 below
//   shelf              1650, 460     face-* stand on it
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  circleOutline,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  heartOutline,
  line,
  mascot,
  beside,
  once,
  roundedPolygon,
  shape,
  sprite,
  starOutline,
} from "#art";

const pink = fourTones("#FFD9E6", "#FF9EC0", "#EE6A9C", "#B8437A");
const berry = fourTones("#FF8DB4", "#E8437F", "#BE2A69", "#85194F");
const cream = fourTones("#FFFFFF", "#FFF6E6", "#FBE2C8", "#DDB496");
const brass = fourTones("#FFF0A8", "#F5C04E", "#D28C34", "#935A2C");
const mint = fourTones("#DDFFF2", "#96EBCB", "#55C4A6", "#2F8C80");
const glass = "#FFFFFF";

// What is missing: a bite out of the upper right.
const gap = "M6 12Q26 -30 2 -70Q-24 -120 4 -240H260V4Q150 34 90 4Q40 -22 6 12Z";
const middle = [88, -88];

const ink = "#4A2340";
const eye = { fill: "#FFFFFF", light: 3 };
const pupil = { fill: ink };
const eyelid = { color: berry };
const polar = (degrees, far) => [far * Math.cos((degrees * Math.PI) / 180), far * Math.sin((degrees * Math.PI) / 180)];

const jar = "M-104 -132H104Q100 -106 124 -84Q142 -60 142 -20V120Q142 164 100 164H-100Q-142 164 -142 120V-20Q-142 -60 -124 -84Q-100 -106 -104 -132Z";
const round = circleOutline(0, 0, 168);
const rays = (color, count, inner = 0) =>
  Array.from({ length: count }, (_, i) => shape(`M0 0Q60 -110 20 -200L${20 + 380 / count} -190Q${70 + 300 / count} -90 0 0Z`, { fill: color, opacity: 0.95, turn: (360 / count) * i + inner }));
const dots = (color, r) => [[-96, -70], [-30, -118], [60, -110], [116, -40], [52, -30], [-40, -36], [-112, 22], [-34, 50], [46, 60], [112, 56], [-70, 110], [20, 126]].map(([x, y]) => circle(x, y, r, { fill: color }));
const bars = (color) => Array.from({ length: 6 }, (_, i) => box(-220 + i * 76, -300, 36, 600, { fill: color }));
const rings = (color) => [150, 102, 54].map((r) => line(circleOutline(0, 0, r), 22, { color }));

// Sweets of the first set are all round, and only their pattern tells them apart; those of the second differ in form, too.
export const sweets = {
  swirl: { outline: round, color: colors.red, pattern: rays("#FFF6E6", 8) },
  dots: { outline: round, color: colors.turquoise, pattern: dots("#FFF6C9", 20) },
  stripes: { outline: round, color: colors.violet, pattern: group(bars("#F3E6FF"), { turn: 32 }) },
  rings: { outline: round, color: colors.saffron, pattern: rings("#FF7A5C") },
  heart: { outline: heartOutline(0, 6, 176), color: berry, pattern: dots("#FFD0E0", 14) },
  star: { outline: starOutline(0, 12, 200), color: colors.saffron, pattern: rays("#FFF3B8", 5, 36) },
  flower: { outline: flowerOutline(0, 0, 172, 6), color: colors.blue, pattern: rings("#BFE0FF") },
  cake: { outline: roundedPolygon([[0, -176], [172, -60], [124, 160], [-124, 160], [-172, -60]], 60), color: colors.green, pattern: group(bars("#E9FFC9"), { turn: -28 }) },
};

const pictures = {
  works: backdrop([
    box(0, 0, 1920, 1080, { fill: "#FFF8F0" }),
    Array.from({ length: 17 }, (_, i) => box(i * 120 - 30, 0, 60, 900, { fill: "#FFE3EC" })),
    glow(640, 260, 1000, { color: "#FFFFFF", strength: 0.7 }),
    once(pipe("M-40 150H100Q170 150 170 220V470", 62)),
    pipe("M1000 190Q1130 150 1180 210T1316 330V560", 62),
    shape("M1240 540H1392L1360 640H1272Z", { color: brass, light: 12 }),
    beside(pipe("M-40 150H500", 62)),
    once(machine()),
    box(-20, 960, 1960, 140, { fill: gradient(["#F7A9C2", "#E27CA2"]) }),
    Array.from({ length: 13 }, (_, i) => shape(`M${i * 160 - 40} 966H${i * 160 + 40}L${i * 180 - 60} 1090H${i * 180 - 180}Z`, { fill: "#FFE3EC", opacity: 0.55 })),
    once(belt()),
  ], { scale: 1 }),
  wheel: sprite(270, 270, wheel()),
  biscuit: sprite(190, 200, circle(0, 0, 80, { color: fourTones("#FFFFFF", "#FFF6E6", "#EBD3BF", "#C79F8C"), light: 14, shadow: 6 })),
  "jar-back": sprite(330, 380, jarBack()),
  "jar-front": sprite(330, 380, jarFront()),
  balloon: sprite(420, 520, balloon()),
  wrapper: sprite(300, 250, wrapper()),
  "lamp-green": sprite(150, 150, lamp(colors.green)),
  "lamp-saffron": sprite(150, 150, lamp(colors.saffron)),
  "lamp-red": sprite(150, 150, lamp(colors.red)),
  // White, so that any colour falls on it.
  sugar: sprite(300, 300, Array.from({ length: 30 }, (_, i) => circle(...polar(i * 12, [82, 118, 99][i % 3]), 8 + (i % 4) * 1.2, { fill: "#FFFFFF", light: 5 }))),
  pearl: sprite(30, 30, circle(0, 0, 9, { fill: "#FFFFFF", light: 4 })),
  shelf: sprite(500, 70, shelf()),
  "face-round": sprite(190, 150, face([circle(-42, -22, 27, eye), circle(42, -22, 27, eye), circle(-36, -18, 14, pupil), circle(36, -18, 14, pupil), circle(-41, -25, 5, eye), circle(31, -25, 5, eye)], "M-22 34Q0 58 22 34")),
  "face-laughing": sprite(190, 150, face([line("M-64 -12Q-42 -46 -20 -12", 11, { color: ink }), line("M20 -12Q42 -46 64 -12", 11, { color: ink })], "M-34 24Q0 84 34 24Z")),
  "face-sleepy": sprite(190, 150, face([circle(-42, -22, 27, eye), circle(42, -22, 27, eye), circle(-42, -12, 13, pupil), circle(42, -12, 13, pupil), shape("M-71 -22Q-42 -66 -13 -22Z", eyelid), shape("M13 -22Q42 -66 71 -22Z", eyelid)], "M-10 40Q0 30 10 40Q0 52 -10 40Z")),
  gum: sprite(460, 460, gum()),
  dark: backdrop(box(0, 0, 1920, 1080, { fill: "#1B0F33", opacity: 0.82 }), { scale: 0.1 }),
  lid: sprite(290, 90, lid()),
  paper: sprite(60, 60, shape("M-20 -14L16 -20L22 12L-12 20Z", { color: pink, light: 3 })),
  puff: sprite(100, 100, circle(0, 0, 34, { fill: "#FFF3F7", opacity: 0.9, blur: 7 })),
};

for (const [name, sweet] of Object.entries(sweets)) {
  pictures[`candy-${name}`] = sprite(470, 470, candy(sweet));
  pictures[`hole-${name}`] = sprite(470, 470, [
    candy(sweet),
    group(shape(gap, { fill: gradient(["#6A2250", "#98396C"]), light: { depth: -12, rim: 0.2, shade: 0.6 } }), { clip: sweet.outline }),
    group(line(gap, 7, { color: "#FFD9E6" }), { clip: sweet.outline }),
  ]);
  pictures[`piece-${name}`] = sprite(240, 240, group(group(candy(sweet, false), { clip: gap }), { at: [-middle[0], -middle[1]] }));
}

pictures.icon = sprite(150, 150, group(candy(sweets.swirl, false), { scale: 0.38 }));
pictures.banner = banner(
  [copyOf(pictures["hole-swirl"], 210, 196, 300), copyOf(pictures["piece-swirl"], 372, 96, 150, { turn: 16 }), mascot(560, 388, 240, { face: "laughing", outfit: "Chef" })],
  { behind: copyOf(pictures.works, 470, 200, 1100) },
);

export default pictures;

function candy({ outline, color, pattern }, shadow = true) {
  return [
    shape(outline, { color, light: 20, ...(shadow && { shadow: 12 }) }),
    group(pattern, { clip: outline, opacity: 0.92 }),
    group([ellipse(-66, -96, 62, 26, { fill: glass, opacity: 0.6, blur: 5, turn: -34 }), ellipse(30, 150, 120, 26, { fill: "#5A1848", opacity: 0.22, blur: 14 })], { clip: outline }),
  ];
}

function pipe(path, width) {
  return [line(path, width, { color: brass.deep }), line(path, width - 12, { color: brass.base }), line(path, width * 0.26, { color: brass.light, opacity: 0.8 })];
}

function machine() {
  const body = boxOutline(190, 120, 900, 660, 90);
  return [
    shape(body, { color: cream, light: 26, shadow: 18 }),
    group(Array.from({ length: 8 }, (_, i) => box(170 + i * 130, 60, 64, 800, { fill: "#FFB3CC", opacity: 0.75 })), { clip: body }),
    // The hopper, into which sugar runs.
    shape("M510 -20H770L716 130H564Z", { color: berry, light: 16 }),
    ellipse(640, 4, 124, 22, { fill: "#FFFFFF" }),
    circle(640, 392, 268, { color: berry, light: 20, shadow: 12 }),
    circle(640, 392, 234, { fill: gradient(["#FFEAF2", "#FFD3E2", "#F9B4CC"]), light: { depth: -18, rim: 0.4, shade: 0.45 } }),
    [0, 45, 90, 135, 180, 225, 270, 315].map((turn) => group(circle(0, -251, 11, { color: brass, light: 4 }), { at: [640, 392], turn: turn + 22 })),
    // A gauge.
    circle(980, 250, 62, { color: brass, light: 9 }),
    circle(980, 250, 48, { fill: "#FFFDF6" }),
    line("M980 254L1010 222", 8, { color: "#D8365F" }),
    [-50, -10, 30].map((turn) => group(circle(0, -38, 4, { fill: "#8B3B66" }), { at: [980, 250], turn })),
    box(236, 770, 90, 90, { corner: 10, color: brass, light: 8 }),
    box(950, 770, 90, 90, { corner: 10, color: brass, light: 8 }),
  ];
}

function belt() {
  return [
    contactShadow(600, 1040, 640, 20),
    box(20, 930, 1150, 92, { corner: 46, color: berry, light: 14 }),
    box(40, 912, 1110, 40, { corner: 20, color: fourTones("#8D5C8F", "#6A3B72", "#4E2759", "#34173E"), light: 6 }),
    Array.from({ length: 9 }, (_, i) => [circle(86 + i * 128, 980, 28, { color: brass, light: 6 }), circle(86 + i * 128, 980, 9, { fill: "#8B5A2A" })]),
  ];
}

function wheel() {
  return [
    Array.from({ length: 10 }, (_, i) => group(box(-17, -128, 34, 44, { corner: 9, color: mint, light: 5 }), { turn: i * 36 })),
    circle(0, 0, 102, { color: mint, light: 13 }),
    circle(0, 0, 70, { fill: "#E85A8C", light: { depth: -8, rim: 0.3, shade: 0.5 } }),
    [0, 60, 120].map((turn) => group(box(-9, -74, 18, 148, { corner: 8, color: mint, light: 4 }), { turn })),
    circle(0, 0, 27, { color: brass, light: 7 }),
  ];
}

function jarBack() {
  return [contactShadow(6, 168, 140, 13, { opacity: 0.4 }), shape(jar, { fill: gradient(["#E6F8FF", "#B9E3F2"]), opacity: 0.85 })];
}

function jarFront() {
  return [
    shape(jar, { fill: gradient(["#F4FDFF", "#9FD6EA"]), opacity: 0.3, light: 10 }),
    // Before pink stripes glass is seen by its edge alone.
    line(jar, 6, { color: "#6FB3CC", opacity: 0.75 }),
    box(-122, 70, 18, 60, { corner: 9, fill: "#FFFFFF", opacity: 0.8 }),
    box(-122, -40, 18, 90, { corner: 9, fill: "#FFFFFF", opacity: 0.8 }),
    shape("M-60 74Q0 50 60 74L52 130Q0 112 -52 130Z", { color: cream, light: 5 }),
    shape(heartOutline(0, 96, 22), { color: colors.red, light: 3 }),
  ];
}

function lid() {
  return [box(-116, -14, 232, 38, { corner: 17, color: berry, light: 8, shadow: 5 }), circle(0, -18, 15, { color: brass, light: 5 })];
}

/** Blown by the machine when it has the hiccups. */
function balloon() {
  const skin = "M0 -236C128 -236 184 -140 178 -40C170 80 70 160 0 196C-70 160 -170 80 -178 -40C-184 -140 -128 -236 0 -236Z";
  return [
    shape(skin, { color: pink, light: 26 }),
    group([-150, -50, 50, 150].map((x, i) => shape(`M0 -260Q${x * 1.7} -60 0 210Q${x * 0.9 + (i < 2 ? -20 : 20)} -60 0 -260Z`, { fill: i % 3 ? "#FFFFFF" : "#E8437F", opacity: 0.6 })), { clip: skin }),
    ellipse(-74, -130, 46, 72, { fill: "#FFFFFF", opacity: 0.65, blur: 10, turn: 24 }),
    shape("M-20 190H20L34 226H-34Z", { color: berry, light: 5 }),
  ];
}

function wrapper() {
  return [
    shape("M-70 -4L-134 -58Q-120 -30 -136 -4Q-120 26 -134 58Z", { color: berry, light: 7 }),
    shape("M70 -4L134 -58Q120 -30 136 -4Q120 26 134 58Z", { color: berry, light: 7 }),
    ellipse(0, 0, 102, 94, { color: pink, light: 16, shadow: 8 }),
    group([-70, -14, 42].map((x) => box(x, -130, 28, 260, { fill: "#FFFFFF", opacity: 0.8 })), { clip: circleOutline(0, 0, 92), turn: 24 }),
    ellipse(-34, -48, 34, 14, { fill: "#FFFFFF", opacity: 0.8, blur: 4, turn: -30 }),
  ];
}

/** A button that glows and lets sugar rain. */
function lamp(color) {
  return [circle(0, 0, 58, { color: brass, light: 8, shadow: 6 }), circle(0, 0, 43, { color, light: 14 }), ellipse(-13, -19, 15, 9, { fill: "#FFFFFF", opacity: 0.85, turn: -30 })];
}

/** What makes a sweet look at us. */
function face(eyes, mouth) {
  return [
    ellipse(-74, 18, 17, 11, { fill: "#FF6F9F", opacity: 0.75 }),
    ellipse(74, 18, 17, 11, { fill: "#FF6F9F", opacity: 0.75 }),
    eyes,
    mouth.endsWith("Z") ? shape(mouth, { fill: ink }) : line(mouth, 9, { color: ink }),
  ];
}

function shelf() {
  return [box(-180, -4, 26, 36, { corner: 8, color: brass, light: 5 }), box(154, -4, 26, 36, { corner: 8, color: brass, light: 5 }), box(-236, -22, 472, 32, { corner: 14, color: cream, light: 8, shadow: 6 })];
}

/** Blown by somebody who stands in it in the end. */
function gum() {
  return [
    circle(0, 0, 214, { fill: gradient(["#FFB3D1", "#FF86B4"]), opacity: 0.58 }),
    line(circleOutline(0, 0, 208), 9, { color: "#FF5E9B", opacity: 0.7 }),
    ellipse(-92, -112, 62, 34, { fill: "#FFFFFF", opacity: 0.85, blur: 5, turn: -42 }),
    ellipse(-146, -34, 13, 26, { fill: "#FFFFFF", opacity: 0.7, blur: 3, turn: 12 }),
    ellipse(84, 136, 78, 26, { fill: "#FFFFFF", opacity: 0.3, blur: 10, turn: -32 }),
  ];
}
