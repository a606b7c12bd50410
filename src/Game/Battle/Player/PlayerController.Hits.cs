using Morvane.Engine;

namespace QProject;

/// <summary>What a zombie's blow does to the player, and how it is felt.</summary>
public sealed partial class PlayerController
{
    const float VenomSeconds = 5;

    /// <summary>In the tutorial's battle players up to this rank are never brought below two fifths of their health.</summary>
    const int LastShelteredLevel = 4;

    /// <param name="myModel">Who has thrown or burst, where there is no attacker.</param>
    public void BeHit(int dame, ZombieModel myModel, ZombieBase? attacker)
    {
        if (Game.isGameEnded || currentPlayerState == ePlayerState.Immortal || Game.curSceneID == SceneID.Map)
            return;
        var battle = Gameplay.instance;
        battle.isAttacked = true;
        battle.CountPlayerBehit++;
        dame = Shelter(dame);
        int taken = dame - (armor.OrNull()?.ReduceDame(dame) ?? 0);
        dameTake += taken;
        curHP -= taken;
        if (isDead())
        {
            if (!Game.IsWin)
            {
                Die();
                return;
            }
            curHP = 1;
        }
        Game.achievementManager.OrNull()?.CheckProperty(AchievementType.BehitCount, battle.CountPlayerBehit);
        SoundManager.instance.PlayerBehit();
        if (attacker == null)
            FeelThrown(myModel);
        else
            FeelBlow(attacker!);
    }

    /// <summary>Whoever is dead already dies no second time, however much still flies.</summary>
    void Die()
    {
        bool wasDead = AlreadyDead();
        PlayerDead();
        if (!wasDead)
            GuiManager.instance.Show(GuiManager.instance.reviveUIController!);
    }

    int Shelter(int dame)
    {
        if (!QTutorialManager.isTutorialPlay || Game.level > LastShelteredLevel)
            return dame;
        int floor = maxHP * 4 / 10;
        if (curHP - dame < floor)
            (curHP, dame) = (floor, 0);
        return curHP - dame < 1 ? curHP - 1 : dame;
    }

    void FeelThrown(ZombieModel thrower)
    {
        switch (thrower)
        {
            case >= ZombieModel.Homeless and <= ZombieModel.Nurse or >= ZombieModel.Devil and <= ZombieModel.HomelessFastAppear:
                Mark(ePlayerBehit.Top);
                break;
            case ZombieModel.Rocky or ZombieModel.Troll:
                Mark(ePlayerBehit.Top);
                Shake(CameraAnim.PosCamAnim.BossCenter);
                break;
            case ZombieModel.Venom or ZombieModel.Boomer or ZombieModel.Butcher or ZombieModel.Scientist:
                Screen?.BehitVenom(VenomSeconds);
                break;
            case ZombieModel.Toad:
                Screen?.BehitToad();
                break;
        }
    }

    void FeelBlow(ZombieBase attacker)
    {
        var manager = attacker.stateManager;
        var blow = manager?.currentAnimationInfo != null ? manager.attackType : AnimAttackType.None;
        bool isLeft = Transform.ToLocal(attacker.Transform.Position).X < 0;
        switch (attacker.GetZombieType())
        {
            case ZombieModel.CrawlCeiling or ZombieModel.FlyHead:
                Mark(ePlayerBehit.Top, blow);
                break;
            case ZombieModel.Dog:
                Mark(ePlayerBehit.Bottom, blow);
                break;
            case ZombieModel.Boomer:
                Screen?.BehitVenom(VenomSeconds);
                break;
            case ZombieModel.Toad:
                Screen?.BehitToad();
                break;
            case ZombieModel.Troll or ZombieModel.Butcher:
                if (blow == AnimAttackType.RightHandDown)
                    Shake(CameraAnim.PosCamAnim.TrollPowAttack);
                else if (blow is AnimAttackType.Knife1 or AnimAttackType.RightHandUp)
                    Shake(CameraAnim.PosCamAnim.TrollAttack);
                Mark(ePlayerBehit.Top);
                break;
            case var kind:
                if (kind == ZombieModel.Rocky || blow == AnimAttackType.RightHandStick)
                    Shake(isLeft ? CameraAnim.PosCamAnim.BossLeft : CameraAnim.PosCamAnim.BossRight);
                bool isCrawling = attacker.curLLegHP < 1 || attacker.curRLegHP <= 0;
                Mark(isCrawling ? ePlayerBehit.Bottom : isLeft ? ePlayerBehit.Left : ePlayerBehit.Right, blow);
                break;
        }
    }

    static void Mark(ePlayerBehit side, AnimAttackType blow = AnimAttackType.None) =>
        GuiManager.instance.playerBehitController.OrNull()?.playerBehit.OrNull()?.CreateBehitEffect(side, blow);

    void Shake(CameraAnim.PosCamAnim how) => cameraAnim.OrNull()?.PlayCamAnim(how);

    public void CameraBossDead() => Shake(CameraAnim.PosCamAnim.BossDead);

    public void CameraLose() => Shake(CameraAnim.PosCamAnim.PlayerLose);
}
