namespace Morvane.Gallery;

/// <summary>A horde in front of the hospital: every human kind, hats, a shield, severed limbs, shadows and fog.</summary>
public sealed class BattleCrowd : Exhibit
{
    static readonly Battle.Zombie[] zombies =
    [
        new("common_plaid", "Walk/Move.MoveWalk3", -0.75f, 4.3f, 0.5f) { HiddenParts = ["LeftArm"] },
        new("policeman", "Walk/Move.MoveWalk2", -2.9f, 9, 0.3f),
        new("common_office", "Walk/Move.MoveWalk1", 3.3f, 8.6f, 0.7f) { Equipment = ["Hat/hat_cone"] },
        new("common_heavy", "Walk/Move.MoveWalkFast2", -5, 11.6f, 0.2f),
        new("machinist", "Walk/Move.MoveWalkFast1", 5.2f, 12, 0.4f) { Equipment = ["Hat/hat_helmet"] },
        new("policeman", "BringShield/BringShield.Move", -1.3f, 11) { Equipment = ["Shield/shield_riot"] },
        new("scientist", "Scientist/Move.MoveWalk1", 0.2f, 13, 0.2f),
        new("venom_spitter", "Walk/Move.MoveWalk1", -3.6f, 16, 0.9f),
        new("common_office", "Crawl/Crawl.Move", -2.5f, 4.7f) { HiddenParts = ["RightLeg"] },
        new("dog", "Move", 2.2f, 6, 0.1f),
    ];

    public override int Frames => 20;

    protected override void Build()
    {
        var camera = Battle.Open("hospital");
        foreach (var zombie in zombies)
            Battle.Add(zombie, camera.Transform.Position);
    }
}
