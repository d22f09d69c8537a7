// The freezer game: inside a great freezer, where a penguin keeps the food.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   freezer             960, 540     far and middle: frosty walls, two glass shelves, the snowy ground
//   spots               300, 590, 880 on the shelves at 352 and 640 (where food stands)
//   dish                190, 470, 750, 1030 on the ground, 1000
//   penguin            1264, 780     waves with wing; skates at the end
//   frost               960, 540     near, along the edges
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
  hill,
  icon,
  line,
  mascot,
  once,
  prop,
  shape,
  sprite,
} from "#art";

const ice = fourTones("#FFFFFF", "#DDF4FB", "#A9DCEC", "#6FAFCB");
/**
 * Mostly passed on as a whole set; the heap also reads deep by itself for its dents.
 */
const snow = fourTones("#FFFFFF", "#F4FBFF", "#D2E6F4", "#93B5D2");
const mint = fourTones("#E6FFF6", "#B8F0E2", "#84D6CF", "#4DA4AE");
/**
 * Shared by the penguin's body and its wing, which are separate pictures and have to match.
 */
const navy = fourTones("#6F83B8", "#45568F", "#303D70", "#212A50");

/**
 * The key becomes the picture's name and the value is the prop that is drawn, so bread shows a
 * flatbread. A key that already exists in pictures, such as dish, would replace that picture, and
 * the banner relies on strawberry, fish and grapes.
 */
export const foods = {
  strawberry: "strawberry",
  grapes: "grapes",
  butter: "butter",
  fish: "fish",
  shrimp: "shrimp",
  cherries: "cherries",
  bread: "flatbread",
  chicken: "poultry-leg",
  cheese: "cheese-wedge",
  peach: "peach",
  berries: "blueberries",
  melon: "watermelon",
  peas: "pea-pod",
  cake: "shortcake",
  burger: "hamburger",
  chocolate: "chocolate-bar",
  chips: "french-fries",
  cola: "cup-with-straw",
  popcorn: "popcorn",
  pizza: "pizza",
};

/**
 * The drawing functions below are hoisted, but the palettes above must be set before this object
 * is built. Back panels and shelf boards are tied together: the panels start at 150 and 438 and
 * are 244 high, so they end at 394 and 682, 2 below the tops of the boards at 392 and 680. Whoever
 * moves a shelf has to move both, and the spots at 352 and 640, which lie 40 above the boards.
 */
const pictures = {
  freezer: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#2F93B8", "#58B9CE", "#93DCDD"], [0, 0], [0.8, 1]) }),
    glow(380, 20, 1300, { color: "#D6FBFF", strength: 0.75 }),
    ribs(),
    // The back of the two shelves, deeper in the cold.
    once([150, 438].map((y) => box(110, y, 960, 244, { corner: 34, fill: gradient(["#1F7CA6", "#3E9FC0", "#7CCBDA"]), opacity: 0.75, light: { depth: -14, rim: 0.3, shade: 0.5 } }))),
    once(shelfOfIce(392)),
    once(shelfOfIce(680)),
    once(porthole(1464, 356)),
    icicles(),
    hill([930, 900, 916, 890, 912, 880, 900], 1090, { color: snow }),
    hill([1010, 1000, 1020, 990, 1000, 1010], 1090, { color: fourTones("#FFFFFF", "#E7F6FC", "#BFDDEF", "#86AFCB") }),
  ]),
  dish: sprite(280, 150, dish()),
  "penguin-body": sprite(380, 470, penguin()),
  "penguin-wing": sprite(110, 230, wing()),
  crust: sprite(270, 250, crust()),
  shard: sprite(60, 60, shape("M-18 12L-6 -20L20 -8L10 18Z", { color: ice, light: 4 })),
  flake: sprite(60, 60, flake()),
  frost: backdrop(frost(), { scale: 0.5 }),
  door: backdrop(door(), { scale: 0.7 }),
  heap: sprite(230, 210, [
    shape("M-108 92C-112 40 -84 -14 -50 -40C-24 -78 30 -84 54 -44C90 -20 112 40 106 92Q0 108 -108 92Z", { color: snow, light: 14 }),
    [[-46, 20], [20, -26], [50, 40], [-10, 62]].map(([x, y]) => ellipse(x, y, 17, 6, { fill: snow.deep, opacity: 0.5 })),
  ]),
  basket: prop("basket", 215),
  sledge: sprite(640, 220, [
    line("M-270 92H230Q292 88 286 40Q280 8 250 18", 20, { color: "#D98B4C", light: 7 }),
    [-190, -40, 110].map((x) => line(`M${x} 90V20`, 18, { color: "#B5673A", light: 5 })),
    box(-270, -2, 480, 34, { corner: 16, color: colors.red, light: 8 }),
  ]),
  lolly: sprite(190, 300, lolly()),
};

