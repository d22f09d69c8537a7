// Between flooded rice fields after a May shower: everything stands there twice.
//
//   sky            1920 × 1080   the evening and its mirror; the water begins at 430
//   hills          1920 × 330    far forest, and what the water shows of it; endless, as all that scrolls
//   fields         1920 × 330    paddies with their dikes
//   dike           1000 × 150    the road; wheels stand 40 below its upper edge
//   shoots         1920 × 210    young rice before it all
//   bicycle wheel crank pedal    Zumi's; see BikeRace.xml for how he sits on it
//   basket basket-back helmet
//   bottle-*        90 × 150     six drinks, each in its own bottle
//   drop           300 × 190     beside the name of a colour
//   board                        hangs from above with the question
//   finish         420 × 520     the last line
//   frog goose snail scarecrow egret hut
import {
  backdrop, banner, box, boxOutline, circle, closedCurve, cloud, colors, contactShadow, curve, ellipse, fourTones, glow, gradient, group, hillOutline, icon, line, mascot, path, piece, roundGradient, shape, sprite, starOutline, tones,
} from "#art";

const rice = fourTones("#D9F07A", "#93CE4B", "#4FA24C", "#2C7448");
const earth = fourTones("#D8A273", "#A87150", "#7C4E42", "#52323A");
const rose = fourTones("#FFE3DC", "#F7B7B4", "#D98AA2", "#9C5E8A");
const bamboo = fourTones("#FBE9A8", "#E2C16B", "#B98F45", "#7D5C34");
const orange = fourTones("#FFC27A", "#FF8B3D", "#E2602B", "#A53B27");
const white = "#FFFFFF";
const horizon = 430;

// Each is told by its form, too: round, square, slim, belly, jug, flask.
const drinks = {
  red: [colors.red, "M-18 -54H18V-34C36 -24 40 -8 40 12V48Q40 62 26 62H-26Q-40 62 -40 48V12C-40 -8 -36 -24 -18 -34Z"],
  orange: [orange, "M-16 -54H16V-36C46 -28 52 0 46 26C40 54 22 62 0 62S-40 54 -46 26C-52 0 -46 -28 -16 -36Z"],
  yellow: [fourTones("#FFF6A8", "#FFDE3B", "#F2B61F", "#B97F16"), "M-16 -54H16V-30H40V52Q40 62 30 62H-30Q-40 62 -40 52V-30H-16Z"],
  green: [colors.green, "M-14 -54H14V-20C18 -6 30 4 30 22V50Q30 62 18 62H-18Q-30 62 -30 50V22C-30 4 -18 -6 -14 -20Z"],
  white: [fourTones("#FFFFFF", "#FFFDF8", "#E3E4F0", "#A5A9C9"), "M-24 -54H24V-40C24 -30 44 -22 44 0V50Q44 62 32 62H-32Q-44 62 -44 50V0C-44 -22 -24 -30 -24 -40Z"],
  violet: [colors.violet, "M-14 -54H14V-28L48 48Q52 62 38 62H-38Q-52 62 -48 48L-14 -28Z"],
};

