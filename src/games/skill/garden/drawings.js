// The flower garden: a walled garden at noon in spring, with cypresses, a pavilion and water between blue tiles.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   garden              960, 360     far and middle: sky, wall, pavilion, cypresses, beds and channel
//   fountain            700, 660     its jet rises from there
//   tile                700, 236     shows the flower that is looked for
//   flower-*            in the beds; -pale until it is tapped
//   nightingale         880, 250
import {
  banner,
  box,
  circle,
  cloud,
  colors,
  contactShadow,
  copyOf,
  cypress,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  grass,
  group,
  leaves,
  line,
  mascot,
  mix,
  piece,
  prop,
  shape,
  signs,
  sprite,
  archOutline,
} from "#art";

/**
 * The tones go from light to dark, in the order in which paled takes them apart: light, base,
 * deep, edge. These palettes must stand above pictures, whose drawings are made while the module
 * loads; further down they would be read before they have a value, which throws.
 */
const tile = fourTones("#7FE6E0", "#22A9BC", "#13799F", "#0E4F7A");
const brick = fourTones("#FFE0BE", "#F0B78C", "#CF8A68", "#945A54");
const plaster = fourTones("#FFFDF4", "#FFF1D9", "#F2D6AE", "#B98F6C");
const green = leaves.fresh;

/**
 * A key becomes part of the picture names, and head is the function that draws the blossom in the
 * colour it is handed. The heads can be named this early because function declarations are
 * hoisted.
 */
const kinds = {
  blue: { color: colors.blue, head: forgetMeNot },
  pink: { color: fourTones("#FFD0E2", "#FF8FBB", "#E85C98", "#A03A72"), head: rose },
  purple: { color: colors.violet, head: hyacinth },
  red: { color: colors.red, head: tulip },
  yellow: { color: colors.saffron, head: sunflower },
};

/**
 * Later entries cover earlier ones: the lawn begins at 556 and comes after the pavilion and the
 * cypresses, so it hides their feet at 566 and 590. The upper sky ends at -380 + 384 = 4,
 * overlapping the lower one so that no seam shows. Remainders, not chance, scatter the grass, so
 * it lies the same at each run: tuft 6 stands at 2118 % 1900 = 218.
 */
const pictures = {
  garden: piece([0, -360, 1920, 1440], [
    box(-20, -380, 1960, 384, { fill: gradient(["#37ABE0", "#5CC8EE"]) }),
    box(0, 0, 1920, 560, { fill: gradient(["#5CC8EE", "#A9E6F2", "#E6F8EC"]) }),
    glow(260, 60, 900, { color: "#FFFBD6", strength: 0.8 }),
    cloud(1180, 130, 0.8),
    cloud(1720, 210, 0.6, { opacity: 0.8 }),
    box(-20, 372, 1960, 190, { color: brick, light: 12 }),
    Array.from({ length: 14 }, (_, i) => shape(archOutline(18 + i * 142, 398, 100, 164), { fill: brick.deep, opacity: 0.32, light: { depth: -8, rim: 0.3, shade: 0.5 } })),
    box(-20, 356, 1960, 30, { corner: 12, color: tile, light: 6 }),
    pavilion(700, 566),
    [[90, 1.15], [250, 1.3], [420, 1.05], [985, 1.05], [1150, 1.3], [1330, 1.2], [1560, 1.35], [1840, 1.3]].map(([x, size]) => cypress(x, 590, size)),
    box(0, 556, 1920, 530, { fill: gradient(["#A8E06C", "#6CBF55", "#3F9A55"]) }),
    channel(),
    bed([40, 600, 540, 150], [-10, 800, 560, 230]),
    bed([860, 600, 520, 150], [880, 800, 560, 230]),
    Array.from({ length: 22 }, (_, i) => grass((i * 353) % 1900, 1066 - ((i * 71) % 24), 0.9 + (i % 3) * 0.2)),
  ], { bleeds: true }),
  tile: sprite(330, 350, medallion()),
  "nightingale": sprite(190, 170, nightingale()),
  "nightingale-sings": sprite(190, 170, nightingale(true)),
  // White, for each takes the colour of a flower.
  note: sprite(70, 70, [line("M-9 16V-20L20 -27V9", 7, { color: "#FFFFFF" }), ellipse(-15, 17, 11, 9, { fill: "#FFFFFF", turn: -20 }), ellipse(14, 10, 11, 9, { fill: "#FFFFFF", turn: -20 })]),
  "tile-back": sprite(330, 350, medallionBack()),
  caterpillar: sprite(300, 190, caterpillar()),
  butterfly: prop("butterfly", 190),
  "rain-cloud": sprite(720, 340, rainCloud()),
  drop: sprite(50, 50, shape(signs.green(0, 0, 18), { fill: "#FFFFFF", opacity: 0.92 })),
  petal: sprite(44, 44, shape("M-16 8C-18 -12 0 -20 16 -14C18 4 4 18 -10 14Z", { fill: "#FFFFFF" })),
};

