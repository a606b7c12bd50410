using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>The view of a camera in this frame: its position, projection, frustum and atmosphere.</summary>
sealed class CameraView
{
    // Planes of the view frustum, facing inwards.
    readonly Vector4[] planes = new Vector4[6];

    public Camera Camera { get; private set; } = null!;
    public Matrix4x4 ViewProjection { get; private set; }
    public Vector3 Position { get; private set; }
    public Vector3 Right { get; private set; }
    public Vector3 Up { get; private set; }
    public float Near { get; private set; }
    public float Far { get; private set; }

    /// <summary>Half the width and height of the visible area at a distance of one metre.</summary>
    public Vector2 HalfView { get; private set; }

    public Atmosphere Atmosphere { get; private set; } = Atmosphere.Studio;
    public BattlePlace? BattlePlace { get; private set; }
    public int Width { get; private set; }
    public int Height { get; private set; }

    public void Update(Camera camera, int width, int height)
    {
        (Camera, Width, Height, Near, Far) = (camera, width, height, camera.Near, camera.Far);
        Position = camera.Transform.Position;
        var rotation = camera.Transform.Rotation * GetShake(camera);
        (Right, Up) = (Vector3.Transform(Vector3.UnitX, rotation), Vector3.Transform(Vector3.UnitY, rotation));
        var projection = camera.GetProjection(width / (float)height);
        HalfView = new Vector2(1 / projection.M11, 1 / projection.M22);
        ViewProjection = Matrix4x4.CreateLookToLeftHanded(Position, Vector3.Transform(Vector3.UnitZ, rotation), Up) * projection;
        // A camera with its own atmosphere shows a separate stage, which the battle place does not light. If the camera also
        // sees the place, the place still lights the scene, and only the atmosphere is replaced.
        BattlePlace = BattlePlace.Current is { } place && (camera.Atmosphere == null || camera.Sees(place.SceneObject.Layer)) ? place : null;
        Atmosphere = camera.Atmosphere ?? BattlePlace?.Atmosphere ?? Atmosphere.Studio;
        UpdateFrustum();
    }

    /// <summary>
    /// Returns the rotation of the camera shake. It only affects the image: the ray of the crosshair does not shake.
    /// </summary>
    static Quaternion GetShake(Camera camera)
    {
        const float MaxAngle = 1.6f * Angles.ToRadians;
        float strength = camera.Target != null || camera.Orthographic ? 0 : MathF.Min(Effect.GetCameraShake(camera.Transform.Position), 2);
        if (strength <= 0)
            return Quaternion.Identity;
        float time = Clock.Time;                    // the frequencies differ, so that the movement looks random
        return Quaternion.CreateFromYawPitchRoll(
            MaxAngle * strength * MathF.Sin(time * 53) * MathF.Cos(time * 19),
            MaxAngle * strength * MathF.Sin(time * 61 + 2),
            MaxAngle * strength * 0.6f * MathF.Sin(time * 37 + 1));
    }

    void UpdateFrustum()
    {
        var m = ViewProjection;
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        (planes[0], planes[1], planes[2], planes[3], planes[4], planes[5]) = (w + x, w - x, w + y, w - y, w + z, w - z);
        for (int i = 0; i < planes.Length; i++)
            planes[i] /= MathF.Max(1e-9f, new Vector3(planes[i].X, planes[i].Y, planes[i].Z).Length());
    }

    public bool Sees(Vector3 center, float radius)
    {
        var point = new Vector4(center, 1);
        foreach (var plane in planes)
            if (Vector4.Dot(plane, point) < -radius)
                return false;
        return true;
    }

    /// <summary>Whether a box may be at least partly visible.</summary>
    public bool Sees(Vector3 low, Vector3 high)
    {
        var (lowest, highest) = (new Vector4(low, 1), new Vector4(high, 1));
        foreach (var plane in planes)
        {
            var farthest = Vector4.ConditionalSelect(Vector4.GreaterThan(plane, Vector4.Zero), highest, lowest);
            if (Vector4.Dot(plane, farthest) < 0)
                return false;
        }
        return true;
    }

    /// <summary>Activates a shader program and sets its uniforms for the view, the fog and the exposure.</summary>
    public void SetUniforms(ShaderProgram program)
    {
        program.Use();
        program.Set(Uniform.ViewProjection, ViewProjection);
        program.Set(Uniform.CameraPosition, Position);
        program.Set(Uniform.FogColour, Atmosphere.FogColour);
        program.Set(Uniform.FogDensity, Atmosphere.FogDensity);
        program.Set(Uniform.Exposure, Atmosphere.Exposure);
    }
}
