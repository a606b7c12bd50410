using Morvane.Engine;

namespace QProject;

/// <summary>Opens and closes the offer to finish a quest for gold.</summary>
public sealed class GuiSkipQuestController : GuiController<GuiSkipQuestEvent>
{
    public GuiSkipQuestEvent? guiEvent => Screen;

    /// <summary>Raised when the offer closes, with the id of its quest; 0 for none, and -1 if a new rank has closed it.</summary>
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