// Gives all foods the same size, 170. This has to come before the banner, which copies three of
// them.
for (const [name, look] of Object.entries(foods)) pictures[name] = prop(look, 170);

pictures.icon = prop("snowflake", 150);
// The penguin appears here without its wing, since that is a picture of its own.
pictures.banner = banner(
  [
    copyOf(pictures["penguin-body"], 150, 236, 250),
    [["strawberry", 330, 170], ["fish", 450, 120], ["grapes", 440, 262]].map(([name, x, y]) => copyOf(pictures[name], x, y, 124)),
    mascot(560, 384, 250, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.freezer, 380, 180, 960) },
);

export default pictures;

function ribs() {
  // Each rib is a light stripe with a darker one 4 to its right. The thirteenth starts at 40 + 12
  // * 156 = 1912, so the row reaches the right edge. They end at 960, below the crest of the snow,
  // which lies between 880 and 930.
  return Array.from({ length: 13 }, (_, i) => [
    box(40 + i * 156, 0, 14, 960, { corner: 7, fill: "#FFFFFF", opacity: 0.16 }),
    box(58 + i * 156, 0, 8, 960, { corner: 4, fill: "#5FB4C9", opacity: 0.16 }),
  ]);
}

/** A window to the polar night. */
function porthole(x, y) {
  // One outline serves as the glass and as the clip for the view, so the two can't drift apart.
  // The ribbons and the snow inside run out to 190 and more, well past the radius of 168, and need
  // that clip.
  const pane = circleOutline(0, 0, 168);
  const ribbon = (path, color) => line(path, 46, { color, opacity: 0.55, blur: 14 });
  // Everything is drawn around 0, 0 and moved to x, y at the end. The six studs sit at 187 from
  // the centre, halfway between the glass at 168 and the frame's rim at 206, and are turned by 20
  // degrees so that none stands at the very top.
  return group(
    [
      circle(0, 0, 206, { color: ice, light: 16, shadow: 16 }),
      shape(pane, { fill: gradient(["#16235A", "#2B3F8C", "#3F7FA8"]), light: { depth: -14, rim: 0.2, shade: 0.7 } }),
      group(
        [
          ribbon("M-190 30Q-90 -90 10 -20T200 -90", "#6BFFC9"),
          ribbon("M-190 70Q-70 -20 40 40T200 -20", "#B48CFF"),
          [[-90, -100, 5], [-20, -130, 4], [60, -110, 6], [110, -60, 4], [-120, -40, 4], [20, -70, 3], [90, -130, 3]].map(([a, b, r]) => circle(a, b, r, { fill: "#FFFFFF", opacity: 0.9 })),
          hill([96, 70, 100, 60, 110], 200, { left: -190, right: 190, color: snow }),
        ],
        { clip: pane },
      ),
      [0, 60, 120, 180, 240, 300].map((turn) => group(circle(0, -187, 9, { color: mint, light: 3 }), { turn: turn + 20 })),
      ellipse(-70, -92, 60, 22, { fill: "#FFFFFF", opacity: 0.28, blur: 8, turn: -34 }),
    ],
    { at: [x, y] },
  );
}

