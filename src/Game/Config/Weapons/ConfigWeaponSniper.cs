namespace QProject;

/// <summary>The guns of the sniper missions.</summary>
public sealed class ConfigWeaponSniper() : WeaponTable<ItemConfigSniper>("ConfigItemSniper");
