// The dining table: grandmother's garden terrace in spring, under a vine. Zumi waits for his lunch.
//
//   garden     21 × 11.6 units around 0 1.1: sky, blossoming trees, the house, the terrace, the vine's posts and beams
//   table      under 0 -1.55; its cloth lies from 0.5 at the back to -2.3 at the front
//   howz       17.8 × 10 units: where the dishes are washed
import {
  backdrop,
  banner,
  box,
  bush,
  circle,
  circleOutline,
  cloud,
  colors,
  contactShadow,
  copyOf,
  cypress,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  hill,
  leaves,
  line,
  mascot,
  piece,
  prop,
  shape,
  sprite,
  sunbeams,
  tree,
} from "#art";
import { bite, desserts, dishes } from "./foods.js";

const adobe = fourTones("#FFE9C8", "#F6CFA0", "#DBA678", "#A8765C");
const brick = fourTones("#F9C6A0", "#E69C78", "#C87760", "#95504E");
const wood = fourTones("#D9A673", "#B27B4C", "#885638", "#5C392C");
const vine = fourTones("#D3EE7E", "#93CB4C", "#5C9E43", "#38703C");
const turquoise = fourTones("#8FEBDD", "#36BDB4", "#1E8F98", "#176478");
const linen = fourTones("#FFFFFF", "#FFFBF1", "#F3E4CF", "#C6A893");
const crimson = fourTones("#F58A80", "#D8475A", "#A82C4B", "#731E3E");
const silver = fourTones("#FFFFFF", "#E3E8F4", "#A9B3CE", "#67709A");
const brass = fourTones("#FFEFA6", "#F5C453", "#D08E33", "#8F5A2A");
const porcelain = fourTones("#FFFFFF", "#F7F5FC", "#DDD8EC", "#9D93C0");
const foamWhite = fourTones("#FFFFFF", "#F7FCFF", "#D6ECF8", "#93BCDD");
const sponge = fourTones("#FFF08A", "#FFD23E", "#F0A02E", "#B96C22");

const pictures = {
  garden: backdrop(garden(), { size: [2268, 1254] }),
  canopy: piece([0, -340, 2268, 460], canopy(), { bleeds: true, scale: 0.6 }),
  grapes: sprite(110, 170, grapes()),
  table: sprite(1290, 520, table()),
  tray: sprite(980, 230, tray()),
  plate: sprite(340, 190, plate()),
  fork: sprite(80, 250, fork()),
  spoon: sprite(80, 250, spoon()),
  glass: sprite(150, 180, glass()),
  "glass-front": sprite(150, 180, glassFront()),
  flower: sprite(150, 210, [icon("tulip", 0, -28, 130), shape("M-40 6H40L32 90Q30 98 20 98H-20Q-30 98 -32 90Z", { color: turquoise, light: 8 }), [-18, 18].map((x) => circle(x, 54, 8, { fill: "#FFF6DC" }))]),
  "flower-place": sprite(150, 210, [circle(0, -52, 34, { fill: "#FFFFFF" }), shape("M-40 6H40L32 90Q30 98 20 98H-20Q-30 98 -32 90ZM-6 -30H6V10H-6Z", { fill: "#FFFFFF" })]),
  fish: prop("fish", 150),
  "big-bubble": sprite(440, 440, [circle(0, 0, 206, { fill: "#DFF6FF", opacity: 0.1 }), line("M-204 0A204 204 0 1 1 204 0A204 204 0 1 1 -204 0", 9, { color: "#FFFFFF", opacity: 0.85 }), ellipse(-104, -106, 52, 26, { fill: "#FFFFFF", opacity: 0.9, turn: -42 }), line("M70 168Q132 140 164 76", 12, { color: "#FFC7EC", opacity: 0.8 })]),
  "plate-place": sprite(310, 190, ellipse(0, 0, 128, 56, { fill: "#FFFFFF" })),
  "fork-place": sprite(80, 250, shape(forkOutline(), { fill: "#FFFFFF" })),
  "spoon-place": sprite(80, 250, shape(spoonOutline(), { fill: "#FFFFFF" })),
  "glass-place": sprite(150, 180, shape("M-60 -74H60L48 74H-48Z", { fill: "#FFFFFF" })),
  cart: sprite(460, 450, cart()),
  wheel: sprite(150, 150, wheel()),
  "jug-milk": sprite(280, 260, jug(linen, heart())),
  "jug-dough": sprite(280, 260, jug(fourTones("#FFFFFF", "#F1F7EE", "#CFDDD2", "#8FA59C"), mint())),
  "jug-orange": sprite(280, 260, jug(fourTones("#FFD873", "#FFAE2E", "#F0861F", "#B85A1C"), orangeSlice())),
  "jug-water": sprite(280, 260, jug(fourTones("#E6FAFF", "#A9E4F8", "#66BFE6", "#3A86BE"), drop(1.5))),
  ice: sprite(50, 50, [box(-18, -18, 36, 36, { corner: 9, color: fourTones("#FFFFFF", "#E4F7FF", "#A9DDF4", "#6FB2DA"), light: 5, opacity: 0.85 })]),
  drop: sprite(36, 44, drop(0.5)),
  strand1: sprite(90, 150, strands(130)),
  strand2: sprite(90, 150, strands(95)),
  strand3: sprite(90, 150, strands(60)),
  strand4: sprite(90, 150, strands(30)),
  cloth: sprite(250, 210, cloth(), { scale: 1.6 }),
  howz: backdrop(howz()),
  rack: sprite(1660, 350, rack()),
  "big-plate": sprite(340, 340, bigPlate()),
  "big-bowl": sprite(330, 260, bigBowl()),
  "big-glass": sprite(220, 270, group(glass(), { scale: 1.4 })),
  "big-glass-front": sprite(220, 270, group(glassFront(), { scale: 1.4 })),
  "big-cup": sprite(250, 410, cutlery()),
  "plate-dirt": sprite(340, 340, [stain(-30, 20, 74), stain(54, -44, 44), crumbs()]),
  "bowl-dirt": sprite(330, 260, [stain(-40, 24, 50), stain(48, 44, 38)]),
  "glass-dirt": sprite(220, 270, [stain(0, 54, 46), stain(-24, -20, 26)]),
  "cup-dirt": sprite(250, 410, [stain(-30, -110, 32), stain(48, 20, 34)]),
  foam: sprite(330, 300, foam()),
  bubble: sprite(60, 60, [circle(0, 0, 24, { fill: "#FFFFFF", opacity: 0.35 }), line("M0 -22A22 22 0 1 1 -0.1 -22", 4, { color: "#DDF4FF" }), ellipse(-8, -9, 6, 4, { fill: "#FFFFFF" })]),
  sponge: sprite(250, 190, spongeBlock()),
  faucet: sprite(250, 270, faucet()),
};
for (const [name, { bite: colors, draw }] of Object.entries({ ...dishes, ...desserts })) {
  pictures[name] = sprite(240, 230, draw(true));
  pictures[`${name}-half`] = sprite(240, 230, draw(false));
  pictures[`${name}-bite`] = sprite(70, 60, bite(colors));
}
for (const [name, draw] of Object.entries(dirt())) pictures[`dirt-${name}`] = sprite(150, 150, draw, { scale: 1.6 });

