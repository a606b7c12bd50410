namespace QProject;

/// <summary>Where the player ran out of cash, which determines the offer.</summary>
public enum ePopupNotEnoughResourceOpenFrom { Default = -1, UpgradeWeapon = 0 }
