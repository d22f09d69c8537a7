namespace Velundra.Recorder;

/// <summary>The voices that he can have.</summary>
public sealed partial class RecordAndPlayBack
{
    [NotInScene]
    public bool isPitchChangeActive { get; private set; } = true;

    [NotInScene]
    public bool isEchoActive => echo is { Enabled: true };

    [NotInScene]
    public bool isRoboticDistortionActive => distortion is { Enabled: true };

    [NotInScene]
    public bool isLowerPitchActive { get; private set; }

    [NotInScene]
    public float playbackSpeed { get; private set; } = 1;

    /// <summary>A high voice.</summary>
    public void picheGame()
    {
        Switch(echo, false);
        Switch(distortion, false);
        isPitchChangeActive = true;
        audioSource.Pitch = 1.7f;
        playbackSpeed = 1;
        Mark(pichObject);
        Demonstrate();
    }

    public void ApplyEcho()
    {
        Switch(distortion, false);
        echo ??= Added<EchoFilter>();
        (echo.Delay, echo.Decay) = (0.45f, 0.3f);
        playbackSpeed = 1;
        if (firstEchoActivation)
        {
            audioSource.Pitch = pitchChange;
        }
        Switch(echo, firstEchoActivation || !echo.Enabled);
        firstEchoActivation = false;
        isPitchChangeActive = true;
        Mark(echoObject);
        Demonstrate();
    }

    public void ApplyRoboticDistortion()
    {
        distortion ??= Added<DistortionFilter>();
        distortion.Level = 0.2f;
        var isOn = firstRoboticDistortionActivation || !distortion.Enabled;
        isPitchChangeActive |= firstRoboticDistortionActivation;
        firstRoboticDistortionActivation = false;
        Switch(distortion, isOn);
        ApplyEchoSettingsBasedOnRoboticDistortion(isOn);
        Mark(robatickObject);
        Demonstrate();
    }

    /// <summary>A low voice.</summary>
    public void ToggleLowerPitchEffect()
    {
        isLowerPitchActive = !isLowerPitchActive;
        DisableAllAudioEffects();
        audioSource.Pitch = playbackSpeed = 0.8f;
        Mark(pichMicObjeyct);
        Demonstrate();
    }

    public void DisableAllAudioEffects()
    {
        Switch(echo, false);
        Switch(distortion, false);
        isPitchChangeActive = false;
    }

    private static void Switch(Component? filter, bool isOn) => filter?.Enabled = isOn;

    private void ApplyEchoSettingsBasedOnRoboticDistortion(bool isOn)
    {
        echo ??= Added<EchoFilter>();
        (echo.Delay, echo.Decay) = (0.04f, 0.1f);
        Switch(echo, isOn);
        playbackSpeed = isOn ? 0.8f : 1;
    }

    private T Added<T>()
        where T : Component, new()
    {
        var filter = Object.Add<T>();
        filter.Enabled = false;
        return filter;
    }

    private void Mark(SceneObject? chosen)
    {
        foreach (var mark in new[] { pichObject, robatickObject, echoObject, pichMicObjeyct })
        {
            mark.Switch(mark == chosen);
        }
    }

    private void Demonstrate()
    {
        if (microphone.IsMissing && sample is not null)
        {
            isRecording = false;
            microphone.Finish();
            Repeat(sample);
        }
    }
}
