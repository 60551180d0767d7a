/*
 * Checks two helpers that go through the fields of an object by reflection. InitContainer replaces
 * or fills in empty values, and HasNoDefaultOrEmptyFields logs fields that are not set. Both work
 * on Sample, which has one field for each kind they treat differently.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class ReflectionTests : EditorTests
{
    [Theory, InlineData(false, 0), InlineData(true, 1)]
    public void Empty_values_replace_what_is_there_or_only_fill_its_gaps(bool keepExisting, int kept)
    {
        var record = ContainerUtil.InitContainer(new Sample(), keepExisting);

        Assert.Equal(("", 7), (record.Text, record.Number));
        Assert.Empty(record.Inner!.Costs);
        Assert.Equal(kept, record.Items.Count);
        // With keepExisting off the list is empty and this holds trivially. With it on, the kept
        // item has had its own null list filled.
        Assert.All(record.Items, item => Assert.Empty(item.Rewards));
        // A struct held directly in a field is not entered, unlike one inside a list.
        Assert.Null(record.Struct.Rewards);
    }

    [Fact]
    public void Unset_fields_are_reported_but_numbers_never()
    {
        // The result is true despite the two errors, so here only the log tells that something is
        // missing.
        Assert.True(DavoConfigValidator.HasNoDefaultOrEmptyFields(new Sample { Number = 0, Inner = new() }));

        Logged(
            "Sample field (Text) is null! Make sure to also set it here.",
            "Sample field (Struct) has its default value! Make sure to initialize it properly.");
    }

    public sealed class Sample
    {
        public int Number = 7;
        public string? Text;
        public CostsList? Inner;
        public List<RewardList> Items = [default];
        public RewardList Struct;
    }
}
