// The houses of the town. Each stands with the middle of its ground at [0, 0] and has its door in the left wall.
import {
  awning,
  block,
  box,
  boxOutline,
  circle,
  colors,
  contactShadow,
  door,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  groundShadow,
  hipRoof,
  icon,
  line,
  onGround,
  onScreen,
  onWall,
  roundGradient,
  shape,
  tones,
  windowPane,
} from "#art";

/**
 * Handed to the window panes on right walls; panes on left walls go without it.
 */
const shaded = { shaded: true };
/**
 * Each wall colour runs from its lightest tone to its darkest. A new one must keep that order,
 * since cylinder spreads the four from left to right as light and shadow.
 */
export const walls = {
  white: fourTones("#F8FBFF", "#DCE9FB", "#AFC2E8", "#7A8CC8"),
  cream: fourTones("#FFFCF0", "#FFECCB", "#E8BF95", "#B07F6A"),
  clay: fourTones("#FFEBCB", "#F3CB9A", "#D69F70", "#9F6A55"),
  sand: fourTones("#FFF4DC", "#FADDB0", "#DDB080", "#A87A60"),
  red: fourTones("#FF9C86", "#F0604F", "#CB3B4C", "#8E2846"),
  mint: fourTones("#EAFBF0", "#BDEBD3", "#86C9B4", "#4F9088"),
  lilac: fourTones("#F4EAFF", "#D9C4F8", "#AE92DE", "#7458A8"),
  yellow: fourTones("#FFF3C8", "#FFDC7E", "#F0AE4C", "#B5703A"),
};
/**
 * Also the colour of a dome whose caller names none, as with the domes of the mosque.
 */
const tiles = fourTones("#8EE6E0", "#2FB9C0", "#17849F", "#125A7C");
const gold = fourTones("#FFF0A8", "#FFCB4A", "#E8962C", "#A9621E");

// What stands on a round foot: a minaret, a drum, a silo.
function cylinder(x, y, z, radius, height, { color, ...look }) {
  // The look is split here: the colour is used up for the shading, and whatever else the caller
  // gave goes to the group at the end.
  const { light, base, deep, edge } = tones(color);
  // A round foot is seen at a slant, so it becomes a flat ellipse and the height shrinks a little.
  // The mosque's drum, radius 74 and height 46, is drawn about 86 to each side, 52 deep and 40
  // high.
  const [wide, deepness, high] = [radius * 1.16, radius * 0.7, height * 0.88];
  // Up the left side, over the far rim of the top, down the right side and back along the near rim
  // of the foot. Both arcs turn clockwise; with the other sweep the foot would curve inwards.
  const outline = `M${-wide} 0V${-high}A${wide} ${deepness} 0 0 1 ${wide} ${-high}V0A${wide} ${deepness} 0 0 1 ${-wide} 0Z`;
  // The lid comes second, because it has to cover the upper end of the shaded side.
  const parts = [
    shape(outline, { fill: gradient([light, base, deep, edge], [0, 0], [1, 0]) }),
    ellipse(0, -high, wide, deepness, { fill: light }),
  ];
  // The parts are drawn around the middle of the foot at [0, 0]; only here do they get their place
  // in the town.
  return group(parts, { at: onScreen(x, y, z), ...look });
}

/**
 * The place is the middle of the dome's foot. Without ribs it is smooth, as on the clay houses.
 */
