using System.Numerics;
using Morvane.Engine;

namespace QProject;

// Goals other than clearing the field, and the victims that have to be protected.
public sealed partial class Gameplay
{
    [Runtime] public ChallengeChecker? challengeChecker;
    [Runtime] public Victim[] victims = [];

    const string VictimFolder = "Prefab/Battle/People/";

    public ChallengeChecker? GetCurChallenge() => challengeChecker;

    /// <param name="challengeid">
    /// 0 for the goal of the selected challenge. Without a row in the table the goal is to clear the field.
    /// </param>
    public void SetupChallengeChecker(int challengeid)
    {
        challengeChecker = new ChallengeChecker();
        if (challengeid == 0)
            challengeid = Game.GetCurChallenge()?.challengeid ?? 0;
        if (Tables.configChallengeMission.GetConfigByID(challengeid) is { } challenge)
            challengeChecker.Init(challenge);
    }

    void UpdateChallengeObjective()
    {
        if (challengeChecker is not { challengeType: ChallengeType.Survive, SurviveTime: > 0 } goal || HasEnded || Game.player.OrNull()?.isDead() == true)
            return;
        double before = Math.Ceiling(goal.SurviveTime);
        goal.SurviveTime -= Clock.Delta;
        double secondsLeft = Math.Max(0, Math.Ceiling(goal.SurviveTime));
        if (secondsLeft < before)
            PlayCountdownSound(secondsLeft);
        BattleScreen?.UpdateChallengeStatus(goal);
        if (goal.SurviveTime <= 0)
            WinByGoal();
    }

    /// <summary>Plays a sound for each of the last ten seconds, and a different one at the end.</summary>
    static void PlayCountdownSound(double secondsLeft)
    {
        if (secondsLeft <= 10)
            SoundManager.instance.PlayAudio2D(secondsLeft switch { 0 => EffectID.Countdown_Go, <= 3 => EffectID.Countdown, _ => EffectID.Clock });
    }

    void CountKill(ZombieBase zombie)
    {
        if (challengeChecker is not { } goal || HasEnded)
            return;
        int count;
        switch (goal.challengeType)
        {
            case ChallengeType.KillZombieByType when zombie.GetZombieType() == goal.killZombieType:
                count = ++goal.KillZombieByType;
                break;
            case ChallengeType.KillAnyZombie or ChallengeType.FindAndKill:
                count = ++goal.KillZombie;
                break;
            default:
                return;
        }
        BattleScreen?.UpdateChallengeStatus(goal);
        if (count >= goal.CountTarget)
            WinByGoal();
    }

    void WinByGoal()
    {
        StopAllSpawnZombieCoroutine();
        DecideWin();
        PauseAllZombie();
        WinUnlessShotIsShown();
    }

    /// <summary>
    /// Called when a zombie has escaped. If the goal limits the number of escapes, the zombie does not have to be killed
    /// any more, and one escape too many loses the battle.
    /// </summary>
    public void ZombieEscape()
    {
        if (challengeChecker is not { failedCondition: ChallengeFailedCondtion.ZombieEscape } goal)
            return;
        goal.failedParam--;
        totalZombie--;
        string left = goal.failedParam > 0 ? "\n" + GoalTexts.DescribeEscapesLeft(goal) : "";
        BattleScreen?.ActiveAlert(AlertSeconds, QUtil.GetString(TextId.ZombieEscaped) + left, AlertSize, AlertColor, AlertHeight);
        if (goal.failedParam > 0)
        {
            EndIfAllZombiesAreDead();
            return;
        }
        Lose();
    }

    public void InitVictimData(int missionid)
    {
        var rows = Tables.configVictimOnMap.GetRecordByMission(missionid);
        victims = rows is { Count: > 0 } ? [.. rows.Select(CreateVictim)] : [];
    }

    static Victim CreateVictim(ConfigVictimOnMapRecord row)
    {
        var record = Tables.configVictim.GetRecordById(row.VictimId)
            ?? throw new InvalidDataException($"Mission {row.MissionId} has the victim {row.VictimId}, which does not exist");
        var position = new Vector3(row.PosX, row.PosY, row.PosZ);
        var template = Resources.Template(VictimFolder + record.Name) ?? throw new InvalidDataException($"There is no {VictimFolder}{record.Name}");
        var victim = new Victim { victimObj = template.Create() };
        victim.victimObj.Name = record.Name;
        victim.victimObj.Transform.Position = position;
        victim.SetUp(position, record.Name, record.Radius, (int)(row.HPBias * record.HP));
        return victim;
    }

    public Victim? FindVictim(string name) => Array.Find(victims, victim => victim.Name == name);
}
