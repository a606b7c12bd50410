namespace QProject;

/// <summary>Objects in the pool of <see cref="Gift"/>.</summary>
public enum eGift : byte
{
    GiftPrefab = 0,

    /// <summary>Flies up at the crosshair for a second.</summary>
    GiftText = 1,

    /// <summary>Text in the scene that shows what the gift was worth.</summary>
    GiftText3D = 2,
}
