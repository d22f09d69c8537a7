// Neighbours in their windows: a street in Bushehr that climbs from the harbour to the top of the hill on a summer evening.
//
//   street            1920 × 3600   three views above each other, the harbour lowest; the windows hang on the wall in its middle
//   frame              236 × 252    a window's frame, with an opening of 152 × 180 in its middle
//   room room-lit      152 × 180    what is behind it, and the same when somebody plays there
//   shutter             78 × 184    the left one; the right one is its mirror image
//   captain … twin-reed             who looks out, as large as the opening
//   baton                           in the conductor's paw
import {
  animalStill, backdrop, banner, box, boxOutline, circle, circleOutline, cloud, colors, copyOf, ellipse, fourTones, glow, gradient, group, icon, line, mascot, piece, portrait, shape, sprite, tree,
} from "#art";

/**
 * The shades of each set run from light to dark. A set goes whole to a shape as its color, and
 * facade also reads light and deep by name. These constants must stay above pictures, because the
 * drawing functions that use them are called while that object is built.
 */
const apricot = fourTones("#FFE7C6", "#F9C595", "#E39D73", "#A4625A");
const shell = fourTones("#FFF6E4", "#F7DDBB", "#DDB28E", "#9A6D66");
const rose = fourTones("#FFDCCB", "#EFAE98", "#CF8079", "#8A4A62");
const leaf = fourTones("#8FE0B4", "#35A97C", "#1F7D66", "#155350");
const cobalt = fourTones("#8EA8FF", "#3F5FD8", "#2C41A6", "#1E2A70");
const brass = fourTones("#FFF3B4", "#F7C94E", "#CE8E2C", "#85541F");
const goat = fourTones("#F6D9B4", "#C98F5F", "#95603F", "#5E382C");
const hide = fourTones("#FFFBEF", "#F6E5C6", "#D9BC94", "#9A7957");
const night = "#24306F";
const white = "#FFFFFF";
/**
 * Reaches 76 to each side of the origin and 90 up and down. inWindow clips to it and room fills
 * it, so people, rooms and frame share one middle.
 */
const opening = boxOutline(-76, -90, 152, 180, 10);

// How high above the ground the middle of a head is, in units of the drawing.
const heads = { toddler: 466, child: 553, pupil: 642, woman: 760, man: 794, grandmother: 681, grandfather: 736 };

/**
 * The value of "is" must be a key of heads: someone looks up the height of the head with it, and
 * an unknown one would give NaN. The keys match those in plays, except twin, which dresses both
 * twin-drum and twin-reed.
 */
const people = {
  captain: { is: "grandfather", skin: "honey", hair: "short", hairColor: "white", beard: "full", hat: ["police", "navy"], wears: ["coat", "navy", "white"] },
  grandmother: { is: "grandmother", skin: "rose", hairColor: "white", scarf: "lilac", wears: ["gown", "violet", "pink"] },
  fisherman: { is: "man", skin: "brown", hair: "short", beard: "short", hat: ["wool", "red", "white"], wears: ["striped", "white", "blue"] },
  baker: { is: "man", skin: "honey", hair: "short", hairColor: "brown", beard: "moustache", hat: ["baker"], wears: ["chefCoat", "white", "red"] },
  tailor: { is: "grandfather", skin: "olive", hair: "wreath", hairColor: "grey", glasses: "brown", wears: ["waistcoat", "plum", "white"] },
  postman: { is: "man", skin: "olive", hair: "tuft", hairColor: "chestnut", hat: ["cap", "saffron"], wears: ["shirt", "saffron"] },
  teacher: { is: "woman", skin: "honey", hairColor: "chestnut", scarf: "pink", glasses: "red", wears: ["manteau", "blue", "pink"] },
  cook: { is: "woman", skin: "olive", hairColor: "black", scarf: "white", wears: ["apron", "red", "white"] },
  gardener: { is: "man", skin: "brown", hair: "short", beard: "full", hat: ["straw", "green"], wears: ["overalls", "green", "saffron"] },
  doctor: { is: "woman", skin: "olive", scarf: "mint", wears: ["doctorCoat", "white", "mint"] },
  twin: { is: "child", skin: "honey", hair: "bunches", hairColor: "brown", bow: "red", wears: ["dress", "saffron", "white"] },
};

