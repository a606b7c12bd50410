using Morvane.Engine;

namespace QProject;

/// <summary>Hears the buttons of the start menu and of the languages, and hands them to the game's centre.</summary>
public sealed class StartScreen : Component
{
    public Label? version;

    protected override void OnFirstFrame()
    {
        if (version != null)
            version.Text = $"{QUtil.GetString("Version", true)} {QSystem.instance.buildVersionStr}";
    }

    [Message] void Play() => QSystem.instance.SuperMenuPlay();
    [Message] void Languages() => QSystem.instance.ChooseLangClick();
    [Message] void Language() => QSystem.instance.LangClick(Touching.Hovered);
    [Message] void Quit() => QSystem.instance.AskToExitGame();
}
