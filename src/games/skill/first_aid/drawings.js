// The first aid game: a striped tent on a mountain meadow, late in an apricot afternoon.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   meadow              960, 540     far and middle: snowy peaks, the tent, a table with a white cloth
//   remedies            220, 490, 760 on the table at 706
//   zumi               1330, 1004    700 high; what ails him and what helps are put on him by Worn
//   thought            1712, 330     the remedy that he would like
//   poppies             960, 1030    near
import {
  backdrop,
  banner,
  box,
  circle,
  cloud,
  colors,
  contactShadow,
  copyOf,
  cypress,
  daisy,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  heart,
  hill,
  icon,
  leaves,
  line,
  mascot,
  once,
  prop,
  shape,
  sprite,
  star,
} from "#art";

/**
 * The palettes run from light to dark and have to stand above pictures, whose entries call the
 * drawing functions while the object is being built. Those functions are hoisted and may follow
 * below, but a const that is read before its own line throws.
 */
const peak = fourTones("#F6C9C2", "#D79DB4", "#A877A8", "#7A5A94");
const meadow = fourTones("#E9E07A", "#B7C85A", "#7DA24E", "#557A4C");
const canvas = fourTones("#FFF8EA", "#FFEBD0", "#F4CDA6", "#C79376");
const red = fourTones("#FF8B6E", "#E9473F", "#BF2B43", "#861F3C");
const skin = fourTones("#FFD9C2", "#FFBF9E", "#EE9474", "#B96452");
const ice = fourTones("#F2FDFF", "#C4EEFA", "#86CDE8", "#4E94BC");
const wool = fourTones("#FFD978", "#F9AE3B", "#DE7D2C", "#A4512E");
const wing = fourTones("#8FC6FF", "#4D7BF0", "#4450C4", "#2C2F86");

/**
 * A backdrop counts its coordinates from the upper left, while a sprite is drawn around 0, 0 in
 * the middle of its width and height. What comes later in a list lies above what came before.
 * Lists may be nested, as mountain and tent return arrays of their own.
 */
