// The salad game: a greenhouse at noon, and a white table in it, seen steeply from above.
//
// Vegetables lie on their side, so that a knife comes from above. Each has what is inside as its picture, and its skin and
// its mud as pictures of the same size, which a finger rubs off.
import {
  backdrop,
  banner,
  box,
  boxOutline,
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
  leaves,
  line,
  mascot,
  once,
  roundGradient,
  shape,
  sprite,
  tree,
} from "#art";

const white = fourTones("#FFFFFF", "#F6FAF4", "#DCE8E0", "#A3BDB4");
const birch = fourTones("#FFF3D8", "#F6DDB0", "#DDB683", "#A88358");
const zinc = fourTones("#FFFFFF", "#DDE9EE", "#AFC4CE", "#71909E");
const lime = fourTones("#DDF28A", "#A9D750", "#74B148", "#457F44");
const cucumberSkin = fourTones("#8FCB5C", "#4E9C48", "#2F7644", "#1D5238");
const cucumberFlesh = fourTones("#F0FBC8", "#D6F0A0", "#A8D478", "#6FA058");
const carrotSkin = fourTones("#F0A45C", "#D9762E", "#AE5324", "#7A3620");
const carrotFlesh = fourTones("#FFC87A", "#FF9A3C", "#F07622", "#B4501E");
const tomatoRed = fourTones("#FF8E70", "#F04638", "#C92A34", "#8C1A36");
const pepperYellow = fourTones("#FFEE8C", "#FFCC33", "#F0A024", "#B46E1E");

const long = [400, 170];
const round = [240, 240];

const pictures = {
  greenhouse: backdrop(greenhouse()),
  tub: sprite(680, 640, tub()),
  board: sprite(640, 470, choppingBoard()),
  pot: sprite(760, 760, pot()),
  cucumber: sprite(...long, cucumber(cucumberFlesh)),
  "cucumber-skin": sprite(...long, cucumber(cucumberSkin, true)),
  carrot: sprite(...long, carrot(carrotFlesh)),
  "carrot-skin": sprite(...long, carrot(carrotSkin, true)),
  tomato: sprite(...round, tomato()),
  pepper: sprite(...round, pepper()),
  radish: sprite(...round, radish()),
  cabbage: sprite(...round, cabbage()),
  "mud-long": sprite(...long, mud(26, 140, 34)),
  "mud-round": sprite(...round, mud(22, 68, 68)),
  onion: sprite(...round, onion()),
  ladybird: sprite(130, 110, icon("lady-beetle", 0, 0, 96)),
  tear: sprite(36, 36, circle(0, 0, 12, { fill: "#9ADCF8", light: 3 })),
  tissue: sprite(200, 180, [shape("M-76 -50L-20 -62L40 -50L78 -64L70 10L80 58L20 50L-30 64L-80 48L-66 0Z", { color: white, light: 9, shadow: 6 }), line("M-60 40Q0 52 64 38", 5, { color: colors.blue.light })]),
  "salt-bowl": sprite(230, 180, [contactShadow(4, 50, 84, 12), circle(0, 0, 66, { color: zinc, light: 9 }), circle(0, -4, 50, { fill: "#FFFFFF", light: { depth: -6 } })]),
  "salt-spoon": sprite(230, 130, [line("M-8 18L92 -22", 15, { color: birch.base }), ellipse(-52, 30, 46, 25, { color: birch, light: 7, turn: -12 })]),
  "salt-heap": sprite(100, 60, shape("M-34 12Q-22 -20 0 -22Q24 -18 34 12Q0 24 -34 12Z", { color: fourTones("#FFFFFF", "#FFFFFF", "#E4ECF4", "#B9C6D6"), light: 5 })),
  foam: sprite(60, 60, [circle(0, 0, 24, { fill: "#FFFFFF", opacity: 0.55, light: 3 }), ellipse(-8, -9, 7, 5, { fill: "#FFFFFF" })]),
  lettuce: sprite(250, 250, lettuce()),
  knife: sprite(130, 400, knife()),
  peeler: sprite(110, 260, peeler()),
  peel: sprite(60, 26, shape("M-24 -6Q0 -14 24 -4L22 6Q0 -2 -24 6Z", { color: cucumberSkin })),
  corn: sprite(210, 250, jar("ear-of-corn", pepperYellow)),
  olives: sprite(210, 250, jar("olive", lime)),
  nuts: sprite(210, 250, jar("chestnut", birch)),
  salt: sprite(170, 260, saltShaker()),
  "corn-bit": sprite(44, 40, box(-14, -11, 28, 23, { corner: 9, color: pepperYellow, light: 4 })),
  "olive-bit": sprite(56, 56, [circle(0, 0, 22, { color: lime, light: 4, hole: circleOutline(0, 0, 8) })]),
  "nut-bit": sprite(60, 50, shape("M-22 4Q-24 -16 -6 -16Q0 -22 8 -15Q24 -14 21 4Q18 18 0 15Q-18 18 -22 4Z", { color: fourTones("#F0C48A", "#CF9456", "#A0683C", "#6E4430"), light: 4 })),
  "salt-bit": sprite(20, 20, circle(0, 0, 5, { fill: "#FFFFFF", opacity: 0.95 })),
  spoon: sprite(160, 640, spoon()),
  scoop: sprite(330, 420, scoop()),
  butterfly: sprite(150, 130, butterfly(colors.violet)),
  butterfly2: sprite(150, 130, butterfly(colors.saffron)),
  rainbow: sprite(1900, 300, rainbow(), { bleeds: true }),
  paper: backdrop([
    box(0, 0, 1920, 1080, { fill: roundGradient(["#FFFFFF", "#EAF8D8", "#BFE6B4"], [0.5, 0.46], 0.75) }),
    circle(976, 576, 476, { fill: "#4E8A62", opacity: 0.3, blur: 22 }),
  ]),
};

