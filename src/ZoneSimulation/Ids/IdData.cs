/*
 * Describes an id by its number, kind, context and flags, and can be duplicated field by field.
 */
namespace Modules.GameEnums;

/// <summary>The registry record of one id.</summary>
[JsonRecord]
public class IdData
{
    public int Key;
    public IdType IdType;
    public IdContext IdContext;
    public bool IsDeprecated;
    public string? Alias;
    public ZoneTypeNames.Key ZoneType;
    public bool IsExperimental;

    /// <summary>
    /// Declaring the copy constructor removes the implicit one, so this keeps creation without
    /// arguments possible.
    /// </summary>
    public IdData()
    {
    }

    /// <summary>
    /// A field added to this class must be copied here too, or duplicates will have its default
    /// value.
    /// </summary>
    public IdData(IdData other)
    {
        Key = other.Key;
        IdType = other.IdType;
        IdContext = other.IdContext;
        IsDeprecated = other.IsDeprecated;
        Alias = other.Alias;
        ZoneType = other.ZoneType;
        IsExperimental = other.IsExperimental;
    }
}

public enum IdType
{
    EntityId = 0,
    UnveilGroupId = 1,
    ProcessId = 2,
    Enum = 3,
}
