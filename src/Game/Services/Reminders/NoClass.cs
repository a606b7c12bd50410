namespace QProject;

/// <summary>Replaces an object of the phone's plug-in. Calls do nothing, and return the default value.</summary>
public partial class NoClass
{
    public virtual void Call(string method, params object?[] arguments) { }

    public T? Call<T>(string method, params object?[] arguments) => default;
}
