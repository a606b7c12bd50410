namespace Morvane.Engine;

/// <summary>A widget that can also be a button, and then shows whether it is hovered, pressed or disabled.</summary>
public abstract class ButtonFace : Widget
{
    Button? button;

    /// <summary>Sent on a click. Setting it adds a button.</summary>
    public MessageCall? Click
    {
        get => Button?.Click;
        set
        {
            if (value != null)
                SceneObject.GetOrAddComponent<Button>().Click = value;
        }
    }

    /// <summary>Default sound of a click.</summary>
    internal virtual string Sound => DefaultSound;

    internal const string DefaultSound = "Sound/UI/Click_Normal_0001";

    /// <summary>Null if the widget cannot be clicked.</summary>
    private protected Button? Button => button.OrNull() ?? (button = GetComponent<Button>());

    private protected bool IsDisabled => Button is { Enabled: false };

    /// <summary>Progress of the transition to the hovered look, 0 to 1.</summary>
    private protected float Hover => Easing.Evaluate(Ease.QuadOut, Button?.HoverProgress ?? 0);

    /// <summary>How far it is pushed down, 0 to 1.</summary>
    private protected float Press => Easing.Evaluate(Ease.QuadOut, Button?.PressProgress ?? 0);

    internal void OnButtonStateChanged() => Repaint();
}
