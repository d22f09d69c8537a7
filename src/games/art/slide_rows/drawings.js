// The peep-show box on the village square. Its window is 1080 × 648; in it turn three rolls with pictures of Zumi, cut at his
// neck and at his waist, which are at the same height in all of them.
//
//   square              960, 540     far: the village on the morning of Nowruz; goes on to both sides
//   box                 690, 540     its front, open where the window is
//   NAME-head, -belly, -feet         a picture's three pieces: 372, 126 and 150 high
//   NAME                690, 580     the same picture whole and without Zumi, who comes alive in it
//   portrait-NAME                    who has been built, for the frames on the roof
//   crank-*             beside a roll's end; it shows which way a touch there pushes
import {
  backdrop,
  banner,
  box,
  boxOutline,
  bush,
  circle,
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
  line,
  mascot,
  mascotHead,
  once,
  piece,
  roundGradient,
  shape,
  sprite,
  star,
  starOutline,
  sun,
  tree,
} from "#art";

const [width, height] = [1080, 648];
const [neck, waist] = [372, 498];
const brass = fourTones("#FFF4C4", "#F2C860", "#C98F2E", "#7C4E1C");
const ruby = fourTones("#FF7E8A", "#D62246", "#A21440", "#680E34");
const hyacinth = fourTones("#D9C4FF", "#9A7BE8", "#6F4FC4", "#48308C");
const gold = gradient(["#FFF6CC", "#EFC45A", "#FFEBA0", "#C88E2C", "#F3D27A"], [0, 0], [1, 1]);

