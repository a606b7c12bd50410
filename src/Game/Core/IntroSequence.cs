using Morvane.Engine;

namespace QProject;

/// <summary>Introduces new players to the story in a few pictures. A click or a key ends it.</summary>
public sealed class IntroSequence : Component
{
    /// <summary>Shown on top of one another, in this order.</summary>
    public List<SceneObject> pictures = [];

    public float secondsPerPicture = 4;

    int shownCount;
    float start_time;

    protected override void OnEnabled() => start_time = Clock.RealTime;

    protected override void OnFrame()
    {
        int dueCount = (int)((Clock.RealTime - start_time) / secondsPerPicture);
        if (dueCount >= pictures.Count || Input.AnyKeyPressed || Input.WasPressed(PointerButton.Left))
            End();
        else if (dueCount >= shownCount)
            pictures[shownCount++].SetActive(true);
    }

    public void End() => SceneObject.SetActive(false);
}
