namespace QProject;

public sealed partial class ZombieSbApEffControl
{
    public void ActiveEffect() => ActiveEffect(skilltype);
}
