// A compartment of an old train that travels through the year: green panels, brass, a table under the wide window, and a
// suitcase that waits on the seat.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   wall-top, wall-left, wall-right, wall-bottom    960, 76 – 245, 381 – 1675, 381 – 960, 845    around the window, before the land
//   land-SEASON         1060 × 460, in the window at 960, 380; side by side they are one land without a seam
//   blind, steam        960, 380     over the land, behind the wall
//   suitcase-back       1690, 610    behind what lies in it; suitcase-front 1690, 742 before it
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
  cypress,
  daisy,
  ellipse,
  flowerOutline,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  leaves,
  line,
  mascot,
  mix,
  piece,
  prop,
  shape,
  sprite,
  starOutline,
  tree,
  tulip,
} from "#art";

/**
 * Each set is read below as light, base, deep and edge. These constants must stay above the
 * pictures table: the drawing functions are hoisted and can be called there, but a const they read
 * must already have its value by then.
 */
const panel = fourTones("#4E9C7E", "#2C7262", "#1B514C", "#0E343A");
const cream = fourTones("#FFFBEC", "#FBEBC8", "#EACD9C", "#B08556");
const brass = fourTones("#FFEBAE", "#E9BC58", "#B98438", "#7C4E2C");
const velvet = fourTones("#FFCF7E", "#EE9F3C", "#C46F2E", "#7E402C");
const leather = fourTones("#E8A06C", "#BE6C43", "#8E4636", "#592A30");
/**
 * Used for the caps on the bare trees, the winter bush and the winter drift, so a change here
 * shows in three drawings.
 */
const snow = fourTones("#FFFFFF", "#EEF5FC", "#C3D8EC", "#86A2C6");

/**
 * TrainWindow sets its lands 1059 pixels apart, one less than this width, so each overlaps the
 * next by one pixel. A change here needs the same change there, and in the wall cuts, which are
 * written as plain numbers.
 */
const [land, high] = [1060, 460];
/**
 * The order carries meaning: the index gives a land its place in the year, its entry in things()
 * and its station roof. TrainWindow counts its lands from spring to winter in the same way.
 */
const seasons = ["spring", "summer", "fall", "winter"];

/**
 * Left is the name the picture gets, right the name handed to prop().
 */
const clothes = { sunglasses: "sunglasses", sandal: "thong-sandal", hat: "womans-hat", shorts: "shorts", shirt: "t-shirt", coat: "coat", scarf: "scarf", gloves: "gloves", socks: "socks", boot: "womans-boot" };
const signs = { blossom: "cherry-blossom", ladybird: "lady-beetle", fan: "folding-hand-fan", parasol: "umbrella-on-ground", slush: "shaved-ice", leaf: "maple-leaf", chestnut: "chestnut", school: "backpack", flake: "snowflake", skis: "skis", skate: "ice-skate" };
const fruits = { strawberry: "strawberry", melon: "watermelon", peach: "peach", cherries: "cherries", kiwi: "kiwi-fruit", lemon: "lemon" };

/**
 * The four walls are cuts from one drawing of 1920 × 1080: rows 0 to 152, 152 to 610 for both
 * sides, and 610 to 1080. The side cuts are 490 wide and reach 60 into the window, which begins at
 * 430, just enough to hold its rounded corners of 60. A changed cut also moves the middle at which
 * the wall has to be placed.
 */
