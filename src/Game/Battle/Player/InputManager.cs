using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Turns the player's view. A captured mouse does it before anything else happens in the frame, so that a shot goes where the
/// player looks now. A finger drags on the left half of the screen.
/// </summary>
[FrameOrder(FrameOrders.View)]
public sealed class InputManager : Component
{
    /// <summary>Degrees a count of the mouse turns at a sensitivity of 1.</summary>
    const float MouseTurn = 0.06f;

    /// <summary>Degrees a finger turns that crosses the whole screen.</summary>
    const float DragAcross = 180, DragUp = 90;

    /// <summary>Seconds that a click waits for a gun that is not ready yet. A button that stays down waits as long as it takes.</summary>
    const float Patience = 0.3f;

    public SceneObject? player;

    [Runtime] public Vector3 FirstPoint, SecondPoint;
    [Runtime] public int fingerId = -1;

    /// <summary>How a finger's drag is bent before it turns the view; the usual way follows the finger.</summary>
    [Runtime] public SmoothType smoothType;

    /// <summary>Pitch and yaw of the view when the drag began.</summary>
    [Runtime] public float xAngle, yAngle;

    /// <summary>What the fire button knows of the mouse, and what the mouse does.</summary>
    bool isTriggerHeld, isButtonDown;

    /// <summary>A click has not reached the gun yet, and how long it goes on waiting.</summary>
    bool clickWaits;
    float patience;

    PlayerController? Player => player.OrNull()?.GetComponent<PlayerController>();

    static bool IsFighting =>
        Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true } && LoadingManager.instance.IsFinished();

    /// <summary>The player fights and needs no pointer: nothing asks or lies over the battle. Alt gives it back for the screen's buttons.</summary>
    static bool WantsMouse =>
        IsFighting && !Game.isGameEnded && !Game.isGameAskRevive && !Game.isGamePaused && !CutSceneManager.isPlayingCutScene
        && !Game.autoPlay.isAutoPlayBattle && Game.listBtnBack.Count == 0 && !QMessageBox.instance.isMessageBoxShowing && !QTutorialManager.IsTalking
        && !Input.IsAltHeld;

    protected override void OnFrame()
    {
        bool wasCaptured = Input.MouseCaptured;
        Input.MouseCaptured = WantsMouse;
        // What the mouse has done as a pointer turns nothing.
        if (wasCaptured && Input.MouseCaptured && Input.Motion != Vector2.Zero && Player is { } eyes)
        {
            eyes.TurnView(Input.Motion * (MouseTurn * Record.sensitivity * eyes.SightFactor));
            QTutorialManager.ShowingNode?.OnDrag(Input.Motion);
        }
        if (Input.MouseCaptured && Input.WasPressed(PointerButton.Right))
            Player?.gun.OrNull()?.SniperZoom();
        PullTrigger(Input.MouseCaptured && Input.WasPressed(PointerButton.Left), Input.MouseCaptured && Input.IsHeld(PointerButton.Left));
    }

    /// <summary>
    /// The left button is the trigger, and a click in the pause between two shots becomes the next shot. Whatever takes the mouse
    /// away lets go of it.
    /// </summary>
    void PullTrigger(bool isClick, bool isHeld)
    {
        if (BattleScreen is not { } screen)
            return;
        if (isClick)
            (clickWaits, patience) = (true, Patience);
        else
            patience -= Clock.Delta;
        clickWaits &= isHeld || (patience > 0 && Input.MouseCaptured);
        if (isTriggerHeld && (isClick || !isHeld))
            screen.OnFireBtnPressEvent(isTriggerHeld = false);
        if (clickWaits && screen.IsReadyForPress)
        {
            clickWaits = false;
            screen.OnFireBtnPressEvent(isTriggerHeld = true);
        }
        if ((isClick || isHeld) != isButtonDown)
            QTutorialManager.TellTrigger(isButtonDown = !isButtonDown);
    }

    protected override void OnDisabled() => Input.MouseCaptured = false;

    protected override void OnLateFrame()
    {
        if (Input.Touches.Count == 0)
            fingerId = -1;                          // a trigger that is still held when the mouse comes free drags nothing
        if (!IsFighting || Player is not { } eyes || eyes.AlreadyDead())
            return;
        foreach (var touch in Input.Touches)
            if (touch.Position.X >= 0 && touch.Position.X <= (int)Device.ScreenSize.X / 2 && Follow(touch, eyes))
                return;
    }

    /// <summary>Whether the touch begins or goes on with a drag.</summary>
    bool Follow(Touch touch, PlayerController eyes)
    {
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                fingerId = touch.Finger;
                FirstPoint = new Vector3(touch.Position, 0);
                var angles = Angles.ToEuler(eyes.destinationRot);
                (xAngle, yAngle) = (angles.X, angles.Y);
                return true;
            case TouchPhase.Moved when touch.Finger == fingerId && smoothType != SmoothType.SMOOTH_TYPE_NORMAL:
                eyes.UpdateCamera(touch.Delta, smoothType);
                return true;
            case TouchPhase.Moved when touch.Finger == fingerId:
                SecondPoint = new Vector3(touch.Position, 0);
                var drag = (SecondPoint - FirstPoint) * Record.sensitivity;
                QTutorialManager.ShowingNode?.OnDrag(touch.Delta);
                var screen = Device.ScreenSize;
                eyes.TurnBy(new Vector3(xAngle, yAngle, 0), new Vector2(drag.X * DragAcross / screen.X, drag.Y * DragUp / screen.Y));
                return true;
            default:
                return false;
        }
    }
}
