namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// The render target of a camera: a colour texture, and a depth texture that particles can read. Several
/// samples per pixel (MSAA) make edges smooth.
/// </summary>
sealed unsafe class Canvas : IDisposable
{
    readonly uint depth, whole, samplesFrame, sampledColours, sampledDepth;
    readonly ColourFrame coloursOnly;

    public int Width { get; }
    public int Height { get; }
    public int Samples { get; }
    public uint Colours => coloursOnly.Texture;

    /// <summary>Frame in which it was last drawn into.</summary>
    public int LastUse { get; set; }

    public Canvas(int width, int height, int samples)
    {
        (Width, Height, Samples) = (width, height, samples);
        coloursOnly = new ColourFrame(width, height);
        depth = MakeTexture(width, height, Gl.DepthComponent24, Gl.DepthComponent, Gl.UnsignedInt, Gl.Nearest);
        whole = Gl.GenFramebuffer();
        Gl.BindFramebuffer(Gl.Framebuffer, whole);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment0, Gl.Texture2D, Colours, 0);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.DepthAttachment, Gl.Texture2D, depth, 0);
        if (samples <= 1)
            return;
        (sampledColours, sampledDepth, samplesFrame) = (Gl.GenRenderbuffer(), Gl.GenRenderbuffer(), Gl.GenFramebuffer());
        Gl.BindFramebuffer(Gl.Framebuffer, samplesFrame);
        Attach(sampledColours, Gl.Rgba8, Gl.ColorAttachment0);
        Attach(sampledDepth, Gl.DepthComponent24, Gl.DepthAttachment);
        if (Gl.CheckFramebufferStatus(Gl.Framebuffer) != Gl.FramebufferComplete)
            Samples = 1;
    }

    public static uint MakeTexture(int width, int height, uint form, uint channels, uint type, int filter)
    {
        uint texture = Gl.GenTexture();
        Gl.BindToFill(texture);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, filter);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, filter);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
        // Comes after the filter, which tells the driver that no memory is needed for mipmaps.
        Gl.TexImage2D(Gl.Texture2D, 0, (int)form, width, height, 0, channels, type, null);
        return texture;
    }

    void Attach(uint buffer, uint form, uint place)
    {
        Gl.BindRenderbuffer(Gl.Renderbuffer, buffer);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, Samples, form, Width, Height);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, place, Gl.Renderbuffer, buffer);
    }

    /// <summary>Binds it for opaque objects, with depth.</summary>
    public void Bind() => Gl.BindFramebuffer(Gl.Framebuffer, Samples > 1 ? samplesFrame : whole);

    /// <summary>Binds it for transparent objects. Returns a texture with the depth that has been drawn so far.</summary>
    public uint BindColours()
    {
        if (Samples > 1)
            Copy(samplesFrame, whole, Gl.DepthBit);
        BindAgain();
        return depth;
    }

    /// <summary>Binds it for transparent objects again, after another framebuffer was bound.</summary>
    public void BindAgain()
    {
        if (Samples > 1)
            Gl.BindFramebuffer(Gl.Framebuffer, samplesFrame);
        else
            coloursOnly.Bind();
    }

    /// <summary>Resolves the samples, so that <see cref="Colours"/> can be read.</summary>
    public void Finish()
    {
        if (Samples > 1)
            Copy(samplesFrame, whole, Gl.ColorBit);
    }

    /// <summary>Copies the finished image to the window unchanged.</summary>
    public void CopyToWindow() => Copy(whole, 0, Gl.ColorBit);

    void Copy(uint from, uint to, uint what)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, to);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, what, Gl.Nearest);
    }

    public void Dispose()
    {
        coloursOnly.Dispose();
        Gl.DeleteFramebuffer(whole);
        Gl.DeleteFramebuffer(samplesFrame);
        Gl.DeleteTexture(depth);
        Gl.DeleteRenderbuffer(sampledColours);
        Gl.DeleteRenderbuffer(sampledDepth);
    }
}
