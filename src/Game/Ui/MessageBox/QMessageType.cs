namespace QProject;

/// <summary>Types of message boxes, by what is below the text.</summary>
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
