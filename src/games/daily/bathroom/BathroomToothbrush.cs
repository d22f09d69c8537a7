namespace Velundra.Games.Daily.Bathroom;

/// <summary>The toothbrush. Zumi shows his teeth, and his head goes along with every stroke.</summary>
public sealed class BathroomToothbrush : FoamTool
{
    /// <summary>How fast the head follows the brush, and comes back.</summary>
    public float headMovementSmoothness = 16;
    public float headMovementReturnSmoothness = 5;

    private Vector2 headPos;
    private Vector2 head;

    protected override string Wrong => "brush-ear";

    protected override Vector2 Rub(double time) => new((float)Math.Cos(time * 11) * 0.6f, (float)Math.Sin(time * 22) * 0.14f);

    protected override void PickUp() => GameSounds.Effects?.PlayOneShot(ms.toothbrushPickup);

    protected override void PutDown() => ms.dialogue.Hush();

    protected override void Rubbed()
    {
        headPos += new Vector2(Math.Clamp(Velocity.X, -14, 14) * 1.1f, Math.Clamp(Velocity.Y, -14, 14) * -0.8f);
        ms.dialogue.Hum(ms.aeeeeClip);
    }

    protected override void OnLateFrame()
    {
        headPos -= headPos * FrameConsistentSmoothnes.Smoothness(headMovementReturnSmoothness);
        head += (headPos - head) * FrameConsistentSmoothnes.Smoothness(headMovementSmoothness);
        var joint = ms.zumi.Need<Puppet>().Joint("head");
        (joint.MoreX, joint.MoreY) = (head.X, head.Y);
    }
}
