using Morvane.Engine;

namespace QProject;

// Skins with special materials, projectiles or effects, by the picture names of their guns.
// An event may replace all of these tables.
public static partial class EventStatics
{
    sealed class SkinEffects
    {
        /// <summary>Maps the name of an asset to the skin whose bundle contains it, such as "MGL_2".</summary>
        public readonly Dictionary<string, string> Bundles = [];

        public Dictionary<string, List<int>> Materials = [], Flames = [], Trails = [], Cubes = [], Cifi = [], Rings = [];
        public Dictionary<string, string[]> Lightning = [];

        public Dictionary<string, string[]> GunEffects = new()
        {
            ["MGL"] = ["", "Guns/MGL/Skins/BodyEffects/EF_Noel_MGL"],
            ["AC12"] = ["", "Guns/AS50/Skins/BodyEffects/EF_AS50_Halloween"],
            ["Sound Breaker"] = ["", "Guns/SoundBreaker/Skins/BodyEffects/EF_Noel_SoundBreaker"],
        };

        public Dictionary<string, string[]> ShotEffects = new()
        {
            ["MGL"] = ["", "", "Effects/EF_Bullet_MGL_Skin_2"],
            ["Sound Breaker"] = ["", "", "Effects/EF_Bullet_SoundBreaker_Skin_2"],
        };
    }

    static readonly PerRun<SkinEffects> skinEffects = new(() => new SkinEffects());

    /// <summary>Maps the name of an asset to the skin whose bundle contains it.</summary>
    public static IReadOnlyDictionary<string, string> skinEffectDataInfo => skinEffects.Value.Bundles;

    // Numbers of skins whose assets come with the event: materials, projectiles, homing trails, the small cube, the object
    // on the gun, and the rings of the sound gun.
    public static Dictionary<string, List<int>> MaterialPathInfo => skinEffects.Value.Materials;
    public static Dictionary<string, List<int>> FlameBulletInfo => skinEffects.Value.Flames;
    public static Dictionary<string, List<int>> TrailBulletInfo => skinEffects.Value.Trails;
    public static Dictionary<string, List<int>> CubeBulletInfo => skinEffects.Value.Cubes;
    public static Dictionary<string, List<int>> CifiEffectInfo => skinEffects.Value.Cifi;
    public static Dictionary<string, List<int>> RingMaterialInfo => skinEffects.Value.Rings;

    // One asset per skin number, empty for none: the effect on the gun, the effect of each shot, and the sound
    // gun's lightning, whose colour follows a ";".
    public static Dictionary<string, string[]> BodyEffectInfo => skinEffects.Value.GunEffects;
    public static Dictionary<string, string[]> BulletEffectInfo => skinEffects.Value.ShotEffects;
    public static Dictionary<string, string[]> SoundBreakerLightInfo => skinEffects.Value.Lightning;
}
