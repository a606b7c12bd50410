using Morvane.Engine;

namespace QProject;

// Opens the quest screen when a battle leads back to the map, or the crossbow trial after its own battles.
public sealed partial class GuiManager
{
    /// <summary>Frames to wait until the map is ready.</summary>
    const int FramesBeforeQuests = 4;

    public GuiSkipQuestController guiSkipQuest;
    public GuiAchievementEventController guiAchievementEventController;
    public GuiChallengeEventController guiChallengeEventController;
    public GuiChallengePopupEventController guiChallengePopupEventController;

    GuiQuestEvent? _guiQuest;
    int curCountFrame;
    Action? delayShow;

    /// <summary>Whether the next return to the map opens the quests, or the crossbow trial, which has priority.</summary>
    [Runtime] public bool autoShowQ, autoShowMonkeyEvent;

    internal bool AreQuestsOpen => _guiQuest is { SceneObject.ActiveInHierarchy: true };

    public GuiQuestEvent guiQuest => GetOrCreate(ref _guiQuest, "Prefab/UI/GuiManager/_UICamera/0GuiQuest", screen => screen.Init());

    /// <summary>Blocks the map's dialogs and all input until the quests or the crossbow trial have opened.</summary>
    void BlockMapUntilQuestsOpen()
    {
        if (!(autoShowQ || autoShowMonkeyEvent) || Game.curSceneID != SceneID.Map)
            return;
        delayShow = autoShowMonkeyEvent ? () => eventGunTrial.ShowEventWeek(EventGunTrial.curEventWeek) : () => FindMap()?.ShowQuest2();
        (autoShowQ, autoShowMonkeyEvent, curCountFrame) = (false, false, 0);
        lockAllControl.OrNull()?.SetActiveWithChildren(true);
        if (FindMap() is { } map)
            map.waitingbackfromquest = true;
    }

    void OpenQuestsWhenReady()
    {
        if (delayShow == null || ++curCountFrame <= FramesBeforeQuests)
            return;
        var show = delayShow;
        delayShow = null;
        lockAllControl.OrNull()?.SetActiveWithChildren(false);
        show();
    }
}
