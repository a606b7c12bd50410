using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

/// <summary>The one who waits at home.</summary>
public class GuideTests : GameRun
{
    [Fact]
    public void Who_fights_at_home_once_an_evening_hears_all_that_is_said_there()
    {
        var heard = new List<string>();
        for (int evening = 0; evening < 18; evening++)
        {
            var place = new SceneObject("Guide");
            place.SetActive(false);
            var words = new SceneObject("Words").AddComponent<Label>();
            place.AddComponent<NPCTextController>().uiLabel = words;
            place.SetActive(true);
            if (words.Text != "")
                heard.Add(words.Text);
            Record.countClickAR++;
            Game.SaveGameLocal();
            Start();
        }
        Assert.Equal(8, heard.Count);
        Assert.Equal(8, heard.Distinct().Count());
    }
}
