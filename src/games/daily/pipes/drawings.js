// A lotus lagoon at seven in the morning in July, seen from above: lotus pink, pond olive, mist.
//
//   lagoon              1920 × 1080   nothing but water, for the jetties lie anywhere on it
//   jetty-SHAPE -open    178 × 178    turns about its middle on its leaf; a cell is 162 wide, and the decks meet at its edges.
//                                     Unturned: straight runs from left to right, corner goes up and right, fork is closed above
//   heron coot turtle otter  200 × 230   each in the water, for a leaf's place; -glad has its glass
//   tray                 150 × 44     on Zumi's head; glass stands on it
//   bud bloom            120 × 110    a lotus flower asleep, and awake
//   wish                 140 × 140    lies on the jetty where somebody waits for tea
//   frog                              lives at the dead ends
import {
  backdrop, banner, box, boxOutline, circle, colors, copyOf, ellipse, fourTones, glow, gradient, group, icon, line, mascot, path, roundGradient, shape, sprite,
} from "#art";

/**
 * Palettes of four tones; the drawings take one whole as a color, or pick light, base, deep and
 * edge out of it by name. The pictures are drawn while the module loads, so these constants must
 * stand above the table of pictures: reading one that is declared later would throw.
 */
const pad = fourTones("#A9D98A", "#6DB36A", "#45905C", "#2B6650");
const rim = fourTones("#F3C3C4", "#D98C96", "#A85F72", "#6F3C55");
const wood = fourTones("#FFF0D2", "#F1CD9B", "#CF9A68", "#8A5A48");
const open = fourTones("#FFF9C9", "#FFE07A", "#FFB65C", "#D9722F");
const lotus = fourTones("#FFF0F5", "#FFB9D2", "#F27FAE", "#B74682");
const tea = fourTones("#FFC46B", "#E5802F", "#B44E22", "#7A2E1E");
const feathers = fourTones("#E3EDF8", "#AFC3DC", "#7D94BC", "#4D5F8C");
const coal = fourTones("#7C7799", "#4A4566", "#322E4C", "#1F1B33");
const shell = fourTones("#D9C97A", "#A99A4A", "#776F36", "#4B4729");
const skin = fourTones("#D6EBA0", "#A3CB6E", "#6F9F56", "#456F48");
const fur = fourTones("#D9A57A", "#A86F4D", "#7C4B3A", "#50302C");
const cream = fourTones("#FFFDF2", "#FFEFD8", "#EACBAA", "#B08B76");
const ink = "#3A2C52";
const white = "#FFFFFF";

// Where the deck of each shape leads, as a line through its middle.
const ways = {
  straight: "M-82 0H82",
  corner: "M0 -82V-26Q0 0 26 0H82",
  fork: "M-82 0H82M0 0V82",
};

/**
 * Each key also names the pictures, so heron yields heron and heron-glad. The drawing functions
 * stand further down, which works because function declarations are hoisted.
 */
const friends = { heron, coot, turtle, otter };

/**
 * Holds what a single call can draw; jetties, friends, icon and banner are added below, because
 * they come from loops or copy pictures that must exist first.
 */
