// The roof garden: a flat roof in the desert town at sunset, with pots that are thirsty or hungry.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   roof                960, 540     far and middle: sky, town, domes, the near wind tower, the roof
//   can                 190, 520     and compost 190, 850: the two tools on their ledges
//   pot-*               on the parapet at 690 and on the roof at 930
//   vine               1392, 250     grows up the wind tower at the end; stork flies to its top
import {
  archOutline,
  backdrop,
  banner,
  box,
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
  icon,
  leaves,
  line,
  mascot,
  prop,
  shape,
  signs,
  sprite,
  star,
} from "#art";

const clay = fourTones("#FFC99A", "#E8945F", "#C1664C", "#84424A");
const mud = fourTones("#FFD9AE", "#EBAE7C", "#C9805F", "#8C5450");
const far = fourTones("#F2A68C", "#D47A78", "#A95A74", "#75426A");
const glaze = fourTones("#8EEBDD", "#2FB8B4", "#16868F", "#0F5B6C");
const sky = ["#5B4A9C", "#B0589E", "#F0787E", "#FFB070", "#FFDF9A"];

const blooms = {
  geranium: colors.red,
  jasmine: fourTones("#FFFFFF", "#FFF7E6", "#F2DDB8", "#B99A78"),
  marigold: colors.saffron,
  violet: colors.violet,
  mint: colors.green,
  petunia: fourTones("#FFC2E0", "#F26FB0", "#C9428C", "#8A2C68"),
};

const pictures = {
  roof: backdrop([
    box(0, 0, 1920, 760, { fill: gradient(sky) }),
    glow(620, 600, 760, { color: "#FFF0B0", strength: 0.9 }),
    circle(620, 590, 92, { fill: gradient(["#FFF3B8", "#FFC25A"]) }),
    [[90, 60, 3], [330, 130, 4], [700, 70, 3], [1080, 120, 4], [1740, 60, 4], [1840, 190, 3]].map(([x, y, r]) => circle(x, y, r, { fill: "#FFFFFF", opacity: 0.8 })),
    town(),
    group(tower(1400, 720), { at: [0, 130] }),
    box(-20, 700, 1960, 110, { color: mud, light: 14 }),
    box(-20, 688, 1960, 32, { corner: 12, color: clay, light: 7 }),
    Array.from({ length: 12 }, (_, i) => shape(archOutline(40 + i * 166, 730, 74, 66), { fill: "#8C4A58", opacity: 0.35, light: { depth: -7, rim: 0.3, shade: 0.6 } })),
    box(0, 800, 1920, 290, { fill: gradient(["#E7A878", "#C97F62", "#9C5A58"]) }),
    // The compost comes back to its mat.
    ellipse(190, 1000, 128, 20, { color: colors.turquoise, light: 5, shadow: 5 }),
    ellipse(190, 997, 100, 13, { color: colors.cream, opacity: 0.8 }),
  ]),
  can: sprite(330, 240, can()),
  compost: sprite(250, 250, compost()),
  "want-water": sprite(130, 140, [bubble(), shape(signs.green(0, -8, 34), { color: colors.blue, light: 6 })]),
  "want-food": sprite(130, 140, [bubble(), icon("seedling", 0, -8, 74)]),
  drop: sprite(40, 44, shape(signs.green(0, 0, 16), { color: colors.blue, light: 3 })),
  crumb: sprite(34, 34, circle(0, 0, 12, { color: fourTones("#B98562", "#7F5344", "#583A3C", "#35242E"), light: 3 })),
  vine: sprite(420, 980, vine()),
  stork: sprite(420, 330, stork()),
  nest: sprite(260, 110, nest()),
};

