// The map game: the whole country as a relief of thick paper, with what each province is known for standing on it.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   map                 960, 360     with room above for high windows: parchment, the seas, and the provinces that are always there
//   a province          the middle of its box in provinces.js; its landmark stands on its heart
//   compass            1440, 400     where the next piece lies
//   balloon            1440, 850     balloon-basket hangs 200 below its middle
import {
  banner,
  box,
  circle,
  closedCurve,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  line,
  mascot,
  once,
  piece,
  prop,
  shape,
  sprite,
  text,
} from "#art";
import { others, provinces } from "./provinces.js";

const sand = fourTones("#F7E6BF", "#E8CE98", "#D0AE74", "#A17E4E");
const paper = fourTones("#FFFDF3", "#FBF0D6", "#EBD5AA", "#B89766");
const sea = fourTones("#9EDCEB", "#5DB6D6", "#3888B8", "#28618F");
const adobe = fourTones("#F7D3A0", "#DFA86D", "#B87C4C", "#875636");
const gold = fourTones("#FFF0A0", "#FFCF4A", "#E29A28", "#A8661C");
const tiles = fourTones("#8FE3E0", "#2FA9B8", "#1C7E9A", "#125878");
const dyes = {
  rose: fourTones("#FFC2B8", "#F58A86", "#D8606E", "#9E3D56"),
  honey: fourTones("#FFE7A0", "#FFC95C", "#EFA03C", "#B26E2A"),
  leaf: fourTones("#D5EDA0", "#9CCB62", "#6FA650", "#45743F"),
  lilac: fourTones("#DECBFF", "#B296E8", "#8A6CC8", "#5C4592"),
  sky: fourTones("#B5ECE6", "#6CCBC6", "#429FA6", "#2B6E7C"),
};
const dyeOf = {
  "west-azerbaijan": "rose",
  "east-azerbaijan": "honey",
  gilan: "leaf",
  mazandaran: "rose",
  tehran: "honey",
  semnan: "sky",
  khorasan: "lilac",
  birjand: "leaf",
  isfahan: "lilac",
  khuzestan: "honey",
  kermanshah: "leaf",
  fars: "leaf",
  yazd: "honey",
  kerman: "rose",
  hormozgan: "lilac",
  sistan: "honey",
};

const landmarks = {
  tehran: azadi(),
  isfahan: bridge(),
  fars: columns(),
  khorasan: goldenDome(),
  yazd: windTower(),
  kerman: citadel(),
  khuzestan: ziggurat(),
  mazandaran: volcano(),
  "east-azerbaijan": pavilion(),
  kermanshah: rockArch(),
  birjand: saffron(),
};
const props = { gilan: "teacup-without-handle", hormozgan: "sailboat", "west-azerbaijan": "flamingo", semnan: "leopard", sistan: "crocodile" };

// What one brings home from there.
const souvenirs = {
  tehran: "books",
  isfahan: "candy",
  fars: "tangerine",
  khorasan: rockSugar(),
  yazd: "cupcake",
  kerman: pistachios(),
  khuzestan: "fish",
  hormozgan: "spiral-shell",
  "west-azerbaijan": "red-apple",
  "east-azerbaijan": "peanuts",
  kermanshah: "cookie",
  gilan: "olive",
  mazandaran: "cooked-rice",
  semnan: "flatbread",
  birjand: barberries(),
  sistan: "banana",
};

const pictures = { map: piece([0, -360, 1920, 1440], map(), { bleeds: true }) };

for (const [name, { box: [x, y, width, height], outline }] of Object.entries(provinces)) {
  const at = [-x - width / 2, -y - height / 2];
  pictures[`${name}-souvenir`] = typeof souvenirs[name] === "string" ? prop(souvenirs[name], 130) : sprite(150, 150, souvenirs[name]);
  pictures[name] = sprite(width + 44, height + 50, [shape(outline, { color: dyes[dyeOf[name]], light: 7, shadow: 6, at })]);
  pictures[`${name}-landmark`] = landmarks[name] ? sprite(140, 156, [contactShadow(2, 50, 46, 7), landmarks[name]]) : prop(props[name], 96);
}

Object.assign(pictures, {
  compass: sprite(540, 560, compass()),
  balloon: sprite(340, 440, balloon()),
  basket: sprite(150, 120, basket()),
  cheetah: prop("leopard", 290),
  roll: sprite(1260, 1010, roll()),
  "cat-face": sprite(360, 330, catFace()),
  "cat-tail": sprite(420, 330, catTail()),
  icon: prop("world-map", 150),
});
pictures.banner = banner([copyOf(pictures.balloon, 110, 170, 170), copyOf(pictures.basket, 110, 278, 74), mascot(540, 384, 260, { face: "laughing" })], {
  behind: [copyOf(pictures.map, 330, 94, 920), ...Object.entries(provinces).map(([name, { box: [x, y, width, height] }]) => copyOf(pictures[name], onBanner(x + width / 2, 960, 330), onBanner(y + height / 2, 540, 180), (width + 44) * 0.479))],
});

