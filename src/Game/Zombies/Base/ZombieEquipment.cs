using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>What a zombie wears on its head and carries in its right hand.</summary>
public sealed class ZombieEquipment : Component
{
    /// <summary>The bones to which equipment is attached. By default those of a human skeleton.</summary>
    public Transform? Head, RightHand;
    public ZombieBase? zombieRoot;

    [Runtime] public ushort HatId { get; set; }
    [Runtime] public ushort ShieldId { get; set; }

    /// <summary>An <see cref="EquipmentType"/>.</summary>
    [Runtime] public ushort EventEquiptId { get; set; }
    [Runtime] public bool hasHat { get; set; }
    [Runtime] public bool hasShield { get; set; }

    /// <summary>Whether it has the equipment of a live event, on its head or in its hand.</summary>
    [Runtime] public bool hasEventHat { get; set; }
    [Runtime] public SceneObject? HatObject { get; set; }
    [Runtime] public SceneObject? ShieldObject { get; set; }
    [Runtime] public SceneObject? EventEquiptObject { get; set; }
    [Runtime] public Equipment? HatEquip { get; set; }
    [Runtime] public Equipment? ShieldEquip { get; set; }
    [Runtime] public Equipment? EventEquip { get; set; }

    ZombieBase Wearer => zombieRoot ??= GetComponent<ZombieBase>()!;

    protected override void OnCreated()
    {
        Head ??= Transform.Find(ZombieBone.GetNameByBonePartName(BonePartName.Head));
        RightHand ??= Transform.Find(ZombieBone.GetNameByBonePartName(BonePartName.RightHand));
    }

    /// <summary>
    /// Equips the zombie for a new spawn; 0 means none. The equipment of a live event is kept, because each body draws it
    /// only once.
    /// </summary>
    public void InitEquipment(ushort hatId, ushort shieldId, ushort eventEquipId)
    {
        // Equipment that survived the last spawn is still there.
        HatObject.OrNull()?.DestroyNow();
        ShieldObject.OrNull()?.DestroyNow();
        (HatObject, ShieldObject, HatEquip, ShieldEquip) = (null, null, null, null);
        hasEventHat = hasHat = hasShield = false;
        (HatId, ShieldId) = (hatId, shieldId);
        if (hatId != 0)
            EquipHat(hatId);
        if (shieldId != 0)
            EquipShield(shieldId);
        if (IsHeadGear(eventEquipId))
            EquipEventHat(eventEquipId);
        else if (IsHandGear(eventEquipId))
            EquipEventHandEquip(eventEquipId);
    }

    static bool IsHeadGear(ushort eventGear) => (EquipmentType)eventGear is EquipmentType.EventHalloweenPumpkin or EquipmentType.EventHat1
        or EquipmentType.EventHat2 or EquipmentType.EventNoelHat;

    static bool IsHandGear(ushort eventGear) => (EquipmentType)eventGear is EquipmentType.EventHandEquip1 or EquipmentType.EventHandEquip2;

    public void EquipHat(ushort id)
    {
        if (CreateOnBone(QUtil.GetEquipmentSourcePath(id), Head) is not { } hat)
            return;
        (HatObject, HatEquip) = (hat, hat.GetComponent<Equipment>());
        hasHat = InitPiece(HatEquip, id, DestroyHat);
    }

    public void EquipShield(ushort id)
    {
        if (CreateOnBone(QUtil.GetEquipmentSourcePath(id), RightHand) is not { } shield)
            return;
        (ShieldObject, ShieldEquip) = (shield, shield.GetComponent<Equipment>());
        hasShield = InitPiece(ShieldEquip, id, DestroyShield);
    }

    /// <summary>Creates a piece of equipment on a bone, with the rotation that its model defines.</summary>
    static SceneObject? CreateOnBone(string path, Transform? bone)
    {
        if (path == "" || bone == null || Resources.Template(path)?.Create(bone) is not { } equipmentObject)
            return null;
        equipmentObject.Transform.SetLocal(Vector3.Zero, equipmentObject.GetComponent<Figure>()?.File.AttachmentRotation ?? Quaternion.Identity, Vector3.One);
        return equipmentObject;
    }

    bool InitPiece(Equipment? equipment, ushort id, Action<SceneObject> onDestroyed)
    {
        if (equipment == null)
            return false;
        equipment.Init(id);
        equipment.OnDestroyed += onDestroyed;
        AddBonus(equipment, 1);
        return true;
    }

    void AddBonus(Equipment equipment, int sign)
    {
        Wearer.damage += sign * equipment.damage;
        Wearer.attackSpeed += sign * equipment.attackSpeed;
        Wearer.moveSpeed += sign * equipment.moveSpeed;
    }

    public void EquipEventHat(ushort id) => EquipEvent(id, Head);

    public void EquipEventHandEquip(ushort id) => EquipEvent(id, RightHand);

    /// <summary>Whether a regular hat or shield is where the live event's equipment would go.</summary>
    public bool IsEventPlaceTaken => IsHeadGear(EventEquiptId) ? hasHat : hasShield;

