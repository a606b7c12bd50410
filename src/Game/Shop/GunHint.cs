using Morvane.Engine;

namespace QProject;

/// <summary>What is special about a gun, in a word and a sign. Ordinary guns have none.</summary>
public sealed class GunHint : Component
{
    const int Shotgun = 2, AutoAim = 3, GrenadeLauncher = 5;

    public Icon icon;
    public Label text;

    public void Show(ItemConfig gun)
    {
        var hint = Find(gun);
        SceneObject.SetActive(hint != null);
        if (hint is not var (sign, words))
            return;
        icon.IconName = sign;
        text.Text = QUtil.GetString(words);
    }

    static (string Sign, string Words)? Find(ItemConfig gun) => (GunInfos.GUNID)gun.idItem switch
    {
        GunInfos.GUNID.Magnum or GunInfos.GUNID.McMilanCS5 => ("skull", "Goes through several bodies"),
        GunInfos.GUNID.M249 => ("magazine", "Fires long without a pause"),
        GunInfos.GUNID.Minigun => ("reload", "Takes a moment to spin up"),
        GunInfos.GUNID.Laser => ("lightning", "Its lightning jumps on to others"),
        GunInfos.GUNID.FlameThrower => ("rage", "Whom it hits goes on burning"),
        GunInfos.GUNID.SoundBreaker => ("sonic", "Throws whole groups back"),
        GunInfos.GUNID.Crossbow_001 => ("arrow", "May kill with a single bolt"),
        _ => ConfigManager.instance.configUpgradeItem.GetConfigByIdLevel(gun.idItem, 1)?.gunType switch
        {
            Shotgun => ("shell", "Strongest up close"),
            AutoAim => ("target", "Finds its targets by itself"),
            GrenadeLauncher => ("bomb", "Hits all who stand together"),
            _ => null,
        },
    };
}
