using Morvane.Engine;

namespace QProject;

/// <summary>Makes an effect below itself after a while, or after a drawn one.</summary>
public sealed class playEF : Component
{
    public SceneObject? Effect;

    /// <summary>Seconds.</summary>
    public float DelayPlay;
    public bool RandomPlay;
    public float RandomFrom, RandlomTo;

    protected override void OnFirstFrame()
    {
        if (RandomPlay)
            DelayPlay = RandomSource.Engine.Range(RandomFrom, RandlomTo);
        StartRoutine(Play());
    }

    IEnumerator<Wait> Play()
    {
        yield return Wait.Seconds(DelayPlay);
        Effect.OrNull()?.Copy(Transform.Position, Transform.Rotation, Transform);
    }
}
