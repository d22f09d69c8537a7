// A hatchling finds the sea: a beach of the Gulf at night, where the waves glow green and the moon shows the way.
import { backdrop, banner, box, circle, copyOf, ellipse, fourTones, glow, gradient, group, hill, icon, line, mascot, prop, shape, sprite, colors, contactShadow } from "#art";

/**
 * The front dune, the sea floor and the lamp post share this set, so recolouring the beach also
 * recolours the lamp.
 */
const sand = fourTones("#C9C2E8", "#9A90C8", "#6F66A4", "#474077");
const water = fourTones("#8FF2E0", "#36B8BE", "#1F7E9A", "#144F74");
const shell = fourTones("#C8F08C", "#7FC35A", "#458F54", "#2A5E48");
/**
 * The turtle's mouth repeats the fourth tone as the literal "#627A44"; change both together.
 */
const skin = fourTones("#F2F7B0", "#C9DB74", "#93AC52", "#627A44");
/**
 * The crab's thin parts are lines and pick single tones: `deep` for legs and eye stalks, `base`
 * for the arms, `edge` for the mouth. The set and the picture may share a name because a key in
 * the literal does not hide the constant.
 */
const crab = fourTones("#FFB08A", "#F26A4C", "#C03B42", "#7C2238");

/**
 * `night` is 2880 wide, so its `size` must agree with the boxes that span it; `deep` is drawn for
 * 1920. The square of i in the stars' height keeps them from falling into slanting rows: star 10
 * lies at x 490 and y 2130 % 520 = 50, and the remainder holds them above the horizon at 520. The
 * two sea boxes overlap by one unit so that no seam shows. The back dunes end at x 1960 and 1700,
 * which leaves the water open under the moon at 2300. In `deep`, the sand comes last to bury the
 * weeds' roots at 1040.
 */
