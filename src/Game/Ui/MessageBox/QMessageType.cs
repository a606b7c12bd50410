namespace QProject;

/// <summary>What a message box offers below its text.</summary>
public enum QMessageType
{
    Information = 1,
    Question = 2,
    OKBtnOnly = 3,
    Blank = 4,
    QuestionBuyWithPrice = 5,
    CustomOfferWall = 6,
    ExitGame = 7,
    CustomRateApp = 8,
    QuestionBuyWithPrice_Simple = 9,
    GetReward = 10,
    GDPRQuestion = 11,
    GDPROKOnly = 12,
    BuyGun = 13,
}