pictures.icon = sprite(150, 150, group([plate(), group(dishes.CheloKabab.draw(true), { at: [0, -14] })], { scale: 0.5, at: [-2, 0] }));
pictures.banner = banner(
  [copyOf(pictures.table, 320, 400, 700), copyOf(pictures.plate, 320, 330, 200), copyOf(pictures.CheloKabab, 320, 312, 168), copyOf(pictures.glass, 458, 284, 76), copyOf(pictures["jug-orange"], 546, 272, 140), copyOf(pictures.spoon, 196, 320, 40)],
  { behind: [copyOf(pictures.garden, 330, 250, 1060), mascot(320, 436, 420, { face: "laughing" })] },
);

export default pictures;

function leaf(x, y, size, turn, color = vine) {
  return shape("M0 -30C14 -34 22 -22 20 -12C32 -14 38 2 26 10C28 24 12 28 2 20C-10 30 -26 22 -24 10C-38 2 -32 -14 -20 -12C-22 -24 -12 -34 0 -30Z", { color, light: 5, at: [x, y], scale: size, turn });
}

/** The roof of leaves goes on where a high window shows more. */
function canopy() {
  const row = (y, first) => Array.from({ length: 36 }, (_, i) => leaf(i * 66 + (first % 2) * 33, y + ((i * 37 + first * 17) % 34), 1.5 + ((i * 7 + first) % 5) * 0.12, (i * 47 + first * 31) % 90 - 45, (i + first) % 3 ? vine : leaves.fresh));
  return [box(0, -340, 2268, 340, { fill: vine.deep }), Array.from({ length: 8 }, (_, i) => row(-330 + i * 49, i))];
}