function dome(x, y, z, radius, height, { color = tiles, ribs = 5, ...look } = {}) {
  // Only the width and the depth of the foot are converted. Unlike in cylinder, the height is used
  // as it is given, so equal heights come out different in the two.
  const [wide, low] = [radius * 1.16, radius * 0.66];
  // The sides swell out beyond the foot before they run to the tip: the first control points lie
  // at 1.14 times the half width, the next ones well inside it.
  const outline = `M${-wide} 0C${-wide * 1.14} ${-height * 0.42} ${-wide * 0.62} ${-height * 0.72} 0 ${-height}
    C${wide * 0.62} ${-height * 0.72} ${wide * 1.14} ${-height * 0.42} ${wide} 0A${wide} ${low} 0 0 1 ${-wide} 0Z`;
  // The ribs divide the width evenly and all meet at the tip. Seven of them start at -0.75, -0.5
  // and so on up to 0.75 of the half width; an odd number puts one in the middle, and none falls
  // on the edge itself.
  const lines = Array.from({ length: ribs }, (_, i) => {
    const side = ((i + 1) / (ribs + 1)) * 2 - 1;
    return `M${side * wide} ${low * 0.8}C${side * wide * 1.15} ${-height * 0.42} ${side * wide * 0.6} ${-height * 0.74} 0 ${-height}`;
  });
  // The ribs are joined into one path, so the whole net is a single faint line. With no ribs the
  // path is empty.
  const net = line(lines.join(""), 3, { color: "#FFFFFF", opacity: 0.32 });
  // The clip is needed because ribs start outside the dome: at 0.75 of the half width the near rim
  // lies at 0.66 of the depth, but the rib begins at 0.8. The light edge grows with the radius up
  // to 14: a radius of 13 gives 2.6, one of 76 would give 15.2 and is held at 14.
  const parts = [shape(outline, { color, light: Math.min(14, radius * 0.2) }), group(net, { clip: outline })];
  return group(parts, { at: onScreen(x, y, z), ...look });
}

/**
 * The place is its foot, so on a dome z has to be where the tip is.
 */
function finial(x, y, z, size = 1) {
  // The rod comes first and the balls are threaded over it. It reaches 2 below the foot, so that
  // no gap shows above the dome.
  const parts = [
    box(-2, -34, 4, 36, { corner: 2, color: gold }),
    circle(0, -6, 6, { color: gold, light: 2 }),
    circle(0, -18, 4.5, { color: gold, light: 2 }),
    circle(0, -30, 3, { color: gold }),
  ];
  return group(parts, { at: onScreen(x, y, z), scale: size });
}

// A pointed arch on a wall, its foot at [x, y + height].
function arch(x, y, width, height, look) {
  const half = width / 2;
  // The pointed part depends on the width alone. A width of 108 takes about 67 for it, which
  // leaves 13 of straight side at a height of 80; an arch lower than 0.62 of its width would fold
  // over itself.
  const rise = width * 0.62;
  // On a wall y grows downwards, so y is the tip and y + height the foot. The path climbs the left
  // side, bends to the tip and comes down the right side as its mirror image.
  const outline = `M${x} ${y + height}V${y + rise}C${x} ${y + rise * 0.4} ${x + half * 0.6} ${y + rise * 0.2} ${x + half} ${y}
    C${x + width - half * 0.6} ${y + rise * 0.2} ${x + width} ${y + rise * 0.4} ${x + width} ${y + rise}V${y + height}Z`;
  return shape(outline, look);
}

/**
 * Gives back a plain list in wall coordinates, to be nested among the other things on that wall.
 */
function archDoor(x, y, width, height, color = colors.wood) {
  const { base, deep, edge } = tones(color);
  // From back to front: the frame, the door, the gap between its two wings, the knob. The frame is
  // 7 wider on both sides and 9 higher, yet ends at the same foot, as the 9 taken from y are added
  // to the height.
  return [
    arch(x - 7, y - 9, width + 14, height + 9, { fill: "#FFFBEF" }),
    arch(x, y, width, height, { fill: gradient([base, deep, edge], [0, 0], [0.6, 1]) }),
    box(x + width / 2 - 1.5, y + width * 0.3, 3, height - width * 0.3, { fill: "#00000022" }),
    circle(x + width * 0.62, y + height * 0.62, 4, { fill: "#FFE39A" }),
  ];
}

