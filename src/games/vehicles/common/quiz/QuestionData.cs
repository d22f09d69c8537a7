namespace Velundra.Games.Vehicles.Common;

public enum QuestionType
{
    /// <summary>Count the stars, find their number.</summary>
    StarCount,

    /// <summary>Hear a colour, find its picture.</summary>
    ColorMatch,
}

/// <summary>One question of a race, as its scene lists it.</summary>
public sealed class QuestionData
{
    public QuestionType type = QuestionType.ColorMatch;

    /// <summary>The right number; of a colour, which of <see cref="choiceSprites"/> is right, from 0.</summary>
    public int correctAnswer;
    public int starCount = 3;

    /// <summary>The numbers on offer; without them those beside the right one.</summary>
    public List<int> customChoices = [];

    /// <summary>The colour's name, and the colour in which it is written.</summary>
    public string colorNamePersian = "";
    public Color textColor = new(1, 1, 1);
    public List<Picture> choiceSprites = [];
}