for (const [name, color] of Object.entries(blooms)) {
  pictures[`pot-${name}`] = sprite(240, 370, pot(color, true));
}
for (const fruit of ["hibiscus", "strawberry", "tomato", "eggplant", "hot-pepper", "cactus"]) {
  pictures[`pot-${fruit}`] = sprite(240, 370, pot(colors.green, true, fruit));
}
for (const [name, thing] of Object.entries({ lantern: "red-paper-lantern", teapot: "teapot", songbird: "bird", "oil-lamp": "diya-lamp" })) {
  pictures[name] = prop(thing, 150);
}
Object.assign(pictures, {
  // It brings its own hook: where it comes to stand nothing is above it.
  "wind-chime": sprite(250, 240, [contactShadow(66, 82, 44, 9), ellipse(66, 78, 34, 9, { color: clay, light: 3 }), line("M66 76V-62Q66 -96 33 -96T0 -62", 9, { color: clay.deep, light: 3 }), icon("wind-chime", 0, 4, 140)]),
  gift: prop("wrapped-gift", 270),
  frog: prop("frog", 190),
  kite: prop("kite", 430),
  cross: sprite(140, 140, [-45, 45].map((turn) => box(-54, -12, 108, 24, { corner: 12, color: colors.red, light: 5, turn }))),
  moon: sprite(420, 380, [glow(0, 0, 180, { color: "#FFF3C0", strength: 0.6 }), shape("M-130 -60C-120 60 -20 120 70 90C130 70 150 10 146 -50C110 10 40 40 -30 10C-80 -10 -110 -40 -130 -60Z", { color: fourTones("#FFFDEB", "#FFEFBF", "#F4D188", "#B5874E"), light: 16 })]),
  ropes: sprite(330, 640, [
    [-110, 110].map((x) => [box(x - 6, -300, 12, 562, { corner: 6, color: leaves.dark, light: 3 }), Array.from({ length: 7 }, (_, i) => ellipse(x + (i % 2 ? 15 : -15), -250 + i * 76, 17, 9, { color: leaves.fresh, light: 3, turn: i % 2 ? -30 : 30 }))]),
    box(-140, 254, 280, 36, { corner: 15, color: clay, light: 8 }),
  ]),
});
pictures["pot-dry"] = sprite(240, 370, pot(clay, false));

pictures.icon = sprite(150, 150, group(can(), { scale: 0.48, at: [0, 0] }));
pictures.banner = banner(
  [
    [["geranium", 120, 260], ["dry", 270, 268], ["violet", 420, 260]].map(([name, x, y]) => copyOf(pictures[`pot-${name}`], x, y, 170)),
    copyOf(pictures.can, 196, 110, 170),
    mascot(570, 388, 240, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.roof, 380, 120, 980) },
);

export default pictures;

function town() {
  const house = (x, width, height) => [
    box(x, 720 - height, width, height, { corner: 6, color: far, light: 8 }),
    Array.from({ length: Math.floor(width / 60) }, (_, i) => shape(archOutline(x + 20 + i * 58, 760 - height, 26, 44), { fill: "#6B3A62", opacity: 0.5 })),
  ];
  const dome = (x, y, r) => shape(`M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}Z`, { color: far, light: 10 });
  return [
    house(-20, 240, 130),
    house(230, 160, 190),
    dome(310, 532, 62),
    house(400, 210, 110),
    house(830, 170, 150),
    house(1010, 220, 120),
    dome(1120, 602, 74),
    house(1620, 320, 160),
    shape("M700 720V560C700 470 750 440 790 420C830 440 880 470 880 560V720Z", { color: fourTones("#B9D8D8", "#6FA6B8", "#4C7A9C", "#39547C"), light: 14 }),
    [660, 910].map((x) => [box(x, 400, 26, 320, { corner: 10, color: far, light: 6 }), box(x - 8, 392, 42, 26, { corner: 8, color: glaze, light: 4 })]),
  ];
}

