// The trash game: a beach in the early morning, and bins that have an appetite.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   beach               960, 540     far and middle: sky, sea, wet and dry sand
//   foam                960, 690     the wave's edge, which comes and goes
//   bin-*               330 or 1070, 800; -open swaps in place when it eats
//   seal               1400, 520
//   boat                comes at the end: what was collected floats
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  cloud,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  once,
  prop,
  shape,
  sprite,
} from "#art";

/**
 * The dry beach and the mound share these tones, so a change recolours both; the beach's dark
 * strokes and the mound's grains take single tones from it.
 */
const sand = fourTones("#FFF4DA", "#F8E0B4", "#E3BF8E", "#AF8A74");
/**
 * Seen only as a strip: the dry sand is painted later and starts 100 to 106 pixels lower, for
 * example at 806 where this one starts at 700.
 */
const wet = fourTones("#F0D9BE", "#D9BB9C", "#B99882", "#8A7070");
const grey = fourTones("#B9C4DC", "#8695B8", "#5F6D94", "#404A70");
/**
 * Shared by the lighthouse, the sails, the disc on each bin, the letter in the bottle and the
 * flag.
 */
const cream = fourTones("#FFFFFF", "#FFF6E2", "#F1DDB8", "#B9976F");

/**
 * Each key becomes a picture name with "bin-" before it, which keeps the bin "glass" apart from
 * the thing "glass" below. A sign has to fit the disc on the bin, 128 across: the jar is 140 high
 * and comes to about 78 at 0.56.
 */
const bins = {
  plastic: { color: colors.blue, sign: () => icon("lotion-bottle", 0, 0, 92) },
  glass: { color: colors.green, sign: () => jar(0, 0, 0.56) },
  paper: { color: colors.saffron, sign: () => icon("newspaper", 0, 0, 92) },
  food: { color: fourTones("#D9A47C", "#A9714F", "#7F4C42", "#553342"), sign: () => icon("banana", 0, 0, 92) },
  metal: { color: fourTones("#F1F3FA", "#C0C6DA", "#9199B8", "#5F6688"), sign: () => icon("canned-food", 0, 0, 88) },
};

/**
 * Drawn as soon as the module loads. The drawing functions may stand further down because
 * declarations are hoisted, but seal() and boat() read grey and cream, so those constants have to
 * be set before this. Within a picture, what comes later lies over what came before.
 */
