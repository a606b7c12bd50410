using System.Globalization;
using System.Numerics;
using Morvane.Engine;

namespace QProject;

/// <summary>For developers: sets how many pieces of a skin the player has.</summary>
public sealed class GuiChallengeCheatPiecePopup : Component
{
    const float SkinScale = 0.65f;

    public GuiChallengeEvent guichallenge;
    public Sprite skin;
    public Label numofpiece;
    public InputField inputpiece;

    [Runtime] public WeaponSkinRecord? skinRecord;

    SkinData? Owned => skinRecord is { } shown ? Record.gunSkinData.GetValueOrDefault(shown.picName) : null;

    public void Show(WeaponSkinRecord shown)
    {
        skinRecord = shown;
        SceneObject.SetActiveWithChildren(true);
        QUtil.ShowSprite(skin, $"{shown.picName}_{shown.index}", new Vector3(SkinScale));
        inputpiece.Text = "";
        ShowPieces();
    }

    void ShowPieces() => numofpiece.Text = $"{Owned?.GetPart(skinRecord!.index) ?? 0}/{skinRecord!.numOfPart}";

    [Message]
    public void OnBtnApplyClick()
    {
        if (!int.TryParse(inputpiece.Text, CultureInfo.InvariantCulture, out int pieces))
            return;
        Owned?.SetPart(skinRecord!.index, pieces);
        Game.isGameResourceChanged = true;
        ShowPieces();
    }

    [Message]
    public void OnBtnExitClick()
    {
        SceneObject.SetActive(false);
        guichallenge.Update_Screen_Skin();
    }
}