/** A wind tower: it catches the breeze for the house below. */
function tower(x, ground) {
  return [
    contactShadow(x + 20, ground + 90, 190, 18),
    box(x - 110, 190, 220, 560, { corner: 8, color: mud, light: 18 }),
    box(x - 134, 130, 268, 74, { corner: 14, color: clay, light: 9 }),
    [-72, -24, 24, 72].map((left) => shape(archOutline(x + left - 17, 220, 34, 210), { fill: "#7A3F56", light: { depth: -7, rim: 0.3, shade: 0.6 } })),
    box(x - 120, 446, 240, 26, { corner: 10, color: glaze, light: 5 }),
    [-76, -26, 26, 76].map((left) => shape(flowerOutline(x + left, 459, 9, 4), { fill: "#FFF5E2" })),
  ];
}

/** With a fruit it bears that; a cactus is all by itself. */
function pot(color, blooming, fruit) {
  const body = "M-66 40H66L50 138Q46 150 30 150H-30Q-46 150 -50 138Z";
  const stems = blooming ? [[-44, -50, -10], [0, -92, 0], [44, -52, 10], [-22, -24, -4], [26, -20, 6]] : [[-50, 6, -60], [4, -22, 30], [52, 10, 66]];
  const green = blooming ? leaves.fresh : fourTones("#E7D8A0", "#C2AE74", "#93805C", "#645548");
  return [
    contactShadow(6, 148, 66, 11, { opacity: 0.4 }),
    stems.map(([x, y]) => shape(`M-5 40Q${x * 0.4} ${y * 0.3} ${x - 3} ${y}H${x + 5}Q${x * 0.5 + 8} ${y * 0.3} 6 40Z`, { color: green, light: 3 })),
    blooming
      ? [[-30, 4, -40], [32, 6, 40], [-8, -8, -10]].map(([x, y, turn]) => group(shape("M0 40C-30 20 -34 -10 0 -34C34 -10 30 20 0 40Z", { color: green, light: 6 }), { at: [x, y], turn }))
      : [[-36, 22, -80], [40, 24, 80]].map(([x, y, turn]) => group(shape("M0 30C-18 14 -18 -8 0 -24C18 -8 18 14 0 30Z", { color: green, light: 4 }), { at: [x, y], turn })),
    fruit === "cactus"
      ? icon("cactus", 0, -34, 190)
      : fruit
      ? stems.map(([x, y]) => icon(fruit, x, y + 8, 84))
      : blooming
      ? stems.map(([x, y], i) => [shape(flowerOutline(x, y, i === 1 ? 42 : 35, 5 + (i % 2)), { color, light: 8 }), circle(x, y, 10, { color: i % 2 ? colors.cream : colors.saffron, light: 2 })])
      : stems.map(([x, y, turn]) => group(shape("M-15 0Q-18 -26 0 -34Q18 -26 15 0Q0 8 -15 0Z", { color: fourTones("#E3CDB8", "#BFA08E", "#8F7470", "#5F4C56"), light: 5 }), { at: [x, y], turn: turn * 1.6 })),
    shape(body, { color: blooming ? glaze : clay, light: 12 }),
    box(-76, 24, 152, 32, { corner: 14, color: blooming ? glaze : clay, light: 7 }),
    // A thirsty pot looks tired, a served one is glad.
    [-22, 22].map((x) => (blooming ? circle(x, 88, 8, { fill: "#2B2347" }) : line(`M${x - 10} 90q10 8 20 0`, 6, { color: "#4A2438" }))),
    blooming ? line("M-14 106q14 14 28 0", 6, { color: "#2B2347" }) : line("M-12 116q12 -10 24 0", 6, { color: "#4A2438" }),
  ];
}

function can() {
  return [
    line("M-58 -34C-130 -40 -134 40 -64 46", 18, { color: colors.saffron.base, light: 5 }),
    shape("M50 20L118 -54L134 -42L78 58Z", { color: colors.turquoise, light: 8 }),
    ellipse(124, -56, 30, 15, { color: colors.saffron, light: 5, turn: 42 }),
    shape("M-72 -56H66L82 78Q84 92 66 92H-66Q-84 92 -82 78Z", { color: colors.turquoise, light: 14 }),
    ellipse(-3, -56, 69, 16, { color: fourTones("#CFF7F0", "#8FE0DA", "#4FB4B6", "#25808C"), light: 4 }),
    shape(signs.green(0, 22, 32), { fill: "#FFFFFF", opacity: 0.9 }),
  ];
}

