// The wizard's stage is a pop-up book by candle-light: all scenery is paper and folds. Whatever stands up has its foot in
// the middle of its lower edge.
//
//   room                960, 540     far: the dark room and the open book; goes on to both sides
//   wall                700, 902     foot; the stage's back, cut out under a moon
//   drapes              700, 912     foot; its front, open in the middle
//   roof                700, 236     foot; hangs over both
//   card                the letter is written on it; "popup" stands up from its foot, the thing on it
//   wand-*, ribbon-*    held by its lower end; the ribbon hangs below the sign
//   line-*              how a written line looks, to be laid along it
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
  fourTones,
  glow,
  gradient,
  group,
  heartOutline,
  icon,
  line,
  mascot,
  once,
  onPaper,
  roundGradient,
  shape,
  sprite,
  star,
  starOutline,
} from "#art";

/**
 * The drawings read single tones from such a set as light, base, deep and edge, or pass the whole
 * set as color. These constants have to stand above pictures: that object is built while the
 * module loads and calls the functions below, which are hoisted, whereas a constant can't be read
 * before its line has run.
 */
const ivory = fourTones("#FFFDF4", "#FBF1DA", "#EBD9B4", "#BFA27A");
const emerald = fourTones("#3FC08E", "#128A62", "#0B6B50", "#06463A");
const gold = fourTones("#FFF3BE", "#F6CC5A", "#DDA02C", "#96621A");
/**
 * Runs from corner to corner with light and dark in turn, which looks like metal. It is a plain
 * fill without single tones, so it goes in as fill, not as color.
 */
const foil = gradient(["#FFF7D0", "#F3C650", "#FFEFA8", "#D99A28", "#FBE08C"], [0, 0], [1, 1]);
/**
 * The drawings have their origin in the middle, while the sheet is laid from its corner. So the
 * drawing is pushed by half its size and the finished sheet pulled back by the same: for the wall
 * by 600 and 350. The two shifts cancel out, and the drawing keeps its own coordinates.
 */
const paper = (drawing, width, height) =>
  group(onPaper(group(drawing, { at: [width / 2, height / 2] }), [width, height], { grain: 0.3, fine: 0.3 }), { at: [-width / 2, -height / 2] });

/**
 * The signs are wrapped in functions because they read their colors from wands itself, which is
 * not there until this statement is done. Each key also becomes part of two picture names.
 */
const wands = {
  vine: { color: fourTones("#C9F08A", "#6CBF45", "#3F8F3A", "#25602E"), sign: (size) => leafSign(size) },
  wool: { color: fourTones("#FFB3C8", "#EE5D8A", "#C93A72", "#8E2458"), sign: (size) => woolSign(size) },
  bubbles: { color: fourTones("#C4F1FF", "#5FC4F0", "#3796D4", "#22619E"), sign: (size) => bubbleSign(size) },
};

/**
 * Sprites are drawn around 0, 0 as their middle, so the wall of 1200 by 700 reaches from -600 to
 * 600 and from -350 to 350; the room counts from its upper left corner. Within a picture, what
 * comes later covers what comes earlier.
 */