function garden() {
  const pot = (x, y, size, color) => group([bush(0, -46, 0.62, { color: leaves.fresh, flowers: color, shadow: false }), shape("M-44 -52H44L32 8H-32Z", { color: brick, light: 8 }), box(-50, -64, 100, 22, { corner: 9, color: brick, light: 6 })], { at: [x, y], scale: size });
  const post = (x) => [box(x - 26, 60, 52, 760, { corner: 16, color: wood, light: 9 }), box(x - 40, 780, 80, 60, { corner: 12, color: adobe, light: 8 })];
  const crown = Array.from({ length: 64 }, (_, i) => {
    const x = i * 36 + ((i * 29) % 23);
    const edge = Math.abs(x - 1134) / 1134;
    return [x, 4 + ((i * 61) % 96) + edge ** 3 * 74, 1.15 + ((i * 7) % 5) * 0.13, (i * 47) % 90 - 45, i % 3 ? vine : leaves.fresh];
  });
  return [
    box(0, 0, 2268, 700, { fill: gradient(["#A9E3F6", "#D8F3F4", "#FFF7DE"]) }),
    glow(1620, 240, 760, { color: "#FFFBE0", strength: 0.95 }),
    cloud(1360, 220, 0.8, { opacity: 0.9 }),
    cloud(760, 170, 0.6, { opacity: 0.8 }),
    hill([520, 490, 520, 500, 470, 500, 520], 720, { left: -60, right: 2330, color: fourTones("#DDF0B4", "#BADF92", "#92C486", "#76A98A") }),
    [[1010, 520, 0.55], [1096, 528, 0.7], [1240, 526, 0.6]].map(([x, y, size]) => cypress(x, y, size, { shadow: false, color: fourTones("#B5DC98", "#7FBC84", "#559A7C", "#3F7B70") })),
    // The garden wall, and almond trees in blossom behind it.
    tree(1460, 640, 1.5, { color: leaves.blossom, shadow: false }),
    tree(1900, 650, 1.75, { color: fourTones("#FFE4EA", "#FFBBD0", "#EE8CB2", "#B5658F"), shadow: false }),
    tree(860, 630, 1.3, { color: fourTones("#FFE4EA", "#FFBBD0", "#EE8CB2", "#B5658F"), shadow: false }),
    box(640, 530, 1700, 170, { color: adobe, light: 8 }),
    box(630, 516, 1720, 30, { corner: 12, color: brick, light: 6 }),
    Array.from({ length: 15 }, (_, i) => shape("M-28 44V6Q0 -34 28 6V44Z", { fill: "#DBA678", opacity: 0.7, at: [720 + i * 112, 606] })),
    house(),
    // The terrace.
    box(-10, 680, 2290, 590, { fill: gradient(["#F6C9A2", "#E8A680", "#D98C70"]) }),
    [0, 44, 104, 184, 290, 420].map((y) => line(`M0 ${694 + y}H2268`, 3 + y / 90, { color: "#B9705C", opacity: 0.32 })),
    Array.from({ length: 25 }, (_, i) => line(`M${1134 + (i - 12) * 108} 690L${1134 + (i - 12) * 250} 1260`, 4, { color: "#B9705C", opacity: 0.25 })),
    ellipse(1134, 1010, 900, 190, { fill: "#7A3F4E", opacity: 0.18, blur: 40 }),
    [[1330, 720, 1.05, "#FF6E8A"], [1600, 724, 1.2, "#FFFFFF"], [1940, 730, 1.3, "#FF6E8A"], [760, 722, 1.05, "#FFD24E"]].map(([x, y, size, color]) => pot(x, y, size, color)),
    [[420, 860, 90], [1720, 820, 80], [1320, 900, 60], [700, 960, 70], [2080, 980, 90], [120, 1060, 90]].map(([x, y, width]) => ellipse(x, y, width, width / 4, { fill: "#FFF3C4", opacity: 0.4, blur: 7 })),
    sunbeams({ opacity: 0.55 }),
    post(70),
    post(2198),
    box(-20, 40, 2310, 44, { corner: 18, color: wood, light: 8 }),
    [260, 640, 1020, 1400, 1780, 2100].map((x) => box(x, -10, 36, 90, { corner: 10, color: wood, light: 6 })),
    line("M-10 96Q300 40 640 92T1240 82T1840 96T2290 70", 15, { color: wood.deep, light: 4 }),
    crown.map(([x, y, size, turn, color]) => leaf(x, y, size, turn, color)),
    [[64, 240, 0.9, 20], [94, 330, 0.8, -30], [48, 420, 0.75, 12], [2206, 260, 0.9, -16], [2176, 350, 0.8, 26], [2220, 450, 0.7, -30]].map((one) => leaf(...one)),
  ];
}

