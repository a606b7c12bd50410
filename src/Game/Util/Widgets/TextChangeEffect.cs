using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The axis about which a label flips.</summary>
public enum TextChangeEffectType { DirX = 0, DirY = 1, DirZ = 2, NONE = 3 }

/// <summary>Changes the text of its label with a flip: it turns edge-on, takes the new text, and turns back.</summary>
public sealed class TextChangeEffect : Component
{
    public TextChangeEffectType myType;

    /// <summary>Duration of a whole flip in seconds.</summary>
    public float timeChange = 0.2f;

    /// <summary>The object that turns: the label or one of its parents.</summary>
    public SceneObject targetOB;

    Tween? flip;

    /// <summary>The text to show. A change starts the flip.</summary>
    [Runtime]
    public string text
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (myType == TextChangeEffectType.NONE)
                UpdateLabel();
            else
                Flip();
        }
    } = "";

    static Quaternion EdgeOn(TextChangeEffectType axis, float degrees) => Angles.ToRotation(degrees * (axis switch
    {
        TextChangeEffectType.DirX => Vector3.UnitX,
        TextChangeEffectType.DirY => Vector3.UnitY,
        _ => Vector3.UnitZ,
    }));

    Label? TargetLabel => GetComponent<Label>();

    void UpdateLabel() => TargetLabel?.Text = text;

    /// <summary>Cancels a running flip and starts a new one. If the label still shows the new text, it only turns back.</summary>
    void Flip()
    {
        flip?.Kill();
        flip = TargetLabel?.Text == text ? RotateTo(Quaternion.Identity) : RotateTo(EdgeOn(myType, 90)).Then(() =>
        {
            UpdateLabel();
            targetOB.Transform.LocalRotation = EdgeOn(myType, -90);
            flip = RotateTo(Quaternion.Identity);
        });
    }

    Tween RotateTo(Quaternion to) => Tween.RotateLocal(targetOB.Transform, to, timeChange / 2).With(Ease.Linear);
}
