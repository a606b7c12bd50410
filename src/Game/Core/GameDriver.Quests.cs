using Morvane.Engine;

namespace QProject;

public sealed partial class GameDriver
{
    /// <summary>A quest that has waited for too long is done for gold, if there is enough.</summary>
    static void PayForQuest(QSystem game)
    {
        if (GuiManager.instance.guiSkipQuest.OrNull()?.guiEvent.OrNull() is { SceneObject.ActiveInHierarchy: true, questRecord: { } quest } question
            && game.payMoney >= quest.costSkip)
            Touching.Click(question.cost.SceneObject);
    }
}
