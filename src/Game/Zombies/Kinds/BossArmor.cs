namespace QProject;

/// <summary>
/// The armour of a boss. A hit costs health only as far as its damage exceeds the current armour. All of its damage then
/// wears the armour down over the next steps, faster the more is pending, until the armour breaks.
/// </summary>
public sealed class BossArmor
{
    int maxPoints;

    public eBossState State { get; private set; }

    public float Points { get; private set; }

    /// <summary>Damage that has not worn the armour down yet.</summary>
    public float Pending { get; private set; }

    public void Begin(int maxPoints) => (this.maxPoints, State, Points, Pending) = (maxPoints, eBossState.HaveArmor, maxPoints, 0);

    /// <summary>Returns the damage that remains for the health.</summary>
    public int Absorb(int damage)
    {
        if (State != eBossState.HaveArmor)
            return damage;
        Pending += damage;
        return damage - (Points >= damage ? damage : (int)Points);
    }

    /// <summary>Wears the armour down. Returns true in the step in which it breaks.</summary>
    public bool WearDown(float seconds)
    {
        if (State != eBossState.HaveArmor || Pending <= 0)
            return false;
        float loss = seconds * (Pending + maxPoints / 2);
        (Points, Pending) = (Points - loss, Pending - loss);
        if (Points > 0)
            return false;
        (State, Points, Pending) = (eBossState.NoneArmor, 0, 0);
        return true;
    }

    /// <summary>Called when the boss has reacted to the break. The armour starts to regenerate, or stays broken.</summary>
    public void Recover(bool regenerates) => State = regenerates ? eBossState.RegenArmor : eBossState.None;

    /// <summary>Regenerates the armour. Returns true in the step in which it is complete.</summary>
    public bool Regenerate(float points)
    {
        if (State != eBossState.RegenArmor || (Points += points) < maxPoints)
            return false;
        (State, Points) = (eBossState.HaveArmor, maxPoints);
        return true;
    }
}
