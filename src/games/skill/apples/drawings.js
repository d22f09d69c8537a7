// The apples game: an old apple tree on an autumn afternoon, and a donkey who waits with a basket on its back.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   orchard             960, 540     far and middle: sky, hills, rows of trees, meadow
//   tree                540, 500     trunk and crown; apples hang before it
//   donkey-body        1196, 838; donkey-head turns about 1352, 690; donkey-tail about 1052, 736
//   basket-back        1176, 700     behind the apples that lie in it; basket-front before them
//   grass               960, 1046    near, before everything
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  circleOutline,
  cloud,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  grass,
  group,
  hill,
  icon,
  leaves,
  line,
  mascot,
  prop,
  shape,
  sprite,
  sun,
  tree,
} from "#art";

const rust = fourTones("#F9B65C", "#E98438", "#C45B36", "#8F3D3F");
const gold = fourTones("#FFE38C", "#FBBF45", "#E8923A", "#B2633A");
const wine = fourTones("#F08A5C", "#CF5344", "#A33A4A", "#732C4B");
const straw = fourTones("#FFE9A8", "#F2CB72", "#D79E4C", "#9C6A3C");
const fur = fourTones("#C9B8C4", "#A1909F", "#7C6A80", "#574763");
const muzzle = fourTones("#FFF6EC", "#F3E3D8", "#D9C1BD", "#A88C95");
const wicker = fourTones("#F3C98A", "#D99D58", "#B47340", "#7C4A34");

const pictures = {
  orchard: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#8FD3DF", "#C9E6D6", "#FFE9B4", "#FFD08A"]) }),
    sun(250, 120, 74),
    cloud(1270, 190, 0.8, { opacity: 0.85 }),
    cloud(1690, 300, 0.55, { opacity: 0.7 }),
    hill([560, 500, 540, 470, 520, 560, 500], 900, { color: fourTones("#E7C4D6", "#D2A3BF", "#B787AE", "#8C6A97") }),
    hill([640, 600, 560, 610, 590, 540, 600, 640], 960, { color: gold }),
    [1020, 1150, 1285, 1420, 1560, 1700, 1850].map((x, i) =>
      tree(x, 660 + (i % 2) * 16, 0.52 + (i % 3) * 0.05, { color: [rust, gold, wine][i % 3] }),
    ),
    hill([760, 700, 680, 690, 720, 700, 690], 1080, { color: fourTones("#F0E27A", "#C9C458", "#8FA04A", "#5F7A47") }),
    [980, 1560, 1840].map((x, i) => tree(x, 762 + i * 6, 0.95, { color: [wine, rust, gold][i], fruit: i === 1 && colors.red })),
    hill([900, 850, 838, 850, 872, 860], 1080, { color: fourTones("#D9DB6A", "#A7BA4D", "#6E9446", "#4A6F45") }),
    fallen(),
  ]),
  tree: sprite(1180, 1000, bigTree()),
  "apple-red": sprite(170, 180, apple(colors.red)),
  "apple-green": sprite(170, 180, apple(fourTones("#E4F28A", "#A9D24B", "#6CA83F", "#427A3D"), true)),
  "apple-yellow": sprite(170, 180, apple(fourTones("#FFF6A8", "#FFD848", "#EFAE2C", "#B4741E"))),
  worm: sprite(130, 120, worm()),
  "big-leaf": sprite(230, 210, group(leafShape(gold), { scale: 4.3 })),
  "donkey-body": sprite(520, 520, donkeyBody()),
  "donkey-head": sprite(420, 500, donkeyHead()),
  "donkey-head-sneeze": sprite(420, 500, donkeyHead(true)),
  "donkey-tail": sprite(120, 200, tail()),
  "basket-back": sprite(380, 120, [
    ellipse(0, 0, 168, 38, { color: wicker, light: 5 }),
    ellipse(0, 4, 146, 27, { fill: "#5B3538" }),
  ]),
  "basket-front": sprite(400, 330, basketFront()),
  wish: sprite(470, 330, wishBubble()),
  leaf: sprite(56, 56, leafShape(rust)),
  "leaf-gold": sprite(56, 56, leafShape(gold)),
  grass: sprite(1960, 130, nearGrass(), { bleeds: true }),
  hedgehog: sprite(190, 150, [contactShadow(4, 52, 66, 10), icon("hedgehog", 0, 0, 130)]),
};

