using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>Tests which zombies are introduced before a battle.</summary>
public class NewZombiesTests : GameTest
{
    readonly UiZombie3DController viewer = new SceneObject("Viewer").AddComponent<UiZombie3DController>();

    int[] GetIntroducedKinds(int battle)
    {
        var record = Game.GetMainMissionBattleConfigById(battle)!;
        Record.dicMission = new() { [record.idPosition] = new MisssionInfo(battle, 1, record.idPosition) };
        Game.curMissionSelect = record.idPosition;
        return [.. viewer.GetListIDZB().Select(zombie => (int)ConfigManager.instance.configZombie.GetZombieRecord(zombie.idZB)!.zombieType)];
    }

    [Fact]
    public void Each_kind_is_introduced_once_and_again_if_the_battle_was_lost()
    {
        Assert.Equal([1], GetIntroducedKinds(1));
        Assert.Equal([1], GetIntroducedKinds(1));              // lost: the mission is still on the map
        Game.RemoveMission(Game.curMissionSelect);
        for (int time = 0; time < 50; time++)
            Assert.Empty(GetIntroducedKinds(1));
        Assert.Contains(13, GetIntroducedKinds(7));
        Assert.DoesNotContain(1, GetIntroducedKinds(7));
    }

    /// <summary>The first machinists of battle 12 wear traffic cones.</summary>
    [Fact]
    public void A_kind_is_introduced_by_its_basic_variant()
    {
        Assert.Contains((int)ZombieModel.Machinist, GetIntroducedKinds(12));
        Assert.All(viewer.listIFZB, static zombie => Assert.Equal(0, zombie.idHat));
    }

    [Fact]
    public void A_known_kind_is_shown_again_occasionally()
    {
        Record.dataPreviewZombie = "[1][13][14]";
        int times = Enumerable.Range(0, 300).Count(_ => GetIntroducedKinds(7).Contains(13));
        Assert.InRange(times, 10, 60);
        while (!GetIntroducedKinds(7).Contains(13)) { }
        Assert.False(Assert.Single(viewer.listIFZB).IsNew);
    }

    [Fact]
    public void Every_kind_of_zombie_has_a_model_a_name_and_a_description()
    {
        var (text, name) = (new SceneObject("Text").AddComponent<Label>(), new SceneObject("Name").AddComponent<Label>());
        foreach (var zombie in ConfigManager.instance.configZombie.records.DistinctBy(zombie => (zombie.zombieType, zombie.hatId != 0, zombie.shieldId != 0)))
        {
            var previewer = Resources.Template("Prefab/UI/GuiOptimizeMemory/ZombiePreviewer")!.Create().GetComponent<ZombiePreviewer>()!;
            previewer.Setup(zombie.zombieId, zombie.hatId, zombie.shieldId, new SceneObject("Stage").Transform);
            previewer.ShowModel(text, name);
            Assert.True(Resources.Model(previewer.GetComponent<Figure>()!.Model) != null, $"{zombie.name} has no body");
            Assert.True(text.Text != "", $"{zombie.name}: INFO in tables/battle/foes.py has no line about it");
            Assert.NotEqual("", name.Text);
        }
        AssertNoFaults(Log.Errors);
    }
}
