using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>A damage number that flies away from a hit.</summary>
public sealed class ShowDamage : Component
{
    /// <summary>Seconds between two updates of its size and alpha.</summary>
    const float UpdateInterval = 0.05f;

    public Label textMesh;

    /// <summary>Lifetime in seconds.</summary>
    public float timeHide = 1;

    /// <summary>Its size by the fraction of the lifetime that is left, and its alpha by the fraction that has passed.</summary>
    public Curve scaleCurve = new(new(0, 1), new(1, 1)), alphaCurve = new(new(0, 1), new(0.6f, 1), new(1, 0));

    [Runtime] public float counter, timeUpdate, scale;

    public void Init(string text, float scale, Color color, Vector3 velocity)
    {
        (this.scale, counter, timeUpdate) = (scale, 0, 0);
        textMesh.Text = text;
        textMesh.Color = color;
        GetComponent<RigidBody>()?.Velocity = velocity;
        Redraw();
    }

    protected override void OnFrame()
    {
        counter += Clock.Delta;
        if (counter >= timeHide)
        {
            Screens.showDamageController.OrNull()?.Despawn(this);
            return;
        }
        timeUpdate += Clock.Delta;
        if (timeUpdate < UpdateInterval)
            return;
        timeUpdate = 0;
        Redraw();
    }

    void Redraw()
    {
        float passed = counter / timeHide, size = scaleCurve.Evaluate(1 - passed) * scale;
        Transform.LocalScale = new Vector3(size, size, 1);
        textMesh.Color = textMesh.Color.WithAlpha(alphaCurve.Evaluate(passed));
    }
}
