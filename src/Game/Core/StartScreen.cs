using Morvane.Engine;

namespace QProject;

/// <summary>Forwards clicks on the buttons of the start menu and the language chooser to the central object.</summary>
public sealed class StartScreen : Component
{
    public Label? version;

    protected override void OnFirstFrame()
    {
        if (version != null)
            version.Text = $"{QUtil.GetString(TextId.VersionCaption)} {Game.buildVersionStr}";
    }

    [Message] void Play() => Game.SuperMenuPlay();
    [Message] void Languages() => Game.ChooseLangClick();
    [Message] void Language() => Game.LangClick(PointerEvents.Hovered);
    [Message] void Quit() => Game.AskToExitGame();
}
