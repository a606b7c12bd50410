using Morvane.Engine;

namespace QProject;

// Actions of the map's points and buttons. A point calls the method that the icon table names.
public sealed partial class ControlMap2D
{
    public SceneObject? btnLeaderBoard;

    static void Report(string button) =>
        Game.deltaDNATrackingManager.OrNull()?.UiInteraction(Game.level, DNAUIAction.CLICK, DNAUILocation.WORLDMAP, button, DNAUIType.BUTTON);

    /// <summary>Opens the window of the selected kind of battle.</summary>
    /// <param name="idMark">Position of a main mission on the map. Other kinds of battles ignore it.</param>
    [Message]
    public void Battle(int idMark)
    {
        if (!IsInputBlocked)
            controlMission.ShowMissionInfo(idMark);
    }

    [Message] public void OpenSniper() => Sniper(0);

    /// <summary>Opens the next sniper mission, whatever number a point on the map passes.</summary>
    [Message]
    public void Sniper(int idMark)
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay)
            return;
        Game.SelectMode(MissionType.Sniper);
        controlMission.ShowMissionInfo(Record.CurMissionSniper);
    }

    [Message] public void OpenARPortal() => ARPortal(0);

    /// <summary>Shows the character who explains the fight at home.</summary>
    [Message]
    public void ARPortal(int idMark)
    {
        if (!IsInputBlocked && !QTutorialManager.isTutorialPlay)
            StartRoutine(ShowGuide());
    }

    static IEnumerator<Wait> ShowGuide()
    {
        yield return Wait.Frame;
        Screens.goNpc_AR.OrNull()?.SetActive(true);
        Report("ARPotal");
    }

    /// <summary>Opens the equipment for the fight at home.</summary>
    public void OpenARMission()
    {
        Game.SelectMode(MissionType.AR);
        battleEquip.ShowMe();
        Report("ARNPC");
    }

    public void GotoEndlessMission()
    {
        Game.SelectMode(MissionType.Endless);
        Battle(0);
    }

    public void GotoGunTrialMission()
    {
        Game.SelectMode(MissionType.Trial);
        Battle(0);
    }

    /// <summary>Opens the equipment for the earliest mission on the map.</summary>
    [Message]
    public void QuickPlay()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay || FindNextMission() is not { } next)
            return;
        Game.SelectMode(MissionType.Normal);
        Battle(next.idPosition);
        Game.curMissionSelect = next.idPosition;
        battleEquip.ShowMe();
    }

    /// <summary>Returns the mission on the map that comes first in the campaign.</summary>
    static BattleConfig? FindNextMission() =>
        Record.dicMission.Values.Select(mission => mission.Battle).OfType<BattleConfig>().MinBy(battle => battle.battleInfoID);

    [Message]
    public void Underconstruction()
    {
        if (!IsInputBlocked)
            QMessageBox.instance.Show(QMessageType.Information, "", QUtil.GetString(TextId.NoMissionHere), null, null);
    }

    /// <summary>Explains the no-reload boost, which is lent for some battles.</summary>
    [Message] public void NoReloadTrial(int idMark) => QMessageBox.instance.ShowNotice(QUtil.GetString(TextId.NoReloadTrialRunning));

    /// <summary>Opens the weapon shop, with the gun that is on sale.</summary>
    [Message]
    public void Shop(int idMark)
    {
        // These steps lead to the shop.
        bool isTutorialStep = Record.tutorialStep is 12 or 35 || Record.tutorialStep2 == 3;
        if (IsInputBlocked || (QTutorialManager.isTutorialPlay && !isTutorialStep))
            return;
        if (Game.idGunSale != 0)
            Screens.controlShop.ShowShop(Game.idGunSale);
        else
            Screens.controlShop.ShowShop();
        Report("Shop");
    }

    [Message] public void OpenShop() => Shop(0);

    [Message]
    public void GiftCode()
    {
        Screens.Show(Screens.giftCodeGuiController);
        Report("GiftCode");
    }

    /// <summary>Opens the leaderboard of the game service.</summary>
    [Message]
    public void LeaderBoard()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay)
            return;
        Game.OpenLeaderBoard();
        Report("LeaderBoard");
    }

    [Message]
    public void OptionBtnClick()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2)
            return;
        Screens.Show(Screens.optionControllerController);
        Report("Options");
    }

    [Message]
    public void QuitBtnClick()
    {
        if (IsInputBlocked || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2)
            return;
        Game.AskToExitGame();
        Report("ExitGame");
    }
}
