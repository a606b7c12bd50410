using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>Draws a battle place with its baked light.</summary>
sealed unsafe class PlacePainter(Shaders shaders, MeshStore meshes, LightList lights, DrawCounter counter)
{
    /// <summary>Kinds of surfaces, as numbered in the shader.</summary>
    const int Solid = 0, Sky = 1, Glow = 2;

    readonly TextureStore textures = meshes.Textures;
    readonly List<PlaceSurface> surfaces = [], solid = [], skies = [], decals = [], glows = [];
    readonly Dictionary<PlacePiece, PlaceSurface> pieces = [];
    ShaderProgram program = shaders.Place;          // DrawSolid selects it, and decals and glows use the same one
    IReadOnlyList<Surface>? uploadedSurfaces;
    GpuTexture? lightMap;

    /// <summary>Uploads the place to the graphics card if it has changed.</summary>
    public void UploadIfChanged(BattlePlace place)
    {
        if (ReferenceEquals(uploadedSurfaces, place.Surfaces))
            return;
        uploadedSurfaces = place.Surfaces;
        foreach (var list in (List<PlaceSurface>[])[surfaces, solid, skies, decals, glows])
            list.Clear();
        pieces.Clear();
        lightMap = place.LightMap == "" ? null : textures.Get(place.LightMap, TextureKind.LightMap);
        foreach (var surface in place.Surfaces)
        {
            surfaces.Add(meshes.GetPlaceSurface(surface));
            (surface.Material switch { "sky" => skies, "decals" => decals, "glows" => glows, _ => solid }).Add(surfaces[^1]);
        }
        foreach (var piece in place.Pieces)
            pieces[piece] = meshes.GetPlaceSurface(piece.Surface!);
    }

    /// <summary>Finds the visible parts of all surfaces.</summary>
    public void FindVisible(CameraView view)
    {
        foreach (var surface in surfaces)
            surface.FindVisible(view);
    }

    /// <summary>Draws the depth of solid surfaces in advance, so that each pixel is lit only once.</summary>
    public void DrawDepth(CameraView view)
    {
        shaders.PlaceDepth.Use();
        shaders.PlaceDepth.Set(Uniform.ViewProjection, view.ViewProjection);
        shaders.PlaceDepth.Set(Uniform.Model, Matrix4x4.Identity);
        Gl.ColorMask(0, 0, 0, 0);
        foreach (var surface in solid)
            surface.Draw(counter);
        Gl.ColorMask(1, 1, 1, 1);
    }

    public void DrawSolid(CameraView view, ShadowMap? shadows)
    {
        int lightCount = lights.SelectUnbaked(view.Position, shaders.LightsOnPlace, withoutFlicker: shaders.Quality == Quality.Low);
        program = lightCount > 0 ? shaders.Place : shaders.PlainPlace;
        view.SetUniforms(program);
        program.Set(Uniform.Model, Matrix4x4.Identity);
        BindLightMap();
        program.Set(Uniform.ShadowStrength, shadows != null ? 0.5f : 0);
        program.Bind(Uniform.ShadowMap, 3, shadows?.Texture ?? 0);
        if (shadows != null)
        {
            program.Set(Uniform.ShadowSunDirection, view.Atmosphere.Suns[0].Towards);
            program.Set(Uniform.ShadowViewProjection, shadows.View);
        }
        lights.SetUnbakedUniforms(program, lightCount);
        Draw(solid, Solid);
        DrawPieces(view);
        Draw(skies, Sky);
    }

    public void DrawDecals()
    {
        program.Use();
        Draw(decals, Solid);
    }

    /// <summary>
    /// Draws glowing surfaces. The caller sets additive blending, and turns culling off
    /// so that they are visible from both sides.
    /// </summary>
    public void DrawGlows()
    {
        program.Use();
        BindLightMap();                                     // figures have bound other textures in its place
        Draw(glows, Glow);
    }

    void Draw(List<PlaceSurface> surfaces, int kind)
    {
        program.Set(Uniform.SurfaceKind, kind);
        foreach (var surface in surfaces)
        {
            if (!surface.IsVisible)
                continue;
            Bind(surface);
            surface.Draw(counter);
        }
    }

    void DrawPieces(CameraView view)
    {
        foreach (var (piece, surface) in pieces)
        {
            if (!piece.IsActive || !view.Camera.Sees(piece.SceneObject.Layer))
                continue;
            program.Set(Uniform.Model, piece.Displacement);
            Bind(surface);
            surface.DrawWhole(counter);
        }
        program.Set(Uniform.Model, Matrix4x4.Identity);
    }

    void BindLightMap() => program.Bind(Uniform.LightMap, 2, lightMap?.Id ?? textures.White);

    void Bind(PlaceSurface surface)
    {
        program.Bind(Uniform.ColourMap, 0, surface.Colour?.Id ?? textures.White);
        program.Bind(Uniform.NormalMap, 1, surface.Normal?.Id ?? textures.FlatNormalMap);
    }
}