function compost() {
  const bag = fourTones("#FFE9C0", "#E9BE86", "#C18A5E", "#835849");
  return [
    shape("M-74 -54Q-84 96 -66 100H66Q84 96 74 -54Q0 -30 -74 -54Z", { color: bag, light: 13 }),
    shape("M-70 -50Q-60 -96 -20 -92Q0 -116 26 -92Q64 -94 70 -50Q0 -26 -70 -50Z", { color: fourTones("#A9745A", "#74493F", "#523438", "#33222C"), light: 9 }),
    circle(0, 28, 40, { color: colors.green, light: 6 }),
    icon("seedling", 0, 26, 56),
  ];
}

function bubble() {
  return [circle(-26, 58, 8, { fill: "#FFFFFF", opacity: 0.95 }), circle(0, -8, 54, { color: colors.cream, light: 6, shadow: 7 })];
}

function vine() {
  const green = leaves.fresh;
  const way = "M0 440C-120 340 110 260 -10 160S90 0 -20 -90S70 -260 0 -420";
  const spots = [[-50, 350, -40], [44, 290, 50], [20, 210, 20], [-50, 140, -50], [40, 80, 60], [36, -10, 30], [-62, -80, -40], [30, -150, 50], [40, -230, 30], [-20, -310, -40], [14, -390, 10]];
  return [
    line(way, 26, { color: leaves.dark.base, light: 7 }),
    spots.map(([x, y, turn], i) => group(shape("M0 8C-50 -4 -58 -54 -30 -84C-10 -70 10 -70 30 -84C58 -54 50 -4 0 8Z", { color: i % 2 ? green : leaves.lime, light: 8 }), { at: [x, y], turn })),
    [[70, 250], [-80, 60], [80, -90], [-50, -230]].map(([x, y]) => [shape(flowerOutline(x, y, 36, 5), { color: blooms.petunia, light: 7 }), circle(x, y, 9, { color: colors.saffron, light: 2 })]),
    star(0, -420, 40),
  ];
}

function stork() {
  const white = fourTones("#FFFFFF", "#FFF8EF", "#E6D8DE", "#A995B0");
  const black = fourTones("#7A6A90", "#453A60", "#2C2444", "#1B1630");
  return [
    line("M-10 60L-40 150M16 62L-4 152", 9, { color: colors.red.base, light: 2 }),
    shape("M-130 10C-80 -40 20 -50 70 -10C100 16 80 60 20 70C-50 78 -110 60 -130 10Z", { color: white, light: 14 }),
    shape("M50 0C90 -20 96 -70 110 -100C130 -130 172 -110 164 -74C150 -30 110 20 70 40Z", { color: white, light: 9 }),
    shape("M160 -98L206 -76L160 -76Z", { color: colors.red, light: 4 }),
    circle(144, -92, 7, { fill: "#2B2030" }),
    shape("M-20 -20C-60 -110 -150 -150 -190 -140C-180 -90 -150 -20 -60 20Z", { color: white, light: 10 }),
    shape("M-190 -140C-186 -110 -170 -70 -140 -40L-100 -60C-130 -90 -150 -130 -190 -140Z", { color: black, light: 5 }),
    shape("M-130 10L-186 24L-150 44Z", { color: black, light: 4 }),
  ];
}

function nest() {
  return [
    shape("M-116 -10Q0 30 116 -10Q96 46 0 48Q-96 46 -116 -10Z", { color: fourTones("#D9A878", "#A9744F", "#7B4E42", "#4F3338"), light: 9 }),
    [-90, -50, -10, 30, 70].map((x, i) => line(`M${x} ${4 + (i % 2) * 14}l46 ${i % 2 ? -14 : 12}`, 7, { color: "#6B4236", opacity: 0.6 })),
  ];
}
