using Velundra.App;

namespace Velundra.Hub;

/// <summary>All stars that the child owns, as many as fit.</summary>
public sealed class Jar : Component
{
    private const int Most = 14;

    protected override void OnCreate() =>
        Need<SpriteRenderer>().Picture = Content.Picture($"hub/jar-stars-{Math.Clamp(Store.Int(ReturnProtocol.Coins), 0, Most)}");
}
