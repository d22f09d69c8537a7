using Velundra.Kit;

namespace Velundra.Tests.Kit.Alphabets;

public sealed class AlphabetTests
{
    [Fact]
    public void EachLetterAndWordCanBeSeenAndHeard()
    {
        Assert.Equal("ابپتثجچحخدذرزژسشصضطظعغفقکگلمنوهی", string.Concat(Alphabet.Letters.Select(letter => letter.Sign)));
        Assert.All(Alphabet.Letters, letter =>
        {
            Assert.True(Content.HasSound($"alphabet/letter-{letter.Name}"));
            Assert.Equal(3, letter.Things.Count(thing => thing.Text[0] == letter.Sign));
        });
        Assert.All(Alphabet.Words, word =>
        {
            Assert.True(Content.HasPicture($"alphabet/{word.Name}") && Content.HasSound($"alphabet/{word.Name}"), word.Text);
            // What is spelled consists of letters with a name, without blanks and joiners.
            Assert.True(word.Level == 0 || word.Text.All(sign => Alphabet.Letter(sign) is not null));
        });
    }
}
