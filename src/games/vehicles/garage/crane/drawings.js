// A harbour of wooden ships under a magnet crane, in a night of full moon.
//
//   sky               16 × 1080   goes on to both sides; moon and stars stand in it, 600 × 600 and 1920 × 500
//   water              16 × 16     one colour, that of the sea: only its surface moves
//   quay            1920 × 300    its upper edge is the ground's far end; pieces follow one another without a seam
//   rail            1920 × 60     of the crane
//   ship             980 × 860    its deck is at y 170, its water line at y 330; nose: where a figurehead belongs, at 438 60
//   boat             392 × 344    the same far away
//   trolley magnet cabin cabin-back   of the crane; Zumi stands in the cabin
//   ring             250 × 130    floats, and carries a new part
//   bin jaw          240 × 210    the upper jaw turns about its left end
//   barrel-NAME      190 × 230    oil, fish or flowers
//   pump handle nozzle dial needle    as everywhere in the garages
//   lantern post lamp-lit fog beam
import {
  backdrop,
  banner,
  box,
  circle,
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
  starOutline,
} from "#art";
import { carStill, partStill } from "../../common/cars/cast.js";

const rust = fourTones("#F09A6C", "#C9583C", "#94382F", "#541F28");
const cobalt = fourTones("#8FB0F8", "#3F63D0", "#2B449C", "#182760");
const moon = fourTones("#FFFFFF", "#FFF6D8", "#EAD9AC", "#B59F86");
const timber = fourTones("#C88A62", "#8E5A48", "#673E3C", "#3E2430");
const stone = fourTones("#A9B2E0", "#727CB6", "#535B92", "#343A66");
const steel = fourTones("#F2F4FF", "#B9C2E2", "#8089B4", "#4C5480");
const ink = "#43305F";
const white = "#FFFFFF";

