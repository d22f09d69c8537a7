namespace Velundra.Wardrobe;

/// <summary>Somebody's back in the mirror behind him: it wears what he wears and moves as he moves.</summary>
public sealed class Reflection : Component
{
    private static readonly string[] Joints = ["body", "head", "arm-left", "arm-right", "hand-left", "hand-right", "leg-left", "leg-right", "ear-left", "ear-right"];

    private Puppet puppet = null!;

    public Puppet of = null!;

    protected override void OnCreate() => puppet = Need<Puppet>();

    protected override void OnLateFrame()
    {
        puppet.Outfit = of.Outfit;
        puppet.View = of.View switch
        {
            "front" => "back",
            "three-quarter" => "three-quarter-back",
            "three-quarter-back" => "three-quarter",
            "back" => "front",
            _ => "side",
        };
        puppet.FacesLeft = of.FacesLeft;
        (puppet.Rise, puppet.Stretch) = (of.Rise, of.Stretch);
        foreach (var name in Joints)
        {
            var (from, to) = (of.Joint(name), puppet.Joint(name));
            (to.Turn, to.MoreTurn) = (from.Turn, from.MoreTurn);
        }
    }
}
