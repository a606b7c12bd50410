using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>
/// Draws everything transparent: particles, decals and ribbons. Colours are premultiplied, so that one blend mode can both
/// cover and glow. The scene's depth is read from a texture, so that particles fade softly where they meet surfaces.
/// </summary>
sealed unsafe partial class ParticlePainter(Shaders shaders, TextureStore textures, LightList lights, DrawCounter counter)
{
    /// <summary>The layer in which ribbons are drawn among the emitters of effects.</summary>
    const float RibbonLayer = 3;

    /// <summary>Quads that are drawn in one call, and the settings that they share.</summary>
    /// <param name="SortKey">Lower keys are drawn first: by order, then by layer, then the farthest first.</param>
    /// <param name="Light">Light of the scene at their position.</param>
    /// <param name="LitFraction">0 is unlit, 1 is fully lit by the scene.</param>
    /// <param name="SoftDistance">Metres over which they fade out in front of a surface; 0 for no fading.</param>
    /// <param name="DepthBias">Moves decals in front of their surface, as a fraction of their distance.</param>
    record struct DrawCall(float SortKey, uint Texture, Vector3 Light, float LitFraction, float SoftDistance, float DepthBias)
    {
        public int FirstQuad, QuadCount;
    }

    readonly ParticleBatch batch = new();
    readonly List<DrawCall> drawCalls = new(256);

    /// <summary>
    /// Call it with a framebuffer bound to which the texture
    /// <paramref name="depth"/> is not attached, because it is read here.
    /// </summary>
    /// <param name="hasPlace">
    /// Whether this depth contains the battle place. If not, decals are left out, because they
    /// would cover the figures in front of them.
    /// </param>
    public void Draw(CameraView view, uint depth, bool hasPlace)
    {
        batch.Clear();
        drawCalls.Clear();
        camera = new CameraAxes(view.Position, view.Right, view.Up);
        if (hasPlace)
            foreach (var stream in SurfaceDecals.Streams)
                AddDecals(view, stream);
        foreach (var effect in Effect.Active)
            if (effect.IsAlive && view.Camera.Sees(effect.SceneObject.Layer) && UiRoot.Of(effect.Transform) == null)
                Add(view, effect);
        foreach (var ribbon in RibbonRenderer.Active)
            if (view.Camera.Sees(ribbon.SceneObject.Layer) && UiRoot.Of(ribbon.Transform) == null)
                Add(view, ribbon);
        if (drawCalls.Count == 0)
            return;
        drawCalls.Sort(static (a, b) => a.SortKey.CompareTo(b.SortKey));

        view.SetUniforms(shaders.Particle);
        shaders.Particle.Set(Uniform.NearPlane, view.Near);
        shaders.Particle.Set(Uniform.FarPlane, view.Far);
        shaders.Particle.Set(Uniform.ViewportSize, new Vector2(view.Width, view.Height));
        shaders.Particle.Bind(Uniform.DepthTexture, 1, depth);
        Gl.Disable(Gl.DepthTest);
        ExecuteDrawCalls();
        Gl.Enable(Gl.DepthTest);
    }

    /// <summary>
    /// Draws one effect or ribbon of the interface, flat and without a scene around it. The caller has to bind its own
    /// program, vertex array and textures again afterwards, and to set its blending.
    /// </summary>
    public void DrawInInterface(Component component, in Matrix4x4 toWindow)
    {
        batch.Clear();
        drawCalls.Clear();
        camera = new CameraAxes(component.Transform.Position - Vector3.UnitZ * 100, Vector3.UnitX, Vector3.UnitY);
        switch (component)
        {
            case Effect effect: Add(null, effect); break;
            case RibbonRenderer ribbon: Add(null, ribbon); break;
        }
        if (drawCalls.Count == 0)
            return;
        drawCalls.Sort(static (a, b) => a.SortKey.CompareTo(b.SortKey));
        var program = shaders.Particle;
        program.Use();
        program.Set(Uniform.ViewProjection, toWindow);
        program.Set(Uniform.CameraPosition, camera.Position);
        program.Set(Uniform.FogDensity, 0f);
        program.Set(Uniform.Exposure, 1f);
        ExecuteDrawCalls();
    }

