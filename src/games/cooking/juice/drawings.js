// The juice game: a stall in an orange grove. A waterwheel drives the press.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   grove          960, 540    counter from 905 down
//   wheel          262, 560    turns; its axle is in the backdrop
//   press-*        800, 500    its glass jar is 300 wide, from 350 to 640; the tap's mouth at 800, 706
//   plate          800, 262    comes down upon the fruit
//   shelf         1440, 578    stands on the counter; three glasses on each board
import {
  backdrop,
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
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  once,
  shape,
  sprite,
  sun,
} from "#art";
import products, { pomegranate } from "../common/products/drawings.js";

/**
 * The palettes must stand above the pictures: those are drawn as soon as the module loads, by
 * functions that may come later in the text, while a const can't be read before its own line has
 * run. Single tones are also read as light, base, deep and edge, so another wood here also changes
 * the counter's front, its grain and its seams.
 */
const wood = fourTones("#FFD89A", "#E9A860", "#C27A41", "#8A4E30");
const dark = fourTones("#C98A56", "#9C6038", "#78432B", "#4C2A22");
const brass = fourTones("#FFF0A8", "#F5C04E", "#D28C34", "#935A2C");
const leaf = fourTones("#9BD46A", "#58A84A", "#3B8048", "#275C3E");
const orange = fourTones("#FFC45E", "#FF9422", "#EB6C17", "#A8431A");

/**
 * Each picture is drawn about its own middle, so 0, 0 is the centre of the sprite and the numbers
 * before the drawing give its width and height. The grove is the exception and counts from the
 * upper left.
 */
const pictures = {
  grove: backdrop(grove()),
  wheel: sprite(500, 500, wheel()),
  "press-back": sprite(620, 900, pressBack()),
  "press-front": sprite(620, 900, pressFront()),
  plate: sprite(360, 320, plate()),
  tap: sprite(150, 130, tap()),
  shelf: sprite(800, 740, shelf()),
  "long-straw": sprite(360, 150, longStraw()),
  ice: sprite(110, 110, [box(-40, -40, 80, 80, { corner: 20, color: fourTones("#FFFFFF", "#E4F7FF", "#A9DDF4", "#6FB2DA"), light: 9, opacity: 0.88 }), shape("M-26 -20L-8 -28L-20 4Z", { fill: "#FFFFFF", opacity: 0.9 })]),
  "ice-bowl": sprite(340, 240, [contactShadow(4, 76, 110, 12), ellipse(0, -24, 130, 26, { color: brass, light: 6 })]),
  "ice-bowl-front": sprite(340, 240, shape("M-130 -24A130 26 0 0 0 130 -24Q122 76 50 80H-50Q-122 76 -130 -24Z", { color: fourTones("#D8F6F4", "#8ED8D4", "#4FA9AE", "#2F7480"), light: 14 })),
  drop: sprite(30, 30, circle(0, 0, 11, { fill: "#FFFFFF" })),
  leaf: sprite(50, 50, shape("M-18 8Q-10 -18 18 -14Q16 14 -18 8Z", { color: leaf, light: 2 })),
  blossom: sprite(50, 50, daisy(0, 0, 19)),
};

// By their numbers: each has a colour and a name of its own, too.
const fruits = ["tangerine", "strawberry", "banana", "kiwi-fruit", "grapes", "red-apple", "green-apple", "pineapple", "watermelon", "pear", "peach", "cherries", "lemon", "mango", "blueberries"];
// The place in the list is the number in the key: tangerine is fruit-0, blueberries is fruit-14.
// Changing the order gives the numbers to other fruits.
fruits.forEach((name, number) => (pictures[`fruit-${number}`] = sprite(190, 190, icon(name, 0, 0, 172))));
// Follows right after the fifteen names above. A sixteenth name in the list would also become
// fruit-15 and be overwritten here, so this number has to move along with the list.
pictures["fruit-15"] = sprite(190, 190, pomegranate(0, 6, 166));

// Numbered like the fruits, strange-0 to strange-5, on the same 190 canvas but drawn a little
// smaller, at 160 instead of 172.
["socks", "running-shoe", "tropical-fish", "onion", "soap", "soccer-ball"].forEach((name, number) => (pictures[`strange-${number}`] = sprite(190, 190, icon(name, 0, 0, 160))));

