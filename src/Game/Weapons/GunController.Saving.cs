namespace QProject;

public sealed partial class GunController
{
    /// <summary>
    /// The player's bullets as if the battle ended now: including those in the magazines, without lent ones. The record is
    /// saved this way, so that a game that is closed during a battle loses none.
    /// </summary>
    public Dictionary<int, int> BulletsAfterBattle(Dictionary<int, int> reserve)
    {
        var bullets = new Dictionary<int, int>(reserve);
        foreach (var (gun, magazine) in BulletsFromReserve)
            bullets[gun] = bullets.GetValueOrDefault(gun) + magazine;
        if (Game.Mode.LendsBullets && !isEndBattle)
            bullets[gunID] = BuyArrowUI.tempUserBullet + BuyArrowUI.tempCurBullet;
        return bullets;
    }
}
