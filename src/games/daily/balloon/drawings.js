// A cypress as high as the sky at dusk, at the end of summer: cypress green, peach, brass. On every branch somebody lives.
//
//   sky                   64 × 1200   drawn wide and high: from the warm ground up to the stars
//   ground              1920 × 620    its village stands at the foot of the tree
//   tree                 820 × 780    one storey, 600 apart; foot stands below the first, treetop ends the last one
//   branch               520 × 200    somebody sits on it, 40 above its middle
//   airship              700 × 290    hangs over the gondola; gondola-back behind Zumi, gondola before him
//   balloon-COLOUR       260 × 320    its knot is 128 below the middle
//   button-*             230 × 230    asleep, or awake in the colour of its side
//   ruler                 90 × 300    a piece of the tape that tells how high, 300 apart
import {
  banner, box, boxOutline, circle, colors, copyOf, cypress, ellipse, fourTones, glow, gradient, group, hill, icon, line, mascot, path, shape, sprite, starOutline,
} from "#art";

/**
 * Each set runs from light to dark. Most drawings hand over the whole set, but some ask for a
 * single tone, such as bark.edge or brass.deep, so a plain colour cannot take its place.
 */
const green = fourTones("#6FA37F", "#3F7F66", "#285C52", "#173C40");
const bark = fourTones("#E8B98E", "#B98060", "#8A5648", "#573541");
const peach = fourTones("#FFF0DC", "#FFC9A3", "#F0906F", "#A84F4E");
const brass = fourTones("#FFF6CF", "#F7CE7B", "#CF9145", "#84522F");
const cream = fourTones("#FFFDF4", "#FFF0D8", "#EBCDA6", "#A97C66");
const dark = fourTones("#93A79F", "#6D8580", "#4D6567", "#34474F");
const coral = fourTones("#FFD9CE", "#FFAB9C", "#F4776B", "#A83C4A");
const gold = fourTones("#FFF8DC", "#FFE8AD", "#FFC04F", "#B06E20");
const white = "#FFFFFF";
const ink = "#3A2C52";

/**
 * Each key becomes a picture called balloon- and the key, so another colour needs only another
 * entry. Blue, green, pink and yellow are also asked for by name in the icon or the banner.
 */
const balloons = {
  blue: fourTones("#D5F0FF", "#6FC3F2", "#3B8AD0", "#235594"),
  green: fourTones("#E6FACB", "#9BD96A", "#56A94D", "#2F713F"),
  orange: fourTones("#FFE9C2", "#FFAE55", "#EE7A2E", "#A44A20"),
  pink: fourTones("#FFE3EF", "#FF9CC4", "#E85C96", "#A33066"),
  yellow: fourTones("#FFFBD2", "#FFE160", "#F3B52C", "#A8701E"),
};

/**
 * Drawn at once while the module loads. The functions below may stand after it because
 * declarations are hoisted, but the colour constants they use must stand above, or reading them
 * throws. Places are counted from the middle of the frame, with y growing downwards: the balloon
 * reaches 112 to either side in a frame 270 wide. The sky is painted past its frame, 80 by 1220 in
 * 64 by 1200.
 */
