// A dentist's room on a rainy April afternoon: peach, raspberry and pearl. Who lies in the chair looks up, so paper cranes sail there.
//
//   room            1920 × 1080   the garden behind the window is part of it
//   window           620 × 520    its frame again, before the rain; 340 330 is its middle
//   chair            620 × 760    Zumi stands before its seat, which is 330 above its foot
//   crane-1 -2 -3    230 × 170    each folded of other paper, flying to the right
//   maw              800 × 560    Zumi's mouth, wide open: six teeth above, five below
//   close inside    1920 × 1080   the fur around smile, and the mouth in which a single tooth stands
//   smile           1560 × 560    five large teeth between two lips, each 250 from the next, their middle at y 0
//   stain            110 × 90     white, so that it can be chocolate, tea, pomegranate or spinach
//   hose             300 × 210    its mouth looks left, 110 from its middle; the tube begins 110 to the right
//   xray             900 × 640    what the camera sees behind maw; "lens" is where it looks through
//   tooth tooth-glad 560 × 640
//   germ-1 -2 -3 crumb star       what sits on it
//   piece-NAME blank-NAME         pieces of the brace, 170 × 170, and their outlines
import {
  backdrop, banner, box, boxOutline, circle, circleOutline, colors, contactShadow, copyOf, ellipse, fourTones, glow, gradient, group, icon, line, mascot, path, roundGradient, roundedPolygon, shape, sprite, starOutline,
} from "#art";

/**
 * Each palette runs from its lightest tone to its darkest. The palettes and kinds must stand above
 * pictures: the functions further down are hoisted, but pictures calls them while the module
 * loads, and a constant read before its line has run would throw.
 */
const peach = fourTones("#FFF0E4", "#FFD2B8", "#F2A98B", "#B36E5A");
const raspberry = fourTones("#FFC2D6", "#F56A98", "#CC3A72", "#83204E");
const pearl = fourTones("#FFFFFF", "#FDF8F7", "#E8DDE6", "#AC9DB6");
const enamel = fourTones("#FFFFFF", "#FFFDF4", "#E7E0EC", "#A79DC0");
const gum = fourTones("#FFC0C8", "#F58A9B", "#CB5A78", "#863655");
const coat = fourTones("#FFE6A8", "#F9CE7C", "#E9A954", "#A86A33");
const steel = fourTones("#FFFFFF", "#E9E6F0", "#B6AEC6", "#736A8C");
const mint = fourTones("#D9FFF3", "#8DE6CD", "#45BCA0", "#217B70");
const ink = "#43305F";
const white = "#FFFFFF";
/**
 * Colour and outline by name. The name becomes the end of piece-NAME and blank-NAME, so renaming a
 * key renames two pictures. The outlines lie around 0 0 and stay within 72 of it, which leaves 23
 * to the edge of the 190 sprites.
 */
const kinds = {
  Rectangle: [colors.blue, boxOutline(-66, -42, 132, 84, 12)],
  Oval: [colors.saffron, path`M-66 0A66 44 0 1 1 66 0A66 44 0 1 1 -66 0Z`],
  Diamond: [colors.green, roundedPolygon([[0, -72], [54, 0], [0, 72], [-54, 0]], 12)],
  Cross: [colors.violet, roundedPolygon([[-22, -64], [22, -64], [22, -22], [64, -22], [64, 22], [22, 22], [22, 64], [-22, 64], [-22, 22], [-64, 22], [-64, -22], [-22, -22]], 7)],
  Triangle: [colors.red, roundedPolygon([[0, -66], [68, 52], [-68, 52]], 12)],
};

/**
 * Sprites are drawn around 0 0, backdrops from their upper left corner. A sprite's width and
 * height have to leave room around the drawing: the chair reaches from -388 to 394 and fits into
 * 830, half of which is 415. The germ-wink entry repeats the numbers of germ-2, so one can take
 * the other's place without a jump.
 */