const pictures = {
  room: backdrop([
    box(0, 0, 1920, 1080, { fill: roundGradient(["#1F6A55", "#124638", "#08261F"], [0.5, 0.42], 0.75) }),
    Array.from({ length: 9 }, (_, i) => shelfLine(i)),
    box(0, 904, 1920, 176, { fill: gradient(["#6A4030", "#3F2320"]) }),
    line("M0 906H1920", 6, { color: "#9A6648", opacity: 0.8 }),
    glow(100, 620, 420, { color: "#FFCE6A", strength: 0.36 }),
    glow(1830, 600, 420, { color: "#FFCE6A", strength: 0.42 }),
    once(group(openBook(), { at: [70, 104], scale: 0.9 })),
  ]),
  wall: sprite(1200, 700, paper(wall(), 1200, 700)),
  drapes: sprite(1360, 760, paper(drapes(), 1360, 760)),
  roof: sprite(1420, 260, paper(roof(), 1420, 260)),
  candle: sprite(150, 350, candle()),
  flame: sprite(120, 150, [
    glow(0, 10, 60, { color: "#FFD36A", strength: 0.9 }),
    shape("M0 -62C26 -24 30 4 0 30C-30 4 -22 -22 0 -62Z", { fill: gradient(["#FFF6C8", "#FFC23E", "#FF8A2E"]) }),
    ellipse(0, 12, 9, 14, { fill: "#FFFDF0" }),
  ]),
  card: sprite(440, 550, card()),
  popup: sprite(270, 320, popup()),
  tab: sprite(130, 90, tab()),
  light: sprite(170, 190, light()),
  arrow: sprite(84, 84, shape("M-26 -22L20 0L-26 22L-14 0Z", { fill: "#FFFDF4", light: 3, shadow: 4 })),
  dot: sprite(34, 34, [circle(0, 0, 12, { fill: "#FFFFFF" })]),
  blot: sprite(120, 120, blot()),
  cover: sprite(390, 460, cover()),
  "line-gold": strip(goldLine()),
  "line-vine": strip(vineLine()),
  "line-wool": strip(woolLine()),
  "line-bubbles": strip(bubbleLine()),
  scrap: sprite(44, 40, shape("M-18 -10L6 -16L18 2L2 14L-14 8Z", { fill: "#FFF9E8", light: 2 })),
};

// Adds two pictures for each wand, such as wand-vine and ribbon-vine, so a new entry in wands
// needs no further line here.
for (const [name, { color, sign }] of Object.entries(wands)) {
  pictures[`wand-${name}`] = sprite(230, 450, wand(sign));
  pictures[`ribbon-${name}`] = sprite(90, 200, ribbon(color));
}

// At a scale of 0.33 the wand's height of 450 becomes about 149 and just fits the icon.
pictures.icon = sprite(150, 150, [
  group(wand(wands.wool.sign), { scale: 0.33, turn: 32, at: [0, 6] }),
  star(-44, -30, 22),
]);
// Has to be set after pictures exists, since its background is a copy of the finished room. The
// curved line is drawn twice on the same path, 44 wide and then 30, which leaves a pale rim of 7
// on both sides of the gold.
pictures.banner = banner(
  [
    group(card(), { at: [196, 222], scale: 0.62, turn: -6 }),
    line("M286 150C280 262 118 262 112 158", 44, { color: "#FFF9E6", turn: -6, at: [-22, 36], shadow: 5 }),
    line("M286 150C280 262 118 262 112 158", 30, { color: gold.base, turn: -6, at: [-22, 36] }),
    circle(206, 310, 17, { color: gold, light: 4 }),
    mascot(520, 384, 320, { pose: "waving", outfit: "showman" }),
  ],
  { behind: copyOf(pictures.room, 330, 110, 1150) },
);

export default pictures;

// A dark bookcase far behind.
function shelfLine(i) {
  // Nine cases stand 222 apart, from x = 20 to 1796. Their boards are 226 wide, so each overlaps
  // the next by 4 and no gap shows; the last runs out past the right edge.
  const x = 20 + i * 222;
  const books = Array.from({ length: 6 }, (_, k) => {
    // Looks random but is reckoned from the indexes, so the picture comes out the same each time.
    // Case 1, book 2 gives 33 % 5 = 3, hence 96 + 42 = 138; the range is 96 to 152.
    const height = 96 + ((i * 7 + k * 13) % 5) * 14;
    // Steps of two through six tints give a case three of them, and its neighbour the other three.
    const tint = ["#2C7A62", "#1C5D4C", "#3B8467", "#7A5A34", "#245F5A", "#5A4A6A"][(i + k * 2) % 6];
    return box(x + k * 33, 300 - height, 29, height, { corner: 4, fill: tint, opacity: 0.5 });
  });
  const low = Array.from({ length: 6 }, (_, k) => {
    const height = 90 + ((i * 5 + k * 11) % 5) * 15;
    // Subtracting the height from 610 makes the books stand on the lower board, however tall they
    // are.
    return box(x + k * 33, 610 - height, 29, height, { corner: 4, fill: ["#1C5D4C", "#7A5A34", "#2C7A62", "#245F5A"][(i * 3 + k) % 4], opacity: 0.4 });
  });
  return [books, low, box(x - 16, 300, 226, 12, { fill: "#0C332A" }), box(x - 16, 610, 226, 12, { fill: "#0C332A" })];
}

