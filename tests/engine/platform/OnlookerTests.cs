namespace Velundra.Tests.Engine.Platform;

public class OnlookerTests
{
    [Fact]
    public void Every_second_picture_is_spared_until_the_next_touch()
    {
        var onlooker = new Onlooker();
        onlooker.Stir(1000);
        Assert.Equal(200, PicturesIn(1001, 200));
        Assert.InRange(PicturesIn(1400, 200), 100, 101);
        onlooker.Stir(1600);
        Assert.Equal(200, PicturesIn(1600, 200));

        int PicturesIn(int first, int frames)
        {
            var shown = 0;
            for (var frame = first; frame < first + frames; frame++)
            {
                if (!onlooker.CanSpare(frame))
                {
                    onlooker.Show(frame);
                    shown++;
                }
            }
            return shown;
        }
    }
}
