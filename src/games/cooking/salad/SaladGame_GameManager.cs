namespace Velundra.Games.Cooking.Salad;

/// <summary>
/// The child makes a salad: washes, peels and cuts vegetables, adds what it likes, stirs, chooses a bowl, fills it, draws
/// with sauce and decorates.
/// </summary>
public sealed class SaladGame_GameManager : StepHost;
