using System.Globalization;
using Morvane.Engine;

namespace QProject;

/// <summary>
/// What battles pay. It is saved as a promise before the player sees any of it: a game that ends between the last shot and the
/// payment pays at its next start.
/// </summary>
public sealed partial class QSystem
{
    const string PromiseKey = "promisedReward";

    /// <summary>Percent of the money won in a battle that a defeat leaves.</summary>
    public float percentLoseReward = 30;

    /// <summary>Notes what a battle has won, and the mission that it has settled, and saves it with the record.</summary>
    /// <param name="settled">The mission that leaves the map; null when it stays.</param>
    public void PromiseReward(IEnumerable<ConfigLuckyMissionGiftRecord> rewards, MisssionInfo? settled)
    {
        string mission = settled is { } won ? $"{won.idPosition}:{won.battleInfoID}" : "";
        string amounts = string.Concat(rewards.Select(reward =>
            string.Create(CultureInfo.InvariantCulture, $";{(int)reward.typeGift}:{reward.value}:{reward.number}")));
        Preferences.SetText(PromiseKey, mission + amounts);
        SaveGameLocal();
    }

    /// <summary>The promised reward is being paid: the next save has the one and no longer the other.</summary>
    public static void ForgetPromise() => Preferences.Delete(PromiseKey);

    /// <summary>Pays what an earlier run of the game still owes.</summary>
    public void KeepPromise()
    {
        string promise = Preferences.GetText(PromiseKey);
        if (promise == "")
            return;
        ForgetPromise();
        string[] parts = promise.Split(';');
        if (ReadNumbers(parts[0]) is [var position, var battle] && userData.dicMission.TryGetValue(position, out var mission) && mission.battleInfoID == battle)
            RemoveMission(position);
        foreach (string part in parts.Skip(1))
            if (ReadNumbers(part) is [var kind, var value, var number])
                GrantReward(new ConfigLuckyMissionGiftRecord { typeGift = (eTypeLuckyGift)kind, value = (byte)value, number = number });
        SaveGameLocal();
    }

    static int[] ReadNumbers(string text) =>
        [.. text.Split(':').Select(number => int.TryParse(number, CultureInfo.InvariantCulture, out int read) ? read : 0)];

    /// <summary>What a battle pays of a reward: a defeat takes most of the money, and leaves the rest.</summary>
    public int PaidAmount(ConfigLuckyMissionGiftRecord reward, bool isWon) =>
        isWon || reward.typeGift is not (eTypeLuckyGift.GameMoney or eTypeLuckyGift.PayMoney)
            ? reward.number
            : (int)(reward.number * (percentLoseReward / 100));

    /// <summary>Gives a reward without a rising label: the result shows it.</summary>
    public void GrantReward(ConfigLuckyMissionGiftRecord reward)
    {
        int number = reward.number;
        switch (reward.typeGift)
        {
            case eTypeLuckyGift.GameMoney:
                AddGameMoneyInvi(number);
                break;
            case eTypeLuckyGift.PayMoney:
                AddPayMoneyInvi(number);
                break;
            case eTypeLuckyGift.Consumable when reward.value == 0:
                UpdateGrenades(number, true);
                break;
            case eTypeLuckyGift.Consumable when reward.value == 1:
                UpdateAidKit(number, true);
                break;
            case eTypeLuckyGift.Boost:
                GrantBoost(reward.value, number);
                break;
            case eTypeLuckyGift.Event:
                AddLazyEventTokens(number, true);
                break;
            case eTypeLuckyGift.Piece:
                GrantPieces(number);
                break;
            case eTypeLuckyGift.FrankScore:
                userData.lazyEventFrankensteinScore += number;
                break;
            case eTypeLuckyGift.SpecialWeaponEventScore:
                AddMonkeyEventTokensFromBattle(number, EventGunTrial.Form);
                break;
        }
        isGameResourceChanged = true;
        Trace.Event("reward", $"kind={reward.typeGift} value={reward.value} number={number}");
    }

    /// <param name="kind">The number that rewards have for it, which is not that of the boost.</param>
    void GrantBoost(int kind, int number)
    {
        switch (kind)
        {
            case 0: AddBoostItems(BoostItems.IncreaseDamage50, number, true); break;
            case 1: AddBoostItems(BoostItems.DoubleFatalRate, number, true); break;
            case 2: AddBoostItems(BoostItems.IncreaseFireSpeed30, number, true); break;
            case 3: AddBoostItemTrial(BoostItems.NeverReload, number); break;
            case 4: AddBoostItemTrial(BoostItems.NoLimitBullet, number); break;
        }
    }

    /// <summary>Pieces of the skin that the challenge was fought for.</summary>
    void GrantPieces(int number)
    {
        if (ConfigManager.instance.configItem.GetConfigByID(GetCurChallenge()?.gunid ?? 0) is not { } gun
            || currentSkinRecord is not { } skin || skin.picName != gun.picName)
            return;
        ControlResult.gunpiece += number;
        if (!userData.gunSkinData.TryGetValue(gun.picName, out var owned))
            userData.gunSkinData[gun.picName] = owned = new SkinData(gun.idItem);
        owned.AddPart(skin.index, number);
    }
}
