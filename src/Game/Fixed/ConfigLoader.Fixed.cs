using System.Linq.Expressions;

namespace QProject;

public static partial class ConfigLoader
{
    /// <summary>The name of the field or property that an expression of one member reads.</summary>
    public static string GetMemberName<T>(Expression<Func<T>> member) => ((MemberExpression)member.Body).Member.Name;
}
