using Morvane.Engine;

namespace QProject;

/// <summary>Introduces new players to the story in a few pictures. A click or a key ends it.</summary>
public sealed class IntroSequence : Component
{
    /// <summary>Shown on top of one another, in this order.</summary>
    public List<SceneObject> pictures = [];

    public float timePerPicture = 4;

    int shown;
    float start_time;

    protected override void OnEnabled() => start_time = Clock.RealTime;

    protected override void OnFrame()
    {
        int reached = (int)((Clock.RealTime - start_time) / timePerPicture);
        if (reached >= pictures.Count || Input.AnyKeyPressed || Input.WasPressed(PointerButton.Left))
            End();
        else if (reached >= shown)
            pictures[shown++].SetActive(true);
    }

    public void End() => SceneObject.SetActive(false);
}
