namespace Velundra.Games.Science.SpaceStation;

/// <summary>
/// The letters that float in the station. Among those of the word are strangers: whoever hugs one is whirled away laughing, and
/// the letter that was caught last slips out of the word again. So it pays to look at the gaps first.
/// </summary>
public sealed class LetterFlock : Component
{
    /// <summary>Of a room's places the nearest stay empty.</summary>
    private const int MostPlaces = 5;

    /// <summary>After so many vain shots the letters come closer, and after so many of any kind in a row, too: one fewer for who can't aim yet.</summary>
    private const int LettersDrift = 4, AllMissed = 5;

    /// <summary>So near, and yet a shot away.</summary>
    private const float Near = 2.4f;

    /// <summary>A stranger keeps so far from everybody, and what it needs to float there.</summary>
    private const float Shy = 1.8f, Room = 0.9f;

    /// <summary>So many strangers make a letter slip out again; after that the word stays as it is, and grows for everybody.</summary>
    private const int Slips = 3;

    /// <summary>With which it whirls him off.</summary>
    private const float Whirl = 20;

    public SpaceStation_Manager game = null!;
    public SpaceStation_Voice voice = null!;
    public SlingshotLauncher playerLauncher = null!;
    public DynamicWordFrame wordFrame = null!;
    public SceneObject letterCardPrefab = null!;
    public SoundClip? letterCollectSfx;
    public SoundClip? wordCompleteSfx;
    public SoundClip? laugh;

    /// <summary>Where strangers may float.</summary>
    public Vector2 from = new(-6.4f, -3.2f), to = new(6.8f, 1.6f);

    private readonly List<WorldLetterCard> spawnedCards = [];
    private readonly List<WorldLetterCard> strangers = [];
    private readonly List<WorldLetterCard> caught = [];
    private string word = "";
    private int missed;

    /// <summary>Letters of the word that can be caught now.</summary>
    public IEnumerable<WorldLetterCard> OpenLetters => spawnedCards.Where(card => card.Exists() && card.IsOpen);

    /// <summary>Strangers as well: who doesn't look at the word can't tell them apart.</summary>
    public IEnumerable<WorldLetterCard> OpenCards => OpenLetters.Concat(strangers.Where(card => card.Exists() && card.IsOpen));

    /// <summary>A letter is on its way home.</summary>
    public bool IsCatching => spawnedCards.Exists(card => card.Exists() && card.IsCollected);

    /// <summary>Strangers that he has hugged.</summary>
    [NotInScene]
    public int StrangersMet { get; private set; }

    /// <summary>The nearest one to which the way is free, or else the nearest.</summary>
    public static WorldLetterCard? FindClosestLetter(IEnumerable<WorldLetterCard> cards, Vector2 from) =>
        cards.MinBy(card => Vector2.Distance(card.Position, from) + (Course.IsFree(from, card.Position) ? 0 : 100));

    public WorldLetterCard? FindClosestLetter() => FindClosestLetter(OpenLetters, playerLauncher.Position);

    /// <summary>Each letter jumps to a place of its own; some of these are easy, some are not.</summary>
    public void Scatter(string text, IEnumerable<SceneObject> spawnPoints, int strangerCount)
    {
        word = text;
        spawnedCards.Clear();
        caught.Clear();
        // Not right before his nose.
        var places = spawnPoints.Select(place => place.Position).OrderByDescending(place => Vector2.Distance(place, playerLauncher.Position))
            .Take(Math.Max(word.Length, MostPlaces)).ToList();
        places.Shuffle();
        for (var i = 0; i < word.Length; i++)
        {
            spawnedCards.Add(Launch(word[i], i, places[i % places.Count], i * 0.1f));
        }
        foreach (var stranger in strangers.Where(stranger => stranger.Exists()))
        {
            stranger.Object.Destroy();
        }
        strangers.Clear();
        foreach (var letter in Deck.Draw("SpaceStation.strangers", [.. Alphabet.Letters.Where(letter => !word.Contains(letter.Sign) && !(letter.Sign == 'ا' && word.Contains('آ')))], strangerCount))
        {
            if (PlaceForStranger() is { } place)
            {
                strangers.Add(Launch(letter.Sign, -1, place, word.Length * 0.1f));
            }
        }
    }

