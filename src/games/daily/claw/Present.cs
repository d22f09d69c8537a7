namespace Velundra.Games.Daily.Claw;

/// <summary>Something for the midnight post, and who waits for it.</summary>
/// <param name="Id">Its picture is thing-ID, its sound shake-ID, its spoken name ID.</param>
/// <param name="Who">The face on the stamp, stamp-WHO; it asks with ask-WHO or lets the child guess with guess-WHO.</param>
/// <param name="Name">For whoever reads along.</param>
/// <param name="Shakes">How often its parcel moves while it sounds, so that eyes can tell it as well as ears.</param>
/// <param name="Swing">How far, in degrees.</param>
/// <param name="Alike">What sounds nearly the same.</param>
public sealed record Present(string Id, string Who, string Name, int Shakes, float Swing, string? Alike = null)
{
    private static readonly Present[] All =
    [
        new("rattle", "baby", "جقجقه", 12, 7, "seeds"),
        new("honey", "bear", "عسل", 2, 16),
        new("ice", "snowman", "یخ", 4, 13, "sugar"),
        new("squeaky-ball", "dog", "توپ جیرجیری", 3, 20),
        new("seeds", "sparrow", "ارزن", 10, 5, "rattle"),
        new("sugar", "horse", "قند", 6, 9, "ice"),
        new("nails", "carpenter", "میخ", 9, 8, "bicycle-bell"),
        new("bicycle-bell", "cyclist", "زنگ دوچرخه", 2, 11, "nails"),
        new("needles", "grandmother", "میل بافتنی", 3, 7, "spoons"),
        new("spoons", "cook", "قاشق‌ها", 5, 15, "needles"),
        new("pencils", "pupil", "مدادرنگی", 8, 14),
        new("clock", "rooster", "ساعت زنگ‌دار", 13, 5),
    ];

    public Picture Picture => Content.Picture($"claw/thing-{Id}");

    public SoundClip Sound => Content.Sound($"claw/shake-{Id}");

    public SoundClip Spoken => Content.Sound($"claw/{Id}");

    /// <summary>Those of one play, none alike unless that is wanted: then exactly two are.</summary>
    public static List<Present> Choose(int count, bool withAlike)
    {
        var chosen = new List<Present>();
        while (chosen.Count < count)
        {
            var next = All[Deck.Draw("Claw.presents", All.Length, card => Fits(All[card]))];
            chosen.Add(next);
            if (withAlike && chosen.Count == 1)
            {
                chosen.Add(All.First(other => other.Id == next.Alike));
            }
        }
        return chosen;

        bool Fits(Present present) => !chosen.Contains(present)
            && (withAlike && chosen.Count == 0 ? present.Alike is not null : !chosen.Exists(other => other.Id == present.Alike));
    }
}