const pictures = {
  sky: backdrop(sky()),
  hills: piece([0, 0, 1920, 330], hills(), { bleeds: true, scale: 0.7 }),
  fields: piece([0, 0, 1920, 330], fields(), { bleeds: true, scale: 0.8 }),
  dike: piece([0, 0, 1000, 150], dike(), { bleeds: true }),
  shoots: piece([0, 0, 1920, 210], shoots(), { bleeds: true, scale: 0.8 }),
  bicycle: sprite(330, 260, bicycle()),
  wheel: sprite(110, 110, wheel()),
  crank: sprite(80, 80, [line("M-22 0H22", 8, { color: "#8790B5", light: 2 }), circle(0, 0, 16, { color: bamboo, light: 3 }), circle(0, 0, 6, { fill: "#5E668F" })]),
  pedal: sprite(40, 14, box(-15, -4, 30, 8, { corner: 4, color: orange, light: 2 })),
  "basket-back": sprite(120, 90, shape("M-50 -30H50L40 34H-40Z", { fill: "#7D5C34" })),
  basket: sprite(120, 90, basket()),
  helmet: sprite(190, 110, helmet()),
  drop: sprite(300, 190, shape(closedCurve([[-130, -6], [-84, -66], [0, -78], [86, -70], [132, -8], [96, 62], [10, 80], [-84, 66]]), { color: fourTones("#FFFFFF", "#F2F2F2", "#CFCFCF", "#9A9A9A"), light: 10 })),
  board: sprite(760, 230, board()),
  finish: sprite(460, 560, finish()),
  frog: sprite(170, 170, frogOnWheels()),
  goose: sprite(180, 180, icon("goose", 0, 0, 160, { flip: true })),
  snail: sprite(130, 130, icon("snail", 0, 0, 112, { flip: true })),
  scarecrow: sprite(190, 250, scarecrow()),
  egret: sprite(150, 170, egret()),
  hut: sprite(330, 320, hut()),
  ripple: sprite(240, 30, [ellipse(0, 0, 104, 7, { fill: white, opacity: 0.5 }), ellipse(0, 3, 84, 5, { fill: "#C7B6DA", opacity: 0.5 })]),
  above: backdrop(box(0, 0, 16, 16, { fill: "#8FA9DE" }), { size: [16, 16] }),
  below: backdrop(box(0, 0, 16, 16, { fill: "#9FB4E0" }), { size: [16, 16] }),
  veil: backdrop(box(0, 0, 16, 16, { fill: "#D9CBE6", opacity: 0.5 }), { size: [16, 16] }),
  shade: backdrop(box(0, 0, 16, 16, { fill: "#5E7F78", opacity: 0.4 }), { size: [16, 16] }),
  drip: sprite(24, 24, circle(0, 0, 9, { fill: "#E8F3FF" })),
  gust: sprite(220, 10, line("M-100 0H100", 5, { color: white, opacity: 0.8 })),
};
for (const name of Object.keys(drinks)) {
  pictures[`bottle-${name}`] = sprite(110, 170, bottle(name));
}

pictures.icon = sprite(150, 150, [
  group(wheel(), { at: [-34, 30], scale: 0.66 }), group(wheel(), { at: [38, 30], scale: 0.66 }),
  line("M-34 30L-12 -8H26L38 30M-12 -8L4 30L26 -8M-20 -18H-4M26 -8L22 -26H36", 8, { color: orange.base, light: 2 }),
  group(bottle("green"), { at: [-44, -30], scale: 0.44, turn: -10 }),
]);
pictures.banner = banner(
  [
    group(bicycle(), { at: [262, 246], scale: 0.94 }),
    group(wheel(), { at: [174, 292], scale: 0.94 }), group(wheel(), { at: [361, 292], scale: 0.94 }),
    mascot(250, 336, 300, { view: "side", outfit: "Orange", shadow: false, face: { mouth: "open" }, pose: { body: 12, "leg-left": -74, "shin-left": 62, "leg-right": -40, "shin-right": 50, "arm-left": -66, "hand-left": -26, "arm-right": -66, "hand-right": -26, head: -8 } }),
    group(bottle("red"), { at: [466, 150], scale: 0.66, turn: 14 }), group(bottle("green"), { at: [560, 190], scale: 0.66, turn: -8 }), group(bottle("violet"), { at: [510, 268], scale: 0.6, turn: 6 }),
  ],
  { behind: [box(0, 0, 640, 400, { fill: gradient(["#F9C9BC", [0.45, "#F7E3D6"], [0.5, "#E8D5E4"], "#B9C7E6"]) }), shape(hillOutline([150, 128, 156, 120, 146], 190, -60, 700), { fill: "#7FA99C" }), box(-20, 338, 680, 70, { color: rice, light: 8 })] },
);

export default pictures;

