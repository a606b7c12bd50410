namespace QProject;

// Callers outside the game rely on these names.
public abstract partial class NativeClass
{
    public static void Register(string name, NativeClass local) => known.Value[name] = local;
}
