// The jobs game: a vaulted bazaar in violet shade, with shafts of sun.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   bazaar              960, 360     far and middle: two arches, vaults, stalls, the floor with its runner
//   counter             430 or 1050, 660; who works there stands behind its ledge, 572
//   sign-*              on the counter's front
//   tools               170 to 1390 on the runner, 900
//   car                1000, 860     in the end; Zumi sits between its back and its front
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
  group,
  heart,
  icon,
  line,
  mascot,
  once,
  person,
  piece,
  portrait,
  prop,
  shape,
  sprite,
  star,
} from "#art";

const brick = fourTones("#F3B98E", "#D48A68", "#A8605C", "#6B3A52");
const shade = fourTones("#9A78B8", "#6E4F96", "#4E3678", "#32214F");
const wood = fourTones("#E8B27C", "#B97A4E", "#8A5442", "#5B3438");

const steel = fourTones("#F2F5FC", "#C3CBDE", "#8B95B4", "#565E80");

const mechanic = { is: "man", skin: "olive", hair: "short", beard: "moustache", hat: ["cap", "red"], wears: ["overalls", "denim", "saffron"], legs: "denim", shoes: "brown" };
const tailor = { is: "woman", skin: "rose", scarf: "pink", glasses: "violet", wears: ["apron", "lilac", "white"], legs: "navy", shoes: "plum" };

/**
 * Each color has to be a set of tones, not a plain hex string, because the sign reads its light
 * and counter() its edge. The tool names do double duty: they choose the drawing and become the
 * picture's key.
 */
const jobs = {
  medic: { sign: "stethoscope", color: colors.turquoise, tools: ["stethoscope", "thermometer", "adhesive-bandage"] },
  sewing: { sign: "thread", color: fourTones("#FFC6DC", "#F777A8", "#D0468A", "#8E2C68"), tools: ["scissors", "thread", "sewing-needle"] },
  fire: { sign: "fire", color: colors.red, tools: ["fire-extinguisher", "axe", "ladder"] },
  police: { sign: "police-car-light", color: colors.blue, tools: ["police-car", "police-car-light", "stop-sign"] },
  tools: { sign: "wrench", color: colors.saffron, tools: ["hammer", "wrench", "carpentry-saw"] },
  food: { sign: "cooking", color: colors.green, tools: ["cooking", "spoon", "pot-of-food"] },
};

/**
 * Empty here and filled by the loop over the two people below, with one entry for each, such as
 * "mechanic.json".
 */
export const texts = {};
/**
 * Built while the module loads. The functions it calls may stand further down because declarations
 * are hoisted, but brick, shade, wood and steel are constants and must stay above. In the bazaar
 * the order is the depth: the violet wash dims wall and arches and leaves vault, floor and goods
 * bright, and the sunbeams come after everything they fall on. A beam starts at 1.5 times its
 * strength, 0.42 giving 0.63, so a strength above 0.66 would pass full opacity.
 */
const pictures = {
  bazaar: piece([0, -360, 1920, 1440], [
    box(0, 0, 1920, 1080, { color: brick }),
    courses(),
    once([430, 1050].map(arch)),
    box(0, 0, 1920, 1080, { fill: gradient([[0, "#3B2463", 0.62], [0.35, "#5A3A86", 0.28], [1, "#7A4A8E", 0.1]]) }),
    vault(),
    floor(),
    goods(),
    [[560, -12, 0.34], [1180, -10, 0.3], [1640, -8, 0.42]].map(([x, turn, strength]) =>
      shape("M-46 20H46L190 1100H-170Z", { fill: gradient([[0, "#FFE9A8", strength * 1.5], [0.75, "#FFD98A", strength * 0.5], [1, "#FFD98A", 0]]), at: [x, 0], turn })),
    [[560, 22], [1180, 20], [1640, 18]].map(([x, y]) => ellipse(x, y, 58, 26, { fill: "#FFF8D8" })),
  ], { bleeds: true }),
  "car-back": sprite(620, 330, carBack()),
  "car-front": sprite(640, 370, carFront()),
  puff: sprite(240, 220, [[-50, 10, 56], [44, 16, 60], [0, -34, 62], [-10, 40, 50]].map(([x, y, size]) => circle(x, y, size, { color: fourTones("#FFFFFF", "#FFF3E4", "#E8CBD6", "#A98AB4"), light: 12 }))),
};

// The shorthand turns the constants' names into the first part of the keys, so renaming mechanic
// would rename all his pictures and his text.
for (const [name, who] of Object.entries({ mechanic, tailor })) {
  // Taken out under another name, since a local "pictures" would hide the table that the next line
  // fills.
  const { pictures: views, text } = person(who);
  for (const [view, picture] of Object.entries(views)) pictures[`${name}/${view}`] = picture;
  texts[`${name}.json`] = text;
}

