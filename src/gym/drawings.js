// Seven places to move in, one for each day, and seven who do it best.
import {
  backdrop, banner, box, bush, circle, cloud, colors, contactShadow, copyOf, cypress, daisy, ellipse, fourTones, glow, gradient, group, hill, icon, leaves, line, mascot, prop, shape, sprite, starOutline, sun, tree, once,
} from "#art";

/**
 * Each place hands over three sky colors, four ground tones and its own things, which stand mostly
 * near the sides and leave the mat free. In the party, piece i of the string runs from i * 148 -
 * 20 to where piece i + 1 begins, so the 14 pieces join into one zigzag that ends at 2052, past
 * the right edge; each flag hangs at the middle of its piece. The 40 stars look strewn but lie the
 * same each time: star 7 is at 1981 % 1920 = 61 across and 240 + 791 % 430 = 601 down.
 */
const pictures = {
  forest: place(["#8FD8C8", "#D8F2D0", "#FFF6CF"], ["#CBE9A8", "#9BCB74", "#6AA460", "#467A56"], [
    [90, 250, 1680, 1850].map((x, i) => tree(x, 720, 2.2 + (i % 2) * 0.5, { color: [leaves.fresh, leaves.lime][i % 2] })),
    [430, 1500].map((x) => tree(x, 650, 1.3)),
  ]),
  pond: place(["#74CFE4", "#C2EFEA", "#F4FBD8"], ["#B8E8B0", "#7CC796", "#4C9B80", "#2F7069"], [
    ellipse(960, 800, 900, 130, { fill: gradient(["#8FE0E6", "#3F9FBF"]), light: 8 }),
    [[300, 810], [560, 760], [1350, 770], [1640, 820]].map(([x, y]) => [ellipse(x, y, 100, 24, { color: leaves.fresh, light: 5 }), icon("lotus", x + 20, y - 26, 74)]),
    [70, 140, 1790, 1860].map((x, i) => [line(`M${x} 840q-8 -130 ${i % 2 ? 10 : -10} -240`, 12, { color: "#4C9B66" }), box(x - 16, 580 + (i % 2) * 20, 26, 90, { corner: 13, color: fourTones("#C98A5C", "#95603F", "#684035", "#432A2E"), light: 4 })]),
  ]),
  sky: place(["#5FB5F0", "#A8DDF8", "#FFE9F2"], ["#FFFFFF", "#F2F8FF", "#CFE0F6", "#93ACD4"], [
    [[180, 300, 1.2], [1700, 260, 1.3], [520, 180, 0.8], [1340, 200, 0.8]].map(([x, y, size]) => cloud(x, y, size)),
    [[300, 460], [1600, 480], [1480, 380]].map(([x, y]) => line(`M${x - 50} ${y - 16}Q${x - 24} ${y - 36} ${x} ${y}Q${x + 24} ${y - 36} ${x + 50} ${y - 16}`, 9, { color: "#5A7FB8" })),
  ]),
  savanna: place(["#FFC27A", "#FFE2A0", "#FFF4CC"], ["#FCE08A", "#EBBE5C", "#C98F42", "#8F5F38"], [
    sun(360, 260, 92),
    [[170, 700], [1740, 720]].map(([x, y]) => group([line("M0 0Q-10 -120 0 -210M0 -130Q60 -170 90 -230M0 -150Q-50 -180 -80 -226", 22, { color: "#7C4A38" }), ellipse(0, -250, 210, 50, { color: fourTones("#C9D070", "#98A84E", "#6C8244", "#4A5F3F"), light: 10 }), ellipse(70, -288, 120, 36, { color: fourTones("#D6DC80", "#A8B65A", "#76904A", "#506A42"), light: 8 })], { at: [x, y] })),
  ]),
  street: place(["#B7A4EE", "#E8CDF4", "#FFE8D8"], ["#E6D8F6", "#BBA4DC", "#9078B8", "#64508C"], [
    [100, 330, 1590, 1820].map((x, i) => group([box(-100, -320 - (i % 2) * 60, 200, 330 + (i % 2) * 60, { corner: 14, color: [colors.saffron, colors.turquoise, colors.red, colors.blue][i], light: 10 }), [-50, 10].map((wx) => [-260, -160].map((wy) => box(wx, wy, 44, 56, { corner: 12, fill: "#FFF3C8" }))), box(-26, -66, 52, 70, { corner: 20, color: colors.wood, light: 4 })], { at: [x, 740] })),
  ]),
  lake: place(["#F7A8B8", "#FFD3C4", "#FFF0D4"], ["#F5D4DE", "#DDA4BC", "#B87698", "#814E74"], [
    box(-20, 640, 1960, 140, { fill: gradient(["#F9C4CC", "#C98BB4"]) }),
    [[260, 690], [700, 670], [1300, 700], [1660, 676]].map(([x, y]) => line(`M${x - 80} ${y}q40 -10 80 0t80 0`, 6, { color: "#FFF2EA", opacity: 0.7 })),
    [80, 200, 1740, 1860].map((x, i) => cypress(x, 700, 1.2 + (i % 2) * 0.3, { color: fourTones("#B97AA4", "#8C5488", "#653A6E", "#432850") })),
  ]),
  party: place(["#43317E", "#7A4BA6", "#E07FB0"], ["#8C6AD0", "#6849AE", "#4A3288", "#2E1F5E"], [
    Array.from({ length: 14 }, (_, i) => [line(`M${i * 148 - 20} ${150 + (i % 2) * 24}L${(i + 1) * 148 - 20} ${150 + ((i + 1) % 2) * 24}`, 4, { color: "#2E1F5E" }), shape("M-34 0H34L0 66Z", { color: [colors.red, colors.saffron, colors.turquoise, colors.green][i % 4], light: 4, at: [i * 148 + 54, 164] })]),
    [[260, 420], [1660, 400]].map(([x, y], i) => [line(`M${x} 0V${y - 100}`, 5, { color: "#C9B6F0" }), circle(x, y, 96, { color: fourTones("#FFFFFF", "#D9CFF6", "#A795DC", "#6E5CAE"), light: 12 }), Array.from({ length: 5 }, (_, row) => line(`M${x - 90} ${y - 60 + row * 30}H${x + 90}`, 3, { color: "#8C7AC8", opacity: 0.5 }))]),
    Array.from({ length: 40 }, (_, i) => shape(starOutline(0, 0, 7 + (i % 3) * 4), { fill: ["#FFE27A", "#FF9DC4", "#8FE8F0"][i % 3], opacity: 0.7, at: [(i * 283) % 1920, 240 + ((i * 113) % 430)] })),
  ]),
};
// Painted from back to front: the floor begins at 790 and covers the feet of the wall bars, which
// reach down to 800. The remainder x % 3 is 0, 1 and 2 for the three windows, so their clouds sit
// 0, 40 and 80 further right and don't look alike. The floor lines are 250 apart at the front but
// 200 at the wall, which gives depth: the first leans from -60 to 160, the last from 1940 to 1760,
// and the middle one is nearly upright.
pictures.hall = backdrop([
  box(0, 0, 1920, 1080, { fill: gradient(["#FFF3DC", "#FFE3BE", "#F9CFA6"]) }),
  [120, 700, 1280].map((x) => group([box(x, 90, 500, 330, { corner: 40, color: fourTones("#FFFFFF", "#FBF2E6", "#E2CDB8", "#A98C7C"), light: 8 }), box(x + 24, 114, 452, 282, { corner: 24, fill: gradient(["#8FD6F0", "#DDF5EE"]) }), cloud(x + 170 + (x % 3) * 40, 220, 0.5), hill([360, 330, 350, 330], 396, { color: leaves.fresh, left: x + 24, right: x + 476 }), box(x + 241, 114, 18, 282, { fill: "#FBF2E6" })])),
  [60, 1640].map((x) => [box(x, 470, 26, 330, { corner: 10, color: colors.wood, light: 4 }), box(x + 200, 470, 26, 330, { corner: 10, color: colors.wood, light: 4 }), [0, 1, 2, 3, 4, 5].map((i) => box(x + 10, 490 + i * 52, 206, 18, { corner: 9, color: colors.wood, light: 4 }))]),
  box(0, 790, 1920, 290, { fill: gradient(["#E9A86C", "#C77F50", "#9C5C42"]) }),
  box(0, 786, 1920, 9, { fill: "#FFF0D0", opacity: 0.8 }),
  Array.from({ length: 9 }, (_, i) => line(`M${i * 250 - 60} 1080L${i * 200 + 160} 795`, 4, { color: "#7C4638", opacity: 0.3 })),
  once([[430, 930, colors.turquoise], [1180, 950, colors.violet]].map(([x, y, color]) => ellipse(x, y, 330, 46, { color, light: 6 }))),
  once([[110, 948, 56, colors.red], [1700, 960, 74, colors.saffron]].map(([x, y, r, color]) => [contactShadow(x, y + r, r, 10), circle(x, y, r, { color, light: 12 }), line(`M${x - r + 8} ${y - 12}Q${x} ${y + 26} ${x + r - 8} ${y - 12}`, 7, { color: "#FFFFFF", opacity: 0.8 })])),
]);
// Each entry gives the key in pictures, the icon to draw and its size. Key and icon differ for the
// bird, drawn as a dove, and the train, drawn as a locomotive, so changing an icon leaves the key
// alone. The banner below copies the frog by its key.
for (const [name, picture, size] of [["owl", "owl", 260], ["frog", "frog", 260], ["bird", "dove", 250], ["elephant", "elephant", 330], ["train", "locomotive", 320], ["monkey", "monkey", 270]]) {
  pictures[name] = sprite(360, 360, [contactShadow(0, 150, 110, 13), icon(picture, 0, 10, size)]);
}
// Drawn by hand in the same 360 square as the animals above. The function stands further down,
// which works because function declarations are hoisted.
pictures.stork = sprite(360, 360, stork());
pictures["Gym-icon"] = prop("running-shoe", 150);
// Copies the frog and the hall, so both must be in pictures before this line runs.
pictures["Gym-banner"] = banner([copyOf(pictures.frog, 180, 270, 230), mascot(440, 386, 290, { face: "laughing", outfit: "Sport" })], { behind: copyOf(pictures.hall, 320, 176, 800) });
export default pictures;