const pictures = {
  sky: sprite(64, 1200, box(-40, -610, 80, 1220, { fill: gradient(["#171A45", "#2A2A63", "#544385", "#9A6097", "#E58C86", "#FFC199", "#FFE3B5"], [0, 0], [0, 1]) }), { bleeds: true }),
  ground: sprite(1920, 620, ground(), { bleeds: true }),
  tree: sprite(820, 780, foliage(false)),
  treetop: sprite(820, 900, foliage(true)),
  foot: sprite(560, 280, foot()),
  branch: sprite(560, 220, branch()),
  airship: sprite(720, 310, airship()),
  "gondola-back": sprite(660, 460, gondolaBack()),
  gondola: sprite(680, 190, gondola()),
  pump: sprite(120, 190, [box(-46, 66, 92, 20, { corner: 8, color: brass, light: 4 }), box(-24, -64, 48, 138, { corner: 12, color: coral, light: 6 }), box(-30, -74, 60, 20, { corner: 8, color: brass, light: 4 }), shape(starOutline(0, 6, 17), { fill: "#FFF3D6" })]),
  handle: sprite(140, 170, [box(-7, -60, 14, 140, { corner: 6, color: cream, light: 3 }), box(-58, -76, 116, 26, { corner: 13, color: bark, light: 5 })]),
  "button-dark": sprite(240, 256, button(dark, false)),
  "button-left": sprite(240, 256, button(coral, true)),
  "button-right": sprite(240, 256, button(gold, true)),
  ruler: sprite(100, 340, ruler(), { bleeds: true }),
  ribbon: sprite(780, 130, [shape("M-360 -20Q0 30 360 -20V12Q0 62 -360 12Z", { color: colors.red, light: 5, shadow: 4 }), shape("M0 10L-64 -26V52ZM0 10L64 -26V52Z", { color: colors.red, light: 5 }), circle(0, 12, 17, { color: gold, light: 4 })]),
  cloud: sprite(460, 200, [[-110, 20, 90, 40], [0, -10, 110, 62], [110, 22, 90, 38]].map(([x, y, w, h]) => ellipse(x, y, w, h, { fill: "#FFE9DC", opacity: 0.75, blur: 9 }))),
  squirrel: sprite(230, 210, [icon("chipmunk", -30, 0, 150), icon("chestnut", 70, 46, 62)]),
  owl: sprite(230, 210, [icon("owl", -40, 0, 146), icon("owl", 62, 34, 92)]),
  stork: sprite(230, 230, stork()),
  moon: sprite(230, 260, [glow(14, -14, 98, { color: "#FFF1B8", strength: 0.8 }), icon("ladder", -50, 44, 140), icon("first-quarter-moon-face", 30, -24, 150)]),
  star: sprite(230, 210, [glow(0, 0, 110, { color: "#FFE58A", strength: 0.8 }), icon("glowing-star", 0, 0, 140)]),
  bats: sprite(230, 210, [group(icon("bat", 0, 0, 120), { at: [-40, -10], turn: 180 }), icon("teapot", 62, 40, 84)]),
  ants: sprite(230, 210, [box(-88, -64, 112, 142, { corner: 14, color: bark, light: 6 }), box(-72, -46, 80, 112, { corner: 8, fill: "#FFE6B0" }), icon("ant", -32, 24, 74), icon("ant", 66, 44, 84)]),
  woodpecker: sprite(230, 210, woodpecker()),
  bees: sprite(230, 210, [icon("honey-pot", -30, 24, 124), icon("honeybee", 60, -34, 82), icon("honeybee", -56, -66, 56)]),
  paper: sprite(1080, 800, [shape(boxOutline(-500, -360, 1000, 720, 60), { color: cream, light: 12, shadow: 20 }), shape(boxOutline(-462, -322, 924, 644, 40), { fill: "#FFFBEF" }), [[-1, -1], [1, -1], [-1, 1], [1, 1]].map(([x, y]) => circle(x * 440, y * 300, 14, { color: brass, light: 4 }))]),
};

// Must run before the icon and the banner, which copy finished balloons out of pictures.
for (const [name, color] of Object.entries(balloons)) pictures[`balloon-${name}`] = sprite(270, 330, balloon(color));

pictures.icon = sprite(150, 150, copyOf(pictures["balloon-pink"], 0, 0, 118));
pictures.banner = banner(
  [
    copyOf(pictures["balloon-blue"], 90, 110, 130), copyOf(pictures["balloon-yellow"], 590, 120, 130), copyOf(pictures["balloon-green"], 510, 250, 96),
    copyOf(pictures.airship, 340, 92, 400), mascot(270, 372, 240, { pose: "waving", face: "laughing" }), copyOf(pictures["balloon-pink"], 420, 286, 130),
  ],
  { behind: [box(-20, -20, 800, 500, { fill: gradient(["#9A6097", "#FFC199", "#FFE3B5"]) }), copyOf(pictures.tree, 340, 260, 640)] },
);