/** Grandmother's house: a turquoise door under an arch, and a window of coloured glass. */
function house() {
  const panes = [["#F0444B", -42, -56], ["#FFB92B", 0, -56], ["#4579EE", 42, -56], ["#62BA49", -42, -10], ["#F58FAE", 0, -10], ["#FFB92B", 42, -10], ["#4579EE", -42, 36], ["#62BA49", 0, 36], ["#F0444B", 42, 36]];
  return [
    box(-20, 180, 690, 520, { color: fourTones("#FFF6E0", "#FFE6BE", "#EDC496", "#B58A70"), light: 10 }),
    box(-30, 160, 716, 42, { corner: 14, color: turquoise, light: 8 }),
    Array.from({ length: 13 }, (_, i) => shape("M0 -14L14 0L0 14L-14 0Z", { fill: i % 2 ? "#FFE08A" : "#FFFFFF", at: [20 + i * 54, 181] })),
    box(-20, 640, 690, 60, { color: brick, light: 7 }),
    shape("M420 700V420Q420 310 510 290Q600 310 600 420V700Z", { color: adobe, light: -8 }),
    shape("M440 700V426Q440 334 510 314Q580 334 580 426V700Z", { color: turquoise, light: 10 }),
    line("M510 320V700", 5, { color: turquoise.edge, opacity: 0.6 }),
    [[452, 470, 46, 90], [522, 470, 46, 90], [452, 584, 46, 90], [522, 584, 46, 90]].map(([x, y, width, height]) => box(x, y, width, height, { corner: 8, color: turquoise, light: -4 })),
    [496, 524].map((x) => circle(x, 574, 8, { color: brass, light: 3 })),
    shape("M150 590V400Q150 316 240 296Q330 316 330 400V590Z", { color: wood, light: 9 }),
    group(
      panes.map(([fill, x, y]) => [box(x - 19, y - 21, 38, 42, { corner: 6, fill }), ellipse(x - 7, y - 12, 6, 4, { fill: "#FFFFFF", opacity: 0.6 })]),
      { at: [240, 480], scale: 1.3 },
    ),
    shape("M178 388Q184 334 240 320Q296 334 302 388Z", { fill: "#FFB92B" }),
    line("M240 320V388M240 388L200 344M240 388L280 344", 6, { color: wood.base }),
    box(134, 584, 212, 26, { corner: 10, color: adobe, light: 6 }),
    [176, 240, 304].map((x, i) => group([bush(0, -26, 0.42, { color: leaves.fresh, flowers: i % 2 ? "#FFFFFF" : "#FF5E72", shadow: false }), shape("M-26 -32H26L18 4H-18Z", { color: brick, light: 5 })], { at: [x, 584] })),
  ];
}

function grapes() {
  const places = [[-26, -30], [0, -34], [26, -30], [-34, -6], [-12, -8], [12, -8], [34, -6], [-24, 16], [0, 16], [24, 16], [-12, 38], [12, 38], [0, 60]];
  const color = fourTones("#F1FBA8", "#BFE05C", "#86B544", "#537F3A");
  return [line("M0 -78Q4 -60 0 -44", 7, { color: wood.deep }), places.map(([x, y]) => [circle(x, y, 16, { color, light: 4 }), ellipse(x - 5, y - 6, 4, 3, { fill: "#FFFFFF", opacity: 0.8 })])];
}

/** Seen a little from above; a cloth with a woven border hangs over its front in folds. */
function table() {
  const flower = (x, y, size, color) => group([[0, 72, 144, 216, 288].map((turn) => circle(Math.sin((turn * Math.PI) / 180) * 12, -Math.cos((turn * Math.PI) / 180) * 12, 9, { color, light: 2 })), circle(0, 0, 6, { fill: "#FFC23A" })], { at: [x, y], scale: size });
  const saffron = fourTones("#FFE08A", "#FFC23A", "#E8922A", "#A85F22");
  const folds = 12;
  const hem = (y, depth) => Array.from({ length: folds }, (_, i) => `q${-1196 / folds / 2} ${i % 2 ? -depth : depth} ${-1196 / folds} 0`).join("") + `L-598 ${y}`;
  return [
    [-520, 476].map((x) => box(x, 120, 44, 118, { corner: 12, color: wood, light: 8 })),
    ellipse(0, 236, 590, 14, { fill: "#5B2F48", opacity: 0.35, blur: 8 }),
    shape(`M-600 66L598 66L598 186${hem(186, 26)}Z`, { color: linen, light: 10 }),
    shape(`M-600 96L598 96L598 150${hem(150, 26)}Z`, { color: crimson, light: 4 }),
    Array.from({ length: folds }, (_, i) => flower(-548 + i * 99.7, 122 + (i % 2 ? 6 : -6), 1, i % 2 ? saffron : linen)),
    Array.from({ length: folds / 2 }, (_, i) => box(-536 + i * 199.3, 84, 34, 104, { fill: "#A88093", opacity: 0.28, blur: 9 })),
    shape("M-478 -224H478Q500 -224 508 -206L604 52Q612 84 574 84H-574Q-612 84 -604 52L-508 -206Q-500 -224 -478 -224Z", { color: linen, light: 11 }),
    shape("M-478 -206H478L574 62H-574ZM-458 -190L-542 46H542L458 -190Z", { color: turquoise, opacity: 0.8 }),
    shape("M-444 -182H444L526 40H-526Z", { color: fourTones("#C9F2EC", "#9EDFD9", "#7CC9CB", "#4F9AA6"), light: 5 }),
    shape("M-424 -164H424L500 22H-500ZM-416 -158L-488 16H488L416 -158Z", { fill: "#FFC23A", opacity: 0.8 }),
    [[-456, -176], [456, -176], [-534, 38], [534, 38]].map(([x, y]) => flower(x, y, 1.5, crimson)),
    [-300, -150, 0, 150, 300].map((x) => [flower(x * 0.98, -197, 0.9, crimson), flower(x * 1.14, 54, 1, crimson)]),
  ];
}

