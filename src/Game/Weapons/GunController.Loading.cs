using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Equips and unequips guns.
public sealed partial class GunController
{
    /// <summary>Minimum chance that a homing shot hits the head, in percent.</summary>
    public const float AUTO_AIMHITHEAD_RATE = 15;

    /// <summary>Seconds between unequipping a gun and equipping the next.</summary>
    const float LoadDelay = 0.001f;

    /// <summary>The folder below "Guns/" of a gun, by its picture's name.</summary>
    public static IReadOnlyDictionary<string, string> PicNameToFolderName => Tables.configWeaponAnim.Folders;

    /// <summary>The hands, and the attachment points of gun and grenade in them.</summary>
    public SceneObject? handModel, gunModel, grenadeModel;

    [Runtime] public Dictionary<int, GunLoader> gunLoaderdic = [];
    [Runtime] public GunLoader? gunLoader;

    /// <summary>Model of the gun in hand.</summary>
    [Runtime] public SceneObject? gunModelChild;

    /// <summary>Whether the next gun has to be equipped.</summary>
    [Runtime] public bool needLoadGun;

    /// <summary>Real time at which the last gun was unequipped.</summary>
    [Runtime] public float timeDelayLoadGun;

    /// <summary>True until the first gun change of the battle.</summary>
    [Runtime] public bool firstChangeGun = true;

    /// <summary>Loads all guns of the battle and their projectiles.</summary>
    public void LoadAllGun(bool isUsedIncreaseFireSpeed30Boost)
    {
        int count = Game.Mode.HasOneGun ? 1 : Record.equipedItems.Count;
        for (int slot = 0; slot < count; slot++)
        {
            gunConfig = Game.GetCurEquipedGun(slot) ?? (slot == DataPlayerDefault.Default_SlotEqui1 ? Game.GetDefaultGun() : null);
            if (gunConfig is not { } gun)
                continue;
            gunLoaderdic[gun.idItem] = new GunLoader(gun.idItem, isUsedIncreaseFireSpeed30Boost);
            Preload(gun);
        }
    }

    void EquipNextGun()
    {
        needLoadGun = false;
        var slots = Record.equipedItems;
        if (!slots.ContainsKey(curGunIndex) || slots.Count <= 1)
            return;
        // The gun in hand is already last if the player has skipped the first tutorial, which adds a new first gun.
        if (slots.GetValueOrDefault(slots.Count - 1) != gunID)
            RotateSlots(slots);
        Init(DataPlayerDefault.Default_SlotEqui1, firstChangeGun);
        BattleScreen?.UpdateLenghtTest(GetAimRange());
        firstChangeGun = false;
    }

    /// <summary>Moves the gun in hand behind all others.</summary>
    void RotateSlots(Dictionary<int, int> slots)
    {
        int current = slots[curGunIndex], last = slots.Count - 1;
        for (int slot = 0; slot < last; slot++)
            slots[slot] = slots.GetValueOrDefault(slot + 1, current);
        slots[last] = current;
    }

    /// <summary>
    /// Range of shots in metres. It is longest in the street of China Town; elsewhere two guns always have the short range.
    /// </summary>
    public static int GetAimRange()
    {
        if (Game.IsChinaTownMap())
            return 250;
        bool isShort = (GunInfos.GUNID?)Game.GetCurEquipedGun(DataPlayerDefault.Default_SlotEqui1)?.idItem
            is GunInfos.GUNID.FlameThrower or GunInfos.GUNID.SoundBreaker;
        return Game.IsPlayLongRangeMap() && !isShort ? 55 : 45;
    }

    /// <summary>Equips the gun of a slot.</summary>
    /// <param name="first">True at the start of the battle and at the first gun change. An empty magazine is filled then.</param>
    public void Init(int indexEquip, bool first)
    {
        curGunIndex = indexEquip;
        isShoot3Steps = canHoldFire = isShootStartDone = isStartShooting = false;
        ResetScope();
        gunConfig = Game.GetCurEquipedGun(indexEquip) ?? Game.GetDefaultGun();
        if (gunConfig is { } row)
            ApplyStats(row, first);
        else
            Log.Error("Missing gun config !!!");
        needUpdateAccuracy = needLoadGun = isEmptyReported = false;
        timeUpdateAccuracy = Clock.RealTime;

        LoadGun(gunID);
        percentOverHeat = BattleScreen?.overHeat.OrNull()?.GetPercentDamageIngame(gunID) ?? 1;
        accuracyTweener?.Kill();
        UpdateAccuracy();
        handsEye.OrNull()?.Enabled = true;
        handModel.OrNull()?.SetActiveWithChildren(true);
        gunModel.OrNull()?.SetActiveWithChildren(true);
        grenadeModel.OrNull()?.SetActiveWithChildren(false);
        if (gunModelChild.OrNull()?.Transform.Find("PosEffOnGun") is { } muzzle)
            AttachMuzzle(muzzle);
        Go(TwoHandStatus.BringGunUp);
        ColourEffects();
        isChangeBulletNum = true;
        StartRoutine(SetVisibleDirection(delay: 0.5f));
    }

