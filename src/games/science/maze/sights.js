// The twenty-three sights, each as one knows it from afar. They stand on the ground at 150, at most 300 wide and as high.
import {
  archOutline,
  box,
  boxOutline,
  circle,
  colors,
  contactShadow,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  leaves,
  line,
  path,
  shape,
  tree,
} from "#art";

const ground = 150;
const mud = fourTones("#F6D9A8", "#E4B981", "#C28D5F", "#86573F");
const brick = fourTones("#F9D896", "#E8B568", "#C48946", "#87582F");
const pale = fourTones("#FFF8E8", "#EFE0C6", "#CDB69A", "#8F7868");
const white = fourTones("#FFFFFF", "#F3F1F6", "#CFCADB", "#8F88A6");
const grey = fourTones("#E6E6EC", "#BFC1CC", "#8F93A6", "#5F6280");
const tile = fourTones("#7FE6E0", "#27B7BE", "#138A9E", "#0E5F7A");
const blueTile = fourTones("#7FB0FF", "#2F6BD0", "#2450A4", "#1B3676");
const gold = fourTones("#FFF2A8", "#FFC93C", "#E4952A", "#A05E22");
const copper = fourTones("#A9DCC0", "#6DB89A", "#468E78", "#2F6258");
const red = fourTones("#F2A07E", "#D56A4C", "#A84A3C", "#743230");
const rust = fourTones("#C98A62", "#9C5B40", "#74402F", "#4C2A26");
const dark = "#5A3A46";
const sea = fourTones("#8FF0E4", "#35C7C6", "#1C9FB0", "#157A94");

const many = (count, draw) => Array.from({ length: count }, (_, i) => draw(i));
const block = (x, top, width, height, color, look) => box(x - width / 2, top, width, height, { corner: 4, color, light: 6, ...look });
const arch = (x, bottom, width, height, fill = dark) => shape(archOutline(x - width / 2, bottom - height, width, height), { fill });
const steps = (count, width, height, color, shrink = 24) =>
  many(count, (i) => block(0, ground - height * (i + 1), width - shrink * i, height + 2, color, { light: 3 }));

function dome(x, bottom, width, height, color) {
  const half = width / 2;
  const outline = path`M${x - half * 0.9} ${bottom}C${x - half * 1.25} ${bottom - height * 0.5} ${x - half * 0.6} ${bottom - height * 0.78} ${x} ${bottom - height}
    C${x + half * 0.6} ${bottom - height * 0.78} ${x + half * 1.25} ${bottom - height * 0.5} ${x + half * 0.9} ${bottom}Z`;
  return [line(path`M${x} ${bottom - height}v-16`, 5, { color: color.edge }), shape(outline, { color, light: 12 })];
}

// What stands at the sea stands on its own shore.
const shore = (sand, water = sea) => [
  ellipse(0, ground - 22, 146, 26, { color: water, light: 3 }),
  ellipse(0, ground - 28, 122, 19, { color: sand, light: 3 }),
];

const glint = (x, y, size) => shape(path`M${x} ${y - size}Q${x} ${y} ${x + size} ${y}Q${x} ${y} ${x} ${y + size}Q${x} ${y} ${x - size} ${y}Q${x} ${y} ${x} ${y - size}Z`, { fill: "#FFFFFF" });

// A little house that is all dome.
const dot = (x, size, fill) => [
  shape(path`M${x - size / 2} 132Q${x - size / 2} ${132 - size} ${x} ${132 - size}T${x + size / 2} 132Z`, { fill, light: 8 }),
  arch(x, 132, size * 0.26, size * 0.4, "#5E1626"),
];

const sand = fourTones("#FFF0C8", "#F3D9A0", "#D9B277", "#A87F54");

