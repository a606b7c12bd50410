using Morvane.Engine;

namespace QProject;

/// <summary>Restarts the effect of its object again and again, after random delays.</summary>
public sealed class PlayParticle : Component
{
    public float delayFrom = 2.5f, delayTo = 7.5f;

    protected override void OnFirstFrame() => PlayEffectRandom();

    public void PlayEffectRandom() => StartRoutine(PlayLater(RandomSource.Engine.Range(delayFrom, delayTo)));

    IEnumerator<Wait> PlayLater(float delay)
    {
        yield return Wait.Seconds(delay);
        GetComponent<Effect>()?.Stop();
        GetComponent<Effect>()?.Play();
        PlayEffectRandom();
    }
}
