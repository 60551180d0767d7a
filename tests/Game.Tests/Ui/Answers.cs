using System.Reflection;

namespace Pallmere.Game.Tests;

/// <summary>Replaces a large interface of which a test only needs a few members.</summary>
public class Answers : DispatchProxy
{
    private Dictionary<string, Func<object?[], object?>>? _members;

    /// <summary>
    /// Creates a service with the given members. Calling any other member fails the test. A name such as "Items.CanDeduct" is a member of
    /// another member.
    /// </summary>
    public static T Of<T>(params (string Member, Func<object?[], object?> Answer)[] members) where T : class
    {
        var made = Create<T, Answers>();
        ((Answers)(object)made)._members = members.ToDictionary(member => member.Member, member => member.Answer);
        return made;
    }

    /// <summary>
    /// Creates a service that returns default values and empty sequences. Activities that are passed to it are completed at once, and its
    /// charts end at once.
    /// </summary>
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
