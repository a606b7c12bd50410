namespace QProject;

public abstract partial class NativeClass
{
    public static void Register(string name, NativeClass local) => known.Value[name] = local;
}
