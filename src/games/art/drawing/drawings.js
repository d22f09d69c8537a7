// The kite maker's roof: paper hangs in the wind, the child paints it, and it flies.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   roof                960, 540     sky, town, the roof with its string
//   frame               980, 438     bamboo around the sheet that is being painted
//   kite-*              the lines on a sheet of 1600 × 960
//   sheet               the same sheet in a quarter of its size, as it hangs on the string; peg on its upper edge
import {
  backdrop,
  banner,
  box,
  circle,
  cloud,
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
  prop,
  shape,
  sprite,
  tree,
} from "#art";
import { kites, linesOf } from "./kites.js";

/**
 * The palettes are passed whole as `color` to shaded forms, while single strokes and flat fills
 * pick one tone from them, such as `.base` or `.deep`.
 */
const paper = fourTones("#FFFFFF", "#FFFBF2", "#F0E3D2", "#C9AE98");
const bamboo = fourTones("#F6E3A0", "#DDB860", "#B78A44", "#7C5A38");
const vermilion = fourTones("#FF9B78", "#EE5233", "#C7362E", "#8C2432");
const wall = fourTones("#FFFDF6", "#F6EBDD", "#DCC9BE", "#A38C98");

/**
 * The pole starts at (x, y) and runs down from there, so `turn` swings it about its upper end:
 * with 90 it runs to the left, which is how the frame's crossbars start at x 742 and end at -742.
 * There is one ring for each full 150 of length, the first at 110. A length of 800 gives five, the
 * last at 710, so a ring doesn't hang over the lower end.
 */
const pole = (x, y, length, turn = 0, thick = 26) =>
  group(
    [
      box(-thick / 2, 0, thick, length, { corner: thick / 2, color: bamboo, light: 7 }),
      Array.from({ length: Math.floor(length / 150) }, (_, i) => box(-thick / 2 - 2, 110 + i * 150, thick + 4, 9, { corner: 4, color: bamboo, light: -3 })),
    ],
    { at: [x, y], turn },
  );

/**
 * Three bands around (x, y), 14 apart and 11 high, so that a sliver of the pole shows between
 * them; here `turn` is a step downwards and not an angle. The two loose ends start at y + 18, just
 * under the last band. It has to come after the poles in a list to lie over them.
 */
const knot = (x, y) => [
  [-14, 0, 14].map((turn) => box(x - 19, y - 6 + turn, 38, 11, { corner: 5, color: vermilion, light: 3 })),
  line(`M${x + 12} ${y + 18}q14 16 6 36M${x + 4} ${y + 18}q2 22 -10 32`, 6, { color: vermilion.base }),
];

/**
 * The keys are the names of the pictures. The statements below add more, and the banner copies
 * some that are already here, so it must come after them. houses(), floor() and rolls() can be
 * called from here because function declarations are hoisted; `pole`, `knot` and the palettes are
 * constants and must stand above.
 */
