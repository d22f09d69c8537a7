namespace Velundra.Engine;

/// <summary>An answer whose head has come and whose body is still to be read.</summary>
internal sealed class WebArrival(WebCall call, HttpResponseMessage response, CancellationTokenSource patience, TimeSpan timeout)
{
    /// <summary>Bytes.</summary>
    private const int LeastPiece = 16 << 10;

    public int Status => (int)response.StatusCode;

    /// <summary>Empty when the server answered with success.</summary>
    public string Refusal => response.IsSuccessStatusCode ? "" : $"the server answered {Status}";

    public CancellationToken Stop => patience.Token;

    public async Task<byte[]> ReadAll(long most)
    {
        using var memory = new MemoryStream();
        await ReadInto(memory, most).ConfigureAwait(false);
        return memory.ToArray();
    }

    /// <param name="target">Takes the body.</param>
    /// <param name="most">More bytes than this are refused.</param>
    /// <param name="restful">Whether what arrives gives the rest new time.</param>
    public async Task ReadInto(Stream target, long most, bool restful = false)
    {
        var expected = response.Content.Headers.ContentLength ?? 0;
        var body = await response.Content.ReadAsStreamAsync(Stop).ConfigureAwait(false);
        var piece = new byte[1 << 16];
        for (long sum = 0, rested = 0; await body.ReadAsync(piece, Stop).ConfigureAwait(false) is > 0 and var count;)
        {
            sum += count;
            if (sum > most || expected > most)
            {
                throw new InvalidDataException("the answer is too large");
            }
            await target.WriteAsync(piece.AsMemory(0, count), Stop).ConfigureAwait(false);
            call.Progress = expected > 0 ? (float)sum / expected : 0;
            // A server that sends a drop now and then would keep the child waiting for ever.
            if (restful && sum - rested >= LeastPiece)
            {
                rested = sum;
                patience.CancelAfter(timeout);
            }
        }
    }
}
