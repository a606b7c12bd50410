using Morvane.Engine;

namespace QProject;

/// <summary>Warns before a battle if the guns are too weak, or if the event's files are still being downloaded.</summary>
public sealed class EnterBattleWarning : Component
{
    public enum WarningType { Power = 0, Download = 1 }

    public Tag lbTitle;
    public Label lbCaption;
    public TagButton lbYes, lbNo;

    [Runtime] public WarningType warningtype;

    /// <summary>The gun to upgrade.</summary>
    int _gunid;

    public void Show(int gunid)
    {
        _gunid = gunid;
        Show(WarningType.Power, TextId.GunsAreTooWeak, QUtil.GetString(TextId.PlayAnyway), QUtil.GetString(TextId.UpgradeGun));
    }

    /// <summary>Warns that the event's files are still being downloaded. Here the right button starts the battle.</summary>
    public void ShowWarningDownload() => Show(WarningType.Download, TextId.StartWithoutEventData, QUtil.GetString(TextId.No), QUtil.GetString(TextId.Yes));

    void Show(WarningType type, int caption, string yes, string no)
    {
        warningtype = type;
        SceneObject.SetActive(true);
        lbTitle.Text = QUtil.GetString(TextId.Warning);
        lbCaption.Text = QUtil.GetString(caption);
        (lbYes.Text, lbNo.Text) = (yes, no);
    }

    [Message]
    public void OnBtnYes()
    {
        Hide();
        if (warningtype == WarningType.Power)
            Screens.battleEquip.EnterBattle();
    }

    [Message]
    public void OnBtnNo()
    {
        Hide();
        if (warningtype == WarningType.Power)
            Screens.controlShop.ShowShop(_gunid);
        else
            Screens.battleEquip.EnterBattle();
    }

    [Message] public void OnBtnBack() => Hide();

    public void Hide() => SceneObject.SetActive(false);
}
