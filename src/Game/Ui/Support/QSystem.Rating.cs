using Morvane.Engine;

namespace QProject;

// Asks for a rating of the game after some battles.
public sealed partial class QSystem
{
    const int MaxStars = 5;

    /// <summary>Called when a window over the map has closed. A battle may have made the question due.</summary>
    public void ShowRatingIfDue()
    {
        if (!isShowRate)
            return;
        isShowRate = false;
        ShowRatingGame();
    }

    /// <summary>
    /// Whether there is an address for every answer: the store page for the best rating, and
    /// a mail address or a server for feedback.
    /// </summary>
    bool CanBeRated => NetworkInfos.STORE_PAGE != "" && (NetworkInfos.FEEDBACK_MAIL != "" || NetworkInfos.GAME_SERVER != "");

    /// <summary>Adds the question to the queue.</summary>
    public void ShowRatingGame()
    {
        if (CanBeRated)
            PopupController.Instance?.Push(_ => AskForRating(), PopupController.POPUP_NAME.GAMERATING,
                PopupController.POPUP_TYPE.MESSAGEBOX, PopupController.DISPLAY_TYPE.WORLDMAP, [], 0);
    }

    internal void AskForRating()
    {
        GuiManager.FindMap()?.isOpenningRateAppDialog = true;
        QMessageBox.instance.Show(QMessageType.CustomRateApp, QUtil.GetString(TextId.RateGameTitle), QUtil.GetString(TextId.RateGameMessage),
            Rate, CloseRating, CloseRating, txtYes: QUtil.GetString(TextId.Send), txtNo: QUtil.GetString(TextId.Cancel));
    }

    void Rate()
    {
        int stars = QMessageBox.instance.CountHilightStar();
        if (stars == 0)
            return;                                 // the question stays open until a star is lit
        CloseRating();
        userData.isRate5OK = true;
        AppsflyerEventTracking.TrackEventRatingGame(stars, MaxStars);
        if (stars >= MaxStars)
            OpenStoreToRate();
        else if (NetworkInfos.FEEDBACK_MAIL != "")
            OpenMailToFeedback();
        else
            OpenNativeFeedback();
    }

    /// <summary>Opens a mail to the developers, with the data that they need at the end.</summary>
    void OpenMailToFeedback()
    {
        string line = new('-', 31);
        CustomerSupport.OpenMail("Feedback Morvane",
            $"{QUtil.GetString(TextId.FeedbackMailQuestion)} ...\n\n\n\n{line}\nWe'd love to know how we make Morvane better. \n\n"
            + $"{line}\nSent from {Device.System}\nId: {GetUserId()}");
    }

    static void CloseRating()
    {
        QMessageBox.instance.Hide();
        GuiManager.FindMap()?.isOpenningRateAppDialog = false;
    }
}
