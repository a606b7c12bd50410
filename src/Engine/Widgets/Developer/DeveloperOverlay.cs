namespace Morvane.Engine;

/// <summary>Draws the controls of <see cref="DeveloperGui"/> over everything else.</summary>
sealed class DeveloperOverlay : Widget
{
    bool isEmpty = true;

    public static DeveloperOverlay Create()
    {
        var root = new SceneObject("Developer") { KeepAcrossScenes = true }.AddComponent<UiRoot>();
        root.AddComponent<Panel>().Depth = short.MaxValue;
        return root.AddComponent<DeveloperOverlay>();
    }

    protected override System.Numerics.Vector2 Measure(System.Numerics.Vector2 requested) => UiRoot.Size;

    protected internal override void OnFrameEnd()
    {
        bool wasEmpty = isEmpty;
        isEmpty = DeveloperGui.Current.Count == 0;
        if (!isEmpty || !wasEmpty)
            Repaint();
    }

    protected internal override void Paint(Brush brush)
    {
        float unit = UiRoot.Height / UiRoot.WindowSize.Y;
        foreach (var control in DeveloperGui.Current)
        {
            var box = new Box(control.Box.X * unit, control.Box.Y * unit, control.Box.Width * unit, control.Box.Height * unit);
            if (control.Kind != DeveloperGui.Kind.Text)
                brush.Fill(box, control.Kind == DeveloperGui.Kind.Box ? Palette.Void.WithAlpha(0.85f) : control.IsHovered ? Palette.Steel : Palette.Slate);
            if (control.Text != "")
                brush.Text(control.Text, box, TextStyle.Body, Palette.Bone,
                    control.Kind == DeveloperGui.Kind.Button ? Align.Center : Align.Left, 15 * unit);
        }
    }
}
