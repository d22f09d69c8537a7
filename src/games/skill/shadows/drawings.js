// The shadow game: a fruit cart on a summer night, and one gold lamp that throws shadows on a white cloth.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   night               960, 540     far and middle: sky, cypresses, lights of the town, the cart with its cloth
//   lamp                 96, 84      swings about its upper end
//   shadows             400, 670, 940, 1210 at 330 on the cloth
//   foods               the same, standing on the cart's plank, 676
//   front               800, 900     the cart's slats and wheels; what is sold lies behind them
//   plain foods        92 and 1500 on their boxes, 906
import {
  backdrop,
  banner,
  box,
  circle,
  colors,
  contactShadow,
  copyOf,
  cypress,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  line,
  mascot,
  once,
  prop,
  shape,
  sprite,
} from "#art";

const cloth = "M216 104Q800 128 1384 104L1372 588Q1180 566 1000 588T620 586T228 590Z";
const wood = fourTones("#C98E63", "#96604A", "#6C4140", "#432A38");
const teal = fourTones("#4FB6B0", "#237F8E", "#175B74", "#113E58");
const gold = fourTones("#FFF0A8", "#FFC94A", "#E3912A", "#9A5A20");
const night = fourTones("#3C4A96", "#28336F", "#1B2352", "#12183C");

export const foods = {
  banana: "banana",
  pineapple: "pineapple",
  grapes: "grapes",
  cherries: "cherries",
  carrot: "carrot",
  mushroom: "mushroom",
  pear: "pear",
  corn: "ear-of-corn",
  melon: "watermelon",
  apple: "red-apple",
  eggplant: "eggplant",
  strawberry: "strawberry",
};

const pictures = {
  night: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#0E1440", "#1E2A6B", "#3A4796", "#5B5AA6"]) }),
    Array.from({ length: 46 }, (_, i) => circle((i * 397) % 1910, (i * 173) % 460, 1.6 + (i % 4) * 0.8, { fill: "#FFF8DC", opacity: 0.5 + (i % 3) * 0.2 })),
    once(circle(1570, 270, 74, { fill: "#FFF3C8", light: 8 })),
    once(glow(1570, 270, 260, { color: "#FFF3C8", strength: 0.4 })),
    hill([700, 640, 690, 630, 660, 620, 650], 1090, { color: night }),
    Array.from({ length: 26 }, (_, i) => box(1330 + (i * 83) % 590, 690 + (i * 37) % 90, 9, 11, { corner: 2, fill: "#FFD36B", opacity: 0.9 })),
    [[40, 760, 1.5], [1400, 770, 1.2], [1486, 760, 0.9], [1880, 780, 1.5]].map(([x, y, size]) => cypress(x, y, size, { shadow: false, color: fourTones("#3D6B80", "#24485F", "#193349", "#10233A") })),
    hill([800, 786, 800, 782, 796, 790], 1090, { color: fourTones("#5A5F9C", "#3D4382", "#2B3066", "#1D214C") }),
    glow(800, 820, 1000, { color: "#FFB84A", strength: 0.42 }),
    once(cart()),
    once([92, 1500].map(crate)),
  ]),
  front: sprite(1340, 360, front()),
  lamp: sprite(220, 400, lamp()),
  light: sprite(900, 900, glow(0, 0, 440, { color: "#FFD36B", strength: 0.55 }), { scale: 0.5 }),
  legs: sprite(120, 90, [line("M-24 -30L-30 22L-46 24M24 -30L30 22L46 24", 12, { color: "#1B1640" })]),
  // Zumi before the lamp: as much of him as the cloth holds.
  zumi: sprite(1180, 530, group(group(mascot(0, 0, 830, { pose: "jumping", shadow: false, silhouette: "#0F0A2B" }), { at: [800, 1030], scale: [1.55, 1] }), { clip: cloth, at: [-800, -346] }), { scale: 0.5 }),
  moth: sprite(90, 70, [shape("M0 -4C-14 -34 -42 -32 -40 -8C-40 12 -12 16 0 4C12 16 40 12 40 -8C42 -32 14 -34 0 -4Z", { color: gold, light: 4 }), ellipse(0, 4, 5, 18, { fill: "#7A4A2A" })]),
};

for (const [name, look] of Object.entries(foods)) pictures[name] = prop(look, 190);

