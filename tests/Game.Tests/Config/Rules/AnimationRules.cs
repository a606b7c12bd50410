using System.Text.RegularExpressions;
using GFramework;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Config.Rules;

/// <summary>Checks the animation states of each kind of zombie.</summary>
public partial class AnimationRules : TableRules
{
    const string BelowChest = "BodyBelow LeftArmUpper LeftArmBelow RightArmUpper RightArmBelow "
        + "LeftLegUpper LeftLegBelow RightLegUpper RightLegBelow";

    const string Parts = "Head BodyUpper " + BelowChest;
    const string Skills = "Fire Ice Lightning", Burning = "OnFire1 OnFire2 OnFire3";

    /// <summary>The states that the code refers to by name, for each set of tables.</summary>
    static readonly Dictionary<string, string[]> states = new()
    {
        ["Walk"] =
        [
            .. Names("Normal", "Idle JumpBegin JumpEnd Throw Buff ClimbUp ClimbDown Waiting BeforeCrawl CrawlIdle"),
            .. Names("Move", "MoveWalk1 MoveWalk2 MoveWalk3 MoveWalkFast1 MoveWalkFast2 MoveWalkFast3"),
            .. Names("Move", "MoveRun1 MoveRun2 MoveRun3 StepUpFenceAndJump JumpNow"),
            .. Names("Attack", "LeftHandDown LeftHandUp RightHandDown RightHandUp Head RightHandStick"),
            .. Names("BeHit", Parts, Skills, Burning),
            .. Names("Dead", "Head1 Head2 Head3 BodyUpper1 BodyUpper2 BodyUpper3 SpecState", BelowChest, Skills, Burning),
            .. Names("Appear", "CreepOut ClimbUp FallDown JumpLeft JumpRight JumpWindow1 JumpWindow2 JumpWindow3 JumpWindow4"),
            .. Names("Appear", "JumpTube JumpContainer JumpLancan"),
        ],
        ["Crawl"] =
        [
            .. Names("Crawl", "Idle Move"), .. Names("CrawlAttack", "LeftHand RightHand"),
            .. Names("BeHitCrawl", Parts, Skills, Burning), .. Names("DeadCrawl", Parts, Skills, Burning),
        ],
        ["BringShield"] =
        [
            .. Names("BringShield", "Idle Move Attack BeforeCrawl NormalIde CrawlIde"),
            .. Names("BeHitBS", Parts, Skills, Burning, "Shield"), .. Names("DeadBS", Parts, Skills, Burning),
        ],
        ["CrawlCeiling"] =
        [
            .. Names("CrawlCeiling", "Idle Move Attack"),
            .. Names("BeHitCC", Parts, Skills, Burning), .. Names("DeadCC", Parts, Skills, Burning),
        ],
        ["Boss"] =
        [
            .. Names("Boss", "Idle Move AttackLeftHand AttackRightHand Throw"),
            .. Names("BeHitBoss", Parts, Skills), .. Names("DeadBoss", Parts, Skills),
        ],
        ["Troll"] =
        [
            .. Names("Troll", "Idle Move Howl Run WaitingToAttack Attack Increase PowHit PowFail MoveBack HowlBack"),
            .. Names("Troll.Behit", Parts, Skills), .. Names("Troll.Dead", Parts, Skills),
        ],
        ["Butcher"] =
        [
            .. Names("Butcher", "Idle Move MoveNor MoveSlow MoveAttack MoveBack Walk BeHit1 BeHit2 Dead AppearJump AppearAngry"),
            .. Names("Butcher", "Howl AttackGun1 AttackGun2 AttackKnife1"),
        ],
        ["Scientist"] =
        [
            "Normal.Idle", "Attack", "Dead", "Dead.SpecState", "Appear.ClimbUp",
            .. Names("Move", "MoveWalk1 MoveWalkFast1 MoveRun1"),
            .. Names("BeHit", "Head Body LeftArm RightArm LeftLeg RightLeg", Skills, "OnFire1"),
        ],
        ["Dog"] = GetCreatureStates("Dog", "Dog"),
        ["Desmodus"] = GetCreatureStates("Desmodus", "CC"),
        ["Boomer"] = GetCreatureStates("Boomer", "Boomer"),
        ["Toad"] = [.. GetCreatureStates("Toad", "Toad"), .. Names("Toad", "Stand ToEarth")],
    };