function sky() {
  const clouds = (opacity) => [[330, 150, 0.9], [980, 90, 0.7], [1490, 210, 1.05], [1860, 110, 0.6], [60, 250, 0.55]].map(([x, y, size]) => cloud(x, y, size, { opacity }));
  const bow = ["#F79AA8", "#FBC58A", "#F6EBA0", "#A9DFB0", "#9CC8F0", "#C3ABEA"].map((color, i) => line(path`M${560 + i * 15} 430A${500 - i * 15} ${500 - i * 15} 0 0 1 ${1560 - i * 15} 430`, 16, { color, opacity: 0.34 }));
  return [
    box(-20, -20, 1960, 480, { fill: gradient(["#8FA9DE", [0.34, "#C4B7E2"], [0.66, "#F6C6C4"], "#FFE9CF"]) }),
    group(bow, { clip: boxOutline(-20, -20, 1960, 460) }),
    glow(300, 380, 460, { color: "#FFF0C4", strength: 0.95 }),
    // A higher window shows more of the sky: up there it has one colour.
    box(-20, -20, 1960, 150, { fill: gradient([[0.13, "#8FA9DE"], [1, "#8FA9DE", 0]]) }),
    clouds(0.86),
    // The same once more, upside down and paler.
    box(-20, horizon, 1960, 670, { fill: gradient(["#FFEBD6", [0.26, "#F5CFCE"], [0.62, "#CFC4E6"], "#9FB4E0"]) }),
    glow(300, 480, 420, { color: "#FFF6D8", strength: 0.8 }),
    [[360, 640, 300, 30], [1000, 720, 250, 24], [1480, 610, 330, 32], [160, 860, 260, 26], [800, 950, 340, 30], [1700, 900, 280, 28]].map(([x, y, wide, high]) => ellipse(x, y, wide, high, { fill: white, opacity: 0.4, blur: 12 })),
  ];
}

function wave(heights, bottom) {
  const points = heights.map((y, i) => [(i * 1920) / (heights.length - 1), y]);
  const way = points.slice(1).map(([x, y], i) => {
    const [before, above] = points[i];
    const middle = (before + x) / 2;
    return path`C${middle} ${above} ${middle} ${y} ${x} ${y}`;
  });
  return path`M0 ${heights[0]}${way.join("")}V${bottom}H0Z`;
}

// 210 is the shore.
function hills() {
  const trees = (y, color, step, size) => Array.from({ length: 1920 / step + 2 }, (_, at) => {
    // The first and the last stand at both ends.
    const i = (at + 1920 / step - 1) % (1920 / step);
    return circle((at - 0.5) * step, y + ((i * 37) % 23) - 10, size + ((i * 13) % 9), { fill: color });
  });
  const land = [
    shape(wave([100, 24, 92, 10, 70, 30, 100], 212), { fill: gradient(["#A9B6DC", "#D6CBE2"]) }),
    shape(wave([150, 108, 150, 84, 138, 112, 150], 212), { fill: gradient(["#8DB3B4", "#BBCFC4"]) }),
  ];
  const roofs = [[300, 0], [386, 1], [1240, 1], [1330, 0], [1400, 1]].map(([x, i]) => group([box(-26, -30, 52, 34, { fill: "#FFF3E0" }), shape("M-40 -26L0 -62L40 -26Z", { fill: i ? "#C98A6A" : "#B7735F" }), box(-6, -18, 12, 22, { fill: "#7D5C5A" })], { at: [x, 208] }));
  const mirrored = [
    shape(wave([222, 248, 226, 256, 232, 250, 222], 208), { fill: "#8FB5A4", opacity: 0.7 }),
    shape(wave([250, 282, 252, 300, 262, 286, 250], 208), { fill: "#A9C3C6", opacity: 0.35 }),
  ];
  // Behind the shore nothing stands in the water; what hangs below it is its reflection.
  const wood = [trees(190, "#6FA58C", 40, 22), trees(204, "#5C977A", 48, 18)];
  return [
    group(mirrored), group(wood, { opacity: 0.35 }),
    group([land, wood], { clip: boxOutline(0, -20, 1920, 229) }), roofs, box(0, 207, 1920, 5, { fill: white, opacity: 0.5 }),
  ];
}