const pictures = {
  night: backdrop([
    box(0, 0, 2880, 1080, { fill: gradient(["#141A4C", "#28408A", "#3F78A8"]) }),
    Array.from({ length: 150 }, (_, i) => circle((i * 337) % 2880, (i * i * 13 + i * 83) % 520, 1.4 + (i % 4) * 0.8, { fill: "#FFF6D8", opacity: 0.35 + (i % 5) * 0.12 })),
    glow(2300, 230, 520, { color: "#E6F0FF", strength: 0.9 }), circle(2300, 230, 110, { color: fourTones("#FFFDF0", "#FDEFC2", "#EBD08E", "#A98A6A"), light: 14 }),
    box(0, 520, 2880, 330, { fill: gradient(["#2C6E9C", "#2B9AAA", "#6FE0CC"]) }), box(0, 849, 2880, 240, { fill: "#6FE0CC" }),
    Array.from({ length: 16 }, (_, i) => line(`M${2060 + ((i * 61) % 460)} ${548 + i * 15}h${40 + (i % 4) * 30}`, 6, { color: "#FFF6D0", opacity: 0.55 })),
    Array.from({ length: 40 }, (_, i) => line(`M${(i * 173) % 2880} ${560 + ((i * 47) % 230)}q30 -10 60 0t60 0`, 5, { color: "#C9FFF0", opacity: 0.35 })),
    // Dunes hide the sea from who hatches here: it lies where the moon is.
    shape("M-20 470Q260 400 640 470T1320 600Q1640 680 1960 870V900H-20Z", { color: fourTones("#A79FD6", "#7F75B4", "#5C5392", "#3B3568"), light: 12 }),
    shape("M-20 640Q360 560 820 640T1700 850V900H-20Z", { color: fourTones("#B8B0E0", "#8D83C0", "#675D9C", "#423B70"), light: 12 }),
    shape("M-20 820Q500 700 1200 760T2300 860T2900 960V1100H-20Z", { color: sand, light: 14 }),
    Array.from({ length: 70 }, (_, i) => ellipse((i * 283) % 2300, 860 + ((i * 61) % 210), 16 + (i % 4) * 7, 5, { fill: i % 2 ? "#D9D3F4" : "#4F4888", opacity: 0.3 })),
    [[260, 1010, 70], [900, 1040, 60], [1560, 1000, 64]].map(([x, y, size], i) => icon(["spiral-shell", "coral", "spiral-shell"][i], x, y, size)),
  ], { size: [2880, 1080] }),
  deep: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#7FF0DC", "#2BA6B8", "#1C6C98", "#17386E"]) }),
    [200, 620, 1080, 1500].map((x, i) => shape(`M${x} -20H${x + 130}L${x + 420 + i * 30} 1000H${x + 90}Z`, { fill: gradient([[0, "#FFFFFF", 0.3], [1, "#FFFFFF", 0]]) })),
    glow(1360, -40, 600, { color: "#F4FFE8", strength: 0.8 }),
    hill([860, 820, 850, 800, 840, 830, 860], 1080, { color: fourTones("#3E8FB0", "#2C6C98", "#20507C", "#163860") }),
    [[150, 900, 190, "coral"], [420, 950, 130, "coral"], [1500, 940, 150, "coral"], [1760, 890, 210, "coral"]].map(([x, y, size, name]) => icon(name, x, y - size / 3, size)),
    [60, 300, 1620, 1870].map((x, i) => line(`M${x} 1040Q${x - 40} 900 ${x} 800T${x + (i % 2 ? 20 : -20)} 620`, 22, { color: i % 2 ? "#3FB88C" : "#2F9A7C", light: 5 })),
    hill([980, 950, 970, 940, 960, 955, 980], 1080, { color: sand }),
  ]),
  wave: sprite(1500, 260, [shape("M-750 60Q-560 -90 -300 -30T160 -40T620 -60T750 20V130H-750Z", { color: water, light: 10, opacity: 0.9 }), line("M-740 56Q-560 -92 -300 -32T160 -42T620 -62", 16, { color: "#EFFFFA", opacity: 0.9 })], { bleeds: true }),
  egg: sprite(170, 190, [contactShadow(0, 78, 60, 9), ellipse(0, 0, 62, 78, { color: fourTones("#FFFFFF", "#FFF6EA", "#E3D2D8", "#A08CA8"), light: 12 })]),
  "egg-open": sprite(200, 150, [contactShadow(0, 58, 66, 9), shape("M-62 -10L-40 10L-20 -14L4 10L26 -14L46 8L62 -10Q62 58 0 62Q-62 58 -62 -10Z", { color: fourTones("#FFFFFF", "#FFF6EA", "#E3D2D8", "#A08CA8"), light: 9 })]),
  turtle: sprite(280, 210, turtle()),
  crab: sprite(330, 250, [
    contactShadow(0, 98, 110, 10), [-1, 1].map((side) => [[60, 60], [90, 44], [110, 20]].map(([x, y]) => line(`M${side * 50} ${y - 20}Q${side * x} ${y - 30} ${side * (x + 22)} ${y + 26}`, 13, { color: crab.deep }))),
    [-1, 1].map((side) => [line(`M${side * 70} 10Q${side * 120} -10 ${side * 112} -50`, 18, { color: crab.base, light: 4 }), shape("M-30 -8Q-44 -56 0 -64Q-8 -40 12 -30Q26 -44 34 -58Q46 -14 16 6Q-12 14 -30 -8Z", { color: crab, light: 6, at: [side * 112, -58] })]),
    ellipse(0, 26, 92, 62, { color: crab, light: 13 }), [-28, 28].map((x) => [line(`M${x} -28V-60`, 9, { color: crab.deep }), circle(x, -68, 18, { fill: "#FFFFFF" }), circle(x + 3, -66, 10, { fill: "#33224A" })]), line("M-26 40Q0 58 26 40", 7, { color: crab.edge }),
  ]),
  lamp: sprite(260, 480, [glow(0, -110, 126, { color: "#FFD98A", strength: 1 }), box(-8, -80, 16, 280, { corner: 6, color: sand, light: 3 }), shape("M-36 -70L-26 -140H26L36 -70Z", { color: colors.saffron, light: 5 }), contactShadow(0, 196, 40, 7)], { bleeds: true }),
  spark: sprite(50, 50, [glow(0, 0, 24, { color: "#A8FFE6", strength: 1 }), circle(0, 0, 5, { fill: "#F0FFFA" })], { bleeds: true }),
  jelly: sprite(190, 240, [glow(0, -30, 92, { color: "#FFB8F0", strength: 0.7 }), shape("M-66 0Q-66 -92 0 -92T66 0Q34 18 0 4Q-34 18 -66 0Z", { color: fourTones("#FFE0FA", "#F2A0E0", "#B868C0", "#6C3E90"), light: 10, opacity: 0.9 }), [-40, -14, 14, 40].map((x, i) => line(`M${x} 4q${i % 2 ? 14 : -14} 40 0 74t0 30`, 7, { color: "#F2A0E0", opacity: 0.7 }))], { bleeds: true }),
};
pictures.icon = prop("turtle", 150);
// The copies are taken from finished pictures, so this must stay below the literal. Unlike the
// sprites, `night` is passed as `behind`, apart from the list of figures.
pictures.banner = banner([copyOf(pictures.turtle, 240, 300, 260), copyOf(pictures.jelly, 450, 170, 130)], { behind: copyOf(pictures.night, 120, 190, 1200) });
export default pictures;

/** It looks to the right. */
function turtle() {
  // The order does the joining: flippers and head come before the shell, which covers their inner
  // ends, and the plates come after it so that they lie on top. The head reaches x 136 of the 140
  // that half the sprite allows, so it cannot move further right without a wider sprite. The pupil
  // sits 3 to the right of the eye's centre, which sets the gaze. Each plate is a hexagon of 40 by
  // 32 around its own origin, moved by `at`: the one at 46, 6 spans x 26 to 66, still inside the
  // shell, which ends near 78.
  return [
    contactShadow(0, 84, 96, 9),
    shape("M50 40Q110 40 118 84Q70 84 40 60ZM-50 44Q-104 50 -112 86Q-66 88 -36 62Z", { color: skin, light: 6 }),
    ellipse(92, -22, 44, 38, { color: skin, light: 9 }), circle(102, -30, 13, { fill: "#FFFFFF" }), circle(105, -28, 8, { fill: "#2E2448" }), circle(108, -32, 3, { fill: "#FFFFFF" }), line("M104 0q14 8 24 -4", 5, { color: "#627A44" }), ellipse(84, -4, 10, 6, { fill: "#FF9A8C", opacity: 0.6 }),
    shape("M-92 46Q-96 -62 -6 -66Q82 -60 78 42Q0 74 -92 46Z", { color: shell, light: 14 }),
    [[-40, -10], [6, -26], [46, 6], [-10, 20]].map(([x, y]) => shape("M-20 0L-10 -16H10L20 0L10 16H-10Z", { color: fourTones("#E6FBA8", "#A5D86C", "#6CAE5C", "#3F7A4E"), light: 3, at: [x, y] })),
  ];
}
