using Morvane.Engine;

namespace QProject;

/// <summary>Shows flickering lightning between two points while it is active.</summary>
public sealed class EF_GunSoundBreakerLighting_01 : Component
{
    [PartOfComponent]
    public sealed class EfForSoundBreakerGun
    {
        public SceneObject? mainLightingObj;
        public Transform? StartPos, EndPos;
    }

    /// <summary>Seconds between two bolts.</summary>
    public float speed = 0.1f;

    /// <summary>Only the first entry is used.</summary>
    public List<EfForSoundBreakerGun> efLigtingList = [];

    float tempTime;

    protected override void OnFrame()
    {
        tempTime += Clock.Delta;
        if (tempTime <= speed)
            return;
        tempTime = 0;
        if (efLigtingList is [{ mainLightingObj: { } bolt, StartPos: { } start, EndPos: { } end }, ..])
            bolt.GetComponent<LighttingEffect>()?.StartAction(start.LocalPosition, end.LocalPosition);
    }
}
