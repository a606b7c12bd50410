using System.Reflection;
using System.Runtime.CompilerServices;
using Morvane.Engine;
using QProject;
using Xunit;

namespace Morvane.Game.Tests;

/// <summary>Static fields keep their values between runs in the same process, so they must not be changed.</summary>
public class StaticStateTests
{
    [Fact]
    public void Only_state_that_is_reset_for_each_run_may_be_mutable()
    {
        var mutableFields =
            from assembly in new[] { typeof(SceneObject).Assembly, typeof(QSystem).Assembly }
            from type in assembly.GetTypes()
            where !type.IsDefined(typeof(CompilerGeneratedAttribute))
            from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where !field.IsInitOnly && !field.IsLiteral && !field.IsDefined(typeof(ThreadStaticAttribute)) && !field.Name.Contains("__")
            select $"{type.Name}.{field.Name}";
        Assert.Empty(mutableFields.Except(["Component.lastCreationNumber"]));     // only ever increases; it is used to order components by age
    }
}
