// The game of the raccoon who has taken the biscuits: a detective's corner with a cork wall, a desk and a green lamp.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   office              960, 540     cork wall and desk
//   photo               330, 410     the disguise in which the raccoon was seen; its face 0, -10 from there
//   poster              850, 400     the face to put together, 0, 20 from there
//   cabinet            1350, 830     on the desk, with a drawer at 0, 26; the lamp stands on it, 1330, 520
//   the parts of a face, from its middle: eyes 0, -22; moustache 0, 96; hair 0, -170; nose 0, 42
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  circleOutline,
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
  prop,
  shape,
  sprite,
  starOutline,
  text,
} from "#art";

/**
 * The four tones of a palette run from the lightest to the darkest. Filled shapes get the whole
 * palette as their color, while strokes get a single tone such as fur.base or brass.deep. The
 * palettes have to stay above the table of pictures, because the drawing functions read them while
 * that table is being built.
 */
const cork = fourTones("#D9A873", "#BE8650", "#96633A", "#6B4428");
const sepia = fourTones("#FFF6DF", "#F2DFB8", "#D9BC88", "#9E7B4E");
const walnut = fourTones("#A8714C", "#7E4E36", "#5C3728", "#3E241E");
const brass = fourTones("#FFE9A0", "#E5B64A", "#B98230", "#7E5526");
const emerald = fourTones("#8FE0A8", "#2FA36C", "#187A58", "#0E5345");
const fur = fourTones("#D5D0DC", "#A79FB4", "#7D748E", "#534A66");
/**
 * Its second tone, #4C4264, is also written out by hand in the mouth of head() and in the tail
 * rings and eyelids of raccoon(). Whoever changes it here has to change it there too, or the
 * markings no longer match.
 */
const mask = fourTones("#6E6384", "#4C4264", "#352C4C", "#231C36");
const milk = fourTones("#FFFFFF", "#FBF6F2", "#E2D8DC", "#AFA0B0");
const dough = fourTones("#FFDFA0", "#EDB362", "#C9823C", "#8F5628");

/**
 * The keys are names by which the game can ask for a picture: GiveBack loads "prison/bitten", so
 * renaming that key breaks the finale. The numbered keys are the four variants of each part of the
 * face. Each variant is drawn around its own middle, so that any of them fits the same spot on the
 * head. The game lays out one card for each picture of a part and needs a place for each, so a
 * fifth variant also needs a fifth place.
 */