const pictures = {
  "wall-top": piece([0, 0, 1920, 152], compartment(), { bleeds: true }),
  "wall-left": piece([0, 152, 490, 458], compartment(), { bleeds: true }),
  "wall-right": piece([1430, 152, 490, 458], compartment(), { bleeds: true }),
  "wall-bottom": piece([0, 610, 1920, 470], compartment(), { bleeds: true }),
  blind: backdrop(blind(), { size: [land, high] }),
  steam: backdrop(steam(), { size: [land, high] }),
  "suitcase-back": sprite(440, 250, suitcaseBack()),
  "suitcase-front": sprite(460, 210, suitcaseFront()),
  cat: sprite(300, 190, cat()),
  basket: sprite(300, 190, basket()),
  stowaway: sprite(270, 270, stowaway()),
  sky: backdrop(aboveTheClouds(), { size: [land, high] }),
  greens: sprite(210, 190, greens()),
  plums: sprite(170, 170, plums()),
  pomegranate: sprite(170, 170, pomegranate()),
  persimmon: sprite(170, 170, persimmon()),
  // What Zumi puts on at the end.
  wreath: sprite(230, 110, wreath()),
  shades: sprite(190, 90, shades()),
  shawl: sprite(230, 190, shawl()),
  bobble: sprite(230, 190, bobble()),
  petal: sprite(30, 30, shape("M-10 6Q-8 -10 8 -10Q12 6 -10 6Z", { fill: "#FFB6CC", light: 2 })),
};
// Each land is cut from a year drawn for its own season: fall, index 2, takes x 2120 to 3180.
// Hills and colours are the same in the four drawings, so neighbouring cuts meet.
seasons.forEach((season, i) => {
  pictures[`land-${season}`] = piece([i * land, 0, land, high], panorama(i), { bleeds: true });
});
// The three lists are spread into one object, where a repeated name would keep only its last
// entry. A name already in the table would be replaced as well, so names must differ across all of
// them.
for (const [name, thing] of Object.entries({ ...clothes, ...signs, ...fruits })) {
  // This also makes a plain pair of sunglasses, which the assignment after the loop replaces; that
  // assignment has to stay behind the loop.
  pictures[name] = prop(thing, 170);
}
// They lie on the table like everything else.
pictures.sunglasses = sprite(170, 170, icon("sunglasses", 0, 38, 166), { bleeds: true });
// The season's name is also the key by which drift() finds its heap; a name it doesn't hold would
// make it fail on reading the colours.
for (const season of seasons) {
  pictures[`drift-${season}`] = sprite(220, 220, drift(season));
}
// Inside the brass frame the window is two flat halves, cold at the left and warm at the right.
// Sun and hill are drawn over them, and the clip rounds the corners of the whole group.
pictures.icon = sprite(150, 150, [
  box(-66, -52, 132, 104, { corner: 30, color: brass, light: 6 }),
  group([box(-52, -38, 52, 76, { fill: "#9ADCF4" }), box(0, -38, 52, 76, { fill: "#FFD27A" }), circle(26, -6, 15, { fill: "#FFF3B4" }), shape("M-52 38V14Q-20 0 0 16T52 12V38Z", { fill: "#74B95E" })], {
    clip: boxOutline(-52, -38, 104, 76, 20),
  }),
]);
// This copies finished pictures, so it must come after the loops that make the scarf, the leaf and
// the lands. The clothes stand between the back and the front of the suitcase in the list, and so
// seem to lie in it.
pictures.banner = banner(
  [
    copyOf(pictures["suitcase-back"], 190, 226, 280),
    copyOf(pictures.scarf, 130, 250, 100),
    copyOf(pictures.sunglasses, 246, 238, 96),
    copyOf(pictures.leaf, 190, 214, 88),
    copyOf(pictures["suitcase-front"], 190, 312, 280),
    mascot(530, 384, 260, { face: "laughing" }),
  ],
  {
    behind: [
      copyOf(pictures["land-summer"], -60, 150, 760),
      copyOf(pictures["land-fall"], 700, 150, 760),
      box(-20, 300, 680, 120, { color: panel, light: 6 }),
      box(-20, 288, 680, 24, { color: brass, light: 5 }),
    ],
  },
);

export default pictures;

/** A colour that changes with the year, from left to right; the last of winter is the first of spring. */
function through(spring, summer, fall, winter) {
  // Halfway between winter and spring. It stands at both ends of the year, so the right edge of
  // winter and the left edge of spring have one colour when the window passes from the last land
  // to the first.
  const thaw = mix(winter, spring, 0.5);
  // Seasons meet at 0.25, 0.5 and 0.75, and each change takes 0.016 to either side. On 4240 pixels
  // that is about 68 before and 68 after the seam; at x 1060, exactly 0.25, the colour is half
  // spring and half summer.
  const stops = [[0, thaw], [0.016, spring], [0.234, spring], [0.266, summer], [0.484, summer], [0.516, fall], [0.734, fall], [0.766, winter], [0.984, winter], [1, thaw]];
  // The stops are shares of the shape that is filled, so they fall on the seams only if that shape
  // spans the whole year.
  return gradient(stops, [0, 0], [1, 0]);
}

/** The whole year as one land; what stands in a season is drawn with that season alone. */
function panorama(season) {
  // The full year, 4240 pixels, is drawn even though one quarter is cut out: only then do ridges
  // and colours run on across the cuts.
  const wide = land * 4;
  // From a place within a season to its place in the year: 530 in fall becomes 2 * 1060 + 530 =
  // 2650.
  const at = (x) => season * land + x;
  // The first height is added again at the end, so the ridge leaves winter as high as it enters
  // spring: the farthest one starts and ends at 250. The lower edge, 500, lies below the cut at
  // 460.
  const ridge = (heights, fill, color) => hill([...heights, heights[0]], high + 40, { left: 0, right: wide, fill, light: { depth: 10, shade: 0.2, tint: color } });
  // things() sets up the four seasons with this season's offset; only the entry of this season
  // stands in the right place, and only that one is used.
  const [sky, far, near] = things(at)[season];
  // From back to front, each layer covering those before it. The trees have their feet near 335,
  // between the tops of the middle ridge (270 to 312) and of the nearest (350 to 374), and so
  // stand on the middle one. The station at 384 stands on the nearest.
  return [
    box(0, 0, wide, high, { fill: through("#8FDDF2", "#4FB6EE", "#F2B36A", "#A9BFE2") }),
    box(0, 0, wide, high, { fill: gradient([[0, "#FFFFFF", 0], [0.7, "#FFF8E2", 0.75]]) }),
    sky,
    ridge([250, 200, 240, 190, 230, 210, 250, 180, 236], through("#A9D6CC", "#7CC0BE", "#D9A0A0", "#C9D8EE"), "#6D84A8"),
    ridge([300, 280, 312, 270, 300, 284, 310, 276, 304], through("#A6D98A", "#7EBE5C", "#E2A04E", "#E9F1FA"), "#5E7A7A"),
    far,
    ridge([366, 352, 372, 350, 366, 356, 374, 352, 368], through("#C3E57C", "#9CCB55", "#D98F45", "#FFFFFF"), "#5F7A5F"),
    station(at(530), ["#F78FB0", "#F0444B", "#C4552F", "#FFFFFF"][season]),
    near,
  ];
}

