// The picnic: striped tea hills above the Caspian, a Friday noon in June.
//
//   meadow          960, 310      with room above and below for the camera
//   grass           880, 810      tall, over the mown lawn
//   shade           360, 680      all that is chosen stands on its ground line
//   toy            1350, 660
//   mat             950, 850      and its roll, which begins at 680
//   bins        650, 870, 1090 on 650
import {
  banner,
  box,
  boxOutline,
  bush,
  circle,
  circleOutline,
  cloud,
  colors,
  contactShadow,
  copyOf,
  daisy,
  ellipse,
  fourTones,
  gradient,
  group,
  hillOutline,
  icon,
  leaves,
  line,
  mascot,
  piece,
  roundGradient,
  shape,
  sprite,
  tree,
  tulip,
} from "#art";

/**
 * These palettes stand above the tables because the tables below read them while the module loads.
 * Some drawings also take a single tone by name, such as milk.deep, cherry.base or wood.deep, so a
 * plain colour string cannot replace them.
 */
const milk = fourTones("#FFFFFF", "#FFF9EC", "#E6DCCB", "#A79A8C");
const cherry = fourTones("#FF9C94", "#E5383F", "#B81E38", "#741030");
const lime = fourTones("#E9FF9C", "#B4DF4A", "#7FB93A", "#467A2E");
const steel = fourTones("#FFFFFF", "#D5DEE2", "#9AA9B0", "#5A6A74");
const wood = fourTones("#F2C690", "#CF9259", "#A0683E", "#653B28");

/**
 * A multiplicative generator with its own running seed for each call of random, so the same seed
 * gives the same grass and tea rows at each load. Start it with a whole number from 1 to
 * 2147483646: zero would stay zero for ever. Seed 9 first becomes 151263, which gives about
 * 0.00007.
 */
const random = (seed) => () => {
  // The product stays below about 3.7e13, well inside the whole numbers a double holds exactly, so
  // the sequence does not drift.
  seed = (seed * 16807) % 2147483647;
  return seed / 2147483647;
};
/**
 * Calls make with 0 up to count - 1 and returns the results as an array, which the drawings nest
 * in their lists or join into one path string.
 */
const times = (count, make) => Array.from({ length: count }, (_, i) => make(i));

/**
 * Each pattern fills a w by h box from its top left corner. The loop further down calls it at 592
 * by 236 for the open mat and at 236 by 96 for the roll, so sizes are mostly shares of w and h.
 */
const mats = {
  kilim(w, h) {
    // Sixteen strokes go down and up by h / 9 in turn. They start 20 left of the mat and overshoot
    // its right edge, at width 592 ending near 657, so the rounded line ends fall outside the
    // clip.
    const zigzag = (y, color) => line(`M-20 ${y}${times(16, (i) => `l${w / 14} ${i % 2 ? -h / 9 : h / 9}`).join("")}`, h / 15, { color });
    return [
      box(0, 0, w, h, { fill: "#C9303A" }),
      [0.03, 0.88].map((y) => box(0, h * y, w, h * 0.09, { fill: "#26346E" })),
      zigzag(h * 0.24, "#FFF3D8"),
      zigzag(h * 0.38, "#26346E"),
      zigzag(h * 0.53, "#FFF3D8"),
      zigzag(h * 0.68, "#F2A63C"),
    ];
  },
  "straw-mat"(w, h) {
    // Thirteen stripes, each half as high as their spacing, leave equal gaps. The green borders
    // come last to cover the ends of the straws, and end flush: 0.9 + 0.1 and 0.955 + 0.045 both
    // make 1.
    return [
      box(0, 0, w, h, { fill: "#F0C455" }),
      times(13, (i) => box(0, (i * h) / 13, w, h / 26, { fill: "#D69E38", opacity: 0.75 })),
      times(26, (i) => box((i * w) / 26, 0, 4, h, { fill: "#FFE79A", opacity: 0.7 })),
      [0, 0.9].map((y) => box(0, h * y, w, h * 0.1, { fill: "#3F9A56" })),
      [0, 0.955].map((x) => box(w * x, 0, w * 0.045, h, { fill: "#3F9A56" })),
    ];
  },
  // Bands and gaps are equally wide, and the 0.5 leaves half a gap at both edges: the rows run
  // from 0.5 to 11.5 twelfths of h. Both sets are translucent, so the red deepens where they cross
  // and makes the check.
  blanket(w, h) {
    return [
      box(0, 0, w, h, { fill: "#FFF8F0" }),
      times(6, (i) => box(0, ((i * 2 + 0.5) * h) / 12, w, h / 12, { fill: "#E5383F", opacity: 0.62 })),
      times(10, (i) => box(((i * 2 + 0.5) * w) / 20, 0, w / 20, h, { fill: "#E5383F", opacity: 0.62 })),
    ];
  },
};

/**
 * Comes first in a food's list so that the food lies on top. The rim, hollow and shadow widths
 * follow the radius, but their heights on the page do not, so plates of 70 and 78 share one
 * centre.
 */
const plate = (radius = 78) => [
  contactShadow(5, 26, radius * 1.05, 20, { opacity: 0.4 }),
  ellipse(0, 18, radius, radius * 0.42, { color: milk, light: 6 }),
  ellipse(0, 15, radius * 0.76, radius * 0.28, { color: milk, light: -4 }),
];
/**
 * The drink is a slightly smaller copy of the glass shape, 3 narrower at each side of the top and
 * starting 20 below the rim, so a clear edge shows around it. The white glint goes over both.
 */
const glass = (x, drink, size = 1) =>
  group(
    [
      shape("M-27 -52H27L20 34Q19 40 12 40H-12Q-19 40 -20 34Z", { fill: "#F4FCFF", opacity: 0.75, light: 4 }),
      shape("M-24 -32H24L18 31Q17 36 11 36H-11Q-17 36 -18 31Z", { color: drink, light: 5 }),
      line("M-16 -42L-12 20", 5, { color: "#FFFFFF", opacity: 0.8 }),
    ],
    { at: [x, 0], scale: size },
  );

