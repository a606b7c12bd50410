using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Rage: the meter, which fills when the player is hit, the button for a full meter, and the time left. Except in the endless
// mode, there is one rage per battle.
public sealed partial class MainUIEvent
{
    const float ScaleSeconds = 0.5f;

    /// <summary>Makes the meter fill clockwise.</summary>
    static readonly Vector3 mirrored = new(-1, 1, 1);

    /// <summary>The meter.</summary>
    public QuadRadianAnim? powBar;

    /// <summary>The button for a full meter, and the time left during the rage.</summary>
    public SceneObject? goPow, powPanel;
    public Label? minuteTimePow, secondTimePow, milisecondTimePow;

    /// <summary>Turns with the end of the filled part of the meter.</summary>
    public SceneObject? thumbBarEffect;

    /// <summary>Effects on the full meter, at the end of a filling meter, and over the fire button during the rage.</summary>
    public Effect? powEffect, thumbEffect, powFireEffect;

    /// <summary>Rage that does not come from hits, as a fraction of the meter.</summary>
    [Runtime] public float bonusRageTemp;

    /// <summary>The part of <see cref="bonusRageTemp"/> that the meter shows. It rises gradually.</summary>
    [Runtime] public float bonusRage;

    /// <summary>
    /// Set when a rage begins, and when the meter reappears. The first frame after the rage then starts the meter from zero.
    /// </summary>
    [Runtime] public bool startPow;

    /// <summary>Original particle sizes, which are restored after the effects have shrunk.</summary>
    float lastStartSizePowEffect, lastStartSizePowFireEffect;

    /// <summary>The damage taken that the meter shows. It rises gradually to the actual value.</summary>
    float valueCurrentPowDamage;
    bool isFull;

    /// <summary>Scales the panel with the time left.</summary>
    Tween? tweenerScale;

    /// <summary>Scales the meter.</summary>
    Tween? tweenerScale1;

    /// <summary>Shrinks the particles of <see cref="powEffect"/> when the rage begins.</summary>
    Tween? tweenerScale2;

    /// <summary>Shrinks the particles of <see cref="powFireEffect"/> when the rage has ended.</summary>
    Tween? tweenerScale3;

    /// <summary>Scales <see cref="powFireEffect"/> up when the rage begins.</summary>
    Tween? tweenerScale4;

