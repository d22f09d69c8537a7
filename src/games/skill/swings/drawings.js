// A playground at the blue hour: five swings, a sandpit in the light of a lamp, and one swing that hangs on the moon.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   playground          960, 540     everything that stands still
//   seat                hangs from 170, 360, 550, 740 and 930 at the height of 240
//   moon                1500, 424    its swing hangs from its middle
//   mould-SHAPE         140 wide and high, as it sits on a seat and as it lies in the sand
//   sand-SHAPE          what comes out of the sand; the mould's middle is its middle
import {
  backdrop,
  banner,
  box,
  boxOutline,
  bush,
  circle,
  circleOutline,
  colors,
  contactShadow,
  copyOf,
  diamondOutline,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  heartOutline,
  hill,
  icon,
  line,
  mascot,
  once,
  roundedPolygon,
  shape,
  sprite,
  starOutline,
  tree,
} from "#art";

/**
 * Builds the pictures of the swings once, while the module loads, and exports them as one object
 * keyed by name. Palettes and mould outlines stand first: the drawing functions further down are
 * hoisted, but the constants they read are not, and one moved below its first use would throw. The
 * literal holds the single pictures, the loop adds three for each mould, and the banner comes last
 * because it copies finished ones. Within a picture the order of the list is depth, so what comes
 * later lies in front. The sprites are drawn around 0, 0, while the playground counts from its
 * upper left corner.
 */
const sand = fourTones("#FFEFC4", "#F5D08C", "#D9A25F", "#9C6440");
const wetSand = fourTones("#E9BE7C", "#C98F55", "#A56D45", "#6E4436");
const night = { far: fourTones("#7FB3B4", "#4F8796", "#376A80", "#1F4560"), near: fourTones("#5E9A8C", "#35706F", "#245560", "#15344A") };
const post = fourTones("#FFB49A", "#F0705A", "#C4485A", "#7E2C4E");
const moonlight = fourTones("#FFFDEB", "#FFF0B8", "#F4D083", "#B98A5C");
const rope = "#F3DDB0";

/**
 * Two half arcs, from the left end to the right and back, because an SVG arc that ends where it
 * starts draws nothing. With r = 72 the oval mould asks for 79.2 across and 50.4 down, both
 * measured from the middle.
 */
const ovalOutline = (across, down) => `M${-across} 0A${across} ${down} 0 1 1 ${across} 0A${across} ${down} 0 1 1 ${-across} 0Z`;

// Every shape has its own colour; r is half its size.
const moulds = {
  circle: [fourTones("#FFC3DA", "#FF79A8", "#DA4C8A", "#8E2C63"), (r) => circleOutline(0, 0, r)],
  square: [colors.green, (r) => boxOutline(-r * 0.9, -r * 0.9, r * 1.8, r * 1.8, r * 0.26)],
  triangle: [colors.turquoise, (r) => roundedPolygon([[0, -r * 1.1], [r * 1.12, r * 0.86], [-r * 1.12, r * 0.86]], r * 0.34)],
  star: [colors.saffron, (r) => starOutline(0, r * 0.05, r * 1.1)],
  heart: [colors.red, (r) => heartOutline(0, 0, r * 1.02)],
  oval: [fourTones("#FFCF96", "#FF9445", "#DE6A2C", "#92411C"), (r) => ovalOutline(r * 1.1, r * 0.7)],
  diamond: [colors.violet, (r) => roundedPolygon([[0, -r * 1.12], [r * 0.86, 0], [0, r * 1.12], [-r * 0.86, 0]], r * 0.28)],
  flower: [colors.blue, (r) => flowerOutline(0, 0, r * 1.04, 6)],
};

/**
 * The sleeping and the waking moon share size and scale, so one can replace the other without a
 * jump. At 0.9 the disc's radius of 112 becomes 100.8, which leaves about 19 to each edge.
 */