function tuft(x, y, size, color = rice) {
  return group([[-1, -0.62], [-0.5, -0.9], [0, -1.05], [0.5, -0.9], [1, -0.6]].map(([lean, up], i) => line(path`M${lean * 5} 0Q${lean * 10} ${up * 26} ${lean * 26} ${up * 46}`, 7, { color: [color.deep, color.base, color.light, color.base, color.deep][i] })), { at: [x, y], scale: size });
}

function fields() {
  const dikes = [[26, 9], [96, 15], [200, 24]].map(([y, thick], row) => [
    shape(wave([y, y + 8, y - 4, y + 6, y], y + thick * 2), { fill: "#7FA6A0", opacity: 0.4 }),
    shape(wave([y, y + 8, y - 4, y + 6, y], y + thick), { fill: gradient([rice.light, rice.base, rice.deep]) }),
  ]);
  const rows = (top, count, size, step) => Array.from({ length: count }, (_, i) => {
    const x = ((i + 0.5) * 1920) / count - step / 2;
    return [0, 1].map((row) => [ellipse(x + row * step, top + row * 26 * size + 3, 22 * size, 4, { fill: "#6E98A8", opacity: 0.35 }), tuft(x + row * step, top + row * 26 * size, size * 0.8)]);
  });
  return [dikes[0], rows(62, 40, 0.42, 18), dikes[1], rows(150, 27, 0.62, 34), dikes[2], rows(270, 17, 0.9, 54)];
}

function dike() {
  const top = "M-60 20H0C120 8 220 26 340 18S560 10 660 20S880 12 1000 20H1060V96H1000C880 108 760 92 640 100S380 92 260 102S100 92 0 96H-60Z";
  const grass = Array.from({ length: 44 }, (_, i) => line(path`M${i * 22.7 + 6} 30q${(i % 3) * 4 - 4} -14 ${(i % 5) * 4 - 8} -24`, 6, { color: i % 2 ? rice.base : rice.light }));
  return [
    shape(top, { fill: gradient([rice.base, [0.24, rice.deep], [0.3, earth.base], earth.deep]), light: { depth: 7, shade: 0.3 } }),
    line("M-60 52H0C120 44 240 58 380 50S700 44 1000 52H1060", 18, { color: "#E9BE8C", opacity: 0.85 }),
    line("M-60 62H0C120 56 240 68 380 60S700 56 1000 62H1060", 5, { color: earth.base, opacity: 0.5 }),
    grass,
    [[120, 30], [430, 28], [760, 30]].map(([x, y], i) => [circle(x, y - 22, 9, { fill: [white, "#FFD65A", "#F78FB0"][i] }), circle(x, y - 22, 4, { fill: "#F7A02A" })]),
    Array.from({ length: 8 }, (_, i) => ellipse(70 + i * 125, 84 + (i % 3) * 4, 12, 5, { fill: earth.light, opacity: 0.5 })),
  ];
}

function shoots() {
  return Array.from({ length: 13 }, (_, i) => {
    const [x, y] = [(i + 0.5) * (1920 / 13), 120 + (i % 3) * 34];
    return [ellipse(x, y + 4, 44, 8, { fill: "#5E86A0", opacity: 0.35 }), tuft(x, y, 1.7 + (i % 2) * 0.25)];
  });
}

// 1 unit here is 0.4727 pixels; [0, 0] is the ground below Zumi's feet as he would stand.
function bicycle() {
  const tube = (way, width = 17, color = orange.base) => line(way, width, { color, light: 3 });
  return group([
    tube("M-190 -60L-60 -165L20 -95Z", 13, orange.deep),
    tube("M20 -95L-66 -190M-60 -165L186 -240M20 -95L186 -240", 17),
    tube("M230 -60L176 -300L160 -392", 17),
    line("M160 -392L130 -398", 20, { color: "#4A3866" }),
    box(-122, -200, 110, 26, { corner: 13, color: colors.turquoise, light: 5 }),
    shape("M-286 -90C-280 -150 -230 -176 -170 -168L-174 -154C-222 -160 -264 -134 -270 -88Z", { color: colors.turquoise, light: 3 }),
    shape("M136 -100C146 -158 200 -180 262 -166C304 -156 322 -120 326 -90L310 -88C304 -120 286 -146 256 -152C206 -162 160 -146 152 -98Z", { color: colors.turquoise, light: 3 }),
    circle(128, -424, 15, { color: colors.saffron, light: 4 }),
  ], { at: [0, 86], scale: 0.4727 });
}

