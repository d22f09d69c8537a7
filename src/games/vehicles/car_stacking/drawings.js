// The car stacking game. All this is larger than life in the world, where one unit
// is 192 design pixels: things stand there at 0.5625. The far land is the hub's, but
// deeper, for the camera climbs.
//
//   CAR               500 × 260   bus, taxi, police …; see cars.js
//   platform          940 × 1420  its deck is 60 below the upper edge
//   meadow           1500 × 940   natural size; cars lie 410 below its upper edge
//   sky-under sky-over 60 × 480  the sky's two colours, to be tinted
//   ranges peak hills-far hills   the far land, at 0.75
//   haze              60 × 540   over the horizon, as wide as wanted
//   brick crate tyres 190 × 110   at the edge of the deck and on ropes
//   cable              24 × 100   stretched to any length
//   magnet            220 × 230   the poles' ends are 70 below its middle
//   lion rabbit       160 × 160   the two players
//   solo duo          640 × 340   what the two ways to play look like
//   fall turn-left turn-right 130 × 130  what the buttons do
//   honey            150 × 150   the pot
//   honey-coat       330 × 110   what has run over a car's roof
//   beam             700 × 300   a headlight's, to the right
//   star-yellow star-blue 90 × 90 around the choice
import {
  backdrop,
  banner,
  box,
  bush,
  circle,
  colors,
  contactShadow,
  copyOf,
  daisy,
  ellipse,
  fourTones,
  gradient,
  grass,
  group,
  hillOutline,
  icon,
  leaves,
  line,
  mascot,
  piece,
  shape,
  sprite,
  starOutline,
  stone,
  tree,
  tulip,
} from "#art";
import { farHills, hills, peak, ranges } from "../../../kit/land/drawings.js";
import cars from "./cars.js";

const { red, saffron, blue, green, turquoise, violet, cream, wood } = colors;
const steel = fourTones("#FFFFFF", "#E9E4F1", "#C3B9D6", "#8E83AE");

/**
 * Sprites are drawn around [0, 0], backdrops from their upper left corner, and a piece names its
 * own frame as left, top, width and height. So the platform's frame starts at y = -60 and its deck
 * at 0, which gives the 60 in the list above. The cars and what is composed of other pictures are
 * added below, since copies need their originals to be there.
 */
const pictures = {
  platform: piece([-470, -60, 940, 1420], platform()),
  meadow: piece([-750, -280, 1500, 940], meadow(), { bleeds: true }),
  "sky-under": backdrop(box(0, 0, 60, 480, { fill: "#FFFFFF" }), {
    size: [60, 480],
  }),
  "sky-over": backdrop(
    box(0, 0, 60, 480, {
      fill: gradient([
        [0, "#FFFFFF", 1],
        [1, "#FFFFFF", 0],
      ]),
    }),
    { size: [60, 480] },
  ),
  haze: backdrop(
    box(0, 0, 60, 540, {
      fill: gradient([
        [0, "#FFFFFF", 0],
        [0.8, "#FFFDF4", 0.85],
        [1, "#FFFDF4", 0.85],
      ]),
    }),
    { size: [60, 540] },
  ),
  ranges: farLand(360, 320, ranges()),
  peak: piece([280, 170, 1030, 520], peak(), { bleeds: true }),
  "hills-far": farLand(400, 400, farHills()),
  hills: farLand(500, 580, hills()),
  brick: sprite(190, 110, brick()),
  crate: sprite(190, 110, crate()),
  tyres: sprite(190, 110, tyres()),
  cable: sprite(
    24,
    100,
    box(-6, -50, 12, 100, {
      fill: gradient(["#C9BFDC", "#8E83AE", "#6B5F8E"], [0, 0], [1, 0]),
    }),
    {
      bleeds: true,
    },
  ),
  magnet: sprite(220, 230, magnet()),
  honey: sprite(150, 150, icon("honey-pot", 0, 0, 134)),
  "honey-coat": sprite(330, 110, honeyCoat()),
  beam: backdrop(
    group(
      shape("M0 130L700 0V300L0 170Z", {
        fill: gradient([
          [0, "#FFF3B8", 0.95],
          [0.35, "#FFE99A", 0.5],
          [1, "#FFE99A", 0],
        ], [0, 0], [1, 0]),
      }),
      { blur: 6 },
    ),
    { size: [700, 300] },
  ),
  lion: sprite(160, 160, player("lion", saffron)),
  rabbit: sprite(160, 160, player("rabbit-face", blue)),
  fall: sprite(130, 130, arrow("M0 -48V10", "M-34 4H34L0 42Z")),
  "turn-right": sprite(
    130,
    130,
    arrow("M-34 22A41 41 0 1 1 37 14", "M57 18L18 2L22 42Z"),
  ),
  "turn-left": sprite(
    130,
    130,
    arrow("M34 22A41 41 0 1 0 -37 14", "M-57 18L-18 2L-22 42Z"),
  ),
  "star-yellow": sprite(
    90,
    90,
    shape(starOutline(0, 0, 30), { color: saffron, light: 4, shadow: 3 }),
  ),
  "star-blue": sprite(
    90,
    90,
    shape(starOutline(0, 0, 30), { color: blue, light: 4, shadow: 3 }),
  ),
};

