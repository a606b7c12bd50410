using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

sealed unsafe partial class ParticlePainter
{
    /// <summary>The position and the axes of the camera.</summary>
    readonly record struct CameraAxes(Vector3 Eye, Vector3 Right, Vector3 Up)
    {
        public Vector3 Ahead { get; } = Vector3.Cross(Right, Up);
    }

    CameraAxes camera;

    void AddQuad(EmitterData data, in Particle particle, Vector3 place, float size, Quaternion turn, Effect? effect)
    {
        float fraction = particle.Age / particle.Life;
        float fade = data.Fade.At(fraction);
        float wide = size * data.Grow.At(fraction), tall = wide * data.Tall;
        // Skips particles that are behind the camera or invisible.
        if (fade <= 0.002f || wide <= 0 || data.Facing != ParticleFacing.Line && Vector3.Dot(place - camera.Eye, camera.Ahead) < -wide)
            return;
        var (right, up) = Axes(data, particle, ref place, ref wide, ref tall, turn, effect);
        place += up * (tall * data.Lift);

        var colour = particle.Colour * new Vector4(Vector3.Lerp(Vector3.One, data.EndColour, fraction), fade);
        float glow = data.Glow.At(fraction);
        LimitGlare((1 - data.Lit) * GetViewCoverage(MathF.Min(wide, tall), place), ref colour, ref glow);
        var (frame, next, blend) = Frames(data.Picture, particle, fraction);
        var now = OnSheet(data.Picture, frame);
        batch.Add(place, right * (wide / 2), up * (tall / 2), now, blend > 0 ? OnSheet(data.Picture, next) : now, blend, glow, colour);
    }

    /// <summary>How much a particle fills the view: 0 up to an angle of 70 degrees, then rising to 1.</summary>
    float GetViewCoverage(float size, Vector3 place) => Math.Clamp(size / Vector3.Distance(place, camera.Eye) - 1.5f, 0, 1);

    /// <summary>
    /// Dims particles that fill the view. Additive flames would add up to a white image, and such flashes are
    /// dangerous for people with photosensitive epilepsy. So these particles cover the background instead, with less
    /// opacity, and stay a little darker than white.
    /// </summary>
    static void LimitGlare(float fraction, ref Vector4 colour, ref float glow)
    {
        const float Brightest = 0.8f;
        if (fraction <= 0)
            return;
        float dimmed = float.Lerp(1, MathF.Min(1, Brightest / MathF.Max(colour.X, MathF.Max(colour.Y, colour.Z))), fraction);
        colour *= new Vector4(dimmed, dimmed, dimmed, 1 - fraction * glow / 2);
        glow *= 1 - fraction;
    }

    /// <summary>
    /// Returns the directions of a quad's width and height. Lines and stretched particles also change its centre and size.
    /// </summary>
    (Vector3 Right, Vector3 Up) Axes(EmitterData data, in Particle particle, ref Vector3 place, ref float wide, ref float tall,
        Quaternion turn, Effect? effect)
    {
        var (right, up) = (camera.Right, camera.Up);
        switch (data.Facing)
        {
            case ParticleFacing.Line:
                var way = effect!.TargetPlace - effect.Transform.Position;
                (place, tall, wide) = (effect.Transform.Position + way / 2, wide, way.Length());
                return (Direction(way, right), Across(way, place, up));
            case ParticleFacing.Upright:
                up = Vector3.UnitY;
                return (Direction(Vector3.Cross(up, place - camera.Eye), right), up);
            case ParticleFacing.Surface:
                (right, up) = (Vector3.Transform(Vector3.UnitX, turn), Vector3.Transform(Vector3.UnitY, turn));
                break;
            case ParticleFacing.Ahead:                  // upright when seen end-on
                var line = Direction(place - camera.Eye, camera.Ahead);
                var ahead = Vector3.Transform(Vector3.UnitZ, turn);
                up = ahead - line * Vector3.Dot(ahead, line);
                up = Direction(up + camera.Up * (1 - MathF.Min(1, up.Length())), camera.Up);
                right = Vector3.Cross(up, line);
                break;
        }
        if (data.Stretch > 0)
        {
            var flight = data.Attached ? Vector3.Transform(particle.Speed, turn) : particle.Speed;
            right = Direction(flight, right);
            // The particle is the head of the streak. The tail never reaches back beyond the start.
            float length = flight.Length() * MathF.Min(data.Stretch * (effect?.StretchFactor ?? 1), particle.Age);
            (tall, wide) = (wide, wide + length);
            place -= right * (length / 2);
            return (right, Across(right, place, up));
        }
        var (sin, cos) = MathF.SinCos(particle.Turn);
        return (right * cos + up * sin, up * cos - right * sin);
    }

