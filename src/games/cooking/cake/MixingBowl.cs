using Velundra.Games.Cooking.Common.Products;

namespace Velundra.Games.Cooking.Cake;

/// <summary>The bowl with its batter. It sneezes at what no cake wants.</summary>
public sealed class MixingBowl : Component
{
    private const float Full = 0.92f;

    /// <summary>Takes the ingredients.</summary>
    public DropPlace dish = null!;
    public Liquid rawCake = null!;

    /// <summary>Of the batter before there is fruit in it.</summary>
    public Color plain = new(1, 0.96f, 0.85f);
    public SoundClip? sneeze;
    public ParticleSystem? flourCloud;

    /// <summary>So much of an ingredient has run into it.</summary>
    public void Fill(float share)
    {
        rawCake.Level = Math.Min(Full, rawCake.Level + 0.15f * share);
        rawCake.Splash(0.08f * share);
    }

    public void Dye(Color batter)
    {
        var before = rawCake.Color;
        this.Change(before, batter, 0.6f, color => rawCake.Color = color);
    }

    public void Sneeze() => Run(Hiccups.Have(dish, 4, () =>
    {
        GameSounds.Effects?.PlayOneShot(sneeze);
        Object.Hop(0.05f);
        rawCake.Splash(1.2f);
        flourCloud?.Play();
    }));

    protected override void OnStart() => (rawCake.Level, rawCake.Color) = (0, plain);
}
