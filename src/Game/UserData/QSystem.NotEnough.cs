namespace QProject;

public sealed partial class QSystem
{
    /// <summary>Says how much is missing for a refused spend; one refused while the player reads it adds nothing.</summary>
    void ShowNotEnough(PriceType currency, int value)
    {
        var box = QMessageBox.instance;
        if (box.isMessageBoxShowing)
            return;
        string name = currency == PriceType.PriceTypePay ? "Gold" : "Cash";
        string missing = QUtil.GetStringFormatNum(-(value + Balance(currency)));
        box.Show(QMessageType.OKBtnOnly, QUtil.GetString(5262),
            $"{QUtil.GetString(3012)}\n{QUtil.GetString(name)}: {missing}", box.Hide, null);
    }
}