const pictures = {
  lagoon: backdrop(lagoon()),
  bud: sprite(130, 130, flower(false)),
  bloom: sprite(150, 130, flower(true)),
  leaf: sprite(230, 170, [ellipse(6, 12, 96, 62, { fill: "#24503F", opacity: 0.35, blur: 8 }), shape("M0 0L-92 -18C-106 34 -40 58 16 54C86 50 112 10 92 -20C70 -54 4 -58 -40 -46Z", { color: pad, light: 7 }), line("M0 0L74 -22M0 0L60 30M0 0L0 46M0 0L-52 30M0 0L20 -42", 3, { color: pad.deep, opacity: 0.5 })]),
  frog: sprite(150, 140, [ellipse(0, 46, 62, 14, { fill: white, opacity: 0.5 }), icon("frog", 0, 0, 112)]),
  dragonfly: sprite(130, 130, [
    [[-34, -16, 8], [34, -16, -8], [-30, 6, -14], [30, 6, 14]].map(([x, y, turn]) => ellipse(x, y, 30, 9, { fill: "#E9FBFF", opacity: 0.85, light: 3, turn })),
    box(-5, -20, 10, 76, { corner: 5, color: colors.turquoise, light: 3 }), ellipse(0, -14, 10, 16, { color: colors.turquoise, light: 4 }),
    circle(0, -34, 12, { color: colors.turquoise, light: 4 }), [-8, 8].map((x) => [circle(x, -39, 6, { fill: ink }), circle(x + 1, -41, 2, { fill: white })]),
  ]),
  glass: sprite(70, 92, glass()),
  wish: sprite(150, 160, [circle(0, 0, 60, { color: fourTones("#FFFFFF", "#FFFDF8", "#F3E3E4", "#C9A9B8"), light: 6, shadow: 6 }), group(glass(), { scale: 1.05 })]),
  tray: sprite(200, 60, [ellipse(0, 8, 88, 17, { color: fourTones("#FFFFFF", "#E6E1F2", "#B7AECD", "#776C98"), light: 5 }), ellipse(0, 4, 74, 10, { fill: "#CFC6E0" })]),
  ripple: sprite(200, 120, [line("M-84 0a84 44 0 1 0 168 0a84 44 0 1 0 -168 0Z", 7, { color: white })]),
  mist: sprite(620, 220, [[-130, 20, 150, 40], [90, -6, 170, 48], [10, 30, 220, 34]].map(([x, y, w, h]) => ellipse(x, y, w, h, { fill: white, opacity: 0.42, blur: 26 })), { bleeds: true, scale: 0.5 }),
};

// A shape added to ways needs an entry of the same name in the across table of deck, or there is
// nothing to lay seams along and the loading fails.
for (const [name, way] of Object.entries(ways)) {
  pictures[`jetty-${name}`] = sprite(178, 178, [leaf(), deck(way, name, wood)]);
  // The deck alone, without a leaf, since it is laid over the plain jetty. Both pictures share
  // line, size and clip, so the bright deck covers the wooden one exactly.
  pictures[`jetty-${name}-open`] = sprite(178, 178, deck(way, name, open, true));
}

for (const [name, draw] of Object.entries(friends)) {
  // The last number is the height of the water line: 72 for the coot, 74 for the turtle, and 90
  // for heron and otter, which the lookup does not name.
  for (const isGlad of [false, true]) pictures[isGlad ? `${name}-glad` : name] = sprite(200, 240, inWater(draw(isGlad), { coot: 72, turtle: 74 }[name] ?? 90));
}

// Copies jetties from the table, so it has to stay below the loop that draws them. The open deck
// comes second and hides the wood.
pictures.icon = sprite(150, 150, [copyOf(pictures["jetty-corner"], 0, 0, 148), copyOf(pictures["jetty-corner-open"], 0, 0, 148)]);
// The straight jetties stand 142 apart, at 90, 232 and 374, which is less than their size of 156,
// so their decks run together into one way.
pictures.banner = banner(
  [
    [[90, 290, "straight"], [232, 290, "straight"], [374, 290, "straight"]].map(([x, y, kind]) => [copyOf(pictures[`jetty-${kind}`], x, y, 156), copyOf(pictures[`jetty-${kind}-open`], x, y, 156)]),
    copyOf(pictures.bloom, 60, 130, 130), copyOf(pictures.leaf, 330, 100, 160),
    copyOf(pictures.heron, 540, 236, 210),
    mascot(210, 316, 236, { pose: "waving", face: "laughing" }),
  ],
  { behind: copyOf(pictures.lagoon, 350, 210, 900) },
);

export default pictures;

// Water under mist; the sun comes from the upper left.
function lagoon() {
  // Scattered by remainders instead of chance, so the lagoon looks the same each time it is drawn.
  // Each glint has a middle and half a length: x from 10 to 1909, y from 10 to 1069, half length
  // from 30 to 79. The one with i = 5 gets 95, 205 and 65, and so runs from 30 to 160.
  const glints = Array.from({ length: 46 }, (_, i) => [(i * 397) % 1900 + 10, (i * 251) % 1060 + 10, 30 + (i * 17) % 50]);
  // Painted from the back: water, sunlight, dark depths, glints, and the mist last, so that it
  // veils the glints too.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#E9DCD2", "#C3D0AE", "#97B48F", "#6F9A83", "#5B8A7C"], [0.1, 0], [0.5, 1]) }),
    glow(330, 40, 900, { color: "#FFE3DC", strength: 0.85 }),
    [[250, 880, 420, 150], [1500, 960, 520, 150], [1640, 260, 360, 120], [900, 560, 460, 130]].map(([x, y, w, h]) => ellipse(x, y, w, h, { fill: "#4C7E70", opacity: 0.3, blur: 60 })),
    glints.map(([x, y, w]) => line(path`M${x - w} ${y}Q${x} ${y - 7} ${x + w} ${y}`, 4, { color: white, opacity: 0.3 })),
    [[380, 210, 300, 34], [1230, 130, 420, 40], [1700, 520, 260, 30], [160, 560, 240, 28]].map(([x, y, w, h]) => ellipse(x, y, w, h, { fill: white, opacity: 0.32, blur: 24 })),
  ];
}