// This must run before the banner is made, which looks up four of these flowers by name.
for (const [name, { color, head }] of Object.entries(kinds)) {
  pictures[`flower-${name}`] = sprite(260, 380, flower(color, head));
  // Size and foot are those of the awake flower, so nothing jumps when Wake swaps the pictures.
  // Stem and leaves keep their green, for the paled colour goes to the head alone.
  pictures[`flower-${name}-pale`] = sprite(260, 380, flower(paled(color), head));
}

// The blossom without its stem: its outer reach of 86 shrinks to about 72 and stays within the 75
// from the middle to the edge.
pictures.icon = sprite(150, 150, group(rose(kinds.pink.color), { at: [0, 0], scale: 0.84 }));
// The names are completed to keys, so "blue-pale" finds "flower-blue-pale"; renaming a kind means
// changing it here too.
pictures.banner = banner(
  [
    [["red", 90, 250], ["yellow", 214, 262], ["blue-pale", 330, 250], ["pink", 436, 270]].map(([name, x, y]) => copyOf(pictures[`flower-${name}`], x, y, 170)),
    mascot(566, 388, 240, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.garden, 330, 38, 980) },
);

export default pictures;

/** What is left of a colour before its flower wakes. */
function paled({ light, base, deep, edge }) {
  // The share of white falls from 0.84 for the light tone to 0.5 for the edge, so a pale flower
  // still has a visible outline and some hint of its colour.
  const pale = (tone, share) => mix(tone, "#FFFFFF", share);
  return fourTones(pale(light, 0.84), pale(base, 0.76), pale(deep, 0.68), pale(edge, 0.5));
}

/**
 * All kinds share this body. A head is drawn around its own origin and then lifted by 60, so in a
 * picture 380 high it may reach at most 190 - 60 = 130 upwards; the hyacinth, the tallest, takes
 * 119.
 */
function flower(color, head) {
  return [
    contactShadow(4, 142, 60, 10, { opacity: 0.35 }),
    shape("M-7 140Q-2 60 -5 -20H6Q6 60 9 140Z", { color: leaves.dark, light: 4 }),
    shape("M0 110C-50 96 -84 50 -78 20C-40 26 -8 60 0 110ZM2 124C50 104 80 66 76 36C40 42 10 76 2 124Z", { color: green, light: 7 }),
    group(head(color), { at: [0, -60] }),
  ];
}

function forgetMeNot(color) {
  // The white and the saffron middle don't depend on the colour, so they look the same on the pale
  // flower.
  return [shape(flowerOutline(0, 0, 84, 5), { color, light: 11 }), shape(flowerOutline(0, 2, 36, 5), { fill: "#FFFFFF", opacity: 0.8 }), circle(0, 0, 17, { color: colors.saffron, light: 4 })];
}

function rose(color) {
  // Every layer takes the given colour, even the curl in the middle through its edge tone, so a
  // pale rose is pale throughout.
  return [
    shape(flowerOutline(0, 0, 86, 7), { color, light: 11 }),
    shape(flowerOutline(2, -2, 62, 6), { color, light: 8 }),
    circle(2, -4, 40, { color, light: 8 }),
    line("M-14 4q-6 -22 16 -24q22 2 16 22q-8 16 -26 10", 7, { color: color.edge, opacity: 0.55 }),
  ];
}

function hyacinth(color) {
  // Listed from the bottom up, so that higher bells overlap lower ones; the rows narrow from 42 on
  // each side to a single bell at the top.
  const bells = [[-34, 62], [34, 62], [0, 50], [-42, 22], [42, 22], [0, 8], [-32, -18], [32, -18], [0, -34], [-18, -62], [18, -62], [0, -88]];
  return bells.map(([x, y]) => shape(flowerOutline(x, y, 31, 5), { color, light: 6 }));
}

function tulip(color) {
  // Its lowest point, 76, comes to 16 once the flower lifts it by 60, which covers the top of the
  // stem at -20.
  return shape("M-72 -78Q-44 -62 -30 -34Q-24 -82 0 -100Q24 -82 30 -34Q44 -62 72 -78C92 20 60 74 0 76S-92 20 -72 -78Z", { color, light: 15 });
}

