namespace QProject;

/// <summary>Stands where an object of the phone's plug-in would. Nobody is behind it: calls end here, and answers are empty.</summary>
public partial class NoClass
{
    public virtual void Call(string method, params object?[] arguments) { }

    public T? Call<T>(string method, params object?[] arguments) => default;
}
