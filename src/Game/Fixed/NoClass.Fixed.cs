namespace QProject;

// Callers outside the game rely on these names.
public partial class NoClass
{
    public virtual void CallStatic(string method, params object?[] arguments) { }

    public T? CallStatic<T>(string method, params object?[] arguments) => default;
}