const pictures = {
  office: backdrop(office()),
  photo: sprite(460, 540, photo()),
  // Over its picture, until that shows.
  blank: sprite(366, 376, box(-179, -184, 358, 368, { corner: 8, fill: gradient(["#8C8496", "#5F566C", "#453D52"], [0.2, 0], [0.8, 1]), light: -4 })),
  poster: sprite(600, 720, poster()),
  face: sprite(460, 440, head()),
  cabinet: sprite(440, 360, cabinet()),
  drawer: sprite(340, 170, drawer()),
  lamp: sprite(380, 440, lamp()),
  card: sprite(270, 260, card()),
  raccoon: sprite(460, 600, raccoon()),
  biscuit: sprite(120, 120, biscuit()),
  bitten: sprite(120, 120, group(biscuit(), { hole: [[42, -34, 25], [58, 6, 13]].map(([x, y, size]) => circleOutline(x, y, size)).join("") })),
  crumb: sprite(30, 30, circle(0, 0, 9, { color: dough, light: 3 })),
  "cheshm-0": sprite(290, 150, [eyes(), glasses((x) => circleOutline(x, 0, 56), colors.violet)]),
  "cheshm-1": sprite(290, 150, [eyes(), glasses((x) => starOutline(x, 4, 68), colors.saffron)]),
  "cheshm-2": sprite(290, 150, [eyes(), glasses((x) => heartOutline(x, 2, 58), fourTones("#FFB0CC", "#F46A9C", "#CC3C7C", "#8E245A"))]),
  "cheshm-3": sprite(290, 150, [eyes(), line("M-130 -44L130 -60", 12, { color: "#2B2347" }), ellipse(66, 0, 52, 48, { color: mask, light: 8 })]),
  "sibil-0": sprite(300, 130, moustache("M0 -14C30 -44 74 -20 92 0C106 14 122 4 120 -18C140 20 112 50 74 40C40 34 16 24 0 8C-16 24 -40 34 -74 40C-112 50 -140 20 -120 -18C-122 4 -106 14 -92 0C-74 -20 -30 -44 0 -14Z", mask)),
  "sibil-1": sprite(300, 130, moustache("M0 -26C44 -46 100 -24 110 20L88 8L84 38L60 16L48 46L26 20L0 44L-26 20L-48 46L-60 16L-84 38L-88 8L-110 20C-100 -24 -44 -46 0 -26Z", colors.saffron)),
  "sibil-2": sprite(300, 130, [-1, 1].map((side) => moustache(`M0 -20C${side * 40} -34 ${side * 74} -16 ${side * 82} 20C${side * 86} 44 ${side * 78} 58 ${side * 66} 58C${side * 66} 30 ${side * 40} 10 0 8Z`, milk))),
  "sibil-3": sprite(300, 130, [-1, 1].map((side) => line(`M0 4C${side * 40} 30 ${side * 100} 22 ${side * 104} -12C${side * 104} -40 ${side * 66} -40 ${side * 68} -14C${side * 70} 2 ${side * 88} 0 ${side * 88} -10`, 17, { color: "#3F6FE0" }))),
  "mo-0": sprite(420, 240, [[-130, 50, 46], [130, 50, 46], [-96, -6, 54], [96, -6, 54], [-40, -38, 60], [44, -38, 60], [0, -4, 56]].map(([x, y, size]) => circle(x, y, size, { color: colors.red, light: 10 }))),
  "mo-1": sprite(420, 240, shape("M-150 84C-170 -30 -90 -92 0 -92S170 -30 150 84L118 34L92 72L62 26L30 66L0 22L-30 66L-62 26L-92 72L-118 34Z", { color: brass, light: 12 })),
  "mo-2": sprite(420, 240, shape("M-112 70L-104 -20L-74 26L-62 -74L-24 6L0 -108L24 6L62 -74L74 26L104 -20L112 70Q0 30 -112 70Z", { color: colors.green, light: 10 })),
  "mo-3": sprite(420, 240, [circle(0, -56, 54, { color: colors.violet, light: 12 }), shape("M-146 82C-150 0 -90 -40 0 -40S150 0 146 82C100 24 50 12 0 12S-100 24 -146 82Z", { color: colors.violet, light: 11 }), box(-40, -20, 80, 18, { corner: 9, color: colors.saffron, light: 4 })]),
  "bini-0": sprite(180, 130, [circle(0, 0, 44, { color: colors.red, light: 12, shadow: 5 }), ellipse(-14, -16, 11, 7, { fill: "#FFFFFF", opacity: 0.8 })]),
  "bini-1": sprite(180, 130, [shape("M-30 -28C-6 -44 20 -28 84 22C40 34 -20 40 -34 22C-46 4 -46 -18 -30 -28Z", { color: fourTones("#FFC078", "#FF8F32", "#E0661E", "#A3441A"), light: 9, shadow: 5 }), line("M0 -20L-8 -4M24 -2L14 14", 5, { color: "#C25418" })]),
  "bini-2": sprite(180, 130, [ellipse(0, 0, 62, 40, { color: fourTones("#FFD3D8", "#FFA5B4", "#E57A92", "#A94E6C"), light: 10, shadow: 5 }), [-22, 22].map((x) => ellipse(x, 0, 9, 14, { fill: "#A94E6C" }))]),
  "bini-3": sprite(180, 130, [shape("M-74 -6Q0 -56 74 -6Q60 30 0 34T-74 -6Z", { color: colors.saffron, light: 9, shadow: 5 }), line("M-66 0Q0 20 66 0", 6, { color: "#C8641E" })]),
};
// Added after the table and not inside it, because the banner reads pictures.raccoon and others,
// and a const can't be read before its own initializer has finished.
pictures.icon = prop("raccoon", 150);
pictures.banner = banner([copyOf(pictures.raccoon, 180, 250, 250), copyOf(pictures.biscuit, 340, 320, 90), copyOf(pictures.bitten, 420, 330, 80), mascot(548, 384, 260, { outfit: "Gentelman", face: "laughing" })], {
  behind: copyOf(pictures.office, 330, 160, 900),
});

/**
 * The functions below are declarations, which are hoisted, so the table above may call them
 * although they come later. Turned into const arrow functions they would have to move above it.
 */
export default pictures;

