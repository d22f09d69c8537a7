// A village of steps in the morning mist: each roof is the yard of the house above. One unit of the world is 108 here.
//
//   mist                goes with the camera: sky, sun and the far mountains
//   far-up              so high a window may be: a thin strip behind the sky
//   far, near           the village across the valley, 1920 wide; its ends fit together
//   roof-1, roof-2      a piece of the way, 1296 wide; one runs 60 below its upper edge
//   roof-gap            the same with an alley between 540 and 800
//   awning-*            350 high, its foot on the roof; a hopper bumps against its beam, 318 above the ground
//   puddle, plank, pot, samovar …  stand on the roof with their lower edge
//   sheet               on the washing line at the end, with a word on it
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  grass,
  group,
  hill,
  icon,
  line,
  mascot,
  piece,
  shape,
  sprite,
  text,
} from "#art";

const mustard = fourTones("#FFE3A0", "#EDBB5C", "#CF9238", "#8E5E2C");
const clay = fourTones("#F0C088", "#D99A5C", "#B4743F", "#77492C");
const moss = fourTones("#C2DB8A", "#86AE52", "#5B8643", "#385C38");
const timber = fourTones("#C98F5C", "#9A6038", "#744427", "#4A2A1C");
const white = fourTones("#FFFFFF", "#F6F3EC", "#DAD8D2", "#A9A8AE");
const red = fourTones("#FF9C86", "#E4574E", "#B9383F", "#74233A");
const blue = fourTones("#A8D4E8", "#5B9DBE", "#3C7796", "#234D68");

