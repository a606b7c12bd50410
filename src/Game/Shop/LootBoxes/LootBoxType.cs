namespace QProject;

public enum LootBoxType { Free = 1, Silver = 2, Gold = 3, Platinum = 4 }
