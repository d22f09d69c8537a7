// What makes a pickup a tow truck.
//
//   crane            260 × 300   on the truck's bed; its arm ends at the upper left corner
import { box, circle, fourTones, line, sprite } from "#art";

const sodium = fourTones("#FFE08A", "#FFA63A", "#DD7423", "#8C441E");
const steel = fourTones("#FFFFFF", "#DAD6E8", "#A6A0C0", "#6A6288");

export default {
  crane: sprite(280, 320, [
    box(22, 44, 96, 92, { corner: 14, color: sodium, light: 7 }),
    line("M74 60L-92 -118", 30, { color: sodium.base, light: 6 }),
    line("M74 96L-20 -42", 14, { color: steel.base, light: 4 }),
    circle(-94, -120, 25, { color: steel, light: 5 }),
    circle(-94, -120, 8, { fill: steel.edge }),
    circle(74, 74, 20, { color: steel, light: 4 }),
  ]),
};