const pictures = {
  meadow: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#F58F6C", "#FFB97C", "#FFDFA0", "#FFF0C4"], [0.3, 0], [0.5, 0.75]) }),
    glow(1530, 470, 900, { color: "#FFF6CC", strength: 0.9 }),
    once(circle(1530, 470, 76, { fill: "#FFF9DC" })),
    cloud(1180, 170, 0.8, { opacity: 0.7, litBy: "#FFC9A0" }),
    cloud(1800, 250, 0.6, { opacity: 0.6, litBy: "#FFC9A0" }),
    mountain(1130, 700, 520, 430),
    mountain(1820, 700, 430, 300),
    mountain(760, 700, 420, 330),
    hill([640, 610, 640, 600, 630, 590, 620], 1090, { color: fourTones("#DDBE84", "#B9A468", "#8A8A60", "#66705C") }),
    [[1000, 640, 0.5], [1060, 646, 0.62], [1650, 622, 0.6], [1716, 630, 0.48], [1850, 634, 0.56]].map(([x, y, size]) => cypress(x, y, size, { shadow: false, litBy: "#F6B886" })),
    hill([770, 740, 752, 720, 736, 716, 740], 1090, { color: meadow }),
    once(tent()),
    hill([866, 880, 872, 890, 868, 880], 1090, { color: fourTones("#D6D870", "#9DBB54", "#64944D", "#47704B") }),
    once(table()),
    [[1060, 960], [1590, 950], [1800, 900], [1010, 880], [1640, 830]].map(([x, y], i) => daisy(x, y, 11 + (i % 2) * 4)),
  ]),
  poppies: backdrop(poppies(), { size: [1920, 240] }),
  thought: sprite(360, 380, thought()),

  plaster: sprite(230, 200, group(strip(0, 0, 1), { at: [0, 34], turn: -9 })),
  scarf: sprite(230, 220, foldedScarf()),
  icebag: sprite(220, 230, iceBag()),
  water: sprite(170, 220, water()),
  tissue: sprite(230, 200, tissueBox()),
  soap: prop("soap", 190),

  // What ails him.
  scratch: sprite(90, 90, [ellipse(0, 0, 32, 28, { fill: "#FF6F6A", opacity: 0.55, blur: 6 }), line("M-20 -14L2 14M-4 -20L14 8M12 -18L24 0", 6, { color: "#C92A3E" })]),
  icicle: sprite(70, 140, [ellipse(0, -36, 26, 18, { fill: "#9AD8F2", opacity: 0.8, blur: 4 }), shape("M-17 -34Q0 -46 17 -34Q12 6 2 44Q-10 8 -17 -34Z", { color: ice, light: 5 }), box(-7, -30, 5, 34, { corner: 3, fill: "#FFFFFF", opacity: 0.9 })]),
  bump: sprite(150, 130, bump()),
  tongue: sprite(70, 90, [shape("M-22 -36H22Q26 8 16 26Q0 42 -16 26Q-26 8 -22 -36Z", { color: fourTones("#FFA9B4", "#F4717F", "#D44A66", "#97304F"), light: 5 }), line("M0 -28Q2 0 0 12", 4, { color: "#C63F5C", opacity: 0.6 })]),
  drip: sprite(60, 100, shape("M-6 -44Q8 -48 10 -34Q10 -6 17 12Q20 38 0 40Q-20 38 -15 12Q-6 -14 -6 -44Z", { color: fourTones("#E8FBC4", "#B9E37C", "#86BF5C", "#5A8A4C"), light: 5 })),
  mud: sprite(220, 160, mud()),

  // How it looks when he has been helped.
  "plaster-on": sprite(190, 110, strip(0, 0, 0.78)),
  "scarf-on": sprite(330, 260, wornScarf()),
  "tissue-on": sprite(130, 110, [shape("M-50 -10L-30 -36L-4 -22L22 -40L46 -14L34 20L8 34L-18 24L-44 30Z", { color: fourTones("#FFFFFF", "#FFFFFF", "#E3ECF7", "#A9B8D4"), light: 7, shadow: 5 }), line("M-20 -14L-4 10M16 -20L12 8", 4, { color: "#C6D3E8" })]),
  foam: sprite(300, 190, foam()),
  heart: sprite(60, 60, heart(0, 0, 20)),
  star: sprite(60, 60, star(0, 0, 22)),
  flower: sprite(60, 60, daisy(0, 0, 20, { color: "#7E8CFF" })),

  // The same as stickers, to be taken.
  "sticker-heart": sticker(heart(0, 0, 56)),
  "sticker-star": sticker(star(0, 0, 62)),
  "sticker-flower": sticker(daisy(0, 0, 58, { color: "#7E8CFF" })),
  burr: sprite(110, 110, burr()),
  bag: sprite(210, 190, bag()),

  wing: sprite(190, 240, butterflyWing()),
  "butterfly-body": sprite(60, 190, [
    line("M-4 -54Q-18 -80 -22 -86M4 -54Q18 -80 22 -86", 5, { color: "#33275E" }),
    ellipse(0, 10, 14, 62, { color: fourTones("#7A63B8", "#4A3A86", "#33275E", "#241B45"), light: 5 }),
    circle(0, -52, 19, { color: fourTones("#7A63B8", "#4A3A86", "#33275E", "#241B45"), light: 5 }),
    [-7, 7].map((x) => circle(x, -55, 5, { fill: "#FFFFFF" })),
  ]),
};

/**
 * The motif has to be centred on 0, 0 and fit on the disc of radius 80. The disc leaves 15 on each
 * side of the 190 square for its shadow.
 */
function sticker(motif) {
  return sprite(190, 190, [circle(0, 0, 80, { color: fourTones("#FFFFFF", "#FFFDF4", "#E9E2D6", "#B9AFA6"), light: 6, shadow: 6 }), motif]);
}

