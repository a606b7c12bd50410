using Morvane.Engine;

namespace QProject;

/// <summary>A developers' panel over a battle that stands still. The names of its buttons say what is clicked.</summary>
public abstract class DeveloperDialog : Component
{
    [Message]
    public void OnClick()
    {
        if (Touching.Hovered is { } button)
            Clicked(button.Name);
    }

    protected abstract void Clicked(string button);

    /// <summary>Closes the panel, and the fight goes on.</summary>
    protected static void GoOn(GuiController panel)
    {
        Screens.Hide(panel);
        Screens.Show(Screens.mainUIController!);
        Game.SwitchState(GameState.GAME_STATE_ACTION_PHRASE);
    }
}
