// The carrot field: the edge of a village, white with rime, on a cold sunrise in late autumn.
//
//   field           960, 540
//   row             750, 880      the ridge before the carrots; its top is at 760
//   rime            750, 880      melts where water falls
//   boxes       330, 1110 on 900
//   ditch           740, 860      between its banks at 410 and 1070
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  cloud,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  leaves,
  line,
  mascot,
  once,
  piece,
  shape,
  sprite,
} from "#art";

const orange = fourTones("#FFC27A", "#F9862A", "#DB5E1A", "#8E340E");
const purple = fourTones("#D9A6F2", "#8E4BB8", "#652C90", "#3C1460");
const green = fourTones("#B9E878", "#5FB553", "#358A4C", "#1E5A3C");
const soil = fourTones("#A8754E", "#7A4C33", "#573326", "#341D1A");
const wood = fourTones("#F0C894", "#CB9058", "#9C653C", "#603826");
const tin = fourTones("#D9FFF2", "#6FCDB8", "#3F9A90", "#22625F");
const stoneGrey = fourTones("#E4E6EC", "#B1B6C4", "#7F8598", "#4C5166");

const random = (seed) => () => {
  seed = (seed * 16807) % 2147483647;
  return seed / 2147483647;
};
const times = (count, make) => Array.from({ length: count }, (_, i) => make(i));

const face = (y, size = 1) =>
  group(
    [[-17, 17].map((x) => [circle(x, 0, 11, { fill: "#FFFFFF" }), circle(x + 1, 1, 5.5, { fill: "#3A2030" })]), line("M-12 20Q0 31 12 20", 5, { color: "#6E2A10" }), [-29, 29].map((x) => ellipse(x, 15, 7, 5, { fill: "#FF6E5A", opacity: 0.5 }))],
    { at: [0, y], scale: size },
  );

// The root hangs down from 0, 0; the leaves stand on it.
function root(color, long = 190, wide = 50) {
  return [
    shape(`M${-wide} 4Q${-wide - 2} -20 0 -22T${wide} 4C${wide * 0.9} ${long * 0.5} ${wide * 0.3} ${long * 0.9} 0 ${long}C${-wide * 0.3} ${long * 0.9} ${-wide * 0.9} ${long * 0.5} ${-wide} 4Z`, { color, light: 10 }),
    line(`M${-wide * 0.8} ${long * 0.3}q14 7 26 3M${wide * 0.62} ${long * 0.46}q-12 6 -24 2M${-wide * 0.4} ${long * 0.62}q10 5 18 2`, 5, { color: color.edge, opacity: 0.4 }),
  ];
}

function leafBush(size = 1, count = 5) {
  return times(count, (i) => {
    const turn = (i - (count - 1) / 2) * (96 / count);
    const fronds = times(6, (k) => `M0 ${-30 - k * 17}q-16 -4 -${22 - k * 2.4} -16M0 ${-30 - k * 17}q16 -4 ${22 - k * 2.4} -16`).join("");
    return group([line("M0 0V-134", 10, { color: green.deep }), line(fronds, 9, { color: i % 2 ? green.base : "#7FCB5C" }), line("M0 -20V-130", 4, { color: green.light })], { turn, scale: size });
  });
}

const carrot = ({ color = orange, long = 190, wide = 50, leaf = 0.72, count = 5, smiles = true }) => [group(leafBush(leaf, count), { at: [0, -12] }), root(color, long, wide), smiles && face(34, wide / 50)];

const ribbon = (y, color, wide) => [shape(`M${-wide} ${y}Q0 ${y + 12} ${wide} ${y}L${wide - 3} ${y + 18}Q0 ${y + 31} ${3 - wide} ${y + 18}Z`, { color, light: 3 })];

