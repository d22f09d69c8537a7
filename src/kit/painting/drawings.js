// The board of the gallery, on which the engine's paint surface shows itself.
//   lines  1600 × 960  a drawing to colour: its dark lines hold the paint
//   tip-*              what is opaque in it is the form of a brush's tip: bristles, felt, grain, chalk
//   pot-COLOUR, sponge, brush, bucket, back: what one takes at its side
import { backdrop, box, circle, colors, crayon, ellipse, group, icon, line, shape, sprite, wall } from "#art";

const ink = "#33234A";
const drawn = (outline, width = 12) => line(outline, width, { color: ink });

// Nothing hides what lies behind a line, so what would be hidden is cut out.
const trunk = "M-150 0C-90 -110 90 -120 170 0C90 120 -90 110 -150 0Z";
const fish = (x, y, size, turn = 0) =>
  group([
    drawn(trunk),
    drawn("M-146 0C-180 -30 -220 -70 -252 -84C-228 -30 -228 30 -252 84C-220 70 -180 30 -146 0"),
    group(drawn("M-70 -50C-60 -170 50 -180 84 -70"), { hole: trunk }),
    group(drawn("M-30 60C-50 150 20 160 50 70"), { hole: trunk }),
    group(drawn("M84 -120C26 -40 26 40 84 120M-30 -44C8 -22 8 22 -30 44M-88 -30C-56 -14 -56 14 -88 30"), { clip: trunk }),
    circle(106, -18, 12, { fill: ink }),
    drawn("M104 34Q120 42 134 28", 9),
  ], { at: [x, y], scale: size, turn });

const body = "M0 -100C24 -100 28 -40 44 -30C62 -20 112 -26 112 0C112 22 64 40 58 58C52 78 82 116 62 132C42 144 16 100 0 100S-42 144 -62 132C-82 116 -52 78 -58 58C-64 40 -112 22 -112 0C-112 -26 -62 -20 -44 -30C-28 -40 -24 -100 0 -100Z";
const star = (x, y, size) =>
  group([
    drawn(body),
    circle(-20, 0, 8, { fill: ink }),
    circle(20, 0, 8, { fill: ink }),
    drawn("M-16 28Q0 42 16 28", 8),
  ], { at: [x, y], scale: size });

const blade = (x, y, size) =>
  drawn(`M${x} ${y}C${x - 40 * size} ${y - 90 * size} ${x + 60 * size} ${y - 150 * size} ${x + 10 * size} ${y - 260 * size}C${x + 110 * size} ${y - 170 * size} ${x + 20 * size} ${y - 80 * size} ${x + 70 * size} ${y}`);

const pot = (color) =>
  group([
    shape("M-62 -20C-66 50 -48 70 0 70S66 50 62 -20Z", { color: colors.cream, light: 9, shadow: 8 }),
    ellipse(0, -20, 64, 26, { color: colors.cream, light: 5 }),
    ellipse(0, -18, 52, 19, { color, light: -4 }),
    shape("M-30 -14C-30 20 -34 34 -24 36S-14 24 -10 10S6 14 8 -4Z", { color, light: 4 }),
  ]);

const tool = (drawing) => sprite(190, 190, [
  circle(0, 0, 74, { color: colors.cream, light: 8, shadow: 8 }),
  drawing,
]);

const pictures = {
  room: backdrop([
    wall(0, 0, 1920, 1080),
    box(30, 76, 1500, 924, { corner: 40, color: colors.wood, light: 12, shadow: 18 }),
  ]),
  lines: backdrop([
    fish(560, 330, 1.5),
    fish(1080, 560, 1.15, -12),
    star(300, 716, 1),
    blade(1390, 850, 1.5),
    blade(1500, 852, 0.9),
    blade(60, 846, 0.9),
    drawn("M-20 850C200 830 300 900 520 870S900 820 1100 850S1440 860 1620 850"),
    [[980, 170, 48], [1070, 90, 32], [1110, 190, 22]].map(([x, y, radius]) => drawn(`M${x - radius} ${y}a${radius} ${radius} 0 1 1 ${radius * 2} 0a${radius} ${radius} 0 1 1 ${-radius * 2} 0Z`, 9)),
  ], { size: [1600, 960] }),
  brush: tool(icon("paintbrush", 0, 0, 100)),
  bucket: tool(icon("bucket", 0, 0, 100)),
  sponge: tool(icon("sponge", 0, 0, 100)),
  back: tool(line("M-34 -12H10A24 24 0 0 1 10 36H-16M-34 -12L-12 -34M-34 -12L-12 10", 15, { color: colors.turquoise.base })),
};
// Bristles lie along the way; each has its own length and load.
const chance = (seed) => () => (seed = (seed * 16807) % 2147483647) / 2147483647;
const bristles = () => {
  const next = chance(11);
  return Array.from({ length: 92 }, () => {
    const y = -62 + 124 * next();
    const reach = 118 * Math.sqrt(1 - (y / 66) ** 2) * (0.72 + 0.28 * next());
    const middle = (118 - reach) * (next() - 0.5);
    return ellipse(middle, y, reach, 1.4 + 3.6 * next(), { fill: "#000000", opacity: 0.18 + 0.62 * next(), blur: 1.5 });
  });
};
pictures["tip-bristles"] = sprite(256, 144, bristles());
pictures["tip-felt"] = sprite(128, 72, box(-58, -30, 116, 60, { corner: 24, fill: "#000000", blur: 2 }));
for (const [name, gaps] of [["grain", 1.1], ["chalk", 1.75]]) {
  pictures[`tip-${name}`] = sprite(128, 128, group(crayon(circle(64, 64, 52, { fill: "#000000", blur: 5 }), [128, 128], { gaps }), { at: [-64, -64] }));
}
for (const name of ["red", "saffron", "green", "turquoise", "blue", "violet"]) {
  pictures[`pot-${name}`] = sprite(170, 170, pot(colors[name]));
}
export default pictures;
