namespace Pallmere.Pipeline;

/// <summary>An entry that has an id, and its position in its owner, such as "OrdersByLevel 2/Orders 0".</summary>
public readonly record struct KeyedEntry(string Position, IEntitySubConfig Wrapper);

public interface IKeyedEntries
{
    /// <summary>Returns the entries in the order of the fields and of the lists in them.</summary>
    IEnumerable<KeyedEntry> GetKeyedEntries();
}

/// <summary>Finds and changes ids for all wrappers whose entries have some.</summary>
internal static class SubIds
{
    public static IEnumerable<KeyedEntry> In(string position, object? value) => value switch
    {
        IEntitySubConfig entry => [new KeyedEntry(position, entry)],
        IKeyedEntries owner => owner.GetKeyedEntries().Select(entry => entry with { Position = $"{position}/{entry.Position}" }),
        IEnumerable<object> items => items.SelectMany((item, index) => In($"{position} {index}", item)),
        _ => [],
    };

    public static bool Replace(IKeyedEntries owner, int oldId, int newId)
    {
        var entry = owner.GetKeyedEntries().Select(entry => entry.Wrapper).FirstOrDefault(entry => entry.KeyId.Key == oldId);
        entry?.KeyId = new EntityId(newId);
        return entry is not null;
    }

    public static IdData GetIdData(int id, string baseAlias) => new()
    {
        Key = id,
        IdType = IdType.EntityId,
        IdContext = IdContext.EntitySubConfig,
        Alias = $"{baseAlias}-SubConfig{id}",
    };
}