// Something large on the roof says what a house is, also to who can't read.
function onRoof(name, x, y, z, size, look) {
  // The icon is placed by its middle. At 0.46 of its size above the point its lower edge dips
  // slightly below it, into the shadow, and so it seems to stand and not to float.
  const parts = [contactShadow(size * 0.06, 0, size * 0.42, size * 0.12), icon(name, 0, -size * 0.46, size, look)];
  return group(parts, { at: onScreen(x, y, z) });
}

function tileBand(y, length, height = 14) {
  // One star for every full 18 of the length, beginning with a golden one. A band of 250 gets 13
  // and keeps 16 plain at its end. A star is 10 high and starts 2 below the upper edge, so the
  // band must not get much lower than 13.
  const stars = Array.from({ length: Math.floor(length / 18) }, (_, i) =>
    shape(`M${i * 18 + 9} ${y + 2}l5 5l-5 5l-5 -5Z`, { fill: i % 2 ? "#FFFFFF" : "#FFD65A" }),
  );
  return [box(0, y, length, height, { fill: "#1F9DB2" }), stars];
}

export function mosque() {
  // The same measurements go to the shadow, the block and its walls, so that they fit each other.
  // What is painted on the walls has numbers of its own and must be adapted by hand.
  const hall = { width: 250, depth: 236, height: 96, corner: 12 };
  // Its ground reaches from 95 to 129, while the hall ends at 118: the portal stands 11 out from
  // the front wall and is sunk into it with the rest.
  const portal = { width: 132, depth: 34, height: 150, y: 112, corner: 6 };
  const front = [tileBand(6, 250), arch(20, 34, 30, 56, { fill: "#7FBFC8" }), arch(200, 34, 30, 56, { fill: "#7FBFC8" })];
  const side = [
    tileBand(6, 236),
    ...[24, 78, 132, 186].map((x) => [arch(x - 4, 30, 36, 62, { fill: "#FFFBEF" }), arch(x, 34, 28, 58, { fill: "#4F8FB8" })]),
  ];
  // The first box fills the whole wall of the portal. The second leaves 7 of it visible left,
  // right and above, but none at the foot, where the door stands on the ground.
  const gate = [
    box(0, 0, 132, 150, { fill: "#2BA5B6" }),
    box(7, 7, 118, 143, { fill: "#FFF3D6" }),
    arch(16, 18, 100, 132, { fill: gradient(["#1C7E9E", "#2FB9C0", "#9BE9E4"]) }),
    ...[0, 1, 2].map((i) => arch(30 + i * 24, 46 - (i % 2) * 8, 24, 34, { fill: "#FFFFFF", opacity: 0.35 })),
    archDoor(42, 84, 48, 66, colors.wood),
  ];
  // Listed from the foot upwards, for what comes later covers what came before. The upper pieces
  // rest on each other: 205 + 12 is 217, 217 + 30 is 247, and 247 + 30 is 277. Whoever changes one
  // height must move all that is above it.
  const minaret = (x) => [
    cylinder(x, 112, 0, 15, 236, { color: walls.sand }),
    cylinder(x, 112, 150, 15.6, 16, { color: tiles }),
    cylinder(x, 112, 205, 21, 12, { color: tiles }),
    cylinder(x, 112, 217, 12, 30, { color: walls.sand }),
    dome(x, 112, 247, 13, 30, { ribs: 0 }),
    finial(x, 112, 277, 0.6),
  ];
  // The order is the depth. The left minaret comes before the portal and is covered by it, the
  // right one comes after and stands in front. The drum starts at 92, 4 below the top of the hall,
  // and ends at 138, just where the dome begins; its tiled ring is a little wider than the drum so
  // that it shows.
  return [
    groundShadow(hall),
    block(hall, { color: walls.sand, hollow: 10 }),
    onWall(front, hall, "left"),
    onWall(side, hall, "right"),
    cylinder(0, -14, 92, 74, 46, { color: walls.sand }),
    cylinder(0, -14, 118, 74.5, 16, { color: tiles }),
    dome(0, -14, 138, 76, 132, { ribs: 7 }),
    finial(0, -14, 286),
    minaret(-80),
    block(portal, { color: walls.sand }),
    onWall(gate, portal, "left"),
    minaret(80),
  ];
}

