// Zumi's living room on a bright morning: apricot plaster with niches, and an old window whose coloured panes paint the
// floor. The room is 2400 wide; its furniture stands from 760 on, Zumi before the window.
import {
  archOutline,
  backdrop,
  box,
  circle,
  circleOutline,
  cloud,
  colors,
  contactShadow,
  cypress,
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
  shape,
  sprite,
  starOutline,
} from "#art";
import { furnish, giftBox } from "../furnish.js";
import { clock, framed, garland, honey, night, pomegranate, toy, turquoise, white, wood } from "../pieces.js";

const plaster = fourTones("#FFF4E2", "#FFE2C4", "#F7C39C", "#B97A62");
/**
 * orosi and paintedLight both index this list with a remainder of 5, so the floor repeats the
 * window's colours. With fewer colours some fills would be undefined, and a sixth would never be
 * picked.
 */
const glass = ["#E8495C", "#FFC23E", "#2FA7C9", "#3DB48B", "#7B67D6"];

/**
 * The builder calls in this table run while the module loads. The builders may stand further down
 * because function declarations are hoisted, but a constant they read must be set above this call.
 * bed gets its mark as a function to call with x, y and size, while clock gets a finished path.
 */
const { pictures, part } = furnish({
  room: "room_home",
  first: 101,
  shade: { silhouette: "#8A4A50", opacity: 0.2 },
  lanes: { Floor: [-4.1, 10.7, -2.05], Wall: [-3.6, 10.4, 2.65], HybridCustom: [-3.6, 10.3, -3.95] },
  free: { Floor: [0.35, 0.12], Wall: [0.5, 0.35], HybridCustom: [1.6, 0.5] },
  pieces: {
    bed: ["Floor", bed(turquoise, starOutline, honey), bed(pomegranate, heartOutline, white), bed(night, moon, honey)],
    korsi: ["Floor", korsi(pomegranate, honey, "red-apple"), korsi(turquoise, white, "tangerine"), korsi(honey, pomegranate, "watermelon")],
    bookcase: ["Floor", bookcase(wood, ["globe-showing-europe-africa", "nesting-dolls"]), bookcase(turquoise, ["t-rex", "drum"]), bookcase(white, ["robot", "rocket"])],
    plant: ["Floor", plant(pomegranate, "palm-tree"), plant(turquoise, "sunflower"), plant(honey, "cactus")],
    clock: ["Wall", clock(circleOutline(0, 0, 96), honey), clock(flowerOutline(0, 0, 112, 8), pomegranate), clock(heartOutline(0, 0, 104), turquoise)],
    painting: ["Wall", framed(wood, mountain()), framed(turquoise, sea()), framed(honey, [box(-120, -84, 240, 168, { fill: "#FFE3EC" }), icon("tulip", -50, 6, 130), icon("butterfly", 58, -18, 84)])],
    lanterns: ["Wall", garland([pomegranate, honey, turquoise], "lamp"), garland([honey, night, honey], "star"), garland([turquoise, white, pomegranate], "flag")],
    friend: ["HybridCustom", toy("teddy-bear", 190), toy("rabbit", 186), toy("elephant", 190)],
    toy: ["HybridCustom", toy("locomotive", 190), toy("racing-car", 196), toy("drum", 180)],
  },
});

// Later entries lie over earlier ones, so their order matters: the floor from y 740 covers the
// last 4 units of the white skirting, and the carpet hides the patches of light that reach under
// it. Wall and floor together make the height, 740 + 340 = 1080.
pictures.room = backdrop(
  [
    box(0, 0, 2400, 740, { fill: gradient([plaster.light, plaster.base, plaster.deep]) }),
    glow(380, 300, 1200, { color: "#FFF6CE", strength: 0.9 }),
    frieze(),
    [[990, 0], [1690, 0]].map(([x]) => pillar(x)),
    pillar(2330),
    orosi(390, 650),
    box(0, 700, 2400, 44, { color: white, light: 7 }),
    floor(),
    paintedLight(),
    carpet(),
  ],
  { size: [2400, 1080] },
);
// Object.assign replaces entries of the same name, so a gift box key called room would wipe out
// the backdrop set above.
Object.assign(pictures, giftBox(turquoise, honey));
// Unlike the bed, whose feet stand near y 0, the samovar is drawn around its origin, from y -141
// to 157, which fits the height of 330.
pictures.samovar = sprite(240, 330, samovar());
pictures.stool = sprite(220, 170, [contactShadow(0, 62, 92, 9), [-62, 62].map((x) => box(x - 9, -10, 18, 74, { corner: 8, color: wood, light: 4 })), box(-94, -44, 188, 44, { corner: 20, color: pomegranate, light: 9 })]);

