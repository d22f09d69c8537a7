/*
 * Fills the child's card from ChildProfile and PhoneNumber whenever the component is enabled, and
 * lets the card and its resources page take turns in one scroll view. OnEnable picks the picture
 * by sex, puts a general word where the name is empty, and joins what Lacks yields into one
 * notice. A value that changes while the card is enabled shows here at the next enabling.
 */
using Velundra.Ui;

namespace Velundra.Parents.Family;

/// <summary>What the family has told of its child, and the way to tell more.</summary>
public sealed class Profile : Component, IOutlastsTurn
{
    public ImageView childImage = null!;
    public Picture? boyS;
    public Picture? girlS;

    /// <summary>Of the picture while nobody has chosen one.</summary>
    public Color deactivatedProfilepic = new(1, 1, 1);

    /// <summary>Says what nobody has told yet.</summary>
    public Label? noProfile;
    public Label? childName;
    public Label? phoneNumber;

    /// <summary>The steps in which the child is described.</summary>
    public LoginSection ISS = null!;
    public SceneObject? sections;
    public SceneObject? navBar;

    /// <summary>Two pages of the card.</summary>
    public Element? resources;
    public Element? profile;
    public ScrollView? scroll;

    public void RegisterProfile()
    {
        sections.Switch(false);
        navBar.Switch(false);
        ISS.Change();
    }

    public void OpenAndCloseAboutUsPanel(SceneObject panel) => panel.ActiveSelf = !panel.ActiveSelf;

    public void OpenAndCloseResources(Element resource)
    {
        var isOpening = !resource.Object.ActiveSelf;
        // With the resource closed, isOpening is true: profile is hidden, the resource shown and
        // the scroll view given the resource. A second call with the same element reverses all
        // three.
        profile?.Object.ActiveSelf = !isOpening;
        resource.Object.ActiveSelf = isOpening;
        scroll?.Content = isOpening ? resource : profile;
    }

    /// <summary>What the articles rest on is still read.</summary>
    public Action? ComeBack() => resources is not { Object.IsActive: true } ? null : () =>
    {
        // Looked up when the action runs, inactive ones included, so it acts on the Profile that
        // exists then. The call below is a toggle and opens the resources only if they are closed
        // at that moment.
        var same = Find.First<Profile>(inactive: true)!;
        same.OpenAndCloseResources(same.resources!);
    };

    public void LoadURL(string url) => Desktop.OpenLink(url);

    protected override void OnEnable()
    {
        childName?.Markup = false;
        childName?.Text = ChildProfile.Name.Length > 0 ? ChildProfile.Name : "فرزند شما";
        phoneNumber?.Text = PhoneNumber.Own;
        phoneNumber?.Object.ActiveSelf = PhoneNumber.Own.Length > 0;
        var picture = ChildProfile.Sex switch
        {
            0 => boyS,
            1 => girlS,
            _ => null,
        };
        // Without a picture for this sex the view keeps the one it had, and only its colour
        // changes.
        if (picture is not null)
        {
            childImage.Picture = picture;
        }
        childImage.Color = picture is not null ? new Color(1, 1, 1) : deactivatedProfilepic;
        // Lacks is lazy; the array runs it once, so the text and its visibility rest on the same
        // answers.
        var lacks = Lacks(picture is not null).ToArray();
        noProfile?.Text = $"هنوز مانده: {string.Join("، ", lacks)}";
        noProfile?.Object.ActiveSelf = lacks.Length > 0;
    }

    private static IEnumerable<string> Lacks(bool hasPicture)
    {
        if (!hasPicture)
        {
            yield return "دختر یا پسر";
        }
        if (ChildProfile.Name.Length == 0)
        {
            yield return "نام";
        }
        if (ChildProfile.Age is null)
        {
            yield return "سن";
        }
        if (!Store.Has("ChildSkill"))
        {
            yield return "مهارت‌ها";
        }
        // A missing number counts only while a code can be sent; otherwise the notice can vanish
        // without one.
        if (PhoneNumber.Own.Length == 0 && OneTimeCode.CanBeSent)
        {
            yield return "شماره";
        }
    }
}