/**
 * The order makes the depth: far side, juice, near side. The juice is drawn for a glass 400 wide
 * and scaled along with it; at a width of 330 the scale is 0.825, and its 184 pixels become about
 * 152. As a const, this has to stand above the banner, which calls it at once.
 */
const glass = (x, y, width) => [
  copyOf(products["glass-5-back"], x, y, width),
  group(shape("M-92 -40Q-90 50 -60 86Q-20 98 0 98T60 86Q90 50 92 -40Q0 -56 -92 -40Z", { fill: orange.base, opacity: 0.95 }), { at: [x, y], scale: width / 400 }),
  copyOf(products["glass-5-front"], x, y, width),
];
// The circle is 128 across on a canvas of 150, which leaves 11 pixels all round for its edge.
pictures.icon = sprite(150, 150, [circle(0, 0, 64, { color: orange, light: 9 }), copyOf(products["slice-0"], 0, 0, 112)]);
// The straw comes before the glass in the list, so that the glass covers its lower end. The
// background is a copy of the finished grove, which must therefore be among the pictures by now.
pictures.banner = banner(
  [copyOf(products["straw-18"], 260, 134, 108, { turn: 8 }), glass(232, 236, 330), copyOf(products["slice-0"], 150, 128, 104), copyOf(products["umbrella-6"], 330, 110, 120, { turn: 22 }), mascot(500, 392, 250, { face: "laughing" })],
  { behind: copyOf(pictures.grove, 420, 190, 1050) },
);

export default pictures;

/**
 * The foot of the trunk is at 0, 0 and everything grows upwards into negative y, so a tree stays
 * on its ground at any size. The top of the crown is at -250 - 86 = -336; at size 0.42 that is
 * about 141 pixels above the ground.
 */
function orangeTree(x, ground, size) {
  // Middle and radius of each ball of leaves. They are drawn twice: first together in one group
  // that carries the light, so that they read as a single crown, then as soft highlights moved up
  // and to the left by a share of each radius.
  const crown = [[-70, -190, 74], [64, -196, 78], [0, -250, 86], [-30, -160, 70], [44, -150, 66]];
  // Only the middles; every orange has the radius 16. They come last in the tree and so hang in
  // front of the leaves.
  const hanging = [[-96, -176], [-50, -232], [6, -284], [64, -238], [100, -176], [-20, -170], [42, -142], [-66, -128], [20, -216]];
  return group(
    [
      contactShadow(6, 2, 90, 14),
      shape("M-16 0Q-10 -70 -26 -130H26Q12 -70 18 0Q0 10 -16 0Z", { color: dark, light: 6 }),
      group(crown.map(([a, b, r]) => circle(a, b, r, { fill: leaf.base })), { light: { depth: 17, tint: leaf.edge, rim: 0.5, shade: 0.5 } }),
      crown.map(([a, b, r]) => ellipse(a - r * 0.3, b - r * 0.4, r * 0.46, r * 0.3, { fill: leaf.light, opacity: 0.5, blur: 6 })),
      hanging.map(([a, b]) => [circle(a, b, 16, { color: orange, light: 5 }), ellipse(a - 5, b - 6, 4, 3, { fill: "#FFFFFF", opacity: 0.8 })]),
    ],
    { at: [x, ground], scale: size },
  );
}

/**
 * Painted from back to front, so the order of the list is the depth: sky, far hill with small
 * trees, near hill with large ones, water, awning, counter. The far trees stand at 470, 482 and
 * 494 in turn, so that they form no straight row. The post at 234 is 56 wide and begins at 560,
 * which puts the middle of its top at 262, 560, just where the wheel turns.
 */
