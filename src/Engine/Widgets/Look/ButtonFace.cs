namespace Morvane.Engine;

/// <summary>A part of the look that is also a button: it shows how that is touched, and brings it along.</summary>
public abstract class ButtonFace : Widget
{
    Button? button;

    /// <summary>Told at a click.</summary>
    public Notice? Click
    {
        get => Button?.Click;
        set
        {
            if (value != null)
                SceneObject.GetOrAddComponent<Button>().Click = value;
        }
    }

    /// <summary>What a click on it sounds like.</summary>
    internal virtual string Sound => UsualSound;

    internal const string UsualSound = "Sound/UI/Click_Normal_0001";

    /// <summary>Without one it is only looked at.</summary>
    private protected Button? Button => button.OrNull() ?? (button = GetComponent<Button>());

    private protected bool IsDisabled => Button is { Enabled: false };

    /// <summary>How far it has come to the hovered look, 0 to 1.</summary>
    private protected float Hover => Curves.At(Ease.QuadOut, Button?.HoverShare ?? 0);

    /// <summary>How far it is pushed down, 0 to 1.</summary>
    private protected float Press => Curves.At(Ease.QuadOut, Button?.PressShare ?? 0);

    internal void FollowButton() => Repaint();
}
