using Morvane.Engine;

namespace QProject;

/// <summary>What the battle screen shows of the player and of the battle.</summary>
public sealed partial class MainUIEvent
{
    const float LowHealth = 0.3f;

    public MyProgressBar? HP_Bar, armorBar, missionProgress;

    /// <summary>Bullets in the clip and in the stock.</summary>
    public Label? bulletNum;

    void UpdateBars()
    {
        if (Player is not { } player)
            return;
        armorBar.OrNull()?.value = player.armor.OrNull() is { totalArmor: > 0 } armor ? (float)armor.currentArmor / armor.totalArmor : 0;
        if (Battle.totalZombie > 0)
            missionProgress.OrNull()?.value = (float)Battle.currentZombieDestroyed / Battle.totalZombie;
        if (player.isChangeHP)
        {
            player.isChangeHP = false;
            float share = player.maxHP > 0 ? (float)player.curHP / player.maxHP : 0;
            HP_Bar.OrNull()?.value = share;
            Battle.isPlayerLowHP = share <= LowHealth;
        }
        if (player.gun.OrNull() is { isChangeBulletNum: true } gun)
        {
            gun.isChangeBulletNum = false;
            bulletNum.OrNull()?.Text = $"{gun.curBullet}/{Game.GetCurBulletGun(gun.gunID)}";
        }
    }
}
