// The yard of the police station in the blue hour: lamps are lit, and around the station stand the houses in which one helps.
import { backdrop, box, circle, colors, contactShadow, ellipse, fourTones, glow, group, icon, line, onScreen, prop, sprite } from "#art";
import "../town/drawings.js";
import { garden, groundOf, hut, lawnAt, settle } from "../button_map/yard.js";

const size = [2700, 1300];
const middle = [1350, 720];
const white = fourTones("#F8FBFF", "#DCE9FB", "#AFC2E8", "#7A8CC8");
const evening = "#B4B0F0";
/**
 * The order counts: the first six, the middle and the five lawns with huts, get a path below, and
 * those at even indexes get a lamp.
 */
const lawns = [[0, 0], [-2, 0], [2, 0], [-1, -1], [1, -1], [-1, 1], [1, 1], [-3, -1], [3, -1], [-3, 1], [3, 1], [0, -2], [0, 2], [-2, -2], [2, -2], [-2, 2], [2, 2]];

/**
 * The pictures that come back are added to further down and exported together with the huts.
 */
const { pictures, texts } = settle({
  from: "police_place",
  file: "PoliceHuts.xml",
  tint: "#D2CEFF",
  huts: [
    { name: "bubbles", lawn: [-1, -1], drawing: hut(white, "bubbles", { trim: colors.turquoise }), scene: "Gun" },
    { name: "telephone", lawn: [1, -1], drawing: hut(white, "telephone", { trim: colors.red }), scene: "PhoneGame" },
    { name: "raccoon", lawn: [-2, 0], drawing: hut(white, "raccoon", { trim: colors.violet }), scene: "prisonGame" },
    { name: "city", lawn: [2, 0], drawing: hut(white, "world-map", { trim: colors.green }), scene: "mapGame" },
    { name: "help", lawn: [-1, 1], drawing: hut(white, "stethoscope", { trim: colors.red }), scene: "firstAidGame" },
  ],
});

// Later entries lie on top. The evening colour is multiplied over the ground first, so the lamps
// and the pad after it are not darkened by it.
pictures.ground = backdrop(
  [
    groundOf({ size, middle, lawns, things: lawns.flatMap((lawn, i) => garden(lawn, i)), asphalt: ["#C9CCF0", "#AEB4E4", "#979FD8"], paths: lawns.slice(0, 6).map((lawn) => [lawnAt(...lawn)[0] - 100, lawnAt(...lawn)[1] + 90, 70, 172]) }),
    box(0, 0, ...size, { fill: evening, blend: "multiply" }),
    lawns.map((lawn, i) => {
      // The lamp in each second garden.
      const [x, y] = lawnAt(...lawn);
      // The result is an offset from the middle of the yard, so middle is added wherever it is
      // used.
      const [left, top] = onScreen(x - 190, y + 196);
      return i % 2 === 0 && [glow(middle[0] + left, middle[1] + top - 110, 120, { color: "#FFE9A0", strength: 0.95 }), ellipse(middle[0] + left, middle[1] + top, 130, 60, { fill: "#FFE9A0", opacity: 0.26, blur: 22 })];
    }),
    pad(),
  ],
  { size, scale: 0.75 },
);
pictures.helicopter = sprite(430, 420, [contactShadow(0, 132, 150, 20), icon("helicopter", 0, -20, 340)]);
pictures.siren = prop("police-car-light", 92);
pictures["blue-light"] = sprite(500, 500, glow(0, 0, 240, { color: "#6FA8FF", strength: 1 }), { scale: 0.5 });

export { texts };
export default pictures;

/** Where the helicopter stands. */
function pad() {
  // Lawn [1, 1] has no hut, which leaves it free for the pad.
  const [x, y] = onScreen(...lawnAt(1, 1));
  const at = [middle[0] + x, middle[1] + y];
  // Everything is drawn around the pad's own centre and moved into place by at. The eight lamps
  // stand 45 degrees apart on a flattened circle: number 0 at (212, -4), number 2 at (0, 124).
  return group([ellipse(0, 0, 236, 144, { fill: "#8C93CC" }), ellipse(0, -4, 230, 140, { fill: "#C8CDF4" }), ellipse(0, -4, 196, 118, { fill: "#7F88CC" }), line("M-52 -44V40M52 -44V40M-52 -2H52", 22, { color: "#F2F3FF" }), [0, 1, 2, 3, 4, 5, 6, 7].map((i) => circle(212 * Math.cos((i * Math.PI) / 4), -4 + 128 * Math.sin((i * Math.PI) / 4), 8, { fill: "#FFE27A" }))], { at });
}