// The old house with its wind tower.
export function windTower() {
  const body = { width: 230, depth: 200, height: 96, corner: 20 };
  // Starts 2 below the top of the house, so that no gap opens between them, and ends at 94 + 128 =
  // 222, where the cap lies. The cap has the same middle and juts out 5 on each side.
  const tower = { width: 74, depth: 74, height: 128, x: -40, y: -34, z: 94, corner: 8 };
  const cap = { width: 84, depth: 84, height: 12, x: -40, y: -34, z: 222, corner: 10 };
  // The width only stretches the bar below. The four slots have fixed places made for a wall of
  // 74.
  const slots = (width) => [
    ...[10, 26, 42, 58].map((x) => box(x - 3, 14, 9, 70, { corner: 4, fill: "#7A4A3C" })),
    box(0, 92, width, 5, { fill: "#B9825C" }),
  ];
  const front = [archDoor(92, 26, 48, 70, colors.turquoise), arch(26, 34, 34, 40, { fill: "#8A5AA8" }), arch(172, 34, 34, 40, { fill: "#8A5AA8" })];
  const side = [30, 88, 146].map((x) => arch(x, 34, 32, 42, { fill: "#5E4A8E" }));
  return [
    groundShadow(body),
    block(body, { color: walls.clay, hollow: 12 }),
    onWall(front, body, "left"),
    onWall(side, body, "right"),
    dome(56, 34, 92, 44, 54, { color: walls.clay, ribs: 0 }),
    block(tower, { color: walls.clay }),
    onWall(slots(74), tower, "left"),
    onWall(slots(74), tower, "right"),
    block(cap, { color: walls.clay }),
  ];
}

// One vault of the bazaar; three stand side by side.
export function bazaar(goods) {
  const body = { width: 136, depth: 206, height: 104, corner: 8 };
  // The wares come last and are painted over the dark inside of the arch. They are drawn in the
  // coordinates of this wall, 136 wide and 104 high.
  const shop = [
    tileBand(4, 136, 13),
    arch(14, 24, 108, 80, { fill: "#FFFBEF" }),
    arch(21, 32, 94, 72, { fill: gradient(["#5A3A6E", "#A5657A", "#F5B45E"]) }),
    goods,
  ];
  const side = [tileBand(4, 206, 13), ...[22, 84, 146].map((x) => arch(x, 36, 38, 52, { fill: "#C58A62" }))];
  return [
    groundShadow(body),
    block(body, { color: walls.clay, hollow: 8 }),
    onWall(shop, body, "left"),
    onWall(side, body, "right"),
    dome(0, 0, 100, 56, 62, { color: walls.sand, ribs: 5 }),
    cylinder(0, 0, 168, 13, 10, { color: tiles }),
  ];
}

/**
 * Made once when the module loads, for the front wall of a bazaar vault: carpets and fruit box end
 * at 104, the foot of that wall. The copper stands on a shelf at 88, which is why the shelf is
 * drawn first.
 */
export const goods = {
  carpets: [
    box(28, 46, 22, 58, { corner: 3, fill: "#D8344A" }),
    box(32, 52, 14, 46, { corner: 2, fill: "#FFD98A" }),
    box(35, 58, 8, 34, { corner: 2, fill: "#2B6FA8" }),
    box(56, 42, 24, 62, { corner: 3, fill: "#1F8F96" }),
    box(61, 49, 14, 48, { corner: 2, fill: "#FFF0D0" }),
    box(64, 56, 8, 34, { corner: 2, fill: "#E0557F" }),
    box(86, 48, 22, 56, { corner: 3, fill: "#7A4FC0" }),
    box(90, 54, 14, 44, { corner: 2, fill: "#FFC95E" }),
  ],
  copper: [
    box(24, 88, 90, 6, { fill: "#8E5436" }),
    icon("teapot", 46, 74, 34),
    icon("amphora", 74, 70, 38),
    icon("pot-of-food", 98, 78, 26),
    circle(68, 44, 9, { color: gold, light: 2 }),
  ],
  fruit: [
    box(24, 84, 90, 20, { corner: 4, fill: "#B9743F" }),
    ...["red-apple", "tangerine", "grapes", "watermelon"].map((name, i) => icon(name, 34 + i * 23, 76, 25)),
    ...["lemon", "pear"].map((name, i) => icon(name, 54 + i * 26, 60, 20)),
  ],
};

