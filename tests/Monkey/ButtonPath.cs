namespace Morvane.Monkey;

/// <summary>A screen, and the buttons that are pressed from there on, one after the other.</summary>
sealed record ButtonPath(string Screen, string[] Buttons)
{
    public override string ToString() => string.Join(" > ", Buttons.Prepend(Screen));
}
