namespace QProject;

public abstract partial class NativeClass
{
    public static void Register(string name, NativeClass local) => classesByName.Value[name] = local;
}
