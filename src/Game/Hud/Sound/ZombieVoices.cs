using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Makes approaching zombies audible: now and then one of them groans, and the nearest one has footsteps. All
/// sounds come from the position of the zombie.
/// </summary>
public sealed class ZombieVoices : Component
{
    const float ShortestPause = 0.8f, LongestPause = 2.4f;

    /// <summary>Distance in metres up to which footsteps can be heard, and seconds between two of them.</summary>
    const float StepsWithin = 10, StepEvery = 0.58f;

    readonly RandomSource random = RandomSource.Named("voices");
    float untilGroan, untilStep;

    protected override void OnFrame()
    {
        if (!Game.isGameStarted || Game.isGameEnded || Game.zombilePool.OrNull()?.zombiesSpawned is not { Count: > 0 } zombies)
            return;
        untilGroan -= Clock.Delta;
        untilStep -= Clock.Delta;
        if (untilGroan <= 0)
        {
            untilGroan = random.Range(ShortestPause, LongestPause);
            PlayGroan(zombies);
        }
        if (untilStep <= 0)
        {
            untilStep = StepEvery;
            Step(zombies);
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
        (EffectID Voice, Vector3 Place)? chosen = null;
        float least = float.MaxValue;
        foreach (var zombie in zombies)
        {
            if (!zombie.HasEnteredBattle || !IsWalking(zombie) || VoiceOf(zombie) is not { } voice)
                continue;
            var place = zombie.Transform.Position;
            var way = place - player.Position;
            float weight = way.Length() * random.Range(0.3f, 1) * (Vector3.Dot(way, player.Forward) < 0 ? 0.4f : 1);
            if (weight < least)
                (chosen, least) = ((voice, place), weight);
        }
        if (chosen is var (groan, from))
            SoundManager.instance.PlayVoice(groan, from, addPitch: random.Range(-0.12f, 0.12f));
    }

    /// <summary>
    /// Whether a zombie makes sounds. It is silent while it is frozen, or stopped by a rage or a question to the player.
    /// </summary>
    static bool IsFree(ZombieBase zombie) => zombie is { IsActive: true, beingSlow: false, beingFrozen: false };

    static bool IsWalking(ZombieBase zombie) => IsFree(zombie) && !zombie.isDead() && zombie.stateManager?.currentState is ZombieState.Move or ZombieState.Idle;

    static EffectID? VoiceOf(ZombieBase zombie) => zombie switch
    {
        { IsBoss: true } => null,
        ZombieDog => EffectID.Dog_Idle,
        ZombieBoomer => EffectID.Boomer_Idle,
        ZombieToad => EffectID.Toad_Idle,
        ZombieDesmodus => EffectID.Bat,
        ZombieCrawlCeiling => EffectID.Crawler_Idle,
        _ => zombie.curLLegHP < 1 || zombie.curRLegHP < 1 ? EffectID.Crawler_Idle : EffectID.Zombie_Idle,
    };

    void Step(List<ZombieBase> zombies)
    {
        var player = Game.player.OrNull()?.Transform.Position ?? Vector3.Zero;
        ZombieBase? nearest = null;
        float least = StepsWithin;
        foreach (var zombie in zombies)
            if (IsFree(zombie) && !zombie.IsBoss && zombie.stateManager?.currentState == ZombieState.Move && Vector3.Distance(zombie.Transform.Position, player) is var away && away < least)
                (nearest, least) = (zombie, away);
        if (nearest != null)
            SoundManager.instance.PlayVoice(GetFootstepSound(Game.curSceneID), nearest.Transform.Position, addPitch: random.Range(-0.15f, 0.1f));
    }

    /// <summary>The streets are wet from rain, and the yards are not paved.</summary>
    static EffectID GetFootstepSound(SceneID place) => place switch
    {
        SceneID.Hospital or SceneID.City_Corner or SceneID.ChinaTown or SceneID.ChinaTownView_2 => EffectID.FootStep_Wet,
        SceneID.RailRoad or SceneID.Slum => EffectID.FootStep_Gravel,
        _ => EffectID.FootStep,
    };
}
