// The police game: lost things fly in soap bubbles over the wall of a town.
//
// Where the middle of each thing belongs, in design pixels from the upper left:
//
//   town                960, 540     far and middle: sky, hills, old town, police station
//   cloud               anywhere in the sky; drifts
//   lamp-light         1700, 44      blinks on the lamp of the station
//   street              960, 960     wall and road; bubbles rise behind it
//   board              1700, 172     its nail, by which it hangs and swings; the paper's
//                                    middle is 200 below
//   car                 its wheels stand 130 below the middle; car-back lies behind what
//                                    is loaded, wheel at -126 and 132, 92 below
//   leaves               70, 1010    near, before everything
//
//   NAME                144 × 144    a lost thing; the bubble fits around it
import {
  archOutline,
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
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  mascot,
  once,
  piece,
  prop,
  roundGradient,
  shape,
  sprite,
  starOutline,
  text,
  tree,
} from "#art";

/**
 * Each key becomes the name of an exported picture, each value is what the prop is looked up by. A
 * key must not repeat a name in the pictures below, or the loop that adds these would replace that
 * picture.
 */
const things = {
  teddy: "teddy-bear",
  umbrella: "umbrella",
  bag: "backpack",
  ball: "soccer-ball",
  cap: "billed-cap",
  boot: "hiking-boot",
  scarf: "scarf",
  trumpet: "trumpet",
  kite: "kite",
  drum: "drum",
};

const plaster = fourTones("#FFFBF0", "#FBEBD2", "#EBCBA4", "#B98A6A");
const white = fourTones("#FFFFFF", "#EEF3FF", "#C9D5F4", "#8A97CF");
/**
 * Used whole for nothing here: the street reads its light, base and deep tones one by one for the
 * gradient of the roadway.
 */
const road = fourTones("#CFC4E2", "#B8ABD3", "#A092C2", "#7D6EA6");

/**
 * The drawing functions run right here, so the tones above must already be set, while the
 * functions themselves may stand further down. Town and street are drawn in the coordinates of the
 * whole view; the sprites are drawn around their own middle at 0, 0. The street's cut of 240 from
 * 840 down puts its middle at 960.
 */
const pictures = {
  town: backdrop([sky(), farTown(), station()]),
  cloud: sprite(400, 240, cloud(0, 20, 0.95, { opacity: 0.6 })),
  "lamp-light": sprite(300, 300, glow(0, 0, 145, { color: "#FF8F86", strength: 0.9 })),
  street: piece([0, 840, 1920, 240], street(), { bleeds: true }),
  board: sprite(460, 440, group(board(), { at: [0, -200] })),
  car: sprite(520, 340, car()),
  "car-back": sprite(260, 170, bed()),
  wheel: sprite(100, 100, wheel()),
  leaves: sprite(420, 320, nearLeaves()),
  bubble: sprite(220, 220, bubble()),
  drop: sprite(40, 40, drop()),
};

// Has to run before the banner is put together, which copies the teddy, the umbrella and the ball
// out of the finished pictures.
for (const [name, thing] of Object.entries(things)) {
  pictures[name] = prop(thing, 144);
}

pictures.icon = prop("police-car-light", 150);
// The wheels are separate pictures, so they have to be placed to suit the car's size. The car is
// 330 wide instead of 520, a scale of about 0.635: its wheel at -126, 92 comes to 446 - 80 = 366
// and 306 + 58 = 364, close to the 366, 365 used here. Whoever moves or resizes the car must work
// out both wheels again.
pictures.banner = banner(
  [
    floating("teddy", 300, 118, 150),
    floating("umbrella", 462, 76, 112),
    floating("ball", 566, 196, 104),
    copyOf(pictures.car, 446, 306, 330),
    copyOf(pictures.wheel, 366, 365, 62),
    copyOf(pictures.wheel, 530, 365, 62),
    mascot(150, 384, 350, { outfit: "Police", pose: "waving" }),
  ],
  { behind: copyOf(pictures.town, 560, 92, 1180) },
);

export default pictures;

/**
 * The size is that of the visible film: it fills 200 of the bubble picture's 220, so a copy 1.1
 * times as large shows a film just as wide as the size. For 150 the thing is 99 wide and the
 * bubble picture 165.
 */
function floating(name, x, y, size) {
  return [copyOf(pictures[name], x, y, size * 0.66), copyOf(pictures.bubble, x, y, size * 1.1)];
}

function sky() {
  const air = ["#6FC3EA", "#9ADCF0", "#CDF1EC", "#FFF3D6"];
  return [
    box(0, 0, 1920, 1080, { fill: gradient(air, [0, 0], [0, 0.86]) }),
    glow(150, -60, 1000, { color: "#FFF6CC", strength: 0.8 }),
    hill([720, 650, 690, 620, 700, 660, 690], 1080, {
      color: fourTones("#CBEBDD", "#B5E0D8", "#9CD3D2", "#7FBFC6"),
      opacity: 0.75,
    }),
  ];
}

