namespace Velundra.Parents.Contact;

/// <summary>Buttons that lead out of the app: to a page, a letter that is begun, a telephone; or to another scene.</summary>
public sealed class URL : Component
{
    public bool isEmail;
    public string email = Settings.Text("site.mail");
    public string subject = "";
    public string body = "";

    /// <summary>As it stands in a link: a blank is "%20", and a plus stays one.</summary>
    public static string toEmail(string text) => Uri.EscapeDataString(text);

    /// <param name="url">A web page; a letter needs none.</param>
    public void Click(string url = "")
    {
        if (isEmail)
        {
            Open($"mailto:{email}?subject={toEmail(subject)}&body={toEmail(body)}");
        }
        else
        {
            OpenPage(url);
        }
    }

    /// <summary>One that outsiders may open, or the grown-ups' own.</summary>
    public void loadscene(string name)
    {
        if (name is ParentsSide.Home or ParentsSide.Account)
        {
            ParentsSide.Go(name);
        }
        else if (OpenScenes.Has(name))
        {
            LoadinManagerParentC.LeadTo(name);
        }
        else
        {
            Log.Warn($"No link leads to the scene {name}");
        }
    }

    public void openinstagram() => OpenPage(Settings.Text("site.social"));

    public void openvelundra() => OpenPage(Settings.Text("site.address"));

    /// <param name="number">The makers' own unless it is given.</param>
    public void DialNumber(string? number = null) => PhoneNumber.Dial(number ?? Settings.Text("site.telephone"));

    private static void OpenPage(string url)
    {
        if (url.StartsWith("https://", StringComparison.OrdinalIgnoreCase) || url.StartsWith("http://", StringComparison.OrdinalIgnoreCase))
        {
            Open(url);
        }
        else
        {
            Log.Warn("A button leads to no web page");
        }
    }

    private static void Open(string link)
    {
        if (!Desktop.OpenLink(link))
        {
            Log.Warn("Nothing on this machine opens such a link");
        }
    }
}