function shelfOfIce(y) {
  // Here y is the top of the board, which is 40 thick. The icicles are rooted at y + 34, inside
  // the board, so they don't come loose from it. Their lengths repeat in threes: for y = 392 the
  // tips are at 458, 478 and 498, then 458 again.
  return [
    box(110, y + 30, 980, 26, { corner: 13, fill: "#3D8FAE", opacity: 0.6, blur: 14 }),
    box(96, y, 990, 40, { corner: 20, color: ice, light: 8 }),
    box(130, y + 7, 920, 7, { corner: 4, fill: "#FFFFFF", opacity: 0.9 }),
    [170, 330, 520, 700, 930, 1030].map((x, i) =>
      shape(`M${x - 16} ${y + 34}Q${x} ${y + 44} ${x + 16} ${y + 34}L${x + 2} ${y + 66 + (i % 3) * 20}Z`, { color: ice, light: 4 }),
    ),
    [140, 480, 880, 1050].map((x) => ellipse(x, y + 2, 52, 13, { color: snow, light: 5 })),
  ];
}

function icicles() {
  // One length for each icicle, from left to right. The last of the twenty hangs at 40 + 19 * 98 =
  // 1902; another one would fall at 2000, outside the picture.
  const lengths = [120, 70, 150, 90, 60, 110, 170, 80, 60, 50, 70, 60, 100, 160, 90, 130, 70, 180, 110, 140];
  return [
    lengths.map((length, i) => {
      const x = 40 + i * 98;
      // The length is also the y of the tip, because the root lies at -10, just above the picture.
      // The third one hangs at 236 and ends at 150, with its sides bending at 60. The two sides
      // bend at 14 and 12 from the middle, which makes it slightly uneven.
      return shape(`M${x - 34} -10H${x + 34}Q${x + 14} ${length * 0.4} ${x} ${length}Q${x - 12} ${length * 0.4} ${x - 34} -10Z`, { color: ice, light: 7 });
    }),
    shape("M-20 -20H1940V26Q1840 58 1730 30T1500 34T1260 28T1010 36T760 28T500 38T240 28T-20 40Z", { color: snow, light: 10 }),
  ];
}

function dish() {
  // The rim is 112 to either side and the bowl 106, so the rim covers the bowl's straight upper
  // edge.
  return [
    contactShadow(6, 44, 120, 14, { opacity: 0.35 }),
    shape("M-106 -14H106Q96 34 56 44H-56Q-96 34 -106 -14Z", { color: colors.turquoise, light: 8 }),
    ellipse(0, -14, 112, 24, { color: mint, light: 6 }),
    ellipse(0, -13, 90, 16, { fill: "#F7FFFD" }),
  ];
}

function penguin() {
  const foot = (x) => ellipse(x, 196, 46, 18, { color: colors.saffron, light: 6 });
  // The feet come before the body, which ends at 200, while they reach down to 214 and show below
  // it. Eyes and cheeks are mirrored by the sign of x, with the cheeks at 63, but the glints are
  // shifted by 5 to the right in both eyes, as from one light.
  return [
    contactShadow(6, 208, 120, 16, { opacity: 0.35 }),
    foot(-48),
    foot(48),
    shape("M0 -200C92 -200 108 -120 112 -60C124 10 140 50 130 110C118 176 70 200 0 200S-118 176 -130 110C-140 50 -124 10 -112 -60C-108 -120 -92 -200 0 -200Z", { color: navy, light: 20 }),
    shape("M0 -60C70 -60 98 10 96 80C92 160 50 186 0 186S-92 160 -96 80C-98 10 -70 -60 0 -60Z", { color: snow, light: 12 }),
    // The face is a pale heart.
    shape("M0 -132C26 -178 92 -160 86 -104C80 -54 30 -44 0 -44S-80 -54 -86 -104C-92 -160 -26 -178 0 -132Z", { color: snow, light: 8 }),
    [-42, 42].map((x) => [
      ellipse(x, -108, 15, 20, { fill: "#2B2347" }),
      circle(x + 5, -116, 6, { fill: "#FFFFFF" }),
      ellipse(x * 1.5, -78, 15, 9, { fill: "#FF9FAE", opacity: 0.6, blur: 3 }),
    ]),
    shape("M-26 -88Q0 -104 26 -88Q14 -62 0 -58Q-14 -62 -26 -88Z", { color: colors.saffron, light: 6 }),
    line("M-20 -82Q0 -74 20 -82", 4, { color: "#C8641E" }),
    // A scarf, for one can be cold even at home.
    shape("M-104 -40Q0 10 104 -40L108 -8Q0 44 -108 -8Z", { color: colors.red, light: 7 }),
    shape("M34 4L86 -8L104 86Q78 100 58 92Z", { color: colors.red, light: 7 }),
    line("M50 30L92 20M56 58L98 48", 7, { color: "#FFE2CF" }),
  ];
}

