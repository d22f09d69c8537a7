// The healthy table: breakfast on a wooden bed above a stream, under walnut trees.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   grove               960, 360     trees, light between them, the stream, and near on the right the bank on which Zumi stands
//   takht               650, 620     the bed with its carpet; food lies 130 above its middle
//   samovar             650, 330     on the bed, at the back
//   leaf-boat           220, 500, 780, 1060 on the water, 990
import {
  banner,
  box,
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
  line,
  mascot,
  piece,
  prop,
  shape,
  sprite,
  stone,
  sunbeams,
} from "#art";

const bark = fourTones("#C79A6A", "#9A6C48", "#714A36", "#4B2F28");
const honey = fourTones("#FFE6A0", "#F6C25A", "#DB9434", "#9C6426");
const copper = fourTones("#FFC79A", "#E58A50", "#B95C34", "#7C3826");
const leaf = fourTones("#D8EF8E", "#9CCB55", "#669E46", "#3F6E3E");
const dark = fourTones("#8FBF62", "#5F9850", "#417348", "#2C5240");
const water = fourTones("#BDF2EE", "#74D2D6", "#42A5B8", "#2A7490");
const crimson = fourTones("#F48A7A", "#CF4550", "#9E2A46", "#6B1C38");
const fur = fourTones("#FFE3B0", "#F3BA6C", "#D28F42", "#9E6532");
const mud = fourTones("#A8825E", "#7C5A42", "#5D4232", "#3F2C24");
const linen = fourTones("#FFFFFF", "#FFF9EC", "#F0E0C4", "#C4A888");

export const foods = {
  milk: "glass-of-milk",
  water: "droplet",
  bread: "baguette-bread",
  apple: "red-apple",
  carrot: "carrot",
  flatbread: "flatbread",
  egg: "egg",
  nuts: "peanuts",
  banana: "banana",
  cheese: "cheese-wedge",
  cucumber: "cucumber",
  grapes: "grapes",
  yoghurt: "bowl-with-spoon",
  tangerine: "tangerine",
  candy: "candy",
  chips: "french-fries",
  cola: "cup-with-straw",
  doughnut: "doughnut",
  chocolate: "chocolate-bar",
  popcorn: "popcorn",
  burger: "hamburger",
};

const pictures = {
  grove: piece([0, -360, 1920, 1440], grove(), { bleeds: true }),
  takht: sprite(1180, 600, takht()),
  samovar: sprite(320, 340, samovar()),
  plate: sprite(240, 90, plate()),
  cover: sprite(260, 240, cover()),
  "leaf-boat": sprite(270, 130, leafBoat()),
  crumb: sprite(30, 30, circle(0, 0, 9, { color: honey, light: 3 })),
  arm: sprite(230, 520, strongArm()),
  mud: sprite(170, 170, [[-34, 20, 30], [30, -24, 26], [12, 40, 20], [-20, -36, 15], [52, 22, 12]].map(([x, y, r]) => [ellipse(x, y, r, r * 0.8, { color: mud, light: 5 }), circle(x + r, y + r * 0.7, r * 0.22, { color: mud, light: 2 })])),
  squirrel: prop("chipmunk", 210),
  bubble: sprite(70, 70, [circle(0, 0, 28, { fill: "#FFFFFF", opacity: 0.5 }), line("M-18 -6Q-14 -20 0 -20", 5, { color: "#FFFFFF" })]),
};
for (const [name, look] of Object.entries(foods)) pictures[name] = prop(look, 160);
pictures.icon = prop("red-apple", 150);
pictures.banner = banner([copyOf(pictures.samovar, 130, 200, 150), copyOf(pictures.milk, 250, 300, 100), copyOf(pictures.apple, 350, 310, 100), mascot(540, 384, 270, { outfit: "Sport", face: "laughing" })], {
  behind: [copyOf(pictures.grove, 330, 76, 900), copyOf(pictures.takht, 230, 350, 520)],
});

export default pictures;