function burr() {
  const brown = fourTones("#C79A62", "#94683E", "#694528", "#452C1D");
  // The spikes are one line turned in steps of 360 / 14, about 25.7 degrees. They start at 26 from
  // the middle and the disc, painted after them, reaches 32, so their inner ends are hidden and no
  // gap shows.
  return [
    Array.from({ length: 14 }, (_, i) => line("M0 -26V-45", 6, { color: brown.shade ?? "#694528", turn: (i * 360) / 14 })),
    circle(0, 0, 32, { color: brown, light: 7, shadow: 4 }),
    [[-10, -8], [8, -12], [12, 8], [-8, 12]].map(([x, y]) => circle(x, y, 4, { fill: "#E3BD85" })),
  ];
}

/** A doctor's bag, with a heart on it. */
function bag() {
  const leather = fourTones("#C98D68", "#96583E", "#693A2E", "#44251F");
  // The handle comes first so that the body, whose top is at -56, covers its ends at -48. The
  // clasp follows the pale band because it sits across it.
  return [
    line("M-36 -48Q-34 -82 0 -82Q34 -82 36 -48", 12, { color: "#693A2E" }),
    shape("M-84 -46Q-82 -56 -70 -56H70Q82 -56 84 -46L92 62Q92 78 76 78H-76Q-92 78 -92 62Z", { color: leather, light: 10, shadow: 8 }),
    box(-90, -20, 180, 10, { fill: "#FFE2B8", opacity: 0.5 }),
    box(-14, -34, 28, 26, { corner: 7, color: fourTones("#FFE9A0", "#F3C14E", "#C08A32", "#8A5A2C"), light: 4 }),
    heart(0, 34, 26),
  ];
}

pictures.icon = prop("adhesive-bandage", 150);
// Set after the object is complete, since copyOf is handed finished entries of pictures itself,
// which can't be read inside their own literal.
pictures.banner = banner(
  [
    copyOf(pictures.icebag, 108, 268, 150),
    copyOf(pictures.plaster, 254, 290, 170),
    mascot(500, 384, 330, { outfit: "Nude", face: "laughing" }),
    copyOf(pictures["scarf-on"], 500, 252, 100),
  ],
  { behind: copyOf(pictures.meadow, 440, 190, 1000) },
);

export default pictures;

/**
 * Here x is the middle of the summit, ground the line of the foot, and width only half of the
 * base. For 1130, 700, 520, 430 the foot runs from 610 to 1650 and the summit is at 270.
 */
function mountain(x, ground, width, height) {
  const [left, right, top] = [x - width, x + width, ground - height];
  // The outer ends of the snow lie exactly on the flanks: these leave the summit with equal shares
  // of width and height, 0.42 on the left and 0.44 on the right, and the snow stops at 0.34 and
  // 0.36 on the same lines. If a shoulder of the outline moves, these ends have to move with it.
  // The points between them make the ragged lower edge.
  const snow = `M${x} ${top}L${x + width * 0.36} ${top + height * 0.36}L${x + width * 0.2} ${top + height * 0.3}L${x + width * 0.1} ${top + height * 0.44}L${x - width * 0.04} ${top + height * 0.3}L${x - width * 0.16} ${top + height * 0.42}L${x - width * 0.34} ${top + height * 0.34}Z`;
  return [
    shape(`M${left} ${ground}L${x - width * 0.42} ${top + height * 0.42}L${x} ${top}L${x + width * 0.44} ${top + height * 0.44}L${right} ${ground}Z`, { color: peak, light: { depth: 18, shade: 0.2 } }),
    shape(`M${x} ${top}L${x + width * 0.44} ${top + height * 0.44}L${right} ${ground}H${x + width * 0.2}L${x + width * 0.1} ${top + height * 0.5}Z`, { fill: "#FFD9A8", opacity: 0.35 }),
    shape(snow, { fill: gradient(["#FFFFFF", "#FFE9DE"]), light: 6 }),
  ];
}

