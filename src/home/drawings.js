// Zumi's house, open to the front like a doll's house, at the golden hour. Every thing in it is a door to something to do.
//
// Places are design pixels from the upper left. Rooms: 74, 524 and 974 to 1424, on the floors 536 and 902; the roof is
// at 196, the yard's grass begins at 902.
import {
  archOutline, backdrop, box, boxOutline, bush, circle, cloud, colors, contactShadow, cypress, ellipse, flowerOutline, fourTones, glow, gradient, group, hill, icon, leaves, line, shape, sprite, starOutline, tulip, once,
} from "#art";

/**
 * The tones run from light to dark. Most drawings hand the whole set over as a colour, but some
 * read a single tone from such a set, as the sofa does with mustard.deep and the fridge with
 * cold.edge.
 */
const brick = fourTones("#FFE6C4", "#F3C595", "#D99A6C", "#9C6350");
const tile = fourTones("#8FE6DE", "#35B7BC", "#1E8AA0", "#155F7E");
const plum = fourTones("#D9A8E0", "#A56BC0", "#7A4799", "#4F2C6E");
const rose = fourTones("#FFC9D2", "#F48BA4", "#D05F82", "#933C63");
const mustard = fourTones("#FFE08A", "#F2B53C", "#D0862A", "#925320");
const white = fourTones("#FFFFFF", "#F6F3FA", "#DAD3E8", "#A79CC0");
const grassy = fourTones("#D8DB7A", "#A7BE5C", "#779A52", "#4D7050");

/**
 * The y on which each storey stands, upper one first. room() picks from it by its floor number,
 * and body() lays a plank 20 high at each value, so moving a floor moves both.
 */
const floors = [536, 902];
/**
 * Left edges of the rooms. They are 450 apart and a room is 430 wide, which leaves 20 of brick
 * between neighbours: the first ends at 504, the next begins at 524.
 */
const columns = [74, 524, 974];

/**
 * Everything here is drawn as soon as the module loads. The drawing functions may stand further
 * down because function declarations are hoisted, but the palettes, floors and columns are
 * constants and must stay above, or reading them would throw.
 */
const pictures = {
  house: backdrop([
    sky(),
    roof(),
    body(),
    lawn(),
  ]),
  sofa: sprite(300, 220, sofa()),
  television: sprite(220, 260, television()),
  table: sprite(320, 250, table()),
  fridge: sprite(190, 330, fridge()),
  cars: sprite(340, 360, [contactShadow(0, 138, 132, 11), icon("sport-utility-vehicle", 0, 62, 222), icon("automobile", -6, -26, 180), icon("racing-car", 8, -104, 144)]),
  wardrobe: sprite(220, 320, wardrobe()),
  drawers: sprite(260, 290, drawers()),
  books: sprite(250, 330, shelves()),
  telephone: sprite(200, 310, [contactShadow(0, 134, 62, 8), line("M-46 30L-62 130M46 30L62 130", 14, { color: colors.wood.deep }), ellipse(0, 28, 84, 18, { color: colors.wood, light: 6 }), icon("telephone", 0, -42, 142)]),
  easel: sprite(240, 320, easel()),
  carpet: sprite(230, 250, carpet()),
  pots: sprite(330, 190, pots()),
  chest: sprite(320, 250, chest()),
  ball: sprite(230, 210, [ellipse(0, 74, 104, 18, { color: rose, light: 6 }), ellipse(0, 71, 84, 12, { fill: "#FFDCE4" }), circle(0, 6, 70, { color: tile, light: 18 }), line("M-62 -20Q0 10 62 -20M-66 22Q0 52 66 22", 7, { color: "#FFFFFF", opacity: 0.75 })]),
  parrot: sprite(210, 270, [contactShadow(0, 114, 54, 8), line("M0 110V34", 13, { color: colors.wood.deep }), ellipse(0, 110, 46, 10, { color: colors.wood, light: 4 }), line("M-64 36H64", 15, { color: colors.wood.base }), icon("parrot", 0, -30, 148)]),
  gate: sprite(260, 330, gate()),
  // The first visit sees the living room from near, three times as large.
  salon: backdrop(group(salon(), { scale: 3 })),
  "sofa-near": sprite(900, 640, group(sofa(), { scale: 2.7 })),
  "television-near": sprite(500, 600, group(television(), { scale: 2.2 })),
  cloud: sprite(1800, 1500, [cloud(0, 300, 4.6), cloud(-60, -160, 4.4), cloud(30, 60, 4.4)]),
};

