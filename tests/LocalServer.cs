using System.Net;
using System.Net.Sockets;

namespace Velundra.Tests;

/// <summary>Starts small real web servers that only this machine can reach.</summary>
internal static class LocalServer
{
    /// <returns>The server's address, with a slash at its end.</returns>
    public static string StartOnFreePort(this HttpListener server)
    {
        while (true)
        {
            using (var free = new TcpListener(IPAddress.Loopback, 0))
            {
                free.Start();
                server.Prefixes.Add($"http://127.0.0.1:{((IPEndPoint)free.LocalEndpoint).Port}/");
            }
            try
            {
                server.Start();
                return server.Prefixes.Single();
            }
            catch (HttpListenerException)
            {
                // Another program was quicker to take it.
                server.Prefixes.Clear();
            }
        }
    }
}