const pictures = {
  field: backdrop(field()),
  row: piece([-680, -130, 1360, 330], row(), { bleeds: true }),
  rime: piece([-680, -130, 1360, 250], rime(), { bleeds: true, scale: 0.5 }),
  leaves: sprite(250, 190, group(leafBush(1), { at: [0, 88] })),
  root: sprite(130, 250, group([root(orange), face(34)], { at: [0, -82] })),
  legs: sprite(170, 380, group([line("M-24 120Q-50 160 -44 196L-64 200M24 120Q52 160 46 196L68 200", 24, { color: orange.base }), carrot({ long: 150 })], { at: [0, -46] })),
  stone: sprite(210, 170, [contactShadow(0, 62, 90, 13), shape("M-88 60C-96 6 -60 -54 -8 -58S86 -22 90 60Z", { color: stoneGrey, light: 14 }), face(6, 1.25), line("M-50 -30q10 -12 24 -14", 6, { color: "#FFFFFF", opacity: 0.8 })]),
  moss: sprite(190, 90, shape("M-80 30Q-60 -34 0 -36T80 30Q60 10 44 24Q24 4 2 22Q-20 6 -42 24Q-60 10 -80 30Z", { color: leaves.fresh, light: 6 })),
  can: sprite(360, 270, can()),
  drop: sprite(26, 40, shape("M0 -14Q11 2 8 9T-8 9Q-11 2 0 -14Z", { color: fourTones("#FFFFFF", "#A6E4FA", "#62BCE8", "#2F7FB4") })),
  clod: sprite(34, 30, circle(0, 0, 11, { color: soil, light: 3 })),
  breath: sprite(90, 70, ellipse(0, 0, 26, 18, { fill: "#FFFFFF", opacity: 0.75, blur: 6 }), { scale: 0.6 }),
  basket: sprite(300, 220, [contactShadow(0, 84, 130, 15), ellipse(0, -38, 128, 26, { color: wood, light: 4 }), ellipse(0, -38, 110, 17, { fill: "#603826" })]),
  "basket-front": sprite(300, 220, [shape("M-128 -38Q0 14 128 -38L104 70Q100 84 84 84H-84Q-100 84 -104 70Z", { color: wood, light: 10 }), times(3, (i) => line(`M${-116 + i * 6} ${2 + i * 24}Q0 ${40 + i * 20} ${116 - i * 6} ${2 + i * 24}`, 7, { color: wood.edge, opacity: 0.45 })), times(9, (i) => line(`M${-96 + i * 24} ${i % 2 ? 0 : 12}V72`, 5, { color: wood.edge, opacity: 0.3 }))]),
  ditch: piece([-500, -420, 1000, 650], ditch(), { bleeds: true }),
  shadow: sprite(150, 330, group([line("M0 -60V-6", 54, { color: "#1C1424" }), group(root({ light: "#1C1424", base: "#1C1424", deep: "#1C1424", edge: "#1C1424" }), {})], { at: [0, -30], opacity: 0.42 })),
  rabbit: sprite(170, 180, [contactShadow(0, 66, 48, 9), icon("rabbit", 0, 0, 140)]),
  crumb: sprite(24, 24, circle(0, 0, 8, { color: orange })),
};

const sizes = {
  big: { long: 200, wide: 56, leaf: 0.66 },
  small: { long: 96, wide: 32, leaf: 0.42, count: 4 },
  // The leaves lie: a bush on a tiny root, three hairs on a huge one.
  "big-lies": { long: 200, wide: 56, leaf: 0.3, count: 3 },
  "small-lies": { long: 96, wide: 32, leaf: 0.92, count: 7 },
};
for (const [name, look] of Object.entries(sizes)) {
  const big = name.startsWith("big");
  pictures[`carrot-${name}`] = sprite(240, 380, group([carrot(look), ribbon(big ? 74 : 46, big ? colors.red : colors.blue, big ? 49 : 24)], { at: [0, -36] }));
}
for (const [name, color] of Object.entries({ orange, purple })) pictures[`plank-${name}`] = sprite(180, 340, group(carrot({ color, leaf: 0.5 }), { at: [0, -28] }));
for (const [name, [wide, high, color]] of Object.entries({ big: [400, 190, colors.red], small: [250, 130, colors.blue] })) {
  pictures[`box-${name}`] = sprite(wide + 60, high + 100, [contactShadow(0, high / 2 + 4, wide / 2 + 10, 15), box(-wide / 2, -high / 2 - 20, wide, high + 20, { corner: 10, fill: "#5A3524" })]);
  pictures[`box-${name}-front`] = sprite(wide + 60, high + 100, crate(wide, high, color));
}