const pictures = {
  room: backdrop(room(), { scale: 0.8 }),
  close: backdrop(close(), { scale: 0.5 }),
  inside: backdrop(inside(), { scale: 0.5 }),
  window: sprite(620, 520, frame()),
  chair: sprite(680, 830, chair(), { scale: 0.8 }),
  lamp: sprite(330, 520, lamp(), { bleeds: true }),
  maw: sprite(820, 620, maw()),
  smile: sprite(1600, 640, smile(), { scale: 0.8 }),
  stain: sprite(116, 96, stain()),
  hose: sprite(320, 220, hose()),
  xray: sprite(900, 640, bones(), { bleeds: true, scale: 0.8 }),
  camera: sprite(470, 430, camera()),
  lens: sprite(340, 260, box(-160, -120, 320, 240, { corner: 40, fill: white })),
  tooth: sprite(600, 680, tooth(false), { scale: 0.75 }),
  "tooth-glad": sprite(600, 680, tooth(true), { scale: 0.75 }),
  "germ-1": sprite(220, 210, germ(colors.violet, 9, 12)),
  "germ-2": sprite(220, 210, germ(colors.green, 7, 20)),
  "germ-3": sprite(220, 210, germ(colors.red, 12, 9)),
  "germ-wink": sprite(220, 210, germ(colors.green, 7, 20, true)),
  crumb: sprite(220, 210, [feet(), shape("M-72 20C-86 -30 -40 -66 -4 -54C40 -72 84 -32 74 16C64 58 -56 62 -72 20Z", { color: fourTones("#F6CF98", "#D99C5B", "#A5683F", "#673A2C"), light: 12 }), [[-40, -20, 8], [20, -36, 6], [46, 14, 9], [-20, 34, 6]].map(([x, y, r]) => circle(x, y, r, { fill: "#8A5436", opacity: 0.5 })), eyes(-6, -4)]),
  star: sprite(220, 210, [feet(), shape(starOutline(0, -6, 78), { color: colors.saffron, light: 11 }), eyes(0, -4)]),
  hole: sprite(130, 120, [shape("M-46 -10C-52 -44 -14 -52 4 -44C36 -50 54 -22 46 8C42 44 -2 48 -20 40C-44 40 -48 14 -46 -10Z", { fill: "#6E4A5E" }), shape("M-34 -4C-38 -30 -10 -38 4 -32C26 -36 40 -14 34 8C30 32 0 36 -14 30C-32 28 -34 14 -34 -4Z", { fill: "#42263C" })]),
  filling: sprite(150, 140, [shape("M-50 -10C-58 -48 -16 -58 4 -50C40 -56 60 -26 52 10C46 50 -2 54 -22 46C-50 44 -54 14 -50 -10Z", { color: fourTones("#FFFFFF", "#F3F4FF", "#D3D9F6", "#9BA3CF"), light: 8 }), shape(starOutline(0, 0, 20), { fill: "#FFD166" })]),
  dropper: sprite(190, 440, dropper()),
  drop: sprite(60, 80, [shape("M0 -34C14 -10 24 2 24 14A24 22 0 1 1 -24 14C-24 2 -14 -10 0 -34Z", { fill: gradient(["#FFFFFF", "#C9D2FA"]) }), ellipse(-9, 14, 5, 9, { fill: white, turn: 16 })]),
  tray: sprite(1240, 230, tray()),
  mirror: sprite(760, 960, mirror(), { scale: 0.6 }),
  bib: sprite(330, 260, bib()),
  bar: sprite(600, 130, bar()),
  "bar-fill": sprite(470, 56, [box(-233, -26, 466, 52, { corner: 26, color: raspberry, light: 8 })], { bleeds: true }),
};

// Has to run before the banner, which copies crane-1 and crane-3. Each paper lists its middle,
// light and dark tone, in the order in which crane takes them.
[["#F56A98", "#FFC2D6", "#B93369"], ["#7FD3E8", "#D4F5FF", "#3A8FB3"], ["#FFD166", "#FFF0C2", "#D2962D"]].forEach((paper, i) => {
  pictures[`crane-${i + 1}`] = sprite(250, 200, crane(...paper));
});
// A piece and its blank come from one outline and one sprite size, so they match in shape and
// middle. A new entry in kinds yields both pictures by itself.
for (const [name, [color, outline]] of Object.entries(kinds)) {
  pictures[`piece-${name}`] = sprite(190, 190, [shape(outline, { color, light: 11, shadow: 6 }), ellipse(-16, -16, 12, 7, { fill: white, opacity: 0.7, turn: -24 }), circle(0, 6, 9, { color: steel, light: 3 })]);
  pictures[`blank-${name}`] = sprite(190, 190, [shape(outline, { fill: "#6E5A86", opacity: 0.45 }), line(outline, 7, { color: white })]);
}

