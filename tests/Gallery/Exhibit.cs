using System.Numerics;
using System.Runtime.CompilerServices;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>
/// One capability of the engine in a small scene that can be looked at. It is opened by the name of its class, and all are
/// run, each with its check, by the play tests.
/// </summary>
public abstract class Exhibit : Component
{
    /// <summary>What is asked of an exhibit that can show several things; empty for what it shows by itself.</summary>
    public static string Choice { get; set; } = "";

    /// <summary>When the picture is taken and the check is made, in frames of 1/60 s.</summary>
    public virtual int Frames => 60;

    /// <summary>Makes the scene. What moves in it is best done by <see cref="Component.OnFrame"/>.</summary>
    protected abstract void Build();

    /// <summary>Says with <see cref="Expect"/> what must be true after the last frame. Logged errors fail by themselves.</summary>
    public virtual void Check() { }

    protected sealed override void OnCreated() => Build();

    /// <summary>The eye of the exhibit, with a light of its own when there is no battle place.</summary>
    protected static Camera AddCamera(Vector3 from, Vector3 at, float fieldOfView = 60)
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.Transform.Position = from;
        camera.Transform.LookAt(at);
        camera.FieldOfView = fieldOfView;
        return camera;
    }

    /// <summary>A virtual screen, 600 units high with its origin in the middle, to hang widgets under.</summary>
    protected static Transform AddScreen() => new SceneObject("Screen").AddComponent<UiRoot>().Transform;

    protected static void Expect(bool holds, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        if (!holds)
            Log.Error($"Not true: {what}");
    }
}