// This has to come before the solo and duo pictures, the icon and the banner: they look up cars in
// `pictures` by name, and until here there are none.
for (const [name, drawing] of Object.entries(cars)) {
  pictures[name] = sprite(500, 260, drawing);
}

// The names go from the top of the tower to its bottom, so here the taxi stands on the bus.
pictures.solo = sprite(640, 340, [
  tower(-40, 150, ["taxi", "bus"], 330),
  copyOf(pictures.lion, 222, 30, 190),
]);
// The players' sprites reach beyond the picture, to 226 + 105 = 331 of 320, but their discs don't:
// a radius of 66 in 160 is about 87 in 210, which ends at 313.
pictures.duo = sprite(640, 340, [
  tower(0, 150, ["mini", "police", "ambulance"], 256),
  copyOf(pictures.lion, 226, 30, 210),
  copyOf(pictures.rabbit, -226, 30, 210),
]);

// At a width of 170 a car is drawn at 0.34. The mini's wheels end at y = -34 + 34 = 0 and the
// taxi's roof is at about -1, so the one just rests on the other.
pictures.icon = sprite(150, 150, [
  copyOf(pictures.taxi, 0, 32, 170),
  copyOf(pictures.mini, 0, -34, 170),
]);
// Here the cars go from the bottom up, so that each one's wheels lie over the roof below. Leaving
// the tilt aside, the police car's wheels end at 240 + 48 = 288, and the roof of the bus begins at
// about 277.
pictures.banner = banner(
  [
    contactShadow(212, 376, 120, 12),
    copyOf(pictures.bus, 206, 330, 240),
    copyOf(pictures.police, 216, 240, 240, { turn: -3 }),
    copyOf(pictures["ice-cream"], 204, 150, 240, { turn: 3 }),
    copyOf(pictures.mini, 212, 62, 232, { turn: -5 }),
    mascot(478, 376, 320, { outfit: "Orange", pose: "jumping" }),
  ],
  { color: violet },
);

export default pictures;

// So wide because the camera steps back for a tower that has fallen.
function farLand(top, height, drawing) {
  return piece([0, top, 1920, height], drawing, { bleeds: true });
}

/**
 * Both factors come from the car sprites, which are 500 wide. The wheels stand 100 below the
 * middle, and 100 / 500 is 0.2, which puts the lowest car on `ground`. From there to a roof at
 * -104 it is 204, and 204 / 500 is 0.408, the step from car to car. With a width of 256 the
 * middles of three cars are at about -110, -6 and 99 over a ground of 150.
 */
function tower(x, ground, names, width = 270) {
  return [
    contactShadow(x, ground, 120, 10),
    names.map((name, i) =>
      copyOf(
        pictures[name],
        x,
        ground - (names.length - 1 - i) * width * 0.408 - width * 0.2,
        width,
      ),
    ),
  ];
}