pictures.icon = prop("red-apple", 150);
pictures.banner = banner(
  [
    copyOf(pictures["donkey-body"], 250, 300, 360),
    copyOf(pictures["basket-back"], 236, 206, 262),
    copyOf(pictures["apple-red"], 190, 176, 92),
    copyOf(pictures["apple-green"], 282, 180, 88),
    copyOf(pictures["apple-red"], 238, 160, 96),
    copyOf(pictures["basket-front"], 236, 268, 276),
    copyOf(pictures["donkey-head"], 400, 178, 290),
    mascot(548, 380, 250, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.orchard, 250, 110, 1100) },
);

export default pictures;

function fallen() {
  const spots = [
    [90, 990, 20], [210, 1030, -40], [360, 968, 70], [640, 1010, 15], [820, 972, -60], [930, 1040, 130],
    [1060, 1012, 30], [1420, 1034, -25], [1530, 962, 80], [1830, 990, 10], [470, 1046, 200],
  ];
  return spots.map(([x, y, turn], i) => group(leafShape([rust, gold, wine][i % 3]), { at: [x, y], turn, scale: 0.8 }));
}

function leafShape(color) {
  return [
    shape("M-20 10C-22 -12 -2 -24 20 -20C22 2 8 20 -12 16Z", { color, light: 3 }),
    line("M-22 20Q-8 6 14 -14", 3, { color: color.edge, opacity: 0.5 }),
  ];
}

/** An old tree with a broad crown, pale inside so that apples stand out. */
function bigTree() {
  const bark = fourTones("#D7A27A", "#A9714F", "#7B4C46", "#50333F");
  const trunk = `M-74 442Q-46 380 -50 250Q-54 150 -150 60L-118 30Q-50 90 -22 130Q-20 60 -52 -30L-6 -40Q16 60 30 120
    Q70 60 130 20L158 54Q70 150 66 250Q62 370 104 442Q10 462 -74 442Z`;
  const far = blobs([[-380, -90, 130], [-250, -250, 150], [-60, -330, 150], [150, -300, 150], [320, -190, 150], [410, -30, 120], [-420, 50, 100], [330, 90, 110], [-300, 110, 110]]);
  const near = blobs([[-300, -60, 140], [-130, -190, 160], [80, -200, 160], [260, -90, 150], [-180, 30, 130], [60, -30, 150], [190, 40, 120], [-50, 60, 110], [-350, 40, 90], [340, 20, 90]]);
  return [
    contactShadow(30, 440, 330, 34, { opacity: 0.4 }),
    shape(far, { color: fourTones("#F0A050", "#D9703A", "#A94A40", "#74354A"), light: 22 }),
    shape(trunk, { fill: gradient([bark.light, bark.base, bark.deep], [0, 0], [1, 0]), light: 12 }),
    line("M-30 400Q-14 320 -20 240M20 420Q30 330 24 260M-4 210Q2 180 0 150", 6, { color: bark.edge, opacity: 0.35 }),
    ellipse(8, 300, 24, 34, { fill: "#4A2E3C", light: { depth: -8, rim: 0.3, shade: 0.6 } }),
    shape(near, { color: fourTones("#FFE08A", "#FBB552", "#E58A3E", "#B25A3C"), light: 24 }),
    [[-330, -110], [-150, -270], [70, -290], [270, -170], [40, -100], [-200, -30]].map(([x, y]) =>
      ellipse(x, y, 74, 34, { fill: "#FFF4B8", opacity: 0.4, blur: 14, turn: -14 }),
    ),
    [[-60, 130], [130, 110], [-250, 90], [290, 70]].map(([x, y]) =>
      ellipse(x, y, 90, 34, { fill: "#9C4444", opacity: 0.22, blur: 16 }),
    ),
    [[-420, -20, 10], [-290, -190, 60], [-20, -320, -20], [230, -250, 100], [400, -60, 30], [-110, 120, -50], [170, 130, 80]].map(([x, y, turn], i) =>
      group(leafShape([gold, wine, rust][i % 3]), { at: [x, y], turn, scale: 0.95 }),
    ),
  ];
}

