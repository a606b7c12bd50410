using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

/// <summary>Draws posed models: their shadows, the dark spots below them, themselves and the lines around them.</summary>
sealed unsafe class FigurePainter(Shaders shaders, MeshStore meshes, LampList lamps, DrawCount counter)
{
    const float OutlineWidth = 0.014f, GlowLight = 0.35f;

    readonly TextureStore textures = meshes.Textures;
    readonly uint noVertices = Gl.GenVertexArray();             // spots make their corners in the shader
    readonly List<(int Model, Figure Figure, ModelBuffers Buffers)> seen = new(64);
    readonly Vector4[] spots = new Vector4[Shaders.MostSpots * 2];
    int spotCount;

    public void DrawShadows(ShadowMap shadows, Eye eye)
    {
        var program = shaders.FigureDepth;
        program.Use();
        program.Set(Uniform.View, shadows.View);
        program.Set(Uniform.Inflate, 0f);
        foreach (var figure in Figure.Active)
            if (figure is { Visible: true, CastsShadow: true } && eye.Camera.Sees(figure.SceneObject.Layer) && shadows.Covers(figure.Middle))
                Draw(program, figure, meshes.Get(figure.File));
    }

    /// <summary>Finds the figures that this eye sees, those of one model side by side.</summary>
    public void Look(Eye eye)
    {
        seen.Clear();
        foreach (var figure in Figure.Active)
            if (figure is { Visible: true, Dissolved: < 1 } && eye.Camera.Sees(figure.SceneObject.Layer) && eye.Sees(figure.Middle, figure.Reach))
            {
                var buffers = meshes.Get(figure.File);
                seen.Add((buffers.Number, figure, buffers));
            }
        seen.Sort(static (a, b) => a.Model.CompareTo(b.Model));
    }

    public void Draw(Eye eye)
    {
        if (seen.Count == 0)
            return;
        var program = shaders.Figure;
        eye.Give(program);
        program.Set(Uniform.Inflate, 0f);
        for (int i = 0; i < 2 && shaders.Quality != Quality.Low; i++)
            GiveSun(i, i < eye.Air.Suns.Count ? eye.Air.Suns[i] : new Sun(Vector3.UnitY, Vector3.Zero));
        bool hasOutlines = false;
        foreach (var (_, figure, buffers) in seen)
        {
            GiveLight(eye, figure);
            GiveLook(program, figure);
            Draw(program, figure, buffers, withPictures: true);
            hasOutlines |= figure.Outline.A > 0;
        }
        if (hasOutlines)
            DrawOutlines(eye);
    }

    readonly Vector4[] sunTowards = new Vector4[2], sunColours = new Vector4[2];

    void GiveSun(int which, Sun sun)
    {
        (sunTowards[which], sunColours[which]) = (new Vector4(sun.Towards, 0), new Vector4(sun.Colour, 0));
        if (which < 1)
            return;
        shaders.Figure.Set(Uniform.SunTowards, sunTowards);
        shaders.Figure.Set(Uniform.SunColour, sunColours);
    }

    void GiveLight(Eye eye, Figure figure)
    {
        var place = figure.World.Translation;
        shaders.Figure.Set(Uniform.Ambient, eye.BattlePlace?.LightAt(place) ?? eye.Air.Ambient);
        if (shaders.Quality != Quality.Low)
        {
            lamps.GiveNearest(shaders.Figure, figure.Middle, shaders.LampsOnFigure);
            return;
        }
        // A sun and the strongest lamp, both as light from one direction.
        GiveSun(0, eye.Air.Suns.Count > 0 ? eye.Air.Suns[0] : new Sun(Vector3.UnitY, Vector3.Zero));
        GiveSun(1, lamps.StrongestAt(figure.Middle));
    }

    void GiveLook(ShaderProgram program, Figure figure)
    {
        program.Set(Uniform.Tint, LampList.Linear(figure.Tint));
        program.Set(Uniform.Flash, figure.Flash.ToVector());
        program.Set(Uniform.Glow, LampList.Linear(figure.Glow) * (figure.Glow.A * GlowLight));
        program.Set(Uniform.GlossFactor, figure.Gloss);
        program.Bind(Uniform.GlowMap, 2, figure.GlowPicture == "" ? textures.Black : textures.Find(figure.GlowPicture, TextureKind.Surface).Id);
    }