function wheel() {
  return [
    Array.from({ length: 8 }, (_, i) => line("M0 0V-40", 2.5, { color: "#E8ECF8", turn: i * 45 })),
    line("M-43 0A43 43 0 1 1 43 0A43 43 0 1 1 -43 0", 9, { color: "#4A3866" }),
    line("M-38 0A38 38 0 1 1 38 0A38 38 0 1 1 -38 0", 3, { color: "#D5DAEE" }),
    circle(0, 0, 8, { color: colors.saffron, light: 2 }),
    circle(0, -27, 5, { fill: "#FF7A6B" }),
  ];
}

function basket() {
  const outline = "M-54 -26H54L42 36Q40 40 34 40H-34Q-40 40 -42 36Z";
  return [
    shape(outline, { color: bamboo, light: 5 }),
    group([[-30, -10, 10, 30].map((x) => line(path`M${x} -24L${x * 0.8} 38`, 4, { color: bamboo.deep, opacity: 0.7 })), [-8, 10, 26].map((y) => line(path`M-60 ${y}H60`, 4, { color: bamboo.deep, opacity: 0.7 }))], { clip: outline }),
    box(-58, -32, 116, 14, { corner: 7, color: bamboo, light: 4 }),
  ];
}

function helmet() {
  const dome = "M-84 40C-88 -14 -52 -46 0 -46S88 -14 84 40C50 26 -50 26 -84 40Z";
  return [
    shape(dome, { color: colors.turquoise, light: 8, shadow: 3 }),
    group([-44, 0, 44].map((x) => line(path`M${x * 0.5} -50Q${x * 1.1} -20 ${x * 1.2} 40`, 13, { color: "#FFF5E2", opacity: 0.92 })), { clip: dome }),
    line("M-82 38C-50 24 50 24 82 38", 8, { color: colors.turquoise.edge }),
  ];
}

function bottle(name) {
  const [color, outline] = drinks[name];
  return [
    line("M6 -58L24 -80", 7, { color: name === "red" ? "#FFFFFF" : "#FF8A72" }),
    shape(outline, { color, light: 8, shadow: 4 }),
    box(-20, -62, 40, 14, { corner: 6, color: colors.cream, light: 3 }),
    line("M-22 0V34", 8, { color: white, opacity: 0.65 }),
    circle(10, 24, 13, { fill: white, opacity: 0.8 }),
    fruit(name),
  ];
}

function fruit(name) {
  const names = { red: "cherries", orange: "tangerine", yellow: "lemon", green: "herb", white: "glass-of-milk", violet: "grapes" };
  return icon(names[name], 10, 24, 28);
}

function board() {
  const face = boxOutline(-350, -84, 700, 176, 40);
  return [
    shape(face, { color: bamboo, light: 8, shadow: 8 }),
    shape(boxOutline(-328, -64, 656, 136, 28), { fill: gradient(["#2F6B70", "#234E63"]) }),
    line("M-316 -40Q0 -62 316 -40", 5, { color: white, opacity: 0.14 }),
  ];
}

