using Morvane.Engine;

namespace QProject;

/// <summary>The map's ways to the quests.</summary>
public sealed partial class ControlMap2D
{
    public GuiQuestEvent guiQuestEvent => GuiManager.instance.guiQuest;

    [Message]
    public void OpenQuest()
    {
        if (IsGuarded || QTutorialManager.isTutorialPlay)
            return;
        guiQuestEvent.ShowQuest();
        Game.trackingManager.OrNull()?.LogFBUIQuestClick("WorldMap", true);
        Report("Quest");
    }

    /// <summary>The rank's badge leads there as well.</summary>
    [Message]
    public void LevelInfoClick()
    {
        if (IsGuarded || QTutorialManager.isTutorialPlay || QTutorialManager.isActiveTutorial2 || Game.subMapState == SubMapState.MAP_STATE_QUEST)
            return;
        guiQuestEvent.ShowQuest();
        Report("LevelInfos");
    }

    /// <summary>After a battle.</summary>
    public void ShowQuest2() => guiQuestEvent.ShowQuest();
}
