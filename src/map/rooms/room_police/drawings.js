// The police station at dusk: deep blue walls with a white dado, lamps that are lit, and a large window before which the
// patrol car waits. The room is 2400 wide; its furniture stands from 760 on.
import {
  backdrop,
  box,
  boxOutline,
  circle,
  circleOutline,
  colors,
  contactShadow,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  shape,
  sprite,
  starOutline,
} from "#art";
import { furnish, giftBox } from "../furnish.js";
import { clock, dark, framed, honey, pomegranate, steel, tiles, toy, turquoise, white, wood } from "../pieces.js";

const blue = fourTones("#A9CBFF", "#4F86EC", "#2F5AC4", "#203A8A");
const navy = fourTones("#6E8BD8", "#3B56AC", "#293E86", "#1B2A60");
const green = fourTones("#B9F0A8", "#62BF62", "#37915A", "#23654C");

/**
 * shield() and the other outline calls run here and hand badge and clock finished paths. The
 * palettes above have to be set before this point, while the builders below are hoisted.
 */
const { pictures, part } = furnish({
  room: "room_police",
  first: 201,
  lanes: { Floor: [-4.1, 10.7, -2.05], Wall: [-3.6, 10.4, 2.65], HybridCustom: [-3.6, 10.3, -3.95] },
  free: { Floor: [0.35, 0.12], Wall: [0.5, 0.35], HybridCustom: [1.6, 0.5] },
  pieces: {
    desk: ["Floor", desk(wood, "telephone", "desktop-computer"), desk(blue, "telephone-receiver", "laptop"), desk(pomegranate, "bell", "printer")],
    motorcycle: ["Floor", ride("motorcycle"), ride("motor-scooter"), ride("bicycle")],
    lockers: ["Floor", lockers(steel, blue), lockers(turquoise, honey), lockers(honey, pomegranate)],
    dog: ["Floor", basket(pomegranate, "service-dog"), basket(turquoise, "dog"), basket(honey, "poodle")],
    badge: ["Wall", badge(starOutline(0, 8, 112), honey), badge(shield(), blue), badge(circleOutline(0, 0, 100), green)],
    board: ["Wall", clues(wood, ["footprints", "magnifying-glass-tilted-left", "key"]), clues(blue, ["police-car", "world-map", "compass"]), clues(honey, ["cat", "paw-prints", "bone"])],
    clock: ["Wall", clock(circleOutline(0, 0, 96), blue), clock(boxOutline(-96, -96, 192, 192, 44), steel), clock(starOutline(0, 6, 132), pomegranate)],
    lights: ["HybridCustom", trafficLight(0), trafficLight(1), trafficLight(2)],
    toy: ["HybridCustom", toy("police-car", 196), toy("helicopter", 200), toy("oncoming-police-car", 180)],
  },
});

// The three lamp positions 980, 1560 and 2140 stand here twice, for glow and lamp, and once more
// in floor for the pools of light, so they must change together. The navy rail from 508 to 534
// covers the seam at 520 between wall and dado.
pictures.room = backdrop(
  [
    box(0, 0, 2400, 520, { fill: gradient(["#3E5DB4", "#5C7DD2", "#86A4E8"]) }),
    Array.from({ length: 40 }, (_, i) => box(i * 60 + 28, 0, 4, 520, { fill: "#FFFFFF", opacity: 0.07 })),
    [980, 1560, 2140].map((x) => glow(x, 130, 620, { color: "#FFE9A8", strength: 0.62 })),
    window(60, 96, 640, 450),
    box(0, 520, 2400, 190, { color: white, light: 6 }),
    Array.from({ length: 13 }, (_, i) => box(22 + i * 186, 552, 154, 116, { corner: 16, color: white, light: { depth: -5, rim: 0.5, shade: 0.35 } })),
    box(0, 508, 2400, 26, { corner: 8, color: navy, light: 5 }),
    box(0, 704, 2400, 38, { color: navy, light: 5 }),
    floor(),
    rug(),
    [980, 1560, 2140].map(lamp),
  ],
  { size: [2400, 1080] },
);
Object.assign(pictures, giftBox(blue, honey));
pictures.counter = sprite(560, 370, counter());
// The dome reaches to y 28 and the base starts at 26, so the two overlap and show no gap.
pictures.beacon = sprite(150, 130, [box(-54, 26, 108, 24, { corner: 10, color: steel, light: 4 }), shape("M-40 28V-8Q-40 -44 0 -44Q40 -44 40 -8V28Z", { color: pomegranate, light: 10 }), ellipse(-14, -14, 9, 15, { fill: "#FFFFFF", opacity: 0.7 })]);

export const texts = { "PoliceFurniture.xml": part };
export default pictures;