/**
 * Drawn around x = 700. In the room it is scaled by 0.9 and shifted by 70, and 0.9 * 700 + 70 is
 * 700 again, so its fold stays where the stage has its middle.
 */
function openBook() {
  const page = (side) => {
    // Mirrors the page at the fold: a value of 660 becomes 1360 on the right and 40 on the left,
    // so one path serves both pages.
    const x = (value) => 700 + side * value;
    // Used three times, 18 and 9 lower in darker tones and then in place, so that the page looks
    // like a thick pile.
    const leaf = `M${x(0)} 908C${x(180)} 878 ${x(470)} 884 ${x(660)} 912L${x(744)} 1034C${x(500)} 1004 ${x(190)} 1000 ${x(0)} 1044Z`;
    return [
      shape(leaf, { fill: ivory.edge, at: [0, 18] }),
      shape(leaf, { fill: ivory.deep, at: [0, 9] }),
      shape(leaf, { color: ivory, light: 6 }),
      line(`M${x(90)} 936C${x(250)} 916 ${x(480)} 920 ${x(640)} 938M${x(110)} 976C${x(270)} 956 ${x(500)} 958 ${x(668)} 980`, 5, { color: "#D8C49A", opacity: 0.7 }),
    ];
  };
  // From back to front: shadow, cover, pages. The line comes last because it covers the seam where
  // both pages meet.
  return [
    ellipse(700, 1050, 830, 34, { fill: "#1A0F14", opacity: 0.5, blur: 14 }),
    shape("M-66 1044L12 898H1388L1466 1044Q1466 1066 1440 1068H-40Q-66 1066 -66 1044Z", { color: emerald, light: 8 }),
    page(-1),
    page(1),
    line("M700 906V1042", 5, { color: "#B79A6C", opacity: 0.8 }),
  ];
}

function wall() {
  // Serves as the ivory body, as the sky and as the clip. The sky is scaled to 0.965, which leaves
  // an ivory rim around it.
  const outline = "M-560 330V-150C-560 -190 -530 -200 -500 -206C-340 -330 -160 -336 0 -336S340 -330 500 -206C530 -200 560 -190 560 -150V330Z";
  // The edge starts on the left at y, swings up and down by wave and ends on the right 20 lower:
  // hill(120, ..., 70) begins at 120, bends towards 50 and 190 and ends at 140. A later hill has a
  // greater y and covers the foot of the one before.
  const hill = (y, color, wave) => shape(`M-560 330V${y}C-380 ${y - wave} -250 ${y + wave} -60 ${y - 10}S330 ${y - wave} 560 ${y + 20}V330Z`, { fill: color, shadow: 7 });
  // The moon becomes a crescent because a smaller disc in a sky tone lies over it, 30 to the right
  // and 14 higher. The two lines side by side, one dark and one light, make the fold.
  return [
    shape(outline, { color: ivory, light: 9 }),
    group(
      [
        shape(outline, { fill: gradient(["#CDE9D2", "#F4EFD2", "#FBE9C6"]), scale: 0.965 }),
        circle(-330, -120, 74, { fill: foil, shadow: 9 }),
        circle(-300, -134, 62, { fill: "#DCEBD2" }),
        [[-120, -230, 20], [40, -270, 15], [230, -216, 22], [400, -110, 16], [-440, -6, 15], [130, -150, 12]].map(([x, y, size]) => shape(starOutline(x, y, size), { fill: foil, shadow: 4 })),
        hill(120, "#A9D6B2", 70),
        hill(190, "#63B48A", 54),
        hill(262, "#2C8C68", 36),
      ],
      { clip: outline },
    ),
    line("M0 -330V330", 4, { color: "#C9AE7C", opacity: 0.55 }),
    line("M5 -330V330", 4, { color: "#FFFDF4", opacity: 0.6 }),
  ];
}

