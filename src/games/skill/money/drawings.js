// The money game: the counter of a little bank, emerald and brass, with a pig that saves.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   bank                960, 540     wall, window at 1290, 300, counter from 650
//   till                400, 470 and 840, 470; the clip for its example note is 190 above it
//   note-*              190, 470, 750, 1030 in two rows, 800 and 960, or on the rack at 625, 868
//   pig                1270, 560     on the counter; the kite comes at the end
import {
  archOutline,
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
  group,
  heartOutline,
  line,
  mascot,
  once,
  shape,
  signs,
  sprite,
  starOutline,
} from "#art";

/**
 * The tones must stand above pictures: the drawing functions below are hoisted, constants are not,
 * and tillFront() already needs emerald while pictures is being built.
 */
const emerald = fourTones("#7BE0AE", "#1E9C73", "#0F6E5A", "#094843");
const brass = fourTones("#FFF2B0", "#F2C14E", "#C98A2F", "#8A5724");
const wood = fourTones("#C98D5E", "#9A5D3C", "#703F30", "#4A2828");
const rosy = fourTones("#FFE0E6", "#FFACBD", "#F07C9A", "#BB4B72");
const night = fourTones("#8C86B0", "#4B4470", "#332D54", "#1F1A38");
const orange = fourTones("#FFC48A", "#FF8B2E", "#E2601C", "#A33F18");

/**
 * A crescent open to the right: a large arc runs round the left side, and a flatter one of 0.95 r
 * bows back inside it. The two ends lie about 1.7 r apart, so the inner radius can't go below 0.85
 * r; SVG would enlarge it again.
 */
const moon = (x, y, r) => `M${x + r * 0.2} ${y - r}A${r} ${r} 0 1 0 ${x + r * 0.9} ${y + r * 0.55}A${r * 0.95} ${r * 0.95} 0 0 1 ${x + r * 0.2} ${y - r}Z`;
const sunny = (x, y, r) => circleOutline(x, y, r * 0.9);

// Each colour has its own sign, so that no child is shut out.
const notes = {
  Red: [colors.red, signs.red],
  Blue: [colors.blue, signs.blue],
  Green: [colors.green, signs.green],
  Orange: [orange, sunny],
  Yello: [fourTones("#FFF6A0", "#FFDD3C", "#EDB41F", "#B07F1A"), (x, y, r) => starOutline(x, y + 3, r * 1.15)],
  Black: [night, moon],
};

const sleepy = fourTones("#EAF3EE", "#CFE0D8", "#A9C3B9", "#7E9C92");

/**
 * The backdrop is drawn from its upper left corner, each sprite around its own middle at 0, 0. A
 * sprite's size has to leave room for its outline: a note is 244 by 132 in 270 by 160, which
 * leaves 13 and 14 on each side.
 */
const pictures = {
  bank: backdrop([
    box(0, 0, 1920, 700, { fill: gradient(["#0C5D50", "#178468", "#3CB287"], [0, 0], [0.6, 1]) }),
    Array.from({ length: 13 }, (_, i) => box(i * 160 - 20, 0, 80, 700, { fill: "#0A4D45", opacity: 0.16 })),
    glow(620, 160, 900, { color: "#FFE9A8", strength: 0.5 }),
    once(grille(90, 70, 1060, 560)),
    once(window(1300, 44, 330, 560)),
    box(-20, 640, 1960, 60, { corner: 14, color: wood, light: 10, shadow: 14 }),
    box(0, 696, 1920, 400, { fill: gradient(["#2BA27A", "#178468", "#0F6A57"]) }),
    box(0, 696, 1920, 30, { fill: "#053B38", opacity: 0.4, blur: 10 }),
    box(30, 724, 1860, 330, { corner: 44, fill: "#FFFFFF", opacity: 0.07 }),
    box(36, 730, 1848, 318, { corner: 40, fill: "#148063" }),
  ]),
  "till-back": sprite(430, 340, tillBack()),
  "till-front": sprite(430, 190, tillFront()),
  rack: sprite(1290, 430, rack()),
  pig: sprite(340, 344, pig()),
  kite: sprite(420, 560, kite()),
  coin: sprite(70, 70, [circle(0, 0, 28, { color: brass, light: 6 }), shape(heartOutline(0, 2, 13), { color: brass, light: -3 })]),
};

