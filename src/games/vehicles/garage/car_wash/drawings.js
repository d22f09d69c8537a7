// The yard of an old inn on a summer noon, with its stone pool.
//
//   yard            1920 × 1080   two storeys of arches; washed cars stand in the upper ones, 200 wide, their floor at y 346
//   sky deep          16 × 16     its upper and its lower colour, for high windows
//   pool-edge       1920 × 64     the near side of the stone on which the cars stand; the water begins below it
//   glitter         1920 × 200    on the water
//   dirt-NAME        834 × 452    covers a car of height 400 but for its face; white, so that it can be mud, jam, leaves or ink
//   lump ant leaf arm   90 × 90   what sits in the dirt
//   foam foam-cloud  300 × 220    on the car, and on its way into the sky
//   drop              70 × 84
//   sponge shower napkin pliers spray   the tools; the shower hangs from a rail, 200 above its middle
//   nail             110 × 110    stuck in a car from the upper left; its point is the lower right corner
//   scratch          150 × 100
//   bucket           220 × 230    stands on its foot
//   pot pot-paint    170 × 170   a tin, and its paint in white, to be tinted
//   sign             260 × 260    clean
//   sketch           200 × 130    somebody has drawn it under the mud
//   paw              100 × 90     a wet print on the stones
import {
  archOutline,
  backdrop,
  banner,
  box,
  circle,
  circleOutline,
  colors,
  contactShadow,
  copyOf,
  dropOutline,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  mascot,
  path,
  piece,
  roundGradient,
  shape,
  sprite,
  star,
} from "#art";
import { carStill, cast, mudOn } from "../../common/cars/cast.js";

const clay = fourTones("#FFD9C2", "#F2A98C", "#D98271", "#A4565C");
const brick = fourTones("#F6BFA2", "#E39A80", "#C87868", "#914E56");
const aqua = fourTones("#C4FBF1", "#6FE0DC", "#2CB8C4", "#14809A");
const soap = fourTones("#FFFFFF", "#FAFDFF", "#D3E8F6", "#8FB4D6");
const tile = fourTones("#7FF0E6", "#22B8B8", "#128A9C", "#0D6480");
const steel = fourTones("#FFFFFF", "#DFE7F2", "#A9B6CE", "#6A7698");
const white = "#FFFFFF";
const dust = fourTones("#FFFFFF", "#EAE4E2", "#B6ABA8", "#85777A");

const pictures = {
  yard: backdrop(yard(), { scale: 0.8 }),
  sky: backdrop(box(0, 0, 16, 16, { fill: "#7FD6F6" }), { size: [16, 16] }),
  deep: backdrop(box(0, 0, 16, 16, { fill: aqua.light }), { size: [16, 16] }),
  "pool-edge": piece([0, 0, 1920, 64], poolEdge(), { bleeds: true }),
  glitter: piece([0, 0, 1920, 200], glitter(), { bleeds: true, scale: 0.6 }),
  lump: sprite(100, 90, lump()),
  ant: sprite(90, 90, icon("ant", 0, 0, 78)),
  berry: sprite(100, 100, icon("strawberry", 0, 0, 84)),
  leaf: sprite(100, 100, icon("maple-leaf", 0, 0, 88)),
  "leaf-green": sprite(100, 100, icon("leaf-fluttering-in-wind", 0, 0, 88)),
  octopus: sprite(110, 110, icon("octopus", 0, 0, 98)),
  blot: sprite(110, 100, blot()),
  foam: sprite(310, 240, foam()),
  "foam-cloud": sprite(250, 170, cloudOfFoam()),
  drop: sprite(76, 92, drop()),
  sponge: sprite(250, 200, sponge()),
  shower: sprite(260, 580, shower()),
  napkin: sprite(240, 230, napkin()),
  pliers: sprite(270, 290, pliers(16)),
  "pliers-shut": sprite(270, 290, pliers(3)),
  spray: sprite(210, 270, spray()),
  nail: sprite(150, 150, nail()),
  scratch: sprite(170, 110, scratch()),
  bucket: sprite(230, 240, bucket()),
  pot: sprite(180, 180, pot()),
  "pot-paint": sprite(180, 180, potPaint()),
  sign: sprite(280, 280, sign()),
  sketch: sprite(230, 150, sketch()),
  paw: sprite(110, 100, paw()),
  frog: sprite(190, 190, frog()),
};

