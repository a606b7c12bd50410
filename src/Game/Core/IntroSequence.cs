using Morvane.Engine;

namespace QProject;

/// <summary>Tells new players in a few pictures where they are. A click or a key ends it.</summary>
public sealed class IntroSequence : Component
{
    /// <summary>Shown one over the other, in this order.</summary>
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