/** For each season what is in its sky, on its hills, and beside the line. */
function things(at) {
  // This set and the next two colour the fall trees, which pick them in the order rust, gold,
  // wine, gold.
  const rust = fourTones("#FFC27A", "#F0843C", "#C4552F", "#84343A");
  const gold = fourTones("#FFE38C", "#FBBF45", "#E8923A", "#B2633A");
  const wine = fourTones("#F08A5C", "#CF5344", "#A33A4A", "#732C4B");
  // A trunk of 81 with two branches. The small l in the path is relative: the left branch starts
  // 36 above the ground and ends at 31 to the left and 76 up, where the first cap of snow lies, at
  // 32 and 83. Moving a branch means moving its cap.
  const bare = (x, ground) => [
    line(`M${x} ${ground}V${ground - 81}M${x} ${ground - 36}l-31 -40M${x} ${ground - 49}l27 -41`, 9, { color: "#8A6A78" }),
    [[-32, -83], [31, -94], [0, -104]].map(([dx, dy]) => ellipse(x + dx, ground + dy, 31, 18, { color: snow, light: 6 })),
  ];
  // Scattered by arithmetic and not by chance, so each build gives the same picture. For i = 3,
  // top 130 and height 240, x is 40 + 1854.09 % 980 = 914.09 and y is 130 + 462 % 240 = 352. x
  // stays between 40 and 1020, clear of the seams.
  const scattered = (count, top, height) => Array.from({ length: count }, (_, i) => [at(40 + ((i * 618.03) % 980)), top + ((i * i * 29 + i * 67) % height)]);
  // One entry for each season, in the order of the seasons list, and in each exactly three parts:
  // sky, far, near. Things should keep inside 0 to 1060, since the neighbouring land draws only
  // its own season and would not continue what is cut at the edge. The middle, around 530, belongs
  // to the station.
  return [
    [
      [cloud(at(300), 96, 0.6, { opacity: 0.95 }), cloud(at(800), 70, 0.45, { opacity: 0.9 })],
      [120, 430, 700, 930].map((x, i) => tree(at(x), 336, 0.6 + (i % 2) * 0.14, { color: i % 3 ? leaves.blossom : leaves.fresh })),
      [
        [80, 180, 300, 780, 880, 980].map((x, i) => tulip(at(x), 440 - (i % 2) * 12, 0.5, { color: [colors.red, colors.saffron, colors.violet][i % 3] })),
        icon("hatching-chick", at(240), 398, 66),
        scattered(22, 130, 240).map(([x, y]) => circle(x, y, 4, { fill: "#FFD0DE", opacity: 0.9 })),
      ],
    ],
    [
      [glow(at(760), 100, 250, { color: "#FFF6C8", strength: 0.9 }), circle(at(760), 100, 50, { fill: "#FFD65A", light: { depth: 8, tint: "#F08A2C" } })],
      [90, 330, 560, 900].map((x, i) => (i % 2 ? cypress(at(x), 332, 0.55) : tree(at(x), 334, 0.74, { color: leaves.dark, fruit: i === 2 && colors.red }))),
      [icon("umbrella-on-ground", at(250), 392, 120), icon("sunflower", at(820), 392, 92), icon("sunflower", at(920), 402, 80)],
    ],
    [
      [cloud(at(250), 90, 0.7, { opacity: 0.75 }), cloud(at(780), 60, 0.5, { opacity: 0.65 })],
      [140, 380, 660, 920].map((x, i) => tree(at(x), 336, 0.62 + (i % 2) * 0.16, { color: [rust, gold, wine, gold][i] })),
      [[100, 180, 800, 890, 980].map((x, i) => icon("fallen-leaf", at(x), 420 - (i % 2) * 16, 44)), icon("mushroom", at(270), 404, 64)],
    ],
    [
      cloud(at(560), 76, 0.75, { opacity: 0.9 }),
      [150, 640, 930].map((x) => bare(at(x), 334)),
      [
        icon("snowman", at(250), 372, 126),
        bush(at(850), 424, 0.6, { color: snow }),
        scattered(60, 0, 360).map(([x, y], i) => circle(x, y, 3 + (i % 3), { fill: "#FFFFFF", opacity: 0.9 })),
      ],
    ],
  ];
}