export default pictures;

/**
 * Painted from far to near: sky, sun glow, stars, clouds, then hills that come lower and closer,
 * the last one in the colours of the grass. The stars are scattered by remainders instead of
 * chance, so each drawing gives the same sky: number 5 lands at x 1985 % 1920 = 65, y 20 + 415 %
 * 170 = 95, with radius 4.
 */
function sky() {
  return [
    box(0, 0, 1920, 1080, { fill: gradient(["#8C7BD8", "#C99BDD", "#FFC0B4", "#FFE3B0"]) }),
    glow(1560, 520, 760, { color: "#FFF1B8", strength: 0.9 }),
    Array.from({ length: 22 }, (_, i) => circle((i * 397) % 1920, 20 + ((i * 83) % 170), 2 + (i % 3), { fill: "#FFFFFF", opacity: 0.55 })),
    cloud(1700, 150, 0.8, { opacity: 0.85 }), cloud(300, 110, 0.5, { opacity: 0.7 }),
    hill([640, 560, 600, 520, 590, 540, 600], 960, { color: fourTones("#C9A3DC", "#A680C8", "#8463AE", "#5A4688") }),
    hill([760, 700, 740, 690, 700, 650, 690], 1000, { color: fourTones("#E6B48E", "#C98C84", "#9C6680", "#6B4670") }),
    [1500, 1556, 1880].map((x, i) => cypress(x, 800 + i * 8, 1.5 - i * 0.15, { color: fourTones("#9DB06A", "#6E8C5C", "#4D6B56", "#334A4C") })),
    hill([900, 880, 870, 850, 830, 800, 790], 1080, { color: grassy }),
  ];
}

/** A flat roof to sit on, with a dome and a tower that catches the wind. */
function roof() {
  // The tower and the dome's base both reach down to 206, below the top of the parapet at 178.
  // body() is painted after this and hides their feet, so the two must keep that order in the
  // house. The three ribs lean towards the top of the dome at 400: the right one starts at 462 and
  // bends by way of 455.8.
  return [
    // The tower.
    box(594, 46, 104, 160, { corner: 6, color: brick, light: 8 }),
    [0, 1, 2].map((i) => shape(archOutline(606 + i * 29, 62, 20, 66), { fill: "#6B4470", opacity: 0.7 })),
    box(584, 34, 124, 20, { corner: 8, color: tile, light: 5 }),
    // The dome.
    shape("M290 200C286 96 360 60 400 34C440 60 514 96 510 200Z", { color: tile, light: 20 }),
    [-62, 0, 62].map((x) => line(`M${400 + x} 196Q${400 + x * 0.9} 110 400 46`, 4, { color: "#C6F4F0", opacity: 0.6 })),
    circle(400, 30, 11, { color: mustard, light: 4 }),
    box(264, 184, 272, 22, { corner: 8, color: brick, light: 5 }),
  ];
}

/**
 * The order matters: the rooms cover the brick, the windows cover the wallpaper, and the planks
 * come last. Each room gets three paper colours and a function that draws one small figure at a
 * given place; room() repeats it over the wall.
 */
function body() {
  return [
    ellipse(760, 910, 760, 34, { fill: "#4A3566", opacity: 0.35, blur: 14 }),
    // The walls from the side, then what is cut open.
    box(44, 196, 1410, 718, { corner: 18, color: brick, light: 14 }),
    box(24, 178, 1450, 36, { corner: 14, color: brick, light: 8 }),
    Array.from({ length: 24 }, (_, i) => shape(starOutline(60 + i * 60, 197, 10), { fill: i % 2 ? "#35B7BC" : "#D05F6E" })),
    room(0, 0, ["#FFE9A8", "#FBCB74", "#E9A458"], (x, y) => circle(x, y, 8, { fill: "#FFF7D6" })),
    room(1, 0, ["#B8EDE6", "#7FD0CF", "#56AEB8"], (x, y) => shape(starOutline(x, y, 11), { fill: "#E4FBF6" })),
    room(2, 0, ["#DCC9FA", "#B99AE8", "#9474CC"], (x, y) => shape("M4 -12A12 12 0 1 0 12 6A13 13 0 0 1 4 -12Z", { fill: "#F6ECFF", at: [x, y] })),
    room(0, 1, ["#BBD3FB", "#86A9EC", "#6284CC"], (x, y) => box(x - 9, y - 9, 18, 18, { corner: 5, fill: "#E6EEFF" })),
    room(1, 1, ["#D6EFA8", "#A6D07C", "#7CB068"], (x, y) => shape(flowerOutline(x, y, 12, 5), { fill: "#F7FCDD" })),
    room(2, 1, ["#FFCFC2", "#F79E98", "#DC7480"], (x, y) => shape(flowerOutline(x, y, 12, 6), { fill: "#FFEDE4" })),
    window(748, 260), window(1198, 256), window(748, 640), window(1196, 626), window(292, 600),
    // Steps to the garden, and the edge of the floors.
    floors.map((y) => box(60, y, 1378, 20, { corner: 8, color: colors.wood, light: 5 })),
  ];
}