/**
 * The default goes with honey skin; people with rose, brown or olive skin need their own tone
 * passed in plays, or their hands would not match their faces.
 */
const hand = (x, y, skin = "#F4BE93") => circle(x, y, 10, { color: skin, light: 3 });

/**
 * What each one holds, measured from the middle of the opening and laid over the person; hands
 * come last, so that they grip the instrument. Finger holes are computed to follow slanted pipes:
 * each twin-reed pipe moves 11 sideways over 70 down, which is 0.157 per unit, so the hole at y 50
 * sits at 5 + 36 × 0.157 = 10.7 from the middle.
 */
const plays = {
  captain: [line("M-26 14C-50 6 -60 -2 -66 -14", 8, { color: "#5E382C" }), ellipse(6, 52, 56, 34, { color: goat, light: 9, turn: -8 }), line("M4 18L2 34", 8, { color: "#5E382C" }), line("M50 60L64 84", 11, { color: "#7A4A30" }), line("M40 68L50 88", 11, { color: "#8C5A3A" }), hand(48, 62), hand(-38, 58)],
  grandmother: [circle(30, 42, 44, { color: brass, light: 5 }), circle(30, 42, 37, { color: hide, light: 5 }), circle(30, 42, 13, { fill: "#D99A5F", opacity: 0.4 }), hand(-10, 52, "#FFCFB2"), hand(58, 66, "#FFCFB2")],
  fisherman: [line("M0 14C-26 20 -54 30 -50 54C-46 76 -8 64 8 50C26 34 50 36 52 54", 13, { color: "#B98350" }), line("M0 14C-26 20 -54 30 -50 54C-46 76 -8 64 8 50C26 34 50 36 52 54", 5, { color: "#F0CD96" }), shape("M42 50C52 44 62 50 68 60L48 84C36 80 32 62 42 50Z", { color: hide, light: 5 }), hand(-46, 58, "#B9805A"), hand(10, 52, "#B9805A")],
  baker: [box(-46, 24, 92, 56, { corner: 16, color: colors.red, light: 9 }), line("M-40 30L-14 74L14 30L40 74", 4, { color: "#FFF3D8" }), ellipse(-47, 52, 15, 32, { color: hide, light: 5 }), ellipse(47, 52, 15, 32, { color: hide, light: 5 }), hand(-54, 46), hand(54, 58)],
  tailor: [line("M-28 20C-34 50 -30 70 -26 90M28 20C34 50 30 70 26 90", 7, { color: "#FFD84E" }), ellipse(-26, 52, 15, 36, { color: brass, light: 6, turn: 16 }), ellipse(26, 52, 15, 36, { color: brass, light: 6, turn: -16 }), hand(-44, 56, "#DDA274"), hand(44, 56, "#DDA274")],
  postman: [line("M0 16L-8 76", 9, { color: "#DDE3F4" }), [32, 42, 52, 62].map((y) => circle(-2 - (y - 16) * 0.13, y, 2.4, { fill: "#5A628F" })), hand(-12, 40, "#DDA274"), hand(4, 62, "#DDA274")],
  teacher: [line("M2 16L50 82", 12, { color: "#C88B45" }), line("M2 16L50 82", 4, { color: "#F5CE8B" }), [0.35, 0.5, 0.65, 0.8].map((part) => circle(2 + 48 * part, 16 + 66 * part, 2.6, { fill: "#5E382C" })), hand(16, 44), hand(38, 62)],
  cook: [group([ellipse(0, -22, 15, 22, { color: colors.wood, light: 5 }), box(-4, -4, 8, 62, { corner: 4, color: colors.wood, light: 2 })], { at: [-20, 42], turn: -18 }), group([ellipse(0, -22, 15, 22, { color: colors.wood, light: 5 }), box(-4, -4, 8, 62, { corner: 4, color: colors.wood, light: 2 })], { at: [20, 42], turn: 18 }), hand(-30, 74, "#DDA274"), hand(30, 74, "#DDA274")],
  gardener: [box(24, 40, 10, 50, { corner: 5, color: colors.wood, light: 2 }), ellipse(29, 30, 25, 28, { color: colors.saffron, light: 8 }), [[20, 22], [34, 18], [38, 36], [22, 40]].map(([x, y]) => circle(x, y, 4, { fill: "#B4431F" })), hand(29, 72, "#B9805A")],
  doctor: [line("M20 46L66 12", 10, { color: "#7A4A30" }), ellipse(-8, 58, 46, 30, { color: colors.wood, light: 8, turn: -26 }), circle(-4, 54, 10, { fill: "#5E382C" }), line("M-34 72L62 14", 2, { color: "#FFF6DA" }), hand(46, 28, "#DDA274"), hand(-14, 62, "#DDA274")],
  "twin-drum": [shape("M-26 26H26L14 54L24 84H-24L-14 54Z", { color: cobalt, light: 7 }), ellipse(0, 26, 30, 11, { color: hide, light: 4 }), hand(-24, 22), hand(24, 22)],
  "twin-reed": [line("M-5 14L-16 84", 8, { color: "#D9A25C" }), line("M5 14L16 84", 8, { color: "#D9A25C" }), [36, 50, 64].map((y) => [-1, 1].map((side) => circle(side * (5 + (y - 14) * 0.157), y, 2.4, { fill: "#5E382C" }))), hand(-14, 48), hand(14, 60)],
};