// The tooth with its shadow is about 612 tall; at 0.215 that makes about 132, which leaves a small
// margin in the 150 square.
pictures.icon = sprite(150, 150, group(tooth(true), { scale: 0.215 }));
// Comes after the loops because it takes finished pictures out of the table: a key not yet filled
// in would hand undefined to copyOf.
pictures.banner = banner(
  [
    copyOf(pictures.chair, 320, 214, 330),
    mascot(320, 410, 330, { face: "laughing", pose: "sleeping" }),
    copyOf(pictures["crane-1"], 140, 90, 130),
    copyOf(pictures["crane-3"], 500, 70, 120),
    copyOf(pictures.hose, 520, 290, 150),
  ],
  { behind: copyOf(pictures.room, 320, 190, 1000) },
);

export default pictures;

/**
 * Painted from back to front: wall, window, floor, shelf, rug. Garden and frame are drawn around
 * their own middle and moved into place as one group. The nine floor lines are 190 apart at the
 * top and 420 at the lower edge, so the middle one (i = 4) stands upright at 960, while the first
 * runs from 200 to -720. The pearl strip from 824 to 846 follows the floor because it covers the
 * seam at 838.
 */
function room() {
  return [
    [
      box(0, 0, 1920, 1080, { fill: gradient(["#FFE9DA", "#FFD9C4", "#FFC6AC"]) }),
      Array.from({ length: 24 }, (_, i) => box(i * 84 + 20, 0, 30, 800, { fill: white, opacity: 0.16 })),
      Array.from({ length: 15 }, (_, i) => icon("cherry-blossom", 60 + i * 130, 40 + (i % 3) * 26, 34, { opacity: 0.35 })),
      box(0, 596, 1920, 26, { color: raspberry, light: 5 }),
      box(0, 622, 1920, 220, { fill: gradient(["#FFB9CB", "#F590B0"]) }),
      Array.from({ length: 16 }, (_, i) => box(i * 124 + 14, 646, 96, 172, { corner: 16, color: fourTones("#FFD9E4", "#FFAEC4", "#E77EA0", "#A84A73"), light: 5 })),
      glow(1180, 160, 760, { color: "#FFFDF4", strength: 0.6 }),
      group([garden(), frame()], { at: [340, 330] }),
    ],
    box(0, 838, 1920, 242, { fill: gradient(["#F7EFF3", "#DCCCDC"]) }),
    Array.from({ length: 9 }, (_, i) => line(path`M${960 + (i - 4) * 190} 838L${960 + (i - 4) * 420} 1080`, 4, { color: "#BFA9C6", opacity: 0.4 })),
    [886, 952].map((y) => box(0, y, 1920, 4, { fill: "#BFA9C6", opacity: 0.4 })),
    box(0, 824, 1920, 22, { color: pearl, light: 5 }),
    box(1420, 372, 420, 24, { corner: 10, color: pearl, light: 5, shadow: 8 }),
    icon("teddy-bear", 1490, 312, 122), icon("toothbrush", 1620, 318, 96), icon("potted-plant", 1750, 306, 128),
    ellipse(960, 968, 500, 46, { color: raspberry, light: 8 }), ellipse(960, 963, 410, 33, { fill: "#FFC2D6", opacity: 0.75 }),
  ];
}

/**
 * Cheeks and freckles are mirrored about 960: the x values of a pair add up to 1920, as 560 and
 * 1360 do. Whoever moves one has to move its partner.
 */
function close() {
  return [
    box(0, 0, 1920, 1080, { fill: roundGradient([[0, "#FFF1CF"], [0.5, "#FFDB98"], [1, "#EDB161"]], [0.5, 0.3], 0.75) }),
    ellipse(960, 250, 620, 260, { fill: "#FFF8E8", opacity: 0.85, blur: 30 }),
    [[250, 700], [1670, 700]].map(([x, y]) => ellipse(x, y, 190, 130, { fill: "#FF9E8C", opacity: 0.4, blur: 30 })),
    shape("M800 62Q960 4 1120 62Q1140 140 960 204Q780 140 800 62Z", { color: fourTones("#C4707C", "#94404F", "#6B2738", "#3F1522"), light: 18 }), ellipse(900, 76, 42, 17, { fill: white, opacity: 0.6 }),
    [[640, 170], [560, 230], [680, 260], [1280, 170], [1360, 230], [1240, 260]].map(([x, y]) => circle(x, y, 11, { fill: "#C98B5E", opacity: 0.6 })),
  ];
}

