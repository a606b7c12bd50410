using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Health, rage, death and revival.
public sealed partial class PlayerController
{
    public enum ePlayerState
    {
        /// <summary>Can be hurt.</summary>
        Nomal = 0,
        /// <summary>Immortal from the next frame on.</summary>
        BeginImmortal = 1,
        Immortal = 2,
        Dead = 3,
    }

    /// <summary>Metres ahead of the player at which the grenade of a revive explodes.</summary>
    const float ReviveGrenadeDistance = 4;

    int _maxHP, _curHP, _regHP;

    /// <summary>Real time of the last regeneration.</summary>
    float regTimeCounter;

    /// <summary>Set when a value has changed. The battle screen displays the new value and resets the flag.</summary>
    [Runtime] public bool isChangeHP, isChangeGrenadesCount, isChangeAidKitCount;

    [Runtime] public int maxHP { get => _maxHP; set => (_maxHP, isChangeHP) = (value, true); }

    [Runtime] public int curHP { get => _curHP; set => (_curHP, isChangeHP) = (value, true); }

    /// <summary>Health that is restored each second.</summary>
    [Runtime] public int regHP { get => _regHP; set => (_regHP, isChangeHP) = (value, true); }

    /// <summary>Mana, which abilities require: the maximum, the current value, and the gain per second.</summary>
    [Runtime] public int maxMP, curMP, regMP;

    /// <summary>Damage taken since the battle began or the last rage ended. It fills the meter for the next rage.</summary>
    [Runtime] public int dameTake;

    /// <summary>Whether the player is in a rage, and whether the rage has been used up.</summary>
    [Runtime] public bool pow, powed;

    /// <summary>Seconds for which the player is invulnerable after a revive, a throw or the start of a rage.</summary>
    public float timeImmortal = 8;

    /// <summary>Seconds for which the player has been invulnerable.</summary>
    [Runtime] public float currentTimeImmortal;
    [Runtime] public ePlayerState currentPlayerState;

    public void RefreshHpAndMp()
    {
        maxHP = curHP = Game.GetTotalSkill().HP;
        regHP = 0;
        curMP = StartMana;
        powed = false;
    }

    void UpdateState()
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

    /// <summary>Whether <see cref="PlayerDead"/> was called. The health can be used up before that.</summary>
    public bool AlreadyDead() => currentPlayerState == ePlayerState.Dead;

    public void PlayerDead()
    {
        gun.OrNull()?.StopShotting();
        curHP = 0;
        currentPlayerState = ePlayerState.Dead;
    }

    /// <summary>
    /// Restores full health, and makes the player invulnerable for some seconds. Ammunition and armour stay as they are.
    /// </summary>
    /// <param name="isUseGrenades">Whether a free grenade explodes in front of the player.</param>
    public void Revive(bool isUseGrenades)
    {
        lastAct = LastAction.Revive;
        BattleScreen?.PlayImmortalEffect();
        Immortal();
        RefreshHpAndMp();
        SoundManager.instance.PlayAudio2D(EffectID.Heal);
        if (isUseGrenades)
            UseGrenades(Transform.Position + (Transform.Forward * ReviveGrenadeDistance) with { Y = 0 });
        PlayerActions.Revived();
        BattleScreen?.DisableGrenadeAndAidEffect();
    }

    /// <summary>Keeps the player alive with 1 health, because a battle that is won cannot be lost any more.</summary>
    internal void PreventDeath()
    {
        curHP = 1;
        if (AlreadyDead())
            currentPlayerState = ePlayerState.Nomal;
    }

    public void Immortal() => currentPlayerState = ePlayerState.BeginImmortal;

    /// <summary>Whether the player is in a rage.</summary>
    public bool IsPow() => pow;

    /// <summary>Starts the effects of a rage on the player.</summary>
    public void PlayerPow()
    {
        pow = powed = true;
        SoundManager.instance.PlayAudio2D(EffectID.fire_shot);
        DailyQuestManager.ShootWhileRage = false;
        ScreenEffects.Grey = 1;
    }

    /// <summary>Ends the effects of a rage, because a battle can be left during one.</summary>
    protected override void OnRemoved()
    {
        ScreenEffects.Grey = 0;
        foreach (var ability in SpAb.All)
            ability.ClearReferences();
    }

    /// <summary>Ends the effects of a rage on the player.</summary>
    public void PlayerUnPow()
    {
        pow = false;
        if (Game.Mode.CanRefillRage)
            powed = false;
        dameTake = 0;
        ScreenEffects.Grey = 0;
        TurnBy(Angles.ToEuler(Transform.Rotation), Vector2.Zero);       // eases back into the limits of the view
        if (!DailyQuestManager.ShootWhileRage)
            PlayerActions.RagedWithoutShot();
    }
}
