using Morvane.Engine;

namespace QProject;

/// <summary>What the battle screen shows of the player: health, armour, bullets and supplies.</summary>
public sealed partial class MainUIEvent
{
    /// <summary>Shares of the health from which on the screen warns, and points to what would help.</summary>
    const float LowHealth = 0.3f, CallForHelp = 0.2f;

    public MyProgressBar? HP_Bar, armorBar;

    /// <summary>Has the flashes of low health below it; the tip stays until the player is better.</summary>
    public SceneObject? tweealphLowHPOB;
    public TweenColor? tweenLowHPTip;

    /// <summary>Bullets in the magazine and in the stock.</summary>
    public BulletCount? bulletNum;
    public Disc? txtAidKitCount, txtGrenadesCount;

    /// <summary>Below <see cref="noticeEmpty"/>: whether the next magazine is bought by itself.</summary>
    public Label? noticeEmptyLb;

    /// <summary>Buys a magazine, when the stock is empty.</summary>
    public SceneObject? btnBullet;

    TweenColor[]? tweenColorList;

    /// <summary>The armour that the bar shows: what is lost drains, what is won is there at once.</summary>
    float valueCurrentArmor;

    void UpdateArmour()
    {
        if (Player?.armor.OrNull() is not { } armour)
            return;
        valueCurrentArmor = valueCurrentArmor > armour.currentArmor
            ? valueCurrentArmor - Clock.Delta * Math.Max(1, armour.totalArmor / 5)
            : armour.currentArmor;
        armorBar.OrNull()?.SceneObject.SetActive(armour.totalArmor > 0);
        armorBar.OrNull()?.value = armour.totalArmor == 0 ? 0 : valueCurrentArmor / armour.totalArmor;
    }

    /// <summary>Redraws what somebody has marked as changed.</summary>
    void UpdateUserInterface()
    {
        // Only a free pointer presses it, and low attackers hide behind it.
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
        // Before that the gun is still being loaded, and would look empty.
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

    /// <summary>A button without anything left looks like it.</summary>
    static void ShowSupply(Disc? button, int count)
    {
        if (button == null)
            return;
        button.Count = $"{count}";
        button.GetComponent<Button>()?.Enabled = count > 0;
    }

    void ShowHealth(float share)
    {
        HP_Bar.OrNull()?.value = share;
        bool isLow = Battle.isPlayerLowHP = share <= LowHealth;
        HP_Bar.OrNull()?.GetComponent<Bar>()?.Color = isLow ? Ink.Blood : Ink.Bone;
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
        if (share <= CallForHelp)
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

    /// <summary>The object is there only while its tween plays.</summary>
    static void PlayOnce(Tweener tween)
    {
        tween.ClearFinish();
        tween.Finished += () => tween.SceneObject.SetActive(false);
        Replay(tween);
    }

    void ShowBullets(GunController gun)
    {
        int stock = Game.GetCurBulletGun(gun.gunID);
        bulletNum.OrNull()?.Show(gun.curBullet, GunController.HasEndlessBullets ? null : stock);
        btnBullet.OrNull()?.SetActive(stock < 1 && !GunController.HasEndlessBullets && !Game.Mode.CountsArrows);
        if (gun.curBullet > 0 || stock > 0)
            noticeEmpty.OrNull()?.SetActive(false);
        else if (!IsOver)
            RunOut(gun);
        noticeEmptyLb.OrNull()?.Text = QUtil.GetString(Record.isAutoBuyAmmo ? TextId.AutoBuyOn : TextId.AutoBuyOff);
    }

    /// <summary>Some battles lend bullets without an end, and some players buy them without being asked.</summary>
    void RunOut(GunController gun)
    {
        if (GunController.HasEndlessBullets)
        {
            Game.AddBulletGun(gun.gunID, gun.clipSize);
            gun.DoReload();
        }
        else if (Record.isAutoBuyAmmo && Game.CheckCanBuySomeBullet(gun.gunID))
        {
            BuyUnasked();
        }
        else
        {
            noticeEmpty.OrNull()?.SetActive(true);
        }
    }
}
