namespace Velundra.Gallery;

/// <summary>Fills a list with rows of pictured cards; it can keep the list moving, to see how fast it draws.</summary>
public sealed class ManyCards : Component
{
    public ScrollView list = null!;
    public SceneObject row = null!;
    public SceneObject card = null!;
    public Picture[] pictures = [];
    public string[] names = [];
    public int rows = 50;
    public int cards = 8;

    /// <summary>Pixels a second; 0 leaves the list to the finger.</summary>
    public float speed;

    protected override void OnStart()
    {
        for (var i = 0; i < rows; i++)
        {
            var content = row.Copy(list.Content!.Object).Need<ScrollView>().Content!;
            for (var j = 0; j < cards; j++)
            {
                var one = card.Copy(content.Object);
                var index = i * 3 + j;
                one.Child("Picture")!.Need<ImageView>().Picture = pictures[index % pictures.Length];
                one.Child("Name")!.Need<Label>().Text = names[index % names.Length];
            }
        }
    }

    protected override void OnFrame()
    {
        if (speed != 0)
        {
            speed = list.VerticalPosition switch { >= 1 => Math.Abs(speed), <= 0 => -Math.Abs(speed), _ => speed };
            list.Velocity = new Vector2(0, speed);
        }
    }
}
