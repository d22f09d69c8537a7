// The magnet lab: the lamp room of a lighthouse on a stormy evening. The storm has shaken everything into the sand tray.
//
// tower is higher than the view: below stands the table, above hangs the great lamp. Its middle belongs to 960, 256.
//
//   tray                740, 800     the sand; things lie in it between 190, 660 and 1290, 950
//   hole                under each thing in the sand, heap before it
//   box-iron, box-other 400, 560 and 1080, 560; box-*-front covers what has gone in
//   magnet              hangs with its poles down, 100 below its middle
//   bar                 lies flat, its red half to the right; bar-face stays upright over it
//   night               960, 540     the sea at night; beam turns about the lamp at 1509, 318
import {
  backdrop,
  banner,
  box,
  boxOutline,
  circle,
  circleOutline,
  closedCurve,
  colors,
  contactShadow,
  copyOf,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  icon,
  line,
  mascot,
  once,
  piece,
  roundGradient,
  shape,
  sprite,
} from "#art";

/**
 * Each set of four tones is handed over whole as a color, or used tone by tone, as with steel.edge
 * for the screw's thread. They must stand above things and pictures, which read them while the
 * module loads.
 */
const steel = fourTones("#F7FBFF", "#C3CCD8", "#8894A6", "#495468");
const iron = fourTones("#A9B3C2", "#6F7A8C", "#4C5567", "#2A3040");
const graphite = fourTones("#5C6878", "#3F4958", "#2C3442", "#1A202C");
const signal = fourTones("#FF7E62", "#E5322F", "#B91E31", "#7C1330");
const foam = fourTones("#D9FBEF", "#9FE3D2", "#63BDB4", "#2F7F83");
const wood = fourTones("#E9B98A", "#B98358", "#8C5C44", "#5B3836");
const sandy = fourTones("#FBE7B8", "#EBCB8D", "#CFA468", "#93694A");
const gold = fourTones("#FFF3B4", "#FFC93F", "#E8982A", "#A45E1E");
const copper = fourTones("#FFD1B0", "#E08A5C", "#B85C3E", "#7A3330");

/**
 * Draws the same path three times, the widest first: the dark edge, the base 4 narrower so that 2
 * of the edge show on either side, and a thin light moved up and to the left. The paperclip's 11
 * gives strokes of 11, 7 and about 3.2. The light never gets thinner than 2, but the base needs a
 * width above 4.
 */
const wire = (outline, width, color = steel) => [
  line(outline, width, { color: color.edge }),
  line(outline, width - 4, { color: color.base }),
  line(outline, Math.max(2, width / 3.4), { color: color.light, at: [-1.5, -1.5] }),
];

/**
 * What lies in the sand or on the table, each drawn around 0, 0 and small enough for a square of
 * 190. The keys become picture names further down, so a key that pictures has already would
 * replace that picture. They are kept apart from the finished pictures because the box fronts draw
 * some of them again, smaller.
 */
