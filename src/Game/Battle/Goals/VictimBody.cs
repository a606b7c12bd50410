using Morvane.Engine;

namespace QProject;

/// <summary>The body of a victim: it cowers, reacts to each hit, and falls when it dies.</summary>
public sealed class VictimBody : Component
{
    const string Hide = "Hide", Hurt = "Hurt", Dead = "Dead";

    /// <summary>
    /// Seconds of the cross-fades into the hit reaction and back to cowering, and until the red flash of a hit has faded.
    /// </summary>
    const float HitFadeSeconds = 0.08f, CowerFadeSeconds = 0.25f, FlashSeconds = 0.35f;

    static readonly Color red = new(0.8f, 0.05f, 0.03f, 0.6f);

    Victim? victim;
    float lastHitTime = float.NegativeInfinity;

    ClipPlayer Clips => GetComponent<ClipPlayer>()!;

    /// <summary>Shows the victim's health bar as long as the battle lasts, and the red flash of a hit.</summary>
    protected override void OnFrame()
    {
        if (Game is { isGameStarted: true, isGameEnded: false })
            (victim ??= Battle.FindVictim(SceneObject.Name))?.ShowHealth();
        float strength = 1 - (Clock.Time - lastHitTime) / FlashSeconds;
        GetComponent<Figure>()!.Flash = strength > 0 ? red with { A = red.A * strength } : Color.Clear;
    }

    public void PlayHitReaction(bool isDead)
    {
        lastHitTime = Clock.Time;
        var chest = Transform.Find(ZombieBone.GetNameByBonePartName(BonePartName.AbdominalCenter)) ?? Transform;
        ZombieEffect.instance.PlayBlood(chest.Position);
        SoundManager.instance.PersonBehit(chest.Position, isDead);
        Clips.CrossFade(isDead ? Dead : Hurt, HitFadeSeconds);
        if (!isDead)
            Clips.CrossFadeQueued(Hide, CowerFadeSeconds);
    }
}
