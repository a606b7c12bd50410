using System.Numerics;
using Morvane.Engine;

namespace QProject;

// What happens to a body part after the damage of a shot.
public sealed partial class ZombiePartDetectOnHit
{
    /// <summary>Seconds until a pool of blood appears under the body.</summary>
    const float BloodPoolDelay = 2.5f;

    /// <summary>The pieces in the order of <see cref="ZombieMeshPartConfig.PartNames"/>, each with its parts.</summary>
    static readonly (ZombiePart Upper, ZombiePart Below)[] pieces =
    [
        (ZombiePart.RightLegUpper, ZombiePart.RightLegBelow), (ZombiePart.LeftLegUpper, ZombiePart.LeftLegBelow),
        (ZombiePart.RightArmUpper, ZombiePart.RightArmBelow), (ZombiePart.LeftArmUpper, ZombiePart.LeftArmBelow),
        (ZombiePart.Head, ZombiePart.None),
    ];

    /// <summary>Removes the part if it was destroyed, as soon as all impacts of the shot have done their damage.</summary>
    IEnumerator<Wait> DoSomethingWithMyPart(Vector3 dir)
    {
        yield return Wait.FrameEnd;
        while (Battle.ShouldDelayHits)
            yield return Wait.Frame;
        if (Game.gameCurState != GameState.GAME_STATE_ACTION_PHRASE)
            yield break;
        if (Zombie is { } zombie)
        {
            // Pellets can destroy both halves of a limb at once, but it must be severed only once.
            if (IsPartDead(part, zombie) && NeedDetectWithMissPart(zombie.misspart))
                Lose(zombie, dir);
            if ((part & Body) != 0 && zombie is { curBodyHP: 0, isDeadImmediate: false })
                BlowApart(zombie, dir);
        }
        Game.zombilePool.OrNull()?.CacheActiveColliders();
        if (Battle.playingLastShotSniperStep == Gameplay.LastShotHitting)
            ShowSniperBlood();
    }

    void Lose(ZombieBase zombie, Vector3 dir)
    {
        zombie.misspart |= part;
        zombie.CallOnMissPartChange();
        CalReloadModel(zombie.misspart, zombieRoot);
        switch (CurrentEffect)
        {
            case GunEffect.DropPart or GunEffect.CritDropPart:
                zombie.DropPart(part, dir);
                break;
            case GunEffect.ExplosePart or GunEffect.CritExplosePart:
                ZombieEffect.instance.PlayEffectZombiePartDead(Transform.Position);
                break;
        }
        SoundManager.instance.ZombieExplosivePart(part, Transform.Position);
        if ((part & (LeftArm | RightArm)) != 0)
            PlayerActions.ArmShotOff();
        else if ((part & (LeftLeg | RightLeg)) != 0)
            PlayerActions.LegShotOff();
    }

    void BlowApart(ZombieBase zombie, Vector3 dir)
    {
        var effect = CurrentEffect;
        if (effect is GunEffect.DropPart or GunEffect.CritDropPart)
            zombie.DropPart(part, dir);
        if (effect is >= GunEffect.DropPart and <= GunEffect.CritExplosePart)
            ZombieEffect.instance.PlayEffectZombiePartDead(Transform.Position);
        zombie.DeadImmediate(Transform.Position, part);
    }

    void ShowSniperBlood()
    {
        if (Game.player.OrNull()?.gun.OrNull() is not { } gun)
            return;
        gun.lastHitZombiePart = Transform;
        gun.PlayEffectBloodPool(Transform.Position, BloodPoolDelay);
        if (Zombie is not { } zombie)
            return;
        if (part == ZombiePart.Head && IsPartDead(part, zombie))
            gun.PlayEffectHeadShotSniper(Transform.Position);
        else
            gun.SpawnBloodSniper(Transform.Position);
    }

    /// <summary>What the gun in hand does to a part that it destroys.</summary>
    static GunEffect CurrentEffect => (GunEffect)(Game.player.OrNull()?.gun.OrNull()?.gunConfig?.gunEffect ?? 0);

    /// <summary>Whether a limb or the head is destroyed.</summary>
    public static bool IsPartDead(ZombiePart part, ZombieBase zombie) => part < ZombiePart.Shield && (part & Body) == 0 && zombie.isExplore(part);

    /// <summary>Shows the body without what it has lost.</summary>
    public static void CalReloadModel(ZombiePart misspart, SceneObject? zombieRoot)
    {
        if (zombieRoot.OrNull()?.GetComponent<ZombieBase>() is { LosesLimbs: true } zombie
            && FindStatus(misspart) is { } status)
            ZombieModelData.instance.ActivateModel((ZombieModel)zombie.zombieConfig.zombieType, status, zombie);
    }

    /// <summary>Returns null if nothing is lost, if more than three parts are, or if the combination is invalid.</summary>
    internal static ModelStatus? FindStatus(ZombiePart misspart)
    {
        if (misspart >= ZombiePart.Shield || (misspart & Body) != 0)
            return null;
        int lost = 0;
        for (int i = 0; i < pieces.Length; i++)
        {
            bool upper = (misspart & pieces[i].Upper) != 0, below = (misspart & pieces[i].Below) != 0;
            if (upper && below)
                return null;
            lost |= upper || below ? 1 << i : 0;
        }
        return ZombieMeshPartConfig.StatusOf(lost);
    }

    /// <summary>Leaves an arrow stuck where it hit. Its scale is <see cref="Arrow.MetresPerUnit"/>, rounded.</summary>
    public void CreateArrow(Transform arrow, BulletHit bulletHit) =>
        Arrow.CreateArrowInEnv(arrow.SceneObject, collider: null, bulletHit.hitPosition, Transform, showEffect: false, new Vector3(0.00333f), isZombie: true);

    public void RemoveAllArrow() => Arrow.RemoveAllArrowInEnv(Transform, EffectPoolManager.instance.pool.OrNull()?.Transform);
}