    public static TheoryData<string> Sets => [.. states.Keys];

    [Theory]
    [MemberData(nameof(Sets))]
    public void Every_state_can_be_entered_and_left(string set) => AssertNoFaults(FindFaults(set));

    static IEnumerable<string> FindFaults(string set)
    {
        var variables = Load<VariableData>("Variables").ToDictionary(variable => variable.name, variable => variable.type);
        var clips = Load<AnimationData>(set + "_Animations").records;
        var stateRows = Load<StateData>(set + "_States").records;
        var transitions = Load<TransitionData>(set + "_Transitions").records;
        if (!AreConsecutive(0, clips.Select(clip => clip.id)) || !AreConsecutive(0, transitions.Select(transition => transition.id))
            || !AreConsecutive(0, stateRows.Select(state => state.id).Order()))
            yield return "ids are not consecutive from 0";
        foreach (string missing in states[set].Except(stateRows.Select(state => state.name)))
            yield return $"there is no state {missing}";
        if (!clips.Exists(clip => clip.name == "Idle"))
            yield return "there is no clip Idle";
        foreach (var clip in clips)
            if (Resources.Clip("Zombies/Animation/" + clip.fileName) == null)
                yield return $"there is no file {clip.fileName}";

        foreach (var transition in transitions)
        {
            foreach (string condition in transition.condition.Split(','))
            {
                var match = ConditionRegex().Match(condition);
                var (name, state) = (match.Groups["name"], match.Groups["state"]);
                if (!match.Success
                    || name.Success && variables.GetValueOrDefault(name.Value) != match.Groups["type"].Value
                    || state.Success && state.Value != $"{transition.sourceStateID}")
                    yield return $"transition {transition.id}: invalid condition {condition}";
            }
            // Variables keep their values. A transition from any state must therefore test
            // one that the target state resets to 0.
            if (transition.sourceStateID == -1 && !ResetVariableRegex().IsMatch(transition.condition))
                yield return $"transition {transition.id} would repeat forever";
        }

        var sourceStates = transitions.Select(transition => transition.sourceStateID).ToHashSet();
        var targetStates = transitions.Select(transition => transition.destStateID).Append(0).ToHashSet();
        foreach (var state in stateRows)
        {
            if (state.animID >= clips.Count)
                yield return $"{state.name} has no clip";
            bool isDeath = state.name.StartsWith("Dead") || state.name.StartsWith(set + ".Dead");
            if (!sourceStates.Contains(state.id) && !isDeath
                && state.name is not ("Normal.CrawlIdle" or "BringShield.NormalIde" or "BringShield.CrawlIde"))
                yield return $"no transition leaves {state.name}";
            if (!targetStates.Contains(state.id) && !state.type.StartsWith("Appear")
                && state.name is not ("Toad.Stand" or "Toad.ToEarth"))
                yield return $"no transition leads to {state.name}";
            if (isDeath && state.type != "Dead")
                yield return $"zombies that die in {state.name} would get up again, because its type is not Dead";
        }
    }

    static TTable Load<TTable>(string name) where TTable : class, IConfigDataTable, new()
    {
        TTable? table = null;
        ConfigLoader.LoadDataConfigWithoutTryCatch(ref table, "Config/Animation/" + name);
        return table!;
    }

    static string[] GetCreatureStates(string name, string hitLayer) =>
        [.. Names(name, "Idle Move Attack"), .. Names("BeHit" + hitLayer, Parts, Skills), .. Names("Dead" + hitLayer, Parts, Skills)];

    static IEnumerable<string> Names(string layer, params string[] groups) =>
        groups.SelectMany(group => group.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Select(name => $"{layer}.{name}");

    [GeneratedRegex(@"^(<(?<type>int|float)><(?<name>\w+)><(==|!=)><-?\d+>|<ExitTime><(?<state>\d+)>)$")]
    private static partial Regex ConditionRegex();

    [GeneratedRegex("ActionPart|ActionSkill|DeadType|AttackType|NextState|JumpType|><13>")]
    private static partial Regex ResetVariableRegex();
}
