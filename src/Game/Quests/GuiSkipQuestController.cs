using Morvane.Engine;

namespace QProject;

/// <summary>The question whether to pay for a quest, as the registry of screens knows it.</summary>
public sealed class GuiSkipQuestController : GuiController<GuiSkipQuestEvent>
{
    public GuiSkipQuestEvent? guiEvent => Screen;

    /// <summary>Told when the question closes, with the quest it was about; 0 for none, and -1 when a new rank closed it.</summary>
    public event Action<int>? OnClosed;

    public override void Show(params object[] args)
    {
        guiEvent.OrNull()?.Show((int)args[0]);
        base.Show(args);
    }

    public override void Hide(params object[] args)
    {
        OnClosed?.Invoke(args is [int quest, ..] ? quest : 0);
        guiObject.OrNull()?.SetActiveWithChildren(false);
        base.Hide(args);
    }
}