// The keys of notes become picture names, and the banner looks up note-Red, note-Blue and
// note-Yello by exactly these, so a key can't be renamed here alone.
for (const [name, [color, sign]] of Object.entries(notes)) pictures[`note-${name}`] = sprite(270, 160, note(color, sign));

// Adds to the same object after the loop, so a colour called "asleep" or "joke" would be
// overwritten here.
Object.assign(pictures, {
  "big-coin": sprite(150, 150, [circle(0, 0, 62, { color: brass, light: 10, shadow: 6 }), line(circleOutline(0, 0, 49), 5, { color: brass.deep }), shape(heartOutline(0, 4, 27), { color: brass, light: -4 })]),
  // Its back: nobody needs it today.
  "note-asleep": sprite(270, 160, [
    box(-122, -66, 244, 132, { corner: 16, color: sleepy, light: 6, shadow: 4 }),
    line(boxOutline(-106, -51, 212, 102, 10), 5, { color: sleepy.deep, opacity: 0.5 }),
    [-30, 30].map((x) => line(`M${x - 15} -6q15 14 30 0`, 6, { color: "#6E7F7A" })),
    line("M-9 24q9 7 18 0", 5, { color: "#6E7F7A" }),
  ]),
  "note-joke": sprite(270, 160, [
    box(-122, -66, 244, 132, { corner: 16, color: colors.cream, light: 8, shadow: 7 }),
    line("M-108 -50L-60 -44L-8 -52L50 -45L108 -51V48L56 53L0 46L-60 53L-108 47Z", 6, { color: "#F0446A" }),
    [[-34, 17], [30, 24]].map(([x, r]) => [circle(x, -18, r, { fill: "#FFFFFF", light: 3 }), circle(x + 5, -14, r * 0.45, { fill: "#2B2347" })]),
    shape("M-2 10C-20 0 -56 2 -66 26C-40 24 -20 34 -2 20C16 34 36 24 62 26C52 2 16 0 -2 10Z", { fill: "#5A3A2A", light: 3 }),
    line("M-20 40Q0 52 22 38", 6, { color: "#D8365F" }),
  ]),
  "paper-hat": sprite(260, 190, [
    shape("M-112 70L0 -84L112 70Q0 44 -112 70Z", { color: colors.cream, light: 10 }),
    shape("M-120 78Q0 46 120 78L104 34Q0 8 -104 34Z", { color: colors.cream, light: 7, shadow: 4 }),
    line("M-96 48Q0 22 96 48", 6, { color: "#F0446A" }),
    [-22, 22].map((x) => circle(x, -10, 9, { fill: "#2B2347" })),
  ]),
  "coin-sea": sprite(1960, 800, coinSea(), { bleeds: true, scale: 0.5 }),
});

// Draws the pig anew instead of copying its picture; at 0.42 its 340 by 344 become about 143 by
// 144, which fits into 150.
pictures.icon = sprite(150, 150, group(pig(), { scale: 0.42 }));
// Has to come after the loop, as it copies finished pictures.
pictures.banner = banner(
  [
    copyOf(pictures["note-Red"], 130, 110, 190, { turn: -12 }),
    copyOf(pictures["note-Blue"], 210, 180, 190, { turn: 6 }),
    copyOf(pictures["note-Yello"], 120, 262, 190, { turn: -5 }),
    copyOf(pictures.pig, 372, 240, 220),
    mascot(560, 388, 240, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.bank, 400, 180, 960) },
);

export default pictures;

/**
 * The frame stands out 20 at the top and sides but 40 at the bottom. For the bank that is 70 + 560
 * + 40 = 670, behind the counter's edge, which begins at 640 and is drawn later.
 */
function grille(x, y, width, height) {
  const pane = boxOutline(x, y, width, height, 60);
  // Bars stand 88 apart, and each ring sits midway between two: bar centres at x + 44 and x + 132,
  // ring at x + 88. Their numbers, 12 and 11, are fixed, so another width needs other counts. The
  // crossbar comes last and covers the lowest 10 of the bars.
  return [
    shape(boxOutline(x - 20, y - 20, width + 40, height + 60, 70), { color: wood, light: 14, shadow: 12 }),
    shape(pane, { fill: gradient(["#0E4E4A", "#135E55", "#1C7D68"]), light: { depth: -16, rim: 0.2, shade: 0.6 } }),
    group(
      [
        Array.from({ length: 12 }, (_, i) => box(x + 40 + i * 88, y, 8, 150, { color: brass })),
        Array.from({ length: 11 }, (_, i) => line(circleOutline(x + 88 + i * 88, y + 74, 30), 7, { color: brass.base })),
        box(x, y + 140, width, 16, { color: brass, light: 4 }),
      ],
      { clip: pane, opacity: 0.85 },
    ),
  ];
}

