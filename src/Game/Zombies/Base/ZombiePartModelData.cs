using Morvane.Engine;

namespace QProject;

/// <summary>Creates severed body parts.</summary>
public sealed class ZombiePartModelData : Singleton<ZombiePartModelData>
{
    /// <summary>In the order in which a body falls apart.</summary>
    public static IReadOnlyList<(Zombie5Part Piece, ZombiePart Parts)> SeverableParts { get; } =
    [
        (Zombie5Part.HandL, ZombiePart.LeftArmUpper | ZombiePart.LeftArmBelow),
        (Zombie5Part.HandR, ZombiePart.RightArmUpper | ZombiePart.RightArmBelow),
        (Zombie5Part.Head, ZombiePart.Head),
        (Zombie5Part.LegL, ZombiePart.LeftLegUpper | ZombiePart.LeftLegBelow),
        (Zombie5Part.LegR, ZombiePart.RightLegUpper | ZombiePart.RightLegBelow),
    ];

    /// <summary>Models of severed parts, by path. They are kept in memory, because any shot may need one.</summary>
    readonly Dictionary<string, ModelFile> modelData = [];

    public void InitHomeless() => Init(ZombieModel.Homeless);

    public void InitMachinist() => Init(ZombieModel.Machinist);

    public void InitPoliceman() => Init(ZombieModel.Policeman);

    public void Init(ZombieModel kind)
    {
        foreach (string body in ZombieModelData.GetBodyModels(kind))
            foreach (var (piece, _) in SeverableParts)
                if (Resources.Model(GetPath(body, piece)) is { } model)
                    modelData[GetPath(body, piece)] = model;
    }

    static string GetPath(string body, Zombie5Part piece) => $"{body}_{piece}";

    /// <summary>Creates a severed part with the body's current look and pose; null for kinds that do not lose parts.</summary>
    public SceneObject? LoadModel(ZombieModel kind, Zombie5Part piece, ZombieBase? zombie)
    {
        if (!ZombieBase.Of(kind).HasSeverableParts || zombie is not { skinnedMesh: [var body, ..] })
            return null;
        var severedPart = new SceneObject($"{body.Name}_{piece}") { Layer = (int)QLayer.ZombiePart };
        severedPart.Transform.SetPose(zombie.Transform.Position, zombie.Transform.Rotation);
        severedPart.Transform.LocalScale = zombie.Transform.LossyScale;
        var (bodyFigure, partFigure) = (body.GetComponent<Figure>()!, severedPart.AddComponent<Figure>());
        (partFigure.Model, partFigure.ColourTexture) = (GetPath(bodyFigure.Model, piece), bodyFigure.ColourTexture);
        severedPart.AddComponent<DropPart>().MapToParentBones(zombie.SceneObject, piece);
        return severedPart;
    }
}
