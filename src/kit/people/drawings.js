// The people of the town: tools/art/src/people/cast.js tells who they are. Each
// is baked as NAME.json and a picture for each view, and a scene shows them with
// <Use template="Person" who="people/NAME" />.
import { people, person } from "#art";

export const texts = {};
const pictures = {};
for (const [name, who] of Object.entries(people)) {
  const { pictures: views, text } = person(who);
  for (const [view, picture] of Object.entries(views)) pictures[`${name}/${view}`] = picture;
  texts[`${name}.json`] = text;
}
export default pictures;
