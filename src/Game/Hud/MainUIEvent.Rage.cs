using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Rage: the meter that blows fill, the button when it is full, and the time that is left of it. Outside of the endless mode a
/// battle has one rage.
/// </summary>
public sealed partial class MainUIEvent
{
    const float ChangeSeconds = 0.5f;

    /// <summary>The meter fills with the clock.</summary>
    static readonly Vector3 mirrored = new(-1, 1, 1);

    public QuadRadianAnim? powBar;

    /// <summary>The button of a full meter, and the time that is left while the rage runs.</summary>
    public SceneObject? goPow, powPanel;
    public Label? minuteTimePow, secondTimePow, milisecondTimePow;

    /// <summary>Runs round the end of the meter.</summary>
    public SceneObject? thumbBarEffect;

    /// <summary>On the full meter, on the end of one that fills, and over the fire button while the rage runs.</summary>
    public Effect? powEffect, thumbEffect, powFireEffect;

    /// <summary>Rage from elsewhere than from blows, as it was given and as the meter shows it.</summary>
    [Runtime] public float bonusRageTemp, bonusRage;

    /// <summary>A rage has begun, or the meter has come back: the first frame after that starts it from zero.</summary>
    [Runtime] public bool startPow;

    float lastStartSizePowEffect, lastStartSizePowFireEffect, valueCurrentPowDamage;
    bool isFull;

    // One motion each: of the time that is left, the meter, the full meter's glow, the fire's size and the fire as a whole.
    Tween? tweenerScale, tweenerScale1, tweenerScale2, tweenerScale3, tweenerScale4;

    void PrepareRage()
    {
        startPow = false;
        lastStartSizePowEffect = powEffect.OrNull()?.StartSize ?? 0;
        lastStartSizePowFireEffect = powFireEffect.OrNull()?.StartSize ?? 0;
        powPanel.OrNull()?.Transform.LocalScale = gone;
        goPow.OrNull()?.SetActive(false);
        powEffect.OrNull()?.SceneObject.SetActive(false);
        powFireEffect.OrNull()?.SceneObject.SetActive(false);
        btnAidEffect.OrNull()?.SceneObject.SetActive(false);
        btnGrenadeEffect.OrNull()?.SceneObject.SetActive(false);
    }

    public void GiveBonusRage(float value) => bonusRageTemp += value;

    public bool ReadyForRage() => goPow is { ActiveInHierarchy: true };

    void UpdateRage()
    {
        if (!Game.Mode.HasRage || Player is not { } player)
            return;
        if (player.IsPow())
        {
            powFireEffect.OrNull()?.SceneObject.SetActive(Game.gameCurState != GameState.GAME_STATE_IGM);
            ShowTimeLeft(Battle.zombiesState == Gameplay.eZombiesState.SlowMotion ? Battle.timePow - Battle.currentTimePow : 0);
            return;
        }
        if (startPow && Battle.zombiesState == Gameplay.eZombiesState.None)
        {
            (startPow, valueCurrentPowDamage) = (false, 0);
            Scale(ref tweenerScale, powPanel, gone);
        }
        valueCurrentPowDamage = Follow(valueCurrentPowDamage, player.dameTake);
        bonusRage = Follow(bonusRage, bonusRageTemp);
        ShowMeter(player);
    }

    static float Follow(float shown, float real) => shown < real ? shown + Clock.Delta * real : real;

    void ShowTimeLeft(float seconds)
    {
        seconds = Math.Max(0, seconds);
        minuteTimePow.OrNull()?.Text = Game.ParseMinute(seconds);
        secondTimePow.OrNull()?.Text = Game.ParseSecond(seconds);
        milisecondTimePow.OrNull()?.Text = Game.ParseMilisecond(seconds);
    }

