using System.Reflection;

namespace Pallmere.Play.Tests;

/// <summary>Changes some results of a real service, for situations that don't occur in the shipped content.</summary>
public class Bent : DispatchProxy
{
    private object _real = null!;
    private Dictionary<string, Func<object?[], object?>> _answers = null!;

    public static T Of<T>(T real, params (string Member, Func<object?[], object?> Answer)[] answers) where T : class
    {
        var made = Create<T, Bent>();
        var bent = (Bent)(object)made;
        bent._real = real;
        bent._answers = answers.ToDictionary();
        return made;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) =>
        _answers.TryGetValue(targetMethod!.Name.Replace("get_", ""), out var answer) ? answer(args!) : targetMethod.Invoke(_real, args);
}
