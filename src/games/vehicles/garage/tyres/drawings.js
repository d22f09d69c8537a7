// The yard of the cloth printers by a river, on a July forenoon.
//
//   yard              1920 × 1080   a line for a finished cloth runs from 420 to 1500 at y 196; the ground is at y 880
//   above below         16 × 16     for high windows
//   rack               800 × 560    six tyres hang on it: at -250, 0 and 250, and at -116 and 130
//   tyre-NAME          210 × 210
//   ring-NAME          130 × 130    on a car's wheel: the disc has a radius of 60
//   print-NAME-red, -blue  150 × 150   what a wheel prints
//   pump               190 × 300    stands on its foot; the handle goes in and out at its top
//   handle             190 × 260
//   nozzle              60 × 60     the hose's end
//   goat               250 × 250    has stepped in the paint; hoof: its print
//   hem               1560 × 200    lies on the white cloth: its folds and its border
//   vat-red vat-blue   230 × 230
//   trumpet fan        190 × 190   make wind as well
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
  flowerOutline,
  fourTones,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  once,
  path,
  piece,
  roundGradient,
  shape,
  sprite,
  starOutline,
  sun,
} from "#art";
import { carStill } from "../../common/cars/cast.js";

const cotton = fourTones("#FFFFFF", "#FFF9EC", "#EADBC4", "#B59C84");
const madder = fourTones("#F08A72", "#C93A42", "#9C2440", "#671833");
const indigo = fourTones("#7C93E0", "#3A50B0", "#2A3A8A", "#1B2560");
const sand = fourTones("#FFF3D8", "#F4DDB4", "#DCB98A", "#A78360");
const rubber = fourTones("#7A6C98", "#54476F", "#41355C", "#2F2547");
const brass = fourTones("#FFF2B8", "#F2C45C", "#CC8E36", "#7E5322");
const white = "#FFFFFF";

// Cut as printing blocks are: one colour, and lines that stay white. Each fits into a circle of 50.
const motifs = {
  fish: (fill) => [
    shape("M-44 0C-26 -30 12 -30 28 -4L48 -22Q42 0 48 22L28 4C12 30 -26 30 -44 0Z", { fill }),
    circle(-26, -4, 5, { fill: white }),
    line("M-12 -15Q-2 0 -12 15M2 -17Q12 0 2 17M15 -11Q22 0 15 11", 4, { color: white }),
  ],
  bird: (fill) => [
    shape("M-46 -14L-28 -22C-22 -36 -2 -36 4 -20C20 -16 34 -2 48 -6C40 20 14 34 -10 28C-28 22 -34 4 -32 -10Z", { fill }),
    circle(-16, -18, 4.5, { fill: white }),
    line("M-8 4Q10 14 28 4M-6 15Q8 22 22 16", 4, { color: white }),
    line("M-6 28V44M8 28V44", 5, { color: fill }),
  ],
  pomegranate: (fill) => [
    shape("M-40 10C-40 -22 -16 -30 -10 -30L-18 -48L-4 -40L0 -50L4 -40L18 -48L10 -30C16 -30 40 -22 40 10C40 34 18 46 0 46S-40 34 -40 10Z", { fill }),
    [[-14, 2], [4, -6], [18, 8], [-8, 20], [10, 24], [-24, 14]].map(([x, y]) => ellipse(x, y, 5, 7, { fill: white })),
  ],
  cypress: (fill) => [
    box(-5, 30, 10, 20, { corner: 3, fill }),
    shape("M0 -52C14 -34 29 -4 26 16C23 32 10 36 0 36S-23 32 -26 16C-29 -4 -14 -34 0 -52Z", { fill }),
    line("M0 -34V26M0 -16L10 -24M0 -2L14 -12M0 12L15 2M0 -16L-10 -24M0 -2L-14 -12M0 12L-15 2", 4, { color: white }),
  ],
  moon: (fill) => [
    shape("M12 -46A47 47 0 1 0 44 22A38 38 0 0 1 12 -46Z", { fill }),
    shape(starOutline(22, -10, 15), { fill }),
    line("M-26 -10q5 5 10 0M-20 12q10 8 18 2", 4, { color: white }),
  ],
  flower: (fill) => [shape(flowerOutline(0, 0, 47, 6), { fill }), circle(0, 0, 12, { fill: white }), circle(0, 0, 5, { fill }), Array.from({ length: 6 }, (_, i) => group(line("M0 -20V-34", 4, { color: white }), { turn: i * 60 }))],
};

