namespace QProject;

/// <summary>Something that the player gets. <see cref="QSystem.Give(Reward, string, bool)"/> pays it.</summary>
/// <param name="Id">Which one of its kind; 0 where there is only one. Skins: see <see cref="OfSkin"/>.</param>
public readonly record struct Reward(RewardKind Kind, int Id, int Amount)
{
    const int SkinsOfGun = 100;

    public Reward(RewardKind kind, int amount) : this(kind, 0, amount) { }

    /// <summary>A skin, or pieces of it. Skin 0 is the gun itself, which some events give in pieces.</summary>
    public static Reward OfSkin(RewardKind kind, int gunId, int skin, int amount = 1) => new(kind, gunId * SkinsOfGun + skin, amount);

    /// <summary>The gun and the skin that the id stands for.</summary>
    public (int Gun, int Skin) SkinOfGun => (Id / SkinsOfGun, Id % SkinsOfGun);
}
