namespace Velundra.Games.Art.Runner;

/// <summary>A puddle that holds on to shoes.</summary>
public sealed class ZumiRunnerMud : Component
{
    protected override void OnContactEnter(Collider other) => Wet(other, true);

    protected override void OnContactLeave(Collider other) => Wet(other, false);

    private static void Wet(Collider other, bool isIn)
    {
        if (other.Object.Get<ZumiRunnerController>() is { } zumi)
        {
            zumi.inMud = isIn;
            if (isIn)
            {
                zumi.ms.Chat("mud");
            }
        }
    }
}
