using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// Copies the finished image to the window, and applies the post-processing set in <see cref="ScreenEffects"/>.
/// </summary>
sealed unsafe class ScreenPainter(Shaders shaders) : IDisposable
{
    /// <summary>Brightness (0 to 1) above which an area glows.</summary>
    const float BloomThreshold = 0.72f;

    const float BloomStrength = 0.55f;

    /// <summary>Fraction of the brightness that is left behind a dialog.</summary>
    const float BackdropLight = 0.45f;

    readonly uint emptyVertexArray = Gl.GenVertexArray();           // the shader computes the corners of the screen
    BlurredCopy? blurredCopy;
    AmbientOcclusion? ambientOcclusion;
    int width, height;

    public void Show(RenderTarget source)
    {
        Resize(source.Width, source.Height);
        StartPass();
        bool isPlain = ScreenEffects.Grey <= 0 && ScreenEffects.RadialBlur <= 0 && ScreenEffects.FishEye == Vector2.Zero;
        if (isPlain)
            source.CopyToWindow();
        else
            DrawWithEffects(source);
        if (shaders.Quality == Quality.High)
            ApplyBloom();
    }

    /// <summary>Fills the window with a dark background for the widgets. Used when no camera draws to the window.</summary>
    public void Clear(int width, int height)
    {
        Resize(width, height);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        Gl.ClearColor(0.031f, 0.047f, 0.055f, 1);
        Gl.Clear(Gl.ColorBit);
    }

    void Resize(int width, int height)
    {
        if (this.width == width && this.height == height)
            return;
        (this.width, this.height) = (width, height);
        Dispose();
        (blurredCopy, ambientOcclusion) = (null, null);
    }

    /// <summary>Applies the ambient occlusion. Call it after everything opaque has been drawn.</summary>
    public void ApplyAmbientOcclusion(RenderTarget target, uint depth, CameraView view)
    {
        Resize(target.Width, target.Height);
        StartPass();
        Gl.Disable(Gl.ScissorTest);
        target.Resolve();
        uint occlusion = (ambientOcclusion ??= new AmbientOcclusion(width, height)).Compute(shaders, depth, target.ColourTexture, view);
        target.RebindForTransparent();
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.Zero, Gl.SrcColor);
        UseOverlayShader(occlusion, Vector4.One);
        DrawFullScreenQuad();
        Gl.Disable(Gl.Blend);
        Gl.Enable(Gl.DepthTest);
        Gl.Enable(Gl.CullFaces);
    }

    void StartPass()
    {
        Gl.Disable(Gl.DepthTest);
        Gl.Disable(Gl.CullFaces);
        Gl.Disable(Gl.Blend);
        Gl.BindVertexArray(emptyVertexArray);
    }

    void DrawWithEffects(RenderTarget source)
    {
        var program = shaders.Screen;
        program.Use();
        program.Bind(Uniform.SourceTexture, 0, source.ColourTexture);
        program.Set(Uniform.Greyness, ScreenEffects.Grey);
        program.Set(Uniform.RadialBlur, new Vector2(ScreenEffects.RadialBlurLength, ScreenEffects.RadialBlur));
        program.Set(Uniform.FishEye, ScreenEffects.FishEye);
        DrawToWindow();
    }

    void DrawToWindow()
    {
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
        DrawFullScreenQuad();
    }

    void DrawFullScreenQuad()
    {
        Gl.Viewport(0, 0, width, height);
        Gl.DrawArrays(Gl.TriangleStrip, 0, 4);
    }

    /// <summary>Adds bloom: very bright areas glow beyond their edges.</summary>
    void ApplyBloom()
    {
        var blurred = CopyAndBlur(passes: 3, BloomThreshold);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.OneMinusDstColor, Gl.One);              // does not make a bright sky even brighter
        DrawOverlay(blurred.Texture, new Vector4(BloomStrength, BloomStrength, BloomStrength, 0));
    }

    /// <summary>Blurs and darkens the current content of the window, as a background for a dialog.</summary>
    public void DrawBackdrop(float amount)
    {
        StartPass();
        var blurred = CopyAndBlur(passes: 1, threshold: 0);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.SrcAlpha, Gl.OneMinusSrcAlpha);
        DrawOverlay(blurred.Texture, new Vector4(BackdropLight, BackdropLight, BackdropLight, amount));
    }

    BlurredCopy CopyAndBlur(int passes, float threshold)
    {
        blurredCopy ??= new BlurredCopy(width, height);
        blurredCopy.CopyWindow(width, height);
        blurredCopy.Blur(shaders.Blur, passes, threshold);
        return blurredCopy;
    }

    void DrawOverlay(uint texture, Vector4 color)
    {
        UseOverlayShader(texture, color);
        DrawToWindow();
    }

    void UseOverlayShader(uint texture, Vector4 color)
    {
        shaders.Overlay.Use();
        shaders.Overlay.Set(Uniform.Colour, color);
        shaders.Overlay.Bind(Uniform.SourceTexture, 0, texture);
    }

    public void Dispose()
    {
        blurredCopy?.Dispose();
        ambientOcclusion?.Dispose();
    }
}
