namespace QProject;

/// <summary>
/// What protects a boss. A hit costs health only by what exceeds the armour of that moment; all of it then eats into the armour over
/// the next steps, the faster the more there is, until it breaks.
/// </summary>
public sealed class BossArmor
{
    int full;

    public eBossState State { get; private set; }

    public float Points { get; private set; }

    /// <summary>Damage that still has to wear the armour down.</summary>
    public float Pending { get; private set; }

    public void Begin(int full) => (this.full, State, Points, Pending) = (full, eBossState.HaveArmor, full, 0);

    /// <summary>Answers what is left of a hit for the health.</summary>
    public int Absorb(int damage)
    {
        if (State != eBossState.HaveArmor)
            return damage;
        Pending += damage;
        return damage - (Points >= damage ? damage : (int)Points);
    }

    /// <summary>True in the step in which it breaks.</summary>
    public bool Wear(float seconds)
    {
        if (State != eBossState.HaveArmor || Pending <= 0)
            return false;
        float worn = seconds * (Pending + full / 2);
        (Points, Pending) = (Points - worn, Pending - worn);
        if (Points > 0)
            return false;
        (State, Points, Pending) = (eBossState.NoneArmor, 0, 0);
        return true;
    }

    /// <summary>The break has been felt; the armour begins to grow again, or stays off.</summary>
    public void Recover(bool grows) => State = grows ? eBossState.RegenArmor : eBossState.None;

    /// <summary>True in the step in which it is whole again.</summary>
    public bool Grow(float points)
    {
        if (State != eBossState.RegenArmor || (Points += points) < full)
            return false;
        (State, Points) = (eBossState.HaveArmor, full);
        return true;
    }
}
