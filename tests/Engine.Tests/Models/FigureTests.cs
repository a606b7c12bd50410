using System.Numerics;
using Xunit;

namespace Morvane.Engine.Tests;

public class FigureTests : EngineTest
{
    const string HandPath = "Bip001/Bip001 Pelvis/Bip001 Spine/Bip001 Spine1/Bip001 Spine2/Bip001 Neck/"
        + "Bip001 R Clavicle/Bip001 R UpperArm/Bip001 R Forearm/Bip001 R Hand";

    static Figure CreateFigure(string model, string? clip = null)
    {
        var figure = new SceneObject("Shown").AddComponent<Figure>();
        figure.Model = model;
        if (clip != null)
        {
            var player = figure.AddComponent<ClipPlayer>();
            player.Add(Resources.Clip(clip)!).Wrap = WrapMode.Loop;
            player.Play(clip[(clip.LastIndexOf('/') + 1)..]);
        }
        return figure;
    }

    /// <summary>Returns where a vertex that follows only this joint is drawn.</summary>
    static Vector3 GetDrawnPosition(Figure figure, string bone)
    {
        int node = figure.File.Skeleton.Find(bone), joint = Array.IndexOf(figure.File.JointNodes, node) * 3;
        var restPosition = new Vector4(figure.File.Skeleton.RestTransforms[node].Translation, 1);
        var rows = figure.BoneRows;
        return Vector3.Transform(
            new Vector3(Vector4.Dot(restPosition, rows[joint]), Vector4.Dot(restPosition, rows[joint + 1]), Vector4.Dot(restPosition, rows[joint + 2])),
            figure.World);
    }

    static void AssertNear(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 1e-3f, $"{expected} {actual}");

    [Fact]
    public void Models_face_forwards_with_their_right_hand_on_the_right()
    {
        var zombie = CreateFigure("Zombies/policeman");
        Assert.True(zombie.GetBone("Bip001 R Hand")!.Position.X > 0.3f);
        Assert.True(zombie.GetBone("Bip001 L Toe0")!.Position.Z > zombie.GetBone("Bip001 L Foot")!.Position.Z);
        var gun = CreateFigure("Guns/AK47/AK47");
        Assert.True(gun.GetBone("PosEffOnGun")!.Position.Z > 0.2f);
    }

    [Fact]
    public void Bones_are_found_by_path_and_follow_the_clip_as_the_skin_does()
    {
        var zombie = CreateFigure("Zombies/policeman", "Zombies/Animation/Walk/Move.MoveRun1");
        zombie.Transform.SetPose(new Vector3(3, 0, 1), Angles.ToRotation(new Vector3(0, 70, 0)));
        Assert.Equal(0, zombie.Transform.ChildCount);
        var hand = zombie.Transform.Find(HandPath)!;
        Assert.Null(zombie.Transform.Find("Bip001/Bip001 Head"));
        Assert.NotNull(CreateFigure("Guns/SoundBreaker/SoundBreaker").Transform.Find("Point001/Point002/Dummy001/Rings"));
        Assert.Same(hand, zombie.GetBone("Bip001 R Hand"));
        AdvanceFrames(5);
        var before = hand.Position;
        AdvanceFrames(10);
        Assert.True(Vector3.Distance(before, hand.Position) > 0.05f);
        AssertNear(hand.Position, GetDrawnPosition(zombie, "Bip001 R Hand"));
    }

    [Fact]
    public void Moving_a_bone_moves_the_skin()
    {
        var zombie = CreateFigure("Zombies/policeman", "Zombies/Animation/Walk/Normal.Idle");
        var arm = zombie.GetBone("Bip001 R UpperArm")!;
        AdvanceFrames(5);
        zombie.GetComponent<ClipPlayer>()!.Enabled = false;
        arm.Position = new Vector3(1, 2, 3);
        AdvanceFrames();
        AssertNear(new Vector3(1, 2, 3), GetDrawnPosition(zombie, "Bip001 R UpperArm"));
        AssertNear(zombie.GetBone("Bip001 R Hand")!.Position, GetDrawnPosition(zombie, "Bip001 R Hand"));
    }

    [Fact]
    public void Hidden_parts_are_not_drawn()
    {
        var zombie = CreateFigure("Zombies/policeman");
        var completeRange = Assert.Single(zombie.VisibleRanges.ToArray());
        zombie.Hide("LeftArm");                      // the last part
        zombie.Hide("Body");
        Assert.Equal(2, zombie.VisibleRanges.Length);
        Assert.Equal(0, zombie.VisibleRanges[0].FirstIndex);
        Assert.True(zombie.VisibleRanges.ToArray().Sum(run => run.IndexCount) < completeRange.IndexCount);
        zombie.Show("Body");
        Assert.Single(zombie.VisibleRanges.ToArray());
        Assert.Equal(["LeftArm"], zombie.SceneObject.Copy().GetComponent<Figure>()!.HiddenParts);
    }