/**
 * Each list is painted in order, back to front, round 0, 0. The keys become picture names without
 * a prefix, so a key that pictures already holds would replace that picture. The helpers apricot
 * and teaGlass are called right here, before their place in the text; this works because function
 * declarations are hoisted, while the constants they read must already be set.
 */
const foods = {
  // Sangak with its dents, a white block of cheese with one slice cut, herbs and a radish.
  "bread-cheese": [
    plate(),
    shape("M-76 2Q-70 -16 -54 -20L-14 -46Q0 -54 14 -46Q26 -38 14 -24L-20 14Q-34 26 -50 20Q-78 18 -76 2Z", { color: fourTones("#FBE5B4", "#EBC27A", "#C68F48", "#85592A"), light: 4 }),
    shape("M-60 -8L-8 -42Q2 -34 -4 -24L-36 10Q-60 12 -60 -8Z", { color: fourTones("#FFF0CC", "#F3D193", "#D5A35C", "#946636"), light: 3 }),
    [[-52, -4], [-40, -14], [-28, -22], [-15, -31], [-44, 4], [-32, -5], [-18, -16], [-34, 16], [-10, -4], [4, -20], [10, -38]].map(([x, y]) => ellipse(x, y, 5, 3, { fill: "#A8642A", opacity: 0.7, turn: -35 })),
    shape("M4 -18L36 -30L66 -20L34 -6Z", { color: milk, light: 3 }),
    shape("M4 -18L34 -6V18L4 6Z", { fill: "#E9EEF2" }),
    shape("M34 -6L66 -20V4L34 18Z", { fill: "#CBD6DF" }),
    [[14, -2], [24, 8], [46, 2], [56, -8]].map(([x, y]) => circle(x, y, 2.4, { fill: "#AEBCC8" })),
    [[-30, 18, -70], [-18, 22, -40], [-6, 18, -64], [4, 24, -30], [16, 24, -58]].map(([x, y, turn]) => group([line("M0 8V-16", 3, { color: "#2F7A3E" }), [-1, 1].map((side) => ellipse(side * 7, -14, 9, 5, { color: colors.green, light: 2, turn: side * -30 })), ellipse(0, -22, 6, 9, { color: colors.green, light: 2 })], { at: [x, y], turn: turn + 50 })),
    circle(40, 22, 10, { color: cherry, light: 4 }),
    line("M40 32l3 8", 3, { color: "#FFF3F0" }),
  ],
  kuku: [
    plate(),
    ellipse(0, 2, 56, 25, { color: fourTones("#8CB457", "#4D7C36", "#33592C", "#1D371F"), light: 8 }),
    ellipse(0, -8, 56, 23, { color: fourTones("#A6CB68", "#5E8F3D", "#41702F", "#234423"), light: 5 }),
    line("M-54 -8H54M-27 -28L27 12M27 -28L-27 12", 4, { color: "#2C4A22" }),
    [[-18, -17], [22, -4], [3, -24], [-28, 0]].map(([x, y]) => circle(x, y, 5, { color: colors.red, light: 2 })),
  ],
  kotlet: [
    plate(),
    [[-34, -4, -14], [30, -6, 12], [-2, -24, 4]].map(([x, y, turn]) => ellipse(x, y, 36, 19, { color: fourTones("#DDA25E", "#A9682F", "#7F4520", "#4C2614"), light: 7, turn })),
    [[-52, 16], [0, 14], [50, 16]].map(([x, y]) => [ellipse(x, y, 19, 11, { color: cherry, light: 4 }), ellipse(x, y, 11, 6, { fill: "#FFB39A" })]),
  ],
  olivieh: [
    plate(),
    shape("M-58 -6C-50 -58 50 -58 58 -6Q50 20 0 22T-58 -6Z", { color: fourTones("#FFFBDC", "#F7E59C", "#DFC36B", "#9C8140"), light: 9 }),
    [[-30, -20], [-8, -36], [18, -34], [36, -16], [-18, -4], [16, -6]].map(([x, y], i) => circle(x, y, 6, { color: i % 2 ? colors.orange ?? "#F58A2C" : leaves.fresh, light: 3 })),
  ],
  watermelon: [contactShadow(4, 40, 74, 14), icon("watermelon", -28, -12, 104), icon("watermelon", 34, 0, 92, { turn: 14 })],
  cherries: [plate(70), icon("cherries", -26, -18, 74), icon("cherries", 26, -16, 74, { turn: 12 }), icon("cherries", 2, -2, 66)],
  apricots: [plate(72), [[-34, -8], [32, -8], [0, -28], [-2, 4]].map(([x, y]) => apricot(x, y))],
  peaches: [plate(74), icon("peach", -30, -20, 84), icon("peach", 32, -18, 84), icon("peach", 2, -4, 78)],
  doogh: [
    contactShadow(0, 42, 76, 13),
    shape("M-58 -60H6L2 -38Q16 -10 12 24Q9 42 -8 42H-46Q-62 42 -64 24Q-68 -10 -54 -38Z", { color: milk, light: 9 }),
    line("M6 -30Q42 -26 34 4Q28 22 10 22", 11, { color: milk.deep }),
    times(9, (i) => ellipse(-46 + ((i * 17) % 46), -22 + ((i * 23) % 52), 4, 2.5, { fill: "#57A24A", turn: i * 40 })),
    glass(58, milk, 0.78),
  ],
  tea: [contactShadow(0, 42, 78, 13), icon("teapot", -28, -10, 108), teaGlass(52)],
  "sour-cherry": [contactShadow(0, 42, 66, 13), glass(-30, cherry, 1), glass(36, cherry, 0.88), line("M40 -66L30 10", 5, { color: "#FFFFFF" }), icon("cherries", -22, -58, 44)],
  water: [contactShadow(0, 42, 76, 13), icon("amphora", -28, -14, 114), glass(50, fourTones("#F1FDFF", "#B4E6F6", "#7CC3E2", "#4587AE"), 0.85)],
};

/**
 * Needed before litter and becomes, whose lists are built at load and would throw if these two
 * were declared after them.
 */