export default pictures;

/**
 * Later shapes cover earlier ones, so the knot comes first and its upper end, from 104, slips
 * under the body that reaches down to 112. The face comes last.
 */
function balloon(color) {
  return [
    shape("M-15 132L0 104L15 132Q0 140 -15 132Z", { color, light: 3 }),
    shape("M0 112C-58 84 -112 24 -112 -38C-112 -104 -62 -148 0 -148C62 -148 112 -104 112 -38C112 24 58 84 0 112Z", { color, light: 12 }),
    ellipse(-48, -84, 20, 38, { fill: white, opacity: 0.65, turn: 28 }),
    [-30, 30].map((x) => [circle(x, -26, 10, { fill: ink }), circle(x + 3, -30, 3.5, { fill: white })]),
    [-56, 56].map((x) => ellipse(x, -2, 14, 9, { fill: "#FF6F7F", opacity: 0.4 })), line("M-16 -2Q0 16 16 -2", 6, { color: ink }),
  ];
}

/**
 * The brass ring sits 6 lower than the face and is 8 larger, so 2 of it show above and 14 below,
 * like a raised knob. Awake gives open eyes, a laughing mouth, cheeks and a strong shine; asleep
 * gives sagging lids, a small round mouth and a faint shine.
 */
function button(color, awake) {
  return [
    circle(0, 6, 100, { color: brass, light: 6, shadow: 4 }),
    circle(0, 0, 92, { color, light: 14 }),
    ellipse(-30, -54, 34, 14, { fill: white, opacity: awake ? 0.7 : 0.25, turn: -24 }),
    awake
      ? [[-30, 30].map((x) => [circle(x, -8, 13, { fill: ink }), circle(x + 4, -13, 4.5, { fill: white })]), shape("M-26 18Q0 26 26 18Q20 48 0 48T-26 18Z", { fill: "#8E2F49" }), [-60, 60].map((x) => ellipse(x, 16, 14, 9, { fill: "#FF6F6F", opacity: 0.5 }))]
      : [line("M-46 -6Q-31 8 -16 -6M16 -6Q31 8 46 -6", 7, { color: "#233540" }), circle(0, 30, 9, { fill: "#233540" })],
  ];
}

// Flames of leaves, row over row; the lower tree stands before the upper one.
function foliage(isTop) {
  // A plain storey has 12 rows, from -275 to 275. With storeys 600 apart the next one begins at
  // 325, just one row of 50 further, so the seam keeps the rhythm. The top has 13 rows, the last
  // at 270.
  const [top, bottom] = isTop ? [-330, 300] : [-275, 275];
  // Half the width of the tree at this height. The root makes the top round out quickly: 40 at the
  // tip, about 204 at y -30, about 286 in the last row. The 12 keeps the tip from shrinking to 0,
  // where its tufts would lie on one spot.
  const width = (y) => (isTop ? 290 * Math.sqrt((y - top + 12) / (bottom - top)) : 290);
  const tufts = [];
  // From the top down, because a tuft reaches 100 above its place and the rows are only 50 apart:
  // each row covers the lower part of the one before.
  for (let y = top; y <= bottom; y += 50) {
    const wide = width(y);
    const row = Math.round((y - top) / 50);
    // Steps, not tufts: 290 gives 8 steps and 9 tufts, the tip 1 step and 2 tufts. At least 1,
    // since the next line but one divides by it.
    const count = Math.max(1, Math.round(wide / 36));
    for (let i = 0; i <= count; i++) {
      // From 0 on the left to 1 on the right, moved by a quarter step to alternate sides, so
      // neighbouring rows are half a step apart. With 8 steps it runs from -0.03 to 0.97, or from
      // 0.03 to 1.03.
      const part = (i + (row % 2 ? 0.25 : -0.25)) / count;
      // Light on the left, dark on the right, by thirds. The shift pushes part past both ends:
      // 1.03 would pick a fourth set that does not exist, so the index is held within 0 to 2.
      const tones = [["#8DBB8C", "#4C8C6D", "#2F6657"], ["#74A984", "#3C7B64", "#285B51"], ["#5C9177", "#316958", "#214D49"]][Math.min(2, Math.max(0, Math.floor(part * 3)))];
      // Upright in the middle, turned by almost 12 degrees at the edges.
      tufts.push(shape("M-44 62C-56 4 -16 -50 0 -100C16 -50 56 4 44 62Q0 84 -44 62Z", { fill: gradient(tones), at: [(part * 2 - 1) * wide, y], turn: (part - 0.5) * 22 }));
    }
  }
  return tufts;
}