    void ApplyStats(UpgradeWeaponRecord row, bool isFirst)
    {
        (gunID, level, damage, fireRate) = (row.idItem, row.level, row.damage_, row.fire_Rate);
        int baseFireRate = Tables.configUpgradeItem.GetConfigByIdLevel(gunID, level: 0)?.fireRate ?? 0;
        gunAnimSpeed = baseFireRate > 0 ? 2 - (float)fireRate / baseFireRate : 1;        // 10 % less time between shots: clips 10 % faster
        (alphaUpRadius, alphaDownRadius) = (row.alphaUpRadius, row.alphaDownRadius);
        (fatalPercent, iceBulletPercent) = (row.riticalRate, row.iceBulletRate_);
        (minAccuracy, maxAccuracy, curAccuracy, maxChangeAccuracy) = (0, 100, 0, 3);
        BattleScreen?.UpdateGunType();
        BattleScreen?.UpdateTaget();
        BattleScreen?.UpdatePicGun(gunID);
        (maxRadius, clipSize) = (row.radius_, row.clipSize);
        Game.Mode.LoadGun(this);
        canHoldFire = row.canHoldBtnToFire;
        if (curBullet <= 0 && isFirst)
            FillMagazine();
        curRadius = maxRadius * curAccuracy / 100;
    }

    /// <summary>Sets the bullets of a lent gun, and keeps the player's own for <see cref="RestoreBullets"/>.</summary>
    internal void LendBullets(int magazine, int reserve)
    {
        BuyArrowUI.tempCurBullet = curBullet;
        BuyArrowUI.tempUserBullet = Game.GetCurBulletGun(gunID);
        curBullet = magazine;
        Record.ammoInventory[gunID] = reserve;
    }

    /// <summary>Removes the bullets that came with a lent gun, and restores the player's own.</summary>
    public void RestoreBullets()
    {
        if (!Game.Mode.LendsBullets || isEndBattle)
            return;
        curBullet = BuyArrowUI.tempCurBullet;
        Record.ammoInventory[gunID] = BuyArrowUI.tempUserBullet;
    }

    /// <summary>Shows a loaded gun and sets up its clips.</summary>
    public void LoadGun(int idGun)
    {
        if (!gunLoaderdic.TryGetValue(idGun, out var loader))
            return;
        gunLoader = loader;
        isShoot3Steps = loader.isShoot3Steps;
        loader.ShowGun();
        gunModelChild = loader.gunModel;
        rings = gunModelChild.OrNull()?.Transform.Find("Point001/Point002/Dummy001/Rings")?.GetComponent<EF_GunSoundRing_01>();
        if (gunModelChild != null && gunModel != null)
        {
            gunModelChild.Transform.SetParent(gunModel.Transform, keepWorld: false);
            gunModelChild.Transform.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
            gunModelChild.SetLayerWithChildren(gunModel.Layer);
        }
        if (loader.configAnim is { } config)
            handModel.OrNull()?.Transform.SetLocal(config.hlocalPosition, config.hlocalRotation, config.hlocalScale);
        gunAnimation = AddClips(gunModelChild, loader.gunAnim, "GunIdle");
        handAnimation = AddClips(Transform.Find("Hand")?.SceneObject, loader.handAnim, "HandIdle");
        grenadeAnimation = AddClips(grenadeModel, loader.grenadeAnim, "");
        camAnimation = CameraAnimationShake.OrNull();
        foreach (var (name, data) in loader.camAnim)
            if (data.clip != null)
                camAnimation?.Add(data.clip, name);
        UpdateHeadShotRates();
    }

    static ClipPlayer? AddClips(SceneObject? target, Dictionary<string, GunAnimData> clips, string firstClip)
    {
        if (target == null)
            return null;
        target.GetComponent<ClipPlayer>()?.DestroyNow();
        var player = target.AddComponent<ClipPlayer>();
        foreach (var (name, data) in clips)
            if (data.clip != null)
            {
                var state = player.Add(data.clip, name);
                (state.Wrap, state.Layer) = (data.wrapMode, data.layer);
            }
        if (firstClip != "" && player.Play(firstClip))
            player.Sample();
        return player;
    }

    void UpdateHeadShotRates()
    {
        var skin = SkinInUse;
        headShotBonus = skin == null ? GetHeadShotRate(skin: null, skinIdx: -1) : GetHeadShotRate(new() { [skin.index] = skin }, skin.index);
        if (BattleScreen is not { } screen)
            return;
        screen.percentAutoAimHitHead = Math.Max(headShotBonus, AUTO_AIMHITHEAD_RATE);
        screen.percentFlameHitHead = Math.Max(headShotBonus / 100, Flame.HITSHOT_PERCENT);
    }

    /// <summary>Unequips the gun. The next frame equips another.</summary>
    public void UnLoadGun()
    {
        ReleaseModels();
        foreach (string name in (ReadOnlySpan<string>)["AnimCamShotStart", "AnimCamShot", "AnimCamShotEnd"])
            CameraAnimationShake.OrNull()?.Remove(name);
        gunLoader?.HideGun();
        gunLoader = null;
        needLoadGun = true;
        timeDelayLoadGun = Clock.RealTime;
    }

    void ReleaseModels()
    {
        if (handModel != null)
            AttachMuzzle(handModel.Transform);
        foreach (var player in (ReadOnlySpan<ClipPlayer?>)[handAnimation, gunAnimation, grenadeAnimation])
            player.OrNull()?.DestroyNow();
        handAnimation = gunAnimation = grenadeAnimation = camAnimation = null;
        gunModelChild = null;
        handModel.OrNull()?.SetActiveWithChildren(false);
        gunModel.OrNull()?.SetActiveWithChildren(false);
    }

    void AttachMuzzle(Transform parent)
    {
        obFire.OrNull()?.Transform.SetParent(parent, keepWorld: false);
        obFire.OrNull()?.Transform.SetLocal(Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    /// <summary>Shows the aiming line while the crossbow is in hand, but only after an opening cut scene.</summary>
    IEnumerator<Wait> SetVisibleDirection(float delay)
    {
        yield return Wait.Seconds(delay);
        while (CutSceneManager.isPlayingCutScene)
            yield return Wait.Frame;
        directionLineForCrossbow.OrNull()?.SetActiveWithChildren(gunID == Crossbow);
    }
}