const pictures = {
  roof: backdrop([
    box(0, 0, 1920, 900, { fill: gradient(["#7EC4EA", "#BFE4F2", "#FFF1DC"]) }),
    // Wind has combed the clouds.
    [[330, 176, 0.9], [1000, 150, 0.75], [1560, 196, 1.05], [700, 300, 0.6]].map(([x, y, size]) => [
      cloud(x, y, size, { opacity: 0.92 }),
      ellipse(x + 230 * size, y + 24 * size, 190 * size, 17 * size, { fill: "#FFFFFF", opacity: 0.75, blur: 8 }),
    ]),
    hill([610, 540, 600, 500, 590, 530, 620], 900, { color: fourTones("#CFE3C8", "#A6CDB4", "#86B3AE", "#6C93A4") }),
    [[90, 640, 0.55], [640, 650, 0.5], [1260, 646, 0.62], [1850, 640, 0.5]].map(([x, y, size]) => tree(x, y, size, { color: fourTones("#FFE3EC", "#FBB8CB", "#E88BAE", "#B96290") })),
    houses(),
    floor(),
    pole(52, 150, 800, 0, 34),
    pole(1868, 150, 800, 0, 34),
    knot(52, 196),
    knot(1868, 196),
    line("M52 196Q960 262 1868 196", 7, { color: "#8C2432" }),
  ]),
  frame: sprite(1510, 980, [
    contactShadow(10, 430, 640, 26, { opacity: 0.25 }),
    group([pole(-700, -470, 940, 0, 30), pole(700, -470, 940, 0, 30)]),
    group([pole(742, -424, 1484, 90, 30), pole(742, 424, 1484, 90, 30)]),
    [[-700, -424], [700, -424], [-700, 424], [700, 424]].map(([x, y]) => knot(x, y)),
  ]),
  sheet: sprite(420, 272, box(-200, -120, 400, 240, { corner: 4, color: paper, light: 4, shadow: 7 })),
  peg: sprite(44, 84, [box(-13, -34, 26, 66, { corner: 9, color: bamboo, light: 5 }), box(-15, -10, 30, 8, { corner: 4, color: vermilion, light: 2 })]),
  cup: sprite(120, 130, [
    contactShadow(4, 46, 46, 9, { opacity: 0.35 }),
    shape("M-50 -24C-52 20 -40 48 0 48S52 20 50 -24Z", { color: wall, light: 8 }),
    ellipse(0, -24, 51, 21, { color: wall, light: 4 }),
  ]),
  paint: sprite(96, 44, [ellipse(0, 0, 41, 15, { fill: "#FFFFFF" })]),
  // Runs over the rim of the cup that is in use.
  drip: sprite(90, 90, shape("M-32 -24Q-20 -16 -8 -15Q-6 10 0 10Q5 10 6 -15H10Q11 28 18 28Q25 28 25 -16L32 -24Q0 -8 -32 -24Z", { fill: "#FFFFFF" })),
  disc: sprite(140, 146, circle(0, -3, 58, { color: wall, light: 8, shadow: 7 })),
  "disc-chosen": sprite(164, 168, [circle(0, -3, 66, { color: vermilion, light: 4, shadow: 7 }), circle(0, -3, 55, { color: wall, light: 6 })]),
  back: sprite(150, 156, [
    circle(0, -3, 64, { color: vermilion, light: 8, shadow: 8 }),
    group([box(-27, -18, 54, 34, { corner: 3, color: paper, light: 3 }), line("M-38 -26Q0 -16 38 -26", 5, { color: "#FFF5E2" }), box(-23, -28, 8, 18, { corner: 3, color: bamboo }), box(15, -28, 8, 18, { corner: 3, color: bamboo })]),
  ]),
  undo: sprite(150, 156, [
    circle(0, -3, 62, { color: wall, light: 8, shadow: 8 }),
    line("M-24 -14H10Q34 -14 34 8T10 30H-16", 13, { color: vermilion.base }),
    shape("M-18 -40V12L-48 -14Z", { fill: vermilion.base }),
  ]),
  bow: sprite(74, 44, [shape("M0 0L-30 -17Q-35 0 -30 17ZM0 0L30 -17Q35 0 30 17Z", { fill: "#FFFFFF" }), circle(0, 0, 7, { fill: "#FFFFFF" })]),
  lamp: sprite(120, 130, [glow(0, 0, 56, { color: "#FFD98A", strength: 1 }), icon("red-paper-lantern", 0, 0, 62)]),
  // Scaled over the whole view, in the colour of the evening.
  veil: sprite(32, 18, box(-16, -9, 32, 18, { fill: "#FFFFFF" }), { bleeds: true }),
  gust: sprite(260, 70, line("M-110 8Q-40 -18 40 0T104 -14", 9, { color: "#FFFFFF", opacity: 0.8, blur: 1.5 })),
  spools: sprite(250, 200, [contactShadow(0, 70, 104, 13), icon("thread", -50, 10, 128), icon("yarn", 56, 26, 92)]),
  rolls: sprite(300, 270, rolls()),
  glue: sprite(150, 190, [contactShadow(4, 74, 50, 9), icon("lotion-bottle", 0, 4, 142)]),
};

