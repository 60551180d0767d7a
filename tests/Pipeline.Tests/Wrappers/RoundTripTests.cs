/*
 * Checks by reflection that each config record survives the way into its wrapper and back, and
 * that the type tables are complete. Fill builds a record from running numbers and queues a
 * registration for each asset that the record refers to. The wrapper takes the record while those
 * assets are still unknown, then the queue runs, and ToConfig must give the same record. The other
 * tests compare the tables with fixed counts and with the archetypes.
 */
using Newtonsoft.Json;

namespace Pallmere.Pipeline.Tests;

public sealed class RoundTripTests : EditorTests
{
    /// <summary>
    /// Filled by Fill and run by the test only after SetValue, which makes the assets come late.
    /// </summary>
    private readonly List<Action> _registrations = [];
    /// <summary>
    /// Goes on counting from one record to the next, because they share a Registry and a repeated
    /// id would meet an asset of an earlier record.
    /// </summary>
    private int _number;

    [Fact]
    public void Every_record_comes_back_whole_when_its_assets_come_later() => Assert.All(TypeConversions.ConfigToWrapper, pair =>
    {
        var record = Fill(pair.Key, pair.Value);
        var wrapper = Activator.CreateInstance(pair.Value)!;
        pair.Value.GetMethod("SetValue")!.Invoke(wrapper, [record, Registry]);
        _registrations.ForEach(register => register());
        // Without this the next record would register these assets a second time.
        _registrations.Clear();

        // Fields that the wrapper doesn't have, such as the id of an owner, can't come back from
        // it. ToConfig takes them as arguments, in the order of the record's fields.
        object?[] key =
            [.. pair.Key.GetFields().Where(x => !x.IsStatic && pair.Value.GetField(x.Name) is null).Select(x => x.GetValue(record))];
        var back = pair.Value.GetMethod("ToConfig")!.Invoke(wrapper, key);

        // The JSON texts compare nested lists and records by content, where Equals might compare
        // references.
        Assert.Equal(JsonConvert.SerializeObject(record), JsonConvert.SerializeObject(back));
        Assert.Empty(Registry.PendingKeys);
    });

    /// <summary>
    /// The kinds overlap, and object counts all wrappers. A new record changes the first count and
    /// that of each kind it belongs to.
    /// </summary>
    [Theory]
    [InlineData(typeof(object), 235)]
    [InlineData(typeof(IZoneKeyConfigWrapper), 77)]
    [InlineData(typeof(IEntityConfigWrapper), 21)]
    [InlineData(typeof(IStandaloneWrapper), 21)]
    [InlineData(typeof(IQuestConditionWrapper), 9)]
    [InlineData(typeof(IEntityIdSubIdProvider), 14)]
    [InlineData(typeof(IIdProvider), 4)]
    [InlineData(typeof(IEntitySubConfig), 14)]
    public void The_generator_finds_all_records_of_a_kind(Type kind, int count) =>
        Assert.Equal(count, TypeConversions.WrapperToConfig.Keys.Count(kind.IsAssignableFrom));

    [Fact]
    public void Every_archetype_has_its_class_with_its_components()
    {
        Assert.Equal(Enum.GetValues<ZoneArchetype>().Except([ZoneArchetype.None]).Order(), ArchetypeInfo.Map.Keys.Order());
        Assert.All(ArchetypeInfo.Map, row =>
        {
            var asset = (ZoneKeyData)Activator.CreateInstance(row.Value.DataType)!;
            Assert.Equal(row.Key, asset.Archetype);
            // A new asset lacks all its components, and reports them in the order of the table.
            Assert.Equal(row.Value.ConfigTypes, asset.MissingComponents);

            foreach (var component in row.Value.ConfigTypes)
            {
                asset.AddConfigDuringMigration(
                    (IZoneKeyConfigWrapper)Activator.CreateInstance(TypeConversions.ConfigToWrapper[component])!);
            }
            Assert.Empty(asset.MissingComponents);
            // Components that the archetype requires must not be counted as optional ones.
            Assert.Empty(asset.OptionalConfigs);
        });
    }

    /// <summary>
    /// Arrays know their element type, while for lists it is the generic argument.
    /// </summary>
    private static Type ElementOf(Type type) => type.GetElementType() ?? type.GenericTypeArguments[0];

    /// <summary>
    /// Returns a value in which all numbers differ. The wrapper's type determines which kind of asset an id must refer to.
    /// </summary>
    private object? Fill(Type type, Type mirror)
    {
        // Taken before the recursion and kept in a local, so the queued registration below uses
        // the same id as the value.
        var number = ++_number;
        if (type.IsAssignableTo(typeof(IList)))
        {
            var items = Array.CreateInstance(ElementOf(type), 2);
            items.SetValue(Fill(ElementOf(type), ElementOf(mirror)), 0);
            items.SetValue(Fill(ElementOf(type), ElementOf(mirror)), 1);
            // The variable has the type Array, so it is passed as one argument, the items to copy,
            // and not spread over the parameters.
            return type.IsArray ? items : Activator.CreateInstance(type, items);
        }

        // The wrapper holds an asset where the record has an id. If number 5 is filled in for a
        // ZoneKeyData, an IconTypeData with id 5 is registered later.
        if (mirror.IsAssignableTo(typeof(IIdProvider)) && !mirror.IsAssignableTo(typeof(IStandaloneWrapper)))
            _registrations.Add(() => Register(mirror, number));
        // A bool becomes true for any number here. A type that no case knows and that has no
        // wrapper gives null.
        return type switch
        {
            { IsEnum: true } => Enum.ToObject(type, number),
            _ when type.IsPrimitive || type == typeof(string) => Convert.ChangeType(number, type),
            _ when type.Namespace == typeof(EntityId).Namespace => Activator.CreateInstance(type, number),
            _ when type == typeof(PrefabAssetReference) => new PrefabAssetReference { GUID = $"{number}" },
            _ when type == typeof(Color) => new Color(number, 0, 0),
            _ => TypeConversions.ConfigToWrapper.TryGetValue(type, out var wrapper) ? FillRecord(type, wrapper) : null,
        };
    }

    private object FillRecord(Type type, Type wrapper)
    {
        // Stays boxed as an object, so that the values set by reflection also reach a record that
        // is a struct.
        var record = Activator.CreateInstance(type)!;
        foreach (var field in type.GetFields().Where(field => !field.IsStatic))
            field.SetValue(record, Fill(field.FieldType, wrapper.GetField(field.Name)?.FieldType ?? field.FieldType));
        foreach (var property in type.GetProperties().Where(property => property.Name.StartsWith("LevelBased")))
            property.SetValue(record, Fill(property.PropertyType, wrapper.GetField(property.Name)!.FieldType));
        return record;
    }

    private static void Register(Type kind, int id)
    {
        // The two base types are replaced by one class each that can stand in such a field.
        var concrete = kind == typeof(ZoneKeyData) ? typeof(IconTypeData) : kind == typeof(BaseQuestData) ? typeof(StoryQuestData) : kind;
        var asset = (IIdProvider)Activator.CreateInstance(concrete)!;
        asset.ReplaceId(0, id);
        // The type argument is known only at run time, so the generic method has to be closed by
        // reflection.
        typeof(IIdToDataService).GetMethod(nameof(Registry.AddData))!.MakeGenericMethod(concrete).Invoke(Registry, [id, asset, false]);
    }
}
