using System.Linq.Expressions;

namespace QProject;

public static partial class ConfigLoader
{
    /// <summary>Returns the name of the field or property that an expression accesses.</summary>
    public static string GetMemberName<T>(Expression<Func<T>> member) => ((MemberExpression)member.Body).Member.Name;
}
