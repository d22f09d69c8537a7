// What only the older hubs have.
import { backdrop, box, circle, cloud, colors, ellipse, fourTones, glow, gradient, group, hill, line, shape, sprite } from "#art";

/**
 * For the farther hill. The nearer one begins with this one's second and third tones, so it looks
 * a step darker; shift both together.
 */
const night = fourTones("#8E84D8", "#6A5FBE", "#4A4398", "#2F2C70");

/**
 * Stars are placed by remainders, so the sky is the same on every run: i = 6 gives x 66, y 122 and
 * radius 1.5. They stay above 700, clear of the hills. In the balloon the ropes come first and the
 * basket last, hiding the ropes' ends at 92. The beads hang in a bow: the middle one at 22, the
 * outer ones at about -2.5.
 */
export default {
  night: backdrop([
    box(-20, -20, 1960, 1120, { fill: gradient(["#1F1F5C", "#3D3A94", "#7A62B8", "#C48AC4"]) }),
    Array.from({ length: 60 }, (_, i) => circle((i * 331) % 1920, (i * 137) % 700, 1.5 + (i % 3), { fill: "#FFFFFF", opacity: 0.7 })),
    glow(960, 70, 260, { color: "#FFF3C4", strength: 0.7 }),
    shape("M6 -42A42 42 0 1 0 38 21A46 46 0 0 1 6 -42Z", { color: colors.saffron, light: 6, at: [960, 66] }),
    [[70, 620, 0.9], [1890, 560, 0.9]].map(([x, y, size]) => cloud(x, y, size, { opacity: 0.5 })),
    hill([900, 850, 890, 840, 880, 850, 900], 1100, { color: night, left: -40, right: 1960 }),
    hill([1010, 980, 1000, 970, 1005, 985, 1010], 1100, { color: fourTones("#6A5FBE", "#4A4398", "#36327E", "#24225C"), left: -40, right: 1960 }),
  ]),
  balloon: sprite(230, 300, [
    line("M-52 34L-24 92M52 34L24 92M0 50V92", 4, { color: "#7A5038" }),
    shape("M0 -138C-66 -138 -104 -90 -104 -42C-104 4 -62 34 -28 66H28C62 34 104 4 104 -42C104 -90 66 -138 0 -138Z", { color: colors.red, light: 18 }),
    group([
      shape("M0 -138C-30 -120 -50 -84 -50 -42C-50 4 -30 40 -14 66H14C30 40 50 4 50 -42C50 -84 30 -120 0 -138Z", { color: colors.saffron, light: 12 }),
      ellipse(0, -40, 18, 104, { color: colors.turquoise, light: 5 }),
    ]),
    [-72, -36, 0, 36, 72].map((x) => circle(x, 22 - Math.abs(x) * 0.34, 8, { color: colors.cream, light: 2 })),
    box(-32, 92, 64, 44, { corner: 12, color: colors.wood, light: 6 }),
    box(-37, 86, 74, 14, { corner: 7, color: colors.wood, light: 4 }),
  ]),
};