/**
 * The shapes run out beyond the picture so that their ends don't show. The gums at the sides,
 * centred at -40 and 1960 with a radius of 330, show 290 from either edge; the tongue's top comes
 * out at 790.
 */
function inside() {
  return [
    box(0, 0, 1920, 1080, { fill: roundGradient([[0, "#F5849C"], [0.55, "#C43F68"], [1, "#7C1D45"]], [0.5, 0.45], 0.75) }),
    [[-40, 330], [1960, 330]].map(([x, y]) => ellipse(x, y, 330, 460, { color: gum, light: 22 })),
    shape("M-20 -20H1940V120Q1500 230 960 180T-20 120Z", { color: gum, light: 18 }),
    ellipse(960, 1090, 1250, 300, { color: fourTones("#FFB8C0", "#F58A9B", "#CF5874", "#8A3152"), light: 24 }),
    line("M960 850V1080", 14, { color: "#CF5874", opacity: 0.5 }),
    glow(960, 480, 520, { color: "#FFE9EE", strength: 0.55 }),
  ];
}

/**
 * The sky is 500 by 400, larger than the frame's opening of 468 by 368, so its edges stay behind
 * the frame. The hills are wider still, the left one reaching to -380, and without the clip they
 * would stick out over the wall.
 */
function garden() {
  return [
    box(-250, -200, 500, 400, { fill: gradient(["#A9C3DC", "#D3E3EC"]) }),
    [[-160, -130, 90], [60, -150, 110], [190, -110, 70]].map(([x, y, r]) => ellipse(x, y, r, r * 0.4, { fill: "#8DA5C4", opacity: 0.6, blur: 10 })),
    group([ellipse(-120, 230, 260, 120, { color: colors.green, light: 8 }), ellipse(170, 240, 240, 110, { color: mint, light: 8 })], { clip: boxOutline(-250, -200, 500, 400) }),
    icon("cherry-blossom", -150, 96, 70), icon("tulip", -40, 128, 78), icon("tulip", 92, 134, 70), icon("cherry-blossom", 170, 90, 60),
  ];
}

/**
 * Serves twice, in room around the garden and alone as the window picture, so the two fit over
 * each other. The bars are longer than the opening, 380 against 368 and 480 against 468, and end
 * on the frame without a gap.
 */
function frame() {
  return [
    shape(boxOutline(-270, -220, 540, 440, 44), { color: pearl, light: 11, shadow: 8, hole: boxOutline(-234, -184, 468, 368, 26) }),
    box(-9, -190, 18, 380, { color: pearl, light: 4 }), box(-240, -10, 480, 18, { color: pearl, light: 4 }),
    box(-294, 196, 588, 38, { corner: 15, color: raspberry, light: 7, shadow: 6 }),
  ];
}

function chair() {
  // Post and rest around x. The rest is painted second and hides the top of the post. At -250 and
  // 250 the arms reach 308 to either side, within the 340 that the sprite has.
  const arm = (x) => [box(x - 34, 60, 68, 180, { corner: 24, color: steel, light: 6 }), box(x - 58, 26, 116, 64, { corner: 32, color: raspberry, light: 10 })];
  return [
    contactShadow(0, 376, 210, 18),
    ellipse(0, 356, 190, 30, { color: steel, light: 8 }), box(-40, 210, 80, 146, { corner: 20, color: steel, light: 8 }),
    box(-190, -330, 380, 520, { corner: 120, color: raspberry, light: 22, shadow: 10 }),
    box(-140, -280, 280, 400, { corner: 90, color: fourTones("#FFE1EA", "#FFB5CB", "#F08AAC", "#B55480"), light: { depth: -10, rim: 0.3, shade: 0.4 } }),
    box(-120, -388, 240, 130, { corner: 56, color: raspberry, light: 14 }),
    [[-60, -110], [60, -110], [0, -20]].map(([x, y]) => circle(x, y, 13, { color: raspberry, light: 4 })),
    box(-216, 150, 432, 110, { corner: 52, color: raspberry, light: 16 }),
    arm(-250), arm(250),
  ];
}

