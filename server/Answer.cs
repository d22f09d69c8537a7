/*
 * Carries one reply, its status, content type and body bytes, from the function that makes it to
 * the server's Reply, which sends it.
 */
using System.Text;
using System.Text.Json;

namespace Velundra.StandIn;

public sealed record Answer(int Status, string Type, byte[] Body)
{
    public static Answer None { get; } = new(404, "text/plain", []);

    public static Answer Text(string text, string type = "text/plain") => new(200, type, Encoding.UTF8.GetBytes(text));

    public static Answer Json(object value) => new(200, "application/json", JsonSerializer.SerializeToUtf8Bytes(value));
}
