/*
 * Turns an incoming HttpListenerRequest into plain values for the answers, with the fields of the
 * address and of a form merged in one dictionary.
 */
using System.Net;

namespace Velundra.StandIn;

/// <summary>What the app has sent.</summary>
/// <param name="Fields">Of a form or of the address.</param>
public sealed record Request(string Method, string Path, string Body, IReadOnlyDictionary<string, string> Fields)
{
    public string this[string field] => Fields.GetValueOrDefault(field, "");

    internal static async Task<Request> Read(HttpListenerRequest request)
    {
        using var reader = new StreamReader(request.InputStream);
        var body = await reader.ReadToEndAsync();
        var isForm = request.ContentType?.StartsWith("application/x-www-form-urlencoded", StringComparison.Ordinal) == true;
        var fields = new Dictionary<string, string>();
        foreach (var field in $"{request.Url!.Query.TrimStart('?')}&{(isForm ? body : "")}".Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            // Splits at the first equals sign only, so a=b=c gives a the value b=c. The form's
            // fields come after the address's, so they win where a name occurs twice.
            var parts = field.Split('=', 2);
            fields[WebUtility.UrlDecode(parts[0])] = WebUtility.UrlDecode(parts.ElementAtOrDefault(1) ?? "");
        }
        return new Request(request.HttpMethod, WebUtility.UrlDecode(request.Url.AbsolutePath), body, fields);
    }
}