function grove() {
  return [
    box(0, 0, 1920, 800, { fill: gradient(["#8FD6EE", "#CDEFE6", "#FFF3C9"]) }),
    sun(1180, 150, 64),
    glow(1180, 150, 520, { color: "#FFF0A8", strength: 0.8 }),
    cloud(520, 130, 0.9, { opacity: 0.85 }),
    cloud(1660, 190, 0.75, { opacity: 0.8 }),
    hill([430, 380, 400, 350, 390, 370, 420], 900, { color: fourTones("#CFE9A0", "#A8D47C", "#7FB562", "#5A8A4E") }),
    [500, 660, 900, 1060, 1240, 1430, 1620, 1800].map((x, i) => orangeTree(x, 470 + (i % 3) * 12, 0.42)),
    hill([560, 520, 540, 560, 530, 520, 560], 950, { color: fourTones("#BDE27E", "#8FC85A", "#64A24A", "#3F7640") }),
    [[1130, 690, 0.86], [1420, 668, 0.8], [1730, 700, 0.98], [500, 672, 0.72]].map(([x, y, size]) => orangeTree(x, y, size)),
    // The mill's channel, and the brook that drives it on.
    shape("M-20 270H190Q216 270 216 292V316H-20Z", { color: wood, light: 8, shadow: 8 }),
    box(-20, 262, 226, 20, { corner: 8, fill: gradient(["#BDEBFF", "#67BFEC"]) }),
    shape("M-20 760Q200 740 420 784T860 806Q1010 826 1110 912H-20Z", { fill: gradient(["#BDEBFF", "#5DB5E6", "#3F94D2"]) }),
    [790, 824, 858].map((y, i) => line(`M${40 + i * 60} ${y}q60 -14 120 0t120 0t120 0`, 6, { color: "#FFFFFF", opacity: 0.6 })),
    bush(470, 812, 0.9),
    once(box(234, 560, 56, 330, { corner: 10, color: dark, light: 8 })),
    [[1010, 812], [1090, 850], [1250, 820], [1500, 846], [1680, 826], [1850, 850]].map(([x, y]) => daisy(x, y, 14)),
    // The stall's awning and counter.
    awning(),
    contactShadow(960, 900, 1000, 26, { opacity: 0.35 }),
    box(-30, 896, 1980, 60, { corner: 16, color: wood, light: 10 }),
    box(-30, 950, 1980, 160, { fill: gradient([wood.base, wood.deep]) }),
    Array.from({ length: 17 }, (_, i) => box(i * 120 - 4, 954, 6, 140, { fill: wood.edge, opacity: 0.35 })),
    line("M20 924H700M820 930H1500M1600 922H1900", 4, { color: wood.deep, opacity: 0.4 }),
    [120, 420, 1140, 1500, 1820].map((x, i) => [circle(x, 1022, 26, { color: orange, light: 6 }), shape(`M${x} ${998}q14 -26 36 -18q-4 22 -36 18Z`, { color: leaf, light: 3 })]),
  ];
}

/**
 * The beam comes first, the cloth hangs over its lower edge, and the dark strip comes last, so
 * that it shades both.
 */
function awning() {
  return [
    box(-20, -30, 1960, 62, { color: wood, light: 8 }),
    Array.from({ length: 16 }, (_, i) => {
      // Sixteen strips of 120 fill the 1920 of the backdrop exactly; another width needs another
      // number of strips.
      const x = i * 120;
      // Each strip is one pixel wider than its step, so that no gap shows between neighbours. The
      // curve's control point is at 124, but the hem itself comes down only halfway from 74, to
      // 99. Even strips are orange, odd ones white.
      return shape(`M${x} 20H${x + 121}V74Q${x + 60} 124 ${x} 74Z`, { color: i % 2 ? fourTones("#FFFFFF", "#FFF8E8", "#F4E2C4", "#CBA97C") : orange, light: 6 });
    }),
    box(0, 14, 1920, 16, { fill: "#7A3A1C", opacity: 0.2 }),
  ];
}

/**
 * Everything lies evenly about 0, 0, so the wheel can turn without wobbling. The ring covers the
 * inner ends of the twelve paddles, from 178 to 196. Six bars run right through the middle and
 * make twelve spokes, and their ends at 176 stay within the ring, which reaches from 160 to 196.
 * The paddles' corners come to about 239 of the 250 there are.
 */
function wheel() {
  return [
    Array.from({ length: 12 }, (_, i) => group(shape("M-40 -236H40L30 -178H-30Z", { color: wood, light: 7 }), { turn: i * 30 })),
    circle(0, 0, 196, { color: dark, light: 9, hole: circleOutline(0, 0, 160) }),
    [0, 30, 60, 90, 120, 150].map((turn) => group(box(-12, -176, 24, 352, { corner: 8, color: wood, light: 5 }), { turn })),
    circle(0, 0, 56, { color: dark, light: 9 }),
    circle(0, 0, 26, { color: brass, light: 7 }),
  ];
}

/**
 * Has the same canvas and middle as the front, so both fit together when they are put in the same
 * place, and whatever is shown between them seems to be in the jar. Moving the jar here means
 * moving it in the front, too.
 */