for (const name of Object.keys(cast)) {
  pictures[`dirt-${name}`] = sprite(834, 452, mudOn(name, { color: dust, size: 400 / 230 }));
}

for (const tool of ["sponge", "shower", "napkin", "pliers", "spray"]) {
  const tall = { shower: 150, spray: 100, pliers: 104, sponge: 104, napkin: 104 }[tool];
  pictures[`icon-${tool}`] = sprite(120, 120, [
    circle(0, 0, 54, { fill: "#FFFFFF", opacity: 0.75 }),
    group(copyOf(pictures[tool], 0, tool === "shower" ? -104 : 0, tall), { clip: circleOutline(0, 0, 54) }),
  ]);
}

pictures.icon = sprite(150, 150, [carStill(0, 44, "fandogh", { size: 0.38 }), bubbles([[-44, 2, 16], [-22, -16, 13], [34, -8, 17], [50, 14, 11], [4, -34, 13], [-54, 26, 10]])]);
pictures.banner = banner(
  [
    carStill(350, 292, "barfi", { size: 0.98, pose: { mouth: "open" } }),
    bubbles([[190, 180, 34], [230, 146, 26], [280, 128, 34], [340, 118, 24], [500, 210, 26], [536, 244, 18], [160, 236, 22], [430, 134, 28], [470, 158, 18]]),
    mascot(96, 382, 270, { outfit: "Swim", pose: "jumping" }),
    copyOf(pictures.sponge, 196, 262, 110),
  ],
  { behind: copyOf(pictures.yard, 330, 116, 1000) },
);

export default pictures;

function arch(x, ground, width, height, { fill = gradient(["#A4565C", "#C9776C"]), deep = true } = {}) {
  const [left, top] = [x - width / 2, ground - height];
  return [
    shape(archOutline(left - 18, top - 20, width + 36, height + 20), { color: clay, light: 5 }),
    shape(archOutline(left - 6, top - 8, width + 12, height + 8), { color: tile, light: 3 }),
    shape(archOutline(left, top, width, height), { fill, light: deep ? { depth: -18, rim: 0.2, shade: 0.5 } : undefined }),
  ];
}

function yard() {
  const joints = (y, height, shift) => Array.from({ length: 26 }, (_, i) => box(-40 + shift + i * 78, y, 3, height, { fill: brick.edge, opacity: 0.14 }));
  const rows = Array.from({ length: 13 }, (_, i) => [box(0, 372 + i * 28, 1920, 3, { fill: brick.edge, opacity: 0.12 }), joints(372 + i * 28, 28, (i % 2) * 39)]);
  const upper = [160, 480, 800, 1120, 1440, 1760];
  const band = (y) => [
    box(0, y, 1920, 26, { fill: gradient([tile.light, tile.base, tile.deep]) }),
    Array.from({ length: 40 }, (_, i) => shape(path`M${i * 48 + 24} ${y + 4}l14 9l-14 9l-14 -9Z`, { fill: i % 2 ? "#FFF3D6" : "#FFD166" })),
  ];
  const slabs = Array.from({ length: 4 }, (_, row) => {
    const [y, tall] = [724 + row * 32, 32];
    return Array.from({ length: 13 }, (_, i) => {
      const x = i * 160 - (row % 2) * 80 - 20;
      return box(x, y, 156, tall - 4, { corner: 6, fill: (i + row) % 3 ? "#F8D9C6" : "#FFE5D4" });
    });
  });
  return [
    box(0, 0, 1920, 140, { fill: gradient(["#7FD6F6", "#D5F4FB"]) }),
    box(0, 92, 1920, 650, { fill: gradient([clay.light, brick.light, brick.base]) }),
    rows,
    box(0, 80, 1920, 24, { color: clay, light: 5 }),
    upper.map((x) => arch(x, 346, 236, 206)),
    box(0, 346, 1920, 20, { color: soap, light: 4 }),
    band(366),
    [160, 480, 800, 1120, 1440, 1760].map((x) => arch(x, 724, 208, 270, { fill: gradient(["#8E4A58", "#B5685F", "#C9776C"]) })),
    [320, 960, 1600].map((x) => [
      box(x - 30, 470, 60, 8, { fill: "#914E56", opacity: 0.4 }),
      icon("potted-plant", x, 690, 96),
    ]),
    glow(1500, 60, 900, { color: "#FFF6CC", strength: 0.5 }),
    box(0, 716, 1920, 200, { fill: "#E8B9A4" }),
    slabs,
    box(0, 714, 1920, 14, { fill: brick.edge, opacity: 0.25, blur: 5 }),
    box(0, 880, 1920, 200, { fill: gradient([aqua.deep, "#4BCFD2", aqua.light]) }),
    box(0, 880, 1920, 34, { fill: "#0D6480", opacity: 0.45, blur: 8 }),
    [0, 1, 2, 3].map((i) => [icon("tropical-fish", 260 + i * 470, 1010 + (i % 2) * 26, 62, { opacity: 0.55, flip: i % 2 === 1 })]),
  ];
}