export const sights = {
  // The sails are boards that turn like a revolving door between two walls.
  yazd: () => [
    contactShadow(0, ground, 128, 14),
    block(0, 40, 220, 110, mud),
    arch(-54, ground, 46, 70),
    block(-84, -128, 44, 172, mud),
    block(84, -128, 44, 172, mud),
    box(-62, -112, 124, 152, { fill: "#7A5440" }),
    many(5, (i) => box(-56 + i * 23, -106, [17, 13, 6, 13, 17][i], 140, { corner: 3, color: colors.wood, light: 3 })),
    line("M0 -128V40", 8, { color: "#5E3A2C" }),
    block(0, -146, 216, 24, mud),
    shape("M28 150Q18 96 36 88Q30 78 40 76H60Q70 78 64 88Q82 96 72 150Z", { color: colors.cream, light: 5 }),
    line("M37 89H63", 5, { color: "#B5793F" }),
  ],
  radkan: () => [
    contactShadow(0, ground, 92, 13),
    shape("M-72 -44L0 -148L72 -44Z", { color: brick, light: 10 }),
    block(0, -48, 140, 198, brick),
    many(8, (i) => box(-68 + i * 17.4, -34, 14, 148, { corner: 7, color: brick, light: 5 })),
    block(0, -52, 150, 18, brick),
    block(0, 112, 150, 38, brick),
    arch(0, ground, 34, 52),
  ],
  pol: () => [
    ellipse(0, ground - 8, 150, 20, { color: sea, light: 3 }),
    box(-146, 20, 292, 118, { corner: 5, color: brick, light: 7 }),
    many(7, (i) => arch(-123 + i * 41, 138, 30, 62, "#3D6E8E")),
    many(14, (i) => arch(-133 + i * 20.5, 66, 13, 28, "#9B6236")),
    box(-150, 12, 300, 14, { corner: 5, color: brick, light: 4 }),
    many(6, (i) => line(path`M${-118 + i * 44} ${146 + (i % 2) * 6}h24`, 3, { color: "#FFE9A8", opacity: 0.9 })),
  ],
  Takht: () => [
    contactShadow(0, ground, 146, 14),
    many(4, (i) => {
      const x = [-112, -66, 66, 112][i];
      const top = [-104, -126, -126, -104][i];
      return [
        block(x, top, 20, 196 - top - 96, pale),
        many(3, (k) => line(path`M${x - 5 + k * 5} ${top + 16}V94`, 1.6, { color: pale.deep })),
        block(x, top - 14, 38, 20, pale),
        circle(x - 16, top - 16, 8, { color: pale, light: 3 }),
        circle(x + 16, top - 16, 8, { color: pale, light: 3 }),
      ];
    }),
    // The gate, with its two winged bulls.
    block(0, -86, 84, 186, pale),
    arch(0, 100, 34, 128, "#C9975E"),
    [-1, 1].map((side) => [
      ellipse(side * 27, 52, 12, 34, { color: pale, light: 4 }),
      circle(side * 27, 6, 11, { color: pale, light: 4 }),
      box(side * 27 - 9, -18, 18, 16, { corner: 4, color: pale, light: 3 }),
      shape(path`M${side * 24} 34q${side * 26} -22 ${side * 18} 26q${side * -8} 10 ${side * -18} 0Z`, { color: brick, light: 3 }),
    ]),
    box(-146, 96, 292, 54, { corner: 4, color: pale, light: 6 }),
    many(5, (i) => [line(path`M${-118 + i * 17} ${146 - i * 10}h17v-10`, 4, { color: pale.edge }), line(path`M${118 - i * 17} ${146 - i * 10}h-17v-10`, 4, { color: pale.edge })]),
  ],
  Kourosh: () => [
    contactShadow(0, ground, 144, 14),
    steps(6, 280, 22, pale, 28),
    block(0, -56, 120, 76, pale),
    shape("M-72 -52L-46 -104H46L72 -52Z", { color: pale, light: 8 }),
    box(-15, -26, 30, 46, { corner: 2, fill: dark }),
    line("M-58 -20H-16M16 -20H58M-30 -54V-22M30 -54V-22M-44 -20V18M44 -20V18", 2.4, { color: pale.deep }),
  ],
  Lotfollah: () => [
    contactShadow(0, ground, 120, 13),
    dome(0, -10, 176, 130, fourTones("#FFF3D8", "#F3DDB4", "#D6B482", "#9A7450")),
    many(5, (i) => line(path`M${-56 + i * 28} -16C${-70 + i * 34} -50 ${-34 + i * 16} -70 ${-14 + i * 7} -112`, 4, { color: i % 2 ? "#2D5FA8" : "#3E3350", opacity: 0.8 })),
    many(4, (i) => circle(-45 + i * 30, -42 - (i % 2) * 20, 7, { fill: "#2FA8B8" })),
    block(0, -16, 148, 36, blueTile),
    block(0, 16, 206, 134, blueTile),
    many(9, (i) => circle(-88 + i * 22, 30, 5, { fill: "#FFE08A" })),
    arch(0, ground, 96, 116, "#F6E7C8"),
    arch(0, ground, 74, 98, "#1E4A8C"),
    arch(0, ground, 38, 56),
  ],
  Hafez: () => [
    contactShadow(0, ground, 130, 13),
    steps(3, 240, 14, white, 22),
    many(6, (i) => block(-75 + i * 30, -18, 13, 126, white)),
    box(-92, -32, 184, 20, { corner: 5, color: white, light: 4 }),
    // Its roof is a dervish's hat.
    shape("M-112 -30Q-64 -52 -50 -92Q-30 -128 0 -128T50 -92Q64 -52 112 -30Z", { color: copper, light: 12 }),
    many(4, (i) => line(path`M${-36 + i * 24} -112Q${-54 + i * 36} -66 ${-78 + i * 52} -34`, 3, { color: copper.deep })),
    box(-40, 90, 80, 18, { corner: 4, color: pale, light: 4 }),
    icon("tangerine", -126, 128, 34),
    icon("open-book", 112, 130, 42),
  ],
  Ferdowsi: () => [
    contactShadow(0, ground, 144, 14),
    steps(3, 288, 16, white, 26),
    block(0, -76, 190, 180, white),
    [-84, 84].map((x) => [block(x, -60, 26, 160, white), block(x, -74, 38, 18, white)]),
    block(0, -94, 216, 24, white),
    // The winged figure over the door.
    group([shape("M0 6C-40 -12 -64 0 -70 14C-50 12 -36 20 -12 18L-10 34H10L12 18C36 20 50 12 70 14C64 0 40 -12 0 6Z", { color: gold, light: 3 }), circle(0, 0, 9, { color: gold, light: 3 })], { at: [0, -34] }),
    arch(0, 102, 40, 72, "#A9A0BC"),
    box(-26, 118, 52, 32, { corner: 3, color: sea, light: 3 }),
    icon("tulip", -60, 132, 34),
    icon("tulip", 60, 132, 34),
  ],
  Biston: () => [
    contactShadow(0, ground, 146, 14),
    shape("M-146 150L-128 20L-86 -40L-64 -122L-8 -148L52 -124L84 -52L128 -10L146 150Z", { color: grey, light: 16 }),
    line("M-112 60L-74 -20M104 40L76 -34M-92 130L-70 70M60 130L92 70", 6, { color: grey.edge, opacity: 0.4 }),
    box(-82, -66, 164, 116, { corner: 6, fill: "#DAD3D2", light: -5 }),
    // The king, the small men before him, and the winged ring.
    man(-48, 34, 1.5),
    many(5, (i) => man(-12 + i * 19, 34, 0.9)),
    line("M-34 -8Q-22 8 -34 26", 4, { color: "#6A5566" }),
    group([circle(0, 0, 8, { fill: "#8A6A5C" }), line("M-30 0Q-16 -10 0 0Q16 -10 30 0", 6, { color: "#8A6A5C" })], { at: [24, -44] }),
    many(4, (i) => line(path`M-70 ${66 + i * 11}h140`, 3, { color: "#6A5566", opacity: 0.55, })),
    many(12, (i) => shape(path`M${-66 + i * 12} 60l6 0l-3 9Z`, { fill: "#6A5566", opacity: 0.7 })),
  ],
  Gonbad: () => [
    contactShadow(0, ground, 132, 14),
    dome(0, -30, 172, 116, tile),
    many(6, (i) => [block(-100 + i * 40, -62, 17, 46, brick), dome(-100 + i * 40, -60, 17, 16, tile)]),
    shape("M-122 -24H122V40H-122Z", { color: brick, light: 7 }),
    many(7, (i) => arch(-99 + i * 33, 34, 20, 44, "#A06B38")),
    shape("M-112 38H112L104 150H-104Z", { color: brick, light: 7 }),
    line("M-46 40V148M46 40V148", 4, { color: brick.deep }),
    arch(0, ground, 62, 86, "#B57C42"),
    arch(0, ground, 38, 56),
    arch(-76, 132, 28, 56, "#B57C42"),
    arch(76, 132, 28, 56, "#B57C42"),
  ],
  Azadi: () => [
    ellipse(0, ground - 8, 146, 18, { color: leaves.fresh, light: 4 }),
    shape("M-52 -138H52C50 -60 70 40 132 146H80C60 84 34 50 0 50S-60 84 -80 146H-132C-70 40 -50 -60 -52 -138Z", { color: white, light: 11 }),
    shape("M-40 76C-30 20 -18 -22 0 -44C18 -22 30 20 40 76C26 56 14 50 0 50S-26 56 -40 76Z", { color: tile, light: 4 }),
    many(4, (i) => line(path`M${-30 + i * 20} -128C${-30 + i * 20} -80 ${-40 + i * 27} -30 ${-58 + i * 38} 30`, 3.4, { color: white.deep })),
    line("M-36 -112H36M-36 -96H36", 4, { color: tile.deep }),
  ],
  Miad: () => [
    contactShadow(0, ground, 130, 12),
    many(9, (i) => block(-120 + i * 30, 112 - ((i * 37) % 26), 24, 42 + ((i * 37) % 26), [colors.cream, grey, mud][i % 3], { light: 3 })),
    line("M0 -148V-92", 7, { color: "#F0F0F4" }),
    many(3, (i) => line(path`M0 ${-146 + i * 20}v8`, 7, { color: colors.red.base })),
    shape("M-12 -20L-22 150H22L12 -20Z", { color: grey, light: 6 }),
    shape("M-14 -96H14L46 -62Q52 -40 36 -24L14 0H-14L-36 -24Q-52 -40 -46 -62Z", { color: grey, light: 8 }),
    many(3, (i) => line(path`M${-40 + i * 3} ${-58 + i * 15}H${40 - i * 3}`, 6, { color: "#4E78B8" })),
  ],
  Pol_tabiat: () => [
    box(-146, 118, 292, 32, { corner: 8, fill: "#7D7F92" }),
    line("M-132 134H132", 4, { color: "#FFFFFF", opacity: 0.8 }),
    icon("automobile", -74, 126, 40),
    tree(-122, 122, 0.5),
    tree(124, 122, 0.56),
    // Legs that branch like trees.
    [-58, 58].map((x) => line(path`M${x} 122V62M${x} 74L${x - 36} 16M${x} 74L${x + 36} 16M${x} 62V12`, 11, { color: white.base })),
    shape("M-148 6Q0 -34 148 6V30Q0 -8 -148 30Z", { color: white, light: 6 }),
    line("M-148 -34Q0 -76 148 -34", 8, { color: white.base }),
    many(9, (i) => line(path`M${-144 + i * 32} ${2 - 20 * Math.sin((i / 9) * 3.1)}l16 -40l16 40`, 4.5, { color: white.deep })),
    [-80, -20, 36, 88].map((x, i) => group([box(-5, -18, 10, 20, { corner: 4, fill: [colors.red.base, colors.blue.base, colors.saffron.base, colors.green.base][i] }), circle(0, -24, 6, { fill: "#E8B48C" })], { at: [x, -10 + Math.abs(x) * 0.07] })),
  ],
  Bu_Ali: () => [
    shape("M-146 150L-70 14L-24 76L40 -8L146 150Z", { color: fourTones("#FFFFFF", "#DCE8FA", "#A9BFE4", "#7C93C4"), light: 8 }),
    shape("M-34 -74L0 -148L34 -74Z", { color: grey, light: 7 }),
    many(6, (i) => block(-32 + i * 12.8, -76, 8, 152, grey, { light: 3 })),
    box(-42, -80, 84, 12, { corner: 3, color: grey, light: 3 }),
    block(0, 66, 236, 24, grey),
    box(-110, 88, 220, 52, { fill: "#6E6478" }),
    many(10, (i) => block(-104 + i * 23.1, 86, 12, 56, grey, { light: 3 })),
    block(0, 136, 260, 14, grey),
  ],
  Khayyam: () => [
    contactShadow(0, ground, 120, 13),
    shape("M0 -146C34 -80 84 20 112 146H-112C-84 20 -34 -80 0 -146Z", { fill: "#5FB9E8" }),
    // Bands that cross; high up they leave stars of sky between them.
    many(3, (i) => [
      line(path`M${-104 + i * 62} 146C${-66 + i * 40} 40 ${10 + i * 4} -60 ${18 - i * 12} -118`, 13, { color: white.base }),
      line(path`M${104 - i * 62} 146C${66 - i * 40} 40 ${-10 - i * 4} -60 ${-18 + i * 12} -118`, 13, { color: white.base }),
    ]),
    line("M0 -144C34 -80 84 20 112 146M0 -144C-34 -80 -84 20 -112 146", 16, { color: white.light }),
    [[0, 34], [-46, 70], [46, 70], [0, 92]].map(([x, y]) => shape(path`M${x} ${y - 20}l13 20l-13 20l-13 -20Z`, { color: blueTile, light: 3 })),
    glint(0, -50, 24),
    tree(-128, 148, 0.42, { color: leaves.dark }),
    tree(130, 148, 0.46, { color: leaves.dark }),
  ],
  Haram: () => [
    contactShadow(0, ground, 144, 14),
    dome(0, 0, 124, 116, gold),
    block(0, -4, 108, 26, gold),
    [-104, 104].map((x) => [
      block(x, -90, 28, 240, gold),
      box(x - 22, -80, 44, 18, { corner: 5, color: gold, light: 4 }),
      block(x, -108, 20, 30, gold),
      dome(x, -106, 22, 26, gold),
    ]),
    block(0, 20, 172, 130, tile),
    block(0, 32, 124, 118, gold),
    arch(0, ground, 88, 102, "#FFF0B8"),
    arch(0, ground, 62, 78, "#2E7F96"),
    icon("dove", -58, 134, 38),
    icon("dove", 66, 138, 30),
  ],
  Govater: () => [
    ellipse(0, ground - 26, 148, 30, { color: fourTones("#B8EBD0", "#6FC9B0", "#429C93", "#2D7480"), light: 3 }),
    shape("M-140 96L-90 40L-60 66L-10 22L40 62L96 34L140 96Z", { color: pale, light: 6 }),
    // Trees in the sea, their roots like straws.
    [[-76, 104, 0.74], [62, 100, 0.82], [-6, 124, 0.96]].map(([x, y, size]) => group([
      many(9, (i) => line(path`M${-58 + i * 14} 14V${-6 - (i % 3) * 7}`, 4, { color: "#5A4A3A" })),
      line("M0 4L-26 -34M0 4L28 -36M0 4V-46", 8, { color: "#6E523C" }),
      [[-40, -50, 34], [38, -52, 36], [0, -74, 44], [0, -44, 38]].map(([a, b, r]) => circle(a, b, r, { color: leaves.dark, light: 8 })),
    ], { at: [x, y], scale: size })),
    group([shape("M-30 -6Q0 8 30 -6L22 12H-22Z", { color: colors.wood, light: 3 })], { at: [104, 132] }),
    heron(-118, 136),
  ],
  Portegal: () => [
    shore(sand),
    shape("M-118 118L-104 8L-80 16L-66 -4L-30 12L-10 4L20 24L58 10L76 20L96 118Z", { color: red, light: 10 }),
    shape("M44 120L54 -74H62V-90H74V-74H86V-90H98V-74H110V-90H120V-72L130 120Z", { color: red, light: 9 }),
    many(5, (i) => line(path`M${-96 + i * 29} ${44 + (i % 2) * 26}h20`, 4, { color: red.edge, opacity: 0.5 })),
    arch(-26, 120, 46, 70),
    arch(88, -20, 16, 30),
    group([box(-26, -8, 44, 12, { corner: 5, fill: "#4A4456" }), circle(-14, 8, 9, { fill: "#6E4A38" })], { at: [-84, 116] }),
  ],
  Hormoz: () => [
    shore(fourTones("#F08A70", "#D2452F", "#A52B2A", "#6E1C28"), fourTones("#FFB7A0", "#F0806E", "#3CC4C2", "#157A94")),
    // Red earth, and the many-coloured domes before it: the rocks round about are striped, so the island isn't.
    shape("M-132 116Q-118 30 -70 -6Q-34 -78 8 -30Q44 -112 88 -24Q126 20 132 116Z", { color: fourTones("#F0705C", "#C8322E", "#9C2430", "#5E1626"), light: 12 }),
    shape("M-104 60Q-70 6 -36 -20Q-40 30 -78 70Z", { fill: "#FFFFFF", opacity: 0.22 }),
    [[-84, 78, "#8E6BE0"], [-30, 96, "#2FB9C9"], [34, 108, "#FFC93C"], [92, 84, "#F47BB4"], [2, 66, "#FFFFFF"], [-62, 62, "#5AA7F0"], [62, 62, "#6FCB6A"]]
      .sort((one, other) => one[1] - other[1])
      .map(([x, size, fill]) => dot(x, size, fill)),
    many(7, (i) => glint(-96 + i * 32, 126 + (i % 3) * 6, 9)),
  ],
  Hengam: () => [
    ellipse(0, ground - 40, 148, 46, { color: sea, light: 3 }),
    shape("M-148 120Q-60 84 20 112T148 104Q148 150 0 150T-148 120Z", { color: fourTones("#C9CEDA", "#8C90A6", "#5F637E", "#3F4260"), light: 5 }),
    many(16, (i) => glint(-120 + i * 16, 126 + ((i * 7) % 18), 9 - (i % 3) * 2)),
    shape("M52 96L66 52Q92 30 118 48L140 100Z", { color: pale, light: 7 }),
    icon("dolphin", -52, 52, 104),
    icon("dolphin", 24, 76, 58),
  ],
  Kashti_u: () => [
    circle(58, 4, 62, { fill: gradient(["#FFE08A", "#FF8A4A"]) }),
    ellipse(0, ground - 22, 148, 26, { color: sea, light: 3 }),
    shape("M-138 22H128L142 4L112 128H-108Z", { color: rust, light: 10 }),
    line("M-124 70H122", 8, { color: rust.edge, opacity: 0.5 }),
    block(-42, -46, 104, 70, rust),
    block(-42, -78, 60, 36, rust),
    block(-20, -124, 24, 52, rust),
    line("M78 20V-88M78 -70L40 20M78 -70L112 14", 5, { color: rust.edge }),
    many(4, (i) => circle(-78 + i * 24, -18, 7, { fill: "#F9B05E" })),
    [[-92, 92, 12], [-30, 104, 9], [32, 88, 14], [84, 50, 10]].map(([x, y, r]) => circle(x, y, r, { fill: "#2C1A20" })),
    many(5, (i) => line(path`M${-120 + i * 56} ${134 + (i % 2) * 5}h34`, 5, { color: "#FFFFFF", opacity: 0.7 })),
  ],
  Persian_Golf: () => [
    ellipse(0, ground - 26, 148, 32, { color: sea, light: 3 }),
    many(7, (i) => line(path`M${-124 + i * 36} ${118 + ((i * 11) % 26)}h22`, 4, { color: "#FFF6C9", opacity: 0.9 })),
    icon("palm-tree", -108, 50, 112),
    icon("palm-tree", -70, 78, 70),
    // A wooden lenj with its high bow.
    shape("M-66 48C-30 74 60 76 96 46L142 -12C138 60 118 110 84 120H-30C-56 110 -66 84 -66 48Z", { color: colors.wood, light: 9 }),
    line("M-58 70C-20 92 70 92 112 56", 6, { color: "#FFF5E2" }),
    block(-26, 12, 56, 46, colors.cream),
    many(2, (i) => box(-44 + i * 24, 22, 14, 16, { corner: 3, fill: "#3D8AA8" })),
    line("M40 66V-110", 7, { color: colors.wood.edge }),
    shape("M44 -104Q108 -50 98 32Q66 44 44 36Z", { color: white, light: 7 }),
  ],
  Naz: () => [
    ellipse(0, ground - 26, 148, 34, { color: sea, light: 3 }),
    shape("M-26 92Q-10 126 -40 150H60Q32 122 30 92Z", { color: sand, light: 3 }),
    rock(-72, 98, 1),
    rock(74, 94, 0.82),
    // The family walks over the sea's ground.
    [[-6, 128, 1], [14, 132, 0.95], [30, 136, 0.6]].map(([x, y, size], i) => group([box(-6, -22, 12, 22, { corner: 5, fill: [colors.red.base, colors.blue.base, colors.saffron.base][i] }), circle(0, -28, 7, { fill: "#E8B48C" })], { at: [x, y], scale: size })),
  ],
};

