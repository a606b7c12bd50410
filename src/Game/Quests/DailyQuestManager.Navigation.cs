using Morvane.Engine;

namespace QProject;

// Opens the screen or mission in which a daily quest can be completed.
public sealed partial class DailyQuestManager
{
    /// <summary>Missions in the order in which they are tried, the easiest first.</summary>
    static readonly DailyQuestAction[] missionActions =
        [DailyQuestAction.ENTER_EASY_MISSION, DailyQuestAction.ENTER_MEDIUM_MISSION, DailyQuestAction.ENTER_HARD_MISSION, DailyQuestAction.ENTER_BOSS_MISSION];

    static DailyQuestAction GetAction(DailyQuestType questType) => questType switch
    {
        DailyQuestType.MakeGold or DailyQuestType.PlayGame or DailyQuestType.PlayVideo or DailyQuestType.UpRank => DailyQuestAction.NONE,
        DailyQuestType.EnterBattleWithSomeBullets or DailyQuestType.RepairArmor or DailyQuestType.UseBoostDamage
            or DailyQuestType.UseBoostFirerate or DailyQuestType.UseBoostX2Money or DailyQuestType.UseBoostX2Critical
            => DailyQuestAction.ENTER_ANY_MISSION_SKIP_ACCEPT,
        DailyQuestType.WinEasy => DailyQuestAction.ENTER_EASY_MISSION,
        DailyQuestType.WinNormal => DailyQuestAction.ENTER_MEDIUM_MISSION,
        DailyQuestType.WinHard => DailyQuestAction.ENTER_HARD_MISSION,
        DailyQuestType.KillBoss => DailyQuestAction.ENTER_BOSS_MISSION,
        DailyQuestType.PlayCasino or DailyQuestType.MakeGoldFromCasino => DailyQuestAction.OPEN_CASINO,
        DailyQuestType.BuyBulletInShop or DailyQuestType.RepairGun or DailyQuestType.UpgradeGun => DailyQuestAction.OPEN_WEAPON,
        DailyQuestType.EnterStore => DailyQuestAction.OPEN_STORE,
        DailyQuestType.ShareAchievement => DailyQuestAction.OPEN_ACHIEVEMENT,
        DailyQuestType.CompleteAnyMission => DailyQuestAction.OPEN_QUEST,
        DailyQuestType.Sensitive => DailyQuestAction.OPEN_SETTING,
        DailyQuestType.InviteFriend => DailyQuestAction.INVITE_FRIEND,
        DailyQuestType.FreeGold => DailyQuestAction.USE_FREE_GOLD,
        _ => DailyQuestAction.ENTER_ANY_MISSION,
    };

    /// <summary>
    /// Returns the method of the map's button that opens a screen; null for missions. If the map has
    /// no such method, the screen is unavailable.
    /// </summary>
    static string? GetButtonMethod(DailyQuestAction action) => action switch
    {
        DailyQuestAction.OPEN_CASINO => nameof(ControlMap2D.OpenCasino),
        DailyQuestAction.OPEN_WEAPON => nameof(ControlMap2D.OpenShop),
        DailyQuestAction.OPEN_STORE => nameof(ControlMap2D.OpenStore),
        DailyQuestAction.OPEN_ACHIEVEMENT => nameof(ControlMap2D.OpenAchievement),
        DailyQuestAction.OPEN_QUEST => nameof(ControlMap2D.LevelInfoClick),
        DailyQuestAction.OPEN_SETTING => nameof(ControlMap2D.OptionBtnClick),
        DailyQuestAction.INVITE_FRIEND => "FBAddFriendBtnClick",
        DailyQuestAction.USE_FREE_GOLD => nameof(ControlMap2D.FreeCashOpen),
        _ => null,
    };

    /// <summary>Returns what to open for a quest, and whether to skip the mission window.</summary>
    public static (DailyQuestAction Action, bool SkipAccept) GetQuestAction(DailyQuestType questType)
    {
        var requested = GetAction(questType);
        return (FindAvailableAction(requested), requested == DailyQuestAction.ENTER_ANY_MISSION_SKIP_ACCEPT);
    }

    /// <summary>
    /// Returns the easiest available mission if any mission is accepted, otherwise the
    /// action itself; NONE if it is unavailable.
    /// </summary>
    internal static DailyQuestAction FindAvailableAction(DailyQuestAction requested) =>
        requested is DailyQuestAction.ENTER_ANY_MISSION or DailyQuestAction.ENTER_ANY_MISSION_SKIP_ACCEPT ? missionActions.FirstOrDefault(CanExecuteQuest)
        : CanExecuteQuest(requested) ? requested
        : DailyQuestAction.NONE;

    public static bool CanExecuteQuest(DailyQuestAction questAction) =>
        GetButtonMethod(questAction) is { } button
            ? GuiManager.FindMap() is { } map && Messages.HasReceiver(map.SceneObject, button)
            : FindMission(questAction) != null;

    static MisssionInfo? FindMission(DailyQuestAction action)
    {
        foreach (var mission in Record.dicMission.Values)
            if (action == DailyQuestAction.ENTER_BOSS_MISSION ? Game.IsBossMission(mission)
                : missionActions.Contains(action) && mission.Battle?.difficultInfo == action - DailyQuestAction.ENTER_ANY_MISSION)
                return mission;
        return null;
    }

    public void ExecuteQuest(DailyQuestData questData)
    {
        var (action, skipsAccept) = GetQuestAction(questData.questType);
        Go(action, skipsAccept);
    }

    /// <summary>Closes the quest screen and opens the screen or mission.</summary>
    internal static void Go(DailyQuestAction action, bool skipsAccept = false)
    {
        if (action == DailyQuestAction.NONE || GuiManager.FindMap() is not { } map)
            return;
        Screens.guiQuest.Hide();
        if (GetButtonMethod(action) is { } button)
            Messages.Send(map.SceneObject, button);
        else
            Open_Mission(map, action, skipsAccept);
    }

    static void Open_Mission(ControlMap2D map, DailyQuestAction questAction, bool skipAccept)
    {
        if (FindMission(questAction) is not { idPosition: var position })
            return;
        Game.SelectMode(MissionType.Normal);
        map.Battle(position);
        if (!skipAccept)
            return;
        Game.curMissionSelect = position;
        map.battleEquip.ShowMe();
    }
}
