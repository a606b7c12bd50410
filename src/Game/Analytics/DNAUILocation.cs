namespace QProject;

/// <summary>The screen with the control.</summary>
public enum DNAUILocation { NONE = 0, WORLDMAP = 1, SHOP_WEAPON = 2, STORE_ITEMS = 3, SETTING = 4, LEADERBOARD = 5 }
