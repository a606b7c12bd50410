using Morvane.Engine;

namespace QProject;

/// <summary>Fades a body out, then despawns the zombie.</summary>
public sealed class ZombieDissolve : Component
{
    /// <summary>Progress at which nothing is visible any more.</summary>
    const float InvisibleProgress = 0.7f;

    /// <summary>The zombie that fades: the one on the same object, unless another is set.</summary>
    public ZombieBase? zombieRoot;

    /// <summary>Progress per second.</summary>
    public float m_fDestruktionSpeed = 0.4f;

    [Runtime] public float m_fTime;
    [Runtime] public bool isNeedUpdate;

    public float Seconds => InvisibleProgress / m_fDestruktionSpeed;

    public void Dissolve() => isNeedUpdate = true;

    protected override void OnCreated() => zombieRoot ??= GetComponent<ZombieBase>();

    /// <summary>Resets the fade, because a zombie may be despawned early. Its next spawn starts fully visible.</summary>
    protected override void OnDisabled() => (isNeedUpdate, m_fTime) = (false, 0);

    protected override void OnFrame()
    {
        if (!isNeedUpdate || zombieRoot is not { } zombie)
            return;
        m_fTime += Clock.Delta * m_fDestruktionSpeed;
        isNeedUpdate = m_fTime <= InvisibleProgress && !zombie.isDespawned;
        if (!isNeedUpdate)
        {
            m_fTime = 0;
            zombie.Despawn();
        }
        foreach (var body in zombie.skinnedMesh)
            Fade(body);
        Fade(zombie.zombieEquipment.OrNull()?.EventEquiptObject);
        Fade(zombie.challengeHead);
    }

    void Fade(SceneObject? part) => part.OrNull()?.GetComponentInChildren<Figure>()?.DissolveFraction = m_fTime / InvisibleProgress;
}