const things = {
  nail: group(
    [
      shape("M-8 -62H8V44L0 74L-8 44Z", { color: steel, light: 4 }),
      box(-25, -74, 50, 15, { corner: 6, color: steel, light: 3 }),
    ],
    { turn: 32 },
  ),
  screw: group(
    [
      shape("M-13 -40H13L10 46L0 72L-10 46Z", { color: steel, light: 4 }),
      line("M-15 -24L15 -14M-15 -6L15 4M-14 12L14 22M-12 30L12 40", 5, { color: steel.edge }),
      ellipse(0, -54, 34, 22, { color: steel, light: 5 }),
      line("M-13 -54H13M0 -63V-45", 6, { color: steel.edge }),
    ],
    { turn: -28 },
  ),
  paperclip: group(wire("M-12 38V-34a20 20 0 0 1 40 0V44a30 30 0 0 1 -60 0V-44", 11), { turn: 30 }),
  "safety-pin": group(
    [
      wire("M-62 12H52M-62 12a15 15 0 0 1 0 -30H46", 10),
      shape("M40 -30H64Q78 -30 78 -4T64 24H40Z", { color: steel, light: 5 }),
    ],
    { turn: -24 },
  ),
  tin: [
    box(-48, -62, 96, 128, { corner: 14, color: steel, light: 7 }),
    line("M-46 -38H46M-46 -28H46M-46 48H46", 4, { color: steel.deep }),
    box(-49, -20, 98, 60, { fill: gradient(["#FFF6E0", "#F3DDB8"]) }),
    icon("tomato", 0, 10, 56),
    ellipse(0, -60, 48, 13, { color: steel, light: 3 }),
    ellipse(0, -60, 36, 8, { fill: steel.deep, opacity: 0.5 }),
  ],
  hammer: group(
    [
      box(-10, -34, 20, 112, { corner: 9, color: colors.wood, light: 5 }),
      shape("M-52 -66H26Q56 -66 66 -38Q40 -46 26 -30H-52Z", { color: iron, light: 6 }),
      box(-64, -72, 20, 48, { corner: 5, color: iron, light: 4 }),
    ],
    { turn: 24 },
  ),
  horseshoe: [
    shape(
      "M-62 -30C-62 -94 62 -94 62 -30C62 10 48 40 40 66H12C26 34 32 4 30 -24C28 -56 -28 -56 -30 -24C-32 4 -26 34 -12 66H-40C-48 40 -62 10 -62 -30Z",
      { color: iron, light: 7 },
    ),
    [[-46, -22], [-45, 6], [-36, 34], [46, -22], [45, 6], [36, 34]].map(([x, y]) => circle(x, y, 5, { fill: "#1D2230" })),
  ],
  spanner: group(
    [
      box(-13, -40, 26, 84, { corner: 6, color: steel, light: 5 }),
      circle(0, 54, 27, { color: steel, light: 5, hole: circleOutline(0, 0, 13) }),
      shape("M-36 -78Q-44 -34 0 -30Q44 -34 36 -78L14 -86V-56L0 -48L-14 -56V-86Z", { color: steel, light: 6 }),
    ],
    { turn: 36 },
  ),
  "bike-chain": [0, 1, 2, 3, 4].map((i) => {
    // Five links, 30 apart, from -60 to 60. The rivets sit 15 to each side of a link's middle, so
    // before turning, the right one of the first link and the left one of the second both fall on
    // -45: that makes the links look joined.
    const x = -60 + i * 30;
    // Height and turn are set by hand for each link so that the chain sags. Both lists have five
    // entries; a sixth link would need one more in each, or it would have no place.
    const y = [14, -8, -14, -2, 18][i];
    const turn = [-36, -16, 10, 32, 40][i];
    // Steel and iron take turns, beginning with iron, so that neighbours stand out from each other
    // where they overlap.
    return group(
      [
        shape("M-24 -9Q-10 -17 0 -8Q10 -17 24 -9Q32 0 24 9Q10 17 0 8Q-10 17 -24 9Q-32 0 -24 -9Z", { color: i % 2 ? steel : iron, light: 4 }),
        circle(-15, 0, 6, { color: steel, light: 2 }),
        circle(15, 0, 6, { color: steel, light: 2 }),
      ],
      { at: [x, y], turn },
    );
  }),
  trowel: group(
    [
      box(-11, 22, 22, 58, { corner: 10, color: colors.wood, light: 5 }),
      line("M0 26V4", 12, { color: iron.deep }),
      shape("M-32 4Q-38 -50 0 -84Q38 -50 32 4Q0 18 -32 4Z", { color: fourTones("#B7AFA9", "#7F7878", "#5B5460", "#372F3F"), light: 7 }),
      ellipse(10, -18, 9, 16, { fill: "#B06A42", opacity: 0.5, blur: 4 }),
    ],
    { turn: -30 },
  ),
  key: group(
    [
      circle(0, -44, 32, { color: gold, light: 6, hole: circleOutline(0, -6, 12) }),
      shape("M-8 -16H8V70H-8ZM8 34H30V48H8ZM8 56H24V70H8Z", { color: gold, light: 4 }),
    ],
    { turn: 30 },
  ),
  ring: [
    circle(0, 18, 48, { color: gold, light: 6, hole: circleOutline(0, 0, 33) }),
    shape("M-22 -44L-12 -62H12L22 -44L0 -22Z", { color: colors.blue, light: 5 }),
    line("M-22 -44H22", 3, { color: "#FFFFFF", opacity: 0.7 }),
  ],
  foil: [
    shape("M-70 -20L-46 -58L-8 -46L22 -66L58 -40L52 -8L72 20L42 54L4 44L-30 64L-60 34L-52 6Z", { color: steel, light: 6 }),
    shape("M-46 -58L-8 -46L-22 -10L-52 6ZM22 -66L58 -40L20 -16ZM52 -8L72 20L26 24ZM-30 64L-60 34L-14 22Z", { fill: "#FFFFFF", opacity: 0.65 }),
    shape("M-8 -46L22 -66L20 -16L-22 -10ZM4 44L42 54L26 24L-14 22Z", { fill: "#7D8AA0", opacity: 0.45 }),
  ],
  "copper-bowl": [
    shape("M-74 -22H74C70 34 36 56 0 56S-70 34 -74 -22Z", { color: copper, light: 8 }),
    ellipse(0, -22, 74, 20, { color: steel, light: -5 }),
    [[-46, 12], [-20, 24], [8, 14], [34, 26], [50, 4], [-4, 42]].map(([x, y]) => ellipse(x, y, 9, 7, { fill: copper.edge, opacity: 0.28 })),
  ],
  crayon: group(
    [
      shape("M-15 -44H15V74Q0 82 -15 74Z", { color: signal, light: 6 }),
      shape("M-15 -44L0 -82L15 -44Q8 -52 0 -44Q-8 -52 -15 -44Z", { color: fourTones("#FFF0D4", "#F1CE9B", "#D5A56E", "#9A6A45") }),
      shape("M-6 -67L0 -82L6 -67Z", { fill: signal.deep }),
    ],
    { turn: 38 },
  ),
  marble: [
    circle(0, 0, 52, { fill: roundGradient([[0, "#F2FFFF"], [0.7, "#BFE6F2"], [1, "#7FB6D2"]], [0.4, 0.34], 0.7), light: 7 }),
    shape("M-34 26C-40 -20 10 -10 26 -36C44 -8 -2 2 -8 36C-16 40 -28 38 -34 26Z", { fill: colors.blue.base, opacity: 0.9 }),
    shape("M-20 30C-20 -2 16 -2 32 -26C40 2 8 10 4 40Z", { fill: "#FFC93F", opacity: 0.95 }),
    ellipse(-18, -26, 14, 8, { fill: "#FFFFFF", opacity: 0.9, turn: -30 }),
  ],
  button: [
    circle(0, 0, 56, { color: colors.green, light: 8 }),
    circle(0, 0, 37, { color: colors.green, light: -5 }),
    [[-13, -13], [13, -13], [-13, 13], [13, 13]].map(([x, y]) => circle(x, y, 7.5, { fill: "#1F5B39" })),
  ],
  shell: icon("spiral-shell", 0, 0, 142),
  wool: [
    line("M28 46C70 66 66 30 78 44", 8, { color: "#D9701F" }),
    circle(-4, 0, 57, { color: "#FF9A3C", light: 8 }),
    line("M-52 -16C-20 -46 22 -44 44 -22M-58 6C-24 -24 28 -20 50 4M-50 28C-20 2 26 4 46 26", 5, { color: "#D9701F", opacity: 0.8 }),
    line("M-30 -44C4 -18 22 18 20 48M-48 -26C-14 0 0 26 -2 54", 5, { color: "#FFC684", opacity: 0.9 }),
  ],
  balloon: [
    ellipse(0, -10, 52, 60, { color: gold, light: 8 }),
    shape("M-10 62L0 46L10 62Z", { color: gold, light: 2 }),
    ellipse(-18, -36, 12, 18, { fill: "#FFFFFF", opacity: 0.7, turn: 24 }),
  ],
};

