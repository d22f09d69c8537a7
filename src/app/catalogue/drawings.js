// What the catalogue shows of each game, film and book. NAME is its scene.
//
//   NAME         640 × 400   banner, its corners already round
//   NAME-icon    150 × 150   the thing on the kit's round tile
//
// A banner is made of the game's own pictures: copyOf(picture, x, y, width).
import {
  banner,
  colors,
  contactShadow,
  copyOf,
  icon,
  mascot,
  prop,
  sprite,
} from "#art";
import gun from "../../games/skill/gun/drawings.js";
import jelly from "../../games/cooking/jelly/drawings.js";
import keys from "../../games/skill/keys/drawings.js";
import stacking from "../../games/vehicles/car_stacking/drawings.js";

/**
 * GamePurchaseData looks up banner and icon by the scene's name, so a key must change together
 * with the scene and its line in games.tsv; Catalogue.Problems reports a picture that is missing.
 * The lists may be nested, as floating and the fruit of JellyGame hand in arrays of their own.
 * That fruit is placed by index, because kiwi-slice comes twice: orange-slice has index 1 and
 * lands at 232, 226, turned by 40. Another slice needs an entry in the names and in both lists of
 * positions.
 */
export default {
  KeysGame: banner(
    [
      copyOf(keys["chest-saffron-open"], 190, 240, 420),
      mascot(536, 376, 330, { pose: "pointing" }),
      copyOf(keys["key-saffron"], 424, 272, 160, { turn: 10 }),
    ],
    { behind: copyOf(keys.workshop, 330, 84, 1180) },
  ),
  "KeysGame-icon": prop("old-key", 150),

  Gun: banner(
    [
      floating(gun.teddy, 300, 118, 150),
      floating(gun.umbrella, 462, 76, 112),
      floating(gun.ball, 566, 196, 104),
      copyOf(gun.car, 446, 306, 330),
      copyOf(gun.wheel, 366, 365, 62),
      copyOf(gun.wheel, 530, 365, 62),
      mascot(150, 384, 350, { outfit: "Police", pose: "waving" }),
    ],
    { behind: copyOf(gun.town, 560, 92, 1180) },
  ),
  "Gun-icon": prop("police-car-light", 150),

  CarStacking: banner(
    [
      contactShadow(212, 376, 120, 12),
      copyOf(stacking.bus, 206, 330, 240),
      copyOf(stacking.police, 216, 240, 240, { turn: -3 }),
      copyOf(stacking["ice-cream"], 204, 150, 240, { turn: 3 }),
      copyOf(stacking.mini, 212, 62, 232, { turn: -5 }),
      mascot(478, 376, 320, { outfit: "Orange", pose: "jumping" }),
    ],
    { color: colors.violet },
  ),
  "CarStacking-icon": sprite(150, 150, [
    copyOf(stacking.taxi, 0, 32, 170),
    copyOf(stacking.mini, 0, -34, 170),
  ]),

  JellyGame: banner(
    [
      copyOf(jelly.stand, 226, 322, 440),
      copyOf(jelly["plate-light"], 232, 252, 356, { opacity: 0.6 }),
      copyOf(jelly["jelly-red"], 226, 150, 290),
      ["kiwi-slice", "orange-slice", "strawberry-slice", "blueberry-slice", "kiwi-slice"].map((name, i) =>
        copyOf(jelly[name], [150, 232, 300, 192, 268][i], [218, 226, 214, 150, 142][i], 82, { opacity: 0.85, turn: i * 40 }),
      ),
      mascot(512, 376, 336, { outfit: "Chef", pose: "pointing" }),
    ],
    { behind: copyOf(jelly.kitchen, 330, 170, 900) },
  ),
  "JellyGame-icon": sprite(150, 150, [
    copyOf(jelly["jelly-red"], 0, 4, 150),
    copyOf(jelly["kiwi-slice"], -24, 28, 46),
    copyOf(jelly["orange-slice"], 26, 26, 46),
  ]),
};

/**
 * Puts a thing and a bubble on the same centre, both scaled from one size: 150 gives a thing 99
 * wide in a bubble of 165, so the bubble keeps its margin at every size. As a function declaration
 * it is hoisted, which lets the export above call it while the module loads.
 */
function floating(thing, x, y, size) {
  return [copyOf(thing, x, y, size * 0.66), copyOf(gun.bubble, x, y, size * 1.1)];
}