// Head height, belly height, feet: what lies beside each part of him belongs to his picture, too.
const themes = {
  baker: {
    outfit: "Chef",
    sky: ["#FFE3B0", "#FFB867", "#F58B3C"],
    top: () => [shelfOf(150, 150), shelfOf(930, 150), steam(330, 60), steam(760, 80), icon("baguette-bread", 96, 96, 96), icon("croissant", 206, 104, 84), icon("pretzel", 880, 104, 86), icon("bread", 986, 102, 88), icon("bagel", 130, 268, 84), icon("bread", 950, 262, 92)],
    middle: () => [icon("flatbread", 120, 438, 116), icon("flatbread", 272, 446, 100), icon("flatbread", 800, 444, 104), icon("flatbread", 956, 438, 116)],
    bottom: () => [box(0, 592, width, 60, { fill: "#B4572A" }), oven(180, 648), oven(900, 648), icon("sheaf-of-rice", 350, 592, 92), icon("sheaf-of-rice", 738, 594, 88)],
  },
  firefighter: {
    outfit: "Firefighter",
    sky: ["#FFC0A8", "#FF7A66", "#E63E48"],
    top: () => [line("M-20 330C60 60 300 10 420 36", 34, { color: "#BFEBFF", opacity: 0.9 }), line("M-20 330C60 60 300 10 420 36", 14, { color: "#FFFFFF", opacity: 0.8 }), [[470, 40], [380, 90], [300, 130], [830, 70], [930, 140], [1010, 60]].map(([x, y], i) => icon("droplet", x, y, 46 + (i % 3) * 12)), icon("fire", 940, 260, 110), icon("fire", 128, 280, 84)],
    middle: () => [hose(0, 300, 436), hose(780, 1080, 436), icon("fire-extinguisher", 150, 434, 104), icon("fire-extinguisher", 940, 434, 104)],
    bottom: () => [box(0, 588, width, 64, { fill: "#8E2A3C" }), ellipse(540, 634, 230, 18, { fill: "#9ADCF6" }), hydrant(160, 636), hydrant(930, 636), icon("bucket", 318, 594, 90), icon("bucket", 768, 594, 90)],
  },
  astronaut: {
    outfit: "SpaceMan",
    sky: ["#2B2A78", "#3A41A6", "#5A6BD8"],
    top: () => [[[60, 60], [300, 40], [390, 180], [720, 60], [1020, 200], [860, 300], [220, 320]].map(([x, y], i) => star(x, y, 14 + (i % 3) * 8)), icon("ringed-planet", 170, 190, 180), icon("comet", 930, 130, 150)],
    middle: () => [icon("satellite", 140, 436, 116), icon("star", 300, 438, 80), icon("star", 790, 438, 80), icon("flying-saucer", 950, 438, 116)],
    bottom: () => [shape("M0 600C200 560 380 586 540 580S900 560 1080 596V660H0Z", { color: fourTones("#F4F2FF", "#CFCBE8", "#A29CC8", "#6C6598") }), [[130, 622, 60], [330, 606, 40], [770, 610, 46], [950, 624, 66]].map(([x, y, r]) => ellipse(x, y, r, r * 0.3, { fill: "#8F88B8", opacity: 0.8 }))],
  },
  shepherd: {
    outfit: "Shepherd",
    sky: ["#D8F5C4", "#9ADB86", "#58B45E"],
    top: () => [woolCloud(170, 120, 1), woolCloud(920, 150, 1.15), woolCloud(330, 280, 0.6), icon("sun", 760, 90, 120)],
    middle: () => [hill([440, 412, 430, 446, 420, 440], 660, { color: "#6CC46A" }), tree(110, 480, 0.62), tree(960, 480, 0.66), icon("blossom", 300, 450, 60), icon("tulip", 780, 450, 70)],
    bottom: () => [box(0, 560, width, 90, { fill: gradient(["#3F9E52", "#2A7C46"]) }), icon("ewe", 130, 574, 124), icon("ewe", 300, 590, 100), icon("ewe", 790, 588, 104), icon("ram", 960, 574, 124)],
  },
  dinosaur: {
    outfit: "Dino",
    sky: ["#F0D2FF", "#C08CF0", "#8A52CE"],
    top: () => [icon("volcano", 170, 200, 260), icon("volcano", 960, 250, 180), icon("cloud", 330, 60, 100), icon("bird", 790, 90, 90)],
    middle: () => [icon("sauropod", 150, 432, 128), icon("nest-with-eggs", 310, 444, 84), icon("nest-with-eggs", 780, 444, 84), icon("t-rex", 950, 432, 128)],
    bottom: () => [box(0, 584, width, 70, { fill: "#5B3190" }), [60, 200, 340, 750, 890, 1030].map((x, i) => fern(x, 640, 0.9 + (i % 2) * 0.25))],
  },
  diver: {
    outfit: "Swim",
    sky: ["#CFF8F2", "#5AD6D2", "#159AAE"],
    top: () => [box(0, 0, width, 110, { fill: "#E9FBFF" }), shape("M0 110Q45 74 90 110T180 110T270 110T360 110T450 110T540 110T630 110T720 110T810 110T900 110T990 110T1080 110V150H0Z", { fill: "#8FE8E4" }), icon("duck", 180, 70, 120), icon("sailboat", 900, 60, 130), icon("fish", 160, 260, 100), icon("tropical-fish", 930, 270, 110)],
    middle: () => [icon("octopus", 140, 434, 122), icon("jellyfish", 300, 438, 88), icon("blowfish", 790, 438, 92), icon("squid", 950, 434, 118)],
    bottom: () => [shape("M0 606C240 580 420 600 540 596S860 580 1080 604V660H0Z", { fill: "#F6DFA4" }), icon("coral", 110, 574, 128), icon("spiral-shell", 300, 612, 64), icon("crab", 770, 606, 84), icon("coral", 970, 574, 128)],
  },
};

const pictures = {
  square: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#BFE4FA", "#E8F6F2", "#FFF3D6"]) }),
    sun(1730, 150, 70),
    cloud(380, 120, 0.9),
    cloud(1420, 210, 0.7),
    hill([560, 470, 520, 450, 500, 470, 540], 1090, { color: "#B7D7A0" }),
    houses(),
    hill([800, 780, 792, 776, 790, 782, 800], 1090, { color: "#E8CF9C" }),
    paving(),
    once(haftSin(1446, 926)),
    grass(1330, 1040, 1.1),
    grass(60, 1046, 1.2),
  ]),
  box: sprite(1330, 1050, front()),
  window: sprite(width, height, box(-width / 2, -height / 2, width, height, { fill: "#FFFFFF" }), { bleeds: true }),
  rod: sprite(1110, 34, box(-545, -6, 1090, 12, { corner: 6, color: brass, light: 3, shadow: 4 })),
  "crank-left": sprite(150, 160, crank(-1)),
  "crank-right": sprite(150, 160, crank(1)),
  frame: sprite(150, 160, [circle(0, 0, 58, { fill: gold, light: 5, shadow: 7 }), circle(0, 0, 47, { fill: "#4A2340" })]),
  fly: sprite(90, 80, fly()),
  petal: sprite(46, 46, shape("M-16 8C-18 -12 0 -20 16 -14C18 4 4 18 -10 14Z", { fill: "#FFFFFF" })),
  carousel: sprite(1120, 980, carousel()),
  canopy: sprite(1160, 330, canopy()),
  horse: sprite(250, 250, icon("carousel-horse", 0, 0, 236, { shadow: 6 })),
  bread: sprite(130, 130, icon("flatbread", 0, 0, 120, { shadow: 5 })),
  egg: sprite(110, 130, icon("egg", 0, 0, 104, { shadow: 5 })),
  samani: sprite(150, 170, samani()),
  goldfish: sprite(130, 160, fishBowl()),
};

