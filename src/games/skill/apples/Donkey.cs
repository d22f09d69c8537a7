namespace Velundra.Games.Skill.Apples;

/// <summary>Waits patiently, is glad of apples, and sneezes when there are too many.</summary>
public sealed class Donkey : Component
{
    public SpriteRenderer face = null!;
    public Picture? calm;
    public Picture? sneezing;

    /// <summary>Flies from the basket to the tree when it sneezes.</summary>
    public SceneObject? shot;
    public SceneObject? tree;

    public SoundClip? voice;
    public SoundClip? sneeze;

    public void Thank() => Need<Animator>().Trigger("Thank");

    public void Bray()
    {
        GameSounds.Effects?.PlayOneShot(voice);
        Thank();
    }

    public void Sneeze() => Need<Animator>().Trigger("Sneeze");

    /// <summary>The sneeze itself: the topmost apple hits the tree.</summary>
    public void Blow()
    {
        face.Picture = sneezing;
        CallLater(() => face.Picture = calm, 0.7f);
        GameSounds.Effects?.PlayOneShot(sneeze);
        if (shot is null || tree is null)
        {
            return;
        }
        shot.ActiveSelf = true;
        shot.TurnBy(720, 0.5f);
        shot.JumpTo(tree.Position + new Vector2(1.6f, 0.6f), 1, 0.45f).Then(() =>
        {
            shot.ActiveSelf = false;
            tree.PunchTurn(2.5f, 1, 7);
        });
    }
}
