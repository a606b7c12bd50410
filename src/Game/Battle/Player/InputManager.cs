using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// Turns the player's view. A captured mouse does so before anything else in the frame, so that a shot goes where the player
/// looks now. A finger drags on the left half of the screen.
/// </summary>
[FrameOrder(FrameOrders.View)]
public sealed class InputManager : Component
{
    /// <summary>Degrees per count of the mouse at a sensitivity of 1.</summary>
    const float MouseDegrees = 0.06f;

    /// <summary>Degrees for a drag across the whole screen, horizontally and vertically.</summary>
    const float DragYaw = 180, DragPitch = 90;

    /// <summary>
    /// Seconds that a click waits for a gun that is not ready yet. A button that is held waits as long as necessary.
    /// </summary>
    const float ClickBufferSeconds = 0.3f;

    public SceneObject? player;

    /// <summary>Where the drag began, and where the finger is now, in pixels.</summary>
    [Runtime] public Vector3 FirstPoint, SecondPoint;

    /// <summary>The finger that drags the view; -1 for none.</summary>
    [Runtime] public int fingerId = -1;

    /// <summary>How a drag turns the view. The default follows the finger.</summary>
    [Runtime] public SmoothType smoothType;

    /// <summary>Pitch and yaw of the view when the drag began.</summary>
    [Runtime] public float xAngle, yAngle;

    /// <summary>Whether the gun's trigger is pulled. It may follow the mouse button late, because clicks are buffered.</summary>
    bool isTriggerHeld;

    /// <summary>Whether the left mouse button is down while the mouse is captured.</summary>
    bool isButtonDown;

    /// <summary>Whether a click has not reached the gun yet.</summary>
    bool isClickBuffered;

    /// <summary>Seconds for which that click still waits.</summary>
    float remainingClickSeconds;

    PlayerController? Player => player.OrNull()?.GetComponent<PlayerController>();

    static bool IsFighting =>
        Game is { gameCurState: GameState.GAME_STATE_ACTION_PHRASE, isGameStarted: true } && LoadingManager.instance.IsFinished();

    /// <summary>
    /// Whether the player is fighting and needs no pointer, because no dialog or window is open. Holding Alt frees
    /// the mouse for the buttons on the screen.
    /// </summary>
    static bool ShouldCaptureMouse =>
        IsFighting && !Game.isGameEnded && !Game.isGameAskRevive && !Game.isGamePaused && !CutSceneManager.isPlayingCutScene
        && !Game.autoPlay.isAutoPlayBattle && Game.listBtnBack.Count == 0 && !QMessageBox.instance.isMessageBoxShowing && !QTutorialManager.IsTalking
        && !Input.IsAltHeld;

    protected override void OnFrame()
    {
        bool wasCaptured = Input.MouseCaptured;
        Input.MouseCaptured = ShouldCaptureMouse;
        // Movements of a free pointer do not turn the view.
        if (wasCaptured && Input.MouseCaptured && Input.Motion != Vector2.Zero && Player is { } player)
        {
            player.TurnView(Input.Motion * (MouseDegrees * Record.sensitivity * player.TurnSpeedFactor));
            QTutorialManager.ShowingNode?.OnDrag(Input.Motion);
        }
        if (Input.MouseCaptured && Input.WasPressed(PointerButton.Right))
            Player?.gun.OrNull()?.SniperZoom();
        HandleTrigger(Input.MouseCaptured && Input.WasPressed(PointerButton.Left), Input.MouseCaptured && Input.IsHeld(PointerButton.Left));
    }

    /// <summary>
    /// The left button is the trigger. A click between two shots becomes the next shot. When the mouse is no
    /// longer captured, the trigger is released.
    /// </summary>
    void HandleTrigger(bool isClick, bool isHeld)
    {
        if (BattleScreen is not { } screen)
            return;
        if (isClick)
            (isClickBuffered, remainingClickSeconds) = (true, ClickBufferSeconds);
        else
            remainingClickSeconds -= Clock.Delta;
        isClickBuffered &= isHeld || (remainingClickSeconds > 0 && Input.MouseCaptured);
        if (isTriggerHeld && (isClick || !isHeld))
            screen.OnFireBtnPressEvent(isTriggerHeld = false);
        if (isClickBuffered && screen.IsReadyForPress)
        {
            isClickBuffered = false;
            screen.OnFireBtnPressEvent(isTriggerHeld = true);
        }
        if ((isClick || isHeld) != isButtonDown)
            QTutorialManager.OnTriggerChanged(isButtonDown = !isButtonDown);
    }

    protected override void OnDisabled() => Input.MouseCaptured = false;

    protected override void OnLateFrame()
    {
        if (Input.Touches.Count == 0)
            fingerId = -1;                          // if the button is still held when the mouse is freed, it must not drag the view
        if (!IsFighting || Player is not { } player || player.AlreadyDead())
            return;
        foreach (var touch in Input.Touches)
            if (touch.Position.X >= 0 && touch.Position.X <= (int)Device.ScreenSize.X / 2 && HandleTouch(touch, player))
                return;
    }

    /// <summary>Handles a touch. Returns whether it starts or continues a drag.</summary>
    bool HandleTouch(Touch touch, PlayerController player)
    {
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                fingerId = touch.Finger;
                FirstPoint = new Vector3(touch.Position, 0);
                var angles = Angles.ToEuler(player.destinationRot);
                (xAngle, yAngle) = (angles.X, angles.Y);
                return true;
            case TouchPhase.Moved when touch.Finger == fingerId && smoothType != SmoothType.SMOOTH_TYPE_NORMAL:
                player.UpdateCamera(touch.Delta, smoothType);
                return true;
            case TouchPhase.Moved when touch.Finger == fingerId:
                SecondPoint = new Vector3(touch.Position, 0);
                var drag = (SecondPoint - FirstPoint) * Record.sensitivity;
                QTutorialManager.ShowingNode?.OnDrag(touch.Delta);
                var screen = Device.ScreenSize;
                player.TurnBy(new Vector3(xAngle, yAngle, 0), new Vector2(drag.X * DragYaw / screen.X, drag.Y * DragPitch / screen.Y));
                return true;
            default:
                return false;
        }
    }
}