for (const [name, { sign, color, tools }] of Object.entries(jobs)) {
  pictures[`counter-${name}`] = sprite(520, 300, counter(color));
  // The tinted disc is 10 pixels smaller in radius than the cream one, which leaves a cream rim,
  // and at 0.45 the job's color stays pale behind the icon.
  pictures[`sign-${name}`] = sprite(190, 190, [circle(0, 0, 72, { color: colors.cream, light: 8, shadow: 7 }), circle(0, 0, 62, { fill: color.light, opacity: 0.45 }), icon(sign, 0, 0, 88)]);
  for (const tool of tools) pictures[tool] = prop(tool, 180);
}

pictures.shutter = sprite(480, 490, shutter());
pictures["bird-house"] = sprite(360, 400, birdHouse());
// The head comes after the shank and covers its upper end: the shank begins at -30, the head
// reaches from -44 to -24.
pictures.nail = sprite(50, 110, [box(-7, -30, 14, 74, { corner: 5, color: steel, light: 4 }), ellipse(0, -34, 21, 10, { color: steel, light: 4, shadow: 3 })]);
pictures.robot = sprite(600, 740, robot());

pictures.icon = prop("toolbox", 150);
// Its backdrop is taken from the finished bazaar, so this has to run after the table above is
// built.
pictures.banner = banner(
  [
    portrait(150, 420, "fireman", { size: 0.94, feeling: "glad" }),
    portrait(330, 424, "doctor", { size: 0.94, feeling: "glad" }),
    mascot(530, 386, 270, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.bazaar, 400, 100, 960) },
);

export default pictures;

/** In the form of the arch that it shuts. */
function shutter() {
  // Matches the opening that arch() draws at inset 38: half as wide as 262 - 38 = 224, and 242
  // high from the shoulder to the tip, here 14 + 228, there 400 - 158. Whoever changes one has to
  // change the other.
  const outline = "M-224 230V14C-224 -116 -120 -146 0 -228C120 -146 224 -116 224 14V230Z";
  // The slats are 460 wide and the arch 448, so the outline serves a second time, as their clip;
  // without it they would stick out, most of all near the tip. The last pair lies at 210 and 217,
  // just above the lower edge at 230. The handle stands outside the group and covers the slats.
  return [
    shape(outline, { color: steel, light: 8, shadow: 6 }),
    group(Array.from({ length: 13 }, (_, i) => [box(-230, -222 + i * 36, 460, 5, { fill: "#565E80", opacity: 0.45 }), box(-230, -215 + i * 36, 460, 6, { fill: "#FFFFFF", opacity: 0.4 })]), { clip: outline }),
    box(-62, 120, 124, 30, { corner: 15, color: colors.saffron, light: 7, shadow: 5 }),
  ];
}

function birdHouse() {
  // The roof follows the walls and hides their upper edge: they begin at -70, and it reaches down
  // to -22 and 44 pixels or more past them on both sides.
  return [
    box(-108, -70, 216, 230, { corner: 18, color: wood, light: 11, shadow: 9 }),
    [-30, 40, 104].map((y) => line(`M-96 ${y}h192`, 4, { color: "#5B3438", opacity: 0.35 })),
    circle(0, 34, 50, { fill: "#3A2458", light: { depth: -9, rim: 0.25, shade: 0.6 } }),
    line("M0 106v34", 13, { color: wood.base }),
    shape("M-152 -44L0 -172L152 -44Q156 -22 130 -22H-130Q-156 -22 -152 -44Z", { color: colors.red, light: 11, shadow: 8 }),
    star(0, -76, 26),
  ];
}

/** Everybody's tools, put together with more joy than plan. */
function robot() {
  // The icon is drawn around 0, 0 and only the group is moved, so that a tool turns about its own
  // middle.
  const tool = (name, x, y, size, turn = 0) => group(icon(name, 0, 0, size), { at: [x, y], turn });
  // Parts overlap so that no joint shows: the legs start at 150 inside a body that ends at 166,
  // and the neck runs from -96 to -50, between a head that ends at -84 and a body that begins at
  // -60. Arms and legs come before the body, which covers their inner ends. Both pupils are
  // shifted the same way, so the eyes look in one direction.
  return [
    contactShadow(0, 312, 170, 18, { opacity: 0.4 }),
    [-70, 70].map((x) => [box(x - 17, 150, 34, 120, { corner: 12, color: steel, light: 6 }), tool("thread", x, 272, 104)]),
    tool("wrench", -196, 20, 170, 30),
    tool("spoon", 196, 10, 180, -64),
    box(-128, -60, 256, 226, { corner: 44, color: colors.red, light: 14, shadow: 9 }),
    box(-90, -20, 180, 120, { corner: 24, color: colors.cream, light: 7 }),
    tool("stethoscope", 0, 40, 108),
    [-98, 98].map((x) => circle(x, -30, 11, { color: steel, light: 4 })),
    box(-22, -96, 44, 46, { corner: 10, color: steel, light: 5 }),
    box(-122, -252, 244, 168, { corner: 46, color: steel, light: 13, shadow: 8 }),
    [-146, 146].map((x) => box(x - 24, -196, 48, 30, { corner: 13, color: steel, light: 5 })),
    box(-136, -268, 272, 32, { corner: 16, color: steel, light: 7 }),
    tool("police-car-light", 0, -296, 92),
    [-52, 52].map((x) => [circle(x, -176, 33, { fill: "#FFFFFF", light: -3 }), circle(x + 5, -172, 17, { fill: "#2B2347" }), circle(x + 10, -180, 6, { fill: "#FFFFFF" })]),
    line("M-44 -122Q0 -92 44 -122", 11, { color: "#565E80" }),
  ];
}

