using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The hint around a control. It blocks clicks everywhere else, shows a text, and points at the control.</summary>
public sealed class TutorialNodeOB : Component
{
    /// <summary>Whole seconds until a hint that can be clicked away says so, and until its finger disappears.</summary>
    const int InviteAfter = 3, FingerSeconds = 4;

    const int FirstStep = 1;

    /// <summary>Units between the text and the edge of the screen.</summary>
    const float Margin = 12;

    static readonly Vector2 padding = new(28, 16);

    public Label lbTip, lbTouchToContinue;

    /// <summary>The panel behind the text, sized to fit it.</summary>
    public Slab ground;

    /// <summary>The key for the control, because the mouse aims in battles and cannot click it.</summary>
    public KeyCap key;
    public Sprite spImange;

    /// <summary>The parent of the finger, which turns towards the control.</summary>
    public SceneObject goImange;

    /// <summary>Four areas around the control that block clicks.</summary>
    public SceneObject spOverTop, spOverBot, spOverLef, spOverRig;

    /// <summary>Parents of all visible parts, and of all clickable ones.</summary>
    public SceneObject allGo, allCollider;
    public SceneObject btnNext;

    /// <summary>The dark overlay with a bright gap at the control. Its scale tween closes in on the control.</summary>
    public TweenScale over;

    [Runtime] public TutorialNode? tuto;

    long timeTouchCont = long.MaxValue, timeFingerGoes = long.MaxValue;

    /// <summary>Size of the gap in the overlay, in units.</summary>
    Vector2 hole;

    /// <summary>Screen size in the last frame, and the one that the hint was laid out for.</summary>
    Vector2 screen, laidFor;

    static float Half(float length) => length / 2;

    public void Show(TutorialNode node, TutorialConfig row)
    {
        (tuto, timeTouchCont, timeFingerGoes) = (node, long.MaxValue, long.MaxValue);
        laidFor = screen = UiRoot.Size;
        Highlight(node);
        // The trigger and the whole view have no overlay, so that the zombies stay visible.
        over.SceneObject.SetActive(!node.IsTrigger && node.idControl is not (TutorialNode.ViewControl or TutorialNode.ScopeControl));
        lbTip.Text = QUtil.GetString(row.stringTip);
        ground.Size = lbTip.TextSize + padding;
        key.KeyName = node.IsTrigger ? "" : node.GetComponent<Disc>()?.KeyName ?? "";
        key.SceneObject.SetActive(key.KeyName != "");
        spImange.SpriteName = row.image;
        PlaceTip(row);
        PlaceFinger(row);
        lbTouchToContinue.SceneObject.SetActive(false);
        if (row.isShowNext != 1)
            return;
        btnNext.Transform.Position = PlaceOfNext(row.sideBtnNext);
        lbTouchToContinue.Transform.Position = btnNext.Transform.Position;
        timeTouchCont = QUtil.GetNumberOfSecondsFromMilestone() + InviteAfter;
        if (row.step != FirstStep)
            timeFingerGoes = QUtil.GetNumberOfSecondsFromMilestone() + FingerSeconds;
    }

    /// <summary>Lays the overlay around a control. On the map the control is brought into view first.</summary>
    /// <param name="neighbour">A second control that stays clickable.</param>
    public void Highlight(Component control, Component? neighbour = null)
    {
        if (MapOf(control) is { } map && control.GetComponent<MapMarker>() is { } place)
            map.Reveal(place);
        var area = AreaOf(control);
        var (middle, size) = neighbour == null ? area : Around(area, AreaOf(neighbour));
        hole = size = OnWholePixels(size);
        Centre(middle);
        // With twice the screen size each area reaches the far edge from any control.
        var screen = UiRoot.Size * 2;
        Lay(spOverTop, new Vector2(screen.X, screen.Y), new Vector2(0, Half(size.Y + screen.Y)));
        Lay(spOverBot, new Vector2(screen.X, screen.Y), new Vector2(0, -Half(size.Y + screen.Y)));
        Lay(spOverLef, new Vector2(screen.X, size.Y), new Vector2(-Half(size.X + screen.X), 0));
        Lay(spOverRig, new Vector2(screen.X, size.Y), new Vector2(Half(size.X + screen.X), 0));
        over.To = new Vector3(size.X * 700 / 160 / 9, size.Y * 300 / 60 / 10, 1);
        over.ResetToBeginning();
        over.PlayForward();

        static void Lay(SceneObject piece, Vector2 size, Vector2 place)
        {
            piece.Transform.LocalScale = new Vector3(size, 1);
            piece.Transform.LocalPosition = new Vector3(place, 0);
        }
    }

    /// <summary>
    /// Centres the hint on whole pixels. On half a pixel, the four pieces of the overlay would
    /// overlap or leave a gap, which shows as a line.
    /// </summary>
    void Centre(Vector2 middle) =>
        Transform.LocalPosition = new Vector3(OnWholePixels(middle - hole / 2 + UiRoot.Size / 2) - UiRoot.Size / 2 + hole / 2, 0);

