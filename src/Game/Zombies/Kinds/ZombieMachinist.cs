namespace QProject;

public sealed class ZombieMachinist : ZombieWalk
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Machinist;
}
