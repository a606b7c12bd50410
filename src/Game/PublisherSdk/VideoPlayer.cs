using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows a video in the whole window while the game is paused. It can be closed at any
/// time, but only counts as watched at its end.
/// </summary>
public sealed class VideoPlayer : Component
{
    /// <summary>Duration of each video in seconds of real time.</summary>
    public float duration = 12;

    public Transform place;
    public Bar progress;
    public Label time;

    /// <summary>The button that closes the video before its end, and the one after it.</summary>
    public SceneObject close, next;

    SceneObject? video;

    /// <summary>Callback for the end of the video; null while none is shown.</summary>
    Action<bool>? answer;

    /// <summary><see cref="Clock.RealTime"/> at which the video ends.</summary>
    float end;
    int shownSeconds;

    /// <param name="template">Path of the video's template.</param>
    /// <param name="answer">Called once, after the game has resumed, with whether the video was watched to its end.</param>
    public void Play(string template, Action<bool> answer)
    {
        Leave();
        this.answer = answer;
        GameLoop.NotifyPause(true);
        Game.PauseGame(this);
        SceneObject.SetActive(true);
        video = Resources.Template(template)!.Create(place);
        Widget.PrepareTextures(video);
        end = Clock.RealTime + duration;
        shownSeconds = 0;
        UpdateExitButtons(isOver: false);
        ShowTime();
        Trace.Event("video", $"shown={template}");
    }

    protected override void OnFrame() => ShowTime();

    void ShowTime()
    {
        float remaining = end - Clock.RealTime;
        progress.Value = 1 - remaining / duration;
        if (remaining <= 0 && !next.ActiveSelf)
            UpdateExitButtons(isOver: true);
        int seconds = (int)MathF.Ceiling(remaining);
        if (seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        time.Text = string.Format(CultureInfo.InvariantCulture, QUtil.GetString(TextId.ClipEndsIn), seconds);
    }

    void UpdateExitButtons(bool isOver)
    {
        next.SetActive(isOver);
        close.SetActive(!isOver);
        time.SceneObject.SetActive(!isOver);
    }

    /// <summary>
    /// Closes the video. The game resumes before the callback runs, because rewards must be paid in a running game.
    /// </summary>
    [Message]
    public void Leave()
    {
        if (answer is not { } endedCallback)
            return;
        answer = null;
        bool isWatched = next.ActiveSelf;
        video.OrNull()?.Destroy();
        SceneObject.SetActive(false);
        Game.ResumeGame(this);
        GameLoop.NotifyPause(false);
        endedCallback(isWatched);
    }
}