function blobs(circles) {
  return circles.map(([x, y, radius]) => circleOutline(x, y, radius)).join("");
}

function apple(color, pear = false) {
  const body = `M0 -44C22 -62 72 -56 72 0C72 44 40 74 16 72Q0 66 -16 72C-40 74 -72 44 -72 0C-72 -56 -22 -62 0 -44Z`;
  return [
    line("M0 -40Q2 -62 14 -76", 8, { color: "#7B4C46" }),
    shape("M10 -62C22 -84 48 -82 58 -74C50 -56 28 -50 10 -62Z", { color: leaves.fresh, light: 3 }),
    shape(body, { color, light: 11 }),
    ellipse(0, -42, 20, 7, { fill: color.edge, opacity: 0.55, blur: 3 }),
    ellipse(-34, -16, 14, 22, { fill: "#FFFFFF", opacity: 0.6, blur: 3, turn: 18 }),
    // The green ones wear a blush, so that they differ from the red ones in more than colour.
    pear && [-18, 6, 28].map((x, i) => circle(x, 26 + (i % 2) * 14, 5, { fill: "#F7F7C0", opacity: 0.8 })),
  ];
}

function donkeyBody() {
  const leg = (x, top, shade) => [
    shape(`M${x - 30} ${top}Q${x - 22} ${top + 70} ${x - 22} 196H${x + 22}Q${x + 22} ${top + 70} ${x + 30} ${top}Z`, { color: shade, light: 7 }),
    box(x - 26, 186, 52, 34, { corner: 14, color: fourTones("#8A7488", "#64506C", "#4A3A58", "#332645"), light: 4 }),
  ];
  const dark = fourTones("#A997A6", "#857487", "#67566E", "#483A56");
  const body = "M-176 -44C-176 -108 -110 -126 -10 -118C90 -124 172 -110 176 -30C180 56 120 86 0 86C-120 86 -176 50 -176 -44Z";
  return [
    contactShadow(10, 218, 210, 22, { opacity: 0.42 }),
    leg(-88, 40, dark),
    leg(116, 40, dark),
    shape(body, { color: fur, light: 20 }),
    ellipse(0, 66, 130, 30, { fill: muzzle.base, opacity: 0.55, blur: 12 }),
    leg(-132, 46, fur),
    leg(76, 46, fur),
    // The cloth under the basket.
    shape("M-130 -122Q-10 -138 106 -122L118 30Q-10 54 -140 30Z", { color: colors.turquoise, light: 7 }),
    line("M-138 14Q-10 38 116 14", 9, { color: colors.saffron.base }),
    [-112, -70, -28, 14, 56, 94].map((x) => circle(x, 44 - Math.abs(x + 12) / 12, 9, { color: colors.red, light: 2 })),
  ];
}

