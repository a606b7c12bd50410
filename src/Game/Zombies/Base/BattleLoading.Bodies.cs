using Morvane.Engine;

namespace QProject;

/// <summary>The bodies of the zombies that a battle brings are read one kind a step.</summary>
public abstract partial class BattleLoading
{
    /// <summary>The modes that want a kind though their first waves may not have it.</summary>
    const int None = 0, InEndless = 1, InAR = 2, InBoth = 3;

    static readonly (int Step, string Name, ZombieModel Kind, int AlsoIn)[] bodies =
    [
        (73, "Homeless", ZombieModel.Homeless, InEndless), (74, "Spider", ZombieModel.CrawlCeiling, None), (75, "Rocky", ZombieModel.Rocky, None),
        (76, "Dog", ZombieModel.Dog, InBoth), (77, "Machinist", ZombieModel.Machinist, InBoth), (78, "Venom", ZombieModel.Venom, InBoth),
        (79, "Policeman", ZombieModel.Policeman, InBoth), (81, "Boomer", ZombieModel.Boomer, InBoth), (82, "Desmodus", ZombieModel.Desmodus, InBoth),
        (83, "Troll", ZombieModel.Troll, None), (84, "Toad", ZombieModel.Toad, InBoth), (85, "Butcher", ZombieModel.Butcher, None),
        (86, "Scientist", ZombieModel.Scientist, None),
    ];

    void LoadBodies(int step)
    {
        int mode = QSystem.instance.missiontype switch { MissionType.Endless => InEndless, MissionType.AR => InAR, _ => None };
        foreach (var (number, name, kind, alsoIn) in bodies)
            if (number == step && ((alsoIn & mode) != 0 || Gameplay.instance.MaxZombieSpawnInBattle(kind) > 0))
            {
                Caption = "Init Zombie " + name;
                ZombieModelData.instance.InitZombieModel(kind);
            }
        if (step == 87 && EventStatics.EVENT_EQUIP_FOR_ZOMBIE)
            BundleUtil.LoadZombieEventEquipData();
        else if (step == 88 && EventStatics.EVENT_SKIN_FOR_ZOMBIE)
            BundleUtil.LoadZombieSkinData();
        else if (step == 89 && QSystem.instance.missiontype == MissionType.Frankenstein)
            BundleUtil.LoadFrankensteinSkinData();
        else if (step == 92)
            Physics.WarmUp();                       // the first body that falls would cost a frame
    }
}