/**
 * Column and floor are indexes into the lists above, paper is the wall's gradient from top to
 * bottom, and mark draws one figure of the pattern around x and y.
 */
function room(column, floor, paper, mark) {
  const [left, bottom] = [columns[column], floors[floor]];
  // Floor 0 is the upper storey, 312 high from 224 to 536; the lower one is 336 high, from 566 to
  // 902. The upper plank ends at 556, so 10 of brick show above the lower rooms.
  const top = floor ? 566 : 224;
  // The clip is needed because the contents overshoot: in every second row the pattern is shifted
  // by 25, so its last figure sits at 451 in a room 430 wide, and the wooden strip at the bottom
  // reaches 6 below the floor line.
  const clip = boxOutline(left, top, 430, bottom - top, 12);
  return group([
    box(left, top, 430, bottom - top, { fill: gradient(paper) }),
    Array.from({ length: 9 }, (_, i) => Array.from({ length: 6 }, (_, j) => group(mark(left + 26 + i * 50 + (j % 2) * 25, top + 24 + j * 54), { opacity: 0.42 }))),
    glow(left + 215, top + 20, 330, { color: "#FFF6CC", strength: 0.8 }),
    box(left, bottom - 34, 430, 40, { fill: gradient([colors.wood.light, colors.wood.deep]) }),
    box(left, bottom - 42, 430, 10, { fill: "#FFF8E8", opacity: 0.8 }),
    // The walls throw their shade into the room.
    box(left, top, 430, 16, { fill: "#4A2C5A", opacity: 0.25, blur: 7 }),
    box(left, top, 12, bottom - top, { fill: "#4A2C5A", opacity: 0.22, blur: 6 }),
  ], { clip });
}

/** 640 wide and 360 high. */
function salon() {
  return [
    box(0, 0, 640, 310, { fill: gradient(["#FFD9C6", "#F9A69C", "#E27F88"]) }),
    Array.from({ length: 14 }, (_, i) => Array.from({ length: 7 }, (_, j) => shape(flowerOutline(16 + i * 48 + (j % 2) * 24, 22 + j * 46, 10, 6), { fill: "#FFEDE4", opacity: 0.4 }))),
    glow(330, 20, 420, { color: "#FFF6CC", strength: 0.85 }),
    group(window(0, 0), { at: [212, 64], scale: 0.95 }),
    [[400, 74, 74, 64, icon("sunrise-over-mountains", 0, 0, 70)]].map(([x, y, width, height, picture]) => [box(x - width / 2 - 5, y - height / 2 - 5, width + 10, height + 10, { corner: 5, color: colors.wood, light: 4, shadow: 4 }), box(x - width / 2, y - height / 2, width, height, { corner: 3, fill: "#FFFBF0" }), group(picture, { at: [x, y], clip: boxOutline(-width / 2, -height / 2, width, height, 3) })]),
    box(0, 280, 640, 12, { fill: "#FFF8E8" }),
    box(0, 290, 640, 70, { fill: gradient([colors.wood.light, colors.wood.base, colors.wood.deep]) }),
    [306, 326, 344].map((y) => box(0, y, 640, 1.5, { fill: colors.wood.edge, opacity: 0.4 })),
    once(ellipse(300, 334, 262, 20, { color: tile, light: 3 })), once(ellipse(300, 333, 236, 15, { fill: "#D9FAF5" })), once(ellipse(300, 333, 214, 12, { color: tile, light: 2 })),
    contactShadow(612, 320, 22, 4), icon("potted-plant", 612, 284, 78),
  ];
}