function sunflower(color) {
  // Drawn upright and then turned around the flower's middle: twelve petals at 30 degrees close
  // the circle, so count and angle must change together. Their inner corners lie about 38 from the
  // middle, hidden under the disc of 42.
  const petal = (i) => group(shape("M-17 -34C-22 -70 -10 -92 0 -96C10 -92 22 -70 17 -34Z", { color, light: 6 }), { turn: i * 30 });
  return [Array.from({ length: 12 }, (_, i) => petal(i)), circle(0, 0, 42, { color: fourTones("#C98A5C", "#8F5A40", "#643C38", "#40262E"), light: 8 }), [[-14, -12], [12, -14], [0, 4], [-16, 12], [16, 12]].map(([x, y]) => circle(x, y, 4.5, { fill: "#E9B27C" }))];
}

function pavilion(x, ground) {
  // Despite its name, left is the middle of the arch: -152 with a width of 96 spans -200 to -104.
  // The arch stands on 0 and rises to -height.
  const arch = (left, width, height) => shape(archOutline(left - width / 2, -height, width, height), { fill: gradient(["#2B7FA8", "#7FCBE0"]), light: { depth: -10, rim: 0.3, shade: 0.6 } });
  // Ground level is 0 and up is negative until the group moves it all into place. The cornice
  // follows the dome to hide its lower edge, and the columns follow the arches to cover the sides
  // of the middle one.
  return group(
    [
      contactShadow(0, 2, 270, 16, { opacity: 0.4 }),
      box(-230, -230, 460, 232, { corner: 8, color: plaster, light: 12 }),
      shape("M-86 -226C-92 -300 -44 -330 0 -356C44 -330 92 -300 86 -226Z", { color: tile, light: 14 }),
      circle(0, -364, 11, { color: colors.saffron, light: 3 }),
      box(-250, -246, 500, 30, { corner: 13, color: tile, light: 6 }),
      arch(0, 150, 200),
      arch(-152, 96, 150),
      arch(152, 96, 150),
      [-76, 76].map((left) => box(left - 9, -206, 18, 206, { corner: 7, color: plaster, light: 5 })),
      [-152, 152].map((left) => shape(flowerOutline(left, -182, 20, 8), { color: tile, light: 3 })),
    ],
    { at: [x, ground] },
  );
}

function channel() {
  // Both shapes start at 566, the pavilion's ground, so the water seems to flow out of its door;
  // they end at 1090, below the lawn's end at 1086.
  const rim = "M620 566H780L860 1090H540Z", water = "M640 566H760L826 1090H574Z";
  const tiles = [0, 1, 2, 3, 4, 5, 6].flatMap((i) => {
    // The gaps grow by 18 each time, 27, 45, 63 and so on, which makes the rows seem to come
    // nearer. The reach is the share of the way down, 524 being 1090 - 566; the last row, at 1022,
    // has 0.87, so its tiles stand near 565 and 835, on the widening rim.
    const y = 590 + i * i * 9 + i * 18, reach = (y - 566) / 524;
    return [624 - reach * 68, 776 + reach * 68].map((x) => shape(flowerOutline(x, y, 8 + reach * 9, 4), { color: colors.cream, light: 2 }));
  });
  // A ripple starts one width left of its x and runs for two, the second half mirroring the first;
  // the lowest goes from 610 to 770, within the water.
  return [
    shape(rim, { color: tile, light: 8 }),
    shape(water, { fill: gradient(["#D6FAFF", "#6FD6E6", "#2FA5C4"]), light: { depth: -10, rim: 0.3, shade: 0.5 } }),
    tiles,
    [[700, 640, 30], [690, 760, 44], [716, 880, 60], [690, 1010, 80]].map(([x, y, width]) => line(`M${x - width} ${y}q${width / 2} -10 ${width} 0t${width} 0`, 5, { color: "#FFFFFF", opacity: 0.7 })),
  ];
}

function bed(...rows) {
  // A row is left, top, width and height. The soil is inset by 16 at the sides and below and by 14
  // above, so a row 150 high holds 120 of soil.
  return rows.map(([x, y, width, height]) => [
    box(x, y, width, height, { corner: 44, color: brick, light: 9, shadow: 8 }),
    box(x + 16, y + 14, width - 32, height - 30, { corner: 34, color: fourTones("#C08A6A", "#96644F", "#734844", "#4A2E38"), light: { depth: -9, rim: 0.3, shade: 0.5 } }),
  ]);
}

function medallion() {
  // The cream disc stays empty because the samples are shown on it. The studs sit at 126, on the
  // ring between 112 and 148.
  return [
    shape(flowerOutline(0, 0, 148, 8), { color: tile, light: 14, shadow: 14 }),
    circle(0, 0, 112, { color: colors.cream, light: { depth: -8, rim: 0.4, shade: 0.35 } }),
    Array.from({ length: 8 }, (_, i) => group(circle(0, -126, 9, { color: colors.saffron, light: 3 }), { turn: i * 45 + 22.5 })),
  ];
}

