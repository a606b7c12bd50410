namespace QProject;

public partial class NoClass
{
    public virtual void CallStatic(string method, params object?[] arguments) { }

    public T? CallStatic<T>(string method, params object?[] arguments) => default;
}
