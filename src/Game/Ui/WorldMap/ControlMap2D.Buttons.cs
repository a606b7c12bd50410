using Morvane.Engine;

namespace QProject;

/// <summary>What the map's points and buttons do. A point calls its operation by the name in the icon table.</summary>
public sealed partial class ControlMap2D
{
    public SceneObject? btnLeaderBoard;

    static void Report(string button) =>
        Game.deltaDNATrackingManager.OrNull()?.UiInteraction(Game.level, DNAUIAction.CLICK, DNAUILocation.WORLDMAP, button, DNAUIType.BUTTON);

    [Message]
    public void Battle(int idMark)
    {
        if (!IsGuarded)
            controlMission.ShowMissionInfo(idMark);
    }

    [Message] public void OpenSniper() => Sniper(0);

    /// <summary>Points of the map call it, too. Its battles come in a row, whatever the point is.</summary>
    [Message]
    public void Sniper(int idMark)
    {
        if (IsGuarded || QTutorialManager.isTutorialPlay)
            return;
        Game.Choose(MissionType.Sniper);
        controlMission.ShowMissionInfo(Record.CurMissionSniper);
    }

    [Message] public void OpenARPortal() => ARPortal(0);

    /// <summary>The way home: somebody waits there who explains it.</summary>
    [Message]
    public void ARPortal(int idMark)
    {
        if (!IsGuarded && !QTutorialManager.isTutorialPlay)
            StartRoutine(ShowGuide());
    }

    static IEnumerator<Wait> ShowGuide()
    {
        yield return Wait.Frame;
        Screens.goNpc_AR.OrNull()?.SetActive(true);
        Report("ARPotal");
    }

    /// <summary>Prepares the fight at home.</summary>
    public void OpenARMission()
    {
        Game.Choose(MissionType.AR);
        battleEquip.ShowMe();
        Report("ARNPC");
    }

    public void GotoEndlessMission()
    {
        Game.Choose(MissionType.Endless);
        Battle(0);
    }

    public void GotoGunTrialMission()
    {
        Game.Choose(MissionType.Trial);
        Battle(0);
    }

    /// <summary>Prepares the earliest mission on the map.</summary>
    [Message]
    public void QuickPlay()
    {
        if (IsGuarded || QTutorialManager.isTutorialPlay || FindNextMission() is not { } next)
            return;
        Game.Choose(MissionType.Normal);
        Battle(next.idPosition);
        Game.curMissionSelect = next.idPosition;
        battleEquip.ShowMe();
    }

    /// <summary>The mission of the campaign that comes first of those on the map.</summary>
    static BattleConfig? FindNextMission() =>
        Record.dicMission.Values.Select(mission => mission.Battle).OfType<BattleConfig>().MinBy(battle => battle.battleInfoID);

    [Message]
    public void Underconstruction()
    {
        if (!IsGuarded)
            QMessageBox.instance.Show(QMessageType.Information, "", QUtil.GetString(TextId.NoMissionHere), null, null);
    }

    /// <summary>Says what the boost against reloading is for, as long as some battles of it are left.</summary>
    [Message] public void NoReloadTrial(int idMark) => QMessageBox.instance.Tell(QUtil.GetString(TextId.WithoutReloadOnTrial));

    /// <summary>The weapon shop, on the gun that is on sale.</summary>
    [Message]
    public void Shop(int idMark)
    {
        bool isWanted = Record.tutorialStep is 12 or 35 || Record.tutorialStep2 == 3;
        if (IsGuarded || (QTutorialManager.isTutorialPlay && !isWanted))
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

    /// <summary>The player's best results at the game service.</summary>
    [Message]
    public void LeaderBoard()
    {
        if (IsGuarded || QTutorialManager.isTutorialPlay)
            return;
        Game.OpenLeaderBoard();
        Report("LeaderBoard");
    }

    [Message]
    public void OptionBtnClick()
    {
        if (IsGuarded || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2)
            return;
        Screens.Show(Screens.optionControllerController);
        Report("Options");
    }

    [Message]
    public void QuitBtnClick()
    {
        if (IsGuarded || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2)
            return;
        Game.AskToExitGame();
        Report("ExitGame");
    }
}