// A giant lily leaf with its raised rim; it looks the same however it turns.
function leaf() {
  // The twelve veins stand 30 degrees apart, from 15 to 345, so a quarter turn moves each onto the
  // place of the third one after it.
  return [
    circle(0, 0, 78, { fill: "#1F4A3E", opacity: 0.4, blur: 5 }),
    circle(0, 0, 75, { color: rim, light: 4 }),
    circle(0, 0, 67, { fill: roundGradient([pad.light, pad.base, pad.deep], [0.5, 0.5], 0.62) }),
    Array.from({ length: 12 }, (_, i) => line("M0 -20V-60", 4, { color: pad.deep, opacity: 0.45, turn: i * 30 + 15 })),
  ];
}

/**
 * Draws the planks along way. The name picks where the seams go, and shines, left out for the
 * wooden deck, makes the knob in the middle pink instead of the color of the leaf's rim.
 */
function deck(way, name, color, shines) {
  // Straight stretches of the deck as x, y, turn and length. The corner has one from the top edge
  // down to -20 and one from 20 to the right edge, which leaves its bend free of seams; the fork
  // adds a short one below its through deck.
  const across = { straight: [[-82, 0, 0, 164]], corner: [[0, -82, 90, 62], [20, 0, 0, 62]], fork: [[-82, 0, 0, 164], [0, 32, 90, 50]] }[name];
  // A seam every 20.5. A length of 164 holds exactly eight, and the eighth would lie on the far
  // end of the deck, so one is taken off and the last is at 143.5. A length of 62 gets three, and
  // 50 gets two.
  const seams = across.map(([x, y, turn, length]) => group(Array.from({ length: Math.floor(length / 20.5) - (length === 164 ? 1 : 0) }, (_, i) => line(path`M${(i + 1) * 20.5} -25V25`, 4, { color: color.edge, opacity: 0.5 })), { at: [x, y], turn }));
  // Cuts the wide strokes off flat at 83 from the middle. Half a cell is 81, so neighbouring decks
  // overlap a little and leave no gap.
  const ends = boxOutline(-83, -83, 166, 166);
  // The same line four times, from wide to narrow, so each stroke leaves a border of the one
  // before: 5 of edge, then 3 of deep on either side. In another order the wide ones would hide
  // the rest.
  return group([
    line(way, 68, { color: color.edge }),
    line(way, 58, { color: color.deep }),
    line(way, 52, { color: color.base }),
    line(way, 30, { color: color.light, opacity: 0.55 }),
    seams,
    circle(0, 0, 10, { color: shines ? lotus : rim, light: 3 }),
  ], { clip: ends });
}

function flower(isOpen) {
  // A petal grows upwards from its foot and is turned about it; with a length of 74 and the foot
  // at 34 its tip is at -40. As look is spread last, it can replace the foot, which the front
  // petals use.
  const petal = (turn, length, look) => shape(path`M0 0C-26 ${-length * 0.4} -18 ${-length * 0.84} 0 ${-length}C18 ${-length * 0.84} 26 ${-length * 0.4} 0 0Z`, { color: lotus, light: 6, turn, at: [0, 34], ...look });
  // The petals go from the outermost to the upright one, so the middle one lies on top. An open
  // flower then gets its yellow heart, and four short petals rooted lower, at 40, which partly
  // cover it.
  return [
    ellipse(0, 40, 56, 14, { fill: "#24503F", opacity: 0.4, blur: 5 }),
    ellipse(0, 36, isOpen ? 62 : 44, 15, { color: pad, light: 4 }),
    isOpen ? [[-78, 56], [78, 56], [-52, 70], [52, 70], [-26, 80], [26, 80], [0, 84]].map(([turn, length]) => petal(turn, length)) : [[-16, 66], [16, 66], [0, 74]].map(([turn, length]) => petal(turn, length)),
    isOpen && [ellipse(0, 12, 17, 13, { color: colors.saffron, light: 4 }), [[-40, 48], [40, 48], [-14, 50], [14, 50]].map(([turn, length]) => petal(turn, length, { at: [0, 40] }))],
  ];
}

