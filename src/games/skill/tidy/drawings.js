// The tidy-up game: a child's room at bedtime, and a chest with two large drawers.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   room                960, 540     far and middle: wall with stars, window with the moon, bed, carpet
//   chest               700, 520     its two drawers stand open at 450 and 950, 560
//   drawer-front        in front of what lies in it; label-toys and label-things on it
//   lamp               1330, 330     a star that glows
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  floor,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  mascot,
  once,
  shape,
  sprite,
  star,
} from "#art";

/**
 * Draws the bedroom, the chest with its parts and the things to be tidied up, all while the module
 * loads, and exports them by name together with the two lists of names. The literal calls
 * functions that stand further down; they are hoisted, but the palettes they read must already be
 * set, so these come first. Loops then add the sleepy animals and one picture for each listed
 * name, and the banner follows because it copies some of them. Later entries in a picture lie in
 * front of earlier ones.
 */
const lilac = fourTones("#C9BFF2", "#9A8EDB", "#6E63B4", "#46407F");
const white = fourTones("#FFFFFF", "#F3EEFF", "#D5CBF2", "#9C90CC");
const honey = fourTones("#FFE3A8", "#F7BE6E", "#D98F4E", "#95593F");

/**
 * Each name is both the icon to draw and the key of its picture, so it must differ from the other
 * keys, or the loop below would overwrite them. The banner needs teddy-bear and socks to stay
 * listed.
 */
export const toys = ["teddy-bear", "yo-yo", "soccer-ball", "robot", "drum", "kite", "nesting-dolls"];
export const things = ["socks", "toothbrush", "t-shirt", "glasses", "books", "scarf", "billed-cap"];

/**
 * In the room the glow at 1330, 330 belongs to the lamp, a picture of its own, and must move with
 * it. The wall reaches down to 960 and the floor starts at 930, so no gap can show between them.
 */
const pictures = {
  room: backdrop([
    box(0, 0, 1920, 960, { fill: gradient(["#5A55A8", "#7D74C8", "#A79BE0"]) }),
    Array.from({ length: 40 }, (_, i) => star(60 + ((i * 251) % 1840), 50 + ((i * 173) % 780), 9 + (i % 3) * 3, { opacity: 0.3 })),
    once(windowToNight(1620, 300)),
    glow(1330, 330, 560, { color: "#FFE8B0", strength: 0.55 }),
    bed(),
    floor(0, 930, 1920, 160, { color: fourTones("#D7BFE0", "#AF93C8", "#836AA6", "#54447A") }),
    once(ellipse(700, 1000, 690, 74, { color: fourTones("#FFD5E2", "#F59CBC", "#CB6796", "#864070"), light: 9 })),
    once(ellipse(700, 1000, 610, 56, { fill: "#FFE9F0", opacity: 0.35 })),
  ]),
  chest: sprite(1240, 820, chest()),
  "drawer-front": sprite(560, 290, drawer()),
  "label-toys": sprite(190, 190, label("teddy-bear")),
  "label-things": sprite(190, 190, label("t-shirt")),
  lamp: sprite(280, 280, [glow(0, 0, 136, { color: "#FFF3C0", strength: 0.9 }), star(0, 0, 70), [-20, 20].map((x) => circle(x, -4, 7, { fill: "#7A4B3A" })), line("M-14 14q14 14 28 0", 6, { color: "#7A4B3A" })]),
  dark: backdrop(box(0, 0, 1920, 1080, { fill: "#1C1A4A", opacity: 0.5 }), { scale: 0.1 }),
  // Light, for it flies in the dark.
  note: sprite(70, 70, [
    line("M-9 16V-20L20 -27V9", 6, { color: "#FFE9A8" }),
    ellipse(-15, 17, 10, 8, { color: colors.saffron, light: 3, turn: -20 }),
    ellipse(14, 10, 10, 8, { color: colors.saffron, light: 3, turn: -20 }),
  ]),
};

// The head sits 26 below the middle to make room for the cap: at a size of 160 it begins at -54,
// which is where the bear's cap has its middle. The panda's sits 8 lower, the rabbit's 40 lower.
for (const [name, animal] of Object.entries({ bear: "teddy-bear", rabbit: "rabbit-face", panda: "panda" })) {
  pictures[`sleepy-${name}`] = sprite(200, 240, [icon(animal, 0, 26, 160), group(nightcap(), { at: [name === "rabbit" ? 0 : 6, name === "bear" ? -54 : name === "rabbit" ? -14 : -46], scale: 0.62 })]);
}
pictures.pillow = sprite(580, 420, pillow());
// Each T mirrors the control point before it, which makes the hem wave: 480, 320 bends the first
// piece up, its mirror 280, 380 the next one down. The rod comes last and covers the sheet's upper
// edge at -360.
pictures.screen = sprite(1260, 860, [
  shape("M-590 -360H590L574 350Q480 320 380 350T190 350T0 350T-190 350T-380 350T-574 350Z", { color: fourTones("#FFFDF2", "#FFF3D0", "#F3D9A4", "#B8956C"), light: 14, shadow: 16 }),
  glow(0, -10, 330, { color: "#FFFFFF", strength: 0.9 }),
  box(-606, -384, 1212, 36, { corner: 17, color: honey, light: 7 }),
]);
pictures["fallen-star"] = sprite(300, 300, [glow(0, 0, 145, { color: "#FFF3C0", strength: 0.8 }), star(0, 0, 92), [-26, 26].map((x) => line(`M${x - 10} -4q10 9 20 0`, 6, { color: "#7A4B3A" })), line("M-12 18q12 11 24 0", 6, { color: "#7A4B3A" })]);

