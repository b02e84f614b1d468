using System.Diagnostics;
using System.Reflection;
using Xunit.v3;

[assembly: Velduran.Tests.EndsWhenStuck]

namespace Velduran.Tests;

/// <summary>The runner gives up a run that hangs (tests.runsettings) but leaves its process behind, so that ends itself a little later.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class EndsWhenStuckAttribute : BeforeAfterTestAttribute
{
    static readonly Timer end = new(static _ => Environment.Exit(1));

    public override void Before(MethodInfo methodUnderTest, IXunitTest test)
    {
        if (!Debugger.IsAttached) end.Change(TimeSpan.FromSeconds(90), Timeout.InfiniteTimeSpan);
    }

    public override void After(MethodInfo methodUnderTest, IXunitTest test) => Before(methodUnderTest, test);
}