/** A little halt with a clock; its roof is of the season. */
function station(x, roof) {
  // Drawn around its own zero and then moved, so x must already be a place in the year. At 530,
  // half a land, it stands in the middle of the window whenever a season has come to rest there.
  return group(
    [
      contactShadow(0, 22, 130, 9),
      box(-150, 10, 300, 20, { corner: 6, color: colors.stone, light: 4 }),
      box(-74, -78, 148, 90, { corner: 6, color: cream, light: 6 }),
      shape("M-96 -74L-62 -122H62L96 -74Z", { color: roof, light: 6 }),
      circle(0, -94, 17, { color: cream, light: 3 }),
      line("M0 -94V-104M0 -94H8", 3, { color: "#4A3866" }),
      [-50, 26].map((left) => box(left, -58, 26, 34, { corner: 6, fill: "#7CC7E0", light: -3 })),
      box(-13, -52, 26, 64, { corner: 8, color: colors.wood, light: 3 }),
    ],
    { at: [x, 384] },
  );
}

/**
 * Drawn whole for each of the four walls. Whatever crosses from one cut into another, like the
 * window's frame, fits together because the drawing has no chance in it.
 */
function compartment() {
  // From 430 to 1490 and from 150 to 610, the very place of a land whose middle is at 960, 380.
  const hole = boxOutline(430, 150, land, high, 60);
  // A dark line with a light one right beside it reads as a groove between two boards.
  const plank = (x) => [box(x, 150, 3, 460, { fill: panel.edge, opacity: 0.3 }), box(x + 3, 150, 3, 460, { fill: "#FFFFFF", opacity: 0.14 })];
  // Only the first group is cut by the hole. The rest is drawn over it uncut and must keep below
  // 610; its highest part is the brass rail at 652. The brass frame stands out 32 from the hole on
  // each side and the green one 16, hence the 64 and 32 added to their sizes.
  return [
    group(
      [
        box(0, 0, 1920, 1080, { fill: gradient([panel.light, panel.base, panel.deep], [0, 0], [0.2, 1]) }),
        [70, 160, 250, 340, 1580, 1670, 1760, 1850].map(plank),
        box(0, 0, 1920, 66, { fill: gradient([cream.base, cream.deep]) }),
        box(0, 62, 1920, 12, { color: brass, light: 3 }),
        glow(290, 230, 330, { color: "#FFE9B0", strength: 0.5 }),
        glow(1630, 230, 330, { color: "#FFE9B0", strength: 0.5 }),
        lamp(290),
        lamp(1630),
        box(398, 118, land + 64, high + 64, { corner: 86, color: brass, light: 9, shadow: 10 }),
        box(414, 134, land + 32, high + 32, { corner: 72, color: panel, light: -6 }),
      ],
      { hole },
    ),
    // Below the window.
    box(0, 652, 1920, 12, { color: brass, light: 3 }),
    [470, 800, 1130].map((x) => box(x, 850, 310, 110, { corner: 20, color: panel, light: -7 })),
    box(0, 962, 1920, 130, { fill: gradient(["#8B3F4C", "#6C2C44"]) }),
    box(0, 962, 1920, 10, { fill: "#2A1A34", opacity: 0.4, blur: 5 }),
    box(0, 1000, 1920, 7, { fill: brass.base, opacity: 0.8 }),
    Array.from({ length: 24 }, (_, i) => shape(starOutline(40 + i * 80, 1038, 15), { fill: brass.light, opacity: 0.7 })),
    bench(-40),
    bench(1460),
    table(),
  ];
}

/**
 * x is the middle. The two lamps, at 290 and 1630, are both 670 from the middle of the room, and
 * each has a glow of its own in compartment() that has to move with it.
 */
function lamp(x) {
  // The holder comes first: it begins at 236, and the shade, which hangs to 248 in its middle,
  // hides its upper end.
  return [
    box(x - 8, 236, 16, 60, { corner: 8, color: brass, light: 3 }),
    shape(`M${x - 46} 240L${x - 28} 170H${x + 28}L${x + 46} 240Q${x} 256 ${x - 46} 240Z`, { fill: gradient(["#FFF6D2", "#FFD88A"]), light: { depth: 6, tint: "#E08A3C" }, shadow: 6 }),
  ];
}

/**
 * x is the left end of the backrest. With -40 and 1460 the two benches run 40 past the picture on
 * either side.
 */
function bench(x) {
  // The seat comes last and covers the lower edge of the backrest (792 against 816) and the top of
  // the wooden base (880 against 892). The suitcase's front, placed at 742, ends at 812 and so
  // rests on this seat; moving the seat means moving the suitcase.
  return [
    contactShadow(x + 250, 984, 250, 18),
    box(x + 40, 880, 420, 96, { corner: 16, color: colors.wood, light: 7 }),
    box(x, 666, 500, 150, { corner: 46, color: velvet, light: 14 }),
    box(x - 10, 792, 520, 100, { corner: 44, color: velvet, light: 14, shadow: 10 }),
  ];
}