// Each key in `kites` gives two pictures, so a new drawing there needs nothing more here: owl
// becomes kite-owl and small-owl.
for (const kite in kites) {
  pictures[`kite-${kite}`] = backdrop(linesOf(kite), { size: [1600, 960] });
  // On the string, where the large one would take long to shrink.
  pictures[`small-${kite}`] = backdrop(linesOf(kite), { size: [1600, 960], scale: 0.5 });
}
// The first of each pair makes the picture's key, the second names the icon. They differ where a
// tool borrows another sign, as chalk does with the crayon. An icon of 74 in a sprite of 84 leaves
// 5 free on each side.
for (const [name, sign] of [["pencil", "pencil"], ["chalk", "crayon"], ["paintbrush", "paintbrush"], ["pen", "fountain-pen"]]) {
  pictures[`tool-${name}`] = sprite(84, 84, icon(sign, 0, 0, 74));
}
// Drawn upright and then turned as a whole, so the parts' numbers stay simple. Each part starts 2
// above the end of the one before (body to 16, neck from 14 to 30, tip from 28), which keeps gaps
// from showing at the joints.
pictures["tool-marker"] = sprite(84, 84, group([
  box(-12, -34, 24, 50, { corner: 8, color: colors.turquoise, light: 5 }),
  shape("M-9 14H9L5 30H-5Z", { color: wall, light: 2 }),
  shape("M-5 28H5V34Q0 38 -5 34Z", { color: vermilion }),
], { turn: 42 }));
// Built like the marker: upright, with overlapping parts, and the same turn of 42 so that the two
// lean alike. The handle ends at 2 under a band that starts at -4, and the bristles start at 10,
// just inside that band's lower edge at 11.
pictures["tool-wet"] = sprite(84, 84, group([
  box(-6, -38, 12, 40, { corner: 5, color: colors.wood, light: 3 }),
  box(-22, -4, 44, 15, { corner: 5, color: colors.stone, light: 3 }),
  shape("M-21 10H21L17 36Q8 30 0 38Q-8 30 -17 36Z", { color: bamboo, light: 5 }),
], { turn: 42 }));
// This one stands upright, without the turn, and its three dots lie to the left of the nozzle.
pictures["tool-spray"] = sprite(84, 84, [
  box(-15, -16, 30, 50, { corner: 8, color: colors.violet, light: 6 }),
  box(-9, -27, 18, 13, { corner: 4, color: colors.stone, light: 3 }),
  [[-20, -30], [-30, -24], [-30, -34]].map(([x, y]) => circle(x, y, 3.5, { fill: colors.violet.base })),
]);
// The same pairing of key and icon as for the tools, but with a larger sprite, which leaves 6
// around the icon.
for (const [name, sign] of [["brush", "artist-palette"], ["eraser", "sponge"], ["bucket", "bucket"], ["stickers", "glowing-star"]]) {
  pictures[`mode-${name}`] = sprite(100, 100, icon(sign, 0, 0, 88));
}
// The sticker's name serves both as the end of the key and as the name of the prop, so it can't be
// changed for one alone: red-heart becomes sticker-red-heart.
for (const sticker of ["star", "red-heart", "eyes", "ribbon", "cloud", "bird", "cherry-blossom", "lady-beetle", "crescent-moon", "bell"]) {
  pictures[`sticker-${sticker}`] = prop(sticker, 220);
}