// The band: a face for each, and what it plays.
const face = (x, y, size = 1) => group([[-15, 15].map((eye) => [circle(eye, 0, 9, { fill: "#FFFFFF" }), circle(eye + 2, 1, 5, { fill: "#3B2A3E" })]), line("M-10 15Q0 25 10 15", 5, { color: "#3B2A3E" })], { at: [x, y], scale: size });
const bands = [
  [copyOf(pictures["carrot-skin"], -30, 0, 250, { turn: 90 }), face(-30, -42, 1.2), icon("trumpet", 52, 22, 130, { flip: true })],
  [copyOf(pictures.tomato, 0, -30, 210), face(0, -36, 1.4), icon("drum", 0, 74, 120)],
  [copyOf(pictures["cucumber-skin"], -26, 0, 250, { turn: 90 }), face(-26, -34, 1.2), icon("maracas", 50, 24, 120)],
  [copyOf(pictures.cabbage, -14, -20, 215), face(-14, -30, 1.4), icon("violin", 48, 40, 135)],
];
bands.forEach((player, i) => (pictures[`player${i}`] = sprite(280, 300, player)));

[colors.blue, birch, colors.red].forEach((color, i) => {
  pictures[`bowl${i}`] = sprite(900, 900, servingBowl(color, i));
});

const sauces = {
  yogurt: fourTones("#FFFFFF", "#FFFDF6", "#E8E2D2", "#B9AE9A"),
  lemon: fourTones("#FFF59A", "#FFE04A", "#EDBC2C", "#B5841F"),
  pink: fourTones("#FFC0C8", "#FF8FA0", "#E8627E", "#A83A62"),
  herb: fourTones("#CDEB8C", "#8CC84E", "#5C9C42", "#3A6E3C"),
};
for (const [name, color] of Object.entries(sauces)) pictures[`sauce-${name}`] = sprite(150, 280, bottle(color));
for (const [name, drawing] of Object.entries(slices())) pictures[`${name}-slice`] = sprite(180, 180, drawing);