/**
 * The pictures by name; things, boats, icon and banner are added below. All this is drawn while
 * the module loads, so the palettes and things have to be above it, while the drawing functions
 * may follow later because function declarations are hoisted.
 */
const pictures = {
  tower: backdrop(tower(), { size: [1920, 1648] }),
  tray: sprite(1320, 540, tray()),
  hole: sprite(210, 90, ellipse(0, 0, 86, 26, { fill: "#8E6440", opacity: 0.55, blur: 7 })),
  heap: sprite(230, 110, [
    shape("M-92 32C-70 -8 -40 4 -22 -10C0 -26 26 -4 44 -6C66 -6 78 12 92 32C50 44 -50 44 -92 32Z", { color: sandy, light: 6 }),
  ]),
  grain: sprite(24, 24, circle(0, 0, 8, { fill: "#EBCB8D" })),
  magnet: sprite(290, 310, horseshoeMagnet()),
  bar: sprite(330, 150, [
    box(-142, -50, 146, 100, { corner: 18, color: colors.blue, light: 9, shadow: 8 }),
    box(-4, -50, 146, 100, { corner: 18, color: signal, light: 9, shadow: 8 }),
    box(-16, -50, 32, 100, { fill: gradient(["#F4F7FB", "#AEB8C6"]) }),
  ]),
  "bar-face": sprite(130, 90, face(0, -8, 0.9)),
  "box-iron": sprite(420, 320, ironBox()),
  "box-iron-front": sprite(420, 320, ironFront()),
  "box-other": sprite(420, 320, otherBox()),
  "box-other-front": sprite(420, 320, otherFront()),
  rail: sprite(600, 70, [
    box(-285, -16, 570, 32, { corner: 16, fill: "#141A26", opacity: 0.75 }),
    box(-285, -16, 570, 32, { corner: 16, color: graphite, light: -5 }),
  ]),
  // Its left end is where the way begins.
  "rail-lit": sprite(570, 40, box(-282, -13, 564, 26, { corner: 13, fill: gradient(["#FFF6C4", "#FFC64B"]) }), { bleeds: true }),
  handle: sprite(190, 190, [
    circle(0, 0, 80, { color: signal, light: 11, shadow: 8 }),
    circle(0, 0, 56, { color: foam, light: 7 }),
    line("M-18 -22L8 0L-18 22M6 -22L32 0L6 22", 11, { color: "#FFFFFF", at: [-8, 0] }),
  ]),
  shine: sprite(900, 900, glow(0, 0, 440, { color: "#FFE9A0", strength: 0.95 }), { scale: 0.3 }),
  night: backdrop(night()),
  beam: piece(
    [0, 0, 1500, 420],
    shape("M0 210L1500 0V420Z", { fill: gradient([[0, "#FFF4BE", 0.85], [0.6, "#FFF0B0", 0.35], [1, "#FFF0B0", 0]], [0, 0], [1, 0]), blur: 10 }),
    { bleeds: true, scale: 0.4 },
  ),
};

