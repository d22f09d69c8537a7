// The feelings game: a kindergarten's yard after the rain, with chalk on the wet ground.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   yard                960, 540     house, fence, puddles
//   circle              600, 700     of chalk; whoever is asked about stands in it
//   puddle              880, 700     beside it lies what has happened
//   slide               960, 540     a rainbow, from 1600, 400 down to 200, 870; see RainbowSlide
import {
  backdrop,
  banner,
  box,
  circle,
  cloud,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  line,
  mascot,
  once,
  portrait,
  prop,
  shape,
  sprite,
  starOutline,
} from "#art";

const apricot = fourTones("#FFF0DA", "#FAD8B4", "#E5B08E", "#A97866");
const plaster = fourTones("#F4F7FB", "#DCE6F0", "#B6C7D9", "#8398B2");
/**
 * Flags, fence posts and stars pick from these by position, not by name, and yard wraps round with
 * i % 5, so fewer than five colours would leave some of them undefined.
 */
const chalk = { pink: "#FFB3C8", yellow: "#FFE79A", mint: "#B5F0D2", sky: "#B5E2FF", lilac: "#D9C6FF" };
/**
 * Each key serves twice: as the end of a picture's name, such as card-glad, and as the feeling
 * handed to portrait.
 */
const frames = {
  glad: fourTones("#FFF0A8", "#FFD75E", "#F2AE38", "#B6762A"),
  sad: fourTones("#C9E2FF", "#8FBCF2", "#5E8ED0", "#3D6299"),
  angry: fourTones("#FFC2B4", "#F58672", "#D65658", "#97344A"),
  afraid: fourTones("#DFD2FF", "#B49CEB", "#8A70C9", "#5B4892"),
  surprised: fourTones("#FFD9B0", "#FFAE66", "#EA8038", "#A85626"),
  sleepy: fourTones("#C6F2EA", "#86D3CB", "#54A6A8", "#337478"),
};

/**
 * Built while the module loads. The drawing functions further down are hoisted and can be called
 * already, but the palettes they read are constants and must stand above this.
 */
const pictures = {
  yard: backdrop(yard()),
  circle: sprite(420, 150, chalkCircle()),
  puddle: sprite(380, 120, puddle()),
  slide: backdrop(slide()),
  "ice-cream": prop("soft-ice-cream", 190),
  "ice-cream-fallen": sprite(200, 200, [copyOf(prop("soft-ice-cream", 170), 0, 10, 170, { turn: 152 }), ellipse(10, 78, 74, 14, { fill: "#FFF6E6", light: 4 })]),
  tower: sprite(220, 300, blocks([[0, 104, 0, "red"], [0, 32, 0, "yellow"], [0, -40, 0, "blue"], [0, -112, 0, "green"]])),
  "tower-fallen": sprite(340, 240, blocks([[-110, 50, -14, "red"], [-20, 62, 20, "yellow"], [74, 46, -32, "blue"], [124, 66, 8, "green"]])),
  thunder: prop("cloud-with-lightning-and-rain", 230),
  umbrella: prop("umbrella", 250),
  frog: prop("frog", 190),
  "frog-friend": sprite(220, 240, [copyOf(prop("frog", 180), 0, 30, 180), copyOf(prop("crown", 90), 0, -72, 90)]),
  moon: prop("crescent-moon", 180),
  teddy: prop("teddy-bear", 210),
  gift: prop("wrapped-gift", 200),
  kite: prop("kite", 230),
  heart: prop("red-heart", 60),
  mud: sprite(270, 270, mud()),
  drop: sprite(30, 30, circle(0, 0, 9, { fill: "#E2F5FF", light: 3 })),
};
for (const [feeling, color] of Object.entries(frames)) pictures[`card-${feeling}`] = sprite(270, 280, card(feeling, color));

pictures.icon = prop("sun-behind-rain-cloud", 150);
// Copies finished pictures by key, so it has to come after the loop that adds the cards.
pictures.banner = banner([copyOf(pictures["card-glad"], 110, 250, 170), copyOf(pictures["card-sad"], 260, 268, 150), copyOf(pictures["card-surprised"], 400, 250, 160), mascot(556, 384, 250, { face: "laughing" })], {
  behind: copyOf(pictures.yard, 330, 180, 820),
});

export default pictures;