export function school() {
  const body = { width: 300, depth: 210, height: 122, corner: 14 };
  // Taller than the house by 46, so that the clock rises above the eaves. It hides the front wall
  // from 104 to 196, and the windows leave the space between 96 and 204 free for it.
  const porch = { width: 92, depth: 40, height: 168, y: 100, corner: 8 };
  const front = [windowPane(16, 34, 36, 46), windowPane(60, 34, 36, 46, { bar: false }), windowPane(204, 34, 36, 46, { bar: false }), windowPane(250, 34, 36, 46)];
  const side = [22, 84, 146].map((x) => windowPane(x, 36, 42, 46, shaded));
  const gate = [
    circle(46, 40, 23, { color: colors.cream, light: 3 }),
    line("M46 40V26M46 40L56 46", 4, { color: colors.red.base }),
    door(20, 92, 52, 76, { color: colors.green }),
  ];
  // The porch's roof gets its size without the y, because the group around it does the moving.
  // Width, depth, height and the 100 repeat the porch's values and have to change along with them.
  return [
    groundShadow(body),
    block(body, { color: walls.yellow }),
    onWall(front, body, "left"),
    onWall(side, body, "right"),
    hipRoof(body, 84, { color: colors.green }),
    block(porch, { color: walls.yellow }),
    onWall(gate, porch, "left"),
    group(hipRoof({ width: 92, depth: 40, height: 168 }, 46, { color: colors.red }), { at: onScreen(0, 100) }),
    group(bigPencil(), { at: onScreen(150, 130) }),
  ];
}

// Taller than a child: here one learns to write.
function bigPencil() {
  // Starts 2 below the upper end of the shaft, so that the joint is closed. The coloured tip
  // painted over it is about as wide as the wood at that height: 16 of 40 below the point, 17 has
  // shrunk to 6.8.
  const wood = "M-17 -128L0 -168L17 -128Z";
  return [
    contactShadow(6, 2, 26, 9),
    box(-17, -130, 34, 130, { corner: 6, fill: gradient(["#FFD65A", "#FFB92B", "#E88A22"], [0, 0], [1, 0]) }),
    box(-5, -130, 9, 130, { fill: "#FFFFFF", opacity: 0.3 }),
    box(-17, -18, 34, 18, { corner: 6, fill: colors.red.base }),
    box(-17, -27, 34, 9, { fill: "#D9D0E4" }),
    shape(wood, { fill: "#FFE3BC" }),
    shape("M-7 -152L0 -168L7 -152Z", { fill: colors.violet.edge }),
  ];
}

