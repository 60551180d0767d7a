namespace Pallmere.Pipeline;

/// <summary>
/// Generates wrappers for the named records, for every key, entity, quest, standalone and list record of their assemblies, and for
/// everything in these. Attributes of a record's fields define what differs from a plain copy: <see cref="PrimaryKey"/>,
/// <see cref="ForeignKey"/> or <see cref="FilterByArcheTypeAttribute"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
internal sealed class WrappersAttribute(params Type[] records) : Attribute
{
    public Type[] Records { get; } = records;
}

[Wrappers(typeof(ZoneDialogChapter), typeof(ZoneStageChallengeRewardConfig), typeof(PrefabPlaceholderConfig))]
public static partial class TypeConversions
{
    /// <summary>The records, sorted by name.</summary>
    public static readonly IReadOnlyList<Type> Configs = Array.ConvertAll(GetPairs(), pair => pair.Config);

    public static readonly IReadOnlyDictionary<Type, Type> ConfigToWrapper = GetPairs().ToDictionary();

    public static readonly IReadOnlyDictionary<Type, Type> WrapperToConfig = GetPairs().ToDictionary(x => x.Wrapper, x => x.Config);

    private static partial (Type Config, Type Wrapper)[] GetPairs();
}
