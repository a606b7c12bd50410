using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Counts kills in quick succession. When the combo ends, the count fades out, and if it was high enough a badge
/// slides in with the cash that it has earned.
/// </summary>
public sealed partial class Combo : Component
{
    const float StepSeconds = 0.1f, BadgeSeconds = 1.5f, SoundVolume = 0.75f;

    /// <summary>Position of the badge while it is hidden.</summary>
    static readonly Vector3 hiddenPosition = new(-150, -13.3667f, 0);

    /// <summary>The count, its caption, the cash, and the caption beside that.</summary>
    public Label kills, killsCaption, plusGold, textPlusGold;

    /// <summary>The badge that slides in.</summary>
    public SceneObject backPlusGold;

    /// <summary>Position to which the badge slides.</summary>
    public Transform target;

    /// <summary>Seconds from the last kill to the end of the combo.</summary>
    public float timeCombo = 3;

    /// <summary>Seconds for the badge to slide in or out.</summary>
    public float timeMove = 0.5f;

    /// <summary>The pulse animation of the count.</summary>
    public TweenScale? AnimScaleK;

    /// <summary>Number of kills in the combo.</summary>
    [Runtime] public int currentCombo;

    /// <summary>The number that is displayed. It counts up to <see cref="currentCombo"/> in steps.</summary>
    [Runtime] public int tempCountCombo;

    /// <summary>Seconds since the last kill; <see cref="float.MinValue"/> while nothing is counted.</summary>
    [Runtime] public float currentTimeCombo = float.MinValue;

    /// <summary>Whether the count is fading out.</summary>
    [Runtime] public bool visible;

    Color baseKillsColor;
    Vector3 lastBackPlusGoldLocalPos;

    /// <summary>Whether the displayed count is still counting up.</summary>
    bool changeValue;

    /// <summary>Whether the badge has to slide in.</summary>
    bool showPlusGold;

    /// <summary>Whether the badge has slid in, and is waiting to slide out.</summary>
    bool inVisiblePlusGold;

    /// <summary>Seconds since the last step of the count, or since the badge has stopped.</summary>
    float t;
    float alphaKillsColor;

    /// <summary>The tweens that slide the badge in and out.</summary>
    Tween? tweener1, tweener2;

    protected override void OnFirstFrame()
    {
        baseKillsColor = kills.Color;
        ShowCount("", "");
        lastBackPlusGoldLocalPos = backPlusGold.Transform.LocalPosition;
    }

    /// <summary>Adds a kill to the combo.</summary>
    public void PlusCombo()
    {
        currentCombo++;
        (currentTimeCombo, visible, changeValue) = (0, false, true);
        Fade(baseKillsColor.A);
        tweener1?.Complete();
        tweener2?.Complete();
    }

    /// <summary>Called at the end of the battle. Pays the combo at once, without waiting for the count to fade out.</summary>
    public void EndCombo()
    {
        currentTimeCombo = timeCombo;
        PayCombo();
    }

    protected override void OnFrame()
    {
        if (changeValue)
            AnimateCount();
        currentTimeCombo += Clock.Delta;
        if (currentTimeCombo > timeCombo && !visible)
            (currentTimeCombo, visible) = (float.MinValue, true);
        if (visible)
            End();
        MoveBadge();
        if (Game.Mode.HasScore)
            ARScoreUI.instance.OrNull()?.SetMulti(currentCombo);
    }

    void AnimateCount()
    {
        t += Clock.Delta;
        if (t < StepSeconds)
            return;
        if (tempCountCombo >= currentCombo)
        {
            changeValue = false;
            return;
        }
        (tempCountCombo, t) = (tempCountCombo + 1, 0);
        if (!Game.Mode.HasScore)
            ShowCount($"{tempCountCombo}", GetCaption(GetStage(tempCountCombo)));
        AnimScaleK.OrNull()?.ResetToBeginning();
        AnimScaleK.OrNull()?.PlayForward();
    }

    static ConfigComboRecord? GetStage(int kills) => Tables.configCombo.GetGoldAtCombo(kills);

    static string GetCaption(ConfigComboRecord? stage) =>
        string.IsNullOrEmpty(stage?.Description) ? QUtil.GetString(TextId.Killed).Trim() : QUtil.GetString(stage.Description);

    void ShowCount(string count, string caption) => (kills.Text, killsCaption.Text) = (count, caption);

    void Fade(float alpha)
    {
        alphaKillsColor = alpha;
        kills.Color = killsCaption.Color = baseKillsColor.WithAlpha(alpha);
    }

    /// <summary>Called in each frame while the count fades out. Pays the combo when the count is invisible.</summary>
    void End()
    {
        Fade(Math.Max(0, alphaKillsColor - Clock.Delta));
        if (alphaKillsColor > 0)
            return;
        ShowCount("", "");
        (t, visible) = (0, false);
        PayCombo();
    }

    void PayCombo()
    {
        if (GetStage(currentCombo) is { gold: not 0 } stage)
            Pay(stage);
        tempCountCombo = currentCombo = 0;
    }

    void Pay(ConfigComboRecord stage)
    {
        int amount = stage.gold * Game.CashFactor * Battle.GetBiasReward();
        showPlusGold = true;
        plusGold.Text = QUtil.GetStringFormatNum(Game.Mode.GetPaidCash(amount));
        textPlusGold.Text = QUtil.GetString(stage.Description);
        SoundManager.instance.PlayKillFanfare(stage.eSound, SoundVolume);
        Battle.AddTotalReward(new ConfigLuckyMissionGiftRecord { typeGift = eTypeLuckyGift.GameMoney, value = 0, number = amount });
        ControlResult.comboKillBonus += amount;
        if (currentCombo != 0)
            PlayerActions.ComboEnded(currentCombo);
    }

    void MoveBadge()
    {
        if (showPlusGold)
        {
            (showPlusGold, t) = (false, 0);
            tweener1 = Slide(target.LocalPosition).Then(FinishMove);
        }
        if (!inVisiblePlusGold)
            return;
        t += Clock.Delta;
        if (t < BadgeSeconds)
            return;
        (inVisiblePlusGold, t) = (false, 0);
        tweener2 = Slide(hiddenPosition);
    }

    Tween Slide(Vector3 position) => Tween.MoveLocal(backPlusGold.Transform, position, timeMove).With(Ease.QuartInOut);

    /// <summary>Called when the badge has slid in. It stays for a moment.</summary>
    public void FinishMove() => inVisiblePlusGold = true;
}