const pictures = {
  mist: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#DCEAF2", "#F3F4EC", "#F8EFD8", "#EFE9D8"]) }),
    glow(1380, 260, 420, { color: "#FFF2BE", strength: 0.9 }),
    hill([430, 330, 380, 270, 350, 300, 400], 1090, { color: "#C9D8D4", opacity: 0.75 }),
    hill([520, 470, 500, 430, 500, 450, 490], 1090, { color: "#D3DECF", opacity: 0.85 }),
    box(0, 480, 1920, 600, { fill: gradient([[0, "#F6F3E6", 0], [0.5, "#F6F3E6", 0.75], [1, "#F6F3E6", 1]]) }),
  ]),
  far: backdrop(village({ color: "#EFE6CB", shade: "#E5DBBD", roof: "#D3D7BC", window: "#CBD3CB", low: 620, seed: 3, step: 70 }), { size: [1920, 620], bleeds: true }),
  near: backdrop(village({ color: "#F0DDB0", shade: "#E2CB98", roof: "#BFC796", window: "#AEBBB4", low: 560, seed: 8, step: 86, trees: true }), { size: [1920, 560], bleeds: true }),
  "roof-1": piece([0, 0, 1296, 470], roof({ door: 210, rug: 640, windows: [430, 900, 1120] }), { bleeds: true }),
  "roof-2": piece([0, 0, 1296, 470], roof({ door: 1010, rug: 260, windows: [90, 560, 760] }), { bleeds: true }),
  "roof-gap": piece([0, 0, 1296, 470], [roof({ door: 190, windows: [380], from: 0, to: 540 }), roof({ door: 1040, windows: [880], from: 800, to: 1296 })], { bleeds: true }),
  "awning-red": sprite(470, 400, awning(red)),
  "awning-blue": sprite(470, 400, awning(blue)),
  letter: sprite(190, 210, letterCard()),
  "far-up": sprite(54, 54, box(-27, -27, 54, 54, { fill: "#DCEAF2" }), { bleeds: true }),
  balloons: sprite(190, 190, [line("M-34 -10L0 84M34 -16L0 84M0 -34V84", 4, { color: timber.base }), [[-40, -34, red], [40, -38, blue], [0, -52, mustard]].map(([x, y, color]) => [ellipse(x, y, 30, 36, { color, light: 8 }), ellipse(x - 9, y - 13, 7, 10, { fill: "#FFFFFF", opacity: 0.7, turn: 20 })])]),
  wisp: sprite(900, 240, [[-220, 20, 210, 44], [60, -10, 260, 56], [260, 30, 170, 36]].map(([x, y, w, h]) => ellipse(x, y, w, h, { fill: "#FFFDF2", opacity: 0.62, blur: 26 })), { scale: 0.5, bleeds: true }),
  puddle: sprite(300, 64, puddle()),
  drop: sprite(34, 40, shape("M0 -14C10 -2 12 4 8 10A10 10 0 0 1 -8 10C-12 4 -10 -2 0 -14Z", { fill: "#8FB9C4" })),
  plank: sprite(360, 60, [box(-170, -20, 340, 26, { corner: 10, color: timber, light: 6, shadow: 6 }), line("M-150 -8H-60M-20 -6H60M96 -8H150", 3, { color: timber.edge, opacity: 0.5 })]),
  trestle: sprite(90, 170, [line("M-22 70L-6 -62M22 70L6 -62", 14, { color: timber.base, light: 4 }), line("M-14 16H14", 10, { color: timber.deep })]),
  samovar: sprite(170, 230, samovar()),
  tub: sprite(130, 208, [
    contactShadow(0, 84, 46, 8),
    line("M0 26C-4 -10 4 -40 0 -84", 13, { color: timber.base, light: 4 }),
    shape("M-40 18H40L30 84H-30Z", { color: blue, light: 6 }),
    box(-46, 8, 92, 20, { corner: 8, color: blue, light: 4 }),
  ]),
  crown: sprite(230, 220, crown()),
  dove: sprite(120, 110, icon("dove", 0, 0, 104)),
  goose: sprite(130, 120, icon("goose", 0, 0, 112)),
  kite: sprite(130, 130, icon("kite", 0, 0, 118)),
  geranium: sprite(150, 190, geranium()),
  chimney: sprite(110, 190, [box(-34, -60, 68, 146, { corner: 8, color: clay, light: 6 }), box(-44, -82, 88, 28, { corner: 8, color: mustard, light: 5 })]),
  broom: sprite(110, 190, group(icon("broom", 0, 0, 170), { turn: -20 })),
  jars: sprite(200, 130, [jar(-56, "#D24A5E"), jar(8, "#E8A03C"), jar(66, "#7FA84A")]),
  breakfast: sprite(470, 170, breakfast()),
  stool: sprite(130, 100, [box(-44, -14, 14, 52, { corner: 5, color: timber, light: 3 }), box(30, -14, 14, 52, { corner: 5, color: timber, light: 3 }), box(-54, -28, 108, 20, { corner: 9, color: red, light: 5 })]),
  sheet: sprite(360, 330, sheet()),
  pole: sprite(70, 470, [box(-11, -220, 22, 446, { corner: 9, color: timber, light: 5 }), line("M-26 -196H26", 12, { color: timber.base, light: 3 })]),
  fog: sprite(760, 1100, box(-380, -550, 760, 1100, { fill: gradient([[0, "#FBF6E6", 0], [0.35, "#FBF6E6", 0.94], [0.8, "#FBF6E6", 0.97], [1, "#FBF6E6", 0.9]], [0, 0], [1, 0]) }), { scale: 0.25, bleeds: true }),
  sign: sprite(700, 226, sign()),
  puff: sprite(90, 70, [circle(-18, 6, 20, { fill: "#FBF3DE", opacity: 0.9 }), circle(8, -4, 25, { fill: "#FFFDF2", opacity: 0.95 }), circle(28, 10, 15, { fill: "#FBF3DE", opacity: 0.9 })]),
  table: sprite(330, 250, jamTable()),
};