function grove() {
  const trunk = (x, width, turn) => group([shape(`M${-width} 620Q${-width * 0.4} 300 ${-width * 0.5} -40H${width * 0.5}Q${width * 0.5} 300 ${width * 1.2} 620Z`, { color: bark, light: 12 }), [0.2, -0.15].map((at) => line(`M${width * at} 40Q${width * at + 12} 260 ${width * at - 6} 520`, 6, { color: "#4B2F28", opacity: 0.3 }))], { at: [x, 100], turn });
  const crown = (x, y, size, color) => [[-1, 0.2, 0.8], [1, 0.1, 0.85], [0, -0.35, 1], [-0.5, 0.5, 0.7], [0.6, 0.5, 0.7]].map(([a, b, r]) => circle(x + a * size, y + b * size, size * r, { color, light: 14 }));
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#FFF3C4", "#FBE29A", "#CFE39A"]) }),
    glow(1180, 210, 900, { color: "#FFFBE0", strength: 1 }),
    [[120, 520, 130], [420, 500, 110], [760, 530, 120], [1120, 500, 120], [1460, 520, 130], [1800, 500, 140]].map(([x, y, size]) => crown(x, y, size, fourTones("#EAF2AE", "#CFE08C", "#A9C673", "#86A562"))),
    box(0, 610, 1920, 300, { fill: gradient(["#C6DC7C", "#93BE5C"]) }),
    trunk(250, 66, -3),
    trunk(1290, 58, 4),
    trunk(1740, 70, -2),
    box(-20, -380, 1960, 340, { fill: dark.deep }),
    [-400, -290, -170].map((y, row) => Array.from({ length: 7 }, (_, i) => crown(i * 330 - row * 110, y + ((i * 37) % 50), 190, (i + row) % 2 ? leaf : dark))),
    [[60, 60, 190], [400, 20, 200], [760, -30, 170], [1120, 0, 190], [1480, 30, 190], [1860, 50, 200]].map(([x, y, size], i) => crown(x, y, size, i % 2 ? leaf : dark)),
    [[180, 250], [520, 230], [1010, 190], [1390, 250], [1660, 260]].map(([x, y]) => [circle(x, y, 23, { color: leaf, light: 6 }), circle(x + 40, y - 10, 20, { color: leaf, light: 5 })]),
    sunbeams({ opacity: 0.9 }),
    // The stream.
    shape("M-20 850Q400 820 900 850T1940 836V1100H-20Z", { color: water, light: { depth: -12, rim: 0.6, shade: 0.4 } }),
    [[120, 900, 160], [520, 930, 220], [900, 890, 180], [1180, 960, 140], [300, 1040, 200], [820, 1040, 240]].map(([x, y, width]) => line(`M${x} ${y}q${width / 4} -12 ${width / 2} 0t${width / 2} 0`, 7, { color: "#FFFFFF", opacity: 0.55 })),
    [[40, 862, 90, 46], [1190, 860, 80, 44], [640, 852, 70, 34]].map(([x, y, width, height]) => stone(x, y, width, height)),
    bank(),
  ];
}

function takht() {
  const rail = (x, width) => [box(x, -10, width, 26, { corner: 13, color: bark, light: 8 }), Array.from({ length: Math.floor(width / 46) }, (_, i) => box(x + 16 + i * 46, 10, 16, 70, { corner: 8, color: bark, light: 5 }))];
  return [
    ellipse(0, 250, 560, 22, { fill: "#27506A", opacity: 0.35, blur: 12 }),
    [-510, 466].map((x) => box(x, 60, 48, 196, { corner: 14, color: bark, light: 9 })),
    [-170, 130].map((x) => box(x, 90, 40, 160, { corner: 12, color: bark, light: 8 })),
    rail(-550, 1100),
    // Seen from above: the carpet, and on it the cloth with the breakfast.
    shape("M-500 -190H500L566 56H-566Z", { color: crimson, light: 10 }),
    shape("M-476 -172H476L530 38H-530Z", { fill: "#F6C25A", opacity: 0.6 }),
    shape("M-462 -162H462L512 28H-512Z", { color: crimson, light: 4 }),
    [-400, -200, 0, 200, 400].map((x) => group([shape("M0 -26L40 0L0 26L-40 0Z", { fill: "#2FA9B8" }), shape("M0 -13L20 0L0 13L-20 0Z", { fill: "#FFE6A0" })], { at: [x * 1.12, 8] })),
    shape("M-430 -146H430L468 -24H-468Z", { color: linen, light: 7, shadow: 4 }),
    Array.from({ length: 19 }, (_, i) => circle(-460 + i * 51, -24, 9, { color: linen, light: 2 })),
    box(-574, 44, 1148, 44, { corner: 18, color: bark, light: 10, shadow: 8 }),
    Array.from({ length: 13 }, (_, i) => group(shape("M0 -11L11 0L0 11L-11 0Z", { fill: "#F6C25A" }), { at: [-516 + i * 86, 66] })),
  ];
}