export default pictures;

function onBanner(place, middle, to) {
  return to + (place - middle) * 0.479;
}

/** Degrees east and north, as the provinces are drawn. */
function at(east, north) {
  return [215 + (east - 44.01) * 52.4, 100 + (39.78 - north) * 62];
}

function water(points) {
  return closedCurve(points.map(([east, north]) => at(east, north)));
}

function map() {
  const caspian = water([[47.5, 43.6], [48.2, 42.4], [48.6, 41.7], [49.6, 40.6], [49.3, 39.4], [48.9, 38.4], [48.9, 37], [51, 36], [54, 36.4], [54.3, 37.4], [53.8, 38.8], [53.2, 39.6], [53.6, 40.8], [54.4, 41.6], [53.4, 42.5], [51.6, 43.4], [50.8, 44.5], [52.6, 45.3], [52.9, 46.4], [51, 46.8], [48.9, 46.3], [47.4, 45]]);
  const gulf = water([[48.2, 30.6], [47.9, 29.6], [48.5, 28.4], [49.4, 27.4], [50.1, 26.6], [50.7, 25.4], [51.2, 26.1], [51.6, 25.2], [51.6, 24.4], [53, 24.1], [54.4, 24.4], [55.6, 25.5], [56.2, 26.2], [56.4, 25], [57, 24], [58, 23.6], [59.4, 22.4], [64, 21.5], [69, 22], [68.6, 23.8], [67, 24.7], [64.5, 25.3], [61.6, 26], [57, 28], [51, 30.6]]);
  const ripple = ([east, north], width) => {
    const [x, y] = at(east, north);
    return line(`M${x - width} ${y}q${width / 4} -13 ${width / 2} 0t${width / 2} 0t${width / 2} 0t${width / 2} 0`, 6, { color: "#FFFFFF", opacity: 0.5 });
  };
  const seas = (outline) => [
    shape(outline, { color: sea, light: { depth: -16, rim: 0.5, shade: 0.5 } }),
    // Paper waves, one upon the other.
    group([-4, -3, -2, -1, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11].map((row) => line(`M0 ${row * 92 + 30}${"q42 -34 84 0t84 0".repeat(12)}`, 26, { color: row % 2 ? "#7CCBE2" : "#4AA3C9", opacity: 0.35 })), { clip: outline }),
  ];
  return [
    box(0, -360, 1920, 1440, { fill: gradient(["#FFF6DF", "#F6E3BA", "#E6C992"], [0, 0.25], [1, 1]) }),
    glow(1440, 300, 800, { color: "#FFFDEB", strength: 0.9 }),
    // Folds of an old map.
    [480, 960, 1440].map((x) => [box(x, -360, 3, 1440, { fill: "#B08A55", opacity: 0.22 }), box(x + 3, -360, 5, 1440, { fill: "#FFFFFF", opacity: 0.4 })]),
    [-8, 360, 720].map((y) => [box(0, y, 1920, 3, { fill: "#B08A55", opacity: 0.2 }), box(0, y + 3, 1920, 5, { fill: "#FFFFFF", opacity: 0.35 })]),
    once([[90, 420, 60], [70, 700, 46], [1270, 60, 50], [1250, 700, 40]].map(([x, y, size]) => hills(x, y, size))),
    seas(caspian),
    seas(gulf),
    once([[[51.3, 38.6], 60], [[50.6, 39.4], 40], [[50.6, 27.6], 40], [[59.5, 24.5], 60]].map(([place, width]) => ripple(place, width))),
    once(text("دریای خزر", ...at(51.5, 38.02), 30, { color: "#1F5F8C" })),
    once(text("خلیج فارس", ...at(50.9, 26.7), 34, { color: "#1F5F8C", turn: 28 })),
    once(text("دریای عمان", ...at(59.4, 24.75), 28, { color: "#1F5F8C" })),
    // The land, and a bed for the pieces.
    once(group([...Object.values(provinces).map(({ outline }) => outline), ...others].map((outline) => shape(outline, { fill: "#7A5230" })), { opacity: 0.4, blur: 9, at: [8, 14] })),
    once(Object.values(provinces).map(({ outline }) => shape(outline, { fill: "#B98F5C", light: -7 }))),
    once(others.map((outline) => shape(outline, { color: sand, light: 6, shadow: 5 }))),
    frame(),
  ];
}

