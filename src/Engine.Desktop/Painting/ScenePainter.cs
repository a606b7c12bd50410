using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>Draws what the cameras see: places, figures, effects and post-processing.</summary>
sealed unsafe class ScenePainter
{
    static readonly Vector4 FullArea = new(0, 0, 1, 1);

    readonly TextureStore textures = new();
    readonly LightList lights = new();
    readonly DrawCounter counter = new();
    readonly MeshStore meshes;
    readonly PreloadPainter preload;
    readonly CameraView view = new();
    readonly Dictionary<RenderTexture, RenderTarget> renderTargets = [];

    Shaders shaders = null!;
    PlacePainter place = null!;
    FigurePainter figures = null!;
    ParticlePainter particles = null!;
    ScreenPainter screen = null!;
    RenderTarget? windowTarget;
    ShadowMap? shadows;

    public ScenePainter()
    {
        meshes = new MeshStore(textures);
        preload = new PreloadPainter(meshes);
        Preload.AddPainter();
        Build(Graphics.Quality);
    }

    void Build(Quality quality)
    {
        if (shaders != null)
        {
            shaders.Dispose();
            screen.Dispose();
            shadows?.Dispose();
            windowTarget?.Dispose();
            (windowTarget, shadows) = (null, null);
            foreach (var target in renderTargets.Values)
                target.Dispose();
            renderTargets.Clear();
        }
        shaders = new Shaders(quality);
        textures.LoadHalfSize = quality == Quality.Low;
        place = new PlacePainter(shaders, meshes, lights, counter);
        figures = new FigurePainter(shaders, meshes, lights, counter);
        particles = new ParticlePainter(shaders, textures, lights, counter);
        screen = new ScreenPainter(shaders);
        if (quality != Quality.Low)
            shadows = new ShadowMap(quality == Quality.High ? 2048 : 1024);
    }

    public void Draw(int width, int height)
    {
        counter.Clear();
        if (shaders.Quality != Graphics.Quality)
            Build(Graphics.Quality);
        figures.StartFrame();
        lights.Collect(BattlePlace.Current);
        if (BattlePlace.Current is { } current)
            place.UploadIfChanged(current);
        Gl.Enable(Gl.DepthTest);
        Gl.DepthFunc(Gl.LEqual);
        Gl.CullFace(Gl.Back);

        bool drawsToWindow = false;
        foreach (var camera in Camera.Active)
            if (camera.Target is { } renderTexture)
            {
                var target = GetRenderTarget(renderTexture);
                Draw(camera, target, FullArea);
                target.Resolve();
            }
            else
            {
                drawsToWindow = true;
            }
        if (drawsToWindow)
            DrawWindow(width, height);
        else
            screen.Clear(width, height);
        Gl.RestoreLibraryState();
        preload.Upload();
        DeleteUnused();
        Graphics.Report(counter.Draws, counter.Triangles);
    }

    /// <summary>Samples per pixel for antialiasing.</summary>
    int Samples => shaders.Quality == Quality.High ? 4 : 1;

    void DrawWindow(int width, int height)
    {
        if (windowTarget is null || windowTarget.Width != width || windowTarget.Height != height)
        {
            windowTarget?.Dispose();
            windowTarget = new RenderTarget(width, height, Samples);
        }
        foreach (var camera in Camera.Active)
            if (camera.Target == null)
                Draw(camera, windowTarget, camera.Area);
        windowTarget.Resolve();
        screen.Show(windowTarget);
    }

    /// <summary>Frees what has not been drawn for a minute (at 60 frames per second), and logs the errors of OpenGL.</summary>
    void DeleteUnused()
    {
        const int MaxUnusedFrames = 60 * 60, CheckInterval = 300;
        uint error = Gl.IsEmpty ? 0 : Gl.GetError();
        if (error != 0)
            Log.ErrorOnce($"OpenGL reported error {error:X4}");
        if (Clock.Frame % CheckInterval != 0)
            return;
        meshes.DeleteUnused();
        textures.DeleteUnused(MaxUnusedFrames);
        foreach (var (texture, target) in renderTargets)
            if (Clock.Frame - target.LastUsedFrame > MaxUnusedFrames)
            {
                target.Dispose();
                renderTargets.Remove(texture);
            }
    }