// Every thing gets a picture of its own under its key, so a new entry in things needs nothing more
// here. This has to run before the banner, which copies the nail, the spanner and the paperclip
// from pictures.
for (const [name, thing] of Object.entries(things)) {
  // The outer group gives lists and groups alike one shadow, and leaves the entry in things
  // without it for the box fronts.
  pictures[name] = sprite(190, 190, group(thing, { shadow: 5 }));
}
// The name serves twice, as the key in colors and as the end of the picture's name: "red" paints
// with colors.red and becomes boat-red. A name that colors lacks would leave the sail without its
// tones.
["red", "saffron", "green", "violet"].forEach((name) => {
  pictures[`boat-${name}`] = sprite(210, 220, boat(colors[name]));
});

// At half size the magnet is about 104 wide and 116 high, which leaves a margin all round in the
// square of 150.
pictures.icon = sprite(150, 150, group(horseshoeMagnet(), { scale: 0.5, at: [0, -2] }));
// Made of finished pictures, so it must come last: a copy taken before its picture exists would be
// handed undefined.
pictures.banner = banner(
  [
    copyOf(pictures.magnet, 250, 150, 250),
    copyOf(pictures.nail, 176, 280, 120, { turn: 20 }),
    copyOf(pictures.spanner, 250, 300, 120, { turn: -30 }),
    copyOf(pictures.paperclip, 326, 284, 110, { turn: 16 }),
    mascot(500, 380, 330, { pose: "pointing" }),
  ],
  { behind: copyOf(pictures.tower, 330, 84, 760) },
);