/**
 * x is the middle, but y is neither top nor middle: the frame starts 34 above it and the sill ends
 * 106 below. window(748, 260) therefore takes up 684 to 812 across and 226 to 366 down.
 */
function window(x, y) {
  // The glass is 12 narrower than the frame on both sides and ends at y + 92, just where the sill
  // begins.
  const pane = archOutline(x - 42, y - 20, 84, 112);
  return [
    shape(archOutline(x - 54, y - 34, 108, 134), { color: white, light: 6 }),
    shape(pane, { fill: gradient(["#8E86E0", "#FFC3B8", "#FFE8B6"]) }),
    box(x - 3, y - 18, 6, 110, { fill: "#FFFFFF" }),
    box(x - 42, y + 36, 84, 6, { fill: "#FFFFFF" }),
    box(x - 64, y + 92, 128, 14, { corner: 6, color: white, light: 4 }),
  ];
}

/**
 * The grass runs past the picture on the left, right and bottom, so its outline doesn't show
 * there. Being the last layer of the house picture, it also lies over the foot of the walls.
 */
function lawn() {
  return [
    shape("M-60 920Q500 896 960 922T1980 888V1140H-60Z", { color: grassy, light: 10 }),
    shape("M1480 1080Q1500 980 1640 930Q1780 880 1980 840V920Q1800 960 1740 1080Z", { fill: gradient(["#FFE9C2", "#EFC48E"]), opacity: 0.95 }),
    [[18, 990, 0.9], [1440, 950, 0.75], [640, 940, 0.5]].map(([x, y, size]) => bush(x, y, size, { color: leaves.lime })),
    [[96, 1074, colors.red], [152, 1082, colors.saffron], [616, 1080, colors.violet], [1092, 1078, colors.red], [1140, 1084, colors.saffron], [1460, 1076, colors.violet]].map(([x, y, color]) => tulip(x, y, 0.72, { color })),
  ];
}

/**
 * Drawn around 0, 0 and used twice, small and 2.7 times as large. The armrests reach 147 to each
 * side, which just fits the small picture's half width of 150, and 397 of 450 in the large one;
 * anything wider has to fit both.
 */
function sofa() {
  return [
    contactShadow(0, 92, 128, 10),
    [-100, 100].map((x) => box(x - 9, 66, 18, 28, { corner: 5, color: colors.wood, light: 3 })),
    shape("M-118 60V-58Q-118 -92 -80 -92H80Q118 -92 118 -58V60Z", { color: mustard, light: 14 }),
    line("M0 -84V20", 5, { color: mustard.deep, opacity: 0.6 }),
    [-56, 56].map((x) => box(x - 55, 2, 110, 54, { corner: 20, color: mustard, light: 11 })),
    box(-126, 42, 252, 34, { corner: 14, color: mustard, light: 7 }),
    [-126, 126].map((x) => box(x - 21, -30, 42, 104, { corner: 20, color: mustard, light: 10 })),
    box(-92, -38, 58, 54, { corner: 14, color: rose, light: 9, turn: -10 }),
    shape(starOutline(66, -10, 34), { color: tile, light: 8 }),
  ];
}

/**
 * Also shown 2.2 times as large, in a picture of 500 by 600, so a change here must fit that one
 * too. The set is painted after the cabinet because it stands in front of its upper edge.
 */
function television() {
  return [contactShadow(0, 112, 80, 9), box(-78, 40, 156, 72, { corner: 12, color: colors.wood, light: 6 }), box(-8, 52, 6, 48, { fill: colors.wood.edge, opacity: 0.5 }), icon("television", 0, -36, 178)];
}

/**
 * In the cloth's path each T mirrors the control point before it, so the hem swings down and up by
 * turns: the first bow is pulled to 60, the next to 28, around the line at 44. The white top
 * covers the cloth's upper edge, and the food comes last.
 */
function table() {
  return [
    contactShadow(0, 108, 136, 10),
    [-112, 112].map((x) => box(x - 10, 0, 20, 108, { corner: 6, color: colors.wood, light: 4 })),
    shape("M-146 -16H146L130 44Q98 60 66 44T0 44T-66 44T-130 44Z", { color: colors.red, light: 8 }),
    Array.from({ length: 7 }, (_, i) => circle(-108 + i * 36, 18, 7, { fill: "#FFE9E2" })),
    ellipse(0, -18, 146, 20, { color: white, light: 4 }),
    icon("teapot", -74, -62, 92), icon("bread", 14, -48, 74), icon("red-apple", 86, -48, 60),
  ];
}