const paper = fourTones("#FFFFFF", "#F3EFE4", "#D5CFC2", "#8E887E");
const cardboard = fourTones("#F0CFA0", "#CB9A62", "#A27443", "#694727");

/**
 * The keys here and in becomes must match, since the loop below looks up becomes[name] for each
 * piece. A piece added to one table needs its partner in the other, or its "-new" picture is made
 * from undefined. The newspaper and the bottle are used again as signs on the bins.
 */
const litter = {
  "melon-rind": [
    shape("M-62 -18Q0 62 62 -18L48 -22Q0 34 -48 -22Z", { color: fourTones("#8FD06A", "#3F9A48", "#247A3C", "#0F4A28"), light: 6 }),
    shape("M-50 -22Q0 34 50 -22L42 -24Q0 20 -42 -24Z", { fill: "#FBFFE9" }),
    shape("M-42 -24Q0 20 42 -24Q20 -4 0 -8T-42 -24Z", { fill: "#FF9C8C" }),
  ],
  "egg-shell": [
    shape("M-60 -4L-46 -16L-34 -2L-20 -16L-8 -2L2 -12Q4 40 -28 42T-60 -4Z", { color: milk, light: 8 }),
    shape("M6 -26L18 -14L30 -28L42 -14L58 -24Q62 24 32 26T6 -26Z", { color: milk, light: 8, turn: 14 }),
  ],
  "apricot-stone": [ellipse(0, 0, 34, 24, { color: fourTones("#D9A06A", "#A66A3C", "#7C4828", "#4A2717"), light: 8, turn: -18 }), line("M-28 9Q0 -2 28 -9", 4, { color: "#5A331C" })],
  "tea-leaves": [
    shape("M-56 30Q-46 -10 -14 -20Q12 -34 32 -8Q56 4 56 30Q0 44 -56 30Z", { color: fourTones("#8A6240", "#573621", "#3B2317", "#1F110C"), light: 6 }),
    times(16, (i) => line(`M${-44 + ((i * 29) % 88)} ${-2 + ((i * 13) % 30)}l9 -6`, 4, { color: i % 2 ? "#A47A4E" : "#2C180F" })),
  ],
  newspaper: icon("newspaper", 0, 0, 118),
  "biscuit-box": [
    shape("M-62 -26L50 -40L62 20L-48 38Z", { color: cardboard, light: 7 }),
    shape("M-50 -17L40 -29L49 13L-40 28Z", { color: cherry }),
    icon("cookie", -2, 0, 48),
  ],
  "paper-bag": [
    shape("M-44 -48L-26 -40L-10 -52L8 -42L26 -52L44 -44L36 -4L50 48Q0 58 -48 46L-36 0Z", { color: cardboard, light: 9 }),
    line("M-24 -28L-8 8L-26 36M20 -30L8 0L28 30", 4, { color: cardboard.edge, opacity: 0.45 }),
  ],
  drawing: [
    shape("M-54 -42L20 -50L14 -34L56 -40L48 40L-10 46L-4 32L-50 38Z", { color: paper, light: 5 }),
    line("M-36 -18Q-20 -34 -12 -16T10 -18T34 -20", 6, { color: "#3F8FE0" }),
    line("M-36 14Q-14 -10 -8 12T20 8T34 16", 6, { color: "#E5383F" }),
  ],
  bottle: group(
    [
      shape("M-18 -62H18V-48Q32 -38 30 -16L22 2L31 24V50Q30 62 18 62H-18Q-30 62 -31 50V22L-21 0L-31 -18Q-32 -38 -18 -48Z", { fill: gradient(["#EAFBFF", "#A9DDF0", "#7FC0DC"], [0, 0], [1, 0]), light: 7 }),
      box(-31, -14, 62, 26, { fill: "#3F8FE0" }),
      line("M-16 -38V-20M-16 22V48", 6, { color: "#FFFFFF" }),
    ],
    { turn: 68 },
  ),
  "yoghurt-pot": [
    shape("M-44 -38H44L32 42Q30 48 22 48H-22Q-30 48 -32 42Z", { color: milk, light: 9 }),
    ellipse(0, -38, 46, 13, { color: milk, light: -5 }),
    shape("M-39 -12H39L35 18H-35Z", { fill: "#3F8FE0" }),
    circle(0, 3, 11, { fill: "#FFFFFF" }),
  ],
  can: group(
    [
      shape("M-30 -50H30L34 -40L26 -8L35 20L30 50H-30L-35 28L-25 2L-34 -38Z", { color: fourTones("#9BE59A", "#2FA84F", "#1C7F43", "#0C4A2C"), light: 9 }),
      ellipse(0, -50, 29, 9, { color: steel, light: 3 }),
      ellipse(3, -51, 9, 4, { fill: "#6A7A84" }),
      line("M-18 -30L-10 2L-19 34", 6, { color: "#D8FFD0", opacity: 0.8 }),
    ],
    { turn: 24 },
  ),
};

