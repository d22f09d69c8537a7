namespace Velundra.Games.Daily.Bathroom;

/// <summary>The sponge tickles. It gives way to every stroke, and bubbles rise from the tub.</summary>
public sealed class ZumiBathroomSponge : FoamTool
{
    /// <summary>How fast it becomes itself again.</summary>
    public float stiffnessRreturn = 9;

    public SceneObject blowingBubbles = null!;
    public List<SceneObject> blowingBubblesPlaces = [];

    protected override string Wrong => "sponge-mouth";

    protected override void PickUp() => GameSounds.Effects?.PlayOneShot(ms.itemPickupClip);

    protected override void PutDown() => ms.dialogue.Hush();

    protected override void Rubbed() => ms.dialogue.Hum(ms.spongetickleClip);

    protected override void OnStart() => Run(BlowBubbles());

    protected override void OnLateFrame()
    {
        var speed = Math.Min(Velocity.Length(), 20);
        var lean = speed < 0.8f ? 0 : Math.Clamp(-Velocity.X * 2.2f, -24, 24);
        Object.Angle += (lean - Object.Angle) * FrameConsistentSmoothnes.Smoothness(stiffnessRreturn);
        Object.LocalScale = new Vector2(1 + speed * 0.006f, 1 - speed * 0.009f);
    }

    private IEnumerator<Wait> BlowBubbles()
    {
        while (true)
        {
            var bubble = blowingBubbles.Copy(null, Chance.Pick(blowingBubblesPlaces).Position);
            var size = Chance.Range(0.35f, 0.6f) * 1.6f;
            bubble.ScaleTo(size, 0.7f).From(new Vector2(0.05f)).Ease(Ease.OutBack);
            bubble.MoveBy(new Vector2(Chance.Range(-1.5f, 1.5f), 10), Chance.Range(6f, 9f)).Ease(Ease.InOutSine).Then(() => bubble.Destroy());
            yield return Wait.Seconds(Chance.Range(1, 4));
        }
    }
}
