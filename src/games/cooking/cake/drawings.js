// The cake game: a tiled bakery in the morning, plum and cream.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   bakery          960, 540    the marble counter begins at 852
//   bowl-*          760, 742    its inside is in CakeGame.xml, as the batter's form
//   book           1440, 500    ten flavours, 142 apart
//   rack           1440, 560    two boards with three things each, feet at 500 and 780
//   oven            900, 500    oven-door lies 45 below its middle
//   tin-SHAPE       460 × 300   the dough lies in it
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  closedCurve,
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
  shape,
  sprite,
  sunbeams,
  windowLight,
} from "#art";
import products, { raisedForm, planOf } from "../common/products/drawings.js";

/**
 * Each set runs from its lightest tone to its darkest. Boxes, circles and closed shapes can take
 * the whole set as color; lines and gradients name one tone, such as plum.deep.
 */
const plum = fourTones("#C48AC4", "#8F4E93", "#6B3474", "#43204E");
const cream = fourTones("#FFFEF8", "#FFF4DF", "#F3DFC0", "#C6A27C");
const marble = fourTones("#FFFFFF", "#FAF3F2", "#E6D8DE", "#AF95A9");
const copper = fourTones("#FFD3A8", "#EE9A63", "#C26A41", "#7F3D30");
const dough = fourTones("#FFF9E4", "#FCEBC0", "#E9CE93", "#B5935A");
const steel = fourTones("#FFFFFF", "#DDE3F0", "#AEB6D0", "#77799F");
/**
 * The back of the bowl. The front has an outline of its own, 12 wider on each side and 10 deeper,
 * so that the glass covers this edge; change the two together.
 */
const bowlForm = "M-318 -120C-312 40 -210 168 -120 176H120C210 168 312 40 318 -120Z";
/**
 * Each name goes to planOf and ends two picture names, so one more here gives both a tin and the
 * raw dough for it.
 */
const shapes = ["circle", "heart", "rectangle", "star"];

/**
 * The drawing functions further down are hoisted and can be called here already, but the tones and
 * bowlForm are constants and must stand above. A sprite is drawn around its middle: the egg
 * reaches from -58 to 58 in a width of 150. The backdrop counts from its upper left corner
 * instead.
 */
const pictures = {
  bakery: backdrop(bakery()),
  "bowl-back": sprite(760, 420, bowlBack()),
  "bowl-front": sprite(760, 420, bowlFront()),
  whisk: sprite(190, 560, whisk()),
  book: sprite(900, 640, book()),
  rack: sprite(820, 720, rack()),
  oven: sprite(760, 800, oven()),
  "oven-glow": sprite(500, 360, box(-210, -140, 420, 280, { corner: 30, fill: "#FFB347", opacity: 0.5, blur: 12 })),
  "oven-door": sprite(600, 470, ovenDoor()),
  milk: sprite(190, 240, milk()),
  flour: sprite(210, 230, flour()),
  sugar: sprite(190, 220, sugar()),
  butter: sprite(220, 180, [icon("butter", 0, 0, 168)]),
  egg: sprite(150, 180, egg()),
  "egg-left": sprite(150, 180, group(egg(), { clip: "M-90 -100H2L-14 -30L10 -10L-10 20L6 50L-4 100H-90Z" })),
  "egg-right": sprite(150, 180, group(egg(), { clip: "M90 -100H2L-14 -30L10 -10L-10 20L6 50L-4 100H90Z" })),
  yolk: sprite(110, 80, [ellipse(0, 6, 46, 26, { fill: "#FFFFFF", opacity: 0.75 }), ellipse(0, 0, 25, 20, { color: colors.saffron, light: 6 })]),
  grain: sprite(26, 26, circle(0, 0, 9, { fill: "#FFFFFF" })),
  ball: sprite(320, 250, [contactShadow(4, 82, 120, 16), shape("M-126 40C-140 -30 -80 -96 -4 -94C84 -96 140 -34 126 36C112 96 -108 98 -126 40Z", { color: dough, light: 16 }), line("M-60 -20Q-20 14 30 -6M10 40Q50 26 76 40", 7, { color: dough.deep, opacity: 0.5 })]),
  garlic: sprite(170, 170, icon("garlic", 0, 0, 140)),
  pepper: sprite(170, 170, icon("hot-pepper", 0, 0, 150)),
  eggplant: sprite(170, 170, icon("eggplant", 0, 0, 155)),
  cucumber: sprite(170, 170, icon("cucumber", 0, 0, 155)),
  candle: sprite(50, 130, [box(-13, -50, 26, 106, { corner: 10, color: cream, light: 5 }), [-34, -8, 18].map((y) => line(`M-12 ${y + 14}L12 ${y}`, 8, { color: "#FF7E9C" })), line("M0 -50V-62", 4, { color: "#5A3A4A" })]),
  flame: sprite(60, 80, [circle(0, 6, 26, { fill: "#FFE27A", opacity: 0.5, blur: 6 }), shape("M0 -28C14 -8 17 4 13 15C9 25 -9 25 -13 15C-17 4 -14 -8 0 -28Z", { fill: gradient(["#FFF3A0", "#FFB02E"]) })], { bleeds: true }),
  puff: sprite(110, 110, circle(0, 0, 38, { fill: "#FFFDF6", opacity: 0.85, blur: 7 })),
};