    public void CollectLetter(WorldLetterCard card)
    {
        if (wordFrame.GetSlot(card.TargetSlotIndex) is not { } slot)
        {
            return;
        }
        var bounced = playerLauncher.HasBounced;
        playerLauncher.DampenVelocity(0.35f, 0.2f);
        playerLauncher.Succeed();
        missed = 0;
        HandTutorial.Here?.Succeed();
        voice.SayLetter(card.Letter);
        voice.zumi.Clap();
        GameSounds.Effects?.PlayOneShot(caught.Count == word.Length - 1 ? wordCompleteSfx : letterCollectSfx);
        caught.Add(card);
        card.FlyToSlot(slot.Object, () =>
        {
            slot.Fill(true);
            game.OnLetterArrived(bounced);
        });
    }

    /// <summary>That letter isn't in the word.</summary>
    public void MeetStranger(WorldLetterCard card)
    {
        StrangersMet++;
        HandTutorial.Here?.CountWrong();
        GameSounds.Effects?.PlayOneShot(laugh);
        playerLauncher.Whirl(playerLauncher.Position - card.Position, Whirl);
        voice.SayLetter(card.Letter);
        voice.SayStranger();
        card.Laugh();
        if (StrangersMet <= Slips)
        {
            LoseLetter(card.Position);
        }
    }

    /// <summary>A shot that met nobody.</summary>
    /// <param name="times">That were aimed, in a row.</param>
    public void MissLetter(int times)
    {
        var from = playerLauncher.Position;
        if (FindClosestLetter() is not { } letter)
        {
            return;
        }
        if (++missed % (playerLauncher.CantAim ? AllMissed - 1 : AllMissed) == 0 || (times >= LettersDrift && !Course.IsFree(from, letter.Position)))
        {
            letter.DriftTo(Around(from).Where(place => Course.IsFree(from, place)).DefaultIfEmpty(from).MinBy(place => Vector2.Distance(place, letter.Position)));
        }
        if (times == 2 && Course.To(from, letter.Position, 9).Bounces)
        {
            voice.SayCorner(() => playerLauncher.IsDragging);
        }
        else
        {
            voice.SayMissed();
        }
    }

    private static IEnumerable<Vector2> Around(Vector2 place) =>
        Enumerable.Range(0, 16).Select(i => place + Near * new Vector2(MathF.Cos(i * MathF.Tau / 16), MathF.Sin(i * MathF.Tau / 16)));

    private WorldLetterCard Launch(char letter, int slot, Vector2 place, float delay)
    {
        var card = letterCardPrefab.Copy(null, wordFrame.GetSlot(Math.Max(0, slot))!.Position).Need<WorldLetterCard>();
        card.Setup(this, letter, slot);
        card.LaunchToWorld(place, delay);
        return card;
    }

    /// <summary>The letter that came home last laughs along, and out it is.</summary>
    private void LoseLetter(Vector2 by)
    {
        if (caught.Count == 0 || IsCatching)
        {
            return;
        }
        var slot = caught[^1].TargetSlotIndex;
        caught.RemoveAt(caught.Count - 1);
        game.OnLetterLost(slot);
        var place = Around(by).Where(place => IsRoomAt(place) && Course.IsFree(by, place)).DefaultIfEmpty(by).MaxBy(place => Vector2.Distance(place, playerLauncher.Position));
        spawnedCards.Add(Launch(word[slot], slot, place, 0));
    }

    /// <summary>Somewhere in the free air, apart from all others.</summary>
    private Vector2? PlaceForStranger()
    {
        var others = spawnedCards.Concat(strangers).Select(card => card.Goal).Append(playerLauncher.Position).ToList();
        var places = new List<Vector2>();
        for (var x = from.X; x <= to.X; x += 0.6f)
        {
            for (var y = from.Y; y <= to.Y; y += 0.6f)
            {
                var place = new Vector2(x, y);
                if (others.TrueForAll(other => Vector2.Distance(other, place) > Shy) && IsRoomAt(place))
                {
                    places.Add(place);
                }
            }
        }
        return places.Count == 0 ? null : Chance.Pick(places);
    }

    private bool IsRoomAt(Vector2 place) =>
        place.X >= from.X && place.X <= to.X && place.Y >= from.Y && place.Y <= to.Y && Physics.InCircle(place, Room, Layers.Mask(Course.Solid)).Count == 0;
}
