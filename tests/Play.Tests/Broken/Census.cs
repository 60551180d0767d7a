using System.Reflection;

namespace Pallmere.Play.Tests;

/// <summary>Counts everything that can be reached from some objects, grouped by class, and callbacks by their method.</summary>
internal static class Census
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> Links = [];

    /// <returns>The number of objects of each kind, beginning with the kinds nearest to a root, and the shortest way to the farthest object
    /// of the kind.</returns>
    public static OrderedDictionary<string, (int Count, Way Way)> Take(params IEnumerable<object> roots) => Take(roots, static _ => true);

    /// <summary>Returns the number of callbacks that a message hub or a tick provider has.</summary>
    public static int CountSubscriptions(params object[] holders) =>
        Take(holders, held => holders.Contains(held) || IsBookkeeping(held))
            .Where(static kind => kind.Key.Contains('.')).Sum(static kind => kind.Value.Count);

    private static bool IsBookkeeping(object held) =>
        held is ValueType or ICollection or MessageHubState || held.GetType() is var type
        && (type.Namespace == typeof(CoreDefaultChannel).Namespace || type.Namespace == typeof(TickProvider).Namespace);

    private static OrderedDictionary<string, (int Count, Way Way)> Take(IEnumerable<object> roots, Func<object, bool> looksInto)
    {
        var kinds = new OrderedDictionary<string, (int Count, Way Way)>();
        var seen = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var waiting = new Queue<(object? Held, Way? Holder)>(roots.Select(root => ((object?)root, (Way?)null)));
        while (waiting.TryDequeue(out var entry))
        {
            // The test's own objects are ignored, because they refer to earlier counts.
            var (next, way) = entry;
            if (next is null or string or MemberInfo or Assembly or Thread or Task or Player || !(next is ValueType || seen.Add(next)))
                continue;

            if (next is not (ValueType or Array))
            {
                way = new Way(next is Delegate call ? $"{call.Method.DeclaringType?.Name}.{call.Method.Name}" : next.GetType().Name, way);
                kinds[way.Name] = (kinds.GetValueOrDefault(way.Name).Count + 1, way);
            }

            foreach (var held in looksInto(next) ? HeldBy(next) : [])
                waiting.Enqueue((held, way));
        }

        return kinds;
    }

    private static IEnumerable<object?> HeldBy(object owner) => owner switch
    {
        Delegate { HasSingleTarget: true } callback => [callback.Target],
        Delegate several => several.GetInvocationList(),
        Array array => CanHold(array.GetType().GetElementType()!) ? array.Cast<object?>() : [],
        _ => LinksOf(owner.GetType()).Select(field => field.GetValue(owner)),
    };

    private static bool CanHold(Type type) =>
        !type.IsPrimitive && !type.IsPointer && !type.IsFunctionPointer && (!type.IsValueType || LinksOf(type).Length > 0);

    private static FieldInfo[] LinksOf(Type type) => Links.GetValueOrDefault(type)
        ?? (Links[type] =
            [.. type.GetFields(Own).Where(field => CanHold(field.FieldType)), .. type.BaseType is { } parent ? LinksOf(parent) : []]);

    public sealed record Way(string Name, Way? Holder)
    {
        public override string ToString() => Holder is null ? Name : $"{Holder} > {Name}";
    }
}