function poolEdge() {
  return [
    box(0, 6, 1920, 50, { fill: gradient([soap.light, "#FBE3D2", clay.base]) }),
    box(0, 6, 1920, 9, { fill: white, opacity: 0.9 }),
    Array.from({ length: 13 }, (_, i) => box(i * 160 + 58, 8, 4, 46, { fill: clay.edge, opacity: 0.3 })),
    Array.from({ length: 48 }, (_, i) => shape(path`M${i * 40 + 20} 24l11 10l-11 10l-11 -10Z`, { fill: i % 2 ? tile.base : tile.light })),
    box(0, 54, 1920, 8, { fill: tile.edge, opacity: 0.5 }),
  ];
}

function glitter() {
  return Array.from({ length: 60 }, (_, i) => {
    const [x, y] = [30 + ((i * 211) % 1860), 18 + ((i * 47) % 164)];
    const half = 12 + ((i * 31) % 40);
    return line(path`M${x - half} ${y}q${half / 2} -7 ${half} 0t${half} 0`, 4, { color: white, opacity: 0.5 });
  });
}

function bubbles(places) {
  return places.map(([x, y, radius]) => group([
    circle(0, 0, radius, { fill: roundGradient([[0, white, 0.96], [0.7, "#F2FBFF", 0.94], [1, "#B9DDF2", 0.98]], [0.4, 0.35], 0.72) }),
    ellipse(-radius * 0.34, -radius * 0.4, radius * 0.24, radius * 0.15, { fill: white, turn: -35 }),
  ], { at: [x, y] }));
}

function foam() {
  const places = Array.from({ length: 30 }, (_, i) => {
    const angle = i * 2.4;
    const far = Math.sqrt(i / 30);
    return [Math.cos(angle) * far * 108, Math.sin(angle) * far * 74, 30 - far * 9 + ((i * 7) % 5) * 2];
  });
  return bubbles(places.reverse());
}

function cloudOfFoam() {
  return bubbles([[-76, 16, 34], [80, 20, 30], [-40, -18, 42], [46, -10, 42], [4, -34, 40], [0, 22, 44], [-96, 36, 18], [100, 40, 16]]);
}

function drop() {
  return [
    shape(dropOutline(0, 4, 36), { fill: gradient([["0", "#E4FBFF", 0.95], ["1", "#58C4EE", 0.95]]), light: { depth: 5, tint: "#1A78B4", shade: 0.4 } }),
    ellipse(-12, 6, 7, 12, { fill: white, opacity: 0.9, turn: 20 }),
  ];
}

function lump() {
  const mud = fourTones("#B98A5E", "#8E6139", "#6F4529", "#4C2D1B");
  return [shape("M-40 20C-48 -6 -24 -34 2 -32C30 -36 46 -10 40 16C34 34 -30 38 -40 20Z", { color: mud, light: 8 }), ellipse(-12, -12, 10, 6, { fill: white, opacity: 0.35, turn: -20 })];
}

function blot() {
  return shape("M-30 -20C-20 -44 20 -44 30 -18C50 -18 48 10 32 14C36 38 6 44 -2 26C-20 42 -46 26 -34 8C-52 2 -48 -20 -30 -20Z", { color: fourTones("#8E86FF", "#4B3FC4", "#33289A", "#1F1766"), light: 7 });
}

