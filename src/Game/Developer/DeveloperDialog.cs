using Morvane.Engine;

namespace QProject;

/// <summary>
/// Base class of the developers' panels in a battle, which is paused while one is open. Buttons
/// are distinguished by their object names.
/// </summary>
public abstract class DeveloperDialog : Component
{
    [Message]
    public void OnClick()
    {
        if (PointerEvents.Hovered is { } button)
            OnButtonClicked(button.Name);
    }

    protected abstract void OnButtonClicked(string button);

    /// <summary>Closes the panel and resumes the battle.</summary>
    protected static void CloseAndResume(GuiController panel)
    {
        Screens.Hide(panel);
        Screens.Show(Screens.mainUIController!);
        Game.SwitchState(GameState.GAME_STATE_ACTION_PHRASE);
    }
}
