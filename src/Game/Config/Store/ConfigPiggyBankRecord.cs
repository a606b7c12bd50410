using System.Globalization;

namespace QProject;

/// <summary>A piggy bank: how it fills, when it shows itself, and what breaks it open.</summary>
public sealed class ConfigPiggyBankRecord
{
    const int LastListedStep = 9;

    [Unique] public int PigLevel;
    public int GoldPerStep, GoldMax;

    /// <summary>The steps up to the ninth at which it shows itself, separated by "|".</summary>
    public string ShowingSteps;

    /// <summary>Every how many steps after that.</summary>
    public int ShowingStepDistance;

    /// <summary>Days that must have passed since the last one was opened.</summary>
    public int ShowingDayDistance;
    public int PurchaseID;
    public float Price;

    public bool CanShowPiggyBankPopup(int step) => step > LastListedStep
        ? ShowingStepDistance > 0 && step % ShowingStepDistance == 0
        : ShowingSteps.Split('|').Contains(step.ToString(CultureInfo.InvariantCulture));
}