function sponge() {
  const yellow = fourTones("#FFF2A0", "#FFD84A", "#F5A92C", "#B86D1E");
  const holes = [[-66, -22, 12], [-30, 12, 9], [4, -26, 13], [40, 8, 11], [74, -20, 9], [-76, 22, 8], [58, 34, 7], [10, 32, 8]];
  return [
    shape("M-106 -46Q-108 -66 -84 -64Q-40 -56 0 -64Q44 -72 88 -62Q110 -60 106 -38Q100 0 108 34Q110 58 84 60Q0 52 -82 62Q-110 62 -106 36Q-98 0 -106 -46Z", { color: yellow, light: 14, shadow: 8 }),
    holes.map(([x, y, r]) => ellipse(x, y, r, r * 0.8, { fill: "#E08F22", opacity: 0.7 })),
    box(-104, 34, 208, 30, { corner: 14, color: colors.green, light: 5 }),
    bubbles([[-96, 66, 16], [-66, 74, 12], [76, 70, 17], [100, 56, 11], [20, 76, 13]]),
  ];
}

// It hangs by a pipe from a rail above the picture.
function shower() {
  return [
    box(-15, -280, 30, 430, { corner: 8, color: steel, light: 6 }),
    box(-26, 112, 52, 40, { corner: 14, color: tile, light: 5 }),
    shape("M-30 148H30C44 176 92 186 104 214H-104C-92 186 -44 176 -30 148Z", { color: steel, light: 8 }),
    box(-110, 206, 220, 30, { corner: 15, color: tile, light: 5 }),
    [-80, -48, -16, 16, 48, 80].map((x) => circle(x, 234, 7, { fill: "#0D6480" })),
    group([circle(-16, 190, 8, { fill: "#43305F" }), circle(16, 190, 8, { fill: "#43305F" }), circle(-18, 187, 3, { fill: white }), circle(14, 187, 3, { fill: white })], {}),
  ];
}

function napkin() {
  const cloth = fourTones("#FFF7F9", "#FFD1DF", "#F19ABA", "#B85C8C");
  const outline = "M-90 -70Q-40 -92 6 -74Q54 -94 96 -66Q84 -20 98 24Q92 70 62 88Q20 74 -18 92Q-64 96 -94 64Q-84 20 -98 -20Q-100 -52 -90 -70Z";
  return [
    shape(outline, { color: cloth, light: 12, shadow: 8 }),
    group([-64, -20, 24, 68].map((at) => [box(at, -110, 12, 220, { fill: "#EE6E96", opacity: 0.5 }), box(-110, at, 220, 12, { fill: "#EE6E96", opacity: 0.5 })]), { clip: outline }),
    line("M-50 -40Q-20 -20 -30 20M40 -50Q20 -10 44 30", 5, { color: "#D67A9E", opacity: 0.5 }),
  ];
}

// Their tip, between the jaws, is the upper left corner.
function pliers(open) {
  const jaw = (side) => group([
    shape("M-16 -6C-22 -44 -18 -84 -4 -104Q4 -84 4 -50Q6 -20 14 0Z", { color: steel, light: 5 }),
    shape("M-10 -6C2 10 26 40 22 112Q20 124 6 122Q-8 120 -8 104C-8 60 -16 30 -24 6Z", { color: colors.red, light: 7 }),
  ], { at: [0, 0], turn: side < 0 ? -open : open });
  const other = (angle) => group([
    shape("M16 -6C22 -44 18 -84 4 -104Q-4 -84 -4 -50Q-6 -20 -14 0Z", { color: steel, light: 5 }),
    shape("M10 -6C-2 10 -26 40 -22 112Q-20 124 -6 122Q8 120 8 104C8 60 16 30 24 6Z", { color: colors.red, light: 7 }),
  ], { turn: angle });
  return group([jaw(-1), other(open), circle(0, 0, 13, { color: steel, light: 4 })], { turn: -38, shadow: 7 });
}

// Its nozzle looks to the right.
function spray() {
  return [
    group([
      box(-58, -62, 116, 176, { corner: 22, color: colors.violet, light: 9 }),
      box(-58, -14, 116, 78, { fill: "#FFF5E2" }),
      [["#F0444B", -30], ["#FFB92B", -10], ["#62BA49", 10], ["#4579EE", 30]].map(([fill, x]) => circle(x, 24, 13, { fill })),
      shape("M-58 -60Q-50 -92 -24 -94H24Q50 -92 58 -60Z", { color: steel, light: 6 }),
      box(-22, -120, 50, 32, { corner: 9, color: colors.cream, light: 4 }),
      circle(26, -106, 6, { fill: "#43305F" }),
    ], { shadow: 8 }),
  ];
}

