// The garage in the morning: warm bricks, yellow stripes on a clean floor, and a gate that stands open to the street. The
// room is 2400 wide; its furniture stands from 760 on.
import {
  backdrop,
  box,
  boxOutline,
  bush,
  circle,
  circleOutline,
  cloud,
  colors,
  contactShadow,
  cypress,
  ellipse,
  fourTones,
  glow,
  gradient,
  group,
  hill,
  icon,
  line,
  person,
  shape,
  sprite,
  starOutline,
  tree,
} from "#art";
import { furnish, giftBox } from "../furnish.js";
import { clock, dark, framed, honey, pomegranate, steel, toy, turquoise, white, wood } from "../pieces.js";

const orange = fourTones("#FFD09A", "#FF9C45", "#DE6A2B", "#95402A");
const brick = fourTones("#FFDDB8", "#F7B77E", "#D98C5B", "#98573F");
const blue = fourTones("#A9D4FF", "#4A95EC", "#2B66C0", "#1E4286");
const lime = fourTones("#DDF7A0", "#98D14E", "#5E9E3E", "#3B6A3A");

/**
 * Ids follow the order of the pieces: car is 401, cabinet 402, and so on to ride with 409. Since
 * they are stored, a new piece belongs at the end; one put in between would shift the numbers
 * after it. The first drawing of a piece also becomes its shade. The drawing functions may stand
 * further down because function declarations are hoisted, but the tones they use have to be
 * defined above this call.
 */
const { pictures, part } = furnish({
  room: "room_garage",
  first: 401,
  lanes: { Floor: [-4.1, 10.7, -2.05], Wall: [-3.6, 10.4, 2.65], HybridCustom: [-3.6, 10.3, -3.95] },
  free: { Floor: [0.35, 0.12], Wall: [0.5, 0.35], HybridCustom: [1.6, 0.5] },
  pieces: {
    car: ["Floor", lifted("automobile", honey), lifted("racing-car", blue), lifted("sport-utility-vehicle", pomegranate)],
    cabinet: ["Floor", cabinet(pomegranate), cabinet(blue), cabinet(lime)],
    tyres: ["Floor", tyres(3, honey), tyres(4, turquoise), tyres(2, pomegranate)],
    pump: ["Floor", pump(pomegranate, honey), pump(turquoise, white), pump(honey, blue)],
    tools: ["Wall", tools(wood, ["wrench", "hammer", "screwdriver"]), tools(blue, ["carpentry-saw", "nut-and-bolt", "hammer-and-wrench"]), tools(honey, ["paintbrush", "flashlight", "magnet"])],
    wheel: ["Wall", steeringWheel(dark, pomegranate), steeringWheel(wood, honey), steeringWheel(blue, white)],
    clock: ["Wall", clock(gear(), steel), clock(circleOutline(0, 0, 96), orange), clock(starOutline(0, 6, 132), blue)],
    toolbox: ["HybridCustom", toy("toolbox", 186), toy("bucket", 176), toy("oil-drum", 180)],
    ride: ["HybridCustom", toy("kick-scooter", 200), toy("skateboard", 196), toy("tractor", 200)],
  },
});

// Painted from back to front: the wall first, then gate and strips, then the floor, whose upper
// edge at 742 meets the lower end of the steel strip (704 + 38). The blue strip begins at 760, to
// the right of the gate, which ends at 710. The mat lies on the floor and so comes after it.
pictures.room = backdrop(
  [
    box(0, 0, 2400, 740, { fill: gradient(["#FFE6C6", "#FBCB9C", "#EFAE7C"]) }),
    bricks(),
    glow(390, 260, 1200, { color: "#FFF8CF", strength: 0.85 }),
    gate(50, 70, 660, 680),
    box(760, 610, 1640, 100, { fill: gradient(["#5FA8E8", "#3C7CCB"]) }),
    box(760, 600, 1640, 18, { color: honey, light: 4 }),
    box(736, 704, 1664, 38, { color: steel, light: 6 }),
    floor(),
    mat(),
    [1010, 1560, 2110].map(tube),
  ],
  { size: [2400, 1080] },
);
// Adds box-back, box-front and box-lid to the same object as the furniture, so no other picture
// may have one of these names.
Object.assign(pictures, giftBox(orange, blue));
const mechanic = person({ is: "man", skin: "olive", hair: "short", beard: "moustache", hat: ["cap", "blue"], wears: ["overalls", "orange", "sky"], legs: "orange", shoes: "brown", boots: true, holds: ["wrench", 130, 30, 14, 10] });
// Each view gets the mechanic's name in front, which keeps it apart from the room's own pictures.
for (const [view, picture] of Object.entries(mechanic.pictures)) pictures[`mechanic/${view}`] = picture;
pictures.truck = sprite(460, 360, [contactShadow(0, 118, 190, 14), icon("pickup-truck", 0, -20, 400)]);

