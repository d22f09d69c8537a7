// The town's and the farm's animals, drawn in tools/art/src/animals.js. A scene
// shows them with <Use template="Animal" who="animals/NAME" />.
import { animal, animalNames } from "#art";

export const texts = {};
const pictures = {};
for (const name of animalNames) {
  const { pictures: views, text } = animal(name);
  pictures[`${name}/side`] = views.side;
  texts[`${name}.json`] = text;
}
export default pictures;
