namespace Morvane.Monkey;

/// <summary>How often something was clicked, and how often anything followed.</summary>
sealed class Deed
{
    public int Clicks, Effects;
}
