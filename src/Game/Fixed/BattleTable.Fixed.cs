using Morvane.Engine;

namespace QProject;

public abstract partial class BattleTable
{
    /// <summary>Returns a random battle for the player's level at a free place; 0 if there is none.</summary>
    public int GetRandomIDEasy(int level, out int idPos, List<int> listCurPos) => Draw(level, 1, out idPos, listCurPos);

    public int GetRandomIDMedium(int level, out int idPos, List<int> listCurPos) => Draw(level, 2, out idPos, listCurPos);

    public int GetRandomIDHard(int level, out int idPos, List<int> listCurPos) => Draw(level, 3, out idPos, listCurPos);

    public int GetRandomIDBonus(int level, out int idPos, List<int> listCurPos) => Draw(level, 0, out idPos, listCurPos);

    /// <param name="tier">0 for a bonus battle of any difficulty.</param>
    int Draw(int level, int tier, out int idPos, List<int> taken)
    {
        int band = Math.Min(level, maxDifficuleByLevel);
        var fitting = records.FindAll(battle => battle.difficultByLevel == band
            && (tier == 0 ? battle.biasReward != 1 : battle.biasReward == 1 && battle.difficultInfo == tier)
            && !taken.Contains(battle.idPosition));
        if (fitting.Count == 0)
        {
            idPos = 0;
            Log.Error($"{errorPrefix} : level {level} difficult {tier}");
            return 0;
        }
        var battle = fitting[QSystem.random.Next(0, fitting.Count)];
        idPos = battle.idPosition;
        return battle.battleInfoID;
    }
}