pictures.icon = sprite(150, 150, icon("carrot", 0, 0, 132), { bleeds: true });
pictures.banner = banner(
  [copyOf(pictures["plank-orange"], 120, 230, 150, { turn: -14 }), copyOf(pictures.can, 290, 160, 250, { turn: -24 }), copyOf(pictures["plank-orange"], 250, 300, 130, { turn: 8 }), copyOf(pictures.rabbit, 380, 320, 120), mascot(540, 384, 300, { pose: "pointing", outfit: "Shepherd" })],
  { behind: copyOf(pictures.field, 330, 84, 1180) },
);

export default pictures;

function crate(wide, high, color) {
  const [left, top] = [-wide / 2, -high / 2];
  return [
    times(3, (i) => box(left, top + (i * high) / 3, wide, high / 3 - 5, { corner: 7, color: wood, light: 6 })),
    [left + 8, -left - 34].map((x) => box(x, top - 6, 26, high + 12, { corner: 7, color: wood, light: 5 })),
    ribbonBow(0, 0, color, wide / 400),
  ];
}

function ribbonBow(x, y, color, size) {
  return group([shape("M0 0L-78 -44Q-96 0 -78 44ZM0 0L78 -44Q96 0 78 44Z", { color, light: 7 }), circle(0, 0, 24, { color, light: 6 })], { at: [x, y], scale: Math.max(0.7, size) });
}

// Its spout is at -150, -52.
function can() {
  return [
    line("M40 -66Q48 -112 96 -96Q150 -76 134 0Q126 40 92 52", 17, { color: tin.deep }),
    line("M40 -66Q48 -112 96 -96Q150 -76 134 0Q126 40 92 52", 8, { color: tin.light, opacity: 0.7 }),
    shape("M-40 40L-142 -44L-128 -60L-34 -6Z", { color: tin, light: 7 }),
    shape("M-162 -34L-124 -82L-112 -70L-148 -26Z", { color: orange, light: 5 }),
    shape("M-48 -66H86L98 78Q98 90 86 90H-50Q-62 90 -60 78Z", { color: tin, light: 13 }),
    ellipse(19, -66, 67, 16, { color: tin, light: -5 }),
    icon("carrot", 22, 16, 74),
  ];
}

function field() {
  const luck = random(4);
  const furrows = times(8, (i) => {
    const y = 452 + i * i * 8.4 + i * 10;
    const high = 13 + i * 5;
    return [
      shape(`M-40 ${y + high}Q480 ${y - 8} 960 ${y}T1960 ${y + high}V${y + high * 2.6}H-40Z`, { fill: gradient([soil.base, soil.deep]) }),
      line(`M-40 ${y + high}Q480 ${y - 8} 960 ${y}T1960 ${y + high}`, 4 + i * 1.2, { color: "#DDF7EC", opacity: 0.75 }),
      times(12, () => ellipse(luck() * 1920, y + high * 1.4, 8 + i, 3 + i / 3, { fill: "#E8FFF6", opacity: 0.35 })),
      i < 5 && times(22 - i * 3, (k, all = 22 - i * 3) => group(line("M0 0V-30M0 -6L-13 -26M0 -6L13 -26", 7, { color: k % 3 ? "#4E9E52" : "#74BE5A" }), { at: [(k + 0.5 + luck() * 0.3) * (1920 / all), y + high * 0.6 + Math.abs(k / all - 0.5) * high], scale: 0.55 + i * 0.16 })),
    ];
  });
  const house = (x, y, size, color, lit) =>
    group(
      [box(-62, -84, 124, 86, { corner: 5, color: fourTones("#FFE6C4", "#E3B48A", "#B98462", "#7A4C44"), light: 6 }), shape("M-78 -80H78L62 -112H-62Z", { color, light: 5 }), box(-66, -118, 132, 12, { corner: 6, fill: "#EFFFF8" }), box(-40, -58, 28, 28, { corner: 4, fill: lit }), box(8, -50, 32, 52, { corner: 5, fill: "#7A4C44" })],
      { at: [x, y], scale: size },
    );
  return [
    box(0, 0, 1920, 480, { fill: gradient(["#6F7FC4", "#C79AC6", "#FFB48C", "#FFE2B0"]) }),
    glow(1240, 380, 520, { color: "#FFE79A", strength: 0.9 }),
    once(circle(1240, 372, 74, { fill: gradient(["#FFF6CC", "#FFC45A"]) })),
    cloud(330, 130, 0.8, { opacity: 0.7 }),
    cloud(1640, 108, 0.7, { opacity: 0.65 }),
    hill([360, 300, 352, 330, 290, 350, 330], 520, { color: fourTones("#E9E4FF", "#B7B4E0", "#9590C8", "#6D68A4") }),
    hill([410, 384, 400, 372, 404, 380, 410], 540, { color: fourTones("#EFFFF8", "#B9E4D4", "#8FC4B6", "#5C9290") }),
    once([house(250, 424, 1.05, colors.red, "#FFE36A"), house(430, 418, 0.85, fourTones("#BFE0F2", "#6FA8CC", "#47799E", "#2C4E70"), "#FFE36A"), house(90, 428, 0.9, wood, "#FFD24A")]),
    [560, 640, 1500, 1590, 1830].map((x, i) => [line(`M${x} 424V${340 - (i % 2) * 26}M${x} 380l-26 -34M${x} 366l24 -32M${x} 396l20 -20`, 9, { color: "#7A5568" }), line(`M${x} ${340 - (i % 2) * 26}l-8 -12M${x - 26} 346l-10 -6M${x + 24} 334l8 -10`, 4, { color: "#F2FFFA" })]),
    line("M-20 436H1940", 9, { color: "#8A6252" }),
    times(40, (i) => [box(i * 50 - 6, 398, 13, 50, { corner: 5, fill: "#9A7060" }), ellipse(i * 50, 399, 9, 5, { fill: "#F2FFFA" })]),
    box(0, 446, 1920, 640, { fill: soil.deep }),
    furrows,
  ];
}

