/*
 * Offers a lookup from wrapper type to list type, filled once by GetPairs.
 */
namespace Pallmere.Pipeline;

public static partial class ListConfigInfo
{
    public static readonly IReadOnlyDictionary<Type, Type> WrapperToList = GetPairs();

    private static partial Dictionary<Type, Type> GetPairs();
}