// Domes and wind towers, pale as things far away are.
function farTown() {
  const clay = fourTones("#FDEFD9", "#F6DDBD", "#E6C2A0", "#C79C86");
  const tile = fourTones("#A8E6DF", "#79CFCB", "#58B3B9", "#3C93A0");
  const hole = { fill: "#B98F86", opacity: 0.55 };
  // Houses stand on a common ground at 886, but their boxes reach 60 further down, to 946, so that
  // the street's wall, whose top is at 862, covers their feet. Windows sit in the middle of equal
  // shares of the width: three in 190 get about 63 each, the first centred 32 from the left edge.
  const house = (x, width, height, windows = 2) => {
    const gap = width / windows;
    const openings = Array.from({ length: windows }, (_, i) =>
      shape(archOutline(x + gap * (i + 0.5) - 13, 886 - height + 30, 26, 42), hole),
    );
    return [box(x, 886 - height, width, height + 60, { corner: 8, color: clay, light: 4 }), openings];
  };
  // Drawn around the middle of its foot, so the position given is where it rests on a roof.
  const dome = (x, ground, size) =>
    group(
      [
        shape("M-70 0C-84 -46 -40 -74 0 -112C40 -74 84 -46 70 0Z", { color: tile, light: 8 }),
        circle(0, -118, 7, { fill: "#F7C768" }),
        box(-74, -6, 148, 18, { corner: 6, color: clay, light: 2 }),
      ],
      { at: [x, ground], scale: size },
    );
  // The cap juts out 6 on either side of the 66 wide shaft. Three slits of 10 with gaps of 8 leave
  // 10 free at both edges.
  const windTower = (x, height) => [
    box(x, 886 - height, 66, height + 40, { corner: 6, color: clay, light: 4 }),
    box(x - 6, 880 - height, 78, 14, { corner: 6, color: clay, light: 2 }),
    [10, 28, 46].map((left) => box(x + left, 908 - height, 10, 54, { corner: 5, ...hole })),
  ];
  // Listed from back to front. Each dome comes just before the house that carries it, which then
  // covers its foot, and the two must be moved together: the house at 330 is 180 wide and 124
  // high, so its dome stands at 330 + 90 = 420 and 886 - 124 = 762.
  const parts = [
    cypress(60, 880, 0.8, { shadow: false }),
    windTower(246, 226),
    house(120, 190, 130, 3),
    dome(420, 762, 0.95),
    house(330, 180, 124),
    tree(560, 890, 0.8, { shadow: false }),
    house(640, 150, 96),
    cypress(836, 884, 0.74, { shadow: false }),
    house(880, 210, 138, 3),
    windTower(1010, 236),
    dome(1196, 776, 0.8),
    house(1120, 150, 112),
    tree(1336, 890, 0.9, { shadow: false }),
    cypress(1420, 884, 0.9, { shadow: false }),
  ];
  // The second box is a haze over the finished town: clear at 560, it thickens downwards to 0.55
  // at 980, so the feet of the houses fade more than the domes.
  return [
    group(parts, { opacity: 0.72 }),
    box(0, 560, 1920, 420, { fill: gradient([[0, "#EAF8F0", 0], [1, "#FFF6E0", 0.55]]) }),
  ];
}

function station() {
  const { base, deep, edge } = colors.blue;
  const door = archOutline(1580, 604, 240, 396);
  // Its top stays below the view's edge: in a higher window, whatever touches that leaves a beam above it.
  const dome = "M-44 0V-16Q-44 -48 0 -48T44 -16V0Z";
  const joints = [300, 430, 560, 690].map((y) => box(1492, y, 428, 4, { fill: "#8FA6DE", opacity: 0.22 }));
  // The walls run on to 2000, past the view's 1920, so the building has no visible right edge.
  // Frame, door and lamp share the middle 1700: the door is 18 narrower than its frame on each
  // side. The lettering stands at 1703, halfway between the stars at 1560 and 1846.
  return [
    box(1464, 110, 40, 900, { fill: "#3B2A5E", opacity: 0.16, blur: 16 }),
    box(1480, 100, 520, 920, { fill: gradient(["#F7FAFF", "#DCE8FD", "#C3D3F6"], [0, 0], [1, 0.6]), color: white, light: 8 }),
    joints,
    box(1480, 812, 520, 200, { fill: gradient([base, deep]), opacity: 0.8 }),
    once(shape(archOutline(1562, 584, 276, 430), { color: plaster, light: 7, shadow: 8 })),
    once(shape(door, { fill: gradient(["#FFE9C4", "#F7CF98", "#E5AF76"]), light: { depth: -14, rim: 0.3, shade: 0.45, tint: "#8E5436" } })),
    once(shape(dome, { color: colors.red, light: 7, at: [1700, 64] })),
    once(box(1640, 52, 120, 22, { corner: 10, color: white, light: 3 })),
    box(1456, 66, 520, 88, { corner: 24, color: colors.blue, light: 8, shadow: 14 }),
    once(shape(starOutline(1560, 112, 26), { color: colors.saffron, light: 4 })),
    once(shape(starOutline(1846, 112, 26), { color: colors.saffron, light: 4 })),
    once(text("پلیس", 1703, 132, 62, { color: "#FFFFFF" })),
    box(1480, 154, 480, 26, { fill: edge, opacity: 0.16, blur: 9 }),
  ];
}