// Tin and dough come from one plan, so their outlines agree. Its points are stretched by 180
// across but only 90 down, which lays the form flat as if seen at a slant: [1, 0.5] becomes [180,
// 31] in the tin's hollow.
shapes.forEach((kind) => {
  const plan = planOf(kind);
  pictures[`tin-${kind}`] = sprite(540, 400, [
    contactShadow(6, 76, 200, 70),
    group(raisedForm(plan, 1.14, 62, -14, steel), { light: { depth: 9, tint: steel.edge, rim: 0.6, shade: 0.4 } }),
    shape(closedCurve(plan.map(([x, y]) => [x * 180, y * 90 - 14])), { fill: gradient(["#8A8CB0", "#C9CEE0"]) }),
  ]);
  // The same point lands at [174, 31.5] here, so a narrow edge of the tin stays visible around the
  // dough. Both sprites are 540 × 400 with the same middle, so one fits over the other without an
  // offset.
  pictures[`raw-${kind}`] = sprite(540, 400, [
    shape(closedCurve(plan.map(([x, y]) => [x * 174, y * 87 - 12])), { color: dough, light: 10 }),
    ellipse(-50, -38, 40, 9, { fill: "#FFFFFF", opacity: 0.7, blur: 4, turn: -12 }),
  ]);
});

// Cake, cream and topping share one middle and are painted in this order, each over the last.
// Cream and topping are 143 to the cake's 152, the same proportion as 350 to 372 in the banner;
// keep it when resizing.
pictures.icon = sprite(150, 150, [copyOf(products["cake-9"], -3, 2, 152), copyOf(products["cream-heart-0"], -3, 2, 143), copyOf(products["topping-6"], -3, 2, 143)]);
// Copies the finished bakery for its background, so it has to come after the pictures above are
// made.
pictures.banner = banner(
  [copyOf(products["cake-16"], 214, 236, 372), copyOf(products["cream-circle-0"], 214, 236, 350), copyOf(products["topping-6"], 214, 236, 350), copyOf(products["topper-0"], 214, 236, 350), mascot(500, 392, 256, { face: "laughing", outfit: "Chef" })],
  { behind: copyOf(pictures.bakery, 420, 190, 1050) },
);

export default pictures;

/**
 * Counts in the design's pixels. The 18 × 8 tiles reach from -40 to 2048 across and from -30 to
 * 898 down, past both sides and below the counter's upper edge at 846, so no unfinished edge of
 * the wall is seen.
 */