    static Vector3 Direction(Vector3 way, Vector3 otherwise) =>
        way.LengthSquared() > 1e-10f ? Vector3.Normalize(way) : otherwise;

    Vector3 Across(Vector3 way, Vector3 place, Vector3 otherwise) => Direction(Vector3.Cross(way, place - camera.Eye), otherwise);

    static (int Now, int Next, float Blend) Frames(SheetData sheet, in Particle particle, float fraction)
    {
        float place = sheet.Play switch
        {
            SheetPlay.Life => fraction * (sheet.Count - 1),
            SheetPlay.Loop => particle.Age * sheet.Speed + particle.Seed * sheet.Count,
            _ => MathF.Floor(particle.Seed * sheet.Count),
        };
        if (sheet.Play == SheetPlay.Turning)
        {
            int row = (int)(particle.Seed * sheet.Count / sheet.Columns) * sheet.Columns;
            place = row + (int)(MathF.Abs(particle.Turn) / MathF.Tau * sheet.Columns) % sheet.Columns;
        }
        int frame = (int)place;
        bool isFilm = sheet.Play is SheetPlay.Life or SheetPlay.Loop;
        return (sheet.First + frame % sheet.Count, sheet.First + (frame + 1) % sheet.Count, isFilm ? place - frame : 0);
    }

    static Vector4 OnSheet(SheetData sheet, int frame)
    {
        float width = 1f / sheet.Columns, height = 1f / sheet.Rows;
        return new Vector4(frame % sheet.Columns * width, frame / sheet.Columns * height, width, height);
    }

    void AddRibbon(RibbonRenderer ribbon, ReadOnlySpan<Vector3> points)
    {
        float totalLength = 0;
        for (int i = 1; i < points.Length; i++)
            totalLength += Vector3.Distance(points[i - 1], points[i]);
        if (totalLength <= 0)
            return;
        float size = ribbon.Transform.LossyScale.X * (ribbon is TrailRenderer trail ? trail.WidthFactor : 1);
        Span<Vector3> places = stackalloc Vector3[4];
        Span<Vector2> textureCoordinates = stackalloc Vector2[4];
        Span<Vector4> colours = stackalloc Vector4[4];
        var (from, to) = (ribbon.StartColor.ToVector(), ribbon.EndColor.ToVector());
        float lengthSoFar = 0;
        for (int i = 0; i < points.Length; i++)
        {
            if (i > 0)
                lengthSoFar += Vector3.Distance(points[i - 1], points[i]);
            float fraction = lengthSoFar / totalLength;
            // Perpendicular to the line from the previous point to the next one, so that
            // neighbouring segments share an edge.
            var way = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var across = Across(way, points[i], camera.Up) * (size * float.Lerp(ribbon.StartWidth, ribbon.EndWidth, fraction) / 2);
            (places[2], places[3]) = (points[i] - across, points[i] + across);
            (textureCoordinates[2], textureCoordinates[3]) = (new Vector2(fraction, 1), new Vector2(fraction, 0));
            colours[2] = colours[3] = Vector4.Lerp(from, to, fraction);
            if (i > 0)
                batch.Add(places, textureCoordinates, colours, ribbon.Glow);
            // The end of this segment is the start of the next one, in reverse order.
            (places[0], places[1], textureCoordinates[0], textureCoordinates[1]) = (places[3], places[2], textureCoordinates[3], textureCoordinates[2]);
            (colours[0], colours[1]) = (colours[3], colours[2]);
        }
    }
}
