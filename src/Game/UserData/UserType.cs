namespace QProject;

/// <summary>Whether the player has ever paid.</summary>
public enum UserType { USER_TYPE_FREE = 0, USER_TYPE_PAY = 1 }