for (const [name, theme] of Object.entries(themes)) {
  const ground = [box(0, 0, width, height, { fill: gradient(theme.sky) }), theme.top(), theme.middle(), theme.bottom()];
  const whole = [ground, mascot(width / 2, 632, 575, { outfit: theme.outfit })];
  pictures[name] = piece([0, 0, width, height], ground, { bleeds: true, scale: 0.75 });
  pictures[`${name}-head`] = piece([0, 0, width, neck], whole, { bleeds: true });
  pictures[`${name}-belly`] = piece([0, neck, width, waist - neck], whole, { bleeds: true });
  pictures[`${name}-feet`] = piece([0, waist, width, height - waist], whole, { bleeds: true });
  pictures[`portrait-${name}`] = sprite(100, 100, [
    circle(0, 0, 47, { fill: roundGradient(theme.sky) }),
    group(group(mascot(0, 118, 200, { outfit: theme.outfit, shadow: false }), { clip: boxOutline(-47, -140, 94, 187) }), { clip: "M-47 -48H47V0A47 47 0 0 1 -47 0Z" }),
  ]);
}

pictures.icon = sprite(150, 150, [
  box(-58, -50, 116, 104, { corner: 14, color: ruby, light: 6, shadow: 6 }),
  box(-45, -38, 90, 80, { corner: 8, fill: "#5A6BD8" }),
  group(mascot(0, 76, 112, { outfit: "SpaceMan", shadow: false }), { clip: boxOutline(-45, -38, 90, 80) }),
  line("M-45 4H45M-45 24H45", 4, { color: brass.base }),
  shape("M-66 -48Q0 -86 66 -48Z", { fill: gold, light: 4 }),
]);
pictures.banner = banner(
  [
    group([
      group(copyOf(pictures["astronaut-head"], 0, -46, 420), {}),
      copyOf(pictures["dinosaur-belly"], 0, 51, 420),
      copyOf(pictures["diver-feet"], 0, 105, 420),
      line(boxOutline(-212, -120, 424, 256, 10), 18, { color: brass.base, light: 4, shadow: 6 }),
      line("M-210 27H210M-210 76H210", 7, { color: brass.base, light: 2 }),
    ], { at: [250, 196] }),
    mascot(548, 388, 250, { pose: "waving" }),
  ],
  { behind: copyOf(pictures.square, 330, 150, 1000) },
);

export default pictures;

function shelfOf(x, y) {
  return box(x - 130, y, 260, 16, { corner: 6, color: colors.wood, light: 3, shadow: 6 });
}

function steam(x, y) {
  return line(`M${x} ${y + 130}C${x - 40} ${y + 90} ${x + 40} ${y + 60} ${x} ${y}`, 18, { color: "#FFFFFF", opacity: 0.6, blur: 3 });
}

function oven(x, ground) {
  return [
    shape(`M${x - 105} ${ground}V${ground - 70}C${x - 105} ${ground - 150} ${x + 105} ${ground - 150} ${x + 105} ${ground - 70}V${ground}Z`, { color: fourTones("#F2B184", "#D07A4C", "#A4543A", "#6E3430"), light: 8 }),
    shape(`M${x - 60} ${ground}V${ground - 46}C${x - 60} ${ground - 100} ${x + 60} ${ground - 100} ${x + 60} ${ground - 46}V${ground}Z`, { fill: "#4A1E28" }),
    icon("fire", x, ground - 34, 74),
  ];
}

function hose(from, to, y) {
  return line(`M${from} ${y}C${from + 70} ${y - 44} ${from + 130} ${y + 46} ${from + 190} ${y}S${to - 30} ${y - 30} ${to} ${y}`, 22, { color: "#F4C04A", light: 4 });
}

