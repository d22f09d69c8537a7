namespace Velundra.Engine;

/// <summary>The system's side of a microphone.</summary>
internal abstract class MicrophoneLine
{
    /// <summary>Why it never was open.</summary>
    public abstract string? Problem { get; }

    /// <summary>False also after the system's sound has ended.</summary>
    public abstract bool IsOpen { get; }

    /// <summary>May take a while.</summary>
    public static MicrophoneLine Open()
    {
        var served = ServiceLine.FromMicrophone();
        return served is not null || ServiceLine.IsThere ? new ServedMicrophone(served) : SdlMicrophone.Open();
    }

    /// <summary>What came since the last time, as far as there is room. Returns how many samples.</summary>
    public abstract int Read(Span<float> room);

    public abstract void Close();
}
