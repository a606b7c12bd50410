using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>A small, blurred copy of the image, for bloom and for the background of dialogs.</summary>
sealed unsafe class BlurredCopy : IDisposable
{
    // The same for every window size, so that a blur always looks the same.
    const int Rows = 240;

    readonly ColourFramebuffer[] frames;

    public int Width { get; }
    public int Height { get; }

    /// <summary>The copy, once it is blurred.</summary>
    public uint Texture => frames[0].Texture;

    public BlurredCopy(int width, int height)
    {
        (Width, Height) = (Math.Max(1, width * Rows / height), Rows);
        frames = [new ColourFramebuffer(Width, Height), new ColourFramebuffer(Width, Height)];
    }

    /// <summary>Copies the current content of the window.</summary>
    public void CopyWindow(int width, int height)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, 0);
        frames[0].Bind(Gl.DrawFramebuffer);
        Gl.BlitFramebuffer(0, 0, width, height, 0, 0, Width, Height, Gl.ColorBit, Gl.Linear);
    }

    /// <summary>Blurs the copy, with twice the radius in each pass. Leaves out what is darker than the threshold.</summary>
    public void Blur(ShaderProgram program, int passes, float threshold)
    {
        program.Use();
        Gl.Viewport(0, 0, Width, Height);
        for (int pass = 0; pass < passes * 2; pass++)
        {
            int source = pass % 2;
            float radius = 1 << pass / 2;
            program.Set(Uniform.BlurStep, source == 0 ? new Vector2(radius / Width, 0) : new Vector2(0, radius / Height));
            program.Set(Uniform.BrightnessThreshold, pass == 0 ? threshold : 0f);
            program.Bind(Uniform.SourceTexture, 0, frames[source].Texture);
            frames[1 - source].Bind();
            Gl.DrawArrays(Gl.TriangleStrip, 0, 4);
        }
    }

    public void Dispose()
    {
        foreach (var frame in frames)
            frame.Dispose();
    }
}
