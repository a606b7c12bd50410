using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows a large gun: the same model as in battle, with its skin, which sways slowly in front of a separate camera. The
/// picture widget on the same object sets the size.
/// </summary>
public sealed class GunStand : Component
{
    const int Layer = 30;

    /// <summary>Degrees to each side, and seconds for a full swing.</summary>
    const float SwayDegrees = 24, SwaySeconds = 11;

    /// <summary>In degrees: the field of view, and the angle from which the camera looks down.</summary>
    const float FieldOfView = 22, CameraPitch = 9;

    /// <summary>The picture shows at least this length in metres, so that short guns look shorter than long ones.</summary>
    const float MinShownLength = 0.42f;

    /// <summary>Height of the picture relative to that of the gun, which leaves a margin around it.</summary>
    const float FramingFactor = 1.12f;

    static readonly Atmosphere lighting = new()
    {
        Ambient = new Vector3(0.2f, 0.21f, 0.225f),
        Suns =
        [
            new Sun(Vector3.Normalize(new Vector3(-0.9f, 1.3f, -0.3f)), new Vector3(1.05f, 0.98f, 0.88f)),
            new Sun(Vector3.Normalize(new Vector3(0.5f, 0.25f, 0.9f)), new Vector3(0.42f, 0.56f, 0.68f)),
        ],
    };

    SceneObject? root;
    Figure gun = null!;
    Camera camera = null!;
    PictureWidget picture = null!;

    /// <summary>Centre of the gun, which the camera looks at.</summary>
    Vector3 middle;

    /// <summary>Distance of the camera from the gun in metres, and seconds since the gun was shown.</summary>
    float distance, time;

    protected override void OnCreated()
    {
        picture = GetComponent<PictureWidget>() ?? throw new InvalidOperationException($"{this} needs a picture on its object.");
        root = new SceneObject("GunStand") { KeepAcrossScenes = true };
        gun = new SceneObject("Gun", root.Transform) { Layer = Layer }.AddComponent<Figure>();
        camera = new SceneObject("Camera", root.Transform).AddComponent<Camera>();
        (camera.Mask, camera.Atmosphere, camera.BackgroundColor) = (1 << Layer, lighting, Color.Clear);
        (camera.FieldOfView, camera.Near, camera.Far) = (FieldOfView, 0.1f, 20);
    }

    protected override void OnEnabled() => root.OrNull()?.SetActive(true);

    protected override void OnDisabled() => root.OrNull()?.SetActive(false);

    protected override void OnRemoved() => root.OrNull()?.DestroyNow();

    /// <summary>Returns the path of a gun's model; empty if it has none.</summary>
    public static string GetModelPath(ItemConfig item) => Tables.configWeaponAnim.GetConfigGunByID(item.idItem)?.modelName ?? "";

    /// <param name="skin">0 is the gun's default look.</param>
    public void Show(ItemConfig item, int skin)
    {
        string model = GetModelPath(item);
        if (gun.Model != model)
        {
            gun.Model = model;
            FitCamera();
            time = 0;
        }
        if (Tables.configSkinMaterial.records.Find(material => material.picName == item.picName && material.skin == skin) is { } material)
            material.ApplySkin(gun);
        else
            (gun.ColourTexture, gun.GlowTexture, gun.Gloss) = ("", "", 1);
    }

    /// <summary>Moves the camera back until the whole gun is visible.</summary>
    void FitCamera()
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var surface in gun.File.Surfaces)
            foreach (var vertex in surface.Vertices)
                (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        middle = (min + max) / 2;
        var size = max - min;
        // When the gun has swayed to the side, part of its width is visible, too.
        float length = Math.Max(size.Z + size.X * MathF.Sin(SwayDegrees * Angles.ToRadians), MinShownLength);
        float height = Math.Max(size.Y, length * picture.Height / picture.Width);
        distance = height * FramingFactor / 2 / MathF.Tan(FieldOfView * Angles.ToRadians / 2) + size.X / 2;
    }

    protected override void OnLateFrame()
    {
        ResizeTexture();
        time += Clock.RealDelta;
        float yaw = SwayDegrees * MathF.Sin(time * MathF.Tau / SwaySeconds) * Angles.ToRadians, pitch = CameraPitch * Angles.ToRadians;
        var direction = new Vector3(-MathF.Cos(yaw) * MathF.Cos(pitch), MathF.Sin(pitch), MathF.Sin(yaw) * MathF.Cos(pitch));
        camera.Transform.Position = middle + direction * distance;
        camera.Transform.LookAt(middle);
    }

    /// <summary>
    /// Gives the picture as many pixels as the widget covers in the window. Below high quality it has twice the resolution,
    /// because edges are not smoothed otherwise.
    /// </summary>
    void ResizeTexture()
    {
        float pixels = UiRoot.WindowSize.Y / UiRoot.Height * (Graphics.Quality == Quality.High ? 1 : 2);
        var (width, height) = ((int)(picture.Width * pixels), (int)(picture.Height * pixels));
        if (camera.Target is { } target && target.Width == width && target.Height == height)
            return;
        picture.Picture = camera.Target = new RenderTexture(width, height);
    }
}
