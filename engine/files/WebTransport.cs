using System.Net;
using System.Net.Http.Headers;

namespace Velundra.Engine;

/// <summary>Sends requests and follows redirects, but never to something less safe than what was asked for.</summary>
internal static class WebTransport
{
    private const int MostRedirects = 5;

    private static readonly HttpClient client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false,
        AutomaticDecompression = DecompressionMethods.All,
        UseCookies = false,
        Proxy = new ProxyForOthers(),
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    public static bool IsSafe(Uri address) =>
        address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);

    public static async Task<HttpResponseMessage> Send(
        Uri address, Func<HttpContent>? content, AuthenticationHeaderValue? bearer, CancellationToken stop)
    {
        for (var redirects = 0; ; redirects++)
        {
            using var request = new HttpRequestMessage(content is null ? HttpMethod.Get : HttpMethod.Post, address);
            request.Content = content?.Invoke();
            request.Headers.Authorization = bearer;
            var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, stop).ConfigureAwait(false);
            if ((int)response.StatusCode is not (301 or 302 or 303 or 307 or 308) || response.Headers.Location is not { } location)
            {
                return response;
            }
            var status = (int)response.StatusCode;
            response.Dispose();
            var next = new Uri(address, location);
            if (redirects == MostRedirects || !IsSafe(next) || (address.Scheme == Uri.UriSchemeHttps && next.Scheme != Uri.UriSchemeHttps))
            {
                throw new InvalidDataException("the server sends elsewhere, where it is not safe to go");
            }
            if (status < 307)
            {
                content = null;
            }
            if (next.Authority != address.Authority)
            {
                bearer = null;
            }
            address = next;
        }
    }

    /// <summary>The system's proxy, but not for servers on this machine.</summary>
    private sealed class ProxyForOthers : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => HttpClient.DefaultProxy.Credentials;
            set => HttpClient.DefaultProxy.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
