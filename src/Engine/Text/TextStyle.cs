namespace Morvane.Engine;

/// <summary>The text styles of the interface, with their font sizes in units. Widgets may set another size.</summary>
public enum TextStyle
{
    /// <summary>One per screen: a place, a gun, a result. 56, capitals.</summary>
    Display,

    /// <summary>Title of the screen. 34, capitals.</summary>
    Title,

    /// <summary>Sections, names, important numbers. 22, capitals.</summary>
    Heading,

    /// <summary>Buttons and small names. 18, capitals.</summary>
    Button,

    /// <summary>Amounts. 20.</summary>
    Number,

    /// <summary>Sentences. 15.</summary>
    Body,

    /// <summary>Labels of numbers. 13, spaced capitals.</summary>
    Caption,
}
