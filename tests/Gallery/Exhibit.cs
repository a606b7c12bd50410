using System.Numerics;
using System.Runtime.CompilerServices;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>
/// One feature of the engine or game in a small scene. Open it by the name of its class. The play
/// tests run all of them, each with its check.
/// </summary>
public abstract class Exhibit : Component
{
    /// <summary>The choice, for exhibits that can show several things; empty for the default.</summary>
    public static string Choice { get; set; } = "";

    /// <summary>The frame in which the image is captured and the check runs, at 60 frames per second.</summary>
    public virtual int Frames => 60;

    /// <summary>Builds the scene. Animate it in <see cref="Component.OnFrame"/>.</summary>
    protected abstract void Build();

    /// <summary>
    /// Checks with <see cref="Expect"/> what must be true after the last frame. Logged errors always fail the exhibit.
    /// </summary>
    public virtual void Check() { }

    protected sealed override void OnCreated() => Build();

    /// <summary>Adds the main camera. Without a battle place, the default atmosphere lights the scene.</summary>
    protected static Camera AddCamera(Vector3 from, Vector3 at, float fieldOfView = 60)
    {
        var camera = new SceneObject("Camera") { Tag = Camera.MainTag }.AddComponent<Camera>();
        camera.Transform.Position = from;
        camera.Transform.LookAt(at);
        camera.FieldOfView = fieldOfView;
        return camera;
    }

    /// <summary>Creates a virtual screen, 600 units high with its origin in the centre, as the parent of widgets.</summary>
    protected static Transform AddScreen() => new SceneObject("Screen").AddComponent<UiRoot>().Transform;

    protected static void Expect(bool condition, [CallerArgumentExpression(nameof(condition))] string expression = "")
    {
        if (!condition)
            Log.Error($"Not true: {expression}");
    }
}
