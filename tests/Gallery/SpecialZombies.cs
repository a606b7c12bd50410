using System.Numerics;
using Morvane.Engine;
using Morvane.Yard;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// One of the special kinds of zombies performs its actions, and is captured at its best moment: <c>SpecialZombies:dog</c>,
/// <c>SpecialZombies:troll</c>. The names are the keys of <see cref="shows"/>.
/// </summary>
public sealed class SpecialZombies : Exhibit
{
    /// <param name="Place">The battle place in which it appears.</param>
    /// <param name="CaptureFrame">The frame to capture.</param>
    /// <param name="Spawn">Spawns it.</param>
    /// <param name="OnFrame">Called every frame, for example to shoot at it.</param>
    sealed record Show(string Place, int CaptureFrame, Func<SpecialZombies, ZombieBase> Spawn, Action<SpecialZombies>? OnFrame = null);

    static readonly Dictionary<string, Show> shows = new()
    {
        ["dog"] = new("hospital", 132, show => show.SpawnWalking<ZombieDog>(ZombieModel.Dog, 13000, 7, 2.8f)),
        ["bat"] = new("prison", 400, show => show.yard.Spawn<ZombieDesmodus>(ZombieModel.Desmodus, 15000, default, speed: 5, prepare: bat => bat.SetRoute(1))),
        ["toad"] = new("bridge", 105, show => show.SpawnWalking<ZombieToad>(ZombieModel.Toad, 20000, 6, 1.8f)),
        ["boomer"] = new("bridge", 260, show => show.SpawnWalking<ZombieBoomer>(ZombieModel.Boomer, 18000, 5, 0.6f),
            show => show.ShootAt(150, ZombiePart.BodyBelow, 500)),
        ["venom"] = new("hospital", 110, show => show.SpawnWalking<ZombieVenom>(ZombieModel.Venom, 16000, 4.6f, 0.9f)),
        ["scientist"] = new("biolab", 250, show => show.SpawnWalking<ZombieScientist>(ZombieModel.Scientist, 22000, 9, 0.8f)),
        ["crawler"] = new("prison", 420,
            show => show.yard.Spawn<ZombieCrawlCeiling>(ZombieModel.CrawlCeiling, 6000, default, speed: 2.6f, prepare: crawler => crawler.SetRoute(1))),
        ["rocky"] = new("city_corner", 510, show => show.SpawnWalking<ZombieBoss1>(ZombieModel.Rocky, 9010, 14, 1)),
        ["butcher"] = new("city_corner", 60, show => show.yard.Spawn<ZombieBossButcher>(ZombieModel.Butcher, 21070, new Vector3(0, 0, 9), 180, speed: 4.5f,
            prepare: butcher => butcher.CurTargetIndex = 2)),
        ["troll"] = new("prison", 1500, show => show.yard.Spawn<ZombieTroll>(ZombieModel.Troll, 19030, default, speed: 1)),
    };

    ZombieYard yard = null!;
    ZombieBase beast = null!;
    int frame;

    static string ChosenName => Choice == "" ? "dog" : Choice;

    static Show Chosen => shows.TryGetValue(ChosenName, out var show)
        ? show
        : throw new ArgumentException($"Show one of these: {string.Join(", ", shows.Keys)}");

    public override int Frames => Chosen.CaptureFrame;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        var camera = Battle.Open(Chosen.Place);
        Battle.AddGrid(Chosen.Place);
        yard = new ZombieYard(camera.Transform.Position);
        Battle.AddRoutes();
        beast = Chosen.Spawn(this);
    }

    /// <summary>Spawns a zombie that walks straight towards the player from this distance in metres.</summary>
    T SpawnWalking<T>(ZombieModel kind, int id, float distance, float speed) where T : ZombieBase
    {
        var camera = Camera.Main!.Transform;
        return yard.Spawn<T>(kind, id, (camera.Position + camera.Forward * distance) with { Y = 0 }, camera.EulerAngles.Y + 180, speed: speed);
    }

    void ShootAt(int shotFrame, ZombiePart part, int damage)
    {
        if (frame != shotFrame)
            return;
        yard.EquipGun(GunInfos.GUNID.AK47);
        yard.Shoot(beast, part, damage);
    }

    protected override void OnFrame()
    {
        frame++;
        ZombieEffect.instance.Update();
        yard.Player.curHP = yard.Player.maxHP;
        Chosen.OnFrame?.Invoke(this);
    }

    public override void Check() => Expect(beast.IsInitialized() || beast.isDespawned);
}