function tray() {
  return [
    contactShadow(0, 66, 400, 18, { opacity: 0.4 }),
    shape("M-424 -26Q-420 72 -340 72H340Q420 72 424 -26Z", { color: wood, light: 10 }),
    ellipse(0, -26, 426, 46, { color: wood, light: 6 }),
    ellipse(0, -24, 396, 35, { color: fourTones("#FFE9C4", "#F5CB90", "#D79F62", "#9E6A40"), light: -5 }),
    Array.from({ length: 13 }, (_, i) => line(`M${-372 + i * 62} 14l30 40m0 -40l-30 40`, 6, { color: "#FFDFAE", opacity: 0.55 })),
  ];
}

function plate() {
  return [
    contactShadow(0, 22, 126, 40, { opacity: 0.36, blur: 9 }),
    ellipse(0, 5, 130, 57, { fill: porcelain.edge }),
    ellipse(0, 0, 130, 56, { color: porcelain, light: 6 }),
    ellipse(0, 1, 116, 48, { color: turquoise }),
    ellipse(0, 1, 108, 44, { color: porcelain }),
    ellipse(0, 4, 88, 33, { color: porcelain, light: -5 }),
  ];
}

function forkOutline() {
  return "M-26 -108C-26 -116 -16 -116 -16 -108V-66C-16 -62 -7 -62 -7 -66V-110C-7 -118 7 -118 7 -110V-66C7 -62 16 -62 16 -66V-108C16 -116 26 -116 26 -108V-54C26 -30 12 -24 11 -8L14 98C14 118 -14 118 -14 98L-11 -8C-12 -24 -26 -30 -26 -54Z";
}

function spoonOutline() {
  return "M0 -116C24 -116 32 -90 30 -70C28 -46 12 -40 10 -22L14 98C14 118 -14 118 -14 98L-10 -22C-12 -40 -28 -46 -30 -70C-32 -90 -24 -116 0 -116Z";
}

function fork() {
  return [shape(forkOutline(), { color: silver, light: 6, shadow: 4 }), box(-11, 34, 22, 70, { corner: 10, color: turquoise, light: 4 })];
}

function spoon() {
  return [shape(spoonOutline(), { color: silver, light: 6, shadow: 4 }), ellipse(0, -76, 20, 28, { color: silver, light: -4 }), box(-11, 34, 22, 70, { corner: 10, color: crimson, light: 4 })];
}

function glass() {
  return [contactShadow(2, 74, 54, 9, { opacity: 0.32 }), shape("M-60 -74L-47 70Q0 82 47 70L60 -74Z", { fill: "#DDF6FF", opacity: 0.6 }), ellipse(0, -74, 60, 11, { fill: "#FFFFFF", opacity: 0.75 })];
}

function glassFront() {
  return [
    shape("M-60 -74L-47 70Q0 82 47 70L60 -74Q0 -56 -60 -74Z", { fill: "#FFFFFF", opacity: 0.14 }),
    line("M-60 -74L-47 70Q0 82 47 70L60 -74", 6, { color: "#8CCBE6" }),
    line("M-60 -74Q0 -54 60 -74", 6, { color: "#C4ECFA" }),
    line("M-40 -40L-33 36", 9, { color: "#FFFFFF", opacity: 0.8 }),
    [[-14, 44], [14, 44], [0, 20]].map(([x, y]) => shape("M0 -10L8 0L0 10L-8 0Z", { fill: "#36BDB4", opacity: 0.75, at: [x, y] })),
  ];
}

function cart() {
  const tier = (y) => [box(-196, y, 392, 30, { corner: 12, color: wood, light: 7 }), Array.from({ length: 9 }, (_, i) => circle(-176 + i * 44, y + 30, 21, { color: linen, light: 3 })), box(-200, y - 6, 400, 26, { corner: 12, color: linen, light: 5 })];
  return [
    contactShadow(0, 188, 190, 12, { opacity: 0.4 }),
    [-178, 160].map((x) => box(x, -110, 18, 250, { corner: 9, color: brass, light: 5 })),
    box(-186, 98, 372, 24, { corner: 10, color: wood, light: 6 }),
    tier(-108),
    [-64, 64].map((x, i) => group([shape("M-34 -40H34L24 6H-24Z", { color: i ? crimson : turquoise, light: 6 }), bush(0, -34, 0.5, { flowers: i ? "#FFFFFF" : "#FFD24E", shadow: false })], { at: [x, 92], scale: 0.9 })),
  ];
}