/** The street at dusk; the patrol car is ready. */
function window(x, y, width, height) {
  // This is both the sky's shape and the clip: the last road mark runs to x + 660 and would
  // otherwise stick out of a pane 640 wide.
  const pane = boxOutline(x, y, width, height, 30);
  // left counts from the pane's edge, and the foot of the house ends 10 units below the top of the
  // street, which is painted later and covers it. The four lights form two columns and two rows
  // and end 110 below the roof. The wall is tall + 40 high, so a tall under 70 would leave them
  // hanging out.
  const house = (left, wide, tall, color) => [box(x + left, y + height - 130 - tall, wide, tall + 40, { corner: 10, fill: color }), [0, 1, 2, 3].map((i) => box(x + left + 18 + (i % 2) * (wide / 2 - 6), y + height - 110 - tall + Math.floor(i / 2) * 56, 28, 34, { corner: 6, fill: "#FFDC84" }))];
  return [
    shape(boxOutline(x - 26, y - 26, width + 52, height + 52, 46), { color: white, light: 10, shadow: 8 }),
    shape(pane, { fill: gradient(["#2B2F7E", "#7A5BB0", "#F59A86", "#FFD08A"]) }),
    group(
      [
        [[70, 60], [210, 100], [360, 50], [520, 110], [590, 40]].map(([a, b]) => circle(x + a, y + b, 4, { fill: "#FFF8D8" })),
        circle(x + 520, y + 90, 40, { fill: "#FFF3CC" }),
        hill([y + 270, y + 250, y + 280, y + 256], y + height, { color: fourTones("#8A6CC0", "#6A509E", "#4E3C80", "#37295E") }),
        house(20, 120, 110, "#5A4690"),
        house(160, 100, 70, "#6B519E"),
        house(420, 150, 130, "#5A4690"),
        box(x, y + height - 100, width, 110, { fill: "#4B4478" }),
        Array.from({ length: 6 }, (_, i) => box(x + 20 + i * 116, y + height - 34, 60, 8, { corner: 4, fill: "#FFE9B0" })),
        glow(x + 300, y + height - 190, 170, { color: "#7FB2FF", strength: 0.8 }),
        icon("police-car", x + 300, y + height - 118, 240),
      ],
      { clip: pane },
    ),
    box(x + width / 2 - 8, y, 16, height - 150, { color: white, light: 3 }),
    box(x - 44, y + height + 16, width + 88, 30, { corner: 13, color: white, light: 6, shadow: 6 }),
  ];
}

function floor() {
  // The pale ellipses come last, over the tiles, as light falling from the lamps above.
  return [box(0, 742, 2400, 340, { fill: gradient(["#B7C6EE", "#96A9DE"]) }), tiles({ fill: "#5E74BC", opacity: 0.5 }), box(0, 742, 2400, 26, { fill: "#1B2A60", opacity: 0.25, blur: 8 }), [980, 1560, 2140].map((x) => ellipse(x, 900, 330, 90, { fill: "#FFF0B8", opacity: 0.22, blur: 30 }))];
}

/**
 * The gold ring is what the inner ellipse leaves free: 16 wide at the sides but 4 at top and
 * bottom, as on a circle seen from a low angle. The star's points are written out around x 1555,
 * so moving the rug means rewriting them.
 */
function rug() {
  return [
    ellipse(1558, 952, 780, 108, { fill: "#1B2A60", opacity: 0.4, blur: 10 }),
    ellipse(1555, 944, 780, 106, { color: navy, light: 6 }),
    ellipse(1555, 942, 720, 92, { fill: "#FFD463" }),
    ellipse(1555, 942, 704, 88, { fill: gradient(["#4F76D8", "#3B5CBC"]) }),
    shape("M1555 872L1630 926L1760 934L1656 960L1684 1006L1555 982L1426 1006L1454 960L1350 934L1480 926Z", { fill: "#FFD463", opacity: 0.9 }),
  ];
}

function lamp(x) {
  return [box(x - 3, 0, 6, 70, { fill: "#1B2A60" }), shape(`M${x - 26} 62H${x + 26}L${x + 74} 116H${x - 74}Z`, { color: honey, light: 8 }), ellipse(x, 117, 60, 12, { fill: "#FFF8D0" })];
}

/** Where one tells the officer what is lost. */
function counter() {
  // The white top is painted last and covers the upper edge of the body, which starts at -80 while
  // the top reaches down to -70.
  return [
    contactShadow(0, 146, 240, 12),
    box(-230, -80, 460, 228, { corner: 22, color: blue, light: 12 }),
    box(-200, -40, 400, 156, { corner: 18, color: blue, light: { depth: -6, rim: 0.4, shade: 0.4 } }),
    shape(starOutline(0, 40, 62), { color: honey, light: 8, shadow: 5 }),
    box(-256, -114, 512, 44, { corner: 20, color: white, light: 8, shadow: 8 }),
  ];
}

/**
 * left and right are icon names, painted after the table top so that they stand in front of it.
 * The top reaches down to -118 and hides the upper ends of drawers and leg at -128.
 */
