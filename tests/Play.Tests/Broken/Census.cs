using System.Reflection;

namespace Pallmere.Play.Tests;

/// <summary>Counts all that can be reached from some roots: objects by their class, callbacks by their method.</summary>
internal static class Census
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> Links = [];

    public static Dictionary<string, int> Take(params IEnumerable<object> roots)
    {
        var (counts, seen) = (new Dictionary<string, int>(), new HashSet<object>(ReferenceEqualityComparer.Instance));
        var waiting = new Stack<object?>(roots);
        while (waiting.TryPop(out var next))
        {
            // The test's own objects lead to earlier censuses.
            if (next is null or string or MemberInfo or Assembly or Thread or Task or Player || !(next is ValueType || seen.Add(next)))
                continue;

            if (next is not (ValueType or Array))
            {
                var name = next is Delegate callback
                    ? $"{callback.Method.DeclaringType}.{callback.Method.Name}"
                    : next.GetType().ToString();
                counts[name] = counts.GetValueOrDefault(name) + 1;
            }

            foreach (var held in HeldBy(next))
                waiting.Push(held);
        }

        return counts;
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
}