const pictures = {
  beach: backdrop([
    box(0, 0, 1920, 420, { fill: gradient(["#63C3EC", "#B5E2E4", "#FFDFA8", "#FFB08E"]) }),
    glow(330, 330, 760, { color: "#FFF3C4", strength: 0.95 }),
    once(circle(330, 318, 66, { fill: gradient(["#FFFBE0", "#FFDC8A"]) })),
    cloud(900, 150, 0.9, { opacity: 0.7 }),
    cloud(1620, 110, 0.7, { opacity: 0.6 }),
    hill([372, 340, 330, 352, 366, 360, 372], 420, { left: 1100, right: 2000, color: fourTones("#B9D6CF", "#93BDBD", "#7AA5B0", "#5C8596") }),
    once(lighthouse(1560, 350)),
    box(0, 366, 1920, 420, { fill: gradient(["#FFD9A0", "#9CE0CB", "#3FBFBC", "#1F9EAE"]) }),
    [[330, 392, 190], [300, 424, 240], [350, 466, 300], [320, 520, 380]].map(([x, y, width]) => ellipse(x, y, width, 7, { fill: "#FFFBE4", opacity: 0.75, blur: 4 })),
    [[980, 430], [1300, 470], [1700, 440], [760, 520], [1180, 560], [1600, 560], [900, 610], [80, 560]].map(([x, y], i) =>
      line(`M${x - 70} ${y}q35 -12 70 0t70 0`, 5 + (i % 2) * 2, { color: "#FFFFFF", opacity: 0.5 }),
    ),
    [[690, 408, 0.8, colors.red], [1010, 432, 1.15, colors.violet]].map(([x, y, scale, color]) => once(sail(x, y, scale, color))),
    hill([700, 672, 690, 664, 690, 670, 700], 1090, { color: wet }),
    hill([806, 776, 792, 768, 790, 774, 800], 1090, { color: sand }),
    [[150, 900], [520, 1000], [860, 930], [1230, 1010], [1500, 930], [1800, 1020]].map(([x, y]) => ellipse(x, y, 80, 9, { fill: sand.deep, opacity: 0.35, blur: 5 })),
    group(icon("spiral-shell", 0, 0, 62), { at: [1330, 1000], turn: 16 }),
  ]),
  foam: sprite(2100, 150, foam(), { bleeds: true }),
  seal: sprite(260, 260, seal()),
  boat: sprite(900, 720, boat()),
  post: sprite(240, 160, group([
    shape("M-96 -30Q-104 0 -96 30Q-60 40 20 36Q50 34 66 18H92V-18H66Q50 -34 20 -36Q-60 -40 -96 -30Z", { fill: "#8FD9C8", opacity: 0.55 }),
    box(-74, -18, 96, 36, { corner: 14, color: cream, light: 5 }), line("M-34 -16V16", 7, { color: colors.red.base }),
    box(84, -13, 26, 26, { corner: 7, color: fourTones("#E9C08F", "#C08A5C", "#8E5E48", "#573737"), light: 4 }),
    line("M-80 -22Q-30 -30 30 -26", 7, { color: "#FFFFFF", opacity: 0.8 }), line("M-96 -30Q-104 0 -96 30Q-60 40 20 36Q50 34 66 18H92V-18H66Q50 -34 20 -36Q-60 -40 -96 -30Z", 4, { color: "#4E9C90", opacity: 0.7 }),
  ], { turn: -12, shadow: 5 })),
  flag: sprite(210, 190, [box(-84, -86, 11, 172, { corner: 5, color: fourTones("#E9C08F", "#C08A5C", "#8E5E48", "#573737"), light: 3 }), shape("M-74 -80Q-20 -96 30 -78T88 -76V14Q50 30 10 16T-74 18Z", { color: cream, light: 6 }), icon("red-heart", 6, -32, 64)]),
  mound: sprite(330, 230, [shape("M-150 90Q-130 10 -70 -20Q-40 -84 10 -80Q60 -78 76 -26Q134 14 150 90Q0 112 -150 90Z", { color: sand, light: 14 }), Array.from({ length: 22 }, (_, i) => circle(((i * 53) % 210) - 105, ((i * 29) % 90) - 10, 3 + (i % 3), { fill: i % 2 ? sand.edge : "#FFFFFF", opacity: 0.4 }))]),
  whale: sprite(560, 460, icon("spouting-whale", 0, 0, 440), { scale: 0.7 }),
  grass: sprite(260, 300, duneGrass()),
};

// Both states have the same 470 by 560 frame, so a bin keeps its place when one picture replaces
// the other. The sign is drawn anew for each.
for (const [name, { color, sign }] of Object.entries(bins)) {
  pictures[`bin-${name}`] = sprite(470, 560, bin(color, sign(), false));
  pictures[`bin-${name}-open`] = sprite(470, 560, bin(color, sign(), true));
}

/**
 * Functions, so nothing is drawn before the loop below runs. The keys go into pictures as they
 * are: one that is already there, such as "seal", would replace that picture. Which bin eats a
 * thing is decided by the object's Tag in the game, not by the order here.
 */
