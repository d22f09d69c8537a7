// The season paintings: a painter's white attic under a skylight, with an easel that waits for its season.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   attic               960, 540     far and middle: slanting walls, beams, the skylight, the floor
//   painting-*          at 210, 520 or 830 and 370 or 720, on their cords
//   easel              1200, 560     its canvas, tree-*, at 1200, 470
//   thing-*            what steps out of a painting and stays on the floor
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
  floor,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  grass,
  group,
  hill,
  icon,
  leaves,
  line,
  mascot,
  once,
  shape,
  sprite,
  tree,
} from "#art";

/**
 * These tones must stand above pictures, whose drawings are made at once while the module loads.
 * The drawing functions further down are hoisted and can be called early, but a const can't be
 * read before its line has run: jar() would throw without plaster and lavender, and easel()
 * without beam.
 */
const plaster = fourTones("#FFFFFF", "#F4EEFB", "#DCD0EE", "#A897C6");
const beam = fourTones("#F7D9BE", "#DDB293", "#B98772", "#7E5A5E");
const lavender = fourTones("#F2E8FF", "#D6C4F2", "#AE97D9", "#7A64A8");

// Each season has its sky, its ground and its things.
const seasons = {
  spring: { sky: ["#9FE0F5", "#E8F9E4"], ground: leaves.fresh, crown: leaves.blossom, frame: colors.green, things: ["nest-with-eggs", "tulip", "hatching-chick", "butterfly"] },
  summer: { sky: ["#4FC3F0", "#FFF3C4"], ground: fourTones("#FFF3C0", "#F7DC94", "#DDB468", "#A67C4E"), crown: leaves.dark, frame: colors.red, things: ["watermelon", "soft-ice-cream", "sunglasses", "palm-tree"] },
  fall: { sky: ["#F6C98A", "#FFEBD0"], ground: leaves.autumn, crown: leaves.autumn, frame: colors.saffron, things: ["umbrella-with-rain-drops", "mushroom", "maple-leaf", "backpack"] },
  winter: { sky: ["#8FA9DE", "#DCE8FA"], ground: fourTones("#FFFFFF", "#F2F7FF", "#CFDDF2", "#8FA6CC"), crown: null, frame: colors.blue, things: ["snowman", "sled", "gloves", "hot-beverage"] },
};

/**
 * Each key is the name of a picture. Within a drawing the later parts cover the earlier ones, so
 * the floor hides the feet of the meadow. The extra 0.5 takes the middle beam from 70 to 70.5, so
 * it is never quite level. Strokes that run through the middle are drawn once and turned: four
 * turns of two short strokes give the sunray eight rays, three turns give the flake six arms.
 */
const pictures = {
  attic: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#DCCBF3", "#FBF0F6", "#CDBBEA"], [0, 0], [1, 1]) }),
    // The sun has come in, and somebody small has tried the colours.
    shape("M640 214H990L760 936H250Z", { fill: gradient([[0, "#FFF0C4", 0.85], [1, "#FFF0C4", 0.15]]) }),
    meadow(),
    shape("M0 0H1920V120L1500 60H420L0 240Z", { fill: gradient(["#CFC0E8", "#E6DBF6"]) }),
    skylight(),
    [[0, 250, 420, 70], [420, 70, 1500, 70], [1500, 70, 1920, 130]].map(([x1, y1, x2, y2]) => line(`M${x1} ${y1}L${x2} ${y2 + 0.5}`, 34, { color: beam.base })),
    [330, 1560].map((x) => box(x, 60, 34, 910, { corner: 8, color: beam, light: 8 })),
    [230, 580].map((y) => [line(`M30 ${y}Q520 ${y + 34} 1010 ${y}`, 7, { color: "#B79BD0" }), [30, 1010].map((x) => circle(x, y, 12, { color: beam, light: 3 }))]),
    once(porthole(1752, 318)),
    floor(0, 936, 1920, 150, { color: fourTones("#F6E3D2", "#E4C4AC", "#C39C8C", "#8B6A72") }),
    [[420, 990, colors.red], [700, 1036, colors.blue], [980, 1000, colors.saffron], [140, 1030, colors.green], [1480, 1030, colors.violet]].map(([x, y, color]) => [ellipse(x, y, 40, 9, { fill: color.base, opacity: 0.55 }), ellipse(x + 58, y + 9, 13, 4, { fill: color.base, opacity: 0.5 })]),
  ]),
  easel: sprite(560, 900, easel()),
  "jar": sprite(190, 250, jar()),
  beams: sprite(900, 900, [shape("M-210 -420H120L420 420H-60Z", { fill: gradient([[0, "#FFFBE2", 0.42], [1, "#FFFFFF", 0]]) })], { scale: 0.4, bleeds: true }),
  petal: sprite(46, 46, shape("M-16 8C-18 -12 0 -20 16 -14C18 4 4 18 -10 14Z", { color: fourTones("#FFE3EC", "#FFB6CC", "#F084AC", "#B84F84"), light: 2 })),
  sunray: sprite(60, 60, [circle(0, 0, 14, { color: colors.saffron, light: 3 }), [0, 45, 90, 135].map((turn) => group(line("M0 -26V-19M0.2 19V26", 5, { color: "#FFC23A" }), { turn }))]),
  leaf: sprite(60, 60, shape("M-20 12C-24 -12 -2 -26 22 -22C24 2 8 22 -12 18Z", { color: leaves.autumn, light: 3 })),
  flake: sprite(60, 60, [0, 60, 120].map((turn) => group(line("M0 -22L0.3 22M-7 -16L0 -9L7 -16M-7 16L0 9L7 16", 5, { color: "#FFFFFF" }), { turn }))),
};