const salad = (x, y, width) => {
  const bits = ["tomato-slice", "cucumber-slice", "carrot-slice", "egg-slice", "mint-slice", "radish-slice", "cucumber-slice", "tomato-slice", "olive-bit", "corn-bit", "mint-slice", "carrot-slice"];
  return group(
    [
      copyOf(pictures.bowl0, 0, 0, 340),
      circle(0, 0, 112, { color: leaves.fresh, light: 6 }),
      bits.map((name, i) => {
        const far = 92 * Math.sqrt((i + 0.4) / bits.length);
        return copyOf(pictures[name], far * Math.cos(i * 2.4), far * Math.sin(i * 2.4), name.endsWith("bit") ? 38 : 74, { turn: i * 50 });
      }),
    ],
    { at: [x, y], scale: width / 340 },
  );
};
pictures.icon = sprite(150, 150, salad(0, 0, 142));
pictures.banner = banner(
  [
    salad(220, 232, 330),
    copyOf(pictures.butterfly, 372, 92, 74, { turn: 18 }),
    copyOf(pictures.butterfly2, 70, 110, 60, { turn: -20 }),
    mascot(512, 384, 330, { outfit: "Chef", pose: "waving" }),
  ],
  { behind: copyOf(pictures.greenhouse, 320, 250, 900) },
);

export default pictures;

function greenhouse() {
  const frame = { color: white, light: 4 };
  const rib = (x) => box(x - 9, -10, 18, 320, { corner: 6, ...frame });
  const hanging = (x, length, kind) => [
    line(`M${x} -10V${length}`, 4, { color: "#9DB8A8" }),
    shape(`M${x - 46} ${length}H${x + 46}L${x + 34} ${length + 52}Q${x} ${length + 66} ${x - 34} ${length + 52}Z`, { color: fourTones("#FFB68C", "#EE8A5C", "#C8623F", "#8C4034"), light: 5 }),
    bush(x, length + 10, 0.72, { color: kind, flowers: kind === leaves.lime ? "#FFFFFF" : "#FF8FB0", shadow: false }),
  ];
  const planks = Array.from({ length: 4 }, (_, i) => {
    const y = 262 + i * 200;
    return [
      box(0, y, 1920, 200, { fill: gradient(i % 2 ? ["#EAF3E6", "#DCEADC"] : ["#F3F8EC", "#E4EFE2"], [0, 0], [1, 1]) }),
      box(0, y + 195, 1920, 5, { fill: "#8FB09C", opacity: 0.5 }),
      line(`M0 ${y + 70}q480 -12 960 4t960 -4M0 ${y + 140}q480 10 960 -4t960 6`, 3, { color: "#BCD2BE", opacity: 0.35 }),
    ];
  });
  // A cloth in the colour of young peas, so that white bowls stand out.
  const stripes = Array.from({ length: 14 }, (_, i) => [
    box(-560 + i * 80, -350, 40, 700, { fill: "#8CC860", opacity: 0.34 }),
    i < 9 && box(-560, -350 + i * 80, 1120, 40, { fill: "#8CC860", opacity: 0.34 }),
  ]);
  const cloth = [
    box(-560, -350, 1120, 700, { corner: 34, fill: "#F8FCE8" }),
    group(stripes, { clip: boxOutline(-560, -350, 1120, 700, 34) }),
    box(-542, -332, 1084, 664, { corner: 24, fill: "#FFFFFF", opacity: 0.12 }),
  ];
  // Vines at the roof throw their shade.
  const vine = (x, y, turn) => group(
    Array.from({ length: 9 }, (_, i) => shape("M0 0C-26 -14 -26 -48 0 -66C26 -48 26 -14 0 0Z", { fill: "#3E7F5E", at: [i * 54, 16 * Math.sin(i)], turn: i % 2 ? 40 : 150 })),
    { at: [x, y], turn, opacity: 0.12, blur: 7 },
  );
  return [
    box(0, 0, 1920, 300, { fill: gradient(["#7CCBF5", "#BFEAFB", "#EFFBF0"]) }),
    cloud(420, 96, 0.6), cloud(1240, 70, 0.5),
    [[90, 300, 0.9], [610, 292, 0.8], [1500, 300, 0.95]].map(([x, y, size]) => tree(x, y, size, { shadow: false })),
    [[330, 300, 0.8], [1130, 300, 0.72], [1830, 300, 0.86]].map(([x, y, size]) => cypress(x, y, size, { shadow: false })),
    // Glass: pale, and brighter where the sun meets it.
    [0, 1, 2, 3, 4, 5, 6].map((i) => shape(`M${i * 320 + 40} 0H${i * 320 + 120}L${i * 320 + 20} 300H${i * 320 - 60}Z`, { fill: "#FFFFFF", opacity: 0.26 })),
    [0, 320, 640, 960, 1280, 1600, 1920].map(rib),
    box(-10, 116, 1940, 14, { corner: 6, ...frame }),
    hanging(470, 70, leaves.fresh), hanging(1120, 56, leaves.lime), hanging(1760, 84, leaves.fresh),
    [60, 240, 800, 960, 1420, 1590].map((x, i) => bush(x, 268, 0.9, { color: i % 2 ? leaves.lime : leaves.fresh, flowers: ["#FF7C6E", "#FFD23F", "#FFFFFF"][i % 3], shadow: false })),
    box(0, 248, 1920, 20, { fill: "#2E7A5C", opacity: 0.25, blur: 7 }),
    planks,
    box(0, 262, 1920, 8, { fill: "#FFFFFF" }),
    glow(260, 300, 1200, { color: "#FFF9C8", strength: 0.4 }),
    once(group(cloth, { at: [850, 660], shadow: 6, light: 3 })),
    vine(20, 420, 24), vine(1380, 380, 12), vine(1300, 960, -14), vine(120, 980, -20),
    // Sunlight through the panes.
    [[520, 0.34], [1000, 0.26], [1480, 0.2]].map(([x, opacity]) => shape(`M${x} 270H${x + 230}L${x + 560} 1080H${x + 250}Z`, { fill: "#FFFBD8", opacity, blur: 10 })),
    box(0, 1036, 1920, 44, { fill: gradient(["#DCE8E0", "#A3BDB4"]) }),
    box(0, 1032, 1920, 6, { fill: "#FFFFFF" }),
  ];
}