    /// <summary>Whether the zombie still has the weapon that a live event gave it.</summary>
    public bool HasEventWeapon => IsHandGear(EventEquiptId) && EventEquiptObject.OrNull()?.Transform.Parent is { } hand && hand == RightHand;

    void EquipEvent(ushort id, Transform? bone)
    {
        if (CreateOnBone(QDefine.Event_Equip_Template_Path, bone) is not { } gear)
            return;
        (EventEquiptObject, EventEquip, EventEquiptId) = (gear, gear.GetComponent<Equipment>(), id);
        hasEventHat = EventEquip != null;
        EventEquip?.OnDestroyed += DestroyEventHat;
        var figure = gear.GetComponentInChildren<Figure>()!;
        figure.Model = Game.zombieEventEquipMesh.GetValueOrDefault(id) ?? "";
        figure.ColourTexture = Game.zombieEventEquipMaterial.GetValueOrDefault(id) ?? "";
        if (Game.lazyEventController.OrNull()?.GetZombieEventEquipById(id) is { } row && figure.GetComponent<BoxCollider>() is { } box)
            (box.Center, box.Size) = (new(row.ColliderPosX, row.ColliderPosY, row.ColliderPosZ), new(row.ColliderSizeX, row.ColliderSizeY, row.ColliderSizeZ));
    }

    /// <summary>Shows or hides the equipment from a live event.</summary>
    public void ActiveEventEquip(bool show)
    {
        if (IsHeadGear(EventEquiptId))
            ActiveEventHat(show);
        else
            ActiveEventHandEquip(show);
    }

    public void ActiveEventHat(bool show) => ActiveEvent(show, Head);

    public void ActiveEventHandEquip(bool show) => ActiveEvent(show, RightHand);

    /// <summary>Also reattaches equipment that was dropped in an earlier spawn.</summary>
    void ActiveEvent(bool show, Transform? bone)
    {
        if (EventEquiptObject.OrNull() is not { } gear)
            return;
        var figure = gear.GetComponentInChildren<Figure>(includeInactive: true)!;
        gear.Transform.SetParent(bone, keepWorld: false);
        gear.Transform.SetLocal(Vector3.Zero, figure.File.AttachmentRotation, Vector3.One);
        if (Game.lazyEventController.OrNull()?.GetZombieEventEquipDetail(EventEquiptId, (ushort)Wearer.ZOMBIE_TYPE) is { } row)
            figure.Transform.SetLocal(new(row.PosX, row.PosY, row.PosZ), Angles.ToRotation(new(row.RotX, row.RotY, row.RotZ)),
                new(row.ScaleX, row.ScaleY, row.ScaleZ));
        gear.GetComponent<RigidBody>()?.DestroyNow();
        EventEquip.OrNull()?.rigidCollider?.Enabled = false;
        figure.DissolveFraction = 0;
        gear.SetActive(show);
    }

    public void BeHit(int damage, EquipType type) => GetPiece(type)?.BeHit(damage);

    Equipment? GetPiece(EquipType type) => type switch
    {
        EquipType.Hat => HatEquip.OrNull(),
        EquipType.Shield => ShieldEquip.OrNull(),
        EquipType.Pumpkin => EventEquip.OrNull(),
        _ => null,
    };

    /// <summary>
    /// Knocks equipment off. Quests and awards only count this here after a launched grenade; <see cref="ZombieBase"/>
    /// counts other shots.
    /// </summary>
    public void Remove(EquipType type)
    {
        if (GetPiece(type) is not { } equipment)
            return;
        equipment.Destroy();
        if (Game.player.OrNull()?.lastAct != LastAction.FireMGL || type == EquipType.Pumpkin)
            return;
        if (type == EquipType.Hat)
            PlayerActions.HatShotOff();
        else
            PlayerActions.ShieldShotOff();
    }

    public void PlayShieldAnimation(ShieldAnimation anim, float speed) => ShieldEquip.OrNull()?.PlayShieldAnimation(anim, speed);

    /// <summary>Called when the hat breaks.</summary>
    public void DestroyHat(SceneObject piece)
    {
        if (HatEquip is { } hat)
            AddBonus(hat, -1);
        (HatObject, HatEquip, hasHat) = (null, null, false);
    }

    /// <summary>
    /// Called when the shield breaks. The zombie then walks like others, unless it is falling or crawling already.
    /// </summary>
    public void DestroyShield(SceneObject piece)
    {
        if (ShieldEquip is not { } shield)
            return;
        AddBonus(shield, -1);
        (ShieldObject, ShieldEquip, hasShield) = (null, null, false);
        if (Wearer.stateManager is ZombieShieldStateManager manager && !manager.IsLock(AnimLock.ChangingState))
            Wearer.ChangeStateManager<ZombieWalkStateManager>();
        Game.zombilePool.OrNull()?.CacheActiveColliders();
    }

    /// <summary>Called when the equipment of a live event breaks.</summary>
    public void DestroyEventHat(SceneObject piece) => (EventEquiptObject, EventEquip, hasEventHat) = (null, null, false);
}
