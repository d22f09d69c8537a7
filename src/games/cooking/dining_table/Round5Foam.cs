namespace Velundra.Games.Cooking.DiningTable;

/// <summary>Foam on a dish: it grows under the sponge, and water takes it down into the pool.</summary>
public sealed class Round5Foam : Component
{
    public float maxScale = 1;
    public float startScale = 0.2f;
    public float smoothGrowSpeed = 8;
    public Round5ManagerMizGhaza manager = null!;

    private float currentScale;
    private float targetScale;
    private bool beingCleaned;

    public bool IsFoamFilled { get; private set; }

    public void Grow(float amount) => targetScale = Math.Min(maxScale, targetScale + amount);

    public void CleanWithWater()
    {
        if (!beingCleaned)
        {
            beingCleaned = true;
            Run(MoveDownAndDelete());
        }
    }

    protected override void OnStart()
    {
        currentScale = targetScale = startScale;
        Object.LocalScale = new Vector2(startScale);
    }

    protected override void OnFrame()
    {
        if (IsFoamFilled || currentScale == targetScale)
        {
            return;
        }
        currentScale += (targetScale - currentScale) * Math.Min(1, Clock.Delta * smoothGrowSpeed);
        if (currentScale >= maxScale - 0.01f)
        {
            currentScale = maxScale;
            IsFoamFilled = true;
            manager.FoamReachedFullSize(this);
        }
        Object.LocalScale = new Vector2(currentScale);
    }

    private IEnumerator<Wait> MoveDownAndDelete()
    {
        Object.MoveBy(new Vector2(0, -2), 0.5f).Ease(Ease.InOutSine);
        Object.ScaleTo(0.3f, 0.5f).Ease(Ease.InOutSine);
        yield return Object.FadeTo(0, 0.5f).Ease(Ease.InOutSine);
        manager.FoamRinsed(this);
        Object.Destroy();
    }
}
