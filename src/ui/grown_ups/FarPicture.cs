using System.Security.Cryptography;
using System.Text;

namespace Velundra.Ui;

/// <summary>
/// A picture that lies with the makers. Its place stays pale until it is there: the copy that was kept on this machine shows
/// at once, and a newer one takes its place. While no server is set, the app's own picture of that name shows.
/// </summary>
public sealed class FarPicture : Component
{
    private const string Kept = "pictures";
    private const int DaysKept = 60;

    private static readonly TimeSpan StaysFresh = TimeSpan.FromDays(1);
    private static bool isTidy;

    public ImageView view = null!;

    /// <summary>Shows while nothing else does.</summary>
    public Picture? waiting;

    /// <summary>Where what it shows lies.</summary>
    [NotInScene]
    public (string Address, string Own) Source { get; private set; } = ("", "");

    /// <summary>Called when the picture has come, or none will.</summary>
    public event Action<bool>? Shown;

    /// <summary>The screen may have twice the dots of the design. What has no size of its own shows elsewhere.</summary>
    private long MostPixels => view.Object.Get<Element>() is { Width: > 0 and var width, Height: > 0 and var height } ? (long)(4 * width * height) : Web.MostPixels;

    /// <param name="address">Whole; empty while no server is set.</param>
    /// <param name="own">The app's own picture, such as "stories/sleep"; empty if there is none.</param>
    public void Show(string address, string own = "")
    {
        StopAll();
        Source = (address, own);
        view.Picture = waiting;
        view.PreserveShape = false;
        if (address.Length > 0)
        {
            Run(Fetch(address, own));
        }
        else
        {
            ShowOwn(own);
        }
    }

    /// <summary>One that is here already; without any, its place stays pale.</summary>
    public void Show(Picture? picture)
    {
        StopAll();
        view.Picture = waiting;
        Put(picture);
    }

    private IEnumerator<Wait> Fetch(string address, string own)
    {
        // The address may hold anything; its trace is a plain name.
        var copy = Folders.DataFile(Kept, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(address)))[..32]);
        var age = Clock.Time - File.GetLastWriteTime(copy);
        if (File.Exists(copy))
        {
            var kept = Web.CopyOf(copy, this, MostPixels);
            yield return Wait.On(kept);
            Put(kept.Picture);
            if (kept.Ok && age.Duration() < StaysFresh)
            {
                yield break;
            }
        }
        Tidy();
        var call = Web.Picture(address, owner: this, copy: copy, most: MostPixels);
        yield return Wait.On(call);
        if (call.Ok)
        {
            Put(call.Picture);
        }
        else if (view.Picture == waiting)
        {
            Log.Info($"A picture from the web does not show: {call.Error}");
            ShowOwn(own);
        }
    }

    private void ShowOwn(string own)
    {
        if (own.Length > 0 && Content.HasPicture(own))
        {
            Put(Content.Picture(own));
        }
        else
        {
            Shown?.Invoke(false);
        }
    }

    private void Put(Picture? picture)
    {
        if (picture is not null)
        {
            view.Picture = picture;
            view.PreserveShape = true;
            Shown?.Invoke(true);
        }
    }

    /// <summary>What is still shown is renewed, so only what nobody has seen for long is old.</summary>
    private static void Tidy()
    {
        if (isTidy)
        {
            return;
        }
        isTidy = true;
        var folder = Path.GetDirectoryName(Folders.DataFile(Kept, "any"))!;
        Task.Run(() =>
        {
            foreach (var file in new DirectoryInfo(folder).EnumerateFiles().Where(file => file.LastWriteTime < DateTime.Now.AddDays(-DaysKept)))
            {
                file.Delete();
            }
        });
    }
}
