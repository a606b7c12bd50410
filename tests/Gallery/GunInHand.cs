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
        var eye = Battle.Open("city_corner");
        eye.Mask = ~(1 << GunLayer);
        Battle.Zombie[] zombies =
        [
            new("common_heavy", "Walk/Move.MoveWalk3", -1.9f, 4.6f, 0.3f),
            new("common_office", "Walk/BeHit.BodyUpper", -0.55f, 6.2f, 0.22f) { Lost = ["RightArm"] },
            new("policeman", "Walk/Move.MoveWalkFast3", -3.9f, 7.4f, 0.1f) { Carries = ["Hat/hat_cap"] },
            new("machinist", "Walk/Move.MoveRun1", 3.2f, 9.5f, 0.5f),
            new("dog", "Move", -2.9f, 9.8f, 0.1f),
        ];
        foreach (var zombie in zombies)
            Battle.Add(zombie, eye.Transform.Position);

        var near = new SceneObject("GunEye", eye.Transform).AddComponent<Camera>();
        (near.Depth, near.Mask, near.Background) = (1, 1 << GunLayer, CameraBackground.Over);
        (near.FieldOfView, near.Near, near.Far) = (60, 0.02f, 10);

        var hold = new SceneObject("Hold", eye.Transform).Transform;
        hold.LocalPosition = new Vector3(0.03f, -0.045f, 0);
        Hold("Guns/hands", "Guns/AK47/HandShootStart", hold);
        var gun = Hold("Guns/AK47/AK47", "Guns/AK47/GunShootStart", hold);
        var flash = new SceneObject("Flash", gun.Bone("PosEffOnGun")) { Layer = GunLayer }.AddComponent<Effect>();
        flash.Transform.Rotation = eye.Transform.Rotation;
        flash.Path = "Effects/Muzzle/ef1";
    }

    static Figure Hold(string model, string clip, Transform hold)
    {
        var figure = new SceneObject(model, hold) { Layer = GunLayer }.AddComponent<Figure>();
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
