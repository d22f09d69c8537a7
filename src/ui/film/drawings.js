// What makes a film an event: velvet, gold, and little lamps. The cinema and the films at home share it.
import { backdrop, box, boxOutline, circle, colors, contactShadow, ellipse, fourTones, glow, gradient, group, icon, line, mascotHead, shape, sprite, starOutline } from "#art";

const velvet = fourTones("#F0596A", "#C42B4E", "#8C1A42", "#560F33");
const gold = fourTones("#FFF0B0", "#F7C558", "#D08E36", "#8C5528");

export default {
  frame: sprite(640, 420, [
    line(boxOutline(-290, -180, 580, 360, 46), 34, { color: gold.base, light: 8 }),
    line(boxOutline(-272, -162, 544, 324, 34), 6, { color: gold.edge, opacity: 0.5 }),
  ]),
  curtain: sprite(420, 1100, curtain(), { bleeds: true }),
  pelmet: sprite(1960, 210, [
    shape(`M-980 -105H980V10${Array.from({ length: 7 }, (_, i) => `Q${840 - i * 280} 150 ${700 - i * 280} 10`).join("")}Z`, { color: velvet, light: 12, shadow: 14 }),
    Array.from({ length: 7 }, (_, i) => [
      line(`M${980 - i * 280} 12Q${840 - i * 280} 152 ${700 - i * 280} 12`, 12, { color: gold.base }),
      shape("M-16 0H16L24 46Q0 60 -24 46Z", { color: gold, light: 4, at: [840 - i * 280, 78] }),
    ]),
    box(-980, -105, 1960, 26, { color: gold, light: 5 }),
  ], { bleeds: true }),
  hall: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#3A1E5C", "#5B2A72", "#7C3A74"]) }),
    [180, 520, 860, 1200, 1540].map((x, i) => [
      box(x - 20, 150, 250, 560, { corner: 120, fill: "#FFFFFF", opacity: 0.05 }),
      glow(x + 105, 330, 260, { color: "#FFCB80", strength: 0.5 }),
      // Between them hang the tabs.
      i % 4 === 0 && [shape("M-26 0H26L16 -54H-16Z", { color: gold, light: 4, at: [x + 105, 352] }), circle(x + 105, 284, 16, { fill: "#FFF3C8" })],
    ]),
    Array.from({ length: 40 }, (_, i) => shape(starOutline(0, 0, 6 + (i % 3) * 3), { fill: "#FFE3A0", opacity: 0.35, at: [(i * 271) % 1920, 20 + ((i * 97) % 250)] })),
    box(0, 860, 1920, 220, { fill: gradient(["#57245C", "#351747"]) }),
  ]),
  seats: sprite(1960, 250, Array.from({ length: 9 }, (_, i) => group([
    shape("M-92 140V-30Q-92 -96 0 -96T92 -30V140Z", { color: velvet, light: 14 }),
    [[-34, -30], [34, -30], [0, 20]].map(([x, y]) => circle(x, y, 8, { color: gold, light: 2 })),
  ], { at: [-880 + i * 220, 0] })), { bleeds: true }),
  popcorn: sprite(210, 280, [
    contactShadow(0, 124, 74, 10),
    [[-44, -64], [-10, -92], [34, -70], [0, -56], [58, -46], [-66, -42], [24, -106]].map(([x, y]) => [circle(x, y, 26, { color: fourTones("#FFFFFF", "#FFF3CC", "#F2CF85", "#B58A4E"), light: 5 }), circle(x + 8, y + 6, 7, { fill: "#F5C55E", opacity: 0.7 })]),
    shape("M-78 -44H78L58 120H-58Z", { color: fourTones("#FFFFFF", "#FFF6EC", "#E8D6D0", "#A88A94"), light: 8 }),
    [-52, 0, 52].map((x) => shape(`M${x - 14} -44H${x + 14}L${x * 0.76 + 11} 120H${x * 0.76 - 11}Z`, { fill: colors.red.base, opacity: 0.9 })),
  ], { bleeds: true }),
  dozing: sprite(660, 400, [
    ellipse(0, 150, 210, 22, { fill: "#2A1440", opacity: 0.3, blur: 6 }),
    icon("film-projector", -96, 30, 250),
    mascotHead(110, 62, 200, { face: "asleep" }),
    [[196, -96, 22], [226, -134, 16]].map(([x, y, size]) => line(`M${x - size / 2} ${y - size / 2}h${size}l${-size} ${size}h${size}`, 7, { color: "#B7A3E0" })),
  ]),
};

/** The left one; the right one is its mirror image. */
function curtain() {
  const folds = [0, 1, 2, 3, 4, 5].map((i) => {
    const x = -206 + i * 66;
    return shape(`M${x} -550H${x + 72}Q${x + 60 - i * 6} 40 ${x + 70 - i * 10} 550H${x - i * 10}Q${x + 6 - i * 6} 30 ${x} -550Z`, { color: i % 2 ? velvet : fourTones("#D63C58", "#A62045", "#76143A", "#480B2B"), light: 9 });
  });
  return [folds, shape("M-210 90Q0 170 190 60L196 108Q0 224 -210 142Z", { color: gold, light: 6 })];
}
