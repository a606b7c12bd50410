using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// The shadow map of the figures, seen from the first sun of a place. The place's own shadows are in the light map.
/// </summary>
sealed unsafe class ShadowMap : IDisposable
{
    const float HalfSize = 13;                         // metres from the centre to the edge of the covered area
    const float MarginBehindCamera = 3;                // metres of the covered area that are behind the camera
    const float Near = 1, Far = 60, SunDistance = 30;  // metres from the sun's camera; the covered area is in the middle

    readonly int size;
    readonly uint framebuffer;

    public uint Texture { get; }
    public Matrix4x4 View { get; private set; }
    public Vector3 Center { get; private set; }

    public ShadowMap(int size)
    {
        this.size = size;
        Texture = Gl.GenTexture();
        Gl.BindForUpload(Texture);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, Gl.Linear);
        Gl.TexImage2D(Gl.Texture2D, 0, (int)Gl.DepthComponent24, size, size, 0, Gl.DepthComponent, Gl.UnsignedInt, null);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.CompareMode, Gl.CompareRefToTexture);
        Gl.TexParameteri(Gl.Texture2D, Gl.CompareFunc, (int)Gl.LEqual);
        framebuffer = Gl.GenFramebuffer();
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.DepthAttachment, Gl.Texture2D, Texture, 0);
        Gl.DrawBuffer(0);
        Gl.ReadBuffer(0);
    }

    /// <summary>Starts the shadow pass for the area in front of the camera.</summary>
    public void StartPass(Vector3 sunTowards, CameraView view)
    {
        var forward = Vector3.Cross(view.Right, Vector3.UnitY);
        // Rounded to whole metres, so that the edges of shadows do not crawl when the player turns.
        var center = view.Position + forward * (HalfSize - MarginBehindCamera) - Vector3.UnitY;
        Center = new Vector3(MathF.Round(center.X), MathF.Round(center.Y), MathF.Round(center.Z));
        // The sun is treated as at least 35 degrees high. Near the horizon it would cast shadows across the whole place.
        var towards = sunTowards with { Y = MathF.Max(sunTowards.Y, 0.7f * new Vector2(sunTowards.X, sunTowards.Z).Length()) };
        View = Matrix4x4.CreateLookAtLeftHanded(Center + Vector3.Normalize(towards) * SunDistance, Center, Vector3.UnitY) * new Matrix4x4(
            1 / HalfSize, 0, 0, 0,
            0, 1 / HalfSize, 0, 0,
            0, 0, 2 / (Far - Near), 0,
            0, 0, -(Far + Near) / (Far - Near), 1);
        Gl.BindFramebuffer(Gl.Framebuffer, framebuffer);
        Gl.Viewport(0, 0, size, size);
        Gl.Clear(Gl.DepthBit);
    }

    public bool Covers(Vector3 position) => Vector3.DistanceSquared(position, Center) < HalfSize * HalfSize * 2;

    public void Dispose()
    {
        Gl.DeleteFramebuffer(framebuffer);
        Gl.DeleteTexture(Texture);
    }
}