function wheel() {
  const spokes = [0, 45, 90, 135].map((turn) => group(box(-56, -5, 112, 10, { corner: 5, color: brass, light: 2 }), { turn }));
  return [line("M0 -58A58 58 0 1 1 -0.1 -58", 16, { color: wood.base, light: 4 }), spokes, circle(0, 0, 16, { color: brass, light: 5 })];
}

/** Its spout looks left. */
function jug(color, sign) {
  const outline = "M-46 -96Q-88 -100 -74 -78Q-56 -62 -60 -40C-96 -6 -96 96 -52 104H58C98 92 96 -6 62 -40Q58 -62 60 -94Q8 -84 -46 -96Z";
  return [
    contactShadow(4, 104, 74, 10, { opacity: 0.34 }),
    line("M66 -66Q124 -62 112 0Q104 44 76 44", 17, { color: "#B4E2F4", light: 4 }),
    shape(outline, { fill: "#DDF4FF", opacity: 0.7 }),
    shape("M-64 -34C-92 -2 -90 88 -50 97H56C90 86 90 -2 64 -34Q0 -22 -64 -34Z", { color, light: 9 }),
    ellipse(0, -33, 64, 9, { fill: color.light }),
    line(outline, 6, { color: "#9AD2EA" }),
    line("M-62 0Q-72 36 -60 70", 10, { color: "#FFFFFF", opacity: 0.7 }),
    circle(6, 38, 36, { fill: "#FFFFFF", opacity: 0.88 }),
    group(sign, { at: [6, 38] }),
  ];
}

function drop(size) {
  return group([shape("M0 -34C14 -12 22 -2 22 10A22 22 0 0 1 -22 10C-22 -2 -14 -12 0 -34Z", { color: fourTones("#D8F6FF", "#6CCBF2", "#3594D6", "#2867A8"), light: 5 }), ellipse(-8, 10, 4, 7, { fill: "#FFFFFF", opacity: 0.8 })], { scale: size * 0.66 });
}

function heart() {
  // A cow's face: milk.
  return [ellipse(-21, -9, 9, 6, { color: fourTones("#FFFFFF", "#F3E7E4", "#CDB7BC", "#8F7A88"), light: 2, turn: 20 }), ellipse(21, -9, 9, 6, { color: fourTones("#FFFFFF", "#F3E7E4", "#CDB7BC", "#8F7A88"), light: 2, turn: -20 }), ellipse(0, 0, 18, 21, { color: linen, light: 3 }), ellipse(-8, -8, 7, 9, { fill: "#6B4A4A" }), ellipse(0, 13, 15, 9, { color: fourTones("#FFD6DA", "#FFB0BC", "#EE8098", "#B05878"), light: 2 }), [-6, 6].map((x) => circle(x, 13, 2.4, { fill: "#8A3F5C" })), [-7, 7].map((x) => circle(x, -4, 3, { fill: "#3B2A5E" }))];
}

function mint() {
  return [[-11, 4, -40], [11, 4, 40], [0, -8, 0]].map(([x, y, turn]) => group([shape("M0 -19C13 -8 11 12 0 17C-11 12 -13 -8 0 -19Z", { color: leaves.fresh, light: 3 }), line("M0 -12V12", 2.5, { color: "#D8F5B8" })], { at: [x, y], turn }));
}

function orangeSlice() {
  return [circle(0, 0, 25, { fill: "#FF9A1F" }), circle(0, 0, 21, { fill: "#FFF0C8" }), [0, 60, 120, 180, 240, 300].map((turn) => group(shape("M-7 -17Q0 -21 7 -17L0 -3Z", { fill: "#FFB02E" }), { turn }))];
}

function strands(length) {
  const ways = [-22, -9, 5, 19].map((x, i) => `M${x * 0.4} -66Q${x + (i % 2 ? 10 : -10)} ${-66 + length / 2} ${x} ${-66 + length - (i % 3) * 9}`);
  return ways.map((way) => line(way, 9, { color: "#FFD25E", light: 2 }));
}

function cloth() {
  const checks = Array.from({ length: 6 }, (_, i) => [box(-96 + i * 33, -90, 15, 180, { fill: "#D8475A", opacity: 0.45 }), box(-110, -76 + i * 28, 220, 13, { fill: "#D8475A", opacity: 0.45 })]);
  const outline = "M-104 -72Q-60 -92 -10 -78T100 -80Q112 -30 100 10T98 76Q40 92 -10 78T-102 78Q-112 30 -100 -10T-104 -72Z";
  return [shape(outline, { color: linen, light: 9, shadow: 6 }), group(checks, { clip: outline }), line("M-60 -60Q-30 0 -50 60M44 -58Q20 -6 52 54", 12, { color: "#C6A893", opacity: 0.35, blur: 3 })];
}