function office() {
  // The scatter comes from remainders and not from chance, so the wall looks the same each time it
  // is drawn. For i = 5: x is 1985 % 1920 = 65, y is 1055 % 800 = 255, the radii are 7 and 5, and
  // being odd it is dark. Neither 397 and 1920 nor 211 and 800 share a factor, so no x or y comes
  // twice among the 190 specks.
  const speck = (i) => ellipse((i * 397) % 1920, (i * 211) % 800, 5 + (i % 4) * 2, 3 + (i % 3), { fill: i % 2 ? "#8A5A34" : "#F0C690", opacity: 0.5, turn: i * 37 });
  // The three lines of writing end at 30 - |row|, that is at 8, 30 and 8, so the middle one is the
  // longest. The pin sits 46 above the middle of the note, and the red thread is aimed at it.
  const note = (x, y, turn, color) => group([box(-62, -52, 124, 104, { corner: 8, fill: color, light: 4, shadow: 7 }), [-22, 0, 22].map((row) => line(`M-40 ${row}H${30 - Math.abs(row)}`, 6, { color: "#6B4428", opacity: 0.4 })), circle(0, -46, 10, { color: colors.red, light: 4, shadow: 4 })], { at: [x, y], turn });
  // Listed from back to front: the desk comes late and hides the specks that fall below 760. The
  // thread has its points written out: 1130, 204 is the pin of the note at 1130, 250, and 1740,
  // 252 nearly that of the note at 1740, 300, so a note that moves must take its point along. The
  // glow shares its x of 1330 with the lamp. The green mat ends at 1136, just left of the cabinet,
  // whose top begins at 1156.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#C99560", "#AC7444", "#7F5232"], [0.7, 0], [0.1, 1]) }),
    Array.from({ length: 190 }, (_, i) => speck(i)),
    glow(1330, 470, 760, { color: "#FFEFB0", strength: 0.75 }),
    box(-20, -30, 1960, 62, { color: walnut, light: 10, shadow: 14 }),
    // A red thread leads from clue to clue.
    note(1130, 250, 6, "#FFE9A8"),
    note(1180, 560, -7, "#CFEBDD"),
    once(note(1740, 300, 5, "#FBD3C4")),
    once(line("M330 196Q560 70 850 90T1130 204M1130 204Q1480 130 1740 252", 5, { color: "#D8344A" })),
    once(paws(1560, 190, -20)),
    // The desk.
    box(0, 742, 1920, 26, { fill: "#2E1A14", opacity: 0.4, blur: 12 }),
    box(0, 760, 1920, 330, { fill: gradient(["#9A6544", "#7E4E36", "#54311F"]) }),
    [800, 850, 912, 984].map((y) => line(`M0 ${y}q480 -10 960 2t960 -2`, 4, { color: "#3E241E", opacity: 0.3 })),
    box(0, 756, 1920, 10, { fill: "#F5C48E", opacity: 0.8 }),
    box(-60, 790, 1196, 250, { corner: 30, color: emerald, light: { depth: -7, rim: 0.3, shade: 0.3 }, opacity: 0.85 }),
  ];
}

function paws(x, y, turn) {
  // The remainder i % 3 is 0 for the first and last toe and not for the two between, so the inner
  // toes sit 6 higher than the outer ones.
  const paw = (a, b) => group([ellipse(0, 8, 20, 16, { fill: "#5C3728" }), [-20, -7, 7, 20].map((toe, i) => ellipse(toe, -12 - (i % 3 ? 6 : 0), 6, 8, { fill: "#5C3728" }))], { at: [a, b], opacity: 0.45 });
  // The prints are 64 apart and every second one is 34 higher, which gives left and right feet.
  // The whole trail is turned at once, so a new direction needs only another turn.
  return group([paw(0, 0), paw(64, -34), paw(128, 0), paw(192, -34)], { at: [x, y], turn });
}

function photo() {
  // The window runs from -218 to 148, so its middle is at -35 and not at 0. The blank is drawn
  // around its own middle and has to hang 35 above that of the photo. Being 358 by 368 against 356
  // by 366, it then reaches 1 past the window on each side.
  return [
    box(-200, -240, 400, 470, { corner: 14, color: milk, light: 7, shadow: 14 }),
    box(-178, -218, 356, 366, { corner: 8, fill: gradient(["#F7E2B4", "#DDB878"]), light: -5 }),
    text("راکون کیه؟", 0, 200, 44, { color: "#7E4E36" }),
    circle(0, -232, 15, { color: colors.red, light: 6, shadow: 6 }),
  ];
}

