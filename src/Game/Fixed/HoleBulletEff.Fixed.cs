namespace QProject;

public sealed partial class HoleBulletEff
{
    public void ReAddParent() => Transform.SetParent(EffectPoolManager.instance.Transform);
}
