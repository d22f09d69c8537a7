namespace Velundra.Tests.Engine.Sound;

[Collection("engine")]
public sealed class MicrophoneTests : IDisposable
{
    private readonly Play play = new();
    private readonly Microphone microphone = new SceneObject("Ear").Add<Microphone>();

    public void Dispose()
    {
        Microphone.Made = null;
        play.Dispose();
    }

    [Fact]
    public void WhatIsSaidIsKeptUntilTheEndOrAsLongAsThereIsRoom()
    {
        Microphone.Made = time => time < 0.5 ? 0 : 0.6f * MathF.Sin((float)(time * 440 * Math.Tau));
        microphone.Listen(2);
        play.Run(0.4f);
        Assert.Equal(0, microphone.Loudness);
        play.Run(0.6f);
        Assert.Equal(0.6f, microphone.Loudness, 0.02f);
        Assert.Equal(1, microphone.Finish()!.Length, 0.03f);
        Assert.False(microphone.IsListening);

        microphone.Listen(2);
        play.Run(3);
        Assert.Equal(2, microphone.Finish()!.Length, 0.001f);

        microphone.Listen(2);
        microphone.Object.ActiveSelf = false;
        Assert.False(microphone.IsListening);
    }

    [Fact]
    public void WithoutOneNobodyWaits()
    {
        microphone.Listen(1);
        play.Run(0.1f);
        Assert.True(microphone.IsMissing);
        Assert.Null(microphone.Finish());
    }
}