// It hangs from above and shines kindly.
function lamp() {
  // The cord ends at -10, below the shade's top at -44, and is painted first, so the shade hides
  // its end.
  return [
    box(-9, -210, 18, 200, { color: steel, light: 4 }),
    glow(0, 100, 150, { color: "#FFFBE0", strength: 0.8 }),
    shape("M-120 60Q-110 -40 0 -44T120 60Q0 100 -120 60Z", { color: pearl, light: 12 }),
    ellipse(0, 64, 112, 26, { fill: "#FFF6C4" }),
    [-30, 30].map((x) => [ellipse(x, 10, 9, 12, { fill: ink }), circle(x + 3, 6, 4, { fill: white })]), line("M-14 28Q0 38 14 28", 5, { color: ink }),
  ];
}

/**
 * The dark part and the far wing lie undermost, then the body, then the near wing with its shadow.
 * The pale fold shares two corners with that wing and has its third inside it, so it can't stick
 * out.
 */
function crane(paper, light, dark) {
  return [
    shape("M-14 6L-96 -30L-40 30Z", { fill: dark }),
    shape("M-30 24L6 -84L40 22Z", { fill: light }),
    shape("M-46 30L-8 2L52 24L8 50Z", { fill: paper }),
    shape("M-6 30L-58 -74L26 18Z", { fill: paper, shadow: 4 }),
    shape("M-6 30L-58 -74L4 10Z", { fill: light, opacity: 0.6 }),
    shape("M34 26L92 -36L58 34Z", { fill: paper }), shape("M92 -36L112 -20L84 -18Z", { fill: dark }),
  ];
}

/**
 * x and y are the tooth's middle. It is drawn around 0 0 and then moved, so turn tilts it about
 * itself. Corners and shine are shares of the size, which lets one shape serve maw and smile: a
 * corner of 27 at a width of 100, about 64 at 236.
 */
function oneTooth(x, y, width, height, turn = 0) {
  return group([box(-width / 2, -height / 2, width, height, { corner: width * 0.27, color: enamel, light: 9 }), ellipse(-width * 0.22, -height * 0.16, width * 0.08, height * 0.15, { fill: white, turn: 8 })], { at: [x, y], turn });
}

/**
 * Here y is the upper edge, not the middle as in oneTooth. The tip lies at y + height: with -164
 * and 156 it ends at -8.
 */
function fang(x, y, width, height) {
  return shape(path`M${x - width / 2} ${y}Q${x} ${y - 14} ${x + width / 2} ${y}Q${x + width / 2} ${y + height * 0.68} ${x} ${y + height}Q${x - width / 2} ${y + height * 0.68} ${x - width / 2} ${y}Z`, { color: enamel, light: 9 });
}

/**
 * The teeth follow the curve of the jaws: the upper ones rise by 0.06 of their distance from the
 * middle, the lower ones by 0.2. So the lower one at 184 sits at about 105 instead of 142 and
 * leans by about -13 degrees. The x values and slopes return in bones; whoever moves a tooth here
 * has to move its root there.
 */
function maw() {
  // One outline for the red fill, for the clip around tongue, gums and teeth, and for the dark
  // lip, which comes after them and covers the cut edge.
  const mouth = "M-334 -150Q-352 -214 -276 -218Q0 -190 276 -218Q352 -214 334 -150Q322 90 208 186Q90 226 0 226T-208 186Q-322 90 -334 -150Z";
  return [
    ellipse(0, 96, 316, 190, { color: coat, light: 12 }),
    shape(mouth, { fill: gradient(["#7C1D45", "#A8294F", "#8C2149"]) }),
    group([
      ellipse(0, 110, 190, 96, { color: fourTones("#FFAAB2", "#F27A8C", "#C44E6C", "#7F2D4B"), light: 12 }), line("M0 50V150", 7, { color: "#C44E6C", opacity: 0.6 }),
      shape("M-360 -240H360V-158Q0 -112 -360 -158Z", { color: gum, light: 9 }),
      shape("M-300 260V120Q0 236 300 120V260Z", { color: gum, light: 9 }),
      [-156, -52, 52, 156].map((x) => oneTooth(x, -96 - Math.abs(x) * 0.06, 100, 112, x * 0.014)),
      fang(-262, -164, 88, 156), fang(262, -164, 88, 156),
      [-184, -94, 0, 94, 184].map((x) => oneTooth(x, 142 - Math.abs(x) * 0.2, 86, 92, x * -0.07)),
    ], { clip: mouth }),
    line(mouth, 13, { color: "#5A2A2E" }),
    shape("M-56 -250Q0 -282 56 -250Q60 -214 0 -196Q-60 -214 -56 -250Z", { color: fourTones("#C4707C", "#94404F", "#6B2738", "#3F1522"), light: 8 }), ellipse(-18, -246, 16, 8, { fill: white, opacity: 0.6 }),
  ];
}

