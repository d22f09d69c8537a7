// The vase game: grandmother's veranda on a bright morning, white plaster and cobalt tiles.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   veranda             960, 540     three niches, a wall of tiles, the floor
//   vase                262, 692, 1122 in the niches, 480; the flowers' middle is 100 above it
//   can                 262, 692, 1122 on the floor, 930
//   bird                on the tiles: 1490, 236; 1660, 150; 1826, 250; 1476, 440; 1842, 452
import { number } from "../../../kit/numbers/drawings.js";
import {
  archOutline,
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  leaves,
  line,
  mascot,
  once,
  prop,
  shape,
  sprite,
  starOutline,
} from "#art";

const plaster = fourTones("#FFFFFF", "#FBF8F2", "#E6E4EE", "#B4B6D0");
const cobalt = fourTones("#6F9BFF", "#2F5FE0", "#1F42B4", "#182E80");
const glaze = fourTones("#FFFFFF", "#EAF3FF", "#C4D8F7", "#7E9CCB");
const tin = fourTones("#BDEFFF", "#5CC4EA", "#2F93C8", "#1F6596");

const blooms = {
  rose: colors.red,
  sun: colors.saffron,
  lilac: colors.violet,
  blush: fourTones("#FFD3E4", "#FF8FBC", "#E65A97", "#A83A74"),
  snow: fourTones("#FFFFFF", "#FFFDF6", "#F0E3D0", "#BFA99A"),
};

const pictures = {
  veranda: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#FFFDF8", "#F4F1F6", "#DCDDEE"], [0, 0], [1, 1]) }),
    glow(700, -60, 1100, { color: "#FFF3CF", strength: 0.8 }),
    [262, 692, 1122].map(niche),
    once(panel(1400, 60, 500, 690)),
    box(-20, 744, 1960, 34, { corner: 10, color: plaster, light: 8, shadow: 10 }),
    frieze(790),
    floor(),
    // The sun comes between the columns.
    [[60, 430], [640, 380], [1180, 400]].map(([x, width]) => shape(`M${x} 860H${x + width}L${x + width + 150} 1090H${x + 120}Z`, { fill: "#FFF1C2", opacity: 0.4, blur: 14 })),
  ]),
  vase: sprite(440, 600, vase()),
  bud: sprite(130, 130, group([shape("M0 -34C24 -24 34 4 22 24Q0 40 -22 24C-34 4 -24 -24 0 -34Z", { color: blooms.blush, light: 7 }), shape("M-24 12Q-22 40 0 40T24 12Q12 26 0 14Q-12 26 -24 12Z", { color: leaves.fresh, light: 4 })], { scale: 1.35 })),
  can: sprite(400, 290, can()),
  drop: sprite(40, 44, shape("M0 -18C12 -2 14 4 12 10A13 13 0 0 1 -12 10C-14 4 -12 -2 0 -18Z", { color: colors.blue, light: 3 })),
  sparrow: sprite(170, 170, sparrow()),
  feather: sprite(60, 60, shape("M-18 16Q-16 -16 18 -18Q14 14 -18 16Z", { color: fourTones("#F2D2AC", "#C79A72", "#9C6E56", "#6B4944"), light: 3 })),
  bird: sprite(200, 170, bird()),
  wing: sprite(110, 110, wing()),
  pot: sprite(230, 260, [
    contactShadow(0, 108, 84, 10),
    shape("M-84 -40H84L62 92Q58 106 44 106H-44Q-58 106 -62 92Z", { color: fourTones("#FFC9A0", "#E88E5C", "#BD6440", "#7E3D30"), light: 12 }),
    ellipse(0, -52, 84, 16, { fill: "#6B4030" }),
    shape("M-98 -66H98V-34Q98 -22 86 -22H-86Q-98 -22 -98 -34Z", { color: fourTones("#FFD6B4", "#F2A070", "#C97048", "#8A4534"), light: 7, hole: "M-84 -66H84V-58H-84Z" }),
    [-50, 0, 50].map((x) => shape(flowerOutline(x, 34, 17, 5), { fill: "#FFF3DC", opacity: 0.9 })),
  ]),
  seed: sprite(110, 130, [
    shape("M0 -54C34 -20 44 22 22 44Q0 58 -22 44C-44 22 -34 -20 0 -54Z", { color: fourTones("#8C8298", "#564C66", "#3A3148", "#221B2E"), light: 7 }),
    [-14, 0, 14].map((x) => line(`M${x * 0.3} -40Q${x * 1.7} 0 ${x} 42`, 5, { color: "#F4EEDF" })),
  ]),
  leaf: sprite(150, 90, shape("M-4 2C20 -44 62 -40 72 -18C50 20 20 20 -4 2Z", { color: leaves.fresh, light: 5 })),
  sunflower: sprite(250, 250, [
    Array.from({ length: 14 }, (_, i) => shape("M0 -52C22 -74 20 -104 0 -118C-20 -104 -22 -74 0 -52Z", { color: colors.saffron, light: 5, turn: (i * 360) / 14 })),
    circle(0, 0, 62, { color: fourTones("#C98A58", "#935A38", "#6C3E2C", "#42241E"), light: 9 }),
    [-22, 22].map((x) => [ellipse(x, -10, 10, 13, { fill: "#2A1620" }), circle(x + 3, -15, 4, { fill: "#FFFFFF" })]),
    line("M-18 14Q0 34 18 14", 6, { color: "#2A1620" }),
    [-38, 38].map((x) => ellipse(x, 10, 10, 7, { fill: "#FF8A7A", opacity: 0.7 })),
  ]),
  faucet: sprite(190, 130, [
    circle(-62, 0, 26, { color: colors.saffron, light: 7 }),
    line("M-60 0H24Q52 0 52 44", 30, { color: "#E9B23A", light: 9 }),
    line("M-8 -8V-40M-40 -42H24", 14, { color: "#D0862A", light: 5 }),
    [-42, 26].map((x) => circle(x, -42, 12, { color: colors.red, light: 4 })),
  ]),
  wrap: sprite(280, 300, [
    shape("M-120 -50Q0 -96 120 -50L26 130Q0 144 -26 130Z", { color: fourTones("#FFFFFF", "#EAF3FF", "#C4D8F7", "#7E9CCB"), light: 12 }),
    line("M-36 92Q0 104 36 92", 16, { color: colors.red.base, light: 4 }),
  ]),
  bee: prop("honeybee", 84),
};

