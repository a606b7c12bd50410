namespace QProject;

/// <summary>Selects the moment of a battle that is most worth a screenshot.</summary>
public sealed class CaptureTrigger
{
    public enum BoostType { Grenade = 0, Barel = 1, Freeze = 2, Aid = 3 }

    public const int lastZombie = 1;
    public const int mulKill = 10, oneShot34HeadShot = 10, barel34Zombie = 10, freeze34Zombie = 10;
    public const int oneShot57HeadShot = 20, barel57Zombie = 20, freeze57Zombie = 20, useGrenade = 20, useAid = 20, megaKill = 20;
    public const int barel8Zombie = 30, freeze8Zombie = 30, oneShot8HeadShot = 30;
    public const int killBoss = 40;

    public int captureScore;
    public string captureName = "";

    public void Init() => captureScore = 0;

    /// <summary>Replaces the selected moment if the new one has a higher score. Returns whether it does.</summary>
    public bool CheckCapture(int id, string name)
    {
        if (captureScore >= id)
            return false;
        (captureScore, captureName) = (id, name);
        return true;
    }
}
