/*
 * Adds summing and conditional adding or removing to hash sets.
 */
namespace Modules.ZoneSimulation.Utils;

public static class HashSetExtensions
{
    /// <inheritdoc cref="ListExtensions.Sum(List{int})"/>
    public static int Sum<T>(this HashSet<T> set, Func<T, int> mapFunc)
    {
        // Elements that map to equal numbers each count; an empty set gives 0.
        var sum = 0;
        foreach (var element in set)
            sum += mapFunc(element);

        return sum;
    }

    /// <summary>Adds or removes the value.</summary>
    public static void Toggle<T>(this HashSet<T> set, T value, bool add)
    {
        // The flag alone decides, so repeating a call changes nothing.
        if (add)
            set.Add(value);
        else
            set.Remove(value);
    }
}
