using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A line across the battle that pulses: a wave begins, something has escaped.</summary>
public sealed partial class MainUIEvent
{
    const int FirstBattles = 3, BattlesWithNewGuns = 20, HintSeconds = 3, HintSize = 14;
    const float PulseSeconds = 0.5f, HintHeight = 100, MuchStronger = 1.25f;

    static readonly Vector3 grown = new(2, 2, 1);

    public Label? alert;

    /// <summary>Pulses that are still to come.</summary>
    int dem;

    /// <summary>The text of the hint that pulses; 0 when none does.</summary>
    int hint;
    bool knowsOtherGun, knowsOfBullets;
    Vector3 lastAlertLocalScale;
    Tween? pulse;

    void PrepareAlert()
    {
        if (alert == null)
            return;
        lastAlertLocalScale = alert.Transform.LocalScale;
        alert.Transform.LocalScale = gone;
    }

    /// <param name="time">Pulses of a second each.</param>
    /// <param name="color">In hexadecimal digits; the look's own colour that comes nearest is taken.</param>
    /// <param name="y">Height above the middle.</param>
    public void ActiveAlert(int time, string str, int size, string color, float y)
    {
        if (alert == null)
            return;
        (dem, hint) = (time, 0);
        alert.Text = $"[{color}]{str}[-]";
        alert.FontSize = size;
        alert.Transform.LocalPosition = alert.Transform.LocalPosition with { Y = y };
        Grow();
    }

    /// <summary>In his first battles the player is told which key helps now.</summary>
    void ShowHint(int text, string color, int battles = FirstBattles)
    {
        if (Record.playBatleTime >= battles)
            return;
        ActiveAlert(HintSeconds, QUtil.GetString(text), HintSize, color, HintHeight);
        hint = text;
    }

    /// <summary>The magazine is empty: once a battle the player hears of what is faster than a full one, unless he has emptied the other gun, too.</summary>
    public void TellOfOtherGun()
    {
        if (knowsOtherGun || hint != 0 || Game.Mode.HasOneGun || !Record.equipedItems.TryGetValue(DataPlayerDefault.Default_SlotEqui2, out int other)
            || Gun?.dicCurBullet.GetValueOrDefault(other, 1) < 1)
            return;
        knowsOtherGun = true;
        // A new gun often takes the second place, and stays there until the player asks for it.
        bool isBetter = PowerOf(other) > MuchStronger * PowerOf(Gun?.gunID ?? other);
        ShowHint(TextId.OtherGun, "F0E8D4", isBetter ? BattlesWithNewGuns : FirstBattles);
    }

    static float PowerOf(int gun) => BattleEquip.PowerOf(gun, QUtil.GetLevelItem(gun));

    /// <summary>A magazine is bought unasked: once a battle the player, who sees that no more are left, hears of it.</summary>
    void TellOfBullets()
    {
        if (knowsOfBullets || hint != 0 || IsOver)
            return;
        knowsOfBullets = true;
        ShowHint(TextId.BulletsBuyThemselves, "F0E8D4");
    }

    /// <summary>The player has done it: nothing tells him how any more.</summary>
    void EndHint(int text)
    {
        if (hint != text)
            return;
        pulse?.Kill();
        HideAlert();
    }

    void Grow()
    {
        alert!.Transform.LocalScale = lastAlertLocalScale;
        Pulse(Hold);
    }

    void Hold()
    {
        dem--;
        Pulse(dem > 0 ? Grow : HideAlert);
    }

    void HideAlert()
    {
        hint = 0;
        alert.OrNull()?.Transform.LocalScale = gone;
    }

    /// <summary>A new alert takes the place of one that still pulses.</summary>
    void Pulse(Action then)
    {
        pulse?.Kill();
        pulse = Tween.Scale(alert!.Transform, grown, PulseSeconds).With(Ease.SineOut).Then(then);
    }
}