function poster() {
  // No face is drawn on the paper. The head is a picture of its own, and the game swaps the parts
  // on top of it, so anything of a face drawn here would stay when the poster is emptied.
  return [
    box(-270, -330, 540, 650, { corner: 18, color: sepia, light: 9, shadow: 16 }),
    box(-244, -304, 488, 598, { corner: 10, fill: "none" }),
    line(boxOutline(-244, -304, 488, 598, 14), 6, { color: "#9E7B4E", opacity: 0.6 }),
    [-230, 230].map((x) => [-290, 280].map((y) => circle(x, y, 9, { color: brass, light: 4 }))),
    circle(0, 10, 212, { fill: "#FFFBEF", opacity: 0.8 }),
  ];
}

/**
 * The side is -1 or 1 and mirrors the ear. As head() hands this function straight to map, a second
 * parameter would receive the index, 0 or 1.
 */
function ear(side) {
  return [ellipse(side * 138, -128, 52, 56, { color: fur, light: 10 }), ellipse(side * 138, -120, 30, 34, { color: mask, light: -4 })];
}

/** Still without anything by which one could know him. */
function head() {
  // The ears come first, so that the skull covers their roots. The closed lids lie around x = -66
  // and 66, where eyes() draws its eyes; with the eyes laid at 0, -22, the whites of radius 36
  // cover the lids entirely. The nose is left out for the same reason: it is one of the parts to
  // be laid on. Both the empty face and raccoon() use this head, so a change shows in both.
  return [
    [-1, 1].map(ear),
    shape("M0 -160C120 -160 178 -90 180 -10C200 20 206 60 190 76C150 150 80 186 0 186S-150 150 -190 76C-206 60 -200 20 -180 -10C-178 -90 -120 -160 0 -160Z", { color: fur, light: 18 }),
    shape("M0 -66C60 -92 156 -80 186 -4C180 50 110 66 60 44C30 30 12 24 0 24S-30 30 -60 44C-110 66 -180 50 -186 -4C-156 -80 -60 -92 0 -66Z", { color: mask, light: 7 }),
    shape("M0 -110C18 -60 20 0 92 62C100 130 60 172 0 172S-100 130 -92 62C-20 0 -18 -60 0 -110Z", { color: milk, light: 9 }),
    // He keeps his eyes shut: so nobody sees him.
    [-66, 66].map((x) => line(`M${x - 26} -22Q${x} -4 ${x + 26} -22`, 8, { color: "#FFFFFF", opacity: 0.85 })),
    line("M-34 128Q0 154 34 128", 8, { color: "#4C4264" }),
  ];
}

/**
 * Gives an array of two eyes, each an array of its own shapes. raccoon() maps over the two, so the
 * nesting must stay as it is. Pupils and highlights are shifted the same way in both eyes and not
 * mirrored, so that both look in one direction.
 */
function eyes() {
  return [-66, 66].map((x) => [circle(x, 0, 36, { fill: "#FFFFFF", light: 4 }), circle(x + 4, 3, 22, { fill: "#2B2347" }), circle(x + 11, -6, 8, { fill: "#FFFFFF" })]);
}

/**
 * The outline is a function that gets the x of a lens and returns its path; it is called for the
 * pale glass and again for the frame. The color has to be a palette, as its deep and base tones
 * are read. The bridge is drawn first and its ends, at 20 from the middle, disappear behind the
 * frames: a round one of radius 56 around 66 already begins at 10.
 */
function glasses(outline, color) {
  return [line("M-20 0Q0 -14 20 0", 12, { color: color.deep }), [-66, 66].map((x) => [shape(outline(x), { fill: "#FFFFFF", opacity: 0.22 }), line(outline(x), 13, { color: color.base, light: 4 })])];
}

/**
 * The outline may be a whole moustache or one half. The white one is made by two calls whose x
 * values are multiplied by -1 and 1, so one side mirrors the other.
 */
function moustache(outline, color) {
  return shape(outline, { color, light: 9, shadow: 4 });
}

function cabinet() {
  // The dark opening spans -150 to 150 and -66 to 84. The drawer, placed 26 lower than the
  // cabinet, covers -154 to 154 and -42 to 94, which leaves a dark strip of 24 along the top. The
  // strip grows when the finale pulls the drawer down.
  return [
    contactShadow(6, 142, 190, 16, { opacity: 0.5 }),
    box(-180, -140, 360, 280, { corner: 22, color: walnut, light: 14 }),
    box(-194, -156, 388, 40, { corner: 18, color: walnut, light: 9 }),
    box(-150, -66, 300, 150, { corner: 12, fill: "#24130F", light: -6 }),
  ];
}