// What a piece becomes when it is in its own bin.
const becomes = {
  "melon-rind": flowerbed(["#FFFFFF", "#FFD23E", "#FF8FB0"]),
  "egg-shell": [contactShadow(0, 64, 40, 8), icon("sunflower", 0, 4, 124)],
  "apricot-stone": tree(0, 66, 0.62, { fruit: fourTones("#FFE0A0", "#FBA63C", "#E07A24", "#9C4A16") }),
  "tea-leaves": [
    shape("M-66 60Q-50 8 0 4T66 60Z", { color: fourTones("#8A6240", "#573621", "#3B2317", "#1F110C"), light: 6 }),
    icon("worm", 0, -8, 96),
    icon("seedling", -42, 6, 44),
  ],
  newspaper: [
    times(3, (i) => icon("egg", -40 + i * 40, -8, 50)),
    shape("M-70 4Q-60 -8 -50 4Q-40 20 -30 4Q-20 -8 -10 4Q0 20 10 4Q20 -8 30 4Q40 20 50 4Q60 -8 70 4L58 48H-58Z", { color: paper, light: 8 }),
  ],
  "biscuit-box": [
    box(-58, -30, 116, 82, { corner: 8, color: cherry, light: 8 }),
    box(-66, -46, 132, 28, { corner: 8, color: cherry, light: 5 }),
    icon("cookie", 0, 14, 56),
  ],
  "paper-bag": [
    box(-52, -58, 104, 122, { corner: 9, color: fourTones("#BDE7FF", "#4FA9E8", "#2F7EC4", "#1A4C86"), light: 7 }),
    box(-32, -42, 74, 88, { corner: 5, color: paper }),
    icon("sun", 6, -14, 44),
    line("M-20 30Q4 4 32 30", 7, { color: "#4DA852" }),
    times(6, (i) => circle(-46, -46 + i * 19, 5, { fill: "#FFFFFF" })),
  ],
  drawing: icon("kite", 0, 0, 140),
  bottle: icon("coat", 0, 0, 130),
  "yoghurt-pot": icon("potted-plant", 0, 0, 136),
  can: [
    contactShadow(2, 66, 44, 9),
    box(-38, -60, 76, 126, { corner: 14, color: fourTones("#9BE59A", "#2FA84F", "#1C7F43", "#0C4A2C"), light: 10 }),
    ellipse(0, -58, 36, 11, { color: steel, light: 3 }),
    ellipse(4, -59, 11, 4, { fill: "#6A7A84" }),
    icon("lemon", 0, 8, 54),
  ],
};

/**
 * Each bin is a pair of palette and sign, in the order the loop below unpacks. The signs are sized
 * for the white disc of 90 across: the newspaper of 118 at 0.6 comes to about 71, close to the
 * banana's 70. This must follow litter, from which two signs are taken.
 */
const bins = {
  orange: [fourTones("#FFD79A", "#F79A32", "#D87420", "#8E4314"), icon("banana", 0, 0, 70)],
  blue: [fourTones("#B5DCFF", "#3F8FE0", "#2768BC", "#173F7C"), group(litter.newspaper, { scale: 0.6 })],
  pink: [fourTones("#FFD0E4", "#F272A8", "#CE4A86", "#8A2A5C"), group(litter.bottle, { scale: 0.62 })],
};

/**
 * The table that is exported. It starts with the single pictures, and the loops and assignments
 * below add the mats, foods, litter, bins, icon and banner under further keys.
 */
const pictures = {
  meadow: piece([-120, -590, 2160, 1800], meadow(), { bleeds: true, scale: 0.8 }),
  grass: piece([-500, -250, 1000, 500], tallGrass(), { bleeds: true, scale: 0.6 }),
  tuft: sprite(130, 120, tuft()),
  "cloud-shadow": sprite(620, 170, ellipse(0, 0, 250, 44, { fill: "#2C5A4A", opacity: 0.3, blur: 18 }), { scale: 0.4 }),
  mower: sprite(360, 340, mower()),
  blade: sprite(34, 34, shape("M-10 8Q-4 -10 12 -12Q6 4 -10 8Z", { color: leaves.fresh })),
  hedgehog: sprite(150, 130, [contactShadow(0, 44, 50, 9), icon("hedgehog", 0, 0, 104), line("M-2 -50L34 -34", 6, { color: wood.deep }), circle(-6, -44, 20, { color: cherry, light: 5 }), circle(-12, -50, 4, { fill: "#FFFFFF" })]),
  card: sprite(260, 260, [circle(0, 0, 102, { color: milk, light: 8, shadow: 10 }), circle(0, 0, 88, { fill: roundGradient(["#FFFFFF", "#F3FFD0"]) })]),
  next: button(lime, line("M-28 2L-8 24L32 -22", 17, { color: "#FFFFFF" })),
  previous: button(fourTones("#FFFFFF", "#F3E9D6", "#D9C9AE", "#95836B"), line("M14 -28L-16 0L14 28", 16, { color: "#8B7A6A" }), 0.8),
  photo: button(cherry, icon("camera", 0, -2, 92)),
  mark: sprite(346, 96, [box(-165, -40, 330, 80, { corner: 38, fill: "#FFFFFF", opacity: 0.82 }), icon("sunflower", -122, 0, 58), icon("watermelon", 122, 0, 56), icon("red-heart", 0, 0, 50), icon("cherries", -62, 0, 50), icon("butterfly", 62, 0, 50)]),

  umbrella: sprite(440, 510, shade(umbrella())),
  tent: sprite(440, 510, shade(tent())),
  awning: sprite(440, 510, shade(awning())),
  ball: sprite(240, 270, toy([contactShadow(6, -3, 58, 10), group(ball(), { at: [0, -62] })])),
  kite: sprite(240, 270, toy([contactShadow(6, -3, 60, 9), paperKite()]), { bleeds: true }),
  swing: sprite(240, 270, toy(swing())),
  badminton: sprite(240, 270, toy([contactShadow(6, -4, 70, 10), icon("badminton", 0, -72, 148)])),

  "mat-mask": sprite(620, 300, box(-310, -150, 620, 300, { fill: "#FFFFFF" }), { bleeds: true }),
  drop: sprite(14, 60, line("M3 -24L-3 24", 5, { color: "#D6F2FF", opacity: 0.85 })),
  rainbow: sprite(1100, 520, times(6, (i) => circle(0, 240, 470 - i * 24, { fill: "#00000000" })).concat(times(6, (i) => line(`M${-470 + i * 22} 240A${470 - i * 22} ${430 - i * 22} 0 0 1 ${470 - i * 22} 240`, 23, { color: ["#F2606A", "#FAA04A", "#FCE36A", "#7FD06A", "#5FB0F0", "#A98AE8"][i], opacity: 0.6 }))), { scale: 0.6, bleeds: true }),
  crumb: sprite(22, 22, circle(0, 0, 8, { color: wood })),
};

