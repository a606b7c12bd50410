using Morvane.Engine;

namespace QProject;

/// <summary>Ways to gold that cost no money, shown to whoever has too little. They lead out of the game, to pages that a publisher may set.</summary>
public sealed class FreeGoldController : Component
{
    /// <summary>Where players like and rate the game.</summary>
    public string page = "";

    public TagButton facebook, googlePlay;

    /// <summary>Without a page there is nowhere to go.</summary>
    public void SetDisplay()
    {
        foreach (var way in (ReadOnlySpan<TagButton>)[facebook, googlePlay])
            way.GetComponent<Button>()!.Enabled = page != "";
    }

    [Message] public void BtnFacebook() => Device.OpenLink(page);

    [Message] public void BtnGooglePlay() => Device.OpenLink(page);

    [Message] public void BtnExit() => Screens.dialogNotEnoughController.HideMe();
}
