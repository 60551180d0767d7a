namespace Modules.ZoneSimulation;

public static class DictionaryListExtensions
{
    /// <summary>Returns an empty list if the container doesn't exist or has no list yet.</summary>
    public static IReadOnlyList<TDataType> GetListOrEmpty<TDataType, TKeyType>(
        this IZoneDictionaryListReadAccess<TDataType, TKeyType> lists, TKeyType key) =>
        lists.ContainsKey(key) ? lists.GetList(key) ?? [] : [];
}
