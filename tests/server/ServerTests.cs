/*
 * Starts a fresh server, posts a request it must refuse, and then asks for the ping page, which
 * answers only if the refusal hasn't stopped the serving.
 */
using Velundra.StandIn;

namespace Velundra.Tests.StandIn;

public sealed class ServerTests
{
    [Theory]
    [InlineData("/userdata/addUser/addUser.php")]
    [InlineData("/a%00b")]
    public async Task Whatever_it_is_asked_it_answers_the_next_one_as_well(string path)
    {
        using var server = new Server();
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(20) };
        using var refused = await client.PostAsync(server.Address + path, new StringContent("{}"));
        Assert.False(refused.IsSuccessStatusCode);
        Assert.Equal("pong", await client.GetStringAsync(server.Address + "/userdata/ping.php"));
    }
}
