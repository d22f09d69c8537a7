using Velundra.Kit;

namespace Velundra.Tests.Kit;

public sealed class OutfitTests : IDisposable
{
    private readonly TestScenes scenes = new("HeCooks=<Use template=\"Zumi\" outfit=\"Chef\" />", "Anywhere=<Use template=\"Zumi\" />");

    public void Dispose() => scenes.Dispose();

    [Fact]
    public void Zumi_comes_in_what_the_child_chose_unless_his_scene_dresses_him()
    {
        using var play = new Play();
        Store.Set("Selected_Character_Outfit", "sleep");
        play.Open("Anywhere");
        Assert.Equal("Sleep", Find.First<Puppet>()!.Outfit);
        play.Open("HeCooks");
        Assert.Equal("Chef", Find.First<Puppet>()!.Outfit);
        Store.Set("Selected_Character_Outfit", "77");
        play.Open("Anywhere");
        Assert.Equal("", Find.First<Puppet>()!.Outfit);
    }

    [Fact]
    public void All_outfits_are_drawn_for_every_side()
    {
        using var play = new Play("Anywhere");
        var puppet = Find.First<Puppet>()!;
        var warnings = new List<string>();
        Action<LogLevel, string> listen = (_, text) => warnings.Add(text);
        Log.Written += listen;
        using var surface = SKSurface.Create(new SKImageInfo(192, 108));
        foreach (var outfit in Enum.GetValues<OutfitType>())
        {
            puppet.Need<CharacterOutfitSwapper>().ApplyOutfit(outfit);
            foreach (var view in new[] { "front", "three-quarter", "side", "three-quarter-back", "back" })
            {
                puppet.View = view;
                Game.Frame();
                Game.Draw(surface.Canvas, 192, 108);
            }
        }
        Log.Written -= listen;
        Assert.Empty(warnings);
    }

    [Fact]
    public void Hats_come_and_go_with_their_outfits()
    {
        using var play = new Play("Anywhere");
        var swapper = Find.First<CharacterOutfitSwapper>()!;
        SceneObject cap = new("Cap"), whistle = new("Whistle"), ball = new("Ball"), scarf = new("Scarf");
        swapper.outfits =
        [
            new() { outfitType = OutfitType.Police, hatObject = cap, accessoryObjects = [whistle] },
            new() { outfitType = OutfitType.Sport, accessoryObjects = [whistle, ball] },
            new() { outfitType = OutfitType.Default },
        ];
        swapper.defaultExtraObjects = [scarf];
        foreach (var (outfit, seen) in new[]
        {
            (OutfitType.Police, "Cap Whistle"), (OutfitType.Sport, "Whistle Ball"), (OutfitType.Chef, ""), (OutfitType.Default, "Scarf"),
        })
        {
            swapper.ApplyOutfit(outfit);
            Assert.Equal(seen, string.Join(' ', new[] { cap, whistle, ball, scarf }.Where(thing => thing.ActiveSelf).Select(thing => thing.Name)));
        }
    }

    [Theory]
    [InlineData("Body_Mat (Instance)", "sky|tried/body texture|tried/BODY_Texture_2", "tried/body texture")] // one name within the other
    [InlineData("Top", "laptop|top_texture", "top_texture")] // the same name, though another comes first
    [InlineData("12_Top", "7_up|12-blue", "12-blue")]
    [InlineData("left sleeve-long", "long_coat|sleeve_left_x|left_sleeve_y", "sleeve_left_x")] // most words; the first of equals
    [InlineData("Shoes", "hat|coat", null)]
    public void A_picture_is_found_by_its_name(string material, string candidates, string? found)
    {
        using var play = new Play("Anywhere");
        var swapper = Find.First<CharacterOutfitSwapper>()!;
        var sprite = new SceneObject(material).Add<SpriteRenderer>();
        using var surface = SKSurface.Create(new SKImageInfo(1, 1));
        swapper.targetMaterials = [sprite];
        swapper.outfits = [new() { outfitType = OutfitType.Blue, textures = [.. candidates.Split('|').Select(name => new Picture(name, surface.Snapshot()))] }];
        swapper.ApplyOutfit(OutfitType.Blue);
        Assert.Equal(found, sprite.Picture?.Name);
    }
}
