namespace Velundra.Kit;

/// <summary>
/// Asks a server for a game's newest version. A child doesn't wait for a slow answer: it is kept for the next time, also when
/// the scene has changed meanwhile.
/// </summary>
public sealed class VersionQuestion : Component
{
    private const string OfferedKeyPrefix = "AssetBundleOffered_";

    private GamePurchaseData data = null!;

    public bool IsAnswered { get; private set; }

    /// <summary>The newest version that any answer has named; null where none has.</summary>
    public static int? Offered(string bundle) => Store.Has(OfferedKeyPrefix + bundle) ? Store.Int(OfferedKeyPrefix + bundle) : null;

    public static VersionQuestion Ask(GamePurchaseData data, float patience)
    {
        var question = new SceneObject("VersionQuestion").Add<VersionQuestion>();
        question.data = data;
        Scenes.Keep(question.Object);
        question.Run(question.Wait(patience));
        return question;
    }

    private IEnumerator<Wait> Wait(float patience)
    {
        var answer = Web.Get(data.VersionAddress, patience, owner: this);
        yield return Engine.Wait.On(answer);
        if (VersionResponse.VersionIn(answer) is { } version)
        {
            Store.Set(OfferedKeyPrefix + data.sceneBundleName, version);
        }
        IsAnswered = true;
        Object.Destroy();
    }
}