    [Fact]
    public void A_severed_limb_starts_in_the_pose_of_its_body()
    {
        var zombie = CreateFigure("Zombies/policeman", "Zombies/Animation/Walk/Normal.Throw");
        AdvanceFrames(30);
        var limb = CreateFigure("Zombies/policeman_HandR");
        limb.CopyPose(zombie);
        AssertNear(GetDrawnPosition(zombie, "Bip001 R Hand"), GetDrawnPosition(limb, "Bip001 R Hand"));
        AdvanceFrames(10);
        Assert.True(Vector3.Distance(GetDrawnPosition(zombie, "Bip001 R Hand"), GetDrawnPosition(limb, "Bip001 R Hand")) > 0.05f);
    }

    [Fact]
    public void Clothes_share_the_pose_of_the_figure_that_wears_them()
    {
        var zombie = CreateFigure("Zombies/policeman", "Zombies/Animation/Walk/Normal.Throw");
        zombie.Transform.Position = new Vector3(1, 0, 0);
        var body = CreateFigure("Zombies/machinist");
        body.PosedBy = zombie;
        AdvanceFrames(30);
        AssertNear(GetDrawnPosition(zombie, "Bip001 R Hand"), GetDrawnPosition(body, "Bip001 R Hand"));
    }

    [Fact]
    public void A_shield_hangs_upright_in_the_hand_and_moves_with_its_own_clips()
    {
        var zombie = CreateFigure("Zombies/policeman", "Zombies/Animation/BringShield/BringShield.Idle");
        var shield = CreateFigure("Prefab/Equipment/Shield/shield_riot", "Zombies/Animation/Shield/Zombie_0001_WalkShield_0001");
        zombie.AttachToBone(shield);
        AdvanceFrames(5);
        Assert.Same(zombie.GetBone("Bip001 R Hand"), shield.Transform.Parent);
        Assert.True(shield.Transform.Up.Y > 0.9f && shield.Transform.Forward.Z > 0.9f);
        var before = shield.BoneRows[0];
        AdvanceFrames(10);
        Assert.NotEqual(before, shield.BoneRows[0]);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_copied_figure_has_its_own_bones_and_their_children()
    {
        var master = CreateFigure("Zombies/policeman");
        new SceneObject("Hat", master.GetBone("Bip001 Head"));
        var copy = master.SceneObject.Copy(new Vector3(5, 0, 0), Quaternion.Identity).GetComponent<Figure>()!;
        var head = copy.GetBone("Bip001 Head")!;
        Assert.Equal("Hat", Assert.Single(head.GetComponentsInChildren<Transform>().Skip(1)).Name);
        Assert.Equal(5, head.Position.X, 0.01f);
    }

    [Fact]
    public void A_clip_without_a_figure_moves_the_object_itself()
    {
        var rig = new SceneObject("Shaken").AddComponent<ClipPlayer>();
        rig.Clips = ["Guns/camera_shakes/Heavy_AnimCamShot"];
        var shaken = rig.SceneObject.Copy();
        shaken.GetComponent<ClipPlayer>()!.Play("Heavy_AnimCamShot");
        AdvanceFrames(5);
        Assert.NotEqual(Quaternion.Identity, shaken.Transform.LocalRotation);
        AssertNoFaults(Log.Errors);
    }

    [Fact]
    public void A_steady_frame_of_a_crowd_allocates_nothing()
    {
        for (int i = 0; i < 10; i++)
        {
            var zombie = CreateFigure("Zombies/policeman", "Zombies/Animation/Walk/Move.MoveRun1");
            zombie.GetBone("Bip001 Head");
            var player = zombie.GetComponent<ClipPlayer>()!;
            player.Add(Resources.Clip("Zombies/Animation/Walk/Normal.Idle")!).Wrap = WrapMode.Loop;
            player.Blend("Normal.Idle", 0.5f, 0.1f);
        }
        Draw(50);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Draw(50);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static void Draw(int frames)
        {
            for (int frame = 0; frame < frames; frame++)
            {
                GameLoop.Frame(Step);
                foreach (var figure in Figure.Active)
                    _ = figure.BoneRows.Length + figure.VisibleRanges.Length;
            }
        }
    }
}