const pictures = {
  playground: backdrop(playground()),
  seat: sprite(230, 390, seat()),
  "moon-seat": sprite(170, 470, [
    line("M-8 -225L-58 196M8 -225L58 196", 8, { color: rope, light: 2 }),
    box(-72, 186, 144, 26, { corner: 13, color: post, light: 5 }),
  ]),
  moon: sprite(240, 240, group(moon(false), { scale: 0.9 })),
  "moon-awake": sprite(240, 240, group(moon(true), { scale: 0.9 })),
  grain: sprite(40, 40, circle(0, 0, 15, { color: sand, light: 3 })),
};
// The keys of moulds decide the names: circle yields mould-circle, print-circle and sand-circle. A
// new shape also needs an entry of the same name in friends(), or the last of the three gets
// undefined to draw.
for (const [name, [color, outline]] of Object.entries(moulds)) {
  pictures[`mould-${name}`] = sprite(190, 190, mould(color, outline));
  // The mould's own outline at the mould's own sizes, 72 and 50, so that a mould laid on the same
  // middle covers its print exactly.
  pictures[`print-${name}`] = sprite(190, 190, [
    shape(outline(72), { fill: wetSand.deep, light: { depth: -9, rim: 0.5, shade: 0.7, tint: wetSand.edge } }),
    shape(outline(50), { fill: wetSand.base, opacity: 0.55 }),
  ]);
  // Larger than the mould's 190, since limbs reach past the body: the turtle's head ends at 96 +
  // 36 = 132 and the kite's tail at 142, beyond 95 but within 150.
  pictures[`sand-${name}`] = sprite(300, 300, friends()[name]);
}
// The remainders strew the grains without chance: grain 3 lands at 111 % 90 - 45 = -24 and 159 %
// 90 - 45 = 24. Even in a corner, about 64 from the middle, a grain of radius 5 stays within the
// disc of 72.
pictures["mould-back"] = sprite(190, 190, [circle(0, 0, 72, { color: fourTones("#C9D6F2", "#8FA3D6", "#6478B4", "#3F4F86"), light: 9, shadow: 5 }), Array.from({ length: 16 }, (_, i) => circle(((i * 37) % 90) - 45, ((i * 53) % 90) - 45, 3 + (i % 3), { fill: sand.light, opacity: 0.8 }))]);
pictures.crab = sprite(220, 190, icon("crab", 0, 0, 165, { shadow: 5 }));
pictures.cap = sprite(150, 120, icon("billed-cap", 0, 0, 110, { shadow: 4 }));
pictures.icon = sprite(150, 150, [
  circle(0, -18, 46, { color: moonlight, light: 8 }),
  line("M-34 -62V40M34 -62V40", 7, { color: "#B9814F" }),
  box(-50, 36, 100, 20, { corner: 10, color: post, light: 4 }),
]);
// Must follow the loop, which makes mould-heart and sand-circle. The heart is listed after the
// seat that carries it, and the moon after the ropes, so that it lies over their upper ends.
pictures.banner = banner(
  [
    copyOf(pictures["moon-seat"], 330, 212, 120),
    copyOf(pictures["mould-heart"], 330, 320, 104),
    copyOf(pictures["moon-awake"], 330, 96, 196),
    copyOf(pictures["sand-circle"], 150, 318, 220),
    mascot(530, 384, 260, { face: "laughing" }),
  ],
  { behind: copyOf(pictures.playground, 104, 200, 1100) },
);

export default pictures;

/**
 * The numbers are fixed or follow from an index, so each build gives the same scene. Of the moon
 * only the two glows at 1500, 424 are painted here, for the moon is a picture of its own; if it
 * moves, they must move too.
 */