/**
 * Rooms and people get 156 × 184, two units more on each side than the opening. The glow of
 * room-lit is 110 in radius and would spill over the wall, so it is clipped. Pictures that copy
 * others are added further down, once their sources exist.
 */
const pictures = {
  street: piece([0, -360, 1920, 3600], street(), { bleeds: true, scale: 0.62 }),
  frame: sprite(236, 252, frame(), { scale: 1.35 }),
  room: sprite(156, 184, room("#4B4A8C", "#2B2C66"), { scale: 1.35, bleeds: true }),
  "room-lit": sprite(156, 184, [room("#FFD98A", "#F08E4F"), group(glow(0, -30, 110, { color: "#FFF6C8", strength: 0.9 }), { clip: opening })], { scale: 1.35, bleeds: true }),
  shutter: sprite(82, 188, shutter(), { scale: 1.35 }),
  note: sprite(60, 60, icon("musical-note", 0, 0, 54, { silhouette: "#FFF6D2" })),
  baton: sprite(150, 30, [line("M-62 0H58", 7, { color: "#FFF8E4" }), line("M-62 0H-36", 13, { color: "#B4431F" })]),
  podium: sprite(420, 130, podium(), { bleeds: true }),
};

// A new key in plays is enough to get a new picture. This must run before icon and banner, which
// copy the captain and the grandmother from pictures.
for (const name of Object.keys(plays)) {
  // Both twins have no entry of their own and fall back to twin; so would a key that is spelt
  // differently in people.
  const who = people[name] ?? people.twin;
  pictures[name] = sprite(156, 184, inWindow([someone(who), plays[name]]), { scale: 1.35, bleeds: true });
}
// Three people share one opening, so they are smaller than the usual 0.68. The pupil comes first
// and higher up, and the two children are laid over the lower part.
pictures.children = sprite(156, 184, inWindow([
  someone({ is: "pupil", skin: "rose", hair: "curls", hairColor: "black", wears: ["jumper", "orange", "cream"] }, 0, -46, 0.56),
  someone({ is: "child", skin: "olive", hair: "tuft", wears: ["striped", "turquoise", "white"] }, -34, 8, 0.54),
  someone({ is: "child", skin: "honey", hair: "ponytail", hairColor: "chestnut", bow: "red", wears: ["heart", "lilac", "red"] }, 34, 14, 0.54),
  icon("clapping-hands-medium-light", -34, 66, 46), icon("clapping-hands-medium-light", 36, 70, 46),
]), { scale: 1.35, bleeds: true });
pictures.cat = sprite(156, 184, inWindow([animalStill(-8, 92, "cat", { size: 0.8, shadow: false }), line("M0 10V28", 4, { color: "#D7503C" }), icon("bell", 2, 42, 44)]), { scale: 1.35, bleeds: true });

