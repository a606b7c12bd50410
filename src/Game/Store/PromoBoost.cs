namespace QProject;

/// <param name="type">A <see cref="BoostItems"/>.</param>
public readonly record struct PromoBoost(int type, int amount);