function playground() {
  // The square of i keeps the heights from rising in even steps. Star 2 gets x = 2373.4 - 1920 =
  // 453.4 and y = 16 + 330 = 346.
  const stars = Array.from({ length: 46 }, (_, i) => {
    // The golden angle leaves no rows.
    const [x, y] = [(i * 1186.7) % 1920, 16 + ((i * i * 37 + i * 91) % 440)];
    return circle(x, y, 1.6 + (i % 3), { fill: "#FFF7D6", opacity: 0.4 + (i % 4) * 0.15 });
  });
  const bulbs = Array.from({ length: 9 }, (_, i) => {
    // The row runs from 122 to 978, inside the beam's 40 to 1060 in swingFrame(). An even bulb
    // begins at 240 and overlaps the beam's lower edge at 244; the odd ones hang 9 lower.
    const [x, y] = [122 + i * 107, 250 + (i % 2) * 9];
    return [glow(x, y, 40, { color: "#FFE9A0", strength: 0.75 }), circle(x, y, 10, { fill: "#FFF3B4", light: 2 })];
  });
  // From back to front. The bulbs, for one, must follow the frame, or its beam would cover their
  // tops.
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#143656", "#23607A", "#4F9A9C", "#F3CF98", "#F7B77C"], [0, 0], [0, 0.72]) }),
    stars,
    glow(1500, 424, 800, { color: "#FFF0B8", strength: 0.26 }),
    glow(1500, 424, 300, { color: "#FFF6D0", strength: 0.5 }),
    hill([610, 560, 600, 540, 590, 550, 600], 900, { color: night.far }),
    [90, 250, 430, 640, 820, 1010, 1180, 1740, 1880].map((x, i) => tree(x, 690 - (i % 3) * 12, 0.72 + (i % 3) * 0.12, { color: night.near, shadow: false })),
    hill([700, 680, 690, 676, 690, 684, 700], 1080, { color: fourTones("#A9CF86", "#5E9E74", "#3A7568", "#1F4C52") }),
    once(slide()),
    bush(1130, 742, 0.9, { color: fourTones("#8CC58A", "#4C8F76", "#2F6A68", "#1B4450"), flowers: "#FFE3A6" }),
    bush(1330, 730, 0.7, { color: fourTones("#8CC58A", "#4C8F76", "#2F6A68", "#1B4450"), flowers: "#FFC0CF" }),
    hill([800, 780, 792, 780, 800, 790], 1080, { color: fourTones("#C3DE8C", "#7DB277", "#4A8468", "#24544F") }),
    once(swingFrame()),
    once(bulbs),
    once(sandpit()),
  ];
}

/**
 * Drawn with its feet near y = 0, so that `at` is the spot where it stands. Scaled by 0.86, the
 * chute's end at -132 comes to lie about 114 left of 1716.
 */
function slide() {
  const steel = fourTones("#D9F1F2", "#93C6CF", "#5B93A6", "#2F5C78");
  return group(
    [
      contactShadow(20, 4, 190, 16),
      line("M112 0V-196M166 0V-196M112 -50H166M112 -100H166M112 -150H166", 12, { color: "#C4485A" }),
      shape("M176 -214Q120 -216 80 -150Q10 -30 -130 -22L-132 6Q30 4 108 -126Q132 -170 176 -176Z", { color: steel, light: 8 }),
      line("M176 -216Q120 -220 78 -152Q8 -34 -130 -26", 9, { color: "#F0705A" }),
      box(96, -256, 90, 44, { corner: 14, color: post, light: 5 }),
    ],
    { at: [1716, 764], scale: 0.86 },
  );
}

/**
 * The five middles are where the seats hang, and the hooks 70 to either side match the ropes in
 * seat(): change one and the other must follow. The legs start at 232, behind the beam from 210 to
 * 244, which hides the joint.
 */
function swingFrame() {
  // Takes the x of the top and the x of the foot: 70 and 20 make a leg that leans out to the left.
  const leg = (from, to) => line(`M${from} 232L${to} 742`, 26, { color: gradient([post.light, post.base, post.deep], [0, 0], [1, 0]) });
  return [
    [[70, 20], [70, 128], [1030, 976], [1030, 1082]].map(([from, to]) => [contactShadow(to, 744, 34, 9), leg(from, to)]),
    box(40, 210, 1020, 34, { corner: 17, color: post, light: 7, shadow: 8 }),
    [170, 360, 550, 740, 930].map((x) => [x - 70, x + 70].map((at) => box(at - 10, 204, 20, 46, { corner: 9, color: colors.stone, light: 4 }))),
  ];
}

/**
 * inner serves twice, as the shape of the sand and as the clip for what is strewn on it. Heaps and
 * tools come after the clipped group and are not cut; the bucket stands outside, from 1018 on,
 * where the wood ends at 1008.
 */
