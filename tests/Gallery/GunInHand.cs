using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>
/// A second camera with its own field of view draws hands and gun over the battle. The muzzle flash lights everything.
/// </summary>
public sealed class GunInHand : Exhibit
{
    const int GunLayer = 20;

    public override int Frames => 3;

    protected override void Build()
    {
        var camera = Battle.Open("city_corner");
        camera.Mask = ~(1 << GunLayer);
        Battle.Zombie[] zombies =
        [
            new("common_heavy", "Walk/Move.MoveWalk3", -1.9f, 4.6f, 0.3f),
            new("common_office", "Walk/BeHit.BodyUpper", -0.55f, 6.2f, 0.22f) { HiddenParts = ["RightArm"] },
            new("policeman", "Walk/Move.MoveWalkFast3", -3.9f, 7.4f, 0.1f) { Equipment = ["Hat/hat_cap"] },
            new("machinist", "Walk/Move.MoveRun1", 3.2f, 9.5f, 0.5f),
            new("dog", "Move", -2.9f, 9.8f, 0.1f),
        ];
        foreach (var zombie in zombies)
            Battle.Add(zombie, camera.Transform.Position);

        var gunCamera = new SceneObject("Gun camera", camera.Transform).AddComponent<Camera>();
        (gunCamera.Depth, gunCamera.Mask, gunCamera.Background) = (1, 1 << GunLayer, CameraBackground.Over);
        (gunCamera.FieldOfView, gunCamera.Near, gunCamera.Far) = (60, 0.02f, 10);

        var handsRoot = new SceneObject("Hold", camera.Transform).Transform;
        handsRoot.LocalPosition = new Vector3(0.03f, -0.045f, 0);
        AddFigure("Guns/hands", "Guns/AK47/HandShootStart", handsRoot);
        var gun = AddFigure("Guns/AK47/AK47", "Guns/AK47/GunShootStart", handsRoot);
        var flash = new SceneObject("Flash", gun.GetBone("PosEffOnGun")) { Layer = GunLayer }.AddComponent<Effect>();
        flash.Transform.Rotation = camera.Transform.Rotation;
        flash.Path = "Effects/Muzzle/ef1";
    }

    static Figure AddFigure(string model, string clip, Transform parent)
    {
        var figure = new SceneObject(model, parent) { Layer = GunLayer }.AddComponent<Figure>();
        figure.Model = model;
        var clips = figure.AddComponent<ClipPlayer>();
        if (Resources.Clip(clip) is { } found)
        {
            clips.Add(found);
            clips.Play(found.Name);
        }
        return figure;
    }

    public override void Check()
    {
        Expect(Camera.Main!.Depth == 0);
        Expect(Graphics.Draws > 20);
    }
}
