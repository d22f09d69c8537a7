// What is on the tabs of the cinema; its hall is in src/ui/film.
import { icon, sprite } from "#art";

export default {
  songs: sprite(120, 120, icon("musical-notes", 0, 0, 104)),
  counting: sprite(120, 120, icon("abacus", 0, 0, 104)),
  tales: sprite(120, 120, icon("open-book", 0, 0, 104)),
  making: sprite(120, 120, icon("baguette-bread", 0, 0, 104)),
  sleep: sprite(120, 120, icon("crescent-moon", 0, 0, 104)),
};