/** What he spills. */
function dirt() {
  const splash = (color, turn) => group([shape("M-44 6C-58 -22 -30 -42 -6 -34C14 -52 50 -34 44 -8C62 10 40 36 14 28C-4 44 -42 36 -44 6Z", { color, light: 6 }), circle(-50, -32, 8, { color, light: 2 }), circle(54, 30, 9, { color, light: 2 }), ellipse(-16, -16, 11, 6, { fill: "#FFFFFF", opacity: 0.6 })], { turn });
  const grains = [[-34, -8, 20], [-12, -26, -30], [10, -6, 60], [34, -22, 10], [-22, 18, -50], [6, 22, 15], [32, 12, 80]].map(([x, y, turn]) => ellipse(x, y, 15, 7, { color: linen, light: 3, turn }));
  // The app gives them the colour of what he ate.
  const white = fourTones("#FFFFFF", "#F4F0F2", "#D6CCD4", "#A898AC");
  return { splash1: splash(white, 0), splash2: splash(white, 130), splash3: splash(white, 250), rice: grains };
}

/** The wall behind the garden's pool, where the water comes from. */
function howz() {
  const tile = (x, y, i) => {
    const [ground, mark] = i % 2 ? [turquoise, "#FFFFFF"] : [fourTones("#FFFFFF", "#F4FBFA", "#CFE9E6", "#8FBFC2"), "#2FA9B8"];
    return [box(x, y, 92, 92, { corner: 8, color: ground, light: 4 }), shape(flowerOutline(x + 46, y + 46, 26, 4), { fill: mark, opacity: 0.8 }), circle(x + 46, y + 46, 8, { fill: "#FFC23A" })];
  };
  return [
    box(0, 0, 1920, 560, { color: fourTones("#FFF4D8", "#FFE2B4", "#F0BE8C", "#B58A70") }),
    Array.from({ length: 9 }, (_, row) => Array.from({ length: 13 }, (_, i) => box(i * 160 - (row % 2 ? 80 : 0), row * 44, 152, 38, { corner: 7, fill: "#E6A87E", opacity: 0.2 + ((i * 7 + row * 5) % 4) * 0.05 }))),
    glow(1500, 60, 900, { color: "#FFFBE0", strength: 0.6 }),
    // A vine over the wall, as on the terrace.
    Array.from({ length: 46 }, (_, i) => {
      const x = i * 43 + ((i * 29) % 23);
      return leaf(x, 10 + ((i * 37) % 60) + Math.abs(x / 960 - 1) ** 3 * 80, 1.4, (i * 47) % 90, i % 3 ? vine : leaves.fresh);
    }),
    Array.from({ length: 20 }, (_, i) => tile(i * 97 - 10, 470, i)),
    box(-10, 560, 1940, 22, { color: brick, light: 5 }),
    // Water.
    box(-10, 780, 1940, 320, { fill: gradient(["#8FE6E6", "#45B9CE", "#2A8FB8"]) }),
    box(-10, 824, 1940, 40, { fill: "#FFFFFF", opacity: 0.25, blur: 10 }),
    [[180, 900, 200], [620, 890, 260], [1120, 900, 240], [1560, 920, 220], [320, 1010, 240], [900, 1010, 260], [1420, 1020, 200]].map(([x, y, width]) => line(`M${x} ${y}q${width / 4} -13 ${width / 2} 0t${width / 2} 0`, 8, { color: "#FFFFFF", opacity: 0.5 })),
    [[620, 976], [1690, 980]].map(([x, y]) => group([ellipse(0, 0, 70, 22, { color: leaves.fresh, light: 6 }), shape(flowerOutline(0, -22, 30, 5), { color: colors.cream, light: 4 }), circle(0, -22, 10, { fill: "#FF8FB0" })], { at: [x, y] })),
    // The broad stone rim of the pool.
    box(-10, 760, 1940, 66, { color: fourTones("#BFE9E4", "#7FCBC8", "#4FA3AC", "#2F7386"), light: 6 }),
    Array.from({ length: 33 }, (_, i) => shape("M0 -17L17 0L0 17L-17 0Z", { fill: i % 2 ? "#FFFFFF" : "#FFC23A", opacity: 0.85, at: [20 + i * 60, 796] })),
    box(-10, 580, 1940, 190, { color: fourTones("#FBF3EA", "#EBDDD3", "#CDB8B4", "#9A8490"), light: 9 }),
    Array.from({ length: 9 }, (_, i) => line(`M${960 + (i - 4) * 216} 590L${960 + (i - 4) * 250} 760`, 4, { color: "#B79F9F", opacity: 0.5 })),
  ];
}

function rack() {
  const slats = Array.from({ length: 27 }, (_, i) => box(-714 + i * 54, -62, 16, 96, { corner: 8, color: wood, light: 4 }));
  return [contactShadow(0, 128, 740, 18, { opacity: 0.35 }), box(-740, -84, 1480, 34, { corner: 15, color: wood, light: 7 }), slats, box(-750, 18, 1500, 54, { corner: 20, color: wood, light: 10 }), [-640, 596].map((x) => box(x, 62, 46, 70, { corner: 14, color: wood, light: 7 }))];
}