for (const [name, color] of Object.entries(blooms)) {
  pictures[`flower-${name}`] = sprite(130, 136, flower(color));
}

pictures.icon = sprite(150, 150, group([can(), group(number(3), { at: [0, 26], scale: 0.86 })], { scale: 0.38, at: [0, 0] }));
pictures.banner = banner(
  [
    copyOf(pictures.vase, 150, 220, 250),
    [[96, 130], [150, 96], [206, 132]].map(([x, y], i) => copyOf(pictures[`flower-${["rose", "sun", "blush"][i]}`], x, y, 80)),
    copyOf(pictures.can, 372, 250, 210),
    group(number(3), { at: [372, 264], scale: 0.5 }),
    mascot(560, 388, 240, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.veranda, 330, 150, 960) },
);

export default pictures;

function niche(x) {
  const arch = archOutline(x - 204, 96, 408, 660);
  return [
    shape(archOutline(x - 226, 66, 452, 690), { color: plaster, light: 14, shadow: 8 }),
    shape(arch, { fill: gradient(["#1C3796", "#2C57CC", "#4B80EA"]), light: { depth: -20, rim: 0.2, shade: 0.6 } }),
    group(
      Array.from({ length: 48 }, (_, i) => {
        const [column, row] = [i % 6, Math.floor(i / 6)];
        return shape(starOutline(x - 178 + column * 71, 170 + row * 80, 20), { fill: (column + row) % 2 ? "#7FB1FF" : "#9FE9F2", opacity: 0.28 });
      }),
      { clip: arch },
    ),
  ];
}