function sandpit() {
  const wood = fourTones("#F2BE84", "#C98752", "#985D46", "#5C3540");
  const rim = boxOutline(92, 784, 916, 264, 120);
  const inner = boxOutline(126, 808, 848, 208, 96);
  return [
    ellipse(550, 1040, 480, 30, { fill: "#1B3A46", opacity: 0.4, blur: 14 }),
    shape(rim, { color: wood, light: 12 }),
    shape(inner, { fill: gradient(["#E3B173", "#F6D596", "#FFE4AC"]), light: { depth: -14, rim: 0.25, shade: 0.5, tint: "#7A4A3C" } }),
    glow(550, 900, 420, { color: "#FFF3C4", strength: 0.45 }),
    // Soft hollows and grains: nobody takes it for a board.
    group(
      [
        [[300, 880, 130], [520, 976, 170], [760, 872, 150], [880, 980, 90]].map(([x, y, r]) => [
          ellipse(x, y, r, r * 0.2, { fill: "#C98F55", opacity: 0.3, blur: 10 }),
          ellipse(x, y + r * 0.15, r * 0.9, r * 0.14, { fill: "#FFF6D8", opacity: 0.75, blur: 8 }),
        ]),
        Array.from({ length: 420 }, (_, i) => {
          // Taking 2i for x and 2i + 1 for y gives each grain a pair of its own. They fill the
          // whole box from 130 to 970 and 810 to 1014, so the clip has to cut those in the rounded
          // corners.
          const [x, y] = [scattered(i * 2) * 840 + 130, scattered(i * 2 + 1) * 204 + 810];
          // A remainder of 0 counts as false, so a third of the grains, 140 of 420, are white and
          // strong, the others brown and faint.
          return circle(x, y, 1.6 + scattered(i + 7) * 2, { fill: i % 3 ? "#B97F4A" : "#FFFFFF", opacity: i % 3 ? 0.38 : 0.7 });
        }),
      ],
      { clip: inner },
    ),
    heap(226, 906, 0.84),
    heap(884, 906, 0.74),
    shovel(),
    bucket(),
  ];
}

/** Between 0 and 1, always the same for the same number. */
function scattered(number) {
  // The large factor blows up small differences of the sine, so that neighbouring numbers end in
  // fractions that look unrelated.
  const value = Math.sin(number * 127.1 + 11.7) * 43758.5453;
  // Floor rather than cutting off the digits, since the sine can be negative: -3.25 gives -3.25 +
  // 4 = 0.75 and not -0.25.
  return value - Math.floor(value);
}

/**
 * One outline is both mound and clip. The grains are strewn over a box, but the mound narrows
 * towards the top, and without the clip some would float beside it. They depend on i alone, so
 * both heaps carry the same grains and differ in place and scale.
 */
function heap(x, y, scale) {
  const outline = "M-92 30Q-70 8 -44 -16Q-24 -48 4 -46Q30 -44 46 -14Q72 6 92 30Q40 46 0 44Q-50 46 -92 30Z";
  return group(
    [
      ellipse(0, 34, 104, 16, { fill: "#A56D45", opacity: 0.4, blur: 8 }),
      shape(outline, { color: sand, light: 12 }),
      group(Array.from({ length: 46 }, (_, i) => circle(scattered(i + 50) * 170 - 85, scattered(i + 90) * 84 - 44, 2.4, { fill: i % 2 ? "#B97F4A" : "#FFFFFF", opacity: 0.5 })), { clip: outline }),
    ],
    { at: [x, y], scale },
  );
}

/** Stuck into the sand where nobody will sit. */
function shovel() {
  // The oval of sand must stay last: its middle is at y = 14, just where the blade ends, so it
  // hides the lower edge and the blade seems to go in.
  return group(
    [
      box(-6, -96, 12, 84, { corner: 6, color: colors.wood }),
      box(-22, -108, 44, 15, { corner: 7, color: colors.red, light: 4 }),
      shape("M-24 -22H24L20 8Q0 20 -20 8Z", { color: colors.red, light: 6 }),
      ellipse(0, 14, 38, 11, { color: sand, light: 4 }),
    ],
    { at: [712, 880], turn: 12 },
  );
}

function bucket() {
  // The rim, from -56 to -36, comes after handle and body because it hides the handle's ends at
  // -46 and the body's upper edge.
  return group(
    [
      contactShadow(6, 58, 50, 10),
      line("M-40 -46Q0 -112 40 -46", 7, { color: "#FFF5E2" }),
      shape("M-46 -46H46L36 52Q0 64 -36 52Z", { color: colors.turquoise, light: 7 }),
      box(-52, -56, 104, 20, { corner: 10, color: colors.cream, light: 4 }),
      shape(starOutline(0, 6, 20), { fill: "#FFD65A" }),
    ],
    { at: [1070, 966] },
  );
}

