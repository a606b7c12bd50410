using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>Widgets that can be adjusted, typed into, filled and scrolled. Simulated input uses some of them.</summary>
public sealed class Controls : WidgetExhibit
{
    Slider slider = null!;
    InputField field = null!;
    ScrollView view = null!;

    public override int Frames => 100;

    protected override void AddWidgets()
    {
        Add<Well>(0, 0, well => (well.Color, well.Size) = (Palette.Slab, UiRoot.Size), -1);
        slider = Add<Bar>(40, 50, bar => (bar.Width, bar.Height) = (300, 12)).AddComponent<Slider>();
        slider.Thumb = Add<Icon>(0, 44, icon => (icon.IconName, icon.Pivot) = ("skull", Pivot.Center), 1).Transform;
        slider.Thumb.SetParent(slider.Transform, keepWorld: false);
        slider.Thumb.LocalPosition = new Vector3(0, -6, 0);
        slider.Value = 0.3f;

        field = Add<Well>(40, 90, well => (well.Width, well.Height) = (300, 40)).AddComponent<InputField>();
        var text = new SceneObject("Text", field.Transform).AddComponent<Label>();
        (text.Width, text.Height, text.Depth, text.Align) = (270, 24, 1, Align.Left);
        text.Transform.LocalPosition = new Vector3(150, -20, 0);
        field.Placeholder = "Your complaint";

        AddSprites();
        AddList();
    }

    void AddSprites()
    {
        var directions = Enum.GetValues<FillDirection>();
        for (int i = 0; i < directions.Length; i++)
            Add<Sprite>(40 + i * 80, 160, sprite =>
                (sprite.SpriteName, sprite.Kind, sprite.FillDirection, sprite.Fill) = ("ItemGra", SpriteKind.Filled, directions[i], 0.7f));
        Add<Sprite>(40, 250, sprite => (sprite.SpriteName, sprite.Kind, sprite.Border, sprite.Width, sprite.Height) =
            ("ChatBubble", SpriteKind.Sliced, new Vector4(24, 20, 24, 28), 220, 90));
        Add<Sprite>(300, 250, sprite => (sprite.SpriteName, sprite.Kind, sprite.Width, sprite.Height) = ("IconStarAvailable", SpriteKind.Tiled, 170, 90));
        Add<PictureWidget>(40, 370, picture => (picture.Picture, picture.Cover, picture.Width, picture.Height) =
            (Resources.Texture("Pictures/map/WorldMap"), true, 200, 180));
        Add<PictureWidget>(260, 370, picture => (picture.Picture, picture.Cover, picture.Width, picture.Height, picture.Grey) =
            (Resources.Texture("Pictures/map/WorldMap"), true, 200, 180, 0.9f));
    }

    void AddList()
    {
        var panel = Add<Widget>(560, 40).AddComponent<Panel>();
        (panel.Clip, panel.Softness, panel.Depth) = (new Vector4(220, -250, 440, 500), new Vector2(0, 40), 1);
        view = panel.AddComponent<ScrollView>();
        var grid = new SceneObject("Grid", panel.Transform).AddComponent<Grid>();
        (grid.Cell, grid.PerLine) = (new Vector2(146, 110), 3);
        for (int i = 0; i < 60; i++)
        {
            var card = new SceneObject("Card", grid.Transform).AddComponent<Card>();
            (card.Width, card.Height, card.Tier) = (138, 102, i % 4 + 1);
            card.AddComponent<Button>();
            var name = new SceneObject("Name", card.Transform).AddComponent<Label>();
            (name.Text, name.Style, name.Depth) = ($"Card {i + 1}", TextStyle.Button, 1);
        }
        grid.Reposition();
        view.ResetPosition();
    }

    /// <summary>Clicks into the field and types, drags the slider, flicks the list.</summary>
    protected override void OnFrame()
    {
        AddDeveloperWindow();
        int frame = Clock.Frame;
        if (frame == 5)
            Touch(190, 110, down: true);
        if (frame == 7)
            Touch(190, 110, down: false);
        if (frame == 8)
            Input.ReportTyped("It smells");
        if (frame == 10)
            Touch(100, 56, down: true);
        if (frame == 12)
            Input.ReportPointer(ToPixels(250, 56));
        if (frame == 14)
            Touch(250, 56, down: false);
        if (frame == 20)
            Touch(800, 400, down: true);
        if (frame is > 20 and < 30)
            Input.ReportPointer(ToPixels(800, 400 - (frame - 20) * 25));
        if (frame == 30)
            Touch(800, 150, down: false);
    }

    void AddDeveloperWindow()
    {
        var window = DeveloperGui.Window("Developer", new Box(1040, 580, 220, 70));
        DeveloperGui.Button(new Box(window.X + 10, window.Y + 30, 90, 26), "Kill all");
    }

    public override void Check()
    {
        Expect(field.Text == "It smells");
        Expect(MathF.Abs(slider.Value - 0.7f) < 0.01f);
        Expect(view.ScrollPosition.Y > 0.1f);
    }

    static void Touch(float x, float y, bool down)
    {
        Input.ReportPointer(ToPixels(x, y));
        Input.ReportButton(PointerButton.Left, down);
    }

    static Vector2 ToPixels(float x, float y) => new Vector2(x, UiRoot.Height - y) * (UiRoot.WindowSize.Y / UiRoot.Height);
}