function table() {
  // The leg goes up behind the board, and the cloth lies over the board but is narrower, 560 to
  // 1360 against 500 to 1420, so wood shows at both ends. The dots sink by a sine to follow the
  // hem: 790 at the ends, 800 in the middle.
  return [
    box(930, 790, 60, 190, { corner: 12, color: brass, light: 6 }),
    ellipse(960, 982, 120, 16, { color: brass, light: 5 }),
    box(500, 764, 920, 44, { corner: 22, color: colors.wood, light: 7, shadow: 14 }),
    shape("M560 764H1360L1340 826Q960 850 580 826Z", { color: cream, light: 6 }),
    line("M584 812Q960 836 1336 812", 6, { color: "#D9555F" }),
    Array.from({ length: 13 }, (_, i) => circle(612 + i * 58, 790 + Math.sin((i / 12) * Math.PI) * 10, 7, { fill: i % 2 ? "#E9BC58" : "#2C7262" })),
  ];
}

function blind() {
  const cloth = fourTones("#FFF1C6", "#F6D487", "#DDAA58", "#9C6B3C");
  // Measured from the upper left, like the land it covers. The stripes end at 420, six pixels
  // behind the rod that begins at 414, and the cord ends behind the ring, so both must be drawn
  // before what hides their ends.
  return [
    box(0, -10, land, high + 10, { fill: gradient([cloth.light, cloth.base, cloth.deep], [0, 0], [1, 0.4]) }),
    Array.from({ length: 20 }, (_, i) => box(24 + i * 54, 0, 20, high - 40, { fill: "#E39A54", opacity: 0.3 })),
    box(0, high - 46, land, 46, { color: colors.wood, light: 6 }),
    line(`M530 ${high - 46}V${high - 74}`, 6, { color: "#8E5436" }),
    circle(530, high - 92, 25, { color: brass, light: 5 }),
    circle(530, high - 92, 12, { fill: cloth.base }),
  ];
}

/** A window that somebody has breathed on, with a finger's first wipe. */
function steam() {
  return [
    box(0, 0, land, high, { fill: gradient([[0, "#F4FBFF", 0.97], [1, "#DDEBF4", 0.97]]) }),
    Array.from({ length: 70 }, (_, i) => {
      // Fixed numbers again in place of chance, here over the full pane: for i = 2, x is 1236.06 %
      // 1060 = 176.06 and y is 124 + 114 = 238.
      const [x, y] = [(i * 618.03) % land, (i * i * 31 + i * 57) % high];
      // Four sizes take turns while two colours do, so each colour keeps to two sizes: the white
      // drops are 4.6 or 7.8 to the side, the bluish ones 3 or 6.2.
      return ellipse(x, y, 3 + (i % 4) * 1.6, 5 + (i % 4) * 2, { fill: i % 2 ? "#FFFFFF" : "#B4CCDC", opacity: 0.65 });
    }),
    [140, 420, 700, 930].map((x, i) => line(`M${x} ${60 + i * 30}q6 70 -2 ${130 + i * 22}`, 7, { color: "#BFD6E4", opacity: 0.7 })),
  ];
}

function suitcaseBack() {
  // In the scene its middle is at 610 and that of the front at 742. The shell then reaches down to
  // 708 while the front begins at 678, so the two overlap by 30 and no gap opens between them.
  return [
    box(-196, -112, 392, 210, { corner: 38, color: leather, light: 10 }),
    box(-172, -88, 344, 190, { corner: 24, color: fourTones("#FBE3C2", "#F0C795", "#D29B68", "#9A6243"), light: -6 }),
    [-120, -40, 40, 120].map((x) => box(x - 12, -82, 24, 180, { fill: "#D9555F", opacity: 0.35 })),
    [-50, 10, 70].map((y) => box(-166, y - 9, 332, 18, { fill: "#2C7262", opacity: 0.3 })),
  ];
}

function suitcaseFront() {
  // The rim comes before the straps, which run over it, and the buckles lie on the straps. The
  // stickers are last.
  return [
    contactShadow(0, 72, 200, 10),
    box(-206, -62, 412, 132, { corner: 34, color: leather, light: 11 }),
    box(-206, -64, 412, 26, { corner: 13, color: brass, light: 4 }),
    [-110, 110].map((x) => [box(x - 17, -62, 34, 130, { corner: 8, color: fourTones("#B9683F", "#8E4636", "#6C3233", "#43202A"), light: 4 }), box(x - 21, -20, 42, 32, { corner: 8, color: brass, light: 4 })]),
    // Where it has been.
    group(shape(flowerOutline(0, 0, 24, 5), { fill: "#FF9DBB", light: 2 }), { at: [-46, -4], turn: -10 }),
    circle(16, 24, 20, { fill: "#FFD65A", light: 3 }),
    group(shape("M-22 14Q-20 -16 20 -20Q22 10 -22 14Z", { fill: "#F0843C", light: 2 }), { at: [58, -8] }),
    circle(-164, 18, 17, { fill: "#EEF5FC", light: 3 }),
    circle(166, 8, 17, { fill: "#8ED0EE", light: 3 }),
  ];
}

