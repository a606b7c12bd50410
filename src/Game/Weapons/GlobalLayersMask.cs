namespace QProject;

/// <summary>Layer masks for physics queries.</summary>
public static partial class GlobalLayersMask
{
    public const int DynamicObjectMask = 1 << (int)QLayer.DynamicObject;
    public const int ObstacleMask = 1 << (int)QLayer.Fence;
    public const int ZombieMask = 1 << (int)QLayer.Zombie;
    public const int BulletMask = 1 << (int)QLayer.Bullet;
    public const int GroundMask = 1 << (int)QLayer.Ground;
    public const int EquipmentMask = 1 << (int)QLayer.Equipment;

    /// <summary>Layers that move. Blood and bullet holes are not placed on them: they would be left hanging in the air.</summary>
    public const int Moving = ZombieMask | BulletMask | EquipmentMask | 1 << (int)QLayer.Bip | 1 << (int)QLayer.ZombiePart;

    /// <summary>Everything that stops or slows a shot.</summary>
    public const int GunMask = DynamicObjectMask | ZombieMask | GroundMask | EquipmentMask;
}