function drapes() {
  // Draws one half for s = 1 and its mirror image for s = -1.
  const side = (s) => {
    const x = (value) => s * value;
    // The inner edge is 470 from the middle at top and foot and 548 at the tie, so the opening is
    // 940 wide there and 1096 here. The gold trim below repeats this curve with its own numbers;
    // whoever changes one must change the other.
    const cloth = `M${x(660)} 360V-330H${x(470)}C${x(470)} -120 ${x(560)} -40 ${x(548)} 120C${x(540)} 230 ${x(500)} 300 ${x(470)} 360Z`;
    return [
      shape(cloth, { color: emerald, light: 10, shadow: 10 }),
      [520, 574, 624].map((at) => line(`M${x(at - 24)} -320C${x(at - 20)} -110 ${x(at + 22)} -20 ${x(at + 14)} 130S${x(at - 6)} 300 ${x(at - 22)} 352`, 7, { color: emerald.edge, opacity: 0.4 })),
      line(`M${x(470)} -326C${x(470)} -120 ${x(560)} -40 ${x(548)} 120C${x(540)} 230 ${x(500)} 300 ${x(470)} 356`, 11, { color: gold.base, light: 3 }),
      line(`M${x(540)} 122L${x(656)} 96`, 22, { color: gold.base, light: 5 }),
      circle(x(548), 126, 20, { fill: foil, light: 4 }),
    ];
  };
  return [side(-1), side(1)];
}

function roof() {
  // Ten arcs of 130 each lead from -650 to 650, the first ending at -520. An arc sinks only
  // half-way to its control point, so this one hangs down to (40 + 118) / 2 = 79.
  const waves = Array.from({ length: 10 }, (_, i) => `Q${-585 + i * 130} 118 ${-520 + i * 130} 40`).join("");
  // The outline arrives on the right, so its lower edge has to run the same arcs backwards. Its
  // control points lie 6 higher than those of the gold hem, which therefore hangs 3 lower in the
  // middle of an arc.
  const cloth = `M-650 40C-640 -70 -420 -104 0 -104S640 -70 650 40${Array.from({ length: 10 }, (_, i) => `Q${585 - i * 130} 112 ${520 - i * 130} 40`).join("")}Z`;
  // The nine balls sit where two of the ten arcs meet, from -520 to 520.
  return [
    shape(cloth, { color: emerald, light: 10, shadow: 12 }),
    line(`M-650 40${waves}`, 10, { color: gold.base, light: 3 }),
    line("M-626 -6C-560 -58 -360 -78 0 -78S560 -58 626 -6", 8, { color: gold.light, opacity: 0.85 }),
    Array.from({ length: 9 }, (_, i) => circle(-520 + i * 130, 50, 12, { fill: foil, light: 3 })),
    shape(starOutline(0, -20, 44), { fill: foil, light: 6, shadow: 5 }),
    [-360, -190, 190, 360].map((x) => shape(starOutline(x, -12, 22), { fill: foil, light: 3 })),
  ];
}

function candle() {
  // The wax is drawn after the shaft, so it covers the upper edge; the shading from left to right
  // makes the flat box look round.
  return [
    contactShadow(0, 146, 62, 12, { opacity: 0.5 }),
    ellipse(0, 138, 58, 18, { color: gold, light: 5 }),
    box(-30, -96, 60, 232, { corner: 12, fill: gradient(["#FFF9E6", "#F3DFB6", "#D8B67E"], [0, 0], [1, 0]), light: 5 }),
    shape("M-32 -84C-36 -40 -30 -14 -22 -20S-16 -50 -8 -44S-2 10 6 4S12 -50 20 -46S34 -30 32 -84Q0 -112 -32 -84Z", { color: "#FFF7DF", light: 4 }),
    line("M0 -94V-112", 5, { color: "#5A4034" }),
  ];
}