const pictures = {
  sky: backdrop(box(0, 0, 16, 1080, { fill: gradient(["#0F1A4A", "#1E3384", "#3F5CB4", "#7C8ED2"]) }), { size: [16, 1080] }),
  above: backdrop(box(0, 0, 16, 16, { fill: "#0F1A4A" }), { size: [16, 16] }),
  below: backdrop(box(0, 0, 16, 16, { fill: "#3B4274" }), { size: [16, 16] }),
  moon: sprite(620, 620, [glow(0, 0, 300, { color: "#FFF3C8", strength: 0.55 }), circle(0, 0, 112, { color: moon, light: 12 }), [[-38, -30, 22], [30, 18, 28], [44, -44, 12], [-22, 52, 14]].map(([x, y, r]) => circle(x, y, r, { fill: moon.deep, opacity: 0.5 }))]),
  stars: piece([0, 0, 1920, 460], Array.from({ length: 46 }, (_, i) => shape(starOutline(((i * 0.754877) % 1) * 1900 + 10, ((i * 0.56984) % 1) * 420 + 20, 4 + (i % 4) * 2), { fill: "#FFF6D8", opacity: 0.5 + (i % 3) * 0.2 })), { bleeds: true, scale: 0.6 }),
  quay: piece([0, 0, 1920, 300], quay(), { bleeds: true, scale: 0.8 }),
  rail: piece([0, 0, 1920, 70], rail(), { bleeds: true, scale: 0.6 }),
  ship: sprite(1040, 900, ship()),
  water: backdrop(box(0, 0, 16, 16, { fill: "#4063D1" }), { size: [16, 16] }),
  boat: sprite(1040, 900, ship(), { scale: 0.4 }),
  trolley: sprite(280, 130, [box(-110, -34, 220, 62, { corner: 18, color: rust, light: 9 }), [-72, 72].map((x) => circle(x, -36, 25, { color: steel, light: 5 })), circle(0, 16, 20, { color: steel, light: 5 })]),
  magnet: sprite(330, 190, magnet()),
  "cabin-back": sprite(340, 420, [line("M-90 -196V-150M90 -196V-150", 13, { color: steel.deep }), box(-146, -154, 292, 330, { corner: 34, color: rust, light: 10 }), box(-118, -126, 236, 210, { corner: 22, fill: gradient(["#24347C", "#4A64B8"]) })]),
  cabin: sprite(340, 200, [box(-150, -30, 300, 110, { corner: 26, color: rust, light: 10, shadow: 6 }), box(-156, -44, 312, 30, { corner: 13, color: steel, light: 6 }), icon("magnet", 0, 30, 62)]),
  ring: sprite(270, 150, ring()),
  bin: sprite(280, 260, bin()),
  jaw: sprite(280, 140, jaw()),
  "barrel-oil": sprite(220, 250, barrel(shape(dropOutline(0, 4, 38), { fill: "#DFAE22", light: 3 }))),
  "barrel-fish": sprite(220, 250, barrel(icon("fish", 0, 2, 78))),
  "barrel-flower": sprite(220, 250, barrel(icon("sunflower", 0, 2, 76))),
  post: sprite(150, 460, [contactShadow(0, 212, 46, 9), box(-15, -200, 30, 412, { corner: 11, color: timber, light: 6 }), box(-15, -206, 76, 20, { corner: 9, color: timber, light: 4 }), box(-30, 190, 60, 26, { corner: 9, color: timber, light: 5 })]),
  lantern: sprite(260, 260, [glow(0, 10, 120, { color: "#FFD98A", strength: 0.7 }), line("M0 -66V-44", 6, { color: steel.deep }), box(-30, -46, 60, 16, { corner: 7, color: rust, light: 4 }), box(-26, -32, 52, 70, { corner: 14, fill: gradient(["#FFF6C8", "#FFC24A"]) }), box(-32, 34, 64, 14, { corner: 6, color: rust, light: 4 })]),
  fog: piece([-480, -270, 960, 540], [box(-500, -290, 1000, 580, { fill: "#C3CEF0", opacity: 0.62 }), Array.from({ length: 24 }, (_, i) => ellipse(((i * 0.754877) % 1) * 960 - 480, ((i * 0.56984) % 1) * 540 - 270, 150, 50, { fill: "#E6ECFC", opacity: 0.5, blur: 22 }))], { bleeds: true, scale: 0.3 }),
  glitter: piece([-260, 0, 520, 220], Array.from({ length: 30 }, (_, i) => ellipse((((i * 0.754877) % 1) - 0.5) * (200 + i * 9), 8 + i * 7, 16 + (i % 4) * 8, 3.5, { fill: "#FFF6D8", opacity: 0.62 })), { bleeds: true, scale: 0.7 }),
  beam: piece([0, -300, 1000, 600], shape("M0 -22L1000 -280V280L0 22Z", { fill: gradient([["0", "#FFF8D0", 0.9], ["0.5", "#FFE58A", 0.45], ["1", "#FFE58A", 0]], [0, 0], [1, 0]) }), { bleeds: true, scale: 0.4 }),
  pot: sprite(170, 150, icon("pot-of-food", 0, 0, 146)),
  anchor: sprite(170, 170, icon("anchor", 0, 0, 156)),
  spoon: sprite(150, 150, icon("spoon", 0, 0, 138)),
  spark: sprite(60, 60, shape(starOutline(0, 0, 24), { fill: "#FFF6A8" })),
};

pictures.icon = sprite(150, 150, [circle(0, 0, 70, { color: cobalt, light: 7 }), copyOf(pictures.magnet, 0, -22, 112), group(partStill("limoo", "wheel-back"), { scale: 0.95, at: [0, 34] })]);
pictures.banner = banner(
  [
    copyOf(pictures.magnet, 356, 76, 190),
    group(carStill(0, 0, "limoo", { size: 0.8 }), { at: [356, 300], turn: -5 }),
    mascot(96, 386, 250, { outfit: "Firefighter", pose: "waving" }),
  ],
  { behind: [box(0, 0, 640, 400, { fill: gradient(["#14205A", "#2E4AA4", "#7C8ED2"]) }), copyOf(pictures.moon, 560, 90, 300), copyOf(pictures.ship, 500, 236, 330), box(0, 316, 640, 90, { fill: stone.deep })] },
);

export default pictures;

function quay() {
  return [
    box(0, 0, 1920, 300, { fill: gradient([stone.light, stone.base, stone.deep, "#3B4274"]) }),
    Array.from({ length: 3 }, (_, row) => Array.from({ length: 11 }, (_, i) => box(i * 192 - (row % 2) * 96 + 4, 26 + row * 92, 184, 84, { corner: 14, fill: (i + row) % 3 ? "#8590C8" : "#66709F", opacity: 0.45 }))),
    box(0, 0, 1920, 20, { fill: "#C9D2F6", opacity: 0.7 }),
    // Moonlight on wet stones.
    Array.from({ length: 24 }, (_, i) => ellipse(((i * 0.618) % 1) * 1900, 40 + ((i * 0.7548) % 1) * 230, 40 + (i % 3) * 14, 5, { fill: "#E8EDFF", opacity: 0.28 })),
  ];
}

