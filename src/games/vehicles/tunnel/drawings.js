// A long road tunnel at midnight, and the first light behind its gate.
//
//   wall           1920 × 1080   without a seam; the road is at y 880
//   above below      16 × 16     for high windows
//   snow             16 × 16     the same, outside
//   lamp lamp-lit    420 × 900   hangs from the ceiling; lit, its cone reaches the road
//   fan              340 × 340   turns
//   fan-ring         420 × 420   around it, with the bolts that hold it
//   exit             230 × 130   a green sign
//   outside         1300 × 1880  snow, and the stable with a light in its window
//   frame            260 × 1880  the end of the tunnel
//   gate             120 × 860   seen from its side; it goes up
import {
  archOutline,
  backdrop,
  banner,
  box,
  circle,
  colors,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  mascotHead,
  path,
  piece,
  shape,
  sprite,
} from "#art";
import { carStill } from "../common/cars/cast.js";
import towing from "../common/towing/drawings.js";

/**
 * Each set lists its tones from light to dark, and the drawings take single ones as light, base,
 * deep and edge. These constants have to stay above pictures, whose literal calls wall(), lamp()
 * and the rest at once: the functions are hoisted, but a const read before its own line throws.
 */
const plum = fourTones("#8A4E86", "#5F3468", "#44244F", "#2A1536");
const sodium = fourTones("#FFE0A0", "#FFA63C", "#E8741E", "#9A3F18");
const steel = fourTones("#D9CFE4", "#9C8CB2", "#6C5C86", "#41345C");
const exit = fourTones("#A6FFD2", "#3CDB8E", "#1BA86C", "#0F6A4C");
const white = "#FFFFFF";
/**
 * Shared by the flat snow tile and by the ground and the road's lower edge in outside(), so that
 * tall windows show no change of colour where they meet.
 */
const snow = "#AEB9DD";

const pictures = {
  wall: piece([0, 0, 1920, 1080], wall(), { bleeds: true, scale: 0.7 }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#22102E" }), { size: [16, 16] }),
  below: backdrop(box(0, 0, 16, 16, { fill: "#2C1C3A" }), { size: [16, 16] }),
  snow: backdrop(box(0, 0, 16, 16, { fill: snow }), { size: [16, 16] }),
  lamp: sprite(240, 170, lamp(false)),
  "lamp-lit": piece([-330, -80, 660, 900], lamp(true), { bleeds: true, scale: 0.6 }),
  fan: sprite(340, 340, blades()),
  "fan-ring": sprite(430, 430, ring()),
  exit: sprite(250, 250, exitSign()),
  outside: piece([0, -400, 1300, 1880], outside(), { bleeds: true, scale: 0.7 }),
  frame: piece([0, -400, 260, 1880], frame(), { bleeds: true, scale: 0.8 }),
  gate: sprite(120, 900, gate()),
  "bat-asleep": sprite(130, 160, bat()),
  ladybird: sprite(90, 80, icon("lady-beetle", 0, 0, 66)),
};

pictures.icon = sprite(150, 150, [
  shape(archOutline(-66, -66, 132, 128), { color: plum, light: 6 }),
  circle(0, -34, 14, { fill: sodium.light }),
  carStill(0, 56, "pahlavoon", { size: 0.26 }),
]);
// Added after the literal because it reads two finished entries, the wall and the lit lamp; inside
// the literal, pictures could not be read yet. A new look for either shows here as well.
pictures.banner = banner(
  [
    group(carStill(0, 0, "limoo", { size: 0.66 }), { at: [126, 318], turn: -9 }),
    group(copyOf(towing.crane, 0, 0, 130), { at: [302, 236] }),
    carStill(442, 330, "pahlavoon", { size: 0.82, pose: { mouth: "open" } }),
    mascotHead(510, 236, 74),
  ],
  { behind: [copyOf(pictures.wall, 330, 103, 1060), group(copyOf(pictures["lamp-lit"], 0, 0, 330), { at: [214, 170] }), group(copyOf(pictures["lamp-lit"], 0, 0, 330), { at: [520, 170] })] },
);

export default pictures;

function wall() {
  // Odd rows start 60 to the left, so the picture's edges cut a tile there: the first covers -57
  // to 57, the seventeenth 1863 to 1977, and the two halves meet when the wall repeats after 1920.
  // Even rows have their seventeenth at 1923, out of sight. A remainder of 0 gives the paler tile:
  // in row 0 those are i = 0, 7 and 14.
  const tiles = Array.from({ length: 7 }, (_, row) =>
    Array.from({ length: 17 }, (_, i) => box(i * 120 - (row % 2) * 60 + 3, 330 + row * 62, 114, 56, { corner: 8, fill: (i * 5 + row * 3) % 7 ? "#6E3F74" : "#834C80" })),
  );
  // Four bays of 480 make 1920, and each rib stands in the middle of its bay (214 + 26 = 240), so
  // no rib is cut at the seam.
  const ribs = [0, 1, 2, 3].map((i) => [
    box(i * 480 + 214, 0, 52, 800, { fill: gradient([plum.deep, plum.base, plum.deep], [0, 0], [1, 0]) }),
    box(i * 480 + 214, 0, 8, 800, { fill: plum.light, opacity: 0.5 }),
  ]);
  // Later entries cover earlier ones: the ribs run down to 800 and vanish behind the ledge, which
  // begins at 764. The top colour is that of the above tile and the road's last one that of below,
  // so they change together. Remainders scatter the spots alike at every build: i = 5 lands at x
  // 1985 - 1920 = 65, y 830 + 35 = 865.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#22102E", "#4A2856", "#5F3468"]) }),
    box(0, 322, 1920, 450, { fill: "#4D2A58" }),
    tiles,
    box(0, 300, 1920, 26, { fill: gradient([sodium.base, sodium.deep]) }),
    ribs,
    box(0, 96, 1920, 20, { fill: steel.deep }),
    box(0, 96, 1920, 6, { fill: steel.light, opacity: 0.6 }),
    box(0, 764, 1920, 46, { fill: gradient(["#8E6B9C", "#5E4474"]) }),
    Array.from({ length: 24 }, (_, i) => shape(path`M${i * 80} 810h40l-18 -46h-40Z`, { fill: i % 2 ? "#FFD166" : "#3B2148" })),
    box(0, 810, 1920, 270, { fill: gradient(["#47335A", "#37264A", "#2C1C3A"]) }),
    Array.from({ length: 8 }, (_, i) => box(i * 240 + 40, 962, 150, 18, { corner: 9, fill: "#FFE3B0", opacity: 0.65 })),
    Array.from({ length: 40 }, (_, i) => ellipse((i * 397) % 1920, 830 + ((i * 53) % 230), 16, 4, { fill: "#5C4670", opacity: 0.6 })),
  ];
}