/**
 * Below here stand function declarations, which can be called from above. A const placed down
 * there and used by one of them would not be ready when pictures is built, and loading would fail.
 */
export default pictures;

/**
 * The outline of a gear wheel around 0, 0, given as points that lie by turns on the outer and the
 * inner radius. With 112, 92 and 14 teeth it makes 28 points, about 12.9 degrees apart.
 */
function crown(outer, inner, teeth) {
  const points = Array.from({ length: teeth * 2 }, (_, i) => {
    const radius = i % 2 ? inner : outer;
    // A whole turn is teeth * 2 steps, and the last point stops one step short of it, so the first
    // point isn't set twice and the closing of the curve makes the last flank.
    const turn = (i * Math.PI) / teeth;
    return [Math.cos(turn) * radius, Math.sin(turn) * radius];
  });
  return closedCurve(points);
}

/**
 * Two eyes and a smile, drawn around 0, 0 and then moved to x, y and scaled as one, so the
 * proportions hold at any size. The magnet and the bar share it.
 */
function face(x, y, size) {
  // The side is -1 or 1 and mirrors the place of the eye alone. Pupil and glint are shifted the
  // same way in both, to -22 and 26 for the pupils, so that the two eyes look in one direction
  // instead of squinting.
  const eye = (side) => [
    ellipse(side * 24, 0, 13, 17, { fill: "#FFFFFF" }),
    circle(side * 24 + 2, 3, 8, { fill: "#241A3A" }),
    circle(side * 24 - 1, -1, 3, { fill: "#FFFFFF" }),
  ];
  return group([eye(-1), eye(1), line("M-11 24Q0 34 11 24", 5, { color: "#241A3A" })], { at: [x, y], scale: size });
}

/**
 * Drawn around 0, 0 with the poles down; the picture, the icon and the front of the iron box all
 * use it, so a change here shows in all three.
 */
function horseshoeMagnet() {
  // Goes up and over on the outside and comes back on the inside. The legs are 60 wide, from 44 to
  // 104, and the arch is nearly as thick, from about -116 to -55, which is where the face at -84
  // finds room. The steel ends are as wide as the legs and reach down to 116, past the red that
  // stops at 92.
  const bow = "M-104 92V-14C-104 -150 104 -150 104 -14V92H44V-10C44 -70 -44 -70 -44 -10V92Z";
  return [
    shape(bow, { color: signal, light: 12, shadow: 10 }),
    box(-104, 54, 60, 62, { corner: 8, color: steel, light: 7 }),
    box(44, 54, 60, 62, { corner: 8, color: steel, light: 7 }),
    face(0, -84, 1.05),
  ];
}

