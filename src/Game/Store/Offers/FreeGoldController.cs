using Morvane.Engine;

namespace QProject;

/// <summary>
/// Ways to get gold without paying, for players who have too little. They open web pages, which a publisher can set.
/// </summary>
public sealed class FreeGoldController : Component
{
    /// <summary>Address of the page where players can like and rate the game.</summary>
    public string page = "";

    public TagButton facebook, googlePlay;

    /// <summary>Disables the buttons if there is no page.</summary>
    public void SetDisplay()
    {
        foreach (var button in (ReadOnlySpan<TagButton>)[facebook, googlePlay])
            button.GetComponent<Button>()!.Enabled = page != "";
    }

    [Message] public void BtnFacebook() => Device.OpenLink(page);

    [Message] public void BtnGooglePlay() => Device.OpenLink(page);

    [Message] public void BtnExit() => Screens.dialogNotEnoughController.HideMe();
}