function wing() {
  return shape("M-8 -100C34 -90 46 -20 38 50C34 90 14 108 0 104C-24 60 -40 -40 -8 -100Z", { color: navy, light: 9 });
}

/** Ice has grown over a place on the shelf; what belongs there only shimmers through. */
function crust() {
  // Wider and higher than the 170 of a food, so that the ice covers the whole of it, and the
  // opacity of 0.82 lets it show through.
  return [
    shape("M-112 96Q-124 20 -100 -50Q-70 -112 0 -108Q86 -108 106 -40Q124 30 110 98Q0 112 -112 96Z", { fill: gradient(["#FFFFFF", "#CDEFFA", "#A4DBEE"]), opacity: 0.82, light: 14 }),
    line("M-60 -50L-20 -10L-44 40M-20 -10L40 10L30 62M40 10L70 -30", 5, { color: "#FFFFFF", opacity: 0.9 }),
    ellipse(-46, -54, 34, 16, { fill: "#FFFFFF", opacity: 0.8, blur: 5, turn: -30 }),
  ];
}

function flake() {
  // Each line runs through the centre and has barbs at both ends, so three turns of 60 degrees
  // give six arms.
  return [0, 60, 120].map((turn) => group(line("M0 -22V22M-7 -16L0 -9L7 -16M-7 16L0 9L7 16", 4, { color: "#FFFFFF" }), { turn }));
}

function frost() {
  const tuft = (x, y, size, opacity) => ellipse(x, y, size, size * 0.7, { fill: "#FFFFFF", opacity, blur: 40 });
  // The centres lie beyond the left and right edges, so just the inner part of each tuft shows and
  // the middle of the view stays free. The first one reaches in to -20 + 200 = 180, before its
  // blur.
  return [
    [[-20, 100, 200], [-30, 500, 150], [-60, 1090, 170], [1940, 60, 220], [1950, 480, 130], [1980, 1080, 190]].map(([x, y, size]) =>
      tuft(x, y, size, 0.75),
    ),
  ];
}

/** The freezer's door, from inside. */
function door() {
  // The outermost box fills the whole 1920 by 1080, so the closed door leaves no gap. The two
  // panels and the handle are centred on 540; the snowflake sits 80 left of the middle, away from
  // the handle.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#6FC3D6", "#9ADDE3", "#5FAFC8"], [0, 0], [1, 1]) }),
    box(90, 80, 1740, 920, { corner: 90, color: mint, light: 26 }),
    box(170, 160, 1580, 760, { corner: 60, color: ice, light: { depth: -16, rim: 0.4, shade: 0.4 } }),
    box(1560, 400, 60, 280, { corner: 30, color: colors.saffron, light: 12, shadow: 18 }),
    group(icon("snowflake", 0, 0, 420), { at: [880, 540], opacity: 0.85 }),
  ];
}

function lolly() {
  // The stick starts at 60 and the ice ends at 96, so 36 of it shimmer through and 44 stick out
  // below. No food is drawn in here; the ice is just translucent.
  return [
    box(-13, 60, 26, 80, { corner: 13, color: colors.wood, light: 5 }),
    shape("M-80 80V-60C-80 -110 -46 -136 0 -136S80 -110 80 -60V80Q80 96 62 96H-62Q-80 96 -80 80Z", { fill: gradient(["#FFFFFF", "#C9F1FA", "#93DDF0"]), opacity: 0.72, light: 14 }),
    box(-58, -86, 18, 130, { corner: 9, fill: "#FFFFFF", opacity: 0.75 }),
  ];
}