function desk(color, left, right) {
  return [
    contactShadow(4, -4, 200, 13),
    box(-176, -128, 118, 126, { corner: 14, color, light: 8 }),
    [-112, -62].map((y) => [box(-162, y, 90, 42, { corner: 10, color, light: { depth: 5, rim: 0.6, shade: 0.4 } }), box(-130, y + 16, 26, 9, { corner: 4, fill: "#FFF3D0" })]),
    box(150, -128, 26, 126, { corner: 9, color, light: 5 }),
    box(-196, -158, 392, 40, { corner: 17, color, light: 8 }),
    icon(left, -112, -206, 112),
    icon(right, 66, -216, 146),
  ];
}

function ride(name) {
  // All vehicles share one size and one shadow, so a new name needs an icon that suits both.
  return [contactShadow(4, -6, 130, 12), icon(name, 0, -142, 316)];
}

function lockers(color, doors) {
  // map hands over the index as i: doors 0 and 2 take the doors palette, the middle one the colour
  // of the case.
  const door = (x, i) => [
    box(x, -340, 76, 306, { corner: 14, color: i % 2 ? color : doors, light: 7 }),
    [0, 1, 2].map((j) => box(x + 18, -316 + j * 18, 40, 7, { corner: 3, fill: "#2A2A60", opacity: 0.35 })),
    circle(x + 58, -186, 8, { color: honey, light: 2 }),
    shape(starOutline(x + 38, -236, 20), { fill: "#FFF3C8" }),
  ];
  // Doors are 76 wide at a step of 86, which leaves 10 between them and the same margin to the
  // case on both sides.
  return [contactShadow(4, -4, 134, 11), [-112, 84].map((x) => box(x, -24, 28, 24, { corner: 6, color: dark })), box(-134, -362, 268, 346, { corner: 24, color, light: 9 }), [-124, -38, 48].map(door)];
}

/**
 * The front of the basket is painted after the animal and hides its lower part, so it seems to sit
 * inside. The rim needs color.light, hence a whole palette.
 */
function basket(color, name) {
  return [
    contactShadow(3, -4, 122, 12),
    ellipse(0, -66, 112, 24, { color: dark }),
    icon(name, 0, -128, 176),
    shape("M-122 -70Q0 -22 122 -70L104 -12Q100 0 84 0H-84Q-100 0 -104 -12Z", { color, light: 11 }),
    line("M-122 -68Q0 -20 122 -68", 16, { color: color.light }),
    icon("bone", 0, -20, 44),
  ];
}

function shield() {
  // The shield reaches from y -116 to 118, close to the size of the star and circle that badge
  // also takes.
  return "M0 -116Q48 -86 100 -88Q108 54 0 118Q-108 54 -100 -88Q-48 -86 0 -116Z";
}

function badge(outline, color) {
  // The star turns blue on a honey badge, where a honey one would hardly show. The test compares
  // objects, so a copy with the same tones would not count as honey.
  return [group(shape(outline, { color, light: 13 }), { shadow: 7 }), circle(0, 2, 48, { color: white, light: 5 }), shape(starOutline(0, 5, 32), { color: color === honey ? blue : honey, light: 4 })];
}

function clues(frame, things) {
  return framed(frame, [
    box(-120, -84, 240, 168, { fill: "#F2CFA0" }),
    line("M-66 -20L0 26L66 -20", 5, { color: "#E0425A" }),
    things.map((name, i) => {
      // There are places for three things; a fourth would find undefined here and throw. The red
      // thread nearly meets these points and is painted first, so the cards hide its ends.
      const [x, y, turn] = [[-68, -16, -6], [0, 26, 4], [68, -16, 6]][i];
      // Card, icon and pin are drawn around 0, 0 and then moved and turned as one, which keeps the
      // pin at the card's upper edge.
      return group([box(-38, -38, 76, 76, { corner: 8, fill: "#FFFFFF", shadow: 3 }), icon(name, 0, 2, 56), circle(0, -36, 7, { color: pomegranate, light: 2 })], { at: [x, y], turn });
    }),
  ]);
}

/** Red, yellow or green. */
function trafficLight(lit) {
  // Each pair holds the lit colour and the dark one, from top to bottom, and lit is an index into
  // this list.
  const lamps = [["#FF5B55", "#7A3348"], ["#FFD23E", "#7A5A3C"], ["#5FE07A", "#2F5F58"]];
  // For an unlit lamp the two tests leave false in the list, which the drawing has to skip.
  // trafficLight(1) lights the lamp at y -216 + 60 = -156; a number outside 0 to 2 lights none.
  return [
    contactShadow(3, -4, 62, 10),
    box(-54, -22, 108, 22, { corner: 10, color: dark, light: 4 }),
    box(-11, -66, 22, 52, { color: steel, light: 3 }),
    box(-50, -252, 100, 194, { corner: 28, color: dark, light: 9 }),
    lamps.map(([on, off], i) => [lit === i && glow(0, -216 + i * 60, 62, { color: on, strength: 0.9 }), circle(0, -216 + i * 60, 24, { fill: lit === i ? on : off, light: 4 }), lit === i && circle(-8, -224 + i * 60, 6, { fill: "#FFFFFF", opacity: 0.8 })]),
  ];
}
