// The six cars as the app moves them: <Use template="Car" who="cars/fandogh" />.
//
// For workshops, as large as on a car of its natural size:
//
//   NAME-mud NAME-dents      lie over the car, their middle 110 above its ground; the face stays free
//   NAME-door -door-dented -mirror -wheel    car.Has("door", false) takes one off, car.PlaceOf("door") tells where it sits
//   headlight bumper         the same for all; so is what they have inside:
//   steering-wheel wiper horn seat
import { sprite } from "#art";
import { car, cast, dentsOn, inside, mudOn, partStill } from "./cast.js";

export const texts = {};
const pictures = {};
for (const name of Object.keys(cast)) {
  const { pictures: views, text } = car(name);
  pictures[`${name}/side`] = views.side;
  texts[`${name}.json`] = text;
  pictures[`${name}-mud`] = sprite(480, 260, mudOn(name));
  pictures[`${name}-dents`] = sprite(480, 240, dentsOn(name));
  pictures[`${name}-door`] = sprite(190, 200, partStill(name, "door"));
  pictures[`${name}-door-dented`] = sprite(190, 200, partStill(name, "door", { isDented: true }));
  pictures[`${name}-mirror`] = sprite(50, 60, partStill(name, "mirror"));
  pictures[`${name}-wheel`] = sprite(170, 170, partStill(name, "wheel-back"));
}
pictures["nokhodi-wheel-front"] = sprite(110, 110, partStill("nokhodi", "wheel-front"));

// The same for all.
pictures.headlight = sprite(50, 60, partStill("limoo", "headlight"));
pictures.bumper = sprite(80, 50, partStill("limoo", "bumper"));
for (const [name, drawing] of Object.entries(inside)) pictures[name] = sprite(160, 190, drawing);

export default pictures;