export const texts = { "HomeFurniture.xml": part };
export default pictures;

/**
 * Thirty tiles at a step of 80 fill the 2400 exactly; a tile is 78 wide and starts 1 unit in,
 * leaving a joint of 2. Another step needs another count.
 */
function frieze() {
  const tile = (x, i) => [box(x, 0, 78, 66, { corner: 6, fill: i % 2 ? "#2BA9B0" : "#1E8FA6" }), shape(flowerOutline(x + 39, 33, 24, 8), { fill: i % 2 ? "#FFD463" : "#FFFFFF", opacity: 0.9 }), circle(x + 39, 33, 8, { fill: "#D9475E" })];
  return [Array.from({ length: 30 }, (_, i) => tile(i * 80 + 1, i)), box(0, 66, 2400, 14, { color: white, light: 4 }), box(0, 80, 2400, 10, { fill: "#8A5138", opacity: 0.14, blur: 4 })];
}

/**
 * x is the middle. The shaft starts at y 80, where the white band of the frieze ends, and its foot
 * at 702 reaches behind the skirting that begins at 700.
 */
function pillar(x) {
  return [box(x - 17, 80, 34, 622, { color: plaster, light: 6 }), box(x - 28, 80, 56, 26, { corner: 8, color: white, light: 5 }), box(x - 28, 676, 56, 26, { corner: 8, color: white, light: 5 })];
}

/** The window: five arched leaves of small coloured panes, the garden behind them. */
function orosi(x, ground) {
  // The steps of 106 and 58 below are fitted to this size: the sixth post ends at 549 of 560 and
  // the ninth cross bar at 537 of 540, so a new size needs new steps.
  const [width, height] = [560, 540];
  const opening = archOutline(x - width / 2, ground - height, width, height);
  const leaf = (i) => {
    const left = x - width / 2 + 16 + i * 106;
    const panes = [];
    for (let row = 0; row < 9; row++) {
      for (let column = 0; column < 2; column++) {
        // Rows 3 to 6 stay nearly clear so that the garden shows through, from 352 down to 125
        // above the ground.
        const isClear = row > 2 && row < 7;
        // One pane to the right moves the colour on by 1, even across leaves, and one row down by
        // 3, so coloured neighbours never match. Leaf 2, column 1, row 7 gives (4 + 1 + 21) % 5 =
        // 1, the second colour.
        panes.push(box(left + 5 + column * 48, ground - height + 14 + row * 58, 43, 53, { corner: 8, fill: isClear ? "#E9FBFF" : glass[(i * 2 + column + row * 3) % 5], opacity: isClear ? 0.24 : 0.86 }));
      }
    }
    return panes;
  };
  // The clipped group runs from far to near: garden, panes, then bars over the gaps between panes.
  // The clip keeps the straight posts inside the arch.
  return [
    shape(archOutline(x - width / 2 - 34, ground - height - 36, width + 68, height + 36), { color: white, light: 10, shadow: 8 }),
    shape(opening, { fill: gradient(["#8FDCF7", "#D6F6FF", "#F5FFE8"]) }),
    group(
      [
        cloud(x - 110, ground - 350, 0.7),
        cloud(x + 150, ground - 300, 0.55),
        hill([ground - 170, ground - 200, ground - 160, ground - 190], ground + 20, { color: colors.green }),
        [-180, -40, 130, 220].map((dx) => cypress(x + dx, ground - 60, 0.72)),
        [0, 1, 2, 3, 4].map(leaf),
        [0, 1, 2, 3, 4, 5].map((i) => box(x - width / 2 + 6 + i * 106, ground - height, 13, height, { color: wood, light: 3 })),
        Array.from({ length: 9 }, (_, row) => box(x - width / 2, ground - height + 67 + row * 58, width, 6, { fill: wood.deep })),
        [0, 1, 2, 3, 4].map((i) => box(x - width / 2 + 65 + i * 106, ground - height, 6, height, { fill: wood.deep })),
      ],
      { clip: opening },
    ),
    box(x - 330, ground - 6, 660, 38, { corner: 14, color: white, light: 7, shadow: 8 }),
  ];
}

