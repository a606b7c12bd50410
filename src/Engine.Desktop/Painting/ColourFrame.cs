namespace Morvane.Engine.Desktop.Painting;

/// <summary>A framebuffer with a colour texture and without depth.</summary>
sealed unsafe class ColourFrame : IDisposable
{
    readonly uint frame = Gl.GenFramebuffer();

    public uint Texture { get; }

    public ColourFrame(int width, int height)
    {
        Texture = Canvas.MakeTexture(width, height, Gl.Rgba8, Gl.Rgba, Gl.UnsignedByte, Gl.Linear);
        Bind();
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment0, Gl.Texture2D, Texture, 0);
    }

    public void Bind(uint target = Gl.Framebuffer) => Gl.BindFramebuffer(target, frame);

    public void Dispose()
    {
        Gl.DeleteFramebuffer(frame);
        Gl.DeleteTexture(Texture);
    }
}
