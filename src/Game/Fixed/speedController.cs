using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Plays the default clip of its object at a given speed. With a delay, the clip repeats after a pause.</summary>
public sealed class speedController : Component
{
    public float AnimSpeed = 0.5f;
    public bool IsLoop;

    /// <summary>Fade-in as a fraction of the clip, if it starts at a random time in its last second.</summary>
    public float percentStart;
    public bool IsRandomStart;
    public bool IsScale;
    public float ScaleX = 1, ScaleY = 1, ScaleZ = 1;

    /// <summary>
    /// Whether the clip repeats after a pause, the pause in seconds, and an object
    /// that is only visible while the clip plays.
    /// </summary>
    public bool isDelay;
    public float timeDelay;
    public SceneObject? objReference;

    ClipState? state;

    float Pace => AnimSpeed > 0 ? AnimSpeed : 1;

    protected override void OnFirstFrame()
    {
        if (IsScale)
            Transform.LocalScale = new Vector3(ScaleX, ScaleY, ScaleZ);
        if (GetComponent<ClipPlayer>() is not { DefaultClip: not "" } player || player[player.DefaultClip] is not { } clip)
            return;
        state = clip;
        clip.Speed = AnimSpeed;
        player.Wrap = IsLoop ? WrapMode.Loop : WrapMode.Default;
        Play(player);
    }

    void Play(ClipPlayer player)
    {
        float fade = state!.Length;
        if (IsRandomStart)
        {
            fade *= percentStart;
            state.Time = Math.Max(0, state.Length - RandomSource.Engine.Range(0, 1));
            player.CrossFade(state.Name, fade);
        }
        else
        {
            state.Time = 0;
            player.Play(state.Name);
        }
        if (!isDelay)
            return;
        StartRoutine(Hide(fade / Pace));
        StartRoutine(Replay(player));
    }

    IEnumerator<Wait> Hide(float after)
    {
        yield return Wait.Seconds(after);
        objReference.OrNull()?.SetActiveWithChildren(false);
    }

    IEnumerator<Wait> Replay(ClipPlayer player)
    {
        yield return Wait.Seconds(timeDelay + state!.Length / Pace);
        objReference.OrNull()?.SetActiveWithChildren(true);
        state.Time = 0;
        Play(player);
    }
}
