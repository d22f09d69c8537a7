namespace Velundra.Games.Cooking.Pizza;

/// <summary>The pizza game's voices and effects.</summary>
public sealed class PizzaGame_AudioManager : VoiceLineBank
{
    /// <summary>Only every other topping gets a remark. What to do with the finished pizza is said in any case.</summary>
    protected override bool MaySpeak(string line) =>
        line == "PlacePizza" || ((line != "DesignPizza" || Chance.OneIn(2)) && base.MaySpeak(line));
}
