using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>The hint around a control. It blocks clicks everywhere else, shows a text, and points at the control.</summary>
public sealed class TutorialNodeOB : Component
{
    /// <summary>Whole seconds until a hint that can be clicked away says so, and until its finger disappears.</summary>
    const int ContinueHintSeconds = 3, FingerSeconds = 4;

    const int FirstStep = 1;

    /// <summary>Units between the text and the edge of the screen.</summary>
    const float Margin = 12;

    static readonly Vector2 padding = new(28, 16);

    public Label lbTip, lbTouchToContinue;

    /// <summary>The panel behind the text, sized to fit it.</summary>
    public Slab ground;

    /// <summary>The key for the control, because the mouse aims in battles and cannot click it.</summary>
    public KeyCap key;

    /// <summary>The finger that points at the control.</summary>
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

    /// <summary>The control that the hint explains; null while the hint is not in use.</summary>
    [Runtime] public TutorialNode? tuto;

    /// <summary>
    /// Times in seconds since the milestone: when the hint says that a click continues, and when its finger disappears.
    /// </summary>
    long timeTouchCont = long.MaxValue, fingerEndTime = long.MaxValue;

    /// <summary>Size of the gap in the overlay, in units.</summary>
    Vector2 gapSize;

    /// <summary>Screen size in the last frame, and the one that the hint was laid out for.</summary>
    Vector2 lastScreenSize, layoutScreenSize;

    static float Half(float length) => length / 2;

    public void Show(TutorialNode node, TutorialConfig row)
    {
        (tuto, timeTouchCont, fingerEndTime) = (node, long.MaxValue, long.MaxValue);
        layoutScreenSize = lastScreenSize = UiRoot.Size;
        Highlight(node);
        // The trigger and the whole view have no overlay, so that the zombies stay visible.
        over.SceneObject.SetActive(!node.IsTrigger && node.idControl is not (TutorialNode.ViewControl or TutorialNode.ScopeControl));
        lbTip.Text = QUtil.GetString(row.stringTip);
        ground.Size = lbTip.TextSize + padding;
        key.KeyName = node.IsTrigger ? "" : node.GetComponent<Disc>()?.KeyName ?? "";
        key.SceneObject.SetActive(key.KeyName != "");
        spImange.SpriteName = row.image;
        goImange.SetActive(true);                   // an earlier hint may have hidden it
        PositionText(row);
        PositionFinger(row);
        lbTouchToContinue.SceneObject.SetActive(false);
        if (row.isShowNext != 1)
            return;
        btnNext.Transform.Position = GetNextButtonPosition(row.sideBtnNext);
        lbTouchToContinue.Transform.Position = btnNext.Transform.Position;
        timeTouchCont = QUtil.GetNumberOfSecondsFromMilestone() + ContinueHintSeconds;
        if (row.step != FirstStep)
            fingerEndTime = QUtil.GetNumberOfSecondsFromMilestone() + FingerSeconds;
    }

    /// <summary>Lays the overlay around a control. On the map the control is brought into view first.</summary>
    /// <param name="neighbour">A second control that stays clickable.</param>
    public void Highlight(Component control, Component? neighbour = null)
    {
        if (GetMap(control) is { } map && control.GetComponent<MapMarker>() is { } marker)
            map.Reveal(marker);
        var area = GetArea(control);
        var (center, size) = neighbour == null ? area : GetUnion(area, GetArea(neighbour));
        gapSize = size = RoundToPixels(size);
        CenterAt(center);
        // With twice the screen size each area reaches the far edge from any control.
        var blockerSize = UiRoot.Size * 2;
        PlaceBlocker(spOverTop, new Vector2(blockerSize.X, blockerSize.Y), new Vector2(0, Half(size.Y + blockerSize.Y)));
        PlaceBlocker(spOverBot, new Vector2(blockerSize.X, blockerSize.Y), new Vector2(0, -Half(size.Y + blockerSize.Y)));
        PlaceBlocker(spOverLef, new Vector2(blockerSize.X, size.Y), new Vector2(-Half(size.X + blockerSize.X), 0));
        PlaceBlocker(spOverRig, new Vector2(blockerSize.X, size.Y), new Vector2(Half(size.X + blockerSize.X), 0));
        // In the overlay's own units the control is 160 * 9 / 700 wide and 2 high.
        over.To = new Vector3(size.X * 700 / 160 / 9, size.Y * 300 / 60 / 10, 1);
        over.ResetToBeginning();
        over.PlayForward();

        static void PlaceBlocker(SceneObject blocker, Vector2 size, Vector2 position)
        {
            blocker.Transform.LocalScale = new Vector3(size, 1);
            blocker.Transform.LocalPosition = new Vector3(position, 0);
        }
    }

