// The people of the town, one line each; README.md tells what may be said of
// them. A game's own people stand in its drawings.js and are drawn by person().
export const people = {
  baby: { is: "toddler", skin: "rose", hair: "tuft", hairColor: "chestnut", wears: ["overalls", "sky", "saffron"], legs: "sky", shoes: "white" },
  girl: { is: "child", hair: "bunches", hairColor: "brown", bow: "red", wears: ["dress", "saffron", "white"], shoes: "red" },
  boy: { is: "child", skin: "olive", hair: "tuft", wears: ["striped", "turquoise", "white"], legs: "denim", shoes: "red" },
  sister: { is: "pupil", skin: "rose", hair: "ponytail", hairColor: "chestnut", bow: "turquoise", wears: ["heart", "lilac", "red"], legs: "navy", shoes: "pink" },
  brother: { is: "pupil", hair: "curls", hairColor: "black", wears: ["jumper", "orange", "cream"], legs: "green", shoes: "blue" },
  mother: { is: "woman", skin: "rose", hairColor: "brown", scarf: "turquoise", wears: ["manteau", "red", "gold"], legs: "navy", shoes: "black" },
  father: { is: "man", hair: "short", beard: "short", wears: ["shirt", "green"], legs: "sand", shoes: "brown" },
  grandmother: { is: "grandmother", skin: "rose", hairColor: "white", scarf: "lilac", glasses: "violet", wears: ["gown", "violet", "pink"], shoes: "plum" },
  grandfather: { is: "grandfather", hair: "wreath", hairColor: "white", beard: "moustache", glasses: "brown", wears: ["waistcoat", "brown", "white"], legs: "grey", shoes: "black" },
  police: { is: "woman", skin: "honey", scarf: "navy", hat: ["police", "navy"], wears: ["uniform", "sky", "navy"], legs: "navy", shoes: "black" },
  fireman: { is: "man", skin: "olive", hair: "short", beard: "moustache", hat: ["fire", "red"], wears: ["fireCoat", "navy"], legs: "navy", shoes: "black", boots: true },
  baker: { is: "man", skin: "honey", hair: "short", hairColor: "brown", beard: "moustache", hat: ["baker"], wears: ["chefCoat", "white", "red"], legs: "grey", shoes: "brown", holds: ["baguette-bread", 210, 40, 30, -40] },
  doctor: { is: "woman", skin: "olive", scarf: "mint", wears: ["doctorCoat", "white", "mint"], legs: "turquoise", shoes: "white" },
  teacher: { is: "woman", skin: "honey", hairColor: "chestnut", scarf: "pink", glasses: "red", wears: ["manteau", "blue", "pink"], legs: "black", shoes: "red", holds: ["green-book", 130, 14, 24, 10] },
  farmer: { is: "man", skin: "brown", hair: "short", beard: "full", hat: ["straw", "red"], wears: ["overalls", "denim", "red"], legs: "denim", shoes: "green", boots: true },
  shopkeeper: { is: "grandfather", skin: "honey", hair: "short", hairColor: "grey", beard: "moustache", hat: ["flat", "brown"], wears: ["apron", "saffron", "green"], legs: "brown", shoes: "black" },
  aunt: { is: "woman", skin: "olive", hairColor: "black", scarf: "saffron", wears: ["gown", "green", "saffron"], shoes: "gold" },
  uncle: { is: "man", skin: "rose", hair: "curls", hairColor: "chestnut", glasses: "blue", wears: ["jumper", "blue", "white"], legs: "grey", shoes: "orange" },
  neighbour: { is: "grandmother", skin: "honey", hairColor: "grey", chador: "sky", wears: ["gown", "pink", "white"], shoes: "brown" },
};
