using Morvane.Engine;

namespace QProject;

/// <summary>Creates an effect as a child of its object, after a fixed or random delay.</summary>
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