// The foot of the tree.
function foot() {
  // The soft shadow lies under the roots, and the grooves go over the bark.
  return [
    ellipse(0, 96, 260, 26, { fill: "#1F3F45", opacity: 0.35, blur: 12 }),
    shape("M-90 -130C-84 0 -110 60 -210 104Q-110 92 -70 108Q0 84 60 110Q110 90 214 106C110 60 84 0 90 -130Z", { color: bark, light: 10 }),
    line("M-40 -110Q-34 10 -70 70M20 -110Q24 10 40 80", 6, { color: bark.edge, opacity: 0.4 }),
  ];
}

/**
 * The leaves come first, so the wood crosses them. Every second tuft is smaller and 20 higher, and
 * none stands between -150 and 150, which leaves room for whoever sits there.
 */
function branch() {
  return [
    [-210, -150, 150, 214].map((x, i) => shape("M-54 30C-50 -20 -20 -40 0 -56C20 -40 50 -20 54 30Q0 50 -54 30Z", { color: green, light: 5, at: [x, i % 2 ? 24 : 44], scale: i % 2 ? 0.9 : 1 })),
    shape("M-260 6Q0 -14 250 10Q266 30 246 42Q0 36 -260 52Z", { color: bark, light: 7, shadow: 8 }),
    [-170, -40, 90].map((x) => line(path`M${x} 18q40 -6 80 2`, 4, { color: bark.edge, opacity: 0.4 })),
  ];
}

/**
 * The fin begins at 250 and the hull, drawn over it, ends at 316, which hides the joint. The gold
 * band then covers the seams, and the star covers the band.
 */
function airship() {
  return [
    shape("M250 -20L338 -104Q346 -40 322 0Q346 40 338 104L250 20Z", { color: coral, light: 8 }),
    shape("M-330 0C-300 -96 -150 -134 0 -134C150 -134 270 -80 316 0C270 80 150 134 0 134C-150 134 -300 96 -330 0Z", { color: peach, light: 16, shadow: 8 }),
    line("M-326 0Q0 -34 314 0M-250 -74Q0 -118 240 -74M-250 74Q0 62 240 74", 5, { color: "#D97C66", opacity: 0.6 }),
    shape("M-60 -133Q-90 0 -60 133H60Q90 0 60 -133Z", { color: gold, light: 6 }), shape(starOutline(0, 0, 46), { color: coral, light: 5 }),
    ellipse(-170, -78, 76, 16, { fill: white, opacity: 0.6, turn: -12 }),
  ];
}

/**
 * The ropes end at 190, behind the box from 128 to 208, so their lower ends stay hidden.
 */
function gondolaBack() {
  return [line("M-270 190L-200 -220M270 190L200 -220M-90 190L-80 -220M90 190L80 -220", 7, { color: brass.edge }), box(-296, 128, 592, 80, { corner: 18, color: bark, light: 6 })];
}

/**
 * The rail, from -84 to -50, covers the upper edge of the hull at -66. The portholes come after
 * the two lines because they interrupt both.
 */
function gondola() {
  return [
    shape("M-310 -66H310Q300 58 220 72H-220Q-300 58 -310 -66Z", { color: cream, light: 10, shadow: 10 }),
    line("M-290 -14H290M-262 34H262", 5, { color: brass.deep, opacity: 0.6 }),
    box(-324, -84, 648, 34, { corner: 16, color: brass, light: 6 }),
    [-190, 0, 190].map((x) => [circle(x, 8, 38, { color: brass, light: 5 }), circle(x, 8, 26, { fill: "#9AD7E4", light: 5 })]),
  ];
}

