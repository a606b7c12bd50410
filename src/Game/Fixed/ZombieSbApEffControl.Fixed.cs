namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class ZombieSbApEffControl
{
    static QSystem Game => QSystem.instance;

    public void ActiveEffect() => ActiveEffect(skilltype);
}