function yard() {
  // x and y are the middle: window(470, 320) has a frame from 378 to 562 across and 238 to 402
  // down, with the pane inset by 18.
  const window = (x, y) => [
    box(x - 92, y - 82, 184, 164, { corner: 26, color: plaster, light: 8, shadow: 6 }),
    box(x - 74, y - 64, 148, 128, { corner: 16, fill: gradient(["#FFF3C8", "#FFDF9A"]), light: -4 }),
    box(x - 5, y - 64, 10, 128, { fill: "#FFFFFF" }),
    box(x - 74, y - 4, 148, 9, { fill: "#FFFFFF" }),
  ];
  const drawn = (outline, color, at, turn = 0) => line(outline, 9, { color, opacity: 0.85, at, turn });
  // a and b are half the width and height. The highlight scales with them, up and to the left: for
  // 1260, 660, 190, 34 its middle is 1203, 653.2.
  const sheen = (x, y, a, b) => [ellipse(x, y, a, b, { fill: gradient(["#C4DDF2", "#8FB2D4"]), light: -4 }), ellipse(x - a * 0.3, y - b * 0.2, a * 0.4, b * 0.2, { fill: "#FFFFFF", opacity: 0.6, blur: 4 })];
  // Goes from back to front. The flags follow the sag of their line: the middle one, i = 6, hangs
  // at 812, 264, where the line is at about 263. Fence posts from i = 6 to 22 give an empty list,
  // which keeps the house front free.
  return [
    box(0, 0, 1920, 620, { fill: gradient(["#8FA9C6", "#B7CCE0", "#E6EEF4"]) }),
    glow(1500, 120, 640, { color: "#FFF6D2", strength: 0.95 }),
    [[190, 128, 1], [640, 112, 0.86], [1180, 124, 0.96]].map(([x, y, size]) => cloud(x, y, size, { opacity: 0.85 })),
    // The house.
    box(330, 150, 960, 420, { corner: 30, color: apricot, light: 14 }),
    shape("M290 172L810 40L1330 172Q1330 196 1310 196H310Q290 196 290 172Z", { color: fourTones("#F7B8B0", "#DE8A8C", "#B5626E", "#7E4152"), light: 12 }),
    [470, 1150].map((x) => window(x, 320)),
    [690, 930].map((x) => window(x, 320)),
    box(742, 420, 136, 150, { corner: 24, color: fourTones("#C4EEE0", "#83CDBB", "#529C92", "#336B6A"), light: 9 }),
    circle(850, 500, 9, { color: colors.red }),
    // Paper flags dry on a line.
    line("M330 226Q810 300 1290 226", 5, { color: "#FFFFFF" }),
    Array.from({ length: 13 }, (_, i) => shape("M-24 0H24L0 44Z", { fill: Object.values(chalk)[i % 5], light: 3, at: [380 + i * 72, 234 + Math.sin(((i + 0.7) / 13.4) * Math.PI) * 30] })),
    Array.from({ length: 34 }, (_, i) => (i * 58 > 300 && i * 58 < 1290 ? [] : box(i * 58 + 6, 420, 36, 160, { corner: 18, color: Object.values(chalk).map((color) => fourTones("#FFFFFF", color, color, "#8398B2"))[i % 5], light: 6 }))),
    // Wet ground that mirrors the sky.
    box(0, 560, 1920, 530, { fill: gradient(["#93A9C2", "#6F87A3", "#516983"]) }),
    box(0, 556, 1920, 12, { fill: "#DCE6F0", opacity: 0.8 }),
    [[1260, 660, 190, 34], [180, 610, 130, 20], [1480, 880, 170, 34], [1700, 640, 130, 22]].map(([x, y, a, b]) => sheen(x, y, a, b)),
    drawn("M-60 0A60 34 0 1 1 60 0A60 34 0 1 1 -60 0M-92 0H-116M92 0H116M0 -52V-66M0 52V66M-70 -38L-84 -48M70 -38L84 -48M-70 38L-84 48M70 38L84 48", chalk.yellow, [1090, 760]),
    once(drawn("M-50 20Q-50 -16 0 -16T50 20ZM-20 20V44M20 20V44", chalk.pink, [250, 700])),
    drawn("M0 0C-30 -30 -60 0 0 34C60 0 30 -30 0 0Z", chalk.pink, [1420, 760]),
    // Hopscotch.
    once([0, 1, 2].map((i) => drawn(`M${-46 - i * 4} ${i * 48}H${46 + i * 4}L${50 + i * 4} ${i * 48 + 46}H${-50 - i * 4}Z`, [chalk.mint, chalk.sky, chalk.lilac][i], [1590, 660]))),
  ];
}

