namespace QProject;

public sealed class PrisonLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.Prison, "Load Prison")
{
    public override void Update(int step)
    {
        base.Update(step);
        if (step != 94)
            return;
        Caption = "TrollRoute Init";
        TrollRouteManager.instance.Init();
    }
}