/** Its ropes begin at the top of the picture. */
function seat() {
  // The ropes end at 150, behind the board from 140 to 170. Their distance of 70 from the middle
  // must match the hooks in swingFrame().
  return [
    line("M-70 -186V150M70 -186V150", 9, { color: rope, light: 2 }),
    box(-86, 140, 172, 30, { corner: 15, color: colors.wood, light: 6, shadow: 5 }),
    [-70, 70].map((x) => circle(x, 155, 8, { fill: "#8E5436" })),
  ];
}

/**
 * Only eyes and mouth depend on isAwake; disc, spots and cheeks stay in place, so exchanging the
 * two pictures changes nothing but the expression.
 */
function moon(isAwake) {
  // Both kinds are centred on x: asleep, eye(-34) draws a lid from -49 to -19. The glint sits 4 to
  // the right in either open eye, so the eyes are not mirror images.
  const eye = (x) =>
    isAwake
      ? [ellipse(x, -8, 11, 15, { fill: "#6B4A5E" }), circle(x + 4, -14, 4.5, { fill: "#FFFFFF" })]
      : line(`M${x - 15} -8q15 13 30 0`, 7, { color: "#8A6470" });
  return [
    circle(0, 0, 112, { color: moonlight, light: 18 }),
    [[-56, -50, 20], [62, -44, 13], [-68, 34, 11], [48, 64, 17], [6, -78, 9]].map(([x, y, r]) => circle(x, y, r, { fill: "#EFCB87", opacity: 0.55, light: -4 })),
    eye(-34),
    eye(34),
    [-58, 58].map((x) => ellipse(x, 18, 16, 10, { fill: "#F7A58C", opacity: 0.6, blur: 4 })),
    isAwake ? shape("M-24 20Q0 30 24 20Q20 52 0 52Q-20 52 -24 20Z", { fill: "#A94A5E" }) : line("M-16 24q16 13 32 0", 7, { color: "#8A6470" }),
  ];
}

/** A mould as children have them: a coloured rim, a hollow, and a little light on it. */
function mould(color, outline) {
  // outline takes half the size and is asked three times, which keeps the shape alike at each
  // step: the circle's rim is 72 - 50 = 22 wide, and the base tone returns at 40 on the floor of
  // the hollow.
  return [
    shape(outline(72), { color, light: 10, shadow: 7 }),
    shape(outline(50), { fill: color.deep, light: { depth: -7, rim: 0.5, shade: 0.5, tint: color.edge } }),
    shape(outline(40), { fill: color.base, opacity: 0.55 }),
    ellipse(-26, -34, 20, 8, { fill: "#FFFFFF", opacity: 0.5, blur: 3, turn: -32 }),
  ];
}

