namespace Modules.ZoneSimulation;

public static class DictionaryListExtensions
{
    /// <summary>Empty when the container is missing or has no list yet.</summary>
    public static IReadOnlyList<TDataType> GetListOrEmpty<TDataType, TKeyType>(
        this IZoneDictionaryListReadAccess<TDataType, TKeyType> lists, TKeyType key) =>
        lists.ContainsKey(key) ? lists.GetList(key) ?? [] : [];
}