    static Vector2 OnWholePixels(Vector2 units)
    {
        float pixel = UiRoot.Height / UiRoot.Pixels.Y;
        return new Vector2(MathF.Round(units.X / pixel), MathF.Round(units.Y / pixel)) * pixel;
    }

    static (Vector2 Middle, Vector2 Size) Around((Vector2 Middle, Vector2 Size) one, (Vector2 Middle, Vector2 Size) other)
    {
        var low = Vector2.Min(one.Middle - one.Size / 2, other.Middle - other.Size / 2);
        var high = Vector2.Max(one.Middle + one.Size / 2, other.Middle + other.Size / 2);
        return ((low + high) / 2, high - low);
    }

    /// <summary>Returns the centre and size of a control on the screen, in units.</summary>
    static (Vector2 Middle, Vector2 Size) AreaOf(Component control)
    {
        var place = control.Transform;
        var (center, size) = control.GetComponent<TouchArea>() is { } area ? (area.Center, area.Size)
            : control.GetComponent<Widget>() is { } widget ? (Vector2.Zero, widget.Size) : default;
        var world = place.ToWorld(new Vector3(center, 0));
        float scale = place.LossyScale.X / UiRoot.Scale;
        if (MapOf(control) is { } map)
        {
            var view = map.viewPortCamera;
            world = (world - view.Transform.Position) / view.fullSize;
            scale /= view.fullSize;
        }
        return (new Vector2(world.X, world.Y) / UiRoot.Scale, size * scale);
    }

    /// <summary>Centre of the control in the window, in pixels.</summary>
    internal Vector2 Pixel => (new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y) + UiRoot.Size / 2) * UiRoot.Pixels.Y / UiRoot.Height;

    /// <summary>Returns the map if the control moves with it, else null.</summary>
    static ControlMap2D? MapOf(Component control) =>
        control.GetComponentInParent<UiRoot>() is { Camera: not null } ? control.GetComponentInParent<ControlMap2D>() : null;

    /// <summary>Returns the direction of a side code: "TL" is above and to the left.</summary>
    static Vector2 Way(string sides) => new(
        sides.Contains('L') ? -1 : sides.Contains('R') ? 1 : 0, sides.Contains('B') ? -1 : sides.Contains('T') ? 1 : 0);

    void PlaceTip(TutorialConfig row)
    {
        const int Shop = 12;
        var push = row.step == Shop ? new Vector2(1.2f, 2.4f) : new Vector2(1.5f, 2);
        var place = Way(row.sideText) * lbTip.Size / 2 * push;
        // Clamped to the screen, because the control may be at its edge.
        var here = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        var room = Vector2.Max((UiRoot.Size - Vector2.Max(lbTip.Size, ground.Size)) / 2 - new Vector2(Margin), Vector2.Zero);
        lbTip.Transform.LocalPosition = new Vector3(Vector2.Clamp(here + place, -room, room) - here, 0);
    }

    void PlaceFinger(TutorialConfig row)
    {
        const int Reload = 8, AidKit = 9;
        var way = Way(row.sideFinger) * spImange.Size / 2 * (row.step is Reload or AidKit ? 1.4f : 2);
        goImange.Transform.LocalPosition = new Vector3(way, 0);
        // Without rotation the sprite points up.
        goImange.Transform.LocalEulerAngles = new Vector3(0, 0, MathF.Atan2(way.X, -way.Y) * Angles.ToDegrees);
    }

    /// <summary>Returns a position at these edges of the screen where the button is fully visible.</summary>
    Vector3 PlaceOfNext(string sides)
    {
        var size = btnNext.GetComponent<Widget>()?.Size ?? Vector2.Zero;
        return new Vector3(Way(sides) * (UiRoot.Size - size) / 2 * UiRoot.Scale, 0);
    }

    protected override void OnFrame()
    {
        if (tuto.OrNull() is not { myconfig: { } row } node)
        {
            QTutorialManager.FreeTutorialNodeOB(this);
            return;
        }
        // After a change of the window size, the control has its new position one frame later.
        if (laidFor != UiRoot.Size && screen == UiRoot.Size)
            Show(node, row);
        screen = UiRoot.Size;
        Centre(AreaOf(node).Middle);
        bool isDue = node.SceneObject.ActiveInHierarchy && (row.isWaitSignalNPC != 1 || QTutorialManager.stepNPCCanShow.Contains(row.idControl));
        if (allGo.ActiveSelf != isDue)
        {
            allGo.SetActive(isDue);
            allCollider.SetActive(isDue);
        }
        Transform.LocalScale = QTutorialManager.IsCoveredByMessageBox || Game.isGamePaused ? Vector3.Zero : Vector3.One;
        long now = QUtil.GetNumberOfSecondsFromMilestone();
        if (now > timeTouchCont)
            lbTouchToContinue.SceneObject.SetActive(true);
        if (now > timeFingerGoes)
            goImange.SetActive(false);
        node.UpdateByTutorial();
    }

    /// <summary>A click beside the control, which ends the hint once the text says so.</summary>
    [Message]
    void OnClick()
    {
        if (lbTouchToContinue.SceneObject.ActiveInHierarchy)
            NextClick();
    }

    [Message] void NextClick() => tuto.OrNull()?.EndShow();
}
