namespace QProject;

public sealed partial class ZombiePartDetectOnHit
{
    public void ResetDetect() => EnableDetect();
}
