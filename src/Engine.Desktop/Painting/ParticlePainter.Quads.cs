using System.Numerics;

namespace Morvane.Engine.Desktop.Painting;

sealed unsafe partial class ParticlePainter
{
    /// <summary>The position and the axes of the camera.</summary>
    readonly record struct CameraAxes(Vector3 Position, Vector3 Right, Vector3 Up)
    {
        public Vector3 Forward { get; } = Vector3.Cross(Right, Up);
    }

    CameraAxes camera;

    void AddQuad(EmitterData data, in Particle particle, Vector3 position, float size, Quaternion rotation, Effect? effect)
    {
        float fraction = particle.Age / particle.Lifetime;
        float fade = data.Opacity.Evaluate(fraction);
        float width = size * data.SizeOverLifetime.Evaluate(fraction), height = width * data.HeightFactor;
        // Skips particles that are behind the camera or invisible.
        if (fade <= 0.002f || width <= 0 || data.Facing != ParticleFacing.Line && Vector3.Dot(position - camera.Position, camera.Forward) < -width)
            return;
        var (right, up) = GetAxes(data, particle, ref position, ref width, ref height, rotation, effect);
        position += up * (height * data.VerticalOffset);

        var colour = particle.Colour * new Vector4(Vector3.Lerp(Vector3.One, data.EndColour, fraction), fade);
        float glow = data.AdditiveFraction.Evaluate(fraction);
        LimitGlare((1 - data.LitFraction) * GetViewCoverage(MathF.Min(width, height), position), ref colour, ref glow);
        var (frame, next, blend) = GetFrames(data.Sprite, particle, fraction);
        var area = GetFrameArea(data.Sprite, frame);
        batch.Add(position, right * (width / 2), up * (height / 2), area, blend > 0 ? GetFrameArea(data.Sprite, next) : area, blend, glow, colour);
    }

    /// <summary>How much a particle fills the view: 0 up to an angle of 70 degrees, then rising to 1.</summary>
    float GetViewCoverage(float size, Vector3 position) => Math.Clamp(size / Vector3.Distance(position, camera.Position) - 1.5f, 0, 1);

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
    (Vector3 Right, Vector3 Up) GetAxes(EmitterData data, in Particle particle, ref Vector3 position, ref float width, ref float height,
        Quaternion rotation, Effect? effect)
    {
        var (right, up) = (camera.Right, camera.Up);
        switch (data.Facing)
        {
            case ParticleFacing.Line:
                var offset = effect!.TargetPosition - effect.Transform.Position;
                (position, height, width) = (effect.Transform.Position + offset / 2, width, offset.Length());
                return (NormalizeOr(offset, right), GetPerpendicular(offset, position, up));
            case ParticleFacing.Upright:
                up = Vector3.UnitY;
                return (NormalizeOr(Vector3.Cross(up, position - camera.Position), right), up);
            case ParticleFacing.Surface:
                (right, up) = (Vector3.Transform(Vector3.UnitX, rotation), Vector3.Transform(Vector3.UnitY, rotation));
                break;
            case ParticleFacing.Axial:                  // upright when seen end-on
                var viewDirection = NormalizeOr(position - camera.Position, camera.Forward);
                var forward = Vector3.Transform(Vector3.UnitZ, rotation);
                up = forward - viewDirection * Vector3.Dot(forward, viewDirection);
                up = NormalizeOr(up + camera.Up * (1 - MathF.Min(1, up.Length())), camera.Up);
                right = Vector3.Cross(up, viewDirection);
                break;
        }
        if (data.StretchSeconds > 0)
        {
            var velocity = data.IsAttached ? Vector3.Transform(particle.Velocity, rotation) : particle.Velocity;
            right = NormalizeOr(velocity, right);
            // The particle is the head of the streak. The tail never reaches back beyond the start.
            float length = velocity.Length() * MathF.Min(data.StretchSeconds * (effect?.StretchFactor ?? 1), particle.Age);
            (height, width) = (width, width + length);
            position -= right * (length / 2);
            return (right, GetPerpendicular(right, position, up));
        }
        var (sin, cos) = MathF.SinCos(particle.Rotation);
        return (right * cos + up * sin, up * cos - right * sin);
    }

    static Vector3 NormalizeOr(Vector3 vector, Vector3 fallback) =>
        vector.LengthSquared() > 1e-10f ? Vector3.Normalize(vector) : fallback;

    Vector3 GetPerpendicular(Vector3 direction, Vector3 position, Vector3 fallback) =>
        NormalizeOr(Vector3.Cross(direction, position - camera.Position), fallback);

    /// <summary>Returns the two frames between which a particle is, and the weight of the second one (0 to 1).</summary>
    static (int Current, int Next, float Blend) GetFrames(SpriteAnimation animation, in Particle particle, float fraction)
    {
        float position = animation.Playback switch
        {
            SpritePlayback.Once => fraction * (animation.FrameCount - 1),
            SpritePlayback.Loop => particle.Age * animation.FramesPerSecond + particle.Seed * animation.FrameCount,
            _ => MathF.Floor(particle.Seed * animation.FrameCount),
        };
        if (animation.Playback == SpritePlayback.Rotation)
        {
            // The seed selects the object, which has one row. The rotation selects the column that shows it from this side.
            int row = (int)(particle.Seed * animation.FrameCount / animation.Columns) * animation.Columns;
            position = row + (int)(MathF.Abs(particle.Rotation) / MathF.Tau * animation.Columns) % animation.Columns;
        }
        int frame = (int)position;
        bool isAnimated = animation.Playback is SpritePlayback.Once or SpritePlayback.Loop;
        return (
            animation.FirstFrame + frame % animation.FrameCount,
            animation.FirstFrame + (frame + 1) % animation.FrameCount,
            isAnimated ? position - frame : 0);
    }

    static Vector4 GetFrameArea(SpriteAnimation animation, int frame)
    {
        float width = 1f / animation.Columns, height = 1f / animation.Rows;
        return new Vector4(frame % animation.Columns * width, frame / animation.Columns * height, width, height);
    }

    void AddRibbon(RibbonRenderer ribbon, ReadOnlySpan<Vector3> points)
    {
        float totalLength = 0;
        for (int i = 1; i < points.Length; i++)
            totalLength += Vector3.Distance(points[i - 1], points[i]);
        if (totalLength <= 0)
            return;
        float size = ribbon.Transform.LossyScale.X * (ribbon is TrailRenderer trail ? trail.WidthFactor : 1);
        Span<Vector3> positions = stackalloc Vector3[4];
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
            var direction = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var sideOffset = GetPerpendicular(direction, points[i], camera.Up) * (size * float.Lerp(ribbon.StartWidth, ribbon.EndWidth, fraction) / 2);
            (positions[2], positions[3]) = (points[i] - sideOffset, points[i] + sideOffset);
            (textureCoordinates[2], textureCoordinates[3]) = (new Vector2(fraction, 1), new Vector2(fraction, 0));
            colours[2] = colours[3] = Vector4.Lerp(from, to, fraction);
            if (i > 0)
                batch.Add(positions, textureCoordinates, colours, ribbon.Glow);
            // The end of this segment is the start of the next one, in reverse order.
            (positions[0], positions[1]) = (positions[3], positions[2]);
            (textureCoordinates[0], textureCoordinates[1]) = (textureCoordinates[3], textureCoordinates[2]);
            (colours[0], colours[1]) = (colours[3], colours[2]);
        }
    }
}