function hills(x, y, size) {
  return [-1, 0, 1].map((i) => line(`M${x + i * size - size / 2} ${y + (i ? 8 : 0)}q${size / 2} ${-size} ${size} 0`, 6, { color: "#B98F5C", opacity: 0.4 }));
}

function frame() {
  return [
    box(-30, 1056, 1980, 50, { color: adobe, light: 6 }),
    Array.from({ length: 28 }, (_, i) => box(i * 70, 1040, 36, 10, { corner: 3, fill: i % 2 ? "#28618F" : "#FFFFFF", opacity: 0.55 })),
  ];
}

function compass() {
  const point = (turn, length, color) => group([shape(`M0 0L-26 -34L0 ${-length}Z`, { fill: color[0] }), shape(`M0 0L26 -34L0 ${-length}Z`, { fill: color[1] })], { turn });
  return [
    circle(0, 0, 236, { color: colors.wood, light: 14, shadow: 14 }),
    circle(0, 0, 206, { color: paper, light: { depth: -10, rim: 0.4, shade: 0.4 } }),
    circle(0, 0, 178, { fill: "#E9D3A6", opacity: 0.5 }),
    circle(0, 0, 170, { fill: "#FDF4DE" }),
    group([[45, 130], [135, 130], [225, 130], [315, 130]].map(([turn, length]) => point(turn, length, ["#EAD3A4", "#D9BC86"])), { opacity: 0.45 }),
    group([0, 90, 180, 270].map((turn) => point(turn, 164, turn ? ["#A9D6E4", "#7DB8D2"] : ["#F3A49C", "#E07C7C"])), { opacity: 0.4 }),
  ];
}

function balloon() {
  const stripe = (i, color) => {
    const [a, b] = [-150 + i * 50, -100 + i * 50];
    return shape(`M0 -206Q${a * 1.25} -190 ${a} -60Q${a * 0.86} 50 ${a * 0.26} 138H${b * 0.26}Q${b * 0.86} 50 ${b} -60Q${b * 1.25} -190 0 -206Z`, { color, light: 7 });
  };
  return [
    line("M-38 136L-50 212M38 136L50 212M0 136V212", 4, { color: "#8A5A34" }),
    [dyes.rose, dyes.honey, paper, dyes.sky, dyes.lilac, dyes.leaf].map((color, i) => stripe(i, color)),
    ellipse(-70, -120, 24, 50, { fill: "#FFFFFF", opacity: 0.4, blur: 8, turn: 24 }),
    box(-46, 128, 92, 18, { corner: 9, color: gold, light: 5 }),
  ];
}

function basket() {
  return [
    shape("M-56 -36H56L44 40Q42 50 30 50H-30Q-42 50 -44 40Z", { color: colors.wood, light: 9 }),
    [-18, 2, 22].map((y) => line(`M-50 ${y}H50`, 6, { color: "#8E5436", opacity: 0.45 })),
    box(-64, -48, 128, 20, { corner: 10, color: adobe, light: 6 }),
  ];
}

function rockSugar() {
  const crystal = (x, y, size, turn) => group(shape(`M0 ${-size}L${size * 0.7} ${-size * 0.2}L${size * 0.5} ${size * 0.8}H${-size * 0.5}L${-size * 0.7} ${-size * 0.2}Z`, { color: gold, light: 5 }), { at: [x, y], turn });
  return [line("M0 -10V64", 9, { color: "#C98F5A" }), crystal(-24, 4, 28, -30), crystal(24, 2, 30, 28), crystal(0, -36, 32, 0), crystal(-6, 12, 26, 12), crystal(16, -16, 24, 40)];
}

function pistachios() {
  const nut = (x, y, turn) => group([ellipse(0, 0, 24, 35, { color: fourTones("#FFF3D6", "#EED7A8", "#C9A56F", "#8D6B45"), light: 7 }), ellipse(3, -6, 10, 25, { color: fourTones("#DDF29A", "#A7CF58", "#74A03C", "#4B6E30"), light: 4 })], { at: [x, y], turn });
  return [contactShadow(0, 52, 54, 7), nut(-30, 14, -34), nut(32, 12, 30), nut(0, -12, 4)];
}