function card() {
  // One corner piece serves for all four. The matrix flips it by sx and sy and moves its tip onto
  // the corner of the green box: 1, 1 gives (-182, -226) and -1, -1 gives (182, 226).
  const corner = (sx, sy) => group(shape("M0 0H78C52 8 12 14 8 78L0 78Z", { fill: foil }), { matrix: [sx, 0, 0, sy, sx * -182, sy * -226] });
  // Three boxes lie on one another, 392, 364 and 350 wide, which leaves an ivory rim of 14 and a
  // green one of 7.
  return [
    box(-196, -240, 392, 480, { corner: 26, color: ivory, light: 7, shadow: 14 }),
    box(-182, -226, 364, 452, { corner: 18, fill: emerald.base }),
    box(-175, -219, 350, 438, { corner: 14, fill: roundGradient(["#FFFCF0", "#F8ECD0", "#EEDDB6"], [0.5, 0.42], 0.8) }),
    [[1, 1], [-1, 1], [1, -1], [-1, -1]].map(([x, y]) => corner(x, y)),
  ];
}

function popup() {
  // The arch stands on y = 134. The gold line further down follows the inner arch but isn't
  // closed, so the foot stays without gold.
  const outline = "M-116 134V-30C-116 -96 -64 -134 0 -134S116 -96 116 -30V134Z";
  return [
    shape(outline, { color: ivory, light: 7, shadow: 9 }),
    shape("M-100 120V-28C-100 -84 -56 -118 0 -118S100 -84 100 -28V120Z", { fill: roundGradient(["#FFFFFF", "#E9F6E4", "#BFE5CC"], [0.5, 0.4], 0.75) }),
    line("M-100 120V-28C-100 -84 -56 -118 0 -118S100 -84 100 -28V120", 6, { color: gold.base }),
  ];
}

function tab() {
  return [
    shape("M-46 26L-34 -18Q-30 -30 -16 -30H16Q30 -30 34 -18L46 26Z", { fill: foil, light: 5, shadow: 6 }),
    line("M-13 6L0 -11L13 6", 8, { color: gold.edge }),
  ];
}

// The light that leads the child along the letter: it has a face, and feet to tap with.
function light() {
  // Glow and legs come before the star, which covers whatever of them lies behind it; the face has
  // to come after.
  return [
    glow(0, -6, 80, { color: "#FFE27A", strength: 0.95 }),
    line("M-14 40V62M14 40V62", 8, { color: gold.edge }),
    ellipse(-19, 66, 14, 8, { color: emerald, light: 3 }),
    ellipse(19, 66, 14, 8, { color: emerald, light: 3 }),
    shape(starOutline(0, -4, 56), { fill: roundGradient(["#FFFDE8", "#FFE27A", "#F7B632"]), light: 6 }),
    circle(-13, -8, 6, { fill: "#4A3866" }),
    circle(13, -8, 6, { fill: "#4A3866" }),
    line("M-10 9Q0 19 10 9", 5, { color: "#4A3866" }),
    ellipse(-25, 4, 7, 5, { fill: "#FF9B7A", opacity: 0.7 }),
    ellipse(25, 4, 7, 5, { fill: "#FF9B7A", opacity: 0.7 }),
  ];
}

function blot() {
  // A set of its own, as no other drawing uses these tones. Both pupils sit 2 to the right of the
  // middle of their eyes, so that the blot looks to one side.
  const ink = fourTones("#6E5BB0", "#3B2F78", "#2A2058", "#1A133C");
  return [
    line("M-14 30L-22 50M14 30L20 50", 7, { color: ink.base }),
    shape("M0 -40C22 -42 40 -22 36 2C52 10 40 34 20 30C8 44 -14 42 -20 30C-42 34 -50 8 -36 -2C-42 -24 -22 -42 0 -40Z", { color: ink, light: 7 }),
    circle(-11, -6, 9, { fill: "#FFFFFF" }),
    circle(13, -6, 9, { fill: "#FFFFFF" }),
    circle(-9, -5, 4.5, { fill: "#1A133C" }),
    circle(15, -5, 4.5, { fill: "#1A133C" }),
    line("M-7 14Q2 22 12 13", 4, { color: "#FFFFFF" }),
  ];
}