export const texts = { "GarageFurniture.xml": part, "mechanic.json": mechanic.text };
export default pictures;

function bricks() {
  // Odd rows are moved by half a brick, 60. The remainder test leaves out about half of the
  // bricks: in row 0 it gives 0, 3, 2, 1, so bricks 0 and 3 are drawn and 1 and 2 are not. What is
  // left out stays in the list as false. Where column plus row divides by three, the brick is the
  // paler one.
  const rows = Array.from({ length: 13 }, (_, row) => Array.from({ length: 21 }, (_, i) => (i * 7 + row * 5) % 4 < 2 && box(i * 120 + (row % 2) * 60 - 30, 20 + row * 52, 112, 44, { corner: 9, fill: (i + row) % 3 ? "#F3A76E" : "#FFE7CB", opacity: 0.34 })));
  return rows;
}

/** Rolled up: outside lies the street. */
function gate(x, y, width, height) {
  // Serves twice, as the sky's shape and as the clip for all that lies outside. Hills, road and
  // the rolled-up slats may therefore reach beyond the gate: the road ends at y + 690, though the
  // opening is 680 high. The steel bar comes after the clipped group and covers the lower edge of
  // the last slat.
  const opening = boxOutline(x, y, width, height, 16);
  return [
    box(x - 30, y - 34, width + 60, height + 40, { corner: 26, color: steel, light: 9, shadow: 8 }),
    shape(opening, { fill: gradient(["#79CBF6", "#CDEFFF", "#FFF9E6"]) }),
    group(
      [
        cloud(x + 170, y + 210, 0.8),
        cloud(x + 520, y + 170, 0.6),
        hill([y + 400, y + 360, y + 390, y + 350], y + height, { color: colors.green }),
        [40, 610].map((dx) => cypress(x + dx, y + 500, 1)),
        tree(x + 180, y + 510, 0.8),
        bush(x + 430, y + 520, 0.9, { flowers: "#FFFFFF" }),
        box(x, y + 520, width, 170, { fill: gradient(["#B9A6C9", "#9A88B4"]) }),
        Array.from({ length: 6 }, (_, i) => box(x + 12 + i * 116, y + 586, 62, 10, { corner: 4, fill: "#FFF3D8" })),
        Array.from({ length: 4 }, (_, i) => box(x, y - 6 + i * 30, width, 28, { corner: 5, color: orange, light: 4 })),
      ],
      { clip: opening },
    ),
    box(x - 6, y + 108, width + 12, 20, { corner: 9, color: steel, light: 5, shadow: 6 }),
  ];
}

/**
 * The seams fan out from x 1200 to give depth: the one right of the middle starts at 1390 by the
 * wall and ends at 1530 at the bottom. The dark stripes are as high as the yellow band, 750 to
 * 776, and have to be painted after it.
 */
function floor() {
  const stripes = Array.from({ length: 12 }, (_, i) => shape(`M${30 + i * 60} 776l22 -26h28l-22 26Z`, { fill: "#4B3F66" }));
  return [
    box(0, 742, 2400, 340, { fill: gradient(["#D3CBE2", "#B3A8CC", "#9C90BC"]) }),
    [840, 980].map((y) => box(0, y, 2400, 4, { fill: "#5A4C80", opacity: 0.2 })),
    Array.from({ length: 11 }, (_, i) => line(`M${1200 + (i - 5) * 190} 742L${1200 + (i - 5) * 330} 1080`, 4, { color: "#5A4C80", opacity: 0.16 })),
    box(0, 742, 2400, 24, { fill: "#3A2A5E", opacity: 0.24, blur: 8 }),
    box(20, 750, 724, 26, { corner: 6, fill: "#FFC83E" }),
    stripes,
  ];
}