/**
 * The plank lines fall at 776, 814, 876, 962 and 1072, each gap 24 wider than the last, which
 * gives depth. A sixth would fall at 1206, below the picture.
 */
function floor() {
  return [
    box(0, 740, 2400, 340, { fill: gradient(["#E7A36E", "#D08654", "#B96D47"]) }),
    Array.from({ length: 5 }, (_, i) => box(0, 776 + i * i * 12 + i * 26, 2400, 4, { fill: "#7C3F2E", opacity: 0.26 })),
    box(0, 740, 2400, 26, { fill: "#5B2D3A", opacity: 0.2, blur: 8 }),
  ];
}

/** What the sun and the coloured panes paint on the floor. */
function paintedLight() {
  const panes = Array.from({ length: 24 }, (_, i) => {
    const [column, row] = [i % 8, Math.floor(i / 8)];
    // Each row starts 62 further right, following the slant of the patches. For i = 13, column 5
    // and row 1 give x = 190 + 420 + 62 = 672 and y = 874.
    const [x, y] = [190 + column * 84 + row * 62, 790 + row * 84];
    return shape(`M${x} ${y}h70l46 70h-74Z`, { fill: glass[(column + row * 2) % 5], opacity: 0.42 });
  });
  return group(panes, { blur: 5 });
}

function carpet() {
  // A larger inset shrinks the trapezoid, sideways about twice as much as up and down, so the
  // borders look foreshortened. The top edge runs from 860 to 2250 at inset 0 and from 926.6 to
  // 2183.4 at inset 74.
  const form = (inset) => `M${860 + inset * 0.9} ${838 + inset * 0.42}H${2250 - inset * 0.9}L${2336 - inset * 1.1} ${1050 - inset * 0.46}H${774 + inset * 1.1}Z`;
  // The fringe starts 2 units above the carpet's lower edge at 1050 and is painted before it, so
  // no gap opens.
  const knots = Array.from({ length: 26 }, (_, i) => [line(`M${800 + i * 60} 1048l-4 22`, 5, { color: "#FFF1D2" })]);
  const medallion = (x, size) => [ellipse(x, 944, 150 * size, 50 * size, { fill: "#1E8FA6" }), ellipse(x, 944, 116 * size, 38 * size, { fill: "#FFE3B0" }), ellipse(x, 944, 78 * size, 25 * size, { fill: "#D33E58" }), ellipse(x, 944, 34 * size, 11 * size, { fill: "#FFD463" })];
  return [
    shape(form(0), { fill: "#5B2038", opacity: 0.35, blur: 10, at: [4, 12] }),
    knots,
    shape(form(0), { color: pomegranate, light: 5 }),
    shape(form(26), { fill: "#FFE3B0" }),
    shape(form(36), { fill: "#1E8FA6" }),
    Array.from({ length: 22 }, (_, i) => [876, 1016].map((y, row) => shape(flowerOutline(926 + i * 60 - row * 10, y, 9, 4), { fill: "#FFE3B0" }))),
    shape(form(74), { fill: gradient(["#E4526A", "#C7304F"]) }),
    medallion(1555, 1.25),
    [1180, 1930].map((x) => medallion(x, 0.7)),
  ];
}

/**
 * Neighbouring parts overlap so that no crack shows: the stem reaches down to 128 while the base
 * starts at 118. One path, mirrored by side, gives both handles.
 */