function row() {
  const luck = random(12);
  const top = "M-662 40Q-650 -74 -480 -92Q-240 -108 0 -98T480 -92Q650 -74 662 40Q668 110 560 140Q300 190 0 186T-560 140Q-668 110 -662 40Z";
  return [
    shape(top, { fill: gradient(["#8E5B3E", "#6B4230", "#57342A"]), light: 12 }),
    group(times(46, () => ellipse(-640 + luck() * 1280, -60 + luck() * 210, 10 + luck() * 16, 6 + luck() * 8, { color: luck() < 0.5 ? soil : fourTones("#8E5B3E", "#6B4230", "#57342A", "#341D1A"), light: 3 })), { clip: top }),
  ];
}

function rime() {
  const luck = random(23);
  const top = "M-652 30Q-634 -70 -480 -88Q-240 -104 0 -94T480 -88Q634 -70 652 30Q600 50 480 20Q360 66 240 26Q120 70 0 30Q-120 72 -240 26Q-360 66 -480 22Q-600 50 -652 30Z";
  return [shape(top, { fill: gradient([[0, "#FFFFFF", 0.98], [1, "#CFF5E6", 0.85]]) }), group(times(60, () => line(`M${(-650 + luck() * 1300).toFixed(0)} ${(-80 + luck() * 110).toFixed(0)}l7 7m0 -7l-7 7`, 3, { color: "#9ADCCB" })), { clip: top })];
}

// It comes from the horizon, 400 above its middle, and is widest before us.
function ditch() {
  const left = "M-16 -400C-60 -350 -60 -300 -190 -230C-330 -150 -318 -70 -332 10C-344 90 -380 150 -440 240";
  const right = "L440 240C380 150 348 90 336 10C322 -70 330 -150 190 -230C66 -300 44 -350 16 -400Z";
  const shore = (outline) => [line(outline, 58, { color: soil.edge, opacity: 0.55 }), line(outline, 40, { color: soil.base }), line(outline, 15, { color: "#E8FFF6" })];
  const water = left + right;
  return [
    group(
      [
        shape(water, { fill: gradient(["#F7B999", "#8FA6D0", "#4A84BA", "#2E5C92"]) }),
        times(15, (i) => line(`M${-300 + ((i * 137) % 560)} ${-190 + i * 28}q30 -9 62 0`, 6, { color: "#DDF4FF", opacity: 0.6 })),
        line(left, 74, { color: "#1D3A66", opacity: 0.4 }),
      ],
      { clip: water },
    ),
    shore(left),
    shore("M440 240C380 150 348 90 336 10C322 -70 330 -150 190 -230C66 -300 44 -350 16 -400"),
  ];
}
