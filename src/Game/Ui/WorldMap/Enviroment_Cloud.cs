using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>Clouds that drift over the map from west to east. When one has passed, another starts.</summary>
public sealed class Enviroment_Cloud : Component
{
    const int MAX_CLOUD = 3, ShapeCount = 6;

    /// <summary>Distance from the western and eastern edge at which they start and end, in units.</summary>
    const float StartDistance = 250, EndDistance = 750;

    const float Margin = 100;

    /// <summary>In seconds: the fastest crossing, how much longer others may take, and the time between two clouds.</summary>
    const int MinCrossingSeconds = 50, MaxExtraSeconds = 20, IntervalSeconds = 10;

    /// <summary>Markers at the edges of the map.</summary>
    public Transform Top, Bottom, Left, Right;

    public Transform Container;

    /// <summary>The map's camera. The clouds are closer to it than the town, so they move more.</summary>
    public Transform ViewCamera;

    Vector3 cameraStart;

    protected override void OnFirstFrame() => cameraStart = ViewCamera.LocalPosition;

    protected override void OnFrame()
    {
        if (QSystem.useMapEffect_Cloud)
            GenerateCloud();
        Transform.LocalPosition = (cameraStart - ViewCamera.LocalPosition) / UiRoot.MetresPerUnit;
    }

    void GenerateCloud()
    {
        for (int i = Container.ChildCount; i < MAX_CLOUD; i++)
        {
            if (Resources.Template("Prefab/UI/BigMap/Cloud")?.Create(Container) is not { } cloud)
                return;
            var random = RandomSource.Engine;
            var start = new Vector3(Left.LocalPosition.X - StartDistance,
                random.Range(Bottom.LocalPosition.Y + Margin, Top.LocalPosition.Y - Margin), 0);
            cloud.Transform.LocalPosition = start;
            cloud.Transform.LocalScale = new Vector3(random.Range(1, 2));
            cloud.GetComponent<Sprite>()!.SpriteName = $"Cloud_{random.Next(1, ShapeCount + 1).ToString(CultureInfo.InvariantCulture)}";
            var tween = cloud.GetComponent<TweenPosition>()!;
            (tween.From, tween.To) = (start, start with { X = Right.LocalPosition.X + EndDistance });
            (tween.Duration, tween.Delay) = (MinCrossingSeconds + random.Next(0, MaxExtraSeconds), IntervalSeconds * (MAX_CLOUD - i) - IntervalSeconds);
            tween.Finished += cloud.Destroy;
            tween.ResetToBeginning();
            tween.PlayForward();
        }
    }
}