function tub() {
  return [
    ellipse(12, 34, 286, 244, { fill: "#2E6A5C", opacity: 0.28, blur: 16 }),
    ellipse(0, 0, 284, 246, { color: zinc, light: 12 }),
    ellipse(0, 0, 254, 216, { color: zinc, light: -8 }),
    ellipse(0, 4, 246, 208, { fill: roundGradient(["#B9F0FA", "#7CD8F0", "#46B4DC"], [0.4, 0.36], 0.8), light: { depth: -10, tint: "#1F7FB0", rim: 0.3, shade: 0.5 } }),
    [[-120, -110, 60], [90, -130, 44], [140, 90, 52], [-90, 130, 40]].map(([x, y, r]) => line(`M${x - r} ${y}Q${x} ${y - 14} ${x + r} ${y}`, 6, { color: "#FFFFFF", opacity: 0.7 })),
  ];
}

function choppingBoard() {
  return [
    box(-290, -205, 580, 410, { corner: 50, color: birch, light: 11, shadow: 12 }),
    line("M-240 -130q240 -8 480 4M-246 -40q240 10 490 -4M-246 50q240 -8 490 4M-240 136q240 8 480 -4", 4, { color: "#D3A870", opacity: 0.5 }),
    shape(flowerOutline(-246, -162, 15, 5), { fill: "#9BC77A", opacity: 0.8 }),
    shape(flowerOutline(246, 162, 15, 5), { fill: "#9BC77A", opacity: 0.8 }),
  ];
}

function pot() {
  const glass = fourTones("#FFFFFF", "#E6F7F4", "#BADFDC", "#79B0B4");
  return [
    circle(14, 32, 314, { fill: "#2E6A5C", opacity: 0.26, blur: 16 }),
    circle(0, 0, 314, { color: glass, light: 12 }),
    circle(0, 0, 284, { fill: roundGradient(["#F4FFFB", "#DDF3EE", "#B5DDD8"]), light: { depth: -18, tint: "#4D8F98", rim: 0.5, shade: 0.45 } }),
    line("M-262 -70A272 272 0 0 1 -70 -262", 12, { color: "#FFFFFF", opacity: 0.9, blur: 2 }),
  ];
}

