namespace Velundra.Services;

/// <summary>One message to a server: JSON, or a form.</summary>
/// <param name="Path">Behind the server's address.</param>
/// <param name="Body">As it goes on its way.</param>
/// <param name="IsForm">Fields and values, with "=" and "&amp;" between.</param>
/// <param name="Mark">What the store shall remember once the server has said "success".</param>
/// <param name="WantsOk">Taken only when the answer says "ok": what only counts must not get lost.</param>
internal sealed record Report(string Path, string Body, bool IsForm = false, string Mark = "", bool WantsOk = false)
{
    private const float Patience = 6;

    public static Report Form(string path, params (string Name, string Value)[] fields) =>
        new(path, string.Join('&', fields.Select(field => $"{field.Name}={Uri.EscapeDataString(field.Value)}")), IsForm: true);

    public static Report? Read(string text) => text.Split('\n', 2) is [var head, var body] && head.Split(' ', 3) is [var kind, var path, var mark]
        ? new Report(path, body, kind == "form", mark, kind == "count")
        : null;

    public override string ToString() => $"{(IsForm ? "form" : WantsOk ? "count" : "json")} {Path} {Mark}\n{Body}";

    public WebCall Send(string address, Component? owner = null) => IsForm
        ? Web.PostForm(address + Path, Body.Split('&').Select(Field), Patience, owner: owner)
        : Web.PostJson(address + Path, Body, Patience, owner: owner);

    public bool IsTaken(WebCall call) => !WantsOk || call.Text.Contains("ok", StringComparison.Ordinal);

    /// <summary>Any answer but that one word lets the next call try again.</summary>
    public void Confirm(WebCall call)
    {
        if (Mark.Length > 0 && call.Text.Trim() == "success")
        {
            Store.Set(Mark, 1);
        }
    }

    private static KeyValuePair<string, string> Field(string text) =>
        text.Split('=', 2) is [var name, var value] ? new(name, Uri.UnescapeDataString(value)) : new(text, "");
}
