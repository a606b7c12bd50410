namespace QProject;

/// <summary>What <see cref="Gift"/> takes out of its pool.</summary>
public enum eGift : byte
{
    GiftPrefab = 0,

    /// <summary>Flies up at the crosshair for a second.</summary>
    GiftText = 1,

    /// <summary>Says in the battle what the gift was worth.</summary>
    GiftText3D = 2,
}