/**
 * Teeth 236 wide stand 250 apart, which leaves gaps of 14. Towards the corners they get shorter
 * and sit higher: at 500 the height is 266 instead of 286, and the middle lies at -17.5.
 */
function smile() {
  // The fur line of 74 is painted along this outline first; the red fill then covers its inner
  // half, and about 37 remain outside as the lip.
  const mouth = "M-730 -170Q-780 -250 -690 -256Q0 -170 690 -256Q780 -250 730 -170Q640 200 420 250Q0 290 -420 250Q-640 200 -730 -170Z";
  return [
    line(mouth, 74, { color: coat, light: 14 }),
    shape(mouth, { fill: gradient(["#7C1D45", "#A8294F"]) }),
    group([
      ellipse(0, 270, 420, 110, { color: fourTones("#FFAAB2", "#F27A8C", "#C44E6C", "#7F2D4B"), light: 14 }),
      shape("M-800 -300H800V-120Q0 -50 -800 -120Z", { color: gum, light: 14 }),
      [-500, -250, 0, 250, 500].map((x) => oneTooth(x, Math.abs(x) * -0.035, 236, 286 - Math.abs(x) * 0.04, x * 0.004)),
    ], { clip: mouth }),
    line(mouth, 12, { color: "#5A2A2E" }),
  ];
}

/**
 * The tones are close to grey, so a colour laid over them keeps its hue and the spot its shading.
 */
function stain() {
  return [shape("M-40 -8C-48 -30 -20 -40 -4 -30C14 -42 42 -28 40 -4C50 16 26 34 8 26C-10 38 -44 24 -40 -8Z", { color: fourTones("#FFFFFF", "#E4DCD8", "#B0A4A0", "#7A6C6A"), light: 6 }), ellipse(-12, -12, 9, 5, { fill: white, opacity: 0.5, turn: -20 })];
}

// A hungry one.
function hose() {
  // The rings lie on the tube, the funnel covers the tube's left end, and the dark opening lies on
  // the funnel's edge, so the order counts. The pupils sit 5 left of the middle of the eyes and
  // look where the mouth points.
  return [
    box(10, -34, 110, 68, { corner: 24, color: steel, light: 8 }),
    [30, 58, 86].map((x) => box(x, -36, 12, 72, { corner: 5, color: mint, light: 3 })),
    shape("M-112 -78Q-130 0 -112 78Q-40 74 24 44V-44Q-40 -74 -112 -78Z", { color: mint, light: 13, shadow: 7 }),
    ellipse(-112, 0, 24, 76, { fill: "#1D5A58" }), ellipse(-108, 0, 14, 58, { fill: "#0F3A3E" }),
    [[-46, -34], [-4, -28]].map(([x, y]) => [circle(x, y, 19, { fill: white }), circle(x - 5, y + 2, 10, { fill: ink }), circle(x - 8, y - 3, 4, { fill: white })]),
  ];
}

/**
 * Takes its x values from the teeth in maw, the fangs at 262 included, so that a root appears
 * where its tooth is. Between the rows lies a fish bone: spine, three ribs, tail and head.
 */
function bones() {
  const bone = { fill: "#D8FBFF", opacity: 0.92 };
  // With down at 1 the root points downwards, with -1 upwards. The tips are curves pulled towards
  // 150 from 84, so they reach 117: the lower middle root runs from 104 to 221.
  const root = (x, y, down) => shape(path`M${x - 40} ${y}Q${x - 44} ${y + down * 70} ${x - 26} ${y + down * 84}Q${x - 14} ${y + down * 150} ${x - 6} ${y + down * 84}H${x + 6}Q${x + 14} ${y + down * 150} ${x + 26} ${y + down * 84}Q${x + 44} ${y + down * 70} ${x + 40} ${y}Z`, bone);
  return [
    box(-450, -320, 900, 640, { fill: gradient(["#12315C", "#1D5A86"]) }),
    Array.from({ length: 15 }, (_, i) => box(-450 + i * 62, -320, 2, 640, { fill: "#7FE3F5", opacity: 0.14 })), Array.from({ length: 11 }, (_, i) => box(-450, -320 + i * 62, 900, 2, { fill: "#7FE3F5", opacity: 0.14 })),
    line("M-360 -210Q0 -130 360 -210", 64, { color: "#7FD3E8", opacity: 0.45 }), line("M-330 120Q0 300 330 120", 74, { color: "#7FD3E8", opacity: 0.45 }),
    [-262, -156, -52, 52, 156, 262].map((x) => root(x, -60 - Math.abs(x) * 0.06, -1)),
    [-184, -94, 0, 94, 184].map((x) => root(x, 104 - Math.abs(x) * 0.2, 1)),
    line("M-70 30H70M-40 8V52M-10 4V56M20 8V52", 9, { color: "#D8FBFF" }), shape("M70 30L112 6V54Z", bone), circle(-84, 30, 18, bone), circle(-88, 26, 5, { fill: "#12315C" }),
  ];
}