function lamp(isLit) {
  // Unlit, the first two entries are plain false, so the helpers must go on accepting that in a
  // list. The cone comes first so that the housing hides its upper end; it ends at y 812, just
  // inside the crop, which ends at 820.
  return [
    isLit && shape("M-60 20L-320 812H320L60 20Z", { fill: gradient([["0", "#FFC66E", 0.62], ["0.7", "#FF9A3C", 0.2], ["1", "#FF9A3C", 0.1]]) }),
    isLit && glow(0, 16, 210, { color: "#FFC66E", strength: 0.9 }),
    line("M-60 -70V-20M60 -70V-20", 8, { color: steel.deep }),
    box(-96, -26, 192, 44, { corner: 16, color: steel, light: 6 }),
    box(-82, 8, 164, 26, { corner: 12, fill: isLit ? "#FFF3C8" : "#7A5A6E" }),
  ];
}

function blades() {
  // Five blades, 72 degrees apart, reach about 152 from the middle and so clear the ring, whose
  // inner edge is at 182 - 15 = 167. The hub comes last and covers their roots.
  return [
    [0, 72, 144, 216, 288].map((turn) => group(shape("M-14 -12C-50 -60 -44 -140 6 -152C52 -148 44 -60 14 -12Z", { color: steel, light: 7 }), { turn })),
    circle(0, 0, 34, { color: sodium, light: 7 }),
    circle(-9, -4, 4.5, { fill: "#43305F" }),
    circle(9, -4, 4.5, { fill: "#43305F" }),
    line("M-8 9Q0 17 8 9", 4, { color: "#43305F" }),
  ];
}

function ring() {
  // The circle is two half arcs, since an SVG arc that ends where it starts draws nothing. The
  // bolts sit on the same radius, 60 degrees apart.
  return [
    circle(0, 0, 196, { fill: "#1B0C26" }),
    line("M-182 0a182 182 0 1 0 364 0a182 182 0 1 0 -364 0", 30, { color: steel.base, light: 6 }),
    [0, 1, 2, 3, 4, 5].map((i) => circle(Math.cos((i * Math.PI) / 3) * 182, Math.sin((i * Math.PI) / 3) * 182, 8, { color: steel, light: 2 })),
  ];
}

