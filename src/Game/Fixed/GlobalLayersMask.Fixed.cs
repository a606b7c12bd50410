namespace QProject;

public static partial class GlobalLayersMask
{
    public const int UIMask = 1 << (int)QLayer.UI;

    public const int StaticObjectMask = 1 << (int)QLayer.StaticObject;

    public const int Fence = 1 << (int)QLayer.Fence;

    public const int UILoadingMask = 1 << (int)QLayer.UILoading;
}