/**
 * The keys become the ends of the picture names, as in bucket-pink and drop-pink. Both pictures
 * get the same tones, so a drop matches the bucket it goes with.
 */
const paints = { pink: leaves.blossom, green: leaves.fresh, orange: leaves.autumn, white: fourTones("#FFFFFF", "#F2F7FF", "#CFDDF2", "#8FA6CC") };
for (const [name, color] of Object.entries(paints)) {
  pictures[`bucket-${name}`] = sprite(140, 160, bucket(color));
  pictures[`drop-${name}`] = sprite(40, 40, circle(0, 0, 13, { color, light: 3 }));
}
// These are added to the same object, where a repeated key would replace the earlier picture
// without a word. In the gold frame the board is 24 smaller than the frame on every side, from 108
// to 84 across and from 112 to 88 upwards, and that leaves the golden rim.
Object.assign(pictures, {
  sheet: sprite(440, 560, sheet()),
  egg: sprite(300, 340, egg()),
  chick: sprite(170, 170, [contactShadow(3, 66, 50, 9), icon("front-facing-baby-chick", 0, 0, 140)]),
  "gold-frame": sprite(260, 290, [
    box(-108, -112, 216, 224, { corner: 26, color: colors.saffron, light: 12, shadow: 12 }),
    box(-84, -88, 168, 176, { corner: 12, color: fourTones("#FFFFFF", "#FFF8EA", "#EADBC6", "#A8907A"), light: -5 }),
  ]),
});

/**
 * Takes the place of both ground and crown in the sketches, so the hill and the tree stay pale.
 */
const paper = fourTones("#FFFFFF", "#F1EEF6", "#D9D3E4", "#A79DB8");
// Ten pictures for each season: a tree, a sketch, four paintings and four things.
for (const [name, season] of Object.entries(seasons)) {
  // The season gives the colours, and its name chooses the small extras, such as flowers or fallen
  // leaves. The sketch passes the same name and so keeps those extras in their own colours. For
  // winter, season.crown && paper stays null, so its sketch has the bare tree too.
  pictures[`tree-${name}`] = sprite(380, 440, canvas(name, season));
  // What is not painted yet: only small things tell the season.
  pictures[`sketch-${name}`] = sprite(380, 440, canvas(name, { sky: ["#FFFFFF", "#F6F3FA"], ground: paper, crown: season.crown && paper }));
  // The numbers start at 1 and follow the order of the list: painting-spring1 and thing-spring1
  // both show the nest. Another order would change what an existing name shows, on the banner as
  // well.
  season.things.forEach((thing, i) => {
    pictures[`painting-${name}${i + 1}`] = sprite(310, 310, painting(season, thing));
    // The sunglasses lie 32 lower than the rest, nearer to the shadow at 56.
    pictures[`thing-${name}${i + 1}`] = sprite(150, 150, [contactShadow(3, 56, 46, 8), icon(thing, 0, thing === "sunglasses" ? 32 : 0, 122)]);
  });
}

