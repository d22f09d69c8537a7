// The garage's own quarter in the golden afternoon: workshops around the garage.
import { backdrop, box, colors, contactShadow, fourTones, glow, icon, line, onGround, sprite } from "#art";
import "../town/drawings.js";
import { garden, groundOf, hut, lawnAt, settle } from "../button_map/yard.js";

const size = [2700, 1300];
const middle = [1350, 720];
const brick = fourTones("#FFE7C8", "#FBC892", "#E09A63", "#9F6048");
/**
 * Must stand above the settle call, which runs tower() at once: the function is hoisted, but this
 * constant cannot be read before its line has run.
 */
const blue = colors.blue;
/**
 * The two numbers of a pair add up to an even one, as on the dark squares of a chessboard. The
 * order counts: the first six lawns get a path below, and the index plus 1 goes to garden, so new
 * lawns belong at the end.
 */
const lawns = [[0, 0], [-2, 0], [2, 0], [-1, -1], [1, -1], [-1, 1], [1, 1], [-3, -1], [3, -1], [-3, 1], [3, 1], [0, -2], [0, 2], [-2, -2], [2, -2], [-2, 2], [2, 2]];

/**
 * Each hut takes a lawn from the list above; [0, 0] and [1, 1] get none here.
 */
const { pictures, texts } = settle({
  from: "garage_place",
  file: "GarageHuts.xml",
  huts: [
    { name: "tower", lawn: [-1, 1], drawing: tower(), scene: "CarStacking" },
    { name: "keys", lawn: [1, -1], drawing: hut(brick, "key", { trim: colors.saffron }), scene: "KeysGame" },
    { name: "bins", lawn: [-1, -1], drawing: hut(brick, "recycling-symbol", { trim: colors.green }), scene: "TrashGame" },
    { name: "fuel", lawn: [-2, 0], drawing: hut(brick, "fuel-pump", { trim: colors.red }), scene: "OilChange" },
    { name: "wash", lawn: [2, 0], drawing: hut(brick, "bubbles", { trim: colors.turquoise }), scene: "CarSelectWorkshop" },
    { name: "bicycle", lawn: [-3, -1], drawing: hut(brick, "bicycle", { trim: colors.turquoise }), scene: "BikeRace", needs: "BikeRace" },
    { name: "tyres", lawn: [3, -1], drawing: hut(brick, "wheel", { trim: colors.violet }), scene: "TyreChange" },
    { name: "repair", lawn: [-3, 1], drawing: hut(brick, "hammer-and-wrench", { trim: colors.green }), scene: "RepairWorkshop" },
    { name: "roads", lawn: [3, 1], drawing: hut(brick, "vertical-traffic-light", { trim: colors.red }), scene: "CarCrossing", needs: "CarCrossing" },
  ],
});

pictures.ground = backdrop(
  [
    groundOf({ size, middle, lawns, things: lawns.flatMap((lawn, i) => garden(lawn, i + 1)), asphalt: ["#EBD2CF", "#D6B8C0", "#C09FB2"], paths: lawns.slice(0, 6).map((lawn) => [lawnAt(...lawn)[0] - 100, lawnAt(...lawn)[1] + 90, 70, 172]) }),
    box(0, 0, ...size, { fill: "#FFEBCB", blend: "multiply" }),
    glow(2300, -100, 1900, { color: "#FFD27A", strength: 0.5 }),
  ],
  { size, scale: 0.75 },
);
pictures.parking = sprite(620, 400, parking());

export { texts };
export default pictures;

/** Cars upon cars. */
function tower() {
  // The vehicles are set at -96, -208 and -320, each 20 narrower than the one before. The posts
  // end at -360, within the roof's -384 to -350, so no gap opens there.
  return [
    contactShadow(0, -8, 150, 22),
    box(-140, -40, 280, 44, { corner: 18, color: blue, light: 7 }),
    [["minibus", 0, 230], ["automobile", 1, 210], ["taxi", 2, 190]].map(([name, i, wide]) => icon(name, i % 2 ? 8 : -6, -96 - i * 112, wide)),
    line("M-122 -40V-360M122 -40V-360", 12, { color: "#F0B53C" }),
    box(-140, -384, 280, 34, { corner: 15, color: colors.saffron, light: 7 }),
  ];
}

/** Painted on the lawn for three cars. */
function parking() {
  // The lines at -200, -67, 67 and 198 part the width of 400 into three bays of 133, 134 and 131,
  // and stop 14 short of both ends.
  const [wide, deep] = [400, 300];
  return onGround([box(-wide / 2, -deep / 2, wide, deep, { corner: 26, fill: "#C9A9B6" }), [-200, -67, 67, 198].map((x) => box(x - 4, -deep / 2 + 14, 8, deep - 28, { corner: 4, fill: "#FFF8E6" }))]);
}
