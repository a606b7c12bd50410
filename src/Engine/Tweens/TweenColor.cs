namespace Morvane.Engine;

public sealed class TweenColor : Tweener
{
    public Color From = Color.White, To = Color.White;

    protected override void Apply(float fraction)
    {
        if (GetComponent<Widget>() is { } widget)
            widget.Color = Color.Lerp(From, To, fraction);
    }
}