/**
 * The hole, 320 by 240 with corners of 40, is the same box as the lens picture; change the two
 * together. The body ends at 160 and is painted over the handle, which begins at 130.
 */
function camera() {
  return [
    box(-34, 130, 68, 76, { corner: 26, color: raspberry, light: 8 }),
    shape(boxOutline(-204, -160, 408, 320, 66), { color: pearl, light: 14, shadow: 9, hole: boxOutline(-160, -120, 320, 240, 40) }),
    line(boxOutline(-160, -120, 320, 240, 40), 9, { color: mint.base }),
    circle(-182, -138, 13, { color: colors.red, light: 3 }), circle(182, -138, 13, { color: colors.green, light: 3 }),
  ];
}

/**
 * Both moods share outline, shadow and cheeks, so one picture can replace the other without a
 * jump. Math.sign(x) mirrors the brows of the unhappy one: on either side they run from 46 at
 * height -112 out to 102 at -98, the inner ends higher. Without gladness the tongue's entry is
 * false, and nothing is drawn for it.
 */
function tooth(isGlad) {
  return [
    contactShadow(0, 306, 200, 18),
    shape("M-232 -110Q-250 -276 -110 -286Q-40 -288 0 -254Q40 -288 110 -286Q250 -276 232 -110Q226 20 190 110Q178 280 120 296Q70 300 60 180Q50 96 0 96T-60 180Q-70 300 -120 296Q-178 280 -190 110Q-226 20 -232 -110Z", { color: enamel, light: 30, shadow: 10 }),
    ellipse(-130, -170, 30, 58, { fill: white, turn: 14 }),
    [-76, 76].map((x) => isGlad
      ? line(path`M${x - 34} -30Q${x} -76 ${x + 34} -30`, 13, { color: ink })
      : [ellipse(x, -50, 30, 40, { fill: ink }), circle(x + 10, -66, 12, { fill: white }), circle(x - 8, -34, 6, { fill: white }), line(path`M${x - 30 * Math.sign(x)} -112L${x + 26 * Math.sign(x)} -98`, 10, { color: "#A79DC0" })]),
    isGlad ? shape("M-62 6Q0 22 62 6Q54 78 0 78T-62 6Z", { fill: "#A8294F" }) : line("M-40 44Q-20 22 0 40T40 40", 11, { color: ink }),
    isGlad && ellipse(0, 62, 30, 14, { fill: "#F27A8C" }),
    [-142, 142].map((x) => ellipse(x, 10, 32, 20, { fill: "#FFB0C4", opacity: 0.75 })),
  ];
}

/**
 * Comes first in the lists of germ, crumb and star, so that the body lies over the legs. The feet
 * are set 8 further out than the legs.
 */
function feet() {
  return [-30, 30].map((x) => [line(path`M${x} 40V78`, 10, { color: ink }), ellipse(x + (x > 0 ? 8 : -8), 82, 18, 9, { fill: ink })]);
}

/**
 * x and y are the point between the eyes, which lie 24 to either side. The pupils lie at 20 and so
 * look slightly inwards. With winks the left eye closes; left out, both stay open.
 */
function eyes(x, y, winks) {
  return [
    winks ? line(path`M${x - 40} ${y}Q${x - 24} ${y - 14} ${x - 8} ${y}`, 8, { color: ink }) : [circle(x - 24, y, 19, { fill: white }), circle(x - 20, y + 2, 10, { fill: ink })],
    circle(x + 24, y, 19, { fill: white }), circle(x + 20, y + 2, 10, { fill: ink }),
    line(path`M${x - 18} ${y + 30}Q${x} ${y + 44} ${x + 18} ${y + 28}`, 7, { color: ink }),
  ];
}

