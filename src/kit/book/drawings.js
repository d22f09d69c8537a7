// A little book to try the turning of pages: a hungry sparrow in the snow.
// page-1 … page-6  700 × 900, as they are read; page-1 lies on the left.
import {
  animalStill, backdrop, box, bush, circle, cloud, colors, cypress, daisy, gradient, grass, group, heartOutline,
  hill, mascot, portrait, shape, sun, text, tree, tulip,
} from "#art";

const snow = { light: "#FFFFFF", base: "#EEF5FF", deep: "#C6D6F5", edge: "#8FA3D6" };
const flakes = Array.from({ length: 46 }, (_, i) =>
  circle((i * 197) % 700, 30 + ((i * 131) % 560), 3 + (i % 4) * 1.6, { fill: "#FFFFFF", opacity: 0.85 }),
);
const seeds = (x, y, count) =>
  Array.from({ length: count }, (_, i) => circle(x + ((i * 37) % 90) - 45, y + ((i * 23) % 20), 5, { color: colors.saffron, light: 2 }));

function page(words, sky, drawing) {
  const lines = words.split("\n").map((row, i) => text(row, 350, 800 + i * 54, 38, { weight: 700 }));
  return backdrop([
    box(0, 0, 700, 900, { fill: "#FFFAEE" }),
    group([box(0, 0, 700, 740, { fill: gradient(sky) }), drawing], { clip: "M30 60Q30 30 60 30H640Q670 30 670 60V700Q670 730 640 730H60Q30 730 30 700Z" }),
    lines,
  ], { size: [700, 900] });
}

const winter = ["#B9D2FB", "#E6EEFF", "#FFF3E6"];
const spring = ["#8FD8F5", "#D8F3F2", "#FFF6D8"];
const white = (heights, color = snow) => hill(heights, 760, { color });

export default {
  "page-1": page("یک روزِ برفی،\nگنجشکی گرسنه بود.", winter, [
    white([470, 420, 460, 410], { ...snow, base: "#D9E6FC" }),
    cypress(110, 520, 1, { color: snow }),
    tree(560, 560, 1.2, { color: snow }),
    white([560, 590, 550, 580]),
    animalStill(330, 650, "sparrow", { size: 2.6, pose: { head: 8 } }),
    flakes,
  ]),
  "page-2": page("به خانهٔ مادربزرگ رفت:\n«دانه داری؟»", winter, [
    white([500, 470, 520, 480], { ...snow, base: "#D9E6FC" }),
    white([600, 620, 590, 610]),
    portrait(440, 668, "grandmother", { size: 1.2, feeling: "surprised" }),
    animalStill(170, 672, "sparrow", { size: 1.9, pose: { head: -12, mouth: "open", wing: 40 } }),
    flakes,
  ]),
  "page-3": page("مادربزرگ خندید\nو دانه پاشید.", winter, [
    white([520, 480, 510, 490], { ...snow, base: "#D9E6FC" }),
    white([610, 590, 620, 600]),
    portrait(450, 680, "grandmother", { size: 1.2, feeling: "glad", pose: { "arm-left": 48, "hand-left": 22 } }),
    seeds(210, 668, 14),
    animalStill(150, 684, "sparrow", { size: 1.9, pose: { head: 34, body: 12 } }),
    flakes.slice(0, 20),
  ]),
  "page-4": page("گنجشک دوستانش را\nهم صدا زد.", winter, [
    white([500, 520, 480, 510], { ...snow, base: "#D9E6FC" }),
    white([590, 610, 600, 620]),
    seeds(350, 676, 16),
    animalStill(180, 640, "sparrow", { size: 1.7 }),
    animalStill(420, 632, "sparrow", { size: 1.5, pose: { head: 24 } }),
    animalStill(300, 706, "hen", { size: 1.25, pose: { head: 20 } }),
    animalStill(560, 700, "cat", { size: 0.9, pose: { lids: "joy" } }),
  ]),
  "page-5": page("بهار که شد،\nبرایش آواز خواندند.", spring, [
    sun(560, 150, 60),
    cloud(190, 160, 1),
    hill([480, 440, 470, 430], 760, { color: colors.green }),
    tree(140, 560, 1.5),
    hill([580, 600, 570, 590], 760, { color: colors.green }),
    tulip(90, 690, 1.2), tulip(620, 700, 1.3, { color: colors.violet }), daisy(200, 690, 14), daisy(560, 650, 12),
    portrait(390, 680, "grandmother", { size: 1.15, feeling: "glad", pose: { "arm-left": 70, "arm-right": -70 } }),
    animalStill(160, 640, "sparrow", { size: 1.5, pose: { mouth: "open", wing: 50, head: -12 } }),
    animalStill(590, 630, "sparrow", { size: 1.2, pose: { mouth: "open", wing: 50, head: -12 } }),
  ]),
  "page-6": page("پایان", spring, [
    sun(140, 150, 60),
    hill([500, 470, 510, 480], 760, { color: colors.green }),
    bush(590, 620, 1.4),
    hill([600, 620, 590, 610], 760, { color: colors.green }),
    grass(120, 690, 1.4), daisy(580, 690, 15), daisy(90, 650, 12),
    mascot(350, 690, 420, { pose: "waving" }),
    animalStill(560, 690, "sparrow", { size: 1.5, pose: { lids: "joy" } }),
    shape(heartOutline(500, 330, 40), { color: colors.red, light: 6, shadow: 5 }),
  ]),
};