// A diamond in four quarters. The first shape is the whole of it; the second lays bamboo over the
// upper right and lower left quarters only, and the red that is left makes the other two. Both
// shapes share the corners and the crossing at (0, -8), so they have to be changed together.
pictures.icon = sprite(150, 150, [
  shape("M0 -62L44 -8L0 52L-44 -8Z", { color: vermilion, light: 7 }),
  shape("M0 -62L44 -8H0ZM0 52L-44 -8H0Z", { color: bamboo, opacity: 0.9 }),
  line("M0 52Q24 58 16 68", 5, { color: vermilion.deep }),
]);
// Each kite is laid on its sheet by giving both the same place and turn. The inner group shrinks
// the drawing of 1600 × 960 and moves it back by half its new size, because it is drawn from its
// upper left corner while the sheet is drawn around its middle. For the fish, 270 / 1600 makes it
// 270 × 162, hence -135 and -81; the butterfly at 226 wide needs -113 and about -68.
pictures.banner = banner(
  [
    group(copyOf(pictures.sheet, 0, 0, 300), { at: [160, 150], turn: -5 }),
    group(group(kites.fish(), { at: [-135, -81], scale: 270 / 1600 }), { at: [160, 150], turn: -5 }),
    group(copyOf(pictures.sheet, 0, 0, 250), { at: [420, 120], turn: 6 }),
    group(group(kites.butterfly(), { at: [-113, -68], scale: 226 / 1600 }), { at: [420, 120], turn: 6 }),
    mascot(520, 388, 240, { outfit: "Painter", pose: "waving" }),
    copyOf(pictures["tool-paintbrush"], 320, 300, 130),
  ],
  { behind: copyOf(pictures.roof, 330, 150, 900) },
);

export default pictures;

/**
 * A row of houses from beyond the left edge (-40) to beyond the right one (1980), so that no end
 * of the row shows.
 */
function houses() {
  // A house reaches from its top down to 900, and the floor, drawn later, covers its foot. It gets
  // one window for each full 92 of width: 340 gives three, starting 34, 126 and 218 from its side,
  // and at least 14 of wall stays beyond the last. The windows end 118 below the top, so the
  // lowest house, at 724, keeps them above the floor's upper band at 846.
  const house = (x, top, width) => [
    box(x, top, width, 900 - top, { corner: 8, color: wall, light: 12 }),
    box(x - 10, top - 8, width + 20, 24, { corner: 10, color: vermilion, light: 5 }),
    Array.from({ length: Math.floor(width / 92) }, (_, i) => box(x + 34 + i * 92, top + 52, 44, 66, { corner: 20, fill: "#8FB6C6", light: { depth: -6, rim: 0.3, shade: 0.5 } })),
  ];
  return [house(-40, 676, 340), house(330, 720, 260), house(640, 690, 380), house(1080, 724, 270), house(1390, 668, 330), house(1740, 712, 240)];
}

/**
 * The seams between the boards lie 240 apart at the bottom and 220 at the top, so they close in
 * with distance. The fifth stands upright at x 920, and the others lean towards it: the first goes
 * from -40 to 40, the last from 1880 to 1800. The bands run 20 past both sides of the view.
 */
function floor() {
  return [
    box(-20, 846, 1960, 60, { corner: 14, color: wall, light: 9 }),
    box(-20, 900, 1960, 200, { fill: gradient(["#E9C7A6", "#CF9F80"]) }),
    Array.from({ length: 9 }, (_, i) => line(`M${i * 240 - 40} 1090L${i * 220 + 40} 906`, 4, { color: "#A9745F", opacity: 0.35 })),
  ];
}

function rolls() {
  // The foot of the roll is at (x, y) and it rises from there, so `turn` tips it about its foot.
  // The ellipse near the top makes the open end.
  const roll = (x, y, length, color, turn) =>
    group([box(-24, -length, 48, length, { corner: 16, color, light: 8 }), ellipse(0, -length + 8, 21, 9, { color, light: -4 })], { at: [x, y], turn });
  // The basket comes after the rolls and hides their feet, which stand at 60, between its rim at
  // 10 and its bottom at 110. Its upright strips move inwards by 0.86 on the way down, from 60 to
  // 51.6, to follow the narrowing sides.
  return [
    contactShadow(6, 104, 116, 15),
    roll(-34, 60, 170, paper, -10),
    roll(14, 60, 186, vermilion, 3),
    roll(60, 60, 150, colors.turquoise, 13),
    shape("M-92 10H92L78 104Q76 110 68 110H-68Q-76 110 -78 104Z", { color: bamboo, light: 10 }),
    [-60, -20, 20, 60].map((x) => line(`M${x} 16L${x * 0.86} 104`, 5, { color: bamboo.deep, opacity: 0.6 })),
    line("M-90 44H86M-86 76H82", 5, { color: bamboo.deep, opacity: 0.6 }),
  ];
}
