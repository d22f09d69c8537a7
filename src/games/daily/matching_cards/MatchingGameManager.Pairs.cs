/*
 * Judges the windows a child opens, two at a time. A touched card runs the routine that Judge
 * picks: the first window waits in selectedCard, the second leads to Pair or WrongPair. Their
 * counts decide when the street changes, how large the next one is and the final score.
 */
using Velundra.Ui;

namespace Velundra.Games.Daily.MatchingCards;

/// <summary>Two open windows: a pair plays on, others shut again.</summary>
public sealed partial class MatchingGameManager
{
    public bool HasPendingWrongCards => pendingWrongCards.Count > 0;

    /// <summary>A window has been opened: the first of a pair waits, the second is compared with it.</summary>
    public IEnumerator<Wait> Judge(MatchingCard card)
    {
        if (selectedCard is not { } first)
        {
            selectedCard = card;
            selectedCards = 1;
            // With Patience at 2, the partner hops after two wrong pairs in a row, and after four
            // the hint shows it too.
            if (vain >= Patience)
            {
                var partner = InPlay.First(twin => twin != card && twin.matchingIndex == card.matchingIndex).Object;
                partner.Hop();
                if (vain >= 2 * Patience)
                {
                    Hint?.Show(partner);
                }
            }
            return ObjectIdentfier.ShowObjectNameAndDissapear(card.cardName, revealedDuration);
        }
        selectedCard = null;
        return first.matchingIndex == card.matchingIndex ? Pair(first, card) : WrongPair(first, card);
    }

    /// <summary>A wrong pair shuts at once.</summary>
    public void HidePendingWrongCards()
    {
        foreach (var card in pendingWrongCards)
        {
            // WrongPair runs on the second card; a touch during its delay must stop it here, or it
            // would later clear the new selection.
            card.StopAll();
            card.Shut();
        }
        if (HasPendingWrongCards)
        {
            effectAudio.PlayOneShot(sneeze);
        }
        pendingWrongCards.Clear();
        selectedCard = null;
        selectedCards = 0;
        selectIsForbidden = false;
    }

    private IEnumerator<Wait> Pair(MatchingCard first, MatchingCard second)
    {
        selectIsForbidden = true;
        selectedCards = 0;
        found++;
        vain = 0;
        currentSuccessfulAttempts++;
        effectAudio.PlayOneShot(bravo);
        audio.SayNext(second.nameClip);
        first.BeFound();
        second.BeFound();
        zumi?.Do("Conduct");
        yield return Wait.Seconds(Enjoy);
        first.inAnimation = second.inAnimation = false;
        // When a street's last pair has made OnFrame start NextLevel, initializing is true and the
        // lock stays.
        selectIsForbidden = initializing;
    }

    private IEnumerator<Wait> WrongPair(MatchingCard first, MatchingCard second)
    {
        selectIsForbidden = true;
        selectedCards = 2;
        // Kept across streets for the score: 9 found and 3 missed give 75.
        missed++;
        vain++;
        currentUnsuccessfulAttempts++;
        audio.Remark(wrongeClips);
        pendingWrongCards.AddRange([first, second]);
        yield return Wait.Seconds(wrongPairHideDelay);
        HidePendingWrongCards();
    }
}