function tower() {
  // One window, painted from back to front: sky and sea, then clouds, lightning, waves and rain
  // cut to the glass, and last the frame, whose broad lines hide the cut edge.
  const pane = (x, y, width, height) => {
    const outline = boxOutline(x, y, width, height, 26);
    const sky = gradient([[0, "#262F4C"], [0.5, "#4C5A78"], [0.72, "#B98A86"], [0.78, "#E0A98C"], [0.8, "#35607A"], [1, "#1F3F5C"]]);
    // The horizon, at the same 0.8 where the gradient turns to water. For a window at 150 and 800
    // high that is 790; if one of the two is changed, the waves leave the water.
    const sea = y + height * 0.8;
    // Begins at the left edge, "at" below the horizon, with opacity k. Each of the four arcs is a
    // quarter of the window wide, and every t mirrors the arc before it, so crest and trough
    // follow each other up to the right edge.
    const wave = (at, k) => line(`M${x} ${sea + at}q${width / 8} -12 ${width / 4} 0t${width / 4} 0t${width / 4} 0t${width / 4} 0`, 6, { color: "#CFF3E8", opacity: k });
    return [
      shape(outline, { fill: sky }),
      group(
        [
          [0.16, 0.3, 0.46].map((down, i) =>
            ellipse(x + width * [0.3, 0.75, 0.42][i], y + height * down, width * 0.42, 46, { fill: "#1D2540", opacity: 0.6, blur: 22 }),
          ),
          line(`M${x + width * 0.62} ${y + 30}l-34 88l30 -6l-38 104`, 8, { color: "#FFF1B8", opacity: 0.85 }),
          wave(24, 0.55),
          wave(66, 0.35),
          wave(112, 0.22),
          Array.from({ length: 16 }, (_, i) => {
            // Scatters 16 drops without chance, so the picture comes out the same each time: drop
            // 1 falls at 0.73, 0.41 and drop 2 at 0.46, 0.82. Drop 0 starts in the upper left
            // corner and runs out of the window at once, which is why the clip is needed.
            const [dx, dy] = [((i * 73) % 100) / 100, ((i * 41) % 100) / 100];
            return line(`M${x + dx * width} ${y + dy * height}l-12 38`, 4, { color: "#D8E8F4", opacity: 0.35 });
          }),
        ],
        { clip: outline },
      ),
      line(outline, 22, { color: signal.deep }),
      line(outline, 12, { color: signal.base }),
      line(`M${x + width / 2} ${y}V${y + height}`, 14, { color: signal.base }),
    ];
  };
  // Rings of glass around a lamp that is dark.
  const ring = (y, rx, high) => [
    box(960 - rx, y, rx * 2, high, { corner: high / 2, fill: gradient(["#5B7F8C", "#A9D4D2", "#567B8C", "#A4CFCF", "#466A7C"], [0, 0], [1, 0]), opacity: 0.92 }),
    box(960 - rx + 20, y + 5, rx * 2 - 40, 7, { corner: 3, fill: "#E9FFFB", opacity: 0.5 }),
  ];
  // The great lamp from back to front. The rings widen from 236 to 284 and narrow again, 54 apart
  // and 46 high, so a gap of 8 stays between them. In the middle they leave 434 to 556 open for
  // the lamp at 498, which is drawn over them and overlaps its neighbours a little.
  const lens = [
    shape("M640 160Q960 60 1280 160L1240 210H680Z", { color: graphite, light: 8 }),
    ellipse(960, 470, 300, 300, { fill: "#22304A", opacity: 0.55 }),
    [[226, 236], [280, 258], [334, 274], [388, 284], [556, 284], [610, 274], [664, 258], [718, 236]].map(([y, rx]) => ring(y, rx, 46)),
    circle(960, 498, 92, { fill: roundGradient([[0, "#7FA9B2"], [0.6, "#4B7080"], [1, "#2C4658"]]), light: 9 }),
    circle(960, 498, 54, { fill: "#1E2C42", opacity: 0.6 }),
    [-292, 292].map((x) => box(960 + x - 13, 190, 26, 590, { corner: 12, color: signal, light: 5 })),
    shape("M640 770H1280L1230 850H690Z", { color: graphite, light: 8 }),
    box(830, 848, 260, 250, { corner: 10, color: graphite, light: 8 }),
    shape(crown(112, 92, 14), { color: signal, light: 8, at: [960, 960] }),
    circle(960, 960, 40, { color: steel, light: 6 }),
  ];
  // From 60 to 1860, so the row ends equally far from both edges, and at 1018 in the middle of the
  // beam that spans 980 to 1056.
  const bolts = Array.from({ length: 16 }, (_, i) => circle(60 + i * 120, 1018, 9, { color: graphite, light: 3 }));
  // The order makes the depth: wall, windows, beam, then the lamp with its gear wheel before the
  // beam, and the wood of the table last. The windows stand 60 from either edge and end at 950,
  // just above the beam, and the lamp fits between them.
  return [
    box(0, 0, 1920, 1648, { fill: gradient(["#232C3C", "#3A4658", "#4A5768"]) }),
    [[60, 150], [1460, 150]].map(([x, y]) => pane(x, y, 400, 800)),
    glow(960, 480, 620, { color: "#6C8FA6", strength: 0.4 }),
    box(0, 980, 1920, 76, { color: graphite, light: 6 }),
    bolts,
    once(group(lens)),
    box(0, 1120, 1920, 528, { fill: gradient(["#8F6048", "#6E4638", "#4C2F30"]) }),
    box(0, 1110, 1920, 22, { fill: "#D39A6C", opacity: 0.7 }),
    [1206, 1316, 1456].map((y) => line(`M0 ${y}q480 -8 960 2t960 -2`, 5, { color: "#3C2327", opacity: 0.45 })),
  ];
}