// Waisted, as tea glasses are, with a steaming red tea.
function glass() {
  // Half as wide as 22 at the brim, 13 at the waist and 18 at the foot. The tea below follows the
  // same curve a little further in and begins at -18, so 14 of the glass stays empty above it.
  const outline = "M-22 -32Q-24 -10 -13 4Q-24 18 -18 34H18Q24 18 13 4Q24 -10 22 -32Z";
  // The white outline comes last, or the tea would tint its inner edge.
  return [
    ellipse(0, 36, 30, 7, { color: cream, light: 3 }),
    shape(outline, { fill: "#FFF7EE", opacity: 0.75 }),
    shape("M-21 -18Q-20 -6 -10 4Q-20 18 -15 31H15Q20 18 10 4Q20 -6 21 -18Z", { color: tea, light: 5 }),
    line(outline, 4, { color: white, opacity: 0.9 }),
  ];
}

/**
 * Two eyes, each apart from x to its side. Glad ones are arches: for the otter the right one spans
 * 17 to 33. Open ones have their gleam shifted to the right in both eyes, not mirrored, so the
 * light seems to come from one side.
 */
function eyes(x, y, apart, size, isGlad, color = ink) {
  return [-1, 1].map((side) => isGlad
    ? line(path`M${x + side * apart - size} ${y + 3}Q${x + side * apart} ${y - size * 1.3} ${x + side * apart + size} ${y + 3}`, 6, { color })
    : [ellipse(x + side * apart, y, size, size * 1.2, { fill: color }), circle(x + side * apart + size * 0.3, y - size * 0.45, size * 0.36, { fill: white })]);
}

function blush(x, y, apart) {
  return [-1, 1].map((side) => ellipse(x + side * apart, y, 10, 6, { fill: "#FF9DB0", opacity: 0.7 }));
}

/**
 * One ellipse goes behind the drawing and a paler one, 4 lower, in front of it. The front one
 * veils whatever reaches the water line, such as the heron's legs, which end at 94.
 */
function inWater(drawing, y) {
  return [ellipse(0, y, 82, 15, { fill: "#2F5D4C", opacity: 0.35, blur: 4 }), drawing, ellipse(0, y + 4, 78, 11, { fill: "#E8F6E4", opacity: 0.75 })];
}

function heldGlass(x, y) {
  return group(glass(), { at: [x, y], scale: 0.8 });
}

function heron(isGlad) {
  // Seen from the side, hence a single eye. The neck is stroked twice, 30 and then 24 wide, which
  // leaves a dark rim of 3, and the beak comes before the head so that the head covers its root.
  return [
    [-16, 14].map((x) => line(path`M${x} 50V94`, 7, { color: "#E5A24A" })),
    shape("M-66 12C-70 -28 -20 -40 14 -26C52 -14 66 18 40 44C10 68 -52 62 -66 12Z", { color: feathers, light: 11 }),
    shape("M-88 30C-72 -4 -30 -14 6 2C-6 34 -50 50 -88 30Z", { color: fourTones("#C4D3E8", "#8EA5CB", "#6379A8", "#43547E"), light: 7 }),
    line("M28 4C60 -14 20 -40 26 -66", 30, { color: feathers.deep }), line("M28 4C60 -14 20 -40 26 -66", 24, { color: "#F4F8FD" }),
    line("M12 -92Q-26 -96 -48 -72", 9, { color: coal.base }),
    shape("M36 -84L96 -72L36 -64Z", { color: colors.saffron, light: 5 }),
    ellipse(22, -76, 31, 28, { color: fourTones("#FFFFFF", "#F4F8FD", "#CAD8EA", "#8399BF"), light: 7 }),
    shape("M-4 -90Q10 -112 44 -94Q20 -96 -4 -90Z", { color: coal, light: 3 }),
    isGlad ? line("M20 -76Q29 -88 38 -76", 6, { color: ink }) : [ellipse(29, -79, 7, 9, { fill: ink }), circle(31, -83, 3, { fill: white })],
    ellipse(18, -62, 9, 5, { fill: "#FF9DB0", opacity: 0.7 }),
    isGlad && heldGlass(74, -34),
  ];
}