/** White with black wing tips, on one red leg; it looks to the right. */
function stork() {
  const feathers = fourTones("#FFFFFF", "#F8F4FA", "#D9CFE2", "#9C8DB0");
  // Shapes take the whole set of tones, but a line takes a single one: the standing leg the base
  // tone, the lifted leg the deep one, so that it seems to lie further back.
  const red = fourTones("#FF9A6E", "#F0603C", "#C23A34", "#7E2434");
  const black = fourTones("#6A5F86", "#40365E", "#2A2244", "#1A1430");
  // Later parts cover earlier ones, and the order hides the joints. The legs start at 58 and 56,
  // inside the body, which reaches down to 74. The beak's root lies within the head's circle, so
  // the head must follow it, and the wing's black tip must follow the wing. Measured from the
  // middle, the bird spans -158 to 166 across and so stays within the 180 to either side; a longer
  // beak or tail has only a little room left.
  return [
    contactShadow(-14, 152, 84, 11),
    line("M-16 58V148M-16 148h26M-16 148l-20 4", 11, { color: red.base, light: 3 }),
    line("M-40 56L-66 92L-30 100", 11, { color: red.deep, light: 3 }),
    shape("M-66 16C-110 22 -146 46 -158 78C-118 80 -80 70 -46 48Z", { color: black, light: 6 }),
    shape("M20 20C34 -20 30 -62 44 -92L78 -82C66 -46 74 -4 48 40Z", { color: feathers, light: 8 }),
    ellipse(-18, 30, 78, 44, { color: feathers, light: 14 }),
    shape("M22 16C-20 -6 -70 4 -112 44C-82 66 -32 68 10 50Z", { color: feathers, light: 9 }),
    shape("M-44 42C-74 34 -104 40 -128 58C-96 72 -62 70 -34 58Z", { color: black, light: 5 }),
    shape("M84 -118L166 -88L82 -88Z", { color: red, light: 5 }),
    circle(62, -106, 36, { color: feathers, light: 10 }),
    circle(72, -112, 10, { fill: "#2E2448" }), circle(75, -115, 3.6, { fill: "#FFFFFF" }), ellipse(58, -92, 9, 6, { fill: "#FFB0A4", opacity: 0.8 }),
  ];
}

