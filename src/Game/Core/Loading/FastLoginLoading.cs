namespace QProject;

/// <summary>
/// Loads a place directly from the start, without a battle, but with the models of all zombies that may appear there.
/// </summary>
public sealed class FastLoginLoading(LoadingManager manager) : Loading(manager)
{
    protected override (int, string?, Action?)[] Steps =>
    [
        (2, null, static () => Tables.Init()),
        .. new[]
        {
            (4, ZombieModel.Homeless), (6, ZombieModel.CrawlCeiling), (7, ZombieModel.Desmodus), (8, ZombieModel.Rocky), (9, ZombieModel.Dog),
            (10, ZombieModel.Machinist), (12, ZombieModel.Venom), (13, ZombieModel.Policeman), (14, ZombieModel.Boomer), (15, ZombieModel.Toad),
        }.Select(static body => ((int, string?, Action?))(body.Item1, null, () => ZombieModelData.instance.InitZombieModel(body.Item2))),
        (20, null, static () => (Game.animLoader ??= new AnimationLoader()).LoadAll()),
        (90, null, static () => LoadScene(FastLogin.instance.BattleScene)),
        (91, null, static () => FastColliderWallGroup.instance.InitMe()),
        (91, null, static () => HoleManager.instance.Init()),
        (91, null, static () => CrawlRouteManager.instance.Init()),
        (91, null, static () => CutSceneManager.instance.Init()),
        (92, null, static () => FlyRouteManager.instance.Init()),
        (96, null, static () => ZombiePartModelData.instance.InitPoliceman()),
        (97, null, static () => ZombiePartModelData.instance.InitHomeless()),
        (98, null, static () => ZombiePartModelData.instance.InitMachinist()),
        (99, null, static () => Game.SwitchState(GameState.GAME_STATE_ACTION_PHRASE)),
    ];
}