function bakery() {
  const size = 116;
  const tiles = Array.from({ length: 18 * 8 }, (_, i) => {
    const [x, y] = [(i % 18) * size - 40, Math.floor(i / 18) * size - 30];
    // Row and column are added to get a chequerboard. With 18 tiles in a row, an even number, i %
    // 2 alone would give upright stripes: tile 0 is cream, and tile 18, right below it, must be
    // plum.
    const isPlum = (Math.floor(i / 18) + (i % 18)) % 2;
    // Two pixels are left free on each side, so the wall's colour shows as a joint of four between
    // neighbours.
    return [
      box(x + 2, y + 2, size - 4, size - 4, { corner: 8, fill: isPlum ? "#E9CFE4" : "#FFF8EA" }),
      isPlum
        ? shape(`M${x + 58} ${y + 24}Q${x + 70} ${y + 46} ${x + 92} ${y + 58}Q${x + 70} ${y + 70} ${x + 58} ${y + 92}Q${x + 46} ${y + 70} ${x + 24} ${y + 58}Q${x + 46} ${y + 46} ${x + 58} ${y + 24}Z`, { fill: "#C99AC6", opacity: 0.7 })
        : circle(x + 58, y + 58, 7, { fill: "#E7C9A0", opacity: 0.8 }),
    ];
  });
  // Painted from back to front: wall, tiles, a tint from warm to plum, the light, the moulds, and
  // last the counter over the tiles' lower edge. The counter's front begins at 906, four above the
  // end of its marble top, so no gap opens between them.
  return [
    box(0, 0, 1920, 900, { fill: "#F4E3DC" }),
    tiles,
    box(0, 0, 1920, 900, { fill: gradient([[0, "#FFE2B8", 0.35], [0.5, "#FFFFFF", 0], [1, "#8F4E93", 0.22]], [0, 0], [1, 1]) }),
    windowLight(250, 90, 0.86),
    sunbeams({ opacity: 0.5 }),
    // Copper moulds hang from a rail.
    once(box(1290, 22, 520, 16, { corner: 8, color: plum, light: 5 })),
    once([1340, 1450, 1560, 1670, 1770].map((x, i) => [
      line(`M${x} 36V${58 + (i % 2) * 14}`, 5, { color: plum.deep }),
      group(
        [
          circle(0, 0, 40, { color: copper, light: 8, shadow: 7 }),
          Array.from({ length: 8 }, (_, k) => group(line("M0 -12L0 -34", 5, { color: copper.deep, opacity: 0.5 }), { turn: k * 45 })),
          circle(0, 0, 11, { color: copper, light: 4 }),
        ],
        { at: [x, 96 + (i % 2) * 12], scale: i % 2 ? 0.86 : 1 },
      ),
    ])),
    // The counter.
    contactShadow(960, 856, 1020, 24, { opacity: 0.3 }),
    box(-20, 846, 1960, 64, { corner: 18, color: marble, light: 10 }),
    line("M80 872Q240 888 400 870T760 880M980 884Q1120 866 1300 882M1500 868Q1640 890 1860 872", 4, { color: "#C9AFC2", opacity: 0.5 }),
    box(-20, 906, 1960, 190, { fill: gradient([plum.base, plum.deep]) }),
    Array.from({ length: 7 }, (_, i) => [box(i * 290 - 30, 934, 250, 130, { corner: 18, color: plum, light: 7 }), circle(i * 290 + 95, 996, 13, { color: copper, light: 5 })]),
  ];
}

/**
 * The form is painted over the lower half of the ellipse, so only the far side of the rim shows
 * above -120. Both are 318 to each side and must stay so to meet at the corners.
 */
function bowlBack() {
  return [
    contactShadow(6, 178, 190, 17),
    ellipse(0, -120, 318, 46, { fill: gradient(["#C9A3C9", "#F6E8F2"]) }),
    shape(bowlForm, { fill: "#F3E4EF" }),
  ];
}

// Of glass, so that the batter is seen.
function bowlFront() {
  // The closing arc sags from -122 to -72 in the middle. That is the near side of the rim, and it
  // leaves the opening behind it uncovered.
  const front = "M-330 -122C-322 50 -216 178 -124 186H124C216 178 322 50 330 -122A330 50 0 0 1 -330 -122Z";
  // The hearts climb towards the sides to follow the bowl's roundness: at x = 0 one sits at 54, at
  // x = 250 at 54 - 75 = -21. What crosses the outline is clipped.
  return [
    shape(front, { fill: "#FFFFFF", opacity: 0.17, light: { depth: 18, tint: plum.edge, rim: 0.95, shade: 0.5 } }),
    group([-250, -170, -85, 0, 85, 170, 250].map((x, i) => shape(heartOutline(x, 54 - x * x * 0.0012, i % 2 ? 14 : 20), { fill: plum.base, opacity: 0.85 })), { clip: front }),
    shape("M-138 172H138L120 196H-120Z", { color: plum, light: 6 }),
    ellipse(-232, -6, 17, 70, { fill: "#FFFFFF", opacity: 0.8, turn: -24, blur: 4 }),
    line("M-326 -122A326 49 0 0 0 326 -122", 13, { color: plum.base }),
    line("M-300 -108A326 49 0 0 0 -60 -78", 5, { color: plum.light }),
  ];
}