function tray() {
  // Used for the sand and again as the clip for the ripples, so both keep the same edge. The
  // wooden box reaches 40 further at the sides and a little less above and below, and that is the
  // rim.
  const inside = boxOutline(-600, -214, 1200, 420, 60);
  // Nine lines, 44 apart, from -170 to 182. Odd ones begin with a dip and even ones with a crest,
  // so that neighbours don't run parallel. Four arcs of 290 lead from -580 to 580 and stop 20
  // short of the sand's edge.
  const ripples = Array.from({ length: 9 }, (_, i) =>
    line(`M-580 ${-170 + i * 44}q145 ${i % 2 ? 18 : -18} 290 0t290 0t290 0t290 0`, 5, { color: sandy.deep, opacity: 0.35 }),
  );
  return [
    box(-640, -250, 1280, 490, { corner: 84, color: wood, light: 10, shadow: 10 }),
    shape(inside, { color: sandy, light: { depth: -14, rim: 0.3, shade: 0.6 } }),
    group(ripples, { clip: inside }),
  ];
}

/**
 * The back of the box, seen above its front: of its height from -118 to 12, the front covers
 * everything below -60. What goes in is drawn between the two and so sinks behind the rim. Both
 * pictures have the same size and middle, and have to be laid on the same spot.
 */
function ironBox() {
  return [
    contactShadow(0, 128, 180, 18, { opacity: 0.5 }),
    box(-170, -118, 340, 130, { corner: 18, color: iron, light: -8 }),
  ];
}

/**
 * Stands 12 out over the back on each side. The two nested maps set a rivet in each corner. The
 * small magnet ends at about 79, and nail and screw hang below it at 92. Turns add up: the nail is
 * tilted by 32 already, so 60 more lays it almost flat.
 */
function ironFront() {
  return [
    box(-182, -60, 364, 190, { corner: 20, color: graphite, light: 10 }),
    [-160, 160].map((x) => [-38, 106].map((y) => circle(x, y, 8, { color: steel, light: 3 }))),
    group(horseshoeMagnet(), { at: [0, 14], scale: 0.56 }),
    group(things.nail, { at: [-42, 92], scale: 0.46, turn: 60 }),
    group(things.screw, { at: [44, 92], scale: 0.46, turn: -40 }),
  ];
}

/**
 * An open bowl instead of a case, so that the two boxes differ in outline as well as in color. The
 * ellipse is the opening; its far half stays visible above the front, and the shadow lies at 128
 * as under the iron box.
 */
function otherBox() {
  return [contactShadow(0, 128, 176, 18, { opacity: 0.5 }), ellipse(0, -50, 180, 66, { color: foam, light: -9 })];
}

// No magnet on it: from afar the two would be one.
function otherFront() {
  // The upper edge starts at -50, where the opening is widest, and sags to about -18 in the
  // middle, so one looks into the bowl. The bottom bulges to about 127 and thus meets the shadow.
  return [
    shape("M-182 -50C-120 -8 120 -8 182 -50L150 104Q0 150 -150 104Z", { color: foam, light: 10 }),
    group(things.marble, { at: [-84, 54], scale: 0.62 }),
    icon("feather", 2, 52, 112, { turn: 16 }),
    group(things.crayon, { at: [86, 52], scale: 0.62, turn: 20 }),
  ];
}