const pictures = {
  yard: backdrop(yard(), { scale: 0.8 }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#8FD3F4" }), { size: [16, 16] }),
  // The sun's light goes on above the yard.
  "above-sun": backdrop([box(0, 0, 1920, 304, { fill: "#8FD3F4" }), sun(1640, 490, 50)], { size: [1920, 304], scale: 0.8 }),
  below: backdrop(box(0, 0, 16, 16, { fill: "#DDBE92" }), { size: [16, 16] }),
  rack: sprite(820, 620, rack()),
  pump: sprite(200, 320, pump()),
  handle: sprite(200, 280, handle()),
  nozzle: sprite(60, 60, [circle(0, 0, 15, { color: brass, light: 4 }), circle(0, 0, 5, { fill: rubber.edge })]),
  goat: sprite(250, 250, icon("goat", 0, 0, 230)),
  hoof: sprite(60, 60, [ellipse(-9, 0, 8, 17, { fill: colors.saffron.deep, turn: 8 }), ellipse(9, 0, 8, 17, { fill: colors.saffron.deep, turn: -8 })]),
  trumpet: sprite(200, 200, icon("trumpet", 0, 0, 184)),
  fan: sprite(200, 200, icon("folding-hand-fan", 0, 0, 184)),
  "vat-red": sprite(240, 240, vat(madder)),
  "vat-blue": sprite(240, 240, vat(indigo)),
  "cloth-shade": sprite(1640, 60, ellipse(0, 0, 780, 14, { fill: "#6E4A3A", opacity: 0.35, blur: 8 })),
  hem: piece([0, 0, 1560, 200], hem(), { bleeds: true, scale: 0.6 }),
};

for (const [name, motif] of Object.entries(motifs)) {
  const disc = [circle(0, 0, 60, { fill: roundGradient([[0, white], [0.8, cotton.base], [1, cotton.deep]]) }), group(motif(madder.base), { scale: 0.92 })];
  pictures[`ring-${name}`] = sprite(130, 130, disc);
  pictures[`tyre-${name}`] = sprite(220, 240, group([
    circle(0, 0, 96, { color: rubber, light: 9, shadow: 8 }),
    Array.from({ length: 16 }, (_, i) => group(box(-6, -97, 12, 17, { corner: 4, fill: rubber.edge }), { turn: i * 22.5 })),
    circle(0, 0, 66, { fill: rubber.edge }),
    disc,
  ]));
  pictures[`print-${name}-red`] = sprite(130, 130, group(motif(madder.base), { scale: 1.14 }));
  pictures[`print-${name}-blue`] = sprite(130, 130, group(motif(indigo.base), { scale: 1.14 }));
}

pictures.icon = sprite(150, 150, copyOf(pictures["tyre-pomegranate"], 0, 0, 144));
pictures.banner = banner(
  [
    group([box(0, 0, 700, 84, { fill: cotton.light, shadow: 4 }), [60, 160, 260].map((x, i) => copyOf(pictures[`print-${["fish", "fish", "fish"][i]}-red`], x, 42, 76))], { at: [-20, 306] }),
    carStill(430, 330, "nokhodi", { size: 0.98, pose: { mouth: "open" } }),
    mascot(98, 322, 250, { outfit: "Painter", pose: "waving" }),
  ],
  { behind: copyOf(pictures.yard, 320, 120, 1000) },
);

export default pictures;

function cloth(x, y, width, height, color) {
  const folds = Array.from({ length: Math.floor(width / 60) }, (_, i) => line(path`M${x + 30 + i * 60} ${y + 6}q6 ${height / 2} -3 ${height - 12}`, 4, { color: "#B59C84", opacity: 0.35 }));
  return [box(x, y, width, height, { corner: 8, fill: color ?? gradient([white, cotton.base, "#EFE2CE"]), shadow: 5 }), folds];
}

function hem() {
  const fold = (x, width, strength) => box(x, 0, width, 200, { fill: gradient([[0, "#8F7560", 0], [0.55, "#8F7560", strength], [1, "#8F7560", 0]], [0, 0], [1, 0]) });
  const tooth = (x, side) => Array.from({ length: 8 }, (_, i) => shape(path`M${x} ${i * 25 + 2}l${side * 22} 10.5l${-side * 22} 10.5Z`, { fill: i % 2 ? madder.base : indigo.base }));
  return [
    [[110, 150, 0.2], [330, 90, 0.14], [520, 170, 0.18], [790, 110, 0.16], [960, 150, 0.2], [1190, 90, 0.13], [1330, 150, 0.2]].map((one) => fold(...one)),
    box(0, 0, 1560, 200, { fill: gradient([[0, "#8F7560", 0], [0.8, "#8F7560", 0.04], [1, "#8F7560", 0.3]]) }),
    line("M0 4H1560M0 196H1560", 4, { color: madder.base, opacity: 0.7 }),
    tooth(2, 1),
    tooth(1558, -1),
  ];
}

function yard() {
  const drying = [[60, 560, 250], [360, 590, 210], [1250, 566, 240], [1540, 596, 220]];
  return [
    box(0, 0, 1920, 560, { fill: gradient(["#8FD3F4", "#D7F1F7", "#FFF6DC"]) }),
    sun(1640, 190, 50),
    hill([430, 390, 420, 370, 410, 380, 430], 600, { color: "#B9D08E" }),
    [90, 180, 250, 1560, 1660, 1750, 1850].map((x, i) => cypress(x, 470 + (i % 3) * 8, 0.62 + (i % 2) * 0.16, { shadow: false })),
    once([
      box(700, 300, 520, 180, { fill: gradient(["#EBC9A0", "#D9A97E"]) }),
      shape("M670 306L960 216L1250 306Z", { color: fourTones("#F2A07C", "#D1694E", "#A54A3E", "#6E2F30"), light: 7 }),
      [770, 900, 1030].map((x) => box(x, 346, 76, 134, { corner: 36, fill: "#7E4B44" })),
      icon("amphora", 1170, 446, 74),
    ]),
    box(0, 474, 1920, 220, { fill: gradient(["#6FC4E2", "#3F9FD0", "#62B9DA"]) }),
    Array.from({ length: 46 }, (_, i) => line(path`M${((i * 0.618) % 1) * 1860} ${490 + ((i * 0.7548) % 1) * 180}q26 -8 52 0t52 0`, 5, { color: white, opacity: 0.45 })),
    drying.map(([x, y, width], i) => [
      ellipse(x + width / 2, y + 56, width * 0.62, 34, { color: fourTones("#FFFDF6", "#DCD3C8", "#B2A79E", "#857A78"), light: 8 }),
      group(cloth(x, y - 6, width, 44), { turn: 0 }),
      i % 2 === 0 && [0, 1, 2].map((k) => group(motifs[["flower", "fish", "pomegranate"][k]](i ? indigo.base : madder.base), { at: [x + 44 + k * 80, y + 16], scale: 0.3 })),
    ]),
    box(0, 676, 1920, 410, { fill: gradient([sand.light, sand.base, "#E5C79A", "#DDBE92"]) }),
    box(0, 670, 1920, 16, { fill: white, opacity: 0.5, blur: 5 }),
    Array.from({ length: 80 }, (_, i) => ellipse(((i * 0.618) % 1) * 1920, 706 + ((i * 0.7548) % 1) * 350, 7 + (i % 4) * 4, 4 + (i % 3) * 2, { fill: i % 2 ? "#FFF9E8" : "#C9A67C", opacity: 0.7 })),
    once([
      [410, 1510].map((x) => [contactShadow(x, 742, 40, 9), box(x - 12, 150, 24, 594, { corner: 9, color: colors.wood, light: 5 })]),
      line("M410 176Q960 216 1510 176", 7, { color: "#FFF6E4" }),
    ]),
  ];
}

function rack() {
  const { wood } = colors;
  return [
    contactShadow(0, 284, 380, 12),
    [-368, 344].map((x) => box(x, -280, 28, 568, { corner: 10, color: wood, light: 6 })),
    [-262, 8].map((y) => [box(-392, y, 784, 30, { corner: 12, color: wood, light: 6, shadow: 6 }), [-250, 0, 250].map((x) => box(x - 8, y + 20, 16, 28, { corner: 6, color: brass, light: 3 }))]),
  ];
}

function pump() {
  return [
    contactShadow(0, 140, 82, 10),
    box(-84, 112, 168, 30, { corner: 13, color: colors.wood, light: 6 }),
    box(-36, -130, 72, 250, { corner: 18, color: colors.turquoise, light: 10 }),
    box(-46, -140, 92, 32, { corner: 12, color: brass, light: 5 }),
    box(-36, -40, 72, 14, { fill: "#FFF5E2" }),
    box(-36, 40, 72, 14, { fill: "#FFF5E2" }),
    circle(-14, 8, 7, { fill: "#43305F" }),
    circle(14, 8, 7, { fill: "#43305F" }),
    line("M-10 22Q0 32 10 22", 4.5, { color: "#43305F" }),
    circle(44, 96, 14, { color: brass, light: 4 }),
  ];
}

function handle() {
  return [box(-10, -86, 20, 220, { corner: 6, color: fourTones("#FFFFFF", "#DFE7F2", "#A9B6CE", "#6A7698"), light: 4 }), box(-88, -118, 176, 44, { corner: 21, color: madder, light: 8, shadow: 4 })];
}

function vat(color) {
  const clay = fourTones("#F2B48E", "#D58762", "#A85E48", "#6E3A34");
  return [
    contactShadow(0, 100, 94, 12),
    shape("M-98 -56H98L78 88Q74 104 54 104H-54Q-74 104 -78 88Z", { color: clay, light: 11 }),
    ellipse(0, -56, 102, 28, { color: clay, light: 5 }),
    ellipse(0, -56, 86, 20, { color, light: -4 }),
    ellipse(-26, -60, 24, 6, { fill: white, opacity: 0.35 }),
    line("M30 -58L64 -112", 12, { color: colors.wood.base, light: 3 }),
  ];
}