// The closed book: what the child has written comes into its golden oval.
function cover() {
  // The block of pages reaches to x = 164 and the cover only to 148, so 16 of the pages stay in
  // sight on the right. The oval is centred at -7, like the golden frame, and its paper is 15
  // smaller all round than the foil.
  return [
    box(-146, -186, 310, 384, { corner: 20, fill: ivory.deep, shadow: 14 }),
    [0, 1, 2, 3].map((i) => line(`M156 ${-166 + i * 4}V${186 - i * 4}`, 2, { color: ivory.edge, at: [-i * 4, 0] })),
    box(-162, -196, 310, 392, { corner: 22, color: emerald, light: 10 }),
    line(boxOutline(-142, -176, 270, 352, 16), 7, { color: gold.base, light: 2 }),
    ellipse(-7, -22, 112, 118, { fill: foil, light: 5, shadow: 5 }),
    ellipse(-7, -22, 97, 103, { fill: roundGradient(["#FFFDF2", "#F6E7C4"]) }),
    line("M-150 -190V190", 12, { color: emerald.edge, opacity: 0.5 }),
  ];
}

/**
 * Takes the sign as a function and calls it only here. The sign sits 128 above the middle and
 * comes last, so it covers the upper end of the stick.
 */
function wand(sign) {
  return [
    box(-11, -60, 22, 268, { corner: 10, color: "#8A5A3A", light: 5, shadow: 5 }),
    box(-14, 150, 28, 62, { corner: 12, color: gold, light: 4 }),
    box(-14, -70, 28, 40, { corner: 10, color: gold, light: 4 }),
    group(sign(1), { at: [0, -128] }),
  ];
}

function leafSign() {
  const { color } = wands.vine;
  // The leaf grows upwards from its stem at 0, 0 and is turned about that point, so four turns
  // make a fan. The outer leaves come first, the inner ones lie over them, and the star hides the
  // stems; the shift by 44 brings the fan back to the middle of the sign.
  const leaf = (turn) => group([shape("M0 0C-40 -18 -46 -62 0 -92C46 -62 40 -18 0 0Z", { color, light: 7 }), line("M0 -8V-74", 5, { color: color.edge, opacity: 0.5 })], { turn, shadow: 5 });
  return [glow(0, 0, 104, { color: "#E6FFB0", strength: 0.6 }), group([leaf(-68), leaf(68), leaf(-26), leaf(26), shape(starOutline(0, 2, 26), { fill: foil, light: 4 })], { at: [0, 44] })];
}

function woolSign() {
  const { color } = wands.wool;
  return [
    glow(0, 0, 104, { color: "#FFD6E4", strength: 0.6 }),
    circle(0, 0, 70, { color, light: 12, shadow: 6 }),
    line("M-58 -30C-20 -10 20 -8 62 -24M-66 4C-24 26 26 26 68 8M-50 40C-16 54 22 54 52 40M-24 -64C-40 -10 -36 36 -16 66M22 -66C38 -16 36 30 18 66", 6, { color: color.light, opacity: 0.75 }),
    shape(heartOutline(0, 0, 22), { fill: foil, light: 4 }),
  ];
}

/**
 * An arc that ends where it starts draws nothing, so the ring stops 0.1 short and Z closes it.
 * Being 17 wide on a radius of 66, it begins at 57.5, just where the disc of 58 ends.
 */
function bubbleSign() {
  const { color } = wands.bubbles;
  return [
    glow(0, 0, 104, { color: "#DDF6FF", strength: 0.6 }),
    circle(0, 0, 58, { fill: "#CFF3FF", opacity: 0.6 }),
    line("M0 -66A66 66 0 1 1 -0.1 -66Z", 17, { color: color.base, light: 5, shadow: 5 }),
    shape("M-36 -16C-32 -34 -16 -42 -4 -42C-16 -34 -24 -26 -26 -12Z", { fill: "#FFFFFF", opacity: 0.9 }),
    shape(starOutline(16, 14, 22), { fill: foil, light: 4 }),
  ];
}

