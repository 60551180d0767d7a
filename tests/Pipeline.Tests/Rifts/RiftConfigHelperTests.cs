/*
 * Checks that RiftConfigHelper carries generation and balancing settings over into the exported
 * records. The conversions work on plain objects, so no asset store is needed and the class does
 * not derive from EditorTests. One test compares fields by reflection, the other follows nested
 * options by hand.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class RiftConfigHelperTests
{
    [Theory]
    [InlineData(typeof(BaseShapeGenerationSettings))]
    [InlineData(typeof(UnveilGenerationSettings))]
    [InlineData(typeof(RiftBalancingSettings))]
    public void Every_setting_arrives_in_the_field_of_its_name(Type kind)
    {
        var settings = Activator.CreateInstance(kind)!;
        // Gives each primitive field its position plus 1, so that numbers swapped between fields
        // are noticed. Flags all become true, and fields of other types keep their defaults.
        foreach (var (number, field) in kind.GetFields().Index().Where(x => x.Item.FieldType.IsPrimitive))
            field.SetValue(settings, Convert.ChangeType(number + 1, field.FieldType));

        // The method is found by name, "Convert" plus the name of the settings type. Renaming
        // either one breaks the test here.
        var record = typeof(RiftConfigHelper).GetMethod("Convert" + kind.Name)!.Invoke(null, [Key.Wheat, settings])!;

        // Starts from the fields of the record: each but ZoneType needs a field of the same name
        // in the settings, or the look-up fails on null.
        Assert.All(record.GetType().GetFields(), field =>
            Assert.Equal(field.Name == "ZoneType" ? Key.Wheat : kind.GetField(field.Name)!.GetValue(settings), field.GetValue(record)));
    }

    [Fact]
    public void Only_weighted_options_keep_an_upper_edge()
    {
        var record = RiftConfigHelper.ConvertStageWorldObjectGenerationSettings(Key.Wheat, new()
        {
            NonFenceOptions = [new(Key.Corn, Weight: 1, Spacing: 2, UpperEdge: 3)],
            TreasurePocketOptions = [new([new(Key.Peas, 4)], Weight: 5)],
        });

        Assert.Equal(
            new StageGenerationWeightedOption(new(Key.Corn, spacing: 2, upperEdge: 3), weight: 1), Assert.Single(record.AreaOptions));
        // Objects in a pocket have no upper edge of their own to pass on, so it is exported as 0,
        // while the 4 arrives as their spacing.
        Assert.Equal([new StageGenerationOption(Key.Peas, spacing: 4, upperEdge: 0)], Assert.Single(record.TreasurePocketOptions).Objects);
        // Options that were not set are exported as an empty list; null would fail here.
        Assert.Empty(record.FenceOptions);
    }
}