function street() {
  // A diamond 60 wide and high around x, 930, with a paler one inside. Thirteen of them, 115 apart
  // from 62 on, end with a tip at 1472, just short of the wall's end at 1480.
  const tile = (x) => [
    shape(`M${x} 900L${x + 30} 930L${x} 960L${x - 30} 930Z`, { color: colors.turquoise, light: 4 }),
    shape(`M${x} 916L${x + 14} 930L${x} 944L${x - 14} 930Z`, { fill: "#FFF3D0" }),
  ];
  const dashes = Array.from({ length: 9 }, (_, i) =>
    box(40 + i * 230, 1062, 110, 10, { corner: 5, fill: "#FFFDF2", opacity: 0.8 }),
  );
  // Later boxes lie over earlier ones: the coping covers the wall's top edge, and the bushes come
  // last to stand before its foot. The wall ends at 1480, where the station begins, and the step
  // from 1540 to 1860 is centred on the station's door at 1700.
  return [
    box(-20, 878, 1500, 130, { color: plaster, light: 6 }),
    Array.from({ length: 13 }, (_, i) => tile(62 + i * 115)),
    box(-20, 862, 1512, 32, { corner: 14, color: plaster, light: 5, shadow: 6 }),
    box(0, 984, 1920, 50, { fill: gradient(["#FFF6E4", "#F3DFC4"]) }),
    box(0, 978, 1490, 14, { fill: "#3B2A5E", opacity: 0.2, blur: 5 }),
    box(1540, 980, 320, 30, { corner: 12, color: plaster, light: 5, shadow: 5 }),
    box(0, 1022, 1920, 70, { fill: gradient([road.light, road.base, road.deep]) }),
    box(0, 1018, 1920, 12, { corner: 4, color: fourTones("#FFFDF6", "#F0DFCB", "#D8BFA8", "#A98A86"), light: 2 }),
    dashes,
    bush(322, 1010, 0.78, { flowers: "#FFFFFF" }),
    bush(690, 1010, 0.7, { flowers: "#FFD3E2" }),
  ];
}

/**
 * Drawn with the nail near 0, 0 and shifted up by 200 where the sprite is made. The paper lies 26
 * inside the frame all round, which puts its middle at 70 + 134 = 204, where the yellow disc is.
 * The cord comes first so that the frame hides its ends, the nail last so that it covers the bend.
 */
function board() {
  const frame = boxOutline(-172, 44, 344, 320, 46);
  const paper = boxOutline(-146, 70, 292, 268, 30);
  const pin = (x, y) => circle(x, y, 9, { color: colors.red, light: 3, shadow: 3 });
  return [
    line("M-104 56L0 4L104 56", 7, { color: colors.wood.edge }),
    shape(frame, { color: colors.wood, light: 8, shadow: 16 }),
    shape(paper, { color: fourTones("#F4DFBF", "#FFF8E8", "#FFFDF5", "#9A6243"), light: { depth: -9, rim: 0.3, shade: 0.4 } }),
    circle(0, 204, 112, { fill: "#FFE7A8", opacity: 0.75 }),
    pin(-122, 94),
    pin(122, 94),
    icon("magnifying-glass-tilted-left", 130, 326, 118, { shadow: 6 }),
    circle(0, 2, 14, { color: colors.saffron, light: 4, shadow: 4 }),
  ];
}