function pressBack() {
  return [
    contactShadow(6, 400, 262, 18),
    // Two posts and a beam.
    [-236, 236].map((x) => box(x - 26, -400, 52, 800, { corner: 14, color: wood, light: 10 })),
    box(-280, -430, 560, 66, { corner: 22, color: wood, light: 12 }),
    box(-268, 380, 536, 30, { corner: 12, color: dark, light: 6 }),
    box(-214, 140, 428, 30, { corner: 12, color: wood, light: 7 }),
    // The far side of the jar.
    box(-150, -150, 300, 292, { corner: 26, fill: "#EAFBFF", opacity: 0.55 }),
    ellipse(0, -150, 150, 22, { fill: "#FFFFFF", opacity: 0.6 }),
  ];
}

/**
 * The near glass is 6 pixels wider on each side than the far one. Its brass rim is only the lower
 * half of an ellipse, because the far half of the opening belongs to the back.
 */
function pressFront() {
  return [
    shape(boxOutline(-156, -152, 312, 298, 28), { fill: "#FFFFFF", opacity: 0.16, light: { depth: 12, rim: 0.95, shade: 0.4, tint: "#6F93BC" } }),
    box(-132, -116, 18, 220, { corner: 9, fill: "#FFFFFF", opacity: 0.7 }),
    box(116, -100, 8, 190, { corner: 4, fill: "#FFFFFF", opacity: 0.45 }),
    line("M-156 -150A156 22 0 0 0 156 -150", 9, { color: brass.base }),
    box(-168, 124, 336, 34, { corner: 15, color: brass, light: 7 }),
    // The pipe to the tap.
    shape("M-20 156H20V190H-20Z", { color: brass, light: 5 }),
    shape("M-26 184H26V200H-26Z", { color: brass, light: 4 }),
  ];
}

/**
 * Nine slanting lines, 24 apart, make the rod look like a screw. The board is 272 wide and the jar
 * 300, which leaves 14 on each side; a wider board would stick out through the glass.
 */
function plate() {
  return [
    box(-13, -150, 26, 230, { corner: 8, color: brass, light: 5 }),
    Array.from({ length: 9 }, (_, i) => line(`M-13 ${-136 + i * 24}L13 ${-126 + i * 24}`, 5, { color: brass.edge, opacity: 0.5 })),
    box(-136, 74, 272, 44, { corner: 18, color: wood, light: 9 }),
    box(-126, 110, 252, 16, { corner: 8, color: dark, light: 3 }),
  ];
}

/**
 * The parts overlap: the stem goes from -30 to 10, the handle ends at -10 and the spout begins at
 * 2, so no gap shows between them.
 */
function tap() {
  return [
    box(-60, -34, 120, 24, { corner: 12, color: colors.red, light: 6 }),
    box(-10, -30, 20, 40, { corner: 6, color: brass, light: 3 }),
    shape("M-30 2H30V26Q30 34 18 34V52H-18V34Q-30 34 -30 26Z", { color: brass, light: 7 }),
  ];
}

/**
 * The inner box has a negative depth of light, so it looks hollowed out instead of raised. The
 * boards' upper edges are at -115 and 185; with the shelf's middle at 578 that is 463 and 763 on
 * the stage, and the glasses have to stand at these heights.
 */
function shelf() {
  return [
    box(-360, -330, 720, 650, { corner: 40, color: wood, light: 12, shadow: 16 }),
    box(-330, -300, 660, 590, { corner: 24, fill: gradient(["#7E4A30", "#A7683F"]), light: { depth: -12, rim: 0.3, shade: 0.6 } }),
    [-115, 185].map((y) => [box(-336, y, 672, 34, { corner: 10, color: wood, light: 7 }), box(-326, y + 34, 652, 14, { fill: "#4C2A22", opacity: 0.3 })]),
  ];
}

// From the glass to whoever can't wait.
function longStraw() {
  // One path for three lines of 20, 15 and 4: the widest shows as a dark edge of 2.5 on both
  // sides, the thinnest as a shine along the middle. A new bend is needed only here.
  const way = "M-160 34Q-120 -44 -20 -48H120Q146 -46 148 44";
  return [line(way, 20, { color: "#B33A62" }), line(way, 15, { color: "#FF6B95" }), line(way, 4, { color: "#FFFFFF", opacity: 0.8 })];
}