function cucumber(color, isSkin = false) {
  const outline = "M-170 6C-172 -34 -140 -50 -90 -48C-20 -46 60 -54 120 -46C160 -40 176 -22 174 2C172 30 150 46 104 48C30 52 -60 50 -110 46C-150 42 -168 30 -170 6Z";
  return [
    shape(outline, { color, light: 13 }),
    isSkin
      ? group([
          line("M-150 -14Q0 -34 160 -16M-156 8Q0 -8 164 4M-146 28Q0 18 156 24", 6, { color: "#A8DC78", opacity: 0.6 }),
          Array.from({ length: 16 }, (_, i) => circle(-140 + i * 19, -24 + ((i * 23) % 52), 3.5, { fill: "#CDEFA0", opacity: 0.8 })),
        ], { clip: outline })
      : group(line("M-130 -4Q0 -16 140 -4", 16, { color: "#F6FDDC", opacity: 0.7, blur: 4 }), { clip: outline }),
    ellipse(-60, -30, 70, 7, { fill: "#FFFFFF", opacity: 0.5, blur: 2 }),
  ];
}

function carrot(color, isSkin = false) {
  const outline = "M-172 4C-150 -14 -60 -44 60 -56C110 -60 136 -34 136 0C136 34 110 60 60 56C-60 44 -150 20 -172 4Z";
  const rings = [-96, -52, -6, 40, 82].map((x, i) => line(`M${x} ${-28 - i * 4}q10 12 4 26`, isSkin ? 6 : 4, { color: color.deep, opacity: isSkin ? 0.8 : 0.45 }));
  return [
    [-24, 0, 24].map((turn) => group(shape("M0 0C-14 -16 -14 -40 0 -58C14 -40 14 -16 0 0Z", { color: leaves.fresh, light: 4 }), { at: [126, 0], turn: 90 + turn, scale: 0.92 })),
    shape(outline, { color, light: 13 }),
    group(rings, { clip: outline }),
    ellipse(30, -36, 62, 7, { fill: "#FFFFFF", opacity: 0.45, blur: 2, turn: -4 }),
  ];
}

function tomato() {
  return [
    shape("M-96 4C-98 -56 -52 -84 0 -80C52 -84 98 -56 96 4C94 60 50 88 0 86C-50 88 -94 60 -96 4Z", { color: tomatoRed, light: 16 }),
    [0, 72, 144, 216, 288].map((turn) => group(shape("M0 0C-11 -12 -9 -34 0 -44C9 -34 11 -12 0 0Z", { color: leaves.fresh, light: 3 }), { at: [0, -44], turn, scale: 0.84 })),
    ellipse(-48, -34, 22, 14, { fill: "#FFFFFF", opacity: 0.7, turn: -34, blur: 1 }),
  ];
}

function pepper() {
  return [
    shape("M-14 -78Q-18 -104 6 -108L12 -78Z", { color: leaves.fresh, light: 4 }),
    shape("M-84 -24C-90 -72 -50 -86 -22 -72C-8 -84 14 -84 24 -72C56 -86 92 -70 84 -22C78 30 64 84 34 88C20 94 10 86 0 86C-12 88 -24 94 -38 86C-64 78 -78 28 -84 -24Z", { color: pepperYellow, light: 16 }),
    line("M-26 -62C-40 -10 -34 50 -20 78M28 -62C40 -10 34 50 20 78", 11, { color: pepperYellow.deep, opacity: 0.55, blur: 3 }),
    ellipse(-54, -30, 12, 30, { fill: "#FFFFFF", opacity: 0.65, turn: 8, blur: 1 }),
  ];
}

function radish() {
  const pink = fourTones("#FF9ABC", "#F04A84", "#C42A62", "#861A4A");
  return [
    [-28, 0, 28].map((turn) => group(shape("M0 0C-16 -16 -16 -38 0 -54C16 -38 16 -16 0 0Z", { color: leaves.fresh, light: 4 }), { at: [0, -56], turn })),
    shape("M0 100Q-6 84 -22 76C-62 66 -84 36 -82 4C-80 -36 -44 -62 0 -62C44 -62 80 -36 82 4C84 36 62 66 22 76Q6 84 0 100Z", { color: pink, light: 15 }),
    shape("M0 100Q-6 84 -22 76Q0 82 22 76Q6 84 0 100Z", { fill: "#FFF0F6" }),
    ellipse(-36, -22, 18, 12, { fill: "#FFFFFF", opacity: 0.7, turn: -34, blur: 1 }),
  ];
}

