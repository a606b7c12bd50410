using Morvane.Engine;

namespace QProject;

/// <summary>
/// The window of the selected battle: the place, the enemies, the rewards and the recommended gun. Its button leads to the
/// equipment, or directly into battles with a lent gun.
/// </summary>
public sealed partial class ControlMission : Component, IRefreshable
{
    /// <summary>Position of the displayed mission, or the number of a trial battle; 0 for none.</summary>
    [Runtime] public int curMissionSelect;

    /// <summary>The displayed kind of battle.</summary>
    MissionType shownType;

    /// <summary>Called once, when the window is created.</summary>
    public void Init()
    {
        LoadingManager.instance.LoadingSceneStart += LoadingSceneStart;
        Game.EquipedItemsChange += RefreshBtnRecommend;
        SceneObject.SetActive(false);
    }

    /// <summary>Opens the window for the selected kind of battle.</summary>
    public void ShowMissionInfo(int idMark) => Game.Mode.ShowInfo(this, idMark);

    /// <summary>For developers: selects a trial battle by its number.</summary>
    static bool SelectTypedTrial()
    {
        if (!FastPlay.isGunTrial || Tables.configGunTrainBattle.GetConfigByID(FastPlay.missionID) == null)
            return false;
        if (Record.MissionTrialId != FastPlay.missionID)
            Game.BackupTrialMissionId = Record.MissionTrialId;
        Record.MissionTrialId = FastPlay.missionID;
        Game.SelectMode(MissionType.Trial);
        return true;
    }

    internal void ShowMainMissionInfo(int idMark)
    {
        if (SelectTypedTrial())
        {
            ShowGunTrialMissionInfo();
            return;
        }
        if (!Record.dicMission.TryGetValue(idMark, out var mission)
            || (FastPlay.missionID == 0 ? mission : new MisssionInfo(FastPlay.missionID)).Battle is not { } battle)
        {
            Log.Error($"idMark {idMark} NOT FOUND");
            return;
        }
        ShowMe();
        curMissionSelect = idMark;
        ShowBattle(battle, battle.battleInfoID, Describe(battle));
    }

    /// <summary>Returns the goal, unless it is the usual one, and the battle's description.</summary>
    static string Describe(BattleConfig battle) => GetBattleChallengeDes(battle) is { Length: > 0 } goal
        ? $"{goal}\n{QUtil.GetString(battle.desID)}"
        : QUtil.GetString(battle.desID);

    internal void ShowGunTrialMissionInfo()
    {
        if (Tables.configGunTrainBattle.GetConfigByID(Record.MissionTrialId) is not { } battle)
            return;
        ShowMe();
        curMissionSelect = Record.MissionTrialId;
        ShowBattle(battle, 0, QUtil.GetString(TextId.GunTrialMissionDescription));
        title.Text = QUtil.GetString(TextId.GunTrial);
        ShowLentGun(battle.suggestGun == GunTrainManager.TrialGunIDOnStarterPack ? Record.GunTrialSkin : 0);
    }

    /// <param name="number">0 for a battle without a number.</param>
    void ShowBattle(BattleConfig battle, int number, string description)
    {
        ShowPanels(isEndless: false);
        ShowPlace(battle.idPosition);
        descript.Text = number == 0 ? description : QUtil.ParseString(TextId.MissionAndPlace, number, description);
        ShowDifficulty(battle.difficultInfo);
        ShowRewards(battle);
        ShowWarning(battle);
        ShowRecommendation(battle);
    }

    void ShowMe()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_NONE)
            Game.subMapState = SubMapState.MAP_STATE_BATLE;
        shownType = Game.missiontype;
        Screens.ShowShow(SceneObject);
    }

    public void RefreshContents()
    {
        Game.SelectMode(shownType);
        RefreshBtnRecommend();
    }

    public void HideMe()
    {
        if (Game.subMapState == SubMapState.MAP_STATE_BATLE)
            Game.subMapState = SubMapState.MAP_STATE_NONE;
        Screens.HideHide(SceneObject);
        curMissionSelect = 0;
    }

    void LoadingSceneStart()
    {
        if (Game.curSceneID != SceneID.Map)
            HideMe();
    }

    [Message]
    public void OnStartClick()
    {
        Game.FixedWrongEquipWeapon();
        if (Game.Mode is not (EndlessMode or SniperMode))
        {
            if (curMissionSelect == 0)
                return;
            Game.curMissionSelect = curMissionSelect;
        }
        if (Game.Mode.HasOneGun)
            GunTrainManager.instance.OnPlayClick();
        else
            Screens.battleEquip.ShowMe();
    }

    [Message] public void OnShopClick() => Screens.controlShop.ShowShop();

    [Message]
    public void OnCloseClick()
    {
        Game.SelectMode(MissionType.Normal);
        HideMe();
    }

    /// <summary>Closes the window if its trial battle was removed.</summary>
    public void CloseLentGun()
    {
        if (curMissionSelect != 0 && Game.Mode is LentGunMode)
            OnCloseClick();
    }
}