/**
 * In this module the name means this function, not a browser's global window. The hills run 20
 * past the glass on both sides, and the clip cuts them to the arch.
 */
function window(x, y, width, height) {
  const arch = archOutline(x, y, width, height);
  return [
    shape(archOutline(x - 30, y - 36, width + 60, height + 50), { color: wood, light: 12, shadow: 10 }),
    shape(arch, { fill: gradient(["#59B8F0", "#A6E0FA", "#E9FAFF"]), light: { depth: -14, rim: 0.3, shade: 0.4 } }),
    group([cloud(x + 100, y + 260, 0.62), cloud(x + 260, y + 400, 0.5), shape(`M${x - 20} ${y + height}V${y + 500}Q${x + 90} ${y + 440} ${x + 190} ${y + 506}T${x + width + 20} ${y + 480}V${y + height}Z`, { color: colors.green, light: 10 })], { clip: arch }),
  ];
}

/**
 * Calls sign five times, as sign(x, y, r) with radius 27 or 11, so every sign in notes has to take
 * these three and return an outline that scales with r. The colour must be a set of tones, since
 * color.light is read too.
 */
function note(color, sign) {
  return [
    box(-122, -66, 244, 132, { corner: 16, color, light: 8, shadow: 7 }),
    line(boxOutline(-106, -51, 212, 102, 10), 5, { color: color.light, opacity: 0.9 }),
    ellipse(0, 0, 56, 44, { color: colors.cream, light: 5 }),
    shape(sign(0, 0, 27), { color, light: 5 }),
    [-84, 84].map((x) => [shape(sign(x, -22, 11), { fill: color.light }), shape(sign(x, 24, 11), { fill: color.light })]),
  ];
}

function tillBack() {
  return [
    contactShadow(0, 138, 190, 14, { opacity: 0.5 }),
    box(-200, -120, 400, 256, { corner: 30, color: wood, light: 14 }),
    box(-176, -98, 352, 216, { corner: 20, fill: gradient(["#2A1A1E", "#4A2E2C"]), light: { depth: -14, rim: 0.2, shade: 0.7 } }),
  ];
}

/**
 * At 408 it is wider than the back's 400 and juts out 4 on either side. Being a picture of its
 * own, it can be layered apart from the back.
 */
function tillFront() {
  return [
    box(-204, -78, 408, 160, { corner: 30, color: emerald, light: 14 }),
    line(boxOutline(-184, -58, 368, 120, 20), 7, { color: brass.base }),
    circle(0, 2, 34, { color: brass, light: 8 }),
    box(-8, -16, 16, 36, { corner: 8, fill: "#5B3A1C" }),
  ];
}

/** Money that has been washed has to dry. */
function rack() {
  // One bar with two pegs for each note, 70 to either side of its middle. The four middles are the
  // note columns seen from the rack: 190 - 625 = -435, and so on to 1030 - 625 = 405. If the
  // columns move, these must too. The upper pegs reach down to 868 - 150 + 32 = 750, over a note
  // whose top edge is at 800 - 66 = 734.
  const bar = (y) => [
    box(-610, y, 1220, 14, { corner: 7, color: brass, light: 4 }),
    [-435, -155, 125, 405].map((x) => [x - 70, x + 70].map((peg) => box(peg - 8, y - 14, 16, 46, { corner: 6, color: peg % 4 ? colors.red : colors.saffron, light: 4 }))),
  ];
  return [[-600, 600].map((x) => [box(x - 12, -190, 24, 380, { corner: 12, color: wood, light: 7 }), ellipse(x, 190, 34, 12, { color: wood, light: 4 })]), bar(-150), bar(18)];
}

/**
 * Order matters: legs and tail come before the body, which hides where they join it. The legs end
 * at 142 and the body at 126, so 16 of them show.
 */
