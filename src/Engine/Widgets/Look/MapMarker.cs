using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A place on a map: a dot, and a tag that is tied to it with a thread. The tag of the next mission is highlighted, others
/// look like paper. The object's position is that of the dot.
/// </summary>
public sealed class MapMarker : LabelledButton
{
    const float FontSize = 15, NoteSize = 13, Lift = 4, SlideSeconds = 0.06f;

    /// <summary>
    /// Default distances from the dot to the tag in units: horizontally to its
    /// nearer end, and vertically to its nearer edge.
    /// </summary>
    public const float Near = 10, Thread = 22;

    /// <summary>Units from that end of the tag to the eyelet to which the thread is tied.</summary>
    public const float Eyelet = 12;

    /// <summary>Offset of the tag from its final position while it slides there, in units with y down.</summary>
    Vector2 slide;

    public MapMarker() => (Color, Pivot) = (Ink.Bone, Pivot.BottomLeft);

    public string Icon { get; set => Set(ref field, value); } = "";

    /// <summary>Shown in place of the icon.</summary>
    public Picture? Picture { get; set => Set(ref field, value); }

    /// <summary>Number of lit skulls out of three, for the difficulty; 0 hides them.</summary>
    public int Skulls { get; set => Set(ref field, value); }

    /// <summary>A second line in place of the skulls, such as the remaining time.</summary>
    public string Note { get; set => Set(ref field, value); } = "";

    /// <summary>Whether the place is locked. The tag is dark then, and its text says what unlocks it.</summary>
    public bool Locked { get; set => Set(ref field, value); }

    /// <summary>Horizontal and vertical distance from the dot to the tag, set by <see cref="Turn"/>.</summary>
    public float Aside { get; private set; } = Near;

    public float Away { get; private set; } = Thread;

    /// <summary>Additional distance of a tag that hangs below its dot.</summary>
    public float Drop { get; set => Set(ref field, value); }

    // The pivot is the corner at which the dot lies.
    bool IsLeft => Pivot is Pivot.BottomRight or Pivot.TopRight;

    bool IsBelow => Pivot is Pivot.TopLeft or Pivot.TopRight;

    float ThreadLength => Away + (IsBelow ? Drop : 0);

    Box Plate
    {
        get
        {
            float below = Skulls > 0 ? 54 : Note != "" ? Brush.Length(Note, TextStyle.Number, NoteSize) : 0;
            float width = Math.Max(Brush.Length(Text, TextStyle.Button, FontSize), below) + (Icon == "" ? 0 : 24) + 38;
            return new Box(IsLeft ? 0 : Aside, IsBelow ? ThreadLength : 0, MathF.Ceiling(width), HasSecondLine ? 42 : 32);
        }
    }

    bool HasSecondLine => Skulls > 0 || Note != "";

    protected internal override float Reach => base.Reach + Math.Max(MathF.Abs(slide.X), MathF.Abs(slide.Y));

    protected override Vector2 Fit(Vector2 asked) => new(Plate.Width + Aside, Plate.Height + ThreadLength);

    /// <summary>Size of the tag without its thread and dot.</summary>
    public Vector2 TagSize => Size - new Vector2(Aside, ThreadLength);

    /// <summary>Only the tag, because other tags may be beside its thread.</summary>
    protected internal override Box Touched => new(IsLeft ? 0 : Aside, IsBelow ? ThreadLength : 0, TagSize.X, TagSize.Y);

    /// <summary>Moves the tag to another side of the dot.</summary>
    /// <param name="dot">The corner of the marker at which the dot is then.</param>
    public void Turn(Pivot dot, float aside, float away, bool atOnce)
    {
        var before = MiddleFromDot + slide;
        (Pivot, Aside, Away) = (dot, aside, away);
        Repaint();
        slide = atOnce ? Vector2.Zero : before - MiddleFromDot;
    }

    Vector2 MiddleFromDot => Plate.Middle - Dot;

    Vector2 Dot => new(IsLeft ? Width : 0, IsBelow ? 0 : Height);

    protected internal override void OnFrame()
    {
        if (slide == Vector2.Zero)
            return;
        slide *= MathF.Exp(-Clock.RealDelta / SlideSeconds);
        if (slide.Length() < 0.5f)
            slide = Vector2.Zero;
        Repaint();
    }

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    protected internal override void Paint(Brush brush)
    {
        var dot = Dot;
        var paper = Locked ? Ink.Slate : Color;
        var ink = Locked ? Ink.Fog : Ink.On(paper);
        var thread = Locked ? Ink.Fog : Ink.BoneShade;
        brush.Rounded(Box.Around(dot, 18, 12), Ink.Void.WithAlpha(0.8f), 6);
        brush.Rounded(Box.Around(dot, 11, 7), Locked ? Ink.Fog : Color, 3.5f);

        var atRest = Plate;
        var plate = atRest with { X = atRest.X + slide.X, Y = atRest.Y + slide.Y + Lift * (Press - Hover) };
        float end = IsLeft ? plate.Right : plate.X, inwards = IsLeft ? -1 : 1;
        var hole = new Vector2(end + Eyelet * inwards, plate.Middle.Y);
        brush.Thread(dot, hole - new Vector2(inwards, 0), IsBelow ? 8 : -8, thread);
        brush.Shadow(plate, 8, mirrored: IsLeft);
        brush.Tag(plate, Color.Lerp(paper, Color.White, 0.35f * Hover), 8, mirrored: IsLeft);
        brush.Eyelet(hole, Math.Min(5, plate.Height * 0.105f), paper);
        brush.Thread(new Vector2(end + 4 * inwards, plate.Middle.Y + (IsBelow ? -9 : 9)), hole, IsBelow ? 2 : -2, thread);

        float x = plate.X + (IsLeft ? 12 : 26);
        var icon = new Box(x, plate.Middle.Y - 8, 16, 16);
        if (Picture != null)
            brush.Picture(Picture, icon, new Vector4(0, 0, 1, 1), Color.White);
        else if (Icon != "")
            brush.Icon(Icon, icon, ink);
        x += Icon == "" ? 0 : 22;
        var line = new Box(x, plate.Y + (HasSecondLine ? 5 : 0), plate.Right - x - (IsLeft ? 22 : 8), HasSecondLine ? 16 : plate.Height);
        brush.Text(Text, line, TextStyle.Button, ink, Align.Left, FontSize);
        if (Skulls == 0 && Note != "")
            brush.Text(Note, line with { Y = plate.Bottom - 19 }, TextStyle.Number, ink, Align.Left, NoteSize);
        for (int i = 0; i < 3 && Skulls > 0; i++)
            brush.Icon("skull", new Box(x + i * 16, plate.Bottom - 18, 14, 14), i < Skulls ? Ink.BloodPrint : Ink.Print.WithAlpha(0.22f));
    }
}