function night() {
  // Its top is about 742 where the lighthouse stands. The tower's foot at 760 is painted over the
  // rock, so it stands on the cliff and not behind it; the outline closes along the lower edge of
  // the picture.
  const cliff = "M1240 1080C1260 880 1300 820 1350 780C1380 750 1420 742 1500 742S1660 748 1740 800C1820 855 1870 960 1890 1080Z";
  const rock = fourTones("#6C7590", "#4A5270", "#333A56", "#1E2338");
  // One crest and one trough make 240, and since both are relative they can simply be repeated.
  // Nine of them run from -20 to 2140, beyond the right edge; eight would end at 1900 and leave a
  // gap.
  const wave = (y, opacity) => line(`M-20 ${y}${"q60 -16 120 0t120 0".repeat(9)}`, 6, { color: "#8FE0D4", opacity });
  // The gradient's jump from 0.6 to 0.61 is the horizon, at about 650, so the waves start below it
  // at 700 and grow stronger as they come nearer, from 0.12 to 0.33. The red bands widen by 7 on
  // each side from one to the next, following the slant of the tower. The lantern's middle is
  // 1509, 319: whoever moves it must move the point about which the beam turns.
  return [
    box(0, 0, 1920, 1080, { fill: gradient([[0, "#10162E"], [0.5, "#233255"], [0.6, "#3E5878"], [0.61, "#173C55"], [1, "#0A1F38"]]) }),
    once([[210, 110], [420, 60], [640, 170], [830, 80], [1010, 150], [1180, 60], [300, 240], [1720, 90], [1840, 190]].map(([x, y]) => glow(x, y, 16, { color: "#FFFFFF", strength: 0.9 }))),
    ellipse(420, 300, 420, 60, { fill: "#0E142A", opacity: 0.6, blur: 26 }),
    ellipse(1000, 380, 380, 44, { fill: "#0E142A", opacity: 0.5, blur: 24 }),
    [700, 770, 860, 970].map((y, i) => wave(y, 0.12 + i * 0.07)),
    once([
      shape(cliff, { color: rock, light: 14 }),
      shape("M1440 760L1462 384H1556L1578 760Z", { color: "#F7F3EC", light: 10 }),
      [440, 560, 680].map((y, i) => shape(`M${1459 - i * 7} ${y}H${1559 + i * 7}L${1563 + i * 7} ${y + 58}H${1455 - i * 7}Z`, { color: signal, light: 4 })),
      box(1438, 366, 142, 24, { corner: 8, color: graphite, light: 5 }),
      box(1466, 270, 86, 98, { corner: 8, fill: gradient(["#FFF8CF", "#FFD768"]) }),
      shape("M1450 274L1509 214L1568 274Z", { color: signal, light: 6 }),
      [[1640, 772, 0.9], [1730, 806, 1], [1340, 800, 0.8]].map(([x, y, k]) => [
        box(x - 40 * k, y - 52 * k, 80 * k, 60 * k, { corner: 5, color: "#E9DCC8", light: 5 }),
        shape(`M${x - 50 * k} ${y - 50 * k}L${x} ${y - 92 * k}L${x + 50 * k} ${y - 50 * k}Z`, { color: signal, light: 5 }),
        box(x - 14 * k, y - 34 * k, 28 * k, 26 * k, { corner: 4, fill: "#FFD768" }),
      ]),
    ]),
  ];
}

/**
 * The color goes to the big sail alone; hull, mast, small sail and lantern light are the same in
 * every boat, so the sail has to tell them apart. The mast is painted after the hull and ends 4
 * below its upper edge, so no gap shows between them.
 */
function boat(color) {
  return [
    shape("M-82 34H82Q70 84 40 86H-40Q-70 84 -82 34Z", { color: wood, light: 8 }),
    box(-4, -92, 9, 130, { corner: 4, color: wood }),
    shape("M12 -90Q76 -30 70 22H12Z", { color, light: 7 }),
    shape("M-10 -72Q-58 -20 -56 22H-10Z", { color: "#FFF5E2", light: 6 }),
    glow(-62, 20, 26, { color: "#FFE08A", strength: 0.9 }),
  ];
}
