using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>A small, blurred copy of the picture: light that spills over, ground behind dialogs.</summary>
sealed unsafe class SmallCopy : IDisposable
{
    // The same for every window, so that the same blur looks the same in each.
    const int Rows = 240;

    readonly uint[] textures = new uint[2], frames = new uint[2];

    public int Width { get; }
    public int Height { get; }

    /// <summary>The copy, once it is blurred.</summary>
    public uint Texture => textures[0];

    public SmallCopy(int width, int height)
    {
        (Width, Height) = (Math.Max(1, width * Rows / height), Rows);
        for (int i = 0; i < textures.Length; i++)
            (textures[i], frames[i]) = Canvas.MakeFrame(Width, Height);
    }

    /// <summary>Takes the window's picture as it is now.</summary>
    public void Take(int width, int height)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, frames[0]);
        Gl.BlitFramebuffer(0, 0, width, height, 0, 0, Width, Height, Gl.ColorBit, Gl.Linear);
    }

    /// <summary>Blurs it, twice as wide with each pass; what is darker than the threshold is left out.</summary>
    public void Blur(ShaderProgram program, int passes, float threshold)
    {
        program.Use();
        Gl.Viewport(0, 0, Width, Height);
        for (int pass = 0; pass < passes * 2; pass++)
        {
            int from = pass % 2;
            float reach = 1 << pass / 2;
            program.Set(Uniform.Way, from == 0 ? new Vector2(reach / Width, 0) : new Vector2(0, reach / Height));
            program.Set(Uniform.Amount, pass == 0 ? threshold : 0f);
            program.Bind(Uniform.Picture, 0, textures[from]);
            Gl.BindFramebuffer(Gl.Framebuffer, frames[1 - from]);
            Gl.DrawArrays(Gl.TriangleStrip, 0, 4);
        }
    }

    public void Dispose()
    {
        foreach (uint frame in frames)
            Gl.DeleteFramebuffer(frame);
        foreach (uint texture in textures)
            Gl.DeleteTexture(texture);
    }
}