const trash = {
  bottle: () => bottle(),
  lotion: () => icon("lotion-bottle", 0, 0, 190),
  bag: () => bag(),
  jar: () => jar(0, 0, 1.25),
  flask: () => flask(),
  glass: () => tumbler(),
  newspaper: () => icon("newspaper", 0, 0, 190),
  carton: () => icon("package", 0, 0, 190),
  letter: () => icon("envelope", 0, 0, 180),
  banana: () => peel(),
  core: () => core(),
  leaf: () => icon("leafy-green", 0, 0, 180),
  can: () => icon("canned-food", 0, 0, 180),
  spoon: () => icon("spoon", 0, 0, 190),
  bolt: () => icon("nut-and-bolt", 0, 0, 180),
};
// The frame gives 110 to each side of the middle. The bottle, the flask and the banana reach up to
// 104, so they have little room to grow.
for (const [name, draw] of Object.entries(trash)) pictures[name] = sprite(220, 220, draw());

// The open bin reaches from about 249 above its middle to 189 below. At 0.32 and moved down by 10
// that is about 70 both ways, within the 75 that the icon has.
pictures.icon = sprite(150, 150, group(bin(colors.green, jar(0, 0, 0.56), true), { scale: 0.32, at: [0, 10] }));
// Copies finished pictures, so it has to come after both loops: before them the bins and the
// bottle would be undefined.
pictures.banner = banner(
  [
    copyOf(pictures["bin-plastic-open"], 120, 244, 210),
    copyOf(pictures["bin-paper"], 400, 250, 200),
    copyOf(pictures.bottle, 258, 130, 130, { turn: 24 }),
    mascot(560, 384, 250, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.beach, 330, 140, 980) },
);

export default pictures;

/** On the far shore; the sea hides its foot. */
function lighthouse(x, ground) {
  // The tower ends 20 below its origin. With the ground at 350 and a scale of 0.9 that is 368, and
  // the sea, painted afterwards from 366 on, covers the last 2 pixels.
  return group(
    [
      glow(0, -152, 90, { color: "#FFF3B8", strength: 0.8 }),
      shape("M-22 20L-14 -130H14L22 20Z", { color: cream, light: 5 }),
      [-104, -52, 0].map((y) => box(-20, y, 40, 20, { fill: colors.red.base, opacity: 0.85 })),
      box(-15, -160, 30, 32, { corner: 5, fill: "#FFE99A" }),
      shape("M-20 -158L0 -184L20 -158Z", { color: colors.red, light: 3 }),
    ],
    { at: [x, ground], scale: 0.9 },
  );
}

/**
 * x and y are the middle of the deck, from which the sails rise and the hull hangs down. The boat
 * at y 408 with scale 0.8 has its tip at about 334, above the sea's upper edge at 366. The colour
 * is for the small sail only; the large one stays cream.
 */
function sail(x, y, scale, color) {
  return group(
    [
      ellipse(0, 12, 62, 6, { fill: "#FFFFFF", opacity: 0.5 }),
      shape("M4 -6V-92Q44 -50 48 -6Z", { color: cream, light: 4 }),
      shape("M-4 -6V-78Q-34 -40 -36 -6Z", { color, light: 4 }),
      shape("M-50 0H52Q44 16 30 16H-28Q-44 16 -50 0Z", { color: colors.wood, light: 4 }),
    ],
    { at: [x, y], scale },
  );
}

/**
 * The colour has to be a set of four tones, since the ribs take its edge tone. Only the dark
 * opening, the mouth and the lid depend on isOpen; all else is common to both states and stays
 * still when they are swapped.
 */