/** A wall of tiles with a tree on which birds sit. */
function panel(x, y, width, height) {
  const frame = boxOutline(x, y, width, height, 18);
  const twig = (path, thick) => line(path, thick, { color: "#2A4FC4" });
  const leaf = (a, b, turn) => shape("M0 26Q-20 0 0 -28Q20 0 0 26Z", { color: turn % 2 ? tin : cobalt, light: 3, at: [a, b], turn });
  return [
    box(x - 18, y - 18, width + 36, height + 36, { corner: 26, color: cobalt, light: 10, shadow: 8 }),
    shape(frame, { fill: gradient(["#FFFFFF", "#EAF3FF", "#D6E6FB"]) }),
    group(
      [
        twig(`M${x + 250} ${y + 700}Q${x + 270} ${y + 470} ${x + 240} ${y + 200}`, 26),
        twig(`M${x + 252} ${y + 470}Q${x + 160} ${y + 440} ${x + 70} ${y + 460}M${x + 258} ${y + 500}Q${x + 350} ${y + 440} ${x + 450} ${y + 466}`, 14),
        twig(`M${x + 246} ${y + 300}Q${x + 160} ${y + 250} ${x + 80} ${y + 260}M${x + 248} ${y + 320}Q${x + 340} ${y + 260} ${x + 440} ${y + 274}M${x + 242} ${y + 210}Q${x + 230} ${y + 160} ${x + 262} ${y + 120}`, 12),
        [[40, 250, 60], [120, 232, 21], [190, 250, -40], [330, 250, 41], [410, 246, -30], [476, 262, 61], [180, 420, 30], [36, 440, 71], [130, 470, 150], [320, 432, -33], [400, 478, 140], [478, 446, 50], [200, 170, -50], [310, 150, 55], [226, 90, -21], [290, 84, 33], [250, 60, 0], [140, 340, 101], [370, 350, 80], [210, 560, 61], [300, 580, -41]].map(([a, b, turn]) => leaf(x + a, y + b, turn)),
        [[90, 90], [410, 90], [90, 560], [410, 560]].map(([a, b]) => [shape(flowerOutline(x + a, y + b, 34, 8), { color: tin, light: 4 }), circle(x + a, y + b, 11, { color: colors.saffron, light: 2 })]),
        Array.from({ length: 4 }, (_, i) => box(x + 98 + i * 100, y, 4, height, { fill: "#8FA9DA", opacity: 0.4 })),
        Array.from({ length: 6 }, (_, i) => box(x, y + 98 + i * 100, width, 4, { fill: "#8FA9DA", opacity: 0.4 })),
      ],
      { clip: frame },
    ),
  ];
}

function frieze(y) {
  return Array.from({ length: 25 }, (_, i) => {
    const x = i * 80;
    return [
      box(x + 1, y - 8, 78, 66, { corner: 6, color: i % 2 ? cobalt : glaze, light: 5 }),
      shape(flowerOutline(x + 40, y + 25, 22, 4 + (i % 2) * 2), { fill: i % 2 ? "#EAF3FF" : "#3E74EA" }),
      circle(x + 40, y + 25, 7, { fill: "#FFC94A" }),
    ];
  });
}

function floor() {
  const rows = [[856, 40], [896, 52], [948, 64], [1012, 80]];
  return [
    box(0, 852, 1920, 240, { fill: "#E8ECF8" }),
    rows.map(([y, height], row) =>
      Array.from({ length: 17 }, (_, i) => {
        const at = (edge, down) => 960 + (edge - 8.5) * (150 + (down - 856) * 0.5);
        return (i + row) % 2 ? shape(`M${at(i, y)} ${y}H${at(i + 1, y)}L${at(i + 1, y + height)} ${y + height}H${at(i, y + height)}Z`, { fill: "#8FB2EE", opacity: 0.75 }) : [];
      }),
    ),
    box(0, 850, 1920, 26, { fill: "#4B5C9C", opacity: 0.3, blur: 10 }),
  ];
}

/** A bunch of green in a painted vase; its flowers come and go. */
function vase() {
  const tuft = (x, y, r, i) => ellipse(x, y, r, r * 0.92, { color: i % 2 ? leaves.fresh : fourTones("#8FDB7E", "#48A860", "#2F8158", "#1F5C4A"), light: 12 });
  return [
    contactShadow(6, 262, 100, 14, { opacity: 0.4 }),
    [[-128, -60, 74], [128, -60, 74], [-92, -160, 80], [92, -160, 80], [0, -200, 74], [-70, 20, 78], [70, 20, 78], [0, -80, 110], [-134, 14, 56], [134, 14, 56]].map(([x, y, r], i) => tuft(x, y, r, i)),
    [[-160, -110, -60], [160, -110, 60], [-60, -236, -20], [62, -236, 24], [-186, 0, -80], [186, 0, 80]].map(([x, y, turn]) => shape("M0 34Q-22 4 0 -32Q22 4 0 34Z", { color: leaves.fresh, light: 5, at: [x, y], turn })),
    shape("M-56 84H56Q50 116 86 150C120 190 96 262 52 264H-52C-96 262 -120 190 -86 150Q-50 116 -56 84Z", { color: glaze, light: 18 }),
    box(-72, 70, 144, 30, { corner: 15, color: cobalt, light: 6 }),
    shape(flowerOutline(0, 190, 40, 8), { color: cobalt, light: 5 }),
    circle(0, 190, 13, { color: colors.saffron, light: 3 }),
    [-66, 66].map((x) => shape(flowerOutline(x, 196, 17, 5), { color: tin, light: 3 })),
    line("M-70 238Q0 258 70 238", 8, { color: cobalt.base }),
  ];
}