/** Asleep in its basket. */
function cat() {
  // The same four colours are written again in stowaway(); they have to change together, or the
  // cat turns into another one when it wakes.
  const fur = fourTones("#FFE3B8", "#F0B066", "#CC7F42", "#8A4F34");
  // The front of the basket is drawn after the cat, which therefore lies in it and not on it.
  return [
    contactShadow(0, 58, 126, 12),
    ellipse(0, 14, 116, 44, { color: leather, light: 8 }),
    ellipse(0, 6, 98, 32, { color: cream, light: -4 }),
    shape("M-88 6C-80 -54 40 -70 84 -14C96 10 60 26 0 26C-50 26 -84 24 -88 6Z", { color: fur, light: 12 }),
    [[-8, -46, 8], [24, -46, 12], [54, -34, 22]].map(([x, y, turn]) => ellipse(x, y, 8, 17, { fill: "#C8743C", opacity: 0.6, turn })),
    shape("M-98 -18L-92 -62L-64 -44Q-48 -46 -34 -42L-10 -56L-8 -14Q-20 14 -54 14T-98 -18Z", { color: fur, light: 8 }),
    [-72, -32].map((x) => line(`M${x - 10} -16q10 9 20 0`, 5, { color: "#5A3A3C" })),
    shape("M-57 -6H-47L-52 1Z", { fill: "#D9666C" }),
    line("M84 -4Q110 30 40 34", 20, { color: fur.base, light: 4 }),
    shape("M-112 20Q0 70 112 20Q108 60 70 62H-70Q-108 60 -112 20Z", { color: leather, light: 7 }),
    [-60, -20, 20, 60].map((x) => line(`M${x} 42v16`, 5, { color: leather.edge, opacity: 0.4 })),
  ];
}

/** The green that is grown for the new year, with its ribbon. */
function greens() {
  const blades = Array.from({ length: 17 }, (_, i) => {
    // The outer blades lean further, from -40 at the left to 40 at the right; the middle one, i =
    // 8, stands straight.
    const lean = (i - 8) * 5;
    // Tips spread and sink towards the sides, and the remainder by three keeps them uneven. The
    // last blade, i = 16, goes from 56 at the foot to 96 at the tip, at a height of -62 + 32 + 7 =
    // -23; the middle one reaches -48.
    return line(`M${(i - 8) * 7} 34Q${(i - 8) * 7} -10 ${(i - 8) * 7 + lean} ${-62 + Math.abs(i - 8) * 4 + (i % 3) * 7}`, 8, { color: ["#7CC653", "#5BAA48", "#97D867"][i % 3] });
  });
  // The ribbon covers 10 to 34 and so hides the feet of the blades, which end at 34.
  return [
    ellipse(0, 52, 76, 20, { color: colors.blue, light: 5 }),
    blades,
    box(-64, 10, 128, 24, { corner: 8, color: colors.red, light: 4 }),
    shape("M0 22L-34 4V40ZM0 22L34 4V40Z", { color: colors.red, light: 4 }),
    circle(0, 22, 9, { fill: "#FF8A72", light: 2 }),
  ];
}

function plums() {
  const green = fourTones("#E6F59A", "#A9D653", "#6FA83C", "#467A3A");
  const plum = (x, y) => [circle(x, y, 36, { color: green, light: 8 }), ellipse(x - 12, y - 14, 9, 6, { fill: "#FFFFFF", opacity: 0.75, turn: -30 })];
  // Each of the three stalks ends inside the circle of its plum, so the plums must come later to
  // cover the ends. The lowest is last and lies before the other two.
  return [
    line("M-4 -66Q-30 -40 -34 -14M-4 -66Q16 -40 26 -20M-4 -66Q-2 -20 0 10", 6, { color: "#8A6A45" }),
    shape("M-2 -64C20 -84 56 -74 66 -54C44 -40 14 -44 -2 -64Z", { color: leaves.fresh, light: 4 }),
    plum(-38, 14),
    plum(36, 8),
    plum(0, 44),
  ];
}

function pomegranate() {
  const red = fourTones("#FF9A86", "#E0424C", "#B02446", "#74183C");
  // The crown goes down to -50, and the fruit, whose top is at -56, covers its lower edge. The
  // seeds have to follow the pale opening they lie in.
  return [
    shape("M-18 -50L-26 -78L-8 -66L0 -82L8 -66L26 -78L18 -50Z", { color: red, light: 4 }),
    circle(0, 10, 66, { color: red, light: 12 }),
    ellipse(14, 20, 40, 34, { fill: "#FFE9C6", light: -4, turn: -14 }),
    [[-8, 4], [10, 0], [28, 6], [-14, 20], [4, 18], [22, 22], [40, 20], [-4, 36], [14, 38], [30, 36]].map(([x, y]) => circle(x, y, 9, { fill: "#C9203F", light: 3 })),
    ellipse(-34, -22, 12, 18, { fill: "#FFFFFF", opacity: 0.5, blur: 2, turn: 28 }),
  ];
}