function car() {
  const body = `M-226 62Q-230 8 -194 0L-154 -8L-122 -76Q-110 -100 -84 -100H-16
    Q8 -100 8 -76V-14H206Q226 -14 226 6V68Q226 92 202 92H-200Q-224 92 -226 62Z`;
  // Two panes in one path; the 12 left between -62 and -50 shows the body as a pillar.
  const glass = `M-124 -20L-100 -70Q-95 -80 -84 -80H-62V-12H-118Q-128 -12 -124 -20Z
    M-50 -80H-24Q-12 -80 -12 -68V-22Q-12 -12 -22 -12H-50Z`;
  // Centred where the wheels go. With a radius of 56 around a wheel of 42 they leave a gap of 14,
  // so a wheel that is moved or enlarged needs its arch changed too.
  const arches = circleOutline(-126, 92, 56) + circleOutline(132, 92, 56);
  const sign = [
    circle(40, 42, 34, { color: colors.cream, light: 4 }),
    shape(starOutline(40, 44, 28), { color: colors.saffron, light: 4 }),
  ];
  const band = [
    box(-240, 34, 480, 26, { fill: gradient([colors.blue.base, colors.blue.deep]) }),
    box(-240, 28, 480, 5, { fill: "#FFFFFF", opacity: 0.8 }),
  ];
  // The stripe is longer than the car and is clipped to the body's outline. The arches are cut
  // only afterwards, through paint and stripe together, and the dark box behind them shows as the
  // underside.
  const paint = [shape(body, { color: white }), group(band, { clip: body })];
  return [
    contactShadow(6, 130, 226, 13, { opacity: 0.42 }),
    shape(boxOutline(-196, 32, 392, 70, 20), { fill: "#54457A" }),
    group(group(paint, { hole: arches }), { color: white, light: 9 }),
    box(2, -30, 230, 26, { corner: 13, color: colors.blue, light: 4, shadow: 4 }),
    shape(glass, { fill: gradient(["#E3F8FF", "#8CCFF0", "#5AA4DA"], [0, 0], [0.7, 1]), light: -3 }),
    shape("M-108 -30L-86 -72H-74L-96 -24Z", { fill: "#FFFFFF", opacity: 0.5 }),
    box(-40, 6, 24, 8, { corner: 4, fill: "#8A97CF" }),
    ellipse(-212, 26, 12, 17, { fill: "#FFE38A", light: 3 }),
    box(214, 20, 13, 32, { corner: 6, color: colors.red }),
    sign,
    box(-88, -112, 80, 14, { corner: 7, fill: "#6B5894" }),
    shape("M-82 -112V-124Q-82 -142 -66 -142H-50V-112Z", { color: colors.red, light: 4 }),
    shape("M-14 -112V-124Q-14 -142 -30 -142H-48V-112Z", { color: colors.blue, light: 4 }),
  ];
}

function bed() {
  return box(-104, -44, 208, 100, { corner: 16, fill: gradient(["#7C8CC8", "#4E5A9E"]), light: -6 });
}

function wheel() {
  return [
    circle(0, 0, 42, { color: fourTones("#7C6DA0", "#54457A", "#3D3060", "#2C2148"), light: 5 }),
    circle(0, 0, 23, { color: colors.stone, light: 4 }),
    [0, 72, 144, 216, 288].map((turn) => group(circle(0, -13, 4, { fill: "#8B7AA0" }), { turn })),
  ];
}

function nearLeaves() {
  // Placed at 70, 1010, the picture reaches 140 past the left edge of the view and 90 below it, so
  // only part of these plants is seen.
  const parts = [
    bush(-20, 130, 1.9, { shadow: false }),
    daisy(-70, 40, 22),
    daisy(30, 10, 20, { color: "#FFD3E2" }),
    daisy(70, 70, 18),
  ];
  return group(parts, { blur: 5 });
}

function bubble() {
  // Nearly clear in the middle and dense at the rim, so the thing inside stays visible while the
  // edge still reads as a ball.
  const film = roundGradient(
    [
      [0, "#FFFFFF", 0.16],
      [0.68, "#FFFFFF", 0.2],
      [0.9, "#FFFFFF", 0.42],
      [1, "#FFFFFF", 0.85],
    ],
    [0.5, 0.5],
  );
  // Both ends lie about 89 from the middle, so each arc follows the rim just inside the film's
  // 100. One spans about 71 degrees; the four turns leave small, uneven gaps between the colours.
  const arc = (from, color) => line("M-62 -64A89 89 0 0 1 40 -80", 9, { color, opacity: 0.5, blur: 2.5, turn: from });
  return [
    circle(0, 0, 100, { fill: film }),
    arc(0, "#FF9FD0"),
    arc(96, "#FFE08A"),
    arc(180, "#79E6E0"),
    arc(262, "#B79BFF"),
    ellipse(-46, -54, 25, 13, { fill: "#FFFFFF", opacity: 0.95, turn: -42, blur: 1.2 }),
    circle(-72, -22, 6.5, { fill: "#FFFFFF", opacity: 0.9 }),
    ellipse(52, 58, 18, 6, { fill: "#FFFFFF", opacity: 0.6, turn: -42, blur: 1.5 }),
  ];
}

function drop() {
  // The ring, 3 thick at radius 14, reaches 15.5 and so covers the edge of the disc.
  return [
    circle(0, 0, 15, { fill: "#FFFFFF", opacity: 0.55 }),
    line(circleOutline(0, 0, 14), 3, { color: "#FFFFFF" }),
    circle(-5, -5, 3.5, { fill: "#FFFFFF" }),
  ];
}
