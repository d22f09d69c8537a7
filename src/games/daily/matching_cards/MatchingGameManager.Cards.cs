namespace Velundra.Games.Daily.MatchingCards;

/// <summary>What a scene tells of its neighbours and its streets.</summary>
public sealed partial class MatchingGameManager
{
    /// <summary>A neighbour.</summary>
    public sealed class Card
    {
        /// <summary>Written, for whoever reads along.</summary>
        public string name = "";
        public Picture? icon;

        /// <summary>Says who it is, and what is played.</summary>
        public SoundClip? clip;

        /// <summary>This one's part in the tune.</summary>
        public SoundClip plays = null!;

        /// <summary>The child's play from which on this one may come.</summary>
        public int from = 1;
    }

    /// <summary>A street.</summary>
    public sealed class MatchingLevel
    {
        public string name = "";

        /// <summary>How many streets must have been large ones before this one's event happens.</summary>
        public int eventDiffLevel;

        /// <summary>Happens from the third play on.</summary>
        public Operation? nextLEvent;

        /// <summary>Windows for whoever made fewer wrong pairs than <see cref="difficultyBar"/> in the street before.</summary>
        public int numberOfCardsHighDiff;
        public int numberOfCardsLowDiff;
        public int difficultyBar;
        public bool isLast;
    }
}
