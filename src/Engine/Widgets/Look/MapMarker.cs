using System.Numerics;

namespace Morvane.Engine;

/// <summary>
/// A place on a map: a dot, and a tag that is tied to it with a thread. The tag of the next mission is highlighted, others
/// look like paper. The object's position is that of the dot.
/// </summary>
public sealed class MapMarker : LabelledButton
{
    const float FontSize = 15, NoteSize = 13, HoverLift = 4, SlideSeconds = 0.06f;

    /// <summary>
    /// Default distances from the dot to the tag in units: horizontally to its
    /// nearer end, and vertically to its nearer edge.
    /// </summary>
    public const float DefaultHorizontalGap = 10, DefaultVerticalGap = 22;

    /// <summary>Units from the tag's end near the dot to the eyelet to which the thread is tied.</summary>
    public const float EyeletInset = 12;

    /// <summary>Offset of the tag from its final position while it slides there, in units with y down.</summary>
    Vector2 slideOffset;

    public MapMarker() => (Color, Pivot) = (Palette.Bone, Pivot.BottomLeft);

    public string Icon { get; set => Set(ref field, value); } = "";

    /// <summary>Shown in place of the icon.</summary>
    public Texture? Picture { get; set => Set(ref field, value); }

    /// <summary>Number of lit skulls out of three, for the difficulty; 0 hides them.</summary>
    public int Skulls { get; set => Set(ref field, value); }

    /// <summary>A second line in place of the skulls, such as the remaining time.</summary>
    public string Note { get; set => Set(ref field, value); } = "";

    /// <summary>Whether the place is locked. The tag is dark then, and its text says what unlocks it.</summary>
    public bool Locked { get; set => Set(ref field, value); }

    /// <summary>Units from the dot to the nearer end of the tag, set by <see cref="MoveTag"/>.</summary>
    public float HorizontalGap { get; private set; } = DefaultHorizontalGap;

    /// <summary>Units from the dot to the nearer edge of the tag, without <see cref="Drop"/>.</summary>
    public float VerticalGap { get; private set; } = DefaultVerticalGap;

    /// <summary>Additional distance of a tag that hangs below its dot.</summary>
    public float Drop { get; set => Set(ref field, value); }

    // The pivot is the corner at which the dot lies.
    bool IsTagLeft => Pivot is Pivot.BottomRight or Pivot.TopRight;

    bool IsTagBelow => Pivot is Pivot.TopLeft or Pivot.TopRight;

    float ThreadLength => VerticalGap + (IsTagBelow ? Drop : 0);

    Box TagArea
    {
        get
        {
            float secondLineWidth = Skulls > 0 ? 54 : Note != "" ? Brush.MeasureText(Note, TextStyle.Number, NoteSize) : 0;
            float width = Math.Max(Brush.MeasureText(Text, TextStyle.Button, FontSize), secondLineWidth) + (Icon == "" ? 0 : 24) + 38;
            return new Box(IsTagLeft ? 0 : HorizontalGap, IsTagBelow ? ThreadLength : 0, MathF.Ceiling(width), HasSecondLine ? 42 : 32);
        }
    }

    bool HasSecondLine => Skulls > 0 || Note != "";

    protected internal override float PaintMargin => base.PaintMargin + Math.Max(MathF.Abs(slideOffset.X), MathF.Abs(slideOffset.Y));

    protected override Vector2 Measure(Vector2 requested) => new(TagArea.Width + HorizontalGap, TagArea.Height + ThreadLength);

    /// <summary>Size of the tag without its thread and dot.</summary>
    public Vector2 TagSize => Size - new Vector2(HorizontalGap, ThreadLength);

    /// <summary>Only the tag, because other tags may be beside its thread.</summary>
    protected internal override Box TouchBounds => new(IsTagLeft ? 0 : HorizontalGap, IsTagBelow ? ThreadLength : 0, TagSize.X, TagSize.Y);

    /// <summary>Moves the tag to another side of the dot.</summary>
    /// <param name="dotCorner">The corner of the marker at which the dot is then.</param>
    public void MoveTag(Pivot dotCorner, float horizontalGap, float verticalGap, bool immediately)
    {
        var before = TagCenterFromDot + slideOffset;
        (Pivot, HorizontalGap, VerticalGap) = (dotCorner, horizontalGap, verticalGap);
        Repaint();
        slideOffset = immediately ? Vector2.Zero : before - TagCenterFromDot;
    }

    Vector2 TagCenterFromDot => TagArea.Center - Dot;

    Vector2 Dot => new(IsTagLeft ? Width : 0, IsTagBelow ? 0 : Height);

    protected internal override void OnFrame()
    {
        if (slideOffset == Vector2.Zero)
            return;
        slideOffset *= MathF.Exp(-Clock.RealDelta / SlideSeconds);
        if (slideOffset.Length() < 0.5f)
            slideOffset = Vector2.Zero;
        Repaint();
    }

    protected internal override void OnCreated() => SceneObject.GetOrAddComponent<Button>();

    protected internal override void Paint(Brush brush)
    {
        var dot = Dot;
        var paper = Locked ? Palette.Slate : Color;
        var ink = Locked ? Palette.Fog : Palette.GetTextColour(paper);
        var thread = Locked ? Palette.Fog : Palette.BoneShade;
        brush.Rounded(Box.Around(dot, 18, 12), Palette.Void.WithAlpha(0.8f), 6);
        brush.Rounded(Box.Around(dot, 11, 7), Locked ? Palette.Fog : Color, 3.5f);

        var finalArea = TagArea;
        var tag = finalArea with { X = finalArea.X + slideOffset.X, Y = finalArea.Y + slideOffset.Y + HoverLift * (Press - Hover) };
        float end = IsTagLeft ? tag.Right : tag.X, inwards = IsTagLeft ? -1 : 1;
        var eyelet = new Vector2(end + EyeletInset * inwards, tag.Center.Y);
        brush.Thread(dot, eyelet - new Vector2(inwards, 0), IsTagBelow ? 8 : -8, thread);
        brush.Shadow(tag, 8, mirrored: IsTagLeft);
        brush.Tag(tag, Color.Lerp(paper, Color.White, 0.35f * Hover), 8, mirrored: IsTagLeft);
        brush.Eyelet(eyelet, Brush.GetEyeletRadius(tag.Height), paper);
        brush.Thread(new Vector2(end + 4 * inwards, tag.Center.Y + (IsTagBelow ? -9 : 9)), eyelet, IsTagBelow ? 2 : -2, thread);

        float x = tag.X + (IsTagLeft ? 12 : 26);
        var icon = new Box(x, tag.Center.Y - 8, 16, 16);
        if (Picture != null)
            brush.Texture(Picture, icon, new Vector4(0, 0, 1, 1), Color.White);
        else if (Icon != "")
            brush.Icon(Icon, icon, ink);
        x += Icon == "" ? 0 : 22;
        var line = new Box(x, tag.Y + (HasSecondLine ? 5 : 0), tag.Right - x - (IsTagLeft ? 22 : 8), HasSecondLine ? 16 : tag.Height);
        brush.Text(Text, line, TextStyle.Button, ink, Align.Left, FontSize);
        if (Skulls == 0 && Note != "")
            brush.Text(Note, line with { Y = tag.Bottom - 19 }, TextStyle.Number, ink, Align.Left, NoteSize);
        for (int i = 0; i < 3 && Skulls > 0; i++)
            brush.Icon("skull", new Box(x + i * 16, tag.Bottom - 18, 14, 14), i < Skulls ? Palette.BloodPrint : Palette.Print.WithAlpha(0.22f));
    }
}
