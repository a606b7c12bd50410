namespace QProject;

/// <summary>The reels of the gift machine.</summary>
public enum TGItemPanel { TimingGiftCash = 0, TimingGiftGold = 1, TimingGiftConsumable = 2, Count = 3 }
