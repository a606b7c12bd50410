using Morvane.Engine;

namespace QProject;

/// <summary>The quests open by themselves when a battle has led back to the map; the crossbow trial does after its own battles.</summary>
public sealed partial class GuiManager
{
    /// <summary>Frames in which the map comes to rest first.</summary>
    const int FramesBeforeQuests = 4;

    public GuiSkipQuestController guiSkipQuest;
    public GuiAchievementEventController guiAchievementEventController;
    public GuiChallengeEventController guiChallengeEventController;
    public GuiChallengePopupEventController guiChallengePopupEventController;

    GuiQuestEvent? _guiQuest;
    int curCountFrame;
    Action? delayShow;

    /// <summary>The next way to the map is to end on the quests, or on the crossbow trial, which goes before.</summary>
    [Runtime] public bool autoShowQ, autoShowMonkeyEvent;

    internal bool AreQuestsOpen => _guiQuest is { SceneObject.ActiveInHierarchy: true };

    public GuiQuestEvent guiQuest => Make(ref _guiQuest, "Prefab/UI/GuiManager/_UICamera/0GuiQuest", screen => screen.Init());

    /// <summary>The map keeps its dialogs back and takes no touches until that window is there.</summary>
    void HoldForQuests()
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
