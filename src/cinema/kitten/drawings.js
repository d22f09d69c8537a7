// A cold evening and a warm barn: plum snow outside, amber light inside, and room for one more.
import {
  backdrop, banner, box, circle, colors, contactShadow, copyOf, ellipse, fourTones, glow, gradient, group, hill, icon, line, mascot, prop, shape, sprite, tree,
} from "#art";

const snow = fourTones("#F4EEFF", "#D6CBF4", "#A99BD6", "#6F61A4");
const dusk = fourTones("#9C8AD0", "#75649F", "#544680", "#372C5C");
const timber = fourTones("#C98E66", "#96603F", "#6C4036", "#44282C");
const hay = fourTones("#FFE9A0", "#F2C65C", "#CE933C", "#8E5E2E");

const pictures = {
  village: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#2A2458", "#5B4690", "#B478A8", "#F2B09C"]) }),
    Array.from({ length: 50 }, (_, i) => circle((i * 397) % 1920, (i * 173) % 380, 1.6 + (i % 3), { fill: "#FFF3D6", opacity: 0.5 })),
    hill([640, 560, 620, 540, 610, 570, 640], 1000, { color: dusk }),
    [240, 900, 1040, 1760].map((x, i) => tree(x, 720 - (i % 2) * 16, 1 + (i % 2) * 0.3, { color: snow })),
    hill([760, 740, 760, 730, 750, 740, 760], 1080, { color: fourTones("#E6DCFA", "#BFB1E6", "#9484C6", "#5F5196") }),
    hut(560, 860, 1, colors.red), hut(1420, 860, 1.35, colors.violet),
    hill([900, 880, 890, 880, 888, 880, 900], 1080, { color: snow }),
  ]),
  barn: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#5A3440", "#7C4A40", "#9C6244"]) }),
    Array.from({ length: 13 }, (_, i) => box(i * 150 + 4, 0, 142, 800, { corner: 8, color: timber, light: 5, opacity: 0.75 })),
    box(0, 120, 1920, 46, { color: timber, light: 6, shadow: 10 }),
    box(1320, 230, 300, 280, { corner: 26, color: timber, light: 8, shadow: 12 }), group([box(1346, 256, 248, 228, { fill: gradient(["#2A2458", "#8C6AB0"]) }), Array.from({ length: 16 }, (_, i) => circle(1356 + ((i * 67) % 230), 264 + ((i * 47) % 210), 5, { fill: "#FFFFFF", opacity: 0.9 }))]), box(1462, 256, 16, 228, { color: timber, light: 3 }),
    glow(560, 360, 900, { color: "#FFC46A", strength: 0.95 }), line("M560 0V250", 6, { color: "#3A2430" }), shape("M-50 -40H50L64 50H-64Z", { fill: gradient(["#FFFBE0", "#FFD070"]), light: 6, at: [560, 300] }), box(496, 246, 128, 18, { corner: 8, color: timber, light: 3 }),
    box(0, 790, 1920, 290, { fill: gradient(["#B9774A", "#7C4A38"]) }),
    ellipse(960, 940, 820, 130, { color: hay, light: 14 }),
    Array.from({ length: 80 }, (_, i) => line(`M${200 + ((i * 191) % 1520)} ${860 + ((i * 37) % 170)}l${30 + (i % 5) * 8} ${-12 + (i % 7) * 4}`, 6, { color: i % 2 ? "#FFF0B4" : "#C08A38", opacity: 0.7 })),
    [[110, 780, 250], [1800, 800, 280]].map(([x, y, w]) => group([box(-w / 2, -150, w, 210, { corner: 26, color: hay, light: 10 }), line(`M${-w / 4} -150V60M${w / 4} -150V60`, 10, { color: colors.red.base })], { at: [x, y] })),
  ]),
  feather: sprite(150, 90, [icon("feather", 0, 0, 86)]),
  wool: sprite(170, 130, [[[-40, 8, 34], [0, -10, 42], [40, 8, 34], [0, 22, 36]].map(([x, y, r]) => circle(x, y, r, { color: fourTones("#FFFFFF", "#F7F1E6", "#DACDBE", "#9C8A84"), light: 7 }))]),
  flake: sprite(40, 40, [circle(0, 0, 12, { fill: "#FFFFFF", opacity: 0.95 })]),
  z: sprite(80, 80, [line("M-18 -20H18L-18 20H18", 11, { color: "#FFF0D0" })]),
};
pictures.icon = prop("cat", 150);
pictures.banner = banner([mascot(500, 384, 250, { outfit: "Sleep" }), icon("cat", 230, 290, 190)], { behind: copyOf(pictures.village, 320, 176, 800) });
export default pictures;

function hut(x, ground, size, color) {
  return group([
    contactShadow(0, 4, 170, 14), box(-130, -190, 260, 194, { corner: 12, color: timber, light: 9 }),
    shape("M-178 -176L0 -318L178 -176Q0 -150 -178 -176Z", { color, light: 9 }), shape("M-184 -178L0 -330L184 -178Q150 -150 120 -190Q80 -170 50 -226Q0 -210 -40 -230Q-80 -170 -120 -190Q-150 -150 -184 -178Z", { color: snow, light: 8 }),
    shape("M-46 4V-84A46 46 0 0 1 46 -84V4Z", { fill: gradient(["#FFE9A0", "#F7A04C"]), light: 4 }), glow(0, -50, 150, { color: "#FFC46A", strength: 0.7 }),
  ], { at: [x, ground], scale: size });
}
