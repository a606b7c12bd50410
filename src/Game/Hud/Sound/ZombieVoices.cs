using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Makes approaching zombies audible: now and then one of them groans, and the nearest one has footsteps. All
/// sounds come from the position of the zombie.
/// </summary>
public sealed class ZombieVoices : Component
{
    const float MinGroanPause = 0.8f, MaxGroanPause = 2.4f;

    /// <summary>Distance in metres up to which footsteps can be heard, and seconds between two of them.</summary>
    const float StepRange = 10, StepInterval = 0.58f;

    readonly RandomSource random = RandomSource.Named("voices");
    float secondsToGroan, secondsToStep;

    protected override void OnFrame()
    {
        if (!Game.isGameStarted || Game.isGameEnded || Game.zombilePool.OrNull()?.zombiesSpawned is not { Count: > 0 } zombies)
            return;
        secondsToGroan -= Clock.Delta;
        secondsToStep -= Clock.Delta;
        if (secondsToGroan <= 0)
        {
            secondsToGroan = random.Range(MinGroanPause, MaxGroanPause);
            PlayGroan(zombies);
        }
        if (secondsToStep <= 0)
        {
            secondsToStep = StepInterval;
            PlayFootstep(zombies);
        }
    }

    /// <summary>
    /// Plays the groan of a random zombie. Those close to the player are more likely, and so are those
    /// behind, because the player cannot see them.
    /// </summary>
    void PlayGroan(List<ZombieBase> zombies)
    {
        if (Game.player.OrNull()?.Transform is not { } player)
            return;
        (EffectID Voice, Vector3 Position)? chosen = null;
        float minPerceivedDistance = float.MaxValue;
        foreach (var zombie in zombies)
        {
            if (!zombie.HasEnteredBattle || !CanGroan(zombie) || GetVoice(zombie) is not { } voice)
                continue;
            var position = zombie.Transform.Position;
            var offset = position - player.Position;
            bool isBehindPlayer = Vector3.Dot(offset, player.Forward) < 0;
            float perceivedDistance = offset.Length() * random.Range(0.3f, 1) * (isBehindPlayer ? 0.4f : 1);
            if (perceivedDistance < minPerceivedDistance)
                (chosen, minPerceivedDistance) = ((voice, position), perceivedDistance);
        }
        if (chosen is var (groan, origin))
            SoundManager.instance.PlayVoice(groan, origin, addPitch: random.Range(-0.12f, 0.12f));
    }

    /// <summary>
    /// Whether a zombie makes sounds. It is silent while it is frozen, or stopped by a rage or a question to the player.
    /// </summary>
    static bool CanMakeSounds(ZombieBase zombie) => zombie is { IsActive: true, beingSlow: false, beingFrozen: false };

    static bool CanGroan(ZombieBase zombie) =>
        CanMakeSounds(zombie) && !zombie.isDead() && zombie.stateManager?.currentState is ZombieState.Move or ZombieState.Idle;

    static EffectID? GetVoice(ZombieBase zombie) => zombie switch
    {
        { IsBoss: true } => null,
        ZombieDog => EffectID.Dog_Idle,
        ZombieBoomer => EffectID.Boomer_Idle,
        ZombieToad => EffectID.Toad_Idle,
        ZombieDesmodus => EffectID.Bat,
        ZombieCrawlCeiling => EffectID.Crawler_Idle,
        _ => zombie.isCrawl() ? EffectID.Crawler_Idle : EffectID.Zombie_Idle,
    };

    void PlayFootstep(List<ZombieBase> zombies)
    {
        var player = Game.player.OrNull()?.Transform.Position ?? Vector3.Zero;
        ZombieBase? nearest = null;
        float minDistance = StepRange;
        foreach (var zombie in zombies)
        {
            if (!CanMakeSounds(zombie) || zombie.IsBoss || zombie.stateManager?.currentState != ZombieState.Move)
                continue;
            float distance = Vector3.Distance(zombie.Transform.Position, player);
            if (distance < minDistance)
                (nearest, minDistance) = (zombie, distance);
        }
        if (nearest != null)
            SoundManager.instance.PlayVoice(GetFootstepSound(Game.curSceneID), nearest.Transform.Position, addPitch: random.Range(-0.15f, 0.1f));
    }

    /// <summary>The streets are wet from rain, and the yards are not paved.</summary>
    static EffectID GetFootstepSound(SceneID scene) => scene switch
    {
        SceneID.Hospital or SceneID.City_Corner or SceneID.ChinaTown or SceneID.ChinaTownView_2 => EffectID.FootStep_Wet,
        SceneID.RailRoad or SceneID.Slum => EffectID.FootStep_Gravel,
        _ => EffectID.FootStep,
    };
}
