using Morvane.Engine;

namespace QProject;

/// <summary>A rank quest on the pause screen, with its progress.</summary>
public sealed class GuiQuestItemSimple : Component
{
    public Label lbDes, lbprogress;
    public SceneObject goFinished;
    public ProgressBar Progress;

    public void SetInfo(int questID)
    {
        var row = Tables.configQuest.GetQuest(questID);
        SceneObject.SetActive(row != null);
        if (row == null || Record.questMissionData?.GetValueOrDefault(questID) is not { } quest)
            return;
        lbDes.Text = row.Description;
        lbprogress.Text = $"({QUtil.GetStringFormatNum(quest.currCounter)}/{QUtil.GetStringFormatNum(quest.counterObjective)})";
        Progress.Value = (float)quest.currCounter / quest.counterObjective;
        Progress.SceneObject.SetActive(quest is { currCounter: > 0, IsDone: false });
        goFinished.SetActive(quest.IsDone);
    }
}
