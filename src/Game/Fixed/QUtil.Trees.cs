using System.Numerics;
using Morvane.Engine;

namespace QProject;

public static partial class QUtil
{
    /// <summary>Counts all objects below this one.</summary>
    public static int count_children(Transform go) => Utils.GetChildrenRecursive(go).Count;

    public static void SetLayerTree(Transform trans, int layer) => trans.SceneObject.SetLayerWithChildren(layer);

    public static QLayer GetQLayer(SceneObject thing) => (QLayer)thing.Layer;

    /// <summary>Moves a position of the interface to a whole pixel, counted from a point near the lower left corner.</summary>
    public static Vector3 GetPosPixelPerfect(Vector3 curpos)
    {
        const float margin = 10;
        var screen = Device.ScreenSize;
        float pixel = UiRoot.Height * UiRoot.MetresPerUnit / screen.Y;
        var corner = new Vector3((new Vector2(margin) - screen / 2) * pixel, 0);
        var way = (curpos - corner) / pixel;
        return corner + new Vector3(MathF.Truncate(way.X), MathF.Truncate(way.Y), way.Z) * pixel;
    }
}
