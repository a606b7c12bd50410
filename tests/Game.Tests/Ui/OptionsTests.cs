using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests.Ui;

public class OptionsTests : PlayedGame
{
    const string Box = "Options(Clone)/All/Box/";

    static UserData Record => QSystem.instance.userData;

    [Theory]
    [InlineData("Accept", false, 0, 3f)]
    [InlineData("Cancel", true, 1, 1f)]
    public void Changes_hold_at_once_and_are_kept_or_undone_by_the_way_out(string button, bool hasSound, float volume, float sensitivity)
    {
        PlayOnMap(2000,
            () => Click("WorldMap/MainMenu/Buttons/Options"),
            () => Click(Box + "Rows/Sound/Switch"),
            () =>
            {
                SceneObject.Find(Box + "Rows/Sensitivity/Slider")!.GetComponent<Slider>()!.Value = 1;
                return Sounds.GetVolume(SoundGroup.Effects) == 0 && Record.sensitivity == 3;
            },
            () => Click(Box + button));
        Assert.Equal(hasSound, Record.isEnableSoundEffect);
        Assert.Equal(volume, Sounds.GetVolume(SoundGroup.Effects));
        Assert.Equal(sensitivity, Record.sensitivity, 3);
        Assert.Equal(hasSound ? 1 : 0, Preferences.GetInt("isEnableSoundEffect", 1));
        Assert.Equal(SubMapState.MAP_STATE_NONE, QSystem.instance.subMapState);
    }

    [Fact]
    public void A_deleted_account_is_not_written_back_by_leaving()
    {
        string profile = Directory.CreateTempSubdirectory("morvane").FullName;
        PlayOnMap(2000, profile,
            () =>
            {
                QSystem.instance.gameMoney = 4711;
                QSystem.instance.SaveGameLocal();
                return Click("WorldMap/MainMenu/Buttons/Options");
            },
            () => Click(Box + "Delete"),
            () => Click("Exit/Yes"),
            () => Click("Exit/Yes"),
            () => Click("OK/Ok"),
            () => false);
        string[] saved = Directory.GetFiles(profile, "preferences*");
        Assert.NotEmpty(saved);
        Assert.All(saved, file => Assert.DoesNotContain("4711", File.ReadAllText(file)));
        Directory.Delete(profile, true);
    }
}