function bin(color, sign, isOpen) {
  const side = "M-124 -90H124L102 146Q98 170 74 172H-74Q-98 170 -102 146Z";
  // Shut, the lid spans -122 to -78 and so covers the rim at -90, standing out 14 on each side.
  // Open, it is turned by -34 and its right end rises to about -249; the frame ends at -280.
  const lid = (turn, at) =>
    group([box(-138, -26, 276, 44, { corner: 20, color, light: 8 }), box(-34, -44, 68, 24, { corner: 12, color, light: 5 })], { at, turn });
  // The pupil and its glint are shifted the same way for both eyes, not mirrored, so both look in
  // one direction.
  const eye = (x) => [circle(x, -42, 25, { fill: "#FFFFFF", light: 3 }), circle(x + 3, -38, 14, { fill: "#2B2347" }), circle(x + 8, -45, 5.5, { fill: "#FFFFFF" })];
  // The opening comes before the side, which starts at -90 and hides its front half. When shut,
  // that place in the list holds false instead of a shape. The ribs start 1.28 times as far out as
  // they end, 79 against 62, and follow the narrowing side.
  return [
    contactShadow(8, 174, 116, 15, { opacity: 0.4 }),
    isOpen && ellipse(0, -92, 118, 26, { fill: "#3B2A44" }),
    shape(side, { color, light: 15 }),
    [-62, 0, 62].map((x) => line(`M${x * 1.28} -70L${x} 156`, 8, { color: color.edge, opacity: 0.2 })),
    circle(0, 76, 64, { color: cream, light: 6 }),
    group(sign, { at: [0, 76] }),
    eye(-46),
    eye(46),
    ellipse(-82, -8, 17, 10, { fill: "#FF8FA0", opacity: 0.6, blur: 3 }),
    ellipse(82, -8, 17, 10, { fill: "#FF8FA0", opacity: 0.6, blur: 3 }),
    isOpen ? ellipse(0, -8, 22, 15, { fill: "#8C2F4A" }) : line("M-20 -12q20 18 40 0", 8, { color: "#3B2A44" }),
    isOpen ? lid(-34, [-70, -150]) : lid(0, [0, -96]),
  ];
}

/**
 * Also drawn six times under the boat, so a change here shows there too.
 */
function bottle() {
  return [
    shape("M-22 -86H22V-64C24 -48 48 -40 48 -12V74Q48 92 30 92H-30Q-48 92 -48 74V-12C-48 -40 -24 -48 -22 -64Z", { fill: gradient(["#E9FBFF", "#A9E3F5", "#7CC7E8"]), opacity: 0.9, light: 10 }),
    box(-27, -104, 54, 26, { corner: 8, color: colors.red, light: 4 }),
    box(-48, -2, 96, 46, { color: colors.turquoise, light: 4 }),
    box(-36, 54, 12, 28, { corner: 6, fill: "#FFFFFF", opacity: 0.7 }),
  ];
}

function bag() {
  const pale = fourTones("#FFFFFF", "#F3E6FF", "#CFB4EE", "#8B6BB8");
  // The handles come first, and the bag covers their outer ends at -30. The second arc is the
  // first with the sign of each x turned, so the two have to be changed together.
  return [
    line("M-44 -30Q-46 -96 -16 -96T0 -40M44 -30Q46 -96 16 -96T0 -40", 15, { color: pale.base, light: 4 }),
    shape("M-66 -36Q0 -20 66 -36L82 80Q40 98 0 88T-82 80Z", { color: pale, light: 12 }),
    circle(0, 26, 26, { color: colors.violet, light: 4 }),
  ];
}

/**
 * size is a factor, not a width in pixels as one might expect beside the icons: 1.25 makes the jar
 * 175 high.
 */
function jar(x, y, size) {
  return group(
    [
      box(-52, -44, 104, 112, { corner: 26, fill: gradient(["#F2FFF6", "#BFEBD2", "#8FD2B6"]), opacity: 0.9, light: 10 }),
      box(-46, -72, 92, 32, { corner: 9, color: colors.saffron, light: 5 }),
      box(-38, -24, 13, 66, { corner: 6, fill: "#FFFFFF", opacity: 0.8 }),
    ],
    { at: [x, y], scale: size },
  );
}

