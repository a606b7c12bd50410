using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The half that fights: it takes a target, turns to it, fires for at most a second, and chooses again.</summary>
public sealed partial class AutoPlay
{
    /// <summary>What a metre and a degree weigh in the choice of a target.</summary>
    const float MetreWeight = 10, DegreeWeight = 0.25f;

    /// <summary>Degrees within which it fires, and seconds for which it stays on a target.</summary>
    const float Aimed = 1, Patience = 1;

    /// <summary>Radians a second.</summary>
    public float RotateSpeed = 0.75f;

    ZombieBase? curtargetzombie;
    SceneObject? stone;
    bool isShot;
    float timestartshot;

    static PlayerController Player => Game.player!;

    static MainUIEvent? Screen => GuiManager.instance.mainUIController.OrNull()?.mainUIEvent.OrNull();

    public void UpdateAutoInBattle()
    {
        CheckForBuyBullet();
        CheckForRage();
        CheckRemoveIfTargetDie();
        CheckFindTarget();
        if (curtargetzombie == null && stone == null)
            CheckForReload();
        else
            RotateTowardsTarget();
    }

    public static void CheckForBuyBullet()
    {
        if (Player.gun.OrNull() is { } gun && Game.GetCurBulletGun(gun.gunID) < 2 * gun.clipSize && Game.CheckCanBuySomeBullet(gun.gunID))
            Screen?.BtnBulletOnClick();
    }

    public static void CheckForRage()
    {
        if (Gameplay.instance.isPlayerLowHP && Game.zombilePool.OrNull()?.NumOfActiveZombie() > 0 && Screen is { } screen && screen.ReadyForRage())
            screen.BtnPowOnClick();
    }

    public void CheckRemoveIfTargetDie()
    {
        bool isZombieGone = curtargetzombie is not null && curtargetzombie.OrNull()?.livingState != ZombieLivingState.ZOMBIE_LIVING;
        bool isStoneGone = stone is not null && stone.OrNull()?.ActiveInHierarchy != true;
        bool hasHadEnough = isShot && Clock.Time > timestartshot + Patience;
        if (isZombieGone || hasHadEnough)
            curtargetzombie = null;
        if (isStoneGone || hasHadEnough)
            stone = null;
        if (!isZombieGone && !isStoneGone && !hasHadEnough)
            return;
        Screen?.SimulateFireButtonFressed(false);
        isShot = false;
    }

    public void CheckFindTarget()
    {
        curtargetzombie ??= FindTargetZombie();
        stone ??= FindStone();
    }

    public static ZombieBase? FindTargetZombie()
    {
        ZombieBase? best = null;
        float lowest = float.PositiveInfinity;
        foreach (var zombie in Game.zombilePool.OrNull()?.zombiesSpawned ?? [])
        {
            if (!CanBeShot(zombie) || zombie.headPart?.fastCollider == null)
                continue;
            var (place, head) = (zombie.Transform.Position, Gameplay.HeadOf(zombie));
            if (zombie is ZombieDesmodus or ZombieCrawlCeiling)
                place.Y = head.Y = Player.Transform.Position.Y;     // how high they hang does not make them farther
            if (Score(place, head) is var score && score < lowest)
                (best, lowest) = (zombie, score);
        }
        return best;
    }

    static bool CanBeShot(ZombieBase zombie) =>
        zombie.livingState == ZombieLivingState.ZOMBIE_LIVING && !zombie.isBehindWall() && !zombie.isProtected();

    /// <summary>What a stone-throwing boss has in the air, or holds.</summary>
    public static SceneObject? FindStone()
    {
        if (Game.boss.OrNull() is not ZombieBoss1 boss || !CanBeShot(boss) || boss.stateManager?.currentState == ZombieState.Throw)
            return null;
        SceneObject? best = null;
        float lowest = float.PositiveInfinity;
        foreach (var thrown in boss.stones)
            if (thrown is { ActiveInHierarchy: true } && Score(thrown.Transform.Position, Gameplay.MiddleOf(thrown)) is var score && score < lowest)
                (best, lowest) = (thrown, score);
        return best;
    }

    static float Score(Vector3 place, Vector3 aim) =>
        MetreWeight * Vector3.Distance(Player.Transform.Position, place) + DegreeWeight * Angles.Between(aim - Player.AimOrigin, Player.Transform.Forward);

    public void CheckForReload()
    {
        if (Player.gun.OrNull() is { } gun && gun.curBullet < gun.clipSize)
            Screen?.ReloadBtnOnClick();
    }

    public void RotateTowardsTarget()
    {
        var aim = stone is not null ? Gameplay.MiddleOf(stone) : Gameplay.HeadOf(curtargetzombie!);
        var (way, ahead) = (aim - Player.AimOrigin, Player.Transform.Forward);
        float left = Angles.Between(way, ahead);
        if (left > Aimed)
        {
            float share = Math.Min(1, RotateSpeed * Angles.ToDegrees * Clock.Delta / left);
            Player.Transform.Rotation = Angles.Look(Vector3.Transform(Vector3.UnitZ, Quaternion.Slerp(Angles.Look(ahead), Angles.Look(way), share)));
            return;
        }
        Screen?.SimulateFireButtonFressed(true);
        if (!isShot)
            (isShot, timestartshot) = (true, Clock.Time);
    }

    /// <summary>In rage the view finds its targets itself; this only fires.</summary>
    public static void AutoShotWhenRage(ZombieSpawned? zombie, SceneObject? stone)
    {
        if (stone is null && zombie?.zombieBase.OrNull()?.headPart == null)
            return;
        var aim = stone is not null ? Gameplay.MiddleOf(stone) : Gameplay.HeadOf(zombie!.zombieBase!);
        if (Angles.Between(aim - Player.AimOrigin, Player.Transform.Forward) < Aimed)
            Screen?.SimulateFireButtonFressed(true);
    }
}
