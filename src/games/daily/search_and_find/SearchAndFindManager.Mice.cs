namespace Velundra.Games.Daily.SearchAndFind;

/// <summary>What mice do when somebody searches their home: they sneeze, run off with their things, and hide from the cat.</summary>
public sealed partial class SearchAndFindManager
{
    /// <summary>After so many sneezes the dust is out of the house, and covers stay open: whoever only guesses gets there, too.</summary>
    private const int Dusty = 4;

    /// <summary>How long everybody has to do with a sneeze.</summary>
    private const float Sneezing = 1.6f;

    /// <summary>From the middle of a place to the wall beside it.</summary>
    private const float Beside = 0.88f;

    /// <summary>A thing that nobody looks for: a mouse sneezes in the dust, and all covers fall shut.</summary>
    public void Sneeze(SearchAndFindItem item)
    {
        wrong++;
        inAnimation = true;
        effectAudio?.PlayOneShot(wrongeClip);
        items.Remove(item);
        CallLater(item.BeTakenAway, Sneezing / 2);
        dust?.Position = item.Position;
        dust?.Play();
        var falling = wrong <= Dusty ? Find.All<Cover>().Where(cover => cover.IsOpen).ToList() : [];
        falling.ForEach(cover => cover.Shut());
        audio.Remark(falling.Count > 0 ? wrongeClipVoice : [Line("wrong2")]);
        Hint?.AddMistake();
        CallLater(() => inAnimation = false, Sneezing);
    }

    /// <summary>A mouse keeps its thing as long as it can: off to another floor.</summary>
    public void RunOff(SceneObject mouse)
    {
        inAnimation = true;
        // Whoever is to catch it has to see it.
        var refuge = Chance.Pick(places.FindAll(place => place.X + 2 * Beside < Camera.Main.HalfWidth && Vector2.Distance(place, mouse.Position) is > 3 and < 9));
        foreach (var part in mouse.GetBelow<SpriteRenderer>())
        {
            part.Order += 12;
        }
        effectAudio?.PlayOneShot(Content.Sound("search_and_find/squeak"));
        audio.Remark(Line("catch"));
        // Between two places, where its feet stand on the floor.
        mouse.JumpTo(refuge + new Vector2(Beside, 0), 1.2f, 0.7f, 3).Then(() => inAnimation = false);
    }

    private IEnumerator<Wait> HideFromCat()
    {
        audio.SayNext(Line("cat"));
        yield return Run(paw.Grope());
        inAnimation = false;
    }
}
