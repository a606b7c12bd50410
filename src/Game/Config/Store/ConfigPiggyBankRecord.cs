using System.Globalization;

namespace QProject;

/// <summary>A piggy bank: how it fills, when it is shown, and the product that opens it.</summary>
public sealed class ConfigPiggyBankRecord
{
    const int LastListedStep = 9;

    [Unique] public int PigLevel;
    public int GoldPerStep, GoldMax;

    /// <summary>The steps up to the ninth at which it is shown, separated by "|".</summary>
    public string ShowingSteps;

    /// <summary>After the ninth step it is shown whenever this number of steps has passed.</summary>
    public int ShowingStepDistance;

    /// <summary>Minimum number of days since the last one was opened.</summary>
    public int ShowingDayDistance;
    public int PurchaseID;
    public float Price;

    public bool CanShowPiggyBankPopup(int step) => step > LastListedStep
        ? ShowingStepDistance > 0 && step % ShowingStepDistance == 0
        : ShowingSteps.Split('|').Contains(step.ToString(CultureInfo.InvariantCulture));
}
