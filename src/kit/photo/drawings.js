// A photo's paper, with the tape that holds it.
import { box, colors, fourTones, sprite } from "#art";

const white = fourTones("#FFFFFF", "#F7F4FB", "#DCD8EC", "#A59CC4");

export default {
  paper: sprite(1220, 860, photoPaper()),
};

function photoPaper() {
  return [
    box(-560, -350, 1120, 700, { corner: 30, color: white, light: 5, shadow: 18 }),
    box(-70, -376, 140, 50, { corner: 10, color: colors.turquoise, light: 4, turn: 3 }),
  ];
}