function ribbon(color) {
  return [
    shape("M-8 -92H12C2 -50 34 -20 22 30C18 54 4 70 8 92L-8 78L-24 90C-24 60 2 40 2 12C0 -20 -24 -50 -8 -92Z", { color, light: 5 }),
  ];
}

// A piece of a written line, 128 long and 80 across, whose ends fit together.
function strip(drawing) {
  // The strip is cut at 0 and 128, so a drawing must have the same heights at both edges;
  // otherwise a step shows wherever two pieces meet.
  return backdrop(drawing, { size: [128, 80] });
}

function goldLine() {
  // The ragged edge lies at 7 and 73 on the left and again at 7 and 73 on the right, so the tear
  // runs on without a break.
  const torn = "M0 7L12 3L26 9L40 4L56 8L70 3L84 9L100 4L114 8L128 7V73L116 77L102 71L88 76L72 72L58 77L42 71L28 76L14 72L0 73Z";
  return [
    shape(torn, { fill: "#FFFBEE" }),
    box(0, 15, 128, 50, { fill: gradient(["#D9982A", "#F8D468", "#FFF4BE", "#F3C34A", "#C98A22"]) }),
    shape(starOutline(32, 40, 10), { fill: "#FFFBE0", opacity: 0.8 }),
    shape(starOutline(96, 40, 7), { fill: "#FFFBE0", opacity: 0.7 }),
  ];
}

function vineLine() {
  // Like the wand's leaf it is turned about its stem: with -24 and 22 it points up, with 158 and
  // 200 down. The stalk itself starts and ends at y = 40, 8 outside the strip, so its ends don't
  // show.
  const leaf = (x, y, turn) => shape("M0 0C-14 -8 -16 -24 0 -34C16 -24 14 -8 0 0Z", { color: wands.vine.color, light: 3, at: [x, y], turn });
  return [
    line("M-8 40C24 26 40 54 64 40S104 26 136 40", 15, { color: "#4F9A3C", light: 3 }),
    leaf(22, 36, -24),
    leaf(58, 44, 158),
    leaf(86, 38, 22),
    leaf(114, 42, 200),
    circle(44, 28, 8, { color: "#FF8FB8", light: 3 }),
    circle(104, 60, 7, { color: "#FFD45C", light: 3 }),
  ];
}

function woolLine() {
  const { color } = wands.wool;
  // The strands stand 16 apart, and eight of them make 128. The ninth is therefore the first one
  // moved by a whole strip, and a strand cut off at the right edge goes on at the left of the next
  // piece.
  return [
    box(0, 12, 128, 56, { fill: gradient([color.light, color.base, color.deep]) }),
    Array.from({ length: 9 }, (_, i) => line(`M${-12 + i * 16} 66C${-2 + i * 16} 50 ${2 + i * 16} 30 ${12 + i * 16} 14`, 6, { color: color.light, opacity: 0.75 })),
    Array.from({ length: 9 }, (_, i) => line(`M${-4 + i * 16} 67C${6 + i * 16} 51 ${10 + i * 16} 31 ${20 + i * 16} 15`, 3, { color: color.edge, opacity: 0.4 })),
  ];
}

function bubbleLine() {
  // The highlight grows with the radius: for 20 it lies 7 to the left and 8 above the middle and
  // is 5.2 by 3.6.
  const bubble = (x, y, radius) => [
    circle(x, y, radius, { fill: roundGradient([[0, "#FFFFFF", 0.2], [0.7, "#BDEBFF", 0.65], [1, "#4FB2E4", 0.95]]) }),
    ellipse(x - radius * 0.35, y - radius * 0.4, radius * 0.26, radius * 0.18, { fill: "#FFFFFF" }),
  ];
  // Only the band touches both edges and joins the pieces. The bubbles stay inside, from 20 - 19 =
  // 1 to 114 + 12 = 126, so none is cut at a seam; a moved or larger one must keep to that.
  return [box(0, 20, 128, 40, { fill: "#A9DFF6", opacity: 0.55 }), bubble(20, 42, 19), bubble(58, 32, 23), bubble(64, 62, 13), bubble(98, 48, 20), bubble(30, 16, 10), bubble(114, 20, 12)];
}
