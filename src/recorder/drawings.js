// Where one shouts and something answers: a green gorge with a waterfall, and a meadow in its middle for the one who listens.
import {
  backdrop, banner, box, bush, circle, circleOutline, cloud, colors, contactShadow, copyOf, ellipse, fourTones, glow, gradient, group, hill, icon, leaves, line, mascot, prop, shape, sprite, tree,
} from "#art";

const rock = fourTones("#D8DCC8", "#A9B49E", "#78897C", "#4E5F5E");
const moss = fourTones("#D9EE8A", "#A2C95A", "#6B9A4C", "#456D49");

const pictures = {
  gorge: backdrop([
    box(0, 0, 1920, 1080, { fill: gradient(["#9CDDE6", "#D9F3DE", "#FFFBE0"]) }),
    cloud(960, 150, 0.8), cloud(620, 240, 0.5),
    shape("M500 900L640 430L760 330L900 420L1040 300L1200 400L1330 520L1420 900Z", { color: fourTones("#C9E2DC", "#A3C8C8", "#7DA7B0", "#55808E"), light: 14 }),
    // The water falls beside the one who listens.
    shape("M632 450Q680 420 730 440L756 840H612Z", { fill: gradient(["#FFFFFF", "#BDEBF2", "#7CCBE0"]) }),
    [642, 672, 707].map((x) => line(`M${x} 452Q${x - 6} 640 ${x} 830`, 5, { color: "#FFFFFF", opacity: 0.8 })),
    ellipse(684, 838, 130, 30, { fill: "#FFFFFF", opacity: 0.75, blur: 8 }),
    shape("M-20 80Q240 120 330 300T420 620Q440 800 560 900H-20Z", { color: rock, light: 24 }),
    shape("M1940 60Q1690 120 1590 310T1500 620Q1480 800 1360 900H1940Z", { color: rock, light: 24 }),
    [[60, 250, 240], [170, 470, 260], [250, 700, 250]].map(([x, y, w]) => shape(`M${x - 80} ${y}q${w / 2} -50 ${w} 0q-40 46 -${w / 2} 30t-${w / 2} -30Z`, { color: moss, light: 7 })),
    [[1700, 240, 240], [1600, 470, 260], [1530, 700, 250]].map(([x, y, w]) => shape(`M${x - 30} ${y}q${w / 2} -50 ${w} 0q-40 46 -${w / 2} 30t-${w / 2} -30Z`, { color: moss, light: 7 })),
    [[130, 250, 0.9], [1800, 240, 1], [260, 470, 0.7], [1700, 470, 0.7]].map(([x, y, size]) => tree(x, y, size, { color: leaves.lime })),
    hill([880, 850, 840, 830, 840, 850, 880], 1080, { color: moss }),
    [[140, 960], [420, 1010], [1500, 1010], [1790, 960]].map(([x, y], i) => bush(x, y, 1 + (i % 2) * 0.3, { flowers: i % 2 ? "#FFFFFF" : "#FFD0E0" })),
    ellipse(960, 1010, 330, 44, { fill: "#456D49", opacity: 0.3 }),
  ]),
  mouse: sprite(130, 130, icon("mouse-face", 0, 0, 112)),
  mountain: sprite(130, 130, icon("mountain", 0, 0, 112)),
  robot: sprite(130, 130, icon("robot", 0, 0, 112)),
  bear: sprite(130, 130, icon("bear", 0, 0, 112)),
  microphone: sprite(260, 300, [icon("studio-microphone", 0, 0, 230)]),
  wave: sprite(96, 34, line("M-36 5.6A232 232 0 0 1 36 5.6", 12, { color: "#FFFFFF", opacity: 0.8 })),
};
pictures.icon = prop("studio-microphone", 150);
pictures.banner = banner([copyOf(pictures.microphone, 190, 260, 190), mascot(430, 386, 290, { face: "laughing" })], { behind: copyOf(pictures.gorge, 320, 120, 1000) });
export default pictures;
