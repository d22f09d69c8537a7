using Velundra.Spare;
using Velundra.Tests.Kit;

namespace Velundra.Tests.Spare;

public sealed class LeftRTests : IDisposable
{
    private readonly TestScenes scenes = new(
        "Panel=<Object name=\"Loud\"><AudioSource /></Object><Object name=\"Soft\"><AudioSource volume=\"0.2\" /></Object>"
        + "<Object name=\"Ui\"><Canvas /><Object name=\"Panel\" active=\"false\"><Element size=\"800 400\" /><TouchArea />"
        + "<LeftR rectTransform=\"Strip\" x1=\"-100\" x2=\"100\" speed=\"100\" resumeDelay=\"1\" delet=\"Panel\" />"
        + "<Object name=\"Strip\"><Element /></Object></Object></Object>");

    private readonly Play play = new("Panel");

    public void Dispose()
    {
        play.Dispose();
        scenes.Dispose();
    }

    [Fact]
    public void The_close_button_beside_a_panel_works_every_time()
    {
        var strip = new SceneObject("Beside").Add<LeftR>();
        strip.delet = new SceneObject("Closed");
        for (var time = 0; time < 2; time++)
        {
            strip.delet.ActiveSelf = true;
            strip.deletobject();
            play.Run(0.6f);
            Assert.False(strip.delet.ActiveSelf);
        }
    }

    [Fact]
    public void The_strip_glides_after_a_touch_and_all_sounds_are_softer_meanwhile()
    {
        var panel = Find.First<LeftR>(inactive: true)!;
        panel.Object.ActiveSelf = true;
        Assert.Equal([0.5f, 0.2f], new[] { "Loud", "Soft" }.Select(name => Find.Named<AudioSource>(name)!.Volume));
        play.Run(2);
        Assert.Equal(0, panel.rectTransform.AnchoredPosition.X);
        play.Tap(Vector2.Zero);
        play.Run(2);
        Assert.Equal(-100, panel.rectTransform.AnchoredPosition.X, 15f);
        play.Run(1.7f);
        Assert.InRange(panel.rectTransform.AnchoredPosition.X, 0, 100);
        panel.deletobject();
        panel.deletobject();
        play.Run(0.6f);
        Assert.False(panel.Object.ActiveSelf);
        Assert.Equal(1, Find.Named<AudioSource>("Loud")!.Volume);
    }
}