/**
 * Shapes laid into each other, each smaller than the one before: the yellow one shows as a border
 * because the violet one covers its middle. All narrow towards the wall, so a change to one
 * outline needs the same change in the others.
 */
function mat() {
  const form = "M850 852H2262L2350 1036H762Z";
  return [
    shape(form, { fill: "#3A2A5E", opacity: 0.35, blur: 9, at: [3, 10] }),
    shape(form, { color: dark, light: 6 }),
    shape("M872 866H2240L2310 1020H802Z", { fill: "#FFC83E" }),
    shape("M886 874H2226L2288 1011H824Z", { fill: gradient(["#6A6296", "#57507F"]) }),
    Array.from({ length: 9 }, (_, i) => shape(`M${952 + i * 148} 930l40 -14l40 14l-40 14Z`, { fill: "#FFC83E", opacity: 0.85 })),
  ];
}

/**
 * Used directly in map, which also passes the index and the list; a second parameter added here
 * would receive the index. The glow is painted before the lamp so that it shines from behind it.
 */
function tube(x) {
  return [[-96, 96].map((dx) => box(x + dx - 3, 0, 6, 56, { fill: "#6A5A86" })), glow(x, 70, 260, { color: "#FFFBE0", strength: 0.5 }), box(x - 140, 46, 280, 22, { corner: 10, color: steel, light: 5 }), box(x - 124, 64, 248, 13, { corner: 6, fill: "#FFFBE0" })];
}

/** A car on its lift. */
function lifted(name, color) {
  // The two legs cross at [0, -59], halfway between -24 and -94, which is where the bolt sits. The
  // racing car is placed 6 lower than the others. A new vehicle may need its own height too, so
  // that its wheels meet the platform, whose top is at -114.
  return [
    contactShadow(4, -4, 176, 13),
    box(-170, -22, 340, 20, { corner: 9, color: dark, light: 4 }),
    line("M-92 -24L92 -94M92 -24L-92 -94", 16, { color: color.deep }),
    circle(0, -59, 11, { color: steel, light: 3 }),
    box(-164, -114, 328, 26, { corner: 11, color, light: 6 }),
    icon(name, 0, name === "racing-car" ? -206 : -212, 292),
  ];
}

function cabinet(color) {
  // The handle is 12 high and sits in the drawer's middle: a drawer at -262 with a height of 44
  // has it from -246 to -234. The list below leaves 6 between drawers, so a taller one moves those
  // under it.
  const drawer = (y, tall) => [box(-112, y, 224, tall, { corner: 12, color, light: { depth: 6, rim: 0.7, shade: 0.45 } }), box(-52, y + tall / 2 - 6, 104, 12, { corner: 6, color: steel, light: 3 })];
  return [
    contactShadow(4, -4, 134, 12),
    [-96, 96].map((x) => [circle(x, -16, 17, { color: dark, light: 4 }), circle(x, -16, 6, { color: steel })]),
    box(-130, -282, 260, 258, { corner: 24, color, light: 10 }),
    [[-262, 44], [-212, 44], [-162, 54], [-102, 64]].map(([y, tall]) => drawer(y, tall)),
    box(-138, -302, 276, 32, { corner: 13, color: dark, light: 5 }),
    icon("wrench", -70, -310, 76),
    icon("nut-and-bolt", 8, -309, 60),
    icon("hammer", 80, -312, 80),
  ];
}