function rail() {
  return [
    box(0, 6, 1920, 34, { fill: gradient([steel.light, steel.base, steel.deep]) }),
    Array.from({ length: 24 }, (_, i) => line(path`M${i * 80} 40l40 -28l40 28`, 6, { color: steel.edge, opacity: 0.7 })),
    box(0, 40, 1920, 14, { fill: steel.edge }),
  ];
}

function ship() {
  return [
    box(-24, -420, 26, 600, { corner: 9, color: timber, light: 6 }),
    shape("M10 -400C250 -330 300 -120 250 40C160 20 80 20 10 34Z", { color: fourTones("#FFFFFF", "#EEF1FF", "#C2CAEC", "#8A94C4"), light: 11 }),
    shape("M-30 -360C-170 -280 -230 -120 -220 20C-150 10 -90 12 -30 24Z", { color: cobalt, light: 10 }),
    line("M-12 -420L430 130M-12 -420L-440 110", 5, { color: timber.deep, opacity: 0.7 }),
    shape("M-490 90C-420 150 -300 170 -170 170H250C360 170 430 130 500 40C480 190 420 320 320 380H-330C-420 330 -480 220 -490 90Z", { color: timber, light: 14 }),
    line("M-470 150C-380 210 -260 214 -150 214H250C350 214 420 180 476 110", 17, { color: rust.base }),
    line("M-440 236C-340 274 -200 276 -100 276H230C310 276 380 250 430 206", 8, { color: timber.edge, opacity: 0.5 }),
    [-300, -160, -20, 120, 260].map((x) => circle(x, 246, 20, { color: moon, light: 5 })),
  ];
}

function magnet() {
  return [
    line("M0 -88V-52", 16, { color: steel.base, light: 4 }),
    circle(0, -72, 17, { color: steel, light: 4 }),
    box(-138, -58, 276, 92, { corner: 40, color: rust, light: 13, shadow: 6 }),
    box(-130, 24, 260, 36, { corner: 12, color: steel, light: 7 }),
    circle(-36, -14, 11, { fill: ink }),
    circle(36, -14, 11, { fill: ink }),
    circle(-40, -18, 4, { fill: white }),
    circle(32, -18, 4, { fill: white }),
    line("M-14 6Q0 18 14 6", 5.5, { color: ink }),
  ];
}

function ring() {
  return [
    ellipse(0, 6, 112, 46, { color: rust, light: 13 }),
    [-1, 1].map((side) => shape(path`M${side * 62} -30Q${side * 96} -18 ${side * 108} 2L${side * 74} 18Q${side * 60} 4 ${side * 44} -6Z`, { fill: white, opacity: 0.92 })),
    ellipse(0, 0, 62, 20, { fill: "#2B449C" }),
    ellipse(0, 52, 108, 9, { fill: "#CFE0FF", opacity: 0.4 }),
  ];
}

function bin() {
  return [
    contactShadow(0, 112, 104, 11),
    shape("M-108 -60H108L90 96Q88 112 70 112H-70Q-88 112 -90 96Z", { color: cobalt, light: 12 }),
    Array.from({ length: 6 }, (_, i) => shape(path`M${-100 + i * 34} -58h30l-15 -32Z`, { fill: white })),
    circle(-34, 4, 12, { fill: ink }),
    circle(34, 4, 12, { fill: ink }),
    circle(-38, 0, 4.5, { fill: white }),
    circle(30, 0, 4.5, { fill: white }),
    line("M-18 36Q0 52 18 36", 6, { color: ink }),
  ];
}

function jaw() {
  return [
    Array.from({ length: 6 }, (_, i) => shape(path`M${-100 + i * 34} 18h30l-15 30Z`, { fill: white })),
    shape("M-116 22Q-112 -42 0 -44Q112 -42 116 22Z", { color: cobalt, light: 11 }),
    box(-24, -58, 48, 22, { corner: 10, color: steel, light: 4 }),
  ];
}

function barrel(sign) {
  return [
    contactShadow(0, 108, 80, 9),
    shape("M-70 -104H70Q96 0 70 108H-70Q-96 0 -70 -104Z", { color: timber, light: 12 }),
    [-66, 62].map((y) => line(path`M-80 ${y}Q0 ${y + 12} 80 ${y}`, 13, { color: steel.base, light: 3 })),
    ellipse(0, -104, 70, 14, { color: timber, light: 4 }),
    circle(0, 0, 48, { fill: "#FFF6E0" }),
    sign,
  ];
}