function drawer() {
  // The inner panel has a negative light, as have the window of the photo, the opening of the
  // cabinet and the middle of the card: each is set into what surrounds it.
  return [
    box(-154, -68, 308, 136, { corner: 16, color: fourTones("#C88E62", "#9C6444", "#754632", "#4E2E24"), light: 10, shadow: 8 }),
    box(-128, -46, 256, 92, { corner: 12, color: fourTones("#D59C6E", "#AC7250", "#845038", "#5A3628"), light: -4 }),
    box(-40, -14, 80, 24, { corner: 12, color: brass, light: 7, shadow: 6 }),
  ];
}

function lamp() {
  // The glow comes first, so that it shines behind the lamp. The pull cord ends at 92, inside the
  // ball that begins at 89, so no gap shows between them. The light on the wall belongs to
  // office(): a lamp that is moved needs that glow moved as well.
  return [
    glow(0, 30, 180, { color: "#FFF3B8", strength: 0.85 }),
    ellipse(0, 184, 84, 20, { color: brass, light: 7 }),
    box(-9, -20, 18, 200, { corner: 9, color: brass, light: 5 }),
    shape("M-60 -130H60Q104 -120 150 -6Q154 12 134 12H-134Q-154 12 -150 -6Q-104 -120 -60 -130Z", { color: emerald, light: 16 }),
    box(-140, 4, 280, 13, { corner: 6, fill: "#FFF6C8" }),
    line("M86 16V92", 4, { color: brass.deep }),
    circle(86, 98, 9, { color: brass, light: 3 }),
  ];
}

function card() {
  // One card serves all the parts. Its inner panel is 196 by 176, while the hair pictures are 420
  // by 240, so hair has to be shown smaller to fit.
  return [box(-118, -108, 236, 216, { corner: 32, color: sepia, light: 9, shadow: 10 }), box(-98, -88, 196, 176, { corner: 22, fill: "#FFFDF4", light: -3 })];
}

function raccoon() {
  // The tail comes first and the body hides its root. On the shared head, lids 14 wide cover the
  // white ones, which are 8 wide, before the open eyes go on top. The head sits at 0, -90 with a
  // scale of 0.92; ComeOut gives the child's faces that same 0.92 and a fixed height to match, so
  // a change here needs one there.
  return [
    contactShadow(6, 272, 140, 16, { opacity: 0.4 }),
    // A ringed tail.
    line("M70 200C170 220 206 140 172 70", 62, { color: fur.base, light: 9 }),
    [[150, 196, 40], [186, 140, 4], [178, 88, -20]].map(([x, y, turn]) => box(x - 31, y - 9, 62, 20, { corner: 8, fill: "#4C4264", turn })),
    [-52, 52].map((x) => ellipse(x, 256, 44, 22, { color: mask, light: 6 })),
    shape("M0 20C90 20 112 100 106 170C100 236 60 262 0 262S-100 236 -106 170C-112 100 -90 20 0 20Z", { color: fur, light: 14 }),
    ellipse(0, 172, 64, 76, { color: milk, light: 7 }),
    group([head(), [-66, 66].map((x) => line(`M${x - 26} -22Q${x} -4 ${x + 26} -22`, 14, { color: "#4C4264" })), eyes().map((eye) => group(eye, { at: [0, -20] })), ellipse(0, 52, 26, 19, { fill: "#2B2347", light: 4 }), shape("M-40 112Q0 168 40 112Q0 126 -40 112Z", { fill: "#B0435A" })], { at: [0, -90], scale: 0.92 }),
    [-1, 1].map((side) => line(`M${side * 88} 90Q${side * 140} 120 ${side * 120} 40`, 40, { color: fur.base, light: 7 })),
    [-1, 1].map((side) => circle(side * 120, 34, 25, { color: mask, light: 5 })),
  ];
}

function biscuit() {
  // The bitten biscuit cuts two circles out of this drawing, and they count on the radius of 50:
  // the smaller bite, 13 around 58, 6, comes only to about 45 from the middle. A biscuit of radius
  // 44 would lose that bite.
  return [
    circle(0, 0, 50, { color: dough, light: 9 }),
    circle(0, 0, 40, { fill: "#F7C67A", opacity: 0.5 }),
    [[-18, -16], [14, -22], [22, 12], [-8, 20], [-28, 10], [2, -2]].map(([x, y]) => circle(x, y, 7, { fill: "#6B3A24", light: 2 })),
  ];
}
