using Morvane.Engine;

namespace QProject;

// Dialogs that open when the player enters the map. All of them wait in the queue of pop-ups.
public sealed partial class ControlMap2D
{
    /// <summary>Boosts won in the endless mode that the map still has to announce.</summary>
    [Runtime] public List<BoostItems> EndlessBoostReward = [];

    // Whether these dialogs are open
    [Runtime] public bool isOpenningDailyPack, isOpenningEventPopup;

    /// <summary>The menu over the map. Full-screen dialogs hide it.</summary>
    public SceneObject mainMenu;

    static void Queue(PopupController.POPUP_NAME name, GuiController screen, Action? opening = null) => PopupController.Instance?.Push(_ =>
    {
        opening?.Invoke();
        Screens.Show(screen);
    }, name, PopupController.POPUP_TYPE.CONTROLLER, PopupController.DISPLAY_TYPE.WORLDMAP, [screen], delay: 0);

    static void Queue(PopupController.POPUP_NAME name, Action<QMessageBox> show, params object[] parameters) => PopupController.Instance?.Push(
        _ => show(QMessageBox.instance), name, PopupController.POPUP_TYPE.MESSAGEBOX, PopupController.DISPLAY_TYPE.WORLDMAP, parameters, delay: 0);

    /// <summary>Called once per run.</summary>
    void QueueEntryDialogs()
    {
        CallDailyBonusOpenDialog();
        if (Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true && !Record.hadGetLoginReward)
            CallOpenLoginRewardDialog();
        OpenEventPopup();
    }

    public void CallDailyBonusOpenDialog() => Queue(PopupController.POPUP_NAME.DAILYREWARD, Screens.dailyBonusGuiController);

    public void CallOpenLoginRewardDialog() =>
        Queue(PopupController.POPUP_NAME.EVENTLOGINREWARD, Screens.dialogLoginRewardController);

    /// <summary>Queues the server's own pop-up, unless the player has turned it off for today.</summary>
    public void OpenEventPopup()
    {
        isOpenningEventPopup = false;
        if (Server.hasSpecialPopupFromServer && !Record.skipEventPopupToday && Server.popupImage != null)
            Queue(PopupController.POPUP_NAME.EVENTBANNER, Screens.eventPopupController, () => isOpenningEventPopup = true);
    }

    public void ShowEndlessBoostRewardNoti()
    {
        foreach (var boost in EndlessBoostReward)
            ShowBoostInfo(boost);
        EndlessBoostReward.Clear();
    }

    /// <summary>Shows for how many battles a boost was lent.</summary>
    public void ShowBoostInfo(BoostItems item)
    {
        var (icon, name, description) = item switch
        {
            BoostItems.NoLimitBullet => ("InfiBullet", "Infinite bullets", "You will not pay for bullets anymore"),
            BoostItems.NeverReload => ("NoReload", "No reload", "Gun will not reload when shooting"),
            BoostItems.DoubleGold => ("DoubleCash", "Double cash", ""),
            BoostItems.NeverRepair => ("NeverRepair", "Unbreakable", ""),
            _ => ("", "", ""),
        };
        if (icon == "")
            return;
        string text = $"[DFAE2E]{Language.ToUpper(QUtil.GetString(name))}[-]:[FFFFFF]{(description == "" ? "" : QUtil.GetString(description))}[-]";
        Queue(PopupController.POPUP_NAME.FREEBOOSTFROMENDLESS, box =>
        {
            string battlesLeft = $"{QUtil.GetString(TextId.BattlesLeft)} {Game.GetTimeOfTrialBoost(item)}";
            box.Show(QMessageType.OKBtnOnly, QUtil.GetString(TextId.Boost), text, box.Hide, null, null,
                new ItemInfoShow(isShow: true, icon, battlesLeft, amount: 0, strX: "+", price: 0, priceType: -1, showAmount: false) { itemType = 1 });
        }, icon, item);
    }

    public void ShowNoReloadTrialPopup() => Queue(PopupController.POPUP_NAME.FREENORELOADDAILY, static box =>
        box.ShowNotice(QUtil.ParseString(TextId.NoReloadTrialStarted, GunTrainManager.NO_RELOAD_TRIAL_NUMBER_OF_TIME)));

    /// <summary>
    /// After lost battles, shows which easier mission was added to the map, and suggests an upgrade if one is in reach. It
    /// is suggested once per lost mission, and with each easier mission.
    /// </summary>
    public void CheckUpgradeGunSuggestion()
    {
        bool suggestsUpgrade = QDefine.SHOW_GUN_UPGRADING_SUGGESTION_POPUP && (QSystem.failBattleIdList[0] != -1 || easierMissionText != "");
        if (suggestsUpgrade && !ControlInfoItemShop.CanUpgrade(FindStrongestGun()))
        {
            QSystem.failBattleIdList[0] = -1;
            suggestsUpgrade = false;
        }
        if (!suggestsUpgrade && easierMissionText == "")
            return;
        string title = QUtil.GetString(TextId.UpgradeAdviceTitle), easierMission = easierMissionText, question = QUtil.GetString(TextId.UpgradeAdviceMessage);
        easierMissionText = "";
        if (!suggestsUpgrade)
        {
            Queue(PopupController.POPUP_NAME.UPGRADEGUN, box => box.ShowNotice(title, easierMission, null));
            return;
        }
        QSystem.failBattleIdList.Insert(0, -1);         // keeps the lost battle in the list, so that it leads to no further suggestion
        string text = easierMission == "" ? question : $"{easierMission}\n{question}";
        Queue(PopupController.POPUP_NAME.UPGRADEGUN, box => box.Show(QMessageType.Question, title, text,
            ShopForBetterGun, box.Hide, box.Hide, txtYes: QUtil.GetString(TextId.Upgrade), txtNo: QUtil.GetString(TextId.Cancel)));
    }

    static void ShopForBetterGun()
    {
        Screens.controlShop.ShowShop(FindStrongestGun());
        QMessageBox.instance.Hide();
    }

    /// <summary>Returns the stronger of the two equipped guns.</summary>
    static int FindStrongestGun()
    {
        int first = Record.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1);
        int second = Record.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui2);
        return DamageOf(second) > DamageOf(first) ? second : first;

        static int DamageOf(int gun) => Tables.configUpgradeItem.GetConfigByIdLevel(gun, QUtil.GetLevelItem(gun))?.damage_ ?? 0;
    }
}