function pig() {
  return [
    contactShadow(4, 140, 120, 13, { opacity: 0.45 }),
    [-74, -30, 40, 80].map((x) => box(x - 20, 86, 42, 56, { corner: 16, color: rosy, light: 6 })),
    line("M132 4C160 -14 160 26 138 22S142 -20 158 -14", 9, { color: rosy.deep }),
    ellipse(6, 14, 138, 112, { color: rosy, light: 24 }),
    shape("M-78 -66Q-112 -124 -60 -122Q-30 -112 -34 -74Z", { color: rosy, light: 7 }),
    shape("M16 -82Q18 -138 62 -118Q78 -96 56 -60Z", { color: rosy, light: 7 }),
    ellipse(-54, 22, 50, 38, { color: fourTones("#FFD0DA", "#FF93AB", "#E6668A", "#AE3F66"), light: 9 }),
    [-70, -38].map((x) => ellipse(x, 22, 8, 13, { fill: "#9C3560" })),
    [-98, -4].map((x) => [ellipse(x, -22, 11, 14, { fill: "#2B2347" }), circle(x + 4, -28, 4.5, { fill: "#FFFFFF" })]),
    line("M-76 68Q-52 84 -28 68", 7, { color: "#9C3560" }),
    box(66, -92, 66, 14, { corner: 7, turn: 26, fill: "#7A2B52", light: { depth: -4, rim: 0.3, shade: 0.6 } }),
    shape(heartOutline(74, 30, 26), { color: colors.cream, light: 5 }),
  ];
}

/** What all the money was saved for. */
function kite() {
  // The four panels meet at 0, -90, and the two spars below cover their seams: one from -262 to
  // 90, the other centred on -90. Whoever moves a corner has to move the spars along.
  const quarter = (path, color) => shape(path, { color, light: 9 });
  return [
    line("M0 40Q-60 130 10 190T-10 270", 6, { color: "#FFF4D6" }),
    [[-26, 120, colors.red], [6, 186, colors.blue], [-4, 246, colors.saffron]].map(([x, y, color]) => [shape(`M${x} ${y}L${x - 34} ${y - 20}V${y + 20}Z`, { color, light: 3 }), shape(`M${x} ${y}L${x + 34} ${y - 20}V${y + 20}Z`, { color, light: 3 })]),
    quarter("M0 -262L-158 -90L0 -90Z", colors.red),
    quarter("M0 -262L158 -90L0 -90Z", colors.saffron),
    quarter("M-158 -90L0 90V-90Z", colors.blue),
    quarter("M158 -90L0 90V-90Z", colors.green),
    box(-5, -262, 10, 352, { corner: 5, color: colors.cream }),
    box(-158, -95, 316, 10, { corner: 5, color: colors.cream }),
    [-44, 44].map((x) => circle(x, -110, 10, { fill: "#2B2347" })),
    line("M-26 -62Q0 -38 26 -62", 8, { color: "#2B2347" }),
  ];
}

/**
 * The gradient body fills what the coins leave open. Each T mirrors the control point before it,
 * so crests and troughs take turns, about 490 apart.
 */
function coinSea() {
  return [
    shape("M-990 -330Q-740 -380 -490 -330T0 -330T490 -330T990 -330V420H-990Z", { fill: gradient(["#F2C14E", "#C98A2F"]) }),
    Array.from({ length: 8 }, (_, row) =>
      Array.from({ length: 27 }, (_, i) => {
        // Odd rows are shifted by 38, half a step, like bricks. Coins 92 wide at steps of 76 and
        // 84 overlap, so few gaps remain.
        const x = -980 + i * 76 + (row % 2) * 38;
        // The sine follows the body's waves: at x = 245 it lifts a coin by 24, at -245 it lowers
        // it by as much. The last term adds 0, 10, 20, 5, 15 in turn, so that rows look heaped.
        const y = -336 + row * 84 - 24 * Math.sin((x / 245) * Math.PI * 0.5) + ((i * 7) % 5) * 5;
        // The turn is reckoned from i and row, not drawn by chance, so each build gives the same
        // picture. It stays between -25 and 24 degrees: i = 2 in row 1 gives 85 % 50 - 25 = 10.
        return group([circle(0, 0, 46, { color: brass, light: 7 }), shape(heartOutline(0, 3, 19), { color: brass, light: -3 })], { at: [x, y], turn: (i * 37 + row * 11) % 50 - 25 });
      }),
    ),
  ];
}
