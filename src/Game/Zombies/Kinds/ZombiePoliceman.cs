namespace QProject;

/// <summary>A zombie that is wider than others, which step aside for it.</summary>
public class ZombiePoliceman : ZombieWalk
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Policeman;

    public override float AGENT_RADIUS => 0.5f;

    public override int AGENT_PRIORITY => 30;
}
