using Morvane.Engine;

namespace QProject;

/// <summary>The buttons of the battle screen. All tell this screen of a click; the name of the clicked object says what it does.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Where the money for bullets is seen to go.</summary>
    public SceneObject? posShowBuyBullet;

    /// <summary>What the player wants of hands that are still busy.</summary>
    Action? forHands;

    /// <summary>The gun that was in hand when the battle began.</summary>
    int firstGun;

    [Message]
    public void OnClick()
    {
        if (Touching.Hovered is not { } button)
            return;
        switch (button.Name)
        {
            case "BtnPow": BtnPowOnClick(); break;
            case "ReloadBtn" when Gun is { } gun && gun.curBullet >= gun.clipSize: break;
            case "ReloadBtn": ReloadBtnOnClick(); break;
            case "BtnBullet": BtnBulletOnClick(); break;
            case "BtnChangeGun": OnceHandsAreFree(BtnChangeGunOnClick); break;
            case "BtnGrenades" when Gun is { handStatus: >= TwoHandStatus.TakeGunDownThrowGrenades and <= TwoHandStatus.ThrowGrenadesEnd }: break;
            case "BtnGrenades": OnceHandsAreFree(BtnGrenadesOnClick); break;
            case "BtnAidKit": BtnAidKitOnClick(); break;
            case "BtnAuto": BtnAutoOnClick(button); break;
            case "SpAbFireBtn": UseFireSpAb(); break;
            case "SpAbIceBtn": UseNovaSpAb(); break;
            case "SpAbLightningBtn": UseLightningSpAb(); break;
            case "IGMBtn": IGMBtnOnClick(); break;
            case "SwitchBtn": SwitchBtnOnClick(); break;
            default: ClickForDevelopers(button); break;
        }
    }

    /// <summary>
    /// Shots and reloads keep the hands from a grenade or the other gun: that comes as soon as they have finished, and the trigger
    /// rests until then. The other gun does not wait for a full magazine, since it is there to save that time.
    /// </summary>
    internal void OnceHandsAreFree(Action act)
    {
        if (isFireBtnPressed)
            Gun?.StopShotting();
        isFireBtnPressed = false;
        forHands = act;
        UpdateHands();
    }

    void UpdateHands()
    {
        if (IsOver || Player?.AlreadyDead() == true)
            forHands = null;
        if (forHands is not { } act || !AreHandsFreeFor(act))
            return;
        forHands = null;
        act();
    }

    /// <summary>A reload cuts shots short, and the other gun a reload.</summary>
    bool AreHandsFreeFor(Action act) => Gun?.handStatus switch
    {
        null or TwoHandStatus.None or TwoHandStatus.Idle or TwoHandStatus.SniperZoomIn => true,
        TwoHandStatus.ShootStart or TwoHandStatus.ShootIdle or TwoHandStatus.ShootEnd => act == ReloadBtnOnClick,
        TwoHandStatus.Reloading => act != BtnGrenadesOnClick,
        _ => false,
    };

    /// <summary>A player who lets bullets be bought needs none in the stock.</summary>
    public void ReloadBtnOnClick()
    {
        if (Gun is not { } gun)
            return;
        if (!AreHandsFreeFor(ReloadBtnOnClick))
        {
            OnceHandsAreFree(ReloadBtnOnClick);
            return;
        }
        if (!gun.HasReserve && Record.isAutoBuyAmmo && Game.CheckCanBuySomeBullet(gun.gunID))
            BuyUnasked();
        gun.DoReload();
    }

    void BuyUnasked()
    {
        TellOfBullets();
        BtnBulletOnClick();
    }

    /// <summary>The battle has ended or is being left: nothing is bought for it any more, whoever asks.</summary>
    static bool IsOver => Game.isGameEnded || Gun is not { isEndBattle: false };

    public void BtnBulletOnClick()
    {
        if (IsOver || Game.Mode.LendsBullets || GunController.HasEndlessBullets || Gun is not { } gun)
            return;
        if (posShowBuyBullet != null)
            (TextChangeEff.isShowAtPos, TextChangeEff.posShow) = (true, posShowBuyBullet.Transform.Position);
        int before = Game.GetCurBulletGun(gun.gunID);
        Game.BuySomeBullet(gun.gunID);
        TextChangeEff.isShowAtPos = false;          // without a payment the next number anywhere would rise here
        if (Game.GetCurBulletGun(gun.gunID) > before)
            Deeds.BulletsBoughtInBattle();
        gun.isChangeBulletNum = true;
        gun.CheckAndReload();
    }

    public void BtnChangeGunOnClick()
    {
        Gun?.ChangeGun();
        knowsOtherGun = true;
        EndHint(TextId.OtherGun);
        bool isSniper = Record.equipedItems.GetValueOrDefault(DataPlayerDefault.Default_SlotEqui1) == (int)GunInfos.GUNID.Sniper_AWM;
        powBar.OrNull()?.SceneObject.SetActive(!isSniper && Game.Mode.HasRage);
    }

    /// <summary>Key 1 takes the gun with which the battle began, key 2 the other one; the gun that is on its way counts as taken.</summary>
    void TakeGunByNumber()
    {
        if (Gun is not { } gun)
            return;
        if (firstGun == 0)
            firstGun = gun.gunID;
        bool isFirst = gun.gunID == firstGun != (gun.handStatus == TwoHandStatus.TakeGunDownChangeGun);
        if (Input.WasPressed(isFirst ? Key.D2 : Key.D1))
            btnChangeGun.OrNull()?.GetComponent<Button>()?.Strike();
    }

    /// <summary>The automatic player takes over, or gives back.</summary>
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
