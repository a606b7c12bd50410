using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>Tests the lines of the character who invites the player to the fight at home.</summary>
public class GuideTests : GameTest
{
    [Fact]
    public void After_the_story_two_or_three_visits_pass_without_a_line()
    {
        List<int> visitsWithLine = [];
        for (int visit = 0; visit < 30; visit++)
        {
            var guide = new SceneObject("Guide");
            guide.SetActive(false);
            var line = guide.AddComponent<NPCTextController>().uiLabel = new SceneObject("Line").AddComponent<Label>();
            guide.SetActive(true);
            if (line.Text != "")
                visitsWithLine.Add(visit);
            Record.countClickAR++;
        }
        Assert.Equal([0, 1, 2], visitsWithLine.Take(3));        // these tell the story
        Assert.All(visitsWithLine.Skip(2).Zip(visitsWithLine.Skip(3)), static pair => Assert.InRange(pair.Second - pair.First, 3, 4));
        Assert.True(visitsWithLine.Count > 8);
    }
}