function cabbage() {
  const violet = fourTones("#D6A8E8", "#A566C4", "#7C429E", "#512A70");
  return [
    circle(0, 4, 86, { color: violet, light: 16 }),
    group([
      line("M0 92Q-8 10 0 -78M0 60Q-44 34 -66 -14M0 60Q44 34 66 -14M0 20Q-28 0 -40 -40M0 20Q28 0 40 -40", 8, { color: "#F0D4FA", opacity: 0.75 }),
      line("M-84 -20Q-40 -64 0 -60Q40 -64 84 -20", 6, { color: violet.deep, opacity: 0.5 }),
    ], { clip: circleOutline(0, 4, 84) }),
    ellipse(-42, -34, 18, 12, { fill: "#FFFFFF", opacity: 0.6, turn: -34, blur: 1 }),
  ];
}

// Garden earth, smeared and in crumbs.
function mud(count, wide, high) {
  // In patches, so that one sees what is below.
  const spots = Array.from({ length: count }, (_, i) => [Math.sqrt((i + 0.5) / count), i * 2.4]).filter((_, i) => i % 5 < 3);
  const smear = spots.map(([far, angle], i) => circleOutline(far * wide * Math.cos(angle), far * high * Math.sin(angle), 17 + ((i * 7) % 4) * 5)).join("");
  return [
    shape(smear, { fill: "#7A5238", light: 4 }),
    spots.map(([far, angle], i) => ellipse(far * wide * Math.cos(angle + 0.3), far * high * Math.sin(angle + 0.3), 7 + (i % 3) * 2, 5 + (i % 2) * 2, { fill: i % 2 ? "#5C3C2C" : "#9C7350", turn: i * 40 })),
  ];
}

function lettuce() {
  const rim = Array.from({ length: 15 }, (_, i) => {
    const angle = (i / 15) * 2 * Math.PI;
    return circleOutline(76 * Math.cos(angle), 66 * Math.sin(angle), 22 + (i % 3) * 6);
  }).join("");
  return [
    shape(rim + circleOutline(0, 0, 74), { color: fourTones("#D8F29A", "#9BD65C", "#5FAE4C", "#3A7E46"), light: 8, shadow: 3 }),
    line("M0 84Q-6 10 2 -70M0 40Q-34 22 -52 -6M0 30Q34 14 54 -12M0 0Q-22 -16 -30 -40M0 -8Q22 -22 32 -44", 8, { color: "#EAFBC4", opacity: 0.75 }),
  ];
}

function knife() {
  return [
    shape("M-34 -170Q30 -150 34 0V60H-30Z", { color: zinc, light: 6, shadow: 6 }),
    line("M-26 -150L-24 52", 5, { color: "#FFFFFF", opacity: 0.9 }),
    box(-30, 58, 60, 120, { corner: 24, color: colors.turquoise, light: 7, shadow: 6 }),
    [88, 142].map((y) => circle(0, y, 7, { fill: "#FFFFFF", opacity: 0.9 })),
  ];
}

function peeler() {
  return [
    shape("M-30 -106Q-34 -118 -20 -118H20Q34 -118 30 -106L16 -24H-16Z", { color: zinc, light: 5, shadow: 5, hole: boxOutline(-14, -98, 28, 44, 8) }),
    box(-19, -30, 38, 140, { corner: 18, color: colors.red, light: 6, shadow: 5 }),
  ];
}

function jar(sign, filling) {
  return [
    contactShadow(4, 100, 74, 13),
    box(-74, -66, 148, 164, { corner: 34, color: fourTones("#FFFFFF", "#EAFBFA", "#C0E4E4", "#7FB4B8"), light: 7 }),
    box(-62, -34, 124, 120, { corner: 26, fill: gradient([filling.light, filling.base, filling.deep]), opacity: 0.9 }),
    circle(0, 26, 50, { fill: "#FFFFFF", opacity: 0.92 }),
    icon(sign, 0, 26, 78),
    box(-66, -100, 132, 40, { corner: 14, color: colors.saffron, light: 5 }),
    ellipse(-58, 0, 6, 42, { fill: "#FFFFFF", opacity: 0.85 }),
  ];
}

