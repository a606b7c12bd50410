namespace Morvane.Engine;

/// <summary>Counts a label from one integer to another, with thousands separators.</summary>
public sealed class TweenCount : Tweener
{
    int shown = int.MinValue;

    public int From, To;

    protected override void Apply(float fraction)
    {
        int number = (int)Math.Round(From + (To - (double)From) * fraction);
        if (number == shown || GetComponent<Label>() is not { } label)
            return;
        shown = number;
        label.Text = Language.FormatNumber(number);
    }
}
