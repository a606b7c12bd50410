namespace QProject;

public sealed class HospitalLoading(LoadingManager manager)
    : BattleLoading(manager, SceneID.Hospital, "Load Hospital");