// A deck of planks on a striped column, like a giant's toy.
function platform() {
  // These are the gaps between the planks, 82 apart and centred on the deck, which reaches from
  // -413 to 413. They don't follow its width by themselves.
  const planks = [-330, -248, -166, -84, -2, 80, 162, 244, 326].map((x) =>
    box(x, 6, 4, 40, { corner: 2, fill: "#8E5436", opacity: 0.28 }),
  );
  // Each band takes its colour by its index, so a fifth one needs a fifth colour. They are 140
  // high and 280 apart, which leaves as much cream between them.
  const bands = [150, 430, 710, 990].map((y, i) =>
    box(-118, y, 236, 140, { fill: [turquoise, saffron, red, violet][i].base }),
  );
  // The same rectangle as the cream box below, from 60 to 1330. It clips the bands and the light,
  // so both have to change together.
  const column = "M-118 60H118V1330H-118Z";
  // The struts end just inside the column's edge at 118 and the deck's lower edge at 58. They are
  // drawn before both, which hides their ends.
  const struts = "M-310 56L-116 216M310 56L116 216";
  return [
    contactShadow(10, 1318, 240, 24),
    line(struts, 34, { color: wood.deep, light: 5 }),
    group([box(-118, 60, 236, 1270, { fill: cream.base }), bands], {
      clip: column,
      light: { depth: 24, shade: 0.4, rim: 0.6 },
    }),
    box(-160, 1276, 320, 50, { corner: 20, color: steel, light: 8 }),
    box(-190, 46, 380, 40, { corner: 16, color: steel, light: 6 }),
    ellipse(20, 96, 130, 20, { fill: "#3B2A5E", opacity: 0.25, blur: 10 }),
    box(-413, 0, 826, 58, {
      corner: 20,
      color: wood,
      light: { depth: 8, rim: 0.8 },
      shadow: 10,
    }),
    planks,
    box(-413, 0, 826, 14, { corner: 7, fill: "#FFE3B4", opacity: 0.75 }),
  ];
}

function meadow() {
  const lawn = fourTones("#C4EA80", "#8AD163", "#58B45C", "#2E7A5C");
  const near = fourTones("#A9DE6C", "#6FC257", "#3FA055", "#25704F");
  const road = fourTones("#FFF3DA", "#FBE2BC", "#EFCB9B", "#B98A62");
  // From the back to the front: the lawn with trees and bushes, the road, the near slope, and what
  // grows on that. The land reaches to 800 or 820 on both sides while the picture ends at 750, so
  // that no end of an outline shows. Cars lie at y = -280 + 410 = 130, and near the middle the
  // road runs from about 45 to 161.
  return [
    shape(
      hillOutline([-96, -128, -118, -92, -110, -130, -104], 800, -820, 820),
      {
        fill: gradient([lawn.light, lawn.base, lawn.deep]),
        light: { depth: 14, shade: 0.2 },
      },
    ),
    tree(-566, -20, 1.05, { fruit: red }),
    tree(600, -30, 0.9, { color: leaves.lime }),
    bush(-420, 0, 0.9, { color: leaves.fresh }),
    bush(470, -6, 0.8, { flowers: "#FFFFFF" }),
    shape("M-800 74C-400 30 300 40 800 80V196C300 150 -400 150 -800 190Z", {
      color: road,
      fill: gradient([road.light, road.base]),
      light: { depth: 6, shade: 0.2 },
    }),
    shape(hillOutline([236, 214, 200, 222, 240, 216, 206], 900, -820, 820), {
      fill: gradient([near.light, near.base, near.deep]),
      light: { depth: 16, shade: 0.2 },
    }),
    stone(-250, 300, 110, 64),
    stone(-176, 316, 64, 40),
    [
      [-520, 300],
      [-90, 280],
      [140, 330],
      [420, 290],
      [640, 350],
      [-380, 400],
    ].map(([x, y]) => grass(x, y, 1.3)),
    [
      [-480, 330],
      [30, 300],
      [90, 380],
      [350, 340],
      [560, 300],
      [-300, 420],
      [-60, 440],
    ].map(([x, y]) => daisy(x, y, 13)),
    bush(-640, 470, 1.5, { color: leaves.dark }),
    bush(640, 500, 1.6, { color: leaves.fresh, flowers: "#FFD6E4" }),
    [
      [-430, 560, red],
      [-350, 590, saffron],
      [330, 580, violet],
      [420, 600, red],
      [0, 600, saffron],
    ].map(([x, y, color]) => tulip(x, y, 1.2, { color })),
  ];
}