function saltShaker() {
  return [
    contactShadow(4, 104, 56, 11),
    shape("M-48 -56H48L58 84Q58 102 40 102H-40Q-58 102 -58 84Z", { color: fourTones("#FFFFFF", "#F0F6FF", "#CADAF0", "#8FA8CF"), light: 8 }),
    shape("M-50 16L54 16L58 84Q58 102 40 102H-40Q-58 102 -58 84Z", { fill: "#FFFFFF", opacity: 0.9 }),
    shape("M-52 -52Q-52 -104 0 -104Q52 -104 52 -52Z", { color: zinc, light: 7 }),
    [[-20, -74], [0, -84], [20, -74], [-8, -64], [12, -64]].map(([x, y]) => circle(x, y, 4.5, { fill: "#4A6478" })),
  ];
}

function spoon() {
  return [
    box(-15, -290, 30, 430, { corner: 15, color: birch, light: 5, shadow: 7 }),
    ellipse(0, 206, 58, 84, { color: birch, light: 7, shadow: 7 }),
    ellipse(0, 210, 40, 62, { color: birch, light: -6 }),
  ];
}

// Carries a portion: its bowl is at [0, 70].
function scoop() {
  return [
    box(-17, -190, 34, 190, { corner: 17, color: colors.turquoise, light: 6, shadow: 6 }),
    circle(0, 70, 118, { color: zinc, light: 9, shadow: 8 }),
    circle(0, 70, 98, { color: zinc, light: -7 }),
  ];
}

function servingBowl(color, i) {
  const mark = (angle, n) => {
    const [x, y] = [357 * Math.cos(angle), 357 * Math.sin(angle)];
    if (i === 0) return [shape(flowerOutline(x, y, 21, 6), { fill: "#FFFFFF" }), circle(x, y, 7, { fill: "#FFC83A" })];
    if (i === 1) return group([shape("M0 0C-12 -10 -12 -30 0 -40C12 -30 12 -10 0 0Z", { color: leaves.fresh, light: 3 })], { at: [x, y], turn: (angle * 180) / Math.PI + (n % 2 ? 50 : 130) });
    return [circle(x, y, 16, { fill: "#FFFFFF" }), circle(x, y, 9, { fill: n % 2 ? colors.saffron.base : colors.turquoise.base })];
  };
  return [
    circle(14, 32, 384, { fill: "#2E6A5C", opacity: 0.28, blur: 17 }),
    circle(0, 0, 384, { color, light: 13 }),
    Array.from({ length: 22 }, (_, n) => mark((n / 22) * 2 * Math.PI, n)),
    circle(0, 0, 326, { fill: roundGradient(["#FFFFFF", "#F2F8EC", "#D5E4D2"]), light: { depth: -20, tint: "#5B8A78", rim: 0.5, shade: 0.5 } }),
  ];
}

function bottle(color) {
  return [
    contactShadow(4, 116, 50, 10),
    shape("M-46 -34Q-46 -70 -18 -78H18Q46 -70 46 -34V92Q46 112 26 112H-26Q-46 112 -46 92Z", { color, light: 9 }),
    shape("M-14 -80L-5 -124Q0 -132 5 -124L14 -80Z", { color: colors.green, light: 4 }),
    box(-26, -90, 52, 20, { corner: 8, color: colors.green, light: 4 }),
    circle(0, 26, 32, { fill: "#FFFFFF", opacity: 0.9 }),
    shape("M0 -22C14 -2 20 10 20 20A20 20 0 0 1 -20 20C-20 10 -14 -2 0 -22Z", { color, light: 3, at: [0, 28], scale: 0.9 }),
    ellipse(-34, -8, 5, 34, { fill: "#FFFFFF", opacity: 0.7 }),
  ];
}

