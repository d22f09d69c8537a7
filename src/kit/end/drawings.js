// Where the child chooses what comes next.
//
//   evening          the whole view: a calm violet meadow under the first stars
//   near-hill        its nearest hill, for whoever stands behind it
import { backdrop, circle, cloud, glow, gradient, group, hill, piece, shape, starOutline, boxOutline } from "#art";

const far = { light: { depth: 16, shade: 0.18, rim: 0.2 } };
const near = hill([930, 862, 900, 872, 940], 1140, { ...far, fill: "#5F5596" });

export default {
  evening: backdrop([
    shape(boxOutline(-10, -10, 1940, 1100), { fill: gradient(["#6E5FB0", "#9A86CF", "#D7A9CF", "#F3C3B4"]) }),
    group(glow(0, 0, 620, { color: "#FFE3B0", strength: 0.75 }), { at: [960, 720] }),
    ...sparks(),
    cloud(260, 300, 0.9, { opacity: 0.32 }),
    cloud(1650, 220, 1.05, { opacity: 0.3 }),
    cloud(1180, 130, 0.55, { opacity: 0.22 }),
    hill([760, 700, 770, 690, 745], 1140, { ...far, fill: "#9484C6" }),
    hill([860, 800, 822, 770, 850], 1140, { ...far, fill: "#7A6DB0" }),
    near,
  ]),
  "near-hill": piece([0, 820, 1920, 260], near, { bleeds: true }),
};

function sparks() {
  const places = [
    [120, 90, 9], [420, 150, 6], [610, 70, 8], [820, 190, 5], [1010, 60, 7], [1380, 110, 8],
    [1490, 330, 5], [1830, 90, 9], [1790, 400, 5], [90, 480, 5], [520, 330, 5], [1290, 260, 6],
  ];
  return places.flatMap(([x, y, size]) => [
    group(glow(0, 0, size * 4, { color: "#FFF3C8", strength: 0.6 }), { at: [x, y] }),
    shape(starOutline(0, 0, size), { fill: "#FFF6D8", at: [x, y] }),
  ]);
}
