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
  ellipse,
  fourTones,
  group,
  icon,
  mascot,
  prop,
  shape,
  sprite,
} from "#art";
import gun from "../../games/skill/gun/drawings.js";
import keys from "../../games/skill/keys/drawings.js";
import stacking from "../../games/vehicles/car_stacking/drawings.js";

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
      mascot(512, 376, 348, { outfit: "Chef", pose: "pointing" }),
      jelly(214, 322, 0.94),
    ],
    { color: colors.saffron },
  ),
  "JellyGame-icon": sprite(150, 150, jelly(-2, 52, 0.34)),
};

function floating(thing, x, y, size) {
  return [copyOf(thing, x, y, size * 0.66), copyOf(gun.bubble, x, y, size * 1.1)];
}

function jelly(x, ground, scale) {
  const berry = fourTones("#FFB0C4", "#FF6E93", "#E23A78", "#A8235F");
  const body = `M-128 -8C-132 -60 -116 -110 -96 -150C-84 -178 -58 -196 -30 -190
    C-14 -200 14 -200 30 -190C58 -196 84 -178 96 -150C116 -110 132 -60 128 -8
    Q110 14 84 2Q62 18 36 4Q0 20 -36 4Q-62 18 -84 2Q-110 14 -128 -8Z`;
  const plate = fourTones("#FFFFFF", "#F4F0FA", "#D6D2EA", "#9A92C0");
  const parts = [
    contactShadow(12, 34, 196, 18, { opacity: 0.4 }),
    ellipse(0, 16, 190, 36, { color: plate, light: 6 }),
    ellipse(0, 8, 150, 24, { fill: "#E3DDF2" }),
    shape(body, { color: berry, light: { depth: 16, rim: 0.8 } }),
    group(
      [
        icon("strawberry", -52, -66, 74, { turn: -14, opacity: 0.85 }),
        icon("kiwi-fruit", 44, -58, 72, { turn: 12, opacity: 0.85 }),
        icon("banana", 0, -130, 74, { opacity: 0.85 }),
        shape(body, { fill: berry.base, opacity: 0.3 }),
      ],
      { clip: body },
    ),
    ellipse(-64, -136, 12, 34, { fill: "#FFFFFF", opacity: 0.7, turn: 22 }),
    icon("cherries", 6, -214, 92),
  ];
  return group(parts, { at: [x, ground], scale });
}
