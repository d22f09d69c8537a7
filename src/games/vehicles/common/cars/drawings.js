// The six cars as the app moves them: <Use template="Car" who="cars/fandogh" />.
//
// For workshops, as large as on a car of its natural size:
//
//   NAME-door -mirror -wheel    car.Has("door", false) takes one off, car.PlaceOf("door") tells where it sits
//   headlight tail-light bumper the same for all. Each of these has a dented twin: NAME-door-dented, bumper-dented.
//   The same for all is what they have inside:
//   steering-wheel horn
//
// Parts are twice as fine, for a car that fills the workshop: show them half as large.
import { sprite } from "#art";
import { car, cast, inside, partStill } from "./cast.js";

const scale = 2;

export const texts = {};
const pictures = {};
for (const name of Object.keys(cast)) {
  const { pictures: views, text } = car(name);
  pictures[`${name}/side`] = views.side;
  texts[`${name}.json`] = text;
  for (const [part, width, height] of [["door", 190, 200], ["mirror", 50, 60]]) {
    pictures[`${name}-${part}`] = sprite(width, height, partStill(name, part), { scale });
    pictures[`${name}-${part}-dented`] = sprite(width, height, partStill(name, part, { isDented: true }), { scale });
  }
  pictures[`${name}-wheel`] = sprite(170, 170, partStill(name, "wheel-back"), { scale });
}
pictures["nokhodi-wheel-front"] = sprite(110, 110, partStill("nokhodi", "wheel-front"), { scale });
for (const [part, width, height] of [["headlight", 50, 60], ["tail-light", 40, 50], ["bumper", 80, 50]]) {
  pictures[part] = sprite(width, height, partStill("limoo", part), { scale });
  pictures[`${part}-dented`] = sprite(width, height, partStill("limoo", part, { isDented: true }), { scale });
}

for (const [name, drawing] of Object.entries(inside)) pictures[name] = sprite(160, 190, drawing, { scale });

export default pictures;