function hydrant(x, ground) {
  const red = fourTones("#FFC07A", "#F2922E", "#C96420", "#8A3C1C");
  return [box(x - 30, ground - 100, 60, 92, { corner: 10, color: red, light: 6 }), box(x - 42, ground - 14, 84, 16, { corner: 6, color: red, light: 3 }), shape(`M${x - 34} ${ground - 98}Q${x} ${ground - 146} ${x + 34} ${ground - 98}Z`, { color: red, light: 5 }), circle(x, ground - 56, 16, { color: brass, light: 4 })];
}

function woolCloud(x, y, size) {
  const puffs = [[-60, 6, 40], [-20, -20, 48], [30, -16, 44], [66, 10, 34], [0, 18, 46]].map(([dx, dy, r]) => circle(dx, dy, r, { fill: "#FFFFFF" }));
  return group([puffs, line("M-34 52V76M-14 56V78M22 56V78M42 50V74", 8, { color: "#5A4A58" }), ellipse(88, 4, 24, 19, { fill: "#5A4A58" }), circle(94, 0, 4, { fill: "#FFFFFF" })], { at: [x, y], scale: size });
}

function fern(x, ground, size) {
  const leaf = (turn) => shape("M0 0C-16 -30 -14 -80 0 -104C14 -80 16 -30 0 0Z", { color: fourTones("#9BE08A", "#4DB15C", "#2E8650", "#1D5A44"), light: 4, turn });
  return group([-62, 62, -34, 34, 0].map(leaf), { at: [x, ground], scale: size });
}

function houses() {
  const house = (x, y, w, h, color) => [
    box(x, y - h, w, h + 300, { corner: 8, color, light: 6 }),
    box(x - 10, y - h - 14, w + 20, 22, { corner: 8, color: "#C99A6A", light: 3 }),
    [0.25, 0.7].map((part) => [box(x + w * part - 24, y - h + 46, 48, 64, { corner: 24, fill: "#6E9FB8" }), line(`M${x + w * part} ${y - h + 46}V${y - h + 110}M${x + w * part - 24} ${y - h + 78}H${x + w * part + 24}`, 5, { color: "#FFF6E4" })]),
  ];
  return [
    house(1300, 700, 210, 250, "#F2D2A4"),
    house(1690, 720, 240, 310, "#F6E0BC"),
    house(1500, 740, 200, 190, "#E9BE92"),
    tree(1290, 760, 0.8),
    group(tree(0, 0, 1), { at: [1880, 800] }),
    [[1560, 470], [1640, 486], [1720, 470], [1480, 482], [1400, 466], [1800, 448], [1870, 420]].map(([x, y], i) => shape("M-16 -4H16L0 30Z", { fill: [ruby.base, brass.base, hyacinth.base, colors.turquoise.base][i % 4], at: [x, y] })),
    line("M1310 430C1430 500 1600 500 1700 460S1860 420 1930 380", 4, { color: "#8A5A3A" }),
  ];
}

function paving() {
  return Array.from({ length: 26 }, (_, i) => ellipse((i * 173) % 1920, 850 + ((i * 61) % 210), 46 + (i % 4) * 9, 10 + (i % 3) * 3, { fill: "#D2B27E", opacity: 0.45 }));
}

// The table of the New Year, with its green and its red fish.
function haftSin(x, ground) {
  return [
    icon("hyacinth", x - 50, ground - 70, 120),
    icon("hyacinth", x + 26, ground - 60, 96),
    ellipse(x - 10, ground - 6, 90, 14, { fill: "#8A5A3A", opacity: 0.35, blur: 6 }),
    box(x - 92, ground - 22, 170, 26, { corner: 12, color: hyacinth, light: 5 }),
  ];
}

function front() {
  const hole = boxOutline(-540, -284, 1080, 648, 12);
  const body = "M-590 -300Q-590 -330 -560 -330H560Q590 -330 590 -300V470H-590Z";
  return [
    contactShadow(0, 486, 620, 20, { opacity: 0.5 }),
    box(-520, 430, 90, 66, { corner: 12, color: brass, light: 6 }),
    box(430, 430, 90, 66, { corner: 12, color: brass, light: 6 }),
    group(shape(body, { color: ruby, light: 12 }), { hole }),
    group(line(boxOutline(-551, -295, 1102, 670, 18), 22, { color: brass.base, light: 6 }), {}),
    [-470, -235, 0, 235, 470].map((x) => group([shape(starOutline(0, 0, 34), { fill: gold, light: 5 }), circle(0, 0, 9, { fill: ruby.deep })], { at: [x, 422] })),
    [-352, -118, 118, 352].map((x) => shape("M0 -22C20 -22 20 4 0 24C-20 4 -20 -22 0 -22Z", { fill: hyacinth.base, light: 4, at: [x, 420] })),
    shape("M-600 -326C-470 -336 -420 -480 0 -480S470 -336 600 -326Q604 -300 580 -298H-580Q-604 -300 -600 -326Z", { color: brass, light: 12, shadow: 8 }),
    line("M-560 -318C-440 -334 -380 -452 0 -452S440 -334 560 -318", 8, { color: "#FFF4C4", opacity: 0.8 }),
    [-590, 590].map((x) => [box(x - 16, -330, 32, 800, { corner: 14, color: brass, light: 6 }), circle(x, -346, 26, { fill: gold, light: 6 })]),
  ];
}