/**
 * The body is painted over the ring of bumps, so their outer part is what shows: at the side a
 * bump of radius 9 reaches 75 and looks out 5 beyond the body's 70. One of 4 or less would vanish
 * there.
 */
function germ(color, count, bump, winks) {
  return [
    feet(),
    Array.from({ length: count }, (_, i) => {
      // Spreads the bumps evenly over a full turn. With 12 of them i = 3 is a quarter turn, which
      // puts the bump at 0 50, straight below the middle.
      const angle = (i / count) * Math.PI * 2;
      return circle(Math.cos(angle) * 66, Math.sin(angle) * 56 - 6, bump, { color, light: 4 });
    }),
    ellipse(0, -6, 70, 60, { color, light: 13 }), eyes(0, -14, winks),
  ];
}

// Its tip is 200 below its middle.
function dropper() {
  // The liquid is narrower than the glass and ends at 146; the outline follows both and covers the
  // edge of the glass. The collar from -86 to -52 hides the glass's upper rim at -60, and the bulb
  // stands on it.
  return [
    shape("M-38 -60H38L24 90L10 150L4 204H-4L-10 150L-24 90Z", { fill: "#EAF0FF", opacity: 0.75 }),
    shape("M-33 -6Q0 8 33 -6L22 88L9 146H-9L-22 88Z", { fill: gradient(["#FFFFFF", "#C6CFFA"]) }),
    line("M-38 -60L-24 90L-10 150L-4 204H4L10 150L24 90L38 -60", 7, { color: "#A3ABD6" }),
    box(-52, -86, 104, 34, { corner: 15, color: pearl, light: 6 }),
    shape("M-40 -86C-66 -130 -58 -206 0 -208S66 -130 40 -86Z", { color: raspberry, light: 13 }),
    [-17, 17].map((x) => [ellipse(x, -146, 7, 10, { fill: ink }), circle(x + 2, -150, 3, { fill: white })]), line("M-9 -126Q0 -118 9 -126", 5, { color: ink }),
  ];
}

function tray() {
  // The hollow begins 40 inside the tray at the ends and about 30 inside above and below, which
  // leaves the steel rim.
  return [box(-600, -92, 1200, 180, { corner: 70, color: steel, light: 14, shadow: 10 }), box(-560, -64, 1120, 122, { corner: 52, fill: gradient(["#D8D0E4", "#F3EEF7"]), light: { depth: -7, rim: 0.2, shade: 0.5 } })];
}

function mirror() {
  // The glass has a radius of 280 against the ring's opening of 276, so it overlaps by 4 and no
  // gap shows. The six studs sit at 308, halfway between 276 and 340, and are turned about the
  // ring's middle at 0 -110.
  return [
    box(-46, 220, 92, 230, { corner: 40, color: raspberry, light: 14, shadow: 8 }),
    shape(circleOutline(0, -110, 340), { color: raspberry, light: 20, shadow: 10, hole: circleOutline(0, -110, 276) }),
    circle(0, -110, 280, { fill: roundGradient([[0, "#F7FDFF"], [1, "#CFE9F4"]], [0.4, 0.3], 0.8) }),
    [0, 60, 120, 180, 240, 300].map((turn) => group(circle(0, -308, 13, { color: colors.saffron, light: 4 }), { at: [0, -110], turn })),
  ];
}

function bib() {
  return [
    shape("M-130 -100Q0 -50 130 -100Q158 20 110 96Q0 134 -110 96Q-158 20 -130 -100Z", { color: fourTones("#FFFFFF", "#EAF9FF", "#BCE0F2", "#7BAAC8"), light: 8, shadow: 5 }),
    group([icon("tooth", 0, 16, 96)], {}),
  ];
}

function bar() {
  // The groove is 480 by 60, and bar-fill is 466 by 52, which leaves 7 at the ends and 4 above and
  // below. Whoever resizes one has to resize the other.
  return [box(-268, -44, 536, 88, { corner: 44, color: pearl, light: 8, shadow: 6 }), box(-240, -30, 480, 60, { corner: 30, fill: "#E8C7D4", light: { depth: -6, rim: 0.2, shade: 0.5 } })];
}
