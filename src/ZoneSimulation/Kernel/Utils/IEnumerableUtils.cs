/*
 * Takes the first element of a sequence, and throws InvalidOperationException if there is none.
 */
namespace Modules.ZoneSimulation.Utils;

public static class IEnumerableUtils
{
    public static T GetFirst<T>(this IEnumerable<T> items) => items.First();
}