function coot(isGlad) {
  // It has eyes of its own, since a red ring stays visible around the pupil and also behind the
  // glad arch. The white shield follows them and lies on top where they meet.
  return [
    shape("M-78 36C-84 -8 -40 -22 -2 -14C50 -22 86 6 78 46C70 92 -66 94 -78 36Z", { color: coal, light: 13 }),
    shape("M-90 20Q-78 -14 -52 6Q-60 34 -90 20Z", { color: coal, light: 5 }),
    ellipse(6, -36, 48, 46, { color: coal, light: 11 }),
    [-1, 1].map((side) => [circle(6 + side * 24, -42, 14, { fill: "#FF6A5C" }), isGlad ? line(path`M${-4 + side * 24} -40Q${6 + side * 24} -54 ${16 + side * 24} -40`, 6, { color: ink }) : [circle(6 + side * 24, -42, 8, { fill: "#241A38" }), circle(9 + side * 24, -46, 3.5, { fill: white })]]),
    shape("M6 -82C22 -80 24 -56 18 -36L6 -4L-6 -36C-12 -56 -10 -80 6 -82Z", { color: fourTones("#FFFFFF", "#FFFAF2", "#E2D9E2", "#A79DB8"), light: 5 }),
    isGlad && heldGlass(62, 14),
  ];
}

function turtle(isGlad) {
  // Feet first, so the shell overlaps them; their turn of x * 0.3 tilts them 18.6 degrees in
  // opposite directions. The head covers the lower ends of the middle seams.
  return [
    [-62, 62].map((x) => ellipse(x, 66, 24, 18, { color: skin, light: 6, turn: x * 0.3 })),
    shape("M-84 58C-90 -26 -40 -62 0 -62S90 -26 84 58C50 82 -50 82 -84 58Z", { color: shell, light: 14 }),
    ["M-30 -50L0 -30L30 -50", "M0 -30V0", "M-80 10L-44 4L-30 -50M80 10L44 4L30 -50"].map((seam) => line(seam, 6, { color: shell.edge, opacity: 0.5 })),
    ellipse(0, 22, 50, 46, { color: skin, light: 11 }),
    eyes(0, 12, 21, 8, isGlad), blush(0, 32, 34),
    line(isGlad ? "M-16 34Q0 52 16 34" : "M-12 36Q0 44 12 36", 5, { color: ink }),
    isGlad && heldGlass(66, 24),
  ];
}

function otter(isGlad) {
  // The paws come last, so they lie over the glass. When it is glad they move inwards from 30 to
  // 26 and down from 30 to 40, where they reach over both sides of the glass.
  return [
    shape("M-62 92C-66 20 -40 -6 0 -6S66 20 62 92Z", { color: fur, light: 12 }),
    shape("M-36 92C-38 44 -22 22 0 22S38 44 36 92Z", { color: cream, light: 7 }),
    [-46, 46].map((x) => circle(x, -76, 14, { color: fur, light: 5 })),
    ellipse(0, -44, 58, 50, { color: fur, light: 13 }),
    ellipse(0, -24, 36, 27, { color: cream, light: 6 }),
    eyes(0, -54, 25, 8, isGlad),
    ellipse(0, -38, 13, 9, { fill: ink }), ellipse(-4, -41, 4, 2.5, { fill: white, opacity: 0.7 }),
    line("M0 -30V-22M-13 -20Q-7 -13 0 -21Q7 -13 13 -20", 4, { color: ink }),
    line("M-30 -28L-56 -34M-30 -20L-55 -16M30 -28L56 -34M30 -20L55 -16", 3, { color: "#FFF4E4" }),
    isGlad && heldGlass(0, 32),
    (isGlad ? [-26, 26] : [-30, 30]).map((x) => ellipse(x, isGlad ? 40 : 30, 15, 20, { color: fur, light: 5, turn: x * -0.9 })),
  ];
}