    RenderTarget GetRenderTarget(RenderTexture texture)
    {
        if (!renderTargets.TryGetValue(texture, out var target))
            renderTargets[texture] = target = new RenderTarget(texture.Width, texture.Height, Samples);
        target.LastUsedFrame = Clock.Frame;
        return target;
    }

    void Draw(Camera camera, RenderTarget target, Vector4 area)
    {
        int left = (int)(area.X * target.Width), bottom = (int)(area.Y * target.Height);
        int width = Math.Max(1, (int)(area.Z * target.Width)), height = Math.Max(1, (int)(area.W * target.Height));
        view.Update(camera, width, height);
        bool hasPlace = view.BattlePlace is { } battlePlace && camera.Sees(battlePlace.SceneObject.Layer);
        var shadowMap = hasPlace && view.Atmosphere.Suns.Count > 0 ? shadows : null;

        Gl.Disable(Gl.Blend);
        Gl.Enable(Gl.CullFaces);
        if (shadowMap != null)
        {
            shadowMap.StartPass(view.Atmosphere.Suns[0].Towards, view);
            figures.DrawShadows(shadowMap, view);
        }
        target.Bind();
        Gl.Viewport(left, bottom, width, height);
        Gl.Scissor(left, bottom, width, height);
        Gl.Enable(Gl.ScissorTest);
        if (camera.Background != CameraBackground.Within)
        {
            var color = camera.BackgroundColor;
            Gl.ClearColor(color.R * color.A, color.G * color.A, color.B * color.A, color.A);
            Gl.Clear(camera.Background == CameraBackground.Colour ? Gl.ColorBit | Gl.DepthBit : Gl.DepthBit);
        }

        figures.FindVisible(view);
        if (hasPlace)
            DrawPlace(shadowMap);
        figures.Draw(view);
        if (camera.Background == CameraBackground.Over)
            figures.DrawSilhouettes();
        if (hasPlace)
        {
            Blend(Gl.One, Gl.One);
            Gl.Disable(Gl.CullFaces);
            place.DrawGlows();
            EndBlend();
        }
        uint depth = target.BindForTransparent();
        if (hasPlace && target == windowTarget && shaders.Quality == Quality.High && area == FullArea)
            screen.ApplyAmbientOcclusion(target, depth, view);
        particles.Draw(view, depth, hasPlace);
        Gl.Disable(Gl.ScissorTest);
    }

    void DrawPlace(ShadowMap? shadowMap)
    {
        place.FindVisible(view);
        if (shaders.Quality != Quality.Low)
            place.DrawDepth(view);
        place.DrawSolid(view, shadowMap);
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(-2, -2);                   // moves decals and blob shadows in front of the ground
        Blend(Gl.SrcAlpha, Gl.OneMinusSrcAlpha);
        place.DrawDecals();
        Gl.BlendFunc(Gl.Zero, Gl.SrcColor);         // multiplies
        figures.DrawBlobShadows(view);
        Gl.Disable(Gl.PolygonOffsetFill);
        EndBlend();
    }

    static void Blend(uint source, uint target)
    {
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(source, target);
        Gl.DepthMask(0);
    }

    static void EndBlend()
    {
        Gl.Disable(Gl.Blend);
        Gl.DepthMask(1);
        Gl.Enable(Gl.CullFaces);
    }

    /// <summary>Returns the texture into which a camera renders; 0 if there is none. Its image is upside down.</summary>
    public uint GetTexture(RenderTexture texture) => renderTargets.TryGetValue(texture, out var target) ? target.ColourTexture : 0;

    /// <summary>
    /// Draws an effect or ribbon below a <see cref="UiRoot"/>, when its turn comes in the draw order of the widgets.
    /// </summary>
    public void DrawInInterface(Component component, in Matrix4x4 toWindow) => particles.DrawInInterface(component, toWindow);

    /// <summary>
    /// Blurs and darkens the current content of the window, as a background for the widgets that are drawn after it.
    /// </summary>
    public void DrawBackdrop(float amount) => screen.DrawBackdrop(amount);
}
