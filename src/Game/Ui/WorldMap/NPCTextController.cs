using Morvane.Engine;

namespace QProject;

/// <summary>
/// The one who waits by the map's camera and talks the player into fighting at home. The first times with a story, later now and
/// then, and otherwise without a word.
/// </summary>
public sealed class NPCTextController : Component
{
    static readonly int[] textIDs =
    [
        TextId.TheyAreInYourRoom, TextId.RoomIsBattlefield, TextId.BackAgain, TextId.WhoseSmell, TextId.CheckBehindSofa,
        TextId.TheyLikeYourPlace, TextId.SomebodyInKitchen, TextId.ShoesOffGunsOut,
    ];

    /// <summary>The story's lines. Those behind them take turns.</summary>
    const int Story = 3;

    /// <summary>After the story one fight of so many begins with a word. The record counts them, for few players fight here twice an evening.</summary>
    const int FightsALine = 3;

    public Label uiLabel;

    bool isSilent;

    protected override void OnEnabled()
    {
        int line = Record.countClickAR;
        isSilent = line >= Story && (line - Story) % FightsALine < FightsALine - 1;
        if (isSilent)
            return;
        if (line >= Story)
            line = Story + (line - Story) / FightsALine % (textIDs.Length - Story);
        uiLabel.Text = QUtil.GetString(textIDs[line]);
    }

    protected override void OnFrame()
    {
        if (isSilent)
            NPC_OnClick();
    }

    [Message]
    void NPC_OnClick()
    {
        SceneObject.SetActive(false);
        Record.countClickAR++;
        GuiManager.FindMap()?.OpenARMission();
    }

    [Message] void OnCloseClick() => SceneObject.SetActive(false);
}