    void PrepareRage()
    {
        startPow = false;
        lastStartSizePowEffect = powEffect.OrNull()?.StartSize ?? 0;
        lastStartSizePowFireEffect = powFireEffect.OrNull()?.StartSize ?? 0;
        powPanel.OrNull()?.Transform.LocalScale = hiddenScale;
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
            Scale(ref tweenerScale, powPanel, hiddenScale);
        }
        valueCurrentPowDamage = RaiseGradually(valueCurrentPowDamage, player.dameTake);
        bonusRage = RaiseGradually(bonusRage, bonusRageTemp);
        ShowMeter(player);
    }

    static float RaiseGradually(float displayed, float actual) => displayed < actual ? displayed + Clock.Delta * actual : actual;

    void ShowTimeLeft(float seconds)
    {
        seconds = Math.Max(0, seconds);
        minuteTimePow.OrNull()?.Text = Game.ParseMinute(seconds);
        secondTimePow.OrNull()?.Text = Game.ParseSecond(seconds);
        milisecondTimePow.OrNull()?.Text = Game.ParseMilisecond(seconds);
    }

    void ShowMeter(PlayerController player)
    {
        int healthAtRage = Battle.GetPowDamageReceived(), requiredDamage = player.maxHP - healthAtRage;
        float fraction = healthAtRage == 0 || requiredDamage <= 0 ? 0 : Math.Min(1, bonusRage + valueCurrentPowDamage / requiredDamage);
        if (powBar is { SceneObject.ActiveInHierarchy: true })
            powBar.setCircleAngle(fraction);
        thumbBarEffect.OrNull()?.Transform.LocalEulerAngles = new Vector3(0, 0, fraction < 1 ? fraction * 360 : 0);
        bool wasFull = isFull;
        isFull = fraction >= 1 && !player.powed;
        if (!isFull || wasFull)
            return;
        goPow.OrNull()?.SetActive(true);
        powEffect.OrNull()?.SceneObject.SetActive(true);
        thumbEffect.OrNull()?.SceneObject.SetActive(false);
        ShowHint(TextId.RageHint, "FF8A2B", EarlyBattles);      // the first battles rarely do enough damage to fill the meter
        if (!DailyQuestManager.ShootBeforeRage)
            PlayerActions.RageFilledWithoutShot();
        if (!Game.IsWin)
            AdsManager.instance.Fetch(AdsManager.MEDIATION_TYPE.REWARDED_VIDEO, AdsManager.MEDIATION_STATE.RESPAWN);
    }

    public void BtnPowOnClick()
    {
        powBar.OrNull()?.setCircleAngle(0);
        bonusRage = bonusRageTemp = 0;
        EndHint(TextId.RageHint);
        Battle.SlowMotionZombies();
        startPow = true;
        ShowTimeLeft(Battle.timePow);
        powPanel.OrNull()?.Transform.LocalScale = hiddenScale;
        Scale(ref tweenerScale, powPanel, Vector3.One);
        Shrink(ref tweenerScale2, powEffect, DisablePowEffect);
        Scale(ref tweenerScale1, powBar.OrNull()?.SceneObject, hiddenScale);
        if (powFireEffect != null)
        {
            powFireEffect.SceneObject.SetActive(true);
            tweenerScale4?.Complete();
            float size = powFireEffect.Transform.LocalScale.X;
            powFireEffect.Transform.LocalScale = hiddenScale;
            tweenerScale4 = Tween.Scale(powFireEffect.Transform, new Vector3(size), ScaleSeconds).With(Ease.QuadOut);
        }
        goPow.OrNull()?.SetActive(false);
    }

    static void Scale(ref Tween? tween, SceneObject? target, Vector3 scale)
    {
        tween?.Complete();
        tween = target == null ? null : Tween.Scale(target.Transform, scale, ScaleSeconds).With(Ease.QuadOut);
    }

    static void Shrink(ref Tween? tween, Effect? effect, Action onFinished)
    {
        tween?.Complete();
        tween = effect == null ? null
            : Tween.Value(effect.StartSize, 0, ScaleSeconds, size => effect.StartSize = size).With(Ease.QuadOut).EndWith(effect).Then(onFinished);
    }

    void DisablePowEffect()
    {
        if (!Game.Mode.CanRefillRage)
            thumbBarEffect.OrNull()?.SetActive(false);
        ResetAndHide(powEffect, lastStartSizePowEffect);
        DisableGrenadeAndAidEffect();
    }

    static void ResetAndHide(Effect? effect, float size)
    {
        if (effect == null)
            return;
        effect.StartSize = size;
        effect.SceneObject.SetActive(false);
    }

    /// <summary>Called when the rage has ended. Shows the meter again if the mode allows another rage.</summary>
    public void BeginDisableFireEffect()
    {
        tweenerScale4?.Complete();
        Shrink(ref tweenerScale3, powFireEffect, () => ResetAndHide(powFireEffect, lastStartSizePowFireEffect));
        if (!Game.Mode.CanRefillRage)
            return;
        tweenerScale1?.Complete();
        startPow = true;
        powBar.OrNull()?.setCircleAngle(0);
        powBar.OrNull()?.Transform.LocalScale = mirrored;
        thumbBarEffect.OrNull()?.Transform.LocalEulerAngles = Vector3.Zero;
        thumbEffect.OrNull()?.SceneObject.SetActive(true);
    }

    /// <summary>Called at the end of the battle. Turns off all effects that highlight something.</summary>
    public void DisableEffect()
    {
        thumbBarEffect.OrNull()?.SetActive(false);
        ResetAndHide(powEffect, lastStartSizePowEffect);
        thumbEffect.OrNull()?.SceneObject.SetActive(false);
        btnAidEffect.OrNull()?.SceneObject.SetActive(false);
        btnGrenadeEffect.OrNull()?.SceneObject.SetActive(false);
    }
}