pictures.icon = sprite(150, 150, icon("artist-palette", 0, 0, 150), { bleeds: true });
// Must come after the loop, because it copies paintings and a tree that are made there. The tree
// follows the easel in the list so that it lies on it and not behind.
pictures.banner = banner(
  [
    copyOf(pictures["painting-spring1"], 110, 130, 190),
    copyOf(pictures["painting-winter1"], 120, 320, 180),
    copyOf(pictures.easel, 340, 250, 300),
    copyOf(pictures["tree-fall"], 340, 220, 196),
    mascot(560, 388, 250, { outfit: "Painter", face: "laughing" }),
  ],
  { behind: copyOf(pictures.attic, 330, 160, 980) },
);

export default pictures;

/** Painted along the foot of the wall, pale: things stand before it. */
function meadow() {
  const hues = [colors.red, colors.saffron, colors.violet, colors.turquoise];
  return group(
    Array.from({ length: 30 }, (_, i) => {
      // The heights look uneven but come out the same each time: 40, 69 and 60 for the first
      // three, and never more than 77. The last flower stands at 40 + 29 * 64 = 1896, just inside
      // the 1920 of the wall.
      const [x, high] = [40 + i * 64, 40 + ((i * 29) % 38)];
      return [
        line(`M${x} 936Q${x + 8} ${936 - high / 2} ${x} ${936 - high}`, 7, { color: leaves.fresh.base }),
        shape(`M${x} 930q-26 -8 -30 -34q26 4 30 34ZM${x} 930q26 -8 30 -34q-26 4 -30 34Z`, { fill: leaves.fresh.base }),
        shape(flowerOutline(x, 930 - high, 19, 5), { fill: hues[i % 4].base }),
        circle(x, 930 - high, 7, { fill: "#FFF6D8" }),
      ];
    }),
    { opacity: 0.42 },
  );
}

/** Round, and full of blossom. */
function porthole(x, y) {
  // Drawn larger than the hole, with square corners and blossoms that reach past the rim; the clip
  // below cuts it round.
  const view = [
    box(x - 110, y - 110, 220, 220, { fill: gradient(["#7CCBF2", "#DDF5F4"]) }),
    ellipse(x, y + 120, 170, 60, { fill: "#8CCB74" }),
    line(`M${x + 120} ${y + 60}Q${x + 40} ${y + 10} ${x - 60} ${y - 34}`, 13, { color: beam.deep }),
    [[-78, -44, 25], [-50, -70, 22], [-34, -28, 27], [-4, -52, 24], [16, -8, 28], [44, -38, 23], [62, 14, 28], [88, -12, 22]].map(([dx, dy, r]) => circle(x + dx, y + dy, r, { color: leaves.blossom, light: 5 })),
  ];
  // The wooden disc comes first. The view covers it out to 98 of its 118, and the 20 that remain
  // are the frame.
  return [
    circle(x, y, 118, { color: beam, light: 8, shadow: 6 }),
    group(view, { clip: circleOutline(x, y, 98) }),
  ];
}

function skylight() {
  // x is the left edge. Panes at 622 and 816, each 178 wide, leave 16 of wood at either side and
  // between them in the frame from 606 to 1010.
  const pane = (x) => box(x, 96, 178, 100, { corner: 12, fill: gradient(["#7FCFF2", "#D8F4FA"]), light: { depth: -7, rim: 0.3, shade: 0.4 } });
  return [box(606, 84, 404, 126, { corner: 22, color: beam, light: 8 }), pane(622), pane(816), glow(800, 140, 520, { color: "#FFFDEB", strength: 0.7 })];
}

