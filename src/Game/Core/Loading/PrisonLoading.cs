namespace QProject;

public sealed class PrisonLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.Prison, "Load Prison")
{
    protected override (int, string?, Action?)[] Steps =>
        [.. base.Steps, (94, "TrollRoute Init", static () => TrollRouteManager.instance.Init())];
}
