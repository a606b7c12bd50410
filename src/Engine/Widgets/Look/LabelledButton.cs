namespace Morvane.Engine;

/// <summary>A button that shows a text.</summary>
public abstract class LabelledButton : ButtonFace, IChecked
{
    [Setting] string text = "";

    [Runtime]
    public string Text
    {
        get => Language.GetText(TextId, text);
        set
        {
            TextId = 0;
            Set(ref text, value);
        }
    }

    /// <summary>Shows the text of this id in the player's language; 0 for none.</summary>
    public int TextId { get; set => Set(ref field, value); }

    public void Check(Action<string, string> report) => Language.Check(TextId, report);
}
