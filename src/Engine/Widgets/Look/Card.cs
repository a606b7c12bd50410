namespace Morvane.Engine;

/// <summary>A card in a list. The line at the bottom has the colour of the tier.</summary>
public sealed class Card : ButtonFace
{
    const float Cut = 9;

    /// <summary>1 to 4; 0 for none.</summary>
    public int Tier { get; set => Set(ref field, value); }

    /// <summary>Whether there is a line at the bottom. Without it the card is a plain dark rectangle.</summary>
    public bool BottomLine { get; set => Set(ref field, value); } = true;

    /// <summary>Whether the card is selected: it is brighter and has a frame.</summary>
    public bool Selected { get; set => Set(ref field, value); }

    protected internal override void Paint(Brush brush)
    {
        var fill = Selected ? Palette.Steel : Color.Lerp(Palette.Slate, Palette.Steel, 0.55f * Hover);
        var lineColour = Tier switch { 1 => Palette.Tier1, 2 => Palette.Tier2, 3 => Palette.Tier3, 4 => Palette.Tier4, _ => Palette.Steel };
        brush.Tag(brush.Area, Color.Lerp(fill, Palette.Void, 0.4f * Press), Cut);
        if (BottomLine)
            brush.Fill(new Box(Cut, Height - 3, Width - Cut, 3), lineColour);
        if (Selected)
            brush.Frame(brush.Area, Palette.HiVis, Cut, 2.5f);
    }
}
