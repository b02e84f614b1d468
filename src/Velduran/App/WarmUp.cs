using System.Reflection;
using System.Runtime.CompilerServices;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Has the program compiled beside the running game. The runtime would do that at each method's first call, which is most of
/// what the first opening of a screen takes.
/// </summary>
static class WarmUp
{
    const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Begin()
    {
        if (Environment.ProcessorCount > 2) new Thread(CompileAll) { Name = "Warm-up", IsBackground = true }.Start();
    }

    static void CompileAll()
    {
        try
        {
            foreach (Type type in new[] { typeof(Node), typeof(GameSession), typeof(WarmUp) }.SelectMany(static part => part.Assembly.GetTypes())) Compile(type);
        }
        catch (Exception error)
        {
            Log.Warning($"Screens will open slower the first time: {error.Message}");
        }
    }

    static void Compile(Type type)
    {
        foreach (MethodBase method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
            if (!method.ContainsGenericParameters && method.GetMethodBody() != null) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    }
}
