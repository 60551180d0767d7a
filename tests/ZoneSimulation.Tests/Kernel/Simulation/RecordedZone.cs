/*
 * Replaces the whole tree of features with proxies made at run time. A call on a Feature adds the
 * member name to the proxy's path and goes to RecordedZone.Invoke, which answers it, notes it,
 * hands out a deeper proxy or returns a default. Proxies share the zone that created them, so
 * answers and calls are kept in one place.
 */
using System.Reflection;

namespace Pallmere.ZoneSimulation.Tests.Simulation;

/// <summary>Stands in for all features: notes every operation that is asked of them and answers queries as the test prepared.</summary>
public sealed class RecordedZone
{
    private readonly Dictionary<string, Func<object?[], object?>> _answers = [];

    /// <summary>
    /// The empty path lets names start at the feature and not at the locator.
    /// </summary>
    public RecordedZone() => Locator = Feature.Create<IZoneLocator>(this, "");

    public IZoneLocator Locator { get; }

    public List<string> Calls { get; } = [];

    /// <summary>The query is named from the locator on, as in "StageLogic.CurrentStage".</summary>
    public RecordedZone Answer(string query, object? answer) => Answer(query, _ => answer);

    public RecordedZone Answer(string query, Func<object?[], object?> answer)
    {
        // A later answer to the same query replaces the earlier one.
        _answers[query] = answer;
        return this;
    }

    /// <summary>Gives an operation an effect. It is no longer noted.</summary>
    public RecordedZone Do(string operation, Action<object?[]> effect) => Answer(operation, arguments =>
    {
        effect(arguments);
        return null;
    });

    public RecordedZone Execute(IZoneAction action)
    {
        action.ExecuteOn(Locator);
        return this;
    }

    /// <summary>
    /// Prepared answers come first, which is why an answered operation is not noted. A
    /// parameterless member that returns an interface yields a proxy with a longer path; anything
    /// else gives zero, false or null.
    /// </summary>
    private object? Invoke(string name, MethodInfo method, object?[] arguments)
    {
        if (_answers.TryGetValue(name, out var answer))
            return answer(arguments);
        // Arguments are noted as text during the call, so later changes to them do not show. A
        // null leaves an empty place.
        if (method.ReturnType == typeof(void))
            Calls.Add($"{name}({string.Join(", ", arguments)})");
        else if (method.ReturnType.IsInterface && arguments.Length == 0)
            return Feature.Create(method.ReturnType, this, name + ".");

        return method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
    }

    /// <summary>
    /// The class must stay unsealed and keep its parameterless constructor, because DispatchProxy
    /// derives the proxy types from it.
    /// </summary>
    public class Feature : DispatchProxy
    {
        private RecordedZone _zone = null!;
        private string _path = "";

        public static T Create<T>(RecordedZone zone, string path) => (T)Create(typeof(T), zone, path);

        public static object Create(Type type, RecordedZone zone, string path)
        {
            // This calls the inherited Create with two types. It passes no arguments to the
            // constructor, so zone and path are set afterwards.
            var proxy = (Feature)Create(type, typeof(Feature));
            (proxy._zone, proxy._path) = (zone, path);
            return proxy;
        }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments)
        {
            // Property getters lose their prefix, so get_CurrentStage is looked up as
            // CurrentStage. The cut goes by length, so a set_ prefix disappears as well.
            var name = method!.IsSpecialName ? method.Name["get_".Length..] : method.Name;
            return _zone.Invoke(_path + name, method, arguments ?? []);
        }
    }
}
