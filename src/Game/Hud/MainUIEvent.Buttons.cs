using Morvane.Engine;

namespace QProject;

// The buttons of the battle screen. All clicks arrive here, and the name of the clicked object determines the action.
public sealed partial class MainUIEvent
{
    /// <summary>Position at which the price of bullets is shown.</summary>
    public SceneObject? posShowBuyBullet;

    /// <summary>The action to run when the player's hands are free.</summary>
    Action? queuedHandAction;

    /// <summary>Id of the gun that was in hand when the battle began; 0 until it is known.</summary>
    int firstGun;

    [Message]
    public void OnClick()
    {
        if (PointerEvents.Hovered is not { } button)
            return;
        switch (button.Name)
        {
            case "BtnPow": BtnPowOnClick(); break;
            case "ReloadBtn" when Gun is { } gun && gun.curBullet >= gun.clipSize: break;
            case "ReloadBtn": ReloadBtnOnClick(); break;
            case "BtnBullet": BtnBulletOnClick(); break;
            case "BtnChangeGun": QueueHandAction(BtnChangeGunOnClick); break;
            case "BtnGrenades" when Gun is { handStatus: >= TwoHandStatus.TakeGunDownThrowGrenades and <= TwoHandStatus.ThrowGrenadesEnd }: break;
            case "BtnGrenades": QueueHandAction(BtnGrenadesOnClick); break;
            case "BtnAidKit": BtnAidKitOnClick(); break;
            case "BtnAuto": BtnAutoOnClick(button); break;
            case "SpAbFireBtn": UseFireSpAb(); break;
            case "SpAbIceBtn": UseNovaSpAb(); break;
            case "SpAbLightningBtn": UseLightningSpAb(); break;
            case "IGMBtn": IGMBtnOnClick(); break;
            case "SwitchBtn": SwitchBtnOnClick(); break;
            default: HandleDeveloperClick(button); break;
        }
    }

    /// <summary>
    /// Runs an action as soon as the hands are free for it, and releases the trigger until then. Grenades have to wait for
    /// shots and reloads. Switching guns only waits for shots, because it is meant to save the time of a reload.
    /// </summary>
    internal void QueueHandAction(Action action)
    {
        if (isFireBtnPressed)
            Gun?.StopShotting();
        isFireBtnPressed = false;
        queuedHandAction = action;
        RunQueuedHandAction();
    }

    void RunQueuedHandAction()
    {
        if (IsOver || Player?.AlreadyDead() == true)
            queuedHandAction = null;
        if (queuedHandAction is not { } action || !CanStartHandAction(action))
            return;
        queuedHandAction = null;
        action();
    }

    /// <summary>
    /// Whether the hands are free for an action. Reloading interrupts shots, and switching guns interrupts a reload.
    /// </summary>
    bool CanStartHandAction(Action action) => Gun?.handStatus switch
    {
        null or TwoHandStatus.None or TwoHandStatus.Idle or TwoHandStatus.SniperZoomIn => true,
        TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle or TwoHandStatus.ShootEnd => action == ReloadBtnOnClick,
        TwoHandStatus.Reloading => action != BtnGrenadesOnClick,
        _ => false,
    };

    /// <summary>Reloads the gun. If the reserve is empty, it first buys bullets for players who have chosen that.</summary>
    public void ReloadBtnOnClick()
    {
        if (Gun is not { } gun)
            return;
        if (!CanStartHandAction(ReloadBtnOnClick))
        {
            QueueHandAction(ReloadBtnOnClick);
            return;
        }
        if (!gun.HasReserve && Record.isAutoBuyAmmo && Game.CheckCanBuySomeBullet(gun.gunID))
            BuyBulletsAutomatically();
        gun.DoReload();
    }

    void BuyBulletsAutomatically()
    {
        ShowAutoBuyHint();
        BtnBulletOnClick();
    }

    /// <summary>Whether the battle has ended or the player is leaving it. Nothing is bought for it any more.</summary>
    static bool IsOver => Game.isGameEnded || Gun is not { isEndBattle: false };

    public void BtnBulletOnClick()
    {
        if (IsOver || Game.Mode.LendsBullets || GunController.HasEndlessBullets || Gun is not { } gun)
            return;
        if (posShowBuyBullet != null)
            (TextChangeEff.isShowAtPos, TextChangeEff.posShow) = (true, posShowBuyBullet.Transform.Position);
        int before = Game.GetCurBulletGun(gun.gunID);
        Game.BuySomeBullet(gun.gunID);
        TextChangeEff.isShowAtPos = false;          // if nothing was paid, the next number anywhere would appear here
        if (Game.GetCurBulletGun(gun.gunID) > before)
            PlayerActions.BulletsBoughtInBattle();
        gun.isChangeBulletNum = true;
        gun.CheckAndReload();
    }

    public void BtnChangeGunOnClick()
    {
        Gun?.ChangeGun();
        isSwitchHintShown = true;
        EndHint(TextId.SwitchGunHint);
        EndHint(TextId.SwitchToStrongerGunHint);
        bool isSniper = Record.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1) == (int)GunInfos.GUNID.Sniper_AWM;
        powBar.OrNull()?.SceneObject.SetActive(!isSniper && Game.Mode.HasRage);
    }

    /// <summary>Key 1 selects the gun with which the battle began, key 2 the other one. A gun that is being drawn counts as selected.</summary>
    void SelectGunByKey()
    {
        if (Gun is not { } gun)
            return;
        if (firstGun == 0)
            firstGun = gun.gunID;
        bool isSwitching = gun.handStatus == TwoHandStatus.TakeGunDownChangeGun;
        bool isFirstSelected = (gun.gunID == firstGun) != isSwitching;
        if (Input.WasPressed(isFirstSelected ? Key.D2 : Key.D1))
            btnChangeGun.OrNull()?.GetComponent<Button>()?.ClickIfReachable();
        else if (Input.WasPressed(isFirstSelected ? Key.D1 : Key.D2) && queuedHandAction == BtnChangeGunOnClick)
            queuedHandAction = null;                // the player wants to keep this gun after all
    }

    /// <summary>Turns the automatic player on or off.</summary>
    public void BtnAutoOnClick(SceneObject obj)
    {
        Game.autoPlay.isAutoPlayBattle = !Game.autoPlay.isAutoPlayBattle;
        obj.Transform.Find("Status")?.SceneObject.GetComponent<Label>()?.Text = QUtil.GetString(Game.autoPlay.isAutoPlayBattle ? TextId.On : TextId.Off);
    }

    public void UseFireSpAb()
    {
        if (Player is { } player && player.IsFireSpAbReady())
            player.UseFireSpAb();
    }

    public void UseNovaSpAb()
    {
        if (Player is { } player && player.IsNovaSpAbReady())
            player.UseNovaSpAb();
    }

    public void UseLightningSpAb()
    {
        if (Player is { } player && player.IsLightningSpAbReady())
            player.UseLightningSpAb();
    }

    public void StopGunAnimation() => Gun?.StopShotting();
}