function courses() {
  // Twenty rows of 40 reach 800, a little under the floor that begins at 762. Odd rows move half a
  // brick to the left, which is why there are 21 in a row: the twentieth would end at 1869, short
  // of the right edge at 1920.
  return Array.from({ length: 20 }, (_, row) =>
    Array.from({ length: 21 }, (_, i) => box(i * 96 - (row % 2) * 48 + 2, row * 40 + 2, 91, 35, { corner: 5, fill: ["#DE9872", "#D48A68", "#E2A27C"][(i * 5 + row * 3) % 3], opacity: 0.8 })));
}

function arch(x) {
  // The inset draws in the sides and lowers the tip, while shoulders and feet keep their height.
  // With x = 430 and inset 38 the opening runs from 206 to 654.
  const outline = (inset) => `M${x - 262 + inset} 780V${400}C${x - 262 + inset} 270 ${x - 120} 220 ${x} ${120 + inset}C${x + 120} 220 ${x + 262 - inset} 270 ${x + 262 - inset} 400V780Z`;
  // The three outlines go from large to small, each leaving a rim of the one before: 16 pixels of
  // turquoise, then 22 of brick. The outer wares hang 50 lower than the inner ones, as the arch
  // falls away there, and each string ends 7 pixels inside the box of its icon.
  return [
    shape(outline(0), { color: colors.turquoise, light: 10, shadow: 8 }),
    shape(outline(16), { color: brick, light: 6 }),
    shape(outline(38), { fill: gradient(["#3A2458", "#6A3F78", "#A8626E"]), light: { depth: -16, rim: 0.2, shade: 0.7 } }),
    glow(x, 420, 230, { color: "#FFCF8A", strength: 0.8 }),
    [-150, -50, 50, 150].map((at, i) => [line(`M${x + at} ${250 + Math.abs(at) * 0.5}q2 24 0 44`, 4, { color: "#5B3438" }), icon(["red-paper-lantern", "teapot", "amphora", "red-paper-lantern"][i], x + at, 318 + Math.abs(at) * 0.5, 62)]),
  ];
}

/** Ribs of the roof, far above. */
function vault() {
  // The wall begins at 0, so this shape alone fills the picture above it. Its points come down at
  // 60, 740 and 1430, the middle one halfway between the arches at 430 and 1050. The ribs meet at
  // 176, 14 above each point, and so stay on the vault.
  return [
    shape("M-20 -380H1940V70Q1640 30 1430 190Q1240 20 1050 20Q860 20 740 190Q620 20 430 20Q200 20 60 190Q20 120 -20 110Z", { color: shade, light: 16 }),
    [740, 1430, 60].map((x) => [0, 1, 2].map((i) => line(`M${x - 525 + i * 80} -380L${x - 120 + i * 30} -20Q${x - 30 + i * 10} 60 ${x} 176`, 6, { color: "#B79AD2", opacity: 0.4 }))),
  ];
}

function floor() {
  // The rows of slabs grow towards the viewer. Each height is the step to the next row less a
  // joint of 5, as in 800 - 762 - 5 = 33, so a moved row needs a new height as well.
  return [
    box(0, 762, 1920, 330, { fill: gradient(["#7E5A8E", "#9C7296", "#B78A9C"]) }),
    [762, 800, 852, 924, 1016].map((y, row) => Array.from({ length: 14 }, (_, i) => box(i * 160 - (row % 2) * 80 - 40, y + 3, 154, [33, 47, 67, 87, 80][row], { corner: 8, fill: "#FFFFFF", opacity: 0.05 + ((i + row) % 3) * 0.03 }))),
    // The runner where the tools lie.
    once(shape("M70 812H1490L1540 1012H20Z", { color: fourTones("#E0506A", "#B8324E", "#8A2144", "#5A1636"), light: 7, shadow: 8 })),
    once(shape("M104 828H1456L1494 996H66Z", { fill: "#F3C06A" })),
    once(shape("M116 834H1444L1480 990H80Z", { fill: gradient(["#F2DDB4", "#FBEBCB"]) })),
    once(Array.from({ length: 5 }, (_, i) => shape(`M${274 + i * 232} 912l22 -34l22 34l-22 34Z`, { fill: ["#D9604F", "#3FA6A0"][i % 2], opacity: 0.5 }))),
  ];
}

