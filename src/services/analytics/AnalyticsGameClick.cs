/*
 * Hands calls from a scene's controls straight to static reporters, keeping no state: games and
 * sections go to StarloomAnalytics, tokens to AdTraceManager, free names to DesignEvents.
 */
namespace Velundra.Services;

/// <summary>For the controls of a scene: what a tap on them reports.</summary>
public sealed class AnalyticsGameClick : Component
{
    public void TrackGameClick(string gameId) => StarloomAnalytics.TrackGameClick(gameId);

    public void TrackGameCompleted() => StarloomAnalytics.TrackGameCompleted();

    public void TrackGameExited() => StarloomAnalytics.TrackGameExited();

    public float GetCompletionRatio(string sceneName) => StarloomAnalytics.GetCompletionRatio(sceneName);

    public void TrackClickMapGame() => StarloomAnalytics.TrackClickSection("mapgame");

    public void TrackClickCinema() => StarloomAnalytics.TrackClickSection("cinema");

    public void TrackClickBook() => StarloomAnalytics.TrackClickSection("book");

    public void TrackClickArt() => StarloomAnalytics.TrackClickSection("art");

    /// <summary>
    /// An empty token sends nothing and only leaves a warning in the log.
    /// </summary>
    public void startCallAddtrace(string token) => AdTraceManager.TrackEvent(token);

    /// <summary>
    /// The text becomes the event's name, with no number beside it.
    /// </summary>
    public void CalltoActionGameAnalitics(string text) => DesignEvents.Send(text);
}
