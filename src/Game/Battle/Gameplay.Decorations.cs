using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Decorations that live events add to a scene.
public sealed partial class Gameplay
{
    static bool IsDecorated => EventStatics.EVENT_DECOR_FOR_MAP && !IsWeakDevice
        && Game.lazyEventController.OrNull()?.isValidEventTimeAndDownloadDone() == true;

    public void LoadDecor(int mapID)
    {
        foreach (var decor in Tables.configDecor.GetDecorByMapID(mapID))
            if (BundleUtil.LoadGameObject("DataEvents/" + decor.decorName) is { } original)
                original.Copy().Transform.LocalPosition = new Vector3(decor.posX, decor.posY, decor.posZ);
    }
}
