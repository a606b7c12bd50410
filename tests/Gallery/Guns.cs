using System.Globalization;
using System.Numerics;
using Morvane.Engine;
using Morvane.Range;
using QProject;

namespace Morvane.Gallery;

/// <summary>
/// A gun before a few of the dead: it is raised, fired, reloaded, put away for a grenade, then for the next gun.
/// <c>Guns:Minigun</c> shows another than the first, <c>Guns:Magnum/6</c> one in its sixth skin, with gloves to match.
/// </summary>
public sealed class Guns : Exhibit
{
    /// <summary>Frames at which the trigger is pulled and let go, and at which the rest begins.</summary>
    const int Pull = 80, LetGo = 110, Reload = 170, Grenade = 390, Change = 570;

    FiringRange range = null!;
    int frame, bulletsAtStart;

    /// <summary>The muzzle flashes.</summary>
    public override int Frames => Pull + 1;

    protected override void Build()
    {
        new SceneObject("System").AddComponent<QSystem>().InitDataPlayerDefault();
        var eye = Battle.Open("city_corner");
        var (place, yaw) = (eye.Transform.Position, eye.Transform.EulerAngles.Y);
        eye.SceneObject.DestroyNow();
        var surface = SceneObject.Find("Solid")!;
        surface.Layer = (int)QLayer.Ground;
        surface.AddComponent<ControlEffectObject>();
        string[] asked = Choice.Split('/');
        int gun = GunCalled(asked[0]);
        if (asked.Length > 1)
            Dress(gun, int.Parse(asked[1], CultureInfo.InvariantCulture));
        QSystem.instance.grenadesCount = 5;
        range = new FiringRange(place, yaw, gun, gun == 1 ? 2 : 1);
        foreach (var (x, z) in ((float, float)[])[(-1.9f, 4.6f), (-0.3f, 6.2f), (-3.9f, 7.4f), (1.6f, 8), (3.2f, 9.5f)])
            range.Add(new Vector3(x, 0, z));
        bulletsAtStart = range.Gun.curBullet;
    }

    static int GunCalled(string name)
    {
        foreach (var row in ConfigManager.instance.configWeaponAnim.records)
            if (row.modelName.EndsWith("/" + name, StringComparison.OrdinalIgnoreCase))
                return row.id;
        return (int)GunInfos.GUNID.AK47;
    }

    static void Dress(int gun, int skin)
    {
        var player = QSystem.instance.userData;
        player.gunSkinData[ConfigManager.instance.configItem.GetPicNameFromID(gun)!] = new SkinData(gun) { CurrentIndex = skin };
        player.curHandSkin = skin;
    }

    protected override void OnFrame()
    {
        switch (++frame)
        {
            case Pull: range.Screen.OnFireBtnPressEvent(true); break;
            case LetGo: range.Screen.OnFireBtnPressEvent(false); break;
            case Reload: range.Gun.DoReload(); break;
            case Grenade: range.Player.ThrowGrenades(null); break;
            case Change: range.Gun.ChangeGun(); break;
        }
    }

    public override void Check() => Expect(range.Gun.curBullet < bulletsAtStart);
}
