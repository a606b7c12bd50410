namespace QProject;

// Callers outside the game rely on these names.
public sealed partial class GunLoader
{
    public void UnLoad()
    {
        handAnim = [];
        gunAnim = [];
        camAnim = [];
    }
}