function flask() {
  return [
    shape("M-18 -96H18V-40C20 -20 46 -10 46 20V76Q46 92 30 92H-30Q-46 92 -46 76V20C-46 -10 -20 -20 -18 -40Z", { fill: gradient(["#E9FFD9", "#A6DB94", "#62B07C"]), opacity: 0.92, light: 10 }),
    box(-22, -104, 44, 18, { corner: 7, color: colors.wood, light: 3 }),
    box(-32, 12, 11, 60, { corner: 6, fill: "#FFFFFF", opacity: 0.75 }),
  ];
}

function tumbler() {
  // The rim's ellipse has the height and half width of the glass's upper edge, -72 and 58; if one
  // changes, the other has to follow.
  return [
    shape("M-58 -72H58L44 78Q42 92 26 92H-26Q-42 92 -44 78Z", { fill: gradient(["#FFFFFF", "#D9F3FA", "#A9DDEC"]), opacity: 0.85, light: 11 }),
    ellipse(0, -72, 58, 13, { fill: "#FFFFFF", opacity: 0.9 }),
    line("M-34 -44L-26 60", 10, { color: "#FFFFFF", opacity: 0.9 }),
  ];
}

function peel() {
  const skin = fourTones("#FFF3A0", "#FFD94A", "#EDAE34", "#A8743A");
  // Each strip is turned about its own origin and then moved up by 14, so all four spread from one
  // point. The tip at 98, turned by 66, lands about 90 to the side and 26 below the middle. The
  // stump is painted afterwards, over the place where they meet.
  return [
    [-64, -22, 24, 66].map((turn) => group(shape("M-13 -20C-26 30 -24 70 0 98C24 70 26 30 13 -20Z", { color: skin, light: 7 }), { turn, at: [0, -14] })),
    shape("M-18 -10C-12 -60 -10 -80 -2 -94L12 -92C12 -70 18 -40 18 -10Z", { color: skin, light: 6 }),
    box(-6, -104, 16, 16, { corner: 5, fill: "#7A5638" }),
  ];
}

function core() {
  // The red caps repeat the outer curves of the core at -62 and 64. Reshape the core's ends and
  // the caps no longer fit.
  return [
    line("M0 -74Q4 -90 16 -98", 8, { color: "#7B4C46" }),
    shape("M-50 -62Q0 -86 50 -62Q22 -30 22 0T50 64Q0 90 -50 64Q-22 32 -22 0T-50 -62Z", { color: fourTones("#FFFDE6", "#FBF0BE", "#E3CB8C", "#A88A5C"), light: 9 }),
    shape("M-50 -62Q0 -86 50 -62Q30 -44 0 -44T-50 -62Z", { color: colors.red, light: 5 }),
    shape("M-50 64Q0 90 50 64Q30 46 0 46T-50 64Z", { color: colors.red, light: 5 }),
    [-8, 8].map((x) => ellipse(x, 0, 5, 10, { fill: "#6B4236" })),
  ];
}

function foam() {
  // Runs along the crest from left to right and closes above it, so the fill is the water behind
  // the foam. It is 2100 wide and centred on a beach of 1920, which leaves 90 to spare on each
  // side. The white line below repeats the crest and has to change with it.
  const edge = "M-1050 -40Q-900 10 -760 -16T-480 -6T-200 -20T90 -4T380 -18T660 0T1050 -30V-80H-1050Z";
  // The bubbles are scattered by remainders, not by chance, so each run draws the same ones. The
  // first three lie at -26, -19 and -12, their radii go 7, 11, 15, 19 and start again, and the
  // last sits at x 1030, still inside the edge.
  return [
    shape(edge, { fill: gradient([[0, "#2FAFB0", 0], [1, "#2FAFB0", 0.8]]) }),
    line("M-1050 -40Q-900 10 -760 -16T-480 -6T-200 -20T90 -4T380 -18T660 0T1050 -30", 22, { color: "#FFFFFF", opacity: 0.92 }),
    Array.from({ length: 26 }, (_, i) => circle(-1020 + i * 82, -26 + ((i * 37) % 30), 7 + (i % 4) * 4, { fill: "#FFFFFF", opacity: 0.8 })),
  ];
}