function samovar() {
  return [
    contactShadow(0, 148, 66, 9),
    box(-46, 118, 92, 28, { corner: 12, color: honey, light: 6 }),
    box(-22, 84, 44, 44, { corner: 8, color: honey, light: 5 }),
    shape("M-70 -60Q-92 40 -34 92H34Q92 40 70 -60Z", { color: honey, light: 16 }),
    [-1, 1].map((side) => line(`M${side * 74} -30Q${side * 112} -18 ${side * 84} 22`, 11, { color: wood.deep })),
    box(-78, -76, 156, 24, { corner: 12, color: honey, light: 6 }),
    shape("M10 52h34q10 0 10 10v22h-16v-14H10Z", { color: honey, light: 3 }),
    shape("M-44 -78Q-50 -122 0 -126Q50 -122 44 -78Z", { color: white, light: 8 }),
    line("M46 -104Q74 -112 72 -86", 8, { color: white.deep }),
    shape(flowerOutline(0, -100, 14, 6), { color: pomegranate }),
    circle(0, -132, 9, { color: pomegranate, light: 3 }),
  ];
}

/**
 * It takes x, y and size because bed calls its marks that way. The outer arc goes the long way
 * round, the inner one the short way back. The two ends lie about 1.7 sizes apart; beyond the
 * inner diameter of 1.8, SVG would enlarge that radius and change the crescent.
 */
function moon(x, y, size) {
  return `M${x - size * 0.1} ${y - size}A${size} ${size} 0 1 0 ${x + size} ${y + size * 0.3}A${size * 0.9} ${size * 0.9} 0 0 1 ${x - size * 0.1} ${y - size}Z`;
}

/** Zumi's own bed: even its head has ears. */
function bed(color, mark, trim) {
  // The sign of lean turns the tip left or right: x -176 with -18 puts it at -197.6, x -112 with
  // 16 at -92.8. The headboard, painted later, hides the feet of both ears.
  const ear = (x, lean) => [shape(`M${x - 34} -214Q${x + lean} -322 ${x + lean * 1.2} -318Q${x + 40} -270 ${x + 40} -206Z`, { color: wood, light: 8 }), line(`M${x + lean * 1.1} -314l${lean * 0.5} -26`, 9, { color: "#5F322A" })];
  const quilt = "M-112 -128Q20 -154 192 -122Q206 -118 204 -100V-42Q40 -26 -112 -42Z";
  return [
    contactShadow(4, -4, 208, 13),
    [-186, 176].map((x) => box(x - 4, -34, 28, 34, { corner: 8, color: wood, light: 4 })),
    ear(-176, -18),
    ear(-112, 16),
    box(-212, -232, 140, 208, { corner: 52, color: wood, light: 12 }),
    box(-190, -66, 396, 44, { corner: 18, color: wood, light: 7 }),
    box(-178, -96, 380, 46, { corner: 20, color: white, light: 6 }),
    box(-176, -140, 100, 56, { corner: 26, color: white, light: 10 }),
    shape(quilt, { color, light: 12 }),
    group([[-70, -92], [0, -66], [56, -106], [122, -70], [176, -100]].map(([x, y], i) => shape(mark(x, y, i % 2 ? 15 : 19), { fill: trim.base })), { clip: quilt }),
    line("M-110 -126Q20 -152 194 -120", 11, { color: trim.light }),
    box(186, -128, 26, 106, { corner: 12, color: wood, light: 6 }),
  ];
}

/** A low table with a quilt over it: winter's warmest place. */
function korsi(color, trim, fruit) {
  // The cloth is also the clip for its pattern: the fold lines run on to y 0, past the hem at -8,
  // and the last diamond reaches x 216, beyond the edge.
  const cloth = "M-150 -148H150L206 -22Q208 -8 190 -8H-190Q-208 -8 -206 -22Z";
  return [
    contactShadow(4, -4, 206, 13),
    shape(cloth, { color, light: 14 }),
    group(
      [
        [-120, -40, 40, 120].map((x) => line(`M${x * 0.92} -150L${x * 1.42} 0`, 7, { color: color.deep, opacity: 0.45 })),
        Array.from({ length: 9 }, (_, i) => shape(`M${-184 + i * 46} -34l16 -16l16 16l-16 16Z`, { fill: trim.base })),
        Array.from({ length: 5 }, (_, i) => shape(flowerOutline(-124 + i * 62, -92, 15, 6), { fill: trim.light })),
      ],
      { clip: cloth },
    ),
    box(-160, -170, 320, 34, { corner: 15, color: white, light: 7 }),
    ellipse(0, -172, 82, 13, { color: turquoise, light: 4 }),
    [[-36, 54], [36, 54], [0, 62]].map(([x, size], i) => icon(fruit, x, i === 2 ? -214 : -196, size)),
    shape("M-84 -176Q-74 -146 -30 -146H30Q74 -146 84 -176Z", { color: turquoise, light: 8 }),
  ];
}