function canvas(name, { sky, ground, crown }) {
  const outline = boxOutline(-180, -210, 360, 420, 10);
  // Its foot is at 0 and it grows upwards. It is drawn 1.2 times as large with its foot at 130, so
  // the top comes to 130 - 230 * 1.2 = -146, just where the middle patch of snow lies. The patches
  // are placed on the canvas itself, so they have to be moved by hand if the tree changes.
  const bare = "M-12 0Q-8 -70 -14 -120L-70 -190L-56 -200L-10 -150L-6 -230H8L12 -150L60 -206L72 -194L18 -110Q10 -60 16 0Z";
  // Without a crown the bare tree is drawn, with patches in the colour of the ground. Of the last
  // four entries one at most draws something; the others are false. The hill runs from -200 to
  // 200, past the canvas edge at 180, and the clip cuts off its ends.
  return group(
    [
      box(-180, -210, 360, 420, { fill: gradient(sky) }),
      hill([90, 60, 84], 230, { left: -200, right: 200, color: ground }),
      crown
        ? tree(0, 130, 1.55, { color: crown, shadow: false })
        : [shape(bare, { color: fourTones("#C99A86", "#936A68", "#664A58", "#453248"), light: 6, at: [0, 130], scale: 1.2 }), [[-62, -102], [0, -146], [66, -108]].map(([x, y]) => ellipse(x, y, 34, 11, { color: ground, light: 4 }))],
      name === "spring" && [[-130, 150], [-84, 176], [90, 160], [136, 182]].map(([x, y], i) => shape(flowerOutline(x, y, 13, 5), { fill: ["#FF9CC0", "#FFFFFF", "#FFD95F", "#C4A8FF"][i] })),
      name === "summer" && [circle(112, -140, 38, { color: colors.saffron, light: 5 }), grass(-120, 170, 1), grass(120, 180, 1.1)],
      name === "fall" && [[-120, 160, 20], [-60, 184, -40], [70, 170, 60], [130, 186, 10]].map(([x, y, turn]) => group(shape("M-16 8C-18 -10 0 -20 18 -16C18 2 6 16 -10 14Z", { color: leaves.autumn, light: 2 }), { at: [x, y], turn })),
      name === "winter" && [[-130, -150], [-60, -80], [80, -160], [136, -60], [-140, 20], [120, 40]].map(([x, y]) => circle(x, y, 7, { fill: "#FFFFFF" })),
    ],
    { clip: outline },
  );
}

function painting({ sky, ground, frame }, thing) {
  // The opening lies 22 inside the frame on all four sides. The hill reaches 130 to each side and
  // needs this clip, or it would spill over the frame at 112.
  const inner = boxOutline(-112, -70, 224, 180, 8);
  // The cord runs up to a peg at -140. With its middle at 370 or 720 the painting has that peg at
  // 230 or 580, the heights at which the two long cords of the attic are fastened. Whoever moves
  // one must move the other.
  return [
    line("M-70 -84L0 -140L70 -84", 6, { color: "#B79BD0" }),
    circle(0, -140, 9, { color: beam, light: 3 }),
    box(-134, -92, 268, 224, { corner: 20, color: frame, light: 9, shadow: 12 }),
    group([box(-112, -70, 224, 180, { fill: gradient(sky) }), hill([74, 58, 70], 120, { left: -130, right: 130, color: ground }), icon(thing, 0, 22, 140)], { clip: inner }),
  ];
}

function easel() {
  // The lavender board fits the canvas that is laid on it. With the easel at 560 and the canvas at
  // 470, the canvas reaches from -300 to 120 here, and the board from -326 to 144, so a rim of
  // about 25 shows. The ledge begins at 140, below the canvas.
  return [
    contactShadow(0, 420, 230, 18, { opacity: 0.35 }),
    shape("M-150 -40L-230 420H-196L-116 -40Z", { color: beam, light: 7 }),
    shape("M150 -40L230 420H196L116 -40Z", { color: beam, light: 7 }),
    box(-17, -440, 34, 800, { corner: 12, color: beam, light: 8 }),
    box(-206, -326, 412, 470, { corner: 18, color: lavender, light: 10, shadow: 14 }),
    box(-250, 140, 500, 40, { corner: 18, color: beam, light: 8 }),
  ];
}

