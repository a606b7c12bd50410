namespace QProject;

public sealed partial class GunLoader
{
    public void UnLoad()
    {
        handAnim = [];
        gunAnim = [];
        camAnim = [];
    }
}