function barberries() {
  const berry = (x, y) => [ellipse(x, y, 15, 19, { color: fourTones("#FF9A86", "#E0424C", "#B02446", "#74183C"), light: 5 }), ellipse(x - 5, y - 7, 4, 6, { fill: "#FFFFFF", opacity: 0.7 })];
  return [line("M-46 -44Q0 -54 48 -30M-20 -50V-20M8 -50V-16M36 -38V-8", 6, { color: "#8A6A45" }), [[-36, 0], [-8, -4], [20, 2], [42, 10], [-22, 32], [6, 34], [30, 42]].map(([x, y]) => berry(x, y)), ellipse(-48, -46, 15, 8, { color: dyes.leaf, light: 3, turn: -30 })];
}

/** The whole map as it comes out of a drawer. */
function roll() {
  return [
    box(-580, -450, 1160, 900, { corner: 30, color: paper, light: 14, shadow: 18 }),
    [-470, 470].map((x) => box(x - 60, -464, 120, 928, { corner: 58, color: paper, light: 22 })),
    [-300, 0, 300].map((x) => [-240, 240].map((y) => group([0, 90, 180, 270].map((turn) => group(shape("M0 0L-16 -24L0 -92L16 -24Z", { fill: turn ? "#D9BC86" : "#E07C7C", opacity: 0.55 }), { turn })), { at: [x, y] }))),
    box(-600, -44, 1200, 88, { corner: 12, color: colors.red, light: 8, shadow: 8 }),
    shape("M0 0C-60 -130 -210 -110 -180 -10C-160 70 -50 50 0 0ZM0 0C60 -130 210 -110 180 -10C160 70 50 50 0 0Z", { color: colors.red, light: 13 }),
    circle(0, 0, 44, { color: gold, light: 9 }),
  ];
}

function catFace() {
  const eye = (x) => [ellipse(x, -6, 34, 40, { fill: "#FFFFFF", light: 3 }), ellipse(x - 5, -2, 24, 32, { fill: "#4FA45A" }), ellipse(x - 5, -2, 12, 27, { fill: "#33222E" }), circle(x - 14, -16, 8, { fill: "#FFFFFF" })];
  return [
    eye(-58),
    eye(46),
    shape("M-24 46H12L-6 66Z", { fill: "#D9666C", light: 3 }),
    line("M-6 66V78M-6 78Q-24 98 -42 84M-6 78Q12 98 30 84", 8, { color: "#5A3A3C" }),
    [50, 72].map((y) => [line(`M-62 ${y}L-150 ${y - 14 + (y - 50) * 1.4}`, 6, { color: "#5A3A3C" }), line(`M50 ${y}L138 ${y - 14 + (y - 50) * 1.4}`, 6, { color: "#5A3A3C" })]),
  ];
}

/** Its root is where the south-east ends. */
function catTail() {
  const tail = "M-150 80C-40 130 110 130 140 20C156 -50 110 -96 60 -70";
  return [line(tail, 62, { color: dyes.honey.base, light: 12, shadow: 6 }), line("M136 -10C140 -64 104 -94 62 -72", 62, { color: dyes.honey.deep, light: 8 })];
}

function azadi() {
  return [
    shape("M-52 50C-28 34 -22 0 -20 -50H20C22 0 28 34 52 50H30C18 24 12 12 0 12S-18 24 -30 50Z", { color: fourTones("#FFFFFF", "#F2EEE6", "#CFC6BE", "#8E8496"), light: 7 }),
    line("M-12 -42V-4M0 -42V-2M12 -42V-4", 4, { color: "#5DB6D6" }),
  ];
}

function bridge() {
  const arch = (x, y, size) => `M${x - size} ${y + size * 2}V${y + size}A${size} ${size} 0 0 1 ${x + size} ${y + size}V${y + size * 2}Z`;
  return [
    ellipse(0, 46, 62, 12, { fill: "#5DB6D6" }),
    box(-62, -24, 124, 66, { corner: 6, color: adobe, light: 7 }),
    [-44, -22, 0, 22, 44].map((x) => shape(arch(x, 6, 8) + arch(x, -18, 5), { fill: "#6B4A6E" })),
    [-44, -22, 0, 22, 44].map((x) => shape(arch(x, 18, 8), { fill: "#3888B8" })),
  ];
}

function columns() {
  const column = (x, top) => [box(x - 7, top, 14, 46 - top, { corner: 3, color: paper, light: 5 }), box(x - 13, top - 12, 26, 14, { corner: 5, color: adobe, light: 4 }), box(x - 12, 40, 24, 9, { corner: 3, color: adobe, light: 3 })];
  return [column(-42, -34), column(-14, -50), column(14, -50), column(42, -18), box(-30, -70, 60, 12, { corner: 4, color: paper, light: 4 })];
}

