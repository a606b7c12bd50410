using System.Numerics;
using Morvane.Engine;

namespace QProject;

// A pulsing text over the battle, for example when a wave begins or something has escaped.
public sealed partial class MainUIEvent
{
    const int FirstBattles = 3, EarlyBattles = 20, HintSeconds = 3, HintSize = 14;
    const float PulseSeconds = 0.5f, HintHeight = 100, MinPowerRatio = 1.25f;

    static readonly Vector3 pulseScale = new(2, 2, 1);

    public Label? alert;

    /// <summary>Number of pulses left.</summary>
    int dem;

    /// <summary>Text id of the pulsing hint; 0 if there is none.</summary>
    int hint;
    bool isSwitchHintShown, isAutoBuyHintShown;
    Vector3 lastAlertLocalScale;
    Tween? pulse;

    void PrepareAlert()
    {
        if (alert == null)
            return;
        lastAlertLocalScale = alert.Transform.LocalScale;
        alert.Transform.LocalScale = hiddenScale;
    }

    /// <param name="time">Number of pulses, which take a second each.</param>
    /// <param name="color">Hexadecimal digits. The nearest colour of the interface's palette is used.</param>
    /// <param name="y">Height above the centre.</param>
    public void ActiveAlert(int time, string text, int size, string color, float y)
    {
        if (alert == null)
            return;
        (dem, hint) = (time, 0);
        alert.Text = $"[{color}]{text}[-]";
        alert.FontSize = size;
        alert.Transform.LocalPosition = alert.Transform.LocalPosition with { Y = y };
        GrowAlert();
    }

    /// <summary>Tells players in their first battles which key is useful now.</summary>
    void ShowHint(int text, string color, int battles = FirstBattles)
    {
        if (Record.playBatleTime >= battles)
            return;
        ActiveAlert(HintSeconds, QUtil.GetString(text), HintSize, color, HintHeight);
        hint = text;
    }

    /// <summary>
    /// Called when the magazine is empty. Tells the player once per battle that switching guns is faster than
    /// reloading, unless the other gun is empty, too.
    /// </summary>
    public void ShowSwitchGunHint()
    {
        if (isSwitchHintShown || hint != 0 || Game.Mode.HasOneGun || !Record.equipedItems.TryGetValue(DataPlayerDefault.Default_SlotEqui2, out int other)
            || Gun?.dicCurBullet.GetValueOrDefault(other, 1) < 1)
            return;
        isSwitchHintShown = true;
        // A new gun is often put into the second slot, and is not used until the player changes guns.
        bool isBetter = GetPower(other) > MinPowerRatio * GetPower(Gun?.gunID ?? other);
        ShowHint(isBetter ? TextId.SwitchToStrongerGunHint : TextId.SwitchGunHint, "F0E8D4", isBetter ? EarlyBattles : FirstBattles);
    }

    static float GetPower(int gun) => BattleEquip.GetPower(gun, QUtil.GetLevelItem(gun));

    /// <summary>
    /// Called when a magazine is bought automatically. Tells the player so once per battle, because
    /// the display shows that no bullets are left.
    /// </summary>
    void ShowAutoBuyHint()
    {
        if (isAutoBuyHintShown || hint != 0 || IsOver)
            return;
        isAutoBuyHintShown = true;
        ShowHint(TextId.AutoBuyHint, "F0E8D4");
    }

    /// <summary>Hides a hint that the player has followed.</summary>
    void EndHint(int text)
    {
        if (hint != text)
            return;
        pulse?.Kill();
        HideAlert();
    }

    void GrowAlert()
    {
        alert!.Transform.LocalScale = lastAlertLocalScale;
        ScaleAlert(HoldAlert);
    }

    void HoldAlert()
    {
        dem--;
        ScaleAlert(dem > 0 ? GrowAlert : HideAlert);
    }

    void HideAlert()
    {
        hint = 0;
        alert.OrNull()?.Transform.LocalScale = hiddenScale;
    }

    /// <summary>Scales the alert up once. A new alert replaces one that is still pulsing.</summary>
    void ScaleAlert(Action next)
    {
        pulse?.Kill();
        pulse = Tween.Scale(alert!.Transform, pulseScale, PulseSeconds).With(Ease.SineOut).Then(next);
    }
}
