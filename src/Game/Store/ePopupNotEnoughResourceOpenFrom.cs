namespace QProject;

/// <summary>Where cash ran short, which decides what the player is offered.</summary>
public enum ePopupNotEnoughResourceOpenFrom { Default = -1, UpgradeWeapon = 0 }