function nail() {
  return [
    shape("M-40 -34L-30 -44L46 40L52 54L38 46Z", { color: steel, light: 4 }),
    ellipse(-38, -40, 25, 12, { color: steel, light: 4, turn: -45 }),
    line("M28 52q10 14 26 8M52 26q16 6 10 24", 5, { color: white, opacity: 0.8 }),
  ];
}

function scratch() {
  const ways = [["M-66 -14L-30 16L-6 -18L30 18L64 -12", 9], ["M-40 38L8 32M-10 -42L40 -38", 5]];
  return [
    ways.map(([way, width]) => line(way, width + 8, { color: "#5F4A6E", opacity: 0.75 })),
    ways.map(([way, width]) => line(way, width, { color: "#F6F0F2" })),
  ];
}

function pot() {
  return [
    contactShadow(3, 72, 66, 10),
    shape("M-66 -42Q0 -22 66 -42V62Q64 76 46 78H-46Q-64 76 -66 62Z", { color: steel, light: 9 }),
    ellipse(0, -42, 68, 17, { color: steel, light: 4 }),
  ];
}

function potPaint() {
  return [
    ellipse(0, -42, 58, 13, { fill: white }),
    shape("M-66 -42Q0 -20 66 -42V-6C66 8 50 8 48 -4C44 -14 34 -8 34 8V34C34 50 12 50 12 34V14C12 2 -4 2 -6 14C-8 28 -28 28 -30 14C-32 0 -42 4 -46 12C-52 20 -66 16 -66 4Z", { color: soap, light: 5 }),
  ];
}

function bucket() {
  return [
    contactShadow(4, 98, 84, 12),
    line("M-86 -60C-80 -118 80 -118 86 -60", 9, { color: steel.deep, light: 3 }),
    ellipse(0, -58, 92, 20, { fill: "#2C5A78" }),
    shape("M-92 -58Q0 -30 92 -58L72 88Q70 102 50 102H-50Q-70 102 -72 88Z", { color: colors.blue, light: 11 }),
    star(0, 26, 34),
  ];
}

function sign() {
  return [glow(0, 0, 136, { color: "#FFFFFF", strength: 0.95 }), [[0, 0, 74], [-84, -50, 34], [80, -66, 40], [70, 70, 30], [-70, 74, 26]].map(([x, y, r]) => shape(path`M${x} ${y - r}Q${x + r * 0.14} ${y - r * 0.14} ${x + r} ${y}Q${x + r * 0.14} ${y + r * 0.14} ${x} ${y + r}Q${x - r * 0.14} ${y + r * 0.14} ${x - r} ${y}Q${x - r * 0.14} ${y - r * 0.14} ${x} ${y - r}Z`, { fill: white }))];
}

// As a small hand draws: a sun, a house and somebody with long ears.
function sketch() {
  const chalk = { color: "#FFF8E4" };
  return [
    circle(-70, -34, 1, { fill: "#FFF8E4" }),
    line("M-88 -32a17 17 0 1 0 34 0a17 17 0 1 0 -34 0M-71 -62V-56M-44 -50L-50 -46M-98 -50L-92 -46M-40 -30H-46M-102 -30H-96", 6, chalk),
    line("M-34 50V4L0 -28L36 4V50ZM-8 50V22H12V50", 6, chalk),
    line("M58 50V26M82 50V26M54 26Q70 34 86 26V2Q70 -8 54 2ZM56 0L50 -30L66 -6M84 0L92 -30L74 -6M64 12V14M76 12V14M64 19Q70 24 76 19", 6, chalk),
    line("M-96 56Q0 48 98 56", 6, chalk),
  ];
}

function frog() {
  const skin = fourTones("#A8F0B4", "#4CCB84", "#2B9C6C", "#1C6C58");
  return [
    contactShadow(0, 78, 66, 9),
    [-1, 1].map((side) => [ellipse(side * 54, 52, 30, 24, { color: skin, light: 6 }), ellipse(side * 50, 76, 32, 10, { color: skin, light: 4 })]),
    ellipse(0, 46, 48, 36, { color: skin, light: 8 }),
    icon("frog", 0, -16, 126),
  ];
}

function paw() {
  const fill = { fill: "#4BA7BE", opacity: 0.7 };
  return [ellipse(0, 16, 27, 21, fill), [[-32, -4, 10], [-12, -22, 11], [13, -22, 11], [33, -4, 10]].map(([x, y, r]) => ellipse(x, y, r, r * 1.2, fill))];
}