for (const name of [...toys, ...things]) pictures[name] = sprite(190, 190, icon(name, 0, 0, 170));

pictures.icon = sprite(150, 150, icon("teddy-bear", 0, 0, 146));
// Must run after the loop over toys and things. The bear is listed before the drawer front and
// looks out from behind it; the socks come after and hang over theirs.
pictures.banner = banner(
  [
    copyOf(pictures.chest, 250, 220, 470),
    copyOf(pictures["teddy-bear"], 150, 170, 100),
    copyOf(pictures["drawer-front"], 150, 248, 200),
    copyOf(pictures["drawer-front"], 352, 248, 200),
    copyOf(pictures.socks, 352, 330, 90),
    mascot(556, 388, 250, { outfit: "Sleep", face: "laughing" }),
  ],
  { behind: copyOf(pictures.room, 330, 150, 980) },
);

export default pictures;

function nightcap() {
  const cloth = fourTones("#A9C8FF", "#5F8DEB", "#4267C4", "#2B3F86");
  return [
    shape("M-92 44C-88 -40 -20 -96 60 -70C110 -54 128 0 122 34C104 -4 92 -14 78 -16C96 10 96 30 92 44Z", { color: cloth, light: 12 }),
    [[-40, 0], [16, -34], [30, 14]].map(([x, y]) => star(x, y, 15)),
    box(-102, 30, 204, 40, { corner: 20, color: white, light: 7 }),
    circle(122, 44, 22, { color: white, light: 6 }),
  ];
}

/**
 * The control points pull the sides in and push top and bottom out: halfway down, the left edge is
 * at -218 instead of -240, and halfway across, the upper one at -173 instead of -150. So the
 * corners stick out.
 */
function pillow() {
  return [
    shape("M-240 -150Q0 -196 240 -150Q196 0 240 150Q0 196 -240 150Q-196 0 -240 -150Z", { color: white, light: 30, shadow: 16 }),
    [[-110, -50], [90, -70], [0, 40], [-130, 80], [130, 70]].map(([x, y]) => star(x, y, 30, { opacity: 0.85 })),
    [-50, 50].map((x) => line(`M${x - 22} -12q22 17 44 0`, 9, { color: "#7A6AA8" })),
  ];
}

/**
 * Draws straight into the room around x, y. pane is both the glass and the clip that holds moon
 * and stars inside it; the bar comes after them, since it crosses the moon.
 */
function windowToNight(x, y) {
  const pane = boxOutline(x - 130, y - 160, 260, 320, 120);
  return [
    box(x - 156, y - 186, 312, 372, { corner: 140, color: white, light: 10 }),
    shape(pane, { fill: gradient(["#1E2368", "#3A3F9A", "#6C62C4"]), light: { depth: -10, rim: 0.2, shade: 0.6 } }),
    group([circle(x + 30, y - 40, 52, { color: fourTones("#FFFDEB", "#FFEFBF", "#F4D188", "#B5874E"), light: 8 }), [[-80, -90], [-60, 30], [70, 80], [-10, 110], [-90, 90]].map(([a, b]) => circle(x + a, y + b, 4, { fill: "#FFFFFF" }))], { clip: pane }),
    box(x - 7, y - 172, 14, 344, { corner: 6, color: white, light: 3 }),
    box(x - 170, y + 176, 340, 30, { corner: 13, color: white, light: 6 }),
  ];
}

/**
 * Uses the room's own pixels. The bed ends at 1960, beyond the room's 1920, so it runs out of the
 * picture on the right.
 */
function bed() {
  return [
    contactShadow(1700, 952, 330, 20),
    box(1440, 640, 520, 300, { corner: 50, color: white, light: 12 }),
    box(1440, 760, 520, 190, { corner: 40, color: lilac, light: 14 }),
    [[1500, 840], [1620, 880], [1740, 830], [1850, 890]].map(([x, y]) => star(x, y, 18, { opacity: 0.9 })),
  ];
}

/**
 * The openings lie 250 to either side, which puts them at 450 and 950 once the chest stands at
 * 700. There they span 330 to 710 in height, while a front at 560 begins at 456: the 126 between
 * is where the contents show. A front is 472 wide and overlaps its opening of 452 by 10 on each
 * side.
 */
function chest() {
  return [
    contactShadow(10, 356, 540, 24, { opacity: 0.45 }),
    [-440, 380].map((x) => box(x, 296, 60, 64, { corner: 16, color: honey, light: 6 })),
    box(-540, -300, 1080, 620, { corner: 46, color: honey, light: 20 }),
    box(-560, -330, 1120, 56, { corner: 26, color: honey, light: 10, shadow: 10 }),
    [-250, 250].map((x) => box(x - 226, -190, 452, 380, { corner: 26, fill: "#5B3554", light: { depth: -18, rim: 0.2, shade: 0.7 } })),
  ];
}

/**
 * The inner panel is 152 high, just as much as the disc of label() measures across, so a label
 * fits on it without touching the frame.
 */
function drawer() {
  return [
    box(-236, -104, 472, 208, { corner: 34, color: honey, light: 13, shadow: 18 }),
    box(-206, -76, 412, 152, { corner: 24, color: fourTones("#FFF0CC", "#FBD394", "#E6AA66", "#A66E48"), light: { depth: -6, rim: 0.4, shade: 0.3 } }),
  ];
}

function label(name) {
  return [circle(0, 0, 76, { color: white, light: 7, shadow: 6 }), icon(name, 0, 0, 104)];
}
