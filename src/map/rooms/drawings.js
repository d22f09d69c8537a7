// What all rooms of the town share: the light behind a gift, and the sign of the way in.
import { circle, gradient, group, prop, roundGradient, shape, sprite } from "#art";

const halo = roundGradient([
  [0, "#FFF6C0", 0.95],
  [0.4, "#FFE58A", 0.55],
  [1, "#FFE58A", 0],
]);
const ray = shape("M-16 0L-58 -440H58L16 0Z", { fill: gradient([[0, "#FFF3B0", 0], [1, "#FFF3B0", 1]]), opacity: 0.5 });

export default {
  sofa: prop("couch-and-lamp", 98),
  rays: sprite(900, 900, [Array.from({ length: 12 }, (_, i) => group(ray, { turn: i * 30 })), circle(0, 0, 330, { fill: halo })], { scale: 0.5, bleeds: true }),
};
