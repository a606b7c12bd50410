namespace QProject;

public class ZombieMachinist : ZombieWalk
{
    public override ZombieModel ZOMBIE_TYPE => ZombieModel.Machinist;
}