function goldenDome() {
  const minaret = (x) => [box(x - 7, -36, 14, 84, { corner: 4, color: gold, light: 5 }), circle(x, -40, 10, { color: gold, light: 4 })];
  return [
    [-46, 46].map(minaret),
    box(-32, 8, 64, 40, { corner: 4, color: paper, light: 6 }),
    shape("M-14 48V28A14 14 0 0 1 14 28V48Z", { color: tiles, light: -3 }),
    shape("M-32 8C-44 -22 -22 -46 0 -62C22 -46 44 -22 32 8Z", { color: gold, light: 9 }),
    line("M0 -60V-72", 4, { color: gold.deep }),
  ];
}

function windTower() {
  return [
    box(-50, 8, 100, 40, { corner: 8, color: adobe, light: 7 }),
    shape("M-50 12A26 24 0 0 1 2 12Z", { color: adobe, light: 6 }),
    box(2, -66, 44, 112, { corner: 5, color: adobe, light: 7 }),
    [10, 20, 30].map((x) => box(x, -56, 6, 46, { corner: 3, fill: "#6B4232" })),
    shape("M-34 48V32A10 10 0 0 1 -14 32V48Z", { fill: "#6B4232" }),
  ];
}

function citadel() {
  const tower = (x, top, width) => [box(x, top, width, 50 - top, { corner: 4, color: adobe, light: 6 }), Array.from({ length: Math.floor(width / 12) }, (_, i) => box(x + 1 + i * 12, top - 9, 8, 12, { corner: 2, color: adobe, light: 2 }))];
  return [tower(-16, -50, 36), tower(-56, 6, 112), tower(-58, -18, 24), tower(36, -18, 24), shape("M-12 50V30A12 12 0 0 1 12 30V50Z", { fill: "#6B4232" })];
}

function ziggurat() {
  return [0, 1, 2, 3].map((i) => [box(-58 + i * 14, 26 - i * 24, 116 - i * 28, 26, { corner: 3, color: adobe, light: 6 }), box(-7, 28 - i * 24, 14, 22, { fill: "#FFE7BF", opacity: 0.6 })]);
}

function volcano() {
  return [
    shape("M-62 48L-10 -58Q0 -68 10 -58L62 48Z", { color: fourTones("#B7A8D8", "#8C7CBC", "#64569A", "#443A72"), light: 8 }),
    shape("M-34 -10L-10 -58Q0 -68 10 -58L34 -10L18 -18L8 0L-6 -16L-18 -2Z", { fill: "#FFFFFF", light: 4 }),
    [-44, -22, 22, 44].map((x) => circle(x, 42, 14, { color: dyes.leaf, light: 4 })),
  ];
}

function pavilion() {
  return [
    ellipse(0, 42, 66, 15, { color: sea, light: -4 }),
    box(-38, 2, 76, 36, { corner: 5, color: paper, light: 6 }),
    box(-24, -28, 48, 32, { corner: 5, color: paper, light: 6 }),
    shape("M-32 -26L0 -54L32 -26Z", { color: dyes.rose, light: 5 }),
    [-24, 0, 24].map((x) => shape(`M${x - 7} 38V18A7 7 0 0 1 ${x + 7} 18V38Z`, { fill: "#2B6E7C" })),
    [-11, 11].map((x) => shape(`M${x - 5} 0V-12A5 5 0 0 1 ${x + 5} -12V0Z`, { fill: "#2B6E7C" })),
  ];
}

function rockArch() {
  return [
    shape("M-62 50L-56 -14L-34 -46L-4 -58L30 -44L54 -10L62 50Z", { color: fourTones("#D9C3B4", "#B09688", "#84695F", "#5A4546"), light: 9 }),
    shape("M-28 50V10A28 28 0 0 1 28 10V50Z", { color: fourTones("#8E7468", "#6B5450", "#4E3C40", "#33262E"), light: -6 }),
    circle(0, 14, 9, { color: adobe, light: 3 }),
    box(-9, 22, 18, 28, { corner: 6, color: adobe, light: 3 }),
  ];
}

function saffron() {
  const petal = (turn) => group(shape("M0 14C-26 -8 -20 -42 0 -56C20 -42 26 -8 0 14Z", { color: dyes.lilac, light: 6 }), { turn });
  return [
    line("M0 50V10", 7, { color: "#6FA650" }),
    line("M0 48Q-30 36 -40 8M0 48Q30 36 40 8", 6, { color: "#9CCB62" }),
    [-38, 38, 0].map(petal),
    line("M0 0V-40M-6 0L-16 -34M6 0L16 -34", 5, { color: "#E8492F" }),
  ];
}
