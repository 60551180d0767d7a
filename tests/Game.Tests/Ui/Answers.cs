using System.Reflection;

namespace Pallmere.Game.Tests;

/// <summary>Stands in for a large interface of which a test needs few members.</summary>
public class Answers : DispatchProxy
{
    private Dictionary<string, Func<object?[], object?>> _members = null!;

    public static T Of<T>(params (string Member, Func<object?[], object?> Answer)[] members) where T : class
    {
        var made = Create<T, Answers>();
        ((Answers)(object)made)._members = members.ToDictionary(member => member.Member, member => member.Answer);
        return made;
    }

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) => _members[targetMethod!.Name.Replace("get_", "")](args ?? []);
}
