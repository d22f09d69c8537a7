// The six cars as the app moves them: <Use template="Car" who="cars/fandogh" />. Beside each stand the mud and the dents that
// workshops take off it, and the parts that they put on.
import { sprite } from "#art";
import { car, cast, dentsOn, mudOn, partStill } from "./cast.js";

export const texts = {};
const pictures = {};
for (const name of Object.keys(cast)) {
  const { pictures: views, text } = car(name);
  pictures[`${name}/side`] = views.side;
  texts[`${name}.json`] = text;
  pictures[`${name}-mud`] = sprite(480, 260, mudOn(name));
  pictures[`${name}-dents`] = sprite(480, 240, dentsOn(name));
  pictures[`${name}-door`] = sprite(190, 200, partStill(name, "door"));
}

export default pictures;
