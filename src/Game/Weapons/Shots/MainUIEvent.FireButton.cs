using Morvane.Engine;

namespace QProject;

// The fire button. Pressing and holding it fires at the rate of the gun in hand.
public sealed partial class MainUIEvent
{
    public enum eCountFireRate { Counting = 0, End = 1 }

    /// <summary>The notice that no ammunition is left.</summary>
    public SceneObject? noticeEmpty;

    /// <summary>Whether the button is held down, and the gun was ready for it.</summary>
    [Runtime] public bool isFireBtnPressed;

    /// <summary>Whether the button is held down, even if the gun is not ready yet.</summary>
    [Runtime] public bool isFireBtnHovered;

    /// <summary>Seconds since the last shot was due.</summary>
    [Runtime] public float countFireRate;

    /// <summary>Whether the next shot may follow.</summary>
    [Runtime] public eCountFireRate countFireRateState = eCountFireRate.End;

    /// <summary>Seconds by which a shot in this frame is late.</summary>
    float lateSeconds;

    /// <summary>
    /// The part of the delay that is longer than the interval between two shots. The next shot also does the damage of the
    /// shots that were missed in this time.
    /// </summary>
    float missedSeconds;

    /// <summary>Game time of the last shot.</summary>
    [Runtime] public float tt;

    /// <summary>Frame of the last press. Only the next frame shows whether the button is held down.</summary>
    int pressFrame = -1;

    static PlayerController? Player => Game.player.OrNull();

    static GunController? Gun => Player?.gun.OrNull();

    bool CanFireAgain => countFireRateState == eCountFireRate.End && queuedHandAction == null && Gun is { handStatus: not TwoHandStatus.Reloading };

    /// <summary>Whether a press would have an effect: a shot, or the notice that no ammunition is left.</summary>
    public bool IsReadyForPress => CanFireAgain && Gun is { } gun && (gun.GunCanFire() || gun is { handStatus: TwoHandStatus.Idle, curBullet: < 1 });

    [Message]
    public void OnFireBtnPressEvent(bool pressed)
    {
        isFireBtnHovered = pressed;
        if (!pressed)
        {
            isFireBtnPressed = false;
            Gun?.StopShotting();
        }
        else if (CanFireAgain)
        {
            (isFireBtnPressed, pressFrame) = (true, Clock.Frame);
            FireBtnOnClick(isFirstTime: true);
        }
    }

    /// <summary>For the automatic player and the tutorials.</summary>
    public void SimulateFireButtonFressed(bool pressed) => OnFireBtnPressEvent(pressed);

    public void FireBtnOnClick(bool isFirstTime)
    {
        if (Gun is not { } gun)
            return;
        if (Game.isGameEnded)
        {
            gun.StopShotting();
        }
        else if (gun.GunCanFire())
        {
            // Shots have to wait for the next frame. The one after is timed as if this had not happened, so that guns
            // fire at the same rate on every computer.
            countFireRate = Math.Min(lateSeconds, gun.fireRate / 1000f);
            missedSeconds = lateSeconds - countFireRate;
            (countFireRateState, tt) = (eCountFireRate.Counting, Clock.Time);
            Player!.Fire(isFirstTime, FireDoneEvent);
        }
        else if (Game.Mode.HasLimitedArrows || gun.curBullet > 0)
        {
            // Nothing to do. Where arrows cost tickets, the offer opens by itself; otherwise
            // the gun has bullets and the hands are busy.
        }
        else if (gun.HasReserve)
        {
            gun.CheckAndReload();
        }
        else
        {
            if (gun.handStatus == TwoHandStatus.Idle)
                SoundManager.instance.GunBulletEmpty(gun);
            if (!Record.isAutoBuyAmmo || !Game.CheckCanBuySomeBullet(gun.gunID))
                noticeEmpty.OrNull()?.SetActiveWithChildren(true);
        }
    }

    void UpdateCountFireRate()
    {
        lateSeconds = 0;
        if (countFireRateState != eCountFireRate.Counting)
            return;
        countFireRate += Clock.Delta;
        int intervalMilliseconds = Gun?.fireRate ?? 0;
        if (countFireRate * 1000 < intervalMilliseconds)
            return;
        countFireRateState = eCountFireRate.End;
        lateSeconds = Math.Min(countFireRate - intervalMilliseconds / 1000f, Clock.Delta);        // a faster gun that was just equipped is not late
    }

    /// <summary>Keeps firing while the button is held, with guns that can.</summary>
    void UpdateHeldButton()
    {
        if (!CanFireAgain || pressFrame == Clock.Frame || Gun is not { } gun || !(gun.isShoot3Steps || gun.canHoldFire))
            return;
        if (gun.IsOutOfAmmo)
        {
            gun.StopShotting();                     // the next press plays the sound of an empty gun, and only once
        }
        else if (isFireBtnPressed)
        {
            FireBtnOnClick(isFirstTime: !gun.isShoot3Steps);      // without a loop, each shot plays the whole clip
        }
        else if (isFireBtnHovered)
        {
            isFireBtnPressed = true;
            FireBtnOnClick(isFirstTime: true);
        }
    }

    /// <summary>The pause button, and the back key.</summary>
    [Message]
    public void IGMBtnOnClick()
    {
        if (Game.isHoldPauseButton)
            return;
        OpenPauseScreen();
        Game.SwitchState(GameState.GAME_STATE_IGM);
    }

    static void OpenPauseScreen()
    {
        BattleScreen?.OnFireBtnPressEvent(false);   // otherwise the gun's run-down sound plays during the pause
        if (Screens.mainUIController.OrNull() is { } battle)
            Screens.Hide(battle);
        if (Screens.pauseGameUIController.OrNull() is { } pause)
            Screens.Show(pause);
    }
}