function man(x, bottom, size) {
  const robe = "M-5 0L-4 -24Q0 -30 4 -24L6 0Z";
  return group([shape(robe, { fill: "#6A5566" }), circle(0, -31, 5, { fill: "#6A5566" })], { at: [x, bottom], scale: size });
}

function heron(x, bottom) {
  const parts = [line("M-3 0V-26M4 0V-26", 2.4, { color: "#6A5B4A" }), ellipse(0, -34, 14, 9, { color: white, light: 3 }), line("M10 -38Q22 -46 12 -60", 5, { color: "#FFFFFF" }), line("M12 -61l14 3", 3, { color: colors.saffron.deep })];
  return group(parts, { at: [x, bottom] });
}

function rock(x, bottom, size) {
  const parts = [
    shape("M-58 0L-50 -98L-30 -112H34L52 -96L60 0Z", { color: fourTones("#F3D7A8", "#DDB27C", "#B58456", "#7E5840"), light: 10 }),
    line("M-52 -64H54M-54 -34H56", 5, { color: "#B58456", opacity: 0.6 }),
    ellipse(2, -108, 38, 7, { color: leaves.fresh, light: 2 }),
  ];
  return group(parts, { at: [x, bottom + 24], scale: size });
}

export function stripedHill(outline) {
  const stripes = ["#E2553A", "#F7B23C", "#FFF0D0", "#D8432F", "#F08A3C", "#FFE0A0", "#B8322C", "#F7B23C"];
  const bands = stripes.map((fill, i) => shape(path`M-150 ${112 - i * 25}Q-70 ${72 - i * 25} 0 ${98 - i * 25}T150 ${100 - i * 25}V${150 - i * 25}H-150Z`, { fill }));
  return group([boxOutline && bands], { clip: outline, light: 9 });
}