function persimmon() {
  const orange = fourTones("#FFC36A", "#FA8A2C", "#D85A24", "#8E3424");
  return [
    shape("M0 -38C50 -52 76 -20 74 14C72 54 38 72 0 72C-38 72 -72 54 -74 14C-76 -20 -50 -52 0 -38Z", { color: orange, light: 12 }),
    shape("M0 -34C-20 -60 -50 -56 -56 -40C-44 -24 -26 -22 -12 -26C-22 -10 -16 4 0 8C16 4 22 -10 12 -26C26 -22 44 -24 56 -40C50 -56 20 -60 0 -34Z", { color: leaves.fresh, light: 4 }),
    line("M0 -36V-56", 9, { color: "#8A6A45" }),
    ellipse(-42, 10, 9, 17, { fill: "#FFFFFF", opacity: 0.55, blur: 2, turn: 14 }),
  ];
}

function wreath() {
  // The cosine lifts the flowers along the bow: the middle one is at -12, those at 46 near -5 and
  // the outer ones near 10. A bow of another height needs another 26.
  return [
    line("M-92 16Q0 -34 92 16", 16, { color: "#5BAA48", light: 3 }),
    [-88, -46, 0, 46, 88].map((x, i) => daisy(x, 14 - Math.cos(x / 62) * 26, 21, { color: ["#FF9DBB", "#FFFFFF", "#FFC84A"][i % 3] })),
  ];
}

function shades() {
  const glass = gradient(["#4A3866", "#8E5FB8"], [0, 0], [1, 1]);
  // The bridge reaches to 20 on either side and the lenses begin at 10, so its ends vanish behind
  // them.
  return [
    line("M-20 -6Q0 -18 20 -6", 9, { color: "#F0444B" }),
    [-48, 48].map((x) => [circle(x, 0, 38, { fill: "#F0444B", light: 4 }), circle(x, 0, 28, { fill: glass }), ellipse(x - 10, -11, 10, 5, { fill: "#FFFFFF", opacity: 0.7, turn: -30 })]),
  ];
}

function shawl() {
  const wool = fourTones("#8FE0F0", "#3FA9D6", "#2C78B4", "#22508A");
  // Each place is the middle of a stripe and its turn. A stripe is 44 high on a band of 50, which
  // leaves 3 of plain wool above and below.
  const stripes = (places) => places.map(([x, y, turn]) => box(x - 7, y - 22, 14, 44, { fill: "#FFF5E2", opacity: 0.85, turn }));
  // The hanging end is drawn first, as the band around the neck must cover its upper edge. Its
  // stripe is tilted by the same -8 as the end itself.
  return [
    box(18, -30, 50, 110, { corner: 12, color: wool, light: 6, turn: -8 }),
    [26, 38, 50, 62].map((x) => line(`M${x + 8} 76v12`, 5, { color: wool.base })),
    box(22, 38, 50, 12, { fill: "#FFF5E2", opacity: 0.85, turn: -8 }),
    box(-90, -58, 180, 50, { corner: 25, color: wool, light: 8 }),
    stripes([[-58, -33, 0], [-20, -33, 0], [18, -33, 0], [56, -33, 0]]),
  ];
}

function bobble() {
  const wool = fourTones("#FF9E86", "#F0525A", "#C9304F", "#8C1F48");
  // The ribs draw together towards the top, from 44 at the brim to 17.6. The brim follows them and
  // hides their ends at 40 and the hem of the cap at 50.
  return [
    shape("M-86 50C-92 -40 -48 -64 0 -64C48 -64 92 -40 86 50Z", { color: wool, light: 12 }),
    [-44, 0, 44].map((x) => line(`M${x} 40Q${x * 0.9} -20 ${x * 0.4} -56`, 6, { color: "#FFF5E2", opacity: 0.55 })),
    box(-96, 30, 192, 42, { corner: 21, color: cream, light: 7 }),
    circle(0, -66, 25, { color: cream, light: 6 }),
  ];
}

/** The same cat, wide awake, with its paws on the edge of the suitcase. */
function stowaway() {
  const fur = fourTones("#FFE3B8", "#F0B066", "#CC7F42", "#8A4F34");
  // side is -1 or 1 and mirrors the ear. Its base reaches into the head, which has to be drawn
  // after both ears.
  const ear = (side) => [
    shape(`M${side * 88} -18L${side * 92} -104L${side * 24} -66Z`, { color: fur, light: 8 }),
    shape(`M${side * 76} -40L${side * 80} -84L${side * 44} -62Z`, { fill: "#F2A0A0" }),
  ];
  // Not mirrored, unlike the ears: iris and glint are shifted to the left in both eyes, so that
  // the two look the same way.
  const eye = (x) => [ellipse(x, -14, 17, 20, { fill: "#FFFFFF" }), ellipse(x - 2, -12, 13, 17, { fill: "#5FA85A" }), ellipse(x - 2, -12, 7, 14, { fill: "#33222E" }), circle(x - 7, -20, 4, { fill: "#FFFFFF" })];
  // The tail is behind the body and the paws are in front of everything. Of the two whiskers on a
  // side, the one at 18 rises to 12 and the one at 28 falls to 38.
  return [
    line("M62 92Q132 70 104 10", 24, { color: fur.base, light: 5 }),
    ellipse(0, 84, 76, 44, { color: fur, light: 10 }),
    ear(-1),
    ear(1),
    ellipse(0, -6, 100, 74, { color: fur, light: 14 }),
    [[-18, -62, -10], [0, -66, 0], [18, -62, 10]].map(([x, y, turn]) => ellipse(x, y, 6, 15, { fill: "#C8743C", opacity: 0.7, turn })),
    ellipse(0, 28, 42, 28, { fill: "#FFF3DC" }),
    eye(-40),
    eye(40),
    shape("M-10 10H10L0 21Z", { fill: "#D9666C" }),
    line("M0 21V28M0 28Q-9 40 -19 32M0 28Q9 40 19 32", 4, { color: "#5A3A3C" }),
    [-1, 1].map((side) => [18, 28].map((y) => line(`M${side * 52} ${y}L${side * 104} ${y - 6 + (y - 18) * 1.6}`, 3, { color: "#FFF8E8" }))),
    [-46, 46].map((x) => [ellipse(x, 102, 27, 21, { color: fur, light: 7 }), line(`M${x - 8} 108v9M${x + 8} 108v9`, 3, { color: "#8A4F34" })]),
  ];
}

