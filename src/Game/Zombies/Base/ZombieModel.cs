namespace QProject;

/// <summary>The kinds of zombies. Those without a class of their own are never spawned.</summary>
public enum ZombieModel
{
    None = 0, Homeless = 1, FatDaddy = 2, FatMommy = 3, Thief = 4, Plumber = 5, CrawlCeiling = 6, FlyHead = 7,
    Nurse = 8, Rocky = 9, Devil = 10, HomelessJump = 11, HomelessFastAppear = 12, Dog = 13, Machinist = 14,
    Desmodus = 15, Venom = 16, Policeman = 17, Boomer = 18, Troll = 19, Toad = 20, Butcher = 21, Scientist = 22,
    Count,
}
