/*
 * Lets a local server give one prepared answer, fetches it through Web and checks what Read makes
 * of the text.
 */
using Velundra.StandIn;

namespace Velundra.Tests.Services;

public sealed class AnswersTests : IDisposable
{
    private readonly Server server = new();
    private readonly Play play = new();

    public void Dispose()
    {
        play.Dispose();
        server.Dispose();
    }

    /// <summary>The last one would take the time of fifty frames to read.</summary>
    [Theory]
    [InlineData("""{"word":"yes"}""", 0, "yes")]
    [InlineData("""{"word":["yes"]}""", 0, null)]
    [InlineData("""{"word":"yes"}""", 6_000_000, null)]
    public void What_makes_no_sense_or_never_ends_is_no_answer(string text, int blanks, string? word)
    {
        // Blanks after the closing brace are still valid JSON, so in the last case it's the length
        // alone that makes Read give null.
        server.Add("/word", _ => Answer.Text(text + new string(' ', blanks)));
        var call = Web.Get(server.Address + "/word");
        Eventually.True(() => call.IsDone);
        // The call itself succeeds in each case; only the reading turns an answer down.
        Assert.True(call.Ok);
        Assert.Equal(word, call.Read(json => json.Word("word")));
    }
}