function exitSign() {
  return [
    glow(0, 0, 120, { color: "#6CFFB8", strength: 0.5 }),
    box(-92, -46, 184, 92, { corner: 16, color: exit, light: 5 }),
    circle(-40, -22, 10, { fill: white }),
    line("M-40 -8L-30 12L-48 30M-30 12L-12 24M-60 4L-40 -6L-18 2", 9, { color: white }),
    line("M22 0H66M48 -20L68 0L48 20", 10, { color: white }),
  ];
}

function outside() {
  // Painted from far to near. The upper sky overlaps the lower by 4 and ends in the colour with
  // which that begins, which hides the joint. The road's dashes keep the wall's height and
  // spacing, 962 and 240.
  return [
    box(-20, -420, 1340, 424, { fill: gradient(["#2F4AA0", "#4F6FCB"]) }),
    box(0, 0, 1300, 1080, { fill: gradient(["#4F6FCB", "#A9B6EC", "#FFC9B8", "#FFE9B0"]) }),
    glow(420, 640, 460, { color: "#FFF3C0", strength: 0.9 }),
    shape("M0 640C200 560 380 640 620 600S1040 560 1300 620V1080H0Z", { color: fourTones("#FFFFFF", "#E6ECFB", "#BECBEC", "#8798CC"), light: 12 }),
    group([
      box(-120, -130, 240, 134, { corner: 6, fill: "#6A4C72" }),
      shape("M-150 -122L0 -226L150 -122Z", { color: fourTones("#FFFFFF", "#F0F4FF", "#C6D2F0", "#8798CC"), light: 6 }),
      shape(archOutline(-44, -88, 88, 92), { fill: "#FFD67A" }),
      glow(0, -40, 120, { color: "#FFD67A", strength: 0.7 }),
    ], { at: [330, 640] }),
    shape("M0 770C260 720 560 800 900 760S1200 750 1300 770V1080H0Z", { color: fourTones("#FFFFFF", "#F3F6FF", "#D2DCF5", "#9DACDA"), light: 12 }),
    box(-20, 1076, 1340, 424, { fill: snow }),
    box(0, 850, 1300, 230, { fill: gradient(["#DCE3F6", snow]) }),
    Array.from({ length: 6 }, (_, i) => box(i * 240 + 40, 962, 150, 18, { corner: 9, fill: white, opacity: 0.8 })),
  ];
}

function frame() {
  // Stones and yellow marks run on below the road's edge at 850; the last two boxes cover them, so
  // they must stay last.
  return [
    box(0, -420, 260, 1920, { fill: gradient([plum.deep, plum.base, plum.edge], [0, 0], [1, 0]) }),
    Array.from({ length: 19 }, (_, i) => box(16 + ((i + 1) % 2) * 26, i * 80 - 394, 200, 68, { corner: 10, color: plum, light: 5 })),
    Array.from({ length: 14 }, (_, i) => shape(path`M232 ${i * 110 - 440}h28v55h-28Z`, { fill: "#FFD166" })),
    box(0, 1076, 260, 424, { fill: "#2C1C3A" }),
    box(0, 850, 260, 230, { fill: gradient(["#47335A", "#2C1C3A"]) }),
  ];
}

function gate() {
  // Each stripe is 46 high in steps of 92, which leaves gaps as high as the stripes.
  return [
    box(-42, -430, 84, 860, { corner: 14, color: steel, light: 8 }),
    Array.from({ length: 9 }, (_, i) => shape(path`M-42 ${-400 + i * 92}l84 -40v46l-84 40Z`, { fill: sodium.base })),
    circle(0, 300, 22, { color: colors.red, light: 5 }),
  ];
}

// It hangs by its feet with its wings shut.
function bat() {
  const skin = fourTones("#A78BC8", "#6F55A0", "#513B7E", "#33244F");
  // Head down, so the ears point to larger y. The wings come after the head and cover its upper
  // part, but end near y 20, above the eyes, which begin at 26.
  return [
    line("M-14 -66V-46M14 -66V-46", 6, { color: skin.edge }),
    ellipse(0, 30, 26, 25, { color: skin, light: 5 }),
    shape("M-24 44L-30 70L-8 54ZM24 44L30 70L8 54Z", { color: skin, light: 3 }),
    circle(-9, 30, 4, { fill: white }),
    circle(9, 30, 4, { fill: white }),
    shape("M-34 -46Q0 -62 34 -46C44 -10 24 12 0 20C-24 12 -44 -10 -34 -46Z", { color: skin, light: 8 }),
    line("M0 -50V16", 4, { color: skin.edge, opacity: 0.6 }),
  ];
}