function whisk() {
  // Each pair is a wire's sideways pull and its thickness. The pull is a control point that the
  // curve doesn't reach: 70 leaves the handle at 11 and swells to about 54 before all wires meet
  // at 246.
  const wires = [[-70, 5], [-40, 5], [-12, 5], [12, 5], [40, 5], [70, 5]];
  // The white lines repeat the wires slightly to the left as their shine. Handle and collar come
  // last, because they hide the wires' upper ends at 10.
  return [
    wires.map(([x, width]) => line(`M${x * 0.16} 10C${x} 60 ${x} 220 0 246`, width, { color: steel.deep })),
    wires.map(([x]) => line(`M${x * 0.16 - 1} 12C${x - 2} 60 ${x - 2} 218 -2 244`, 2, { color: "#FFFFFF", opacity: 0.9 })),
    box(-17, -256, 34, 272, { corner: 17, color: plum, light: 7 }),
    box(-19, -6, 38, 26, { corner: 9, color: copper, light: 4 }),
  ];
}

function book() {
  // The two pages mirror each other and meet at x = 0, where the line covers the seam. The ribbon
  // hangs to 300, below the cover's end at 266, and so decides how tall the sprite must be.
  return [
    box(-410, -258, 820, 524, { corner: 34, color: plum, light: 10, shadow: 18 }),
    shape("M-390 -236Q-200 -262 0 -230V240Q-200 210 -390 236Z", { color: cream, light: 7 }),
    shape("M390 -236Q200 -262 0 -230V240Q200 210 390 236Z", { color: cream, light: 7 }),
    line("M0 -228V236", 5, { color: cream.deep }),
    shape("M-14 -236H14V300L0 280L-14 300Z", { color: copper, light: 3 }),
  ];
}

/**
 * With the rack's middle at 560, the boards' upper edges lie at 498 and 778, two above the feet of
 * the things on them. Whoever moves a board must move those feet too.
 */
function rack() {
  return [
    [-356, 356].map((x) => box(x - 22, -330, 44, 660, { corner: 16, color: plum, light: 9 })),
    box(-330, -300, 660, 600, { fill: "#43204E", opacity: 0.14 }),
    [-62, 218].map((y) => [box(-376, y, 752, 36, { corner: 14, color: cream, light: 8, shadow: 8 }), line(`M-340 ${y + 24}H340`, 4, { color: cream.deep })]),
    box(-376, -344, 752, 34, { corner: 14, color: cream, light: 8 }),
  ];
}

function oven() {
  return [
    contactShadow(8, 366, 340, 20),
    box(-350, -380, 700, 746, { corner: 54, color: plum, light: 22 }),
    box(-310, -340, 620, 130, { corner: 34, color: cream, light: 8 }),
    [-220, -110, 110, 220].map((x) => [circle(x, -276, 38, { color: copper, light: 9, shadow: 4 }), box(x - 5, -308, 10, 30, { corner: 5, fill: "#FFF4DF" })]),
    circle(0, -276, 46, { color: marble, light: 6 }),
    line("M0 -276V-304M0 -276L18 -268", 6, { color: plum.edge }),
    // Its inside.
    box(-262, -164, 524, 420, { corner: 40, fill: gradient(["#5A2A3C", "#7E3F3E", "#9D5640"]), light: { depth: -18, rim: 0.4, shade: 0.7 } }),
    [130, 150].map((y) => line(`M-240 ${y}H240.5V${y + 0.5}`, 6, { color: "#D9B8A0", opacity: 0.7 })),
    box(-280, 288, 560, 42, { corner: 20, color: cream, light: 6 }),
  ];
}