function goods() {
  // Only x is free: the foot stays at 770, just over the floor's upper edge. The rim comes last
  // and hides the seam at 672 between sack and filling.
  const sack = (x, color) => [shape(`M${x - 52} 770Q${x - 66} 690 ${x - 44} 668H${x + 44}Q${x + 66} 690 ${x + 52} 770Z`, { color: fourTones("#F2DDB8", "#DDBB8A", "#B98E66", "#7E5A4A"), light: 9 }), shape(`M${x - 46} 672Q${x} 610 ${x + 46} 672Z`, { color, light: 7 }), ellipse(x, 672, 50, 12, { color: fourTones("#F2DDB8", "#DDBB8A", "#B98E66", "#7E5A4A"), light: 4 })];
  return [
    contactShadow(740, 772, 120, 12),
    sack(690, colors.saffron),
    sack(792, colors.red),
    sack(76, fourTones("#D2F0A0", "#8FC65A", "#5C9648", "#3C6A42")),
    contactShadow(1490, 774, 190, 12),
    [[1340, 560, colors.blue], [1398, 530, colors.red], [1456, 566, colors.green]].map(([x, y, color]) => [box(x - 26, y, 52, 214, { corner: 24, color, light: 9 }), [30, 60, 150, 180].map((at) => box(x - 26, y + at, 52, 9, { fill: "#FFE9B0", opacity: 0.8 }))]),
    box(1600, 640, 330, 130, { corner: 12, color: wood, light: 8 }),
    once(icon("amphora", 1660, 590, 110)),
    once(icon("teapot", 1776, 600, 90)),
    once(icon("crystal-ball", 1870, 598, 90)),
  ];
}

function counter(color) {
  // The ledge comes last, because it covers the upper edge of the front at -74 and the tops of the
  // battens at -62.
  return [
    contactShadow(4, 108, 226, 14, { opacity: 0.45 }),
    shape("M-216 -74H216L204 102H-204Z", { color, light: 12 }),
    [-150, -84, 84, 150].map((x) => box(x - 4, -62, 8, 156, { corner: 4, fill: color.edge, opacity: 0.35 })),
    box(-232, -98, 464, 36, { corner: 17, color: wood, light: 8, shadow: 7 }),
  ];
}

function carBack() {
  // Laid on the same middle as carFront(), it ends at 60, behind a front that reaches from -36 to
  // 92, so its lower edge stays hidden.
  return [
    box(-110, -130, 200, 190, { corner: 40, color: fourTones("#FFC6DC", "#F777A8", "#D0468A", "#8E2C68"), light: 12 }),
    [-60, 0, 54].map((x) => circle(x, -60, 8, { fill: "#FFFFFF" })),
  ];
}

/** Everybody has given something to it. */
function carFront() {
  // Handed straight to map, which also passes an index and the array, so a second parameter here
  // would receive 0 and 1.
  const wheel = (x) => [circle(x, 96, 58, { color: fourTones("#6A5C80", "#453A5C", "#2F2743", "#1E182E"), light: 9 }), circle(x, 96, 26, { color: colors.saffron, light: 5 }), star(x, 96, 15)];
  return [
    contactShadow(0, 148, 270, 14, { opacity: 0.45 }),
    shape("M-280 70V0Q-276 -34 -236 -36H96Q130 -80 200 -70Q278 -56 284 20V74Q284 92 262 92H-258Q-280 92 -280 70Z", { color: colors.red, light: 18 }),
    group(icon("ladder", 0, 0, 150), { at: [-206, -70], turn: 42 }),
    icon("police-car-light", 196, -100, 82),
    heart(-30, 26, 30),
    group(icon("adhesive-bandage", 0, 0, 92), { at: [96, 22], turn: -14 }),
    box(-214, 4, 84, 58, { corner: 12, color: colors.turquoise, light: 5 }),
    line("M-214 12l-10 0M-214 34l-10 2M-130 14l10 0M-130 40l10 2M-196 4l0 -9M-160 4l2 -9M-190 62l0 9M-152 62l0 9", 5, { color: "#FFFFFF" }),
    circle(262, 20, 24, { color: fourTones("#FFFFFF", "#FFF3B0", "#FFD35A", "#C98A2A"), light: 6 }),
    [-168, 170].map(wheel),
  ];
}
