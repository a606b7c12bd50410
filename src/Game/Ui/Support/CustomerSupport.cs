using Morvane.Engine;

namespace QProject;

/// <summary>
/// The topics about which a player can write to the developers. Each mail contains the data that they need to help.
/// </summary>
public sealed partial class CustomerSupport : Component
{
    const string crlf = "\r\n";

    const string subject_dataerror = "[MORVANE] Data error", subject_paymenterror = "[MORVANE] Payment error", subject_otherbug = "[MORVANE] Other bug",
        subject_gameplay = "[MORVANE] Gameplay help", subject_ideaimprove = "[MORVANE] Idea to improve game";

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    [Message] public void ExitClick() => Hide();

    [Message] public void DataErrorOnclick() => SendMailToCS(subject_dataerror);

    [Message] public void PaymentErrorClick() => SendMailToCS(subject_paymenterror);

    [Message] public void BugOnclick() => SendMailToCS(subject_otherbug);

    [Message] public void GamePlayHelpClick() => SendMailToCS(subject_gameplay);

    [Message] public void ImproveGameClick() => SendMailToCS(subject_ideaimprove);

    /// <summary>Opens a mail. The panel stays open.</summary>
    static void SendMailToCS(string title) => OpenMail(title, CreateMailBody());

    /// <summary>Opens a mail for the player to complete and send. Without a mail program, shows at least the address.</summary>
    internal static void OpenMail(string title, string text)
    {
        if (!Device.OpenMail(NetworkInfos.FEEDBACK_MAIL, title, text))
            QMessageBox.instance.ShowNotice($"{QUtil.GetString(TextId.FeedbackNotSent)}\n{NetworkInfos.FEEDBACK_MAIL}");
    }

    /// <summary>Returns space for the player's message, followed by data about the player and the computer.</summary>
    public static string CreateMailBody() => string.Concat(new[]
    {
        "", "", "",
        "---------------------------------",
        "Id :" + Game.GetUserId(),
        "Device: " + Device.Processor,
        "OS Version: " + Device.System,
        "Lang :" + Device.Language,
        "Game Lang :" + (Country_Use_Lang)Record.langUse,
        "Country :" + Game.countryAutoDetect,
        "Version: " + Game.buildVersionStr,
        "----------DO NOT DELETE----------",
    }.Select(static line => line + crlf));
}
