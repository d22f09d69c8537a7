namespace Velundra.Wardrobe;

/// <summary>Says what there is to do where clothes are, shows it to who hesitates, and knows the ways out.</summary>
public sealed class DressingRoom : Component, INaturalStop
{
    private const float HandComes = 3;

    private readonly Patience patience = new(9);
    private OutfitType? offered;
    private SceneObject? pointed;

    public AudioSource voice = null!;
    public SoundClip[] hello = [];

    /// <summary>Said when Zumi has something on that the stars are enough for.</summary>
    public SoundClip? like;
    public FittingRoom fittingRoom = null!;

    /// <summary>Where a touch buys what he has on.</summary>
    public SceneObject sign = null!;
    public SceneObject rail = null!;

    /// <summary>A gift comes before everything else.</summary>
    public DayPresent? present;

    public bool IsUnderWay => present?.Next is not null;

    private bool CanBuy => fittingRoom is { Tried: not null, shine.ActiveSelf: true };

    private SceneObject? Next =>
        present?.Next ?? (CanBuy ? sign : rail.Children.FirstOrDefault(clothes => clothes.ActiveSelf && !IsWorn(clothes)));

    /// <summary>Home.</summary>
    public void Leave()
    {
        StarloomAnalytics.TrackGameExited();
        ReturnProtocol.LoadSavedScene();
    }

    public void GoTo(string scene) => Scenes.Load(scene);

    protected override void OnStart()
    {
        voice.Play(Deck.Draw(hello));
        CallLater(ShowNext, HandComes);
    }

    protected override void OnFrame()
    {
        if (Next is var next && next != pointed)
        {
            // The hand helps who drums, too, and never taps where the price or the box was.
            pointed = next;
            HandTutorial.Here?.Point(next);
        }
        if (fittingRoom.Tried != offered)
        {
            offered = fittingRoom.Tried;
            // Whoever has just bought something watches the stars fly, and touches nothing meanwhile.
            CancelCalls(ShowNext);
            if (CanBuy)
            {
                voice.SayWhenQuiet(like, () => fittingRoom.Tried is null);
                CallLater(ShowNext, HandComes);
            }
        }
        if (patience.IsOver())
        {
            voice.Play(CanBuy ? like : Deck.Draw(hello));
            ShowNext();
        }
    }

    private void ShowNext()
    {
        if (Next is { } next)
        {
            HandTutorial.Here?.Show(next);
        }
    }

    /// <summary>Whoever followed the hand there would see nothing change.</summary>
    private bool IsWorn(SceneObject clothes) =>
        clothes.Name.EndsWith(fittingRoom.puppet.Outfit is { Length: > 0 } worn ? worn : nameof(OutfitType.Default), StringComparison.Ordinal);
}
