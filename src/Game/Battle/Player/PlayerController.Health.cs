using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Health, rage, death and coming back.</summary>
public sealed partial class PlayerController
{
    public enum ePlayerState
    {
        /// <summary>Takes hits.</summary>
        Nomal = 0,
        /// <summary>Immortal from the next frame on.</summary>
        BeginImmortal = 1,
        Immortal = 2,
        Dead = 3,
    }

    /// <summary>Metres ahead at which the grenade of a revive goes off.</summary>
    const float ReviveGrenadeDistance = 4;

    int _maxHP, _curHP, _regHP;
    float regTimeCounter;

    /// <summary>The battle screen draws what has changed, and takes the marks away.</summary>
    [Runtime] public bool isChangeHP, isChangeGrenadesCount, isChangeAidKitCount;

    [Runtime] public int maxHP { get => _maxHP; set => (_maxHP, isChangeHP) = (value, true); }

    [Runtime] public int curHP { get => _curHP; set => (_curHP, isChangeHP) = (value, true); }

    /// <summary>Health that comes back each second.</summary>
    [Runtime] public int regHP { get => _regHP; set => (_regHP, isChangeHP) = (value, true); }

    /// <summary>What abilities draw on.</summary>
    [Runtime] public int maxMP, curMP, regMP;

    /// <summary>Health lost since the battle or the last rage; it feeds the next one.</summary>
    [Runtime] public int dameTake;

    /// <summary>In rage; and whether it has been used up.</summary>
    [Runtime] public bool pow, powed;

    public float timeImmortal = 8;
    [Runtime] public float currentTimeImmortal;
    [Runtime] public ePlayerState currentPlayerState;

    public void RefreshHpAndMp()
    {
        maxHP = curHP = Game.GetTotalSkill().HP;
        regHP = 0;
        curMP = StartMana;
        powed = false;
    }

    void StepState()
    {
        switch (currentPlayerState)
        {
            case ePlayerState.Immortal:
                currentTimeImmortal += Clock.Delta;
                if (currentTimeImmortal < timeImmortal)
                    break;
                currentPlayerState = ePlayerState.Nomal;
                BattleScreen?.StopImmortalEffect();
                break;
            case ePlayerState.BeginImmortal:
                (currentTimeImmortal, currentPlayerState) = (0, ePlayerState.Immortal);
                break;
            case ePlayerState.Nomal when Game.autoPlay.isAutoPlayBattle && !pow && !QTutorialManager.isSlowMotion:
                Game.autoPlay.UpdateAutoInBattle();
                break;
        }
    }

    void Regenerate()
    {
        if (Clock.RealTime - regTimeCounter <= 1)
            return;
        regTimeCounter = Clock.RealTime;
        if (curHP < maxHP && regHP >= 1)
            PlusHeath(regHP);
        if (curMP < maxMP)
            curMP = Math.Min(curMP + regMP, maxMP);
    }

    public void PlusHeath(int value) => curHP = Math.Min(curHP + value, maxHP);

    public bool isDead() => curHP < 1;

    public bool AlreadyDead() => currentPlayerState == ePlayerState.Dead;

    public void PlayerDead()
    {
        gun.OrNull()?.StopShotting();
        curHP = 0;
        currentPlayerState = ePlayerState.Dead;
    }

    /// <summary>Full health and some seconds without a scratch; ammunition and armour stay as they are.</summary>
    /// <param name="isUseGrenades">Clears the way with a grenade, which costs nothing.</param>
    public void Revive(bool isUseGrenades)
    {
        lastAct = LastAction.Revive;
        BattleScreen?.PlayImmortalEffect();
        Immortal();
        RefreshHpAndMp();
        SoundManager.instance.PlayAudio2D(EffectID.Heal);
        if (isUseGrenades)
            UseGrenades(Transform.Position + (Transform.Forward * ReviveGrenadeDistance) with { Y = 0 });
        Deeds.Revived();
        BattleScreen?.DisableGrenadeAndAidEffect();
    }

    /// <summary>Nobody dies of a battle that is won.</summary>
    internal void KeepLastBreath()
    {
        curHP = 1;
        if (AlreadyDead())
            currentPlayerState = ePlayerState.Nomal;
    }

    public void Immortal() => currentPlayerState = ePlayerState.BeginImmortal;

    public bool IsPow() => pow;

    public void PlayerPow()
    {
        pow = powed = true;
        SoundManager.instance.PlayAudio2D(EffectID.fire_shot);
        DailyQuestManager.ShootWhileRage = false;
        ScreenEffects.Grey = 1;
    }

    /// <summary>A battle can be left in the middle of a rage.</summary>
    protected override void OnRemoved()
    {
        ScreenEffects.Grey = 0;
        foreach (var ability in SpAb.All)
            ability.Forget();
    }

    public void PlayerUnPow()
    {
        pow = false;
        if (Game.Mode.RageComesAgain)
            powed = false;
        dameTake = 0;
        ScreenEffects.Grey = 0;
        TurnBy(Angles.ToEuler(Transform.Rotation), Vector2.Zero);       // back from beyond the limits, gently
        if (!DailyQuestManager.ShootWhileRage)
            Deeds.RagedWithoutShot();
    }
}