function fridge() {
  // Kept apart as a constant because the seam between the two doors takes its edge tone. The seam
  // lies at -52; the upper handle ends above it at -72, and the lower one starts below it at -26.
  const cold = fourTones("#FFFFFF", "#DDF3FA", "#A6D3E6", "#6A9CBC");
  return [
    contactShadow(0, 146, 74, 9),
    box(-72, -148, 144, 292, { corner: 26, color: cold, light: 13 }),
    box(-72, -52, 144, 6, { fill: cold.edge, opacity: 0.7 }),
    [[-126, 54], [-26, 90]].map(([y, height]) => box(-56, y, 13, height, { corner: 6, color: colors.stone, light: 4 })),
    icon("penguin", 16, 40, 84), icon("snowflake", 22, -98, 50),
  ];
}

/**
 * The clothes go in after the dark inside. The open doors are one shape mirrored by side: with 1
 * it is hinged at x 78, where the inside ends, and swings out to 106, close to the picture's half
 * width of 110.
 */
function wardrobe() {
  return [
    contactShadow(0, 142, 92, 9),
    box(-92, -142, 184, 276, { corner: 18, color: plum, light: 11 }),
    box(-78, -122, 156, 236, { corner: 8, fill: gradient(["#4C2E66", "#7A4F96"]) }),
    box(-76, -104, 152, 8, { corner: 4, fill: "#FFE2A0" }),
    icon("t-shirt", -30, -44, 84), icon("dress", 36, -36, 92), icon("running-shoe", -34, 78, 62), icon("top-hat", 40, 76, 58),
    box(-104, -154, 208, 24, { corner: 12, color: plum, light: 6 }),
    [-1, 1].map((side) => shape(`M${side * 78} -122L${side * 106} -110V122L${side * 78} 114Z`, { color: plum, light: 6 })),
  ];
}

/**
 * Each drawer is given by its y and by how far it is pulled out. The middle one, with 7, grows on
 * both sides from 188 to 202 wide and casts a shadow; the others have 0. The list of colours needs
 * one entry for each drawer.
 */
function drawers() {
  return [
    contactShadow(0, 112, 106, 10),
    [-84, 84].map((x) => box(x - 9, 92, 18, 22, { corner: 5, color: colors.wood, light: 3 })),
    box(-108, -76, 216, 176, { corner: 18, color: tile, light: 11 }),
    [[-66, 0], [-12, 7], [42, 0]].map(([y, open], i) => [
      box(-94 - open, y, 188 + open * 2, 48, { corner: 11, color: [rose, mustard, colors.green][i], light: 7, shadow: open }),
      [-22, 22].map((x) => circle(x, y + 19, 5, { fill: "#3A2440" })),
      line(`M-11 ${y + 30}q11 8 22 0`, 4, { color: "#3A2440" }),
    ]),
    shape("M30 -14Q44 -36 58 -16L52 2H34Z", { color: white, light: 4 }),
    icon("teddy-bear", -48, -104, 66),
  ];
}

function shelves() {
  // The colour index below is taken modulo 7, so that number must change together with this list.
  const spines = [colors.red, colors.saffron, colors.turquoise, colors.violet, colors.green, colors.blue, rose];
  return [
    contactShadow(0, 148, 108, 9),
    box(-106, -148, 212, 292, { corner: 16, color: colors.wood, light: 10 }),
    [-132, -40, 52].map((y, row) => [
      box(-92, y, 184, 82, { corner: 6, fill: gradient(["#6E4232", "#93603F"]) }),
      Array.from({ length: 6 }, (_, i) => {
        // Heights are 56, 62, 68 or 74, always less than the 82 of the shelf. Book 1 on the top
        // shelf gets 7 % 4 = 3 steps of 6, so 74.
        const height = 56 + ((i * 7 + row * 5) % 4) * 6;
        // Subtracting the height makes all books stand on the same board. Each shelf starts three
        // colours further on, so the same colours don't stand above each other, and the sixth book
        // leans.
        return box(-86 + i * 29, y + 82 - height, 25, height, { corner: 5, color: spines[(i + row * 3) % 7], light: 4, turn: i === 5 ? 8 : 0 });
      }),
    ]),
  ];
}

/**
 * The legs come first so that the canvas hides their upper parts. The ledge lies at 46, exactly
 * where the canvas ends (-118 + 164).
 */
