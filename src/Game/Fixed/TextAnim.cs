using Morvane.Engine;

namespace QProject;

/// <summary>Animates one to four dots after a text that asks the player to wait.</summary>
public sealed class TextAnim : Component
{
    /// <summary>Physics steps for each number of dots.</summary>
    const int Steps = 10;

    static readonly string[] dots = [" .", " ..", " ...", " ...."];

    Label? label;
    string originalText = "";
    int counter;

    protected override void OnFirstFrame()
    {
        label = GetComponent<Label>();
        originalText = label?.Text ?? "";
    }

    protected override void OnPhysicsStep()
    {
        if (counter % Steps == 0)
            label.OrNull()?.Text = originalText + dots[counter / Steps];
        counter = (counter + 1) % (Steps * dots.Length);
    }
}
