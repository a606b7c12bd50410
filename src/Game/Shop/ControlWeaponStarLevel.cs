using Morvane.Engine;

namespace QProject;

/// <summary>
/// Shows the level of a gun: up to three stars, above that one star and a number. Can also show the gun's picture and name.
/// </summary>
public sealed class ControlWeaponStarLevel : Component
{
    const int MaxStars = 3;

    public Sprite? Image_;
    public Label? Name_;
    public Pips Stars;
    public Label NumOfStar;

    /// <param name="skinindex">0 is the gun's default look.</param>
    public void SetWeapon(int gunid, int level, int skinindex)
    {
        if (Tables.configItem.GetConfigByID(gunid) is { } gun)
        {
            Image_.OrNull()?.SpriteName = GunSkinManager.instance.GetSpriteName(gunid, skinindex);
            Name_.OrNull()?.Text = QUtil.GetString(gun.idName);
        }
        ShowLevel(level);
    }

    public void ShowLevel(int level)
    {
        bool isCounted = level > MaxStars;
        (Stars.Total, Stars.Lit) = isCounted ? (1, 1) : (MaxStars, level);
        NumOfStar.Text = isCounted ? $"X{level}" : "";
    }
}