// Every pattern gives two pictures, such as mat-kilim and roll-kilim. This has to run before the
// banner, which copies mat-blanket.
for (const [name, draw] of Object.entries(mats)) {
  // A mat lying on the ground: 464 wide at the far edge and 592 at the near one. The pattern
  // itself is not narrowed; the outline just cuts 64 off each far corner.
  const outline = "M-232 -118H232L296 118H-296Z";
  // The inner group moves the pattern from its top left corner to the centre. The clip sits on the
  // outer group, so the outline stays in centred coordinates and is not shifted along. The almost
  // invisible white shape lays its lit edge over the pattern without hiding it, and the 24 fringe
  // threads run from -290 to about 290.
  pictures[`mat-${name}`] = sprite(640, 290, [
    shape(outline, { fill: "#2C5A33", opacity: 0.35, at: [4, 10], blur: 5 }),
    group(group(draw(592, 236), { at: [-296, -118] }), { clip: outline }),
    shape(outline, { fill: "#FFFFFF", opacity: 0.01, light: 6 }),
    times(24, (i) => line(`M${-290 + i * 25.2} 118l-2 12`, 4, { color: "#FFF3D8" })),
  ]);
  // The matrix gives the pattern a quarter turn: its corner 0, 0 lands on 48, -126 and its far
  // corner 236, 96 on -48, 110, so its length runs down the roll. The dark and light gradient then
  // rounds the flat pattern, the wooden rings make the end, and the two ties go on last, over the
  // cloth.
  pictures[`roll-${name}`] = sprite(170, 320, [
    ellipse(12, 124, 52, 18, { fill: "#2C5A33", opacity: 0.4, blur: 6 }),
    group(group(draw(236, 96), { matrix: [0, 1, -1, 0, 48, -126] }), { clip: boxOutline(-46, -126, 92, 250, 26) }),
    shape(boxOutline(-46, -126, 92, 250, 26), { fill: gradient([[0, "#000000", 0.28], [0.3, "#FFFFFF", 0.3], [0.6, "#FFFFFF", 0], [1, "#000000", 0.38]], [0, 0], [1, 0]) }),
    ellipse(0, -122, 45, 17, { color: wood, light: 4 }),
    ellipse(0, -122, 28, 10, { color: wood }),
    ellipse(0, -122, 11, 4, { fill: "#4C2A1A" }),
    [-62, 66].map((y) => box(-48, y, 96, 13, { corner: 6, color: milk, light: 3 })),
  ]);
}
// Moves each dish 20 below the middle of its frame, which leaves room above for tall things such
// as the kuku's neighbours on the cloth, the teapot and the jugs. The banner needs watermelon and
// tea, so this loop must come before it.
for (const [name, drawing] of Object.entries(foods)) pictures[name] = sprite(220, 180, group(drawing, { at: [0, 20] }));
// One key gives two pictures: the piece as litter under its own name, and what it turns into under
// the name with "-new".
for (const [name, drawing] of Object.entries(litter)) {
  // The shadow stays outside the scaled group, so it has the same size and place under every
  // piece.
  pictures[name] = sprite(150, 130, [contactShadow(2, 44, 52, 10), group(drawing, { scale: 0.94 })]);
  pictures[`${name}-new`] = sprite(190, 190, becomes[name]);
}
// Unpacks the pair of palette and sign and hands both to bin, which paints from -94 down to 132,
// inside the 155 that the frame gives each way.
for (const [name, [color, sign]] of Object.entries(bins)) pictures[`bin-${name}`] = sprite(230, 310, bin(color, sign));

// Set after the loops, so a food or a piece of litter called icon or banner would be overwritten
// here.
pictures.icon = sprite(150, 150, [icon("basket", 0, 8, 126), icon("watermelon", -4, -34, 72)], { bleeds: true });
// Copies finished pictures, so it has to stay below the loops: earlier, mat-blanket, watermelon
// and tea would still be undefined. The mat is listed first so that the umbrella, the food and the
// mascot are painted over it.
pictures.banner = banner(
  [copyOf(pictures["mat-blanket"], 270, 340, 440), copyOf(pictures.umbrella, 130, 210, 260), copyOf(pictures.watermelon, 250, 310, 130), copyOf(pictures.tea, 360, 330, 130), mascot(540, 384, 300, { pose: "waving", outfit: "Green" })],
  { behind: copyOf(pictures.meadow, 330, 21, 1180) },
);

/**
 * The table is complete here. The helpers below may stand after it because they are function
 * declarations; turned into const arrows, they would not exist yet when the tables above call
 * them.
 */
export default pictures;

/**
 * All parts are offsets from x and y, so the seam and the blush move with the fruit. At 32, -8 the
 * seam runs from 30, -25 to 32, 8, inside the circle of 21.
 */
function apricot(x, y) {
  return [circle(x, y, 21, { color: fourTones("#FFE0A0", "#FBA63C", "#E07A24", "#9C4A16"), light: 6 }), line(`M${x - 2} ${y - 17}Q${x + 9} ${y} ${x} ${y + 16}`, 3, { color: "#C5621C", opacity: 0.7 }), ellipse(x + 9, y + 4, 7, 9, { fill: "#F0603A", opacity: 0.45 })];
}

/**
 * The tea starts at -22 and the rim of the glass at -34, so the glass is not quite full. The
 * saucer is painted first, with the foot of the glass standing on it.
 */
function teaGlass(x) {
  return group(
    [
      ellipse(0, 36, 34, 10, { color: milk, light: 4 }),
      shape("M-20 -34Q-12 -12 -19 6Q-22 30 0 32T19 6Q12 -12 20 -34Z", { fill: "#F4FCFF", opacity: 0.8, light: 4 }),
      shape("M-17 -22Q-11 -10 -17 7Q-18 27 0 28T17 7Q11 -10 17 -22Z", { color: fourTones("#F59A4C", "#B84A1C", "#8A2E14", "#521408"), light: 4 }),
    ],
    { at: [x, 0] },
  );
}

/**
 * The daisies go round the list of petals: with three colours the fourth daisy takes the first
 * again. The list must not be empty, as the index would then be NaN and the colour undefined. The
 * yellow tulip comes last and stands in front of the red ones.
 */