pictures.icon = sprite(150, 150, [
  group(mascot(0, 62, 132, { view: "side", outfit: "Sport", shadow: false, pose: { "leg-left": -30, "leg-right": 34, "shin-right": 60, "arm-left": 60, "hand-left": -60, "arm-right": -50, "hand-right": -70, body: 10 } }), {}),
  line("M-64 66H64", 12, { color: moss.base, light: 3 }),
]);
pictures.banner = banner(
  [
    copyOf(pictures["roof-1"], 330, 400, 820),
    copyOf(pictures["awning-red"], 500, 212, 240),
    copyOf(pictures.letter, 490, 236, 88),
    text("ا", 490, 254, 50, { color: "#7A4A22" }),
    copyOf(pictures.letter, 150, 80, 96),
    text("ب", 150, 96, 52, { color: "#7A4A22" }),
    mascot(270, 296, 230, { view: "side", outfit: "Sport", shadow: false, pose: { "leg-left": -34, "shin-left": 10, "leg-right": 30, "shin-right": 70, "arm-left": 62, "hand-left": -58, "arm-right": -54, "hand-right": -80, body: 12, head: -10 } }),
  ],
  { behind: [copyOf(pictures.mist, 320, 170, 760), copyOf(pictures.near, 330, 240, 760)] },
);

export default pictures;

// Houses above each other on a slope. What crosses the right end comes in again at the left.
function village({ color, shade, roof: top, window: pane, low, seed, step, trees }) {
  const parts = [];
  for (let row = 0; row < 4; row++) {
    const y = low - 400 + row * step * 1.25;
    for (let i = 0; i < 9; i++) {
      const wide = 150 + ((i * 53 + row * 37 + seed * 11) % 90);
      const x = ((i * 213 + row * 97 + seed * 41) % 1920) - 20;
      const high = 86 + ((i * 29 + row * 17 + seed) % 5) * 12;
      const house = (left) => [
        box(left, y - high, wide, low - y + high, { corner: 5, fill: (i + row) % 2 ? color : shade }),
        box(left - 8, y - high - 12, wide + 16, 16, { corner: 6, fill: top }),
        [0.22, 0.6].map((part) => box(left + wide * part, y - high + 30, 30, 40, { corner: 5, fill: pane, opacity: 0.85 })),
      ];
      parts.push(house(x));
      if (x + wide > 1900) parts.push(house(x - 1920));
      if (x < 8) parts.push(house(x + 1920));
    }
    if (trees) {
      [260, 880, 1500].forEach((x, i) => parts.push(group([ellipse(0, -34, 34, 46, { fill: "#B5C496" }), ellipse(12, -54, 24, 30, { fill: "#C6D1A8" })], { at: [x + row * 60 + i * 14, y] })));
    }
    parts.push(box(0, y - 10, 1920, low - y + 10, { fill: gradient([[0, "#F4F0E2", 0], [1, "#F4F0E2", trees ? 0.5 : 0.5]]) }));
  }
  return parts;
}

// The roof one runs on, its beams, and the front of the house below.
function roof({ door, rug, windows, from = 0, to = 1296 }) {
  const wide = to - from;
  const beams = Array.from({ length: Math.floor(wide / 72) }, (_, i) => circle(from + 40 + i * 72, 118, 13, { color: timber, light: 4 }));
  const tufts = Array.from({ length: Math.floor(wide / 150) }, (_, i) => grass(from + 60 + i * 150 + (i % 3) * 22, 66, 0.5 + (i % 2) * 0.2));
  return [
    box(from, 96, wide, 390, { fill: gradient([mustard.light, mustard.base, mustard.deep]) }),
    Array.from({ length: Math.floor(wide / 120) }, (_, i) => ellipse(from + 70 + i * 118, 190 + ((i * 67) % 200), 40, 10, { fill: mustard.deep, opacity: 0.35 })),
    windows.filter((x) => x + 100 < to).map((x) => casement(x, 176)),
    door !== undefined && [box(door, 184, 116, 300, { corner: 10, color: timber, light: 6 }), box(door + 12, 196, 92, 290, { corner: 6, color: blue, light: 3 }), circle(door + 88, 320, 7, { fill: mustard.light })],
    rug !== undefined && carpet(rug, 130),
    beams,
    box(from, 56, wide, 52, { fill: gradient([clay.light, clay.base, clay.deep]) }),
    box(from, 52, wide, 18, { fill: gradient([moss.light, moss.base]) }),
    box(from, 68, wide, 5, { fill: moss.deep, opacity: 0.5 }),
    tufts,
  ];
}