function crank(side) {
  const arrow = side < 0 ? "M18 -26L-22 0L18 26Z" : "M-18 -26L22 0L-18 26Z";
  return [circle(0, 0, 56, { color: brass, light: 8, shadow: 8 }), circle(0, 0, 42, { color: hyacinth, light: 6 }), shape(arrow, { fill: "#FFFDF0", light: 3 })];
}

function fly() {
  return [
    ellipse(-14, -18, 20, 11, { fill: "#E8F6FF", opacity: 0.85, turn: 24 }),
    ellipse(14, -18, 20, 11, { fill: "#E8F6FF", opacity: 0.85, turn: -24 }),
    ellipse(0, 2, 20, 17, { color: fourTones("#8A93B8", "#4C547C", "#343A5E", "#20243E"), light: 5 }),
    circle(-9, 0, 8, { fill: "#FFFFFF" }),
    circle(9, 0, 8, { fill: "#FFFFFF" }),
    circle(-7, 1, 4, { fill: "#20243E" }),
    circle(11, 1, 4, { fill: "#20243E" }),
  ];
}

function carousel() {
  return [
    ellipse(0, 210, 520, 60, { fill: "#5A2340", opacity: 0.35, blur: 10 }),
    shape("M-520 150A520 70 0 0 0 520 150V186A520 76 0 0 1 -520 186Z", { color: ruby, light: 6 }),
    ellipse(0, 150, 520, 70, { color: fourTones("#FFF6DC", "#F3DDA6", "#DDB672", "#A87A40"), light: 6 }),
    Array.from({ length: 13 }, (_, i) => {
      const x = -480 + i * 80;
      return circle(x, 172 + 70 * Math.sqrt(Math.max(0, 1 - (x / 520) ** 2)), 12, { fill: gold, light: 3 });
    }),
    box(-36, -470, 72, 620, { corner: 20, fill: gold, light: 8 }),
  ];
}

function canopy() {
  const panel = (i) => {
    const [a, b] = [-540 + i * 120, -420 + i * 120];
    return shape(`M0 -130L${a} 70Q${(a + b) / 2} 124 ${b} 70Z`, { color: [ruby, fourTones("#FFFDF4", "#FFF3D6", "#F0D8A8", "#C8A070"), hyacinth][i % 3], light: 5 });
  };
  return [Array.from({ length: 9 }, (_, i) => panel(i)), circle(0, -136, 22, { fill: gold, light: 6 }), Array.from({ length: 10 }, (_, i) => circle(-540 + i * 120, 72, 13, { fill: gold, light: 3 }))];
}

function samani() {
  return [
    contactShadow(0, 62, 56, 9),
    Array.from({ length: 17 }, (_, i) => line(`M${-44 + i * 5.5} 20Q${-50 + i * 6.2 + (i % 3) * 4} -20 ${-56 + i * 7} -44`, 6, { color: i % 2 ? "#59B84E" : "#7FD062" })),
    box(-56, 14, 112, 46, { corner: 18, color: hyacinth, light: 6 }),
    box(-54, 20, 108, 14, { corner: 7, color: ruby, light: 3 }),
  ];
}

function fishBowl() {
  return [
    contactShadow(0, 60, 50, 9),
    circle(0, 6, 56, { fill: roundGradient([[0, "#FFFFFF", 0.35], [0.8, "#BFEBFF", 0.7], [1, "#7CC4E8", 0.9]]) }),
    group(icon("fish", 0, 14, 62), { }),
    ellipse(0, -42, 38, 9, { fill: "#E9F9FF", opacity: 0.9 }),
    ellipse(-24, -14, 9, 16, { fill: "#FFFFFF", opacity: 0.8, turn: 20 }),
  ];
}
