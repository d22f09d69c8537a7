// Seven things for the spring table, each with its own entrance: rose walls, new green, and a fish who can't wait.
import {
  backdrop, banner, box, boxOutline, circle, circleOutline, cloud, colors, contactShadow, copyOf, daisy, ellipse, fourTones, glow, gradient, group, hill, icon, leaves, line, mascot, prop, shape, sprite, sun, tree,
} from "#art";

const rose = fourTones("#FFE6EC", "#FFC9D6", "#F2A0B8", "#B8688A");
const glaze = fourTones("#8FE3E4", "#36AFC0", "#22809A", "#155A76");
const timber = fourTones("#D9A577", "#AA7048", "#7C4A38", "#4F2E31");
const sprout = fourTones("#D6F58C", "#8FD350", "#4FA348", "#2D6F42");

const pictures = {
  room: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#FFF1F2", "#FFDCE2", "#FFC6D2"]) }),
    Array.from({ length: 40 }, (_, i) => group(daisy(0, 0, 15, { color: "#FFFFFF" }), { at: [60 + (i % 10) * 200 + (Math.floor(i / 10) % 2) * 100, 70 + Math.floor(i / 10) * 170], opacity: 0.5 })),
    box(620, 60, 680, 500, { corner: 50, color: timber, light: 8, shadow: 14 }),
    group([box(650, 90, 620, 440, { fill: gradient(["#8AD4F2", "#DDF5F0"]) }), cloud(800, 190, 0.5), hill([440, 410, 440, 400, 440], 560, { color: leaves.fresh, left: 640, right: 1290 }), [720, 1180].map((x) => tree(x, 480, 1.1, { color: leaves.blossom }))], { clip: boxOutline(650, 90, 620, 440, 30) }),
    box(950, 90, 20, 440, { color: timber, light: 4 }),
    ["M560 50H790Q750 310 620 570H560Z", "M1360 50H1130Q1170 310 1300 570H1360Z"].map((outline) => shape(outline, { color: colors.violet, light: 10 })),
    glow(960, 300, 800, { color: "#FFF6D8", strength: 0.6 }),
    box(0, 800, 1920, 280, { fill: gradient(["#E59A8C", "#B9606C"]) }), box(0, 795, 1920, 10, { fill: "#FFF0E0", opacity: 0.8 }),
  ]),
  table: sprite(1700, 440, [
    contactShadow(0, 170, 780, 22),
    [-640, 600].map((x) => box(x, 20, 44, 150, { corner: 14, color: timber, light: 5 })),
    shape("M-820 -90H820L790 70Q735 110 680 70Q625 110 570 70Q515 110 460 70Q405 110 350 70Q295 110 240 70Q185 110 130 70Q75 110 20 70Q-35 110 -90 70Q-145 110 -200 70Q-255 110 -310 70Q-365 110 -420 70Q-475 110 -530 70Q-585 110 -640 70Q-695 110 -790 70Z", { color: fourTones("#FFFFFF", "#FFF8F0", "#F0DCD8", "#B98E98"), light: 9 }),
    line("M-806 40H806", 12, { color: glaze.base }), Array.from({ length: 20 }, (_, i) => shape("M0 -13L12 0L0 13L-12 0Z", { color: i % 2 ? colors.red : colors.saffron, light: 2, at: [-760 + i * 80, 4] })),
  ]),
  sabzeh: sprite(250, 260, [bowl(), Array.from({ length: 26 }, (_, i) => line(`M${-78 + i * 6.2} 8Q${-88 + i * 7} -40 ${-96 + i * 7.8} ${-76 - ((i * 7) % 26)}`, 7, { color: i % 2 ? sprout.base : sprout.deep })), box(-88, -10, 176, 22, { corner: 11, color: colors.red, light: 4 })]),
  sib: sprite(250, 260, [bowl(), icon("red-apple", -34, -26, 122), icon("red-apple", 40, -20, 116)]),
  sir: sprite(250, 260, [bowl(), icon("garlic", -36, -20, 112), icon("garlic", 36, -24, 118)]),
  senjed: sprite(250, 260, [bowl(), Array.from({ length: 13 }, (_, i) => ellipse(-62 + (i % 5) * 31 + (Math.floor(i / 5) % 2) * 14, 2 - Math.floor(i / 5) * 24, 20, 14, { color: fourTones("#F2B27A", "#C9743F", "#964A32", "#602E2B"), light: 4, turn: i * 37 }))]),
  samanu: sprite(250, 260, [bowl(), ellipse(0, -6, 88, 26, { color: fourTones("#D9A070", "#A9663F", "#774030", "#4C2828"), light: 6 }), [[-30, -10], [10, -16], [40, -6]].map(([x, y]) => ellipse(x, y, 13, 7, { color: fourTones("#FFF4DC", "#EBCB9C", "#C4986A", "#8A6248"), light: 2 }))]),
  serkeh: sprite(250, 300, [contactShadow(0, 118, 60, 9), shape("M-24 -116H24V-70Q64 -40 64 20V92Q64 116 40 116H-40Q-64 116 -64 92V20Q-64 -40 -24 -70Z", { color: fourTones("#F7C0C8", "#C94560", "#94284C", "#5E1738"), light: 12 }), box(-30, -138, 60, 30, { corner: 10, color: timber, light: 4 }), box(-50, 14, 100, 62, { corner: 14, fill: "#FFF3DC" }), icon("grapes", 0, 45, 52)]),
  somaq: sprite(250, 260, [bowl(), shape("M-84 -6Q-40 -78 0 -78T84 -6Z", { color: fourTones("#F28A7A", "#B8383F", "#832336", "#52152B"), light: 8 }), Array.from({ length: 20 }, (_, i) => circle(-60 + ((i * 37) % 120), -10 - ((i * 17) % 40), 4, { fill: "#F7B0A0", opacity: 0.7 }))]),
  fishbowl: sprite(300, 300, [
    contactShadow(0, 128, 90, 11), circle(0, 10, 118, { fill: "#D8F6FA", opacity: 0.34, light: 10 }), shape("M-112 0Q-60 -18 0 0T112 0A118 118 0 0 1 -112 0Z", { fill: gradient(["#8FE0EE", "#4FB4D4"]), opacity: 0.42 }), ellipse(0, -92, 70, 15, { fill: "#FFFFFF", opacity: 0.6 }),
  ]),
  fish: sprite(170, 120, [shape("M-70 -34Q-34 -12 -34 0Q-34 12 -70 34Q-62 0 -70 -34Z", { color: colors.red, light: 4 }), ellipse(12, 0, 56, 33, { color: colors.red, light: 8 }), ellipse(4, 4, 30, 16, { color: colors.saffron, opacity: 0.7 }), circle(40, -8, 10, { fill: "#FFFFFF" }), circle(42, -7, 6, { fill: "#3B2440" })]),
  garden: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#74CBEF", "#C4EEF0", "#F8FBDA"]) }), sun(330, 150, 70), cloud(820, 150, 0.8), cloud(1500, 110, 0.6),
    hill([430, 330, 400, 290, 380, 320, 430], 800, { color: fourTones("#EAF0FF", "#BFCBF0", "#95A3DA", "#6A76B4") }),
    hill([520, 490, 530, 500, 520, 490, 520], 900, { color: leaves.fresh }),
    [90, 330, 560, 1340, 1590, 1830].map((x, i) => tree(x, 640 + (i % 2) * 22, 1.5 + (i % 3) * 0.2, { color: i % 3 === 1 ? fourTones("#FFFFFF", "#FFF0F4", "#F5C9D8", "#C98BA6") : leaves.blossom })),
    hill([640, 626, 640, 630, 644, 628, 640], 1080, { color: fourTones("#D9F58C", "#9BD657", "#5FAE4C", "#3B7C4C") }),
    Array.from({ length: 60 }, (_, i) => group(daisy(0, 0, 11, { color: i % 3 ? "#FFFFFF" : "#FFE27A" }), { at: [(i * 331) % 1900, 690 + ((i * 97) % 380)], opacity: 0.9 })),
    // The pool: its far edge. The near one stands before the fish.
    contactShadow(1150, 960, 480, 70), ellipse(1150, 880, 470, 136, { color: glaze, light: 10 }), ellipse(1150, 874, 420, 108, { fill: gradient(["#3C9CC0", "#7FDCE4"]) }),
  ]),
  water: sprite(980, 260, [
    shape("M-420 -76Q-420 32 0 32T420 -76Q300 -52 200 -58T0 -54T-220 -58T-420 -76Z", { fill: gradient(["#8FE6EA", "#3FB0CC"]), opacity: 0.45 }),
    line("M-300 -30q30 -12 60 0t60 0M40 -6q30 -12 60 0t60 0M180 -38q26 -10 52 0t52 0", 6, { color: "#F2FFFF", opacity: 0.8 }),
    shape("M-470 -70Q-470 66 0 66T470 -70H420Q420 32 0 32T-420 -70Z", { color: glaze, light: 6 }),
    [-330, -200, -68, 68, 200, 330].map((x) => shape("M0 -12L14 0L0 12L-14 0Z", { fill: "#FFF3C8", at: [x, 50 - (x / 470) ** 2 * 44] })),
  ]),
  drop: sprite(40, 40, [circle(0, 0, 12, { fill: "#DDF8FF", opacity: 0.95 })]),
  petal: sprite(50, 50, [shape("M0 -18Q20 -6 10 16Q-14 18 -16 -4Q-10 -18 0 -18Z", { color: rose, light: 3 })]),
};
pictures.icon = prop("seedling", 150);
pictures.banner = banner([copyOf(pictures.sabzeh, 130, 290, 190), copyOf(pictures.sib, 300, 310, 180), copyOf(pictures.fish, 240, 150, 150), mascot(500, 384, 270, { face: "laughing" })], { behind: copyOf(pictures.room, 320, 230, 900) });
export default pictures;

function bowl() {
  return [contactShadow(0, 104, 78, 10), shape("M-108 0H108Q100 96 40 104H-40Q-100 96 -108 0Z", { color: glaze, light: 9 }), ellipse(0, 0, 108, 24, { color: fourTones("#D6F6F4", "#8ADADC", "#4DB0BE", "#22809A"), light: 4 }), [-60, -20, 20, 60].map((x) => shape("M0 -12L10 0L0 12L-10 0Z", { fill: "#FFF3C8", at: [x, 48 - Math.abs(x) * 0.1] }))];
}
