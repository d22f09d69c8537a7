using System.Globalization;

namespace Velundra.Spare;

/// <summary>Sends a small picture of the screen with an event.</summary>
public sealed class AnalyticsScreenshot : Component
{
    private const int Quality = 20;

    public void CaptureAndSend(string eventName)
    {
        if (AnalyticsClient.Instance.Exists() && AnalyticsClient.Queue.IsOn)
        {
            Run(Capture(eventName));
        }
    }

    private static IEnumerator<Wait> Capture(string eventName)
    {
        yield return Wait.EndOfFrame;
        var screen = Screen.Capture();
        var size = string.Create(CultureInfo.InvariantCulture, $"{screen.Width}x{screen.Height}");
        // No frame waits for it.
        var encoding = Task.Run(() =>
        {
            using (screen)
            {
                using var data = screen.Encode(SKEncodedImageFormat.Jpeg, Quality);
                return Convert.ToBase64String(data.Span);
            }
        });
        yield return Wait.Until(() => encoding.IsCompleted);
        AnalyticsClient.TrackEvent(eventName, ("screenshot", "data:image/jpeg;base64," + encoding.Result), ("screen_resolution", size));
    }
}
