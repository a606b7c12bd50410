using Morvane.Engine;

namespace QProject;

/// <summary>The outline of a point on the map. It is drawn while the scanner's line passes over it, and then fades out.</summary>
public sealed class ControlMap2DScanner : Component
{
    public Sprite uiSprite;
    public TweenAlpha tweenAlpha;

    bool activeHightlight;
    Transform? line;

    protected override void OnEnabled()
    {
        line = GetComponentInParent<ControlMap2D>()?.scanner_line.OrNull()?.Transform;
        Clear();
    }

    public void Clear()
    {
        activeHightlight = false;
        uiSprite.Alpha = uiSprite.Fill = 0;
        tweenAlpha.Enabled = false;
    }

    protected override void OnFrame()
    {
        if (line is not { SceneObject.ActiveInHierarchy: true })
            return;
        float width = uiSprite.Width * Transform.LossyScale.X;
        float fraction = width > 0 ? (line.Position.X - Transform.Position.X) / width + 0.5f : 0;
        if (fraction is > 0 and < 1)
        {
            activeHightlight = true;
            tweenAlpha.Enabled = false;
            uiSprite.Alpha = 1;
            uiSprite.Fill = fraction;
        }
        else if (activeHightlight && fraction >= 1)
        {
            activeHightlight = false;
            uiSprite.Fill = 1;
            tweenAlpha.ResetToBeginning();
            tweenAlpha.PlayForward();
        }
    }
}
