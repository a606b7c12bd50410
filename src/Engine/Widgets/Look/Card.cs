namespace Morvane.Engine;

/// <summary>A card in a list. The line at the bottom has the colour of the tier.</summary>
public sealed class Card : ButtonFace
{
    const float Cut = 9;

    /// <summary>1 to 4; 0 for none.</summary>
    public int Tier { get; set => Set(ref field, value); }

    /// <summary>Whether there is a line at the bottom. Without it the card is a plain dark rectangle.</summary>
    public bool Foot { get; set => Set(ref field, value); } = true;

    /// <summary>Whether the card is selected: it is brighter and has a frame.</summary>
    public bool Chosen { get; set => Set(ref field, value); }

    protected internal override void Paint(Brush brush)
    {
        var fill = Chosen ? Ink.Steel : Color.Lerp(Ink.Slate, Ink.Steel, 0.55f * Hover);
        var foot = Tier switch { 1 => Ink.Tier1, 2 => Ink.Tier2, 3 => Ink.Tier3, 4 => Ink.Tier4, _ => Ink.Steel };
        brush.Tag(brush.Area, Color.Lerp(fill, Ink.Void, 0.4f * Press), Cut);
        if (Foot)
            brush.Fill(new Box(Cut, Height - 3, Width - Cut, 3), foot);
        if (Chosen)
            brush.Frame(brush.Area, Ink.HiVis, Cut, 2.5f);
    }
}