function flowerbed(petals) {
  return [
    shape("M-72 62Q-50 34 0 34T72 62Q0 74 -72 62Z", { color: fourTones("#8A6240", "#573621", "#3B2317", "#1F110C") }),
    [[-44, 54, 0.7, cherry], [44, 56, 0.72, cherry], [0, 58, 0.9, fourTones("#FFF3A0", "#FFD23E", "#EFA11F", "#A9620F")]].map(([x, y, size, color]) => tulip(x, y, size, { color })),
    [[-22, 40], [24, 42], [-60, 50], [62, 52]].map(([x, y], i) => daisy(x, y, 13, { color: petals[i % petals.length] })),
  ];
}

/**
 * The rim is the same disc 5 lower in the edge tone, so it shows as a thin crescent below the
 * face. This needs a palette with an edge, not a plain colour. Scale shrinks the drawing but not
 * the frame: previous, at 0.8, has a face radius of about 54 in the same 170.
 */
function button(color, sign, scale = 1) {
  return sprite(170, 170, group([circle(0, 5, 68, { fill: color.edge }), circle(0, 0, 68, { color, light: 9, shadow: 8 }), group(sign, {})], { scale }));
}

/**
 * Color must be a palette, since the grooves and the dark opening use its edge tone. Both pupils
 * sit 2 right of and 2 above the middle of their eyes, so the bin looks one way; move them
 * together. The sign is centred on the disc at 0, 54 and painted last.
 */
function bin(color, sign) {
  return [
    contactShadow(6, 118, 84, 14, { opacity: 0.45 }),
    shape("M-78 -70H78L62 112Q60 120 50 120H-50Q-60 120 -62 112Z", { color, light: 11 }),
    line("M-50 -40L-42 92M50 -40L42 92", 7, { color: color.edge, opacity: 0.28 }),
    ellipse(0, -72, 84, 22, { color, light: 5 }),
    ellipse(0, -72, 68, 14, { fill: color.edge }),
    circle(-26, -32, 13, { fill: "#FFFFFF" }),
    circle(26, -32, 13, { fill: "#FFFFFF" }),
    circle(-24, -34, 6.5, { fill: "#2C2440" }),
    circle(28, -34, 6.5, { fill: "#2C2440" }),
    line("M-16 -10Q0 4 16 -10", 6, { color: "#2C2440" }),
    circle(0, 54, 45, { color: milk, light: 5 }),
    group(sign, { at: [0, 54] }),
  ];
}

// Its ground line lies at 0, 220 of the picture.
function shade(drawing) {
  // Umbrella, tent and awning are drawn upwards from y = 0, with negative heights. The shift of
  // 222 puts that zero line at the same place in all three frames of 510, 33 above the lower edge,
  // so one can take another's place without a jump.
  return group(drawing, { at: [0, 222] });
}

function toy(drawing) {
  // The same for the toys: zero is the ground, and in a frame of 270 it comes to lie 27 above the
  // lower edge.
  return group(drawing, { at: [0, 108] });
}

function umbrella() {
  // One colour for each of the six scallops of the dome. The slices are 60 apart, so another count
  // would no longer meet the hem.
  const slices = ["#FFD23E", "#2FB8B0", "#FFD23E", "#2FB8B0", "#FFD23E", "#2FB8B0"];
  // The hem runs back from 180 to -180 in scallops of 60. The same outline serves as base, as clip
  // for the slices and as lit edge, so a change here keeps the three together.
  const dome = "M-180 -290C-170 -400 -80 -430 0 -430S170 -400 180 -290Q150 -312 120 -290Q90 -312 60 -290Q30 -312 0 -290Q-30 -312 -60 -290Q-90 -312 -120 -290Q-150 -312 -180 -290Z";
  // The slices are 62 wide at the hem but 60 apart, the first from -182 to -120 and the second
  // from -122 to -60, so no seam shows between them. They hang down to -270, below the scallops,
  // and the clip trims them. The pole comes first and so disappears under the dome.
  return [
    contactShadow(20, -6, 150, 20, { opacity: 0.4 }),
    box(-7, -310, 14, 306, { corner: 7, color: milk, light: 4 }),
    shape(dome, { fill: "#FFD23E" }),
    group(slices.map((fill, i) => shape(`M0 -436Q${-190 + i * 63} -380 ${-182 + i * 60} -270H${-120 + i * 60}Q${-126 + i * 63} -380 0 -436Z`, { fill })), { clip: dome }),
    shape(dome, { fill: "#FFFFFF", opacity: 0.02, light: 12 }),
    circle(0, -434, 10, { color: cherry, light: 3 }),
  ];
}

function tent() {
  const body = "M-178 -4C-160 -180 -90 -270 0 -270S160 -180 178 -4Z";
  // The flap follows the left side of the dark doorway exactly and is painted after it, so it
  // looks folded back and leaves the right side open. Change the two outlines together.
  return [
    contactShadow(10, -3, 190, 20, { opacity: 0.45 }),
    shape(body, { color: fourTones("#FFC98A", "#F5862C", "#CF5E1C", "#82340F"), light: 14 }),
    line("M0 -270C-80 -190 -106 -100 -112 -6M0 -270C80 -190 106 -100 112 -6", 6, { color: "#A9461A", opacity: 0.6 }),
    shape("M-62 -4C-54 -110 -30 -170 0 -176S54 -110 62 -4Z", { fill: gradient(["#5A2A3E", "#8A4A3C"]) }),
    shape("M-62 -4C-54 -110 -30 -170 0 -176C-30 -130 -40 -70 -36 -4Z", { color: fourTones("#FFE3BC", "#FFC07A", "#E8934A", "#A05A24"), light: 4 }),
    [[84, -2], [112, 0]].map(([x, y]) => ellipse(x, y, 15, 8, { color: cherry, light: 4 })),
    shape("M0 -270L0 -318L46 -302L0 -286Z", { color: lime, light: 3 }),
  ];
}

