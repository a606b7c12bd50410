using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A camera that looks in its transform's forward direction. Cameras draw one after the other, the lowest depth first,
/// and each only the layers in its mask. Screen points are pixels from the lower left corner, and their z is the
/// distance in metres in front of the camera.
/// </summary>
public sealed class Camera : Component
{
    static readonly ActiveList<Camera> active = new();
    static readonly PerRun<bool> isSorted = new(() => true);

    float depth;
    Matrix4x4 view;
    int viewVersion = -1;

    /// <summary>Tag of the object with the main camera.</summary>
    public const string MainTag = "MainCamera";

    /// <summary>All active cameras, the lowest depth first.</summary>
    public static ActiveList<Camera> Active
    {
        get
        {
            if (!isSorted.Value)
            {
                active.Sort(static (a, b) => a.depth != b.depth ? a.depth.CompareTo(b.depth) : a.CreationNumber.CompareTo(b.CreationNumber));
                isSorted.Value = true;
            }
            return active;
        }
    }

    /// <summary>The main camera: the active one on an object with the main tag, or else the first of all.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in Active)
                if (camera.SceneObject.Tag == MainTag)
                    return camera;
            return active.Count > 0 ? active[0] : null;
        }
    }

    /// <summary>Cameras with a higher depth draw over those with a lower one.</summary>
    public float Depth
    {
        get => depth;
        set => (depth, isSorted.Value) = (value, false);
    }

    /// <summary>The layers that are drawn, one bit per layer.</summary>
    public int Mask { get; set; } = ~0;

    /// <summary>Vertical field of view in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>Whether it draws without perspective, with the height given by <see cref="Size"/>.</summary>
    public bool Orthographic { get; set; }

    /// <summary>Half the height of the view in metres, if orthographic.</summary>
    public float Size { get; set; } = 5;

    /// <summary>Objects that are nearer than this are not drawn, in metres.</summary>
    public float Near { get; set; } = 0.05f;

    /// <summary>Objects that are farther away than this are not drawn, in metres.</summary>
    public float Far { get; set; } = 500;

    public CameraBackground Background { get; set; }

    public Color BackgroundColor { get; set; } = Color.Black;

    /// <summary>The part of the window that it fills: left, bottom, width and height as fractions of the window's size.</summary>
    public Vector4 Area { get; set; } = new(0, 0, 1, 1);

    /// <summary>The texture that it draws into; if null, it draws into the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Light and fog for what it draws; if null, those of the battle place.</summary>
    public Atmosphere? Atmosphere { get; set; }

    /// <summary>Left, bottom, width and height of its image in pixels.</summary>
    public Vector4 PixelArea
    {
        get
        {
            if (Target != null)
                return new Vector4(0, 0, Target.Width, Target.Height);
            var screen = Device.ScreenSize;
            return Area * new Vector4(screen, screen.X, screen.Y);
        }
    }

    /// <summary>Width divided by height; 1 if the height is 0.</summary>
    public float Aspect
    {
        get
        {
            var pixels = PixelArea;
            return pixels.W > 0 ? pixels.Z / pixels.W : 1;
        }
    }

    /// <summary>Transform from world space to camera space: x right, y up, z forward.</summary>
    public Matrix4x4 View
    {
        get
        {
            if (viewVersion != Transform.Version)
                (view, viewVersion) = (Matrix4x4.CreateLookToLeftHanded(Transform.Position, Transform.Forward, Transform.Up), Transform.Version);
            return view;
        }
    }

    /// <summary>Transform from camera space to clip space. Depth runs from -1 to 1, as in OpenGL.</summary>
    public Matrix4x4 Projection => GetProjection(Aspect);

    internal Matrix4x4 GetProjection(float aspect)
    {
        float range = Far - Near;
        if (Orthographic)
            return new Matrix4x4(
                1 / (Size * aspect), 0, 0, 0,
                0, 1 / Size, 0, 0,
                0, 0, 2 / range, 0,
                0, 0, -(Far + Near) / range, 1);
        float height = 1 / MathF.Tan(FieldOfView * Angles.ToRadians / 2);
        return new Matrix4x4(
            height / aspect, 0, 0, 0,
            0, height, 0, 0,
            0, 0, (Far + Near) / range, 1,
            0, 0, -2 * Far * Near / range, 0);
    }

    public bool Sees(int layer) => (Mask >> layer & 1) != 0;

    /// <summary>0, 0 is the lower left corner of the camera's image, 1, 1 the upper right; z is the depth in metres.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        var viewPoint = Vector3.Transform(point, View);
        var clipPoint = Vector4.Transform(new Vector4(viewPoint, 1), Projection);
        // For points behind the camera the result is mirrored. Callers recognise them by the sign of z.
        float clipW = MathF.Abs(clipPoint.W) < 1e-6f ? 1e-6f : clipPoint.W;
        return new Vector3(clipPoint.X / clipW * 0.5f + 0.5f, clipPoint.Y / clipW * 0.5f + 0.5f, viewPoint.Z);
    }

    public Vector3 WorldToScreen(Vector3 point)
    {
        var viewportPoint = WorldToViewport(point);
        var pixels = PixelArea;
        return new Vector3(pixels.X + viewportPoint.X * pixels.Z, pixels.Y + viewportPoint.Y * pixels.W, viewportPoint.Z);
    }

    protected internal override void OnEnabled()
    {
        active.Add(this);
        isSorted.Value = false;
    }

    protected internal override void OnDisabled() => active.Remove(this);
}