// The open window with its shutters is about 215 wide and 234 high, so at 0.6 it becomes 129 × 140
// and fits into 150 × 150.
pictures.icon = sprite(150, 150, group(open("captain"), { scale: 0.6 }));
// Places count from the top left corner of 640 × 400. The third window is put together by hand
// because open draws only lit ones; here the shutters go under the frame, which covers their outer
// edges.
pictures.banner = banner(
  [
    group(open("grandmother"), { at: [120, 150], scale: 0.86 }),
    group(open("captain"), { at: [320, 150], scale: 0.86 }),
    group([copyOf(pictures.room, 0, 0, 156), shutterPair(false), frame()], { at: [520, 150], scale: 0.86 }),
    mascot(460, 392, 220, { face: "laughing", pose: "waving" }),
    icon("musical-notes", 220, 318, 90),
  ],
  { behind: [box(0, 0, 640, 400, { fill: gradient(["#FFE2BC", "#F3B088"]) }), ellipse(320, 410, 400, 70, { color: rose, light: 8 })] },
);

export default pictures;

/**
 * The y is where the middle of the head shall be, not the feet, so tall and small people look out
 * at the same height.
 */
function someone(who, x = 0, y = -30, size = 0.68) {
  // Turns heights from heads into units of the window. At size 0.68 it is 0.298: a man's head is
  // 794 × 0.298 = 237 above the ground, so his feet go to -30 + 237 = 207, far below the opening,
  // and a child's to 135.
  const scale = (size * 482) / 1100;
  return portrait(x, y + heads[who.is] * scale, who, { size, feeling: "glad", shadow: false });
}

/**
 * Cuts off whatever reaches past the opening, such as legs and wide sleeves, which would otherwise
 * show on the wall below the frame.
 */
function inWindow(drawing) {
  return group(drawing, { clip: opening });
}

/**
 * Needs no clip: the fill has the shape of the opening, and the line runs just from edge to edge.
 */
function room(light, dark) {
  return [shape(opening, { fill: gradient([light, dark]) }), line("M-76 62H76", 3, { color: dark, opacity: 0.5 })];
}

/**
 * Two dark panels with six slats each. A slat is 8.5 high and the next starts 12 lower, so 3.5 of
 * the dark shows between them; the last ends 70.5 below the panel's top, inside its 72.
 */
function shutter() {
  return [
    box(-39, -92, 78, 184, { corner: 7, color: leaf, light: 6 }),
    [-78, 8].map((top) => [
      box(-29, top, 58, 72, { corner: 4, fill: "#145048", opacity: 0.55 }),
      Array.from({ length: 6 }, (_, i) => box(-29, top + 2 + i * 12, 58, 8.5, { corner: 3, color: leaf, light: 2 })),
    ]),
    circle(29, 0, 5, { color: brass, light: 2 }),
  ];
}

function shutterPair(isOpen) {
  // Squeezed to 0.4, a shutter is 31 wide and spans 76.4 to 107.6 from the middle, so it stands
  // just beside the opening and leaves the person free.
  if (isOpen) return [-1, 1].map((side) => group(shutter(), { at: [side * 92, 0], scale: [0.4, 1] }));
  // Each is 78 wide and set 38 from the middle, so they overlap by 2 there and reach 77 outwards,
  // one more than the opening. No gap shows.
  return [-1, 1].map((side) => group(shutter(), { at: [side * 38, 0] }));
}

/**
 * Needs room-lit and the named picture to be in pictures already. 156 is the width those sprites
 * were made with. The frame comes after the person to cover the clipped edge, and the shutters
 * come last, in front of the frame.
 */