function easel() {
  return [
    contactShadow(0, 146, 80, 8),
    line("M-50 -90L-82 142M50 -90L82 142M0 -150V120", 13, { color: colors.wood.deep }),
    box(-94, -118, 188, 164, { corner: 10, color: white, light: 6, shadow: 7 }),
    icon("sun", 46, -78, 56), icon("house-with-garden", -30, -26, 100),
    box(-98, 46, 196, 17, { corner: 8, color: colors.wood, light: 4 }),
    icon("artist-palette", 46, 84, 82),
  ];
}

function carpet() {
  // Twelve threads from -77 to 77, each 13 long; way is 1 for downwards and -1 for upwards. They
  // start at 98 while the carpet ends at 100, and are painted before it, so no gap shows between
  // them.
  const fringe = (y, way) => Array.from({ length: 12 }, (_, i) => line(`M${-77 + i * 14} ${y}v${way * 13}`, 4, { color: "#FFF3D6" }));
  return [
    line("M-98 -108H98", 12, { color: colors.wood.base }),
    fringe(98, 1),
    box(-86, -104, 172, 204, { corner: 8, color: colors.red, light: 7, shadow: 9 }),
    box(-70, -88, 140, 172, { corner: 6, fill: "#2C5FA8" }),
    line(boxOutline(-70, -88, 140, 172, 6), 5, { color: "#FFE2A0" }),
    shape("M0 -70L50 -2L0 66L-50 -2Z", { color: colors.saffron, light: 4 }),
    shape(flowerOutline(0, -2, 26, 8), { fill: "#D3345A" }),
    [[-48, -66], [48, -66], [-48, 62], [48, 62]].map(([x, y]) => shape(flowerOutline(x, y, 14, 6), { fill: "#8FE6DE" })),
  ];
}

/**
 * The flower is painted before its pot, so the rim hides the end of the stem. Pots stand 96 apart
 * with rims 92 wide, which leaves 4 between them.
 */
function pots() {
  return [
    contactShadow(0, 78, 140, 9),
    [[-96, "tulip", rose], [0, "sunflower", tile], [96, "hibiscus", mustard]].map(([x, flower, color]) => [
      icon(flower, x, -28, 104),
      shape(`M${x - 40} 16H${x + 40}L${x + 28} 80H${x - 28}Z`, { color, light: 8 }),
      box(x - 46, 6, 92, 20, { corner: 9, color, light: 5 }),
    ]),
  ];
}

/**
 * Three layers make the toys look as if they were inside: the open lid behind, then the toys, then
 * the box, whose front starts at -20 and covers their lower ends.
 */
function chest() {
  return [
    contactShadow(0, 102, 134, 12),
    shape("M-124 -8V-52Q-124 -112 -60 -114H60Q124 -112 124 -52V-8Z", { fill: gradient(["#5A3420", "#8E5436"]) }),
    icon("puzzle-piece", -66, -56, 92), icon("video-game", 16, -62, 100), icon("yo-yo", 82, -50, 72),
    box(-134, -20, 268, 120, { corner: 20, color: colors.violet, light: 12 }),
    box(-134, 8, 268, 16, { fill: "#FFD56B" }),
    shape(starOutline(0, 38, 36), { color: mustard, light: 7 }),
    [-112, 112].map((x) => circle(x, 16, 9, { color: mustard, light: 3 })),
  ];
}

/** The garden's gate: behind it the town begins. */
function gate() {
  // One outline serves twice: it cuts the view of the town, which is painted larger than the
  // opening, and it is then drawn as a turquoise line over the cut edge. Changing it here keeps
  // both together.
  const opening = archOutline(-72, -112, 144, 256);
  return [
    contactShadow(0, 146, 110, 10),
    shape(archOutline(-108, -150, 216, 296), { color: brick, light: 12 }),
    group([
      box(-80, -150, 160, 300, { fill: gradient(["#9C8BE6", "#FFC9B8", "#FFE9B8"]) }),
      icon("mosque", -26, 36, 96), icon("house", 42, 56, 74),
      shape("M-34 150Q-20 90 4 84Q30 90 44 150Z", { fill: "#FFF0D0" }),
    ], { clip: opening }),
    line(opening, 8, { color: "#35B7BC" }),
    shape(starOutline(0, -130, 13), { fill: "#FFE27A" }),
  ];
}
