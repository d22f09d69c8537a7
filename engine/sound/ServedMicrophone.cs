using System.Runtime.InteropServices;

namespace Velundra.Engine;

/// <summary>A microphone of Linux's sound service, with a thread that listens.</summary>
internal sealed class ServedMicrophone : MicrophoneLine
{
    /// <summary>
    /// Milliseconds without a sample, not even of silence. When the service ends at the wrong moment its library waits for us
    /// and we for it: then the thread is left behind, and another one listens.
    /// </summary>
    private const int LongestSilence = 5000;

    private readonly List<float> heard = [];
    private long last = Environment.TickCount64;
    private volatile bool isOver;

    /// <param name="line">Null where the service has none.</param>
    public ServedMicrophone(ServiceLine? line)
    {
        isOver = line is null;
        if (line is not null)
        {
            new Thread(() => Listen(line)) { IsBackground = true, Name = "microphone" }.Start();
        }
    }

    public override string? Problem => isOver ? "the sound service has none" : null;

    public override bool IsOpen => !(isOver |= Environment.TickCount64 - Volatile.Read(ref last) > LongestSilence);

    public override int Read(Span<float> room)
    {
        lock (heard)
        {
            var count = Math.Min(room.Length, heard.Count);
            CollectionsMarshal.AsSpan(heard)[..count].CopyTo(room);
            heard.RemoveRange(0, count);
            return count;
        }
    }

    public override void Close() => isOver = true;

    private void Listen(ServiceLine line)
    {
        var piece = new float[Microphone.Rate / 100];
        while (!isOver && line.Read(piece))
        {
            Volatile.Write(ref last, Environment.TickCount64);
            lock (heard)
            {
                heard.AddRange(piece);
            }
        }
        isOver = true;
        line.Close();
    }
}
