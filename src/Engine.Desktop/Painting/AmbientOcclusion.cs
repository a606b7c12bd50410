using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// Screen-space ambient occlusion. Darkens contacts and creases, such as feet on the ground, barrels at a wall and folds
/// between limbs. It is computed from the depth buffer at half resolution. Lamps and brightly lit surfaces are not darkened.
/// </summary>
sealed unsafe class AmbientOcclusion : IDisposable
{
    readonly ColourFramebuffer occlusion, blurred;
    readonly int width, height;

    public AmbientOcclusion(int width, int height)
    {
        (this.width, this.height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        (occlusion, blurred) = (new ColourFramebuffer(this.width, this.height), new ColourFramebuffer(this.width, this.height));
    }

    /// <summary>Returns a texture to multiply the image with. Leaves another framebuffer bound.</summary>
    public uint Compute(Shaders shaders, uint depth, uint colours, CameraView view)
    {
        Gl.Viewport(0, 0, width, height);
        shaders.AmbientOcclusion.Use();
        shaders.AmbientOcclusion.Bind(Uniform.DepthTexture, 0, depth);
        shaders.AmbientOcclusion.Set(Uniform.NearPlane, view.Near);
        shaders.AmbientOcclusion.Set(Uniform.FarPlane, view.Far);
        shaders.AmbientOcclusion.Set(Uniform.HalfView, view.HalfView);
        DrawTo(occlusion);
        shaders.AmbientOcclusionBlur.Use();
        shaders.AmbientOcclusionBlur.Bind(Uniform.SourceTexture, 0, occlusion.Texture);
        shaders.AmbientOcclusionBlur.Bind(Uniform.SceneTexture, 1, colours);
        DrawTo(blurred);
        return blurred.Texture;
    }

    static void DrawTo(ColourFramebuffer frame)
    {
        frame.Bind();
        Gl.DrawArrays(Gl.TriangleStrip, 0, 4);
    }

    public void Dispose()
    {
        occlusion.Dispose();
        blurred.Dispose();
    }
}