    /// <summary>
    /// Centres the hint on whole pixels. On half a pixel, the four pieces of the overlay would
    /// overlap or leave a gap, which shows as a line.
    /// </summary>
    void CenterAt(Vector2 center) =>
        Transform.LocalPosition = new Vector3(RoundToPixels(center - gapSize / 2 + UiRoot.Size / 2) - UiRoot.Size / 2 + gapSize / 2, 0);

    static Vector2 RoundToPixels(Vector2 units)
    {
        float pixel = UiRoot.Height / UiRoot.WindowSize.Y;
        return new Vector2(MathF.Round(units.X / pixel), MathF.Round(units.Y / pixel)) * pixel;
    }

    static (Vector2 Center, Vector2 Size) GetUnion((Vector2 Center, Vector2 Size) first, (Vector2 Center, Vector2 Size) second)
    {
        var min = Vector2.Min(first.Center - first.Size / 2, second.Center - second.Size / 2);
        var max = Vector2.Max(first.Center + first.Size / 2, second.Center + second.Size / 2);
        return ((min + max) / 2, max - min);
    }

    /// <summary>Returns the centre and size of a control on the screen, in units.</summary>
    static (Vector2 Center, Vector2 Size) GetArea(Component control)
    {
        var transform = control.Transform;
        var (center, size) = control.GetComponent<TouchArea>() is { } area ? (area.Center, area.Size)
            : control.GetComponent<Widget>() is { } widget ? (Vector2.Zero, widget.Size) : default;
        var position = transform.ToWorld(new Vector3(center, 0));
        float scale = transform.LossyScale.X / UiRoot.MetresPerUnit;
        if (GetMap(control) is { } map)
        {
            var view = map.viewPortCamera;
            position = (position - view.Transform.Position) / view.fullSize;
            scale /= view.fullSize;
        }
        return (new Vector2(position.X, position.Y) / UiRoot.MetresPerUnit, size * scale);
    }

    /// <summary>Centre of the control in the window, in pixels.</summary>
    internal Vector2 CenterInPixels =>
        (new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y) + UiRoot.Size / 2) * UiRoot.WindowSize.Y / UiRoot.Height;

    /// <summary>Returns the map if the control moves with it, else null.</summary>
    static ControlMap2D? GetMap(Component control) =>
        control.GetComponentInParent<UiRoot>() is { Camera: not null } ? control.GetComponentInParent<ControlMap2D>() : null;

    /// <summary>Returns the direction of a side code: "TL" is above and to the left.</summary>
    static Vector2 GetDirection(string sides) => new(
        sides.Contains('L') ? -1 : sides.Contains('R') ? 1 : 0, sides.Contains('B') ? -1 : sides.Contains('T') ? 1 : 0);

    void PositionText(TutorialConfig row)
    {
        const int Shop = 12;
        var distanceFactor = row.step == Shop ? new Vector2(1.2f, 2.4f) : new Vector2(1.5f, 2);
        var offset = GetDirection(row.sideText) * lbTip.Size / 2 * distanceFactor;
        // Clamped to the screen, because the control may be at its edge.
        var center = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        var limit = Vector2.Max((UiRoot.Size - Vector2.Max(lbTip.Size, ground.Size)) / 2 - new Vector2(Margin), Vector2.Zero);
        lbTip.Transform.LocalPosition = new Vector3(Vector2.Clamp(center + offset, -limit, limit) - center, 0);
    }

    void PositionFinger(TutorialConfig row)
    {
        const int Reload = 8, AidKit = 9;
        var offset = GetDirection(row.sideFinger) * spImange.Size / 2 * (row.step is Reload or AidKit ? 1.4f : 2);
        goImange.Transform.LocalPosition = new Vector3(offset, 0);
        // Without rotation the sprite points up.
        goImange.Transform.LocalEulerAngles = new Vector3(0, 0, MathF.Atan2(offset.X, -offset.Y) * Angles.ToDegrees);
    }

    /// <summary>Returns a position at these edges of the screen where the button is fully visible.</summary>
    Vector3 GetNextButtonPosition(string sides)
    {
        var size = btnNext.GetComponent<Widget>()?.Size ?? Vector2.Zero;
        return new Vector3(GetDirection(sides) * (UiRoot.Size - size) / 2 * UiRoot.MetresPerUnit, 0);
    }

    protected override void OnFrame()
    {
        if (tuto.OrNull() is not { myconfig: { } row } node)
        {
            QTutorialManager.FreeTutorialNodeOB(this);
            return;
        }
        // After a change of the window size, the control has its new position one frame later.
        if (layoutScreenSize != UiRoot.Size && lastScreenSize == UiRoot.Size)
            Show(node, row);
        lastScreenSize = UiRoot.Size;
        CenterAt(GetArea(node).Center);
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
        if (now > fingerEndTime)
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