pictures.icon = prop("flashlight", 150);
pictures.banner = banner(
  [
    group(copyOf(pictures.cherries, 0, 0, 150), { at: [120, 120], litBy: "#1A1540" }),
    group(copyOf(pictures.pineapple, 0, 0, 160), { at: [310, 120], litBy: "#1A1540" }),
    copyOf(pictures.pineapple, 150, 290, 150),
    copyOf(pictures.cherries, 330, 296, 140),
    mascot(536, 388, 280, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.night, 330, 230, 900) },
);

export default pictures;

function cart() {
  const post = (x) => box(x - 17, 60, 34, 760, { corner: 14, color: wood, light: 8 });
  return [
    ellipse(800, 1030, 700, 26, { fill: "#0E1233", opacity: 0.6, blur: 12 }),
    [196, 1404].map(post),
    box(150, 66, 1300, 34, { corner: 17, color: wood, light: 8 }),
    // The cloth, gold where the lamp is.
    shape(cloth, { fill: gradient(["#FFF6D8", "#FFE9B4", "#F0C58C"], [0.1, 0], [0.9, 1]), light: { depth: 12, rim: 0.7, shade: 0.25 }, shadow: 12 }),
    ellipse(640, 320, 380, 190, { fill: "#FFFDF0", opacity: 0.7, blur: 60 }),
    [300, 560, 800, 1060, 1300].map((x) => [box(x - 9, 82, 18, 44, { corner: 7, color: teal, light: 4 })]),
    [330, 540, 1080, 1290].map((x) => shape(`M${x} 120Q${x + 16} 340 ${x - 6} 580h14Q${x + 34} 340 ${x + 16} 120Z`, { fill: "#C98A50", opacity: 0.13, blur: 6 })),
    box(186, 604, 1228, 170, { corner: 10, color: fourTones("#2F7F90", "#1E6178", "#15465F", "#0F3049"), light: 10 }),
    [330, 490, 650, 810, 970, 1130, 1290].map((x) => box(x - 3, 612, 6, 150, { fill: "#0F3049", opacity: 0.6 })),
    // Where the fruit lies.
    box(170, 770, 1260, 130, { fill: gradient(["#2B1830", "#5B3440"]) }),
    box(130, 756, 1340, 40, { corner: 18, color: wood, light: 9, shadow: 8 }),
    box(160, 762, 1280, 7, { corner: 3, fill: "#FFD9A0", opacity: 0.7 }),
  ];
}

function crate(x) {
  return [contactShadow(x, 1062, 84, 12, { opacity: 0.5 }), [986, 1014, 1042].map((y) => box(x - 78, y, 156, 25, { corner: 8, color: wood, light: 6 })), [-60, 44].map((at) => box(x + at, 982, 16, 88, { corner: 6, color: wood, light: 4 }))];
}

function front() {
  const wheel = (x) => [
    circle(x, 56, 96, { color: wood, light: 10, shadow: 8 }),
    circle(x, 56, 72, { fill: "#1D1838" }),
    [0, 45, 90, 135].map((turn) => group(box(-8, -76, 16, 152, { corner: 6, color: wood, light: 5 }), { at: [x, 56], turn })),
    circle(x, 56, 22, { color: gold, light: 6 }),
  ];
  return [
    box(-636, -54, 1272, 108, { corner: 20, color: teal, light: 12, shadow: 8 }),
    box(-636, -54, 1272, 16, { corner: 8, color: gold, light: 4 }),
    [-300, -150, 0, 150, 300].map((x) => [
      shape(`M${x} -22Q${x + 44} 6 ${x} 36Q${x - 44} 6 ${x} -22Z`, { color: gold, light: 5 }),
      circle(x, 7, 11, { color: colors.red, light: 3 }),
      [x - 75].map((at) => circle(at, 7, 8, { fill: "#FFF0C8" })),
    ]),
    [-470, 470].map(wheel),
  ];
}

function lamp() {
  return [
    line("M0 -190Q3 -120 0 -54", 7, { color: "#2A1C34" }),
    glow(0, 60, 104, { color: "#FFE07A", strength: 0.9 }),
    shape("M-22 -58H22L34 -30H-34Z", { color: gold, light: 5 }),
    shape("M-44 -30H44L60 90Q0 112 -60 90Z", { fill: gradient(["#FFF8CC", "#FFD75A", "#FFA63A"]), light: 8 }),
    ellipse(0, 38, 22, 36, { fill: "#FFFFFF", opacity: 0.9, blur: 6 }),
    [-40, 0, 40].map((x) => line(`M${x * 0.9} -30Q${x * 1.15} 30 ${x * 1.3} 92`, 5, { color: "#A8641E" })),
    box(-66, 88, 132, 20, { corner: 9, color: gold, light: 5 }),
  ];
}