/** Whoever was in the sand: each shape is somebody. */
function friends() {
  // The outline at 72, as in the mould and its print, so the figure fits both. A name that is no
  // key of moulds throws here.
  const body = (name) => shape(moulds[name][1](72), { color: sand, light: 12, shadow: 7 });
  const part = (outline) => shape(outline, { color: fourTones("#FBE0A8", "#E6B873", "#C48C52", "#8A5638"), light: 7 });
  const dots = (places, r = 6) => places.map(([x, y]) => circle(x, y, r, { fill: "#C98F55", opacity: 0.75 }));
  // Moved and scaled as one group, so the features keep their proportions: face(0, 18, 0.95) puts
  // the eyes at 19 to either side and y = 12.3. Turtle, owl and fish have eyes of their own
  // instead.
  const face = (x = 0, y = 0, size = 1) =>
    group(
      [
        [-20, 20].map((side) => [ellipse(side, -6, 8, 11, { fill: "#5A3A3C" }), circle(side + 3, -10, 3.4, { fill: "#FFFFFF" })]),
        [-36, 36].map((side) => ellipse(side, 10, 10, 6, { fill: "#F08A6A", opacity: 0.65, blur: 2 })),
        shape("M-14 8Q0 14 14 8Q12 28 0 28Q-12 28 -14 8Z", { fill: "#A94A4E" }),
      ],
      { at: [x, y], scale: size },
    );
  // What is listed before body() seems to grow out of it: the battlements reach from -92 to -48,
  // and the castle's body, whose top is at -64.8, hides their lower part. Whatever lies on the
  // body must follow it. For the owl's wings, side is -1 or 1 and mirrors a single path.
  return {
    // A turtle, a castle, a dragon, a starfish, an owl, a fish, a kite and a lion.
    circle: [
      [[-62, 56, -30], [62, 56, 30], [-70, -34, 40], [58, -52, -40]].map(([x, y, turn]) => ellipse(x, y, 25, 18, { color: sand, light: 5, turn })),
      circle(96, -8, 36, { color: sand, light: 8 }),
      [[88, -14], [108, -14]].map(([x, y]) => circle(x, y, 5.5, { fill: "#5A3A3C" })),
      line("M90 6q10 9 20 0", 5, { color: "#A94A4E" }),
      body("circle"),
      [[0, 0, 22], [-38, -22, 13], [30, -36, 13], [36, 24, 13], [-20, 42, 13]].map(([x, y, r]) => circle(x, y, r, { fill: "#D9A25F", light: -3 })),
    ],
    square: [
      line("M0 -70V-138", 6, { color: "#8E5436" }),
      shape("M2 -138L52 -122L2 -104Z", { color: colors.red, light: 3 }),
      [-48, 0, 48].map((x) => box(x - 17, -92, 34, 44, { corner: 7, color: sand, light: 5 })),
      body("square"),
      face(0, -14),
      shape("M-16 66V46A16 16 0 0 1 16 46V66Z", { fill: "#A56D45", light: -4 }),
    ],
    triangle: [
      part("M54 30Q120 44 118 -22Q140 30 112 62Q88 82 40 62Z"),
      [[-46, -24, -52], [-26, -62, -44], [34, -40, 52], [54, 0, 60]].map(([x, y, turn]) => group(part("M-14 12L0 -20L14 12Z"), { at: [x, y], turn })),
      [-36, 36].map((x) => ellipse(x, 66, 25, 15, { color: sand, light: 5 })),
      body("triangle"),
      face(0, 18, 0.95),
    ],
    star: [body("star"), dots([[0, -52], [50, -14], [-50, -14], [32, 46], [-32, 46]]), face(0, 2, 0.95)],
    heart: [
      [-1, 1].map((side) => part(`M${side * 54} -30Q${side * 124} -20 ${side * 104} 44Q${side * 84} 30 ${side * 44} 34Z`)),
      [-20, 20].map((x) => ellipse(x, 72, 16, 9, { fill: "#F78F22", light: 3 })),
      body("heart"),
      [-26, 26].map((x) => [circle(x, -18, 24, { fill: "#FFF8E2", light: 4 }), circle(x, -16, 11, { fill: "#5A3A3C" }), circle(x + 4, -21, 4, { fill: "#FFFFFF" })]),
      shape("M-10 0H10L0 18Z", { fill: "#F78F22", light: 2 }),
    ],
    oval: [
      part("M-64 0L-122 -44Q-108 0 -122 44Z"),
      part("M-20 -44Q6 -88 42 -62L30 -34Z"),
      body("oval"),
      [-34, -14, 6].map((x) => line(`M${x} -22q-13 22 0 44`, 5, { color: "#C98F55", opacity: 0.7 })),
      circle(46, -10, 9, { fill: "#5A3A3C" }),
      circle(49, -14, 3.4, { fill: "#FFFFFF" }),
      line("M50 14q12 5 20 -5", 5, { color: "#A94A4E" }),
    ],
    diamond: [
      line("M0 76Q36 96 10 118T26 142", 5, { color: "#E6B873" }),
      [[24, 98, 30], [8, 122, -20]].map(([x, y, turn]) => group(shape("M-18 -10L0 0L-18 10ZM18 -10L0 0L18 10Z", { fill: "#F0705A" }), { at: [x, y], turn })),
      body("diamond"),
      line("M0 -66V-30M0 44V66M-50 0H-42M42 0H50", 5, { color: "#C98F55", opacity: 0.6 }),
      face(0, 0, 0.95),
    ],
    flower: [
      part("M-40 60Q-54 104 -20 106H24Q56 104 40 60Z"),
      line("M40 92Q92 96 90 46", 9, { color: "#E6B873" }),
      circle(90, 42, 15, { color: sand, light: 4 }),
      body("flower"),
      [-30, 30].map((x) => circle(x, -34, 13, { color: sand, light: 4 })),
      circle(0, 0, 45, { fill: "#FFF0C8", light: 5 }),
      face(0, -2, 0.86),
    ],
  };
}