function samovar() {
  return [
    glow(0, 0, 150, { color: "#FFD9A0", strength: 0.5 }),
    contactShadow(4, 140, 80, 12),
    box(-56, 108, 112, 30, { corner: 12, color: copper, light: 8 }),
    [-1, 1].map((side) => line(`M${side * 74} -34Q${side * 122} -30 ${side * 108} 16Q${side * 98} 36 ${side * 78} 30`, 15, { color: copper.deep, light: 5 })),
    shape("M-84 -56Q0 -76 84 -56Q96 40 54 112H-54Q-96 40 -84 -56Z", { color: copper, light: 18 }),
    box(-92, -70, 184, 26, { corner: 13, color: honey, light: 7 }),
    shape("M-44 -70Q-40 -110 0 -112T44 -70Z", { color: copper, light: 9 }),
    // The teapot keeps warm on top.
    line("M30 -122Q56 -120 62 -146", 12, { color: linen.deep, light: 3 }),
    line("M-32 -142Q-66 -146 -58 -120Q-52 -108 -34 -112", 9, { color: linen.deep, light: 3 }),
    ellipse(0, -126, 40, 26, { color: linen, light: 8 }),
    line("M-36 -126Q0 -112 36 -126", 7, { color: "#CF4550" }),
    circle(0, -153, 8, { color: crimson, light: 3 }),
    box(-16, 60, 32, 14, { corner: 6, color: honey, light: 4 }),
    line("M0 70V92", 12, { color: "#F6C25A", light: 3 }),
    ellipse(-40, -10, 12, 40, { fill: "#FFFFFF", opacity: 0.5, blur: 5 }),
  ];
}

function bank() {
  return [
    shape("M1230 1100Q1240 960 1370 912Q1600 860 1940 880V1100Z", { color: leaf, light: 14 }),
    shape("M1300 1100Q1330 1000 1500 960T1940 950V1100Z", { color: fourTones("#E4F39E", "#B2D968", "#7FB44E", "#4D7F42"), light: 8 }),
    [[1270, 1040, 80, 50], [1352, 1062, 110, 60], [1880, 1060, 90, 50]].map(([x, y, width, height]) => stone(x, y, width, height)),
    grass(1420, 990, 0.9),
    grass(1860, 980, 1),
  ];
}

function plate() {
  return [contactShadow(2, 24, 96, 11, { opacity: 0.4 }), ellipse(0, 4, 104, 27, { color: fourTones("#C8F5F0", "#5CC4C8", "#2F8FA4", "#1E607C"), light: 7 }), ellipse(0, 0, 80, 17, { color: linen, light: -3 })];
}

function cover() {
  return [
    shape("M-108 92C-112 -20 -64 -70 0 -70S112 -20 108 92Z", { color: copper, light: 18 }),
    box(-120, 78, 240, 26, { corner: 13, color: honey, light: 7 }),
    circle(0, -82, 20, { color: honey, light: 7 }),
    ellipse(-44, -6, 14, 42, { fill: "#FFFFFF", opacity: 0.55, blur: 5, turn: 22 }),
  ];
}

function leafBoat() {
  return [
    ellipse(0, 40, 116, 13, { fill: "#1F5F7C", opacity: 0.35, blur: 5 }),
    shape("M-124 -14Q-70 56 0 48T124 -22Q70 2 0 0T-124 -14Z", { color: dark, light: 8 }),
    shape("M-124 -14Q-60 -44 10 -38T124 -22Q70 6 0 4T-124 -14Z", { color: leaf, light: 8 }),
    line("M-110 -16Q0 -28 112 -22", 5, { color: "#5F9850", opacity: 0.7 }),
  ];
}

/** What good food does: an arm that reaches above his ears. It stands on his shoulder, and carries whatever lies on its palm. */
function strongArm() {
  return [
    shape("M-34 230C-40 150 -92 96 -74 24C-62 -30 -30 -50 -26 -120L-30 -176H30L26 -120C34 -50 76 -36 84 22C94 96 44 150 34 230Z", { color: fur, light: 18 }),
    line("M-40 66Q-4 96 30 58", 8, { color: fur.edge, opacity: 0.45 }),
    shape("M-52 250Q-66 170 -50 130Q0 108 50 130Q66 170 52 250Z", { color: fourTones("#7DE0D2", "#2FB5AA", "#1C8A8C", "#125F68"), light: 10 }),
    [150, 178].map((y) => line(`M-53 ${y}Q0 ${y - 20} 53 ${y}`, 9, { color: "#FFFFFF" })),
    // The palm, flat as a tray.
    [-66, -26, 26, 66].map((x, i) => ellipse(x, i % 3 ? -214 : -208, 23, 27, { color: fur, light: 6 })),
    shape("M-90 -206Q-70 -150 0 -150T90 -206Q0 -190 -90 -206Z", { color: fur, light: 9 }),
  ];
}
