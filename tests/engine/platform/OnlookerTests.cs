namespace Velundra.Tests.Engine.Platform;

public class OnlookerTests
{
    [Fact]
    public void Every_second_picture_is_spared_until_the_next_touch_or_key()
    {
        using var play = new Play();
        var onlooker = new Onlooker();
        play.Touch();
        Assert.Equal(200, PicturesIn(200));
        play.Run(3);
        Assert.InRange(PicturesIn(200), 100, 101);
        play.Touch();
        Assert.Equal(200, PicturesIn(200));
        play.Run(3);
        onlooker.Stir();
        Assert.Equal(200, PicturesIn(200));

        int PicturesIn(int frames)
        {
            var shown = 0;
            for (; frames > 0; frames--)
            {
                play.Run(1 / 60f);
                if (!onlooker.CanSpare())
                {
                    onlooker.Show();
                    shown++;
                }
            }
            return shown;
        }
    }
}