function tent() {
  const apex = [480, 96];
  const [left, right, eaves, foot] = [50, 910, 410, 800];
  // An odd number makes the first and the last stripe both red, so the tent looks the same from
  // either side. Each stripe is 860 / 9, about 95.6, wide.
  const count = 9;
  const step = (right - left) / count;
  const gore = (i) => {
    const [a, b] = [left + i * step, left + (i + 1) * step];
    // Gives the control point for a seam, 42 percent of the way out from the apex at a height of
    // 234. A straight seam would be about 44 percent out there, so the roof sags slightly inward.
    // Neighbouring gores get the same point for the seam they share and therefore meet without a
    // gap.
    const bend = (x) => `${apex[0] + (x - apex[0]) * 0.42} ${eaves - 176}`;
    return shape(`M${apex[0] - 2} ${apex[1]}Q${bend(a)} ${a} ${eaves}H${b}Q${bend(b)} ${apex[0] + 2} ${apex[1]}Z`, { color: i % 2 ? canvas : red, light: 7 });
  };
  // Starts 6 above the eaves to cover the lower edge of the gore with the same number, and takes
  // its colour by the same rule. The control point is at 76 below the eaves, but the curve itself
  // reaches only 50 below, to 460.
  const scallop = (i) => shape(`M${left + i * step} ${eaves - 6}H${left + (i + 1) * step}V${eaves + 24}Q${left + (i + 0.5) * step} ${eaves + 76} ${left + i * step} ${eaves + 24}Z`, { color: i % 2 ? canvas : red, light: 6, shadow: 5 });
  const stripes = Array.from({ length: count }, (_, i) => i);
  // Three folds, each 56 wide at the top and gathered toward x at the bottom; way is 1 for the
  // left curtain and -1 for its mirror image. The left one starts at 72, spans 72 to 240 under the
  // eaves and narrows to 72 to 112 at the foot, which leaves the inside in view.
  const curtain = (x, to, way) =>
    [0, 1, 2].map((i) => shape(`M${x + way * i * 56} ${eaves}H${x + way * (i + 1) * 56}Q${x + way * (i * 40 + 60)} ${eaves + 190} ${x + way * (i * 14 + 12)} ${to}H${x + way * i * 10}Q${x + way * (i * 36 + 10)} ${eaves + 190} ${x + way * i * 56} ${eaves}Z`, { color: i % 2 ? canvas : red, light: 8 }));
  // Painted from back to front: the inside and what hangs there, then the curtains, then the roof.
  // The scallops have to follow the curtains, whose straight tops at the eaves they hide, and the
  // lamp's cord, which shows only from 460 down.
  return [
    ellipse(480, foot + 6, 470, 26, { fill: "#4A5A3C", opacity: 0.4, blur: 12 }),
    box(left + 22, eaves, right - left - 44, foot - eaves, { fill: gradient(["#7E3040", "#A8503F", "#D9804F"]) }),
    glow(480, 560, 420, { color: "#FFD98A", strength: 0.8 }),
    // A lamp, a shelf with jars, herbs that dry.
    line("M480 400V470", 5, { color: "#5B2A36" }),
    icon("red-paper-lantern", 480, 520, 110),
    [[250, -8], [300, 6], [670, -6], [720, 8]].map(([x, turn]) => group([line("M0 0V30", 5, { color: "#7A4A34" }), shape("M-20 26Q-30 84 0 104Q30 84 20 26Z", { color: leaves.dark, light: 6 }), circle(-6, 74, 8, { fill: "#F7C8D8" }), circle(8, 56, 8, { fill: "#FFFFFF" })], { at: [x, 456], turn })),
    curtain(left + 22, foot, 1),
    curtain(right - 22, foot, -1),
    stripes.map(gore),
    stripes.map(scallop),
    box(474, 30, 12, 80, { corner: 6, color: colors.wood, light: 4 }),
    shape("M486 34L580 58L486 86Z", { color: canvas, light: 5 }),
    heart(512, 60, 16),
    circle(480, 28, 12, { color: colors.saffron, light: 4 }),
  ];
}