/** Hangs by its handle. */
function bucket(color) {
  // The handle comes first, so that the bucket and its paint cover the ends. Its curve rises to
  // -63, halfway between the ends at -30 and the control point at -96. The paint is a little wider
  // than the opening, 55 against 54, and hides the edge.
  return [
    line("M-40 -30Q0 -96 40 -30", 6, { color: "#8B7AA0" }),
    shape("M-54 -34H54L42 62Q40 72 28 72H-28Q-40 72 -42 62Z", { color: fourTones("#FFFFFF", "#E9E2F2", "#C2B6D6", "#8574A0"), light: 9 }),
    ellipse(0, -34, 55, 17, { color, light: 5 }),
    shape("M-50 -30Q0 -14 50 -30L48 -8Q42 6 34 -6Q26 -14 20 4Q12 30 4 6Q-4 -10 -14 0Q-26 16 -34 -2Q-40 -10 -48 -8Z", { color, light: 5 }),
  ];
}

/** Somebody stands below it and believes that nobody sees him. */
function sheet() {
  const cloth = fourTones("#FFFFFF", "#F4F1FB", "#D3CCE6", "#9A8EB8");
  // The hem is one curve, and each T after it mirrors the one before: the arcs swing by turns up
  // to 229 and down to 259. A change to the first control point, 140 214, therefore changes the
  // whole hem.
  return [
    contactShadow(0, 250, 170, 16),
    shape("M-176 244C-190 60 -170 -60 -140 -140C-110 -220 -50 -252 0 -252C50 -252 110 -220 140 -140C170 -60 190 60 176 244Q140 214 106 244T34 244T-38 244T-108 244T-176 244Z", { color: cloth, light: 20 }),
    [[-96, -60, -110, 190], [-34, 60, -40, 220], [60, 20, 62, 214], [112, -40, 124, 180]].map(([x1, y1, x2, y2]) => line(`M${x1} ${y1}Q${x1 - 12} ${(y1 + y2) / 2} ${x2} ${y2}`, 9, { color: cloth.deep, opacity: 0.7 })),
    [-46, 46].map((x) => [ellipse(x, -120, 21, 27, { fill: "#3A3358" }), circle(x - 7, -130, 7, { fill: "#FFFFFF" })]),
    [[80, 110, colors.red], [-90, 60, colors.saffron], [20, 170, colors.blue]].map(([x, y, color]) => [circle(x, y, 20, { fill: color.base, opacity: 0.8 }), circle(x + 24, y + 14, 8, { fill: color.base, opacity: 0.8 })]),
  ];
}

/** Painted for the New Year. */
function egg() {
  // Used twice, to fill the egg and to clip its pattern. The bands and the zigzag reach 120 to
  // each side, past the shell at 112, and so they end exactly at its edge. The shine is drawn
  // last, outside the clip.
  const shell = "M0 -140C66 -140 112 -30 112 34C112 102 62 142 0 142S-112 102 -112 34C-112 -30 -66 -140 0 -140Z";
  return [
    contactShadow(0, 140, 90, 12),
    shape(shell, { color: colors.cream, light: 18 }),
    group(
      [
        box(-120, -70, 240, 34, { fill: colors.red.base, opacity: 0.85 }),
        box(-120, 70, 240, 34, { fill: colors.blue.base, opacity: 0.85 }),
        line("M-120 10L-80 -18L-40 10L0 -18L40 10L80 -18L120 10", 13, { color: colors.green.base }),
        [-80, -40, 0, 40, 80].map((x) => circle(x, 42, 10, { fill: colors.saffron.base })),
      ],
      { clip: shell },
    ),
    ellipse(-50, -60, 18, 34, { fill: "#FFFFFF", opacity: 0.6, blur: 3, turn: 24 }),
  ];
}

function jar() {
  // The brushes are cut off at 30, below the top of the jar at 10, and the jar is drawn after
  // them. So they seem to stand in it, and the cut is hidden.
  return [
    contactShadow(4, 108, 62, 10),
    group([icon("paintbrush", -24, -50, 130, { turn: 110 }), icon("paintbrush", 22, -44, 130, { turn: 150 })], { clip: boxOutline(-100, -140, 200, 170) }),
    shape("M-56 10H56L48 96Q46 106 34 106H-34Q-46 106 -48 96Z", { color: lavender, light: 10 }),
    box(-62, 0, 124, 24, { corner: 11, color: plaster, light: 5 }),
    [[-24, 52, colors.red], [6, 66, colors.saffron], [28, 46, colors.blue]].map(([x, y, color]) => circle(x, y, 10, { fill: color.base, opacity: 0.8 })),
  ];
}