function open(name) {
  return [copyOf(pictures["room-lit"], 0, 0, 156), copyOf(pictures[name], 0, 0, 156), frame(), shutterPair(true)];
}

function frame() {
  // One unit smaller than the opening on each side, so the frame overlaps the picture behind it
  // and no seam of wall can show. Just the first box is cut; roof and sill stay clear of the hole.
  const hole = boxOutline(-75, -89, 150, 178, 9);
  return [
    group(box(-89, -103, 178, 204, { corner: 14, color: shell, light: 6 }), { hole }),
    shape("M-92 -100C-60 -122 -30 -122 0 -122S60 -122 92 -100Z", { color: cobalt, light: 5 }),
    [-48, -16, 16, 48].map((x) => circle(x, -109, 5, { color: brass, light: 2 })),
    box(-102, 92, 204, 20, { corner: 9, color: shell, light: 5, shadow: 5 }),
  ];
}

/**
 * The nine studs run from -160 to 160 in steps of 40, which keeps them even on both sides of the
 * middle. Change count and step together.
 */
function podium() {
  return [
    ellipse(0, 46, 190, 16, { fill: "#3B2A5E", opacity: 0.3, blur: 8 }),
    box(-170, -36, 340, 84, { corner: 16, color: colors.wood, light: 10 }),
    box(-186, -52, 372, 40, { corner: 18, color: colors.red, light: 8 }),
    Array.from({ length: 9 }, (_, i) => circle(-160 + i * 40, -14, 7, { color: brass, light: 2 })),
  ];
}

/**
 * Painted from far to near: sky, hill, market and harbour, then the walls that cover their left
 * part, then terraces and lamps. The views start at 0, 1080 and 2160, and the sky above 0 ends in
 * the color with which the next one begins, overlapping by 6. Stars are scattered by remainders
 * instead of chance, so each build gives the same sky: star 13 of the upper ones lies at x 20 +
 * 1937 % 1880 = 77.
 */
function street() {
  return [
    box(-20, -380, 1960, 386, { fill: gradient(["#121B58", "#1D2B7C"]) }),
    Array.from({ length: 24 }, (_, i) => circle(20 + ((i * 149) % 1880), -340 + ((i * 97) % 310), 2 + (i % 3), { fill: white, opacity: 0.5 + (i % 3) * 0.2 })),
    box(0, 0, 1920, 3240, { fill: gradient([[0, "#1D2B7C"], [0.2, "#3D55BE"], [0.36, "#8C83D6"], [0.52, "#E79CB0"], [0.68, "#FFC09A"], [0.84, "#FFE0AE"], [1, "#FFE9C4"]]) }),
    Array.from({ length: 30 }, (_, i) => circle(1380 + ((i * 149) % 530), 20 + ((i * 97) % 760), 2 + (i % 3), { fill: white, opacity: 0.5 + (i % 3) * 0.2 })),
    hillTop(),
    [[1650, 1290, 1.2, 0.55], [1800, 1500, 0.9, 0.5], [1560, 2260, 1.3, 0.75], [1830, 2380, 1, 0.7]].map(([x, y, size, opacity]) => cloud(x, y, size, { opacity })),
    market(),
    harbour(),
    facade(0, rose, 0), facade(1080, apricot, 1), facade(2160, shell, 2),
    [0, 1080, 2160].map(terrace),
    [[1452, 1160], [1452, 2246]].map(([x, y]) => lamps(x, y)),
  ];
}