function seal() {
  // The pale ellipse comes last and spans 97 to 127, over the straight lower edge of the body at
  // 120.
  return [
    shape("M-90 120C-100 20 -70 -90 0 -96C70 -90 96 20 90 120Z", { color: grey, light: 17 }),
    ellipse(0, -20, 52, 36, { color: fourTones("#F6F4FA", "#DDDDEC", "#B5B8D2", "#7F85A8"), light: 6 }),
    [-34, 34].map((x) => [circle(x, -52, 13, { fill: "#1E1B3A" }), circle(x + 4, -57, 5, { fill: "#FFFFFF" })]),
    ellipse(0, -34, 14, 10, { fill: "#2B2347" }),
    line("M-14 -14q14 12 28 0", 5, { color: "#2B2347" }),
    line("M-30 -16L-66 -24M-30 -8L-66 -6M30 -16L66 -24M30 -8L66 -6", 3, { color: "#FFFFFF", opacity: 0.9 }),
    ellipse(0, 112, 116, 15, { fill: "#FFFFFF", opacity: 0.85 }),
  ];
}

/** A boat of bottles, a carton and a newspaper: all that the sea had brought. */
function boat() {
  // Lays a bottle on its side. It is about 206 long and the next one lies 120 further on, so they
  // overlap. The call below passes x alone: given straight to map, float would take the index as
  // its turn.
  const float = (x, turn = 90) => group(bottle(), { at: [x, 250], turn, scale: 1.05 });
  // The order ties the raft together: the deck, from 168 on, hides the foot of the mast at 174 and
  // the upper part of the bottles, and the ropes run over both. The lines on the sail end 26
  // further out each time, from 120 to 250, as the sail widens.
  return [
    box(-13, -306, 26, 480, { corner: 12, color: colors.wood, light: 7 }),
    shape("M20 -290C150 -250 270 -110 290 90Q150 60 20 100Z", { color: cream, light: 14 }),
    [-180, -130, -80, -30, 20, 60].map((y, i) => line(`M44 ${y}L${120 + i * 26} ${y + 14}`, 9, { color: "#8B7AA0", opacity: 0.4 })),
    shape("M-20 -250C-110 -190 -180 -60 -190 80Q-100 60 -20 96Z", { color: fourTones("#FFC6B8", "#FF8F88", "#E05A6E", "#9E3F60"), light: 12 }),
    shape("M0 -300L-86 -268L0 -238Z", { color: colors.turquoise, light: 5 }),
    [-300, -180, -60, 60, 180, 300].map((x) => float(x)),
    box(-370, 168, 740, 56, { corner: 20, color: colors.wood, light: 10 }),
    [-250, -90, 90, 250].map((x) => line(`M${x} 160V296`, 12, { color: "#E2BD92" })),
    ellipse(0, 312, 420, 20, { fill: "#FFFFFF", opacity: 0.75, blur: 4 }),
  ];
}

function duneGrass() {
  // For each blade the x of its foot, its height and its lean; a negative lean goes to the left.
  const blades = [[-70, 190, -26], [-40, 240, -12], [-8, 260, 2], [26, 230, 12], [58, 190, 26], [10, 170, 34], [-28, 160, -36]];
  // A blade is 17 wide at its foot, at y 140, and its tip stands twice the lean to the side: -40,
  // 240, -12 gives a tip at -64, -100. The leftmost tip is at -122, and the frame ends at -130.
  return blades.map(([x, height, lean]) => shape(`M${x - 8} 140Q${x + lean * 0.4} ${140 - height * 0.6} ${x + lean * 2} ${140 - height}Q${x + lean * 0.8 + 12} ${140 - height * 0.5} ${x + 9} 140Z`, { color: fourTones("#D8E49A", "#A3BF72", "#6F9660", "#4A6C56"), light: 4 }));
}
