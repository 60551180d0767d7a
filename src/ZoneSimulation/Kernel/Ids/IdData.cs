/*
 * Describes a registered id by its kind, context, alias and flags, and turns it into text for
 * people to read. PrettyString prefers the alias and falls back on Describe.
 */
namespace Modules.GameEnums;

/// <summary>The entry of one id in the registry.</summary>
[JsonRecord]
public class IdData
{
    public int Key;
    public IdType IdType;
    public IdContext IdContext;
    public bool IsDeprecated;
    public string? Alias;
    public Key ZoneType;
    public bool IsExperimental;

    /// <summary>
    /// Has to be declared, because the copy constructor below removes the implicit one.
    /// </summary>
    public IdData()
    {
    }

    /// <summary>
    /// Copies field by field, so a new field must be added here too.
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

    public override string ToString() =>
        $"{nameof(Key)}: {Key}, Alias: {Alias}, ZoneType: {GameEnum.GetName(ZoneType)}, {nameof(IdType)}: {IdType}, "
        + $"{nameof(IdContext)}: {IdContext}, {nameof(IsDeprecated)}: {IsDeprecated}, {nameof(IsExperimental)}: {IsExperimental}, ";

    public string PrettyString() => $"{Key} {(string.IsNullOrEmpty(Alias) ? Describe() : Alias)}";

    /// <summary>
    /// The first arm must precede the third: an EntityId with a zone type shows that type's name,
    /// and one without shows its context.
    /// </summary>
    private string Describe() => IdType switch
    {
        IdType.EntityId when ZoneType != ZoneTypeNames.Key.None => GameEnum.GetName(ZoneType),
        IdType.Enum => GameEnum.GetName(ZoneType),
        IdType.EntityId or IdType.UnveilGroupId or IdType.ProcessId => IdContext.ToString(),
        _ => throw new NotImplementedException("Missing switch case"),
    };
}

/// <summary>
/// A new member needs an arm in IdData.Describe, which throws for values it doesn't know.
/// </summary>
public enum IdType
{
    EntityId = 0,
    UnveilGroupId = 1,
    ProcessId = 2,
    Enum = 3,
}