function chalkCircle() {
  // The ring is two half arcs, because an SVG arc that ends where it starts draws nothing. The
  // stars rise towards the sides to follow its front edge: y is 40 at x = -50 and 28 at x = 150.
  return [ellipse(0, 0, 180, 48, { fill: "#FFFFFF", opacity: 0.14 }), line("M-180 0A180 48 0 1 1 180 0A180 48 0 1 1 -180 0", 12, { color: chalk.yellow, opacity: 0.9 }), [-150, -50, 60, 150].map((x, i) => shape(starOutline(x, 46 - Math.abs(x) * 0.12, 12), { fill: Object.values(chalk)[i] }))];
}

/** What a dog shakes out of its fur. */
function mud() {
  const brown = fourTones("#B88A64", "#8C6244", "#66442F", "#452D21");
  // Reaches roughly 100 from the middle, about as far as a card's window, so that it hides the
  // face there.
  return [
    shape("M-104 -40C-110 -100 -40 -112 -8 -98C40 -122 104 -92 100 -36C122 10 112 62 84 70C80 108 52 106 46 78C20 92 -6 84 -14 96C-22 122 -52 116 -54 84C-96 84 -120 34 -104 -40Z", { color: brown, light: 10, shadow: 5 }),
    [[-92, 96, 12], [98, 100, 10], [-112, -100, 9], [108, -104, 12]].map(([x, y, size]) => circle(x, y, size, { color: brown, light: 4 })),
    ellipse(-36, -50, 34, 12, { fill: "#FFFFFF", opacity: 0.35, blur: 4 }),
  ];
}

function puddle() {
  return [ellipse(0, 0, 168, 40, { fill: gradient(["#D3E8F8", "#9BC0E0"]), light: -5 }), ellipse(-40, -10, 60, 9, { fill: "#FFFFFF", opacity: 0.65, blur: 3 })];
}

function blocks(places) {
  // x and y are the middle of a block 72 wide, so the standing tower steps by 72 and its edges
  // just meet: the block at 104 begins at 68, where the one at 32 ends. Apart from yellow, which
  // becomes saffron, a name has to be a key of colors.
  return places.map(([x, y, turn, color]) => group([box(-36, -36, 72, 72, { corner: 14, color: color === "yellow" ? colors.saffron : colors[color], light: 9, shadow: 4 }), shape(flowerOutline(0, 0, 20), { fill: "#FFFFFF", opacity: 0.85 })], { at: [x, y], turn }));
}

function card(feeling, color) {
  // The clip repeats the outline of the white window, 196 wide with corners of 32, and keeps the
  // portrait from spilling over the coloured frame. Whoever resizes the window must change the
  // clip with it.
  return [
    box(-118, -122, 236, 236, { corner: 44, color, light: 11, shadow: 12 }),
    group([box(-98, -102, 196, 196, { corner: 32, fill: gradient(["#FFFFFF", "#E8F1FA"]) }), portrait(0, 286, "sister", { feeling, size: 1.1, shadow: false })], { clip: "M-66 -102H66Q98 -102 98 -70V62Q98 94 66 94H-66Q-98 94 -98 62V-70Q-98 -102 -66 -102Z" }),
  ];
}

function slide() {
  const stripes = ["#FF8A8A", "#FFB86B", "#FFE77A", "#9BE79A", "#8CC8FF", "#C7A2FF"];
  // The same curve as in RainbowSlide, which counts from the middle in units of 100 pixels with y
  // upwards: 1600, 400 is (1600 - 960) / 100 = 6.4 and (540 - 400) / 100 = 1.4. Change both
  // together, or riders leave the rainbow.
  const way = (down) => `M1600 ${400 + down}C1300 ${420 + down} 960 ${850 + down} 200 ${870 + down}`;
  // The stripes are 21 wide but only 19 apart, so they overlap and no gap shows between them. The
  // first one lies on the riders' curve, the others below it.
  return [
    line(way(96), 40, { color: "#2F4560", opacity: 0.25, blur: 14 }),
    stripes.map((color, i) => line(way(i * 19), 21, { color })),
    line(way(-6), 7, { color: "#FFFFFF", opacity: 0.8 }),
    cloud(1650, 480, 1),
  ];
}