function bigPlate() {
  return [circle(0, 0, 158, { color: porcelain, light: 10 }), circle(0, 0, 138, { color: turquoise }), circle(0, 0, 128, { color: porcelain }), circle(0, 0, 104, { color: porcelain, light: -6 }), shape(flowerOutline(0, 0, 40, 6), { fill: "#D8475A", opacity: 0.55 }), circle(0, 0, 12, { fill: "#FFC23A" })];
}

function bigBowl() {
  const blue = fourTones("#8FD6F2", "#3F9FD6", "#2A72B4", "#234C86");
  return [shape("M-146 -64C-144 70 -84 108 0 108S144 70 146 -64Z", { color: blue, light: 13 }), ellipse(0, -64, 148, 40, { color: blue, light: 5 }), ellipse(0, -62, 130, 30, { fill: blue.edge }), Array.from({ length: 5 }, (_, i) => shape(flowerOutline(-92 + i * 46, 22 + (2 - Math.abs(i - 2)) * 12, 17, 5), { fill: "#FFFFFF", opacity: 0.85 }))];
}

function cutlery() {
  return [group(fork(), { at: [-42, -62], turn: -12 }), group(spoon(), { at: [38, -66], turn: 11 }), shape("M-88 0L-74 150Q0 168 74 150L88 0Z", { color: brass, light: 11 }), ellipse(0, 0, 88, 17, { color: brass, light: 4 }), ellipse(0, 2, 74, 11, { fill: brass.edge }), line("M-78 52H78M-74 104H74", 6, { color: brass.deep, opacity: 0.7 })];
}

/** White, for the app gives it the colour of what was in the dish. */
function stain(x, y, size) {
  const color = fourTones("#FFFFFF", "#F4F0F2", "#D2C6D0", "#A08EA6");
  return group([shape("M-90 10C-110 -40 -60 -80 -14 -66C26 -96 96 -64 88 -14C116 20 78 72 26 56C-10 84 -82 66 -90 10Z", { color, light: 8 }), ellipse(-30, -28, 22, 11, { fill: "#FFFFFF" })], { at: [x, y], scale: size / 90 });
}

function crumbs() {
  return [[-84, -60], [20, 80], [92, 40], [-10, -92], [-60, 96]].map(([x, y]) => circle(x, y, 9, { fill: "#F4F0F2" }));
}

function foam() {
  const places = [[-80, 40, 54], [-20, 62, 58], [52, 54, 56], [100, 20, 40], [-104, -10, 42], [-58, -34, 56], [6, -10, 72], [66, -36, 54], [20, -74, 48], [-34, -82, 40]];
  return [shape(places.map(([x, y, radius]) => circleOutline(x, y, radius)).join(""), { color: foamWhite, light: 14 }), places.map(([x, y, radius]) => [line(`M${x - radius * 0.55} ${y + radius * 0.1}A${radius * 0.6} ${radius * 0.6} 0 0 1 ${x + radius * 0.1} ${y - radius * 0.55}`, 7, { color: "#FFFFFF", opacity: 0.9 }), circle(x + radius * 0.4, y + radius * 0.35, radius * 0.16, { fill: "#BFE2F5", opacity: 0.8 })])];
}

function spongeBlock() {
  const holes = [[-70, -16, 9], [-34, 12, 7], [-6, -22, 10], [30, 8, 8], [62, -18, 9], [82, 12, 6], [-84, 18, 6]];
  return [shape("M-108 -44Q0 -62 108 -44Q118 0 108 36Q0 52 -108 36Q-118 0 -108 -44Z", { color: sponge, light: 11, shadow: 7 }), shape("M-109 22Q0 38 109 22L106 54Q0 72 -106 54Z", { color: leaves.fresh, light: 6 }), holes.map(([x, y, radius]) => ellipse(x, y, radius, radius * 0.7, { fill: "#D98A28", opacity: 0.7 })), [-24, 24].map((x) => circle(x, -6, 6, { fill: "#4A3866" })), line("M-11 7Q0 17 11 7", 5, { color: "#4A3866" })];
}

/** A brass tap at the end of a hose; the water leaves it below. */
function faucet() {
  return [
    line("M64 -112V-70Q64 -40 30 -40H-30Q-62 -40 -62 -4V44", 44, { color: brass.base, light: 9 }),
    box(36, -124, 56, 34, { corner: 11, color: turquoise, light: 6 }),
    box(-94, 30, 64, 30, { corner: 11, color: brass, light: 6 }),
    box(-12, -78, 20, 34, { corner: 7, color: brass, light: 4 }),
    box(-50, -104, 96, 32, { corner: 15, color: crimson, light: 7 }),
  ];
}