// The wall on which the windows hang.
function facade(y, color, number) {
  // For the blurred stains below, which alternate between the two. The odd ones also slide down by
  // 30 for each wall number, so the three walls do not look alike.
  const { deep, light } = color;
  // The wall is 1100 high in a view of 1080, and the ledge of the next wall covers its lower edge;
  // this works because the upper walls are drawn first. It also starts at -60, so that its left
  // edge stays out of the picture.
  return [
    box(-60, y + 4, 1500, 1100, { color, light: 10, shadow: 14 }),
    [[180, 300, 150, 60], [1180, 560, 170, 70], [520, 900, 240, 50], [900, 130, 220, 50], [90, 760, 110, 80]].map(([x, dy, rx, ry], i) => ellipse(x, y + dy + number * 30 * (i % 2), rx, ry, { fill: i % 2 ? deep : light, opacity: 0.22, blur: 26 })),
    box(-60, y + 4, 1520, 26, { corner: 8, color: shell, light: 6, shadow: 7 }),
    [0, 1].map((side) => {
      // The middle of a pillar. It starts at y + 30, exactly where the ledge ends.
      const x = side ? 1396 : 26;
      return [box(x - 22, y + 30, 44, 1050, { color, light: 6 }), box(x - 30, y + 30, 60, 26, { corner: 6, color: shell, light: 4 })];
    }),
    number === 1 && [potted(64, y + 1050), potted(1356, y + 1050), bougainvillea(1400, y + 70), bougainvillea(10, y + 130)],
    number === 2 && [potted(1350, y + 1050), net(0, y + 760), bougainvillea(1404, y + 60)],
    number === 0 && [bougainvillea(8, y + 90), potted(60, y + 1050), potted(1360, y + 1050)],
  ];
}

/**
 * Here ground is the bottom of the pot. Seven leaves fan out from -36 to 36 degrees, and the pot
 * comes last to hide the ends of the lowest.
 */
function potted(x, ground) {
  return [
    Array.from({ length: 7 }, (_, i) => ellipse(x - 36 + i * 12, ground - 92 - (i % 3) * 12, 9, 30, { color: leaf, light: 3, turn: -36 + i * 12 })),
    [-24, 2, 26].map((dx, i) => circle(x + dx, ground - 126 + (i % 2) * 14, 12, { color: colors.red, light: 4 })),
    shape(`M${x - 36} ${ground - 70}H${x + 36}L${x + 26} ${ground}H${x - 26}Z`, { color: cobalt, light: 7, shadow: 5 }),
  ];
}

/**
 * Hangs down about 260 from y. Sine and cosine of the index scatter the pieces the same way each
 * time, and the sideways swing grows from 20 to 63, so the plant widens towards its lower end.
 */
function bougainvillea(x, y) {
  const pink = fourTones("#FFC3E2", "#F0569E", "#C12E7E", "#7E1F5E");
  return Array.from({ length: 30 }, (_, i) => {
    const at = [x + Math.sin(i * 2.4) * (20 + i * 1.5), y + i * 9 + Math.cos(i * 3.1) * 20];
    // Each third piece, beginning with the first, is a leaf, which makes 10 leaves among 20
    // blossoms.
    return i % 3 ? circle(...at, 13 - (i % 4), { color: pink, light: 3 }) : ellipse(...at, 20, 11, { color: leaf, light: 3, turn: i * 40 });
  });
}

function net(x, y) {
  const lines = [];
  // One thread down and one across in each round. The downward ones start 16 apart and end 12
  // apart, so the net gathers below.
  for (let i = 0; i < 8; i++) lines.push(line(`M${x + i * 16} ${y}Q${x + i * 16 + 24} ${y + 120} ${x + i * 12} ${y + 230}`, 3, { color: "#7D6A8C", opacity: 0.7 }), line(`M${x} ${y + 16 + i * 28}Q${x + 60} ${y + 40 + i * 28} ${x + 116} ${y + 10 + i * 28}`, 3, { color: "#7D6A8C", opacity: 0.7 }));
  return [lines, [0, 40, 80, 116].map((dx) => circle(x + dx, y + 4, 11, { color: colors.saffron, light: 4 }))];
}

// Where the conductor stands, and the stairs on which he climbs to the next street.
function terrace(y) {
  // Each step lies 46 further right and 44 higher than the last, and grows by the same 44, so all
  // seven end at y + 1020. The platform starts at y + 1004 and is drawn after them to hide that
  // edge.
  return [
    Array.from({ length: 7 }, (_, i) => box(1640 + i * 46, y + 960 - i * 44, 340, 60 + i * 44, { corner: 5, color: shell, light: 5 })),
    box(1430, y + 1004, 560, 130, { corner: 10, color: apricot, light: 9, shadow: 8 }),
    Array.from({ length: 8 }, (_, i) => box(1440 + i * 62, y + 1030, 54, 22, { corner: 6, fill: "#B56F5C", opacity: 0.35 })),
  ];
}

