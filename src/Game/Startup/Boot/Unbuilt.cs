using System.Reflection;
using Com.Tarvosk.Core.Frontend.StateChart;

namespace Pallmere.Game.Startup;

/// <summary>
/// Stands in for a service that doesn't exist yet. It does nothing and answers with defaults and empty
/// sequences. Work that it is given ends at once, and so do the charts that it describes. The last of them takes this class away.
/// </summary>
public class Unbuilt : DispatchProxy
{
    // Some are asked in every frame whether they run.
    private static readonly object False = false;

    public static T Get<T>()
        where T : class => (T)Create(typeof(T), typeof(Unbuilt));

    protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
    {
        var parameters = targetMethod!.GetParameters();
        for (var i = 0; i < parameters.Length; i++)
        {
            if (parameters[i].IsOut)
                args![i] = Answer(parameters[i].ParameterType.GetElementType()!);
            else if (args![i] is IStateChartDoActivity activity)
                activity.Complete();
            else if (args[i] is IStateChartEditor editor)
                editor.Initial().Transition().Target(editor.Final());
        }

        return Answer(targetMethod.ReturnType);
    }

    private static object? Answer(Type type)
    {
        if (type == typeof(void))
            return null;

        if (type == typeof(bool))
            return False;

        if (type == typeof(string))
            return "";

        if (type == typeof(Task))
            return Task.CompletedTask;

        if (type.IsArray)
            return Array.CreateInstance(type.GetElementType()!, 0);

        if (type.IsInterface)
            return AnswerInterface(type);

        return type.IsValueType || type.GetConstructor([]) != null ? Activator.CreateInstance(type) : null;
    }

    private static object AnswerInterface(Type type)
    {
        var empty = Array.CreateInstance(type.IsGenericType ? type.GetGenericArguments()[0] : typeof(object), 0);
        return type.IsInstanceOfType(empty) ? empty : Create(type, typeof(Unbuilt));
    }
}