    void ExecuteDrawCalls()
    {
        Gl.Disable(Gl.CullFaces);
        Gl.DepthMask(0);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.One, Gl.OneMinusSrcAlpha);
        batch.Upload();
        var program = shaders.Particle;
        for (int i = 0; i < drawCalls.Count; i++)
        {
            var drawCall = drawCalls[i];
            program.Set(Uniform.Light, drawCall.Light);
            program.Set(Uniform.LitFraction, drawCall.LitFraction);
            program.Set(Uniform.SoftDistance, drawCall.SoftDistance);
            program.Set(Uniform.DepthBias, drawCall.DepthBias);
            program.Bind(Uniform.SourceTexture, 0, drawCall.Texture);
            batch.Draw(drawCall.FirstQuad, drawCall.QuadCount, counter);
        }
        Gl.Disable(Gl.Blend);
        Gl.DepthMask(1);
        Gl.Enable(Gl.CullFaces);
    }

    void EndDrawCall(DrawCall drawCall, int firstQuad)
    {
        if (batch.QuadCount > firstQuad)
            drawCalls.Add(drawCall with { FirstQuad = firstQuad, QuadCount = batch.QuadCount - firstQuad });
    }

    /// <summary>
    /// Returns the light at a position, from all directions. The constant part keeps particles visible in the dark.
    /// Without a view, in the interface, the light is white.
    /// </summary>
    Vector3 GetLight(CameraView? view, Vector3 position) => view == null
        ? Vector3.One
        : (view.BattlePlace?.GetAmbientLight(position) ?? view.Atmosphere.Ambient) * 1.6f + lights.GetTotalLight(position) * 0.45f + new Vector3(0.05f);

    void AddDecals(CameraView view, ParticleStream decals)
    {
        // The visible surface can be slightly above or below the collider on which the decals are.
        const float SoftDistance = 0.005f, DepthBias = 0.02f;
        const float SortKey = -1e6f;                // before everything else
        int firstQuad = batch.QuadCount;
        foreach (ref readonly var decal in decals.Particles)
            if (decal.Age < decal.Lifetime)
                AddQuad(decals.Data, decal, decal.Position, decal.Size, Angles.LookRotation(decal.Velocity), null);
        if (batch.QuadCount == firstQuad)
            return;
        uint texture = GetTexture(decals.Data.Sprite);
        var light = GetLight(view, decals.Particles[0].Position);
        EndDrawCall(new DrawCall(SortKey, texture, light, decals.Data.LitFraction, SoftDistance, DepthBias), firstQuad);
    }

    void Add(CameraView? view, Effect effect)
    {
        var position = effect.Transform.Position;
        var rotation = effect.Transform.Rotation;
        float scale = effect.Transform.LossyScale.X;
        var light = GetLight(view, position);
        float sortKey = effect.Order * 10_000 - Vector3.Distance(position, camera.Position);
        for (int i = 0; i < effect.Streams.Count; i++)
        {
            var stream = effect.Streams[i];
            var data = stream.Data;
            if (stream.Count == 0)
                continue;
            int firstQuad = batch.QuadCount;
            foreach (ref readonly var particle in stream.Particles)
                if (data.IsAttached)
                    AddQuad(data, particle, position + Vector3.Transform(particle.Position, rotation) * scale, particle.Size * scale, rotation, effect);
                else
                    AddQuad(data, particle, particle.Position, particle.Size, rotation, effect);
            uint texture = i == 0 && effect.Texture != "" ? textures.Find(effect.Texture, TextureKind.SpriteSheet).Id : GetTexture(data.Sprite);
            float softDistance = view == null ? 0 : MathF.Max(data.SoftDistance * scale, 0.001f);
            EndDrawCall(new DrawCall(sortKey + data.Layer * 1000, texture, light, data.LitFraction, softDistance, 0), firstQuad);
        }
    }

    uint GetTexture(SpriteAnimation animation) => animation.File == "" ? textures.Missing : textures.Get(animation.File, TextureKind.SpriteSheet).Id;

    void Add(CameraView? view, RibbonRenderer ribbon)
    {
        var points = ribbon.WorldPoints;
        if (points.Length < 2)
            return;
        int firstQuad = batch.QuadCount;
        AddRibbon(ribbon, points);
        uint texture = ribbon.Texture == "" ? textures.SoftBand : textures.Find(ribbon.Texture, TextureKind.SpriteSheet).Id;
        float sortKey = ribbon.Order * 10_000 + RibbonLayer * 1000 - Vector3.Distance(points[0], camera.Position);
        EndDrawCall(new DrawCall(sortKey, texture, Vector3.One, 0, view == null ? 0 : 0.02f, 0), firstQuad);
    }
}
