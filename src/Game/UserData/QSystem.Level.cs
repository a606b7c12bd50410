using Morvane.Engine;

namespace QProject;

public sealed partial class QSystem
{
    // Players with an older balance version get the same cash for a headshot at every rank.
    const int OldestVersionWithHeadShotTable = 8;
    const ushort OldHeadShotGold = 10;

    /// <summary>Cash for each headshot at the player's rank.</summary>
    public ushort headShotPlusGold => userData.newUserVersion < OldestVersionWithHeadShotTable
        ? OldHeadShotGold
        : Tables.configMoneyHeadShot.GetGoldAtCombo(level);

    /// <summary>Whether the world map was shown, so that the challenge mode can be unlocked on it.</summary>
    public bool isReadyToHandleChallengeMode;

    /// <summary>
    /// The player's rank. While playing, a new rank grants what it unlocks. While the game starts, it is only stored.
    /// </summary>
    public int level
    {
        get => userData.level;
        set
        {
            userData.level = value;
            if (gameCurState < GameState.GAME_STATE_LOADING_MAP || gameCurState == GameState.GAME_STATE_DOWNLOAD_CDN)
                return;
            AddArmor();
            AutoUnlockInventory();
            if (isReadyToHandleChallengeMode)
                ChallengeModeActiveHandler();
            Raise(LevelChange);
            Trace.Event("level", $"level={value}");
        }
    }

    /// <summary>Gives the first armour to a player who has none and whose rank is high enough.</summary>
    public void AddArmor()
    {
        if (userData.armor.Count > 0 || level < DataPlayerDefault.Default_LevelGetArmor)
            return;
        var records = Tables.configPlayerArmor.GetAllConfigRecord();
        if (records.Count == 0)
            return;
        var first = records[0];
        userData.armor[first.ID] = new InfoArmor { level = 1, durability = first.GetTotalArmor(1) };
        userData.curArmor = first.ID;
        Raise(ArmorItemChange);
    }

    /// <summary>
    /// Adds the guns that this rank unlocks, and that the player does not own, to the list for the pop-up of the new rank.
    /// </summary>
    public void AutoUnlockInventory()
    {
        if (level <= 1)
            return;
        foreach (var gun in Tables.configItem.GetAllConfig())
            if (gun.levelUnlock == level && !CheckHaveGun(gun.idItem))
                UnlockItemUI.listIDGun.Add(gun.idItem);
    }

    public void ChallengeModeActiveHandler()
    {
        if (level != QDefine.LEVEL_UNLOCK_CHALLENGE_MODE || userData.challengeMode_playableCounter != -1)
            return;
        userData.challengeMode_playableCounter = DataPlayerDefault.CHALLENGEMODE_FREEPLAY_TOTAL;
        userData.challengeMode_timeRechargeMarker = Clock.LocalNow.Ticks;
        isGameResourceChanged = true;
    }
}