function casement(x, y) {
  return [
    box(x, y, 96, 116, { corner: 8, color: timber, light: 4 }),
    box(x + 10, y + 10, 76, 96, { corner: 4, fill: gradient(["#FFF3C4", "#F4C978"]) }),
    line(`M${x + 48} ${y + 10}V${y + 106}M${x + 10} ${y + 46}H${x + 86}`, 7, { color: timber.base }),
    box(x - 8, y + 112, 112, 14, { corner: 6, color: timber, light: 3 }),
  ];
}

function carpet(x, y) {
  return [
    box(x, y, 170, 150, { corner: 6, color: red, light: 4, shadow: 8 }),
    line(boxOutline(x + 14, y + 14, 142, 122, 4), 6, { color: "#F6D58A" }),
    shape(`M${x + 85} ${y + 34}L${x + 124} ${y + 75}L${x + 85} ${y + 116}L${x + 46} ${y + 75}Z`, { fill: blue.base }),
    circle(x + 85, y + 75, 13, { fill: "#F6D58A" }),
    line(Array.from({ length: 12 }, (_, i) => `M${x + 8 + i * 14} ${y + 150}V${y + 162}`).join(""), 4, { color: "#F6E9C8" }),
  ];
}

function awning(color) {
  const stripes = Array.from({ length: 8 }, (_, i) => shape(`M${-204 + i * 51} -168H${-153 + i * 51}V-126Q${-178.5 + i * 51} -100 ${-204 + i * 51} -126Z`, { color: i % 2 ? white : color, light: 4 }));
  return [
    box(-186, -130, 20, 312, { corner: 8, color: timber, light: 4 }),
    box(166, -130, 20, 312, { corner: 8, color: timber, light: 4 }),
    stripes,
    box(-212, -184, 424, 22, { corner: 9, color: timber, light: 4, shadow: 6 }),
  ];
}

function letterCard() {
  return [
    glow(0, 0, 94, { color: "#FFF1B8", strength: 0.95 }),
    line("M0 -66V-98", 5, { color: timber.base }),
    circle(0, 0, 70, { color: mustard, light: 8, shadow: 6 }),
    circle(0, 0, 57, { fill: "#FFFDF4" }),
  ];
}

function puddle() {
  return [
    ellipse(0, 4, 138, 22, { fill: "#8A6238" }),
    ellipse(0, 3, 124, 17, { fill: gradient(["#B6D3D8", "#7FA9B4"]) }),
    ellipse(-46, -2, 34, 4, { fill: "#FFFFFF", opacity: 0.8 }),
    ellipse(52, 6, 20, 3, { fill: "#FFFFFF", opacity: 0.6 }),
  ];
}

function samovar() {
  const brass = fourTones("#FFF1B4", "#EDBE54", "#C08A30", "#7A4E20");
  return [
    contactShadow(0, 100, 54, 9),
    box(-30, 78, 60, 24, { corner: 8, color: brass, light: 4 }),
    shape("M-30 80C-66 40 -66 -30 -40 -50H40C66 -30 66 40 30 80Z", { color: brass, light: 10 }),
    line("M-50 -16C-82 -20 -82 26 -52 22M50 -16C82 -20 82 26 52 22", 9, { color: brass.deep, light: 3 }),
    box(-34, -66, 68, 20, { corner: 8, color: brass, light: 4 }),
    icon("teapot", 0, -86, 62),
    circle(0, 26, 9, { color: brass, light: 3 }),
    line("M0 34V50", 7, { color: brass.deep }),
  ];
}

