namespace QProject;

/// <summary>A reward for the player. <see cref="QSystem.Grant(Reward, string, bool)"/> pays it.</summary>
/// <param name="Id">Id within the kind; 0 if there is only one. For skins see <see cref="OfSkin"/>.</param>
public readonly record struct Reward(RewardKind Kind, int Id, int Amount)
{
    const int SkinsPerGun = 100;

    public Reward(RewardKind kind, int amount) : this(kind, 0, amount) { }

    /// <summary>
    /// Returns a reward with a skin, or with pieces of it. Skin 0 is the gun itself, which some events pay in pieces.
    /// </summary>
    public static Reward OfSkin(RewardKind kind, int gunId, int skin, int amount = 1) => new(kind, gunId * SkinsPerGun + skin, amount);

    /// <summary>The gun and the skin that the id contains.</summary>
    public (int Gun, int Skin) SkinOfGun => (Id / SkinsPerGun, Id % SkinsPerGun);
}