function lamps(x, y) {
  // Points on the cord itself. Its curve sinks by 2 × 180 × part × (1 - part), the same 360 that
  // the factors here multiply to; at 0.52 that is 90 below the ends. Change the cord's 180 and
  // these factors together, or the lamps leave it.
  const hung = [0.12, 0.32, 0.52, 0.72, 0.92].map((part) => [x + 480 * part, y + 150 * 4 * part * (1 - part) * 0.6]);
  return [
    line(`M${x} ${y}Q${x + 240} ${y + 180} ${x + 480} ${y}`, 4, { color: "#4B3A6B" }),
    hung.map(([lx, ly], i) => [glow(lx, ly + 24, 70, { color: "#FFE9A0", strength: 0.7 }), circle(lx, ly + 22, 17, { color: [colors.saffron, colors.red, colors.turquoise][i % 3], light: 6 })]),
  ];
}

/**
 * The water spans the whole width, but the lowest wall covers its left side. Both boats reach a
 * little below 2800, so they sit in the water.
 */
function harbour() {
  return [
    box(0, 2800, 1920, 440, { fill: gradient(["#7FCBD8", "#2F86B8"]) }),
    [2830, 2872, 2920].map((y, i) => line(`M${1450 + i * 40} ${y}h90M${1640 - i * 20} ${y + 14}h120M${1820} ${y - 4}h70`, 5, { color: white, opacity: 0.5 })),
    icon("sailboat", 1560, 2750, 170),
    icon("sailboat", 1800, 2782, 90),
  ];
}

function market() {
  // The height comes from y, so that houses with different roofs stand on one line at 2300.
  // Windows follow from the width: 170 gives two, the first dark and the second lit.
  const house = (x, y, width, color) => [
    box(x, y, width, 2300 - y, { corner: 8, color, light: 8 }),
    Array.from({ length: Math.floor(width / 70) }, (_, i) => box(x + 20 + i * 66, y + 40, 34, 52, { corner: 12, fill: i % 2 ? "#FFE08A" : "#6D4A7E", opacity: 0.8 })),
  ];
  return [
    box(1380, 1770, 600, 500, { fill: gradient(["#A7A8DE", "#E7A9B5"]) }),
    [house(1440, 1750, 200, rose), house(1620, 1700, 170, apricot), house(1770, 1780, 190, shell)],
    tree(1590, 1960, 0.9),
  ];
}

function hillTop() {
  // Four openings share the width less 24: at 130 each gets 26.5, of which 8 stay free as a
  // pillar.
  const tower = (x, y, width) => [
    box(x, y, width, 1100 - y, { corner: 6, color: rose, light: 8 }),
    Array.from({ length: 4 }, (_, i) => box(x + 12 + (i * (width - 24)) / 4, y + 24, (width - 24) / 4 - 8, 130, { corner: 8, fill: night, opacity: 0.6 })),
    box(x - 10, y - 8, width + 20, 22, { corner: 8, color: shell, light: 4 }),
  ];
  // The sea ends at 1120 and the tower at 1100; the platform of the highest terrace, drawn later
  // from 1004 to 1134, covers both edges.
  return [
    shape(`${circleOutline(1760, 190, 78)}`, { color: fourTones("#FFFDEB", "#FFF1C4", "#F4D188", "#B5874E"), light: 10 }),
    box(1380, 700, 600, 420, { fill: gradient(["#34509F", "#2A3D8C"]) }),
    line("M1660 740h120M1700 764h160M1620 790h90", 5, { color: "#FFE9A0", opacity: 0.6 }),
    glow(1740, 716, 90, { color: "#FFE9A0", strength: 0.9 }),
    icon("sailboat", 1740, 690, 80),
    tower(1470, 470, 130),
  ];
}
