using Morvane.Engine;

namespace QProject;

/// <summary>
/// The character on the map who invites the player to the fight at home. The first visits tell a story, later ones show a
/// random line from time to time. Otherwise the fight opens without a text.
/// </summary>
public sealed class NPCTextController : Component
{
    static readonly int[] textIDs =
    [
        TextId.CameraGuideFirstVisit, TextId.CameraGuideSecondVisit, TextId.CameraGuideThirdVisit, TextId.CameraGuideSmell, TextId.CameraGuideSofa,
        TextId.CameraGuideFurniture, TextId.CameraGuideKitchen, TextId.CameraGuideShoes,
    ];

    /// <summary>Index of the first line that is chosen at random. The lines before it belong to the first visits, in this order.</summary>
    const int BEGIN_RANDOM_TEXTID = 3;

    // Number of visits without a line between two random lines: from STEP_MIN to STEP_MAX - 1.
    const int STEP_MIN = 2, STEP_MAX = 4;

    /// <summary>Number of visits without a line that remain before the next random line.</summary>
    static readonly PerRun<int> countStep = new(DrawSteps);

    public Label uiLabel;

    /// <summary>Whether this visit has no line, so that the fight opens at once.</summary>
    bool isSilent;

    static int DrawSteps() => RandomSource.Engine.Next(STEP_MIN, STEP_MAX);

    protected override void OnEnabled()
    {
        isSilent = Record.countClickAR >= BEGIN_RANDOM_TEXTID && countStep.Value > 0;
        if (isSilent)
        {
            countStep.Value--;
            return;
        }
        int line = Record.countClickAR;
        if (line >= BEGIN_RANDOM_TEXTID)
        {
            countStep.Value = DrawSteps();
            line = RandomSource.Engine.Next(BEGIN_RANDOM_TEXTID, textIDs.Length);
        }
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
