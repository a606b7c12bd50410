using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// Darkens where things meet: feet on the ground, barrels at a wall, folds between limbs. It is found in the depth of what has
/// been drawn, in half the size of the picture.
/// </summary>
sealed unsafe class CornerShade : IDisposable
{
    readonly uint[] textures = new uint[2], frames = new uint[2];
    readonly int width, height;

    public CornerShade(int width, int height)
    {
        (this.width, this.height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        for (int i = 0; i < textures.Length; i++)
            (textures[i], frames[i]) = Canvas.MakeFrame(this.width, this.height);
    }

    /// <summary>Leaves the finished shade in the answered texture, and no frame bound.</summary>
    public uint Find(Shaders shaders, uint depth, Eye eye)
    {
        Gl.Viewport(0, 0, width, height);
        shaders.Corners.Use();
        shaders.Corners.Bind(Uniform.Depth, 0, depth);
        shaders.Corners.Set(Uniform.Range, new Vector4(eye.Near, eye.Far, eye.HalfView.X, eye.HalfView.Y));
        Fill(0);
        shaders.CornersBlur.Use();
        shaders.CornersBlur.Bind(Uniform.Picture, 0, textures[0]);
        Fill(1);
        return textures[1];
    }

    void Fill(int frame)
    {
        Gl.BindFramebuffer(Gl.Framebuffer, frames[frame]);
        Gl.DrawArrays(Gl.TriangleStrip, 0, 4);
    }

    public void Dispose()
    {
        foreach (uint frame in frames)
            Gl.DeleteFramebuffer(frame);
        foreach (uint texture in textures)
            Gl.DeleteTexture(texture);
    }
}
