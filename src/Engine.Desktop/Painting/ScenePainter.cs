using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>Draws what the cameras see: places, figures, effects and post-processing.</summary>
sealed unsafe class ScenePainter
{
    static readonly Vector4 WholePicture = new(0, 0, 1, 1);

    readonly TextureStore textures = new();
    readonly LampList lamps = new();
    readonly DrawCount counter = new();
    readonly MeshStore meshes;
    readonly PreloadPainter ahead;
    readonly CameraView view = new();
    readonly Dictionary<CameraPicture, Canvas> pictures = [];

    Shaders shaders = null!;
    PlacePainter place = null!;
    FigurePainter figures = null!;
    ParticlePainter particles = null!;
    ScreenPainter screen = null!;
    Canvas? canvas;
    ShadowMap? shadows;

    public ScenePainter()
    {
        meshes = new MeshStore(textures);
        ahead = new PreloadPainter(meshes);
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
            canvas?.Dispose();
            (canvas, shadows) = (null, null);
            foreach (var picture in pictures.Values)
                picture.Dispose();
            pictures.Clear();
        }
        shaders = new Shaders(quality);
        textures.LoadsHalfSize = quality == Quality.Low;
        place = new PlacePainter(shaders, meshes, lamps, counter);
        figures = new FigurePainter(shaders, meshes, lamps, counter);
        particles = new ParticlePainter(shaders, textures, lamps, counter);
        screen = new ScreenPainter(shaders);
        if (quality != Quality.Low)
            shadows = new ShadowMap(quality == Quality.High ? 2048 : 1024);
    }

    public void Draw(int width, int height)
    {
        counter.Clear();
        if (shaders.Quality != Graphics.Quality)
            Build(Graphics.Quality);
        figures.BeginFrame();
        lamps.Collect(BattlePlace.Current);
        if (BattlePlace.Current is { } current)
            place.UploadIfChanged(current);
        Gl.Enable(Gl.DepthTest);
        Gl.DepthFunc(Gl.LEqual);
        Gl.CullFace(Gl.Back);

        bool seesWindow = false;
        foreach (var camera in Camera.Active)
            if (camera.Target is { } picture)
            {
                var own = CanvasOf(picture);
                Draw(camera, own, WholePicture);
                own.Finish();
            }
            else
            {
                seesWindow = true;
            }
        if (seesWindow)
            DrawWindow(width, height);
        else
            screen.Clear(width, height);
        Gl.RestoreLibraryState();
        ahead.Work();
        DeleteUnused();
        Graphics.Report(counter.Draws, counter.Triangles);
    }

    int Samples => shaders.Quality == Quality.High ? 4 : 1;

    void DrawWindow(int width, int height)
    {
        if (canvas is null || canvas.Width != width || canvas.Height != height)
        {
            canvas?.Dispose();
            canvas = new Canvas(width, height, Samples);
        }
        foreach (var camera in Camera.Active)
            if (camera.Target == null)
                Draw(camera, canvas, camera.Area);
        canvas.Finish();
        screen.Show(canvas);
    }

    /// <summary>Frees what has not been drawn for a minute (at 60 frames per second), and logs the errors of OpenGL.</summary>
    void DeleteUnused()
    {
        const int Minute = 3600;
        if (!Gl.IsEmpty && Gl.GetError() is var error and not 0)
            Log.ErrorOnce($"OpenGL reported error {error:X4}");
        if (Clock.Frame % 300 != 0)
            return;
        meshes.DeleteCollected();
        textures.DeleteUnused(Minute);
        foreach (var (picture, seen) in pictures)
            if (Clock.Frame - seen.LastUse > Minute)
            {
                seen.Dispose();
                pictures.Remove(picture);
            }
    }

    Canvas CanvasOf(CameraPicture picture)
    {
        if (!pictures.TryGetValue(picture, out var known))
            pictures[picture] = known = new Canvas(picture.Width, picture.Height, Samples);
        known.LastUse = Clock.Frame;
        return known;
    }

    void Draw(Camera camera, Canvas canvas, Vector4 area)
    {
        int left = (int)(area.X * canvas.Width), bottom = (int)(area.Y * canvas.Height);
        int width = Math.Max(1, (int)(area.Z * canvas.Width)), height = Math.Max(1, (int)(area.W * canvas.Height));
        view.Update(camera, width, height);
        bool hasPlace = view.BattlePlace is { } seen && camera.Sees(seen.SceneObject.Layer);
        var cast = hasPlace && view.Atmosphere.Suns.Count > 0 ? shadows : null;

        Gl.Disable(Gl.Blend);
        Gl.Enable(Gl.CullFaces);
        if (cast != null)
        {
            cast.Begin(view.Atmosphere.Suns[0].Towards, view);
            figures.DrawShadows(cast, view);
        }
        canvas.Bind();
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
            DrawPlace(cast);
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
        uint depth = canvas.BindColours();
        if (hasPlace && canvas == this.canvas && shaders.Quality == Quality.High && area == WholePicture)
            screen.ApplyAmbientOcclusion(canvas, depth, view);
        particles.Draw(view, depth, hasPlace);
        Gl.Disable(Gl.ScissorTest);
    }

    void DrawPlace(ShadowMap? cast)
    {
        place.FindVisible(view);
        if (shaders.Quality != Quality.Low)
            place.DrawDepth(view);
        place.DrawSolid(view, cast);
        Gl.Enable(Gl.PolygonOffsetFill);
        Gl.PolygonOffset(-2, -2);
        Blend(Gl.SrcAlpha, Gl.OneMinusSrcAlpha);
        place.DrawDecals();
        Gl.BlendFunc(Gl.Zero, Gl.SrcColor);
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

    /// <summary>Returns the texture into which a camera renders, upside down; 0 if there is none.</summary>
    public uint TextureOf(CameraPicture picture) => pictures.TryGetValue(picture, out var canvas) ? canvas.Colours : 0;

    /// <summary>
    /// Draws an effect or ribbon below a <see cref="UiRoot"/>, when its turn comes in the draw order of the widgets.
    /// </summary>
    public void DrawInInterface(Component thing, in Matrix4x4 toPicture) => particles.DrawInInterface(thing, toPicture);

    /// <summary>
    /// Blurs and darkens the current content of the window, as a background for the widgets that are drawn after it.
    /// </summary>
    public void DrawBackdrop(float amount) => screen.DrawBackdrop(amount);
}
