using System.Reflection;

namespace Pallmere.Game.Tests;

/// <summary>Stands in for a large interface of which a test needs few members.</summary>
public class Answers : DispatchProxy
{
    private Dictionary<string, Func<object?[], object?>>? _members;

    /// <summary>A call of any other member fails the test. A name like "Items.CanDeduct" is a member's member.</summary>
    public static T Of<T>(params (string Member, Func<object?[], object?> Answer)[] members) where T : class
    {
        var made = Create<T, Answers>();
        ((Answers)(object)made)._members = members.ToDictionary(member => member.Member, member => member.Answer);
        return made;
    }

    /// <summary>It answers with defaults and empty sequences. Work that it is given ends at once, and so do its charts.</summary>
    public static T Idle<T>() where T : class => (T)Idle(typeof(T));

    /// <inheritdoc cref="Idle{T}"/>
    public static object Idle(Type service) => Create(service, typeof(Answers));

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        if (_members != null)
            return Answer(targetMethod!.Name.Replace("get_", ""), targetMethod.ReturnType, args ?? []);

        foreach (var parameter in targetMethod!.GetParameters())
        {
            if (parameter.IsOut)
                args![parameter.Position] = Empty(parameter.ParameterType.GetElementType()!);
            else if (args![parameter.Position] is IStateChartDoActivity activity)
                activity.Complete();
            else if (args[parameter.Position] is IStateChartEditor editor)
                editor.Initial().Transition().Target(editor.Final());
        }

        return Empty(targetMethod.ReturnType);
    }

    private object? Answer(string member, Type returnType, object?[] args)
    {
        var inner = _members!.Where(entry => entry.Key.StartsWith(member + '.', StringComparison.Ordinal)).ToList();
        if (inner.Count == 0)
            return _members![member](args);
        var made = Create(returnType, typeof(Answers));
        ((Answers)made)._members = inner.ToDictionary(entry => entry.Key[(member.Length + 1)..], entry => entry.Value);
        return made;
    }

    private static object? Empty(Type type) => type switch
    {
        _ when type == typeof(void) => null,
        _ when type == typeof(string) => "",
        _ when type == typeof(Task) => Task.CompletedTask,
        { IsArray: true } => Array.CreateInstance(type.GetElementType()!, 0),
        { IsInterface: true } => Array.CreateInstance(type.GenericTypeArguments.FirstOrDefault(typeof(object)), 0) is var none
            && type.IsInstanceOfType(none) ? none : Idle(type),
        _ => type.IsValueType || type.GetConstructor([]) != null ? Activator.CreateInstance(type) : null,
    };
}