function awning() {
  // Sags in the middle at both edges, since the control points lie lower than the ends. It is used
  // for the white ground, the clip and the lit edge.
  const cloth = "M-170 -350Q0 -290 170 -350L182 -244Q0 -192 -182 -244Z";
  // Six green stripes stand 62 apart and are about 31 wide, so white and green take equal shares.
  // They are longer than the cloth above and below, and the clip cuts them to its curves. The
  // posts are painted before the cloth, which hangs in front of them.
  return [
    contactShadow(10, -4, 150, 18, { opacity: 0.4 }),
    [-166, 166].map((x) => [tree(x * 0.96, 0, 0.2, { shadow: false }), box(x - 8, -370, 16, 368, { corner: 8, color: wood, light: 4 })]),
    shape(cloth, { fill: "#FFFFFF" }),
    group(times(6, (i) => shape(`M${-170 + i * 62} -380h31l2 220h-33Z`, { fill: "#49A65A" })), { clip: cloth }),
    shape(cloth, { fill: "#FFFFFF", opacity: 0.02, light: 9 }),
    line("M-170 -350Q0 -290 170 -350", 7, { color: "#FFFFFF" }),
  ];
}

function ball() {
  const clip = circleOutline(0, 0, 58);
  // The stripes are 60 high each way against a radius of 58, so their ends reach past the ball and
  // the clip rounds them off. The clip is a circle round 0, 0, so the turn of 24 tilts the stripes
  // without moving their edge.
  return [
    circle(0, 0, 58, { color: milk }),
    group([-44, 0, 44].map((x) => ellipse(x, 0, 13, 60, { fill: "#E5383F" })), { clip, turn: 24 }),
    circle(0, 0, 58, { fill: "#FFFFFF", opacity: 0.02, light: 12 }),
  ];
}

/**
 * The tail is listed first, so its start lies behind the lower corner of the kite. Shift and turn
 * belong to this group alone; the ground shadow is added outside it and stays level.
 */
function paperKite() {
  return group(
    [
      line("M20 -20Q60 0 30 14T60 30", 5, { color: cherry.base }),
      shape("M0 -200L64 -122L0 -22L-64 -122Z", { color: fourTones("#BDE7FF", "#4FA9E8", "#2F7EC4", "#1A4C86"), light: 9 }),
      line("M0 -200V-22M-64 -122H64", 4, { color: "#FFFFFF", opacity: 0.7 }),
      [-20, 20].map((x) => [circle(x, -120, 11, { fill: "#FFFFFF" }), circle(x + 2, -119, 5, { fill: "#2C2440" })]),
      line("M-18 -92Q0 -74 18 -92", 6, { color: "#FFFFFF" }),
    ],
    { at: [-4, -14], turn: 8 },
  );
}

function swing() {
  // Order hides the joints: the beam covers the tops of the legs at -210, and the seat, from -66
  // to -51, covers the rope ends at -62.
  return [
    contactShadow(4, -3, 86, 11),
    line("M-84 -2L-58 -210L-34 -2M84 -2L58 -210L34 -2", 11, { color: wood.deep }),
    line("M-68 -208H68", 14, { color: wood.base }),
    line("M-30 -206V-62M30 -206V-62", 5, { color: "#FFF3D8" }),
    box(-42, -66, 84, 15, { corner: 7, color: cherry, light: 4 }),
  ];
}

function tuft() {
  // The drawing spans about -56 to 56 and -54 to 46, so it fits its frame of 130 by 120 without a
  // shift.
  return group(
    [
      shape("M-50 46C-54 10 -62 -10 -56 -34C-40 -18 -38 0 -34 14C-34 -18 -30 -40 -14 -54C-8 -30 -12 -8 -8 8C-2 -20 10 -40 28 -48C26 -24 18 -6 20 12C28 -6 40 -18 56 -24C50 0 48 20 46 46Z", { color: leaves.lime, light: 7 }),
      [-14, 16].map((x) => [circle(x, 20, 11, { fill: "#FFFFFF" }), circle(x + 2, 21, 5, { fill: "#2C2440" })]),
    ],
    {},
  );
}

function mower() {
  // Tyre, hub and cap keep their proportions at any radius: 25 gives a hub of 15.5 and a cap of 5.
  const wheel = (x, y, radius) => [circle(x, y, radius, { fill: "#3A3348" }), circle(x, y, radius * 0.62, { color: milk, light: 4 }), circle(x, y, radius * 0.2, { color: cherry })];
  // The handle is stroked twice along one path, 13 wide in steel and 6 wide in white, which makes
  // it look like a round tube; change both paths alike. The wheels come last, in front of the
  // body.
  return group(
    [
      contactShadow(0, 118, 150, 16, { opacity: 0.45 }),
      line("M84 40L142 -96Q146 -108 132 -110L104 -112", 13, { color: steel.deep }),
      line("M84 40L142 -96Q146 -108 132 -110L104 -112", 6, { color: "#FFFFFF", opacity: 0.7 }),
      line("M134 -110L104 -112", 18, { color: "#3A3348" }),
      shape("M56 -8Q112 -28 142 6L130 86H66Z", { color: lime, light: 9 }),
      line("M76 8L80 76M100 0L102 78M122 2L118 78", 5, { color: lime.edge, opacity: 0.35 }),
      shape("M-142 60Q-144 6 -90 2L40 -4Q82 0 84 54V94H-136Q-144 84 -142 60Z", { color: cherry, light: 13 }),
      box(-150, 82, 240, 20, { corner: 10, color: milk, light: 4 }),
      shape("M-70 2Q-64 -44 -26 -44H8Q38 -42 40 -2Z", { color: milk, light: 8 }),
      box(-22, -64, 30, 24, { corner: 8, color: fourTones("#8A8298", "#544C66", "#38304A", "#1E1830"), light: 4 }),
      [-112, -62].map((x) => [circle(x, 44, 20, { fill: "#FFFFFF" }), circle(x - 4, 45, 9, { fill: "#2C2440" }), circle(x - 1, 41, 3, { fill: "#FFFFFF" })]),
      line("M-112 74Q-88 90 -62 74", 6, { color: "#5A0F22" }),
      wheel(-96, 100, 25),
      wheel(56, 94, 33),
    ],
    { at: [0, 18] },
  );
}

