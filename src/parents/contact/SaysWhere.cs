namespace Velundra.Parents.Contact;

/// <summary>
/// On a door to a letter or a telephone: says the address or number itself. Many machines can neither ring nor write, and then
/// the family takes its own telephone.
/// </summary>
public sealed class SaysWhere : Component
{
    public Label hint = null!;

    /// <summary>Holds the address or the number.</summary>
    public string setting = "";

    protected override void OnCreate() => hint.Text = $"{hint.Text} \u2066{Settings.Text(setting)}\u2069";
}