function finish() {
  const pole = (x) => [box(x - 12, -200, 24, 440, { corner: 12, color: bamboo, light: 5 }), [-120, -30, 60, 150].map((y) => box(x - 14, y, 28, 6, { corner: 3, fill: bamboo.deep }))];
  const checks = Array.from({ length: 20 }, (_, i) => box(-170 + (i % 10) * 34, -168 + Math.floor(i / 10) * 34, 34, 34, { fill: (i + Math.floor(i / 10)) % 2 ? "#FFFDF6" : "#4A3866" }));
  const flags = Array.from({ length: 7 }, (_, i) => shape(path`M${-150 + i * 50 - 20} -96h40l-20 40Z`, { color: [colors.red, colors.saffron, colors.turquoise, colors.violet][i % 4], light: 3 }));
  return [pole(-176), pole(176), group(checks, { shadow: 6 }), box(-184, -176, 368, 12, { corner: 6, color: orange, light: 3 }), flags, [-176, 176].map((x) => shape(starOutline(x, -222, 30), { color: colors.saffron, light: 5 }))];
}

function frogOnWheels() {
  return [
    group(wheel(), { at: [-34, 52], scale: 0.52 }), group(wheel(), { at: [36, 52], scale: 0.52 }),
    line("M-34 52L0 26L36 52M0 26H30L34 8", 7, { color: colors.violet.base, light: 2 }),
    ellipse(-4, 12, 30, 34, { color: colors.green, light: 6 }),
    line("M8 20L32 10M-8 34L6 52", 10, { color: colors.green.deep }),
    icon("frog", 2, -28, 78),
    line("M38 -6Q70 -20 76 -52", 5, { color: "#FF8A72" }),
  ];
}

function scarecrow() {
  return [
    box(-6, -20, 12, 130, { corner: 5, color: bamboo, light: 3 }), line("M-72 -14H72", 10, { color: bamboo.deep }),
    shape("M-66 -26L-20 -34H20L66 -26L60 4L28 2L34 56H-34L-28 2L-60 4Z", { color: colors.red, light: 6 }),
    circle(0, -62, 32, { color: fourTones("#FFF3D0", "#F3DCA0", "#D9B36F", "#9A7642"), light: 6 }),
    shape("M-58 -72Q0 -92 58 -72L30 -80Q20 -116 0 -118Q-20 -116 -30 -80Z", { color: bamboo, light: 5 }),
    circle(-11, -60, 5, { fill: "#4A3866" }), circle(11, -60, 5, { fill: "#4A3866" }), line("M-10 -46Q0 -38 10 -46", 4, { color: "#4A3866" }),
  ];
}

function egret() {
  return [
    line("M-6 34V78M8 34V76", 5, { color: "#5C5370" }),
    shape("M-48 24C-40 -6 10 -10 30 6C24 36 -10 46 -48 24Z", { color: fourTones("#FFFFFF", "#FFFFFF", "#DDE3F4", "#9FA9CF"), light: 6 }),
    line("M22 6C40 -10 10 -34 26 -56", 13, { color: white }), circle(28, -58, 13, { fill: white }),
    shape("M38 -64L68 -56L38 -52Z", { color: colors.saffron, light: 2 }), circle(31, -60, 3.4, { fill: "#4A3866" }),
  ];
}

function hut() {
  return [
    [-88, -30, 30, 88].map((x) => box(x - 8, 40, 16, 100, { corner: 5, color: earth, light: 3 })),
    box(-106, 30, 212, 18, { corner: 7, color: bamboo, light: 4 }),
    box(-86, -40, 172, 74, { color: fourTones("#FFF8EA", "#FBE6C8", "#E2BD92", "#A07A58"), light: 5 }),
    box(-20, -24, 40, 58, { corner: 6, color: colors.turquoise, light: 4 }), [-58, 58].map((x) => box(x - 15, -20, 30, 28, { corner: 5, fill: "#FFD67A" })),
    shape("M-140 -34C-100 -60 -60 -130 0 -138C60 -130 100 -60 140 -34Q0 -54 -140 -34Z", { color: fourTones("#F5DE9A", "#D9B266", "#AA7E45", "#70502F"), light: 9 }),
    Array.from({ length: 8 }, (_, i) => line(path`M${-98 + i * 28} -46Q${-60 + i * 17} -80 ${-26 + i * 7.5} -126`, 4, { color: "#8F6A3C", opacity: 0.4 })),
  ];
}