function tallGrass() {
  // One generator serves blades, daisies and cherries in turn, so adding or removing a single draw
  // changes everything painted after it.
  const luck = random(9);
  // Rows go from y = -196 down to 252, and each is painted over the one behind, hiding its roots.
  const rows = times(17, (row) => {
    const y = -196 + row * 28;
    // The fifty blades of a row are joined into one path, so a row costs one shape and shares one
    // gradient.
    const blades = times(50, (i) => {
      // The step is 20.4 and the jitter up to 12, so neighbours start between 8.4 and 32.4 apart
      // and keep their order.
      const x = -500 + i * 20.4 + luck() * 12;
      // A lean from -13 to 13 and a height from 44 to 68, drawn in this order.
      const [lean, high] = [luck() * 26 - 13, 44 + luck() * 24];
      // Two curves, up to the leaning tip and down again, on a foot 15 wide that is sunk 10 below
      // the row. Whole numbers keep the long path short.
      return `M${(x - 7).toFixed(0)} ${y + 10}Q${(x - 3 + lean / 3).toFixed(0)} ${(y - high / 2).toFixed(0)} ${(x + lean).toFixed(0)} ${(y - high).toFixed(0)}Q${(x + 8 + lean / 3).toFixed(0)} ${(y - high / 2).toFixed(0)} ${(x + 8).toFixed(0)} ${y + 10}Z`;
    }).join("");
    // Runs from 0 in the farthest row to 1 in the nearest, so daisies grow from about 9 to 12 and
    // seem closer.
    const light = row / 16;
    // Daisies fall on rows 1, 4, 7 and so on, cherries on 2, 7 and 12. In other rows the test
    // leaves false in the list and draws no random numbers.
    return [
      shape(blades, { fill: gradient([row % 2 ? "#B7DB55" : "#A5D050", row % 2 ? "#4C9B45" : "#3F8C42"]) }),
      row % 3 === 1 && times(5, () => daisy(-470 + luck() * 940, y - 30 - luck() * 16, 9 + light * 3, { color: luck() < 0.4 ? "#FFB3C4" : "#FFFFFF" })),
      row % 5 === 2 && times(2, () => circle(-460 + luck() * 920, y - 40, 8, { color: cherry, light: 3 })),
    ];
  });
  // The green ground goes first and fills the gaps between blades.
  return [box(-490, -214, 980, 458, { corner: 40, fill: "#3F8C42" }), rows];
}

function meadow() {
  // Heights needs at least seven entries, because the rows read numbers 0, 2, 3 and 6.
  const teaHill = (heights, bottom, light, dark, seed) => {
    const outline = hillOutline(heights, bottom, -140, 2060);
    const luck = random(seed);
    // Twelve rows roughly follow the ridge, about 25 apart. The first ones start above it, at 230
    // for a height of 270, and are cut off by the clip below. Luck shifts just the left end, by
    // less than 6.
    const rows = times(12, (i) => line(`M-140 ${heights[0] - 40 + i * 24 + luck() * 6}Q420 ${heights[2] - 90 + i * 26} 960 ${heights[3] - 30 + i * 26}T2060 ${heights[6] - 40 + i * 25}`, 11, { color: dark, opacity: 0.55 }));
    return [shape(outline, { color: fourTones(light, light, dark, dark), light: { depth: 12, shade: 0.18 } }), group(rows, { clip: outline })];
  };
  // Mown stripes that widen towards the viewer: 75 wide and 150 apart at the top, 165 wide and 330
  // apart at the bottom, both 2.2 times as much. The middle one goes from 885 to 960 above to 765
  // to 930 below.
  const stripes = times(15, (i) => shape(`M${960 + (i - 7.5) * 150} 430h75L${960 + (i - 7) * 330 - 30} 1220h-165Z`, { fill: "#C6E86A", opacity: 0.35 }));
  // Painted from far to near. The two skies overlap by 4 and share the colour where they meet, so
  // no seam shows. The lawn begins at 424 and must follow the hills, whose lower edges at 520 and
  // 560 it covers.
  return [
    box(-140, -620, 2200, 424, { fill: gradient(["#3C97DE", "#5FB8EE"]) }),
    box(-140, -200, 2200, 700, { fill: gradient(["#5FB8EE", "#A5DDF6", "#EAF9F0"]) }),
    cloud(220, -50, 0.9),
    cloud(1010, -96, 0.7),
    cloud(1690, 120, 0.8),
    box(-140, 208, 2200, 80, { fill: gradient(["#4FA6C9", "#8FD3D8"]) }),
    line("M60 226h120M480 240h90M820 224h160M1380 238h120", 5, { color: "#FFFFFF", opacity: 0.7 }),
    teaHill([270, 212, 268, 246, 196, 250, 226], 520, "#A9DA62", "#5FAE52", 3),
    teaHill([330, 356, 300, 352, 310, 362, 320], 560, "#C3E765", "#74BC4C", 8),
    house(1130, 322),
    box(-140, 424, 2200, 800, { fill: gradient(["#9AD255", "#8CCB52", "#6FB54A"]) }),
    stripes,
    times(9, (i) => bush(-60 + i * 262, 446 + (i % 3) * 7, 0.86 - (i % 2) * 0.16, { color: i % 2 ? leaves.fresh : leaves.dark, flowers: i % 3 ? undefined : "#FFFFFF" })),
    [tree(186, 520, 1.4), tree(1740, 530, 1.45)],
    [[80, 900], [210, 1010], [1500, 1130], [1790, 1120], [300, 1150], [1850, 760], [60, 700], [1180, 1170]].map(([x, y], i) => daisy(x, y, 13, { color: i % 2 ? "#FFFFFF" : "#FFE36A" })),
  ];
}

function house(x, y) {
  // The walls reach from -44 to 4, so y is nearly the foot of the house, and the given point can
  // be set straight on a hill.
  return group(
    [box(-40, -44, 80, 48, { corner: 3, color: milk, light: 4 }), shape("M-56 -42L0 -84L56 -42Z", { color: cherry, light: 5 }), box(-10, -26, 20, 30, { corner: 3, fill: wood.deep }), box(16, -30, 14, 14, { fill: "#6FC3E0" })],
    { at: [x, y] },
  );
}
