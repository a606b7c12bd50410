using Morvane.Engine;

namespace QProject;

/// <summary>The quests open by themselves when a battle has led back to the map.</summary>
public sealed partial class GuiManager
{
    /// <summary>Frames in which the map comes to rest first.</summary>
    const int FramesBeforeQuests = 4;

    public GuiSkipQuestController guiSkipQuest;
    public GuiAchievementEventController guiAchievementEventController;
    public GuiChallengeEventController guiChallengeEventController;

    GuiQuestEvent? _guiQuest;
    int curCountFrame;
    bool delayShowQ;

    /// <summary>The next way to the map is to end on the quests.</summary>
    [Runtime] public bool autoShowQ;

    public GuiQuestEvent guiQuest => Make(ref _guiQuest, "Prefab/UI/GuiManager/_UICamera/0GuiQuest", screen => screen.Init());

    /// <summary>The map keeps its dialogs back and takes no touches until the quests are there.</summary>
    void HoldForQuests()
    {
        if (!autoShowQ || QSystem.instance.curSceneID != SceneID.Map)
            return;
        (autoShowQ, delayShowQ, curCountFrame) = (false, true, 0);
        lockAllControl.OrNull()?.SetActiveWithChildren(true);
        if (FindMap() is { } map)
            map.waitingbackfromquest = true;
    }

    void OpenQuestsWhenReady()
    {
        if (!delayShowQ || ++curCountFrame <= FramesBeforeQuests)
            return;
        delayShowQ = false;
        lockAllControl.OrNull()?.SetActiveWithChildren(false);
        FindMap()?.ShowQuest2();
    }
}