    void ShowMeter(PlayerController player)
    {
        int leftAtRage = Battle.GetPowDamageReceived(), needed = player.maxHP - leftAtRage;
        float share = leftAtRage == 0 || needed <= 0 ? 0 : Math.Min(1, bonusRage + valueCurrentPowDamage / needed);
        if (powBar is { SceneObject.ActiveInHierarchy: true })
            powBar.setCircleAngle(share);
        thumbBarEffect.OrNull()?.Transform.LocalEulerAngles = new Vector3(0, 0, share < 1 ? share * 360 : 0);
        bool wasFull = isFull;
        isFull = share >= 1 && !player.powed;
        if (!isFull || wasFull)
            return;
        goPow.OrNull()?.SetActive(true);
        powEffect.OrNull()?.SceneObject.SetActive(true);
        thumbEffect.OrNull()?.SceneObject.SetActive(false);
        ShowHint(TextId.RageIsFull, "FF8A2B");
        if (!DailyQuestManager.ShootBeforeRage)
            Deeds.RageFilledWithoutShot();
        if (!Game.IsWin)
            AdsManager.instance.Fetch(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.RESPAWN);
    }

    public void BtnPowOnClick()
    {
        powBar.OrNull()?.setCircleAngle(0);
        bonusRage = bonusRageTemp = 0;
        EndHint(TextId.RageIsFull);
        Battle.SlowMotionZombies();
        startPow = true;
        ShowTimeLeft(Battle.timePow);
        powPanel.OrNull()?.Transform.LocalScale = gone;
        Scale(ref tweenerScale, powPanel, Vector3.One);
        Shrink(ref tweenerScale2, powEffect, DisablePowEffect);
        Scale(ref tweenerScale1, powBar.OrNull()?.SceneObject, gone);
        if (powFireEffect != null)
        {
            powFireEffect.SceneObject.SetActive(true);
            tweenerScale4?.Complete();
            float size = powFireEffect.Transform.LocalScale.X;
            powFireEffect.Transform.LocalScale = gone;
            tweenerScale4 = Tween.Scale(powFireEffect.Transform, new Vector3(size), ChangeSeconds).With(Ease.QuadOut);
        }
        goPow.OrNull()?.SetActive(false);
    }

    static void Scale(ref Tween? slot, SceneObject? thing, Vector3 to)
    {
        slot?.Complete();
        slot = thing == null ? null : Tween.Scale(thing.Transform, to, ChangeSeconds).With(Ease.QuadOut);
    }

    static void Shrink(ref Tween? slot, Effect? effect, Action then)
    {
        slot?.Complete();
        slot = effect == null ? null
            : Tween.Value(effect.StartSize, 0, ChangeSeconds, size => effect.StartSize = size).With(Ease.QuadOut).EndWith(effect).Then(then);
    }

    void DisablePowEffect()
    {
        if (!Game.Mode.RageComesAgain)
            thumbBarEffect.OrNull()?.SetActive(false);
        SwitchOff(powEffect, lastStartSizePowEffect);
        DisableGrenadeAndAidEffect();
    }

    static void SwitchOff(Effect? effect, float size)
    {
        if (effect == null)
            return;
        effect.StartSize = size;
        effect.SceneObject.SetActive(false);
    }

    /// <summary>Rage is over. Where it can come again, so does the meter.</summary>
    public void BeginDisableFireEffect()
    {
        tweenerScale4?.Complete();
        Shrink(ref tweenerScale3, powFireEffect, () => SwitchOff(powFireEffect, lastStartSizePowFireEffect));
        if (!Game.Mode.RageComesAgain)
            return;
        tweenerScale1?.Complete();
        startPow = true;
        powBar.OrNull()?.setCircleAngle(0);
        powBar.OrNull()?.Transform.LocalScale = mirrored;
        thumbBarEffect.OrNull()?.Transform.LocalEulerAngles = Vector3.Zero;
        thumbEffect.OrNull()?.SceneObject.SetActive(true);
    }

    /// <summary>The battle is over: nothing calls for attention any more.</summary>
    public void DisableEffect()
    {
        thumbBarEffect.OrNull()?.SetActive(false);
        SwitchOff(powEffect, lastStartSizePowEffect);
        thumbEffect.OrNull()?.SceneObject.SetActive(false);
        btnAidEffect.OrNull()?.SceneObject.SetActive(false);
        btnGrenadeEffect.OrNull()?.SceneObject.SetActive(false);
    }
}