function table() {
  // Left edges of the eleven folds, from 84 to 894. The hem and the shading both use them, so the
  // shadows stay in line with the waves.
  const folds = Array.from({ length: 11 }, (_, i) => 84 + i * 81);
  return [
    ellipse(490, 1010, 470, 24, { fill: "#3F5A3C", opacity: 0.45, blur: 12 }),
    [110, 840].map((x) => box(x, 900, 34, 110, { corner: 10, color: colors.wood, light: 6 })),
    shape(`M64 800H916L930 960${folds.toReversed().map((x, i) => `Q${x + 60} ${i % 2 ? 990 : 976} ${x + 20} 960`).join("")}L50 960Z`, { color: canvas, light: 12 }),
    folds.map((x) => shape(`M${x + 18} 816Q${x + 8} 890 ${x + 4} 962H${x + 40}Q${x + 34} 890 ${x + 26} 816Z`, { fill: "#D49C7C", opacity: 0.2, blur: 5 })),
    shape("M56 916H924L927 940H53Z", { color: red, light: 3 }),
    box(46, 776, 888, 38, { corner: 19, color: fourTones("#FFFFFF", "#FFF8EC", "#F6DCBD", "#C79376"), light: 8, shadow: 6 }),
    group(heart(0, 0, 78), { at: [490, 864] }),
  ];
}

function poppies() {
  // A poppy is drawn with its root at 0, 0 and grows upward, so scaling and turning leave the foot
  // where it is. At size 0.62 the stem of 96 becomes about 60 high. The petals follow the stem and
  // hide its end.
  const poppy = (x, ground, size, turn) =>
    group(
      [
        line("M0 0Q-8 -50 2 -96", 7, { color: "#5C8F45" }),
        shape("M0 -20Q-34 -34 -40 -62Q-8 -56 0 -20Z", { color: leaves.fresh, light: 3 }),
        shape("M-44 -120Q-40 -160 0 -150Q40 -160 44 -120Q40 -84 0 -84Q-40 -84 -44 -120Z", { color: red, light: 8 }),
        ellipse(0, -128, 26, 15, { fill: "#8E1F38", opacity: 0.55 }),
        circle(0, -128, 9, { fill: "#3B2347" }),
      ],
      { at: [x, ground], scale: size, turn },
    );
  // The hill comes last, since it has to cover the feet of the stems at 246. The poppies keep to
  // 40 to 130, 1010 to 1080 and 1600 to 1880, which leaves the place around 1330 free for zumi.
  return [
    [[40, 0.9, -8], [130, 0.7, 6], [1010, 0.62, -4], [1080, 0.8, 8], [1600, 0.75, -8], [1690, 0.95, 4], [1800, 0.8, -3], [1880, 1, 8]].map(([x, size, turn]) => poppy(x, 246, size, turn)),
    hill([206, 214, 204, 216, 200, 214], 260, { color: fourTones("#A9C75C", "#6FA24C", "#4A7F48", "#356145") }),
  ];
}

function thought() {
  // Shared by the two small puffs and the cloud so that they read as one thing. The puffs lead
  // down to the left, toward zumi.
  const puff = { color: fourTones("#FFFFFF", "#FFFDF8", "#F8E6DA", "#C9A79E"), light: 12, shadow: 10 };
  return [
    circle(-112, 152, 13, puff),
    circle(-78, 118, 21, puff),
    shape("M-136 -40A66 66 0 0 1 -82 -118A74 74 0 0 1 40 -132A70 70 0 0 1 134 -58A62 62 0 0 1 120 44A72 72 0 0 1 10 88A74 74 0 0 1 -102 52A62 62 0 0 1 -136 -40Z", puff),
  ];
}

