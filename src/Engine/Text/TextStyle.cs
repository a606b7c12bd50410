namespace Morvane.Engine;

/// <summary>The steps of the type scale. Nothing on a screen is written in any other.</summary>
public enum TextStyle
{
    /// <summary>One a screen: a place, a gun, a verdict. 56, capitals.</summary>
    Display,

    /// <summary>The screen's name. 34, capitals.</summary>
    Title,

    /// <summary>Blocks, names, numbers that matter. 22, capitals.</summary>
    Heading,

    /// <summary>Buttons and small names. 18, capitals.</summary>
    Button,

    /// <summary>Amounts. 20.</summary>
    Number,

    /// <summary>Sentences. 15.</summary>
    Body,

    /// <summary>What a number is. 13, spaced capitals.</summary>
    Caption,
}