/** While the cat is away. */
function basket() {
  // Shadow, outer wall, front and weave repeat the numbers in cat(), and both pictures are 300 ×
  // 190, so the basket keeps its place and shape when one takes over from the other. A change
  // belongs in both.
  return [
    contactShadow(0, 58, 126, 12),
    ellipse(0, 14, 116, 44, { color: leather, light: 8 }),
    ellipse(0, 8, 98, 34, { color: cream, light: -6 }),
    shape("M-112 20Q0 70 112 20Q108 60 70 62H-70Q-108 60 -112 20Z", { color: leather, light: 7 }),
    [-60, -20, 20, 60].map((x) => line(`M${x} 42v16`, 5, { color: leather.edge, opacity: 0.4 })),
  ];
}

/** What a season blows over the things on the table. */
function drift(season) {
  // For each season the four tones of the heap and the icon that lies on it.
  const heap = {
    spring: [fourTones("#FFE3EC", "#FFB9D0", "#F08FB2", "#B85C8C"), "cherry-blossom"],
    summer: [fourTones("#FFF0BE", "#F7D684", "#DDAF58", "#A4763A"), "spiral-shell"],
    fall: [fourTones("#FFC976", "#EF9A3E", "#C9672E", "#85402C"), "fallen-leaf"],
    winter: [snow, "snowflake"],
  }[season];
  // x, y and size of each icon, the lowest two rows first and the single one near the top last.
  const places = [[-58, 34, 46], [-6, 46, 52], [52, 32, 48], [-32, -4, 50], [26, -10, 46], [-2, -46, 40]];
  // The heap must come before the icons. Each has its own turn, in steps of 47 from -60 to 175, so
  // that six copies of one icon don't look alike.
  return [
    contactShadow(0, 84, 96, 10),
    shape("M-98 84C-104 40 -76 30 -66 2C-54 -38 -30 -78 2 -80C36 -80 50 -40 64 0C76 30 104 42 98 84Q0 96 -98 84Z", { color: heap[0], light: 14 }),
    places.map(([x, y, size], i) => group(icon(heap[1], 0, size / 2, size), { at: [x, y], turn: i * 47 - 60 })),
  ];
}

/** The moon rests on the clouds, and a rainbow leads from one to the other. */
function aboveTheClouds() {
  // From the outermost band to the innermost.
  const bow = ["#F0525A", "#FA9A3C", "#FFD65A", "#74C95E", "#4FB6EE", "#8E6FD0"];
  // Each band is half an ellipse: its ends, 150 + 15i and 690 - 15i, are twice its radius of 270 -
  // 15i apart, 540 for the first and 390 for the last, so these numbers go together. Bands are 16
  // wide in steps of 15 and leave no gap. The clouds come last and lie before the feet of the
  // rainbow.
  return [
    box(0, 0, land, high, { fill: gradient(["#3B3A8E", "#7A5FC0", "#F0A8C8"]) }),
    Array.from({ length: 40 }, (_, i) => circle((i * 618.03) % land, (i * 97) % 250, 1.5 + (i % 3), { fill: "#FFFFFF", opacity: 0.8 })),
    glow(860, 130, 190, { color: "#FFF3C4", strength: 0.7 }),
    circle(860, 130, 56, { color: fourTones("#FFFBE0", "#FFEBA6", "#EBC66C", "#B88E48"), light: 8 }),
    bow.map((color, i) => line(`M${150 + i * 15} 400A${270 - i * 15} ${250 - i * 15} 0 0 1 ${690 - i * 15} 400`, 16, { color, opacity: 0.85 })),
    [[90, 390, 1.3], [330, 430, 1.5], [600, 400, 1.4], [820, 420, 1.5], [1010, 390, 1.2]].map(([x, y, scale]) => cloud(x, y, scale)),
  ];
}
