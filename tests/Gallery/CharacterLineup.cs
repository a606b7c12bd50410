using System.Numerics;
using Morvane.Engine;

namespace Morvane.Gallery;

/// <summary>
/// All characters that can stand in front of the player, small ones first: at the hospital, or in the given place.
/// </summary>
public sealed class CharacterLineup : Exhibit
{
    static readonly (float Distance, float Spacing, (string Model, string Clip)[] Row)[] rows =
    [
        (4.2f, 1.1f, [("dog", "Idle"), ("toad", "Idle"), ("ceiling_crawler", "CrawlCeiling/CrawlCeiling.Idle"), ("bat", "Idle")]),
        (6.5f, 1, [("common_plaid", Idle), ("common_office", Idle), ("common_nurse", Idle), ("common_groom", Idle), ("common_patient", Idle),
            ("common_heavy", Idle), ("policeman", Idle), ("machinist", Idle)]),
        (9.5f, 1.8f, [("scientist", Idle), ("venom_spitter", Idle), ("boomer", "Idle"), ("People/Cook", "People/Hide"), ("People/Doctor", "People/Hide")]),
        (14, 4.5f, [("rocky", "Idle"), ("troll", "Idle"), ("butcher", "Idle")]),
    ];

    const string Idle = "Walk/Normal.Idle";

    public override int Frames => 20;

    protected override void Build()
    {
        var camera = Battle.Open(Choice.Length > 0 ? Choice : "hospital").Transform;
        var forward = Vector3.Normalize(camera.Forward with { Y = 0 });
        var right = new Vector3(forward.Z, 0, -forward.X);
        float floor = Physics.Raycast(camera.Position, -Vector3.UnitY, out var ground, 5) ? ground.Point.Y : 0;
        foreach (var (distance, spacing, row) in rows)
            for (int i = 0; i < row.Length; i++)
            {
                var position = camera.Position + forward * distance + right * spacing * (i - (row.Length - 1) / 2f);
                Battle.Add(new Battle.Zombie(row[i].Model, row[i].Clip, position.X, position.Z, i * 0.3f) { Y = floor }, camera.Position);
            }
    }
}