/**
 * The tape is 360 long in a frame of 340, so pieces 300 apart overlap. The marks are 60 apart, and
 * the one at 150 falls on the next piece's at -150, which carries the spacing across the seam;
 * move them only together.
 */
function ruler() {
  return [
    box(-36, -180, 72, 360, { fill: gradient(["#FFF6CF", "#F7CE7B", "#DDA254"], [0, 0], [1, 0]) }),
    [-150, -90, -30, 30, 90, 150].map((y, i) => box(-36, y - 3, i % 2 ? 30 : 48, 6, { fill: "#84522F" })),
  ];
}

/**
 * The legs begin at 50, inside the body, which is drawn over them; the head likewise covers the
 * end of the neck.
 */
function stork() {
  return [
    line("M-20 50V100M6 50V100", 7, { color: "#F0724D" }), ellipse(-10, 26, 60, 38, { color: fourTones("#FFFFFF", "#FFFFFF", "#D9DCEC", "#8F93B4"), light: 7 }),
    shape("M-66 16Q-30 60 26 38Q-10 20 -66 16Z", { fill: "#3E3A5A" }), line("M30 16Q52 -20 36 -56", 20, { color: white }), circle(38, -64, 25, { color: fourTones("#FFFFFF", "#FFFFFF", "#D9DCEC", "#8F93B4"), light: 5 }),
    shape("M56 -74L110 -50L56 -52Z", { color: fourTones("#FFB28C", "#F0724D", "#C94A35", "#8B2E2C"), light: 3 }), circle(44, -68, 5, { fill: ink }), icon("pot-of-food", 76, 56, 86),
  ];
}

/**
 * The trunk comes first: the tip of the beak at 58 reaches 10 past its edge at 48 and has to show
 * in front of it.
 */
function woodpecker() {
  return [
    box(48, -96, 44, 190, { corner: 12, color: bark, light: 6 }), shape("M-40 66C-74 20 -50 -40 -8 -46C34 -30 30 40 -14 70L-50 100Z", { color: fourTones("#7D7A9E", "#4B466C", "#332F52", "#201C38"), light: 6 }),
    ellipse(0, 16, 22, 40, { fill: white }), circle(-4, -54, 30, { color: fourTones("#FFFFFF", "#FFF6EA", "#E2D2CE", "#9A8594"), light: 5 }), shape("M-36 -58Q-30 -98 8 -84Q18 -76 18 -68Q-8 -76 -36 -58Z", { color: colors.red, light: 4 }),
    shape("M22 -62L58 -52L22 -46Z", { color: brass, light: 3 }), circle(6, -56, 5, { fill: ink }),
  ];
}

/**
 * Laid out from the upper left corner, then every part is moved by half the frame to suit a sprite
 * counted from its middle: a house at 430, 334 ends at -530, 24. The order goes from far to near,
 * so the last hill covers whatever of the trees and houses reaches down behind it.
 */
function ground() {
  return [
    hill([210, 150, 190, 120, 180, 140, 200].map((y) => y), 700, { color: fourTones("#E9A58F", "#C98489", "#9D6684", "#6D4A72") }),
    hill([300, 260, 290, 300, 270, 250, 300], 700, { color: fourTones("#8FB48A", "#5F9274", "#417361", "#29514F") }),
    [150, 330, 1560, 1760].map((x, i) => cypress(x, 336, 0.36 + (i % 2) * 0.1)),
    [[430, 350], [1380, 356]].map(([x, y]) => icon("house-with-garden", x, y - 16, 74)),
    hill([380, 360, 370, 380, 365, 360, 380], 700, { color: fourTones("#A4C98D", "#77A878", "#4F8264", "#2F5C52") }),
  ].map((part) => group(part, { at: [-960, -310] }));
}