/**
 * Brick, crate and tyres all fill the same space, 152 × 64 around the middle, so one can take the
 * place of another. The rest of the 190 × 110 is margin.
 */
function brick() {
  return [
    box(-76, -32, 152, 64, { corner: 14, color: red, light: 8 }),
    [-38, 38].map((x) => circle(x, 0, 15, { color: saffron, light: 4 })),
  ];
}

function crate() {
  return [
    box(-76, -32, 152, 64, { corner: 10, color: wood, light: 7 }),
    [-14, 8].map((y) =>
      box(-62, y, 124, 5, { corner: 2, fill: wood.edge, opacity: 0.45 }),
    ),
    [-64, 46].map((x) =>
      box(x, -32, 18, 64, { corner: 5, color: wood, light: 4 }),
    ),
  ];
}

function tyres() {
  const rubber = fourTones("#8878A8", "#5D4F7E", "#483B66", "#2F2547");
  // Two tyres lie on each other, each 32 high, from -32 to 0 and from 0 to 32.
  return [-32, 0].map((y) => [
    box(-76, y, 152, 32, { corner: 15, color: rubber, light: 6 }),
    [-48, -24, 0, 24, 48].map((x) =>
      box(x - 3, y + 8, 6, 16, { corner: 3, fill: "#2F2547", opacity: 0.5 }),
    ),
  ]);
}

function magnet() {
  // The arch has radii of 78 outside and 34 inside, which makes the legs 44 thick.
  const form =
    "M-78 66V-14A78 78 0 0 1 78 -14V66H34V-10A34 34 0 0 0 -34 -10V66Z";
  // The white ends are wider than the legs, from -90 to -20 where the left leg goes from -78 to
  // -34. The clip below trims them to the legs, so their sides needn't match exactly.
  const ends = "M-90 34H-20V80H-90ZM20 34H90V80H20Z";
  return [
    line("M0 -94V-74", 14, { color: steel.deep }),
    circle(0, -84, 12, { color: steel, light: 3 }),
    group(
      [
        shape(form, { fill: red.base }),
        group(shape(ends, { fill: "#FFF9F0" }), { clip: form }),
      ],
      {
        light: { depth: 9, rim: 0.75, shade: 0.35 },
        shadow: 6,
      },
    ),
  ];
}

function honeyCoat() {
  // The longest drop hangs down to y = 46 and the sprite ends at 55, so there is little room for a
  // longer one.
  const honey = fourTones("#FFE79A", "#FFC53D", "#EE9320", "#A85A18");
  return shape(
    "M-140 -30C-90 -44 90 -44 140 -30C156 -22 150 16 134 18C118 20 120 -2 100 -2C80 -2 86 40 68 42C50 44 54 4 34 4C14 4 20 24 2 26C-16 28 -12 2 -34 2C-56 2 -48 46 -68 46C-88 46 -80 2 -100 2C-118 2 -116 24 -132 22C-152 18 -158 -22 -140 -30Z",
    { color: honey, light: 6, shadow: 3 },
  );
}

/**
 * The coloured disc is 10 smaller than the cream one, which leaves a rim of that width.
 */
function player(face, color) {
  return [
    circle(0, 2, 66, { color: cream, light: 5, shadow: 4 }),
    circle(0, 2, 56, { color, light: -5 }),
    icon(face, 0, 0, 86),
  ];
}

/**
 * `head` has to be a closed outline, for it is both filled and drawn with a line of 9, which makes
 * it 4.5 larger all around. The two turning arrows are mirror images: their x values have opposite
 * signs, and so the sweep flag of the arc changes too.
 */
function arrow(way, head) {
  const white = "#FFFFFF";
  const parts = [
    line(way, 19, { color: white }),
    line(head, 9, { color: white }),
    shape(head, { fill: white }),
  ];
  // The shadow belongs to the whole group, so that the shaft throws none on the head.
  return group(parts, { shadow: { distance: 4, blur: 1, opacity: 0.28 } });
}
