namespace Velundra.Games.Cooking.Salad;

/// <summary>The salad game's voices and effects.</summary>
public sealed class SaladGame_AudioManager : VoiceLineBank;
