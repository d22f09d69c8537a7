// Things to try movements on.
import {
  backdrop,
  banner,
  block,
  box,
  circle,
  colors,
  ellipse,
  gradient,
  group,
  groundShadow,
  icon,
  leaves,
  mascot,
  prop,
  shape,
  sprite,
} from "#art";

/**
 * Has to stand before the exported object, because wave() reads it while that object is built. The
 * drawing functions can come further down, since function declarations are hoisted.
 */
const { turquoise } = colors;

export default {
  dolphin: prop("dolphin", 190),
  butterfly: prop("butterfly", 120),
  "car-1": prop("automobile", 110),
  "car-2": prop("sport-utility-vehicle", 110),
  torch: prop("flashlight", 130),
  wave: sprite(700, 150, wave(), { bleeds: true }),
  // The ground of the maze from above, two cells wide and high; things on it stand with their foot 40 above their lower edge.
  lawn: ground("#A9DC72", "#9FD56C", "#8CC95F"),
  path: ground("#FFE9C4", "#FBE2B8", "#EBCB9A"),
  hedge: foot(170, 190, hedge()),
  fountain: foot(170, 190, fountain()),
  // As games show themselves in the hub: a banner and a thing on a tile.
  keys: card(colors.saffron, "waving", ["old-key", 176, 150, 190], ["locked", 330, 270, 170]),
  "keys-icon": prop("old-key", 150),
  police: card(colors.blue, "pointing", ["police-car", 226, 262, 320], ["police-car-light", 300, 106, 130]),
  "police-icon": prop("police-car-light", 150),
  cars: card(colors.violet, "jumping", ["taxi", 210, 300, 210], ["automobile", 214, 190, 200], ["sport-utility-vehicle", 206, 84, 190]),
  "cars-icon": prop("automobile", 150),
  sweets: card(colors.red, "standing", ["custard", 226, 230, 300], ["strawberry", 96, 130, 110], ["kiwi-fruit", 370, 110, 100]),
  "sweets-icon": prop("custard", 150),
  games: prop("video-game", 122),
  films: prop("clapper-board", 108),
  books: prop("books", 108),
  shirt: prop("t-shirt", 230),
  tree: prop("evergreen-tree", 230),
  gift: prop("wrapped-gift", 230),
  balloon: sprite(150, 190, group(icon("balloon", 0, 0, 150), { shadow: 6 })),
};

/**
 * Each thing is [name, x, y, size]. The mascot has the same place on every card, at x 520, so the
 * things keep to the left of it, with x from 96 to 370.
 */
function card(color, pose, ...things) {
  return banner([things.map(([name, x, y, size]) => icon(name, x, y, size, { shadow: 8 })), mascot(520, 376, 330, { pose })], { color });
}

/**
 * Both ends of the crest lie at y -30 with the same slope, 30 across and 34 up, so copies side by
 * side join smoothly. The outline closes at y 75, the lower edge of the 150 high sprite.
 */
function wave() {
  const crest = `M-350 -30C-320 -64 -290 -64 -262 -30S-204 4 -175 -30S-117 -64 -88 -30
    S-30 4 0 -30S58 -64 88 -30S146 4 175 -30S233 -64 262 -30S320 4 350 -30V75H-350Z`;
  return [
    shape(crest, { fill: gradient(["#8FE6E8", turquoise.base, turquoise.deep]), light: 6 }),
    ellipse(-180, 24, 70, 6, { fill: "#FFFFFF", opacity: 0.35 }),
    ellipse(150, 40, 90, 6, { fill: "#FFFFFF", opacity: 0.3 }),
  ];
}

// Squares in two tones with some specks, which end before the edge: so it goes on without a seam.
function ground(light, dark, speck) {
  const specks = Array.from({ length: 14 }, (_, i) => {
    // Wrapping scatters the specks the same way each time: i = 3 gives x 183 % 180 + 10 = 13 and y
    // 291 % 180 + 10 = 121. Both stay between 10 and 189, so a speck ends inside the 200 wide
    // tile.
    const [x, y] = [((i * 61) % 180) + 10, ((i * 97) % 180) + 10];
    return ellipse(x, y, 4 + (i % 3) * 2, 3, { fill: speck, opacity: 0.7 });
  });
  // Two dark squares on the diagonal are enough: the light ground shows as the other two, and the
  // pattern goes on from tile to tile.
  const squares = [box(0, 0, 100, 100, { fill: dark }), box(100, 100, 100, 100, { fill: dark })];
  return backdrop([box(0, 0, 200, 200, { fill: light }), squares, specks], { size: [200, 200] });
}

/**
 * Moves the drawing's origin from the middle to its foot: at height 190 it goes 95 - 40 = 55 down.
 * What is passed in therefore builds upwards, with negative y.
 */
function foot(width, height, drawing) {
  return sprite(width, height, group(drawing, { at: [0, height / 2 - 40] }), { bleeds: true });
}

function hedge() {
  const body = { width: 70, depth: 70, height: 54, corner: 16 };
  const blossoms = [
    [-24, -36],
    [-8, -14],
    [20, -30],
    [4, -62],
    [-12, -74],
    [26, -58],
  ];
  return [
    groundShadow(body),
    block(body, { color: leaves.dark }),
    blossoms.map(([x, y], i) => circle(x, y, 4.5, { fill: i % 2 ? "#FFFFFF" : "#FFC7D6" })),
  ];
}

function fountain() {
  // A corner of 34 on a width of 70 makes the basin nearly round.
  const basin = { width: 70, depth: 70, height: 22, corner: 34 };
  return [
    groundShadow(basin),
    block(basin, { color: colors.stone, hollow: 8, top: ["#8FE9E4", "#4CC6DC"] }),
    box(-6, -70, 12, 52, { corner: 6, color: colors.stone }),
    ellipse(0, -70, 26, 10, { color: colors.stone, light: 3 }),
    shape("M0 -112Q-34 -104 -30 -68Q-16 -92 0 -96Q16 -92 30 -68Q34 -104 0 -112Z", { fill: "#C9F6F4", opacity: 0.9 }),
  ];
}
