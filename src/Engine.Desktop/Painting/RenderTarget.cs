namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// The render target of a camera: a colour texture, and a depth texture that particles can read. Several
/// samples per pixel (MSAA) make edges smooth.
/// </summary>
sealed unsafe class RenderTarget : IDisposable
{
    readonly uint depthTexture, resolvedFramebuffer, multisampledFramebuffer, multisampledColours, multisampledDepth;

    /// <summary>
    /// Owns the colour texture. Transparent objects are drawn into it if there is only one sample per pixel. It has no depth
    /// buffer, because they read the depth texture.
    /// </summary>
    readonly ColourFramebuffer colourFramebuffer;

    public int Width { get; }
    public int Height { get; }
    public int Samples { get; }
    public uint ColourTexture => colourFramebuffer.Texture;

    /// <summary>The frame in which a camera last drew into it.</summary>
    public int LastUsedFrame { get; set; }

    public RenderTarget(int width, int height, int samples)
    {
        (Width, Height, Samples) = (width, height, samples);
        colourFramebuffer = new ColourFramebuffer(width, height);
        depthTexture = CreateTexture(width, height, Gl.DepthComponent24, Gl.DepthComponent, Gl.UnsignedInt, Gl.Nearest);
        resolvedFramebuffer = Gl.GenFramebuffer();
        Gl.BindFramebuffer(Gl.Framebuffer, resolvedFramebuffer);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.ColorAttachment0, Gl.Texture2D, ColourTexture, 0);
        Gl.FramebufferTexture2D(Gl.Framebuffer, Gl.DepthAttachment, Gl.Texture2D, depthTexture, 0);
        if (samples <= 1)
            return;
        (multisampledColours, multisampledDepth, multisampledFramebuffer) = (Gl.GenRenderbuffer(), Gl.GenRenderbuffer(), Gl.GenFramebuffer());
        Gl.BindFramebuffer(Gl.Framebuffer, multisampledFramebuffer);
        Attach(multisampledColours, Gl.Rgba8, Gl.ColorAttachment0);
        Attach(multisampledDepth, Gl.DepthComponent24, Gl.DepthAttachment);
        if (Gl.CheckFramebufferStatus(Gl.Framebuffer) != Gl.FramebufferComplete)
            Samples = 1;                            // the driver does not support multisampling
    }

    public static uint CreateTexture(int width, int height, uint format, uint channels, uint type, int filter)
    {
        uint texture = Gl.GenTexture();
        Gl.BindForUpload(texture);
        Gl.TexParameteri(Gl.Texture2D, Gl.MinFilter, filter);
        Gl.TexParameteri(Gl.Texture2D, Gl.MagFilter, filter);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapS, Gl.ClampToEdge);
        Gl.TexParameteri(Gl.Texture2D, Gl.WrapT, Gl.ClampToEdge);
        // Comes after the filter, which tells the driver that no memory is needed for mipmaps.
        Gl.TexImage2D(Gl.Texture2D, 0, (int)format, width, height, 0, channels, type, null);
        return texture;
    }

    void Attach(uint buffer, uint format, uint attachment)
    {
        Gl.BindRenderbuffer(Gl.Renderbuffer, buffer);
        Gl.RenderbufferStorageMultisample(Gl.Renderbuffer, Samples, format, Width, Height);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, attachment, Gl.Renderbuffer, buffer);
    }

    /// <summary>Binds it for drawing opaque objects.</summary>
    public void Bind() => Gl.BindFramebuffer(Gl.Framebuffer, Samples > 1 ? multisampledFramebuffer : resolvedFramebuffer);

    /// <summary>Binds it for drawing transparent objects. Returns a texture with the depth that has been drawn so far.</summary>
    public uint BindForTransparent()
    {
        if (Samples > 1)
            Copy(multisampledFramebuffer, resolvedFramebuffer, Gl.DepthBit);
        RebindForTransparent();
        return depthTexture;
    }

    /// <summary>Binds it for transparent objects again, after another framebuffer was bound.</summary>
    public void RebindForTransparent()
    {
        if (Samples > 1)
            Gl.BindFramebuffer(Gl.Framebuffer, multisampledFramebuffer);
        else
            colourFramebuffer.Bind();
    }

    /// <summary>Resolves the samples, so that <see cref="ColourTexture"/> can be read.</summary>
    public void Resolve()
    {
        if (Samples > 1)
            Copy(multisampledFramebuffer, resolvedFramebuffer, Gl.ColorBit);
    }

    /// <summary>Copies the finished image to the window unchanged.</summary>
    public void CopyToWindow() => Copy(resolvedFramebuffer, 0, Gl.ColorBit);

    void Copy(uint from, uint to, uint buffers)
    {
        Gl.BindFramebuffer(Gl.ReadFramebuffer, from);
        Gl.BindFramebuffer(Gl.DrawFramebuffer, to);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, buffers, Gl.Nearest);
    }

    public void Dispose()
    {
        colourFramebuffer.Dispose();
        Gl.DeleteFramebuffer(resolvedFramebuffer);
        Gl.DeleteFramebuffer(multisampledFramebuffer);
        Gl.DeleteTexture(depthTexture);
        Gl.DeleteRenderbuffer(multisampledColours);
        Gl.DeleteRenderbuffer(multisampledDepth);
    }
}