/** It looks to the right; its neck ends at the body, about which it turns. */
function donkeyHead(sneezing = false) {
  const ear = (x, y, turn) =>
    group(
      [
        shape("M0 60C-34 20 -30 -70 0 -96C30 -70 34 20 0 60Z", { color: fur, light: 7 }),
        shape("M0 40C-16 10 -14 -46 0 -66C14 -46 16 10 0 40Z", { fill: "#F2B6BE", opacity: 0.9 }),
      ],
      { at: [x, y], turn },
    );
  const eye = sneezing
    ? line("M18 -60q16 14 32 0", 9, { color: "#3B2A44" })
    : [
        ellipse(36, -62, 17, 22, { fill: "#3B2A44" }),
        circle(42, -71, 7, { fill: "#FFFFFF" }),
        circle(30, -54, 3.5, { fill: "#FFFFFF", opacity: 0.8 }),
      ];
  return [
    // Round about its joint: however it turns, it stays on the shoulder.
    shape("M-150 128C-146 66 -96 10 -50 -50L60 20C34 66 -8 88 -26 128A62 62 0 0 1 -150 128Z", { color: fur, light: 14 }),
    line("M-148 120C-122 40 -80 -30 -40 -92", 30, { color: "#5B4967", light: 5 }),
    ear(-46, -134, -20),
    ear(6, -142, 14),
    shape("M-70 -70C-60 -128 30 -136 66 -92C96 -58 150 -46 160 -6C168 36 130 52 90 44C40 40 -30 40 -58 0C-74 -24 -76 -44 -70 -70Z", { color: fur, light: 14 }),
    shape("M92 -50C140 -58 176 -36 174 2C172 42 128 54 96 44C70 34 62 -36 92 -50Z", { color: muzzle, light: 8 }),
    ellipse(146, -18, 7, 9, { fill: "#6C4A5C", turn: 20 }),
    sneezing
      ? ellipse(128, 26, 20, 15, { fill: "#8C3450" })
      : line("M100 22Q124 36 152 18", 7, { color: "#8A5F6E" }),
    ellipse(40, -22, 22, 13, { fill: "#F59AA5", opacity: 0.45, blur: 4 }),
    eye,
    line(sneezing ? "M14 -88q18 -14 36 -4" : "M16 -98q18 -12 36 0", 7, { color: "#574763" }),
    shape("M-34 -118C-20 -160 26 -158 34 -126C20 -134 14 -116 2 -112C-8 -122 -20 -112 -34 -118Z", { fill: "#5B4967", light: 4 }),
  ];
}

function tail() {
  return [
    line("M20 -80Q-10 -40 -8 20", 18, { color: fur.base, light: 4 }),
    shape("M-22 10C-6 -6 8 4 8 26C8 56 -6 78 -20 84C-34 60 -36 26 -22 10Z", { fill: "#5B4967", light: 5 }),
  ];
}

function basketFront() {
  const outline = "M-168 -110Q0 -50 168 -110L146 90Q140 124 100 128Q0 142 -100 128Q-140 124 -146 90Z";
  const weave = [-70, -30, 10, 50, 90].flatMap((y, row) =>
    Array.from({ length: 9 }, (_, i) =>
      box(-190 + i * 44 + (row % 2) * 22, y - 14 + Math.cos((i - 4) / 3) * 10, 40, 30, { corner: 13, color: straw, light: 4 }),
    ),
  );
  return [
    shape(outline, { color: wicker, light: 8, shadow: 10 }),
    group(weave, { clip: outline }),
    line("M-166 -104Q0 -44 166 -104", 24, { color: wicker.base, light: 5 }),
    line("M-142 100Q0 132 142 100", 18, { color: wicker.deep, light: 4 }),
  ];
}

/** A thought: its small bubbles lead down to the right, to the donkey's head. */
function wishBubble() {
  const cream = fourTones("#FFFFFF", "#FFF9EC", "#FBE9CF", "#E2BD92");
  return [
    circle(96, 138, 13, { color: cream, light: 3, shadow: 5 }),
    circle(70, 112, 20, { color: cream, light: 4, shadow: 6 }),
    shape(blobs([[-120, -20, 84], [-40, -50, 84], [60, -52, 84], [130, -16, 78], [80, 24, 76], [-20, 30, 76], [-100, 24, 70]]), { color: cream, light: 9, shadow: 12 }),
  ];
}

function nearGrass() {
  return Array.from({ length: 30 }, (_, i) => {
    const x = -960 + i * 66 + (i % 3) * 12;
    return grass(x, 66, 1.5 + (i % 4) * 0.28, { opacity: 0.96, turn: (i % 5) * 3 - 6 });
  });
}

/** Looks out of its apple. */
function worm() {
  const green = fourTones("#E6F7A0", "#9CD34E", "#669F3C", "#3E6B30");
  return [
    ellipse(-22, 34, 24, 13, { fill: "#5B2A30", opacity: 0.75 }),
    [[-22, 26, 17], [-14, 8, 18], [0, -8, 19], [18, -20, 24]].map(([x, y, r]) => circle(x, y, r, { color: green, light: 5 })),
    [[10, -26], [28, -24]].map(([x, y]) => [circle(x, y, 7, { fill: "#FFFFFF" }), circle(x + 1, y, 4, { fill: "#2B2033" })]),
    line("M12 -10Q20 -4 28 -9", 4, { color: "#2B2033" }),
  ];
}