function strip(x, y, size) {
  // Three rows on two sides give six pairs, and each pair becomes two dots. The outer dot uses 12
  // instead of 17 for its row, because the strip is already rounding off at 78 from the middle.
  const dots = [-1, 0, 1].flatMap((row) => [-1, 1].map((side) => [side, row]));
  return group(
    [
      box(-100, -34, 200, 68, { corner: 34, color: skin, light: 8, shadow: 6 }),
      box(-36, -34, 72, 68, { fill: "#FFE9DA", light: 4 }),
      dots.map(([side, row]) => [circle(side * 58, row * 17, 4.5, { fill: "#C9745C", opacity: 0.6 }), circle(side * 78, row * 12, 4, { fill: "#C9745C", opacity: 0.6 })]),
    ],
    { at: [x, y], scale: size },
  );
}

/**
 * Here x and y are the middle of the upper ends. The lower ends are spread by 1.15, so the
 * outermost thread goes from 18 to 20.7. Both scarves draw the fringe first and let the wool cover
 * where it begins.
 */
function fringe(x, y) {
  return [-18, -6, 6, 18].map((at) => line(`M${x + at} ${y}Q${x + at - 2} ${y + 14} ${x + at * 1.15} ${y + 24}`, 7, { color: wool.deep }));
}

function foldedScarf() {
  // The folds are stacked from the bottom up, each overlapping the one below it, and the stripes
  // come after all of them. A stripe begins 6 below the top of its fold and ends 2 or 6 above the
  // bottom.
  return [
    contactShadow(4, 84, 90, 12, { opacity: 0.35 }),
    fringe(44, 66),
    box(14, -20, 62, 92, { corner: 10, color: wool, light: 7 }),
    box(-92, 20, 150, 56, { corner: 26, color: wool, light: 8 }),
    box(-88, -24, 160, 54, { corner: 26, color: wool, light: 8 }),
    box(-80, -64, 144, 50, { corner: 25, color: wool, light: 8 }),
    [[-44, -62], [0, -62], [40, -62], [-50, -22], [-6, -22]].map(([x, y]) => box(x, y + 4, 12, 42, { corner: 6, fill: "#E9473F", opacity: 0.85 })),
    [[20, 12], [20, 44]].map(([x, y]) => box(x, y, 50, 12, { corner: 6, fill: "#E9473F", opacity: 0.85 })),
  ];
}

function wornScarf() {
  return [
    fringe(62, 92),
    shape("M24 -10H92L96 96Q62 106 30 96Z", { color: wool, light: 8, shadow: 6 }),
    [24, 54].map((y) => box(32, y, 58, 13, { corner: 6, fill: "#E9473F", opacity: 0.9 })),
    shape("M-128 -52Q0 8 128 -52Q146 -20 128 14Q0 66 -128 14Q-146 -20 -128 -52Z", { color: wool, light: 12, shadow: 6 }),
    [-98, -56, -10, 36, 82].map((x) => shape(`M${x} ${-26 - Math.abs(x) * 0.13}h14l4 52h-14Z`, { fill: "#E9473F", opacity: 0.85 })),
  ];
}

function iceBag() {
  return [
    contactShadow(4, 88, 80, 12, { opacity: 0.35 }),
    shape("M-30 -52C-96 -30 -102 30 -88 60Q-66 88 0 88T88 60C102 30 96 -30 30 -52Z", { color: ice, light: 14 }),
    [[-40, 24, 14], [16, 40, -12], [-4, -4, 24], [48, 8, 8]].map(([x, y, turn]) => group(box(-17, -17, 34, 34, { corner: 8, fill: "#FFFFFF", opacity: 0.7, light: 4 }), { at: [x, y], turn })),
    box(-36, -76, 72, 32, { corner: 12, color: red, light: 8 }),
    box(-24, -92, 48, 22, { corner: 10, color: red, light: 6 }),
    ellipse(-58, 0, 12, 28, { fill: "#FFFFFF", opacity: 0.8, blur: 4, turn: 14 }),
  ];
}

