using Morvane.Engine;

namespace QProject;

/// <summary>The bodies of the zombies that a battle brings are read one kind a step.</summary>
public abstract partial class BattleLoading
{
    static readonly (int Step, string Name, ZombieModel Kind)[] bodies =
    [
        (73, "Homeless", ZombieModel.Homeless), (74, "Spider", ZombieModel.CrawlCeiling), (75, "Rocky", ZombieModel.Rocky),
        (76, "Dog", ZombieModel.Dog), (77, "Machinist", ZombieModel.Machinist), (78, "Venom", ZombieModel.Venom),
        (79, "Policeman", ZombieModel.Policeman), (81, "Boomer", ZombieModel.Boomer), (82, "Desmodus", ZombieModel.Desmodus),
        (83, "Troll", ZombieModel.Troll), (84, "Toad", ZombieModel.Toad), (85, "Butcher", ZombieModel.Butcher),
        (86, "Scientist", ZombieModel.Scientist),
    ];

    void LoadBodies(int step)
    {
        foreach (var (number, name, kind) in bodies)
            if (number == step && (QSystem.instance.Mode.BringsLater(kind) || Gameplay.instance.MaxZombieSpawnInBattle(kind) > 0))
            {
                Caption = "Init Zombie " + name;
                ZombieModelData.instance.InitZombieModel(kind);
            }
        if (step == 87 && EventStatics.EVENT_EQUIP_FOR_ZOMBIE)
            BundleUtil.LoadZombieEventEquipData();
        else if (step == 88 && EventStatics.EVENT_SKIN_FOR_ZOMBIE)
            BundleUtil.LoadZombieSkinData();
        else if (step == 89 && QSystem.instance.Mode is BossChallengeMode)
            BundleUtil.LoadFrankensteinSkinData();
        else if (step == 92)
            Physics.WarmUp();                       // the first body that falls would cost a frame
    }
}