export function fireStation() {
  const body = { width: 300, depth: 220, height: 116, corner: 14 };
  // Sunk 2 into the house, its top is at 114 + 116 = 230. The tower's roof is given that sum as
  // its height and is moved to the same x and y by its group.
  const tower = { width: 74, depth: 74, height: 116, x: -96, y: -56, z: 114, corner: 10 };
  // The light strip with its groove is a shutter rolled up to 46; below it the gate is open.
  const gate = (x) => [
    box(x, 18, 104, 98, { corner: 10, fill: "#FFFBEF" }),
    box(x + 8, 26, 88, 90, { corner: 5, fill: gradient(["#4A3A66", "#8A7AA6"]) }),
    box(x + 8, 26, 88, 20, { corner: 5, fill: "#E2DAEC" }),
    box(x + 8, 35, 88, 3, { fill: "#A79FBE" }),
  ];
  // Stands in the right gate, whose opening reaches from 170 to 258. Its lamp begins at 48, just
  // under the shutter, and it must follow the gates in the list or they would hide it.
  const engine = [
    box(176, 58, 76, 52, { corner: 10, color: colors.red, light: 3 }),
    box(184, 64, 60, 22, { corner: 6, fill: "#BFEBFA" }),
    circle(190, 98, 7, { fill: "#FFF3B8" }),
    circle(238, 98, 7, { fill: "#FFF3B8" }),
    box(202, 48, 24, 10, { corner: 5, fill: "#4579EE" }),
  ];
  const side = [20, 84, 148].map((x) => windowPane(x, 34, 46, 44, shaded));
  const bell = [circle(37, 44, 20, { color: gold, light: 4 }), box(14, 70, 46, 8, { corner: 4, fill: "#FFFBEF" })];
  return [
    groundShadow(body),
    block(body, { color: walls.red, hollow: 12 }),
    onWall([gate(22), gate(162), engine], body, "left"),
    onWall(side, body, "right"),
    block(tower, { color: walls.red }),
    onWall(bell, tower, "left"),
    onWall(windowPane(20, 30, 34, 40, shaded), tower, "right"),
    group(hipRoof({ width: 74, depth: 74, height: 230 }, 46, { color: walls.white }), { at: onScreen(-96, -56) }),
    onRoof("fire", 54, 6, 116, 122),
  ];
}

export function hospital() {
  const body = { width: 280, depth: 226, height: 150, corner: 18 };
  // A storey of windows at one height. The front passes no look, the side wall the shaded one.
  const row = (y, xs, look) => xs.map((x) => windowPane(x, y, 38, 34, look));
  const front = [
    row(22, [18, 70, 176, 226]),
    row(82, [18, 70, 176, 226]),
    door(118, 70, 48, 80, { color: colors.turquoise }),
    box(104, 52, 76, 12, { corner: 6, fill: colors.turquoise.base }),
  ];
  const side = [row(22, [20, 72, 124, 176], shaded), row(82, [20, 72, 124, 176], shaded)];
  // The plaster follows the heart because it sticks on it. Its height of 216 is chosen for a heart
  // of 124 on a roof at 150 and doesn't move along when either changes.
  return [
    groundShadow(body),
    block(body, { color: walls.white, hollow: 12 }),
    onWall(front, body, "left"),
    onWall(side, body, "right"),
    onRoof("red-heart", 6, 6, 150, 124),
    group(plaster(), { at: onScreen(6, 6, 216) }),
  ];
}

function plaster() {
  // Drawn evenly around [0, 0], so that the turn tilts it on the spot.
  return group(
    [
      box(-34, -11, 68, 22, { corner: 11, fill: "#FFDDB8", light: 2 }),
      box(-12, -11, 24, 22, { fill: "#FFF0DC" }),
      ...[-5, 5].map((x) => [circle(x, -4, 1.8, { fill: "#D9A27A" }), circle(x, 4, 1.8, { fill: "#D9A27A" })]),
    ],
    { turn: -24 },
  );
}

export function library() {
  const body = { width: 270, depth: 216, height: 122, corner: 12 };
  // Two pairs around the middle of the door at 139: the outer one from 52 to 226, the inner one
  // from 88 to 190. They reach the foot of the wall at 122.
  const columns = [52, 88, 176, 212].map((x) => box(x, 22, 14, 100, { corner: 6, fill: "#FFFBEF" }));
  const front = [windowPane(10, 40, 34, 52, { bar: false }), windowPane(234, 40, 28, 52, { bar: false }), columns, door(112, 36, 54, 86, { color: colors.violet })];
  const side = [24, 88, 152].map((x) => windowPane(x, 36, 44, 52, shaded));
  return [
    groundShadow(body),
    block(body, { color: walls.lilac, hollow: 12 }),
    onWall(front, body, "left"),
    onWall(side, body, "right"),
    onRoof("open-book", 0, 0, 122, 168),
  ];
}