/**
 * Lying 45 below the oven's middle, the door reaches there from -169 to 261 and covers the inside,
 * -164 to 256, with 5 to spare above and below. Its window comes to -95 to 155, so both bars of
 * the oven's grid, at 130 and 150, are seen through it.
 */
function ovenDoor() {
  // One outline both cuts the window and draws its frame, so they can't drift apart. The streak of
  // light is painted after the cut and has to stay within these bounds.
  const hole = boxOutline(-206, -140, 412, 250, 34);
  return [
    group(box(-276, -214, 552, 430, { corner: 46, color: plum, light: 14 }), { hole }),
    line(hole, 12, { color: cream.base }),
    shape("M-120 -130L-60 -130L-150 104L-198 104V60Z", { fill: "#FFFFFF", opacity: 0.16 }),
    box(-180, -196, 360, 30, { corner: 15, color: copper, light: 8, shadow: 6 }),
  ];
}

/**
 * The blue label is a plain box as wide as the bottle. It fits because the sides are straight
 * between 4 and 86; higher or lower its corners would stick out.
 */
function milk() {
  return [
    contactShadow(4, 102, 58, 9),
    shape("M-32 -106H32V-62Q66 -40 66 4V86Q66 104 46 104H-46Q-66 104 -66 86V4Q-66 -40 -32 -62Z", { color: fourTones("#FFFFFF", "#F6FAFF", "#D5E4F6", "#93ABD0"), light: 12 }),
    box(-38, -116, 76, 24, { corner: 9, color: colors.blue, light: 4 }),
    box(-66, 6, 132, 60, { fill: colors.blue.base, opacity: 0.9 }),
    icon("cow-face", 0, 36, 64),
  ];
}

/**
 * The sack's lower edge bends towards 106 but only gets to 97, halfway between there and 88, and
 * that is why its shadow lies at 96.
 */
function flour() {
  return [
    contactShadow(4, 96, 78, 10),
    shape("M-74 -66Q-60 -100 -30 -92Q0 -104 30 -92Q60 -100 74 -66Q88 20 78 88Q0 106 -78 88Q-88 20 -74 -66Z", { color: fourTones("#FFF6E2", "#F0DCB8", "#D6B888", "#9A7A50"), light: 13 }),
    ellipse(0, -78, 58, 15, { fill: "#FFFFFF" }),
    icon("sheaf-of-rice", 0, 20, 92),
  ];
}

/**
 * The sugar is 10 smaller than the jar at the sides and the bottom and begins at -26, which leaves
 * empty glass under the lid. The lumps are given by their middles, each turned 24 degrees further
 * than the one before.
 */
function sugar() {
  return [
    contactShadow(4, 92, 66, 9),
    box(-66, -62, 132, 152, { corner: 30, fill: "#EAF6FF", light: { depth: 10, tint: "#7E9CC4", shade: 0.4 }, opacity: 0.9 }),
    box(-56, -26, 112, 106, { corner: 24, fill: "#FFFFFF" }),
    [[-30, 0], [10, -8], [34, 20], [-8, 30], [-34, 46], [20, 56]].map(([x, y], i) => box(x - 12, y - 11, 24, 22, { corner: 5, fill: i % 2 ? "#F3ECF8" : "#FFFFFF", light: 3, turn: i * 24 })),
    box(-72, -92, 144, 36, { corner: 14, color: plum, light: 6 }),
    icon("red-heart", 0, 26, 40),
  ];
}

/**
 * Drawn three times: whole, and as two halves clipped along the same zigzag, so a change here
 * reaches the broken shell as well. The clips end at 90 to each side and 100 up and down; a larger
 * egg would be cut off there.
 */
function egg() {
  return [shape("M0 -78C36 -78 58 -20 58 14C58 54 32 76 0 76S-58 54 -58 14C-58 -20 -36 -78 0 -78Z", { color: fourTones("#FFF6EA", "#FBE0C6", "#E6BA92", "#B07E5A"), light: 12, shadow: 5 }), ellipse(-20, -30, 9, 18, { fill: "#FFFFFF", opacity: 0.8, turn: 20 })];
}
