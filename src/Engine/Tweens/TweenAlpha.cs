namespace Morvane.Engine;

public sealed class TweenAlpha : Tweener
{
    public float From = 1, To = 1;

    /// <summary>Whether to fade everything below the object as well.</summary>
    public bool IncludesChildren = true;

    protected override void Apply(float fraction)
    {
        float alpha = Math.Clamp(From + (To - From) * fraction, 0, 1);
        if (GetComponent<Panel>() is { } panel && IncludesChildren)
            panel.Alpha = alpha;
        else if (!IncludesChildren)
            Fade(alpha);
        else
            SceneObject.GetOrAddComponent<Widget>().Alpha = alpha;
    }

    void Fade(float alpha)
    {
        if (GetComponent<Widget>() is { } widget)
            widget.Color = widget.Color.WithAlpha(alpha);
    }
}
