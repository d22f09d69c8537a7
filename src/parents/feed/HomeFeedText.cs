namespace Velundra.Parents.Feed;

/// <summary>
/// The makers' daily news for parents, in one text: four lists, each behind an "@". What stands before the first one says
/// nothing, and whatever is missing is empty.
/// </summary>
public sealed record HomeFeedText(IReadOnlyList<string[]?> Stories, IReadOnlyList<string[]?> Messages, IReadOnlyList<string[]?> Pages, IReadOnlyList<string[]?> Articles)
{
    /// <summary>Nobody reads more in a day.</summary>
    private const int Most = 60;

    /// <summary>Whatever it was, news it is not.</summary>
    public bool IsEmpty => !Stories.Concat(Messages).Concat(Articles).Any(PipeRecordList.IsReadable);

    public static HomeFeedText Read(string text)
    {
        var sections = PipeRecordList.IsForeign(text) ? [] : text.Split('@', 6);
        return new(Section(1), Section(2), Section(3), Section(4));

        IReadOnlyList<string[]?> Section(int place) => place < sections.Length ? [.. PipeRecordList.Read(sections[place]).Take(Most)] : [];
    }
}