/** Sky, two hills and a floor with a round mat in the middle, where Zumi stands. */
function place(sky, ground, things) {
  // The four ground tones go from light to dark and become the arguments one by one, so their
  // order in each place matters. Hills and mat share them, which ties the mat to its place.
  const color = fourTones(...ground);
  // The far hills are fainter than the near one, which makes them recede. The things come before
  // the front hill, so it hides what reaches below its ridge at 770 to 790: the pond goes down to
  // 930, but only its upper part shows. The mat comes last and lies over everything. Its shadow is
  // 20 wider on each side and 10 lower, so a dark rim shows around the cream, and the two inner
  // ellipses make the rings.
  return backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(sky) }),
    hill([600, 520, 570, 500, 570, 530, 600], 960, { color, opacity: 0.55 }),
    hill([690, 650, 680, 640, 680, 660, 690], 1000, { color, opacity: 0.9 }),
    things,
    hill([790, 770, 780, 770, 780, 775, 790], 1080, { color }),
    ellipse(960, 980, 620, 84, { fill: color.edge, opacity: 0.25 }),
    ellipse(960, 970, 600, 78, { color: colors.cream, light: 6 }), ellipse(960, 968, 540, 64, { fill: color.base, opacity: 0.75 }), ellipse(960, 966, 330, 38, { fill: "#FFFFFF", opacity: 0.4 }),
  ]);
}
