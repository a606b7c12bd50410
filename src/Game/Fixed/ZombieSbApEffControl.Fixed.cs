namespace QProject;

public sealed partial class ZombieSbApEffControl
{
    static QSystem Game => QSystem.instance;

    public void ActiveEffect() => ActiveEffect(skilltype);
}