    void Draw(ShaderProgram program, Figure figure, ModelBuffers buffers, bool withPictures = false)
    {
        program.Set(Uniform.Model, figure.World);
        program.Set(Uniform.Bones, figure.BoneRows);
        program.Set(Uniform.Dissolved, figure.Dissolved);
        int bound = -1;
        foreach (var run in figure.Shown)
        {
            if (run.Surface != bound)
            {
                var surface = buffers.Surfaces[bound = run.Surface];
                surface.Bind();
                if (withPictures)
                    BindPictures(program, figure, surface, buffers.Shines[bound]);
            }
            SurfaceBuffer.Draw(run.FirstIndex, run.IndexCount, counter);
        }
    }

    void BindPictures(ShaderProgram program, Figure figure, SurfaceBuffer surface, bool shines)
    {
        var colour = figure.ColourPicture == "" || shines ? surface.Colour : textures.Find(figure.ColourPicture, TextureKind.Surface);
        program.Bind(Uniform.ColourMap, 0, colour?.Id ?? textures.White);
        if (shaders.Quality != Quality.Low)
            program.Bind(Uniform.NormalMap, 1, surface.Normal?.Id ?? textures.Flat);
        program.Set(Uniform.Shines, shines ? 1f : 0f);
    }

    void DrawOutlines(Eye eye)
    {
        var program = shaders.Outline;
        program.Use();
        program.Set(Uniform.View, eye.ToPicture);
        program.Set(Uniform.Eye, eye.Place);
        Gl.CullFace(Gl.Front);
        foreach (var (_, figure, buffers) in seen)
        {
            if (figure.Outline.A <= 0)
                continue;
            // As thick on the screen from afar as from near.
            float distance = Vector3.Distance(eye.Place, figure.Middle);
            program.Set(Uniform.Inflate, OutlineWidth * (0.6f + distance * 0.12f) * figure.Outline.A);
            program.Set(Uniform.Colour, figure.Outline.ToVector());
            Draw(program, figure, buffers);
        }
        Gl.CullFace(Gl.Back);
    }

    /// <summary>Soft dark spots on the ground, to be multiplied with the picture.</summary>
    public void DrawSpots(Eye eye)
    {
        spotCount = 0;
        foreach (var (_, figure, buffers) in seen)
        {
            if (!figure.CastsShadow || figure.File.CarriedBy != null || spotCount + 3 > Shaders.MostSpots)
                continue;
            var middle = figure.Middle;
            bool stands = buffers.StandsOn.Length > 0;
            if (SurfaceMarks.FindSurface(middle, -Vector3.UnitY, 4, out var below, out _))
                AddSpots(figure, buffers, below.Y);
            else if (stands)
                AddSpots(figure, buffers, figure.World.Translation.Y);
        }
        if (spotCount == 0)
            return;
        shaders.Spot.Use();
        shaders.Spot.Set(Uniform.View, eye.ToPicture);
        shaders.Spot.Set(Uniform.Spots, spots.AsSpan(0, spotCount * 2));
        Gl.BindVertexArray(noVertices);
        Gl.DrawArrays(Gl.Triangles, 0, spotCount * 6);
        counter.Add(spotCount * 2);
    }

    void AddSpots(Figure figure, ModelBuffers buffers, float ground)
    {
        if (buffers.StandsOn is not [var pelvis, var left, var right])
        {
            AddSpot(figure.Middle, ground, figure.Reach * 0.75f, 0.6f, figure.Reach * 2);
            return;
        }
        float size = MathF.Max(0.5f, figure.File.Skeleton.RestPlaces[pelvis].Translation.Y / 0.96f);
        AddSpot(figure.PlaceOf(pelvis), ground, 0.62f * size, 0.55f, 1.6f * size);
        if (Array.IndexOf(figure.Hidden, "LeftLeg") < 0)
            AddSpot(figure.PlaceOf(left), ground, 0.24f * size, 0.6f, 0.4f);
        if (Array.IndexOf(figure.Hidden, "RightLeg") < 0)
            AddSpot(figure.PlaceOf(right), ground, 0.24f * size, 0.6f, 0.4f);
    }

    /// <summary>Fainter the higher it is that throws it.</summary>
    void AddSpot(Vector3 above, float ground, float size, float darkness, float highest)
    {
        float fade = MathF.Min(1, 1 - (above.Y - ground) / highest);
        if (fade <= 0 || spotCount == Shaders.MostSpots)
            return;
        spots[spotCount * 2] = new Vector4(above with { Y = ground + 0.01f }, size);
        spots[spotCount * 2 + 1] = new Vector4(darkness * fade);
        spotCount++;
    }
}