export function cinema() {
  const body = { width: 280, depth: 220, height: 138, corner: 18 };
  // From 32 to 248, which leaves 12 to each end of the red sign. With an odd number of bulbs both
  // ends are golden.
  const bulbs = Array.from({ length: 13 }, (_, i) => circle(32 + i * 18, 22, 5, { fill: i % 2 ? "#FFF6C4" : "#FFD65A" }));
  // Here x is the left edge of the sheet; the frame sticks out 4 around it, and the icon sits in
  // the middle of the 52.
  const poster = (x, fill, name) => [box(x - 4, 50, 60, 74, { corner: 6, fill: "#FFD65A" }), box(x, 54, 52, 66, { corner: 4, fill }), icon(name, x + 26, 88, 40)];
  const front = [
    box(20, 8, 240, 28, { corner: 14, fill: colors.red.base }),
    bulbs,
    poster(26, "#BDEBFA", "t-rex"),
    door(112, 48, 56, 90, { color: colors.red }),
    poster(202, "#FFE0EA", "crown"),
  ];
  const side = [poster(30, "#D9F3C4", "rocket"), poster(128, "#FFF0C0", "unicorn")];
  return [
    groundShadow(body),
    block(body, { color: fourTones("#8FB2FF", "#5B86EE", "#3C5BCB", "#2B3F98"), hollow: 12 }),
    onWall(front, body, "left"),
    onWall(side, body, "right"),
    awning(body, "left", { color: colors.red, opacity: 0 }),
    onRoof("popcorn", -52, 24, 138, 118),
    onRoof("clapper-board", 62, -4, 138, 120),
  ];
}

// The photographer's: its round window is a lens.
export function photoStudio() {
  const body = { width: 260, depth: 210, height: 136, corner: 16 };
  const frame = (x, y, fill, name) => [box(x - 4, y - 4, 52, 56, { corner: 4, fill: "#E9BC5A" }), box(x, y, 44, 48, { corner: 2, fill }), icon(name, x + 22, y + 25, 34)];
  const front = [
    frame(22, 56, "#FFF0D6", "cat-face"),
    door(100, 46, 58, 90, { color: fourTones("#5FC3CF", "#1D8CA0", "#14647F", "#12445E") }),
    frame(192, 56, "#E4F1FF", "panda"),
  ];
  // Rings from the largest to the smallest, each covering the middle of the one before. Their
  // centre at 105 is half the depth of the house; the gleam sits off it, up and to the left.
  const side = [circle(105, 70, 50, { fill: "#E9BC5A" }), circle(105, 70, 41, { fill: "#2B2347" }), circle(105, 70, 29, { fill: "#3F7FA8" }), circle(105, 70, 14, { fill: "#1C2B4A" }), circle(91, 55, 9, { fill: "#FFFFFF", opacity: 0.85 })];
  return [
    groundShadow(body),
    block(body, { color: fourTones("#C592B8", "#96578C", "#71406F", "#4C2B52"), hollow: 12 }),
    onWall(front, body, "left"),
    onWall(side, body, "right"),
    awning(body, "left", { color: colors.saffron }),
    onRoof("camera-with-flash", 0, 8, 136, 138),
  ];
}