function flower(color) {
  return [
    shape(flowerOutline(0, 2, 50, 6), { color, light: 9, shadow: 4 }),
    circle(0, 0, 20, { color: color === colors.saffron ? colors.wood : colors.saffron, light: 4 }),
    [-7, 7].map((x) => circle(x, -3, 2.6, { fill: "#3A2440" })),
    line("M-6 5q6 6 12 0", 2.6, { color: "#3A2440" }),
  ];
}

function can() {
  return [
    contactShadow(0, 122, 100, 12, { opacity: 0.35 }),
    line("M-78 -64C-176 -70 -176 74 -88 66", 20, { color: cobalt.base, light: 5 }),
    shape("M70 30L150 -72L170 -58L96 86Z", { color: tin, light: 8 }),
    ellipse(162, -70, 34, 16, { color: cobalt, light: 5, turn: 40 }),
    shape("M-86 -74H86L104 104Q106 122 86 122H-86Q-106 122 -104 104Z", { color: tin, light: 16 }),
    ellipse(0, -74, 89, 19, { color: cobalt, light: 5 }),
    ellipse(0, -72, 70, 12, { fill: "#173A7C" }),
    box(-70, -42, 140, 146, { corner: 30, color: colors.cream, light: 6 }),
  ];
}

/** Sits on a can, and in front of its number. */
function sparrow() {
  const brown = fourTones("#F2D2AC", "#C79A72", "#9C6E56", "#6B4944");
  return [
    shape("M46 20L84 54L58 62L26 44Z", { color: brown, light: 5 }),
    ellipse(0, 12, 62, 56, { color: brown, light: 14 }),
    ellipse(-8, 32, 40, 32, { color: colors.cream, light: 7 }),
    circle(-18, -36, 36, { color: brown, light: 9 }),
    shape("M-50 -38L-72 -28L-48 -22Z", { color: colors.saffron, light: 3 }),
    [-32, -6].map((x) => [circle(x, -40, 6, { fill: "#2B2347" }), circle(x + 2, -42, 2, { fill: "#FFFFFF" })]),
    shape("M8 -6Q56 0 54 34Q22 44 4 22Z", { color: fourTones("#D9A87C", "#A8775A", "#7F5546", "#573A3A"), light: 6 }),
    line("M-14 66v10M12 66v10", 6, { color: "#D98B2E" }),
  ];
}

function bird() {
  return [
    shape("M40 10L92 -18L84 14L92 40Z", { color: cobalt, light: 5 }),
    shape("M-70 -18C-70 -62 -8 -60 10 -30C30 -20 56 -4 56 10C40 52 -40 58 -62 14Z", { color: tin, light: 10 }),
    shape("M-60 12C-40 50 30 50 46 16Q-10 34 -60 12Z", { color: glaze, light: 5 }),
    shape("M-68 -22L-94 -12L-66 -4Z", { color: colors.saffron, light: 3 }),
    circle(-44, -24, 7, { fill: "#1B2A66" }),
    circle(-42, -26, 2.4, { fill: "#FFFFFF" }),
    shape("M-34 -50Q-36 -76 -18 -78Q-16 -62 -24 -50Z", { color: cobalt, light: 3 }),
  ];
}

function wing() {
  return [shape("M-24 34C-44 0 -10 -40 40 -42C44 0 20 40 -24 34Z", { color: cobalt, light: 7 }), line("M-10 18Q4 -8 26 -22", 5, { color: "#9FC4FF" })];
}