function slices() {
  const seeds = (count, radius, width, height, fill) => Array.from({ length: count }, (_, i) => {
    const turn = (i / count) * 2 * Math.PI;
    return ellipse(radius * Math.sin(turn), -radius * Math.cos(turn), width, height, { fill, turn: (i / count) * 360 });
  });
  const leaf = (turn, color) => group([shape("M0 4C-30 -14 -30 -50 0 -72C30 -50 30 -14 0 4Z", { color, light: 6 }), line("M1 -4Q-1 -34 1 -60M0 -22l-13 -10M0 -22l13 -10M0 -40l-10 -9M0 -40l10 -9", 3, { color: color.deep, opacity: 0.7 })], { turn });
  return {
    tomato: [
      circle(0, 0, 62, { color: tomatoRed, light: 6, shadow: 4 }), circle(0, 0, 50, { fill: "#FF8768" }),
      [0, 72, 144, 216, 288].map((turn) => shape("M0 -9L17 -34Q0 -48 -17 -34Z", { fill: "#E2342F", turn })), seeds(10, 33, 2.6, 4.4, "#FFE7A0"),
    ],
    cucumber: [
      circle(0, 0, 58, { color: cucumberSkin, light: 4, shadow: 4 }), circle(0, 0, 51, { fill: roundGradient(["#F4FCD4", "#DCF2AC", "#BCE088"]) }),
      seeds(9, 25, 3, 8, "#F8FDE4"), seeds(9, 25, 1.6, 5, "#C6DC8C"),
    ],
    egg: [
      ellipse(0, 0, 66, 54, { color: fourTones("#FFFFFF", "#FFFDF6", "#ECE4D4", "#B9AC98"), light: 6, shadow: 4 }),
      circle(4, 0, 27, { color: colors.saffron, light: 6 }),
    ],
    radish: [
      circle(0, 0, 52, { color: fourTones("#FF8FB4", "#F0447E", "#C2265E", "#861848"), light: 3, shadow: 4 }), circle(0, 0, 46, { fill: roundGradient(["#FFFFFF", "#FFF4F8", "#F6DCE6"]) }),
      seeds(8, 24, 1.8, 12, "#F0D0DC"),
    ],
    carrot: [
      shape(flowerOutline(0, 0, 62, 6), { color: carrotFlesh, light: 7, shadow: 4 }), circle(0, 0, 22, { fill: "#FFD08A" }), seeds(6, 38, 3, 10, "#FFC27A"),
    ],
    mint: [leaf(-58, leaves.fresh), leaf(58, leaves.fresh), leaf(0, fourTones("#D2F088", "#93D158", "#58A84E", "#2F7A4C"))],
  };
}

function butterfly(color) {
  const wing = (s) => [
    shape(`M${2 * s} -4C${10 * s} -52 ${62 * s} -60 ${64 * s} -30C${64 * s} -6 ${30 * s} 2 ${2 * s} 2Z`, { color, light: 6 }),
    shape(`M${2 * s} 2C${26 * s} 2 ${50 * s} 14 ${44 * s} 36C${36 * s} 56 ${8 * s} 40 ${2 * s} 8Z`, { color, light: 5 }),
    circle(42 * s, -30, 9, { fill: "#FFFFFF", opacity: 0.85 }),
    circle(30 * s, 24, 7, { fill: "#FFFFFF", opacity: 0.85 }),
  ];
  return [wing(1), wing(-1), box(-5, -32, 10, 68, { corner: 5, fill: "#4A3866" }), line("M-2 -30Q-8 -46 -18 -50M2 -30Q8 -46 18 -50", 3, { color: "#4A3866" })];
}

function rainbow() {
  return ["#FF8A8A", "#FFC06B", "#FFF08A", "#A6E88A", "#8AD4FF", "#C4A8FF"].map((color, i) =>
    line(`M${-900 + i * 24} 160A${900 - i * 24} ${272 - i * 23} 0 0 1 ${900 - i * 24} 160`, 25, { color, opacity: 0.55, blur: 3 }));
}

// Cut through: ring in ring.
function onion() {
  const skin = fourTones("#FFE7C2", "#EFB872", "#C98642", "#8B552C");
  return [
    shape("M-70 14C-74 -40 -24 -58 -6 -92Q2 -98 8 -92C26 -58 76 -40 72 14C68 66 34 84 0 84S-66 66 -70 14Z", { color: skin, light: 12, shadow: 5 }),
    [56, 42, 28, 14].map((r, i) => ellipse(0, 16, r, r * 0.98, { fill: i % 2 ? "#FFFDF2" : "#F0F3D2" })),
  ];
}
