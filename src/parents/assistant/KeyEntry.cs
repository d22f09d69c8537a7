/*
 * Takes the assistant's key, and a service address where the settings name none, and hands both to
 * AssistantAccess for storing. Keep checks the key first, then the address, and stores only when
 * both pass; each failure is told at a field. Show then reads the state back from AssistantAccess,
 * so the label and the forget button follow what is really kept.
 */
using System.Net.Http.Headers;
using Velundra.Ui;

namespace Velundra.Parents.Assistant;

/// <summary>A grown-up enters the assistant's key, or has it forgotten. What is kept is never shown again.</summary>
public sealed class KeyEntry : Component
{
    public InputField key = null!;
    public FieldFault keyFault = null!;
    public InputField address = null!;
    public FieldFault addressFault = null!;

    /// <summary>Asks for the service; not there where the app knows one.</summary>
    public SceneObject addressPart = null!;
    public Label state = null!;
    public SceneObject forget = null!;

    public void Keep()
    {
        var (newKey, service) = (key.Value.Trim(), address.Value.Trim());
        // The key travels in a Bearer header, so it must parse there and hold only '!' to '~'.
        // This also bars a line break, which parts key from address in the stored file.
        if (newKey.Length == 0 || !AuthenticationHeaderValue.TryParse("Bearer " + newKey, out _) || newKey.Any(letter => letter is <= ' ' or > '~'))
        {
            keyFault.Ask("کلید فقط حرف و عدد لاتین دارد، بی فاصله.");
        }
        else if (AssistantAccess.NeedsAddress && !(Uri.TryCreate(service, UriKind.Absolute, out var link) && (link.Scheme == "https" || link.IsLoopback)))
        {
            addressFault.Ask("نشانی با \u2066https://\u2069 شروع می‌شود.");
        }
        else if (AssistantAccess.Keep(newKey, service))
        {
            // Emptied only after storing; a failed attempt leaves the key to be tried again.
            key.Value = "";
            Show();
        }
        else
        {
            keyFault.Ask("روی این دستگاه ذخیره نشد.");
        }
    }

    public void Forget()
    {
        // If deleting fails, the key still stands and so does the display.
        if (AssistantAccess.Forget())
        {
            Show();
        }
    }

    protected override void OnStart()
    {
        addressPart.ActiveSelf = AssistantAccess.NeedsAddress;
        address.Value = AssistantAccess.NeedsAddress ? AssistantAccess.Address : "";
        Show();
        (AssistantAccess.NeedsAddress && address.Value == "" ? address : key).Focus();
    }

    private void Show()
    {
        var isThere = AssistantAccess.Key.Length > 0;
        state.Text = isThere ? "کلید ذخیره شده است و دستیار جواب می‌دهد." : "هنوز کلیدی ذخیره نشده است.";
        forget.ActiveSelf = isThere;
    }
}