/** Turned over, a tile tells nothing. */
function medallionBack() {
  // Outline and disc measure the same as on the front, so the tile keeps its shape when it is
  // turned.
  return [
    shape(flowerOutline(0, 0, 148, 8), { color: brick, light: 14, shadow: 14 }),
    circle(0, 0, 112, { color: plaster, light: { depth: -8, rim: 0.4, shade: 0.35 } }),
    Array.from({ length: 8 }, (_, i) => group(ellipse(0, -58, 15, 34, { color: tile, light: 4 }), { turn: i * 45 })),
    circle(0, 0, 22, { color: colors.saffron, light: 5 }),
  ];
}

/** Asleep, with its head on its own back. */
function caterpillar() {
  const skin = fourTones("#D8F28A", "#9BD04A", "#62A03C", "#3E6E3A");
  // From tail to neck, each close enough to overlap the one before.
  const dots = [[-112, 34, 30], [-74, 16, 36], [-30, 6, 40], [18, 14, 40]];
  // The feelers come before the head, which covers their roots; the spots alternate between pink
  // and yellow.
  return [
    contactShadow(-10, 60, 130, 10, { opacity: 0.4 }),
    dots.map(([x, y, size], i) => [circle(x, y, size, { color: skin, light: 9 }), circle(x - 4, y - size * 0.4, 7, { fill: i % 2 ? "#FFD65A" : "#FF8FBB" })]),
    line("M52 -46Q40 -76 24 -78M92 -46Q104 -76 120 -76", 6, { color: skin.edge }),
    [[24, -78], [120, -76]].map(([x, y]) => circle(x, y, 9, { color: colors.saffron, light: 3 })),
    circle(72, -2, 52, { color: skin, light: 12 }),
    [54, 92].map((x) => line(`M${x - 11} -6q11 10 22 0`, 5, { color: "#33452E" })),
    line("M62 20q11 9 22 0", 5, { color: "#33452E" }),
    [40, 106].map((x) => ellipse(x, 12, 10, 6, { fill: "#FF9D9D", opacity: 0.7 })),
  ];
}

/** Heavy with rain, and a little ashamed of it. */
function rainCloud() {
  const wool = fourTones("#E6ECF8", "#B7C4E2", "#8796C4", "#5D6A9E");
  // The puffs reach from -166 to 164 in a picture that ends at 170 either way, so they have hardly
  // any room to grow. The face comes last, or they would cover it.
  return [
    [[-210, 40, 96], [-90, -20, 120], [60, -36, 130], [200, 30, 104], [-30, 54, 110], [110, 60, 100]].map(([x, y, size]) => circle(x, y, size, { color: wool, light: 16 })),
    box(-280, 40, 560, 100, { corner: 50, color: wool, light: 10 }),
    [-54, 54].map((x) => [ellipse(x, 24, 17, 21, { fill: "#3A3358" }), circle(x - 6, 16, 6, { fill: "#FFFFFF" })]),
    line("M-18 66q18 -13 36 0", 7, { color: "#3A3358" }),
    [-100, 100].map((x) => ellipse(x, 56, 22, 13, { fill: "#F59DB8", opacity: 0.7 })),
  ];
}

/**
 * Singing changes nothing but the beak, so the bird keeps its place when the finale swaps the
 * pictures.
 */
function nightingale(sings = false) {
  const feathers = fourTones("#E9B98C", "#B98360", "#8B5C50", "#5C3B42");
  // The body hides the root of the tail, and the wing lies over body and breast. The closed beak
  // ends at 94, just inside the edge at 95.
  return [
    shape("M-84 40L-30 6L-24 30Z", { color: feathers, light: 5 }),
    line("M-2 52L-6 74M14 52L14 74", 6, { color: "#8B5C50" }),
    shape("M-40 10C-40 -20 -10 -32 14 -34C20 -70 74 -72 74 -30C74 20 40 58 4 56C-24 54 -40 36 -40 10Z", { color: feathers, light: 11 }),
    ellipse(26, 20, 30, 26, { fill: "#FFE9CF", opacity: 0.9, blur: 3 }),
    shape("M-34 8C-10 -12 22 -4 26 14C8 34 -20 32 -34 8Z", { color: fourTones("#C98E68", "#99664F", "#714749", "#4A2E3A"), light: 6 }),
    circle(46, -36, 7.5, { fill: "#2B2030" }),
    circle(49, -39, 2.8, { fill: "#FFFFFF" }),
    sings ? shape("M70 -42L92 -54L78 -32L94 -18L68 -22Z", { color: colors.saffron, light: 3 }) : shape("M72 -38L94 -28L70 -22Z", { color: colors.saffron, light: 3 }),
  ];
}