function tyres(count, color) {
  // Lying tyres are 64 high but only 62 apart, so they overlap slightly and no gap shows. Every
  // second one is moved 8 to the right, which makes the pile look less neat.
  const lying = (i) => {
    const y = -34 - i * 62;
    return [box(-98 + (i % 2) * 8, y - 32, 196, 64, { corner: 30, color: dark, light: 10 }), Array.from({ length: 8 }, (_, j) => box(-80 + (i % 2) * 8 + j * 22, y - 20, 8, 40, { corner: 4, fill: "#241E47", opacity: 0.6 }))];
  };
  // One more tyre faces the viewer on top of the lying ones, so a count of 3 draws four. There top
  // is -222 and its middle is at -260; its lower edge at -184 reaches just below the pile's upper
  // edge at -190, and it seems to rest on it.
  const top = -36 - count * 62;
  return [
    contactShadow(4, -4, 104, 12),
    Array.from({ length: count }, (_, i) => lying(i)),
    group([circle(0, 0, 76, { color: dark, light: 12 }), circle(0, 0, 44, { color, light: 7 }), [0, 72, 144, 216, 288].map((turn) => group(circle(0, -26, 7, { fill: "#FFFFFF", opacity: 0.8 }), { turn })), circle(0, 0, 12, { color: steel, light: 3 })], { at: [0, top - 38] }),
  ];
}

/**
 * The hose is painted before the body, which hides where it starts: x 70 lies within the body's
 * edge at 74.
 */
function pump(color, trim) {
  return [
    contactShadow(4, -4, 100, 12),
    box(-88, -24, 176, 22, { corner: 9, color: steel, light: 4 }),
    line("M70 -196Q128 -190 122 -116Q118 -62 92 -70", 11, { color: "#3A2F5C" }),
    box(-74, -300, 148, 280, { corner: 28, color, light: 12 }),
    box(-52, -274, 104, 76, { corner: 16, color: white, light: { depth: -5, rim: 0.4, shade: 0.3 } }),
    icon("droplet", 0, -238, 54),
    [-176, -144].map((y) => box(-48, y, 96, 18, { corner: 8, color: trim, light: 3 })),
    circle(0, -84, 32, { color: trim, light: 6 }),
    shape(starOutline(0, -82, 20), { fill: "#FFFFFF" }),
    circle(0, -326, 44, { color: trim, light: 9 }),
    icon("high-voltage", 0, -326, 48),
  ];
}

/**
 * Five rows of ten holes. The board is a little larger than the frame's opening, so its edge stays
 * hidden. Three names fit, at -74, 0 and 74; a fourth would be centred at 148, beyond the cut at
 * 118.
 */
function tools(frame, names) {
  const holes = Array.from({ length: 50 }, (_, i) => circle(-108 + (i % 10) * 24, -68 + Math.floor(i / 10) * 34, 3.5, { fill: "#A9743F", opacity: 0.5 }));
  return framed(frame, [box(-120, -84, 240, 168, { fill: "#FFE2B0" }), holes, names.map((name, i) => [box(-78 + i * 74, -58, 8, 20, { corner: 4, color: steel }), icon(name, -74 + i * 74, 6, 84)])]);
}

/**
 * Each spoke is drawn upwards and then turned, by 60, 180 and 300 degrees: one points straight
 * down, two go up to the sides. The hub comes later and covers their inner ends.
 */
function steeringWheel(color, trim) {
  return [
    group([line(circleOutline(0, 0, 84), 28, { color: color.base }), line(circleOutline(0, 0, 92), 6, { color: color.light, opacity: 0.7 }), [0, 120, 240].map((turn) => group(box(-12, -82, 24, 78, { corner: 8, color: steel, light: 4 }), { turn: turn + 60 }))], { shadow: 7 }),
    circle(0, 0, 34, { color: trim, light: 8 }),
    icon("musical-note", 0, 0, 34),
  ];
}

/**
 * Builds the outline as one path: ten teeth, 36 degrees apart, rising from radius 92 to 116. Each
 * takes 0.38 of its 0.63 radians, and the line to the next tooth closes the gap. An angle of 0
 * points up, so the path starts with "M0.0 -92.0"; the later teeth begin with L, because another M
 * would break the outline apart.
 */
function gear() {
  const teeth = Array.from({ length: 10 }, (_, i) => {
    const at = (radius, turn) => [radius * Math.sin(turn), -radius * Math.cos(turn)].map((value) => value.toFixed(1)).join(" ");
    const start = (i * Math.PI) / 5;
    return `${i ? "L" : "M"}${at(92, start)}L${at(116, start + 0.08)}L${at(116, start + 0.3)}L${at(92, start + 0.38)}`;
  });
  return `${teeth.join("")}Z`;
}
