namespace QProject;

/// <summary>The moments at which an ability shows an effect.</summary>
public enum StepSkill
{
    None = 0,
    Step1 = 1,
    /// <summary>The projectile.</summary>
    Step2 = 2,
    /// <summary>The impact.</summary>
    Step3 = 3,
    /// <summary>On a body part of a zombie.</summary>
    Step4 = 4,
    /// <summary>Between two zombies of a chain.</summary>
    Step5 = 5,
    Step6 = 6,
}
