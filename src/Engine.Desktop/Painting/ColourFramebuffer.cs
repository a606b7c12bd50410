namespace Morvane.Engine.Desktop.Painting;

/// <summary>A framebuffer with a colour texture and without depth.</summary>
sealed unsafe class ColourFramebuffer : IDisposable
{
    readonly uint framebuffer = Gl.GenFramebuffer();

    public uint Texture { get; }

    public ColourFramebuffer(int width, int height)
    {
        Texture = RenderTarget.CreateTexture(width, height, Gl.Rgba8, Gl.Rgba, Gl.UnsignedByte, Gl.Linear);
        Bind();
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment0, Gl.Texture2D, Texture, 0);
    }

    public void Bind(uint target = Gl.Framebuffer) => Gl.BindFramebuffer(target, framebuffer);

    public void Dispose()
    {
        Gl.DeleteFramebuffer(framebuffer);
        Gl.DeleteTexture(Texture);
    }
}
