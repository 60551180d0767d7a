namespace Pallmere.Generators;

internal static class WrapperText
{
    private const string EntityId = "global::Modules.ZoneSimulation.Ids.EntityId";

    private const string ConditionMembers = $$"""
            public {{EntityId}} QuestConditionId { get => ConditionId; set => ConditionId = value; }
            LevelBasedAmountEntityConfigData? IQuestConditionWrapper.LevelBasedAmountId
            {
                get => LevelBasedAmountId;
                set => LevelBasedAmountId = value;
            }
            LevelBasedZoneKeyEntityConfigData? IQuestConditionWrapper.LevelBasedZoneKeyId
            {
                get => LevelBasedZoneKeyId;
                set => LevelBasedZoneKeyId = value;
            }
            public string QuestConditionDescription { get => Description; set => Description = value; }
        """;

    public static string Write(WrappedRecord record) => $$"""
        public sealed partial class {{record.Wrapper}} : {{string.Join(", ", Bases(record))}}
        {
        {{record.Fields.Lines(field => $"    public {field.WrapperType} {field.Name};")}}

        {{Constructors(record)}}

            public void SetValue({{record.Name}} config, IIdToDataService references)
            {
        {{record.Fields.Lines(field => $"        {field.Fill}")}}
            }

            public {{record.Name}} ToConfig({{(record.Key is null ? "" : $"{record.Key.RecordType} key")}}) => new()
            {
        {{(record.Key is null ? "" : $"        {record.Key.Name} = key,")}}
        {{record.Fields.Lines(field => $"        {field.Name} = {field.Read},")}}
            };

        {{Roles(record)}}
        }

        """;

    private static IEnumerable<string> Bases(WrappedRecord record)
    {
        yield return record.Kind switch
        {
            WrapperKind.ZoneKey => $"IZoneKeyConfigWrapper<{record.Name}>",
            WrapperKind.Entity => $"IEntityConfigWrapper<{record.Name}>",
            WrapperKind.QuestCondition => $"IQuestConditionWrapper<{record.Name}>, IDataWrapper<{EntityId}, {record.Name}>",
            WrapperKind.QuestPart => $"IDataWrapper<{EntityId}, {record.Name}>",
            WrapperKind.Standalone => $"ConfiguredAsset, IStandaloneWrapper<{record.Name}>",
            _ => $"IDataWrapper<{record.Name}>",
        };
        if (record.IsKeyedEntry)
            yield return "IEntitySubConfig";
        if (record.FieldsWithEntries.Count > 0)
            yield return record.Kind == WrapperKind.Standalone ? "IIdProvider, IKeyedEntries" : "IEntityIdSubIdProvider";
    }

    private static string Constructors(WrappedRecord record) => record.Kind == WrapperKind.Standalone ? "" : $$"""
            public {{record.Wrapper}}() { }

            public {{record.Wrapper}}({{record.Name}} config, IIdToDataService references) => SetValue(config, references);
        """;

    private static string Roles(WrappedRecord record) => record switch
    {
        { Kind: WrapperKind.QuestCondition } => ConditionMembers,
        { IsKeyedEntry: true } =>
            $"    public {EntityId} KeyId {{ get => this.{record.Fields[0].Name}; set => this.{record.Fields[0].Name} = value; }}",
        { FieldsWithEntries.Count: > 0 } => IdProviderMembers(record),
        _ => "",
    };

    private static string IdProviderMembers(WrappedRecord record) => $$"""
            public IdData GetIdData(int id{{(record.Kind == WrapperKind.Standalone
                ? ") => SubIds.GetIdData(id, Name)"
                : ", string baseAlias) => SubIds.GetIdData(id, baseAlias)")}};

            public bool IsMine(int id) => AllIds.Contains(id);

            public IEnumerable<int> AllIds => GetKeyedEntries().Select(entry => entry.Wrapper.KeyId.Key);

            public bool ReplaceId(int oldId, int newId) => SubIds.Replace(this, oldId, newId);

            public IEnumerable<KeyedEntry> GetKeyedEntries()
            {
        {{record.FieldsWithEntries.Lines(field =>
            $"        foreach (var entry in SubIds.In(\"{field.Name}\", this.{field.Name})) yield return entry;")}}
            }
        """;
}