export function barn() {
  const body = { width: 250, depth: 210, height: 112, corner: 6 };
  // A seam every 20, the last at 238 on the front wall of 250. Their 112 is the height of the barn
  // and has to follow it.
  const planks = (length) => Array.from({ length: Math.floor(length / 20) }, (_, i) => box(i * 20 + 18, 0, 2, 112, { fill: "#7E2440", opacity: 0.25 }));
  // Runs from corner to corner of the red door, which spans 84 to 166 and 38 to 112.
  const cross = "M84 38L166 112M166 38L84 112";
  const front = [
    planks(250),
    box(76, 30, 98, 82, { corner: 4, fill: "#FFFBEF" }),
    box(84, 38, 82, 74, { fill: "#C23A48" }),
    line(cross, 7, { color: "#FFFBEF" }),
    box(121, 38, 7, 74, { fill: "#FFFBEF" }),
    windowPane(20, 44, 34, 34),
    windowPane(196, 44, 34, 34),
  ];
  const side = [planks(210), ...[34, 132].map((x) => windowPane(x, 42, 40, 34, shaded))];
  // Reaches from -190 to -110 along x, while the barn begins at -125. It is therefore drawn before
  // the barn, which covers the overlap.
  const silo = [
    cylinder(-150, -40, 0, 40, 170, { color: walls.white }),
    ...[40, 84, 128].map((z) => cylinder(-150, -40, z, 40.6, 5, { color: walls.white })),
    dome(-150, -40, 168, 40, 46, { color: colors.red, ribs: 3 }),
  ];
  return [
    silo,
    groundShadow(body),
    block(body, { color: walls.red }),
    onWall(front, body, "left"),
    onWall(side, body, "right"),
    hipRoof(body, 96, { color: fourTones("#C9B6E4", "#9A84C2", "#71599E", "#4C3A78") }),
    onRoof("rooster", 10, 30, 190, 66),
  ];
}

// Neighbours live here.
export function cottage(color, roof) {
  // The roof's colour is used for the door too, so two colours are enough to tell one cottage from
  // another.
  const body = { width: 196, depth: 180, height: 104, corner: 12 };
  const front = [windowPane(18, 36, 44, 40), door(80, 28, 46, 76, { color: roof }), windowPane(144, 36, 36, 40, { bar: false })];
  const side = [24, 104].map((x) => windowPane(x, 36, 48, 40, shaded));
  return [groundShadow(body), block(body, { color }), onWall(front, body, "left"), onWall(side, body, "right"), hipRoof(body, 84, { color: roof })];
}

export function oldHouse() {
  const body = { width: 190, depth: 180, height: 88, corner: 18 };
  const front = [archDoor(72, 22, 44, 66, colors.blue), arch(20, 30, 30, 38, { fill: "#5E4A8E" }), arch(140, 30, 30, 38, { fill: "#5E4A8E" })];
  // The domes begin at 84, 4 below the top of the walls, so that their feet are sunk into the
  // house. The nearer one comes last and may cover the other.
  return [
    groundShadow(body),
    block(body, { color: walls.clay, hollow: 10 }),
    onWall(front, body, "left"),
    onWall([30, 112].map((x) => arch(x, 30, 34, 40, { fill: "#5E4A8E" })), body, "right"),
    dome(-30, -20, 84, 46, 52, { color: walls.clay, ribs: 0 }),
    dome(46, 30, 84, 30, 36, { color: walls.clay, ribs: 0 }),
  ];
}

// The fountain of the garden: its pool is drawn on the ground.
export function fountain() {
  // A single closed shape: from the top the water falls to both sides down to -48, and the inner
  // edge runs back up to -98.
  const jet = "M0 -118C-16 -116 -40 -96 -46 -48C-34 -84 -16 -96 0 -98C16 -96 34 -84 46 -48C40 -96 16 -116 0 -118Z";
  // From the foot to the jet. The water surfaces and the jet have fixed places in the drawing
  // instead of a height above the ground, so they must be shifted by hand when a basin is raised.
  return [
    cylinder(0, 0, 0, 17, 22, { color: colors.stone }),
    cylinder(0, 0, 22, 40, 8, { color: colors.stone }),
    ellipse(0, -27, 40, 23, { fill: "#7FDDE6" }),
    cylinder(0, 0, 28, 8, 26, { color: colors.stone }),
    cylinder(0, 0, 52, 20, 6, { color: colors.stone }),
    ellipse(0, -51, 19, 11, { fill: "#A8F0F0" }),
    shape(jet, { fill: gradient(["#FFFFFF", "#C9F6F4"]), opacity: 0.85 }),
    glow(0, -84, 56, { color: "#FFFFFF", strength: 0.4 }),
  ];
}

export { cylinder, dome, onRoof };
