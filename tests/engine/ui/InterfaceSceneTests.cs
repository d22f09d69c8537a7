/*
 * Builds a scene from text, fills a list with twelve copies of a template line, and checks where
 * everything lies and that a tap works. TestScenes supplies the scene, Play opens it, and Find and
 * Need reach its objects. Rounded evens out float noise in screen places.
 */
using Velundra.Tests.Kit;

namespace Velundra.Tests.Engine.Ui;

public class InterfaceSceneTests
{
    [Fact]
    public void A_scene_file_describes_a_list_whose_lines_are_copied_from_a_model()
    {
        using var scenes = new TestScenes("""
            Menu=<Object name="Canvas">
              <Canvas />
              <Object name="List">
                <Element anchor="FillLeft" pivot="0 0.5" width="400" margins="0 40" />
                <ScrollView content="Lines" />
                <Object name="Lines">
                  <Element anchor="FillTop" pivot="0.5 1" />
                  <Column spacing="10" fillAcross="true" />
                </Object>
              </Object>
              <Object name="Lamp" px="960 540">
                <Button />
              </Object>
              <Template name="Line">
                <Element height="120" />
                <ImageView color="#FFFFFF" />
                <Button click="Lamp.Push" />
                <Object name="Text">
                  <Element anchor="Fill" margins="20" />
                  <Label fontSize="40" />
                </Object>
              </Template>
            </Object>
            """);
        using var play = new Play("Menu");
        var lines = Find.Named("Lines")!;
        var model = Scenes.Active.Templates["Line"];
        for (var i = 1; i <= 12; i++)
        {
            model.Copy(lines).Child("Text")!.Need<Label>().Text = $"بازی {i}";
        }

        // Twelve lines of 120 with eleven gaps of 10 make 1550, and the width is the list's 400.
        Assert.Equal(new Vector2(400, 12 * 130 - 10), lines.Need<Element>().Size);
        // Margins of 20 on each side leave 360 of 400 and 80 of 120.
        Assert.Equal(new Vector2(360, 80), lines.Children[3].Child("Text")!.Need<Element>().Size);
        // Screen heights count from the bottom: the margin of 40 and half a line, 60, come off
        // 1080.
        Assert.Equal(new Vector2(200, 1080 - 40 - 60), Rounded(Camera.Main.ToScreen(lines.Children[0].Position)));
        Assert.Equal(Vector2.Zero, Find.Named("Lamp")!.Position);

        var isPushed = false;
        Find.Named("Lamp")!.Need<Button>().Clicked += () => isPushed = true;
        // The button sits on a copy, yet its click must still reach Lamp, which stands outside the
        // template.
        play.Tap(lines.Children[0]);
        Assert.True(isPushed);
    }

    private static Vector2 Rounded(Vector2 place) => new(MathF.Round(place.X), MathF.Round(place.Y));
}
