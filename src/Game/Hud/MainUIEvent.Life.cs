using Morvane.Engine;

namespace QProject;

// What the battle screen shows of the player: health, armour, bullets and supplies.
public sealed partial class MainUIEvent
{
    /// <summary>Fraction of the health at which the screen shows a warning.</summary>
    const float LowHealth = 0.3f;

    /// <summary>Fraction of the health at which the screen highlights the buttons for aid kits and grenades.</summary>
    const float SupplyHintHealth = 0.2f;

    public MyProgressBar? HP_Bar, armorBar;

    /// <summary>Parent of the flashes for low health.</summary>
    public SceneObject? tweealphLowHPOB;

    /// <summary>The tip that stays until the player has recovered.</summary>
    public TweenColor? tweenLowHPTip;

    /// <summary>Bullets in the magazine and in the reserve.</summary>
    public BulletCount? bulletNum;

    /// <summary>The buttons for aid kits and grenades, which show their numbers.</summary>
    public Disc? txtAidKitCount, txtGrenadesCount;

    /// <summary>Text below <see cref="noticeEmpty"/>: whether the next magazine is bought automatically.</summary>
    public Label? noticeEmptyLb;

    /// <summary>Buys a magazine. Only shown if the reserve is empty.</summary>
    public SceneObject? btnBullet;

    TweenColor[]? tweenColorList;

    /// <summary>The armour that the bar shows. Losses drain gradually, gains are shown at once.</summary>
    float valueCurrentArmor;

    /// <summary>Seconds in which a full armour bar drains.</summary>
    const int ArmourDrainSeconds = 5;

    void UpdateArmour()
    {
        if (Player?.armor.OrNull() is not { } armour)
            return;
        valueCurrentArmor = valueCurrentArmor > armour.currentArmor
            ? valueCurrentArmor - Clock.Delta * Math.Max(1, armour.totalArmor / ArmourDrainSeconds)
            : armour.currentArmor;
        armorBar.OrNull()?.SceneObject.SetActive(armour.totalArmor > 0);
        armorBar.OrNull()?.value = armour.totalArmor == 0 ? 0 : valueCurrentArmor / armour.totalArmor;
    }

    /// <summary>Redraws the values that are marked as changed.</summary>
    void UpdateUserInterface()
    {
        // Hidden while the mouse is captured, because it cannot be clicked then and would hide low attackers.
        btnFireBG.OrNull()?.Alpha = Input.MouseCaptured && QTutorialManager.ShowingNode is not { IsTrigger: true } ? 0 : 1;
        if (Player is not { } player)
            return;
        if (player.isChangeHP)
        {
            player.isChangeHP = false;
            ShowHealth(player.maxHP > 0 ? (float)player.curHP / player.maxHP : 0);
        }
        if (Battle.isPlayerLowHP && Clock.Delta > 0 && !player.isDead() && !Game.isGameEnded)
            SoundManager.instance.UpdateSoundHPPlayer((float)player.curHP / player.maxHP);
        // Not before the start, because the gun is still being loaded and would look empty.
        if (Game.isGameStarted && Gun is { isChangeBulletNum: true } gun)
        {
            gun.isChangeBulletNum = false;
            ShowBullets(gun);
        }
        if (player.isChangeAidKitCount)
        {
            player.isChangeAidKitCount = false;
            ShowSupply(txtAidKitCount, player.aidKitCount);
        }
        if (player.isChangeGrenadesCount)
        {
            player.isChangeGrenadesCount = false;
            ShowSupply(txtGrenadesCount, player.grenadesCount);
        }
        UpdateResetButton();
    }

    /// <summary>Shows the number of supplies, and disables the button if there are none.</summary>
    static void ShowSupply(Disc? button, int count)
    {
        if (button == null)
            return;
        button.Count = $"{count}";
        button.GetComponent<Button>()?.Enabled = count > 0;
    }

    void ShowHealth(float fraction)
    {
        HP_Bar.OrNull()?.value = fraction;
        bool isLow = Battle.isPlayerLowHP = fraction <= LowHealth;
        HP_Bar.OrNull()?.GetComponent<Bar>()?.Color = isLow ? Palette.Blood : Palette.Bone;
        if (!isLow)
        {
            tweenLowHPTip.OrNull()?.SceneObject.SetActive(false);
            return;
        }
        tweenColorList ??= tweealphLowHPOB.OrNull()?.GetComponentsInChildren<TweenColor>(includeInactive: true)
            .FindAll(tween => tween != tweenLowHPTip).ToArray() ?? [];
        foreach (var flash in tweenColorList)
            PlayOnce(flash);
        if (tweenLowHPTip != null)
            Replay(tweenLowHPTip!);
        if (fraction <= SupplyHintHealth)
            CheckActiveGrenadeAndAidEffect();
        if (Player!.isDead())
            DisableGrenadeAndAidEffect();
    }

    static void Replay(Tweener tween)
    {
        tween.SceneObject.SetActive(true);
        tween.ResetToBeginning();
        tween.PlayForward();
    }

    /// <summary>Plays a tween once. Its object is only active meanwhile.</summary>
    static void PlayOnce(Tweener tween)
    {
        tween.ClearFinishCallbacks();
        tween.Finished += () => tween.SceneObject.SetActive(false);
        Replay(tween);
    }

    void ShowBullets(GunController gun)
    {
        int reserve = Game.GetCurBulletGun(gun.gunID);
        bulletNum.OrNull()?.Show(gun.curBullet, GunController.HasEndlessBullets ? null : reserve);
        btnBullet.OrNull()?.SetActive(reserve < 1 && !GunController.HasEndlessBullets && !Game.Mode.HasLimitedArrows);
        if (gun.curBullet > 0 || reserve > 0)
            noticeEmpty.OrNull()?.SetActive(false);
        else if (!IsOver)
            HandleOutOfAmmo(gun);
        noticeEmptyLb.OrNull()?.Text = QUtil.GetString(Record.isAutoBuyAmmo ? TextId.AutoBuyOn : TextId.AutoBuyOff);
    }

    /// <summary>
    /// Called when there are no bullets left. Some battles have unlimited bullets, and some
    /// players have chosen to buy them automatically.
    /// </summary>
    void HandleOutOfAmmo(GunController gun)
    {
        if (GunController.HasEndlessBullets)
        {
            Game.AddBulletGun(gun.gunID, gun.clipSize);
            gun.DoReload();
        }
        else if (Record.isAutoBuyAmmo && Game.CheckCanBuySomeBullet(gun.gunID))
        {
            BuyBulletsAutomatically();
        }
        else
        {
            noticeEmpty.OrNull()?.SetActive(true);
        }
    }
}