function bookcase(color, toys) {
  // y is the shelf the books stand on. A book starts after the widths before it plus 3 for each:
  // the third in the first list stands at -102 + 25 + 21 = -56.
  const books = (x, y, list) => list.map(([width, height, fill], i) => box(x + list.slice(0, i).reduce((sum, [wide]) => sum + wide + 3, 0), y - height, width, height, { corner: 5, color: fill, light: 3 }));
  const inside = (y) => box(-112, y, 224, 96, { corner: 10, fill: "#6B3B4C", light: { depth: -10, rim: 0.2, shade: 0.5 }, opacity: 0.85 });
  const [red, blue, green, yellow, violet] = [colors.red, colors.blue, colors.green, colors.saffron, colors.violet];
  return [
    contactShadow(4, -4, 136, 11),
    [-104, 84].map((x) => box(x, -22, 22, 22, { corner: 6, color, light: 3 })),
    box(-134, -378, 268, 360, { corner: 26, color, light: 12 }),
    [-358, -248, -138].map(inside),
    books(-102, -264, [[22, 72, red], [18, 62, yellow], [26, 76, blue], [20, 66, green]]),
    icon(toys[0], 62, -300, 78),
    icon(toys[1], -58, -190, 78),
    books(4, -154, [[24, 70, violet], [20, 78, yellow], [26, 64, red], [18, 74, blue]]),
    books(-102, -44, [[28, 74, green], [24, 66, violet], [20, 78, red], [26, 70, yellow], [22, 62, blue], [30, 76, turquoise], [20, 68, pomegranate]]),
  ];
}

/**
 * The icon is painted before the pot, so the rim lies in front and the plant seems to grow out of
 * it.
 */
function plant(color, name) {
  return [
    contactShadow(3, -4, 78, 10),
    icon(name, 0, -196, 236),
    shape("M-76 -104H76L56 -16Q53 -2 38 -2H-38Q-53 -2 -56 -16Z", { color, light: 11 }),
    box(-86, -124, 172, 34, { corner: 15, color, light: 7 }),
    [-34, 0, 34].map((x) => shape(`M${x - 12} -54l12 -14l12 14l-12 14Z`, { fill: "#FFF3D6" })),
  ];
}

/**
 * The snow cap's outer corners, at x -52 and 8 on y -18, lie on the slopes of the peak at (-22,
 * -62), so cap and peak must move together.
 */
function mountain() {
  return [
    box(-120, -84, 240, 168, { fill: gradient(["#9ADCF5", "#FFF0C9"]) }),
    circle(66, -40, 24, { fill: "#FFC83E" }),
    shape("M-120 84L-22 -62L40 30L66 0L124 84Z", { color: night, light: 4 }),
    shape("M-52 -18L-22 -62L8 -18Q-4 -26 -16 -12Q-30 -28 -52 -18Z", { fill: "#FFFFFF" }),
    ellipse(0, 92, 170, 34, { color: colors.green }),
  ];
}

function sea() {
  return [box(-120, -84, 240, 168, { fill: gradient(["#FFD9A0", "#FFF3D8"]) }), box(-120, 14, 240, 80, { fill: "#2FA7C9" }), icon("sailboat", 14, -10, 116), line("M-110 44q18 -10 36 0t36 0t36 0t36 0t36 0t36 0", 6, { color: "#BDF0F4" })];
}