function geranium() {
  return [
    contactShadow(0, 78, 46, 8),
    [[-30, -20], [28, -24], [0, -46], [-14, -6], [20, 0]].map(([x, y]) => ellipse(x, y + 12, 24, 18, { color: moss, light: 3 })),
    [[-32, -34], [0, -58], [32, -36]].map(([x, y]) => [0, 72, 144, 216, 288].map((turn) => circle(x + 11 * Math.cos((turn * Math.PI) / 180), y + 11 * Math.sin((turn * Math.PI) / 180), 9, { color: red, light: 2 }))),
    shape("M-42 18H42L32 78H-32Z", { color: clay, light: 6 }),
    box(-48, 10, 96, 18, { corner: 8, color: clay, light: 4 }),
  ];
}

// Of the orange tree; its foot is where the trunk ends.
function crown() {
  return [
    [[-52, 22, 42], [50, 26, 40], [-28, -28, 48], [34, -32, 46], [0, 8, 56]].map(([x, y, size]) => circle(x, y, size, { color: moss, light: 7 })),
    [[-58, 26], [-14, 38], [44, 40], [-34, -22], [22, -8], [52, -30], [0, -56]].map(([x, y]) => [circle(x, y, 13, { fill: gradient(["#FFC061", "#F58A2B"]), light: 4 }), ellipse(x + 3, y - 14, 8, 4, { fill: moss.deep, turn: -25 })]),
  ];
}

function jar(x, jam) {
  return [box(x - 25, -20, 50, 74, { corner: 12, fill: jam, light: 6 }), box(x - 20, 4, 40, 28, { corner: 5, fill: "#FFF9E8" }), box(x - 23, -34, 46, 18, { corner: 6, color: white, light: 3 })];
}

// A cloth on the roof with all that belongs to breakfast.
function breakfast() {
  return [
    shape("M-216 62L-180 22H180L216 62Z", { color: white, light: 5 }),
    line("M-196 52L-170 28H170L196 52", 6, { color: red.base }),
    icon("flatbread", -126, 12, 92),
    icon("cheese-wedge", -46, 20, 70),
    icon("teapot", 34, 2, 92),
    icon("honey-pot", 108, 16, 66),
    icon("herb", 166, 24, 56),
  ];
}

function sheet() {
  return [
    shape("M-150 -120C-80 -108 80 -108 150 -120L156 116C110 136 60 108 10 126C-40 142 -100 112 -154 128Z", { color: white, light: 7, shadow: 9 }),
    line("M-96 -112C-90 -30 -104 40 -96 118M92 -112C100 -30 84 40 94 116", 5, { color: "#CFCCD2", opacity: 0.5 }),
    [-118, 118].map((x) => box(x - 9, -142, 18, 42, { corner: 6, color: clay, light: 3 })),
  ];
}

function sign() {
  return [
    line("M-230 -100V-70M230 -100V-70", 10, { color: timber.base, light: 3 }),
    box(-320, -74, 640, 152, { corner: 30, color: timber, light: 9, shadow: 8 }),
    box(-304, -58, 608, 120, { corner: 20, fill: gradient(["#5A3826", "#472A1E"]) }),
    box(164, -70, 146, 146, { corner: 28, color: mustard, light: 6 }),
    box(176, -58, 122, 122, { corner: 20, fill: "#FFFDF4" }),
  ];
}

function jamTable() {
  return [contactShadow(0, 86, 140, 12), box(-130, 10, 18, 76, { corner: 6, color: timber, light: 3 }), box(112, 10, 18, 76, { corner: 6, color: timber, light: 3 }), box(-150, -10, 300, 28, { corner: 10, color: timber, light: 6 }), group([jar(-70, "#D24A5E"), jar(0, "#E8A03C"), jar(66, "#B0437E")], { at: [0, -62], scale: 0.95 })];
}