function water() {
  return [
    contactShadow(4, 92, 56, 10, { opacity: 0.35 }),
    shape("M-56 -84H56L42 80Q40 92 26 92H-26Q-40 92 -42 80Z", { fill: "#EAFBFF", opacity: 0.75, light: 8 }),
    shape("M-49 -36Q-20 -48 4 -36T49 -36L40 74Q38 84 24 84H-24Q-38 84 -40 74Z", { fill: gradient(["#8DE3F7", "#3FB4E6"]), light: 8 }),
    ellipse(0, -84, 56, 9, { fill: "#FFFFFF", opacity: 0.85 }),
    box(-34, -60, 10, 110, { corner: 5, fill: "#FFFFFF", opacity: 0.8 }),
    [[12, 10, 7], [20, 40, 5], [2, 56, 4]].map(([x, y, size]) => circle(x, y, size, { fill: "#FFFFFF", opacity: 0.7 })),
  ];
}

function tissueBox() {
  const paper = fourTones("#FFFFFF", "#FFFFFF", "#E3ECF7", "#A9B8D4");
  return [
    contactShadow(4, 78, 98, 12, { opacity: 0.35 }),
    box(-96, -8, 192, 86, { corner: 16, color: colors.turquoise, light: 10 }),
    ellipse(0, -4, 66, 13, { fill: "#0B5A66" }),
    shape("M-50 -4Q-62 -50 -28 -84Q-14 -62 4 -76Q24 -92 40 -70Q32 -40 50 -4Q0 12 -50 -4Z", { color: paper, light: 9 }),
    line("M-22 -60Q-14 -30 -20 -6M18 -66Q12 -30 20 -8", 4, { color: "#C6D3E8" }),
    [-60, 0, 60].map((x) => daisy(x, 40, 15)),
  ];
}

function bump() {
  return [
    shape("M-48 44Q-50 -30 0 -36Q50 -30 48 44Q0 56 -48 44Z", { color: fourTones("#FFC0B0", "#FF8C84", "#E5586A", "#A8385A"), light: 12 }),
    [[-50, -28, 15], [50, -24, 15], [0, -48, 13]].map(([x, y, size]) => star(x, y, size)),
  ];
}

function mud() {
  const brown = fourTones("#B98A62", "#8C5D42", "#694236", "#48302C");
  return [
    [[-58, -6, 32, 24], [-18, 22, 26, 18], [34, -20, 34, 24], [70, 16, 18, 14], [-86, 30, 12, 9], [10, -44, 12, 10]].map(([x, y, a, b]) => ellipse(x, y, a, b, { color: brown, light: 5 })),
  ];
}

function foam() {
  const white = fourTones("#FFFFFF", "#FFFFFF", "#DDF1FA", "#9CC6DC");
  // Middle and radius of each bubble, the lower row first and the upper ones over it. They span
  // -128 to 134, which stays inside the 300 wide sprite; a larger or farther bubble has to keep
  // within 150 of the middle.
  const bubbles = [[-92, 34, 36], [-44, 20, 46], [10, 10, 52], [64, 22, 44], [104, 40, 30], [-20, -28, 40], [34, -38, 34], [4, -62, 24], [-70, -8, 28]];
  return [bubbles.map(([x, y, size]) => circle(x, y, size, { color: white, light: 9 })), [[-58, 4], [22, -46], [60, 10], [-8, 0]].map(([x, y]) => circle(x, y, 7, { fill: "#FFFFFF" }))];
}

/** The left one; the app turns the other round. */
function butterflyWing() {
  // The root is at the right, at 84 of the 95 that the sprite has on that side, so a copy that is
  // turned round meets this one at the body. The pale inner shape repeats the outline on a smaller
  // scale.
  return [
    shape("M84 8C60 -70 0 -118 -50 -108C-94 -96 -84 -30 -56 -4C-84 14 -84 70 -44 92C0 110 64 74 84 12Z", { color: wing, light: 12 }),
    shape("M70 2C50 -50 4 -88 -38 -82C-66 -74 -58 -30 -34 -10C0 0 40 2 70 2Z", { fill: "#9FE0FF", opacity: 0.6 }),
    [[-44, -66, 12], [-18, -44, 9], [-40, 54, 15], [-8, 40, 10]].map(([x, y, size]) => circle(x, y, size, { fill: "#FFF3B0" })),
  ];
}
