namespace QProject;

public sealed partial class GunController
{
    /// <summary>
    /// The player's bullets as the battle would leave them now: with those in the magazines, and without lent ones. The record is
    /// saved like that, so that a game which ends in a battle loses none.
    /// </summary>
    public Dictionary<int, int> BulletsAfterBattle(Dictionary<int, int> stock)
    {
        var bullets = new Dictionary<int, int>(stock);
        foreach (var (gun, magazine) in BulletsOfStock)
            bullets[gun] = bullets.GetValueOrDefault(gun) + magazine;
        if (Game.Mode.LendsBullets && !isEndBattle)
            bullets[gunID] = BuyArrowUI.tempUserBullet + BuyArrowUI.tempCurBullet;
        return bullets;
    }
}
